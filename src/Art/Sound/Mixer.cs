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

    /// <summary>Six echoes of unlike length, then two that blur them. A loop goes round twice, so that its start already rings.</summary>
    void Hall(float[] channel, int offset, float wet)
    {
        int[] delays = [1557, 1617, 1491, 1422, 1277, 1356], blurs = [556, 225];
        var echo = delays.Select(d => new float[d + offset]).ToArray(); var blur = blurs.Select(d => new float[d + offset]).ToArray();
        var soft = new float[delays.Length]; var hall = new float[channel.Length]; int clock = 0;
        for (int pass = loops ? 0 : 1; pass < 2; pass++)
            for (int i = 0; i < channel.Length; i++, clock++)
            {
                float sum = 0;
                for (int k = 0; k < echo.Length; k++)
                {
                    ref float cell = ref echo[k][clock % echo[k].Length]; sum += cell;
                    soft[k] = cell * .72f + soft[k] * .28f; cell = channel[i] * .25f + soft[k] * .84f;
                }
                foreach (var b in blur)
                {
                    ref float cell = ref b[clock % b.Length]; float old = cell; cell = sum + old * .5f; sum = old - cell * .5f;
                }
                hall[i] = sum;
            }
        for (int i = 0; i < channel.Length; i++) channel[i] += hall[i] * wet;
    }
}
