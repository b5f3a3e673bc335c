namespace Qelmarch.Engine;

/// <summary>
/// Game time, real time and the time since the start. A window advances them by real time, a test by fixed steps. Game time stands still while the
/// game is paused.
/// </summary>
public static class Clock
{
    /// <summary>Longest step of a frame in seconds. After a longer one, as when the computer slept, nothing jumps ahead.</summary>
    const double LongestStep = .33;

    /// <summary>Seconds of game time.</summary>
    public static double Now { get; private set; }
    /// <summary>Length of this frame in seconds of game time.</summary>
    public static float Step { get; private set; }
    /// <summary>Length of this frame in real seconds.</summary>
    public static float RealStep { get; private set; }
    /// <summary>Real seconds since the program started.</summary>
    public static double SinceStart { get; private set; }
    /// <summary>SinceStart of the frame before, which the player saw when the keys of this frame were pressed.</summary>
    internal static double FrameBefore { get; private set; }
    /// <summary>Speed of game time: 0 stands still, 1 is normal, fights go up to 5.</summary>
    public static float Scale { get; set; } = 1;
    /// <summary>Number of the present frame; 1 for the first.</summary>
    public static long Frame { get; private set; }

    internal static void Advance(double seconds)
    {
        FrameBefore = SinceStart;
        SinceStart += seconds;
        RealStep = (float)Math.Min(seconds, LongestStep);
        Step = RealStep * Scale;
        Now += Step;
        Frame++;
    }

    internal static void Reset()
    {
        Now = SinceStart = FrameBefore = 0;
        Step = RealStep = 0;
        Scale = 1;
        Frame = 0;
    }
}
