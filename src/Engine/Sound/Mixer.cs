namespace Qelmarch.Engine;

public enum SoundGroup { Effects, Music }

/// <summary>Mixes all sounds into one stream for the host's sound device. Main thread and sound thread never wait for each other.</summary>
public static class Mixer
{
    /// <summary>Volume up to which sounds aren't changed.</summary>
    const float Loud = .8f;

    /// <summary>Replaced as a whole by the main thread, so that the sound thread always reads a complete list.</summary>
    static volatile Voice[] voices = [];
    static readonly bool[] Off = new bool[Enum.GetValues<SoundGroup>().Length];
    static readonly float[] Volumes = [.. Off.Select(static _ => 1f)];

    /// <summary>Switches all sounds of a group on or off, also those that are playing.</summary>
    public static void Turn(SoundGroup group, bool on) => Volatile.Write(ref Off[(int)group], !on);
    public static bool IsOn(SoundGroup group) => !Volatile.Read(ref Off[(int)group]);

    /// <summary>Sets the volume of a group from 0 to 1, also for sounds that are playing.</summary>
    public static void SetVolume(SoundGroup group, float share) => Volatile.Write(ref Volumes[(int)group], share);
    internal static float VolumeOf(SoundGroup group) => IsOn(group) ? Volatile.Read(ref Volumes[(int)group]) : 0;

    /// <summary>Gives the next samples, left and right alternating. Called from the sound thread.</summary>
    public static void Fill(Span<float> stereo, int rate)
    {
        stereo.Clear();
        foreach (Voice voice in voices) voice.AddTo(stereo, rate);
        foreach (ref float value in stereo) if (Math.Abs(value) > Loud) value = Soften(value);
    }

    internal static void Add(Voice voice) => voices = [.. voices.Where(other => !other.IsOver), voice];

    internal static void RequestMissing() { foreach (Voice voice in voices) voice.RequestMissing(); }

    internal static void Clear()
    {
        voices = [];
        Array.Clear(Off);
        Array.Fill(Volumes, 1);
    }

    /// <summary>Compresses loud samples, so that many sounds at once don't crackle.</summary>
    static float Soften(float value) => Math.Sign(value) * (Loud + (1 - Loud) * MathF.Tanh((Math.Abs(value) - Loud) / (1 - Loud)));
}
