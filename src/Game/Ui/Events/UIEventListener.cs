using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Pointer events of one object. Drags are passed on to the scroll view on which the object lies.</summary>
public sealed class UIEventListener : Component, IPressHandler, IClickHandler, IHoverHandler, IDragHandler, ISelectHandler
{
    const float LongPressSeconds = .2f;

    /// <summary>Real time at which the present press becomes a long one.</summary>
    double longPressAt;
    bool isPressed, isDragged;
    /// <summary>True when the last press was a long one. Its release isn't a click.</summary>
    bool wasLong;

    public Action<SceneObject>? onClick, onRightClick, onDown, onUp, onEnter, onExit, onLongPress, onSelect, onUpdateSelect;
    /// <summary>Called after onClick.</summary>
    public Action<SceneObject>? onClickToSound;
    /// <summary>Called with the pointer's place on the screen.</summary>
    public Action<Vector2>? onBeginDrag, onEndDrag;
    /// <summary>Called with the pixels by which the pointer has moved since the last call.</summary>
    public Action<Vector2>? onDragDelta;
    /// <summary>Scroll view to which drags are passed on; null for none.</summary>
    public ScrollView? scrollRect;

    /// <summary>Point of the last left click on the screen.</summary>
    public Vector2 clickPos { get; private set; }
    /// <summary>Point on the screen where the last drag began.</summary>
    public Vector2 beginPos { get; private set; }

    /// <summary>The object's listener; adds one when there is none.</summary>
    public static UIEventListener Get(SceneObject thing) => thing.GetOrAdd<UIEventListener>();

    [Promised]
    public static UIEventListener Get(SceneObject thing, ScrollView scroll)
    {
        UIEventListener listener = Get(thing);
        listener.scrollRect = scroll;
        return listener;
    }

    public void OnPress(in PointerEvent pointer)
    {
        onDown?.Invoke(Object);
        isPressed = true;
        wasLong = false;
        longPressAt = Clock.SinceStart + LongPressSeconds;
    }

    public void OnRelease(in PointerEvent pointer)
    {
        isPressed = false;
        onUp?.Invoke(Object);
    }

    public void OnClick(in PointerEvent pointer)
    {
        if (pointer.Button == 1)
        {
            onRightClick?.Invoke(Object);
            return;
        }
        if (wasLong) return;
        clickPos = pointer.At;
        onClick?.Invoke(Object);
        onClickToSound?.Invoke(Object);
    }

    public void OnEnter() => onEnter?.Invoke(Object);

    public void OnExit()
    {
        isPressed = false;
        onExit?.Invoke(Object);
    }

    public void OnSelect() => onSelect?.Invoke(Object);
    public void OnDeselect() { }

    public bool WantsDrag => scrollRect != null || onBeginDrag != null || onDragDelta != null || onEndDrag != null;

    public void OnBeginDrag(in PointerEvent pointer)
    {
        if (scrollRect != null) isPressed = false;   // a drag of the list is no long press
        scrollRect?.OnBeginDrag(pointer);
        isDragged = true;
        beginPos = pointer.At;
        onBeginDrag?.Invoke(pointer.At);
    }

    public void OnDrag(in PointerEvent pointer)
    {
        scrollRect?.OnDrag(pointer);
        onDragDelta?.Invoke(pointer.Step);
    }

    public void OnEndDrag(in PointerEvent pointer)
    {
        scrollRect?.OnEndDrag(pointer);
        isDragged = false;
        onEndDrag?.Invoke(pointer.At);
    }

    protected override void OnUpdate()
    {
        if (onUpdateSelect != null && Pointer.Selected == Object) onUpdateSelect(Object);
        if (!isPressed || Clock.SinceStart <= longPressAt) return;
        isPressed = false;
        if (onLongPress == null) return;
        wasLong = true;
        onLongPress(Object);
    }

    protected override void OnDisabled()
    {
        if (isDragged) scrollRect?.OnEndDrag(default);   // the list would wait for the end of the drag
        isPressed = isDragged = false;
    }
}
