using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// What only the special maps have: under the earth, behind closed doors, where money lies. Fog, tower and tales have
/// DreamThings.
/// </summary>
static class SpecialThings
{
    static readonly SKColor Wood = Ink.Hex("#9A6E48"), Cloth = Ink.Hex("#B8452F"), Page = Ink.Hex("#F4EAD2"), Gold = Ink.Hex("#F0C04A"),
        Clay = Ink.Hex("#B08060"), Iron = Ink.Hex("#6E7076"), Straw = Ink.Hex("#DCC9A0");
    static readonly string[] Covers = ["#33536B", "#8C4A3A", "#6E7A4A", "#A8853F", "#5E4A6E"];
    static readonly Buildings.Style Evening = new(Ink.Hex("#A8503C"), Ink.Hex("#8E3B2D"), Ink.Hex("#FFE4B0"));

    static readonly Dictionary<string, Scenery> Deep = new()
    {
        ["rice-sacks"] = new((g, _) => Sacks(g)), ["great-book"] = new((g, _) => GreatBook(g)) { Lamps = [(-20, -52, 120)] },
        ["book-column"] = new(BookColumn) { Common = true }, ["page-crumbs"] = new(PageCrumbs) { Flat = true, Common = true },
        ["shared-foot"] = new((g, _) => SharedFoot(g)) { Lamps = [(0, -96, 130)] }, ["dam"] = new((g, _) => Dam(g)),
        ["sleeping-jar"] = new(SleepingJar) { Common = true },
        ["two-cradles"] = new((g, _) => Cradles(g)) { Lamps = [(0, -92, 130)] },
        ["evening-house"] = new((g, n) => Buildings.House(g, 3, Evening, n % 2 == 0)) { Lamps = [(-64, -34, 70), (64, -34, 70),
            (0, -30, 60)] }, ["fish"] = new((g, n) => Fish(g, n)) { Solid = false },
        ["milk-teeth"] = new(MilkTeeth) { Common = true }, ["dentist-chair"] = new((g, _) => DentistChair(g)),
        ["ledger-shelf"] = new(LedgerShelf) { Common = true }, ["great-abacus"] = new((g, _) => Abacus(g)),
        ["ledger-heap"] = new((g, _) => LedgerHeap(g)) { Lamps = [(6, -226, 150)] },
        ["upside-stage"] = new((g, _) =>
        {
            Props.Shadow(g, 200, 26);
            foreach (float x in (float[])[-150, 150]) g.Band($"M{x} -250V-420", Iron, 8);
            g.At(0, -262, () => { g.Scale(1, -1); DreamThings.Stage(g, Ink.Hex("#A83A44")); });
        }) { Lamps = [(-190, -52, 90), (190, -52, 90)] },
        ["salt-crystal"] = new(SaltCrystal) { Common = true }, ["well-light"] = new((g, _) => WellLight(g, true)),
        ["moonbeam"] = new((g, _) => WellLight(g, false)), ["great-lamp"] = new((g, _) => GreatLamp(g)),
        ["rib"] = new((g, _) => Rib(g)) { Common = true }, ["unfinished"] = new((g, _) => Unfinished(g)) { Lamps = [(-6, -88, 130)] },
        ["coin-pig"] = new((g, _) => CoinPig(g)), ["firewood"] = new((g, n) => Firewood(g, n)) { Common = true },
        ["coins"] = new(Coins) { Flat = true, Common = true }, ["gold-heap"] = new((g, n) => GoldHeap(g, n)) { Lamps = [(0, -40, 90)] },
        ["pawn-counter"] = new((g, _) => PawnCounter(g)) { Lamps = [(-150, -120, 90), (150, -120, 90)] },
        ["pawn-shelf"] = new((g, _) => PawnShelf(g)),
        ["ingot-bank"] = new((g, _) => IngotBank(g)) { Lamps = [(0, -40, 130)] }, ["clay-guard"] = new(ClayGuard) { Common = true },
        ["half-throne"] = new((g, _) => HalfThrone(g)) { Lamps = [(-60, -120, 140)] },
    };

    public static readonly Dictionary<string, Scenery> All = new([.. Deep, .. DreamThings.All]);

    /// <summary>Rice for a village, seen by a mouse.</summary>
    static void Sacks(SKCanvas g)
    {
        Props.Shadow(g, 150, 20, 4, 2, .42f);
        foreach (var (x, y) in ((float, float)[])[(-96, -2), (-32, 0), (32, -1), (94, 1), (-64, -50), (0, -48), (62, -50), (-30, -98),
            (34, -97), (2, -144)])
            g.At(x, y, () =>
            {
                g.Shape("M-32 2Q-42 -30 -22 -44L-11 -49L-16 -60H15L11 -49L22 -44Q42 -30 32 2Q0 9 -32 2Z",
                    x % 64 == 0 ? Straw : Straw.Dark(.1f), 3.2f, 6);
                g.Band("M-13 -50H13", Cloth, 4); g.Text("米", 0, -10, 26, Cloth, Align.Centre, Fonts.Brush);
            });
        g.Fill("M128 -26q10 12 8 30h-9q4 -18 -4 -28Z", SKColors.White);
        g.Shape("M104 12Q124 -16 142 -15Q164 -8 182 12Q144 20 104 12Z", Ink.Hex("#FBF8EE"), 2.8f, 4);
    }

    /// <summary>Read from the inside, from cover to cover.</summary>
    static void GreatBook(SKCanvas g)
    {
        Props.Shadow(g, 236, 28, 8, 2, .45f); var cover = Ink.Hex("#3F6478");
        g.Shape("M-226 8V-10H226V8Z", cover, 3.8f, 4);
        g.Shape("M-212 -10V-124H218V-10Z", Page, 3.6f, 0);
        for (int i = 0; i < 13; i++) g.Line($"M-208 {-18 - i * 8}H216", Ink.Hex("#B59E74").Alpha(.75f), 2);
        g.Shape("M-226 8V-142H-204V8Z", cover.Dark(.1f), 3.4f, 3);
        g.Shape("M-226 -124L-178 -226H262L226 -124Z", cover, 4, 7);
        g.Shape("M-90 -142L-64 -206H94L76 -142Z", Page, 3, 2); g.Text("好吃", 4, -156, 50, Ink.Black, Align.Centre, Fonts.Brush);
        using var hole = Limbs.Join([.. Enumerable.Range(0, 9).Select(i => Brushwork.OvalPath(-20 + 40 * MathF.Cos(i * .7f), -48 + 36
            * MathF.Sin(i * .7f), 19, 17)),
            Brushwork.OvalPath(-20, -44, 42, 44)]);
        g.Save(); g.ClipRect(new(-210, -122, 216, -2)); g.Shape(hole, Ink.Hex("#5A3A26"), 4, 0); g.Restore();
        g.Oval(-20, -34, 26, 24, Ink.Hex("#FFCB74"), 0, 0);
        g.Shape("M-44 -6V-26H-4V-6Z", Wood, 2.6f, 2); g.Shape("M-38 -26h16v-7h-16Z", Cloth, 2, 1); Props.Lantern(g, -20, -84, .8f);
        foreach (var (x, y, r) in ((float, float, float)[])[(142, -66, 17), (178, -36, 11), (-134, -34, 13), (-112, -92, 9),
            (104, -26, 8)]) { g.Oval(x, y, r, r, Ink.Hex("#5A3A26"), 3, 0); }
    }

    static void BookColumn(SKCanvas g, int seed)
    {
        var r = new Random(seed); Props.Shadow(g, 56, 12, 4, 0, .4f); float y = 4;
        for (int i = 0; i < 6 + seed % 3; i++)
        {
            float w = r.Between(38, 50), x = r.Between(-7, 7), h = r.Between(19, 27); var c = Ink.Hex(Covers[r.Next(5)]);
            g.Shape($"M{x - w} {y}V{y - h}H{x + w}V{y}Z", c, 3, 2);
            g.Shape($"M{x - w + 8} {y - 4}V{y - h + 4}H{x + w + 1}V{y - 4}Z", Page, 2, 0);
            g.Line($"M{x - w + 10} {y - h * .5f}H{x + w}", Ink.Hex("#B59E74"), 1.8f); y -= h;
            if (r.Next(3) == 0) g.Oval(x + r.Between(-20, 24), y + h * .5f, 7, 6, Ink.Hex("#5A3A26"), 2, 0);
        }
        g.Shape($"M-40 {y}L-30 {y - 15}H42L34 {y}Z", Ink.Hex(Covers[seed % 5]), 3, 3);
    }

    static void PageCrumbs(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        for (int i = 0; i < 9; i++) g.At(r.Between(-60, 60), r.Between(-26, 26), () =>
        {
            g.Shape("M-9 5L-7 -6L5 -7L10 1L3 6Z", Page, 2, 0); g.Line("M-4 -2h7M-4 1h5", Ink.Soft.Alpha(.7f), 1.4f);
        }, r.Between(.7f, 1.4f), r.Between(-50, 50));
    }

    /// <summary>Up there they don't talk. Down here both halves stand on one stone and always have.</summary>
    static void SharedFoot(SKCanvas g)
    {
        Props.Shadow(g, 290, 34, 8, 2, .45f); var stone = Ink.Hex("#B4B8AC"); var oak = Ink.Hex("#B5834E");
        foreach (float x in (float[])[-190, -96])
        {
            g.Shape($"M{x - 17} -58L{x - 12} -348H{x + 16}L{x + 19} -58Z", oak, 3.8f, 5); g.Band($"M{x - 20} -122H{x + 22}", Iron, 7);
        }
        g.Band("M-196 -90L-92 -236M-92 -90L-196 -236M-196 -238L-92 -330", oak.Dark(.15f), 12);
        g.Shape("M-236 -336H-58L-66 -362H-244Z", oak.Light(.15f), 3.8f, 4);
        using var pier = ((PathData)"M74 -58L86 -336H206L222 -58Z").ToPath(); g.Shape(pier, stone, 4, 7);
        g.Inside(pier, () =>
        {
            for (int r = 0; r < 10; r++) for (int c = 0; c < 5; c++)
                g.Line($"M{60 + c * 44 + r % 2 * 22} {-340 + r * 29}v28h44", stone.Dark(.42f), 2.6f);
        });
        g.Shape("M64 -336H232V-362H56Z", stone.Light(.2f), 3.8f, 4);
        using var foot = ((PathData)"M-270 6L-256 -52Q-180 -74 -20 -70T248 -56L276 8Q120 24 -40 20T-270 6Z").ToPath();
        g.Shape(foot, stone.Dark(.08f), 4.4f, 9);
        g.Inside(foot, () =>
        {
            for (int i = 0; i < 15; i++) g.Brush($"M{-250 + i * 37} {-50 + i * 23 % 50}q20 -5 34 2", 4, stone.Dark(.45f), .6f, 0);
        });
        g.Text("同一块石头", 0, -10, 42, Ink.Hex("#4E5450"), Align.Centre, Fonts.Brush);
        g.Band("M-92 -150Q-10 -92 84 -150", Cloth, 6);
        g.Shape("M-4 -122Q-40 -150 -34 -112Q-22 -98 -4 -116Q16 -98 28 -112Q32 -150 -4 -122Z", Cloth, 3, 3);
        Props.Lantern(g, -4, -108, 1.1f);
    }

    static void Dam(SKCanvas g)
    {
        Props.Shadow(g, 150, 20, 4, 2, .4f);
        for (int row = 0; row < 4; row++) for (int i = 0; i < 6 - row; i++)
            {
                float x = -120 + row * 23 + i * 47, y = -14 - row * 31;
                g.Oval(x, y, 24, 20, Ink.Hex("#8A5E3E"), 3.2f, 3);
                g.Oval(x - 1, y - 1, 17, 14, Ink.Hex("#E0B880"), 2, 0); g.Oval(x - 1, y - 1, 8, 6, Ink.Hex("#E0B880"), 1.8f, 0);
            }
        for (int i = 0; i < 7; i++) g.Brush($"M{-130 + i * 42} {4 - i % 3 * 30}q16 -26 34 {-30 - i % 2 * 16}", 8, Ink.Hex("#7A5238"), .9f,
            .2f);
        g.At(104, -62, () => Props.Sign(g, "比桥结实"), .9f);
    }

    /// <summary>Vinegar must rest for years. Somebody takes that seriously.</summary>
    static void SleepingJar(SKCanvas g, int seed)
    {
        Props.Shadow(g, 50, 12, 4, 0, .42f);
        CuTanWan.Jar(g, 0, 4, 42, 100, seed % 2 == 0 ? Ink.Hex("#A8653F") : Ink.Hex("#8A4E38"), false);
        var quilt = Ink.Hex(((string[])["#5E7FA0", "#B8584A", "#7E9A5E", "#C9A04E", "#8A6AA4"])[seed % 5]);
        g.Line("M-20 -64q7 7 15 0M6 -64q7 7 15 0", Ink.Black, 3.4f); g.Oval(0, -52, 4, 5, Ink.Hex("#4A281E"), 0, 0);
        using var cover = ((PathData)"M-49 -42Q-24 -50 0 -42T49 -42Q54 -14 40 8Q0 16 -40 8Q-54 -14 -49 -42Z").ToPath();
        g.Shape(cover, quilt, 3.2f, 5);
        g.Inside(cover, () =>
        {
            for (int i = 0; i < 5; i++) g.Line($"M{-60 + i * 28} -50l32 64M{-28 + i * 28} -50l-32 64", quilt.Light(.4f), 2.4f);
        });
        g.Band("M-48 -41Q-24 -49 0 -41T48 -41", Ink.White, 6);
        g.Shape("M-31 -92Q-30 -128 6 -130Q44 -126 56 -92Q34 -112 29 -92Q0 -82 -31 -92Z", quilt.Dark(.1f), 3, 4);
        g.Oval(56, -88, 8, 8, Ink.White, 2.4f, 2); g.Band("M-31 -92Q0 -82 30 -92", Ink.White, 6);
        g.Text("Z", 54, -124, 24, Ink.White, Align.Centre, Fonts.Bold, 3);
        g.Text("z", 72, -144, 19, Ink.White, Align.Centre, Fonts.Bold, 3);
    }

    /// <summary>Two little beds. One has a name carved in it; at the other the knife still lies there.</summary>
    static void Cradles(SKCanvas g)
    {
        g.Glow(0, -50, 190, Ink.Hex("#FFD89A").Alpha(.5f));
        foreach (var (x, quilt, name) in ((float, string, string)[])[(-78, "#B8452F", "欠"), (78, "#F4F0E4", "")]) g.At(x, 0, () =>
        {
            Props.Shadow(g, 74, 13, 2, 2, .4f);
            g.Band("M-66 2Q0 26 66 2", Wood.Dark(.2f), 8);
            g.Shape("M-62 -54H-50V-8H-62ZM50 -40H62V-8H50Z", Wood.Dark(.1f), 3, 2);
            g.Shape("M-60 -42Q-58 -62 -30 -60L-24 -40Z", Ink.White, 2.8f, 3);
            g.Shape("M-46 -38Q-8 -62 54 -40V-26H-46Z", Ink.Hex(quilt), 3, 5);
            g.Shape("M-64 -36H64L56 4H-56Z", Wood.Light(.12f), 3.4f, 5);
            if (name != "") g.Text(name, 0, -4, 34, Wood.Dark(.7f), Align.Centre, Fonts.Brush); else g.Band("M14 -6L30 -22", Iron, 4);
        });
    }

    static void Fish(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        for (int i = 0; i < 6; i++)
        {
            float x = -100 + i * 40, y = -170 - r.Between(0, 80);
            var c = Ink.Hex(((string[])["#E8603C", "#F2A43C", "#F8F0E0"])[r.Next(3)]); Props.Shadow(g, 16, 4, x, 0, .2f);
            g.At(x, y, () =>
            {
                g.Shape("M-16 0L-34 -13Q-28 0 -34 13Z", c.Light(.2f), 2.6f, 2);
                g.Shape("M-22 0Q-4 -18 24 0Q-4 18 -22 0Z", c, 2.8f, 3);
                g.Dot(13, -2, 2.6f, 2.6f, Ink.Black); g.Oval(36, -12, 4, 4, SKColors.White.Alpha(.7f), 1.8f, 0);
            }, r.Between(.8f, 1.2f));
        }
    }

    static void MilkTeeth(SKCanvas g, int seed)
    {
        var gum = Ink.Hex("#D8727A"); Props.Shadow(g, 70, 12);
        foreach (var (x, h) in ((float, float)[])[(-42, 26 + seed % 3 * 9), (2, 48 - seed % 4 * 8), (44, 20 + seed % 5 * 6)])
        {
            g.Shape($"M{x - 17} 0V{-h}Q{x - 14} {-h - 13} {x - 5} {-h - 4}Q{x} {-h - 1} {x + 5} {-h - 5}Q{x + 15} {-h - 13} {x + 17} {-h}V0Z", Ink.Hex("#FFF8EC"), 3, 5);
            g.Shape($"M{x - 27} 7Q{x - 27} -15 {x - 15} -12Q{x} -3 {x + 15} -12Q{x + 27} -15 {x + 27} 7Q{x} 14 {x - 27} 7Z", gum, 3, 4);
        }
    }

    static void DentistChair(SKCanvas g)
    {
        Props.Shadow(g, 150, 22, 6, 2, .42f);
        g.Shape("M-16 4L-10 -44H22L28 4Z", Iron, 3.4f, 4);
        g.Shape("M-48 8V-6H60V8Z", Iron.Dark(.1f), 3.2f, 3);
        g.Shape("M-116 -150Q-98 -166 -82 -150L-30 -62H64Q80 -62 92 -20L72 -14L58 -38H-46Q-62 -38 -72 -54Z", Cloth, 3.8f, 7);
        g.Shape("M-130 -176Q-106 -192 -92 -170L-80 -148Q-98 -142 -110 -148Z", Ink.White, 3.2f, 3); g.Band("M-28 -76H44", Wood, 9);
        g.At(130, 4, () =>
        {
            g.Shape("M-9 0L-30 -128Q-44 -176 -12 -196L-4 -178Q-18 -164 -8 -136L4 -120L16 -136Q28 -164 12 -178L20 -196Q52 -176 38 -128L17 0Q12 -70 4 -90Q-4 -70 -9 0Z", Iron.Light(.3f), 3.8f, 5);
            g.Oval(4, -122, 10, 10, Gold, 3, 2);
        }, turn: 8);
        g.At(-170, 4, () => Props.Sign(g, "不疼"));
        g.Shape("M62 8L56 -22H98L92 8Z", Wood, 3, 3);
        foreach (float x in (float[])[64, 77, 90]) g.Oval(x, -24, 7, 7, Ink.Hex("#FFF8EC"), 2.2f, 1);
    }

    /// <summary>Shelves of what people owed each other.</summary>
    static void LedgerShelf(SKCanvas g, int seed)
    {
        var r = new Random(seed); Props.Shadow(g, 104, 15, 4, 0, .42f); g.Shape("M-98 6V-210H98V6Z", Wood.Dark(.45f), 3.8f, 0);
        for (int row = 0; row < 4; row++)
        {
            float y = -8 - row * 50, x = -88;
            while (x < 78)
            {
                float w = r.Between(11, 17), h = r.Between(30, 40);
                if (r.Next(9) > 0)
                {
                    g.Shape($"M{x} {y}v{-h}h{w}v{h}Z", r.Next(4) == 0 ? Page : Ink.Hex(Covers[r.Next(2) * 4]), 2, 1.5f);
                    g.Fill($"M{x + 3} {y - h + 6}h{w - 6}v12h{6 - w}Z", Page);
                }
                x += w;
            }
            g.Shape($"M-98 {y}H98v9H-98Z", Wood, 2.8f, 2);
        }
        g.Shape("M-104 -206H104V-220H-104Z", Wood.Light(.1f), 3.4f, 3); g.Shape("M-104 8V-214H-92V8ZM92 8V-214H104V8Z", Wood, 3, 2);
    }

    /// <summary>All beads at nothing. It took seventeen years.</summary>
    static void Abacus(SKCanvas g)
    {
        Props.Shadow(g, 270, 26, 6, 2, .45f);
        g.Shape("M-254 6V-236H254V6Z", Wood.Dark(.5f), 4, 0); g.Fill("M-236 -12V-218H236V-12Z", Ink.Hex("#E9E2D2"));
        for (int i = 0; i < 11; i++)
        {
            float x = -210 + i * 42; g.Line($"M{x} -218V-10", Wood.Dark(.3f), 5);
            foreach (float y in (float[])[-205, -24, -44, -64, -84]) g.Oval(x, y, 18, 10, i % 5 == 0 ? Cloth : Ink.Hex("#4A4039"), 2.8f, 3);
        }
        g.Shape("M-254 -158H254V-172H-254Z", Wood, 3.4f, 2);
        g.Shape("M-262 10V-242H-238V10ZM238 10V-242H262V10ZM-262 12V-10H262V12ZM-262 -222V-244H262V-222Z", Wood, 3.8f, 4);
        g.Shape("M-46 -236H46V-286H-46Z", Ink.White, 3.4f, 3); g.Text("两清", 0, -248, 40, Ink.Black, Align.Centre, Fonts.Brush);
    }

    static void LedgerHeap(SKCanvas g)
    {
        var r = new Random(4); Props.Shadow(g, 210, 28, 6, 2, .45f);
        for (int row = 0; row < 8; row++) for (int i = 0; i < 8 - row; i++)
            g.At(-172 + row * 25 + i * 49 + r.Between(-8, 8), -4 - row * 27, () =>
            {
                g.Shape("M-34 6L-30 -19H36L32 6Z", Ink.Hex(Covers[r.Next(5)]), 3, 4);
                g.Shape("M-30 2L-28 -5H35L33 3Z", Page, 2, 0); g.Line("M-4 -19L-7 6", Ink.Hex("#E0523A"), 3.4f);
            }, 1, r.Between(-11, 11));
        Props.Lantern(g, 6, -246, 1.6f); g.At(178, 8, () => Props.Sign(g, "慢慢还"));
    }

    static void SaltCrystal(SKCanvas g, int seed)
    {
        Props.Shadow(g, 52, 12, 3, 0, .36f); var salt = Ink.Hex("#EAF4F4");
        foreach (var (x, h, w, turn) in ((float, float, float, float)[])[(-24, 66 + seed % 3 * 12, 15, -16),
            (26, 60 + seed % 4 * 9, 14, 17), (0, 104 + seed % 5 * 9, 19, 2), (-8, 40, 12, -30), (14, 38, 12, 28)])
            g.At(x, 2, () =>
            {
                g.Shape($"M{-w} 2V{-h * .8f}L0 {-h}L{w} {-h * .78f}V2Z", salt, 3, 0);
                g.Fill($"M{w * .2f} 2V{-h * .74f}L{w - 1} {-h * .77f}V2Z", Ink.Hex("#9CC0CC"));
                g.Fill($"M{-w + 1} {-h * .79f}L0 {-h + 2}L{w * .2f} {-h * .74f}Z", SKColors.White);
            }, turn: turn);
    }

    /// <summary>Day, as far down as it comes.</summary>
    static void WellLight(SKCanvas g, bool bucket)
    {
        var light = Ink.Hex(bucket ? "#FFF2C4" : "#C4D4FF");
        using (var beam = Brushwork.Blend(new(-150, -560, 150, 30), [light.Alpha(0), light.Alpha(.42f), light.Alpha(.2f)], [0, .45f, 1]))
            using (var cone = ((PathData)"M-74 -560H74L170 0Q150 46 0 46T-170 0Z").ToPath())
        {
            beam.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 8); g.DrawPath(cone, beam);
        }
        using (var pool = Brushwork.Wash(light.Alpha(.42f)))
        {
            pool.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7); g.DrawOval(0, 0, 158, 44, pool);
        }
        if (!bucket) return;
        Props.Shadow(g, 34, 8, 0, 6);
        g.Line("M0 -560V-104", Ink.Black, 7);
        g.Line("M0 -560V-104", Straw, 4);
        g.Band("M-30 -62Q0 -148 30 -62", Iron, 5);
        g.Shape("M-34 -64H34L27 -8Q0 -2 -27 -8Z", Wood, 3.6f, 6);
        g.Band("M-32 -46H32M-29 -22H29", Iron, 5); g.Oval(0, -64, 34, 9, Ink.Hex("#7FB4C4"), 3, 0);
    }

    /// <summary>It could light the whole valley. Everybody thought that somebody else had a match.</summary>
    static void GreatLamp(SKCanvas g)
    {
        Props.Shadow(g, 150, 28, 8, 0, .48f); var stone = Ink.Hex("#9C98A4");
        g.Shape("M-134 10L-116 -22H116L134 10Z", stone, 4, 6);
        g.Shape("M-54 -20L-40 -122H40L54 -20Z", stone.Dark(.06f), 4, 7);
        g.Shape("M-104 -120H104L86 -150H-86Z", stone, 4, 5); g.Shape("M-86 -150V-256H86V-150Z", stone.Light(.06f), 4, 7);
        foreach (float x in (float[])[-42, 42])
        {
            g.Shape($"M{x - 27} -160V-222Q{x} -254 {x + 27} -222V-160Z", Ink.Hex("#221C2C"), 3.4f, 0);
            g.Line($"M{x - 26} -222L{x + 10} -160M{x - 26} -200L{x - 6} -160M{x - 27} -186Q{x - 12} -186 {x - 12} -160",
                SKColors.White.Alpha(.5f), 1.8f);
        }
        g.Shape("M-150 -244Q-90 -262 -64 -318H64Q90 -262 150 -244Q0 -226 -150 -244Z", stone.Dark(.12f), 4, 7);
        g.Oval(0, -334, 24, 23, stone, 4, 4); g.At(150, 12, () => Props.Sign(g, "谁有火？", 23));
    }

    static void Rib(SKCanvas g)
    {
        Props.Shadow(g, 40, 11, 0, 0, .4f);
        g.Brush("M-6 10C-70 -120 -50 -270 92 -336", 58, Ink.Hex("#5A2A3E"), .95f, .4f);
        g.Brush("M-6 8C-70 -120 -50 -270 90 -332", 49, Ink.Hex("#F4DCD0"), .95f, .38f);
        g.Brush("M-22 -20C-62 -130 -42 -240 44 -302", 13, SKColors.White.Alpha(.75f), .6f, .1f);
    }

    /// <summary>
    /// What a day left undone: half a wall, half a face, a scarf for a giraffe. Somebody has hung a lamp here and means to
    /// finish.
    /// </summary>
    static void Unfinished(SKCanvas g)
    {
        Props.Shadow(g, 230, 26, 4, 2, .42f); var brick = Ink.Hex("#C4806A");
        for (int row = 0; row < 6; row++) for (int i = 0; i < 5 - row * 3 / 4; i++)
            g.Shape($"M{-224 + i * 36 + row % 2 * 14} {2 - row * 21}v-20h34v20Z", brick.Light(i % 3 * .1f), 2.8f, 2);
        g.Band("M-30 6L10 -190L50 6M10 -190L4 -206", Wood, 8);
        g.Shape("M-44 -50V-176H64V-50Z", Ink.White, 3.6f, 3);
        g.Line("M10 -152Q-26 -150 -22 -108T10 -72", Ink.Black, 4);
        g.Oval(-8, -116, 4, 5, Ink.Black, 0, 0);
        g.Line("M-10 -92Q0 -84 10 -86", Ink.Black, 3.4f);
        g.Fill("M10 -156Q-30 -160 -28 -112Q-16 -140 10 -138Z", Ink.Hair); g.Shape("M-58 -46H78V-56H-58Z", Wood, 3, 2);
        g.Band("M110 -42Q148 -70 180 -34Q206 4 170 10T92 12Q70 18 96 26", Cloth, 26);
        g.Band("M110 -42Q148 -70 180 -34Q206 4 170 10T92 12", Ink.Hex("#E8C06A"), 6);
        g.Band("M84 -30L140 -74M92 -66L130 -20", Straw, 5);
        Props.Lantern(g, -70, -168, 1.3f); g.Line("M-70 -172V-206H10", Wood.Dark(.3f), 5);
    }

    /// <summary>Nobody has the heart to break it.</summary>
    static void CoinPig(SKCanvas g)
    {
        Props.Shadow(g, 150, 24, 6, 2, .42f); var pig = Ink.Hex("#E08A78");
        foreach (float x in (float[])[-74, -28, 40, 82]) g.Shape($"M{x - 18} -34V4Q{x} 12 {x + 18} 4V-34Z", pig.Dark(.12f), 3.4f, 3);
        g.Band("M118 -106q34 -14 22 -34t-22 4", pig, 8);
        g.Shape("M-126 -92C-122 -178 -36 -196 16 -192C92 -188 132 -146 128 -92C122 -34 60 -18 0 -18C-70 -18 -128 -36 -126 -92Z", pig, 4.2f,
            11);
        g.Shape("M-104 -152L-118 -202L-66 -180Z", pig.Dark(.1f), 3.6f, 4);
        g.Oval(-116, -92, 34, 28, pig.Light(.16f), 3.6f, 4);
        g.Dot(-126, -92, 5, 8, Ink.Hex("#8A4A44"));
        g.Dot(-106, -92, 5, 8, Ink.Hex("#8A4A44")); g.Dot(-76, -124, 6, 8, Ink.Black); g.Dot(-78, -127, 2, 2, SKColors.White);
        g.Shape("M-8 -196H52V-184H-8Z", Ink.Hex("#6E342E"), 3, 0);
        g.Oval(22, -208, 25, 25, Gold, 3.4f, 4);
        g.Shape("M14 -216h16v16h-16Z", Ink.Hex("#8A5A1C"), 2.2f, 0);
        g.Fill("M-14 -190H56V-178H-14Z", pig); g.Line("M-12 -189H54", pig.Dark(.55f), 3.4f);
        for (int i = 0; i < 5; i++) g.At(44, -100, () => g.Oval(0, -21, 13, 17, Ink.White, 2.6f, 2), turn: i * 72);
        g.Oval(44, -100, 10, 10, Gold, 2.6f, 1); g.At(-196, 8, () => Props.Sign(g, "别砸", 25));
    }

    static void Firewood(SKCanvas g, int seed)
    {
        Props.Shadow(g, 92, 14, 3, 0, .4f); foreach (float x in (float[])[-92, 92]) g.Shape($"M{x - 5} 6V-128h10V6Z", Wood.Dark(.3f), 3, 2);
        for (int row = 0; row < 5; row++) for (int i = 0; i < 7; i++)
        {
            float x = -75 + i * 25 + row % 2 * 6, y = -9 - row * 23;
            g.Oval(x, y, 13.5f, 12, Ink.Hex("#7A5238"), 2.8f, 2);
            g.Oval(x, y, 9, 8, Ink.Hex((i * 5 + row * 3 + seed) % 4 == 0 ? "#C99A62" : "#E2BC86"), 1.6f, 0);
            g.Line($"M{x - 4} {y}h8M{x} {y - 3}v6", Ink.Hex("#9A6E48"), 1.5f);
        }
    }

    static void Coins(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        for (int i = 0; i < 11; i++)
        {
            float x = r.Between(-70, 70), y = r.Between(-26, 26);
            g.Oval(x, y, 11, 7, i % 4 == 0 ? Ink.Hex("#D89A3A") : Gold, 2.4f, 2); g.Fill($"M{x - 3} {y - 2}h6v4h-6Z", Ink.Hex("#8A5A1C"));
        }
    }

    static void GoldHeap(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        Props.Shadow(g, 120, 20, 4, 2, .42f); g.Shape("M-116 6Q-70 -20 -46 -58Q-10 -96 26 -64Q58 -24 120 6Q0 24 -116 6Z", Gold, 3.8f, 8);
        for (int i = 0; i < 34; i++)
        {
            float y = r.Between(-66, 6), half = 20 + (y + 70) * 1.15f, x = r.Between(-half, half);
            g.Oval(x, y, 11, 7, r.Next(3) == 0 ? Ink.Hex("#FFE08A") : Gold, 2.2f, 2);
        }
        foreach (var (x, y, k) in ((float, float, float)[])[(-34, -38, 1), (44, -18, 1.2f), (2, -72, .9f)]) g.At(x, y, () =>
        {
            g.Shape("M-30 -8Q-26 12 0 12T30 -8Q16 0 0 0T-30 -8Z", Ink.Hex("#FFD860"), 3, 3);
            g.Oval(0, -6, 14, 9, Ink.Hex("#FFE89A"), 2.6f, 2);
        }, k);
        if (seed % 2 == 0)
        {
            g.Shape("M66 -10Q52 -40 70 -62L66 -78H92L88 -62Q106 -40 92 -10Z", Ink.Hex("#7FA8B8"), 3.2f, 4);
            g.Line("M62 -36H96", Ink.White, 4);
        }
    }

    /// <summary>So high that one has to reach up to it, which is the idea.</summary>
    static void PawnCounter(SKCanvas g)
    {
        Props.Shadow(g, 240, 24, 6, 2, .45f);
        var lacquer = Ink.Hex("#7A2E2A");
        g.Shape("M-214 -130V-300H214V-130Z", Ink.Hex("#3A2420"), 4, 0);
        for (int i = 0; i < 15; i++) g.Shape($"M{-202 + i * 28} -140V-292h9V-140Z", Wood, 2.6f, 2);
        g.Fill("M-44 -140V-216H44V-140Z", Ink.Hex("#3A2420"));
        g.Oval(0, -176, 26, 24, Ink.Skin, 3, 3);
        g.Shape("M-28 -184Q-28 -212 0 -212T28 -184Z", Ink.Black, 3, 1);
        g.Oval(-9, -174, 8, 8, Ink.White, 2.4f, 0);
        g.Oval(11, -174, 8, 8, Ink.White, 2.4f, 0); g.Dot(-9, -173, 2.4f, 2.4f, Ink.Black); g.Dot(11, -173, 2.4f, 2.4f, Ink.Black);
        g.Shape("M-232 8V-132H232V8Z", lacquer, 4.2f, 8);
        g.Shape("M-244 -126H244V-150H-244Z", lacquer.Light(.14f), 4, 4);
        foreach (float x in (float[])[-168, 168]) g.Shape($"M{x - 44} -18V-108H{x + 44}V-18Z", lacquer.Dark(.2f), 3, 3);
        g.Oval(0, -62, 54, 54, Gold, 4, 6); g.Text("当", 0, -34, 78, lacquer.Dark(.3f), Align.Centre, Fonts.Brush);
        g.Shape("M-224 -296H224V-318H-224Z", lacquer, 3.8f, 4); foreach (float x in (float[])[-150, 150]) Props.Lantern(g, x, -292, 1.3f);
    }

    /// <summary>Left for a week, years ago: a left shoe, an umbrella, a tooth, a promise in a jar.</summary>
    static void PawnShelf(SKCanvas g)
    {
        Props.Shadow(g, 116, 16, 4, 0, .42f);
        g.Shape("M-110 6V-196H110V6Z", Wood.Dark(.5f), 3.8f, 0);
        foreach (float y in (float[])[-6, -70, -134]) g.Shape($"M-110 {y}H110v10H-110Z", Wood, 3, 2);
        g.Shape("M-116 8V-202H-102V8ZM102 8V-202H116V8ZM-120 -196H120V-210H-120Z", Wood.Light(.05f), 3.2f, 2);
        g.Shape("M-88 -134v-28q12 -10 18 2l26 12q10 6 4 14Z", Ink.Hex("#5E7FA0"), 3, 3);
        g.Shape("M0 -138L8 -186L34 -178Z", Cloth, 3, 2);
        g.Band("M6 -140L32 -192", Wood, 4); g.Shape("M58 -134v-26q-4 -16 10 -14q6 6 12 0q14 -2 10 14v26l-8 -14h-16Z", Ink.White, 3, 3);
        CuTanWan.Jar(g, -66, -70, 18, 40, Ink.Hex("#7FA695"));
        g.Oval(2, -90, 22, 20, Gold, 3, 3);
        g.Oval(2, -90, 14, 12, Ink.Hex("#DDF0EC"), 2, 0);
        g.Shape("M40 -70l6 -34h40l-4 34Z", Ink.Hex("#8C4A3A"), 3, 3);
        g.Shape("M-90 -6V-40H-34V-6Z", Ink.Hex("#A8853F"), 3, 4);
        g.Shape("M-10 -6Q-14 -44 14 -46T40 -6Z", Iron, 3, 4); g.Oval(70, -22, 18, 16, Ink.Hex("#D0764A"), 3, 3);
        foreach (var (x, y) in ((float, float)[])[(-54, -150), (26, -158), (72, -146), (-66, -88), (2, -76), (62, -84), (-62, -20),
            (14, -20), (70, -14)]) g.Shape($"M{x} {y}h17v13h-17l-5 -6Z", Ink.White, 2, 0);
    }

    static void IngotBank(SKCanvas g)
    {
        Props.Shadow(g, 250, 30, 4, 14, .3f);
        g.Oval(0, -150, 112, 74, Ink.Hex("#FFE48A"), 4.4f, 12);
        g.Shape("M-252 -178Q-190 -96 0 -96T252 -178Q250 8 150 14H-150Q-250 8 -252 -178Z", Ink.Hex("#FFC83E"), 4.6f, 14);
        g.Brush("M-222 -120Q-196 -30 -140 -12", 15, SKColors.White.Alpha(.75f), .7f, .1f);
        g.Shape("M-46 14V-54Q0 -92 46 -54V14Z", Ink.Hex("#8A4A24"), 4, 0);
        g.Shape("M-38 14V-50Q-20 -66 -3 -68V14ZM38 14V-50Q20 -66 3 -68V14Z", Cloth, 3, 3);
        g.Dot(-10, -20, 4, 4, Gold);
        g.Dot(10, -20, 4, 4, Gold);
        foreach (float x in (float[])[-128, 128])
        {
            g.Oval(x, -46, 27, 27, Ink.Hex("#8A4A24"), 3.6f, 0); g.Fill($"M{x - 10} -56h20v20h-20Z", Ink.Hex("#FFF0B8"));
        }
        g.Shape("M-94 -112H94V-160H-94Z", Ink.Hex("#4A2A24"), 3.8f, 3);
        g.Text("云上钱庄", 0, -123, 40, Ink.GoldHigh, Align.Centre, Fonts.Brush);
        foreach (var (x, r) in ((float, float)[])[(-220, 40), (-160, 30), (166, 32), (226, 42), (90, 20), (-96, 21)])
            g.Oval(x, 14, r * 1.3f, r * .7f, SKColors.White, 3, 5);
    }

    /// <summary>An army for the next world. The money ended at the knees.</summary>
    static void ClayGuard(SKCanvas g, int seed)
    {
        Props.Shadow(g, 40, 10, 3, 0, .4f);
        int made = (seed + 3) % 4;
        g.Shape("M-36 8V-4H36V8Z", Clay.Dark(.2f), 3, 2); g.Shape("M-23 -2V-48H-3V-2ZM3 -2V-48H23V-2Z", Clay, 3.2f, 3);
        if (made == 1) { g.Shape("M-26 -46Q-12 -56 0 -48T26 -46V-40H-26Z", Clay.Light(.2f), 2.8f, 0); return; }
        g.Shape("M-31 -40L-27 -104Q0 -118 27 -104L31 -40Q0 -30 -31 -40Z", Clay, 3.4f, 5);
        for (int i = 0; i < 4; i++) g.Line($"M-25 {-52 - i * 13}H25", Clay.Dark(.45f), 2.4f);
        g.Band("M-26 -98Q-42 -74 -34 -54M26 -98Q42 -74 34 -54", Clay, 10);
        if (made == 2) { g.Line("M0 -108V-136", Wood, 5); return; }
        g.Oval(0, -128, 23, 22, Clay.Light(.1f), 3.2f, 4);
        g.Oval(0, -153, 9, 9, Clay.Dark(.1f), 3, 2);
        g.Line("M-12 -130h7M5 -130h7M-5 -118h10", Clay.Dark(.7f), 3);
        if (made == 3) g.Text("?", 0, -64, 34, Ink.White, Align.Centre, Fonts.Bold, 3);
    }

    /// <summary>The left half is worthy of an emperor. For the right half there is a drawing.</summary>
    static void HalfThrone(SKCanvas g)
    {
        Props.Shadow(g, 220, 28, 6, 2, .45f);
        var stone = Ink.Hex("#D8BE8E");
        for (int i = 0; i < 3; i++) g.Shape($"M{-206 + i * 26} {10 - i * 17}v-17H{206 - i * 26}v17Z", stone.Light(i * .1f), 3.6f, 3);
        g.Save();
        g.ClipRect(new(-240, -400, 0, 60));
        g.Shape("M-96 -40V-250Q-110 -300 -60 -292Q-30 -340 0 -340T60 -292Q110 -300 96 -250V-40Z", Gold, 4.4f, 8);
        g.Shape("M-70 -60V-240Q-40 -286 0 -286V-60Z", Cloth, 3.6f, 6);
        g.Shape("M-126 -40V-132Q-112 -152 -92 -132V-40Z", Gold, 4, 5);
        g.Shape("M-108 -40V-84H40V-40Z", Ink.Hex("#E0A83A"), 4, 5);
        foreach (var (x, y) in ((float, float)[])[(-84, -270), (-109, -122), (-30, -308)]) g.Oval(x, y, 9, 9, Ink.Hex("#4E9AA0"), 3, 2);
        g.Restore();
        g.Band("M4 -40V-344M104 -36V-320M52 -36V-330M-2 -120H122M-2 -210H122M-2 -300H122", Wood, 8);
        g.Line("M10 -336Q60 -330 66 -292Q112 -300 98 -250V-44M126 -44V-132Q112 -152 96 -132", Ink.White.Alpha(.9f), 4);
        g.At(176, 10, () => Props.Sign(g, "工钱未结", 22));
    }
}
