using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>
/// One line that a player types: with a caret, a selection, the clipboard, and what an input method is still composing. It makes
/// its own texts, in the colours and sizes given here.
/// </summary>
public sealed class InputField : Control, ISelectHandler, IDragHandler
{
    const float Margin = 14;
    static readonly SKColor quiet = new(0x8D, 0x84, 0x78);

    Label line = null!, hint = null!;
    InputMarks marks = null!;
    string text = "", placeholder = "";
    int caret, anchor;

    /// <summary>Called when the text really changes, whoever changes it.</summary>
    public Action<string>? Changed;
    /// <summary>The player is done: Enter, or a tap elsewhere.</summary>
    public Action<string>? Ended;

    [Setting] public float Size = 22;
    [Setting] public SKColor Colour = SKColors.White;
    /// <summary>The most characters it takes; 0 for any number.</summary>
    [Setting] public int Limit;
    [Setting] public bool DigitsOnly;
    /// <summary>Shows dots for what is typed, and gives nothing of it to the clipboard.</summary>
    [Setting] public bool Secret;
    /// <summary>Its picture while it has the keyboard.</summary>
    [Setting] public Sprite? FocusedSprite;
    /// <summary>Seen while it is empty.</summary>
    [Setting] public string Placeholder { get => placeholder; set { placeholder = value; Show(); } }

    [Setting]
    public string Text
    {
        get => text;
        set
        {
            value = Accepted(value ?? "", Limit > 0 ? Limit : int.MaxValue);
            caret = anchor = value.Length;
            Take(value);
        }
    }

    protected override Sprite? StateSprite => base.StateSprite ?? (IsActive ? FocusedSprite : null);

    bool IsActive => Pointer.Selected == Object;
    (int From, int To) Selection => (Math.Min(caret, anchor), Math.Max(caret, anchor));

    public override void OnPress(in PointerEvent pointer)
    {
        base.OnPress(pointer);
        caret = anchor = IndexAt(pointer);
        marks.ShowCaret();
    }

    public void OnBeginDrag(in PointerEvent pointer) { }
    public void OnDrag(in PointerEvent pointer) { caret = IndexAt(pointer); marks.ShowCaret(); }
    public void OnEndDrag(in PointerEvent pointer) { }

    public void OnSelect() => caret = anchor = text.Length;

    public void OnDeselect()
    {
        LeaveKeyboard();
        Ended?.Invoke(text);
    }

    void LeaveKeyboard()
    {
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
        Child("Hint").Add(new Label { TakesTaps = false, Wrap = false, Colour = quiet });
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
        if (!IsActive) return;
        if (!Interactable) { Pointer.Selected = null; return; }
        while (Input.TryReadText(out string typed)) Insert(typed);
        while (IsActive && Input.TryReadKey(out KeyPress key)) Handle(key);
        if (IsActive) Show();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        if (IsActive) Pointer.Selected = null;
        if (Pointer.Selected == null) LeaveKeyboard();
    }

    void Handle(KeyPress key)
    {
        (int from, int to) = Selection;
        bool chosen = from < to;
        switch (key.Key)
        {
            case Key.Backspace: Replace(chosen ? from : Before(caret), to, ""); break;
            case Key.Delete: Replace(from, chosen ? to : After(caret), ""); break;
            case Key.Left: Go(chosen && !key.Shift ? from : Before(caret), key.Shift); break;
            case Key.Right: Go(chosen && !key.Shift ? to : After(caret), key.Shift); break;
            case Key.Home: Go(0, key.Shift); break;
            case Key.End: Go(text.Length, key.Shift); break;
            case Key.A when key.Control: (anchor, caret) = (0, text.Length); break;
            case Key.C or Key.X when key.Control && chosen && !Secret:
                Device.Host.Clipboard = text[from..to];
                if (key.Key == Key.X) Replace(from, to, "");
                break;
            case Key.V when key.Control: Insert(Device.Host.Clipboard); break;
            case Key.Enter or Key.Escape or Key.Tab: Pointer.Selected = null; break;
        }
        marks.ShowCaret();
    }

    void Go(int to, bool select) { caret = to; if (!select) anchor = to; }
    int Before(int at) { int last = 0; for (int i = 0; i < at; i = After(i)) last = i; return last; }
    int After(int at) => at >= text.Length ? text.Length : at + StringInfo.GetNextTextElementLength(text.AsSpan(at));

    void Insert(string typed)
    {
        (int from, int to) = Selection;
        Replace(from, to, Accepted(typed, Limit > 0 ? Limit - (text.Length - (to - from)) : int.MaxValue));
        marks.ShowCaret();
    }

    void Replace(int from, int to, string with)
    {
        caret = anchor = from + with.Length;
        Take(text[..from] + with + text[to..]);
    }

    void Take(string now)
    {
        if (text == now) return;
        text = now;
        Show();
        Changed?.Invoke(text);
    }

    /// <summary>What the field takes of a text: no control characters, and no half of a character at the limit.</summary>
    string Accepted(string typed, int room)
    {
        string clean = string.Concat(typed.Where(c => DigitsOnly ? char.IsAsciiDigit(c) : !char.IsControl(c)));
        if (clean.Length <= room) return clean;
        int end = 0;
        while (end < clean.Length && end + StringInfo.GetNextTextElementLength(clean.AsSpan(end)) is var next && next <= room) end = next;
        return clean[..end];
    }

    string Shown => Secret ? new string('●', text.Length) : text;

    void Show()
    {
        if (line == null) return;
        string composed = IsActive ? Input.Composition.Text : "";
        (int from, int to) = Selection;
        string shown = composed.Length > 0 ? Shown[..from] + composed + Shown[to..] : Shown;
        (line.Text, line.Size, line.Colour) = (shown, Size, Colour);
        (hint.Text, hint.Size) = (shown.Length == 0 ? placeholder : "", Size);
        marks.Live = IsActive;
        if (!IsActive) { Scroll(0, 0); return; }

        TextLayout layout = line.Placed();
        float start = layout.EdgeOf(from), composedEnd = layout.EdgeOf(from + composed.Length);
        marks.Caret = composed.Length > 0 ? layout.EdgeOf(from + Math.Min(Input.Composition.Cursor, composed.Length)) : layout.EdgeOf(caret);
        marks.Selection = composed.Length > 0 ? default : new(start, layout.EdgeOf(to));
        marks.Underline = new(start, composedEnd);
        marks.Height = Size * 1.2f;
        Scroll(marks.Caret, layout.EdgeOf(shown.Length));
        TellHost();
    }

    /// <summary>Keeps the caret within the field when the text is longer.</summary>
    void Scroll(float caretAt, float end)
    {
        float room = line.Object.Parent!.Rect!.Size.X - 3, now = line.Object.Rect!.AnchoredPosition.X;
        float to = Math.Clamp(now, -caretAt, Math.Max(-caretAt, room - caretAt));
        to = Math.Min(0, Math.Max(to, Math.Min(0, room - end)));
        line.Object.Rect.AnchoredPosition = marks.Object.Rect!.AnchoredPosition = new(to, 0);
    }

    void TellHost()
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
        return line.Placed().IndexAt(camera.ToRect(pointer.At, at).X - at.Rect!.Low.X, text.Length);
    }
}

/// <summary>The caret, what is selected, and the line below what is being composed.</summary>
public sealed class InputMarks : Graphic
{
    static readonly SKColor light = new(0xF0, 0xD7, 0x9A);
    float awake;

    internal bool Live;
    internal float Caret, Height;
    /// <summary>From, to.</summary>
    internal Vector2 Selection, Underline;

    /// <summary>The caret is seen right after each change, and blinks afterwards.</summary>
    internal void ShowCaret() => awake = 0;

    protected internal override void OnUpdate() => awake += Clock.RealStep;

    protected internal override void Draw(Pen pen)
    {
        if (!Live) return;
        Vector2 size = pen.PlaceRect(Object);
        float top = (size.Y - Height) / 2;
        if (Selection.Y > Selection.X) pen.Canvas.DrawRect(Selection.X, top, Selection.Y - Selection.X, Height, pen.Paint(light.WithAlpha(90)));
        if (Underline.Y > Underline.X) pen.Canvas.DrawRect(Underline.X, top + Height, Underline.Y - Underline.X, 1.5f, pen.Paint(light));
        if (awake % 1 < .6f) pen.Canvas.DrawRect(Caret, top, 2, Height, pen.Paint(light));
    }
}
