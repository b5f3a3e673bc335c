namespace Qelmarch.Game;

/// <summary>Reports taps, and passes them on to the control below.</summary>
public sealed class UIPassEvent : Component, IClickHandler, IPressHandler
{
    SceneObject? pressed;

    public Action? action;

    public void OnClick(in PointerEvent pointer)
    {
        action?.Invoke();
        if (Below<IClickHandler>(pointer) is { } target) Pointer.Send<IClickHandler>(target, pointer, static (part, e) => part.OnClick(e));
    }

    public void OnPress(in PointerEvent pointer)
    {
        pressed = Below<IPressHandler>(pointer);
        if (pressed != null) Pointer.Send<IPressHandler>(pressed, pointer, static (part, e) => part.OnPress(e));
    }

    // The control that was pressed is released, wherever the pointer is now.
    public void OnRelease(in PointerEvent pointer)
    {
        if (pressed.Exists()) Pointer.Send<IPressHandler>(pressed, pointer, static (part, e) => part.OnRelease(e));
        pressed = null;
    }

    static SceneObject? Below<T>(in PointerEvent pointer) where T : class =>
        Pointer.HandlerOf<T>(Pointer.AllAt(pointer.At).Find(hit => hit.GetAbove<UIPassEvent>() == null));
}
