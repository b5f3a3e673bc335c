/*
 * Draws dishes and drinks, looked up by name in one table and painted when the delegate is invoked
 * with a Pencil and a colour. Most entries hand their contents as a callback to Bowl, Plate or
 * Drawer, which decide what covers what. What the given colour paints differs by entry: the vessel
 * in one, the soup or the food in another. Small helpers draw repeated pieces such as tofu slabs,
 * pork and scallions. Inside a callback the order still matters, as later pieces lie on top.
 */
using SkiaSharp;
using static Qelmarch.Art.Materials;

namespace Qelmarch.Art;

/// <summary>Food and drinks.</summary>
static class Meals
{
    static readonly SKColor Dough = Ink.Hex("#F3E3C3"), Crust = Ink.Hex("#D9A054"), Meat = Ink.Hex("#A8452C"),
        Date = Ink.Hex("#B5302A"), Chilli = Ink.Hex("#D8452F");

    public static readonly Dictionary<string, Action<Pencil, SKColor>> All = new()
    {
        ["congee"] = (p, c) =>
        {
            p.Bowl(China, Rice, () => { p.Disc(-6, -10, 8, 5, Date); Scallions(p, 8, -9); }, Blue);
            p.Steam(-24);
        },
        ["empty-bowl"] = (p, c) => p.Bowl(c, c.Dark(.35f)),
        ["pickle-congee"] = (p, c) => p.Bowl(Clay, Rice, () =>
        {
            // The mound is painted before its strips, and both take their tone from `c`; the bowl
            // is fixed in clay.
            p.Part("M-24 -6Q-22 -24 -2 -27Q22 -24 24 -6Q0 4 -24 -6Z", c.Dark(.1f), 4);
            foreach (var (x, y, turn) in ((float, float, float)[])[(-12, -14, 20), (2, -21, -30), (12, -13, 50), (-1, -9, -10)])
                p.Turned(x, y, turn, () => p.Part("M-7 -3H7V3H-7Z", c.Light(.25f), 1));
        }, Clay.Light(.4f)),
        ["dumpling-bao"] = (p, c) => { p.Turned(0, 6, 0, () => Bun(p, c)); p.Steam(-38, 20); },
        ["mutton-soup"] = (p, c) =>
        {
            // The handles go down before the bowl, whose body then covers their inner ends: they
            // reach in to x 40, while the rim is at 45.
            p.Part("M-56 -4H-40V8H-52ZM56 -4H40V8H52Z", Clay.Dark(.25f), 2);
            p.Bowl(Clay, Ink.Hex("#F0DDB4"), () =>
            {
                p.Turned(10, -16, 28, () =>
                {
                    p.Part("M-6 14L-5 -20Q-14 -22 -10 -30Q-4 -34 0 -28Q5 -34 10 -29Q13 -22 5 -20L6 14Z", Ink.Hex("#F6EAD0"), 3);
                    p.Part("M-12 16Q-14 -4 0 -8Q14 -4 12 16Z", Meat.Light(.15f), 4);
                });
                p.Disc(-20, -11, 10, 7, Meat.Light(.15f), 3);
                Scallions(p, -6, -6);
            }, Clay.Dark(.3f));
        },
        ["eight-treasures"] = (p, c) => p.Plate(China, () =>
        {
            p.Part("M-34 14C-34 -44 34 -44 34 14Q0 24 -34 14Z", Rice.Dark(.06f), 7);
            p.Part("M-20 -18Q0 -40 20 -18Q14 -10 8 -16Q2 -8 -4 -15Q-12 -8 -20 -18Z", Ink.Hex("#7A3A28"), 2);
            // Each piece is .86 as high as it is wide, so a radius of 6.5 gives 5.59. They come
            // after the rice and the dark cap so as to lie on both.
            foreach (var (x, y, r, dot) in ((float, float, float, SKColor)[])[(0, -31, 6, Date), (-22, -2, 6.5f, Date), (22, -2, 6.5f, Date),
                (-8, 2, 5, Leaf), (9, 2, 5, Ink.Hex("#E8B43C")), (-15, 12, 5, Ink.Hex("#E8B43C")), (16, 12, 5, Leaf), (0, 13, 6.5f, Date)])
                p.Disc(x, y, r, r * .86f, dot, 1.5f);
        }),
        ["round-table"] = (p, c) =>
        {
            p.Part("M-16 20L-22 46H22L16 20Z", Wood.Dark(.3f), 4);
            p.Part("M-54 -2Q-54 22 0 24Q54 22 54 -2Z", Red, 4);
            p.Disc(0, -4, 54, 24, Red.Light(.14f), 0);
            p.Disc(0, -8, 17, 8, China, 1);
            p.Part("M-12 -9Q-10 -22 0 -22Q10 -22 12 -9Q0 -4 -12 -9Z", c, 3);
            foreach (var (x, y, food) in ((float, float, SKColor)[])[(-34, -8, Leaf), (34, -8, Chilli), (-18, -20, Crust), (18, -20, Rice), (-20, 8, Rice),
                (20, 8, Crust)])
            {
                // The food sits 1.4 above the middle of its dish, which leaves more rim showing in
                // front: the dish ends at y + 5.4 and the food at y + 2.2.
                p.Disc(x, y, 11, 5.4f, China, 1);
                p.Spot(x, y - 1.4f, 7.6f, 3.6f, food);
            }
            p.Steam(-26, 9);
        },
        ["radish-cake"] = (p, c) => p.Plate(Blue.Light(.45f), () =>
        {
            // The lower two slabs come first and the third is laid over them. Its upper facet
            // spans y -26 to -18, which is why the scallions are centred at -21.
            foreach (var (x, y) in ((float, float)[])[(-15, 9), (15, 9), (0, -10)]) Slab(p, x, y, c, Crust);
            Scallions(p, 0, -21);
        }),
        ["braised-pork"] = (p, c) => p.Bowl(Ink.Hex("#3F5E6E"), Meat.Dark(.3f), () =>
        {
            // The last two chunks form the upper layer. They end at -28 + 10 = -18, just over the
            // tops of the side chunks at -21, so they appear to rest on them.
            foreach (var (x, y) in ((float, float)[])[(-21, -12), (21, -12), (0, -9), (-10, -28), (11, -28)]) Pork(p, x, y);
        }, Ink.GoldHigh),
        ["lotus-soup"] = (p, c) => p.Bowl(Ink.Hex("#9CC0A8"), c, () =>
        {
            // The two rear slices precede the front one, which overlaps them. The slices stand
            // partly out of the soup, and the bowl's front is painted after them.
            foreach (var (x, y, turn) in ((float, float, float)[])[(-18, -20, -14), (17, -22, 16), (0, -12, 0)]) p.Turned(x, y, turn, () =>
            {
                p.Disc(0, 0, 18, 17, Ink.Hex("#FBEBDD"), 3);
                p.Spot(0, 0, 3.4f, 3.4f, c.Dark(.45f));
                // Six holes, about 60 degrees apart, surround the central one. Their outer edge is
                // at 10 + 3.4 = 13.4, inside the slice's radius of 18.
                for (int i = 0; i < 6; i++) p.Spot(MathF.Cos(i * 1.047f) * 10, MathF.Sin(i * 1.047f) * 9.6f, 3.4f, 3.4f, c.Dark(.45f));
            });
        }),
        ["iron-tofu"] = (p, c) =>
        {
            p.Part("M-54 18H54V30Q0 40 -54 30Z", Wood, 4);
            p.Part("M-50 8Q-48 24 0 26Q48 24 50 8Z", Pencil.Iron.Dark(.4f), 3);
            p.Disc(0, 8, 50, 12, Pencil.Iron.Dark(.2f), 0);
            // Three slabs make the lower row and two the upper. At .78 size an upper slab ends at
            // -13 + 9.4 = -3.6, a little below the top of the middle one at 8 - 12.5 = -4.5.
            foreach (var (x, y) in ((float, float)[])[(-26, 6), (26, 6), (0, 8), (-13, -13), (14, -13)]) Slab(p, x, y, c.Light(.35f), Crust, .78f);
            p.Steam(-30, 20);
        },
        ["noodles"] = (p, c) =>
        {
            // The sticks are drawn before the bowl so that the bowl hides their tips. Turned by 32
            // degrees, the tips fall near y 13, below the rim's lowest point at 7.
            p.Sticks(14, -16, 32, Wood.Dark(.35f));
            p.Bowl(c, Chilli.Dark(.1f), () =>
            {
                p.Part("M-26 -8C-30 -26 -6 -32 2 -24C14 -34 32 -20 24 -6Q0 4 -26 -8Z", Ink.Hex("#F0D9A0"), 3);
                p.Mark("M-20 -10Q-16 -24 0 -20M-12 -6Q-8 -18 8 -18T20 -8M0 -5Q4 -14 14 -12", Crust, 2.6f);
                p.Part("M-20 -12Q-14 -22 -4 -18L-8 -13Z", Chilli, 1);
                Scallions(p, 10, -12);
            }, Ink.GoldHigh);
        },
        ["candied-haws"] = (p, c) => p.Turned(0, 0, 38, () =>
        {
            p.Part("M-2.6 -54H2.6L2 62H-2Z", Ink.Hex("#E3C58A"), 1.5f);
            for (int i = 0; i < 4; i++)
            {
                // Fruits are 22 apart but 26 high, so each overlaps the one before by 4 and the
                // skewer shows only at the ends. The gloss and the small mark use the same step
                // and must move with the fruit.
                p.Disc(0, -36 + i * 22, 14.5f, 13, c, 5);
                p.Spot(-5, -41 + i * 22, 4, 3, SKColors.White.Alpha(.9f));
                p.Mark($"M5 {-30 + i * 22}l3 -2", c.Light(.5f), 2.4f);
            }
        }),
        ["sweet-potato"] = (p, c) =>
        {
            p.Turned(0, 4, -16, () =>
            {
                p.Part("M-56 4C-50 -18 -20 -27 8 -24C36 -22 50 -10 56 -2C46 18 20 27 -8 25C-34 23 -48 14 -56 4Z", c, 7);
                p.Part("M-32 -8C-14 -22 24 -20 38 -6C24 10 -14 12 -32 -8Z", Ink.Hex("#F0993A"), 3);
                p.Part("M-18 -9C-6 -16 18 -15 26 -7C14 2 -6 2 -18 -9Z", Ink.Hex("#FFC766"), 0);
            });
            // Steam stays outside the turned frame so that it rises straight while the potato lies
            // aslant.
            p.Steam(-30, 20);
        },
        ["soy-milk"] = (p, c) =>
        {
            // The dough stick is drawn before the bowl instead of being passed as contents, so the
            // milk covers its lower end and it looks dipped. The bowl therefore gets null for
            // `heaped`.
            p.Turned(20, -24, 24, () =>
            {
                p.Part("M-8 -34Q0 -42 7 -34Q12 -20 7 -6T8 26H-8Q-12 10 -7 -4T-8 -34Z", Crust, 4);
                p.Mark("M0 -34Q3 -18 0 -4T1 24", Crust.Dark(.35f), 2.6f);
            });
            p.Bowl(China, c, null, Red);
            p.Spot(-14, -6, 12, 3, SKColors.White);
        },
        ["flatbread"] = (p, c) =>
        {
            p.Part("M10 -40A34 34 0 1 1 8 22L16 8L8 -6L18 -22Z", c.Dark(.12f), 5);
            p.Disc(-10, 8, 40, 36, c, 7);
            p.Spot(-12, 5, 30, 26, c.Light(.3f));
            // Each seed goes through Turned because Spot takes two radii but no angle.
            foreach (var (x, y, turn) in ((float, float, float)[])[(-28, -4, 30), (-14, -10, -20), (2, -4, 60), (-24, 12, -40), (-8, 6, 10), (8, 12, -30),
                (-12, 22, 50)])
                p.Turned(x, y, turn, () => p.Spot(0, 0, 4, 2.2f, c.Dark(.45f)));
        },
        ["tea-bowl"] = (p, c) =>
        {
            p.Part("M-48 34Q0 24 48 34Q34 48 0 48Q-34 48 -48 34Z", China, 4);
            // The bowl is lowered by 8 so that its foot, at 40 + 8 = 48, meets the bottom of the
            // saucer. The steam is outside this frame and has the 8 added by hand: -16 where
            // congee uses -24.
            p.Turned(0, 8, 0, () => p.Bowl(China, c, () =>
            {
                p.Turned(-12, -8, -18, () => p.Part("M-9 0Q0 -8 10 0Q0 6 -9 0Z", Leaf, 1));
                p.Turned(14, -5, 24, () => p.Part("M-7 0Q0 -6 8 0Q0 5 -7 0Z", Leaf, 1));
            }, c.Dark(.1f)));
            p.Steam(-16);
        },
        ["ginger-soup"] = (p, c) =>
        {
            p.Bowl(Clay.Dark(.2f), c, () =>
            {
                foreach (var (x, y) in ((float, float)[])[(-16, -10), (14, -11), (0, -6)])
                {
                    p.Disc(x, y, 11, 6.4f, Ink.Hex("#F6DC90"), 1.5f);
                    p.Mark($"M{x - 5} {y}q5 -4 10 0", c.Dark(.25f), 1.8f);
                }
            }, Ink.GoldHigh);
            p.Steam(-24);
        },
        ["tea-egg"] = (p, c) =>
        {
            p.Part("M0 -46C26 -46 38 -8 36 12C34 34 18 44 0 44C-18 44 -34 34 -36 12C-38 -8 -26 -46 0 -46Z", c, 8);
            p.Mark("M-30 -8L-14 -14L-6 -30M-14 -14L-8 4L-26 18M-8 4L12 -4L18 -24M12 -4L30 6M12 -4L10 22L-8 30M10 22L26 30", c.Dark(.5f), 3);
            // The peeled patch comes last to cover the cracks beneath it. Its edge runs through
            // (-14, -14) and (-6, -30), points of the first crack, so the shell seems to have
            // broken along that line; keep them equal.
            p.Part("M-33 -10L-14 -14L-6 -30L2 -46C-18 -46 -30 -26 -33 -10Z", Rice, 3);
        },
        ["ginger-sweets"] = (p, c) =>
        {
            p.Part("M-50 8L-16 -14L44 -6L54 16L12 36L-38 30Z", Ink.Hex("#EBDDB8"), 4);
            foreach (var (x, y, k) in ((float, float, float)[])[(-18, 2, 1), (20, 4, 1), (1, -16, 1.05f)]) p.Turned(x, y, 0, () =>
            {
                // The full outline is painted first and the two facets over it. They meet at (5,
                // -1), and the part left uncovered is the front facet in plain `c`.
                p.Part("M-19 -6L-6 -15L18 -9L20 9L6 17L-17 11Z", c, 0);
                p.Part("M-19 -6L-6 -15L18 -9L5 -1Z", c.Light(.45f), 0);
                p.Part("M5 -1L18 -9L20 9L6 17Z", c.Dark(.25f), 0);
            }, k);
        },
        ["rice-ball"] = (p, c) => p.Drawer(Wood, () =>
        {
            // `e` mirrors the ball about x 0: for -1 the tip is at x -18 and the base runs from
            // -35 to -1. The base lies at y 4, behind the drawer's front, which starts at 0.
            foreach (int e in (int[])[-1, 1]) p.Part($"M{e * 18} -32Q{e * 18 + 20} -8 {e * 18 + 17} 4H{e * 18 - 17}Q{e * 18 - 20} -8 {e * 18} -32Z", Rice, 4);
            p.Part("M-26 -8H-10V6H-26ZM10 -8H26V6H10Z", Ink.Hex("#3E5240"), 0);
        }),
        ["dumplings"] = (p, c) => p.Drawer(Wood, () =>
        {
            foreach (var (x, y) in ((float, float)[])[(-20, -10), (20, -10), (0, -4)])
            {
                // The bases end at y + 10, which is 0 for the rear pair and 6 for the front one,
                // so the drawer's front hides the lowest edge.
                p.Part($"M{x - 19} {y + 10}Q{x - 17} {y - 14} {x} {y - 15}Q{x + 17} {y - 14} {x + 19} {y + 10}Z", Dough, 4);
                p.Mark($"M{x - 10} {y - 8}l4 6M{x} {y - 11}v7M{x + 10} {y - 8}l-4 6", Dough.Dark(.35f), 2);
            }
        }),
        ["roast-duck"] = (p, c) => p.Drawer(Red, () =>
        {
            p.Part("M-34 4C-38 -22 -14 -34 8 -30C26 -27 36 -12 32 4Z", c, 6);
            p.Part("M12 -4Q8 -24 26 -32L34 -46Q42 -50 42 -42Q48 -38 41 -35L32 -25Q36 -10 26 2Z", c.Light(.12f), 4);
            p.Mark("M-24 -12Q-16 -24 -2 -24", SKColors.White.Alpha(.8f), 4);
        }),
        ["whole-fish"] = (p, c) => p.Drawer(Ink.Hex("#4A3A5E"), () =>
        {
            // The belly dips to about y 3, so the drawer's front cuts it off and the fish seems to
            // lie within.
            p.Part("M-52 -26L-36 -16C-20 -32 16 -34 36 -14C18 6 -18 8 -36 -6L-52 2L-46 -12Z", c, 5);
            p.Mark("M-18 -20l6 14M-6 -23l6 18M6 -23l6 16", c.Dark(.4f), 3);
            p.Spot(24, -16, 3, 3, Ink.Black);
            Scallions(p, -8, -28);
        }),
    };

    static void Bun(Pencil p, SKColor c)
    {
        // The pleats all start near y -30, under the knot, and spread downward; moving the knot
        // means moving their starts.
        p.Part("M-48 18C-50 -12 -22 -30 -4 -33Q0 -42 5 -33C22 -30 50 -12 48 18Q44 34 0 34Q-44 34 -48 18Z", c, 8);
        p.Mark("M0 -30Q-12 -22 -20 -4M-2 -30Q-28 -20 -34 2M1 -30Q0 -16 2 -2M2 -30Q16 -22 22 -4M4 -30Q30 -18 36 2", c.Dark(.3f), 3);
    }

    static void Scallions(Pencil p, float x, float y)
    {
        foreach (var (dx, dy) in ((float, float)[])[(-9, 1), (0, -3), (8, 2)]) p.Disc(x + dx, y + dy, 4.2f, 3, Leaf, 1);
    }

    /// <summary>A slab of tofu, white inside and fried on its front.</summary>
    static void Slab(Pencil p, float x, float y, SKColor c, SKColor face, float size = 1) => p.Turned(x, y, 0, () =>
    {
        // `c` fills the whole block, then two facets are laid on it. `face` paints the upper facet
        // and a darker `c` the right one, which leaves the front in plain `c`. The three paths
        // share the corner (10, -8).
        p.Part("M-19 -8L-8 -16H20V4L10 12H-19Z", c, 0);
        p.Part("M-19 -8L-8 -16H20L10 -8Z", face, 0);
        p.Part("M10 -8L20 -16V4L10 12Z", c.Dark(.2f), 0);
    }, size);

    static void Pork(Pencil p, float x, float y)
    {
        // Coordinates are added to `x` and `y` directly, with no frame, so a chunk can be moved
        // but not turned or scaled here. The pale band must follow the meat to cross it.
        p.Part($"M{x - 14} {y - 9}Q{x} {y - 13} {x + 14} {y - 9}V{y + 10}H{x - 14}Z", Meat, 2);
        p.Part($"M{x - 14} {y - 2}H{x + 14}V{y + 3}H{x - 14}Z", Ink.Hex("#F3CFA8"), 0);
        p.Mark($"M{x - 8} {y - 7}h8", SKColors.White.Alpha(.8f), 2.6f);
    }
}
