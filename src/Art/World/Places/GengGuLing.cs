/*
 * Describes one dusk region as a single Region value: its colours, wild growth, drifting air, and
 * a table from scenery names to drawing delegates. Building the table draws nothing; a delegate
 * paints once it is handed a canvas and a seed. The methods draw in local units, with the foot
 * near the origin and height as negative y, and work from back to front, so the order of calls
 * decides what covers what. Lamp positions in the table use the same units and must move with the
 * picture.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>更鼓岭: mountains where it is always dusk, with a lantern at each bend of the road.</summary>
static class GengGuLing
{
    /// <summary>
    /// Static fields are set from top to bottom. Both colours must stay above Watch, which reads
    /// Wood, and Region, which reads Violet for Cliff while it is being built; placed lower, they
    /// would still be transparent black at that moment.
    /// </summary>
    static readonly SKColor Wood = Ink.Hex("#7A4A44"), Violet = Ink.Hex("#6A5A86");
    static readonly Buildings.Style Watch = new(Ink.Hex("#54486E"), Wood, Ink.Hex("#C9BCB0"));

    /// <summary>
    /// Each name in Horizon is also a key of Things, so rename both together. Entries that take (g,
    /// _) ignore the seed and draw one fixed picture.
    /// </summary>
    public static readonly Region Region = new(111011, "GengGuLing", "更鼓岭",
        new("#4E5660", "#666C6C", "#838272", "#B3A08C", "#3E4A6A", "#7F86A4"))
    {
        Wild = [(g, n) => Plants.Cedar(g, n, Ink.Hex("#48645E")), (g, n) => Plants.Cedar(g, n, Ink.Hex("#565E72")),
            (g, n) => Props.Rock(g, n, Ink.Hex("#85809A"))],
        Density = .56f,
        Tufts = Ink.Hex("#6C7464"),
        Light = Ink.Hex("#FFB9A0"),
        Shade = Ink.Hex("#2A2050"),
        Dim = Ink.Hex("#B9A4DC"),
        Cliff = Violet.Light(.16f),
        Sky = new("#4E4478", "#F0A48C", "#5A4C80"),
        Air = (26, (g, _) =>
        {
            g.Glow(0, 0, 17, Ink.Hex("#E8FF8A").Alpha(.55f));
            g.Dot(0, 0, 2.6f, 2.6f, Ink.Hex("#FBFFD0"));
        }
        ),
        Horizon = ["cedar", "lamp-post", "drum-tower", "cedar", "cedar"],
        Things = new()
        {
            ["drum-tower"] = new((g, _) => DrumTower(g)) { Lamps = [(-92, -104, 100), (92, -104, 100), (0, -226, 110)] },
            ["lamp-post"] = new((g, _) => Props.LampPost(g)) { Lamps = [(24, -84, 130)] },
            ["cold-lamp"] = new((g, _) => Props.LampPost(g, lit: false)),
            ["cedar"] = new((g, n) => Plants.Cedar(g, n, Ink.Hex("#48645E"))) { Common = true },
            ["watch-house"] = new((g, _) => Buildings.House(g, 2, Watch)) { Lamps = [(-60, -40, 90), (60, -40, 90)] },
            ["steps"] = new((g, _) => ShaiShuPo.Steps(g, Ink.Hex("#B4A8B4"))) { Flat = true, Opens = true, Floor = Footing.Stone },
            ["day-bed"] = new((g, _) => DayBed(g)),
            ["fog-gate"] = new((g, _) => FogGate(g)) { Lamps = [(0, -70, 90)] },
            ["tea-table"] = new((g, _) => TeaTable(g)) { Lamps = [(0, -40, 60)] },
            ["bedrolls"] = new(Bedrolls),
            ["shoes"] = new(Shoes) { Flat = true, Common = true },
            ["herb-bed"] = new(HerbBed) { Flat = true },
            ["ore-seam"] = new(OreSeam) { Flat = true },
        },
    };

    static void DrumTower(SKCanvas g)
    {
        Props.Shadow(g, 122, 24, 6, 0, .44f);
        g.Shape("M-100 8L-88 -92H88L100 8Z", Ink.Hex("#9A90A4"), 3.6f, 6);
        // Brick joints: r % 2 * 11 shifts odd courses by half of the 22 step, so row 0 starts at x
        // -84 and row 1 at -73, and the uprights do not line up.
        for (int r = 0; r < 5; r++) for (int c = 0; c < 8; c++)
            g.Line($"M{-84 + c * 22 + r % 2 * 11} {-84 + r * 18}v16h18", Ink.Hex("#6E6480").Alpha(.8f), 2);
        g.Shape("M-26 8V-34Q0 -64 26 -34V8Z", Ink.Hex("#3A2A3A"), 3.4f, 0);
        Buildings.Roof(g, 0, -92, 122, 34, Watch);
        foreach (float x in (float[])[-74, 74]) Buildings.Post(g, x, -122, -226, Wood, 11);
        g.Shape("M-82 -122V-142H82V-122Z", Wood.Dark(.1f), 3, 2);
        g.Band("M-46 -136L-30 -150M46 -136L30 -150", Wood, 7);   // the drum lies in its cradle, with one face to the valley
        g.Oval(0, -180, 50, 47, Ink.Hex("#A8402F"), 4, 4);
        g.Oval(0, -180, 38, 36, Ink.Hex("#F0DDB4"), 3, 3);
        // .449 is about 6.283 / 14, so 14 studs close the ring; a new count needs a new step.
        // Radii 44 and 41 put them between the drum's edge at 50 by 47 and its skin at 38 by 36.
        for (int i = 0; i < 14; i++) g.Dot(44 * MathF.Cos(i * .449f), -180 + 41 * MathF.Sin(i * .449f), 2.8f, 2.8f, Ink.GoldHigh);
        g.Text("更", 0, -166, 38, Ink.Hex("#7A2E26"), Align.Centre, Fonts.Brush);
        Buildings.Roof(g, 0, -224, 116, 56, Watch);
        g.Shape("M-5 -278V-306L0 -318L5 -306V-278Z", Ink.Gold, 3, 1.5f);
        // Set at x -92 and 92 to match the first two lamp positions of "drum-tower" in Region.
        foreach (int s in (int[])[-1, 1]) Props.Lantern(g, s * 92, -118, 1.2f);
    }

    /// <summary>A bed that stands outdoors.</summary>
    static void DayBed(SKCanvas g)
    {
        Props.Shadow(g, 112, 20, 6, 2, .44f);
        foreach (float x in (float[])[-96, 96])
        {
            g.Shape($"M{x - 6} 6V-128h12V6Z", Wood, 3, 2);
            g.Oval(x, -132, 8, 8, Ink.Gold, 2.6f, 2);
        }
        g.Shape("M-100 -2V-34H100V-2Z", Wood.Dark(.1f), 3.2f, 3);
        g.Shape("M-94 -28Q-90 -62 -60 -64H70Q96 -62 98 -20Q60 -8 10 -16T-94 -28Z", Ink.Hex("#8C55A8"), 3.4f, 6);
        for (int i = 0; i < 5; i++) g.Line($"M{-44 + i * 26} -60q8 18 2 40", Ink.Hex("#C79AE0"), 3);
        g.Shape("M-92 -54Q-94 -80 -66 -80Q-36 -82 -38 -58Q-40 -44 -66 -44T-92 -54Z", Ink.Hex("#F5F0E4"), 3, 4);
        // Last, so that the cloth covers the posts where they meet it, while the gold knobs still
        // show above its edge.
        g.Shape("M-108 -118Q0 -150 108 -118L102 -98Q80 -112 60 -98Q40 -112 20 -98Q0 -112 -20 -98Q-40 -112 -60 -98Q-80 -112 -102 -98Z",
            Violet.Light(.3f), 3.2f, 4);
    }

    static void FogGate(SKCanvas g)
    {
        var stone = Ink.Hex("#A79FB6");
        Props.Shadow(g, 104, 18, 4, 2, .4f);
        // One path serves as pale ground and as mask. The wisps run from x -70 to 76, past the
        // opening's sides at -62 and 62, and count on Inside to cut them off.
        using (var hole = ((PathData)"M-62 4V-86Q-60 -146 0 -148T62 -86V4Z").ToPath())
        {
            g.Shape(hole, Ink.Hex("#E9ECF2"), 3, 0);
            g.Inside(hole, () =>
            {
                for (int i = 0; i < 6; i++)
                    g.Brush($"M-70 {-10 - i * 24}q36 {-18 + i % 2 * 26} 70 0t76 -4", 17, Ink.Hex(i % 2 == 0 ? "#C3CCDC" : "#FFFFFF"), .4f, .2f);
            });
        }
        for (int i = 0; i <= 8; i++)
        {
            // Nine arch stones over half a turn: i = 0 stands at (-76, -84) turned -90, i = 4 is
            // the crown at (0, -162), i = 8 stands at (76, -84) turned 90. A new count changes
            // both the angle and the 22.5 step.
            float a = MathF.PI * i / 8, x = -76 * MathF.Cos(a), y = -84 - 78 * MathF.Sin(a);
            g.At(x, y, () => g.Shape("M-16 -15H16V15H-16Z", i % 2 == 0 ? stone : stone.Dark(.1f), 2.8f, 2), turn: -90 + i * 22.5f);
        }
        foreach (float x in (float[])[-76, 76]) for (int r = 0; r < 3; r++)
            g.Shape($"M{x - 17} {4 - r * 25}v-25h34v25Z", r % 2 == 0 ? stone : stone.Dark(.1f), 2.8f, 2);
        g.Fill("M-120 6Q-70 -24 0 -10T124 4Q60 24 -10 18T-120 6Z", SKColors.White.Alpha(.55f), 9);
    }

    /// <summary>A tea table with one pot.</summary>
    static void TeaTable(SKCanvas g)
    {
        Props.Shadow(g, 74, 14, 4, 2);
        foreach (float x in (float[])[-50, 50]) g.Shape($"M{x - 6} 4V-26h12V4Z", Wood.Dark(.2f), 2.8f, 1);
        g.Shape("M-68 -16L-58 -38H58L68 -16V-9H-68Z", Wood.Light(.16f), 3.2f, 2);
        g.Band("M36 -62q24 -8 22 -28", Ink.Hex("#7FA695"), 7);
        g.Shape("M-24 -28Q-42 -64 0 -72Q44 -64 26 -28Z", Ink.Hex("#7FA695"), 3.2f, 5);
        g.Oval(0, -74, 7, 6, Ink.Gold, 2.4f, 1);
        foreach (float x in (float[])[-48, -34, 46]) g.Shape($"M{x - 8} -34h16q-1 12 -8 12t-8 -12Z", Ink.White, 2.4f, 1);
        Props.Steam(g, 60, -92, 34, .5f);
    }

    /// <summary>Three sleepers in bedrolls.</summary>
    static void Bedrolls(SKCanvas g, int seed)
    {
        // The lambda reads the loop's own i, so it counts on At running it at once. (i + seed) % 3
        // gives the three blankets different colours; a negative seed could make the index
        // negative.
        for (int i = 0; i < 3; i++)
            g.At(-84 + i * 84, i % 2 * 10, () =>
            {
                g.Shape("M-32 -46H32L34 44H-34Z", Ink.Hex("#B8A878"), 2.8f, 0);
                g.Shape("M-20 -42Q0 -50 20 -42L18 -24H-18Z", Ink.Hex("#E8DCC0"), 2.6f, 2);
                g.Oval(0, -31, 12, 12, Ink.Skin, 2.8f, 2);
                g.Shape("M-13 -32Q-10 -48 0 -47T13 -32Q0 -40 -13 -32Z", Ink.Hair, 2.2f, 0);
                g.Line("M-6 -29q2 3 5 0M2 -29q2 3 5 0", Ink.Black, 1.8f);
                g.Shape("M-29 -20Q0 -30 29 -20L31 38Q0 46 -31 38Z", Ink.Hex(((string[])["#4B3B63", "#5E6E8A", "#7A4A44"])[(i + seed) % 3]), 3, 5);
                g.Line("M-14 -18q6 26 0 54M10 -19q5 26 2 56", SKColors.White.Alpha(.22f), 3);
            });
    }

    /// <summary>Shoes in an untidy row.</summary>
    static void Shoes(SKCanvas g, int seed)
    {
        // i / 2 groups the shoes in pairs: it widens the gap after each second shoe (x is -44,
        // -27, then -6, 11, then 32, 49) and gives a pair one colour. With i = 1 and seed 0 the
        // turn is 37 - 25 = 12 degrees.
        for (int i = 0; i < 6; i++)
            g.At(-44 + i * 17 + i / 2 * 4, i % 3 * 4,
                () => g.Shape("M-5 8Q-7 -8 0 -13Q7 -8 5 8Q0 12 -5 8Z",
                Ink.Hex(((string[])["#3A4A66", "#8A5A3A", "#4B3B63"])[(i / 2 + seed) % 3]), 2.2f, 1), turn: (i * 37 + seed * 11) % 50 - 25);
    }

    /// <summary>A bed of turned earth with a few leaves, where herbs grow again. It stays in sight while nothing grows there.</summary>
    static void HerbBed(SKCanvas g, int seed)
    {
        g.Fill("M-52 2Q-44 -20 0 -22T52 0Q42 20 -4 20T-52 2Z", Ink.Hex("#4A3A30").Alpha(.5f), 2.4f);
        for (int i = 0; i < 8; i++)
        {
            // 5 % 4 is 1, so each next plant moves one row on: with seed 0, y runs -9, -3, 3, 9
            // and starts again. Another seed shifts the start of that cycle.
            float x = -35 + i * 10, y = (i * 5 + seed) % 4 * 6 - 9;
            var leaf = Ink.Hex(i % 2 == 0 ? "#7FA65A" : "#A6C474");
            foreach (int side in (int[])[-1, 0, 1])
                g.Brush($"M{x} {y}q{side * 3} -9 {side * 10} {(side == 0 ? -17 : -12)}", 5, leaf, .9f, .1f);
        }
    }

    /// <summary>Broken rock with a glint in its cracks, where ore is mined.</summary>
    static void OreSeam(SKCanvas g, int seed)
    {
        g.Fill("M-52 2Q-44 -20 0 -22T52 0Q42 20 -4 20T-52 2Z", Ink.Hex("#3A3638").Alpha(.45f), 2.4f);
        for (int i = 0; i < 10; i++)
        {
            float a = i * .628f, x = 40 * MathF.Cos(a), y = 13 * MathF.Sin(a), s = 6 + (i * 5 + seed) % 5;
            g.Shape($"M{x - s} {y + 4}L{x - s * .6f} {y - s * .8f}L{x + s * .5f} {y - s}L{x + s} {y + 4}Z",
                Ink.Hex(i % 3 == 0 ? "#C8A860" : "#98929A"), 2.2f, 1.5f);
        }
    }
}
