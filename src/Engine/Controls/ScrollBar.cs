using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Shows which part of a scroll view is seen, by the place and length of its child "Thumb". Hidden when everything fits.</summary>
public sealed class ScrollBar : Component
{
    /// <summary>Smallest length of the thumb, as a share of the bar.</summary>
    const float ShortestThumb = .06f;

    [Setting] public SceneObject? Thumb;
    [Setting] public ScrollView? View;

    protected internal override void OnCreated()
    {
        Thumb ??= Object.Find("Thumb");
        View ??= Object.Parent?.Children.Select(beside => beside.Get<ScrollView>()).FirstOrDefault(view => view != null);
    }

    protected internal override void OnAfterUpdate()
    {
        if (Thumb?.Rect is not { } thumb || !View.Exists()) return;
        (float start, float length) = View.Seen;
        bool needed = length < .999f;
        Thumb.Active = needed;
        if (Object.Graphic is { } track && track.Enabled != needed) track.Enabled = needed;
        if (!needed) return;
        float shown = Math.Max(length, ShortestThumb), from = Math.Clamp(start / (1 - length), 0, 1) * (1 - shown);
        thumb.AnchorMin = View.Vertical ? new Vector2(0, 1 - from - shown) : new(from, 0);
        thumb.AnchorMax = View.Vertical ? new Vector2(1, 1 - from) : new(from + shown, 1);
    }
}
