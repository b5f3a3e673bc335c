using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>
/// Shows how much there is in the scroll view above it and where one is: its child "Thumb" stands for what is seen. When that is
/// all, neither is there.
/// </summary>
public sealed class ScrollBar : Component
{
    [Setting] public SceneObject? Thumb;

    protected internal override void OnCreated() => Thumb ??= Object.Find("Thumb");

    protected internal override void OnAfterUpdate()
    {
        if (Thumb?.Rect is not { } thumb || Object.GetAbove<ScrollView>() is not { } scroll) return;
        (float start, float length) = scroll.Seen;
        bool needed = length < .999f;
        Thumb.Active = needed;
        if (Object.Graphic is { } track && track.Enabled != needed) track.Enabled = needed;
        if (!needed) return;
        (float from, float to) = (Math.Clamp(start, 0, 1), Math.Clamp(start + length, 0, 1));
        (thumb.AnchorMin, thumb.AnchorMax) = scroll.Vertical ? (new Vector2(0, 1 - to), new Vector2(1, 1 - from)) : (new(from, 0), new(to, 1));
    }
}
