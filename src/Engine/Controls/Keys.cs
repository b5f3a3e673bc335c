namespace Qelmarch.Engine;

/// <summary>
/// Keys that no text field wanted press buttons: Escape the one that closes, Enter the one that agrees. Held, they press once, unless the
/// button repeats under a held finger too: whoever holds Enter through a talk mustn't agree to what comes after it. Arrows choose in lists.
/// </summary>
static class Keys
{
    public static void Dispatch()
    {
        while (Input.TryReadKey(out KeyPress press))
            if (press.Key != Key.Other && Find(press.Key) is { } button)
            {
                if (button.Repeats || !press.Repeated) Pointer.Click(button.Object, press.Key);
            }
            else if (Way(press.Key) is var (right, down) && (right, down) != default) Choose(right, down);
    }

    static (int Right, int Down) Way(Key key) => key switch
    {
        Key.Left => (-1, 0),
        Key.Right => (1, 0),
        Key.Up => (0, -1),
        Key.Down => (0, 1),
        _ => default,
    };

    /// <summary>The frontmost that a tap could reach: what lies below a window is as closed to the keyboard as to the hand.</summary>
    static Button? Find(Key key)
    {
        foreach ((Canvas canvas, Camera seenBy) in Fronts())
        {
            if (canvas.Object.AllBelow<Button>().LastOrDefault(CanBePressed) is { } button) return button;

            bool CanBePressed(Button button) =>
                Answers(button, key) && button is { Interactable: true, IsLive: true } && Pointer.PlaceOn(button.Object, seenBy) != null;
        }
        return null;
    }

    static void Choose(int right, int down)
    {
        foreach ((Canvas canvas, Camera seenBy) in Fronts())
            if (canvas.Object.AllBelow<IArrowHandler>().Exists(list => IsOpen((Component)list, seenBy) && list.OnArrow(right, down))) return;
    }

    /// <summary>Nothing lies over its middle.</summary>
    static bool IsOpen(Component list, Camera seenBy) => list.IsLive && list.Object.Rect is { } rect
        && Pointer.HandlerOf<IArrowHandler>(Pointer.FirstAt(seenBy.ToScreen(list.Object.ToWorld((rect.Low + rect.High) / 2)))) == list.Object;

    static IEnumerable<(Canvas Canvas, Camera SeenBy)> Fronts()
    {
        for (int i = Renderer.All.Count - 1; i >= 0; i--)
            if (Renderer.All[i] is Canvas canvas && Camera.All.Find(camera => camera.Sees(canvas)) is { } seenBy) yield return (canvas, seenBy);
    }

    static bool Answers(Button button, Key key) => button.Key == key || button.Key == Key.Either && key is (Key.Enter or Key.Escape);
}
