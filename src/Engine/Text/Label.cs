using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>
/// A text in a rectangle of the interface. Parts of it may have their own colour: <c>&lt;color=#RRGGBB&gt;…&lt;/color&gt;</c>,
/// one within the other.
/// </summary>
public class Label : Graphic
{
    readonly TextArt art = new();
    string text = "", font = "";
    float size = 22, letterSpacing, lineHeight = TextLayout.UsualLine, tabWidth, smallest;
    bool wrap = true, tags = true;
    Align align = Align.Left;
    Fit fit;
    bool stale = true;
    Vector2 room;
    int fonts;

    [Setting] public string Text { get => text; set => Set(ref text, value ?? ""); }
    /// <summary>One of the registered faces; the first of them when it is empty.</summary>
    [Setting] public string Font { get => font; set => Set(ref font, value); }
    [Setting] public float Size { get => size; set => Set(ref size, value); }
    [Setting] public Align Align { get => align; set => Set(ref align, value); }
    /// <summary>Breaks lines at the rectangle's width.</summary>
    [Setting] public bool Wrap { get => wrap; set => Set(ref wrap, value); }
    /// <summary>Off: colour tags show as they stand, as in what a player types.</summary>
    [Setting] public bool Tags { get => tags; set => Set(ref tags, value); }
    [Setting] public float LetterSpacing { get => letterSpacing; set => Set(ref letterSpacing, value); }
    /// <summary>From one line to the next, in sizes of the letters.</summary>
    [Setting] public float LineHeight { get => lineHeight; set => Set(ref lineHeight, value); }
    /// <summary>From one column to the next; 0 for six letters.</summary>
    [Setting] public float TabWidth { get => tabWidth; set => Set(ref tabWidth, value); }
    /// <summary>A text too large for its rectangle gets smaller, down to this size. 0: it stays as it is.</summary>
    [Setting] public float SmallestSize { get => smallest; set => Set(ref smallest, value); }
    /// <summary>Sides of the rectangle that follow the text.</summary>
    [Setting] public Fit Fit { get => fit; set => Set(ref fit, value); }

    [Setting] public float Outline { get => art.Outline; set => art.Outline = value; }
    [Setting] public SKColor OutlineColour { get => art.OutlineColour; set => art.OutlineColour = value; }
    /// <summary>Set: the letters run from their colour down to this one.</summary>
    [Setting] public SKColor LowerColour { get => art.LowerColour; set => art.LowerColour = value; }
    /// <summary>How far the shadow falls to the lower right.</summary>
    [Setting] public float Shadow { get => art.Shadow; set => art.Shadow = value; }
    /// <summary>How far the letters lean forwards, as a share of their height.</summary>
    [Setting] public float Slant;

    /// <summary>Seen in place of its colour for a while, as on a button that can't be used; clear for none.</summary>
    public SKColor Override;

    public Label() => art.OutlineColour = new(0x22, 0x1C, 0x1A);

    /// <summary>The room that the text takes in lines of at most that width.</summary>
    public Vector2 Measure(float width = float.PositiveInfinity) => Break(size, width).Room;

    /// <summary>A picture that stands in the text for a name in square brackets.</summary>
    protected virtual Func<string, Sprite?>? Pictures => null;

    protected internal override void OnLayout()
    {
        if (fit == Fit.None) return;
        Vector2 now = Object.Rect!.Size;
        bool grows = (fit & Fit.Width) != 0;
        if (!stale && room == now) return;
        Vector2 wanted = Measure(wrap && !grows ? now.X : float.PositiveInfinity);
        Object.Rect.Resize(new(grows ? wanted.X : now.X, (fit & Fit.Height) != 0 ? wanted.Y : now.Y));
    }

    protected internal override void Draw(Pen pen)
    {
        if (Colour.Alpha == 0 || text.Length == 0) return;
        Vector2 now = pen.PlaceRect(Object);
        if (stale || now != room || fonts != Fonts.Version) Arrange(now);
        if (Slant != 0)
        {
            pen.Canvas.Save();
            pen.Canvas.Translate(Slant * now.Y / 2, 0);
            pen.Canvas.Skew(-Slant, 0);
        }
        art.Draw(pen, Override.Alpha > 0 ? Override : Colour);
        if (Slant != 0) pen.Canvas.Restore();
    }

    void Arrange(Vector2 within)
    {
        (room, stale, fonts) = (within, false, Fonts.Version);
        float width = wrap ? within.X : float.PositiveInfinity, used = size;
        if (smallest > 0 && smallest < size && !Fits(size))
        {
            (float low, float high) = (smallest, size);
            while (high - low > .5f)
            {
                float middle = (low + high) / 2;
                if (Fits(middle)) low = middle;
                else high = middle;
            }
            used = low;
        }
        TextLayout layout = Break(used, width).Layout;
        layout.Place(within, align);
        art.Take(layout, Style(used));

        bool Fits(float at)
        {
            Vector2 taken = Break(at, width).Room;
            return taken.X <= within.X + .01f && taken.Y <= within.Y + .01f;
        }
    }

    /// <summary>The text with its letters in place, for whoever must know where each one stands. Good until the next text is laid out.</summary>
    internal TextLayout Placed()
    {
        Vector2 within = Object.Rect!.Size;
        TextLayout layout = Break(size, wrap ? within.X : float.PositiveInfinity).Layout;
        layout.Place(within, align);
        return layout;
    }

    TextStyle Style(float at) => new(font, at, letterSpacing, lineHeight, tabWidth, tags);

    (TextLayout Layout, Vector2 Room) Break(float at, float width)
    {
        TextLayout layout = TextLayout.Shared.Read(text, Style(at), tags ? Pictures : null);
        return (layout, layout.Break(width, even: align.Across() > 0));
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        stale = true;
        if (fit != Fit.None) Layouts.Disturb();
    }

    protected internal override void OnDestroyed() => art.Clear();
}
