/*
 * Sets out a snowy region and draws its round hills, its bath house and its oversized kitchen
 * things. Things ties names to drawing delegates that run when they are given a canvas, and a seed
 * makes copies of one landmark differ. Bitten starts from a finished Dumpling and paints the way
 * in on top of it. The stairs come from ShaiShuPo, while HerbBed and OreSeam are lent to the
 * desert region, so changes to these reach beyond this one.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>汤圆岭: snowy hills as round as dumplings, with hot springs.</summary>
static class TangYuanLing
{
    static readonly Buildings.Style Bath = new(Ink.Hex("#6E5648"), Ink.Hex("#8A5A3E"), Ink.Hex("#E8D6B4"), true);
    static readonly SKColor Snow = Ink.Hex("#FBFAF4");

    /// <summary>
    /// The names in Horizon are keys of Things as well and must be kept in step. The plum and cedar
    /// colours stand both in Wild and in Things, so wild and placed plants match while both are
    /// changed together.
    /// </summary>
    public static readonly Region Region = new(111022, "TangYuanLing", "汤圆岭",
        new("#B9C8D4", "#DCE4E8", "#F8F8F2", "#C4B8A8", "#7FB4CC", "#CBE6EA") { Slab = Ink.Hex("#A8A8A4"), Waves = .03f })
    {
        Open = Footing.Snow,
        Path = Footing.Snow,
        Wild = [(g, n) => Plants.Blossom(g, n, Ink.Hex("#D8453F")), (g, n) => Plants.Cedar(g, n, Ink.Hex("#5E827A"), true),
            (g, n) => Props.Rock(g, n, Ink.Hex("#A0A6AA"), true)],
        Density = .26f,
        Tufts = Ink.Hex("#B4BEC0"),
        Light = Ink.Hex("#FFF4D4"),
        Shade = Ink.Hex("#5A7EB0"),
        Cliff = Ink.Hex("#C4D0DA"),
        Sky = new("#8CC4EC", "#FDF6E4", "#A9C0D4"),
        Air = (30, (g, _) => g.Dot(0, 0, 3, 3, SKColors.White.Alpha(.9f))),
        Far = Skyline.Domes,
        Horizon = ["red-plum", "bath-house", "dumpling", "dumpling", "red-plum"],
        Things = new()
        {
            ["dumpling"] = new(Dumpling),
            ["bath-house"] = new((g, _) =>
            {
                // The house goes first, then the door curtain with its character, and the steam
                // last so that it drifts in front of the roof.
                Buildings.House(g, 3, Bath);
                g.Shape("M-26 -54H34V-22L20 -30L4 -22L-12 -30L-26 -22Z", Ink.Hex("#3F6F9A"), 3, 2);
                g.Text("汤", 4, -30, 26, Ink.White, Align.Centre, Fonts.Brush);
                Props.Steam(g, 60, -130, 80, .7f);
            })
            { Lamps = Buildings.Lights(3) },
            ["red-plum"] = new((g, n) => Plants.Blossom(g, n, Ink.Hex("#D8453F"))) { Common = true },
            ["steam"] = new((g, _) => Props.Steam(g, 0, 0, 110, .75f)) { Solid = false },
            ["towel-tree"] = new(Towels),
            ["wet-stones"] = new((g, n) => Props.Rock(g, n, Ink.Hex("#7E868C"), true)) { Common = true },
            ["cedar"] = new((g, n) => Plants.Cedar(g, n, Ink.Hex("#5E827A"), true)) { Common = true },
            ["steps"] = new((g, _) => ShaiShuPo.Steps(g, Ink.Hex("#C4CCD2"))) { Flat = true, Opens = true, Floor = Footing.Stone },
            ["great-steamer"] = new((g, _) => Steamer(g)),
            ["ladle"] = new((g, _) => Ladle(g)) { Flat = true, Opens = true },
            ["snowman"] = new(Snowman),
            ["bitten-dumpling"] = new((g, _) => Bitten(g)),
            ["footprints"] = new(Footprints) { Flat = true },
            ["herb-bed"] = new((g, n) => HerbBed(g, n, Ink.Hex("#8E9AA4"), Ink.Hex("#6E8A5E"))) { Flat = true },
            ["ore-seam"] = new((g, n) => OreSeam(g, n, Ink.Hex("#8E9AA8"), Ink.Hex("#BFE4F4"))) { Flat = true },
        },
    };

    static void Dumpling(SKCanvas g, int seed)
    {
        Props.Shadow(g, 172, 30, 12, -4, .34f);
        // The seed gives a height of 168, 186 or 204, while the width stays the same. The outline
        // peaks at 1.03 h, halfway between its shoulders at .96 h and its control point at 1.1 h,
        // and that is where the sprout of even seeds begins.
        float h = 168 + seed % 3 * 18;
        using var hill = ((PathData)$"M-160 4Q-166 {-h * .72f} -66 {-h * .96f}Q0 {-h * 1.1f} 66 {-h * .96f}Q166 {-h * .72f} 160 4Q0 34 -160 4Z").ToPath();
        // The outline is stroked before the fill, so the snow covers its inner half and leaves a
        // line about 2.2 wide outside.
        using (var ink = Brushwork.Pen(Ink.Hex("#6E86A0"), 4.4f)) g.DrawPath(hill, ink);
        // The first two stops share one colour, which keeps the snow plain up to .4; the blue
        // shading sets in after that.
        using (var snow = Brushwork.Blend(new(-100, -h, 120, 30), [Snow, Snow, Ink.Hex("#C9DAEA"), Ink.Hex("#93AECB")], [0, .4f, .72f, 1],
            slanted: true)) g.DrawPath(hill, snow);
        g.Brush($"M-110 {-h * .66f}Q-70 {-h * .94f} -8 {-h * .98f}", 16, SKColors.White, .3f, 0);
        g.Brush("M-120 -16Q-40 10 40 4", 7, Ink.Hex("#A9C0D8").Alpha(.8f), .3f, 0);
        // a sprout on top
        if (seed % 2 == 0) g.Brush($"M10 {-h * 1.03f}q12 -16 -2 -26", 8, Ink.Hex("#7A9A5E"), .9f, .1f);
        Props.Steam(g, -20, -h * .96f, 80, .5f);
    }

    static void Towels(SKCanvas g, int seed)
    {
        Plants.Bare(g, seed, Ink.Hex("#5F4F48"));
        string[] cloth = ["#F4F0E6", "#8FB8D8", "#E8A09A"];
        // The third number is an index into cloth. The spots are fixed, although the tree under
        // them is drawn from the seed.
        foreach (var (x, y, i) in ((float, float, int)[])[(-46, -74, 0), (42, -92, 1), (-24, -106, 2),
            (24, -112, 0)]) g.Shape($"M{x - 11} {y}h22l2 34q-12 5 -25 0Z", Ink.Hex(cloth[i]), 2.8f, 3);
    }

    /// <summary>A bamboo steamer as high as a house.</summary>
    static void Steamer(SKCanvas g)
    {
        var bamboo = Ink.Hex("#D9AE6C");
        Props.Shadow(g, 150, 26, 6, 0, .4f);
        g.Shape("M-136 8L-120 -76H120L136 8Z", Ink.Hex("#9A8E86"), 3.8f, 6);
        const string Hollow = "M-92 8V-34Q-86 -66 -40 -68H40Q86 -66 92 -34V8Z";
        // The same outline paints the dark hollow and bounds the glow and the figures, so the fire
        // does not spill over the stove.
        g.Shape(Hollow, Ink.Hex("#3A2420"), 3, 0);
        g.Inside(Hollow, () => { g.Glow(0, -20, 120, Ink.Hex("#FF9A3C").Alpha(.8f)); g.At(0, 1, () => SpecialThings.Cradles(g), .57f); });
        // What follows is raised by 36: the lowest basket's base at -40 lands at -76, the stove's
        // top edge. Anything that stands on the ground has to be drawn before this line.
        g.Translate(0, -36);
        for (int i = 0; i < 4; i++)
        {
            float y = -40 - i * 50, w = 128 - i * 5;
            g.Shape($"M{-w} {y}V{y - 46}Q0 {y - 30} {w} {y - 46}V{y}Q0 {y + 18} {-w} {y}Z", i % 2 == 0 ? bamboo : bamboo.Light(.14f), 3.6f, 7);
            // The slats follow the basket's curved rims, which sag in the middle. At x 0 a slat
            // runs from y - 28 to y + 8, and at x 116 from about y - 35 to y.
            for (float x = -w + 12; x < w; x += 17)
                g.Line($"M{x} {y - 36 + MathF.Abs(x) * -.06f + 8}V{y + 8 - MathF.Abs(x) * .07f}", bamboo.Dark(.3f), 2);
            g.Band($"M{-w} {y - 12}Q0 {y + 4} {w} {y - 12}", bamboo.Dark(.24f), 6);
        }
        g.Shape("M-116 -234Q-104 -282 0 -288T116 -234Q0 -214 -116 -234Z", bamboo.Light(.2f), 3.8f, 7);
        for (int i = -3; i <= 3; i++)
            g.Line($"M{i * 13} -284Q{i * 25} -264 {i * 31} {-228 + MathF.Abs(i) * -1.6f}", bamboo.Dark(.24f), 2.2f);
        g.Oval(0, -292, 16, 11, bamboo.Dark(.1f), 3.2f, 3);
        // The label crosses the joint between the second and third baskets, so it has to wait
        // until both are drawn.
        g.Shape("M-36 -150H36V-98H-36Z", Ink.Cinnabar, 3, 3);
        g.Text("蒸", 0, -108, 42, Ink.White, Align.Centre, Fonts.Brush);
        foreach (int e in (int[])[-1, 1]) Props.Steam(g, e * 104, -226, 84, .7f);
    }

    /// <summary>A huge ladle on the ground. People can walk up its handle.</summary>
    static void Ladle(SKCanvas g)
    {
        var wood = Ink.Hex("#B98454");
        g.Fill("M-30 20V-300H44V20Z", Ink.Hex("#2E5A70").Alpha(.3f), 8);
        g.Fill("M-138 -370a150 92 0 1 0 300 0a150 92 0 1 0 -300 0Z", Ink.Hex("#2E5A70").Alpha(.3f), 9);
        g.Shape("M-34 26Q0 40 34 26L28 -296H-28Z", wood, 3.8f, 6);
        // The bowl is drawn after the handle and overlaps its top by 8, which hides the join.
        g.Oval(0, -380, 148, 92, wood, 4.4f, 9);
        g.Oval(0, -376, 120, 70, wood.Light(.26f), 3, 5);
        // Multiplication and % run from left to right, so this is (i * 11) % 34. The grain marks
        // start at x -18, -7, 4, 15, -8, 3, 14 and -9, scattered but well inside the handle's
        // edges at 28.
        for (int i = 0; i < 8; i++) g.Brush($"M{-18 + i * 11 % 34} {-4 - i * 35}q4 -14 0 -30", 3, wood.Dark(.4f), .7f, 0);
        g.Line("M-82 -392Q0 -430 82 -392M-60 -356Q0 -380 60 -356", wood.Dark(.18f), 3);
        g.Dot(0, 12, 8, 6, Ink.Hex("#4A342A"));
    }

    /// <summary>A dumpling hill with a bite taken out of it, which is the way inside.</summary>
    static void Bitten(SKCanvas g)
    {
        // Seed 3 gives the lowest hill, 168, without a sprout. The bite below has fixed
        // coordinates made for this hill, so another seed would change the hill but not the hole.
        Dumpling(g, 3);
        // Three nested shapes, each darker than the last, lead from the dough through the filling
        // to the opening.
        g.Shape("M-74 14Q-92 -30 -66 -52Q-62 -84 -30 -84Q-14 -112 14 -94Q44 -100 52 -70Q82 -56 72 -24Q84 0 74 14Q0 30 -74 14Z",
            Ink.Hex("#EADFCB"), 3.6f, 0);
        g.Shape("M-56 16Q-70 -20 -48 -38Q-42 -66 -18 -66Q0 -86 18 -70Q40 -70 42 -48Q62 -34 54 16Q0 28 -56 16Z", Ink.Hex("#3A2A30"), 3, 0);
        g.Fill("M-30 18Q-36 -18 0 -26Q36 -18 32 18Z", Ink.Hex("#15101A"));
        foreach (var (x, y) in ((float, float)[])[(-44, -10), (-34, -40), (6, -60), (34, -36), (44, -4)])
            g.Dot(x, y, 4, 3, Ink.Hex("#7A6470"));
        g.Shape("M-40 22q10 -12 24 -2t30 -2t26 6q-40 12 -80 -2Z", Ink.Hex("#3A2A30"), 2.6f, 2);
    }

    /// <summary>Footprints of two children side by side.</summary>
    static void Footprints(SKCanvas g, int seed)
    {
        var dent = Ink.Hex("#7E9CBC").Alpha(.75f);
        for (int i = 0; i < 9; i++)
            foreach (int e in (int[])[-1, 1])
            {
                // e is the child and i the step. side flips with each step, which puts left and
                // right feet in turn, and e mirrors it. For i = 0 and e = 1, side is 7 and x is
                // 8.5; for e = -1 they are -7 and -8.5. The sine takes no e, so both tracks wander
                // together.
                float side = (i % 2 == 0 ? 7 : -7) * e, x = i * 26 + e * 5 + side * .5f,
                    y = -i * 9 + e * 19 + side + MathF.Sin(i * .7f + seed) * 6;
                g.Dot(x, y, 7, 4, dent);
                g.Dot(x - 8, y + 2, 3.6f, 3, dent);
            }
    }

    static void Snowman(SKCanvas g, int seed)
    {
        Props.Shadow(g, 34, 10);
        var cloth = Ink.Hex(((string[])["#C8452F", "#3F6F9A", "#D9A441"])[seed % 3]);
        g.Oval(0, -22, 32, 28, Snow, 3.4f, 6);
        g.Oval(0, -66, 23, 21, Snow, 3.4f, 5);
        // The scarf covers the place where the head overlaps the body.
        g.Band("M-20 -50Q0 -40 20 -50", cloth, 8);
        g.Band("M10 -46l6 24", cloth, 7);
        g.Dot(-8, -69, 3, 3.6f, Ink.Black);
        g.Dot(8, -69, 3, 3.6f, Ink.Black);
        g.Shape("M-2 -63l14 5l-14 3Z", Ink.Hex("#E08A3C"), 2, 0);
        g.Brush("M-28 -34L-52 -52", 5, Ink.Hex("#5F4F48"), .9f, .3f);
        g.Brush("M28 -34L50 -44", 5, Ink.Hex("#5F4F48"), .9f, .3f);
        g.Shape("M40 -46h24l-5 13h-14Z", Ink.White, 2.6f, 2);
        g.Shape("M-22 -82Q0 -94 22 -82L20 -90Q0 -102 -20 -90Z", cloth.Light(.3f), 2.6f, 2);
    }

    /// <summary>Loose earth where herbs grow again. The herbs themselves are drawn separately.</summary>
    public static void HerbBed(SKCanvas g, int seed, SKColor earth, SKColor leaf)
    {
        g.Fill("M-46 2Q-40 -18 0 -20T46 0Q34 20 0 19T-46 2Z", earth.Dark(.24f).Alpha(.8f), 3);
        g.Fill("M-36 1Q-30 -13 0 -14T36 0Q28 14 0 13T-36 1Z", earth.Alpha(.9f), 2);
        for (int i = 0; i < 9; i++)
        {
            // Nine shoots stand on an ellipse of 42 by 17. Steps of .7 radians reach 5.6, just
            // short of a full turn, and the seed rotates the ring. The tips lean outwards in
            // proportion to x, about 6 at the far ends.
            float a = i * .7f + seed, x = MathF.Cos(a) * 42, y = MathF.Sin(a) * 17;
            g.Brush($"M{x} {y}q{x * .05f} -8 {x * .14f} -14", 4.4f, leaf.Light(i % 3 * .12f), .9f, 0);
        }
    }

    /// <summary>Cracked rock with a glint of metal in it.</summary>
    public static void OreSeam(SKCanvas g, int seed, SKColor rock, SKColor metal)
    {
        g.Fill("M-50 4Q-40 -20 4 -20T52 2Q36 22 0 21T-50 4Z", rock.Dark(.5f).Alpha(.5f), 4);
        // The third number is a stone's half-width, and its height scales with it, from .7 w above
        // the centre to .5 w below.
        foreach (var (x, y, w) in ((float, float, float)[])[(-30, 4, 17), (-4, -10, 15), (28, -2, 18), (4, 12, 16), (-22, -12, 10),
            (40, 12, 9)])
            g.Shape($"M{x - w} {y + 3}L{x - w * .6f} {y - w * .6f}L{x + w * .3f} {y - w * .7f}L{x + w} {y}L{x + w * .4f} {y + w * .5f}Z", rock, 2.8f, 3);
        g.Line("M-36 2L-18 -2L-6 -12M16 -4L32 2L44 10M-6 14L10 8", metal, 3.4f);
        // The glints keep their x and take turns at three heights: with seed 0 they are -8, -1, 6
        // and -8.
        for (int i = 0; i < 4; i++) g.Dot(-26 + i * 21, (i + seed) % 3 * 7 - 8, 2.6f, 2.6f, SKColors.White);
    }
}
