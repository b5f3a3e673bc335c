/*
 * Checks what the mixer puts out for the sound sources in the world. Tone makes a clip of constant
 * level, Play puts it on a new object, where it starts by itself, and Hear mixes a tenth of a
 * second, runs a frame and returns the last level. Levels of simultaneous sounds add up, so one
 * number tells which of them are heard. After most changes one Hear is thrown away and the next
 * one checked.
 */
namespace Qelmarch.Engine.Tests;

public class MixerTests : IDisposable
{
    public MixerTests() => World.Reset();
    public void Dispose() => World.Reset();

    static SoundClip Tone(float level, float seconds, int rate = 1000)
    {
        // Samples alternate left and right. The right is the negative of the left, so Hear notices
        // when channels are swapped or blended.
        float[] wave = [.. Enumerable.Range(0, (int)(seconds * rate) * 2).Select(i => i % 2 == 0 ? level : -level)];
        return new SoundClip { Samples = new(wave, rate) };
    }

    static SoundSource Play(SoundClip clip, bool loop = false, SoundGroup group = SoundGroup.Effects) =>
        new SceneObject("source").Add(new SoundSource { Clip = clip, Loop = loop, Group = group });

    /// <summary>Plays another tenth of a second and returns its last sample on the left.</summary>
    static float Hear(int rate = 1000)
    {
        var stereo = new float[rate / 10 * 2];
        Mixer.Fill(stereo, rate);
        World.Frame(.1);
        Assert.Equal(-stereo[^2], stereo[^1], .0001f);
        return MathF.Round(stereo[^2], 3);
    }

    [Fact]
    public void Sound_plays_to_its_end_and_a_loop_until_it_is_switched_off()
    {
        SoundSource once = Play(Tone(.2f, .25f)), loop = Play(Tone(.1f, .07f), loop: true);
        // The single sound lasts .25 s, so it is in the samples at .1 and .2 s but not at .3 s.
        // The loop of .07 s starts over within each tenth.
        Assert.Equal([.3f, .3f, .1f, .1f], new[] { Hear(), Hear(), Hear(), Hear() });
        Assert.Equal((false, true), (once.IsPlaying, loop.IsPlaying));
        loop.Enabled = false;
        Hear();
        Assert.Equal((0, false), (Hear(), loop.IsPlaying));
        loop.Enabled = true;
        loop.Volume = .5f;
        Hear();
        Assert.Equal(.05f, Hear());
        loop.Object.Destroy();
        // Lets the destruction take effect before the mixer is asked again.
        World.Frame(.1);
        Hear();
        Assert.Equal(0, Hear());
    }

    [Fact]
    public void Switching_a_group_affects_current_and_later_sounds()
    {
        Play(Tone(.1f, 9));
        SoundSource music = Play(Tone(.4f, 9), group: SoundGroup.Music);
        Mixer.Turn(SoundGroup.Effects, false);
        Play(Tone(.1f, 9));
        Hear();
        // Only the music is left: both effects are silent, the one begun before the switch and the
        // one begun after it.
        Assert.Equal(.4f, Hear());
        Mixer.Turn(SoundGroup.Effects, true);
        music.FadeTo(0, 1);
        for (int i = 0; i < 5; i++) Hear();
        // About half way through the fade the music is near .2, and the two effects add .1 each.
        // The tolerance allows for the fade moving on during this tenth.
        Assert.Equal(.4f, Hear(), .05f);
        for (int i = 0; i < 6; i++) Hear();
        Assert.Equal(.2f, Hear());
    }

    [Fact]
    public void Sounds_end_without_a_sound_device_too()
    {
        SoundSource source = Play(Tone(.2f, .5f));
        // The mixer is never asked for samples here, so the frames alone must carry the sound past
        // its .5 s.
        World.Frame(.4);
        Assert.True(source.IsPlaying);
        World.Frame(.2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Fading_sound_ends_and_the_next_plays_at_full_volume()
    {
        SoundSource source = Play(Tone(.4f, 9));
        Hear();
        source.Stop(.5f);
        // Each tenth must be quieter than the one before, which also makes the loop end.
        for (float last = .4f, now; last > 0; last = now) Assert.True((now = Hear()) < last);
        source.Play();
        // The finished fade must leave nothing behind that dampens the new start.
        Assert.Equal(.4f, Hear());
    }

    [Fact]
    public void Sound_starts_when_it_is_ready_unless_that_is_too_late()
    {
        var clip = new SoundClip();
        SoundSource source = Play(clip);
        Assert.Equal(0, Hear());
        // A long frame without mixing doesn't use up the wait: the source still counts as playing
        // and starts once the samples arrive.
        World.Frame(9);
        Assert.True(source.IsPlaying);
        clip.Samples = Tone(.3f, .3f).Samples;
        Assert.Equal(.3f, Hear());
        Assert.True(source.IsPlaying);
        source.Object.Destroy();

        SoundSource late = Play(clip = new());
        // This time four tenths are mixed before the samples come, longer than the clip itself
        // lasts.
        for (int i = 0; i < 4; i++) Hear();
        clip.Samples = Tone(.3f, .3f).Samples;   // too late to be played
        for (int i = 0; i < 4; i++) Assert.Equal(0, Hear());
        Assert.False(late.IsPlaying);
    }

    [Theory]
    [InlineData(44100, 48000)]
    [InlineData(48000, 44100)]
    [InlineData(44100, 22050)]
    public void Resampling_keeps_pitch_and_shape(int from, int to)
    {
        // A tenth of a second holds exactly 44 waves of 440 Hz, so the loop has no seam, and a
        // jump in the output can only come from the resampling.
        float[] wave = [.. Enumerable.Range(0, from / 10 * 2).Select(i => MathF.Sin(i / 2 * 440 * MathF.Tau / from) * .5f)];
        Play(new SoundClip { Samples = new(wave, from) }, loop: true);
        var stereo = new float[to / 2 * 2];   // half a second, several times round
        Mixer.Fill(stereo, to);
        for (int i = 0; i < stereo.Length; i += 2) Assert.Equal(MathF.Sin(i / 2 * 440 * MathF.Tau / to) * .5f, stereo[i], .002f);
    }

    [Fact]
    public void Many_loud_sounds_are_as_loud_as_the_range_allows()
    {
        for (int i = 0; i < 20; i++) Play(Tone(.9f, 1));
        var stereo = new float[200];
        Mixer.Fill(stereo, 1000);
        // Twenty times .9 would be 18, so the sum has to be cut to the limits of 1 and -1.
        Assert.All(stereo.Chunk(2), static pair => Assert.Equal((1, -1), (pair[0], pair[1])));
    }
}
