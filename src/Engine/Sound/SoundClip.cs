namespace Qelmarch.Engine;

/// <summary>From -1 to 1, left and right in turn, so many pairs a second.</summary>
public sealed record Samples(float[] Wave, int Rate)
{
    public static readonly Samples None = new([], 44100);

    public int Length => Wave.Length / 2;
    public float Seconds => Length / (float)Rate;
}

/// <summary>A sound whose samples may still be on their way.</summary>
public sealed class SoundClip(string name = "")
{
    volatile Samples? samples;

    public string Name { get; } = name;
    public Samples? Samples { get => samples; set => samples = value; }
}
