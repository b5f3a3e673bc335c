namespace Qelmarch.Engine;

/// <summary>What a canvas needs of each object at every frame, at hand without searching its components.</summary>
public sealed partial class SceneObject
{
    internal Graphic? Graphic { get; private set; }
    internal Group? Group { get; private set; }
    internal Canvas? Canvas { get; private set; }
    internal Mask? Mask { get; private set; }

    void Note(Component part)
    {
        switch (part)
        {
            case Graphic graphic: Graphic ??= graphic; break;
            case Group group: Group = group; break;
            case Canvas canvas: Canvas = canvas; break;
            case Mask mask: Mask = mask; break;
        }
    }

    void Forget(Component part)
    {
        if (part == Graphic) Graphic = Get<Graphic>();
        if (part == Group) Group = null;
        if (part == Canvas) Canvas = null;
        if (part == Mask) Mask = null;
    }
}
