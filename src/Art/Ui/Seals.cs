/*
 * Draws short words as seals, stamps and bubbles, with colours and words from read-only tables.
 * Seal, Element and Roll paint straight onto a canvas. Stamp comes in two forms: one paints at a
 * point, the other wraps that painting in a Picture sized to the text. Bubble also returns a
 * Picture.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Words as pictures: seals, stamps and speech bubbles.</summary>
static class Seals
{
    /// <summary>
    /// A sign that is missing here is no error: Seal falls back to a default colour.
    /// </summary>
    static readonly Dictionary<char, string> Colors = new()
    {
        ['内'] = "#3F7FB5",
        ['外'] = "#B5533C",
        ['攻'] = "#B0503E",
        ['衡'] = "#7F8F57",
        ['守'] = "#4F7F96",
        ['阵'] = "#C08A2E",
        ['倒'] = "#5A524D",
        ['街'] = "#4E7F78",
        ['普'] = "#4E9464",
        ['追'] = "#3F7FB5",
        ['赋'] = "#8C55A8",
        ['奥'] = "#D0772E",
        ['挡'] = "#4F7F96",
    };
    /// <summary>
    /// Found by stage - 1, so a stage runs from 1 to 5. Each word has two characters, which the
    /// loop in Roll counts on.
    /// </summary>
    static readonly string[] Rolls = ["精巧", "优质", "卓越", "无瑕", "完美"];
    /// <summary>
    /// Has no fallback: Element throws for a sign that is not a key.
    /// </summary>
    static readonly Dictionary<char, string> Elements = new()
    {
        ['金'] = "#D8B04A",
        ['木'] = "#6FA05A",
        ['水'] = "#5C9CC0",
        ['火'] = "#D0603A",
        ['土'] = "#A5805A",
    };

    /// <summary>A square seal with one character, for kinds of force, growth and skills.</summary>
    public static void Seal(SKCanvas g, char sign, float size)
    {
        // Everything is a share of size, so the seal keeps its proportions: size 100 gives a box
        // from 6 to 94 with corners of 20.
        var r = SKRect.Create(size * .06f, size * .06f, size * .88f, size * .88f);
        using var box = Controls.RoundPath(r, size * .2f);
        g.Shape(box, Ink.Hex(Colors.GetValueOrDefault(sign, "#A8402F")), size * .1f, 0);
        using (var rim = Brushwork.Pen(Ink.GoldHigh.Alpha(.75f), size * .036f))
            g.DrawRoundRect(SKRect.Inflate(r, -size * .04f, -size * .04f), size * .16f, size * .16f, rim);
        g.TextMid(sign.ToString(), size / 2, size / 2, size * .64f, SKColors.White, Align.Centre, Fonts.Bold);
    }

    /// <summary>A red stamp on something that is done, as wide as its words.</summary>
    public static Picture Stamp(string text)
    {
        const float Size = 34;
        // Leaves room for the tilt: with size 34 the picture is 72.08 high and the untilted stamp
        // 48.96, so 11.56 stays free above and below, and 11.9 at each side.
        float width = StampWidth(text, Size) + Size * .7f, high = Size * 2.12f;
        return new(width, high, g => Stamp(g, width / 2, high / 2, text, Size, -5));
    }

    public static void Stamp(SKCanvas g, float x, float y, string text, float size, float turn = -9) => g.At(x, y, () =>
    {
        // The origin is now the stamp's centre, so the box reaches equally far to both sides.
        // StampWidth already holds .38 of size as padding at each end.
        float half = StampWidth(text, size) / 2, high = size * .72f;
        var red = Ink.Hex("#C8382B");
        using (var box = Controls.RoundPath(new(-half, -high, half, high), size * .16f)) g.Shape(box, red, size * .1f, 0);
        using (var rim = Brushwork.Pen(Ink.Hex("#FBE9CF"), size * .055f))
            g.DrawRoundRect(new(-half + size * .13f, -high + size * .13f, half - size * .13f, high - size * .13f), size * .08f, size * .08f, rim);
        g.TextMid(text, 0, size * .02f, size, Ink.Hex("#FBE9CF"), Align.Centre, Fonts.Brush);
    }, turn: turn);

    static float StampWidth(string text, float size) => Lettering.Width(text, size, Fonts.Brush) + size * .76f;

    /// <summary>A vertical seal that says how good the extra attributes of equipment are.</summary>
    public static void Roll(SKCanvas g, float x, float y, int stage)
    {
        var box = SKRect.Create(x - 21, y - 38, 42, 76);
        g.Save();
        // Turns about the seal's own centre, so x and y stay its middle; Restore ends the turn for
        // later drawing.
        g.RotateDegrees(5, x, y);
        using (var path = Controls.RoundPath(box, 7)) g.Shape(path, Ink.Cinnabar.Light(.06f), 3, 3);
        using (var rim = Brushwork.Pen(Ink.Paper.Alpha(.85f), 1.8f)) g.DrawRoundRect(SKRect.Inflate(box, -4.5f, -4.5f), 4, 4, rim);
        // The two characters stand one below the other, at y - 16 and y + 15.
        for (int i = 0; i < 2; i++) g.TextMid(Rolls[stage - 1][i].ToString(), x, y - 16 + i * 31, 29, Ink.White, Align.Centre, Fonts.Brush);
        g.Restore();
    }

    /// <summary>
    /// Has a fixed place and size, a disc of radius 26 round (32, 31), so the caller must move or
    /// scale the canvas beforehand.
    /// </summary>
    public static void Element(SKCanvas g, char sign)
    {
        g.Oval(32, 31, 26, 26, Ink.Hex(Elements[sign]), 5.2f, 2);
        g.TextMid(sign.ToString(), 32, 31, 34, SKColors.White, Align.Centre, Fonts.Bold, 2.4f);
    }

    /// <summary>A bubble over a head for a task that can be taken, is under way, or can be handed in.</summary>
    public static Picture Bubble(string word, SKColor c) => new(52, 58, g =>
    {
        // The tail ends at (26, 56), in the middle and 2 above the lower edge, close to the pivot
        // at the bottom centre.
        g.Shape("M7 8Q26 2 45 8Q50 25 45 42L32 44L26 56L20 44L7 42Q2 25 7 8Z", c, 4, 3);
        g.TextMid(word, 26, 25, 27, Ink.Black, Align.Centre, Fonts.Bold);
    })
    { Pivot = new(.5f, 1) };
}
