namespace Qelmarch.Game;

/// <summary>Covers a page until all its pictures are painted.</summary>
public sealed class Curtain : Component
{
    /// <summary>Seconds after which the page is shown even when pictures are still missing.</summary>
    const double LongestSeconds = 6;
    /// <summary>Frames after which all pictures of the page have been asked for.</summary>
    const int FirstFrames = 2;

    /// <summary>Seconds in which the curtain fades.</summary>
    [Setting] public float Seconds = .8f;
    /// <summary>Seconds for which the page is covered at least.</summary>
    [Setting] public float Least;

    double began;
    int frames;
    bool lifted;

    protected override void OnStart() => began = Clock.SinceStart;

    protected override void OnUpdate()
    {
        if (lifted) return;
        frames++;
        if (frames <= FirstFrames) return;
        double passed = Clock.SinceStart - began;
        bool waitsForPictures = Assets.IsPainting && passed < LongestSeconds;
        if (passed < Least || waitsForPictures) return;
        lifted = true;
        if (Get<Graphic>() is { } cloth) cloth.TakesTaps = false;
        Object.Tween.FadeTo(0, Seconds).With(Ease.InOutSine).Then(() => Object.Active = false);
    }
}
