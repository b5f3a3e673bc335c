namespace Qelmarch.Game;

/// <summary>Lies over a page until its pictures are painted, so that they don't appear one by one, and lifts then.</summary>
public sealed class Curtain : Component
{
    const double Longest = 6;

    [Setting] public float Seconds = .8f;
    /// <summary>It stays down for so long, whatever lies behind it.</summary>
    [Setting] public float Least;

    double began;
    int frames;
    bool lifted;

    protected override void OnStart() => began = Clock.SinceStart;

    protected override void OnUpdate()
    {
        // Pictures are asked for when they are first drawn.
        double passed = Clock.SinceStart - began;
        if (lifted || frames++ < 2 || passed < Least || Assets.IsPainting && passed < Longest) return;
        lifted = true;
        if (Get<Graphic>() is { } cloth) cloth.TakesTaps = false;
        Object.Tween.FadeTo(0, Seconds).With(Ease.InOutSine).Then(() => Object.Active = false);
    }
}
