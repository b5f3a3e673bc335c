/*
 * Describes a mountain range of gums and teeth as one Region value and paints its scenery: teeth,
 * a glowing gap, the locked throat, a stall, half a ship and small litter. Each entry of Things
 * pairs a name with a delegate that paints later on a given canvas; Taste builds five such entries
 * that differ in their word. Larger pictures stack their layers from back to front, and cut inner
 * detail to an outline with Inside. Lamp positions repeat points of the drawings by hand, so they
 * must follow when a drawing moves.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>没牙山: a mountain range in the form of a lower jaw with five missing teeth.</summary>
static class MeiYaShan
{
    static readonly SKColor Bone = Ink.Hex("#F4E8D8"), Gum = Ink.Hex("#C4605E");

    public static readonly Region Region = new(111033, "MeiYaShan", "没牙山",
        new("#9A4E50", "#BC6A62", "#D68E7E", "#EBC4AC", "#B0586A", "#F0AAA2"))
    {
        Open = Footing.Stone,
        Path = Footing.Earth,
        Wild = [(g, n) => Props.Rock(g, n, Ink.Hex("#E4D2C4")), (g, n) => Plants.Bare(g, n, Ink.Hex("#6A3A40"))],
        Density = .2f,
        Tufts = Ink.Hex("#A86858"),
        Cliff = Ink.Hex("#C86E68"),
        Light = Ink.Hex("#FFB08A"),
        Shade = Ink.Hex("#4A1440"),
        Dim = Ink.Hex("#FFDCD4"),
        Sky = new("#8A2E4A", "#FFAE78", "#A85A60"),
        Far = Skyline.Teeth,
        Horizon = ["tooth", "tooth", "socket", "tooth", "tooth"],
        Things = new()
        {
            ["tooth"] = new(Tooth) { Evening = [(0, -96, 130)] },
            ["socket"] = new((g, _) => Socket(g)) { Lamps = [(0, -34, 200)] },
            ["dentist"] = new((g, _) => { Props.Tent(g, Ink.Hex("#F4E8D8")); g.At(78, 8, () => Props.Sign(g, "补牙")); }) { Evening = [(0, -36, 120)] },
            ["porridge-stall"] = new((g, _) => PorridgeStall(g)) { Lamps = [(-38, -24, 110)] },
            ["throat"] = new((g, _) => Throat(g)) { Lamps = [(0, -50, 190)] },
            ["gum-cave"] = new((g, _) => GumCave(g)) { Lamps = [(0, -30, 90)] },
            ["toothbrush"] = new((g, _) => Toothbrush(g)),
            ["seal"] = new((g, _) => Seal(g)) { Lamps = [(0, -70, 90)] },
            ["stern"] = new((g, _) => Stern(g)),
            ["wooden-tooth"] = new((g, _) => WoodenTooth(g)),
            ["groove"] = new((g, _) => g.Dot(0, 0, 9, 6, Ink.Hex("#D99286"))) { Flat = true, Common = true },
            ["crumbs"] = new(Crumbs) { Flat = true, Common = true },
            ["buds"] = new(Buds) { Flat = true, Common = true },
            ["rock"] = new((g, n) => Props.Rock(g, n, Ink.Hex("#E4D2C4"))) { Common = true },
            ["sweet"] = Taste("甜"),
            ["sour"] = Taste("酸"),
            ["salty"] = Taste("咸"),
            ["bitter"] = Taste("苦"),
            ["hot"] = Taste("辣"),
            ["ladder"] = new((g, _) =>
            {
                Props.Shadow(g, 24, 7);
                g.Band("M-18 4L-12 -190M18 4L12 -190", Ink.Hex("#9A6E48"), 6);
                for (int i = 0; i < 11; i++) g.Band($"M-16 {-8 - i * 17}H16", Ink.Hex("#B98A5E"), 4);
            }),
        },
    };

    static void Tooth(SKCanvas g, int seed)
    {
        // Four heights, 190 to 268, and three leans, -8, 0 and 8, combine to twelve teeth before
        // the seeds repeat; seed 5 gives height 216 and lean 8. lean is added to the crown's
        // points alone, so the root stays at -70 to 70 and fits the gum.
        float h = 190 + seed % 4 * 26, lean = seed % 3 * 8 - 8;
        Props.Shadow(g, 104, 24, 10, -2, .42f);
        g.Shape("M-108 10Q-112 -34 -76 -40Q-40 -60 0 -46Q40 -62 76 -40Q112 -34 108 10Q0 28 -108 10Z", Gum, 3.8f, 7);
        using var tooth = ((PathData)($"M-70 -28Q-84 {-h * .6f} {-56 + lean} {-h}Q{-30 + lean} {-h - 26} {-6 + lean} {-h + 8}"
            + $"Q{26 + lean} {-h - 34} {52 + lean} {-h + 4}Q84 {-h * .6f} 70 -28Q0 -2 -70 -28Z")).ToPath();
        g.Shape(tooth, Bone, 4, 13);
        g.Inside(tooth, () =>
        {
            // The stains start at .3, .45 and .6 of the height in turn, so they scale with h.
            // Their ends may pass the root, where Inside cuts them.
            for (int i = 0; i < 7; i++) g.Brush($"M{-54 + i * 18} {-h * (.3f + i % 3 * .15f)}q{i % 3 * 4 - 4} 40 0 {60 + i % 2 * 30}", 4,
                Ink.Hex("#C9A89A").Alpha(.75f), .7f, 0);
        });
        g.Brush($"M-54 {-h * .5f}Q-60 {-h * .8f} {-40 + lean} {-h * .94f}", 11, SKColors.White, .5f, .1f);
    }

    /// <summary>The gum where a tooth is missing.</summary>
    static void Socket(SKCanvas g)
    {
        Props.Shadow(g, 130, 28, 6, -4);
        g.Shape("M-124 8Q-128 -58 -60 -74Q0 -92 60 -74Q128 -58 124 8Q0 40 -124 8Z", Gum, 4, 8);
        g.Oval(0, -32, 88, 36, Ink.Hex("#5A1A2E"), 3.8f, 0);
        // Three dots, each smaller and brighter than the one beneath, make the glow; in another
        // order the large red one would hide the rest.
        g.Dot(0, -26, 70, 26, Ink.Hex("#D8402E"));
        g.Dot(0, -22, 46, 16, Ink.Hex("#FFA04A"));
        g.Dot(0, -19, 22, 8, Ink.Hex("#FFF0B0"));
        // The remainder is taken before the subtraction, so the five streaks rise by 80, 103, 86,
        // 109 and 92. They are not clipped and climb out of the gap.
        for (int i = 0; i < 5; i++)
            g.Brush($"M{-48 + i * 24} -34q{i % 2 * 12 - 6} -44 {i * 3 - 6} {-80 - i * 23 % 40}", 8, Ink.Hex("#FFB46A").Alpha(.55f), .4f, 0);
    }

    /// <summary>A sign that says what is tasted there.</summary>
    static Scenery Taste(string word) => new((g, _) => Props.Sign(g, word, 30));

    /// <summary>A porridge stall with one pot, three bowls and a straw cape.</summary>
    static void PorridgeStall(SKCanvas g)
    {
        var wood = Ink.Hex("#8A6242");
        Props.Shadow(g, 138, 18, 4, 0, .42f);
        foreach (float x in (float[])[-122, 112]) Buildings.Post(g, x, -8, -150, wood, 9);
        // x -38 is shared by the stove, the steam further down and the lamp in Region; move all
        // three together.
        ZhouPengDu.Stove(g, -38, 0, .94f);
        g.Shape("M40 4V-32H118V4Z", wood.Light(.1f), 3, 3);
        g.Shape("M34 -30H124V-40H34Z", wood.Light(.36f), 3, 2);
        foreach (float x in (float[])[54, 80, 106])
        {
            g.Shape($"M{x - 11} -52Q{x - 9} -41 {x} -41T{x + 11} -52Z", Ink.Hex("#8FB5B0"), 2.4f, 2);
            g.Dot(x, -52, 10, 3, Ink.Hex("#F4E8CC"));
        }
        Buildings.Thatch(g, 0, -140, 148, 62, Ink.Hex("#C2A05E"), 4);
        // The straw cape hangs at the right end of the roof, so it comes after the thatch. Eleven
        // strokes start close together, at x 128 to 134, and fan out to 112 to 162, with ends at
        // three heights for a ragged hem.
        for (int i = 0; i < 11; i++) g.Brush($"M{128 + i * 3 % 9} -118Q{120 + i * 4} -84 {112 + i * 5} {-52 + i % 3 * 7}", 7,
            Ink.Hex(i % 2 == 0 ? "#A8824A" : "#8A6638"), .8f, .3f);
        Props.Steam(g, -38, -92, 96, .7f);
        g.Shape("M-112 4V-16H-84V4Z", wood, 2.8f, 2);
    }

    /// <summary>The throat of the beast, with a chain and three locks.</summary>
    static void Throat(SKCanvas g)
    {
        Props.Shadow(g, 232, 34, 8, 0, .5f);
        g.Shape("M-236 14Q-252 -170 -120 -236Q-60 -262 0 -244Q60 -262 120 -236Q252 -170 236 14Q0 46 -236 14Z", Gum, 4.4f, 12);
        g.Shape("M-176 14Q-186 -130 -86 -180Q0 -206 86 -180Q186 -130 176 14Q0 34 -176 14Z", Ink.Hex("#8E3448"), 4, 8);
        g.Shape("M-128 16Q-134 -92 -56 -132Q0 -148 56 -132Q134 -92 128 16Q0 28 -128 16Z", Ink.Hex("#2A0C1C"), 4, 0);
        g.Fill("M-90 18Q-70 -30 0 -34T90 18Z", Ink.Hex("#D8402E").Alpha(.55f), 12);
        g.Shape("M-15 -146Q-20 -104 0 -84Q20 -104 15 -146Z", Gum.Light(.2f), 3.4f, 4);
        // The chain sags as a parabola: the ends, i = 0 and 20, hang at y -40 and the middle link,
        // i = 10, at -14. 10f keeps the division from being cut to whole numbers, which would put
        // every link but the two end ones at the bottom.
        for (int i = 0; i < 21; i++)
            g.Oval(-134 + i * 13.4f, -40 + 26 * (1 - MathF.Pow((i - 10) / 10f, 2)), 8, 5, Ink.Hex("#8A8480"), 2.6f, 1);
        // The locks' places are set by hand to follow the chain, which is near y -21 at x -70 and
        // 70 and at -14 in the middle. A change to the sag means new places here.
        foreach (var (x, y, w) in ((float, float, string)[])[(-70, -20, "上"), (0, -6, "舌"), (70, -20, "下")])
        {
            g.Band($"M{x - 11} {y}v-12q11 -14 22 0v12", Ink.Hex("#B9B0A8"), 4.4f);
            g.Shape($"M{x - 19} {y - 2}h38v34h-38Z", Ink.Gold, 3, 4);
            g.Text(w, x, y + 24, 24, Ink.Black, Align.Centre, Fonts.Bold);
        }
    }

    static void GumCave(SKCanvas g)
    {
        Props.Shadow(g, 116, 20, 6, 0, .42f);
        g.Shape("M-120 10Q-124 -94 -46 -116Q10 -134 60 -108Q126 -80 118 10Q0 30 -120 10Z", Gum.Light(.1f), 4, 10);
        g.Shape("M-48 14Q-52 -56 0 -70Q52 -56 48 14Q0 22 -48 14Z", Ink.Hex("#3A1020"), 3.6f, 0);
        Props.Lantern(g, 0, -62, 1.1f);
        foreach (float x in (float[])[-84, 84]) g.Shape($"M{x - 13} 8Q{x - 15} -26 {x} -30T{x + 13} 8Z", Bone, 3, 4);
    }

    /// <summary>A toothbrush made of a cedar trunk.</summary>
    static void Toothbrush(SKCanvas g)
    {
        Props.Shadow(g, 40, 10, -40);
        // Drawn upright and then turned as one piece about its foot at the origin, so bristles and
        // handle keep their fit. The bristles come first and the handle covers their roots.
        g.At(0, 0, () =>
        {
            for (int i = 0; i < 12; i++)
                g.Shape($"M-8 {-292 + i * 11}h-40q-5 5 0 9h40Z", Ink.Hex(i % 3 == 1 ? "#E9D9BE" : "#FAF2E2"), 2.2f, 1);
            g.Shape("M-9 6L-7 -120L-11 -296Q2 -310 14 -296L10 -120L11 6Z", Ink.Hex("#B98A5E"), 3.4f, 4);
            g.Band("M-8 -70H10M-8 -82H10", Ink.Cinnabar, 4);
        }, turn: -17);
    }

    /// <summary>The rear half of a ship. Its front half lies on the beach of `ChenChuanTan`.</summary>
    static void Stern(SKCanvas g)
    {
        Props.Shadow(g, 214, 28, 14, 0, .44f);
        var hull = Ink.Hex("#8A6A54");
        // The dark inside and its ribs go first; the hull's side then covers most of them and
        // leaves them in sight beyond its broken edge at the left.
        g.Shape("M-168 0L-180 -24L-160 -42L-184 -64L-162 -82L-176 -106H-20V4Z", Ink.Hex("#3A2420"), 3.4f, 0);
        for (int i = 0; i < 4; i++) g.Brush($"M{-160 + i * 34} 2q-10 -50 4 {-88 + i % 2 * 12}", 9, hull.Dark(.35f), .9f, .5f);
        using var side = ((PathData)("M-56 -108Q40 -118 66 -126V-190H196L206 -60Q196 -8 168 14H-176Q-150 -24 -120 -8Q-92 -52 -56 -34Q-76 -74 -40 -80"
            + "Q-60 -92 -56 -108Z")).ToPath();
        g.Shape(side, hull, 4.2f, 9);
        g.Inside(side, () =>
        {
            // Plank lines run from x -180 to 210, wider than the hull, and Inside trims them to
            // its jagged outline.
            for (int i = 0; i < 11; i++) g.Line($"M-180 {-176 + i * 18}Q40 {-170 + i * 18} 210 {-182 + i * 18}", hull.Dark(.5f), 2.6f);
        });
        g.Band("M58 -194H206M-52 -112Q30 -120 64 -130", hull.Light(.25f), 8);
        foreach (float x in (float[])[92, 132, 172])
        {
            g.Shape($"M{x - 13} -136v-26h26v26Z", Ink.Hex("#F0C878"), 3.6f, 0);
            g.Line($"M{x} -162v26", hull.Dark(.4f), 2.6f);
        }
        g.Shape("M202 -64H232L238 12H204Z", hull.Dark(.2f), 3.4f, 4);
        g.Band("M204 -48h24M204 -18h28", Ink.Hex("#6E7076"), 4);
    }

    /// <summary>A wooden tooth, one size too small for the gap.</summary>
    static void WoodenTooth(SKCanvas g)
    {
        var wood = Ink.Hex("#C4925E");
        Props.Shadow(g, 92, 18, 4, 0, .42f);
        // a cloth between the poles: without it people could stand there, high up in front of the tooth
        g.Shape("M-104 -196H104Q98 -96 108 2Q92 -8 78 3Q40 -4 0 3Q-40 -4 -78 3Q-92 -8 -108 2Q-98 -96 -104 -196Z", Ink.Hex("#E4D2C4"), 3.4f, 5);
        using var tooth = ((PathData)"M-66 4Q-82 -110 -56 -176Q-30 -204 -4 -172Q26 -206 54 -172Q82 -110 66 4Q0 20 -66 4Z").ToPath();
        g.Shape(tooth, wood, 4, 10);
        g.Inside(tooth, () =>
        {
            for (int i = 0; i < 8; i++) g.Line($"M{-70 + i * 20} -210q{i - 4} 110 {4 - i} 230", wood.Dark(.45f), 2.8f);
        });
        g.Band("M-76 -50Q0 -34 76 -50M-72 -132Q0 -118 72 -132", Ink.Hex("#6E7076"), 7);
        foreach (float x in (float[])[-104, 104]) g.Band($"M{x} 6V-210", Ink.Hex("#9A6E48"), 6);
        // The lower bar stops at -70 and 70 so that it does not cross the face of the tooth; the
        // upper one runs the full width.
        g.Band("M-116 -98H-70M70 -98H116M-116 -196H116", Ink.Hex("#9A6E48"), 6);
    }

    static void Seal(SKCanvas g)
    {
        Props.Shadow(g, 70, 14);
        g.Shape("M-66 8L-56 -14H56L66 8Z", Ink.Hex("#8A8088"), 3.2f, 4);
        g.Shape("M-46 -12V-118Q0 -160 46 -118V-12Z", Ink.Hex("#A49AA4"), 3.8f, 7);
        g.Band("M-52 -100L52 -32M52 -100L-52 -32", Ink.Hex("#F0DDA4"), 15);
        g.Line("M-44 -95l88 58M44 -95l-88 58", Ink.Hex("#B23A2B"), 2.4f);
        // Both the bands and the thin red lines cross at (0, -66), so the disc sits there and
        // hides the crossing.
        g.Oval(0, -66, 26, 26, Ink.Hex("#B23A2B"), 3.4f, 4);
        g.Text("封", 0, -55, 32, Ink.Hex("#FFE9B0"), Align.Centre, Fonts.Brush);
    }

    static void Buds(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        for (int i = 0; i < 6; i++)
        {
            float x = r.Between(-42, 42), y = r.Between(-20, 20), w = r.Between(9, 16);
            g.Oval(x, y, w, w * .62f, Ink.Hex("#F2A8A0"), 2.2f, 2.4f);
            // The highlight scales with the bud and sits up and to the left: for w = 10 it is 4 by
            // 2, shifted by 2 each way.
            g.Dot(x - w * .2f, y - w * .2f, w * .4f, w * .2f, SKColors.White.Alpha(.5f));
        }
    }

    /// <summary>Grains of rice as long as an arm, and date stones.</summary>
    static void Crumbs(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        // Three to five grains, by the seed. Place, size and turn are drawn from r in that order,
        // so an added draw moves the later grains.
        for (int i = 0; i < 3 + seed % 3; i++) g.At(r.Between(-46, 46), r.Between(-18, 18), () =>
        {
            g.Oval(0, 0, 17, 7.5f, Ink.Hex("#FBF2DE"), 2.6f, 3);
            g.Dot(-5, -2.4f, 7, 2, SKColors.White);
        }, r.Between(.8f, 1.1f), r.Between(-50, 50));
        // Seeds that are multiples of 4 add a date stone at a fixed place, over the grains. It
        // takes nothing from r, so the grains stay the same with or without it.
        if (seed % 4 == 0) g.At(20, 10, () =>
        {
            g.Shape("M-22 0Q-12 -11 2 -10T24 0Q12 11 -2 10T-22 0Z", Ink.Hex("#A8562F"), 2.8f, 3);
            g.Line("M-15 0Q0 -4 17 0", Ink.Hex("#6E2E1E"), 2.2f);
        }, 1, -20);
    }
}
