using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Turns a figure when the player drags over it.</summary>
public sealed class ModelDragController : Component, IDragHandler
{
    [Setting] public SceneObject? Model;

    public void OnBeginDrag(in PointerEvent pointer) { }
    public void OnEndDrag(in PointerEvent pointer) { }

    public void OnDrag(in PointerEvent pointer)
    {
        if (Model.Exists()) Model.LocalAngles -= new Vector3(0, pointer.Step.X, 0);
    }
}
