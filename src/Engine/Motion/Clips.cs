namespace Qelmarch.Engine;

/// <summary>A movement of a figure. Its length is known before its pictures are painted.</summary>
public interface IClip
{
    /// <summary>0 for a picture that never changes.</summary>
    float Seconds { get; }
    bool Loops { get; }
    Sprite? At(float time);
    /// <summary>Has the pictures painted for the disk, so that the first use needn't wait.</summary>
    void Foresee() { }
}

/// <summary>The movements of a figure by name.</summary>
public interface IClips
{
    IClip? Find(string name);
}

/// <summary>The movements in a bundle, such as "models/hero20001".</summary>
public sealed record BundleClips(string Bundle) : IClips
{
    public IClip? Find(string name) => Assets.Clip($"{Bundle}/{name}");
}

public static class Clips
{
    /// <summary>Length of a movement that doesn't exist.</summary>
    const float UnknownSeconds = .2f;

    /// <summary>Length of a movement. Fights need it even when nothing is shown, because hits land at a share of it.</summary>
    public static float SecondsOf(this IClips? clips, string name) => clips?.Find(name)?.Seconds ?? UnknownSeconds;
}

/// <summary>A movement of single pictures, each with its own length.</summary>
public sealed class FrameClip(bool loops, params (Sprite Sprite, float Seconds)[] frames) : IClip
{
    public float Seconds { get; } = frames.Sum(frame => frame.Seconds);
    public bool Loops => loops;

    public Sprite? At(float time)
    {
        foreach ((Sprite sprite, float seconds) in frames)
        {
            time -= seconds;
            if (time < 0) return sprite;
        }
        return frames.Length == 0 ? null : frames[^1].Sprite;
    }
}
