namespace Qelmarch.Game.Tests;

public sealed class AudioManagerTests : IDisposable
{
    const uint Coin = 11300026, Steps = 11300000, Fanfare = 11300029, Village = 11301001, Wilds = 11301002;

    readonly TestGame game = new();
    readonly IAssetMaker? maker = Assets.Maker;

    public AudioManagerTests()
    {
        Assets.Maker = new Second();
        game.Run(.1);
    }

    public void Dispose()
    {
        game.Dispose();
        Assets.Maker = maker;
    }

    /// <summary>Every sound lasts a second.</summary>
    sealed class Second : IAssetMaker
    {
        public string Version => "";
        public PictureRecipe? Picture(string bundle, string name) => null;
        public FilmRecipe? Film(string bundle, string name) => null;
        public Func<Samples> Sound(string bundle, string name) => static () => new([.. Enumerable.Repeat(.5f, 200)], 100);
    }

    [Fact]
    public void Sources_are_used_again_once_their_sound_has_ended()
    {
        AudioManager audio = AudioManager.Instance;
        int before = audio.Object.Children.Count;
        for (int round = 0; round < 3; round++)
        {
            for (int i = 0; i < 6; i++)
            {
                SoundSource ring = audio.PlaySound(Coin)!;
                game.Run(.05);
                Assert.Same(ring, audio.PlaySound(Coin));   // so close together they would stutter
                game.Run(.05);
            }
            BackgroundWork.Finish();
            game.Run(1.1);
        }
        Assert.Equal(before + 1, audio.Object.Children.Count);
        Assert.Null(audio.PlaySound(1));
        audio.TurnOnAudio(false);
        Assert.Null(audio.PlaySound(Coin));
    }

    [Fact]
    public void Looping_sound_repeats_after_its_period_until_it_is_stopped()
    {
        AudioManager.Clip(Steps);
        BackgroundWork.Finish();
        SoundSource steps = AudioManager.Instance.PlayLoopAudio(Steps, 2)!;
        game.Run(1.5);
        Assert.False(steps.IsPlaying);
        game.Run(1);
        Assert.True(steps.IsPlaying);
        AudioManager.Instance.StopLoopAudio(steps);
        game.Run(2);
        Assert.False(steps.IsPlaying);
    }

    [Fact]
    public void Volume_is_still_the_chosen_one_after_a_restart()
    {
        AudioManager.SetVolume(SoundGroup.Music, 0);
        World.Reset();
        FirstScene.Create();
        game.Run(.1);
        AudioManager.Instance.PlayBgAudio(Village);
        BackgroundWork.Finish();
        game.Run(.5);
        var heard = new float[200];
        Mixer.Fill(heard, 100);
        Assert.All(heard, static value => Assert.Equal(0, value));
    }

    [Fact]
    public void Music_gets_softer_under_fanfares()
    {
        AudioManager audio = AudioManager.Instance;
        SoundSource music = audio.PlayBgAudio(Village)!;
        AudioManager.Clip(Fanfare);
        BackgroundWork.Finish();
        game.Run(1.5);
        audio.PlaySound(Fanfare);
        game.Run(.5);
        Assert.Equal(.08f, music.Volume, 3);
        game.Run(2);
        Assert.Equal(.2f, music.Volume, 3);
        audio.PlaySound(Fanfare);
        audio.TurnOnBgAudio(false);
        game.Run(3);
        Assert.Equal(0, music.Volume);
    }

    [Fact]
    public void Fight_has_its_own_tune_and_the_music_of_the_map_goes_on_afterwards()
    {
        AudioManager audio = AudioManager.Instance;
        BackgroundWork.Finish();
        SoundClip? last = null;
        for (int fights = 0; fights < 9; fights++)
        {
            SoundSource music = audio.PlayBgAudio(Village)!;
            game.Run(.5);
            if (fights > 0) Assert.InRange(music.Volume, .05f, .15f);   // from the beginning it would be there at once
            game.Run(1);
            SoundSource fight = audio.PlayFightTune();
            game.Run(.5);
            Assert.Equal((0, .2f, true), (music.Volume, fight.Volume, fight.Clip != last));
            last = fight.Clip;
        }
        audio.StopBgAudio();
        SoundSource again = audio.PlayBgAudio(Village)!;
        game.Run(.1);
        Assert.Equal(.2f, again.Volume);
    }

    [Fact]
    public void Music_changes_and_fades()
    {
        AudioManager audio = AudioManager.Instance;
        SoundSource music = audio.PlayBgAudio(Village)!;
        Assert.Same(music, audio.PlayBgAudio(Wilds));
        BackgroundWork.Finish();
        game.Run(1.5);
        Assert.Equal((true, .2f), (music.IsPlaying, music.Volume));
        audio.TurnOnBgAudio(false);
        game.Run(1.1);
        Assert.Equal(0, music.Volume);
        foreach (bool effects in (bool[])[true, false])
        {
            audio.TurnOnAudio(effects);
            Device.TellPaused(true);
            Assert.Equal((false, false), (Mixer.IsOn(SoundGroup.Music), Mixer.IsOn(SoundGroup.Effects)));
            Device.TellPaused(false);
            Assert.Equal((true, effects), (Mixer.IsOn(SoundGroup.Music), Mixer.IsOn(SoundGroup.Effects)));
        }
        audio.StopBgAudio();
        Assert.False(music.IsPlaying);
    }
}
