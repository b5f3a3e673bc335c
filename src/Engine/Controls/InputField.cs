using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>One line of text that the player types, with caret, selection, clipboard and input methods. It creates its own labels.</summary>
public sealed class InputField : Control, ISelectHandler, IDragHandler
{
    const float Margin = 14;
    /// <summary>Most characters without a Limit, as players can paste a text of any length.</summary>
    const int LongestLine = 1000;

    static readonly SKColor HintColour = new(0x8D, 0x84, 0x78);

    Label line = null!, hint = null!;
    InputMarks marks = null!;
    string text = "", placeholder = "";
    int caret;
    /// <summary>Where the selection began; the same as `caret` when nothing is selected.</summary>
    int anchor;

    /// <summary>Called when the text changes, by the player or by code.</summary>
    public Action<string>? Changed;
    /// <summary>Called when the player leaves the field, by Enter, Escape or a tap elsewhere.</summary>
    public Action<string>? Ended;

    [Setting] public float Size = 22;
    [Setting] public SKColor Colour = SKColors.White;
    /// <summary>Most characters that the field takes; 0 for as many as a line may have.</summary>
    [Setting] public int Limit;
    [Setting] public bool DigitsOnly;
    /// <summary>True for passwords: the field shows dots, and gives nothing to the clipboard.</summary>
    [Setting] public bool Secret;
    /// <summary>Picture of the field while it has the keyboard.</summary>
    [Setting] public Sprite? FocusedSprite;
    /// <summary>Text that is shown while the field is empty.</summary>
    [Setting]
    public string Placeholder
    {
        get => placeholder;
        set
        {
            placeholder = value;
            Show();
        }
    }

    [Setting]
    public string Text
    {
        get => text;
        set
        {
            value = Accepted(value ?? "", Room(0));
            caret = anchor = value.Length;
            Change(value);
        }
    }

    protected override Sprite? StateSprite => base.StateSprite ?? (HasKeyboard ? FocusedSprite : null);

    bool HasKeyboard => Pointer.Selected == Object;
    string Shown => Masked(text);
    string Masked(string written) => Secret ? new string('●', written.Length) : written;

    /// <summary>The lower index first, whichever way the player selected.</summary>
    (int From, int To) Selection => (Math.Min(caret, anchor), Math.Max(caret, anchor));

    public override void OnPress(in PointerEvent pointer)
    {
        base.OnPress(pointer);
        caret = anchor = IndexAt(pointer);
        marks.ShowCaret();
    }

    public void OnBeginDrag(in PointerEvent pointer) { }
    public void OnEndDrag(in PointerEvent pointer) { }

    public void OnDrag(in PointerEvent pointer)
    {
        caret = IndexAt(pointer);
        marks.ShowCaret();
    }

    public void OnSelect() => caret = anchor = text.Length;

    public void OnDeselect()
    {
        // What an input method is still composing stays in the field, as in other programs.
        if (Input.Composition.Text is { Length: > 0 } composed) Insert(composed);
        LeaveKeyboard();
        Ended?.Invoke(text);
    }

    void LeaveKeyboard()
    {
        Input.Compose("", 0);
        Input.TextArea = null;
        Show();
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        Reacts = false;
        if (Object.Find("Area") == null) MakeParts();   // a copy has them already
        marks = Object.Find<InputMarks>("Area/Marks")!;
        hint = Object.Find<Label>("Area/Hint")!;
        line = Object.Find<Label>("Area/Line")!;
        Show();
    }

    void MakeParts()
    {
        var area = new SceneObject("Area", Object);
        area.UseRect().Stretch(Margin, 2, Margin, 2);
        area.Add<Mask>();
        Child("Marks").Add(new InputMarks { TakesTaps = false });
        Child("Hint").Add(new Label { TakesTaps = false, Wrap = false, Colour = HintColour });
        Child("Line").Add(new Label { TakesTaps = false, Wrap = false, Tags = false });

        SceneObject Child(string name)
        {
            var child = new SceneObject(name, area);
            child.UseRect().Stretch();
            return child;
        }
    }

    protected internal override void OnUpdate()
    {
        base.OnUpdate();
        if (!HasKeyboard) return;
        if (!Interactable)
        {
            Pointer.Selected = null;
            return;
        }
        while (Input.TryReadText(out string typed)) Insert(typed);
        while (HasKeyboard && Input.TryReadKey(out KeyPress key)) Handle(key);
        if (HasKeyboard) Show();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        if (HasKeyboard) Pointer.Selected = null;
        if (Pointer.Selected == null) LeaveKeyboard();   // OnDeselect isn't called on a component that is off
    }

    void Handle(KeyPress key)
    {
        (int from, int to) = Selection;
        bool isChosen = from < to;
        switch (key.Key)
        {
            case Key.Backspace: Replace(isChosen ? from : IndexBefore(caret), to, ""); break;
            case Key.Delete: Replace(from, isChosen ? to : IndexAfter(caret), ""); break;
            case Key.Left: MoveCaret(isChosen && !key.Shift ? from : IndexBefore(caret), key.Shift); break;
            case Key.Right: MoveCaret(isChosen && !key.Shift ? to : IndexAfter(caret), key.Shift); break;
            case Key.Home: MoveCaret(0, key.Shift); break;
            case Key.End: MoveCaret(text.Length, key.Shift); break;
            case Key.A when key.Control:
                anchor = 0;
                caret = text.Length;
                break;
            case Key.C or Key.X when key.Control && isChosen && !Secret:
                Device.Host.Clipboard = text[from..to];
                if (key.Key == Key.X) Replace(from, to, "");
                break;
            case Key.V when key.Control: Insert(Device.Host.Clipboard); break;
            case Key.Escape: Pointer.Selected = null; break;
            case Key.Enter:
                Pointer.Selected = null;
                Input.Press(key);   // the page may have a button for it
                break;
            case Key.Tab: Pointer.Selected = Neighbour(key.Shift ? -1 : 1)?.Object; break;
        }
        marks.ShowCaret();
    }

    /// <summary>The next field of the page; after the last one the first. Null when there is no other.</summary>
    InputField? Neighbour(int step)
    {
        if (Object.GetAbove<Canvas>() is not { } page) return null;
        InputField[] all = [.. page.Object.AllBelow<InputField>().Where(field => field is { IsLive: true, Interactable: true })];
        return all.Length < 2 ? null : all[(Array.IndexOf(all, this) + step + all.Length) % all.Length];
    }

    void MoveCaret(int to, bool selects)
    {
        caret = to;
        if (!selects) anchor = to;
    }

    // What a player takes for one character may be several in the text.
    int IndexAfter(int at) => at >= text.Length ? text.Length : at + StringInfo.GetNextTextElementLength(text.AsSpan(at));

    int IndexBefore(int at)
    {
        int before = 0;
        for (int i = 0; i < at; i = IndexAfter(i)) before = i;
        return before;
    }

    void Insert(string typed)
    {
        (int from, int to) = Selection;
        string accepted = Accepted(typed, Room(text.Length - (to - from)));
        if (accepted.Length > 0) Replace(from, to, accepted);   // an empty clipboard doesn't delete the selection
        Operated?.Invoke(this);
        marks.ShowCaret();
    }

    void Replace(int from, int to, string with)
    {
        caret = anchor = from + with.Length;
        Change(text[..from] + with + text[to..]);
    }

    void Change(string now)
    {
        if (text == now) return;
        text = now;
        Show();
        Changed?.Invoke(text);
    }

    /// <summary>How many characters can be added to those that stay.</summary>
    int Room(int staying) => (Limit > 0 ? Limit : LongestLine) - staying;

    /// <summary>What the field takes of a text: no control characters, and no half of a character at the limit.</summary>
    string Accepted(string typed, int room)
    {
        string clean = string.Concat(typed.Where(c => DigitsOnly ? char.IsAsciiDigit(c) : !char.IsControl(c)));
        if (clean.Length <= room) return clean;
        int end = 0, next = 0;
        while (next <= room)
        {
            end = next;
            next += StringInfo.GetNextTextElementLength(clean.AsSpan(end));
        }
        return clean[..end];
    }

    void Show()
    {
        if (line == null) return;
        string composed = HasKeyboard ? Masked(Input.Composition.Text) : "";
        (int from, int to) = Selection;
        string shown = composed.Length > 0 ? Shown[..from] + composed + Shown[to..] : Shown;
        line.Text = shown;
        line.Size = hint.Size = Size;
        line.Colour = Colour;
        hint.Text = shown.Length == 0 ? placeholder : "";
        marks.Live = HasKeyboard;
        if (HasKeyboard) ShowMarks(from, to, composed);
        else Scroll(0, 0);
    }

    /// <summary>Caret, selection and the line below what is being composed, each at its letters.</summary>
    void ShowMarks(int from, int to, string composed)
    {
        TextLayout layout = line.Placed();
        float start = layout.EdgeOf(from);
        bool isComposing = composed.Length > 0;
        marks.Caret = layout.EdgeOf(isComposing ? from + Math.Min(Input.Composition.Cursor, composed.Length) : caret);
        marks.Selection = isComposing ? default : new(start, layout.EdgeOf(to));
        marks.Underline = new(start, layout.EdgeOf(from + composed.Length));
        marks.Height = Size * 1.2f;
        Scroll(marks.Caret, layout.EdgeOf(line.Text.Length));
        PlaceInputMethod();
    }

    /// <summary>Keeps the caret within the field when the text is longer.</summary>
    void Scroll(float caretAt, float end)
    {
        const float CaretRoom = 3;
        float room = line.Object.Parent!.Rect!.Size.X - CaretRoom, now = line.Object.Rect!.AnchoredPosition.X;
        float to = Math.Clamp(now, -caretAt, Math.Max(-caretAt, room - caretAt));
        float furthest = Math.Min(0, room - end);   // no free space behind the last letter
        to = Math.Clamp(to, furthest, 0);
        line.Object.Rect.AnchoredPosition = marks.Object.Rect!.AnchoredPosition = new(to, 0);
    }

    void PlaceInputMethod()
    {
        if (Object.CameraOf() is not { } camera) return;
        SceneObject at = marks.Object;
        float middle = (at.Rect!.Low.Y + at.Rect.High.Y) / 2;
        Vector2 low = camera.ToScreen(at.ToWorld(new(at.Rect.Low.X + marks.Caret, middle - marks.Height / 2)));
        Vector2 high = camera.ToScreen(at.ToWorld(new(at.Rect.Low.X + marks.Caret + 2, middle + marks.Height / 2)));
        Input.TextArea = new(low, high.X - low.X, high.Y - low.Y);
    }

    int IndexAt(in PointerEvent pointer)
    {
        if (Object.CameraOf() is not { } camera) return text.Length;
        SceneObject at = line.Object;
        int seen = line.Placed().IndexAt(camera.ToRect(pointer.At, at).X - at.Rect!.Low.X, line.Text.Length);
        // What is being composed stands in the line, but not in the text, and hides what it would replace.
        (int from, int to) = Selection;
        int composed = HasKeyboard ? Input.Composition.Text.Length : 0;
        int index = composed == 0 || seen <= from ? seen : to + Math.Max(0, seen - from - composed);
        return index >= text.Length ? text.Length : IndexBefore(index + 1);   // never within a character
    }
}
