/*
 * Holds the shared palette and the drawing helpers that the tables of things build on, written as
 * extensions of Pencil. Bowl, Plate and Drawer take a callback for their contents and run it at
 * the right moment between their own layers. The others add a finished detail at a place the
 * caller gives, except Jar, which is a whole object about the origin.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Colours of materials, and pieces that many things share. All stand around (0, 0) and are about 90 wide.</summary>
static class Materials
{
    public static readonly SKColor China = Ink.Hex("#F5EEDD"), Blue = Ink.Hex("#4A78A0"), Clay = Ink.Hex("#A8714A"), Leaf = Ink.Hex("#7FA650"),
        Wood = Ink.Hex("#B57B3E"), Red = Ink.Hex("#B83A2C"), Hemp = Ink.Hex("#D8C49C"), Rice = Ink.Hex("#FBF6EA"), Jade = Ink.Hex("#7FC0A8");

    /// <summary>A bowl seen a little from above. `heaped` draws its contents, which the front rim hides in part.</summary>
    public static void Bowl(this Pencil p, SKColor c, SKColor soup, Action? heaped = null, SKColor? band = null)
    {
        // Layers run from back to front: inner wall, soup, contents, then the outer body. The
        // body's upper edge is an arc that dips to -8 + 15 = 7 at the middle, so contents below
        // that line vanish behind it. Without `heaped` the soup stays bare.
        p.Disc(0, -8, 45, 15, soup.Dark(.3f), 0);
        p.Spot(0, -5, 40, 11, soup);
        heaped?.Invoke();
        p.Part("M-45 -8A45 15 0 0 0 45 -8C43 17 29 30 17 33L15 40H-15L-17 33C-29 30 -43 17 -45 -8Z", c, 7);
        p.Mark("M-42 -2A43 14 0 0 0 20 5", c.Light(.7f), 3);
        if (band is { } stripe) p.Mark("M-38 11Q0 31 38 11", stripe, 4.5f);
    }

    public static void Plate(this Pencil p, SKColor c, Action food)
    {
        p.Part("M-50 12Q-46 28 -18 30H18Q46 28 50 12Z", c.Dark(.12f), 5);
        p.Disc(0, 12, 50, 13, c, 0);
        p.Spot(0, 13, 39, 8.5f, c.Dark(.16f));
        food();
    }

    /// <summary>Three curls of steam over something hot.</summary>
    public static void Steam(this Pencil p, float y, float wide = 17)
    {
        // `y` is the foot of the curls, which rise from there: the middle one by 13 + 15 = 28, the
        // outer two by 23.
        foreach (float x in (float[])[-wide, 0, wide])
            p.Mark($"M{x} {y}q-8 -7 0 -13t-1 -{(x == 0 ? 15 : 10)}", SKColors.White.Alpha(.88f), 4.4f);
    }

    public static void Sticks(this Pencil p, float x, float y, float turn, SKColor c) => p.Turned(x, y, turn, () =>
    {
        p.Part("M-3 -62H2L1 34H-2Z", c, 1.5f);
        p.Part("M7 -62H12L6 34H3Z", c, 1.5f);
        p.Part("M-3 -62H2V-48H-3ZM7 -62H12L11.4 -48H6.6Z", Ink.Gold, 0);
    });

    /// <summary>
    /// `y` is the top of the threads, and they end at `y + length`. The gold cap is drawn last to
    /// hide the knot, from 2 above `y` to 5 below.
    /// </summary>
    public static void Tassel(this Pencil p, SKColor c, float y, float length = 26)
    {
        p.Part($"M-5 {y}H5L9 {y + length}H-9Z", c, 3);
        p.Mark($"M-3 {y + 8}V{y + length}M3 {y + 8}V{y + length}", c.Dark(.35f), 2);
        p.Part($"M-6 {y - 2}H6V{y + 5}H-6Z", Ink.Gold, 1.5f);
    }

    /// <summary>A jar with a cloth over its mouth and a red slip with a word.</summary>
    public static void Jar(this Pencil p, SKColor c, SKColor cloth, char word = ' ')
    {
        p.Part("M-20 -28C-46 -20 -46 18 -24 42H24C46 18 46 -20 20 -28Z", c, 8);
        p.Mark("M-31 -6Q-35 8 -28 22", c.Light(.6f), 4);
        p.Part("M-24 -32Q-28 -16 -30 -14L-16 -20L-8 -13L0 -20L9 -13L16 -20L30 -14Q28 -16 24 -32Z", cloth, 3);
        p.Part("M-22 -33Q-20 -47 0 -47Q20 -47 22 -33Q0 -27 -22 -33Z", cloth, 4);
        p.Cord("M-23 -30Q0 -23 23 -30", Ink.GoldHigh, 3);
        // A space means no slip. Anything added after this return would be missing from jars
        // without a word.
        if (word == ' ') return;
        p.Part("M0 -10L20 10L0 30L-20 10Z", Red, 0);
        p.Word($"{word}", 0, 19, 25, Ink.GoldHigh);
    }

    /// <summary>A drawer of a food box, with something in it.</summary>
    public static void Drawer(this Pencil p, SKColor c, Action food)
    {
        // The front panel is painted after `food` and covers y 0 to 32, so contents may run a
        // little below 0 and seem to sit inside.
        p.Part("M-50 -6H50V8H-50Z", c.Dark(.4f), 0);
        food();
        p.Part("M-54 0H54L50 32H-50Z", c, 6);
        p.Mark("M-48 6H48", c.Light(.4f), 3);
        p.Disc(0, 17, 6, 6, Ink.Gold, 1.5f);
    }

    public static void Pagoda(this Pencil p, float x, float foot, float size, SKColor c) => p.Turned(x, foot, 0, () =>
    {
        for (int i = 0; i < 3; i++)
        {
            // Each storey stands 13 higher and is 3 narrower on either side: w is 15, 12, 9. The
            // last roof tops out at -26 - 14 = -40, where the spire begins, so a change in the
            // storeys must move the spire too.
            float y = -i * 13, w = 15 - i * 3;
            p.Part($"M{-w + 4} {y}V{y - 9}H{w - 4}V{y}Z", Ink.Paper, 0);
            p.Part($"M{-w - 4} {y - 7}Q{-w + 4} {y - 9} {-w + 6} {y - 14}H{w - 6}Q{w - 4} {y - 9} {w + 4} {y - 7}Z", c, 1.5f);
        }
        p.Part("M-2 -40L0 -50L2 -40Z", Ink.Gold, 0);
    }, size);

    public static void Flower(this Pencil p, float x, float y, SKColor c)
    {
        // 1.257 radians is about 72 degrees, a fifth of a turn. The heart goes on last, over the
        // place where the petals meet.
        for (int i = 0; i < 5; i++) p.Spot(x + MathF.Cos(i * 1.257f) * 5.4f, y + MathF.Sin(i * 1.257f) * 5.4f, 4.6f, 4.6f, c);
        p.Spot(x, y, 3.4f, 3.4f, Ink.GoldHigh);
    }
}
