using System.Numerics;

namespace Qelmarch.Game;

/// <summary>A stick under the thumb: its child "Knob" follows the pointer and springs back.</summary>
public sealed class Joystick : Component, IPressHandler, IDragHandler
{
    SceneObject? knob;
    Vector2 axes;

    /// <summary>-1 to 1, up and right positive; never longer than 1.</summary>
    public Vector2 Axes => axes;
    /// <summary>Pressed, and not yet pushed anywhere.</summary>
    public bool IsTapped { get; private set; }

    public void Reset()
    {
        (IsTapped, axes) = (false, default);
        Show();
    }

    public void OnPress(in PointerEvent pointer) => IsTapped = true;
    public void OnRelease(in PointerEvent pointer) => Reset();
    public void OnBeginDrag(in PointerEvent pointer) => Follow(pointer);
    public void OnDrag(in PointerEvent pointer) => Follow(pointer);
    public void OnEndDrag(in PointerEvent pointer) => Reset();

    protected override void OnCreated() => knob = Object.Find("Knob");
    protected override void OnDisabled() => Reset();

    void Follow(in PointerEvent pointer)
    {
        IsTapped = false;
        Vector2 way = Camera.Interface!.ToRect(pointer.At, Object) / (Object.Rect!.Size / 2);
        axes = way.LengthSquared() > 1 ? Vector2.Normalize(way) : way;
        Show();
    }

    void Show() { if (knob.Exists()) knob.Rect!.AnchoredPosition = axes * Object.Rect!.Size / 2 * .6f; }
}
