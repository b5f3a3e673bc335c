namespace Qelmarch.Art;

/// <summary>Samples from -1 to 1, left and right by turns.</summary>
public sealed record Recording(float[] Samples)
{
    public const int Rate = 44100, Channels = 2;

    public float Seconds => Samples.Length / (float)(Rate * Channels);
}

/// <summary>Puts notes at their times, adds a small hall and brings the whole to a set loudness.</summary>
sealed class Mixer(float seconds, bool loops = false)
{
    const int Ring = Recording.Rate * 5 / 2;   // after which nothing is left of an echo

    readonly float[] left = new float[(int)(seconds * Recording.Rate)], right = new float[(int)(seconds * Recording.Rate)];

    public void Add(float[] note, float at, float gain, float pan = 0)
    {
        int start = (int)(at * Recording.Rate); float l = gain * MathF.Sqrt(.5f * (1 - pan)), r = gain * MathF.Sqrt(.5f * (1 + pan));
        for (int i = 0; i < note.Length; i++)
        {
            int k = start + i;
            if (k >= left.Length) { if (!loops) break; k %= left.Length; }   // the end of a loop rings on into its start
            left[k] += note[i] * l; right[k] += note[i] * r;
        }
    }

    /// <summary>Loudness is the mean level; the peak is held below full scale by bending the loudest waves.</summary>
    public Recording Finish(float hall, float loudness)
    {
        Hall(left, 0, hall); Hall(right, 23, hall);
        if (!loops) { FadeOut(left); FadeOut(right); }
        float mean = MathF.Sqrt((left.Sum(v => v * v) + right.Sum(v => v * v)) / (2 * left.Length)),
            gain = loudness / MathF.Max(mean, 1e-6f);
        var samples = new float[left.Length * 2];
        for (int i = 0; i < samples.Length; i++)
        {
            float v = (i % 2 == 0 ? left : right)[i / 2] * gain;
            samples[i] = MathF.Abs(v) < .6f ? v : MathF.Sign(v) * (.6f + .29f * MathF.Tanh((MathF.Abs(v) - .6f) / .29f));
        }
        return new(samples);
    }

    /// <summary>The hall may ring on when the recording ends.</summary>
    static void FadeOut(float[] channel)
    { int n = Math.Min(channel.Length, Recording.Rate / 25); for (int i = 0; i < n; i++) channel[^(i + 1)] *= i / (float)n; }

    /// <summary>Six echoes of unlike length, then two that blur them. A loop begins with its end, so that its start already rings.</summary>
    void Hall(float[] channel, int offset, float wet)
    {
        Delay[] echoes = [.. new[] { 1557, 1617, 1491, 1422, 1277, 1356 }.Select(d => new Delay(d + offset))], blurs = [new(556 + offset), new(225 + offset)];
        var hall = new float[channel.Length];
        for (int i = loops ? -Math.Min(channel.Length, Ring) : 0; i < channel.Length; i++)
        {
            int at = i < 0 ? i + channel.Length : i; float dry = channel[at] * .25f, sum = 0;
            foreach (var echo in echoes)
            {
                ref float cell = ref echo.Next(); sum += cell;
                echo.Soft = cell * .72f + echo.Soft * .28f; cell = dry + echo.Soft * .84f;
            }
            foreach (var blur in blurs)
            {
                ref float cell = ref blur.Next(); float old = cell; cell = sum + old * .5f; sum = old - cell * .5f;
            }
            hall[at] = sum;
        }
        for (int i = 0; i < channel.Length; i++) channel[i] += hall[i] * wet;
    }

    /// <summary>Gives back what was put in so many samples ago.</summary>
    sealed class Delay(int length)
    {
        readonly float[] line = new float[length];
        int at;

        /// <summary>What has come round, dulled by the air.</summary>
        public float Soft;

        public ref float Next() { if (++at >= line.Length) at = 0; return ref line[at]; }
    }
}
