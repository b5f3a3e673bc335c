namespace Qelmarch.Engine;

public static partial class Assets
{
    static readonly Dictionary<string, SoundClip?> Sounds = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>A sound by its path. Whoever plays it at once hears it as soon as it has been made.</summary>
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

/// <summary>The samples of a sound, as long as somebody may want to hear it again.</summary>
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
    /// <summary>What comes late isn't heard at all.</summary>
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
