namespace Qelmarch.Engine;

/// <summary>What a routine can wait for, besides the next frame (null) and other routines.</summary>
public abstract class Wait
{
    /// <summary>Until this frame has been drawn.</summary>
    public static readonly Wait EndOfFrame = new Mark();
    /// <summary>Until the next fixed step, every 0.02 seconds of game time.</summary>
    public static readonly Wait FixedStep = new Mark();
    /// <summary>Waits for some seconds of game time.</summary>
    public static Wait Seconds(float seconds) => new Until(Clock.Now + seconds);

    /// <summary>A point of the frame, which the world passes.</summary>
    sealed class Mark : Wait;
    internal sealed class Until(double time) : Wait { public readonly double Time = time; }
}
