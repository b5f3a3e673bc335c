namespace Qelmarch.Engine;

/// <summary>
/// Three clocks, advanced by the host: a window by real time, a test by fixed steps. Scaled time stands while the game is
/// paused; unscaled time and the time since the start go on.
/// </summary>
public static class Clock
{
    /// <summary>Longer frames (a sleeping computer, a breakpoint) count as this long for everything that moves.</summary>
    const double LongestStep = .33;

    /// <summary>Seconds of scaled game time.</summary>
    public static double Now { get; private set; }
    /// <summary>Scaled length of this frame.</summary>
    public static float Step { get; private set; }
    /// <summary>Length of this frame whatever the scale.</summary>
    public static float RealStep { get; private set; }
    /// <summary>Real seconds since the program started.</summary>
    public static double SinceStart { get; private set; }
    /// <summary>0 stands still, 1 is normal, battles go up to 5.</summary>
    public static float Scale { get; set; } = 1;
    public static long Frame { get; private set; }

    internal static void Advance(double seconds)
    {
        SinceStart += seconds;
        RealStep = (float)Math.Min(seconds, LongestStep);
        Step = RealStep * Scale;
        Now += Step;
        Frame++;
    }

    internal static void Reset() => (Now, SinceStart, Step, RealStep, Scale, Frame) = (0, 0, 0, 0, 1, 0);
}
