namespace Qelmarch.Art;

/// <summary>
/// How a temper draws back for a blow. The weapon decides about its own arm; back, legs and the free hand follow the temper, so that
/// fighters with the same weapon differ.
/// </summary>
/// <param name="Body">Pose of the body; the weapon's arm and angle in it are ignored.</param>
/// <param name="Ready">When the pose is reached, as share of the time before the blow.</param>
/// <param name="Twirls">True when the weapon turns once in the hand.</param>
sealed record Onset(Pose Body, float Ready, bool Twirls = false)
{
    static readonly Dictionary<Temper, Onset> All = new()
    {
        // A hop, while the ladle goes round once.
        [Temper.Spry] = new(Free(-14, 116, 20, 74, -100, -8, -14, 9, -2), .8f, true),
        // Both feet leave the ground.
        [Temper.Merry] = new(Free(-6, 134, 16, 78, -112, 34, -104, 24, -4), .75f),
        // Bent forward, one hand on the small of the back.
        [Temper.Old] = new(Free(30, -54, 74, 20, -30, -12, -24, 0, -6), .9f),
        // Falls backwards, and the arm follows.
        [Temper.Weary] = new(Free(-26, -16, 8, 16, -8, -8, -10, 0, -10), .9f),
        // Hardly draws back at all.
        [Temper.Proud] = new(Free(-10, -50, 96, 5, -3, -8, -3, 0, -4), .45f),
        // One leg kicks into the air.
        [Temper.Clown] = new(Free(-28, 152, 8, 104, -16, -2, -18, 3, -12), .8f, true),
        // The belly goes first.
        [Temper.Round] = new(Free(-22, 36, 84, 38, -34, -32, -28, 7, -4), .7f),
        // One arm points up, as in a lecture.
        [Temper.Bookish] = new(Free(2, 160, 12, 12, -16, -4, -18, 0, -10), .5f),
        // Sinks deeper into the stance.
        [Temper.Rock] = new(Free(12, 44, 60, 66, -76, -60, -28, 0, -4), .55f),
        // Low, behind the own shoulder.
        [Temper.Tough] = new(Free(34, 88, 104, 62, -96, -36, -66, 0, 2), .6f),
        // On one toe, the other leg stretched out behind.
        [Temper.Graceful] = new(Free(18, 112, 4, 2, -2, -82, -10, 3, 0), .7f),
        // One knee comes up, ready to stamp.
        [Temper.Fierce] = new(Free(-14, 62, 100, 96, -116, -6, -14, 2, -4), .75f),
        // Leans away, with a hand before the eyes.
        [Temper.Timid] = new(Free(-20, 142, 92, 24, -56, -26, -62, 0, -20), .6f),
    };

    public static Onset? Of(Temper temper) => All.GetValueOrDefault(temper);

    static Pose Free(float lean, float armB, float elbowB, float hipF, float kneeF, float hipB, float kneeB, float rise, float advance) =>
        new(lean, 0, 0, armB, elbowB, hipF, kneeF, hipB, kneeB, 0, rise, 0, advance);

    public Pose Draw(Pose wind) => Body with { ArmF = wind.ArmF, ElbowF = wind.ElbowF, Blade = wind.Blade };

    /// <summary>Pose for gathering strength, which takes too long for a hop: it stays on the ground.</summary>
    public Pose Gather(Pose wind) => Pose.Between(wind, Draw(wind), .8f) with { Rise = 0 };
}
