/*
 * Defines a region of rusty ship hulls as one Region value and draws its scenery. The Things table
 * links names to drawing delegates that take a canvas and a seed; entries with Lamps also list
 * light positions, which have to agree with the lanterns or windows painted by the methods. Planks
 * is the shared helper that turns an outline into a nailed, rust-streaked wall for the fort, the
 * hull house and the toll booth. Fort also reuses Mast, so a change to either helper shows in
 * several things. Shapes are painted from back to front.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>锈水寨: a fort built of old ships, with washing on its masts.</summary>
static class XiuShuiZhai
{
    /// <summary>
    /// These must stay above Region: static fields are initialised in textual order, and Region
    /// reads Hull at once for Cliff. Placed below it, Hull would still be the default, fully
    /// transparent colour.
    /// </summary>
    static readonly SKColor Hull = Ink.Hex("#7A5040"), Rust = Ink.Hex("#B4552F"), Iron = Ink.Hex("#6E7076");

    public static readonly Region Region = new(111017, "XiuShuiZhai", "锈水寨",
        new("#7E7468", "#9C8E7C", "#B4A690", "#C2A684", "#7A3226", "#B4664A") { Slab = Ink.Hex("#9A7A5E") })
    {
        Wild = [(g, n) => Plants.Reeds(g, n, Ink.Hex("#8E8456")), (g, n) => Plants.Bare(g, n, Ink.Hex("#4A3A34")),
            (g, n) => Props.Rock(g, n, Ink.Hex("#86766C"))],
        Density = .3f,
        Tufts = Ink.Hex("#7E7450"),
        Light = Ink.Hex("#E8DCD0"),
        Shade = Ink.Hex("#2E3444"),
        Dim = Ink.Hex("#F0EEF2"),
        Cliff = Hull,
        Sky = new("#8A8E98", "#D9CDC0", "#6E6A74"),
        Far = Skyline.Sea,
        Horizon = ["mast", "crane", "ship-fort", "hull-house", "mast"],
        Things = new()
        {
            ["ship-fort"] = new((g, _) => Fort(g)) { Lamps = [(-52, -44, 80), (52, -44, 80)] },
            ["crane"] = new((g, _) => Crane(g)),
            ["mast"] = new(Mast),
            ["hull-house"] = new(HullHouse) { Lamps = [(-54, -40, 70), (54, -40, 70)] },
            ["anchor"] = new((g, _) => Anchor(g)),
            ["toll-booth"] = new((g, _) => TollBooth(g)),
            ["iron-pile"] = new(IronPile) { Common = true },
            ["chain-posts"] = new((g, _) => ChainPosts(g)),
            ["old-blade"] = new((g, _) => OldBlade(g)),
            ["bare"] = new((g, n) => Plants.Bare(g, n, Ink.Hex("#4A3A34"))) { Common = true },
            ["crates"] = new(Props.Crates) { Common = true },
        },
    };

    /// <summary>
    /// Fills and outlines the shape, then paints seams, nails and rust clipped to it. The bounds of
    /// a curved path include its control points and can reach beyond the visible edge, so without
    /// the clip the details would spill out.
    /// </summary>
    static void Planks(SKCanvas g, PathData shape, SKColor c, int seed)
    {
        using var path = shape.ToPath();
        g.Shape(path, c, 3.8f, 6);
        var box = path.Bounds;
        var r = new Random(seed);
        g.Inside(path, () =>
        {
            // Seams start 14 below the top and repeat every 15. The toll booth, from -86 to 6,
            // gets six, at -72 to 3. A row takes five random draws, so a change in height also
            // moves the rust streaks drawn afterwards.
            for (float y = box.Top + 14; y < box.Bottom; y += 15)
            {
                g.Line($"M{box.Left} {y}Q{box.MidX} {y + 9} {box.Right} {y - 3}", c.Dark(.5f), 2.4f);
                for (int i = 0; i < 5; i++) g.Dot(r.Between(box.Left, box.Right), y - 6, 2.2f, 2.2f, Iron.Dark(.4f));
            }
            for (int i = 0; i < 6; i++)
            {
                float x = r.Between(box.Left, box.Right);
                g.Brush($"M{x} {box.Top}q4 30 0 {r.Between(40, 90)}", 13, Rust.Alpha(.5f), .8f, .1f);
            }
        });
    }

    /// <summary>
    /// Order gives the depth: masts, then the upper ship with its portholes, then the two lower
    /// hulls that cover its base, and last the gate, patches and flag. The lanterns at x -52 and 52
    /// hang 14 above the lights listed for ship-fort, so move both together.
    /// </summary>
    static void Fort(SKCanvas g)
    {
        Props.Shadow(g, 262, 30, 8, 0, .46f);
        g.At(-150, -96, () => Mast(g, 2), .8f);
        g.At(150, -104, () => Mast(g, 5), .86f);
        Planks(g, "M-70 -110L-84 -206Q0 -176 92 -212L76 -110Z", Hull.Light(.12f), 4);   // the third ship sits on the other two
        foreach (float x in (float[])[-40, 0, 40]) g.Oval(x, -154, 10, 10, Ink.Hex("#F0C878"), 4, 0);
        Planks(g, "M-250 -152Q-210 -112 -130 -112H-8V6H-172Q-238 -30 -250 -152Z", Hull, 1);
        Planks(g, "M258 -158Q212 -112 130 -112H8V6H176Q240 -34 258 -158Z", Hull.Dark(.14f), 2);
        g.Shape("M-44 8V-66Q0 -112 44 -66V8Z", Ink.Hex("#3A2A28"), 4, 0);
        for (int i = -2; i <= 2; i++) g.Line($"M{i * 15} -84V6", Iron, 5);
        g.Line("M-40 -30H40", Iron, 5);
        foreach (var (x, y, t) in ((float, float, float)[])[(-130, -60, -9), (120, -70, 12), (-6, -128, -4)]) g.At(x, y, () =>
        {
            g.Shape("M-40 -12H40V12H-40Z", Rust, 3, 3);
            foreach (float n in (float[])[-32, 32]) g.Dot(n, 0, 3.4f, 3.4f, Iron.Light(.4f));
        }, turn: t);
        g.At(0, -214, () =>
        {
            g.Shape("M-4 10V-74H4V10Z", Hull.Dark(.2f), 2.8f, 1);
            g.Shape("M4 -70Q40 -82 78 -66L66 -48L80 -28Q40 -42 4 -30Z", Ink.Hex("#9A3A2A"), 3.2f, 4);
            g.Text("锈", 38, -40, 30, Ink.White, Align.Centre, Fonts.Brush);
        });
        // The step of 2 makes s -1 and then 1, which mirrors the chain. Links fall along a
        // parabola from (62, -98) to about (166, -40), steeper as they go outwards.
        for (int s = -1; s <= 1; s += 2) for (int i = 0; i < 9; i++) g.Oval(s * (62 + i * 13), -98 + i * i * .9f, 7, 4.5f, Iron, 2.4f, 1);
        foreach (int s in (int[])[-1, 1]) Props.Lantern(g, s * 52, -58, 1.1f);
    }

    /// <summary>A mast that serves as a clothes line.</summary>
    static void Mast(SKCanvas g, int seed)
    {
        Props.Shadow(g, 26, 8);
        g.Shape("M-7 4L-4 -244H4L7 4Z", Hull.Dark(.1f), 3, 2);
        g.Band("M-84 -186H84M-56 -226H56", Hull, 6);
        string[] cloth = ["#D8D2C4", "#8A9AA8", "#B4664A", "#E8DCC0", "#6E8078"];
        // The seed shifts both colour and length. The remainder is 0 or 13, so lengths alternate
        // between 34 and 47: seed 2 starts with 34, seed 5 with 47. With six cloths and five
        // colours, the first and last share a colour.
        for (int i = 0; i < 6; i++)
            g.Shape($"M{-78 + i * 26} -184h21l3 {34 + (i + seed) * 13 % 26}q-13 7 -26 0Z", Ink.Hex(cloth[(i + seed) % 5]), 2.8f, 3);
        g.Line("M-82 -184L0 -242L82 -184", Ink.Hex("#C9B48A"), 2.2f);
    }

    static void Crane(SKCanvas g)
    {
        Props.Shadow(g, 56, 13);
        g.Band("M-32 4L0 -190L32 4M-20 -70H20M-12 -126H12", Hull, 9);
        g.Band("M-70 -150L110 -236", Hull.Light(.12f), 11);
        g.Line("M-66 -150L0 -214L106 -234", Ink.Hex("#C9B48A"), 2.6f);
        g.Shape("M-92 -156h42v40h-42Z", Iron, 3.2f, 4);
        // Chain, hook and load hang at x = 106, near the tip of the jib; if the jib moves, these
        // must move with it.
        for (int i = 0; i < 8; i++) g.Oval(106, -224 + i * 15, i % 2 == 0 ? 3.4f : 5, 8, Iron, 2.2f, 0);
        g.Band("M106 -106q-16 8 -12 20t24 4", Iron, 6);
        g.At(106, -34, () => Props.Crates(g, 2), .7f);
    }

    static void HullHouse(SKCanvas g, int seed)
    {
        Props.Shadow(g, 116, 20, 4, 0);
        Planks(g, "M-104 6V-44Q-70 -116 0 -120T104 -44V6Z", seed % 2 == 0 ? Hull : Hull.Light(.14f), seed);
        g.Band("M0 -124V-92M-106 -42Q-72 -116 0 -122T106 -42", Hull.Dark(.3f), 7);
        g.Shape("M-20 6V-48H20V6Z", Ink.Hex("#4A3230"), 3.2f, 2);
        // The portholes sit exactly on the light positions listed for hull-house, so change both
        // together.
        foreach (float x in (float[])[-54, 54])
        {
            g.Oval(x, -40, 14, 14, Ink.Hex("#F0C878"), 5, 0);
            g.Line($"M{x} -54v28M{x - 14} -40h28", Iron, 2.6f);
        }
    }

    static void Anchor(SKCanvas g)
    {
        Props.Shadow(g, 40, 9);
        // The shadow is drawn before this turned group, so it stays level on the ground while the
        // anchor leans by 12.
        g.At(0, -4, () =>
        {
            g.Band("M0 0V-74M-22 -60H22", Iron, 9);
            g.Band("M-40 -30Q-34 4 0 2T40 -30", Iron, 9);
            g.Shape("M-50 -24L-38 -46L-26 -26ZM50 -24L38 -46L26 -26Z", Iron, 2.8f, 0);
            g.Oval(0, -84, 9, 9, Rust, 4, 0);
        }, turn: 12);
    }

    /// <summary>A toll booth with the sign 打劫开票.</summary>
    static void TollBooth(SKCanvas g)
    {
        Props.Shadow(g, 84, 17, 4, 2, .42f);
        Planks(g, "M-68 6V-86H68V6Z", Hull.Light(.16f), 3);
        g.Shape("M-40 -30V-72H40V-30Z", Ink.Hex("#3A2A28"), 3.2f, 0);
        g.Fill("M-36 -32V-56H36V-32Z", Ink.Hex("#F0C878").Alpha(.7f));
        g.Shape("M-52 -22H52V-32H-52Z", Hull.Light(.36f), 3, 2);
        g.Shape("M-84 -82L-70 -112H70L84 -82Z", Rust, 3.4f, 4);
        // The lean grows from -4 to 4 across the six lines, so the stripes fan out with the
        // sloping sides of the roof.
        for (int i = 0; i < 6; i++) g.Line($"M{-62 + i * 25} -110l{-4 + i * 1.6f} 26", Rust.Dark(.4f), 2.4f);
        g.Shape("M-50 -146H50V-112H-50Z", Ink.Hex("#E8DCC0"), 3.2f, 2);
        g.Text("打劫开票", 0, -121, 23, Ink.Hex("#9A3A2A"), Align.Centre, Fonts.Bold);
        g.Shape("M18 -32l16 -3l4 14l-15 3Z", Ink.White, 2.2f, 1);
        g.Oval(-26, -36, 8, 6, Ink.Cinnabar, 2.2f, 1);
    }

    static void IronPile(SKCanvas g, int seed)
    {
        Props.Shadow(g, 54, 12);
        for (int i = 0; i < 8; i++)
        {
            // The remainder keeps the sign of -i * 7, so y is never positive and the scraps pile
            // upwards: 0, -7, -14, then -21 % 20 = -1. For seeds of zero or more the turn stays
            // within -35 to 34.
            float x = -36 + i * 10.5f, y = -i * 7 % 20;
            var c = (i % 3) switch { 0 => Rust, 1 => Iron, _ => Rust.Dark(.3f) };
            g.At(x, y - 6, () => g.Shape("M-22 -5H22L18 6H-20Z", c, 2.6f, 2), turn: (i * 53 + seed * 17) % 70 - 35);
        }
        // Gives -18, -9, 0 or 9 for seeds of zero or more. The same offset places whichever top
        // piece follows: the pan when seed % 3 is 1, otherwise the cogwheel.
        float at = seed * 9 % 36 - 18;
        // a pan hangs there upside down
        if (seed % 3 == 1)
        {
            g.Shape($"M{at - 30} -20Q{at - 24} -54 {at} -54T{at + 30} -20Z", Iron.Dark(.2f), 3, 4);
            g.Oval(at, -56, 6, 4, Iron, 2.4f, 0);
            return;
        }
        g.Oval(at, -32, 17, 17, Rust.Dark(.1f), 3, 3);
        g.Oval(at, -32, 7, 7, Ink.Hex("#3A2A28"), 2.4f, 0);
        // A tooth is drawn once above the hub and turned in steps of 60; adding the seed rotates
        // the whole wheel a little.
        for (int i = 0; i < 6; i++) g.At(at, -32, () => g.Shape("M-4 -15h8v-7h-8Z", Rust, 2.2f, 0), turn: i * 60 + seed);
    }

    static void ChainPosts(SKCanvas g)
    {
        Props.Shadow(g, 96, 9);
        for (int i = 0; i < 15; i++)
        {
            // The float divisor matters, as integer division would give 0 until the last link. The
            // chain sags from y -46 at the ends to -24 at t = 0.5, and the posts drawn afterwards
            // hide its end links.
            float t = i / 14f;
            g.Oval(-80 + 160 * t, -46 + 88 * t * (1 - t), i % 2 == 0 ? 8 : 6, i % 2 == 0 ? 4.5f : 6, Iron, 2.4f, 1);
        }
        foreach (float x in (float[])[-84, 84])
        {
            g.Shape($"M{x - 10} 6V-60q10 -10 20 0V6Z", Hull.Dark(.1f), 3.2f, 3);
            g.Band($"M{x - 10} -44h20M{x - 10} -12h20", Iron, 4);
        }
    }

    /// <summary>A huge knife that sticks in the deck, with a bowl before it.</summary>
    static void OldBlade(SKCanvas g)
    {
        Props.Shadow(g, 46, 12, 4, 2, .44f);
        g.Fill("M-50 4Q-20 -10 0 -2T52 4Q10 18 -50 4Z", Ink.Hex("#3A2424").Alpha(.6f), 2);
        g.At(0, 0, () =>
        {
            g.Shape("M-22 2L-30 -128Q-8 -142 22 -134L26 -100L18 -88L25 -74L17 -60L23 -46L15 -32L18 2Z", Ink.Hex("#B9BEC6"), 3.6f, 5);
            g.Line("M-16 -4L-22 -122", SKColors.White.Alpha(.8f), 4);
            g.Brush("M8 -120q6 40 0 84", 12, Rust.Alpha(.55f), .8f, .1f);
            g.Shape("M-40 -130L34 -146L36 -134L-38 -116Z", Ink.Gold, 3.2f, 2);
            g.Shape("M-10 -136L-16 -194H8L10 -140Z", Hull.Dark(.3f), 3.2f, 2);
            g.Oval(-4, -200, 11, 9, Ink.Gold, 3, 2);
        }, turn: 9);
        // Drawn outside the turned group, so the bowl stands level beside the leaning blade.
        g.Shape("M40 -2h26q-2 17 -13 17t-13 -17Z", Ink.Hex("#E8DCC0"), 2.6f, 2);
    }
}
