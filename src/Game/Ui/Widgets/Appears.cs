using System.Numerics;

namespace Qelmarch.Game;

/// <summary>What is switched on comes into sight instead of jumping there.</summary>
public sealed class Appears : Component
{
    const float Seconds = .14f;

    /// <summary>Where it comes from, seen from its place.</summary>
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
        // Only its own: a page waits for the others.
        fade?.Pause();
        slide?.Pause();
        Object.Get<Group>()!.Alpha = 1;
        if (From != Vector2.Zero) Object.Rect!.AnchoredPosition = place;
    }
}
