using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Tells the objects of the interface what the pointer does to them, at the start of each frame.</summary>
public static class Pointer
{
    /// <summary>In units of the interface: a hand isn't still while it clicks.</summary>
    const float DragThreshold = 8;

    /// <summary>From one click to the second half of a double click.</summary>
    const double DoubleClick = .25;
    /// <summary>So much farther from the last click is one that comes by habit.</summary>
    const float Carelessly = 6;
    /// <summary>As long as nobody has seen what a button says now.</summary>
    const double Unread = .6;

    sealed class Button
    {
        public SceneObject? Pressed, Clicked;
        public Vector2 From;
    }

    /// <summary>From the lower left corner.</summary>
    static readonly Vector2[] Parts = [new(.5f), new(.5f, .04f), new(.04f, .5f)];

    static readonly Button[] Buttons = [new(), new()];
    static readonly List<SceneObject> Touched = [], Hovered = [], Entered = [];
    static SceneObject? dragged, selected;
    static bool dragging;
    static Vector2 last;

    /// <summary>
    /// Many people click everything twice. The second time isn't meant for what the first one has opened, or uncovered, at that place. The same
    /// holds for a key that is pressed twice, wherever its buttons lie.
    /// </summary>
    static bool isUnmeant;
    static (SceneObject? On, Vector2 At, double Time, Key? By) clicked;
    static double patience = DoubleClick;

    /// <summary>The pointer, or the touch, is on something of the interface.</summary>
    public static bool IsOverInterface { get; private set; }

    /// <summary>
    /// Called by what is tapped through at a reader's pace, when it ends: the taps too many come as late, and not quite at the same place. They
    /// don't prolong it.
    /// </summary>
    public static void Forgive(double seconds) => patience = seconds;

    /// <summary>Called by a button that does something else from now on: whoever taps again at once hasn't read that yet.</summary>
    public static void Renew() => (clicked.On, patience) = (null, Unread);

    /// <summary>The object that the keyboard is for.</summary>
    public static SceneObject? Selected
    {
        get => selected.Exists() ? selected : null;
        set
        {
            SceneObject? before = Selected;
            if (before == value) return;
            selected = value;
            if (before != null) Send<ISelectHandler>(before, default, static (part, _) => part.OnDeselect());
            if (value != null) Send<ISelectHandler>(value, default, static (part, _) => part.OnSelect());
        }
    }

    /// <summary>Everything of the interface at a point of the screen, front first.</summary>
    public static List<SceneObject> AllAt(Vector2 pixel)
    {
        List<SceneObject> found = [];
        Hits.Collect(pixel, found);
        return found;
    }

    public static SceneObject? FirstAt(Vector2 pixel)
    {
        Touched.Clear();
        Hits.Collect(pixel, Touched, onlyFirst: true);
        return Touched.Count > 0 ? Touched[0] : null;
    }

    /// <summary>The nearest object, from this one up, that handles such a thing; null too where a group is switched off.</summary>
    public static SceneObject? HandlerOf<T>(SceneObject? thing) where T : class
    {
        SceneObject? found = null;
        for (SceneObject? at = thing; at != null; at = at.Parent)
        {
            if (at.Group is { IsLive: true, Interactable: false }) return null;
            if (found == null && Handles<T>(at)) found = at;
        }
        return found;
    }

    /// <summary>Where on the screen a tap reaches it: in its middle, or beside a window that lies there; null when it is covered.</summary>
    public static Vector2? PlaceOn(SceneObject thing, Camera seenBy)
    {
        if (!thing.IsActive || thing.Rect is not { } rect) return null;
        foreach (Vector2 part in Parts)
        {
            Vector2 at = seenBy.ToScreen(thing.ToWorld(rect.Low + rect.Size * part));
            if (at is { X: >= 0, Y: >= 0 } && at.X <= Screen.Pixels.X && at.Y <= Screen.Pixels.Y && HandlerOf<IClickHandler>(FirstAt(at)) == thing) return at;
        }
        return null;
    }

    /// <summary>Hands an event to all on an object that handle its kind.</summary>
    public static void Send<T>(SceneObject to, in PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        for (int i = 0; i < to.Components.Count; i++)
        {
            if (!Handles<T>(to.Components[i])) continue;
            var part = (T)(object)to.Components[i];
            try { call(part, pointer); }
            catch (Exception fault) { Log.Fault(fault, $"{part.GetType().Name} of {to}"); }
        }
    }

    /// <summary>The host can't see the buttons any more: whatever is held is let go, and nothing counts as clicked.</summary>
    public static void Cancel()
    {
        for (int i = 0; i < Buttons.Length; i++)
        {
            Buttons[i].Clicked = null;
            Input.Button(i, false, Input.Pointer);
        }
    }

    /// <summary>A key presses a button.</summary>
    internal static void Click(SceneObject button, Key by)
    {
        if (clicked.By == by && Clock.SinceStart - clicked.Time < patience && clicked.On != button) return;
        (clicked, patience) = ((button, default, Clock.SinceStart, by), DoubleClick);
        Send<IClickHandler>(button, default, static (part, e) => part.OnClick(e));
    }

    internal static void Dispatch()
    {
        Vector2 at = Input.Pointer;
        SceneObject? top = FirstAt(at);
        if (!Input.Held(0) && !Input.Released(0)) isUnmeant = false;
        Hover(top);
        for (int i = 0; i < Buttons.Length; i++)
        {
            if (Input.Pressed(i)) Press(i, top, at);
            if (i == 0) Drag(at);
            if (Input.Released(i)) Release(i, top, at);
        }
        IsOverInterface = top != null || isUnmeant;
        if (Input.Wheel != 0) Turn(top);
        last = at;
    }

    internal static void Reset()
    {
        foreach (Button button in Buttons) (button.Pressed, button.Clicked) = (null, null);
        Hovered.Clear();
        (dragged, selected, dragging, IsOverInterface, isUnmeant, last) = (null, null, false, false, false, default);
        clicked = (null, default, double.MinValue, null);
    }

    static void Press(int number, SceneObject? top, Vector2 at)
    {
        Button button = Buttons[number];
        button.From = last = at;
        button.Clicked = HandlerOf<IClickHandler>(top);
        if (number != 0) return;
        float near = (patience > DoubleClick ? Carelessly : 1) * DragThreshold * Screen.Scale;
        bool isRepeated = clicked.By == null && Clock.SinceStart - clicked.Time < patience && Vector2.Distance(at, clicked.At) < near;
        isUnmeant = isRepeated && button.Clicked != clicked.On;
        if (isUnmeant) top = button.Clicked = null;

        // Whoever has the keyboard loses it, unless the press is on that very object.
        Selected = HandlerOf<ISelectHandler>(top);
        (dragged, dragging) = (HandlerOf<IDragHandler>(top), false);
        button.Pressed = HandlerOf<IPressHandler>(top);
        if (button.Pressed != null) Send<IPressHandler>(button.Pressed, new(at), static (part, e) => part.OnPress(e));
    }

    static void Drag(Vector2 at)
    {
        Button left = Buttons[0];
        if (!dragged.Exists() || !Input.Held(0) && !Input.Released(0)) return;
        if (!dragging)
        {
            if (Vector2.Distance(at, left.From) < DragThreshold * Screen.Scale) return;
            dragging = true;
            left.Clicked = null;
            // The drag belongs to somebody else: what was pressed is let go.
            if (left.Pressed != dragged) LetGo(at);
            Send<IDragHandler>(dragged, new(left.From), static (part, e) => part.OnBeginDrag(e));
            last = left.From;
        }
        if (at != last) Send<IDragHandler>(dragged, new(at, at - last), static (part, e) => part.OnDrag(e));
    }

    static void Release(int number, SceneObject? top, Vector2 at)
    {
        Button button = Buttons[number];
        if (number == 0)
        {
            LetGo(at);
            if (!dragging && !(isUnmeant && patience > DoubleClick))
                (clicked, patience) = ((isUnmeant ? clicked.On : button.Clicked, at, Clock.SinceStart, null), DoubleClick);
        }
        if (button.Clicked.Exists() && HandlerOf<IClickHandler>(top) == button.Clicked)
            Send<IClickHandler>(button.Clicked, new(at, default, number), static (part, e) => part.OnClick(e));
        button.Clicked = null;
        if (number != 0) return;
        if (dragging && dragged.Exists()) Send<IDragHandler>(dragged, new(at), static (part, e) => part.OnEndDrag(e));
        (dragged, dragging) = (null, false);
    }

    static void LetGo(Vector2 at)
    {
        SceneObject? pressed = Buttons[0].Pressed;
        Buttons[0].Pressed = null;
        if (pressed.Exists()) Send<IPressHandler>(pressed, new(at), static (part, e) => part.OnRelease(e));
    }

    static void Turn(SceneObject? top)
    {
        for (SceneObject? at = HandlerOf<IWheelHandler>(top); at != null; at = HandlerOf<IWheelHandler>(at.Parent))
            foreach (Component part in at.Components)
                if (part.IsLive && part is IWheelHandler wheel && wheel.OnWheel(Input.Wheel)) return;
    }

    /// <summary>The pointer is on an object and on all above it.</summary>
    static void Hover(SceneObject? top)
    {
        Entered.Clear();
        for (SceneObject? at = top; at != null; at = at.Parent) if (Handles<IHoverHandler>(at)) Entered.Add(at);
        for (int i = Hovered.Count - 1; i >= 0; i--)
        {
            SceneObject left = Hovered[i];
            if (Entered.Contains(left)) continue;
            Hovered.RemoveAt(i);
            if (left.Exists()) Send<IHoverHandler>(left, default, static (part, _) => part.OnExit());
        }
        foreach (SceneObject now in Entered)
        {
            if (Hovered.Contains(now)) continue;
            Hovered.Add(now);
            Send<IHoverHandler>(now, default, static (part, _) => part.OnEnter());
        }
    }

    static bool Handles<T>(SceneObject thing) where T : class
    {
        for (int i = 0; i < thing.Components.Count; i++) if (Handles<T>(thing.Components[i])) return true;
        return false;
    }

    static bool Handles<T>(Component part) where T : class
    {
        if (!part.IsLive || part is not T) return false;
        return typeof(T) != typeof(IDragHandler) || part is IDragHandler { WantsDrag: true };
    }
}
