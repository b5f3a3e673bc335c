/*
 * Describes a bay region and draws its props, most of them built around one shared jar routine.
 * The Region table maps prop names to drawing delegates, and callers reach the private methods
 * through it. Jar draws a vessel of any size from a foot point, a half width and a height; the
 * great jar, the house, the fallen jar, the cellar and the group of small jars call it and add
 * their own details on top. Coordinates are local, with the ground near y 0 and up negative, and
 * later shapes cover earlier ones.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>醋坛湾: a bay of vinegar jars as large as houses. People live in some of them.</summary>
static class CuTanWan
{
    /// <summary>
    /// The standard jar colour; darker variants are derived from it where neighbours must stand
    /// apart.
    /// </summary>
    static readonly SKColor Clay = Ink.Hex("#A8653F");

    /// <summary>
    /// The Lamps entries repeat positions that the drawing methods hard-code: the jar house's round
    /// window, the kiln's fire and the cellar's doorway. Move a light and its painted source
    /// together. The names in Horizon must likewise keep matching keys of Things.
    /// </summary>
    public static readonly Region Region = new(111012, "CuTanWan", "醋坛湾",
        new("#A36A48", "#C28A5C", "#D9AA74", "#EBCB98", "#7E4A26", "#D39A54"))
    {
        Wild = [(g, n) => Sorghum(g, n), (g, n) => Props.Rock(g, n, Ink.Hex("#B47E5A")),
            (g, n) => Plants.Broadleaf(g, n, Ink.Hex("#A8823F"))],
        Density = .3f,
        Tufts = Ink.Hex("#A8803F"),
        Light = Ink.Hex("#FFC768"),
        Shade = Ink.Hex("#6A2A30"),
        Dim = Ink.Hex("#FFEFD8"),
        Cliff = Ink.Hex("#B4714A"),
        Sky = new("#C9806A", "#FFD98A", "#8A5A5A"),
        Far = Skyline.Sea,
        Horizon = ["sorghum", "kiln", "jar-house", "great-jar", "sorghum-line"],
        Things = new()
        {
            ["jar-house"] = new((g, n) => JarHouse(g, n)) { Lamps = [(-34, -120, 60)] },
            ["great-jar"] = new((g, n) => GreatJar(g, n)),
            ["jars"] = new((g, n) =>
            {
                Props.Shadow(g, 60, 13);
                // Jars stand 22 apart but are about 32 wide, so each overlaps the one before.
                // Alternate clay tones and a step of 10 in y keep them distinct.
                for (int i = 0; i < 5; i++) Jar(g, -44 + i * 22, i % 2 * 10 - 4, 17, 38, i % 2 == 0 ? Clay : Clay.Dark(.25f));
            })
            { Common = true },
            ["fallen-jar"] = new((g, _) => FallenJar(g)),
            ["vat"] = new((g, _) => Vat(g)),
            ["cellar"] = new((g, _) => Cellar(g)) { Lamps = [(0, -30, 80)] },
            ["shards"] = new(Shards) { Flat = true, Common = true },
            ["kiln"] = new((g, _) => Kiln(g)) { Lamps = [(0, -24, 130)] },
            ["sorghum"] = new(Sorghum) { Common = true },
            ["sorghum-line"] = new(SorghumLine),
        },
    };

    /// <summary>A glazed jar with its foot at (x, y). A sealed one has a red cloth on top.</summary>
    public static void Jar(SKCanvas g, float x, float y, float half, float h, SKColor clay, bool sealedUp = true)
    {
        // Each coordinate is a fraction of half or h, so the shape scales freely. The belly's
        // control points lie at 1.28 of half, but the curve only reaches about .95 of it: a half
        // of 100 gives a belly about 94 to each side.
        using var body = ((PathData)($"M{x - half * .56f} {y}Q{x - half * 1.28f} {y - h * .52f} {x - half * .66f} {y - h * .88f}"
            + $"L{x - half * .6f} {y - h}H{x + half * .6f}L{x + half * .66f} {y - h * .88f}Q{x + half * 1.28f} {y - h * .52f} {x + half * .56f} {y}"
            + $"Q{x} {y + h * .07f} {x - half * .56f} {y}Z")).ToPath();
        g.Shape(body, clay, 3.2f, half * .2f);
        // Glaze and highlight are cut to the body, since the glaze is drawn out to 1.2 of half,
        // beyond the clay. Its lower edge is wavy so that it looks as if it had run.
        g.Inside(body, () =>
        {
            g.Fill($"M{x - half * 1.2f} {y - h}H{x + half * 1.2f}V{y - h * .62f}Q{x + half * .6f} {y - h * .46f} {x + half * .3f} {y - h * .62f}"
                + $"T{x - half * .4f} {y - h * .5f}T{x - half * 1.2f} {y - h * .6f}Z", clay.Dark(.5f));
            g.Fill($"M{x - half * .72f} {y - h * .76f}q{-half * .26f} {h * .2f} {-half * .06f} {h * .42f}q{half * .16f} {-h * .2f} {half * .12f} {-h * .42f}Z",
                SKColors.White.Alpha(.4f));
        });
        if (sealedUp)
        {
            // The cloth rises above the rim, to about 1.09 of h, so a sealed jar stands taller
            // than the height passed in. It overlaps the neck down to .82 of h, and the cord
            // crosses it at .91.
            g.Shape($"M{x - half * .74f} {y - h * .985f}Q{x} {y - h * 1.2f} {x + half * .74f} {y - h * .985f}L{x + half * .8f} {y - h * .82f}"
                + $"H{x - half * .8f}Z", Ink.Hex("#B23A2B"), 2.8f, half * .08f);
            g.Line($"M{x - half * .7f} {y - h * .91f}H{x + half * .7f}", Ink.Hex("#E8CB8A"), 2.6f);
        }
    }

    static void GreatJar(SKCanvas g, int seed)
    {
        Props.Shadow(g, 116, 24, 8, 0, .42f);
        // Even seeds give the standard clay and odd ones a darker red.
        Jar(g, 0, 4, 92, 214, seed % 2 == 0 ? Clay : Ink.Hex("#8A4A3A"));
        g.At(0, -92, () => g.Shape("M0 -46L46 0L0 46L-46 0Z", Ink.Hex("#D8452F"), 4, 4));
        // The text comes after the red lozenge and is placed 20 below its centre, which brings the
        // sign to the middle.
        g.Text("醋", 0, -72, 56, Ink.Hex("#FFE9B0"), Align.Centre, Fonts.Brush);
    }

    static void JarHouse(SKCanvas g, int seed)
    {
        Props.Shadow(g, 124, 26, 8, 0, .42f);
        // Left unsealed because the roof takes the place of the cloth. The rim is at y -222 and
        // the thatch is placed at -212, so the roof hides the mouth.
        Jar(g, 0, 4, 100, 226, seed % 2 == 0 ? Ink.Hex("#B5714A") : Ink.Hex("#95604A"), false);
        Buildings.Thatch(g, 0, -212, 86, 52, Ink.Hex("#C9A05A"), 3);
        g.Shape("M8 4V-56Q34 -92 60 -56V4Z", Ink.Hex("#5A3426"), 3.6f, 0);
        g.Shape("M14 4V-52Q34 -80 54 -52V4Z", Ink.Hex("#9A5A34"), 2.6f, 3);
        g.Dot(46, -26, 3, 3, Ink.GoldHigh);
        // The window is built from outside in: dark frame, glow, then the cross bars, which are 38
        // long to match the glow's diameter.
        g.Oval(-36, -118, 24, 24, Ink.Hex("#5A3426"), 3.4f, 0);
        g.Dot(-36, -118, 19, 19, Ink.Hex("#FFD27A"));
        g.Line("M-36 -137V-99M-55 -118H-17", Ink.Hex("#5A3426"), 3.4f);
        g.Shape("M-66 -86H-6V-78H-66Z", Ink.Hex("#8A5A3A"), 2.6f, 1);
        // The plants reach 2 below the top of the box and are painted after it, so they seem to
        // grow out of it.
        for (int i = 0; i < 3; i++) g.Oval(-54 + i * 18, -91, 8, 7, Ink.Hex(i == 1 ? "#E08A7A" : "#8FA95C"), 2, 2);
        g.Band("M62 -150H92V-190", Ink.Hex("#6E5A50"), 9);
        Props.Steam(g, 92, -196, 50, .5f);
        g.Band("M-98 4L-74 -66", Ink.Hex("#C9A05A"), 5);
        g.Band("M-82 6L-58 -64", Ink.Hex("#C9A05A"), 5);
        // Rungs move 5 to the right for every 14 up, close to the rails' slope of 24 in 70.
        // Counting starts at 1, since rung 0 would lie on the ground.
        for (int i = 1; i < 5; i++) g.Line($"M{-94 + i * 5} {-i * 14}h15", Ink.Hex("#C9A05A"), 4);
    }

    static void Kiln(SKCanvas g)
    {
        Props.Shadow(g, 122, 22, 6, 0, .42f);
        // The chimney is drawn before the dome, whose outline near x 79 is at about y -85. That
        // hides the chimney's foot at -60 to -70.
        g.Shape("M60 -70L66 -166H98L104 -60Z", Ink.Hex("#A25E42"), 3.4f, 5);
        Props.Steam(g, 82, -172, 80, .6f, Ink.Hex("#9A7A74"));
        using var dome = ((PathData)"M-106 6Q-104 -112 0 -114T106 6Z").ToPath();
        g.Shape(dome, Ink.Hex("#C27A52"), 3.8f, 9);
        g.Inside(dome, () =>
        {
            // Each brick is only its left and bottom edge; the neighbours supply the rest. Odd
            // rows shift by 12, half the spacing of 24, for a running bond, and the dome cuts off
            // what sticks out.
            for (int r = 0; r < 8; r++) for (int c = 0; c < 10; c++)
                g.Line($"M{-106 + c * 24 + r % 2 * 12} {-110 + r * 15}v13h22", Ink.Hex("#8A4A34").Alpha(.8f), 2);
        });
        g.Shape("M-34 6V-26Q0 -70 34 -26V6Z", Ink.Hex("#3A1E1A"), 3.4f, 0);
        g.Fill("M-25 6Q-28 -24 -8 -40Q-4 -22 6 -30Q26 -14 24 6Z", Ink.Hex("#FF8A34"));
        g.Fill("M-12 6Q-12 -12 0 -22Q14 -8 12 6Z", Ink.Hex("#FFE08A"));
    }

    static void Sorghum(SKCanvas g, int seed)
    {
        // Seeded so that a plant keeps its shape on each redraw. Every stalk takes two numbers,
        // height then lean, and swapping them would change all plants.
        var r = new Random(seed);
        Props.Shadow(g, 34, 8);
        for (int i = 0; i < 9; i++)
        {
            float x = -30 + i * 7.4f, h = r.Between(74, 112), lean = r.Between(-8, 12);
            g.Brush($"M{x} 4Q{x} {-h * .5f} {x + lean} {-h}", 5, Ink.Hex("#9A9448"), .9f, .4f);
            // The leaf's foot moves with part of the lean, so it stays near the bent stalk.
            g.Brush($"M{x + lean * .3f} {-h * .4f}Q{x + 14} {-h * .62f} {x + 22} {-h * .36f}", 5, Ink.Hex("#A8A24E"), .6f, 0);
            // The seed head's centre is 8 above the tip and its half height is 14, so it covers
            // the last 6 of the stalk.
            g.Oval(x + lean, -h - 8, 6, 14, Ink.Hex(i % 2 == 0 ? "#B23A26" : "#8E2E26"), 2.4f, 2);
        }
    }

    static void SorghumLine(SKCanvas g, int seed)
    {
        Props.Shadow(g, 92, 8);
        foreach (float x in (float[])[-88, 88]) g.Shape($"M{x - 4} 4V-116h8V4Z", Ink.Hex("#7A5238"), 2.8f, 1.5f);
        g.Band("M-92 -108H92", Ink.Hex("#9A6E48"), 4);
        for (int i = 0; i < 13; i++)
        {
            // The remainder gives 13 different lengths between 40 and 55, which looks irregular
            // without random numbers.
            float x = -76 + i * 12.6f, l = 40 + i * 7 % 16;
            g.Brush($"M{x} -106q3 {l * .5f} 0 {l}", 12, Ink.Hex((i % 3) switch { 0 => "#D0543A", 1 => "#A8322A", _ => "#BC4430" }), .4f, .7f);
        }
    }

    /// <summary>A huge jar that lies on its side, with a man living in it.</summary>
    static void FallenJar(SKCanvas g)
    {
        Props.Shadow(g, 150, 24, 6, 2, .42f);
        // The spill goes down before the jar, so the jar's mouth lies over it.
        g.Fill("M-190 6Q-150 -14 -96 -6T-20 10Q-80 30 -140 22T-190 6Z", Ink.Hex("#8A4A22").Alpha(.8f), 2);
        // The foot is passed as y 106 so that the jar turns around a point near its middle.
        // Turning by -86 swings the mouth to the left, to about x -80, where the dark opening is
        // painted next.
        g.At(10, -72, () => Jar(g, 0, 106, 78, 196, Clay.Dark(.1f), false), turn: -86);
        g.Oval(-98, -70, 22, 52, Ink.Hex("#4A281E"), 4, 0);
        g.Oval(-96, -66, 13, 38, Ink.Hex("#FFC46A"), 0, 0);
        g.Line("M-98 -118Q-60 -128 -40 -150", Ink.Hex("#C9A05A"), 3);
        g.Shape("M-92 -120h22l2 30q-12 6 -25 0Z", Ink.Hex("#7FA6B8"), 2.6f, 2);
        g.Shape("M-66 -126h18l2 24q-10 5 -21 0Z", Ink.Hex("#EFE3C8"), 2.6f, 2);
    }

    static void Vat(SKCanvas g)
    {
        Props.Shadow(g, 84, 18, 5, 2, .4f);
        g.Shape("M-70 -70Q-86 -20 -48 6Q0 16 48 6Q86 -20 70 -70Z", Ink.Hex("#8A5238"), 3.6f, 8);
        g.Band("M-78 -38Q0 -22 78 -38", Ink.Hex("#C9A05A"), 5);
        // Rim, liquid and ripple are stacked in that order, with the liquid 12 narrower on each
        // side so that a lip remains. The rim also covers the straight top edge of the body.
        g.Oval(0, -70, 72, 20, Ink.Hex("#B8795A"), 3.6f, 0);
        g.Dot(0, -69, 60, 14, Ink.Hex("#5E2A1C"));
        g.Line("M-34 -70q16 -7 30 0t26 -2", Ink.Hex("#D39A54"), 3);
        // Black at 9 under wood at 6 leaves an outline of 1.5 on each side of the paddle.
        g.Line("M14 -66L66 -168", Ink.Black, 9);
        g.Line("M14 -66L66 -168", Ink.Hex("#C9A06A"), 6);
        Props.Steam(g, -16, -80, 62, .5f);
    }

    static void Shards(SKCanvas g, int seed)
    {
        // Positions come from arithmetic on index and seed: shard 2 with seed 1 gets (22 + 3) % 24
        // - 12 = -11. The lambda reads the loop's i, so it has to run before the next step.
        for (int i = 0; i < 7; i++)
            g.At(-42 + i * 14, (i * 11 + seed * 3) % 24 - 12,
                () => g.Shape("M-10 4Q-8 -8 4 -8L10 -1L1 6Z", i % 2 == 0 ? Clay : Clay.Dark(.3f), 2.4f, 1), turn: i * 67 + seed * 20);
    }

    /// <summary>Stairs down to a cool cellar with the oldest jars.</summary>
    static void Cellar(SKCanvas g)
    {
        Props.Shadow(g, 116, 20, 5, 2, .42f);
        using var mound = ((PathData)"M-108 6Q-100 -74 -40 -92H40Q100 -74 108 6Z").ToPath();
        g.Shape(mound, Ink.Hex("#B98A5A"), 3.6f, 7);
        g.Inside(mound, () =>
        {
            // Grass tufts are spread evenly in x and scattered in height by the remainder, within
            // 56 units.
            for (int i = 0; i < 16; i++)
                g.Brush($"M{-100 + i * 13} {-20 - i * 23 % 56}q4 -9 9 -12", 4, Ink.Hex(i % 2 == 0 ? "#8E8A40" : "#A8A24E"), .8f, .1f);
        });
        g.Shape("M-48 8V-46Q0 -92 48 -46V8Z", Ink.Hex("#A25E42"), 3.4f, 3);
        g.Shape("M-34 8V-40Q0 -74 34 -40V8Z", Ink.Hex("#3A1E1A"), 3, 0);
        // Each step is 9 higher, 8 narrower and darker than the one before. From 60 wide to 36
        // they stay centred on x 0, and the narrowing makes them seem to lead down into the dark.
        for (int i = 0; i < 4; i++) g.Shape($"M{-30 + i * 4} {8 - i * 9}v-9h{60 - i * 8}v9Z", Ink.Hex("#C9A27A").Dark(i * .2f), 2.2f, 0);
        Props.Lantern(g, -62, -50, 1);
        Jar(g, 72, 10, 15, 32, Clay);
        g.Shape("M-22 -104H22V-72H-22Z", Ink.Hex("#5A3426"), 3, 2);
        g.Text("窖", 0, -79, 26, Ink.Hex("#FFE9B0"), Align.Centre, Fonts.Brush);
    }
}
