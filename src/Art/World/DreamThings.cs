using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>What stands in the fog, in the endless tower, in tales and in the sparring hall.</summary>
static class DreamThings
{
    static readonly SKColor Wood = Ink.Hex("#9A6E48"), Cloth = Ink.Hex("#B8452F"), Iron = Ink.Hex("#6E7076"), Gold = Ink.Hex("#F0C04A"),
        Straw = Ink.Hex("#DCC9A0"), Glass = Ink.Hex("#CFE6E4");
    static readonly string[] Quilts = ["#5E7FA0", "#B8584A", "#7E9A5E", "#C9A04E", "#8A6AA4"];

    public static readonly Dictionary<string, Scenery> All = new()
    {
        // the sparring hall
        ["price-board"] = new((g, _) => PriceBoard(g)), ["weapon-rack"] = new((g, _) => WeaponRack(g)),
        ["ring"] = new((g, _) => Ring(g)) { Flat = true }, ["dummy"] = new((g, _) =>
        {
            Props.Shadow(g, 34, 9); Bestiary.All["木人桩"].Draw(g, "idle", 0);
        }) { Common = true },
        // tales
        ["tied-moon"] = new((g, _) => TiedMoon(g)) { Lamps = [(40, -264, 300)] }, ["blown-cow"] = new((g, _) => BlownCow(g)),
        ["snoring-tree"] = new(SnoringTree) { Common = true }, ["hammock"] = new(Hammock), ["story-table"] = new((g, _) => StoryTable(g)),
        ["blank-scroll"] = new((g, _) => BlankScroll(g)),
        // the fog
        ["hung-tree"] = new(HungTree) { Common = true },
        ["empty-stage"] = new((g, _) => EmptyStage(g)) { Lamps = [(-190, -196, 90), (190, -196, 90)] },
        ["gallery"] = new((g, _) => Gallery(g, false)) { Common = true }, ["gallery-end"] = new((g, _) => Gallery(g, true)),
        ["cloud-disc"] = new((g, _) => CloudDisc(g)) { Flat = true }, ["cloud-heart"] = new((g, _) => CloudHeart(g)),
        ["fog-gate-great"] = new((g, _) => FogGate(g)) { Lamps = [(-190, -150, 90), (190, -150, 90)] },
        ["last-boat"] = new((g, _) => LastBoat(g)) { Lamps = [(150, -196, 150)] },
        // the inside of a head
        ["two-windows"] = new((g, _) => TwoWindows(g)), ["thought"] = new(Thought) { Common = true }, ["feast"] = new((g, _) => Feast(g)),
        ["steamers"] = new(Steamers) { Common = true }, ["bed"] = new(Bed) { Common = true }, ["great-bed"] = new((g, _) => GreatBed(g)),
        ["flattering-mirror"] = new(Flattering) { Common = true }, ["podium"] = new((g, _) => Podium(g)),
        ["yesterday"] = new((g, _) => Yesterday(g)), ["cold-dinner"] = new((g, _) => ColdDinner(g)),
        ["unsent"] = new(Unsent) { Flat = true, Common = true }, ["own-shadow"] = new((g, _) => OwnShadow(g)) { Flat = true },
        ["dark-mirror"] = new((g, _) => DarkMirror(g)),
    };

    /// <summary>Round heaps with one outline: clouds and crowns.</summary>
    static SKPath Puffs(float squash, params (float X, float Y, float R)[] heaps) =>
        Limbs.Join([.. heaps.Select(h => Brushwork.OvalPath(h.X, h.Y, h.R, h.R * squash))]);

    static void PriceBoard(SKCanvas g)
    {
        Props.Shadow(g, 100, 14);
        foreach (float x in (float[])[-82, 82]) g.Shape($"M{x - 6} 6V-214h12V6Z", Wood.Dark(.2f), 3, 2);
        g.Shape("M-100 -44V-206H100V-44Z", Ink.Hex("#3A2C28"), 4, 5);
        g.Text("挨打价目", 0, -170, 32, Ink.GoldHigh, Align.Centre, Fonts.Brush);
        int i = 0;
        foreach (string line in (string[])["轻打　五十文", "重打　一百文", "打脸　另算"])
            g.Text(line, 0, -136 + i++ * 33, 25, Ink.White, Align.Centre, Fonts.Bold);
        g.Shape("M-112 -204H112L100 -226H-100Z", Cloth, 3.4f, 3);
    }

    /// <summary>Everything is wrapped in cotton. It's in the contract.</summary>
    static void WeaponRack(SKCanvas g)
    {
        Props.Shadow(g, 100, 14); foreach (float x in (float[])[-92, 92]) g.Shape($"M{x - 6} 6V-96h12V6Z", Wood.Dark(.1f), 3, 2);
        for (int i = 0; i < 6; i++)
        {
            float x = -70 + i * 28;
            g.Band($"M{x} -2L{x + 4} -170", i % 2 == 0 ? Wood.Light(.2f) : Iron.Light(.2f), 7);
            g.Oval(x + 4, -176, 14, 17, Ink.White, 3, 3); g.Line($"M{x - 6} -180l20 8M{x - 6} -170l20 6", Cloth, 2.6f);
        }
        g.Shape("M-102 -74H102V-88H-102Z", Wood, 3.2f, 2); g.Shape("M-102 -14H102V-28H-102Z", Wood, 3.2f, 2);
    }

    static void Ring(SKCanvas g)
    {
        g.Oval(0, 0, 390, 216, Cloth.Dark(.12f), 5, 0);
        g.Oval(0, 0, 366, 198, Cloth.Light(.08f), 3, 0); g.Oval(0, 0, 300, 160, Gold, 3, 0); g.Oval(0, 0, 290, 153, Cloth, 3, 0);
        g.At(0, 0, () => { g.Scale(1, .6f); g.TextMid("陪练", 0, 0, 190, Ink.Hex("#F0D08A").Alpha(.8f), Align.Centre, Fonts.Brush); });
    }

    /// <summary>"I'll fetch you the moon." He did, and now nobody knows where to put it.</summary>
    static void TiedMoon(SKCanvas g)
    {
        Props.Shadow(g, 30, 8);
        Props.Shadow(g, 110, 18, 60, 14, .2f);
        g.Shape("M-8 6L-6 -96H8L10 6Z", Wood, 3.2f, 3);
        for (int i = 0; i < 3; i++) g.Band($"M-9 {-76 + i * 9}H10", Straw, 4);
        g.Line("M4 -70Q60 -90 40 -160", Ink.Black, 7); g.Line("M4 -70Q60 -90 40 -160", Straw, 4);
        g.Oval(40, -264, 112, 110, Ink.Hex("#FFF0B4"), 4.6f, 12);
        foreach (var (x, y, r) in ((float, float, float)[])[(-4, -304, 19), (84, -236, 24), (20, -222, 12), (74, -316, 10)]) g.Dot(x, y, r,
            r * .86f, Ink.Hex("#E6CC80"));
        g.Line("M6 -272q9 9 18 0M52 -276q9 9 18 0", Ink.Hex("#8A6A3A"), 4.4f);
        g.Line("M26 -246q12 10 26 -2", Ink.Hex("#8A6A3A"), 4.4f); g.Band("M-64 -226Q40 -176 146 -232", Straw, 6);
        g.At(-76, 8, () => Props.Sign(g, "说摘就摘", 22));
    }

    /// <summary>Whoever boasts blows up a cow. This one was a good evening.</summary>
    static void BlownCow(SKCanvas g)
    {
        Props.Shadow(g, 130, 20, 0, 4, .24f);
        g.Line("M-2 4Q20 -60 0 -132", Ink.Black, 6);
        g.Line("M-2 4Q20 -60 0 -132", Straw, 3.6f); g.Shape("M-10 10L-6 -16H8L10 10Z", Wood, 3, 2); var hide = Ink.Hex("#F4EADA");
        foreach (float x in (float[])[-74, -40, 44, 80])
            g.Shape($"M{x - 13} -150L{x - 10 + x * .2f} -116h20L{x + 13} -150Z", hide.Dark(.1f), 3.2f, 2);
        g.Band("M134 -236q34 -8 30 -44", hide, 7); g.Oval(164, -286, 9, 13, Ink.Hex("#5A3E34"), 3, 1);
        using var body = Brushwork.OvalPath(8, -220, 138, 92);
        g.Shape(body, hide, 4.6f, 12);
        g.Inside(body, () =>
        {
            foreach (var (x, y, r) in ((float, float, float)[])[(70, -264, 46), (-30, -170, 40), (120, -178, 30), (-66, -282, 28)])
                g.Dot(x, y, r, r * .72f, Ink.Hex("#5A3E34"));
        });
        g.Shape("M-150 -294Q-176 -318 -160 -330Q-146 -322 -134 -300ZM-92 -300Q-80 -330 -64 -322Q-66 -304 -82 -288Z", Straw, 3.2f, 2);
        g.Oval(-116, -258, 52, 46, hide, 4, 6);
        g.Oval(-124, -236, 36, 22, Ink.Hex("#E8A8A0"), 3.4f, 3);
        g.Dot(-136, -238, 4, 5, Ink.Hex("#8A4A44"));
        g.Dot(-112, -238, 4, 5, Ink.Hex("#8A4A44")); g.Line("M-142 -268q7 -8 14 0M-108 -268q7 -8 14 0", Ink.Black, 4);
        g.Shape("M138 -214l20 -8v18Z", Cloth, 3, 1); g.At(84, 10, () => Props.Sign(g, "吹的", 25));
    }

    static void SnoringTree(SKCanvas g, int seed)
    {
        Props.Shadow(g, 92, 20, 8, 2, .42f);
        var bark = Ink.Hex("#8A6448"); var leaf = Ink.Hex(((string[])["#7E9E56", "#94A85A", "#6E9468"])[seed % 3]);
        g.Shape("M-62 10Q-38 -10 -40 -70L-44 -150H44L40 -70Q40 -10 66 10Q30 2 0 8Q-34 2 -62 10Z", bark, 4, 7);
        using var crown = Puffs(.86f, (-70, -176, 54), (66, -180, 56), (0, -170, 62), (-36, -224, 58), (38, -228, 56), (2, -258, 46));
        g.Shape(crown, leaf, 4.2f, 13);
        g.Inside(crown, () =>
        {
            var r = new Random(seed);
            for (int i = 0; i < 34; i++)
            {
                float x = r.Between(-120, 110), y = r.Between(-300, -130);
                g.Line($"M{x} {y}q8 -8 16 0", (i % 3 == 0 ? leaf.Light(.4f) : leaf.Dark(.35f)).Alpha(.8f), 3.4f);
            }
        });
        g.Line("M-27 -92q9 9 18 0M9 -92q9 9 18 0", Ink.Black, 4.6f);
        g.Oval(0, -54, 12 + seed % 3 * 2, 14, Ink.Hex("#4A2E24"), 3.2f, 0);
        g.Oval(0, -76, 9, 7, bark.Light(.2f), 2.8f, 2);
        g.Dot(-32, -74, 8, 5, Ink.Hex("#D08A70").Alpha(.8f)); g.Dot(32, -74, 8, 5, Ink.Hex("#D08A70").Alpha(.8f));
        g.Text("呼", 70 + seed % 3 * 6, -98, 34, Ink.White, Align.Centre, Fonts.Brush, 4);
        g.Text("呼", 100, -130, 25, Ink.White, Align.Centre, Fonts.Brush, 4);
        if (seed % 2 == 1)
        {
            var cap = Ink.Hex(Quilts[seed % 5]);
            g.Shape("M-62 -276Q-20 -350 70 -326Q126 -306 118 -264Q84 -296 60 -268Q0 -248 -62 -276Z", cap, 3.8f, 6);
            g.Band("M-64 -276Q0 -246 62 -268", Ink.White, 12); g.Oval(118, -256, 14, 14, Ink.White, 3, 3);
        }
    }

    static void Hammock(SKCanvas g, int seed)
    {
        Props.Shadow(g, 104, 13, 0, 2, .34f);
        foreach (int e in (int[])[-1, 1]) g.Shape($"M{e * 112 - 7} 6L{e * 106 - 6} -132h13L{e * 112 + 8} 6Z", Wood, 3.2f, 3);
        g.Line("M-106 -116L-74 -84M106 -116L74 -84", Straw, 4); g.Shape("M-80 -90Q0 -18 80 -90Q64 -14 0 -12T-80 -90Z", Straw, 3.4f, 5);
        g.Shape("M-54 -74Q0 -92 58 -70Q36 -32 0 -32T-54 -74Z", Ink.Hex(Quilts[seed % 5]), 3.2f, 5);
        g.Shape("M-74 -90Q-60 -108 -40 -96L-48 -70Z", Ink.White, 2.8f, 2);
        g.Text("Z", 20, -106, 25, Ink.White, Align.Centre, Fonts.Bold, 3);
    }

    static void StoryTable(SKCanvas g)
    {
        Props.Shadow(g, 100, 16, 4, 2, .4f);
        g.Shape("M-92 6L-84 -74H84L92 6Z", Cloth, 3.8f, 6);
        g.Shape("M-98 -70H98V-84H-98Z", Wood, 3.4f, 3);
        g.Shape("M-34 -12V-60H34V-12Z", Ink.Hex("#F0D08A"), 3, 2); g.Text("书", 0, -22, 40, Cloth.Dark(.2f), Align.Centre, Fonts.Brush);
        g.Shape("M-72 -84v-14h34v14Z", Wood.Dark(.4f), 3, 2);
        g.Shape("M-2 -86L-18 -122Q8 -140 34 -122L14 -86Z", Ink.White, 3, 3);
        g.Line("M4 -88L-6 -126M8 -88V-130M12 -88L24 -126", Wood, 2.4f); CuTanWan.Jar(g, 62, -84, 14, 28, Ink.Hex("#7FA695"), false);
    }

    /// <summary>He jumps. The sword is up. Here the storyteller has always had to go home.</summary>
    static void BlankScroll(SKCanvas g)
    {
        Props.Shadow(g, 330, 24, 6, 4, .42f);
        foreach (float x in (float[])[-312, 312])
        {
            g.Shape($"M{x - 18} 12V-304h36V12Z", Wood, 4, 6); g.Oval(x, -310, 15, 12, Gold, 3.4f, 3);
        }
        var paper = Ink.Hex("#FBF4E0"); g.Shape("M-296 -4V-288H296V-4Z", paper, 4, 0);
        using (var fade = Brushwork.Blend(new(-296, -288, 90, -4), [Ink.Hex("#9CC0C0"), Ink.Hex("#F0D8B0")]))
            g.DrawRect(-292, -284, 290, 276, fade);
        g.Fill("M-292 -8V-96Q-250 -150 -204 -96Q-170 -130 -140 -92L-130 -8Z", Ink.Hex("#5E8478"));
        g.Band("M-186 -70Q-100 -128 -4 -112", Cloth, 13);
        g.Line("M0 -112Q60 -112 120 -84M10 -96Q60 -94 104 -74", Ink.Mist, 3);
        for (int i = 0; i < 5; i++) g.Line($"M{-170 + i * 38} {-78 - i * 11}v44", Cloth.Dark(.3f), 5);
        g.Fill("M-2 -284L34 -240L-8 -190L28 -140L-10 -90L22 -44L-2 -8H120V-284Z", paper, 5);
        g.At(-74, -164, () =>
        {
            g.Band("M-6 8L-46 34M8 10L34 40", Ink.Hex("#3A3A44"), 13);
            g.Shape("M-22 16L-16 -34H20L26 14Z", Ink.Hex("#33536B"), 3.4f, 4);
            g.Oval(4, -52, 20, 19, Ink.Skin, 3.2f, 3);
            g.Shape("M-18 -52Q-18 -78 6 -78T26 -54Q8 -66 -18 -52Z", Ink.Hair, 3, 2);
            g.Band("M14 -26L46 -54", Ink.Hex("#33536B"), 11);
            g.Shape("M42 -50L104 -112L110 -104L52 -42Z", SKColors.White, 3, 2); g.Band("M-16 -30Q-50 -44 -70 -20", Cloth, 7);
        }, 1.1f);
        g.Text("且听", 176, -170, 62, Ink.Black, Align.Centre, Fonts.Brush);
        g.Text("下回分解", 176, -104, 52, Ink.Black, Align.Centre, Fonts.Brush);
        g.Shape("M238 -64h34v34h-34Z", Cloth, 2.6f, 0); g.Text("完", 255, -38, 25, Ink.White, Align.Centre, Fonts.Brush);
    }

    /// <summary>It grows out of the sky. The ground under it is only there for the leaves.</summary>
    static void HungTree(SKCanvas g, int seed)
    {
        Props.Shadow(g, 66, 14, 0, 0, .3f);
        float up = 340 - (seed + 2) % 3 * 26;
        g.At(0, -up, () =>
        {
            g.Scale(1, -1); if (seed % 3 == 2) Plants.Pine(g, seed, Ink.Hex("#5E8F6A")); else Plants.Broadleaf(g, seed, Ink.Hex("#6EA070"));
        }, 1.9f);
        foreach (var (x, r) in ((float, float)[])[(-44, 36), (40, 38), (0, 46)]) g.Oval(x, -up - 12, r, r * .62f, SKColors.White, 3, 5);
    }

    public static void Stage(SKCanvas g, SKColor cloth)
    {
        g.Shape("M-206 8V-46H206V8Z", Wood, 4, 6);
        for (int i = 0; i < 10; i++) g.Line($"M{-184 + i * 41} -42V4", Wood.Dark(.5f), 2.6f);
        g.Shape("M-178 -46V-208H178V-46Z", cloth.Dark(.4f), 3.6f, 0);
        for (int i = 0; i < 13; i++) g.Brush($"M{-170 + i * 28} -206Q{-164 + i * 28} -120 {-170 + i * 28} -48", 9, cloth.Dark(.2f), .9f,
            .7f);
        foreach (int e in (int[])[-1, 1])
        {
            g.Shape($"M{e * 176} -208Q{e * 120} -150 {e * 150} -46H{e * 178}Z", cloth, 3.6f, 4);
            Buildings.Post(g, e * 190, -42, -212, Ink.Hex("#A83A2C"), 15);
        }
        g.Shape("M-186 -180H186V-214H-186Z", cloth.Light(.1f), 3.6f, 3);
        for (int i = 0; i < 12; i++) g.Line($"M{-170 + i * 31} -180v12", Gold, 4);
        Buildings.Roof(g, 0, -206, 246, 74, new(Ink.Hex("#4A5A72"), Ink.Hex("#A83A2C"), Ink.White));
        foreach (float x in (float[])[-190, 190]) Props.Lantern(g, x, -202, 1.1f);
    }

    /// <summary>The robes know their parts.</summary>
    static void EmptyStage(SKCanvas g)
    {
        Props.Shadow(g, 236, 30, 6, 2, .42f); Stage(g, Cloth);
        foreach (var (x, robe, e) in ((float, string, int)[])[(-80, "#F5F0E4", 1), (74, "#5E8FA8", -1)]) g.At(x, -50, () =>
        {
            g.Shape("M-30 -4Q-24 -60 -18 -90Q0 -98 18 -90Q24 -60 32 -4Q0 6 -30 -4Z", Ink.Hex(robe), 3.4f, 5);
            g.Band("M-20 -52H20", Gold, 6);
            g.Shape("M14 -88L62 -116L76 -72L64 -44Q54 -80 20 -66Z", Ink.Hex(robe).Light(.2f), 3.2f, 4);
            g.Shape("M-14 -88L-46 -62L-40 -36L-16 -60Z", Ink.Hex(robe), 3.2f, 3);
            g.Shape("M-24 -118Q-20 -142 0 -144T24 -118Q0 -126 -24 -118Z", Ink.Black, 3.2f, 2);
            g.Oval(-26, -130, 6, 6, Gold, 2.4f, 1); g.Oval(26, -130, 6, 6, Gold, 2.4f, 1);
        }, 1, 0, e < 0);
        g.Shape("M-40 -218H40V-256H-40Z", Ink.Hex("#2E2622"), 3.4f, 2); g.Text("戏", 0, -224, 36, Ink.GoldHigh, Align.Centre, Fonts.Brush);
    }

    /// <summary>One bay of a roofed walk, 240 wide. The last one ends in the middle of a step.</summary>
    static void Gallery(SKCanvas g, bool end)
    {
        float to = end ? 40 : 120;
        Props.Shadow(g, end ? 100 : 130, 18, end ? -30 : 0, 4, .36f);
        var red = Ink.Hex("#A8503C");
        g.Shape($"M-120 10V-14H{to}L{to - (end ? 22 : 0)} 10Z", Ink.Hex("#C4BCA8"), 3.6f, 3);
        g.Fill($"M-120 -14V-150H{to - 10}V-14Z", Ink.Hex("#8A6A5A").Alpha(.5f));
        g.Shape($"M-120 -66H{to}V-58H-120Z", red, 2.8f, 1);
        for (int i = 0; i < (end ? 6 : 10); i++) g.Line($"M{-112 + i * 24} -60V-18", red, 5);
        g.Shape($"M-120 -24H{to}V-16H-120Z", red, 2.8f, 1);
        Buildings.Post(g, -112, 2, -152, red, 14); if (!end) Buildings.Post(g, 112, 2, -152, red, 14);
        var tile = Ink.Hex("#5E6E86");
        float edge = end ? 62 : 122;
        g.Shape($"M-122 -138H{edge}L{edge - (end ? 36 : 0)} -206H-122Z", tile, 3.8f, 0);
        for (float x = -116; x < edge - 24; x += 13)
        {
            g.Line($"M{x} -204V-142", tile.Dark(.5f), 3); g.Line($"M{x - 3} -204V-142", tile.Light(.4f), 2);
        }
        g.Band($"M-122 -206H{edge - (end ? 36 : 0)}", tile.Dark(.2f), 11);
        if (!end) { Props.Lantern(g, 0, -136, 1); return; }
        g.Line("M40 -62L88 -52M40 -20L74 -2M30 -12L66 14", red, 7);
        g.At(92, -98, () => g.Shape("M-14 -7H14V7H-14Z", tile, 3, 2), turn: 32);
        g.At(116, -52, () => g.Shape("M-14 -7H14V7H-14Z", tile, 3, 2), turn: 76);
        g.At(98, -8, () => g.Shape("M-14 -7H14V7H-14Z", tile, 3, 2), turn: 12);
    }

    static void CloudDisc(SKCanvas g)
    {
        var stone = Ink.Hex("#C9B68A");
        g.Oval(0, 22, 470, 252, stone.Dark(.5f), 5, 0);
        g.Oval(0, 0, 470, 252, stone.Light(.2f), 5, 0);
        g.Oval(0, 0, 436, 230, stone.Dark(.3f), 3.4f, 0);
        g.Oval(0, 0, 420, 220, stone, 3.4f, 0);
        g.Oval(0, 0, 236, 124, stone.Dark(.3f), 3.4f, 0); g.Oval(0, 0, 222, 116, stone.Light(.55f), 3.4f, 0);
        for (int i = 0; i < 12; i++) g.At(MathF.Cos(i * .5236f) * 328, MathF.Sin(i * .5236f) * 172,
            () => g.Line("M-44 10Q-44 -12 -22 -12Q-4 -12 -6 4Q-10 12 -18 6M-8 -4Q4 -26 26 -18Q44 -8 34 8Q26 14 22 6M-44 14H44",
            stone.Dark(.55f), 4.4f), .86f);
    }

    static void CloudHeart(SKCanvas g)
    {
        Props.Shadow(g, 92, 20, 0, 2, .36f);
        var white = SKColors.White;
        g.Shape("M-70 8L-54 -34H54L70 8Z", Ink.Hex("#F4E4B4"), 4, 5);
        g.Shape("M-44 -34L-30 -62H30L44 -34Z", Ink.Hex("#E8CC84"), 4, 4); g.Glow(0, -176, 190, Ink.Hex("#FFE08A").Alpha(.8f));
        using var cloud = Puffs(.92f, (-46, -196, 58), (48, -196, 58), (0, -166, 62), (-22, -136, 44), (24, -134, 42), (0, -106, 28));
        g.Shape(cloud, white, 5, 12);
        g.Line("M-70 -190Q-70 -224 -40 -222Q-14 -218 -18 -194Q-26 -180 -38 -190M18 -190Q20 -222 48 -220Q74 -214 68 -188M-22 -140Q0 -116 24 -142", Ink.Hex("#D8A83A"), 6);
    }

    /// <summary>Three bays, and a word that says what one sees.</summary>
    static void FogGate(SKCanvas g)
    {
        Props.Shadow(g, 250, 24, 6, 2, .4f);
        var red = Ink.Hex("#8A4A3C");
        foreach (float x in (float[])[-214, -92, 92, 214])
        {
            g.Shape($"M{x - 14} 6V-{(MathF.Abs(x) > 100 ? 196 : 262)}h28V6Z", red, 4, 5);
            g.Shape($"M{x - 24} 10v-34h48v34Z", Ink.Hex("#B8B2A4"), 3.6f, 4);
        }
        g.Shape("M-236 -150H236V-176H-236Z", red.Light(.1f), 3.8f, 4);
        g.Shape("M-110 -212H110V-234H-110Z", red.Light(.1f), 3.8f, 4);
        g.Shape("M-66 -140V-214H66V-140Z", Ink.Hex("#2E3A4E"), 4, 3); g.Text("雾", 0, -152, 68, Ink.White, Align.Centre, Fonts.Brush);
        var s = new Buildings.Style(Ink.Hex("#4E6A86"), red, Ink.White);
        foreach (float x in (float[])[-164, 164]) { Buildings.Roof(g, x, -190, 108, 44, s); Props.Lantern(g, x * 1.16f, -160, 1.2f); }
        Buildings.Roof(g, 0, -254, 150, 58, s);
    }

    /// <summary>The lamp is lit, the kettle is warm. Nobody has ever seen the ferryman.</summary>
    static void LastBoat(SKCanvas g)
    {
        g.Fill("M-250 24Q0 60 260 20Q150 70 0 70T-250 24Z", Ink.Hex("#3A4A58").Alpha(.3f), 8);
        var hull = Ink.Hex("#6E5A4A");
        g.Shape("M-262 -44Q-130 -8 0 -8T262 -50Q230 34 130 42H-130Q-230 36 -262 -44Z", hull, 4.6f, 9);
        g.Line("M-226 -12Q0 24 230 -16M-196 12Q0 40 200 8", hull.Dark(.5f), 3.4f);
        g.Shape("M-112 -14Q-116 -116 0 -118T112 -14Q0 4 -112 -14Z", Ink.Hex("#B8A47A"), 4.2f, 8);
        for (int i = 0; i < 7; i++) g.Line($"M{-96 + i * 32} -18Q{-84 + i * 28} -80 {-48 + i * 16} -112", Ink.Hex("#7A6A48"), 3);
        g.Shape("M-34 -10V-58Q0 -88 34 -58V-10Z", Ink.Hex("#2E2A30"), 3.6f, 0);
        g.Oval(0, -26, 14, 12, Iron, 3, 2); Props.Steam(g, 2, -42, 36, .7f);
        g.Band("M176 -26L150 -222", Wood, 9);
        g.Line("M150 -216H128", Wood, 6); Props.Lantern(g, 150, -206, 1.9f); g.Band("M-236 26L-190 -208", Wood.Light(.2f), 8);
    }

    /// <summary>Out there is the lake. From in here one sees it twice, and a little rounder.</summary>
    static void TwoWindows(SKCanvas g)
    {
        foreach (int e in (int[])[-1, 1])
        {
            using var eye = ((PathData)$"M{e * 300} -176Q{e * 240} -288 {e * 165} -290T{e * 36} -176Q{e * 100} -92 {e * 170} -90T{e * 300} -176Z").ToPath();
            using (var frame = Brushwork.Pen(Ink.Hex("#5A4A4E"), 32)) g.DrawPath(eye, frame);
            using (var rim = Brushwork.Pen(Ink.Hex("#F6D7B8"), 23)) g.DrawPath(eye, rim); g.Shape(eye, Ink.Hex("#CDE8F4"), 4, 0);
            g.Inside(eye, () =>
            {
                g.Fill("M-320 -170H320V-80H-320Z", Ink.Hex("#6EB0CC"));
                g.Fill($"M{e * 40} -168L{e * 110} -214L{e * 176} -176L{e * 250} -224L{e * 310} -168Z", Ink.Hex("#8FB0A4"));
                for (int i = 0; i < 6; i++) g.Line($"M{e * 170 - 90 + i * 27} {-158 + i * 11}h44", SKColors.White, 4);
                g.At(e * 168, -168, () => Buildings.House(g, 3, new(Ink.Hex("#7E8E98"), Ink.Hex("#A8A49A"), Ink.White)), .6f);
            });
            g.Line($"M{e * 168} -288V-92M{e * 40} -176H{e * 296}", Ink.Hex("#8A6E5E"), 7);
            g.Brush($"M{e * 44} -330Q{e * 160} -392 {e * 306} -316", 30, Ink.Hair, .5f, .2f);
            foreach (int i in (int[])[0, 1, 2])
                g.Brush($"M{e * (214 + i * 32)} {-284 + i * 26}l{e * (20 + i * 6)} {-34 + i * 6}", 9, Ink.Hair, .9f, .1f);
        }
    }

    static void Thought(SKCanvas g, int seed)
    {
        Props.Shadow(g, 24, 6, 0, 0, .26f); g.Oval(4, -16, 9, 7, SKColors.White, 3, 2); g.Oval(-6, -42, 14, 11, SKColors.White, 3, 2);
        using var cloud = Puffs(.84f, (-44, -112, 40), (42, -110, 42), (0, -100, 50), (-20, -146, 42), (26, -146, 38));
        g.Shape(cloud, SKColors.White, 4, 8);
        g.At(0, -96, () =>
        {
            switch (seed % 5)
            {
                case 0:
                    g.Shape("M-38 -18H38Q34 22 0 22T-38 -18Z", Ink.Hex("#7FA8B8"), 3.4f, 4);
                    g.Oval(0, -18, 38, 9, Ink.Hex("#FBF4E0"), 3, 0);
                    g.Dot(6, -19, 6, 4, Cloth); Props.Steam(g, 0, -28, 26, .9f, Ink.Mist); break;
                case 1: Bestiary.All["大白鹅"].Draw(g, "idle", .1f); break;
                case 2: for (int i = 0; i < 3; i++) g.Oval(-22 + i * 22, 4 - i % 2 * 24, 19, 19, Gold, 3.2f, 3); break;
                case 3:
                    g.Shape("M-40 -26H40V20H-40Z", Ink.Hex("#F4E4C0"), 3.4f, 3);
                    g.Line("M-40 -26L0 2L40 -26", Ink.Hex("#A8865A"), 3.4f); g.Oval(0, 2, 9, 9, Cloth, 2.8f, 1); break;
                default: g.Text("?", 0, 24, 84, Cloth, Align.Centre, Fonts.Bold); break;
            }
        }, seed % 5 == 1 ? .56f : .9f);
    }

    static void Bun(SKCanvas g, float x, float y, float k = 1) => g.At(x, y, () =>
    {
        g.Shape("M-21 2Q-26 -24 0 -28Q26 -24 21 2Q0 8 -21 2Z", Ink.Hex("#FFF6E4"), 3, 4);
        g.Line("M0 -26Q-8 -20 -12 -13M0 -26V-15M0 -26Q8 -20 12 -13", Ink.Hex("#C8B08A"), 2.2f);
    }, k);

    /// <summary>Laid for sixty. There is one chair.</summary>
    static void Feast(SKCanvas g)
    {
        Props.Shadow(g, 350, 34, 8, 4, .45f);
        g.Shape("M-326 10L-312 -86H312L326 10Q0 30 -326 10Z", Cloth, 4.4f, 9);
        for (int i = 0; i < 9; i++) g.Shape($"M{-316 + i * 70.4f} -84h70.4q-8 34 -35 34t-35.4 -34Z", Ink.White, 3, 2);
        g.Shape("M-332 -80Q0 -66 332 -80L312 -136H-312Z", Ink.Hex("#FFF6E4"), 4.2f, 4);
        for (int r = 0; r < 4; r++) for (int i = 0; i < 4 - r; i++) Bun(g, -262 + r * 21 + i * 42, -104 - r * 27);
        g.Oval(-62, -108, 92, 18, Ink.Hex("#9CC0CC"), 3.6f, 3);
        g.Shape("M-140 -116Q-150 -186 -70 -192Q-6 -196 14 -140Q18 -112 -62 -110T-140 -116Z", Ink.Hex("#C87436"), 4.2f, 10);
        g.Shape("M-2 -150L52 -184Q68 -196 74 -180Q80 -166 60 -164L14 -130Z", Ink.Hex("#D88A48"), 3.6f, 4);
        g.Brush("M-124 -146Q-112 -178 -78 -180", 9, Ink.Hex("#FFE0A0"), .8f, .1f); g.Oval(70, -186, 9, 8, Ink.White, 3, 1);
        g.Shape("M84 -112Q100 -84 146 -84T208 -112L196 -136H96Z", Ink.Hex("#5E8FA8"), 3.8f, 6);
        g.Oval(146, -136, 56, 13, Ink.Hex("#F0B468"), 3.4f, 0);
        for (int i = 0; i < 5; i++) g.Line($"M{108 + i * 16} -138q10 -10 18 2", Ink.Hex("#FFF0C0"), 4); Props.Steam(g, 146, -146, 70, .75f);
        g.Shape("M216 -104Q250 -128 296 -106Q284 -90 250 -90T216 -104Z", Ink.Hex("#E88A5A"), 3.4f, 4);
        g.Shape("M290 -106l24 -16l-4 28Z", Ink.Hex("#E88A5A"), 3, 2);
        g.Dot(232, -107, 3, 3, Ink.Black);
        g.Shape("M226 -136Q214 -176 240 -178Q262 -178 256 -136Z", Ink.Hex("#7E9E56"), 3.4f, 4);
        g.Band("M-4 -98H34M-4 -92H34", Ink.Hex("#8A5A3A"), 3);
    }

    static void Steamers(SKCanvas g, int seed)
    {
        Props.Shadow(g, 66, 14, 4, 0, .42f);
        int n = 4 + (seed + 1) % 3;
        for (int i = 0; i < n; i++)
        {
            float y = 4 - i * 36, x = MathF.Sin(i * 2.1f + seed) * 5;
            g.Shape($"M{x - 52} {y}V{y - 32}H{x + 52}V{y}Q{x} {y + 9} {x - 52} {y}Z", Straw.Dark(i % 2 * .08f), 3.6f, 6);
            g.Band($"M{x - 52} {y - 9}Q{x} {y} {x + 52} {y - 9}", Wood, 4);
        }
        float top = 4 - n * 36;
        g.Oval(0, top, 52, 13, Wood.Light(.3f), 3.4f, 0);
        foreach (var (x, y) in ((float, float)[])[(-26, 0), (26, 0), (0, 5)]) Bun(g, x, top + y, .9f); Props.Steam(g, 0, top - 24, 60, .8f);
    }

    static void Bed(SKCanvas g, int seed)
    {
        Props.Shadow(g, 118, 18, 4, 4, .4f);
        var quilt = Ink.Hex(Quilts[seed % 5]);
        g.Shape("M-112 8V-92Q-98 -104 -84 -92V8ZM98 8V-52H112V8Z", Wood, 3.6f, 3);
        g.Shape("M-100 -14V-46H104V-14Z", Wood.Light(.1f), 3.4f, 3);
        g.Shape("M-92 -42Q-96 -74 -62 -76Q-34 -76 -34 -42Z", Ink.White, 3.4f, 5);
        float belly = 22 + seed % 4 * 7;
        using var cover = ((PathData)$"M-58 -42Q-50 {-56 - belly} 8 {-54 - belly}Q74 {-48 - belly * .5f} 106 -50V-6Q20 8 -58 -8Z").ToPath();
        g.Shape(cover, quilt, 3.8f, 8);
        g.Inside(cover, () =>
        {
            for (int i = 0; i < 7; i++) g.Line($"M{-90 + i * 34} -110l70 116M{-20 + i * 34} -110l-70 116", quilt.Light(.36f), 2.6f);
        });
        if (seed % 2 == 0)
        {
            g.Oval(-58, -62, 19, 17, Ink.Skin, 3.2f, 3);
            g.Shape("M-78 -64Q-78 -86 -56 -84Q-40 -82 -40 -66Q-58 -78 -78 -64Z", Ink.Hair, 3, 1);
            g.Line("M-66 -60q4 4 8 0M-54 -60q4 4 8 0", Ink.Black, 2.8f); g.Text("Z", -22, -96, 26, Ink.White, Align.Centre, Fonts.Bold, 4);
        }
    }

    /// <summary>Nine mattresses. The stairs are for getting in; nobody asked for stairs to get out.</summary>
    static void GreatBed(SKCanvas g)
    {
        Props.Shadow(g, 250, 32, 8, 4, .45f); foreach (float x in (float[])[-218, 218]) g.Shape($"M{x - 11} 8V-350h22V8Z", Wood, 4, 5);
        for (int i = 0; i < 6; i++)
        {
            var c = Ink.Hex(Quilts[i % 5]).Light(.15f);
            g.Shape($"M-212 {2 - i * 30}Q-222 {-14 - i * 30} -212 {-30 - i * 30}H212Q222 {-14 - i * 30} 212 {2 - i * 30}Z", c, 3.8f, 5);
            for (int k = 0; k < 9; k++) g.Dot(-180 + k * 45, -14 - i * 30, 3.4f, 3.4f, c.Dark(.4f));
        }
        g.Shape("M-196 -176Q-206 -226 -140 -228T-84 -176Z", Ink.White, 4, 7);
        g.Shape("M-150 -178Q-150 -216 -96 -220Q-50 -220 -46 -178Z", Ink.Hex("#F4E4EC"), 4, 6);
        g.Shape("M-70 -176Q-30 -250 70 -232Q190 -214 216 -176V-120Q160 -104 120 -128T20 -122T-76 -134Z", Ink.Hex("#6E7CC0"), 4.4f, 12);
        foreach (var (x, y) in ((float, float)[])[(0, -200), (70, -186), (134, -196), (40, -150), (110, -148), (180, -152)])
            g.Text("★", x, y + 10, 30, Ink.Hex("#FFE08A"), Align.Centre, Fonts.Bold);
        g.Shape("M-240 -336H240L214 -384H-214Z", Ink.Hex("#4E5AA0"), 4.4f, 7);
        for (int i = 0; i < 10; i++) g.Shape($"M{-238 + i * 47.6f} -338h47.6q-4 26 -24 26t-23.6 -26Z",
            Ink.Hex(i % 2 == 0 ? "#F4E4EC" : "#8A94D0"), 3, 2);
        foreach (int e in (int[])[-1, 1])
            g.Shape($"M{e * 226} -330Q{e * 150} -260 {e * 196} -190L{e * 230} -180Z", Ink.Hex("#8A94D0"), 3.6f, 4);
        for (int i = 0; i < 5; i++) g.Shape($"M{-64 + i * 13} {14 - i * 25}H{40 + i * 8}v-22H{-64 + i * 13}Z", Wood.Light(.2f), 3.2f, 3);
    }

    /// <summary>It shows you with everything that somebody else has.</summary>
    static void Flattering(SKCanvas g, int seed)
    {
        Props.Shadow(g, 70, 14, 4, 0, .42f);
        var frame = Ink.Hex(seed % 2 == 0 ? "#C8963A" : "#5E8A6A");
        g.Shape("M-66 8L-50 -18H50L66 8Z", Wood, 3.6f, 4); g.Shape("M-60 -10V-206Q0 -268 60 -206V-10Z", frame, 4.4f, 7);
        using var glass = ((PathData)"M-45 -20V-198Q0 -244 45 -198V-20Z").ToPath(); g.Shape(glass, Glass, 3.4f, 0);
        g.Inside(glass, () =>
        {
            var robe = Ink.Hex(((string[])["#A8402F", "#3F6478", "#8A6AA4"])[seed % 3]);
            float fat = seed % 3 == 1 ? 40 : 29;
            g.Shape($"M{-fat} -14Q{-fat * .9f} -110 -15 -122H15Q{fat * .9f} -110 {fat} -14Z", robe, 3.4f, 5);
            g.Band($"M{-fat * .85f} -66H{fat * .85f}", Gold, 7);
            g.Oval(0, -144, 26, 25, Ink.Skin, 3.4f, 3);
            g.Shape("M-27 -146Q-28 -176 0 -176T27 -146Q0 -164 -27 -146Z", Ink.Hair, 3, 2);
            g.Dot(-9, -142, 3, 4, Ink.Black); g.Dot(9, -142, 3, 4, Ink.Black); g.Line("M-8 -130Q0 -122 9 -131", Ink.Black, 3);
            if (seed % 3 == 0) g.Shape("M-23 -170L-28 -198L-11 -182L0 -204L11 -182L28 -198L23 -170Z", Gold, 3.2f,
                3); else if (seed % 3 == 1) foreach (float x in (float[])[-22, 0, 22])
                g.Oval(x, -40, 12, 12, Gold, 3, 2); else g.Text("第一", 0, -78, 26, Ink.GoldHigh, Align.Centre, Fonts.Brush);
            g.Fill("M-60 -120L50 -236H76L-60 -88Z", SKColors.White.Alpha(.5f));
        });
    }

    static void Podium(SKCanvas g)
    {
        Props.Shadow(g, 240, 26, 6, 2, .42f);
        foreach (var (x, h, who, c) in ((float, float, string, string)[])[(-142, 118, "别人", "#C8CCD0"), (0, 190, "别人家的", "#F0C04A"),
            (142, 34, "你", "#C88A5A")])
        {
            g.Shape($"M{x - 70} 8V{-h}H{x + 70}V8Z", Ink.Hex(c), 4, 7);
            g.Shape($"M{x - 74} {-h}H{x + 74}L{x + 64} {-h - 24}H{x - 64}Z", Ink.Hex(c).Light(.3f), 3.8f, 3);
            g.Text(who, x, h > 60 ? -h * .42f : -2, who.Length > 2 ? 32 : 36, Ink.Black, Align.Centre, Fonts.Brush);
        }
        g.Band("M-20 -214Q-60 -240 -34 -262M20 -214Q60 -240 34 -262", Gold, 7);
        g.Shape("M-34 -282H34Q34 -226 8 -222V-212H-8V-222Q-34 -226 -34 -282Z", Gold, 3.8f, 5);
        g.Shape("M-22 -204H22V-216H-22Z", Wood, 3, 2);
    }

    /// <summary>Tear as you like: under it hangs the same day.</summary>
    static void Yesterday(SKCanvas g)
    {
        Props.Shadow(g, 190, 24, 6, 2, .42f);
        foreach (int e in (int[])[-1, 1]) g.Shape($"M{e * 142 - 9} 8L{e * 128 - 8} -338h17L{e * 142 + 10} 8Z", Wood, 4, 4);
        for (int i = 3; i >= 0; i--) g.Shape($"M{-150 + i * 5} {-30 + i * 5}V-314H{150 + i * 5}V{-30 + i * 5}Z",
            Ink.Hex("#FBF4E0").Dark(i * .07f), 3.6f, 0);
        g.Shape("M-154 -290V-338H160V-290Z", Cloth, 4.2f, 5); foreach (float x in (float[])[-90, 0, 90]) g.Oval(x, -314, 9, 9, Gold, 3, 2);
        g.Text("昨日", 0, -122, 128, Ink.Hex("#3A3038"), Align.Centre, Fonts.Brush);
        g.Text("宜：算了　忌：想", 0, -62, 30, Cloth, Align.Centre, Fonts.Bold);
        g.Shape("M150 -30L108 -34Q132 -58 150 -72Z", Ink.Hex("#D8CCB0"), 3, 0);
        foreach (var (x, y, turn) in ((float, float, float)[])[(-210, 0, -16), (206, -4, 21), (236, 14, -40)]) g.At(x, y, () =>
        {
            g.Shape("M-32 16L-26 -16L30 -20L34 12Z", Ink.Hex("#FBF4E0"), 3, 3); g.Text("昨", 2, 11, 27, Ink.Soft, Align.Centre, Fonts.Brush);
        }, turn: turn);
    }

    /// <summary>Kept warm for a long time, then just kept.</summary>
    static void ColdDinner(SKCanvas g)
    {
        Props.Shadow(g, 130, 20, 4, 2, .4f);
        g.Shape("M-138 4V-116h11V-44H-82V4h-11V-34H-127V4Z", Wood, 3.4f, 3);
        g.Shape("M100 4V-44H145V-116h11V4h-11V-34H111V4Z", Wood, 3.4f, 3);
        foreach (float x in (float[])[-54, 62]) g.Shape($"M{x - 7} 6V-58h14V6Z", Wood.Dark(.2f), 3, 2);
        g.Shape("M-78 -54L-64 -82H72L86 -54Z", Wood.Light(.15f), 3.8f, 4);
        g.Shape("M-42 -72H0Q-2 -54 -21 -54T-42 -72Z", Ink.Hex("#7FA8B8"), 3, 3);
        g.Shape("M-46 -72Q-44 -92 -21 -92T4 -72Z", Ink.White, 3, 3);
        g.Band("M16 -66H58M18 -72H60", Ink.Hex("#8A5A3A"), 3);
        using var cloud = Puffs(.66f, (-42, -212, 34), (0, -226, 44), (44, -212, 36), (2, -204, 54));
        g.Shape(cloud, Ink.Hex("#7E8A9C"), 4, 7);
        for (int i = 0; i < 12; i++) g.Line($"M{-56 + i * 10} {-170 + i * 37 % 60}l-4 15", Ink.Hex("#A8D0E4"), 3.6f);
    }

    static void Unsent(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        for (int i = 0; i < 5; i++) g.At(r.Between(-62, 62), r.Between(-26, 26), () =>
        {
            g.Shape("M-22 13V-13H22V13Z", Ink.Hex("#F4EAD2"), 2.6f, 2);
            g.Line("M-22 -13L0 4L22 -13", Ink.Hex("#A8906A"), 2.4f); g.Oval(0, 3, 5, 5, Cloth, 2, 0);
        }, 1, r.Between(-40, 40));
    }

    /// <summary>Whoever stands in the light throws one.</summary>
    static void OwnShadow(SKCanvas g)
    {
        var dark = Ink.Hex("#3A1424");
        using var body = ((PathData)"M-60 230Q-150 140 -134 30Q-300 60 -372 -30L-340 -58Q-250 0 -116 -40Q-60 -66 -46 -80Q-124 -120 -112 -200Q-90 -282 0 -282T112 -200Q124 -120 46 -80Q60 -66 116 -40Q250 0 340 -58L372 -30Q300 60 134 30Q150 140 60 230Z").ToPath();
        using (var soft = Brushwork.Wash(dark.Alpha(.5f)))
        {
            soft.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 18); g.DrawPath(body, soft);
        }
        using (var wash = Brushwork.Wash(dark.Alpha(.78f))) g.DrawPath(body, wash);
        foreach (int e in (int[])[-1, 1])
        {
            g.Fill($"M{e * 66} -212L{e * 18} -182Q{e * 40} -160 {e * 66} -212Z", Ink.Hex("#FFE4A0"));
            g.Fill($"M{e * 376} -44l{e * 26} -22l{e * -4} 26l{e * 24} 0l{e * -26} 18Z", dark.Alpha(.78f));
        }
        g.Line("M-44 -132Q0 -104 44 -132M-26 -126v12M0 -118v12M26 -126v12", Ink.Hex("#FFE4A0"), 6);
    }

    /// <summary>The last mirror of the tower. Nothing stands in it; it waits for you to come nearer.</summary>
    static void DarkMirror(SKCanvas g)
    {
        Props.Shadow(g, 190, 28, 6, 2, .46f);
        var iron = Ink.Hex("#5A2A38");
        g.Shape("M-170 12L-138 -30H138L170 12Z", iron.Light(.1f), 4.2f, 6);
        g.Oval(0, -190, 158, 166, iron, 5.4f, 13);
        for (int i = 0; i < 14; i++) g.At(MathF.Cos(i * .4488f) * 160, -190 + MathF.Sin(i * .4488f) * 168,
            () => g.Shape("M-13 0L0 -34L13 0Z", iron.Light(.15f), 3.4f, 3), turn: i * 25.7f + 90);
        g.Oval(0, -190, 128, 136, Ink.Hex("#2A1020"), 4.4f, 0);
        g.Fill("M-64 -62Q-84 -140 -34 -158Q-62 -186 -50 -226Q-32 -256 0 -256T50 -226Q62 -186 34 -158Q84 -140 64 -62Q0 -48 -64 -62Z",
            Ink.Hex("#7A2A3E"));
        foreach (int e in (int[])[-1, 1]) g.Fill($"M{e * 34} -222L{e * 9} -206Q{e * 20} -192 {e * 34} -222Z", Ink.Hex("#FFD88A"));
        g.Brush("M-96 -230Q-84 -290 -30 -308", 13, SKColors.White.Alpha(.55f), .8f, .1f);
        g.Line("M40 -318L16 -262L46 -236L28 -196", Ink.Hex("#E89AA4").Alpha(.8f), 4);
    }
}
