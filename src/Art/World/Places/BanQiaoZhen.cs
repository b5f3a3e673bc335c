using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>半桥镇: a town with a bridge that was begun from both sides and doesn't meet.</summary>
static class BanQiaoZhen
{
    static readonly SKColor Stone = Ink.Hex("#B9B5A8"), Timber = Ink.Hex("#B88248");
    static readonly Buildings.Style East = new(Ink.Hex("#55656E"), Ink.Hex("#7A4E3A"), Ink.Hex("#E9E4D4")),
        West = new(Ink.Hex("#8E5A3C"), Ink.Hex("#9A6B42"), Ink.Hex("#E8CFA0"));

    public static readonly Region Region = new(111007, "BanQiaoZhen", "半桥镇",
        new("#76825A", "#97A06A", "#B6B982", "#D3C5A2", "#3F8A7A", "#93CDB2") { Slab = Ink.Hex("#B4B0A4") })
    {
        Wild = [(g, n) => Plants.Willow(g, n, Ink.Hex("#86A05A")), (g, n) => Plants.Broadleaf(g, n, Ink.Hex("#6E8A55"))],
        Density = .22f,
        Tufts = Ink.Hex("#84905A"),
        Light = Ink.Hex("#FFDFA0"),
        Shade = Ink.Hex("#3A4A66"),
        Sky = new("#A4BCC4", "#F7DEB0", "#7A909A"),
        Far = Skyline.Roofs,
        Horizon = ["tall-shop", "stall-red", "half-bridge", "tall-shop-west", "willow"],
        Things = new()
        {
            ["half-bridge"] = new((g, _) => HalfBridge(g)) { Solid = false },
            ["whole-bridge"] = new((g, _) => WholeBridge(g)) { Solid = false },
            ["shop-boat"] = new(ShopBoat) { Solid = false },
            ["tall-shop"] = new((g, n) => Shop(g, n, East)) { Lamps = Buildings.Lights(3, true) },
            ["tall-shop-west"] = new((g, n) => Shop(g, n, West)) { Lamps = Buildings.Lights(3, true) },
            ["guild"] = new((g, _) =>
            {
                Buildings.House(g, 4, West, true);
                g.Shape("M-44 -92H44V-62H-44Z", Ink.Indigo, 3, 2);
                g.Text("半桥行", 0, -69, 25, Ink.GoldHigh, Align.Centre, Fonts.Brush);
            }),
            ["stall-red"] = new((g, _) => Props.Stall(g, Ink.Hex("#B4503C"))) { Common = true },
            ["stall-blue"] = new((g, _) => Props.Stall(g, Ink.Hex("#4F7F96"))) { Common = true },
            ["stall-gold"] = new((g, _) => Props.Stall(g, Ink.Hex("#C9973F"))) { Common = true },
            ["crates"] = new(Props.Crates) { Common = true },
            ["bollards"] = new((g, _) =>
            {
                foreach (float x in (float[])[-60, 0, 60]) g.Shape($"M{x - 7} 4V-22q7 -7 14 0V4Z", Stone, 2.8f, 2);
                g.Line("M-60 -14q30 16 60 0t60 0", Ink.Hex("#5A4A3C"), 3);
            })
            { Common = true },
            ["wine-banner"] = new((g, _) => Props.Banner(g, Ink.Cinnabar, "酒")),
            ["plank-bridge"] = new((g, _) => Buildings.Bridge(g, 420, Timber)) { Flat = true, Opens = true },
        },
    };

    /// <summary>The town after its bridge has been joined.</summary>
    public static readonly Region Joined = Region with { Horizon = ["tall-shop", "stall-red", "whole-bridge", "tall-shop-west", "willow"] };

    static void WholeBridge(SKCanvas g)
    {
        HalfBridge(g);
        g.Shape("M-66 -170L70 -186L74 -158L-62 -136Z", Timber.Light(.34f), 4, 4);
        g.Line("M-50 -158L58 -172M-52 -148L60 -164", Timber, 2.4f);
        for (int i = 0; i < 3; i++) g.Shape($"M{-36 + i * 36} {-170 - i * 4}v-40h9v40Z", Timber, 3, 2);
        g.Band("M-60 -186Q0 -206 66 -208", Ink.Cinnabar, 7);
        g.Oval(2, -204, 10, 9, Ink.Cinnabar, 3, 2);
    }

    /// <summary>Both halves of the bridge. The gap between them is one step too wide, with a plank across it for the cat.</summary>
    static void HalfBridge(SKCanvas g)
    {
        g.Fill("M-470 20H-60L-70 60H-440ZM70 20H470L450 60H90Z", Ink.Hex("#12322E").Alpha(.4f), 10);
        for (int i = 0; i < 4; i++)
        {   // the western half: timber on crossed poles
            float x = -430 + i * 106, y = -58 - i * 27;
            g.Band($"M{x} 48L{x + 16} {y}M{x + 66} 48L{x + 50} {y - 12}", Timber.Dark(.25f), 12);
            g.Band($"M{x + 4} 30L{x + 62} {y + 30}M{x + 62} 30L{x + 8} {y + 40}", Timber.Dark(.1f), 7);
        }
        using (var deck = ((PathData)"M-500 -34Q-260 -88 -52 -164L-46 -120Q-240 -40 -500 18Z").ToPath())
        {
            g.Shape(deck, Timber.Light(.16f), 4, 0);
            g.Inside(deck, () => { for (float x = -500; x < -40; x += 15) g.Line($"M{x} -190l8 230", Timber.Dark(.45f), 2.4f); });
        }
        g.Band("M-500 14Q-240 -44 -48 -122", Timber.Dark(.1f), 7);
        for (int i = 0; i < 7; i++)
        {
            float t = i / 6f, x = -494 + t * 436, y = -30 - t * 92 - t * t * 34;
            g.Shape($"M{x - 5} {y}v-46h10v46Z", Timber.Dark(.1f), 3, 2);
        }
        g.Band("M-500 -70Q-260 -124 -52 -200M-500 -52Q-260 -106 -52 -182", Timber, 6);
        // the eastern half: cut stone with an arch
        using (var wall = ((PathData)"M500 -30Q270 -88 60 -166L54 -118L66 -40Q76 -78 130 -86Q214 -90 236 52H300Q306 -10 360 -22Q420 -24 432 52H500Z").ToPath())
        {
            g.Shape(wall, Stone.Dark(.05f), 4, 5);
            g.Inside(wall, () =>
            {
                for (int r = 0; r < 11; r++) for (int c = 0; c < 13; c++)
                    g.Line($"M{50 + c * 38 + r % 2 * 19} {-170 + r * 21}v20h38", Ink.Hex("#77746A"), 2);
            });
        }
        using (var deck = ((PathData)"M506 -50Q270 -108 52 -188L54 -142Q270 -62 506 -2Z").ToPath())
        {
            g.Shape(deck, Stone.Light(.35f), 3.6f, 0);
            g.Inside(deck, () => { for (float x = 60; x < 510; x += 38) g.Line($"M{x} -200l-10 210", Stone.Light(.05f), 2.4f); });
        }
        for (int i = 0; i < 6; i++)
        {
            float t = i / 5f, x = 490 - t * 426, y = -48 - t * 86 - t * t * 46;
            g.Shape($"M{x - 8} {y}v-38q8 -10 16 0v38Z", Stone.Light(.2f), 3, 3);
        }
        g.Band("M494 -78Q270 -136 62 -212", Stone.Light(.1f), 9);
        g.Line("M-56 -152L62 -166", Ink.Black, 9);
        g.Line("M-56 -152L62 -166", Ink.Hex("#D9B684"), 5.4f);
        g.At(-90, -158, () => Props.Banner(g, Ink.Hex("#B4503C"), "木"), .62f);
        g.At(104, -176, () => Props.Banner(g, Ink.Indigo, "石"), .62f);
    }

    static void ShopBoat(SKCanvas g, int seed)
    {
        string[] cloths = ["#B4503C", "#4F7F96", "#C9973F", "#6E8A55"];
        var cloth = Ink.Hex(cloths[seed % 4]);
        g.Fill("M-84 6Q0 30 94 6L78 20Q0 32 -68 20Z", Ink.Hex("#12322E").Alpha(.45f), 4);
        g.Shape("M-94 -26Q-70 -12 -40 -12H46Q74 -12 98 -28Q88 10 52 14Q0 22 -48 14Q-86 8 -94 -26Z", Ink.Hex("#9A6B42"), 3.4f, 5);
        for (int i = 0; i < 9; i++)
            g.Oval(-44 + i * 11, -16 - i % 2 * 6, 7, 7, Ink.Hex(((string[])["#D9A441", "#C8553F", "#8FA95C"])[(i / 3 + seed) % 3]), 2.2f, 2);
        foreach (float x in (float[])[-56, 56]) g.Shape($"M{x - 3} -10V-78h6V-10Z", Ink.Hex("#6B4A35"), 2.6f, 1);
        g.Shape("M-74 -62L-58 -92H58L74 -62Z", cloth, 3.2f, 0);
        for (int i = 0; i < 7; i++)
            g.Shape($"M{-74 + i * 21.1f} -62h21.1q0 13 -10.5 13t-10.6 -13Z", i % 2 == 0 ? cloth : Ink.Paper, 2.4f, 0);
    }

    static void Shop(SKCanvas g, int seed, Buildings.Style style)
    {
        Buildings.House(g, 3, style, true);
        string[] words = ["布", "茶", "米", "药", "面", "伞"], cloths = ["#B4503C", "#3F6478", "#B9893A"];
        g.Shape("M-92 -34L-104 -12H-20L-28 -34Z", Ink.Hex(cloths[seed % 3]), 3, 0);
        g.Line("M-70 -34l-6 22M-48 -34l-1 22", Ink.Paper, 5);
        g.Shape("M56 -72H84V-24L70 -32L56 -24Z", Ink.Hex(cloths[(seed + 1) % 3]), 3, 2);
        g.Text(words[seed % 6], 70, -42, 23, Ink.White, Align.Centre, Fonts.Brush);
    }
}
