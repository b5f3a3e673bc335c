namespace Qelmarch.Engine;

/// <summary>Something that can be heard: one sound at a time, silent while its object isn't there.</summary>
public sealed class SoundSource : Component
{
    Voice? voice;
    Tween? fade;
    float volume = 1;

    [Setting] public SoundClip? Clip;
    [Setting] public bool Loop;
    [Setting] public SoundGroup Group;
    /// <summary>Plays its clip whenever it is switched on.</summary>
    [Setting] public bool PlayWhenOn = true;

    /// <summary>0 to 1.</summary>
    [Setting]
    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (voice != null) voice.Volume = value;
        }
    }

    public bool IsPlaying => voice is { IsPlaying: true };

    /// <summary>From the beginning, even if it plays already.</summary>
    public void Play()
    {
        Stop();
        if (IsLive && Clip != null) Mixer.Add(voice = new(Clip, Group, Loop, volume));
    }

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }

    /// <summary>Gets louder or softer, also while the game stands still.</summary>
    public void FadeTo(float volume, float seconds)
    {
        fade?.Pause();
        float from = this.volume;
        fade = Object.Tween.Run(seconds, share => Volume = float.Lerp(from, volume, share));
    }

    protected internal override void OnEnabled() { if (PlayWhenOn) Play(); }
    protected internal override void OnDisabled() => Stop();
}
