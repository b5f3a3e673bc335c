using System.Numerics;

namespace Qelmarch.Game;

/// <summary>A stick under the thumb: its child "Knob" follows the pointer and springs back.</summary>
public sealed class Joystick : Component, IClickHandler, IDragHandler
{
    /// <summary>How far the knob goes, as a share of the way to the edge.</summary>
    const float KnobReach = .6f;

    SceneObject? knob;
    Vector2 axes;

    /// <summary>Let go without being pushed: told where on the screen.</summary>
    public Action<Vector2>? Tapped;

    /// <summary>-1 to 1, up and right positive; never longer than 1.</summary>
    public Vector2 Axes => axes;

    public void Reset()
    {
        axes = default;
        Show();
    }

    public void OnClick(in PointerEvent pointer)
    {
        if (pointer.Button == 0) Tapped?.Invoke(pointer.At);
    }

    public void OnBeginDrag(in PointerEvent pointer) => Follow(pointer);
    public void OnDrag(in PointerEvent pointer) => Follow(pointer);
    public void OnEndDrag(in PointerEvent pointer) => Reset();

    protected override void OnCreated() => knob = Object.Find("Knob");
    protected override void OnDisabled() => Reset();

    void Follow(in PointerEvent pointer)
    {
        Vector2 way = Camera.Interface!.ToRect(pointer.At, Object) / (Object.Rect!.Size / 2);
        axes = way.LengthSquared() > 1 ? Vector2.Normalize(way) : way;
        Show();
    }

    void Show()
    {
        if (knob.Exists()) knob.Rect!.AnchoredPosition = axes * Object.Rect!.Size / 2 * KnobReach;
    }
}
