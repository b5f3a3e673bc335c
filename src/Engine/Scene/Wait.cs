namespace Qelmarch.Engine;

/// <summary>What a routine can wait for besides the next frame (null) and another routine.</summary>
public abstract class Wait
{
    /// <summary>After this frame has been drawn.</summary>
    public static readonly Wait EndOfFrame = new Mark();
    public static readonly Wait FixedStep = new Mark();
    /// <summary>Scaled seconds.</summary>
    public static Wait Seconds(float seconds) => new Until(Clock.Now + seconds);

    sealed class Mark : Wait;
    internal sealed class Until(double time) : Wait { public readonly double Time = time; }
}
