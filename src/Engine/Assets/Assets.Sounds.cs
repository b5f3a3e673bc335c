namespace Qelmarch.Engine;

public static partial class Assets
{
    static readonly Dictionary<string, SoundClip?> Sounds = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The sound with this path. If it is played at once, it is heard as soon as it has been made.</summary>
    public static SoundClip? Sound(string path)
    {
        if (!Sounds.TryGetValue(path, out SoundClip? clip)) Sounds[path] = clip = FindSound(path);
        clip?.Made?.Want();
        return clip;
    }

    static SoundClip? FindSound(string path)
    {
        (string bundle, string name) = Split(path);
        if (Maker?.Tune(bundle, name) is { } open) return new SoundClip(path) { Open = open };
        return Maker?.Sound(bundle, name) is { } make ? new MadeSound(bundle, name, make).Clip : Missing<SoundClip>("sound", path);
    }
}

/// <summary>A sound whose samples are made when it is needed, and dropped when it isn't used.</summary>
sealed class MadeSound : Supply
{
    readonly Func<Samples> make;

    public MadeSound(string bundle, string name, Func<Samples> make) : base(bundle, name)
    {
        this.make = make;
        Clip = new($"{bundle}/{name}") { Made = this };
    }

    public SoundClip Clip { get; }

    protected override bool FollowsDensity => false;
    /// <summary>Always true: a sound that had to be made again would come too late.</summary>
    protected override bool StaysLong => true;

    protected override (int Bytes, Action Deliver) Make(float density)
    {
        // Without samples a sound would never end.
        try { Clip.Samples = make(); }
        finally { Clip.Samples ??= Samples.None; }
        return (Clip.Samples.Wave.Length * sizeof(float), static () => { });
    }

    protected override void Release() => Clip.Samples = null;
}
