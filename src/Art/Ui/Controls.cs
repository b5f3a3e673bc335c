/*
 * Paints small controls at fixed coordinates from the canvas origin, so the sizes Kit registers
 * for them must change along with the numbers here; RoundPath also serves cells, heads and seals.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Small controls: toggles, check boxes, knobs.</summary>
static class Controls
{
    public static void Toggle(SKCanvas g, bool on)
    {
        var r = SKRect.Create(3, 3, 62, 30);
        using (var path = RoundPath(r, 15)) g.Shape(path, on ? Ink.Hex("#5F8A58") : Ink.Slate, 4, 0);
        // The centre keeps 15, the track's end radius, from either end: x is 50 when on, 18 when
        // off.
        g.Oval(on ? r.Right - 15 : r.Left + 15, r.MidY, 12, 12, Ink.GoldHigh, 3, 2);
    }

    public static void Check(SKCanvas g, bool on)
    {
        Pieces.Field.Draw(g, SKRect.Create(2, 2, 32, 32));
        if (!on) return;
        g.Line("M9 18L16 26L29 6", Ink.Black, 8);
        g.Line("M9 18L16 26L29 6", Ink.Hex("#8FD06A"), 4.6f);
    }

    /// <summary>The knob of a slider.</summary>
    public static void Knob(SKCanvas g)
    {
        g.Oval(17, 17, 14, 14, Ink.GoldHigh, 4, 3);
        g.Dot(17, 17, 5, 5, Ink.Cinnabar);
    }

    public static void RedDot(SKCanvas g)
    {
        g.Oval(12, 12, 8.5f, 8.5f, Ink.Hex("#DE3A2E"), 3.4f, 2);
        g.Dot(9.5f, 9, 2.4f, 1.8f, SKColors.White.Alpha(.8f));
    }

    /// <summary>
    /// The caller owns the detached path and must dispose it.
    /// </summary>
    public static SKPath RoundPath(SKRect r, float round)
    {
        using var b = new SKPathBuilder();
        b.AddRoundRect(r, round, round);
        return b.Detach();
    }
}
