using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// A face that a hand can lift and put down elsewhere. Out of a list it is pulled sideways: up and down the list scrolls, as without it.
/// </summary>
public sealed class CarriedFace : Component, IDragHandler
{
    const float Size = 96;
    /// <summary>So much of the way sideways is meant: whoever scrolls hardly leaves the line.</summary>
    const float Sideways = .4f;

    SceneObject? ghost;
    bool isDecided;

    /// <summary>Null: nobody is here.</summary>
    public Sprite? Face { get; set; }
    /// <summary>Where the hand comes down, in pixels of the window, before it lifts anybody.</summary>
    public Action<Vector2>? Grasped { get; set; }
    /// <summary>Where it is let go.</summary>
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
