/*
 * Defines a pale region as one Region value, with its palette, its wild plants and a Things table
 * that maps names to Scenery entries. An entry holds a drawing delegate, which takes a canvas and
 * a seed, and flags such as Flat or Opens. The private methods below are the delegates for the
 * larger pieces, while simple ones are written inline or borrowed from Plants and ShaiShuPo. They
 * draw around the origin with negative y pointing up, and later strokes cover earlier ones, so the
 * order of calls matters.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>无字原: a plain in white light, without shadows. Its signs are blank, and their words lie about as stains.</summary>
static class WuZiYuan
{
    static readonly SKColor Bleached = Ink.Hex("#E4DFD2");
    /// <summary>
    /// Shared by blank-shop and rubbed-house, so a change of colour here alters both buildings.
    /// </summary>
    static readonly Buildings.Style Blank = new(Ink.Hex("#C9C6BC"), Ink.Hex("#B0A99C"), Ink.Hex("#FAF8F0"));

    /// <summary>
    /// The strings in Horizon are also keys of Things, so rename them together. Word runs while
    /// this field is being built, but the lambdas run only when a thing is drawn.
    /// </summary>
    public static readonly Region Region = new(111036, "WuZiYuan", "无字原",
        new("#CFCDC0", "#E2E0D4", "#F2F0E8", "#FAF7EE", "#A9B4B4", "#DCE2DE"))
    {
        Open = Footing.Paper,
        Path = Footing.Paper,
        Wild = [(g, n) => Plants.Reeds(g, n, Ink.Hex("#C4C0B0")), (g, n) => Plants.Bare(g, n, Ink.Hex("#B4ADA0"))],
        Density = .18f,
        Tufts = Ink.Hex("#C0BCAE"),
        Cliff = Ink.Hex("#DAD6C8"),
        Light = SKColors.White,
        Shade = Ink.Hex("#A8A69E"),
        Sky = new("#F0EEE6", "#FFFFFF", "#D4D2C8"),
        Horizon = ["bare", "blank-shop", "lone-door", "blank-shop", "lone-door"],
        Things = new()
        {
            ["lone-door"] = new((g, _) => Door(g)),
            ["blank-sign"] = new((g, _) =>
            {
                g.Shape("M-4 4V-60H4V4Z", Bleached.Dark(.2f), 2.6f, 0);
                g.Shape("M-46 -38V-82H46V-38Z", SKColors.White, 3, 0);
            }),
            ["blank-shop"] = new((g, _) =>
            {
                Buildings.House(g, 3, Blank);
                g.Shape("M-56 -98H56V-62H-56Z", SKColors.White, 3.4f, 0);
                g.Shape("M100 4V-118h6V4ZM106 -114h40v76h-40Z", SKColors.White, 3, 0);
            }),
            ["red-thread"] = new((g, _) => g.Dot(0, 0, 3.6f, 3, Ink.Hex("#D0281E"))) { Flat = true, Common = true },
            ["cut-threads"] = new(CutThreads) { Flat = true },
            ["wiped"] = new(Wiped) { Flat = true },
            ["pale-bridge"] = new((g, _) => PaleBridge(g)) { Flat = true, Opens = true },
            ["half-bowl"] = new((g, _) => HalfBowl(g)),
            ["rubbed-house"] = new((g, _) => RubbedHouse(g)),
            ["pale-reeds"] = new((g, n) => Plants.Reeds(g, n, Ink.Hex("#C4C0B0"))) { Solid = false, Common = true },
            ["steps"] = new((g, _) => ShaiShuPo.Steps(g, Ink.Hex("#EDEAE0"))) { Flat = true, Opens = true, Floor = Footing.Stone },
            ["home"] = Word("家"),
            ["sauce"] = Word("酱"),
            ["there-is"] = Word("有"),
            ["somebody"] = Word("人"),
            ["duck"] = Word("鸭"),
            ["inside"] = Word("在"),
            ["ink-stain"] = new(Stain) { Flat = true },
            ["bare"] = new((g, n) => Plants.Bare(g, n, Ink.Hex("#B4ADA0"))) { Common = true },
        },
    };

    /// <summary>
    /// The door stands ajar: the white leaf ends at x 8 to 12, and the bluish fill takes the rest
    /// of the opening up to the frame at 34. The sill comes last to cover the feet of the frame.
    /// </summary>
    static void Door(SKCanvas g)
    {
        g.Shape("M-46 6V-126H46V6H34V-112H-34V6Z", Bleached.Dark(.12f), 3.4f, 0);
        g.Shape("M-34 4V-112H8L12 4Z", SKColors.White, 3, 0);
        g.Fill("M10 4L8 -112H34V4Z", Ink.Hex("#C4D4DA"));
        g.Oval(0, -52, 3.6f, 3.6f, Ink.Stone, 2, 0);
        g.Shape("M-18 -138h36v18h-36Z", SKColors.White, 2.8f, 0);
        g.Shape("M-52 8V2H52V8Z", Bleached, 2.8f, 0);
    }

    /// <summary>Smeared strokes of a character.</summary>
    static void Stain(SKCanvas g, int seed)
    {
        // Seeding makes the same stain come out again for the same seed. The draws are taken in
        // sequence, so a new one in the middle changes what follows it.
        var r = new Random(seed);
        var ink = Ink.Hex("#2A2A30");
        float w = r.Between(60, 110);
        g.Fill($"M{-w} 0Q{-w * .7f} {-w * .42f} {-w * .1f} {-w * .34f}T{w * .9f} {-w * .1f}Q{w * 1.1f} {w * .2f} {w * .3f} {w * .28f}T{-w} 0Z", ink.Alpha(.16f),
            8);
        g.Fill($"M{-w * .6f} 0Q{-w * .4f} {-w * .26f} {w * .1f} {-w * .16f}T{w * .5f} {w * .06f}Q{w * .1f} {w * .22f} {-w * .6f} 0Z", ink.Alpha(.62f), 2);
        g.Save();
        // The clip cuts away the lower part of the character: with w = 100 the text is placed at y
        // 34, but nothing below y 6 shows. Restore must come before the streaks, which run down
        // past that edge. The seed must not be negative, because % keeps its sign and would give a
        // bad index.
        g.ClipRect(new(-w, -w, w, w * .06f));
        g.Text(((string[])["家", "米", "名", "酒", "谢"])[seed % 5], 0, w * .34f, w * 1.25f, ink, Align.Centre, Fonts.Brush);
        g.Restore();
        for (int i = 0; i < 5; i++) g.Brush($"M{r.Between(-.4f, .4f) * w} 0q{r.Between(-6, 6)} {w * .2f} {r.Between(-9, 9)} {w * r.Between(.25f, .6f)}",
            r.Between(5, 11), ink, .9f, 0, r);
        for (int i = 0; i < 9; i++) g.Dot(r.Between(-w, w) * 1.2f, r.Between(-w, w) * .5f, r.Between(1.5f, 5), r.Between(1.5f, 4), ink);
    }

    /// <summary>A word that has fallen off a sign and lies in the grass.</summary>
    static Scenery Word(string word) => new((g, _) => g.At(0, 0, () =>
    {
        g.Text(word, 2, 22, 62, Ink.Hex("#2A2A30").Alpha(.25f), Align.Centre, Fonts.Brush);
        g.Text(word, 0, 18, 62, Ink.Hex("#2A2A30"), Align.Centre, Fonts.Brush);
    }, turn: -13))
    { Flat = true };

    /// <summary>The trace of a wet cloth that wiped the land.</summary>
    static void Wiped(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        for (int i = 0; i < 9; i++)
        {
            // Nine strokes run from y -72 to 72 in steps of 18. Their width of 17 to 26 nearly
            // closes or overlaps that gap, so the ground shows through in few places.
            float y = -72 + i * 18;
            g.Brush($"M{r.Between(-260, -190)} {y + 14}Q0 {y - 34} {r.Between(180, 270)} {y + r.Between(-4, 10)}", r.Between(17, 26),
                SKColors.White.Alpha(.78f), .8f, .25f, r);
        }
    }

    static void CutThreads(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        string[] faded = ["#B9A8A0", "#A8B0B4", "#C4B8A0", "#B4A4B0", "#A8B4A4"];
        for (int i = 0; i < 46; i++)
        {
            // The spread in y shrinks towards the sides, which gives a lens-shaped heap: up to 30
            // at x = 0, but only 9 at x = 84, where the factor is 0.3.
            float x = r.Between(-84, 84), y = r.Between(-30, 30) * (1 - MathF.Abs(x) / 120);
            g.Line($"M{x} {y}q{r.Between(-26, 26)} {r.Between(-18, 18)} {r.Between(-44, 44)} {r.Between(-14, 14)}", Ink.Hex(faded[i % 5]), 2.8f);
        }
    }

    /// <summary>A half empty bowl on a stand.</summary>
    static void HalfBowl(SKCanvas g)
    {
        foreach (float x in (float[])[-42, 42]) g.Shape($"M{x - 4} 4V-30h8V4Z", Bleached.Dark(.25f), 2.6f, 0);
        g.Shape("M-58 -26L-50 -44H50L58 -26Z", Bleached.Light(.3f), 3, 0);
        g.Shape("M-16 -52Q-13 -36 0 -36T16 -52Z", SKColors.White, 2.8f, 0);
        g.Oval(0, -52, 16, 5, Ink.Hex("#F4E8CC"), 2.6f, 0);
        foreach (float x in (float[])[-88, 88])
        {
            g.Shape($"M{x - 14} 6V-14h28V6Z", Bleached.Dark(.12f), 2.6f, 0);
            g.Shape($"M{x - 18} -12h36v-7h-36Z", SKColors.White, 2.6f, 0);
        }
    }

    /// <summary>A bridge of bleached timber.</summary>
    static void PaleBridge(SKCanvas g)
    {
        // The three colour rows share the same weights, so hue is lost, and their unequal offsets
        // add a faint warm tint. Black becomes .32, .315, .29 and white .96, .955, .93, while
        // alpha is kept. The filter acts on the finished layer at Restore, so it bleaches whatever
        // Buildings.Bridge paints, without a change there.
        using var bleach = new SKPaint
        {
            ColorFilter = SKColorFilter.CreateColorMatrix([.24f, .3f, .1f, 0, .32f, .24f, .3f, .1f, 0, .315f,
            .24f, .3f, .1f, 0, .29f, 0, 0, 0, 1, 0])
        };
        g.SaveLayer(bleach);
        Buildings.Bridge(g, 300, Bleached);
        g.Restore();
    }

    /// <summary>A house that was rubbed out, but can still be seen.</summary>
    static void RubbedHouse(SKCanvas g)
    {
        Buildings.House(g, 4, Blank, true);
        g.Shape("M-44 -104H44V-40H-44Z", SKColors.White, 3.6f, 0);
        g.Text("程", 0, -52, 56, Ink.Hex("#2A2A30").Alpha(.55f), Align.Centre, Fonts.Brush);
        // These translucent strokes must follow the text, since they are what smears it. They stay
        // within x -42 to 42, just inside the white board.
        for (int i = 0; i < 4; i++)
            g.Brush($"M-42 {-92 + i * 13}Q0 {-98 + i * 13} 42 {-90 + i * 13}", 7, SKColors.White.Alpha(.6f), .8f, .3f);
        foreach (float x in (float[])[-166, 172])
        {
            g.Shape($"M{x - 17} -26L{x - 12} 6H{x + 12}L{x + 17} -26Z", Bleached, 3, 0);
            g.Oval(x, -26, 17, 5, Ink.Hex("#8A8A90"), 2.6f, 0);
            g.Line($"M{x + 4} -28L{x + 24} -74", Bleached.Dark(.3f), 5);
        }
    }
}
