using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>What the pointer did, in pixels of the window.</summary>
/// <param name="Step">How far it moved since the last call.</param>
/// <param name="Button">0 left, which is also the touch, 1 right.</param>
public readonly record struct PointerEvent(Vector2 At, Vector2 Step = default, int Button = 0);

// Components implement these to hear of the pointer. An event that no component of an object handles goes to the nearest parent that does.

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
    /// <summary>False leaves the drag to a parent.</summary>
    bool WantsDrag => true;
    void OnBeginDrag(in PointerEvent pointer);
    void OnDrag(in PointerEvent pointer);
    void OnEndDrag(in PointerEvent pointer);
}

public interface IWheelHandler
{
    /// <summary>False when the object can't scroll any further. Then a parent may.</summary>
    bool OnWheel(float lines);
}

/// <summary>A list in which the arrow keys choose.</summary>
public interface IArrowHandler
{
    /// <summary>Moves the choice by a step; right and down are positive. False when the list doesn't run in this direction.</summary>
    bool OnArrow(int right, int down);
}

/// <summary>Told when its object gets or loses the keyboard focus.</summary>
public interface ISelectHandler
{
    void OnSelect();
    void OnDeselect();
}
