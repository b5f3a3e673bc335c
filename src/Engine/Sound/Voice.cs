namespace Qelmarch.Engine;

/// <summary>
/// One playing of a clip. The main thread asks for a volume or an end, the sound thread brings it about; they share nothing but
/// the volatile fields. When it ends is known by the clock, with or without somebody who listens.
/// </summary>
internal sealed class Voice(SoundClip clip, SoundGroup group, bool loop, float volume)
{
    /// <summary>An effect that comes later than this after what it belongs to is better not heard at all.</summary>
    const double MostLate = .25;

    volatile Samples? samples = clip.Samples;
    volatile float wanted = volume;
    volatile bool stopped, silent;

    // Main thread
    double begun = clip.Samples == null ? double.NaN : Clock.SinceStart;
    double ends = double.PositiveInfinity;

    // Sound thread
    double at, late;
    float heard = -1;

    public float Volume { set => wanted = value; }

    public bool IsPlaying => !silent && Clock.SinceStart < Ends;

    /// <summary>Nothing more will be heard. Without a device nobody says so; then a second more than its length is enough.</summary>
    public bool IsOver => silent || Clock.SinceStart > Ends + 1;

    /// <summary>Both threads may be the first to find them.</summary>
    Samples? Found => samples ??= clip.Samples;

    double Ends
    {
        get
        {
            if (stopped || loop || Found is not { } found) return ends;
            if (double.IsNaN(begun)) begun = Clock.SinceStart;
            return begun + found.Seconds;
        }
    }

    public void Stop()
    {
        if (stopped) return;
        ends = Clock.SinceStart;
        stopped = true;
    }

    public void AddTo(Span<float> stereo, int rate)
    {
        if (silent) return;
        if (Found is not { } found)
        {
            late += stereo.Length / 2.0 / rate;
            return;
        }
        if (late > MostLate && !loop && group == SoundGroup.Effects)
        {
            silent = true;
            return;
        }

        float target = stopped || !Mixer.IsOn(group) ? 0 : wanted;
        if (heard < 0) heard = target;
        // A volume that changes at once can be heard as a click.
        float change = (target - heard) / (stereo.Length / 2);
        double step = found.Rate / (double)rate;
        int length = found.Length;
        for (int i = 0; i < stereo.Length; i += 2, at += step, heard += change)
        {
            if (at >= length)
            {
                if (!loop || length == 0)
                {
                    silent = true;
                    return;
                }
                at %= length;
            }
            AddSample(stereo.Slice(i, 2), found.Wave, length);
        }
        heard = target;
        if (stopped) silent = true;
    }

    /// <summary>Left and right as they are at this moment, which may lie between two samples.</summary>
    void AddSample(Span<float> pair, float[] wave, int length)
    {
        int now = (int)at;
        float part = (float)(at - now);
        int a = 2 * Inside(now - 1, length), b = 2 * now, c = 2 * Inside(now + 1, length), d = 2 * Inside(now + 2, length);
        for (int side = 0; side < 2; side++)
            pair[side] += heard * Between(wave[a + side], wave[b + side], wave[c + side], wave[d + side], part);
    }

    int Inside(int index, int length) => loop ? (index + length) % length : Math.Clamp(index, 0, length - 1);

    /// <summary>A smooth line through four samples, for devices that want another number of them.</summary>
    static float Between(float a, float b, float c, float d, float part)
    {
        float bend = 2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a);
        return b + part / 2 * (c - a + part * bend);
    }
}
