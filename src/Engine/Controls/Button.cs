namespace Qelmarch.Engine;

public sealed class Button : Control, IClickHandler
{
    /// <summary>Add listeners with +=, take all off with null.</summary>
    public Action? Clicked;

    /// <summary>Presses it from the keyboard, as long as a tap could reach it.</summary>
    [Setting] public Key Key;

    public void OnClick(in PointerEvent pointer)
    {
        if (pointer.Button == 0 && Interactable) Clicked?.Invoke();
    }
}
