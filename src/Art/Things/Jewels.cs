/*
 * Draws jade, blades with faces, their broken shards and graded gems as layered vector shapes. Two
 * tables map a name to a delegate; a caller looks one up and invokes it with a Pencil and a base
 * colour, and for `Signed` also with a grade character. Blade and Shards share the tooth outlines,
 * while Gem wraps a small sign in stone and setting. The order of calls is the stacking order,
 * because later shapes cover earlier ones, and y grows downward.
 */
using SkiaSharp;
using static Qelmarch.Art.Materials;

namespace Qelmarch.Art;

/// <summary>Jade, gems for it, and teeth.</summary>
static class Jewels
{
    public static readonly Dictionary<string, Action<Pencil, SKColor>> All = new()
    {
        ["river-jade"] = (p, c) =>
        {
            p.Cord("M-2 -26Q-20 -48 0 -56Q20 -48 2 -26", Ink.Hex("#C9B08A"), 4);
            p.Part("M-36 6C-40 -20 -14 -34 8 -30C34 -26 46 0 36 22C26 42 -8 46 -24 36Q-34 28 -36 6Z", c.Dark(.1f), 8);
            p.Part("M-36 6C-40 -20 -14 -34 8 -30Q2 -12 -14 -4Q-26 2 -36 6Z", Ink.Hex("#A89A80"), 0);
            p.Spot(0, -20, 5, 5, Ink.Black);
            p.Mark("M-8 14Q4 20 18 10", c.Light(.6f), 4);
        },
        ["ground-jade"] = (p, c) =>
        {
            p.Cord("M-2 -30Q-20 -50 0 -58Q20 -50 2 -30", Red, 4);
            p.Part("M-28 -30Q0 -40 28 -30Q40 -14 36 6L40 24L26 42L8 38L-12 44Q-38 34 -36 4Q-38 -18 -28 -30Z", c, 8);
            p.Part("M36 6L40 24L26 42L8 38L-12 44L-8 30L10 26L16 12Z", Ink.Hex("#A89A80"), 0);
            p.Spot(0, -24, 5, 5, Ink.Black);
            p.Mark("M-26 0L-8 -14M-26 16L10 -12", SKColors.White.Alpha(.8f), 4.4f);
        },
        ["linked-rings"] = (p, c) =>
        {
            p.Cord("M0 -30V-56M0 42V54", Red, 4.4f);
            Ring(p, c, 36, 12);
            // Ticks stand .785 radians, about 45 degrees, apart and run from radius 22 to 28 about
            // (0, 4), the centre Ring uses. For i = 2 that is from about (0, 26) to (0, 32).
            for (int i = 0; i < 8; i++)
                p.Mark($"M{MathF.Cos(i * .785f) * 22} {4 + MathF.Sin(i * .785f) * 22}"
                    + $"L{MathF.Cos(i * .785f) * 28} {4 + MathF.Sin(i * .785f) * 28}", c.Dark(.3f), 3.4f);
            p.Tassel(Red, 46, 18);
        },
        ["double-fish"] = (p, c) =>
        {
            p.Cord("M0 -30V-58", Red, 4.4f);
            p.Disc(0, -44, 6, 6, Ink.Gold, 2);
            p.Tassel(Red, 46, 18);
            // Both fish are one drawing, given a half turn about (0, 4) for the second, so the
            // outline has to interlock with its own turned copy. `turn` also picks the tone.
            foreach (int turn in (int[])[0, 180]) p.Turned(0, 4, turn, () =>
            {
                p.Part("M-2 -38C30 -42 44 -10 34 14Q40 24 34 34Q26 30 22 22C24 0 16 -14 -2 -12C-20 -10 -20 -36 -2 -38Z", c.Light(turn == 0 ? 0 : .35f), 5);
                p.Spot(-4, -26, 3.6f, 3.6f, Ink.Black);
                p.Mark("M10 -32q8 5 5 14M20 -24q8 6 4 16", c.Dark(.3f), 2.8f);
            });
        },
        ["warm-jade"] = (p, c) =>
        {
            p.Glow(0, 4, 62, Ink.Hex("#FF9A4A").Alpha(.75f));
            p.Cord("M0 -32V-58", Red, 4.4f);
            p.Disc(0, -46, 6, 6, Ink.Gold, 2);
            p.Tassel(Red, 48, 18);
            p.Disc(0, 4, 39, 39, c, 8);
            p.Part("M0 -26C22 -10 24 12 10 24Q14 8 2 2Q-2 16 -12 26C-26 10 -18 -8 0 -26Z", Ink.Hex("#F0843A"), 3);
            p.Part("M-4 26Q-10 14 0 8Q8 16 4 26Z", Ink.Hex("#FFD87A"), 0);
            p.Mark("M-28 -4Q-25 -20 -12 -26", SKColors.White.Alpha(.85f), 4.4f);
        },
        ["gem-pendant"] = (p, c) =>
        {
            p.Cord("M-10 -34Q-30 -62 0 -62Q30 -62 10 -34", Red, 4.4f);
            p.Tassel(Red, 42);
            p.Part("M0 -34C10 -48 34 -40 32 -22C50 -20 50 8 34 12C34 34 12 46 0 40C-12 46 -34 34 -34 12C-50 8 -50 -20 -32 -22C-34 -40 -10 -48 0 -34Z", c, 8);
            p.Disc(0, 3, 21, 21, Ink.GoldHigh, 3);
            p.Word("你", 0, 13, 28, Red.Dark(.2f));
            p.Mark("M-32 -8Q-30 -16 -22 -18", SKColors.White.Alpha(.9f), 4);
            foreach (int e in (int[])[-1, 1]) p.Disc(e * 12, -36, 5, 5, Ink.White, 1);
        },
        ["jade-chips"] = (p, c) =>
        {
            foreach (var (x, y, turn, k) in ((float, float, float, float)[])[(-24, 18, 10, 1.1f), (20, 22, 70, 1.15f), (-2, -2, 30, 1.5f),
                (30, -8, 0, .7f), (-30, -12, 50, .66f), (4, 36, 20, .74f)])
                p.Turned(x, y, turn, () =>
                {
                    // The whole chip goes down first, then a lit facet and a shaded one that meet
                    // at (0, 0). The lower left keeps the plain colour as a third facet, so the
                    // three paths must share their corners.
                    p.Part("M-18 4L-8 -14L12 -12L18 6L2 16Z", c, 0);
                    p.Part("M-18 4L-8 -14L12 -12L0 0Z", c.Light(.5f), 0);
                    p.Part("M0 0L12 -12L18 6L2 16Z", c.Dark(.22f), 0);
                }, k);
        },
        ["incisor-blade"] = (p, c) => Blade(p, c, Incisor, () => { p.Disc(0, -10, 5, 6, Ink.Black, 0); Brows(p, 2); }),
        ["canine-blade"] = (p, c) => Blade(p, c, Canine, () => { p.Mark("M-7 -7Q0 -13 7 -7", Ink.Black, 3.4f); Brows(p, 5); }),
        ["molar-blade"] = (p, c) => Blade(p, c, Molar, () => { p.Mark("M-6 -9H6", Ink.Black, 3.4f); Brows(p, 0); }),
        ["wisdom-blade"] = (p, c) => Blade(p, c, Wisdom, () => { p.Mark("M-4 -8Q4 -6 8 -12", Ink.Black, 3.4f); Brows(p, -4); }),
        ["milk-blade"] = (p, c) => Blade(p, c, Milk, () =>
        {
            p.Mark("M-6 -11Q0 -4 6 -11", Ink.Black, 3.4f);
            p.Spot(-15, -12, 4, 3, Ink.Hex("#F0A0A0"));
            p.Spot(15, -12, 4, 3, Ink.Hex("#F0A0A0"));
        }),
        ["incisor-shards"] = (p, c) => Shards(p, c, Incisor),
        ["canine-shards"] = (p, c) => Shards(p, c, Canine),
        ["molar-shards"] = (p, c) => Shards(p, c, Molar),
        ["wisdom-shards"] = (p, c) => Shards(p, c, Wisdom),
        ["milk-shards"] = (p, c) => Shards(p, c, Milk),
    };

    /// <summary>
    /// Gems of ten grades. The setting gets better with every third grade, the studs below count the steps between, and the tenth has
    /// petals.
    /// </summary>
    public static readonly Dictionary<string, Action<Pencil, SKColor, char>> Signed = new()
    {
        ["gold-dust"] = Gem((p, c) =>
        {
            foreach (var (x, y) in ((float, float)[])[(-14, 12), (-5, 13), (5, 12), (14, 13), (-9, 3), (1, 3), (10, 4), (-4, -6), (5, -6), (0, -15)])
                p.Spot(x, y, 4.8f, 4.4f, c);
        }),
        ["blade-shard"] = Gem((p, c) =>
        {
            p.Part("M-16 12L10 -20L18 -16L12 -2L2 4L-2 14L-12 18Z", c, 2);
            p.Mark("M-8 10L10 -12", SKColors.White, 2.4f);
        }),
        ["spring-vine"] = Gem((p, c) =>
        {
            p.Mark("M-8 20C-14 0 12 4 10 -8C8 -18 -8 -14 -4 -5", c, 5);
            p.Turned(-9, 10, -70, () => Sprig(p, c));
            p.Turned(9, 0, 80, () => Sprig(p, c));
        }),
        ["year-ring"] = Gem((p, c) =>
        {
            // An SVG arc whose ends coincide draws no curve, so each ring ends .1 below its start
            // and the large-arc flag sends it the long way round. The rings are slightly flat: r =
            // 20 gives a height radius of 18.8.
            foreach (float r in (float[])[20, 13, 6]) p.Mark($"M{-r} 0A{r} {r * .94f} 0 1 1 {-r} .1", c, 3.6f);
            p.Mark("M0 0L14 14", c, 3);
        }),
        ["well-water"] = Gem((p, c) =>
        {
            p.Part("M0 -21C10 -6 16 2 14 9C12 20 -12 20 -14 9C-16 2 -10 -6 0 -21Z", c, 2);
            p.Mark("M-7 8Q-5 14 1 14", SKColors.White, 3);
        }),
        ["ice-chip"] = Gem((p, c) =>
        {
            for (int i = 0; i < 6; i++) p.Turned(0, 0, i * 60, () => p.Mark("M0 0V-20M0 -12l-6 -5M0 -12l6 -5", c, 3.8f));
        }),
        ["hearth-fire"] = Gem((p, c) =>
        {
            p.Part("M2 -22C18 -6 20 8 12 17Q0 22 -12 17C-20 8 -14 -2 -6 -8Q-4 -2 0 -2Q4 -10 2 -22Z", c, 2);
            p.Spot(0, 11, 5, 6, SKColors.White.Alpha(.85f));
        }),
        ["spark"] = Gem((p, c) =>
        {
            foreach (var (x, y, k) in ((float, float, float)[])[(-2, 2, 1), (13, -13, .45f), (-15, -14, .36f)])
                p.Turned(x, y, 0, () => p.Part("M0 -18Q3 -3 17 0Q3 3 0 18Q-3 3 -17 0Q-3 -3 0 -18Z", c, 0), k);
        }),
        ["city-brick"] = Gem((p, c) =>
        {
            // Rows are 11 apart and bricks 8 high, which leaves joints of 3. The widths leave the
            // same gap sideways: -18 + 16 = -2, and the next brick starts at 1.
            foreach (var (x, y, wide) in ((float, float, float)[])[(-18, -14, 16), (1, -14, 17), (-18, -3, 9), (-6, -3, 14), (11, -3, 8), (-18, 8, 16),
                (1, 8, 17)])
                p.Part($"M{x} {y}h{wide}v8h{-wide}Z", c, 0);
        }),
        ["sole-mud"] = Gem((p, c) => p.Turned(0, 0, 14, () =>
        {
            p.Part("M-8 -20Q0 -24 8 -19Q13 -8 7 2H-7Q-13 -10 -8 -20ZM-6 6H7Q8 20 0 20Q-8 20 -6 6Z", c, 0);
        }), .5f),
    };

    /// <summary>
    /// Runs once per entry while the table is built and returns the delegate that draws. That
    /// delegate calls `sign` after the stone and before the gloss, in a colour lightened by
    /// `light`, so a sign has the inner spot of radius 28 to fit into.
    /// </summary>
    static Action<Pencil, SKColor, char> Gem(Action<Pencil, SKColor> sign, float light = .62f) => (p, c, grade) =>
    {
        // `level` counts from 0, so 四 gives 3. Levels 0 to 2 get no rim, 3 to 5 a rim in the first
        // metal, 6 and up one in the second. A character outside the ten gives -1, which draws
        // neither rim nor studs.
        int level = "一二三四五六七八九十".IndexOf(grade);
        SKColor metal = level < 6 ? Ink.Hex("#C7D2D8") : Ink.Hex("#EBC052");
        // Petals come before the rim, which hides their feet. They peak 47 from the centre, so
        // about 5 shows beyond the rim's radius of 42.
        if (level == 9) for (int i = 0; i < 8; i++) p.Turned(0, 0, i * 45, () => p.Part("M-14 -34Q0 -60 14 -34Z", metal, 4));
        if (level > 2) p.Disc(0, 0, 42, 42, metal, 6);
        p.Disc(0, 0, 35, 35, c.Dark(.3f), 7);
        p.Spot(0, 0, 28, 28, c.Dark(.12f));
        sign(p, c.Light(light));
        p.Mark("M-28 -8Q-24 -22 -10 -28", SKColors.White.Alpha(.9f), 5);
        // The remainder by three sets the number of studs, and half of it centres the row: level 4
        // leaves 1, so two studs stand at x -7.5 and 7.5. Level 9 leaves 0 and would get one stud
        // without the second condition.
        for (int i = 0; i <= level % 3 && level < 9; i++)
            p.Disc((i - level % 3 * .5f) * 15, 40, 6.4f, 6.4f, level > 2 ? metal.Light(.3f) : c.Light(.3f), 1.5f);
    };

    static void Sprig(Pencil p, SKColor c) => p.Part("M0 0Q-8 -8 0 -17Q8 -8 0 0Z", c, 0);

    /// <summary>
    /// The hole is a dark disc painted over the ring and not an opening, so nothing drawn earlier
    /// shows through it.
    /// </summary>
    static void Ring(Pencil p, SKColor c, float r, float hole)
    {
        p.Disc(0, 4, r, r, c, 8);
        p.Mark($"M{-r * .74f} -4Q{-r * .66f} {-r * .52f} {-r * .2f} {-r * .66f}", SKColors.White.Alpha(.85f), 4);
        p.Disc(0, 4, hole, hole, Ink.Hex("#3A3A36"), 0);
    }

    // Outlines of the five kinds of teeth, crown below.
    const string Incisor = "M-20 18Q0 26 20 18L16 -16Q10 -44 0 -46Q-10 -44 -16 -16Z";
    const string Canine = "M-18 12C-22 -14 -12 -36 4 -50C14 -34 22 -12 18 12Q0 20 -18 12Z";
    const string Molar = "M-25 16Q0 26 25 16C30 -6 24 -18 19 -46L8 -42L4 -22H-4L-8 -42L-19 -46C-24 -18 -30 -6 -25 16Z";
    const string Wisdom = "M-24 18Q-4 28 22 14C32 -8 18 -20 24 -44L12 -44L4 -22L-6 -24L-6 -46L-18 -42C-16 -20 -34 -6 -24 18Z";
    const string Milk = "M-21 14Q0 26 21 14C26 -8 18 -34 0 -36C-18 -34 -26 -8 -21 14Z";

    /// <summary>A tooth with its crown above and two roots.</summary>
    public static void Tooth(Pencil p, SKColor c, float size) => p.Turned(0, 0, 0, () =>
    {
        // The crown is at the top here, the reverse of the outline constants. The surrounding
        // frame neither moves nor turns; it is there to apply `size`.
        p.Part("M-28 -22C-28 -42 -10 -42 0 -33C10 -42 28 -42 28 -22C28 -4 20 8 18 30Q13 42 7 32L4 10H-4L-7 32Q-13 42 -18 30C-20 8 -28 -4 -28 -22Z", c, 7);
        p.Mark("M-20 -22Q-20 -32 -11 -33", SKColors.White, 4);
    }, size);

    /// <summary>One of the five talking blades, with its face.</summary>
    static void Blade(Pencil p, SKColor c, string tooth, Action mouth) => p.Turned(0, 0, 34, () =>
    {
        // The roots point up and form the blade's tip. Scaling by 1.25 about (0, -26) puts a crown
        // edge at y 18 at 18 * 1.25 - 26 = -3.5, next to the guard, which is painted later over
        // the join.
        p.Turned(0, -26, 0, () =>
        {
            p.Part(tooth, c, 7);
            // `mouth` runs in the same small frame as the eyes, so its shapes must fit around
            // them: eyes at y -19, brows around -27, mouths near -10.
            p.Turned(0, 12, 0, () => { mouth(); p.Spot(-8, -19, 2.8f, 3.4f, Ink.Black); p.Spot(8, -19, 2.8f, 3.4f, Ink.Black); }, .9f);
        }, 1.25f);
        p.Part("M-26 0H26L20 10H-20Z", Ink.Gold, 3);
        p.Part("M-7 10H7V44H-7Z", Ink.Hex("#6E4A78"), 3);
        p.Mark("M-6 18L6 23M-6 26L6 31M-6 34L6 39", Ink.GoldHigh, 2.8f);
        p.Disc(0, 48, 9, 8, Ink.Gold, 2.5f);
    });

    static void Brows(Pencil p, float anger)
    {
        // A positive `anger` lowers the inner ends into a frown: 5 gives outer -29.5 and inner
        // -24.5. With -4 the inner ends rise to -29, above the outer ends at -25.
        float outer = -27 - anger / 2, inner = -27 + anger / 2;
        p.Mark($"M-13 {outer}L-4 {inner}M13 {outer}L4 {inner}", Ink.Black, 2.8f);
    }

    /// <summary>Pieces of a broken blade, whose point has come off.</summary>
    static void Shards(Pencil p, SKColor c, string tooth)
    {
        // Both pieces are the same tooth, each kept by Inside to one side of a zigzag crack, then
        // moved and turned apart. The upper piece's crack sits 4 higher, which widens the gap. The
        // bounds at 60 lie beyond all five outlines, so the crack alone does the cutting.
        p.Turned(-6, 12, -10, () =>
        {
            p.Inside("M-60 -14L-12 -6L-3 -16L8 -4L60 -12V60H-60Z", () => p.Part(tooth, c, 6));
            // Repeats the zigzag of the clip path above, trimmed to about the tooth's width.
            // Change the points of both together, or the dark edge leaves the break.
            p.Mark("M-18 -7L-12 -6L-3 -16L8 -4L18 -6", c.Dark(.65f), 3);
        }, 1.3f);
        p.Turned(4, 2, 14, () =>
        {
            p.Inside("M-60 -60H60V-16L8 -8L-3 -20L-12 -10L-60 -18Z", () => p.Part(tooth, c, 5));
            p.Mark("M-17 -11L-12 -10L-3 -20L8 -8L17 -10", c.Dark(.65f), 3);
        }, 1.3f);
        p.Part("M32 22L42 16L46 27L36 32ZM-42 -16L-34 -24L-28 -14L-36 -8Z", c, 2);
    }
}
