using SkiaSharp;

namespace Qelmarch.Art;

enum Align { Left, Centre, Right }

/// <summary>Text inside pictures.</summary>
static class Lettering
{
    static SKFont Font(string text, float size, SKTypeface face)
    {
        var font = new SKFont(face, size) { Subpixel = true, Edging = SKFontEdging.Antialias };
        if (face == Fonts.Brush && !font.ContainsGlyphs(text)) font.Typeface = Fonts.Bold;
        return font;
    }

    public static float Width(string text, float size, SKTypeface? face = null)
    {
        using var font = Font(text, size, face ?? Fonts.Body);
        return font.MeasureText(text);
    }

    /// <summary>Draws one line of text at a baseline and returns its width. Text over a picture needs an outline.</summary>
    public static float Text(this SKCanvas g, string text, float x, float y, float size, SKColor c, Align align = Align.Left,
        SKTypeface? face = null, float outline = 0)
    {
        using var font = Font(text, size, face ?? Fonts.Body);
        float width = font.MeasureText(text);
        x -= align switch { Align.Centre => width / 2, Align.Right => width, _ => 0 };
        if (outline > 0)
        {
            using var edge = Brushwork.Pen(Ink.Black.Alpha(.92f), outline);
            g.DrawText(text, x, y, SKTextAlign.Left, font, edge);
        }
        using var wash = Brushwork.Wash(c);
        g.DrawText(text, x, y, SKTextAlign.Left, font, wash);
        return width;
    }

    /// <summary>
    /// Draws one line of text, centred on a height. Han characters are .74 of the size high and hang .1 below the baseline.
    /// </summary>
    public static float TextMid(this SKCanvas g, string text, float x, float midY, float size, SKColor c, Align align = Align.Left,
        SKTypeface? face = null, float outline = 0) =>
        g.Text(text, x, midY + size * .36f, size, c, align, face, outline);
}
