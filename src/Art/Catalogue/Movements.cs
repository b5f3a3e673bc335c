using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Finds movements by the names that maps, fights and skills use.</summary>
static class Movements
{
    static readonly SKRect OnMap = new(-116, -176, 116, 22), Fighter = new(-214, -292, 252, 50), Beast = new(-158, -262, 248, 68),
        Boss = new(-226, -422, 286, 64);

    /// <summary>Names that share the drawing of another movement; only the effect shown with them differs.</summary>
    static readonly Dictionary<string, string> Alike = new()
    {
        ["specialIdle"] = "idle",
        ["fall"] = "falling",
        ["attack4"] = "attack2",
        ["attack5"] = "attack3",
        ["skill3"] = "skill1",
        ["skill4"] = "skill2",
        ["skill5"] = "skill1",
        ["phase1"] = "skill2",
        ["phase2"] = "skill2",
        ["phase3"] = "skill2",
    };

    /// <summary>
    /// Degrees by which a figure turns from the viewer to the right, by the directions in movement names: down, right, up, left and
    /// between.
    /// </summary>
    static readonly Dictionary<string, float> Sides = new()
    {
        ["xia"] = 0,
        ["youxia"] = 45,
        ["you"] = 90,
        ["youshang"] = 135,
        ["shang"] = 180,
        ["zuoshang"] = 225,
        ["zuo"] = 270,
        ["zuoxia"] = 315
    };

    public static Animation? Of(Figure who, string name)
    {
        string own = Alike.GetValueOrDefault(name, name);
        if (!Moves.All.TryGetValue(own, out var shared)) return Field(who, name);
        if (who.Creature is { } c) return new(Moves.Of(c.Gait, own).Seconds, shared.Loops, () => RoomOf(c), (g, t) => c.Draw(g, own, t));
        return new(Clips.Of(who.Look!)[own].Seconds, shared.Loops, () => Fighter, (g, t) => BattleActor.Draw(g, who.Look!, own, t))
        { RoundMoment = own == "idle" ? ThereAndBack : t => t };
    }

    /// <summary>Breathing out shows the pictures of breathing in backwards, which halves their number.</summary>
    static float ThereAndBack(float t) => MathF.Round(MathF.Min(t, 1 - t), 3);

    /// <summary>Seconds of standing on the map: two breaths and one blink.</summary>
    const float Rest = 4;
    /// <summary>Share of `Rest` after which the eyes close.</summary>
    const float Blink = .7f;

    static float Breath(float t) => .5f - .5f * MathF.Cos(t * 2 * MathF.Tau);

    /// <summary>Rounds a moment so that a breath takes four pictures, played there and back.</summary>
    static float Still(float t) => t is > Blink - .001f and < Blink + .04f ? Blink : MathF.Round(Breath(t) * 3) / 12;

    static SKRect RoomOf(Creature c) => MathF.Max(c.Width, c.Height) > 200 ? Boss : Beast;

    /// <summary>
    /// Movements on the map, named by action and direction, as "run_you". Creatures are shown from their side unless they come or go
    /// straight.
    /// </summary>
    static Animation? Field(Figure who, string name)
    {
        string[] parts = name.Split('_');
        (string deed, string side) = parts.Length == 2 ? (parts[0], parts[1]) : (name, "xia");
        if (!Sides.TryGetValue(side, out float yaw) || SecondsOf(deed) == 0) return null;
        if (who.Creature is { } creature) return OfCreature(creature, deed, yaw);
        return SecondsOf(deed) == Rest ? Resting(who, yaw, deed == "sit" ? FieldTask.Sit : FieldTask.Stand) : Busy(who.Look!, yaw, deed);
    }

    /// <summary>Seconds that a person takes for a movement on the map; 0 for unknown ones.</summary>
    static float SecondsOf(string deed) => deed switch
    {
        "idle" or "stand" or "sit" => Rest,
        "run" or "walk" => .64f,
        "jump" => .6f,
        "collect" => .9f,
        "mine" => 1,
        _ => 0,
    };

    static Animation OfCreature(Creature creature, string deed, float yaw)
    {
        string move = deed switch { "run" or "walk" => "run", "jump" => "floatingTop", "collect" or "mine" => "attack1", _ => "idle" };
        Body? straight = yaw switch { 0 => creature.Front, 180 => creature.Away, _ => null };
        return new(Moves.Of(creature.Gait, move).Seconds, deed != "jump", () => RoomOf(creature),
            (g, t) => g.At(0, 0, () => creature.Draw(g, move, t, straight ?? creature.Body), mirror: yaw > 180));
    }

    static Animation Resting(Figure who, float yaw, FieldTask task)
    {
        float start = who.Id * .37f % 1;   // differs, or a whole crowd would blink at once
        return new(Rest, true, () => OnMap, (g, t) => FieldActor.Draw(g, who.Look!, yaw, Breath(t), task, t == Blink))
        { RoundMoment = t => Still((t + start) % 1) };
    }

    static Animation Busy(Look look, float yaw, string deed) => new(SecondsOf(deed), deed != "jump", () => OnMap, (g, t) =>
    {
        float wave = MathF.Sin(t * MathF.Tau);
        switch (deed)
        {
            case "jump": FieldActor.Draw(g, look, yaw, MathF.Sin(t * MathF.PI), FieldTask.Jump); break;
            case "collect": FieldActor.Draw(g, look, yaw, wave, FieldTask.Collect); break;
            case "mine": FieldActor.Draw(g, look, yaw, wave, FieldTask.Mine); break;
            default: FieldActor.Draw(g, look, yaw, wave); break;
        }
    });
}
