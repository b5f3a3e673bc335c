using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>A loose hat that leaps up when its owner is hit. It returns to the head, or lies on the ground when the owner falls.</summary>
sealed record LostHat(Look Owner, SKPoint At, float Turn)
{
    /// <summary>Share of the movement after which the hat leaves the head.</summary>
    const float Struck = .16f;
    /// <summary>Share of the movement after which the hat is back on the head.</summary>
    const float Caught = .7f;

    static bool IsLoose(Wear hat) =>
        hat is Wear.StrawHat or Wear.FeltHat or Wear.SkullCap or Wear.TallHat or Wear.WingedCap or Wear.ScholarCap or Wear.GuardCap;

    public static LostHat? Of(Look k, string clip, float t)
    {
        if (!IsLoose(k.Wear) || clip is not ("hurt" or "dead") || t < Struck || clip == "hurt" && t > Caught) return null;
        Clip of = Clips.Of(k)[clip];
        SKPoint from = Crown(k, of, Struck);
        float way = MathF.Min(1, (t - Struck) / ((clip == "hurt" ? Caught : Manner.Landing + .12f) - Struck)), high = MathF.Sin(MathF.PI * way);
        if (clip == "hurt")
        {
            SKPoint to = Crown(k, of, Caught);
            return new(k, new(from.X + (to.X - from.X) * way + 8 * high, from.Y + (to.Y - from.Y) * way - 40 * high), 34 * high);
        }
        // The hat rocks a little where it lies.
        float rocks = way < 1 ? 0 : MathF.Sin((t - Manner.Landing) * 40) * 12 * MathF.Max(0, 1 - (t - Manner.Landing) * 3);
        Pose ends = of.Keys[^1].Pose;
        float beside = ends.Advance + (ends.Tilt < -.5f ? 38 : -36);   // beside the body
        return new(k, new(from.X + (beside - from.X) * way, from.Y * (1 - way) - 70 * high), 360 * way + rocks);
    }

    public void Draw(SKCanvas g) =>
        g.At(At.X, At.Y, () => ChibiWear.Draw(g, Owner, new View(BattleActor.Sight), default),
        .92f * Stature.Of(Owner.Build).Head, Turn);

    /// <summary>Where the brim sits on the head.</summary>
    static SKPoint Crown(Look k, Clip clip, float t)
    {
        var body = new Skeleton(clip.At(t), k);
        SKPoint neck = body.Seen(body.Neck);
        return new(neck.X + 3, neck.Y - 20 * Stature.Of(k.Build).Head);
    }
}
