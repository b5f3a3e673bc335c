namespace Qelmarch.Art;

/// <summary>
/// How a temper draws back for a blow: the arm does what its weapon asks for, back, legs and the free hand are his own. Two with the same
/// weapon are told apart before either has struck.
/// </summary>
/// <param name="Body">Arm and blade of it count for nothing.</param>
/// <param name="Ready">When he is there, as a part of the time that he has: whoever is early lets the other wait.</param>
/// <param name="Twirls">The thing goes once round in his hand.</param>
sealed record Onset(Pose Body, float Ready, bool Twirls = false)
{
    static readonly Dictionary<Temper, Onset> All = new()
    {
        // A hop, and the ladle goes round.
        [Temper.Spry] = new(Free(-14, 116, 20, 74, -100, -8, -14, 9, -2), .8f, true),
        // Both feet off the ground.
        [Temper.Merry] = new(Free(-6, 134, 16, 78, -112, 34, -104, 24, -4), .75f),
        // One hand on the small of his back: this will be felt tomorrow.
        [Temper.Old] = new(Free(30, -54, 74, 20, -30, -12, -24, 0, -6), .9f),
        // He lets himself fall backwards, and the arm comes along.
        [Temper.Weary] = new(Free(-26, -16, 8, 16, -8, -8, -10, 0, -10), .9f),
        // Drawn back? For him?
        [Temper.Proud] = new(Free(-10, -50, 96, 5, -3, -8, -3, 0, -4), .45f),
        // One leg into the air, for no reason.
        [Temper.Clown] = new(Free(-28, 152, 8, 104, -16, -2, -18, 3, -12), .8f, true),
        // The belly goes first.
        [Temper.Round] = new(Free(-22, 36, 84, 38, -34, -32, -28, 7, -4), .7f),
        // Firstly!
        [Temper.Bookish] = new(Free(2, 160, 12, 12, -16, -4, -18, 0, -10), .5f),
        // He stands. Now he stands more.
        [Temper.Rock] = new(Free(12, 44, 60, 66, -76, -60, -28, 0, -4), .55f),
        // Low, behind his own shoulder.
        [Temper.Tough] = new(Free(34, 88, 104, 62, -96, -36, -66, 0, 2), .6f),
        // On one toe, the other leg stretched out behind.
        [Temper.Graceful] = new(Free(18, 112, 4, 2, -2, -82, -10, 3, 0), .7f),
        // The knee comes up, and then the foot comes down.
        [Temper.Fierce] = new(Free(-14, 62, 100, 96, -116, -6, -14, 2, -4), .75f),
        // Away from it, with a hand before his eyes.
        [Temper.Timid] = new(Free(-20, 142, 92, 24, -56, -26, -62, 0, -20), .6f),
    };

    public static Onset? Of(Temper temper) => All.GetValueOrDefault(temper);

    static Pose Free(float lean, float armB, float elbowB, float hipF, float kneeF, float hipB, float kneeB, float rise, float advance) =>
        new(lean, 0, 0, armB, elbowB, hipF, kneeF, hipB, kneeB, 0, rise, 0, advance);

    public Pose Draw(Pose wind) => Body with { ArmF = wind.ArmF, ElbowF = wind.ElbowF, Blade = wind.Blade };

    /// <summary>Whoever gathers his strength takes longer than a hop lasts.</summary>
    public Pose Gather(Pose wind) => Pose.Between(wind, Draw(wind), .8f) with { Rise = 0 };
}
