namespace Qelmarch.Art.Tests;

public class SoundTests
{
    [Fact]
    public void Every_sound_is_heard_and_none_is_cut_off()
    {
        var faults = SoundEffects.All.Select(e => (e.Key, Make: e.Value)).Concat(Tune.All.Select(t => (t.Key, Make: (Func<Recording>)t.Value.Play))).AsParallel().Where(sound =>
        {
            var samples = sound.Make().Samples; float peak = samples.Max(MathF.Abs), mean = MathF.Sqrt(samples.Sum(v => v * v) / samples.Length);
            return !(peak is > .05f and < 1 && mean > .005f);
        });
        Assert.Empty(faults.Select(f => f.Key));
    }

    [Fact]
    public void A_tune_goes_round_without_a_click()
    {
        var samples = Catalogue.Sound("audios/ZhouPengDu")!().Samples;
        float step = MathF.Abs(samples[^2] - samples[0]), usual = Enumerable.Range(0, samples.Length / 2 - 1).Max(i => MathF.Abs(samples[i * 2 + 2] - samples[i * 2]));
        Assert.True(step < usual);
    }
}
