using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>What the pointer did, in pixels of the window.</summary>
/// <param name="Step">How far it moved since the last call.</param>
/// <param name="Button">0 left, which is also the touch, 1 right.</param>
public readonly record struct PointerEvent(Vector2 At, Vector2 Step = default, int Button = 0);

// A component says by these what it wants of the pointer. What its object doesn't want goes to the nearest parent that does.

/// <summary>The left button or a touch. Every press is followed by its release, wherever that happens.</summary>
public interface IPressHandler
{
    void OnPress(in PointerEvent pointer);
    void OnRelease(in PointerEvent pointer);
}

/// <summary>Pressed and released on the same object, by any button, without dragging anything.</summary>
public interface IClickHandler
{
    void OnClick(in PointerEvent pointer);
}

public interface IHoverHandler
{
    void OnEnter();
    void OnExit();
}

public interface IDragHandler
{
    /// <summary>False lets somebody further up have the drag.</summary>
    bool WantsDrag => true;
    void OnBeginDrag(in PointerEvent pointer);
    void OnDrag(in PointerEvent pointer);
    void OnEndDrag(in PointerEvent pointer);
}

public interface IWheelHandler
{
    /// <summary>False when it can't go any further; then somebody further up may.</summary>
    bool OnWheel(float lines);
}

/// <summary>Something to choose from, also with the arrow keys that no text field wanted.</summary>
public interface IArrowHandler
{
    /// <summary>One step, right and down positive. False when there is nothing that way, nor ever will be.</summary>
    bool OnArrow(int right, int down);
}

/// <summary>The one object that the keyboard is for.</summary>
public interface ISelectHandler
{
    void OnSelect();
    void OnDeselect();
}
