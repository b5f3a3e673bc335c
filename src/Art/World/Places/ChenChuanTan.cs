/*
 * Describes one coastal region as data and draws its props as vector shapes. The Region object
 * holds colours, ground kinds and skyline settings, plus a table from prop name to a drawing
 * delegate with flags and lights; the private methods below are reached through that table. Each
 * draws around a local origin at ground level, with negative y going up, and later calls paint
 * over earlier ones, so the order of calls decides what hides what. Shapes that vary take their
 * variation from the seed, so one seed repeats one picture.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>沉船滩: a beach full of wrecked ships.</summary>
static class ChenChuanTan
{
    /// <summary>
    /// Old is the base tone of the weathered wood, and its lighter and darker variants are computed
    /// from it, so a change here shifts ribs, posts, racks and shovel together.
    /// </summary>
    static readonly SKColor Old = Ink.Hex("#7E7468"), Rope = Ink.Hex("#C4B48C");

    /// <summary>
    /// Built once, on first use of the class. The shack borrows Draw and Lamps from the hull-house
    /// entry of XiuShuiZhai during this build, so that key must exist there, and that class must
    /// not read this Region while building its own, or one side would see null. The names in
    /// Horizon all match keys of Things; rename them together.
    /// </summary>
    public static readonly Region Region = new(111032, "ChenChuanTan", "沉船滩",
        new("#94907F", "#B0AA96", "#CBC5AF", "#D9D2BE", "#4E6878", "#A4BCC0") { Waves = .1f })
    {
        Open = Footing.Sand,
        Path = Footing.Sand,
        Wild = [(g, n) => Plants.Reeds(g, n, Ink.Hex("#9A9A78")), (g, n) => Props.Rock(g, n, Ink.Hex("#7E8488"))],
        Density = .18f,
        Tufts = Ink.Hex("#96967A"),
        Cliff = Ink.Hex("#9A968A"),
        Light = Ink.Hex("#EEF0EC"),
        Shade = Ink.Hex("#34485E"),
        Dim = Ink.Hex("#E8ECF0"),
        Sky = new("#9AA8B4", "#E6E4DA", "#7E8E9A"),
        Far = Skyline.Sea,
        Horizon = ["reeds", "ship-ribs", "marked-crate", "ship-ribs", "nets"],
        Things = new()
        {
            ["ship-ribs"] = new((g, _) => Ribs(g)) { Evening = [(0, -24, 160)] },
            ["nets"] = new((g, _) => Nets(g)),
            ["marked-crate"] = new((g, _) => Crate(g)),
            ["gulls"] = new(Gulls) { Solid = false },
            ["reeds"] = new((g, n) => Plants.Reeds(g, n, Ink.Hex("#9A9A78"))) { Solid = false, Common = true },
            ["shack"] = new(XiuShuiZhai.Region.Things["hull-house"].Draw) { Evening = XiuShuiZhai.Region.Things["hull-house"].Lamps },
            ["half-ship"] = new((g, _) => HalfShip(g)) { Evening = [(-130, -50, 130)] },
            ["fish-rack"] = new(FishRack),
            ["cables"] = new((g, _) => Cables(g)),
            ["causeway"] = new((g, _) =>
            {
                // Counts down so that the farthest stone, at y -140, is painted first and each
                // nearer one overlaps it.
                for (int i = 5; i >= 0; i--)
                {
                    // Odd stones sit at x 8 and even ones at -8, which gives the zigzag. Rows are
                    // 28 apart and a stone is 34 high, so neighbours overlap by 6.
                    g.Oval(i % 2 * 16 - 8, -i * 28, 34, 17, Ink.Hex("#C4C2B4"), 3, 5);
                    // The highlight starts 18 left of the stone's centre and is 24 long, so it
                    // stays on the upper left.
                    g.Line($"M{i % 2 * 16 - 26} {-i * 28 - 5}h24", SKColors.White.Alpha(.5f), 2.4f);
                }
            })
            { Flat = true, Opens = true, Floor = Footing.Water },
            ["wrack"] = new(Wrack) { Flat = true, Common = true },
            ["salt-heap"] = new((g, n) => SaltHeap(g, n)) { Common = true },
            ["rock"] = new((g, n) => Props.Rock(g, n, Ink.Hex("#7E8488"))) { Common = true },
            ["salt-stove"] = new((g, _) => { Props.Shadow(g, 84, 13); ZhouPengDu.Stove(g, 0, 0, 1); Props.Steam(g, 0, -88, 90, .7f); }),
        },
    };

    static void Ribs(SKCanvas g)
    {
        // The order is shadow, keel, far ribs, near ribs, stem and sand; moving the ribs before
        // the keel would put their feet behind it.
        Props.Shadow(g, 212, 26, 10, 0, .36f);
        g.Shape("M-216 -34Q-150 10 0 12T206 -18L216 -6Q130 34 0 34T-222 -16Z", Old.Dark(.15f), 3.6f, 4);
        for (int i = 0; i < 8; i++)
        {   // the far side of the cage first, then the near one, so that one can look in
            // Rib 3 is the tallest at 176 and each step away loses 16, so the ends are 128 and
            // 112. These ribs bulge to the left and the near ones to the right, which opens the
            // cage.
            float x = -168 + i * 46, h = 176 - MathF.Abs(i - 3) * 16;
            g.Brush($"M{x} 12C{x - 52} {-h * .2f} {x - 40} {-h * .8f} {x + 12} {-h}", 19, Old.Dark(.52f), .95f, .4f);
        }
        for (int i = 0; i < 8; i++)
        {
            float x = -168 + i * 46, h = 150 - MathF.Abs(i - 3) * 14;
            // The same curve is drawn twice, black at 22 and then wood at 16, leaving about 3 of
            // black on each side as an outline. Change both paths together.
            g.Brush($"M{x} 20C{x + 54} {-h * .16f} {x + 56} {-h * .7f} {x + 26} {-h}", 22, Ink.Black, .95f, .45f);
            g.Brush($"M{x} 20C{x + 54} {-h * .16f} {x + 56} {-h * .7f} {x + 26} {-h}", 16, Old.Light(.18f), .95f, .4f);
        }
        g.Brush("M-206 -30C-242 -70 -240 -130 -214 -176", 26, Old.Dark(.1f), .9f, .3f);
        // Sand goes on last and covers the bottom of the keel, so the wreck looks sunk in.
        g.Fill("M-84 24Q-40 4 10 16T104 18Q60 36 0 36T-84 24Z", Ink.Hex("#C2BCA6"), 4);
    }

    /// <summary>The front half of a ship, bitten off behind the mast, with two boxes in its hold.</summary>
    static void HalfShip(SKCanvas g)
    {
        // Mast, dark hold, inner ribs and boxes come first; the near side of the hull is then laid
        // over them and leaves only the broken end open.
        Props.Shadow(g, 232, 30, 20, 0, .44f);
        var hull = Ink.Hex("#8A6A54");
        // The mast's foot is at y -120, while the hull's rim at x 34 is near -134, so the side
        // drawn later hides the foot. Mast, yard and sail share one tilt of 7 degrees.
        g.At(34, -120, () =>
        {
            g.Shape("M-8 0L-5 -212H5L8 0Z", hull.Dark(.3f), 3, 2);
            g.Band("M-84 -176L84 -190", hull, 7);
            g.Line("M-80 -176L0 -212L82 -190", Rope, 2.4f);
            g.Shape("M-76 -172L78 -184Q92 -120 70 -70L50 -96L34 -52L12 -90L-14 -44L-34 -86L-66 -60Q-60 -120 -76 -172Z", Ink.Hex("#D6D0C0"), 3.2f, 6);
        }, turn: 7);
        g.Shape("M-204 -4L-216 -32L-196 -50L-222 -76L-200 -94L-214 -122Q-150 -104 -40 -112V0Z", Ink.Hex("#3A2E2A"), 3.4f, 0);
        // Inner ribs alternate between 96 and 82 high, so their tops look uneven.
        for (int i = 0; i < 5; i++) g.Brush($"M{-204 + i * 34} -4q-10 -56 4 {-96 + i % 2 * 14}", 9, hull.Dark(.35f), .9f, .5f);
        // Both boxes stand in the open part of the hold; the torn planking drawn later covers the
        // lower right of the second.
        foreach (var (x, c) in ((float, string)[])[(-160, "#A5764A"), (-104, "#B98F62")])
        {
            g.Shape($"M{x - 24} -6V-40H{x + 24}V-6Z", Ink.Hex(c), 3, 4);
            g.Band($"M{x - 24} -28H{x + 24}", Ink.Hex("#6E7076"), 3.4f);
        }
        // The outline is kept as a path because it serves both as the painted shape and as the
        // limit for the marks inside it. It is disposed when the method ends.
        using var side = ((PathData)("M-70 -118Q110 -128 246 -252Q250 -110 168 -34Q110 14 0 14H-196L-214 -8Q-150 -18 -128 -6Q-104 -44 -64 -36"
            + "Q-78 -78 -38 -84Q-60 -100 -70 -118Z")).ToPath();
        g.Shape(side, hull, 4.2f, 9);
        g.Inside(side, () =>
        {
            // Seams are 17 apart at the broken end and 24 at the bow, so they fan out. They run
            // past the hull at both ends and rely on Inside to cut them.
            for (int i = 0; i < 8; i++) g.Line($"M-220 {-100 + i * 17}Q80 {-96 + i * 17} 262 {-226 + i * 24}", hull.Dark(.5f), 2.6f);
            // Each streak starts higher than the last, from -110 to -182, to follow the rising
            // rim. Lengths run from 66 to 100.
            for (int i = 0; i < 7; i++)
                g.Brush($"M{-40 + i * 42} {-110 - i * i * 2}q6 40 0 {66 + i * 17 % 40}", 12, Ink.Hex("#A9B0A4").Alpha(.5f), .7f, .1f);
            g.Fill("M-220 -2Q20 -16 200 -8V30H-220Z", Ink.Hex("#5E7464").Alpha(.55f));
        });
        g.Band("M-66 -122Q112 -134 248 -258", hull.Light(.25f), 9);
        g.Oval(150, -118, 15, 15, Ink.Hex("#3A2E2A"), 5, 0);
        // The chain starts inside the hole and ends at y 8, where the sand drawn next begins near
        // 2, so its end is buried.
        g.Line("M150 -104Q160 -50 132 8", Ink.Hex("#6E7076"), 5);
        g.Fill("M-226 12Q-150 -2 -70 10T90 8T190 2Q170 30 0 30T-226 12Z", Ink.Hex("#C2BCA6"), 4);
    }

    /// <summary>
    /// Lays out 15 fish in two rows by index alone; the seed changes only lengths and colours.
    /// </summary>
    static void FishRack(SKCanvas g, int seed)
    {
        Props.Shadow(g, 92, 8);
        foreach (float x in (float[])[-86, 86]) g.Band($"M{x - 14} 4L{x} -104L{x + 14} 4", Old, 6);
        g.Band("M-98 -98H98M-92 -54H92", Old.Light(.2f), 5);
        for (int i = 0; i < 15; i++)
        {
            // Fish 0 to 7 hang from the upper rail and 8 to 14 from the lower, shifted by 10 to
            // sit between them. Lengths are 30 to 38; with the tail the longest reaches about 40
            // down, just to the lower rail at -54.
            float x = -72 + i % 8 * 20.6f + i / 8 * 10, y = i < 8 ? -94 : -50, l = 30 + (i * 7 + seed) % 9;
            var c = Ink.Hex((i + seed) % 4 == 0 ? "#C9B08A" : "#B9C4C8");
            g.Shape($"M{x} {y}q9 {l * .4f} 2 {l * .8f}l7 {l * .25f}h-18l7 {-l * .25f}q-7 {-l * .4f} 2 {-l * .8f}Z", c, 2.4f, 2);
        }
    }

    static void SaltHeap(SKCanvas g, int seed)
    {
        Props.Shadow(g, 40, 10);
        // Three heights, 46, 54 and 62, by the remainder of the seed. Even seeds also get a
        // shovel, so the looks repeat after six seeds.
        float h = 46 + seed % 3 * 8;
        g.Shape($"M-36 4Q-14 {-h * .5f} -3 {-h}Q2 {-h - 5} 8 {-h}Q18 {-h * .5f} 38 4Q0 14 -36 4Z", Ink.Hex("#F4F4EE"), 3, 8);
        if (seed % 2 == 0)
        {
            g.Line("M26 6L44 -62", Old.Dark(.2f), 5);
            g.Shape("M14 12h26v-12h-24Z", Old, 2.6f, 1);
        }
    }

    /// <summary>Four posts with ropes: three have torn, the fourth was let go. A small bowl stands beside it.</summary>
    static void Cables(SKCanvas g)
    {
        Props.Shadow(g, 150, 10);
        for (int i = 0; i < 4; i++)
        {
            float x = -132 + i * 84;
            g.Shape($"M{x - 10} 6L{x - 8} -52q8 -8 17 0L{x + 11} 6Z", Old.Dark(.1f), 3, 3);
            g.Band($"M{x - 9} -30h19M{x - 9} -22h19", Rope, 4);
            if (i < 3)
            {
                // The torn rope falls from its post and splits into three strands at the same
                // point, x + 40, so both paths must move together.
                g.Band($"M{x + 8} -26Q{x + 30} -10 {x + 40} 14", Rope, 5);
                g.Line($"M{x + 40} 14l7 9M{x + 40} 14l-2 11M{x + 40} 14l12 4", Rope, 2.4f);
            }
            else for (int k = 0; k < 3; k++) g.Band($"M{x + 16} {10 - k * 5}q26 -12 52 0t-52 0", Rope, 4);
        }
        g.Shape("M78 8Q80 22 92 22T106 8Z", Ink.Hex("#8FB5B0"), 2.6f, 2);
        g.Dot(92, 8, 13, 3.6f, Ink.Hex("#F4E8CC"));
        g.Dot(95, 7, 3.6f, 2.4f, Ink.Hex("#A8402F"));
    }

    static void Nets(SKCanvas g)
    {
        Props.Shadow(g, 100, 9);
        foreach (float x in (float[])[-96, 0, 96]) g.Shape($"M{x - 4} 4L{x - 2} -112h6L{x + 5} 4Z", Old, 2.8f, 1.5f);
        using var net = ((PathData)"M-96 -104Q-48 -82 0 -104Q48 -82 96 -104L88 -24Q48 -6 0 -22Q-48 -4 -90 -22Z").ToPath();
        g.Inside(net, () =>
        {
            // Two sets of slanted lines cross to form the mesh. They start well outside the net
            // because each leans 110 sideways on its way down; fewer lines would leave a bare
            // corner.
            for (int i = 0; i < 26; i++) g.Line($"M{-200 + i * 14} -120l110 120M{-80 + i * 14} -120l-110 120", Ink.Hex("#4E6A70"), 2);
        });
        // The edge is stroked after the mesh and outside the clip, so its full width shows over
        // the line ends.
        using var edge = Brushwork.Pen(Rope, 3);
        g.DrawPath(net, edge);
        for (int i = 0; i < 7; i++) g.Oval(-84 + i * 28, -92, 5, 5, Ink.Hex("#D0764A"), 2.2f, 1);
    }

    static void Crate(SKCanvas g)
    {
        Props.Shadow(g, 74, 14, 4, 0);
        // The group sits at the origin only to turn boards and lettering together by 5 degrees.
        // The sand stays outside it and lies level.
        g.At(0, 0, () =>
        {
            g.Shape("M-62 6V-62H62V6Z", Ink.Hex("#B98F62"), 3.8f, 5);
            g.Line("M-60 -42H60M-60 -16H60", Ink.Hex("#7A5438"), 2.6f);
            g.Shape("M-62 6V-62h12V6ZM50 6V-62h12V6Z", Ink.Hex("#A07850"), 3, 2);
            g.Text("Qelmarch", 0, -22, 25, Ink.Black, Align.Centre, Fonts.Bold);
        }, turn: -5);
        g.Fill("M-78 10Q-40 -6 4 6T78 4Q60 20 0 20T-78 10Z", Ink.Hex("#C2BCA6"), 3);
    }

    static void Gulls(SKCanvas g, int seed)
    {
        // The third number is the bird's scale, from 1 down to .7.
        foreach (var (x, y, k) in ((float, float, float)[])[(-40, -120, 1), (20, -160, .8f), (60, -110, .7f)]) g.At(x, y, () =>
        {
            g.Shape("M0 0Q-16 -20 -44 -8Q-20 -6 -6 8Q0 12 8 8Q22 -8 46 -12Q18 -22 0 0Z", SKColors.White, 2.8f, 2);
            g.Shape("M8 6l11 3l-11 3Z", Ink.Hex("#E8A43C"), 1.6f, 0);
        }, k);
        Props.Shadow(g, 20, 5, 10, 0, .2f);
    }

    /// <summary>What the tide has left: weed, shells, a starfish.</summary>
    static void Wrack(SKCanvas g, int seed)
    {
        // A fresh generator per call makes every redraw of a seed identical. Adding or reordering
        // a draw from it changes everything placed after that point.
        var r = new Random(seed);
        for (int i = 0; i < 5; i++)
        {
            float x = r.Between(-50, 40), y = r.Between(-12, 12);
            g.Brush($"M{x} {y}q{r.Between(8, 20)} {r.Between(-13, 13)} {r.Between(22, 40)} {r.Between(-7, 7)}", 4.6f,
                Ink.Hex(i % 2 == 0 ? "#5E6A50" : "#7A6A4E").Alpha(.85f), .7f, .1f);
        }
        // One to three shells, and only the first is pink.
        for (int i = 0; i < 1 + seed % 3; i++)
        {
            float x = r.Between(-44, 44), y = r.Between(-18, 18);
            g.Shape($"M{x - 9} {y}Q{x - 9} {y - 11} {x} {y - 11}T{x + 9} {y}L{x} {y + 5}Z", Ink.Hex(i == 0 ? "#E9D2C4" : "#F4EEE0"), 2.2f, 1.5f);
            g.Line($"M{x} {y - 9}v11M{x - 5} {y - 7}l4 9M{x + 5} {y - 7}l-4 9", Ink.Hex("#B49A8A"), 1.3f);
        }
        // Only seeds divisible by 22, zero included, get a starfish. Coming last, its draws leave
        // the weed and shells unchanged.
        if (seed % 22 == 0) foreach (float a in (float[])[0, 72, 144, 216, 288])
            g.At(r.Next(2) * 4 + 24, 6, () => g.Shape("M-4 0L0 -14L4 0Z", Ink.Hex("#D0764A"), 2, 0), turn: a);
    }
}
