namespace Qelmarch.Art;

/// <summary>A sampled instrument is only a few lines of arithmetic: each returns one note as mono samples.</summary>
static class Instruments
{
    const int Rate = Recording.Rate;

    /// <summary>A plucked string: a burst of noise goes round a delay line that dulls it a little each time.</summary>
    public static float[] Pluck(float hz, float seconds, float bright, int seed, float bend = 0, float vibrato = 0)
    {
        var note = new float[(int)(seconds * Rate)]; var random = new Random(seed);
        float period = Rate / hz, damp = .5f + bright * .38f, loss = MathF.Pow(.001f, 1 / (hz * seconds * 1.15f)), last = 0;
        int length = (int)period, size = (int)(period * 1.2f) + 8, write = length;
        var line = new float[size]; bool moves = bend != 0 || vibrato != 0; float delay = period;
        Strike(line, length, bright, random);
        for (int i = 0; i < note.Length; i++)
        {
            if (moves)
            {
                float t = i / (float)Rate;
                delay = period * MathF.Pow(2, -(bend * MathF.Exp(-t * 9) + vibrato * MathF.Sin(t * 33) * MathF.Min(1, t * 3)) / 12);
            }
            float at = write - delay + (1 - damp) + size * 2, part = at - (int)at;
            float value = line[(int)at % size] * (1 - part) + line[((int)at + 1) % size] * part;
            note[i] = line[write % size] = loss * (value * damp + last * (1 - damp));
            last = value; write = (write + 1) % size;
        }
        return Release(Attack(note, .003f));
    }

    /// <summary>Picked near the bridge: every eighth overtone is missing, which gives the zither its nasal edge.</summary>
    static void Strike(float[] line, int length, float bright, Random random)
    {
        float low = 0, mean = 0; var noise = new float[length];
        for (int i = 0; i < length; i++) { low += ((float)random.NextDouble() * 2 - 1 - low) * bright; noise[i] = low; }
        int pick = Math.Max(1, (int)(length * .13f));
        for (int i = 0; i < length; i++) { line[i] = noise[i] - .8f * noise[(i + length - pick) % length]; mean += line[i] / length; }
        for (int i = 0; i < length; i++) line[i] -= mean;
    }

    public static float[] Flute(float hz, float seconds, int seed)
    {
        var note = new float[(int)(seconds * Rate)]; var random = new Random(seed); float phase = 0, slow = 0, slower = 0;
        for (int i = 0; i < note.Length; i++)
        {
            float t = i / (float)Rate, envelope = MathF.Min(1, t / .07f) * MathF.Min(1, (seconds - t) / .16f),
                vibrato = MathF.Sin(t * 31) * MathF.Min(1, MathF.Max(0, t - .22f) * 3);
            phase += hz * (1 + .006f * vibrato - .035f * MathF.Exp(-t * 38)) / Rate * MathF.Tau;
            slow += .18f * ((float)random.NextDouble() * 2 - 1 - slow); slower += .18f * (slow - slower);
            float breath = (slow - slower) * (.12f + .5f * MathF.Exp(-t * 26));
            note[i] = envelope * (1 + .12f * vibrato) * (.62f * MathF.Sin(phase) + .24f * MathF.Sin(phase * 2)
                + .12f * MathF.Sin(phase * 3) + breath);
        }
        return note;
    }

    /// <summary>Blades, bells and gongs: overtones that are no multiples of each other, the high ones dying first.</summary>
    public static float[] Metal(float hz, float seconds, float[] overtones, int seed, float hiss = 0, float fall = 0)
    {
        var note = new float[(int)(seconds * Rate)]; var random = new Random(seed); float low = 0;
        var phase = overtones.Select(_ => (float)random.NextDouble() * 6).ToArray();
        for (int i = 0; i < note.Length; i++)
        {
            float t = i / (float)Rate, sum = 0, noise = (float)random.NextDouble() * 2 - 1;
            for (int k = 0; k < overtones.Length; k++)
            {
                phase[k] += hz * overtones[k] * (1 - fall * (1 - MathF.Exp(-t * 4))) / Rate * MathF.Tau;
                sum += MathF.Sin(phase[k]) * MathF.Exp(-t * (2.2f + k * 1.7f) * 2.2f / seconds) / (1 + k * .35f);
            }
            low += .35f * (noise - low);
            note[i] = sum * .4f * MathF.Min(1, t * 900) + (noise - low) * hiss * MathF.Exp(-t * 55);
        }
        return Release(Attack(note, .0008f));
    }

    public static float[] Drum(float hz, float seconds, float slap, int seed)
    {
        var note = new float[(int)(seconds * Rate)]; var random = new Random(seed); float phase = 0, skin = 0;
        for (int i = 0; i < note.Length; i++)
        {
            float t = i / (float)Rate;
            phase += hz * (1 + 1.6f * MathF.Exp(-t * 34)) / Rate * MathF.Tau; skin += .22f * ((float)random.NextDouble() * 2 - 1 - skin);
            note[i] = MathF.Tanh(1.6f * MathF.Sin(phase) * MathF.Exp(-t * 5 / seconds)) + skin * slap * MathF.Exp(-t * 48);
        }
        return Release(Attack(note, .0008f));
    }

    /// <summary>Air: noise through a band that sweeps from one pitch to another. Sharp ends are swings, flat ones wind or fire.</summary>
    public static float[] Air(float seconds, float from, float to, int seed, float sharp = 2)
    {
        var note = new float[(int)(seconds * Rate)]; var random = new Random(seed); float low = 0, band = 0;
        for (int i = 0; i < note.Length; i++)
        {
            float t = i / (float)note.Length, f = 2 * MathF.Sin(MathF.PI * (from + (to - from) * t * t) / Rate);
            low += f * band; band += f * ((float)random.NextDouble() * 2 - 1 - low - .35f * band);
            note[i] = band * MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(t, .6f)), sharp);
        }
        return note;
    }

    /// <summary>Neither string nor skin is at full swing at once: a first wave that comes from nowhere cracks.</summary>
    static float[] Attack(float[] note, float seconds)
    {
        int n = Math.Min(note.Length, (int)(seconds * Rate));
        for (int i = 0; i < n; i++) note[i] *= .5f - .5f * MathF.Cos(MathF.PI * i / n);
        return note;
    }

    /// <summary>A note that stops dead clicks.</summary>
    static float[] Release(float[] note)
    { int n = Math.Min(note.Length, 2000); for (int i = 0; i < n; i++) note[^(i + 1)] *= i / (float)n; return note; }
}
