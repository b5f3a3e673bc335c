using SkiaSharp;
using static Qelmarch.Art.ThingParts;

namespace Qelmarch.Art;

/// <summary>Things where money lies.</summary>
static class MoneyThings
{
    static readonly SKColor Clay = Ink.Hex("#B08060");

    /// <summary>A huge piggy bank.</summary>
    public static void CoinPig(SKCanvas g)
    {
        Props.Shadow(g, 150, 24, 6, 2, .42f);
        var pig = Ink.Hex("#E08A78");
        foreach (float x in (float[])[-74, -28, 40, 82]) g.Shape($"M{x - 18} -34V4Q{x} 12 {x + 18} 4V-34Z", pig.Dark(.12f), 3.4f, 3);
        g.Band("M118 -106q34 -14 22 -34t-22 4", pig, 8);
        g.Shape("M-126 -92C-122 -178 -36 -196 16 -192C92 -188 132 -146 128 -92C122 -34 60 -18 0 -18C-70 -18 -128 -36 -126 -92Z", pig, 4.2f, 11);
        g.Shape("M-104 -152L-118 -202L-66 -180Z", pig.Dark(.1f), 3.6f, 4);
        g.Oval(-116, -92, 34, 28, pig.Light(.16f), 3.6f, 4);
        g.Dot(-126, -92, 5, 8, Ink.Hex("#8A4A44"));
        g.Dot(-106, -92, 5, 8, Ink.Hex("#8A4A44"));
        g.Dot(-76, -124, 6, 8, Ink.Black);
        g.Dot(-78, -127, 2, 2, SKColors.White);
        g.Shape("M-8 -196H52V-184H-8Z", Ink.Hex("#6E342E"), 3, 0);
        g.Oval(22, -208, 25, 25, Gold, 3.4f, 4);
        g.Shape("M14 -216h16v16h-16Z", Ink.Hex("#8A5A1C"), 2.2f, 0);
        g.Fill("M-14 -190H56V-178H-14Z", pig);
        g.Line("M-12 -189H54", pig.Dark(.55f), 3.4f);
        for (int i = 0; i < 5; i++) g.At(44, -100, () => g.Oval(0, -21, 13, 17, Ink.White, 2.6f, 2), turn: i * 72);
        g.Oval(44, -100, 10, 10, Gold, 2.6f, 1);
        g.At(-196, 8, () => Props.Sign(g, "别砸", 25));
    }

    public static void Firewood(SKCanvas g, int seed)
    {
        Props.Shadow(g, 92, 14, 3, 0, .4f);
        foreach (float x in (float[])[-92, 92]) g.Shape($"M{x - 5} 6V-128h10V6Z", Wood.Dark(.3f), 3, 2);
        for (int row = 0; row < 5; row++) for (int i = 0; i < 7; i++)
        {
            float x = -75 + i * 25 + row % 2 * 6, y = -9 - row * 23;
            g.Oval(x, y, 13.5f, 12, Ink.Hex("#7A5238"), 2.8f, 2);
            g.Oval(x, y, 9, 8, Ink.Hex((i * 5 + row * 3 + seed) % 4 == 0 ? "#C99A62" : "#E2BC86"), 1.6f, 0);
            g.Line($"M{x - 4} {y}h8M{x} {y - 3}v6", Ink.Hex("#9A6E48"), 1.5f);
        }
    }

    public static void Coins(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        for (int i = 0; i < 11; i++)
        {
            float x = r.Between(-70, 70), y = r.Between(-26, 26);
            g.Oval(x, y, 11, 7, i % 4 == 0 ? Ink.Hex("#D89A3A") : Gold, 2.4f, 2);
            g.Fill($"M{x - 3} {y - 2}h6v4h-6Z", Ink.Hex("#8A5A1C"));
        }
    }

    public static void GoldHeap(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        Props.Shadow(g, 120, 20, 4, 2, .42f);
        g.Shape("M-116 6Q-70 -20 -46 -58Q-10 -96 26 -64Q58 -24 120 6Q0 24 -116 6Z", Gold, 3.8f, 8);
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

    /// <summary>A pawnbroker's high counter.</summary>
    public static void PawnCounter(SKCanvas g)
    {
        Props.Shadow(g, 240, 24, 6, 2, .45f);
        var lacquer = Ink.Hex("#7A2E2A");
        g.Shape("M-214 -130V-300H214V-130Z", Ink.Hex("#3A2420"), 4, 0);
        for (int i = 0; i < 15; i++) g.Shape($"M{-202 + i * 28} -140V-292h9V-140Z", Wood, 2.6f, 2);
        g.Fill("M-44 -140V-216H44V-140Z", Ink.Hex("#3A2420"));
        g.Oval(0, -176, 26, 24, Ink.Skin, 3, 3);
        g.Shape("M-28 -184Q-28 -212 0 -212T28 -184Z", Ink.Black, 3, 1);
        g.Oval(-9, -174, 8, 8, Ink.White, 2.4f, 0);
        g.Oval(11, -174, 8, 8, Ink.White, 2.4f, 0);
        g.Dot(-9, -173, 2.4f, 2.4f, Ink.Black);
        g.Dot(11, -173, 2.4f, 2.4f, Ink.Black);
        g.Shape("M-232 8V-132H232V8Z", lacquer, 4.2f, 8);
        g.Shape("M-244 -126H244V-150H-244Z", lacquer.Light(.14f), 4, 4);
        foreach (float x in (float[])[-168, 168]) g.Shape($"M{x - 44} -18V-108H{x + 44}V-18Z", lacquer.Dark(.2f), 3, 3);
        g.Oval(0, -62, 54, 54, Gold, 4, 6);
        g.Text("当", 0, -34, 78, lacquer.Dark(.3f), Align.Centre, Fonts.Brush);
        g.Shape("M-224 -296H224V-318H-224Z", lacquer, 3.8f, 4);
        foreach (float x in (float[])[-150, 150]) Props.Lantern(g, x, -292, 1.3f);
    }

    /// <summary>A shelf of pawned things: a left shoe, an umbrella, a tooth, a promise in a jar.</summary>
    public static void PawnShelf(SKCanvas g)
    {
        Props.Shadow(g, 116, 16, 4, 0, .42f);
        g.Shape("M-110 6V-196H110V6Z", Wood.Dark(.5f), 3.8f, 0);
        foreach (float y in (float[])[-6, -70, -134]) g.Shape($"M-110 {y}H110v10H-110Z", Wood, 3, 2);
        g.Shape("M-116 8V-202H-102V8ZM102 8V-202H116V8ZM-120 -196H120V-210H-120Z", Wood.Light(.05f), 3.2f, 2);
        g.Shape("M-88 -134v-28q12 -10 18 2l26 12q10 6 4 14Z", Ink.Hex("#5E7FA0"), 3, 3);
        g.Shape("M0 -138L8 -186L34 -178Z", Cloth, 3, 2);
        g.Band("M6 -140L32 -192", Wood, 4);
        g.Shape("M58 -134v-26q-4 -16 10 -14q6 6 12 0q14 -2 10 14v26l-8 -14h-16Z", Ink.White, 3, 3);
        CuTanWan.Jar(g, -66, -70, 18, 40, Ink.Hex("#7FA695"));
        g.Oval(2, -90, 22, 20, Gold, 3, 3);
        g.Oval(2, -90, 14, 12, Ink.Hex("#DDF0EC"), 2, 0);
        g.Shape("M40 -70l6 -34h40l-4 34Z", Ink.Hex("#8C4A3A"), 3, 3);
        g.Shape("M-90 -6V-40H-34V-6Z", Ink.Hex("#A8853F"), 3, 4);
        g.Shape("M-10 -6Q-14 -44 14 -46T40 -6Z", Iron, 3, 4);
        g.Oval(70, -22, 18, 16, Ink.Hex("#D0764A"), 3, 3);
        foreach (var (x, y) in ((float, float)[])[(-54, -150), (26, -158), (72, -146), (-66, -88), (2, -76), (62, -84), (-62, -20),
            (14, -20), (70, -14)]) g.Shape($"M{x} {y}h17v13h-17l-5 -6Z", Ink.White, 2, 0);
    }

    public static void IngotBank(SKCanvas g)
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
            g.Oval(x, -46, 27, 27, Ink.Hex("#8A4A24"), 3.6f, 0);
            g.Fill($"M{x - 10} -56h20v20h-20Z", Ink.Hex("#FFF0B8"));
        }
        g.Shape("M-94 -112H94V-160H-94Z", Ink.Hex("#4A2A24"), 3.8f, 3);
        g.Text("云上钱庄", 0, -123, 40, Ink.GoldHigh, Align.Centre, Fonts.Brush);
        foreach (var (x, r) in ((float, float)[])[(-220, 40), (-160, 30), (166, 32), (226, 42), (90, 20), (-96, 21)])
            g.Oval(x, 14, r * 1.3f, r * .7f, SKColors.White, 3, 5);
    }

    /// <summary>A clay guard of a tomb, finished down to the knees or less.</summary>
    public static void ClayGuard(SKCanvas g, int seed)
    {
        Props.Shadow(g, 40, 10, 3, 0, .4f);
        int made = (seed + 3) % 4;
        g.Shape("M-36 8V-4H36V8Z", Clay.Dark(.2f), 3, 2);
        g.Shape("M-23 -2V-48H-3V-2ZM3 -2V-48H23V-2Z", Clay, 3.2f, 3);
        if (made == 1)
        {
            g.Shape("M-26 -46Q-12 -56 0 -48T26 -46V-40H-26Z", Clay.Light(.2f), 2.8f, 0);
            return;
        }
        g.Shape("M-31 -40L-27 -104Q0 -118 27 -104L31 -40Q0 -30 -31 -40Z", Clay, 3.4f, 5);
        for (int i = 0; i < 4; i++) g.Line($"M-25 {-52 - i * 13}H25", Clay.Dark(.45f), 2.4f);
        g.Band("M-26 -98Q-42 -74 -34 -54M26 -98Q42 -74 34 -54", Clay, 10);
        if (made == 2)
        {
            g.Line("M0 -108V-136", Wood, 5);
            return;
        }
        g.Oval(0, -128, 23, 22, Clay.Light(.1f), 3.2f, 4);
        g.Oval(0, -153, 9, 9, Clay.Dark(.1f), 3, 2);
        g.Line("M-12 -130h7M5 -130h7M-5 -118h10", Clay.Dark(.7f), 3);
        if (made == 3) g.Text("?", 0, -64, 34, Ink.White, Align.Centre, Fonts.Bold, 3);
    }

    /// <summary>A throne whose left half is finished; the right half is only drawn.</summary>
    public static void HalfThrone(SKCanvas g)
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
