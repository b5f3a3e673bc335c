namespace Qelmarch.Engine;

/// <summary>Keeps the components at hand that a canvas needs of each object in every frame.</summary>
public sealed partial class SceneObject
{
    internal Graphic? Graphic { get; private set; }
    internal Group? Group { get; private set; }
    internal Canvas? Canvas { get; private set; }
    internal Mask? Mask { get; private set; }
    internal Control? Control { get; private set; }

    /// <summary>The camera that shows this part of the interface.</summary>
    public Camera? CameraOf()
    {
        for (SceneObject? at = this; at != null; at = at.Parent)
        {
            if (at.Canvas is not { } canvas) continue;
            foreach (Camera camera in Camera.All) if (camera.Sees(canvas)) return camera;
        }
        return null;
    }

    void Note(Component part)
    {
        switch (part)
        {
            case Graphic graphic: Graphic ??= graphic; break;
            case Group group: Group = group; break;
            case Canvas canvas: Canvas = canvas; break;
            case Mask mask: Mask = mask; break;
            case Control control: Control = control; break;
        }
    }

    void Forget(Component part)
    {
        if (part == Graphic) Graphic = Get<Graphic>();
        if (part == Group) Group = null;
        if (part == Canvas) Canvas = null;
        if (part == Mask) Mask = null;
        if (part == Control) Control = null;
    }
}
