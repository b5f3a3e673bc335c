using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Tells objects of the interface what the pointer does to them, at the start of each frame.</summary>
public static class Pointer
{
    /// <summary>Units that the pointer has to move before a press becomes a drag.</summary>
    const float DragThreshold = 8;

    /// <summary>Seconds within which the second half of a double click comes.</summary>
    const double DoubleClickSeconds = .25;
    /// <summary>After Forgive, factor for how far apart repeated taps may lie.</summary>
    const float LooseFactor = 6;
    /// <summary>Seconds after Renew in which the player can't have read the button's new text yet.</summary>
    const double UnreadSeconds = .6;

    sealed class Button
    {
        public SceneObject? Pressed, Clicked;
        public Vector2 From;
    }

    /// <summary>Points of a control at which a tap is tried, as shares of its size from the lower left corner.</summary>
    static readonly Vector2[] TapPoints = [new(.5f), new(.5f, .04f), new(.04f, .5f)];

    static readonly Button[] Buttons = [new(), new()];
    static readonly List<SceneObject> Touched = [], Hovered = [], Entered = [];
    static SceneObject? selected;
    /// <summary>Object that would take a drag of the left button; null for none.</summary>
    static SceneObject? dragged;
    /// <summary>True once the pressed pointer has moved far enough for a drag.</summary>
    static bool dragging;
    /// <summary>Where the pointer was in the last frame.</summary>
    static Vector2 last;

    /// <summary>
    /// True while a press would hit something that has only just appeared, or that the last click has uncovered. It is ignored then.
    /// </summary>
    static bool isAccidental;
    /// <summary>The last click: its object, point and time, and the key that made it, null for the pointer.</summary>
    static (SceneObject? On, Vector2 At, double Time, Key? By) clicked;
    /// <summary>Seconds after the last click in which another one can be accidental.</summary>
    static double repeatSeconds = DoubleClickSeconds;
    /// <summary>Button that called Renew or IgnoreSecondClick, and the time until which taps and keys on it are ignored.</summary>
    static (SceneObject? Button, double Until) renewed;

    /// <summary>True when the pointer or the touch is on something of the interface.</summary>
    public static bool IsOverInterface { get; private set; }

    /// <summary>Ignores repeated taps for some seconds. Called when a talk ends, as players who tap through it often tap once too often.</summary>
    public static void Forgive(double seconds) => repeatSeconds = seconds;

    /// <summary>Ignores further clicks on a button for a moment. Called by a button that does something else from now on.</summary>
    public static void Renew() => renewed = (clicked.On, clicked.Time + UnreadSeconds);

    /// <summary>Ignores the second half of a double click. Called by a button that would replace what the first half has drawn.</summary>
    public static void IgnoreSecondClick() => renewed = (clicked.On, clicked.Time + DoubleClickSeconds);

    /// <summary>Object with the keyboard focus; null for none.</summary>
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

    /// <summary>The nearest object, from this one upwards, that handles events of type T. Null below a group that isn't interactable.</summary>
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

    /// <summary>Point of the screen where a tap reaches the object; null when it is covered.</summary>
    public static Vector2? PlaceOn(SceneObject thing, Camera seenBy)
    {
        if (!thing.IsActive || thing.Rect is not { } rect) return null;
        foreach (Vector2 part in TapPoints)
        {
            Vector2 at = seenBy.ToScreen(thing.ToWorld(rect.Low + rect.Size * part));
            if (at is { X: >= 0, Y: >= 0 } && at.X <= Screen.Pixels.X && at.Y <= Screen.Pixels.Y && HandlerOf<IClickHandler>(FirstAt(at)) == thing) return at;
        }
        return null;
    }

    /// <summary>Calls the components of an object that handle events of type T.</summary>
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

    /// <summary>Releases all buttons without a click. Called when the host can't follow them any more.</summary>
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
        bool isRepeated = clicked.By == by && Clock.FrameBefore - clicked.Time < repeatSeconds && clicked.On != button;
        if (isRepeated || IsUnseen(button, Clock.FrameBefore)) return;
        Remember(button, default, by);
        Send<IClickHandler>(button, default, static (part, e) => part.OnClick(e));
    }

    internal static void Dispatch()
    {
        Vector2 at = Input.Pointer;
        SceneObject? top = FirstAt(at);
        if (!Input.Held(0) && !Input.Released(0)) isAccidental = false;
        Hover(top);
        for (int i = 0; i < Buttons.Length; i++)
        {
            if (Input.Pressed(i)) Press(i, top, at);
            if (i == 0) Drag(at);
            if (Input.Released(i)) Release(i, top, at);
        }
        IsOverInterface = top != null || isAccidental;
        if (Input.Wheel != 0 && !Input.Held(0)) Turn(top);   // nothing scrolls away under a held finger
        last = at;
    }

    internal static void Reset()
    {
        foreach (Button button in Buttons) button.Pressed = button.Clicked = null;
        Hovered.Clear();
        dragged = selected = null;
        dragging = IsOverInterface = isAccidental = false;
        last = default;
        clicked = (null, default, double.MinValue, null);
        renewed = default;
    }

    static void Press(int number, SceneObject? top, Vector2 at)
    {
        Button button = Buttons[number];
        button.From = last = at;
        button.Clicked = HandlerOf<IClickHandler>(top);
        if (number != 0) return;
        float near = (repeatSeconds > DoubleClickSeconds ? LooseFactor : 1) * DragThreshold * Screen.Scale;
        bool isRepeated = clicked.By == null && Input.SeenAtPress - clicked.Time < repeatSeconds && Vector2.Distance(at, clicked.At) < near;
        isAccidental = isRepeated && button.Clicked != clicked.On || IsUnseen(button.Clicked, Input.SeenAtPress);
        if (isAccidental) top = button.Clicked = null;

        // A press takes the keyboard focus away from every other object.
        Selected = HandlerOf<ISelectHandler>(top);
        dragged = HandlerOf<IDragHandler>(top);
        dragging = false;
        top?.GetAbove<ScrollView>()?.Halt();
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
            // Another object takes the drag, so the pressed one is released.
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
            // After Forgive, an ignored tap doesn't end the time in which further ones are ignored.
            bool isStillIgnoring = isAccidental && repeatSeconds > DoubleClickSeconds;
            if (!dragging && !isStillIgnoring) Remember(isAccidental ? clicked.On : button.Clicked, at, by: null);
        }
        if (button.Clicked.Exists() && HandlerOf<IClickHandler>(top) == button.Clicked && !IsUnseen(button.Clicked, Input.SeenAtPress))
            Send<IClickHandler>(button.Clicked, new(at, default, number), static (part, e) => part.OnClick(e));
        button.Clicked = null;
        if (number != 0) return;
        if (dragging && dragged.Exists()) Send<IDragHandler>(dragged, new(at), static (part, e) => part.OnEndDrag(e));
        dragged = null;
        dragging = false;
    }

    /// <summary>
    /// True when the thing has only just appeared, or the last click has changed what it does, so that a tap or key was meant for what was there before.
    /// </summary>
    /// <param name="seen">Time of the frame that the player saw when the tap or key came.</param>
    static bool IsUnseen(SceneObject? thing, double seen)
    {
        bool isRenewed = thing == renewed.Button && seen < renewed.Until;
        bool isNew = thing is { ShownAt: > 0 } && seen < thing.ShownAt + DoubleClickSeconds;   // 0: there from the start
        return isRenewed || isNew;
    }

    static void Remember(SceneObject? on, Vector2 at, Key? by)
    {
        clicked = (on, at, Clock.SinceStart, by);
        repeatSeconds = DoubleClickSeconds;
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

    /// <summary>Tells objects that the pointer has come or gone. It is on an object and on all its parents.</summary>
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
