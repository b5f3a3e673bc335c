/*
 * Defines a night region of cliffs and lamps as one Region value and draws its scenery. Things
 * pairs drawing delegates with lists of light positions, and those numbers repeat the lantern
 * coordinates in the methods, so the two must be changed together. IsFetched links three places:
 * the light list of lamp-wall, Wall, which paints hooks, lit lanterns and dead lamps, and Waiting,
 * a public method that paints lanterns at the places where Wall leaves hooks. Sag is shared in the
 * same way by the lamp string and its lights.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>悬灯栈: a plank road along cliffs, with a lamp for each traveller who is still on the way.</summary>
static class XuanDengZhan
{
    /// <summary>
    /// Rock must be set before Region is built, because Region reads it directly for Cliff and
    /// static fields are initialised from top to bottom.
    /// </summary>
    static readonly SKColor Wood = Ink.Hex("#9A6E48"), Rock = Ink.Hex("#6E7A90");
    static readonly Buildings.Style Inn = new(Ink.Hex("#4A5A74"), Ink.Hex("#8A4A3A"), Ink.Hex("#D8C8A8"));

    public static readonly Region Region = new(111030, "XuanDengZhan", "悬灯栈",
        new("#46566A", "#5A6C7E", "#788A92", "#A88A66", "#1A2C48", "#3E5E7E"))
    {
        Wild = [(g, n) => Plants.Pine(g, n, Ink.Hex("#4E6E6A")), (g, n) => Props.Rock(g, n, Rock)],
        Density = .3f,
        Tufts = Ink.Hex("#5E7474"),
        Cliff = Rock,
        Light = Ink.Hex("#A9C4FF"),
        Shade = Ink.Hex("#0A1030"),
        Dim = Ink.Hex("#8A96CC"),
        Sky = new("#141C44", "#5A6AA0", "#2A3664"),
        Horizon = ["pine", "lamp-string", "hanging-inn", "lamp-string", "pine"],
        Things = new()
        {
            ["lamp-string"] = new((g, _) => Lamps(g))
            {
                Solid = false,
                Lamps = [.. Enumerable.Range(0, 9).Select(i => (-144f + i * 36, -124 + Sag(i) + 12, 66f))]
            },
            ["lamp-post"] = new((g, _) => Props.LampPost(g)) { Lamps = [(24, -84, 150)] },
            ["hanging-inn"] = new((g, _) => Hanging(g))
            {
                Lamps = [(-88, -44, 110), (88, -44, 110), (0, -132, 110), (-40, -34, 60),
                (40, -34, 60)]
            },
            ["waterfall"] = new((g, _) => Waterfall(g)) { Solid = false },
            ["rope-lift"] = new((g, _) => Lift(g)) { Lamps = [(0, -60, 110)] },
            ["pine"] = new((g, n) => Plants.Pine(g, n, Ink.Hex("#4E6E6A"))) { Common = true },
            ["lamp-wall"] = new((g, _) => Wall(g))
            {
                Lamps =
                [.. Enumerable.Range(0, 20).Where(i => i is not (7 or 12) && !IsFetched(i)).Select(i => (-96f + i % 5 * 48, -76f - i / 5 * 62, 78f))]
            },
            ["great-fall"] = new((g, _) => Fall(g, 84, 196)) { Solid = false },
            ["rope-bridge"] = new((g, _) => Rope(g)) { Flat = true, Opens = true },
            ["broken-walk"] = new((g, _) => Broken(g)) { Flat = true },
            ["toll-desk"] = new((g, _) => Desk(g)) { Lamps = [(-34, -52, 90)] },
            ["hung-stage"] = new((g, _) => Stage(g)) { Lamps = [(-92, 80, 90), (92, 80, 90), (0, 60, 110)] },
            ["river-lamp"] = new(RiverLamp) { Solid = false, Lamps = [(0, -14, 62)] },
            ["birthday"] = new((g, _) => Birthday(g)) { Lamps = [(0, -64, 110)] },
            ["herb-bed"] = new((g, n) => TangYuanLing.HerbBed(g, n, Ink.Hex("#4A5262"), Ink.Hex("#8AA07E"))) { Flat = true },
            ["ore-seam"] = new((g, n) => TangYuanLing.OreSeam(g, n, Rock.Light(.1f), Ink.Hex("#FFE49A"))) { Flat = true },
            ["plank-steps"] = new((g, _) => ShaiShuPo.Steps(g, Ink.Hex("#B98A5E"))) { Flat = true, Opens = true },
        },
    };

    /// <summary>
    /// A parabola over lamps 0 to 8: 0 at both ends, 25.5 at i = 2 and 34 in the middle at i = 4.
    /// The float divisor keeps the fractions.
    /// </summary>
    static float Sag(int i) => 34 * (1 - MathF.Pow((i - 4) / 4f, 2));

    static void Lamps(SKCanvas g)
    {
        foreach (float x in (float[])[-162, 162])
        {
            Props.Shadow(g, 10, 4, x);
            g.Shape($"M{x - 4} 4V-146h8V4Z", Wood.Dark(.2f), 2.8f, 1.5f);
        }
        g.Line("M-162 -138Q0 -64 162 -138", Ink.Hex("#3A2E2C"), 3);
        // The lights listed for lamp-string use the same x and Sag, but lie 14 lower, in the body
        // of the lantern: the middle one hangs from -92 and shines at -78.
        for (int i = 0; i < 9; i++) Props.Lantern(g, -144 + i * 36, -126 + Sag(i), i % 2 == 0 ? 1.1f : .86f);
    }

    static void Hanging(SKCanvas g)
    {
        Props.Shadow(g, 150, 20, 4, 10, .5f);
        // The struts start below the floor and lean inwards: the outer ones go from x -120 and 120
        // to -100 and 100, the middle one stays upright.
        for (int i = 0; i < 5; i++) g.Band($"M{-120 + i * 60} 8L{-100 + i * 50} 76", Wood.Dark(.3f), 8);
        g.Shape("M-148 14V-4H148V14Z", Wood, 3.4f, 3);
        Buildings.House(g, 4, Inn, true);
        for (int i = 0; i < 6; i++) Props.Lantern(g, -110 + i * 44, -58, .8f);
    }

    static void Waterfall(SKCanvas g) => Fall(g, 46, 220);

    /// <summary>
    /// Half is half the nominal width; the water narrows to .87 of it at the top and widens to 1.13
    /// at the foot. It must be above zero, since the steam loop advances by a share of it and would
    /// otherwise never end.
    /// </summary>
    static void Fall(SKCanvas g, float half, float h)
    {
        using var fall = ((PathData)$"M{-half * .87f} {-h}Q0 {-h - 12} {half * .87f} {-h}L{half * 1.13f} 0Q0 22 {-half * 1.13f} 0Z").ToPath();
        g.Shape(fall, Ink.Hex("#8FB4D4"), 3, 0);
        g.Inside(fall, () =>
        {
            // The number of strands follows the width: 15 for a half of 46, 28 for 84. Strands
            // spread as they fall, from .85 to 1.10 of half at the outermost, and the remainders
            // stagger their ends so that they do not line up.
            int n = (int)(half / 3);
            for (int i = 0; i < n; i++)
            {
                float t = i * 2f / n - 1;
                g.Brush($"M{t * half * .85f} {-h - 4 + i * 7 % 30}q{i % 3 - 1} {h * .55f} {t * half * .25f} {h * .82f + i * 11 % 50}", 5,
                    SKColors.White.Alpha(i % 2 == 0 ? .85f : .45f), .6f, .2f);
            }
        });
        // Places steam at the left, centre and right. The limit is .61 rather than .6 so that
        // float rounding cannot drop the last one.
        for (float x = -half * .6f; x <= half * .61f; x += half * .6f) Props.Steam(g, x, 9, 54, .8f);
    }

    static void Lift(SKCanvas g)
    {
        Props.Shadow(g, 54, 12);
        g.Line("M-38 -240L-34 -52M38 -240L34 -52", Ink.Hex("#D9C08A"), 3.4f);
        g.Band("M-62 -240H62", Wood, 11);
        g.Oval(0, -240, 17, 17, Wood.Dark(.2f), 3.2f, 3);
        g.Shape("M-46 2V-52H46V2Z", Wood, 3.6f, 4);
        g.Line("M-24 -50V0M0 -50V0M24 -50V0M-44 -24H44", Wood.Dark(.5f), 2.6f);
        Props.Lantern(g, 0, -74, 1.1f);
    }

    /// <summary>True for lamps that are taken home at the end of the story and leave a hook. 7 and 12 have never been lit.</summary>
    static bool IsFetched(int lamp) => lamp is not (7 or 12) && lamp % 4 != 1;

    /// <summary>The lamps on the wall that are still waiting for their travellers.</summary>
    public static void Waiting(SKCanvas g)
    {
        // Paints the 13 fetched lamps, using the grid of Wall, so draw it over Wall from the same
        // origin to fill the hooks. The glow lies 22 below the hanging point, the same offset as
        // in the light list of lamp-wall.
        for (int i = 0; i < 20; i++)
        {
            if (!IsFetched(i)) continue;
            float x = -96 + i % 5 * 48, y = -98 - i / 5 * 62;
            Props.Lantern(g, x, y, 1.5f);
            g.Glow(x, y + 22, 78, Ink.Hex("#FFB45A").Alpha(.4f));
            g.Glow(x, y + 22, 23, Ink.Hex("#FFF0B8").Alpha(.8f));
        }
    }

    static void Wall(SKCanvas g)
    {
        Props.Shadow(g, 140, 20, 4, 4, .5f);
        foreach (float x in (float[])[-128, 128]) Buildings.Post(g, x, 6, -318, Wood, 15);
        for (int row = 0; row < 5; row++) g.Band($"M-132 {-46 - row * 62}H132", Wood.Dark(.2f), 9);
        for (int i = 0; i < 20; i++)
        {
            // Five lamps to a row, rows going upwards: lamp 13 is in column 3 of row 2, at (48,
            // -222). Lamps 1, 5, 9, 13 and 17 are painted lit here, 7 and 12 dead, and the others
            // are bare hooks. The rail of each row runs 10 above its lamps.
            float x = -96 + i % 5 * 48, y = -98 - i / 5 * 62;
            if (IsFetched(i)) g.Line($"M{x} {y - 8}v7q0 6 5 4", Ink.Black, 2.4f);
            else if (i is not (7 or 12)) Props.Lantern(g, x, y, 1.5f);
            else g.At(x, y, () =>
            {
                g.Line("M0 -4V28", Ink.Black, 1.6f);
                g.Oval(0, 10, 10, 11, Ink.Hex("#6A6478"), 2.4f, 2);
                g.Fill("M-5 -2h10v3h-10ZM-5 19h10v3h-10Z", Ink.Hex("#8A8494"));
            }, 1.7f);
        }
        Buildings.Roof(g, 0, -316, 176, 46, Inn);
        g.Shape("M-46 -352H46V-320H-46Z", Ink.Cinnabar, 3, 3);
        g.Text("等人", 0, -326, 28, Ink.GoldHigh, Align.Centre, Fonts.Brush);
    }

    /// <summary>A lamp that floats down the river.</summary>
    static void RiverLamp(SKCanvas g, int seed)
    {
        // The seed varies the longer ripple between 34, 43 and 52; when seed % 3 is 0 the lamp is
        // also pink.
        g.Line($"M-26 8h{34 + seed % 3 * 9}M-8 14h30", Ink.Hex("#FFD27A").Alpha(.5f), 2.4f);
        g.Shape("M-17 2L-12 10H12L17 2Z", Wood, 2.4f, 1.5f);
        g.Shape("M-11 2L-8 -22H8L11 2Z", Ink.Hex(seed % 3 == 0 ? "#F4B0C0" : "#FFE4A8"), 2.6f, 2);
        g.Dot(0, -8, 4, 7, Ink.Hex("#FFF6D0"));
    }

    static void Rope(SKCanvas g)
    {
        // This dark ground comes first because it shows through the gaps of 3 between planks,
        // which are 13 deep and set 16 apart.
        g.Fill("M-40 -212H54V24H-40Z", Ink.Hex("#0A1430").Alpha(.5f), 8);
        for (int i = 0; i < 15; i++)
            g.Shape($"M{-40 + i * 5 % 7} {-214 + i * 16}H{42 - i * 3 % 5}v13H{-40 + i * 5 % 7}Z", i % 3 == 0 ? Wood.Light(.12f) : Wood, 2.6f, 2);
        foreach (int e in (int[])[-1, 1])
        {
            foreach (float y in (float[])[-206, 14]) g.Shape($"M{e * 46 - 7} {y + 10}v-46h14v46Z", Wood.Dark(.25f), 2.8f, 2);
            g.Band($"M{e * 46} -240Q{e * 38} -110 {e * 46} -18", Ink.Hex("#D9C08A"), 4);
        }
    }

    /// <summary>Broken planks at the end of the road.</summary>
    static void Broken(SKCanvas g)
    {
        // The remainders scatter the planks without a random source, so the wreck looks the same
        // each time: plank 1 lies at (-43, 1) turned by 15, plank 2 at (-16, 14) turned by 2. The
        // lambda reads the shared loop variable, so it has to run inside the call to At.
        for (int i = 0; i < 7; i++) g.At(-70 + i * 27, i * 13 % 30 - 12,
            () => g.Shape("M-34 -7L22 -8L30 -3L24 0L34 5L-32 7Z", i % 2 == 0 ? Wood : Wood.Dark(.14f), 2.8f, 2), 1, i * 37 % 50 - 22);
        g.Line("M-90 -30Q-40 6 8 -26M30 -30q20 30 60 22", Ink.Hex("#D9C08A"), 3.4f);
    }

    static void Desk(SKCanvas g)
    {
        Props.Shadow(g, 62, 12);
        g.Shape("M-50 4V-30h8V4ZM42 4V-30h8V4Z", Wood.Dark(.2f), 2.8f, 1.5f);
        g.Shape("M-58 -28H58V-40H-58Z", Wood, 3, 2);
        g.Shape("M-14 8V-10H18V8Z", Wood.Dark(.1f), 3, 2);
        g.Shape("M4 -42h26v-5h-26ZM6 -47h24v-5h-24Z", Ink.Paper, 2.4f, 1);
        g.Shape("M38 -42v-14h12v14Z", Ink.Cinnabar, 2.6f, 2);
        Props.Lantern(g, -34, -66, 1);
        g.At(112, 8, () => Props.Sign(g, "站着收费"));
    }

    /// <summary>A stage that hangs upside down.</summary>
    static void Stage(SKCanvas g)
    {
        foreach (float x in (float[])[-116, -40, 40, 116]) g.Band($"M{x * .8f} -34L{x} 18", Ink.Hex("#D9C08A"), 5);
        // The flip makes the house grow downwards from y 12. The with expression copies the style,
        // so the red wall does not reach the Inn used by other buildings.
        g.At(0, 12, () => { g.Scale(1, -1); Buildings.House(g, 4, Inn with { Wall = Ink.Hex("#B4483C") }); });
        g.Shape("M-60 22H60V56H-60Z", Ink.Hex("#2E2622"), 3, 2);
        // Flipping both axes is a half turn, which leaves the characters upside down but not
        // mirrored; y 39 is the middle of the board.
        g.At(0, 39, () => { g.Scale(-1, -1); g.TextMid("戏台", 0, 0, 27, Ink.GoldHigh, Align.Centre, Fonts.Brush, 0); });
    }

    /// <summary>A cake of rock with one candle.</summary>
    static void Birthday(SKCanvas g)
    {
        Props.Shadow(g, 52, 12);
        g.Shape("M-46 4V-20Q0 -34 46 -20V4Q0 18 -46 4Z", Rock, 3.2f, 5);
        g.Shape("M-30 -24V-42Q0 -54 30 -42V-24Q0 -14 -30 -24Z", Rock.Light(.2f), 3, 4);
        // The berries alternate between y -18 and -15, on the front of the lower tier.
        for (int i = 0; i < 5; i++) g.Oval(-32 + i * 16, -18 + i % 2 * 3, 5, 5, Ink.Hex("#D0503C"), 2.2f, 1);
        g.Shape("M-4 -44V-62H4V-44Z", Ink.Paper, 2.4f, 1);
        g.Fill("M0 -80Q9 -68 0 -61Q-9 -68 0 -80Z", Ink.Hex("#FFC85A"));
    }
}
