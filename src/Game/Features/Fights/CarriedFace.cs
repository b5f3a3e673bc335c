using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Face that can be dragged elsewhere. In a list it is dragged sideways, because upwards and downwards scroll the list.</summary>
public sealed class CarriedFace : Component, IDragHandler
{
    /// <summary>Width and height of the dragged face, in pixels.</summary>
    const float Size = 96;
    /// <summary>A drag lifts the face when its sideways part is longer than this share of its upright part.</summary>
    const float Sideways = .4f;

    /// <summary>Face under the pointer; null while none is dragged.</summary>
    SceneObject? ghost;
    /// <summary>True once the drag has either lifted the face or begun to scroll the list.</summary>
    bool isDecided;

    /// <summary>Picture of the face; null when there is nothing to drag.</summary>
    public Sprite? Face { get; set; }
    /// <summary>Called with the pixel at which a drag begins, before the face is lifted.</summary>
    public Action<Vector2>? Grasped { get; set; }
    /// <summary>Called with the pixel at which the face is dropped.</summary>
    public Action<Vector2>? Dropped { get; set; }

    ScrollView? List => Object.GetAbove<ScrollView>();

    public void OnBeginDrag(in PointerEvent pointer)
    {
        isDecided = false;
        Grasped?.Invoke(pointer.At);
    }

    public void OnDrag(in PointerEvent pointer)
    {
        if (!isDecided)
        {
            isDecided = true;
            if (Face != null && (List == null || Math.Abs(pointer.Step.X) > Math.Abs(pointer.Step.Y) * Sideways)) Lift();
            else List?.OnBeginDrag(pointer);
        }
        if (ghost == null) List?.OnDrag(pointer);
        else if (Object.CameraOf() is { } camera) ghost.Rect!.AnchoredPosition = camera.ToRect(pointer.At, ghost.Parent!);
    }

    public void OnEndDrag(in PointerEvent pointer)
    {
        if (ghost == null)
        {
            List?.OnEndDrag(pointer);
            return;
        }
        PutAway();
        Dropped?.Invoke(pointer.At);
    }

    void Lift()
    {
        AudioManager.Instance.PlaySound(Sounds.LiftedUp);
        ghost = new SceneObject("Carried", Object.GetAbove<BaseUIView>()!.Object);
        ghost.Add(new Image { Sprite = Face, TakesTaps = false });
        ghost.Rect!.SizeDelta = new(Size);
    }

    void PutAway()
    {
        ghost?.Destroy();
        ghost = null;
    }

    protected override void OnDisabled() => PutAway();
}
