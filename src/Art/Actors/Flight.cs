using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Thing that a fighter throws. It bounces off the target and returns to the hand.</summary>
sealed record Missile(Action<Pencil> Draw)
{
    /// <summary>Draws what stays in the hand; null when the hand is empty until the thing returns.</summary>
    public Action<Pencil>? InHand { get; init; }
    /// <summary>True when a string joins the thing to the hand.</summary>
    public bool Tied { get; init; }
    /// <summary>True when the thing doesn't return.</summary>
    public bool Spent { get; init; }
    public int Count { get; init; } = 1;

    /// <summary>Tools that don't fly as they are; null when nothing leaves the hand.</summary>
    static readonly Dictionary<Tool, Missile?> Special = new()
    {
        [Tool.Silk] = null,
        [Tool.Lasso] = null,
        [Tool.InkLine] = null,
        [Tool.Threads] = null,
        [Tool.Kite] = new(WindThings.Bird) { InHand = WindThings.Spool, Tied = true },
        [Tool.Bowls] = new(KitchenThings.Dish) { Count = 3 },
        [Tool.Needles] = new(RiverThings.Needles) { Spent = true },
        [Tool.NeedleRoll] = new(RiverThings.Needles) { InHand = RiverThings.NeedleRoll, Spent = true },
        [Tool.DiceCup] = new(HouseholdThings.Die) { InHand = HouseholdThings.DiceCup, Count = 2 },
    };

    public static Missile? Of(Tool tool)
    {
        if (Special.TryGetValue(tool, out var own)) return own;
        return Gear.Of(tool) is { Style: Style.Throw } gear ? new(gear.Draw) : null;
    }
}

/// <summary>A thrown thing on its way from the hand to the target and back.</summary>
sealed record Flight(Missile Missile, SKPoint Hand, SKPoint From, SKPoint To, SKPoint Back, float Out, float Home, float Size)
{
    /// <summary>Chest of the target in close combat.</summary>
    static readonly SKPoint Foe = new(204, -64);

    public static Flight? Of(Look k, Clip clip, float t)
    {
        if (clip.Stroke is not { } blow || Missile.Of(k.Tool) is not { } missile) return null;
        float leaves = blow.Wind + (blow.Hit - blow.Wind) * .4f, caught = blow.Stay + (1 - blow.Stay) * .6f;
        if (t < leaves || t >= caught) return null;
        SKPoint Hand(float at)
        {
            var body = new Skeleton(clip.At(at), k);
            return body.Seen(body.HandF);
        }
        return new(missile, Hand(t), Hand(leaves), Foe, Hand(caught), MathF.Min(1, (t - leaves) / (blow.Hit - leaves)),
            MathF.Max(0, (t - blow.Hit) / (caught - blow.Hit)), MathF.Max(.8f, Stature.Of(k.Build).Tall));
    }

    public void Draw(SKCanvas g)
    {
        if (Missile.Spent && Home > .15f) return;
        for (int i = 0; i < Missile.Count; i++)
        {
            float apart = (i - (Missile.Count - 1) / 2f) * 26 * MathF.Sin(MathF.PI * (Home > 0 ? (1 + Home) / 2 : Out / 2));
            SKPoint at = Home > 0 ? Between(To, Back, Home) : Between(From, To, Out);
            at.Y += apart - MathF.Sin(MathF.PI * Home) * 58;
            if (Missile.Tied) g.Line($"M{Hand}Q{(Hand.X + at.X) / 2} {MathF.Max(Hand.Y, at.Y) + 8} {at}", SKColors.White, 1.8f);
            if (Home == 0) Swing.Rush(g, From, at);
            float turn = Missile.Spent ? 0 : 360 * (Out + Home) - 24 * i;
            if (Missile.Tied) turn = 90 - 180 * Home;
            g.At(at.X, at.Y, () => Missile.Draw(new(g, 2.8f)), Size, turn);
        }
    }

    static SKPoint Between(SKPoint a, SKPoint b, float t) => new(a.X + (b.X - a.X) * t, a.Y + (b.Y - a.Y) * t);
}
