namespace Qelmarch.Engine;

public enum SoundGroup { Effects, Music }

/// <summary>Everything that sounds, as one stream for whatever device the host has. Neither side ever waits for the other.</summary>
public static class Mixer
{
    /// <summary>Up to here a sound stays exactly as it is.</summary>
    const float Loud = .8f;

    /// <summary>Replaced as a whole by the main thread, so the sound thread always reads a complete one.</summary>
    static volatile Voice[] voices = [];
    static readonly bool[] Off = new bool[Enum.GetValues<SoundGroup>().Length];
    static readonly float[] Volumes = [.. Off.Select(static _ => 1f)];

    /// <summary>Switches all of a group, at once and also for what already plays.</summary>
    public static void Turn(SoundGroup group, bool on) => Volatile.Write(ref Off[(int)group], !on);
    public static bool IsOn(SoundGroup group) => !Volatile.Read(ref Off[(int)group]);

    /// <summary>How much of a group is heard while it is on, from 0 to 1. It counts at once, and lasts.</summary>
    public static void SetVolume(SoundGroup group, float share) => Volatile.Write(ref Volumes[(int)group], share);
    internal static float VolumeOf(SoundGroup group) => IsOn(group) ? Volatile.Read(ref Volumes[(int)group]) : 0;

    /// <summary>Called from the sound thread: the next samples, left and right in turn.</summary>
    public static void Fill(Span<float> stereo, int rate)
    {
        stereo.Clear();
        foreach (Voice voice in voices) voice.AddTo(stereo, rate);
        foreach (ref float value in stereo) if (Math.Abs(value) > Loud) value = Soften(value);
    }

    internal static void Add(Voice voice) => voices = [.. voices.Where(other => !other.IsOver), voice];

    internal static void Hurry() { foreach (Voice voice in voices) voice.Hurry(); }

    internal static void Clear()
    {
        voices = [];
        Array.Clear(Off);
        Array.Fill(Volumes, 1);
    }

    /// <summary>Many sounds at once get denser instead of breaking.</summary>
    static float Soften(float value) => Math.Sign(value) * (Loud + (1 - Loud) * MathF.Tanh((Math.Abs(value) - Loud) / (1 - Loud)));
}
