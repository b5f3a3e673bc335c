using System.Numerics;

namespace Qelmarch.Game;

/// <summary>A joystick on the screen. Its child "Knob" follows the pointer and returns to the middle.</summary>
public sealed class Joystick : Component, IClickHandler, IDragHandler
{
    /// <summary>Greatest way of the knob, as a share of the way to the edge.</summary>
    const float KnobReach = .6f;

    SceneObject? knob;
    Vector2 axes;

    /// <summary>Called with the point on the screen of a tap that moved nothing.</summary>
    public Action<Vector2>? Tapped;

    /// <summary>Direction of the stick, at most of length 1; right and up are positive.</summary>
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
