namespace Qelmarch.Engine;

/// <summary>One movement of a figure. Its length is known before any of its pictures are painted.</summary>
public interface IClip
{
    /// <summary>0 for a picture that never changes.</summary>
    float Seconds { get; }
    bool Loops { get; }
    Sprite? At(float time);
    /// <summary>Has it painted for the disk, so that whoever shows it first doesn't wait.</summary>
    void Foresee() { }
}

/// <summary>The movements of a figure by name.</summary>
public interface IClips
{
    IClip? Find(string name);
}

/// <summary>The movements that a bundle holds, "models/hero20001".</summary>
public sealed record BundleClips(string Bundle) : IClips
{
    public IClip? Find(string name) => Assets.Clip($"{Bundle}/{name}");
}

public static class Clips
{
    /// <summary>What a clip counts that nobody has drawn.</summary>
    const float UnknownSeconds = .2f;

    /// <summary>A blow lands at a share of this, so fights need it even when nobody watches.</summary>
    public static float SecondsOf(this IClips? clips, string name) => clips?.Find(name)?.Seconds ?? UnknownSeconds;
}

/// <summary>Pictures one after the other, each for its own time.</summary>
public sealed class FrameClip(bool loops, params (Sprite Sprite, float Seconds)[] frames) : IClip
{
    public float Seconds { get; } = frames.Sum(frame => frame.Seconds);
    public bool Loops => loops;

    public Sprite? At(float time)
    {
        foreach ((Sprite sprite, float seconds) in frames) if ((time -= seconds) < 0) return sprite;
        return frames.Length == 0 ? null : frames[^1].Sprite;
    }
}
