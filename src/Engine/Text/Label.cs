using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>
/// A text in a rectangle of the interface. Parts of it can have their own colour, also one within the other:
/// <c>&lt;color=#RRGGBB&gt;…&lt;/color&gt;</c>.
/// </summary>
public class Label : Graphic
{
    readonly TextArt art = new();
    string text = "", font = "";
    float size = 22, letterSpacing, lineHeight = TextLayout.UsualLine, tabWidth, smallest;
    bool wrap = true, tags = true;
    Align align = Align.Left;
    Fit fit;
    /// <summary>True when the text has to be laid out anew.</summary>
    bool stale = true;
    /// <summary>Size of the rectangle for which the text was laid out.</summary>
    Vector2 room;
    /// <summary>Version of the fonts with which the text was laid out.</summary>
    int fonts;

    [Setting] public string Text { get => text; set => Set(ref text, value ?? ""); }
    /// <summary>Name of a registered face; empty for the first one.</summary>
    [Setting] public string Font { get => font; set => Set(ref font, value); }
    [Setting] public float Size { get => size; set => Set(ref size, value); }
    [Setting] public Align Align { get => align; set => Set(ref align, value); }
    /// <summary>True when lines are broken at the rectangle's width.</summary>
    [Setting] public bool Wrap { get => wrap; set => Set(ref wrap, value); }
    /// <summary>False when colour tags are shown as text. For what a player types.</summary>
    [Setting] public bool Tags { get => tags; set => Set(ref tags, value); }
    [Setting] public float LetterSpacing { get => letterSpacing; set => Set(ref letterSpacing, value); }
    /// <summary>Distance of lines, as a multiple of Size.</summary>
    [Setting] public float LineHeight { get => lineHeight; set => Set(ref lineHeight, value); }
    /// <summary>Width of the columns between tabs; 0 for six times Size.</summary>
    [Setting] public float TabWidth { get => tabWidth; set => Set(ref tabWidth, value); }
    /// <summary>A text that is too large for its rectangle is made smaller, down to this size. 0: it keeps its size.</summary>
    [Setting] public float SmallestSize { get => smallest; set => Set(ref smallest, value); }
    /// <summary>Sides of the rectangle that follow the text.</summary>
    [Setting] public Fit Fit { get => fit; set => Set(ref fit, value); }

    [Setting] public float Outline { get => art.Outline; set => art.Outline = value; }
    [Setting] public SKColor OutlineColour { get => art.OutlineColour; set => art.OutlineColour = value; }
    /// <summary>The letters change from their own colour at the top to this one at the foot; transparent for no change.</summary>
    [Setting] public SKColor LowerColour { get => art.LowerColour; set => art.LowerColour = value; }
    /// <summary>Distance of the shadow to the lower right; 0 for none.</summary>
    [Setting] public float Shadow { get => art.Shadow; set => art.Shadow = value; }
    /// <summary>How far the letters lean to the right, as a share of their height.</summary>
    [Setting] public float Slant;

    /// <summary>Colour in place of the usual one, for example on a button that can't be used; transparent for none.</summary>
    public SKColor Override;

    public Label() => art.OutlineColour = new(0x22, 0x1C, 0x1A);

    /// <summary>Size of the text in lines of at most this width.</summary>
    public Vector2 Measure(float width = float.PositiveInfinity) => Break(size, width).Room;

    /// <summary>Returns the picture that is shown in place of a name in square brackets; null for none.</summary>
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
        room = within;
        stale = false;
        fonts = Fonts.Version;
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

    /// <summary>The text with all letters in their places. Only valid until another text is laid out.</summary>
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
        if (fit != Fit.None) Layouts.MarkChanged();
    }

    protected internal override void OnDestroyed() => art.Clear();
}
