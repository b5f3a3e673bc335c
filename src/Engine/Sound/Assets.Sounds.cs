namespace Qelmarch.Engine;

public static partial class Assets
{
    static readonly Dictionary<string, SoundClip?> sounds = new(StringComparer.OrdinalIgnoreCase);

    public static SoundClip? Sound(string path)
    {
        if (sounds.TryGetValue(path, out SoundClip? known)) return known;
        (string bundle, string name) = Split(path);
        return sounds[path] = Maker?.Sound(bundle, name) is { } make ? new MadeSound(bundle, name, make).Clip : null;
    }

    public static SoundClip? Sound(string bundle, string name) => Sound($"{bundle}/{name}");
}

/// <summary>Works out the samples of a clip when somebody plays it. Whoever still plays it when it is let go keeps them.</summary>
sealed class MadeSound : Supply
{
    readonly Func<Samples> make;

    public MadeSound(string bundle, string name, Func<Samples> make) : base(bundle, name) => (this.make, Clip) = (make, new(name, this));

    public SoundClip Clip { get; }

    protected override bool FollowsDensity => false;

    protected override (int Bytes, Action Deliver) Make(float density)
    {
        Samples made = Samples.None;   // silence ends; a sound that never comes would play for ever
        try { made = make(); }
        catch (Exception fault) { Log.Fault(fault, $"{Bundle}/{Name}"); }
        return (0, () => Clip.Samples = made);
    }

    protected override void Release() => Clip.Samples = null;
}
