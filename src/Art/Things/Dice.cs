/*
 * Draws dice and a shaking cup from plain shapes, with sizes given as fractions of one size
 * argument so that they scale as a whole. Die builds a box in oblique view and hands its front to
 * Eyes, which can also be called alone around any origin. Cup paints Dish first and then stands
 * the upturned cup on it.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Dice and the cup in which they are shaken, with their foot at (0, 0).</summary>
static class Dice
{
    /// <summary>
    /// Row face - 1 lists the eyes of that face in steps of -1, 0 and 1 from its middle.
    /// </summary>
    static readonly (int X, int Y)[][] Places =
    [
        [(0, 0)], [(-1, -1), (1, 1)], [(-1, -1), (0, 0), (1, 1)], [(-1, -1), (1, -1), (-1, 1), (1, 1)],
        [(-1, -1), (1, -1), (0, 0), (-1, 1), (1, 1)], [(-1, -1), (1, -1), (-1, 0), (1, 0), (-1, 1), (1, 1)]
    ];

    /// <summary>A die with that face in front. One and four have red eyes.</summary>
    public static void Die(SKCanvas g, int face, float size = 64)
    {
        // The back edge is shifted right by .2s and up by .3s. At size 64 the front is 64 square,
        // and the whole reaches x = 44.8 and y = -83.2.
        float s = size, top = s * .3f;
        var bone = Ink.Hex("#F7EEDC");
        Props.Shadow(g, s * .7f, s * .14f, s * .06f, 0, .4f);
        g.Shape($"M{-s / 2} {-s}L{-s * .3f} {-s - top}H{s * .7f}L{s / 2} {-s}Z", bone, s * .06f, 0);
        g.Shape($"M{s / 2} {-s}L{s * .7f} {-s - top}V{-top}L{s / 2} 0Z", bone.Dark(.3f), s * .06f, 0);
        // The rounded front comes after the top and side so that it covers their inner edges.
        using (var front = Controls.RoundPath(new(-s / 2, -s, s / 2, 0), s * .12f)) g.Shape(front, bone, s * .06f, s * .04f);
        g.At(0, -s / 2, () => Eyes(g, face, s));
    }

    /// <summary>The eyes of one face around its middle.</summary>
    public static void Eyes(SKCanvas g, int face, float s)
    {
        // A face outside 1 to 6 throws here.
        foreach (var (x, y) in Places[face - 1])
        {
            // A single eye is larger: at size 64 its radius is 10.88 instead of 6.4.
            float r = face == 1 ? s * .17f : s * .1f;
            g.Dot(x * s * .26f, y * s * .27f, r, r, Ink.Hex(face is 1 or 4 ? "#C0352A" : "#2C2426"));
            g.Dot(x * s * .26f - r * .3f, y * s * .27f - r * .35f, r * .28f, r * .22f, SKColors.White.Alpha(.7f));
        }
    }

    /// <summary>A cup upside down on its dish.</summary>
    public static void Cup(SKCanvas g, float size = 100)
    {
        float s = size;
        var wood = Ink.Hex("#7A3A2C");
        Dish(g, s);
        g.Shape($"M{-s * .56f} {-s * .1f}L{-s * .4f} {-s * 1.02f}Q0 {-s * 1.18f} {s * .4f} {-s * 1.02f}L{s * .56f} {-s * .1f}"
            + $"Q0 {s * .1f} {-s * .56f} {-s * .1f}Z", wood,
            s * .04f, s * .06f);
        g.Oval(0, -s * 1.04f, s * .38f, s * .09f, wood.Light(.22f), s * .03f, 0);
        // Here t is the height as a fraction of s, and the half-width shrinks with it to follow
        // the slanting wall. At t = .24 the band reaches .522s where the wall is at about .536s,
        // so it stays just inside.
        foreach (float t in (float[])[.24f, .82f])
            g.Band($"M{-s * (.56f - .16f * t)} {-s * t}Q0 {-s * (t - .16f)} {s * (.56f - .16f * t)} {-s * t}", Ink.Gold, s * .045f);
        g.TextMid("摇", 0, -s * .47f, s * .36f, Ink.GoldHigh, Align.Centre, Fonts.Brush, s * .03f);
    }

    public static void Dish(SKCanvas g, float size = 100)
    {
        Props.Shadow(g, size, size * .24f, 4, size * .04f, .45f);
        g.Oval(0, 0, size * .92f, size * .25f, Ink.Hex("#5E8C84"), size * .04f, 3);
        g.Oval(0, -size * .03f, size * .74f, size * .17f, Ink.Hex("#3E6A66"), size * .02f, 0);
    }
}
