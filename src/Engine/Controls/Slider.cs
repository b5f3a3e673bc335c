using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>A value between two ends. The child "Fill" is as long as the value, the child "Handle" stands at its end.</summary>
public sealed class Slider : Control, IDragHandler
{
    float min, max = 1, value;
    bool whole;

    /// <summary>Called when the value changes, by the player or by code.</summary>
    public Action<float>? Changed;

    [Setting] public SceneObject? Fill, Handle;
    [Setting] public bool Upwards;

    [Setting]
    public float Min
    {
        get => min;
        set
        {
            min = value;
            Show();
        }
    }

    [Setting]
    public float Max
    {
        get => max;
        set
        {
            max = value;
            Show();
        }
    }

    /// <summary>Takes whole numbers only.</summary>
    [Setting]
    public bool Whole
    {
        get => whole;
        set
        {
            whole = value;
            Value = this.value;
        }
    }

    [Setting]
    public float Value
    {
        get => Kept(value);
        set
        {
            float before = Value;
            this.value = value;
            Show();
            if (Value != before) Changed?.Invoke(Value);
        }
    }

    public Slider() => Reacts = false;

    /// <summary>The value as a share from 0 to 1.</summary>
    public float Part => max > min ? (Value - min) / (max - min) : 0;

    public override void OnPress(in PointerEvent pointer)
    {
        base.OnPress(pointer);
        Follow(pointer);
    }

    public void OnBeginDrag(in PointerEvent pointer) { }
    public void OnDrag(in PointerEvent pointer) => Follow(pointer);
    public void OnEndDrag(in PointerEvent pointer) { }
    public bool WantsDrag => Interactable;

    // Most sliders only show a value.
    protected override bool ShowsDisabled => false;

    protected internal override void OnCreated()
    {
        base.OnCreated();
        Fill ??= Object.Find("Fill");
        Handle ??= Object.Find("Handle");
        // At the ends of the bar, half of the handle lies outside.
        if (Interactable && Handle?.Graphic is { } knob) knob.TakesTaps = true;
        Show();
    }

    // Pages set value and ends in any order, so the value is cut to the ends only when it is asked for.
    float Kept(float wanted)
    {
        float kept = Math.Clamp(wanted, min, Math.Max(min, max));
        return whole ? MathF.Round(kept) : kept;
    }

    void Follow(in PointerEvent pointer)
    {
        if (!Interactable || Object.CameraOf() is not { } camera) return;
        RectPlace rect = Object.Rect!;
        Vector2 part = (camera.ToRect(pointer.At, Object) - rect.Low) / Vector2.Max(rect.Size, Vector2.One);
        float before = Value;
        Value = min + Math.Clamp(Upwards ? part.Y : part.X, 0, 1) * (max - min);
        if (Value != before) Operated?.Invoke(this);
    }

    void Show()
    {
        if (Fill is { Rect: { } fill }) fill.AnchorMax = AtEnd(fill.AnchorMax);
        if (Handle is { Rect: { } handle }) (handle.AnchorMin, handle.AnchorMax) = (AtEnd(handle.AnchorMin), AtEnd(handle.AnchorMax));

        Vector2 AtEnd(Vector2 anchor) => Upwards ? anchor with { Y = Part } : anchor with { X = Part };
    }
}
