namespace Qelmarch.Engine;

/// <summary>
/// Keys that no text field wanted press buttons: Escape the one that closes, Enter the one that agrees. Held, they press once, unless the
/// button repeats under a held finger too: whoever holds Enter through a talk mustn't agree to what comes after it.
/// </summary>
static class Keys
{
    public static void Dispatch()
    {
        while (Input.TryReadKey(out KeyPress press))
            if (press.Key != Key.Other && Find(press.Key) is { } button && (button.Repeats || !press.Repeated))
                Pointer.Send<IClickHandler>(button.Object, default, static (part, e) => part.OnClick(e));
    }

    /// <summary>The frontmost that a tap could reach: what lies below a window is as closed to the keyboard as to the hand.</summary>
    static Button? Find(Key key)
    {
        IReadOnlyList<Renderer> things = Renderer.All;
        for (int i = things.Count - 1; i >= 0; i--)
        {
            if (things[i] is not Canvas canvas || Camera.All.Find(camera => camera.Sees(canvas)) is not { } seenBy) continue;
            if (canvas.Object.AllBelow<Button>().LastOrDefault(CanBePressed) is { } button) return button;

            bool CanBePressed(Button button) =>
                Answers(button, key) && button is { Interactable: true, IsLive: true } && Pointer.PlaceOn(button.Object, seenBy) != null;
        }
        return null;
    }

    static bool Answers(Button button, Key key) => button.Key == key || button.Key == Key.Either && key is (Key.Enter or Key.Escape);
}
