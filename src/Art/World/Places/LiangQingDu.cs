/*
 * Turns the region of ZhouPengDu into a pale ink version of itself. Region copies the other
 * region's value, replaces ground, sky, light and air, takes over its scenery with the lamps
 * removed, and adds entries of its own, some of which bring lamps back. The methods below paint
 * those additions in greys, black and white, from back to front. Several use a seed for their
 * variety, through Random or plain remainders, so a seed repeats its picture.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>两清渡: the village of the beginning, empty and in black ink. Only fire has a colour.</summary>
static class LiangQingDu
{
    /// <summary>
    /// Members not named here, such as Wild, keep their value from ZhouPengDu.Region, so changes
    /// there show up here too. Things is a new dictionary filled with copies, which leaves the
    /// other region's lamps as they are. An entry below replaces a copied one of the same key.
    /// "willow" and "porridge-shed" in Horizon have no entry below and rely on the copied keys.
    /// </summary>
    public static readonly Region Region = ZhouPengDu.Region with
    {
        Open = Footing.Paper,
        Path = Footing.Earth,
        MapId = 111040,
        Id = "LiangQingDu",
        Name = "两清渡",
        Soil = new("#D0CEC6", "#E8E6DE", "#F6F4EE", "#FFFDF8", "#2A2C30", "#6E7074"),
        InkOnly = true,
        Density = .24f,
        Dim = SKColors.White,
        Light = SKColors.White,
        Shade = Ink.Hex("#8A8A92"),
        Tufts = Ink.Hex("#8A8A86"),
        Sky = new("#26262C", "#E4E2DA", "#55555C"),
        Air = (5, (g, _) => g.Fill("M-130 -20Q-60 -46 10 -34T130 -20Q70 2 0 -6T-130 -20Z", SKColors.White.Alpha(.34f), 13)),
        Horizon = ["willow", "porridge-shed", "paper-tower", "burning-note", "willow"],
        Things = new(ZhouPengDu.Region.Things.ToDictionary(t => t.Key, t => t.Value with { Lamps = [] }))
        {
            ["empty-pot"] = new((g, _) => EmptyPot(g)),
            ["bowl"] = new((g, _) => Bowl(g)) { Solid = false, Common = true },
            ["outline"] = new(Outline),
            ["great-brush"] = new((g, _) => GreatBrush(g)),
            ["drawers"] = new((g, _) => Drawers(g)) { Lamps = [(0, -34, 110)] },
            ["drops"] = new(Drops) { Flat = true, Common = true },
            ["sheet"] = new(Sheet) { Flat = true, Common = true },
            ["paper-tower"] = new((g, _) => Tower(g)) { Lamps = [(0, -60, 90)] },
            ["burning-note"] = new((g, _) =>
            {
                g.Fill("M-20 4Q0 14 24 4Z", Ink.Black.Alpha(.4f), 3);
                g.Shape("M-20 0L-13 -26H15L21 0Q0 9 -20 0Z", Ink.White, 2.8f, 3);
                g.Text("欠", 1, -6, 17, Ink.Black, Align.Centre, Fonts.Bold);
            })
            { Solid = false, Lamps = [(0, -34, 80)] },
        },
    };

    /// <summary>A tower of folded papers.</summary>
    static void Tower(SKCanvas g)
    {
        g.Fill("M-150 6Q0 50 160 6Q120 40 0 44T-150 6Z", Ink.Black.Alpha(.45f), 8);
        // Seven storeys from the ground up, each 58 higher and 12 narrower per side: half is 104
        // at the bottom and 32 at the top. An eave reaches 62 above its storey's foot, so the next
        // storey, painted later, stands on it and hides its upper edge.
        for (int i = 0; i < 7; i++)
        {
            float y = -i * 58, half = 104 - i * 12;
            g.Shape($"M{-half * .8f} {y}L{-half * .76f} {y - 46}H{half * .76f}L{half * .8f} {y}Z", Ink.Hex("#F4F2EC"), 3.4f, 7);
            // k * 7 % 13 makes the nine strokes uneven without Random: lengths run 22, 29, 23, 30
            // and so on up to 32, which still ends above the storey's foot.
            for (int k = 0; k < 9; k++) g.Line($"M{-half * .66f + k * half * .165f} {y - 40}v{22 + k * 7 % 13}", Ink.Hex("#55555A"), 2.2f);
            g.Shape($"M{-half - 10} {y - 40}Q{-half * .6f} {y - 44} {-half * .6f} {y - 62}H{half * .6f}Q{half * .6f} {y - 44} {half + 10} {y - 40}"
                + $"Q0 {y - 30} {-half - 10} {y - 40}Z", Ink.Hex("#FFFFFF"), 3.6f, 5);
        }
        g.Shape("M-14 0V-26Q0 -42 14 -26V0Z", Ink.Hex("#1E1E22"), 3, 0);
        g.Text("清", 0, -186, 56, Ink.Black, Align.Centre, Fonts.Brush);
        g.Brush("M0 -412V-470", 8, Ink.Black, .9f, .1f);
    }

    /// <summary>A pot as large as the one in the porridge shed, empty.</summary>
    static void EmptyPot(SKCanvas g)
    {
        Props.Shadow(g, 92, 15);
        foreach (float x in (float[])[-54, 0, 54]) g.Oval(x, 0, 20, 12, Ink.Hex("#9A9A98"), 3, 4);
        g.Shape("M-80 -74Q-78 -10 -38 -6H38Q78 -10 80 -74Z", Ink.Hex("#4A4A4E"), 4, 8);
        g.Oval(0, -75, 83, 21, Ink.Hex("#8A8A8C"), 3.8f, 0);
        g.Dot(0, -73, 70, 15, Ink.Hex("#141418"));
    }

    static void Bowl(SKCanvas g)
    {
        Props.Shadow(g, 15, 4);
        g.Shape("M-14 -12Q-11 3 0 3T14 -12Z", Ink.White, 2.6f, 2);
        g.Oval(0, -12, 14, 4.6f, Ink.Hex("#77777A"), 2.4f, 0);
    }

    /// <summary>A house that is only half drawn.</summary>
    static void Outline(SKCanvas g, int seed)
    {
        var ink = Ink.Hex("#2A2A30");
        var r = new Random(seed);
        // Between six and nine of the nine strokes get drawn for a seed of zero or more. Seed 6
        // gives 9 - 2 = 7, which leaves out the right roof slope and the door's second side.
        int done = 9 - seed % 4;
        int line = 0;
        g.Fill("M-78 0V-66L-112 -62Q-90 -110 -70 -130H70Q90 -110 112 -62L78 -66V0Z", SKColors.White.Alpha(.92f));
        // Strokes count up even when they are skipped, so the order of the Draw calls decides what
        // can be missing: just the last three.
        void Draw(PathData d, float w) { if (line++ < done) g.Brush(d, w, ink, .8f, .2f, r); }
        Draw("M-114 -62Q-90 -110 -70 -130", 7);
        Draw("M-70 -130Q0 -142 70 -130", 8);
        Draw("M-78 2V-62", 6);
        Draw("M-114 -62Q0 -44 60 -56", 7);
        Draw("M-80 2H30", 6);
        Draw("M78 -62V2", 6);
        Draw("M-12 0V-46H26", 5);
        Draw("M70 -130Q90 -110 114 -62", 7);
        Draw("M28 -46V0", 5);
        g.Dot(r.Between(-60, 60), 18, 7, 3.6f, ink);
        g.Dot(r.Between(-90, 90), 26, 4, 2.4f, ink);
    }

    /// <summary>A huge brush on the ground, still wet.</summary>
    static void GreatBrush(SKCanvas g)
    {
        var ink = Ink.Hex("#1E1E24");
        Props.Shadow(g, 330, 20, 0, 4);
        g.Fill("M-470 10Q-420 -34 -330 -22Q-250 -6 -280 24Q-360 52 -430 34Q-480 30 -470 10Z", ink.Alpha(.85f), 4);
        g.Shape("M-238 -34Q-330 -44 -420 4Q-330 18 -238 14Z", ink, 3.6f, 0);
        // The hairs start 6 apart at the metal band, from y -28 to 8, and close to 1 apart at the
        // tip.
        for (int i = 0; i < 7; i++) g.Brush($"M-240 {-28 + i * 6}Q-330 {-28 + i * 6} {-410 + i * 6} {i}", 3, Ink.Hex("#77777A"), .8f, 0);
        g.Shape("M-240 -40H-196V20H-240Z", Ink.Hex("#8A8A8C"), 3.6f, 5);
        g.Shape("M-196 -32Q80 -42 372 -26Q392 -10 372 6Q80 20 -196 12Z", Ink.Hex("#E9E7E0"), 4, 10);
        for (int i = 0; i < 5; i++) g.Line($"M{-90 + i * 104} -34q7 24 0 50", Ink.Hex("#77777A"), 3);
        g.Band("M374 -10q34 -22 40 8t-38 6", Ink.Hex("#55555A"), 4);
    }

    /// <summary>A cabinet with a drawer for each house of the land. The lower drawers are open.</summary>
    static void Drawers(SKCanvas g)
    {
        Props.Shadow(g, 176, 22, 4, 0, .42f);
        g.Shape("M-166 6V-232H166V6Z", Ink.Hex("#6E6E72"), 4.2f, 8);
        g.Shape("M-180 -228H180V-250H-180Z", Ink.Hex("#8A8A8C"), 3.8f, 5);
        for (int row = 0; row < 7; row++) for (int i = 0; i < 8; i++)
        {
            float x = -156 + i * 39.4f, y = -220 + row * 31;
            // Leaves columns 3 and 4 of the lower three rows free for the dark doorway, painted
            // after the loop.
            if (row > 3 && i is 3 or 4 && row > 3) continue;
            // For rows 3 to 6 the remainder picks columns 3 and 7, then 0 and 4, then 1 and 5,
            // then 2 and 6. Column 4 of row 4 was already skipped for the doorway, so seven
            // drawers stand open.
            bool open = row > 2 && (i * 5 + row * 3) % 4 == 0;
            g.Shape($"M{x} {y}h35v26h-35Z", Ink.Hex(open ? "#1E1E22" : "#D8D6CE"), 2.6f, open ? 0 : 2);
            if (open) g.Shape($"M{x - 3} {y + 12}h41v19h-41Z", Ink.Hex("#F4F2EC"), 2.6f, 2);
            else g.Dot(x + 17, y + 15, 3, 3, Ink.Black);
        }
        g.Shape("M-34 6V-84Q0 -108 34 -84V6Z", Ink.Hex("#17171B"), 3.8f, 0);
        g.Text("清", 0, -112, 40, Ink.Black, Align.Centre, Fonts.Brush);
    }

    /// <summary>Wet drops of ink.</summary>
    static void Drops(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        var ink = Ink.Hex("#1E1E24");
        for (int i = 0; i < 9; i++)
        {
            // The first drop is the large one, 12 to 20 wide; the other eight are small splashes.
            float w = i == 0 ? r.Between(12, 20) : r.Between(2, 7);
            g.Dot(r.Between(-52, 52), r.Between(-20, 20), w, w * .6f, ink.Alpha(r.Between(.5f, .95f)));
        }
    }

    static void Sheet(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        for (int i = 0; i < 2 + seed % 2; i++) g.At(r.Between(-44, 44), r.Between(-16, 16), () =>
        {
            g.Shape("M-18 -9L16 -11L19 9L-15 11Z", SKColors.White, 2.4f, 0);
            for (int k = 0; k < 5; k++) g.Line($"M{-11 + k * 6} -6v{7 + k * 5 % 6}", Ink.Hex("#55555A"), 1.6f);
        }, 1, r.Between(-40, 40));
    }
}
