namespace Qelmarch.Engine;

/// <summary>
/// One playing of a clip. The main thread asks for a volume or an end, the sound thread brings it about; they share nothing but
/// the volatile fields. When it ends is known by the clock, with or without somebody who listens.
/// </summary>
internal sealed class Voice(SoundClip clip, SoundGroup group, bool loop, float volume)
{
    volatile float wanted = volume;
    volatile bool stopped, silent;

    // Main thread
    double begun = clip.Samples == null ? double.NaN : Clock.SinceStart, ends = double.PositiveInfinity;

    // Sound thread
    double at;
    float heard = -1;

    public float Volume { set => wanted = value; }

    public bool IsPlaying => Clock.SinceStart < Ends;

    /// <summary>Nothing more will be heard. Without a device nobody says so; then a second more than its length is enough.</summary>
    public bool IsOver => silent || Clock.SinceStart > Ends + 1;

    double Ends
    {
        get
        {
            if (stopped || loop || clip.Samples is not { } samples) return ends;
            if (double.IsNaN(begun)) begun = Clock.SinceStart;
            return begun + samples.Seconds;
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
        if (silent || clip.Samples is not { } samples) return;
        float target = stopped || !Mixer.IsOn(group) ? 0 : wanted;
        if (heard < 0) heard = target;
        // A volume that changes at once can be heard as a click.
        float change = (target - heard) / (stereo.Length / 2);
        double step = samples.Rate / (double)rate;
        int length = samples.Left.Length;
        for (int i = 0; i < stereo.Length; i += 2, at += step, heard += change)
        {
            if (at >= length)
            {
                if (!loop || length == 0) { silent = true; return; }
                at %= length;
            }
            int now = (int)at;
            float part = (float)(at - now);
            (int before, int next, int last) = (Inside(now - 1, length), Inside(now + 1, length), Inside(now + 2, length));
            stereo[i] += heard * Between(samples.Left, before, now, next, last, part);
            stereo[i + 1] += heard * Between(samples.Right, before, now, next, last, part);
        }
        heard = target;
        if (stopped) silent = true;
    }

    int Inside(int index, int length) => loop ? (index + length) % length : Math.Clamp(index, 0, length - 1);

    /// <summary>A smooth line through four samples, for devices that want another number of them.</summary>
    static float Between(float[] wave, int before, int now, int next, int last, float part)
    {
        (float a, float b, float c, float d) = (wave[before], wave[now], wave[next], wave[last]);
        return b + part / 2 * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a)));
    }
}
