/*
 * Paints the scenery of the fog: a hanging tree, stages, a roofed walk, a half-done picture, cloud
 * ornaments, a gate and a boat. The methods are independent of one another, except that EmptyStage
 * dresses the bare Stage, and they keep no state between calls. Colours such as Wood and Cloth and
 * the puff outline come from ThingParts. The table in DreamThings wraps the methods and repeats
 * some lantern positions as lamps, so the two must be changed together. Later calls cover earlier
 * ones.
 */
using SkiaSharp;
using static Qelmarch.Art.ThingParts;

namespace Qelmarch.Art;

/// <summary>Things in the fog.</summary>
static class FogThings
{
    /// <summary>A tree that hangs from the sky, crown down.</summary>
    public static void HungTree(SKCanvas g, int seed)
    {
        Props.Shadow(g, 66, 14, 0, 0, .3f);
        // The height at which the root hangs goes by the seed: 288 for seed 0, 340 for seed 1, 314
        // for seed 2, then again from the start. Pines come only with a remainder of 2, so they
        // hang at 314.
        float up = 340 - (seed + 2) % 3 * 26;
        bool isPine = seed % 3 == 2;
        g.At(0, -up, () =>
        {
            // The plants grow upwards from their foot. Turning the y axis over makes the same
            // drawing grow down from the point at -up.
            g.Scale(1, -1);
            if (isPine) Plants.Pine(g, seed, Ink.Hex("#5E8F6A"));
            else Plants.Broadleaf(g, seed, Ink.Hex("#6EA070"));
        }, isPine ? 1.6f : 1.9f);   // pines spread wider, and are drawn smaller
        // The clouds come after the tree to hide where its trunk begins. The middle one reaches
        // about 16 below that point, since 46 * .62 is 28.5 and its centre is 12 higher.
        foreach (var (x, r) in ((float, float)[])[(-44, 36), (40, 38), (0, 46)]) g.Oval(x, -up - 12, r, r * .62f, SKColors.White, 3, 5);
    }

    /// <summary>
    /// Backdrop, folds, curtains and valance are all shades of the one cloth colour. No shadow is
    /// painted here, so the caller has to lay it down first, as EmptyStage does.
    /// </summary>
    public static void Stage(SKCanvas g, SKColor cloth)
    {
        g.Shape("M-206 8V-46H206V8Z", Wood, 4, 6);
        for (int i = 0; i < 10; i++) g.Line($"M{-184 + i * 41} -42V4", Wood.Dark(.5f), 2.6f);
        g.Shape("M-178 -46V-208H178V-46Z", cloth.Dark(.4f), 3.6f, 0);
        for (int i = 0; i < 13; i++)
            g.Brush($"M{-170 + i * 28} -206Q{-164 + i * 28} -120 {-170 + i * 28} -48", 9, cloth.Dark(.2f), .9f, .7f);
        // The factor e mirrors curtain and post. The post follows its curtain so that it stands
        // before the outer edge.
        foreach (int e in (int[])[-1, 1])
        {
            g.Shape($"M{e * 176} -208Q{e * 120} -150 {e * 150} -46H{e * 178}Z", cloth, 3.6f, 4);
            Buildings.Post(g, e * 190, -42, -212, Ink.Hex("#A83A2C"), 15);
        }
        // The valance hides the tops of the curtains at -208, so it has to come after them, and
        // the fringe hangs from its lower edge at -180.
        g.Shape("M-186 -180H186V-214H-186Z", cloth.Light(.1f), 3.6f, 3);
        for (int i = 0; i < 12; i++) g.Line($"M{-170 + i * 31} -180v12", Gold, 4);
        Buildings.Roof(g, 0, -206, 246, 74, new(Ink.Hex("#4A5A72"), Ink.Hex("#A83A2C"), Ink.White));
        foreach (float x in (float[])[-190, 190]) Props.Lantern(g, x, -202, 1.1f);
    }

    /// <summary>An empty stage, on which two robes act without people in them.</summary>
    public static void EmptyStage(SKCanvas g)
    {
        Props.Shadow(g, 236, 30, 6, 2, .42f);
        Stage(g, Cloth);
        // The second robe has e = -1 and is drawn mirrored, so the long sleeves reach for each
        // other: one ends at -80 + 76 = -4, the other at 74 - 76 = -2.
        foreach (var (x, robe, e) in ((float, string, int)[])[(-80, "#F5F0E4", 1), (74, "#5E8FA8", -1)]) g.At(x, -50, () =>
        {
            g.Shape("M-30 -4Q-24 -60 -18 -90Q0 -98 18 -90Q24 -60 32 -4Q0 6 -30 -4Z", Ink.Hex(robe), 3.4f, 5);
            g.Band("M-20 -52H20", Gold, 6);
            g.Shape("M14 -88L62 -116L76 -72L64 -44Q54 -80 20 -66Z", Ink.Hex(robe).Light(.2f), 3.2f, 4);
            g.Shape("M-14 -88L-46 -62L-40 -36L-16 -60Z", Ink.Hex(robe), 3.2f, 3);
            // The hat's lower edge is at -118 and the collar lies at about -94. Nothing is painted
            // in between, and this gap is what shows that nobody wears the robe.
            g.Shape("M-24 -118Q-20 -142 0 -144T24 -118Q0 -126 -24 -118Z", Ink.Black, 3.2f, 2);
            g.Oval(-26, -130, 6, 6, Gold, 2.4f, 1);
            g.Oval(26, -130, 6, 6, Gold, 2.4f, 1);
        }, 1, 0, e < 0);
        g.Shape("M-40 -218H40V-256H-40Z", Ink.Hex("#2E2622"), 3.4f, 2);
        g.Text("戏", 0, -224, 36, Ink.GoldHigh, Align.Centre, Fonts.Brush);
    }

    /// <summary>One bay of a roofed walk, 240 wide. The last one breaks off.</summary>
    public static void Gallery(SKCanvas g, bool end)
    {
        // A whole bay runs from -120 to 120, so bays set 240 apart join up. The broken one keeps
        // its left side, where it meets its neighbour, and its floor stops at 40.
        float to = end ? 40 : 120;
        Props.Shadow(g, end ? 100 : 130, 18, end ? -30 : 0, 4, .36f);
        var red = Ink.Hex("#A8503C");
        g.Shape($"M-120 10V-14H{to}L{to - (end ? 22 : 0)} 10Z", Ink.Hex("#C4BCA8"), 3.6f, 3);
        g.Fill($"M-120 -14V-150H{to - 10}V-14Z", Ink.Hex("#8A6A5A").Alpha(.5f));
        g.Shape($"M-120 -66H{to}V-58H-120Z", red, 2.8f, 1);
        for (int i = 0; i < (end ? 6 : 10); i++) g.Line($"M{-112 + i * 24} -60V-18", red, 5);
        g.Shape($"M-120 -24H{to}V-16H-120Z", red, 2.8f, 1);
        Buildings.Post(g, -112, 2, -152, red, 14);
        if (!end) Buildings.Post(g, 112, 2, -152, red, 14);
        var tile = Ink.Hex("#5E6E86");
        // The roof juts out past the floor, by 2 on a whole bay and by 22 on the broken one. There
        // the right edge also slants, from 62 at the eaves to 26 at the ridge.
        float edge = end ? 62 : 122;
        g.Shape($"M-122 -138H{edge}L{edge - (end ? 36 : 0)} -206H-122Z", tile, 3.8f, 0);
        // The grooves stop 24 short of the eaves' end. On a whole bay the last is at 92, on the
        // broken one at 27, about where the slanted edge meets the ridge.
        for (float x = -116; x < edge - 24; x += 13)
        {
            g.Line($"M{x} -204V-142", tile.Dark(.5f), 3);
            g.Line($"M{x - 3} -204V-142", tile.Light(.4f), 2);
        }
        g.Band($"M-122 -206H{edge - (end ? 36 : 0)}", tile.Dark(.2f), 11);
        // A whole bay is finished with its lantern. What follows is only wreckage: split rails
        // from the broken end and three tiles, each lower than the one before.
        if (!end)
        {
            Props.Lantern(g, 0, -136, 1);
            return;
        }
        g.Line("M40 -62L88 -52M40 -20L74 -2M30 -12L66 14", red, 7);
        g.At(92, -98, () => g.Shape("M-14 -7H14V7H-14Z", tile, 3, 2), turn: 32);
        g.At(116, -52, () => g.Shape("M-14 -7H14V7H-14Z", tile, 3, 2), turn: 76);
        g.At(98, -8, () => g.Shape("M-14 -7H14V7H-14Z", tile, 3, 2), turn: 12);
    }

    /// <summary>A painted view on a frame, of which only half is finished.</summary>
    public static void HalfView(SKCanvas g)
    {
        Props.Shadow(g, 270, 26, 8, 2, .4f);
        foreach (float x in (float[])[-226, 226]) g.Shape($"M{x - 10} 8V-346h20V8Z", Wood, 3.8f, 4);
        // The path is both the outline and the clip, so the layers may run past the canvas on the
        // left and at the bottom without showing there.
        using var canvas = ((PathData)"M-250 -62V-330H250V-62Z").ToPath();
        g.Shape(canvas, Ink.Hex("#FBF4E4"), 4.4f, 0);
        g.Inside(canvas, () =>
        {
            // The zigzag on the right, between x 4 and 30, is the border of the finished half. The
            // later layers end near it too, and beyond it there are only thin ink lines.
            g.Fill("M-256 -336H14L30 -286L6 -236L26 -186L4 -136L20 -56H-256Z", Ink.Hex("#BFD6D8"));
            g.Oval(-52, -284, 24, 24, Cloth, 3, 0);
            g.Shape("M-256 -156L-196 -262L-146 -206L-92 -290L-36 -206L6 -236L24 -190L8 -150H-256Z", Ink.Hex("#6E8E7E"), 3.2f, 5);
            g.Shape("M-256 -146L-214 -190L-160 -164L-120 -184L-60 -150L12 -160L6 -132H-256Z", Ink.Hex("#4E6E5E"), 3, 4);
            g.Fill("M-256 -134H6L14 -96L20 -56H-256Z", Ink.Hex("#7FB0BC"));
            // The remainder is taken before the addition, so 71 * i wraps at 200 and scatters the
            // ripples: the first four start at -238, -167, -96 and -225. None goes past x = -32,
            // which keeps them on the painted water.
            for (int i = 0; i < 9; i++) g.Line($"M{-238 + i * 71 % 200} {-122 + i * 6}h38", SKColors.White, 3);
            g.Shape("M-110 -92Q-78 -74 -40 -94L-50 -76H-98Z", Wood, 2.8f, 2);
            g.Line("M-76 -84V-128", Ink.Black, 3);
            g.Shape("M-73 -126L-44 -98H-73Z", Ink.White, 2.6f, 1);
            g.Line("M26 -190L66 -244L108 -190L158 -276L214 -196L256 -222M12 -134H256M40 -112h46M120 -92h60M196 -110h40", Ink.Soft, 2.6f);
            g.Line("M150 -140V-196M186 -140V-196M140 -196H196L168 -222Z", Ink.Soft, 2.4f);
            g.Text("这边另付", 136, -284, 31, Ink.Soft, Align.Centre, Fonts.Brush);
        });
        // The bars follow the picture because they cover its upper and lower edges. The paint pots
        // stand on the lower bar, whose top is at -68.
        g.Shape("M-262 -324H262V-344H-262Z", Wood.Light(.15f), 3.6f, 3);
        g.Shape("M-262 -50H262V-68H-262Z", Wood.Light(.15f), 3.6f, 3);
        foreach (var (x, paint) in ((float, string)[])[(-150, "#6E8E7E"), (-112, "#7FB0BC"), (-20, "#B8452F")])
        {
            g.Shape($"M{x - 15} -68L{x - 12} -94H{x + 12}L{x + 15} -68Z", Iron.Light(.3f), 2.8f, 2);
            g.Oval(x, -94, 12, 4, Ink.Hex(paint), 2.4f, 0);
        }
        g.Band("M58 6L92 -226M112 6L146 -226", Wood.Dark(.1f), 7);
        // The rungs follow the slant of the ladder: its rails move 34 sideways over a height of
        // 232, which makes about 5.4 for each 37 climbed. The length of 54 is the distance between
        // the rails.
        for (int i = 0; i < 6; i++) g.Band($"M{62 + i * 5.4f} {-24 - i * 37}h54", Wood.Dark(.1f), 6);
    }

    public static void CloudDisc(SKCanvas g)
    {
        var stone = Ink.Hex("#C9B68A");
        // The same oval, darker and 22 lower, shows beneath the disc as its thickness.
        g.Oval(0, 22, 470, 252, stone.Dark(.5f), 5, 0);
        g.Oval(0, 0, 470, 252, stone.Light(.2f), 5, 0);
        g.Oval(0, 0, 436, 230, stone.Dark(.3f), 3.4f, 0);
        g.Oval(0, 0, 420, 220, stone, 3.4f, 0);
        g.Oval(0, 0, 236, 124, stone.Dark(.3f), 3.4f, 0);
        g.Oval(0, 0, 222, 116, stone.Light(.55f), 3.4f, 0);
        // Twelve clouds at steps of .5236, a twelfth of a full turn in radians. The radii 328 and
        // 172 lie halfway between the inner ring's 236 and 124 and the outer ring's 420 and 220.
        for (int i = 0; i < 12; i++) g.At(MathF.Cos(i * .5236f) * 328, MathF.Sin(i * .5236f) * 172,
            () => g.Line("M-44 10Q-44 -12 -22 -12Q-4 -12 -6 4Q-10 12 -18 6M-8 -4Q4 -26 26 -18Q44 -8 34 8Q26 14 22 6M-44 14H44",
            stone.Dark(.55f), 4.4f), .86f);
    }

    public static void CloudHeart(SKCanvas g)
    {
        Props.Shadow(g, 92, 20, 0, 2, .36f);
        var white = SKColors.White;
        g.Shape("M-70 8L-54 -34H54L70 8Z", Ink.Hex("#F4E4B4"), 4, 5);
        g.Shape("M-44 -34L-30 -62H30L44 -34Z", Ink.Hex("#E8CC84"), 4, 4);
        g.Glow(0, -176, 190, Ink.Hex("#FFE08A").Alpha(.8f));
        // Two wide puffs at the top and ever smaller ones towards the bottom give the heart its
        // form. The glow is painted before it, so it shines only around the edge.
        using var cloud = Puffs(.92f, (-46, -196, 58), (48, -196, 58), (0, -166, 62), (-22, -136, 44), (24, -134, 42), (0, -106, 28));
        g.Shape(cloud, white, 5, 12);
        g.Line("M-70 -190Q-70 -224 -40 -222Q-14 -218 -18 -194Q-26 -180 -38 -190M18 -190Q20 -222 48 -220Q74 -214 68 -188M-22 -140Q0 -116 24 -142",
            Ink.Hex("#D8A83A"), 6);
    }

    /// <summary>A gate with three bays and the word 雾.</summary>
    public static void FogGate(SKCanvas g)
    {
        Props.Shadow(g, 250, 24, 6, 2, .4f);
        var red = Ink.Hex("#8A4A3C");
        foreach (float x in (float[])[-214, -92, 92, 214])
        {
            // The minus sign stands in the path text, so the chosen height must be a positive
            // number. The outer posts end at -196 and the inner ones at -262, which makes the
            // middle bay the highest.
            g.Shape($"M{x - 14} 6V-{(MathF.Abs(x) > 100 ? 196 : 262)}h28V6Z", red, 4, 5);
            g.Shape($"M{x - 24} 10v-34h48v34Z", Ink.Hex("#B8B2A4"), 3.6f, 4);
        }
        g.Shape("M-236 -150H236V-176H-236Z", red.Light(.1f), 3.8f, 4);
        g.Shape("M-110 -212H110V-234H-110Z", red.Light(.1f), 3.8f, 4);
        g.Shape("M-66 -140V-214H66V-140Z", Ink.Hex("#2E3A4E"), 4, 3);
        g.Text("雾", 0, -152, 68, Ink.White, Align.Centre, Fonts.Brush);
        var s = new Buildings.Style(Ink.Hex("#4E6A86"), red, Ink.White);
        foreach (float x in (float[])[-164, 164])
        {
            Buildings.Roof(g, x, -190, 108, 44, s);
            // The factor 1.16 takes the lantern from the middle of the side roof to about 190, the
            // x given for the gate's lamps in the table.
            Props.Lantern(g, x * 1.16f, -160, 1.2f);
        }
        Buildings.Roof(g, 0, -254, 150, 58, s);
    }

    /// <summary>A ferry with a lit lamp and a kettle, but no passenger.</summary>
    public static void LastBoat(SKCanvas g)
    {
        // A soft dark patch on the water takes the place of a ground shadow.
        g.Fill("M-250 24Q0 60 260 20Q150 70 0 70T-250 24Z", Ink.Hex("#3A4A58").Alpha(.3f), 8);
        var hull = Ink.Hex("#6E5A4A");
        g.Shape("M-262 -44Q-130 -8 0 -8T262 -50Q230 34 130 42H-130Q-230 36 -262 -44Z", hull, 4.6f, 9);
        g.Line("M-226 -12Q0 24 230 -16M-196 12Q0 40 200 8", hull.Dark(.5f), 3.4f);
        g.Shape("M-112 -14Q-116 -116 0 -118T112 -14Q0 4 -112 -14Z", Ink.Hex("#B8A47A"), 4.2f, 8);
        // The seven ribs stand 32 apart at the foot and 16 at the top, symmetrical about the
        // middle, so they close in with the curve of the cabin. The doorway is painted over them.
        for (int i = 0; i < 7; i++) g.Line($"M{-96 + i * 32} -18Q{-84 + i * 28} -80 {-48 + i * 16} -112", Ink.Hex("#7A6A48"), 3);
        g.Shape("M-34 -10V-58Q0 -88 34 -58V-10Z", Ink.Hex("#2E2A30"), 3.6f, 0);
        g.Oval(0, -26, 14, 12, Iron, 3, 2);
        Props.Steam(g, 2, -42, 36, .7f);
        g.Band("M176 -26L150 -222", Wood, 9);
        g.Line("M150 -216H128", Wood, 6);
        Props.Lantern(g, 150, -206, 1.9f);
        g.Band("M-236 26L-190 -208", Wood.Light(.2f), 8);
    }
}
