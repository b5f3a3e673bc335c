namespace Qelmarch.Engine;

/// <summary>Stereo samples from -1 to 1, so many a second.</summary>
public sealed record Samples(float[] Left, float[] Right, int Rate)
{
    public float Seconds => Left.Length / (float)Rate;
}

/// <summary>A sound whose samples may still be on their way. Whoever plays it before that hears it as soon as they are there.</summary>
public sealed class SoundClip(string name = "")
{
    volatile Samples? samples;

    public string Name { get; } = name;

    /// <summary>May be set from any thread. A sound that can't be made gets empty ones.</summary>
    public Samples? Samples { get => samples; set => samples = value; }
}
