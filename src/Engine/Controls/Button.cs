namespace Qelmarch.Engine;

public sealed class Button : Control, IClickHandler
{
    /// <summary>Add listeners with +=, take all off with null.</summary>
    public Action? Clicked;

    public void OnClick(in PointerEvent pointer)
    {
        if (pointer.Button == 0 && Interactable) Clicked?.Invoke();
    }
}
