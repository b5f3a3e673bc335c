namespace Qelmarch.Game;

/// <summary>Covers a page until all its pictures are painted.</summary>
public sealed class Curtain : Component
{
    const double Longest = 6;

    [Setting] public float Seconds = .8f;
    /// <summary>Shortest time in seconds.</summary>
    [Setting] public float Least;

    double began;
    int frames;
    bool lifted;

    protected override void OnStart() => began = Clock.SinceStart;

    protected override void OnUpdate()
    {
        // Pictures are painted when they are first drawn, so some frames have to pass.
        double passed = Clock.SinceStart - began;
        if (lifted || frames++ < 2 || passed < Least || Assets.IsPainting && passed < Longest) return;
        lifted = true;
        if (Get<Graphic>() is { } cloth) cloth.TakesTaps = false;
        Object.Tween.FadeTo(0, Seconds).With(Ease.InOutSine).Then(() => Object.Active = false);
    }
}
