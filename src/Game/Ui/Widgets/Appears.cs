using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Lets its object fade in, and slide when asked to, each time it is shown.</summary>
public sealed class Appears : Component
{
    const float Seconds = .14f;

    /// <summary>Pixels from its place to where it begins to slide.</summary>
    [Setting] public Vector2 From;

    Tween? fade, slide;
    Vector2 place;

    protected override void OnEnabled()
    {
        Object.GetOrAdd<Group>().Alpha = 0;
        fade = Object.Tween.FadeTo(1, Seconds);
        if (From == Vector2.Zero) return;
        RectPlace rect = Object.Rect!;
        place = rect.AnchoredPosition;
        rect.AnchoredPosition = place + From;
        slide = Object.Tween.SlideTo(place, Seconds).With(Ease.OutCubic);
    }

    protected override void OnDisabled()
    {
        // Only its own tweens: the page waits for others.
        fade?.Pause();
        slide?.Pause();
        Object.Get<Group>()!.Alpha = 1;
        if (From != Vector2.Zero) Object.Rect!.AnchoredPosition = place;
    }
}
