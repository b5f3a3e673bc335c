namespace Qelmarch.Art.Tests;

public class SoundTests
{
    [Fact]
    public void Every_sound_is_heard_and_none_is_cut_off()
    {
        var faults = SoundEffects.All.Select(e => (e.Key,
            Make: e.Value)).Concat(Tune.All.Select(t => (t.Key, Make: (Func<Recording>)t.Value.Play))).AsParallel().Where(sound =>
        {
            var samples = sound.Make().Samples;
            float peak = samples.Max(MathF.Abs), mean = MathF.Sqrt(samples.Sum(v => v * v) / samples.Length);
            return !(peak is > .05f and < 1 && mean > .005f) || Tune.All.ContainsKey(sound.Key) && Clicks(samples);
        });
        Assert.Empty(faults.Select(f => f.Key));
    }

    /// <summary>A tune goes round: from its end to its start the wave may jump no further than it does anywhere else.</summary>
    static bool Clicks(float[] samples)
    {
        float farthest = 0;
        for (int i = 0; i + 2 < samples.Length; i++) farthest = MathF.Max(farthest, MathF.Abs(samples[i + 2] - samples[i]));
        return MathF.Abs(samples[^2] - samples[0]) > farthest || MathF.Abs(samples[^1] - samples[1]) > farthest;
    }
}
