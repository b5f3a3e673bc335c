using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Keys that no text field wanted press buttons: Escape the one that closes, Enter the one that agrees.</summary>
static class Keys
{
    public static void Dispatch()
    {
        while (Input.TryReadKey(out KeyPress press))
            if (press.Key != Key.Other && Find(press.Key) is { } button) Pointer.Send<IClickHandler>(button.Object, default, static (part, e) => part.OnClick(e));
    }

    /// <summary>The frontmost that a tap could reach: what lies below a window is as closed to the keyboard as to the hand.</summary>
    static Button? Find(Key key)
    {
        Button? found = null;
        int front = int.MaxValue;
        foreach (Renderer renderer in Renderer.All)
        {
            if (renderer is not Canvas { IsLive: true } canvas) continue;
            foreach (Button button in canvas.Object.AllBelow<Button>())
            {
                if (button.Key != key || !button.IsLive || !button.Interactable) continue;
                int place = PlaceOf(button);
                if (place < 0 || place >= front) continue;
                (found, front) = (button, place);
            }
        }
        return found;
    }

    /// <summary>How far back its canvas lies; negative when a tap on its middle reaches something else.</summary>
    static int PlaceOf(Button button)
    {
        if (button.Object.Rect is not { } rect || Camera.Interface is not { } camera) return -1;
        Vector2 middle = camera.ToScreen(button.Object.ToWorld((rect.Low + rect.High) / 2));
        if (Pointer.HandlerOf<IClickHandler>(Pointer.FirstAt(middle)) != button.Object) return -1;
        IReadOnlyList<Renderer> things = Renderer.All;
        for (int i = things.Count - 1; i >= 0; i--)
            if (things[i] is Canvas canvas && (canvas.Object == button.Object || button.Object.IsBelow(canvas.Object))) return things.Count - i;
        return -1;
    }
}
