/*
 * Paints set pieces for special maps and hands them out by name through `All`. `Deep` ties a key
 * to a `Scenery` that holds a drawing delegate, which takes a canvas and a seed, along with flags
 * and lamp positions; `DreamThings` adds its own table. The drawing methods work around a local
 * origin near the ground, where height is negative y, and paint from back to front, so the order
 * of calls decides what covers what. Variation comes from the seed, by remainder or through a
 * `Random` made from it, so a seed gives the same choices each time.
 */
using SkiaSharp;
using static Qelmarch.Art.DeepThings;
using static Qelmarch.Art.MoneyThings;
using static Qelmarch.Art.ThingParts;

namespace Qelmarch.Art;

/// <summary>
/// Things that only special maps have: under the earth, behind closed doors, where money lies. Those of fog, tower and tales are in
/// `DreamThings`.
/// </summary>
static class SpecialThings
{
    static readonly SKColor Page = Ink.Hex("#F4EAD2");
    /// <summary>
    /// Entries are picked with `seed % 5`, `r.Next(5)` or `r.Next(2) * 4`, so the array must keep
    /// at least five colours; with fewer, some seeds would end in an index error. Seeds must not be
    /// negative, as the remainder would be negative too.
    /// </summary>
    static readonly string[] Covers = ["#33536B", "#8C4A3A", "#6E7A4A", "#A8853F", "#5E4A6E"];
    static readonly Buildings.Style Evening = new(Ink.Hex("#A8503C"), Ink.Hex("#8E3B2D"), Ink.Hex("#FFE4B0"));

    /// <summary>
    /// `Walkable` reads the flags: a thing blocks the way if it is `Solid` and not `Flat`, so
    /// `Flat` crumbs and coins can be walked over. Lamp positions repeat places from the drawing
    /// code, as with the lantern of "ledger-heap" at (6, -246) and its lamp at (6, -226); move both
    /// together.
    /// </summary>
    static readonly Dictionary<string, Scenery> Deep = new()
    {
        ["rice-sacks"] = new((g, _) => Sacks(g)),
        ["great-book"] = new((g, _) => GreatBook(g)) { Lamps = [(-20, -52, 120)] },
        ["book-column"] = new(BookColumn) { Common = true },
        ["page-crumbs"] = new(PageCrumbs) { Flat = true, Common = true },
        ["shared-foot"] = new((g, _) => SharedFoot(g)) { Lamps = [(0, -96, 130)] },
        ["dam"] = new((g, _) => Dam(g)),
        ["sleeping-jar"] = new(SleepingJar) { Common = true },
        ["two-cradles"] = new((g, _) => Cradles(g)) { Lamps = [(0, -92, 130)] },
        ["evening-house"] = new((g, n) => Buildings.House(g, 3, Evening, n % 2 == 0))
        {
            Lamps = [(-64, -34, 70), (64, -34, 70),
            (0, -30, 60)]
        },
        ["fish"] = new((g, n) => Fish(g, n)) { Solid = false },
        ["milk-teeth"] = new(MilkTeeth) { Common = true },
        ["dentist-chair"] = new((g, _) => DentistChair(g)),
        ["ledger-shelf"] = new(LedgerShelf) { Common = true },
        ["great-abacus"] = new((g, _) => Abacus(g)),
        ["ledger-heap"] = new((g, _) => LedgerHeap(g)) { Lamps = [(6, -226, 150)] },
        ["upside-stage"] = new((g, _) =>
        {
            Props.Shadow(g, 200, 26);
            // The bars start at -250, a little below the line where the stage hangs, and are
            // painted first, so that the stage covers their lower ends.
            foreach (float x in (float[])[-150, 150]) g.Band($"M{x} -250V-420", Iron, 8);
            // The negative scale mirrors the stage about y -262, so it hangs down from there: a
            // point at -100 in the stage lands at -162 here.
            g.At(0, -262, () => { g.Scale(1, -1); FogThings.Stage(g, Ink.Hex("#A83A44")); });
        })
        { Lamps = [(-190, -52, 90), (190, -52, 90)] },
        ["salt-crystal"] = new(SaltCrystal) { Common = true },
        ["well-light"] = new((g, _) => WellLight(g, true)),
        ["moonbeam"] = new((g, _) => WellLight(g, false)),
        ["great-lamp"] = new((g, _) => GreatLamp(g)),
        ["rib"] = new((g, _) => Rib(g)) { Common = true },
        ["unfinished"] = new((g, _) => Unfinished(g)) { Lamps = [(-6, -88, 130)] },
        ["coin-pig"] = new((g, _) => CoinPig(g)),
        ["firewood"] = new((g, n) => Firewood(g, n)) { Common = true },
        ["coins"] = new(Coins) { Flat = true, Common = true },
        ["gold-heap"] = new((g, n) => GoldHeap(g, n)) { Lamps = [(0, -40, 90)] },
        ["pawn-counter"] = new((g, _) => PawnCounter(g)) { Lamps = [(-150, -120, 90), (150, -120, 90)] },
        ["pawn-shelf"] = new((g, _) => PawnShelf(g)),
        ["ingot-bank"] = new((g, _) => IngotBank(g)) { Lamps = [(0, -40, 130)] },
        ["clay-guard"] = new(ClayGuard) { Common = true },
        ["half-throne"] = new((g, _) => HalfThrone(g)) { Lamps = [(-60, -120, 140)] },
    };

    /// <summary>
    /// Must stand after `Deep`, because static fields are filled in the order of the text. A key
    /// that is in both tables makes the constructor throw, while a key repeated inside `Deep` would
    /// just replace the earlier entry.
    /// </summary>
    public static readonly Dictionary<string, Scenery> All = new([.. Deep, .. DreamThings.All]);

    /// <summary>A high pile of rice sacks.</summary>
    static void Sacks(SKCanvas g)
    {
        Props.Shadow(g, 150, 20, 4, 2, .42f);
        // Rows of four, three, two and one sack, listed from the ground up, so that a higher sack
        // covers the tied necks of those beneath it.
        foreach (var (x, y) in ((float, float)[])[(-96, -2), (-32, 0), (32, -1), (94, 1), (-64, -50), (0, -48), (62, -50), (-30, -98),
            (34, -97), (2, -144)])
            g.At(x, y, () =>
            {
                // The remainder is zero only for the sacks at x -64 and 0, both in the second row;
                // the others get the darker straw. Moving a sack sideways can therefore change its
                // colour.
                g.Shape("M-32 2Q-42 -30 -22 -44L-11 -49L-16 -60H15L11 -49L22 -44Q42 -30 32 2Q0 9 -32 2Z",
                    x % 64 == 0 ? Straw : Straw.Dark(.1f), 3.2f, 6);
                g.Band("M-13 -50H13", Cloth, 4);
                g.Text("米", 0, -10, 26, Cloth, Align.Centre, Fonts.Brush);
            });
        g.Fill("M128 -26q10 12 8 30h-9q4 -18 -4 -28Z", SKColors.White);
        // The heap comes after the falling stream, whose foot ends at y 4, and hides that end.
        g.Shape("M104 12Q124 -16 142 -15Q164 -8 182 12Q144 20 104 12Z", Ink.Hex("#FBF8EE"), 2.8f, 4);
    }

    /// <summary>A huge open book.</summary>
    static void GreatBook(SKCanvas g)
    {
        Props.Shadow(g, 236, 28, 8, 2, .45f);
        var cover = Ink.Hex("#3F6478");
        g.Shape("M-226 8V-10H226V8Z", cover, 3.8f, 4);
        g.Shape("M-212 -10V-124H218V-10Z", Page, 3.6f, 0);
        // Thirteen page edges, 8 apart from y -18 to -114, which keeps them inside the block of
        // pages between -10 and -124.
        for (int i = 0; i < 13; i++) g.Line($"M-208 {-18 - i * 8}H216", Ink.Hex("#B59E74").Alpha(.75f), 2);
        g.Shape("M-226 8V-142H-204V8Z", cover.Dark(.1f), 3.4f, 3);
        g.Shape("M-226 -124L-178 -226H262L226 -124Z", cover, 4, 7);
        g.Shape("M-90 -142L-64 -206H94L76 -142Z", Page, 3, 2);
        g.Text("好吃", 4, -156, 50, Ink.Black, Align.Centre, Fonts.Brush);
        // Nine ovals on a ring around (-20, -48), .7 radians apart, reach 5.6 of the 6.28 radians
        // of a full turn. Joined with a large oval in the middle they give one path with a
        // scalloped edge, like bites, instead of ten separate outlines.
        using var hole = Limbs.Join([.. Enumerable.Range(0, 9).Select(i => Brushwork.OvalPath(-20 + 40 * MathF.Cos(i * .7f), -48 + 36
            * MathF.Sin(i * .7f), 19, 17)),
            Brushwork.OvalPath(-20, -44, 42, 44)]);
        g.Save();
        // The bites reach below the pages, so the clip cuts them at y -2. `Restore` has to follow
        // before the room inside the hole is painted, or the clip would stay on for all later
        // drawing.
        g.ClipRect(new(-210, -122, 216, -2));
        g.Shape(hole, Ink.Hex("#5A3A26"), 4, 0);
        g.Restore();
        g.Oval(-20, -34, 26, 24, Ink.Hex("#FFCB74"), 0, 0);
        g.Shape("M-44 -6V-26H-4V-6Z", Wood, 2.6f, 2);
        g.Shape("M-38 -26h16v-7h-16Z", Cloth, 2, 1);
        Props.Lantern(g, -20, -84, .8f);
        foreach (var (x, y, r) in ((float, float, float)[])[(142, -66, 17), (178, -36, 11), (-134, -34, 13), (-112, -92, 9),
            (104, -26, 8)]) { g.Oval(x, y, r, r, Ink.Hex("#5A3A26"), 3, 0); }
    }

    static void BookColumn(SKCanvas g, int seed)
    {
        // Six to eight books: seed 4 gives 6 + 1 = 7. `top` is the y of the upper edge, for these
        // seven between -185 and -129, and the loose cover on the next line is placed right on it.
        float top = Books(g, seed, 6 + seed % 3, eaten: true);
        g.Shape($"M-40 {top}L-30 {top - 15}H42L34 {top}Z", Ink.Hex(Covers[seed % 5]), 3, 3);
    }

    /// <summary>A pile of books. Returns its height.</summary>
    public static float Books(SKCanvas g, int seed, int count, bool eaten)
    {
        // The order of the random calls is part of the picture: one more call shifts each later
        // width, place and colour. With `eaten` set, a further number is drawn for each book, so
        // the same seed gives another pile than without it.
        var r = new Random(seed);
        Props.Shadow(g, 56, 12, 4, 0, .4f);
        // `y` is the underside of the next book and moves up by the height of each one. What is
        // returned is thus a coordinate, negative for a pile of any size, and 4 when `count` is
        // zero.
        float y = 4;
        for (int i = 0; i < count; i++)
        {
            float w = r.Between(38, 50), x = r.Between(-7, 7), h = r.Between(19, 27);
            var c = Ink.Hex(Covers[r.Next(5)]);
            g.Shape($"M{x - w} {y}V{y - h}H{x + w}V{y}Z", c, 3, 2);
            // The pages reach one unit past the cover on the right and paint over its outline, so
            // the pile shows its open side there.
            g.Shape($"M{x - w + 8} {y - 4}V{y - h + 4}H{x + w + 1}V{y - 4}Z", Page, 2, 0);
            g.Line($"M{x - w + 10} {y - h * .5f}H{x + w}", Ink.Hex("#B59E74"), 1.8f);
            y -= h;
            // `y` has already moved to the top of this book, so half of `h` is added to put the
            // hole in the middle of its side.
            if (eaten && r.Next(3) == 0) g.Oval(x + r.Between(-20, 24), y + h * .5f, 7, 6, Ink.Hex("#5A3A26"), 2, 0);
        }
        return y;
    }

    static void PageCrumbs(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        // Arguments are evaluated from left to right, so each scrap takes its place, then its
        // size, then its turn from `r`; the drawing itself uses no random numbers.
        for (int i = 0; i < 9; i++) g.At(r.Between(-60, 60), r.Between(-26, 26), () =>
        {
            g.Shape("M-9 5L-7 -6L5 -7L10 1L3 6Z", Page, 2, 0);
            g.Line("M-4 -2h7M-4 1h5", Ink.Soft.Alpha(.7f), 1.4f);
        }, r.Between(.7f, 1.4f), r.Between(-50, 50));
    }

    /// <summary>The foot that both halves of the bridge share: one stone, with stone and timber on it.</summary>
    static void SharedFoot(SKCanvas g)
    {
        Props.Shadow(g, 290, 34, 8, 2, .45f);
        var stone = Ink.Hex("#B4B8AC");
        var oak = Ink.Hex("#B5834E");
        foreach (float x in (float[])[-190, -96])
        {
            g.Shape($"M{x - 17} -58L{x - 12} -348H{x + 16}L{x + 19} -58Z", oak, 3.8f, 5);
            g.Band($"M{x - 20} -122H{x + 22}", Iron, 7);
        }
        g.Band("M-196 -90L-92 -236M-92 -90L-196 -236M-196 -238L-92 -330", oak.Dark(.15f), 12);
        g.Shape("M-236 -336H-58L-66 -362H-244Z", oak.Light(.15f), 3.8f, 4);
        // The path is kept because it serves twice, as the outline and as the clip for the joints
        // inside it.
        using var pier = ((PathData)"M74 -58L86 -336H206L222 -58Z").ToPath();
        g.Shape(pier, stone, 4, 7);
        g.Inside(pier, () =>
        {
            // Courses are 29 high and stones 44 wide, with odd courses shifted by half a stone:
            // row 1, column 0 starts at (82, -311). The grid runs wider than the pier, and the
            // clip cuts off what is too much.
            for (int r = 0; r < 10; r++) for (int c = 0; c < 5; c++)
                g.Line($"M{60 + c * 44 + r % 2 * 22} {-340 + r * 29}v28h44", stone.Dark(.42f), 2.6f);
        });
        g.Shape("M64 -336H232V-362H56Z", stone.Light(.2f), 3.8f, 4);
        using var foot = ((PathData)"M-270 6L-256 -52Q-180 -74 -20 -70T248 -56L276 8Q120 24 -40 20T-270 6Z").ToPath();
        // Posts and pier end at y -58. The foot is painted after them and covers their lower ends,
        // so that they seem to stand in it.
        g.Shape(foot, stone.Dark(.08f), 4.4f, 9);
        g.Inside(foot, () =>
        {
            // The remainder scatters the strokes without a `Random`: `i` = 3 gives 69 % 50 = 19
            // and starts at (-139, -31).
            for (int i = 0; i < 15; i++) g.Brush($"M{-250 + i * 37} {-50 + i * 23 % 50}q20 -5 34 2", 4, stone.Dark(.45f), .6f, 0);
        });
        g.Text("同一块石头", 0, -10, 42, Ink.Hex("#4E5450"), Align.Centre, Fonts.Brush);
        // The ribbon ties the timber post to the stone pier. Halfway, the curve passes (-7, -121),
        // which is why the knot sits around (-4, -122); a change to the curve must move the knot
        // and the lantern too.
        g.Band("M-92 -150Q-10 -92 84 -150", Cloth, 6);
        g.Shape("M-4 -122Q-40 -150 -34 -112Q-22 -98 -4 -116Q16 -98 28 -112Q32 -150 -4 -122Z", Cloth, 3, 3);
        Props.Lantern(g, -4, -108, 1.1f);
    }

    static void Dam(SKCanvas g)
    {
        Props.Shadow(g, 150, 20, 4, 2, .4f);
        // Rows of six, five, four and three logs. Each row starts 23 further right, about half the
        // spacing of 47, and 31 higher, so a log lies over the gap between two below: row 1 starts
        // at (-97, -45).
        for (int row = 0; row < 4; row++) for (int i = 0; i < 6 - row; i++)
        {
            float x = -120 + row * 23 + i * 47, y = -14 - row * 31;
            g.Oval(x, y, 24, 20, Ink.Hex("#8A5E3E"), 3.2f, 3);
            g.Oval(x - 1, y - 1, 17, 14, Ink.Hex("#E0B880"), 2, 0);
            g.Oval(x - 1, y - 1, 8, 6, Ink.Hex("#E0B880"), 1.8f, 0);
        }
        // The two remainders vary foot and rise of the branches on their own: the foot is at y 4,
        // -26 or -56, the rise 30 or 46.
        for (int i = 0; i < 7; i++)
            g.Brush($"M{-130 + i * 42} {4 - i % 3 * 30}q16 -26 34 {-30 - i % 2 * 16}", 8, Ink.Hex("#7A5238"), .9f, .2f);
        g.At(104, -62, () => Props.Sign(g, "比桥结实"), .9f);
    }

    /// <summary>A jar of vinegar that rests under a quilt.</summary>
    static void SleepingJar(SKCanvas g, int seed)
    {
        Props.Shadow(g, 50, 12, 4, 0, .42f);
        CuTanWan.Jar(g, 0, 4, 42, 100, seed % 2 == 0 ? Ink.Hex("#A8653F") : Ink.Hex("#8A4E38"), false);
        // The quilt goes by the remainder of five and the jar by that of two, so ten seeds in a
        // row give ten different pairs.
        var quilt = Ink.Hex(((string[])["#5E7FA0", "#B8584A", "#7E9A5E", "#C9A04E", "#8A6AA4"])[seed % 5]);
        g.Line("M-20 -64q7 7 15 0M6 -64q7 7 15 0", Ink.Black, 3.4f);
        g.Oval(0, -52, 4, 5, Ink.Hex("#4A281E"), 0, 0);
        using var cover = ((PathData)"M-49 -42Q-24 -50 0 -42T49 -42Q54 -14 40 8Q0 16 -40 8Q-54 -14 -49 -42Z").ToPath();
        g.Shape(cover, quilt, 3.2f, 5);
        // Slanting lines in both directions make the diamonds of the quilt. They run past its
        // edges, so the clip is needed.
        g.Inside(cover, () =>
        {
            for (int i = 0; i < 5; i++) g.Line($"M{-60 + i * 28} -50l32 64M{-28 + i * 28} -50l-32 64", quilt.Light(.4f), 2.4f);
        });
        g.Band("M-48 -41Q-24 -49 0 -41T48 -41", Ink.White, 6);
        g.Shape("M-31 -92Q-30 -128 6 -130Q44 -126 56 -92Q34 -112 29 -92Q0 -82 -31 -92Z", quilt.Dark(.1f), 3, 4);
        g.Oval(56, -88, 8, 8, Ink.White, 2.4f, 2);
        g.Band("M-31 -92Q0 -82 30 -92", Ink.White, 6);
        g.Text("Z", 54, -124, 24, Ink.White, Align.Centre, Fonts.Bold, 3);
        g.Text("z", 72, -144, 19, Ink.White, Align.Centre, Fonts.Bold, 3);
    }

    /// <summary>Two cradles. One has the name 欠 carved into it; a knife still lies at the other.</summary>
    public static void Cradles(SKCanvas g)
    {
        g.Glow(0, -50, 190, Ink.Hex("#FFD89A").Alpha(.5f));
        foreach (var (x, quilt, name) in ((float, string, string)[])[(-78, "#B8452F", "欠"), (78, "#F4F0E4", "")]) g.At(x, 0, () =>
        {
            Props.Shadow(g, 74, 13, 2, 2, .4f);
            g.Band("M-66 2Q0 26 66 2", Wood.Dark(.2f), 8);
            g.Shape("M-62 -54H-50V-8H-62ZM50 -40H62V-8H50Z", Wood.Dark(.1f), 3, 2);
            g.Shape("M-60 -42Q-58 -62 -30 -60L-24 -40Z", Ink.White, 2.8f, 3);
            g.Shape("M-46 -38Q-8 -62 54 -40V-26H-46Z", Ink.Hex(quilt), 3, 5);
            // The front board starts at y -36 and is painted after pillow and quilt, whose lower
            // edges it hides, so they seem to lie inside the cradle.
            g.Shape("M-64 -36H64L56 4H-56Z", Wood.Light(.12f), 3.4f, 5);
            if (name != "") g.Text(name, 0, -4, 34, Wood.Dark(.7f), Align.Centre, Fonts.Brush);
            else g.Band("M14 -6L30 -22", Iron, 4);
        });
    }

    static void Fish(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        for (int i = 0; i < 6; i++)
        {
            float x = -100 + i * 40, y = -170 - r.Between(0, 80);
            var c = Ink.Hex(((string[])["#E8603C", "#F2A43C", "#F8F0E0"])[r.Next(3)]);
            // The shadow stays on the ground while the fish hangs 170 to 250 above it, which is
            // what makes it float. The entry in `Deep` is not solid, so people can walk beneath.
            Props.Shadow(g, 16, 4, x, 0, .2f);
            g.At(x, y, () =>
            {
                g.Shape("M-16 0L-34 -13Q-28 0 -34 13Z", c.Light(.2f), 2.6f, 2);
                g.Shape("M-22 0Q-4 -18 24 0Q-4 18 -22 0Z", c, 2.8f, 3);
                g.Dot(13, -2, 2.6f, 2.6f, Ink.Black);
                g.Oval(36, -12, 4, 4, SKColors.White.Alpha(.7f), 1.8f, 0);
            }, r.Between(.8f, 1.2f));
        }
    }

    static void MilkTeeth(SKCanvas g, int seed)
    {
        var gum = Ink.Hex("#D8727A");
        Props.Shadow(g, 70, 12);
        // The three heights repeat after 3, 4 and 5 seeds, so together only after 60. Seed 7 gives
        // 26 + 9 = 35, 48 - 24 = 24 and 20 + 12 = 32.
        foreach (var (x, h) in ((float, float)[])[(-42, 26 + seed % 3 * 9), (2, 48 - seed % 4 * 8), (44, 20 + seed % 5 * 6)])
        {
            g.Shape($"M{x - 17} 0V{-h}Q{x - 14} {-h - 13} {x - 5} {-h - 4}Q{x} {-h - 1} {x + 5} {-h - 5}Q{x + 15} {-h - 13} {x + 17} {-h}V0Z",
                Ink.Hex("#FFF8EC"), 3, 5);
            // The gum follows its tooth, to cover the flat lower end at y 0.
            g.Shape($"M{x - 27} 7Q{x - 27} -15 {x - 15} -12Q{x} -3 {x + 15} -12Q{x + 27} -15 {x + 27} 7Q{x} 14 {x - 27} 7Z", gum, 3, 4);
        }
    }

    static void DentistChair(SKCanvas g)
    {
        Props.Shadow(g, 150, 22, 6, 2, .42f);
        g.Shape("M-16 4L-10 -44H22L28 4Z", Iron, 3.4f, 4);
        g.Shape("M-48 8V-6H60V8Z", Iron.Dark(.1f), 3.2f, 3);
        g.Shape("M-116 -150Q-98 -166 -82 -150L-30 -62H64Q80 -62 92 -20L72 -14L58 -38H-46Q-62 -38 -72 -54Z", Cloth, 3.8f, 7);
        g.Shape("M-130 -176Q-106 -192 -92 -170L-80 -148Q-98 -142 -110 -148Z", Ink.White, 3.2f, 3);
        g.Band("M-28 -76H44", Wood, 9);
        // The tool is drawn upwards from its own origin, so the turn of 8 leans it about its foot
        // at (130, 4).
        g.At(130, 4, () =>
        {
            g.Shape("M-9 0L-30 -128Q-44 -176 -12 -196L-4 -178Q-18 -164 -8 -136L4 -120L16 -136Q28 -164 12 -178L20 -196Q52 -176 38 -128L17 0"
                + "Q12 -70 4 -90Q-4 -70 -9 0Z", Iron.Light(.3f), 3.8f, 5);
            g.Oval(4, -122, 10, 10, Gold, 3, 2);
        }, turn: 8);
        g.At(-170, 4, () => Props.Sign(g, "不疼"));
        g.Shape("M62 8L56 -22H98L92 8Z", Wood, 3, 3);
        foreach (float x in (float[])[64, 77, 90]) g.Oval(x, -24, 7, 7, Ink.Hex("#FFF8EC"), 2.2f, 1);
    }

    /// <summary>A shelf of ledgers.</summary>
    static void LedgerShelf(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        Props.Shadow(g, 104, 15, 4, 0, .42f);
        g.Shape("M-98 6V-210H98V6Z", Wood.Dark(.45f), 3.8f, 0);
        for (int row = 0; row < 4; row++)
        {
            float y = -8 - row * 50, x = -88;
            // A ledger starts left of 78 and is at most 17 wide, so a row ends by 95. The right
            // post, painted last from 92 on, hides what stands over.
            while (x < 78)
            {
                float w = r.Between(11, 17), h = r.Between(30, 40);
                // One place in nine stays empty. Its width is still added to `x`, so a gap is as
                // wide as a ledger.
                if (r.Next(9) > 0)
                {
                    // `r.Next(2) * 4` picks only the first or the last of the covers; one ledger
                    // in four is pale instead.
                    g.Shape($"M{x} {y}v{-h}h{w}v{h}Z", r.Next(4) == 0 ? Page : Ink.Hex(Covers[r.Next(2) * 4]), 2, 1.5f);
                    g.Fill($"M{x + 3} {y - h + 6}h{w - 6}v12h{6 - w}Z", Page);
                }
                x += w;
            }
            g.Shape($"M-98 {y}H98v9H-98Z", Wood, 2.8f, 2);
        }
        g.Shape("M-104 -206H104V-220H-104Z", Wood.Light(.1f), 3.4f, 3);
        g.Shape("M-104 8V-214H-92V8ZM92 8V-214H104V8Z", Wood, 3, 2);
    }

    /// <summary>An abacus with all beads at zero.</summary>
    static void Abacus(SKCanvas g)
    {
        Props.Shadow(g, 270, 26, 6, 2, .45f);
        g.Shape("M-254 6V-236H254V6Z", Wood.Dark(.5f), 4, 0);
        g.Fill("M-236 -12V-218H236V-12Z", Ink.Hex("#E9E2D2"));
        for (int i = 0; i < 11; i++)
        {
            float x = -210 + i * 42;
            g.Line($"M{x} -218V-10", Wood.Dark(.3f), 5);
            // One bead rests at the top and four at the bottom. None touches the beam between -158
            // and -172, and that reads as zero. Rods 0, 5 and 10 have red beads.
            foreach (float y in (float[])[-205, -24, -44, -64, -84]) g.Oval(x, y, 18, 10, i % 5 == 0 ? Cloth : Ink.Hex("#4A4039"), 2.8f, 3);
        }
        g.Shape("M-254 -158H254V-172H-254Z", Wood, 3.4f, 2);
        g.Shape("M-262 10V-242H-238V10ZM238 10V-242H262V10ZM-262 12V-10H262V12ZM-262 -222V-244H262V-222Z", Wood, 3.8f, 4);
        g.Shape("M-46 -236H46V-286H-46Z", Ink.White, 3.4f, 3);
        g.Text("两清", 0, -248, 40, Ink.Black, Align.Centre, Fonts.Brush);
    }

    static void LedgerHeap(SKCanvas g)
    {
        // A fixed seed, as this heap takes none from outside: it looks the same wherever it
        // stands.
        var r = new Random(4);
        Props.Shadow(g, 210, 28, 6, 2, .45f);
        // Eight ledgers at the bottom and one fewer in each row above, 36 in all. The last lies
        // near (3, -193), and the lantern hangs above it, so a change in the number of rows must
        // move the lantern and its lamp.
        for (int row = 0; row < 8; row++) for (int i = 0; i < 8 - row; i++)
            g.At(-172 + row * 25 + i * 49 + r.Between(-8, 8), -4 - row * 27, () =>
            {
                g.Shape("M-34 6L-30 -19H36L32 6Z", Ink.Hex(Covers[r.Next(5)]), 3, 4);
                g.Shape("M-30 2L-28 -5H35L33 3Z", Page, 2, 0);
                g.Line("M-4 -19L-7 6", Ink.Hex("#E0523A"), 3.4f);
            }, 1, r.Between(-11, 11));
        Props.Lantern(g, 6, -246, 1.6f);
        g.At(178, 8, () => Props.Sign(g, "慢慢还"));
    }
}
