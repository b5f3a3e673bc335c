using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Floors of closed places and of dreams.</summary>
static class SpecialArenas
{
    /// <summary>A trail of spilt rice.</summary>
    public static void SpiltRice(SKCanvas g, Region r)
    {
        Arena.Slabs(g, r.Soil.Path, 8);
        for (int i = 0; i < 260; i++)
        {
            float along = Noise.Hash(i, 1, 3) * 2 - 1, off = Noise.Hash(i, 2, 3) - .5f, x = along * 1050,
                y = MathF.Sin(along * 4) * 260 + off * (110 + 160 * MathF.Abs(off));
            g.At(x, y, () => g.Dot(0, 0, 13, 7, SKColors.White.Alpha(.7f)), 1, i * 61);
        }
    }

    public static void Mossy(SKCanvas g, Region r)
    {
        Arena.Slabs(g, r.Soil.Path, 5, moss: Ink.Hex("#6E8E5E"));
        Arena.Strew(g, Litter.Bridge, 4);
    }

    /// <summary>Rippled light on the bottom of a lake, with shadows of things that float above.</summary>
    public static void Lakebed(SKCanvas g, Region r)
    {
        Arena.Slabs(g, r.Soil.Path, 6);
        SKColor light = SKColors.White.Alpha(.19f);
        for (int j = -5; j < 6; j++)
            for (int i = -6; i < 6; i++)
            {
                float x = i * 230 + (j & 1) * 115 + Noise.Hash(i, j, 2) * 80, y = j * 170 + Noise.Hash(i, j, 3) * 70;
                g.Line($"M{x} {y}Q{x + 60} {y + 30} {x + 115} {y + 150}M{x} {y}Q{x + 120} {y - 50} {x + 220} {y + 10}", light, 9);
            }
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(-330, -120, 8), (-150, -20, -6), (380, 220, 176), (-700, 340, 4)])
            g.At(x, y, () => g.Fill("M-110 0Q-40 -66 50 -20L110 -60Q92 0 110 60L50 20Q-40 66 -110 0Z", r.Soil.Low.Dark(.5f).Alpha(.34f), 6), 1, turn);
    }

    /// <summary>A huge page of accounts. Where all debts are settled, its lines are struck out.</summary>
    public static void Ledger(SKCanvas g, Region r)
    {
        Arena.Planks(g, r.Soil.Path, r.Id.Length);
        SKColor paper = Ink.Mix(r.Soil.Path, Ink.Hex("#F4E8CC"), .7f), ink = Ink.Black.Alpha(.2f), red = r.InkOnly ? ink : Ink.Cinnabar.Alpha(.4f);
        g.Fill("M-790 -440L810 -420L780 470L-820 440Z", Ink.Black.Alpha(.24f), 12);
        g.Fill("M-800 -460L800 -440L770 440L-830 420Z", paper);
        for (int i = 0; i < 10; i++)
        {
            float x = -720 + i * 160;
            g.Line($"M{x} -420V400", red, 6);
            for (int j = 0; j < 6 && i < 9; j++)
                if (Noise.Hash(i, j, 7) > .24f) g.Line($"M{x + 50} {-370 + j * 120}h66M{x + 82} {-394 + j * 120}v70M{x + 54} {-330 + j * 120}h58", ink, 9);
            if (r.Id == "ClearedStore" && i < 9) g.Brush($"M{x + 84} -420L{x + 78} 380", 20, Ink.Black.Alpha(.4f), .5f, .1f);
        }
    }

    /// <summary>The character 戏 in a ring, upside down.</summary>
    public static void WrongWayUp(SKCanvas g, Region r)
    {
        SKColor line = r.Soil.Path.Light(.6f).Alpha(.44f);
        Arena.Planks(g, r.Soil.Path, 4);
        foreach ((float radius, float width) in ((float, float)[])[(620, 14), (560, 6)]) Arena.Ring(g, radius, line, width);
        g.At(0, 0, () => g.TextMid("戏", 0, 0, 640, line, Align.Centre, Fonts.Brush), 1, 180);
    }

    /// <summary>A hole in the boards, full of gold, with the loose board beside it.</summary>
    public static void LooseBoard(SKCanvas g, Region r)
    {
        Arena.Planks(g, r.Soil.Path, 4);
        g.Glow(0, 60, 560, Ink.Hex("#FFD870").Alpha(.5f));
        g.Fill("M-104 -220H104V330H-104Z", Ink.Hex("#3A2418"));
        g.Fill("M-96 -60Q-60 -130 0 -110T96 -50V322H-96Z", Ink.Hex("#E8B44A").Alpha(.85f));
        for (int i = 0; i < 22; i++) g.Oval(Noise.Hash(i, 1, 2) * 160 - 80, Noise.Hash(i, 2, 2) * 330 - 30, 24, 22, Ink.Hex("#F0C45A"), 4, 3);
        g.Fill("M130 -260L250 -240L300 330L176 310Z", r.Soil.Path.Light(.2f));
        g.Line("M130 -260L250 -240L300 330L176 310Z", r.Soil.Path.Dark(.6f).Alpha(.6f), 7);
    }

    /// <summary>The sky, as much of it as is seen through the well, reflected on the floor.</summary>
    public static void SkyOnTheFloor(SKCanvas g, Region r)
    {
        Arena.Slabs(g, r.Soil.Path, 2);
        g.Dot(0, 0, 620, 620, r.Soil.Deep.Alpha(.5f));
        g.Dot(0, 0, 590, 590, Ink.Hex("#8FB8C4").Alpha(.7f));
        g.Dot(40, -60, 430, 430, Ink.Hex("#CFE4E4").Alpha(.7f));
        g.Fill("M-240 -60Q-220 -150 -120 -130Q-60 -210 40 -150Q150 -170 160 -70Q120 -20 -40 -30Q-200 0 -240 -60Z", SKColors.White.Alpha(.7f), 6);
        foreach (float radius in (float[])[300, 470]) Arena.Ring(g, radius, SKColors.White.Alpha(.3f), 6);
        Arena.Strew(g, r.Thing("coins").Draw, 3, 12, 1);
    }

    /// <summary>Footprints that lead into the fog from both sides, and none out.</summary>
    public static void NobodyCameBack(SKCanvas g, Region r)
    {
        Arena.Slabs(g, r.Soil.Path, 9);
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < 15; i++)
            {
                float x = side * (1240 - i * 78), y = side * 90 + (i & 1) * 84 + MathF.Sin(i * .5f) * 50;
                SKColor wet = r.Soil.Deep.Alpha(.6f - i * .034f);
                g.Dot(x, y, 30, 21, wet);
                g.Dot(x + side * 44, y, 15, 16, wet);
            }
    }

    /// <summary>Two circles of light, one for each side.</summary>
    public static void TwoSpots(SKCanvas g, Region r)
    {
        Arena.Planks(g, r.Soil.Path, 4);
        foreach (int side in (int[])[-1, 1])
        {
            g.Dot(side * 430, 20, 390, 390, SKColors.White.Alpha(.36f));
            g.Dot(side * 430, 20, 350, 350, SKColors.White.Alpha(.3f));
            g.Line($"M{side * 430 - 50} -30l100 100M{side * 430 + 50} -30l-100 100", r.Soil.Deep.Alpha(.5f), 16);
        }
    }

    /// <summary>A puddle of spilt wine with the moon in it.</summary>
    public static void SpiltWine(SKCanvas g, Region r)
    {
        Arena.Slabs(g, r.Soil.Path, 6);
        SKColor wine = Ink.Hex("#8A3A6E");
        g.Fill("M-760 40Q-820 -190 -480 -210Q-300 -400 40 -300Q330 -420 520 -220Q840 -200 780 60Q840 300 460 300"
            + "Q200 430 -80 330Q-420 420 -520 250Q-740 240 -760 40Z", wine.Alpha(.5f));
        g.Line("M-640 60Q-690 -120 -440 -140M500 240Q690 220 680 60", SKColors.White.Alpha(.4f), 16);
        g.Dot(110, -30, 190, 190, Ink.Hex("#FFE8B0").Alpha(.75f));
        g.Dot(50, -80, 44, 40, Ink.Hex("#E8C488").Alpha(.7f));
        g.Dot(180, 30, 30, 28, Ink.Hex("#E8C488").Alpha(.7f));
        g.Line("M-110 60h120M120 100h190M-20 170h230", wine.Alpha(.45f), 14);
        Arena.Strew(g, Litter.Cups, 5, 12);
    }

    /// <summary>The eighteen pleats of a dumpling, seen from above.</summary>
    public static void Pleats(SKCanvas g, Region r)
    {
        SKColor dough = r.Soil.Path;
        g.Dot(0, 0, 1180, 900, dough.Light(.2f).Alpha(.6f));
        for (int i = 0; i < 18; i++)
            g.At(0, 0, () =>
            {
                g.Brush("M40 -60Q150 -300 60 -800", 54, dough.Dark(.4f).Alpha(.3f), .3f, .1f);
                g.Brush("M62 -70Q176 -310 94 -800", 22, SKColors.White.Alpha(.5f), .3f, .1f);
            }, 1, i * 20);
        g.Dot(0, 0, 90, 90, dough.Dark(.3f).Alpha(.4f));
        g.Dot(-8, -14, 70, 66, dough.Light(.4f));
    }

    /// <summary>Dried salt in plates with raised rims.</summary>
    public static void SaltPan(SKCanvas g, Region r)
    {
        const float Size = 150;
        SKColor rim = SKColors.White.Alpha(.75f), shade = r.Soil.Path.Dark(.4f).Alpha(.3f);
        SKPoint Corner(int i, int j) => new((i + (j & 1) * .5f) * Size * 1.73f + Noise.Hash(i, j, 3) * 60 - 30,
            j * Size * .75f + (i & 1) * 8 + Noise.Hash(i, j, 4) * 50 - 25);
        for (int j = -9; j < 9; j++)
            for (int i = -6; i < 6; i++)
            {
                SKPoint a = Corner(i, j), b = Corner(i - (j & 1 ^ 1), j + 1), c = Corner(i + (j & 1), j + 1);
                if ((i + j) % 3 == 0) g.Fill($"M{a}L{b}L{c}Z", r.Soil.Path.Dark(.1f).Alpha(.5f));
                g.Line($"M{b.X} {b.Y + 9}L{a.X} {a.Y + 9}L{c.X} {c.Y + 9}", shade, 9);
                g.Line($"M{b}L{a}L{c}", rim, 9);
            }
    }

    /// <summary>Folds of a belly.</summary>
    public static void Belly(SKCanvas g, Region r)
    {
        SKColor flesh = r.Soil.Path;
        for (int i = 0; i < 11; i++)
        {
            float y = -880 + i * 160;
            g.Brush($"M-1300 {y - 60}Q0 {y + 150} 1300 {y - 60}", 62, flesh.Dark(.45f).Alpha(.18f), .5f, .4f);
            g.Brush($"M-1300 {y - 96}Q0 {y + 108} 1300 {y - 96}", 22, flesh.Light(.6f).Alpha(.2f), .5f, .4f);
        }
    }

    /// <summary>A huge coin, with its square hole in the middle.</summary>
    public static void GreatCoin(SKCanvas g, Region r)
    {
        SKColor gold = Ink.Mix(r.Soil.Path, Ink.Hex("#F0C45A"), .55f), line = gold.Dark(.5f).Alpha(.5f);
        if (r.Walls == Walls.Boards) Arena.Planks(g, r.Soil.Path, 4);
        else Arena.Slabs(g, r.Soil.Path, 4);
        g.Dot(0, 18, 670, 670, gold.Dark(.6f).Alpha(.4f));
        g.Dot(0, 0, 670, 670, gold);
        Arena.Ring(g, 664, line, 10);
        Arena.Ring(g, 590, line, 8);
        g.Fill("M-150 -150H150V150H-150Z", r.Soil.Path.Dark(.3f));
        g.Line("M-150 -150H150V150H-150Z", line, 16);
        foreach ((string word, int x, int y) in ((string, int, int)[])[("有", 0, -370), ("借", 370, 0), ("有", 0, 370), ("还", -370, 0)])
            g.TextMid(word, x, y, 230, line, Align.Centre, Fonts.Brush);
    }

    /// <summary>A checked tablecloth with stains.</summary>
    public static void Tablecloth(SKCanvas g, Region r)
    {
        const float Box = 170;
        SKColor red = Ink.Mix(r.Soil.Path, Ink.Hex("#E07048"), .5f).Alpha(.42f);
        for (int i = -8; i < 8; i += 2)
        {
            g.Fill($"M{i * Box} -900h{Box}V800h{-Box}Z", red);
            g.Fill($"M-1300 {i * Box}H1300v{Box}H-1300Z", red);
        }
        g.Fill("M330 210q60 -100 190 -60t150 110t-130 110t-210 -30Z", Ink.Hex("#8A4A2C").Alpha(.3f));
        Arena.Strew(g, Litter.Sweets, 9, 14);
    }

    /// <summary>A quilt of many cloths.</summary>
    public static void Quilt(SKCanvas g, Region r)
    {
        const float Box = 260;
        string[] cloths = ["#7E9ACB", "#C98AA0", "#8AB08A", "#E0C07A", "#A892C4"];
        for (int j = -4; j < 3; j++)
            for (int i = -5; i < 5; i++)
            {
                float x = i * Box, y = j * Box;
                int n = (int)(Noise.Hash(i, j, 9) * 4.99f);
                SKColor cloth = Ink.Mix(r.Soil.Path, Ink.Hex(cloths[n]), .34f);
                g.Fill($"M{x} {y}h{Box}v{Box}h{-Box}Z", cloth);
                if (n % 2 == 0) g.Line($"M{x + 60} {y + 60}l140 140M{x + 200} {y + 60}l-140 140", cloth.Light(.4f).Alpha(.7f), 12);
                else foreach ((int dx, int dy) in ((int, int)[])[(70, 70), (190, 70), (130, 130), (70, 190), (190, 190)])
                    g.Dot(x + dx, y + dy, 15, 15, cloth.Light(.4f).Alpha(.7f));
                g.Line($"M{x} {y}h{Box}v{Box}", cloth.Dark(.4f).Alpha(.45f), 9);
                g.Line($"M{x + 14} {y + Box - 14}V{y + 14}H{x + Box - 14}", cloth.Light(.6f).Alpha(.6f), 5);
            }
    }

    /// <summary>A red carpet across the floor, with the words 别人先请.</summary>
    public static void OthersFirst(SKCanvas g, Region r)
    {
        Arena.Slabs(g, r.Soil.Path, 6);
        SKColor red = Ink.Mix(r.Soil.Path, Ink.Hex("#C44A44"), .72f);
        g.Fill("M-1300 -250H1300V250H-1300Z", red);
        g.Line("M-1300 -216H1300M-1300 216H1300", Ink.GoldHigh.Alpha(.6f), 14);
        g.TextMid("别人先请", 0, 0, 300, Ink.GoldHigh.Alpha(.4f), Align.Centre, Fonts.Brush);
    }

    /// <summary>A dark shadow that grins.</summary>
    public static void Grin(SKCanvas g, Region r)
    {
        SKColor dark = Ink.Hex("#4A1226"), eye = Ink.Hex("#F0A080").Alpha(.34f), gap = dark.Alpha(.5f);
        for (int i = 0; i < 9; i++)
            g.Brush($"M{-1250 + i * 300} -900Q{-1100 + i * 260} -200 {-1300 + i * 330} 780", 60, r.Soil.Path.Dark(.4f).Alpha(.2f), .3f, .1f);
        using var body = ((PathData)("M-150 -900Q-170 -640 -330 -560Q-560 -440 -560 -110Q-900 -330 -1060 -240L-1180 -330"
            + "L-1130 -190L-1270 -170L-1120 -100L-1190 20L-1030 -60"
            + "Q-820 40 -540 130Q-440 560 0 570Q440 560 540 130Q820 40 1030 -60L1190 20L1120 -100L1270 -170L1130 -190L1180 -330L1060 -240Q900 -330 560 -110"
            + "Q560 -440 330 -560Q170 -640 150 -900Z")).ToPath();
        using (var soft = Brushwork.Wash(dark.Alpha(.4f)))
        {
            soft.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 16);
            g.DrawPath(body, soft);
        }
        using (var wash = Brushwork.Wash(dark.Alpha(.34f))) g.DrawPath(body, wash);
        foreach (int side in (int[])[-1, 1]) g.Fill($"M{side * 350} -300L{side * 90} -150Q{side * 210} -20 {side * 350} -300Z", eye);
        g.Fill("M-330 110Q0 260 330 110Q220 400 0 410Q-220 400 -330 110Z", eye);
        for (int i = -3; i <= 3; i++) g.Line($"M{i * 82} {180 - i * i * 5}V{400 - i * i * 18}", gap, 12);
        g.Line("M-270 250Q0 340 270 250", gap, 11);
    }
}
