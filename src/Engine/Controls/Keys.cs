namespace Qelmarch.Engine;

/// <summary>
/// Presses buttons by keys that no text field took, and chooses in lists by the arrow keys. A held key presses once, unless the button repeats:
/// holding Enter through a talk mustn't answer the next question.
/// </summary>
static class Keys
{
    public static void Dispatch()
    {
        while (Input.TryReadKey(out KeyPress press))
        {
            if (press.Key != Key.Other && Find(press.Key) is { } button)
            {
                if (!press.Repeated || button is { Repeats: true, IsRefused: false }) Pointer.Click(button.Object, press.Key);
                continue;
            }
            (int right, int down) = Way(press.Key);
            if ((right, down) != default) Choose(right, down);
        }
    }

    static (int Right, int Down) Way(Key key) => key switch
    {
        Key.Left => (-1, 0),
        Key.Right => (1, 0),
        Key.Up => (0, -1),
        Key.Down => (0, 1),
        _ => default,
    };

    /// <summary>The frontmost button of this key that a tap could reach. Buttons below a window can't be pressed.</summary>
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

    /// <summary>Moves the choice of the frontmost list that can be tapped.</summary>
    static void Choose(int right, int down)
    {
        foreach ((Canvas canvas, Camera seenBy) in Fronts())
            if (canvas.Object.AllBelow<IArrowHandler>().Exists(list => IsOpen((Component)list, seenBy) && list.OnArrow(right, down))) return;
    }

    /// <summary>True when nothing covers the middle of the list.</summary>
    static bool IsOpen(Component list, Camera seenBy) => list.IsLive && list.Object.Rect is { } rect
        && Pointer.HandlerOf<IArrowHandler>(Pointer.FirstAt(seenBy.ToScreen(list.Object.ToWorld((rect.Low + rect.High) / 2)))) == list.Object;

    /// <summary>All canvases, front first, each with the camera that shows it.</summary>
    static IEnumerable<(Canvas Canvas, Camera SeenBy)> Fronts()
    {
        for (int i = Renderer.All.Count - 1; i >= 0; i--)
            if (Renderer.All[i] is Canvas canvas && Camera.All.Find(camera => camera.Sees(canvas)) is { } seenBy) yield return (canvas, seenBy);
    }

    static bool Answers(Button button, Key key) => button.Key == key || button.Key == Key.Either && key is (Key.Enter or Key.Escape);
}
