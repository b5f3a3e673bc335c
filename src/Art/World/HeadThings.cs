using SkiaSharp;
using static Qelmarch.Art.ThingParts;

namespace Qelmarch.Art;

/// <summary>Things inside a head.</summary>
static class HeadThings
{
    static readonly SKColor Glass = Ink.Hex("#CFE6E4");

    /// <summary>The two eyes seen from inside, as windows to the lake.</summary>
    public static void TwoWindows(SKCanvas g)
    {
        foreach (int e in (int[])[-1, 1])
        {
            using var eye = ((PathData)$"M{e * 300} -176Q{e * 240} -288 {e * 165} -290T{e * 36} -176Q{e * 100} -92 {e * 170} -90T{e * 300} -176Z").ToPath();
            using (var frame = Brushwork.Pen(Ink.Hex("#5A4A4E"), 32)) g.DrawPath(eye, frame);
            using (var rim = Brushwork.Pen(Ink.Hex("#F6D7B8"), 23)) g.DrawPath(eye, rim);
            g.Shape(eye, Ink.Hex("#CDE8F4"), 4, 0);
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

    public static void Thought(SKCanvas g, int seed)
    {
        Props.Shadow(g, 24, 6, 0, 0, .26f);
        g.Oval(4, -16, 9, 7, SKColors.White, 3, 2);
        g.Oval(-6, -42, 14, 11, SKColors.White, 3, 2);
        using var cloud = Puffs(.84f, (-44, -112, 40), (42, -110, 42), (0, -100, 50), (-20, -146, 42), (26, -146, 38));
        g.Shape(cloud, SKColors.White, 4, 8);
        g.At(0, -96, () =>
        {
            switch (seed % 5)
            {
                case 0:
                    g.Shape("M-38 -18H38Q34 22 0 22T-38 -18Z", Ink.Hex("#7FA8B8"), 3.4f, 4);
                    g.Oval(0, -18, 38, 9, Ink.Hex("#FBF4E0"), 3, 0);
                    g.Dot(6, -19, 6, 4, Cloth);
                    Props.Steam(g, 0, -28, 26, .9f, Ink.Mist);
                    break;
                case 1: Bestiary.All["大白鹅"].Draw(g, "idle", .1f); break;
                case 2:
                    for (int i = 0; i < 3; i++) g.Oval(-22 + i * 22, 4 - i % 2 * 24, 19, 19, Gold, 3.2f, 3);
                    break;
                case 3:
                    g.Shape("M-40 -26H40V20H-40Z", Ink.Hex("#F4E4C0"), 3.4f, 3);
                    g.Line("M-40 -26L0 2L40 -26", Ink.Hex("#A8865A"), 3.4f);
                    g.Oval(0, 2, 9, 9, Cloth, 2.8f, 1);
                    break;
                default: g.Text("?", 0, 24, 84, Cloth, Align.Centre, Fonts.Bold); break;
            }
        }, seed % 5 == 1 ? .56f : .9f);
    }

    /// <summary>A shelf of jars with memories, sorted by age.</summary>
    public static void Memories(SKCanvas g, int seed)
    {
        string[] labels = ["三岁", "七岁", "去年", "昨天", "刚才", "忘了", "初见", "雨天", "晚饭"];
        string[] inside = ["#E8A050", "#7FA8B8", "#8FB070", "#D07868", "#E8CC70", "#A890C0"];
        Props.Shadow(g, 116, 15, 4, 0, .4f);
        g.Shape("M-108 6V-232H108V6Z", Wood.Dark(.4f), 3.8f, 0);
        for (int i = 0; i < 9; i++)
        {
            float x = -66 + i % 3 * 66, y = -10 - i / 3 * 74;
            var c = Ink.Hex(inside[(i * 5 + seed) % 6]);
            g.Shape($"M{x - 25} {y}V{y - 38}Q{x - 23} {y - 48} {x - 14} {y - 50}H{x + 14}Q{x + 23} {y - 48} {x + 25} {y - 38}V{y}Z", c, 2.8f, 5);
            g.Shape($"M{x - 17} {y - 49}V{y - 59}H{x + 17}V{y - 49}Z", Wood.Light(.3f), 2.6f, 2);
            g.Fill($"M{x - 23} {y - 10}V{y - 35}H{x + 23}V{y - 10}Z", Ink.White);
            g.Text(labels[(i + seed * 2) % 9], x, y - 14, 21, Ink.Black, Align.Centre, Fonts.Bold);
        }
        for (int row = 0; row < 3; row++) g.Shape($"M-110 {-10 - row * 74}H110v10H-110Z", Wood, 2.8f, 2);
        g.Shape("M-116 -228H116V-244H-116Z", Wood.Light(.1f), 3.4f, 3);
    }

    /// <summary>Four levers that steer the body: walk, stop, hit, eat.</summary>
    public static void Levers(SKCanvas g)
    {
        Props.Shadow(g, 132, 18, 4, 2, .42f);
        g.Shape("M-124 8L-112 -66H112L124 8Z", Wood, 3.8f, 6);
        g.Shape("M-122 -62L-104 -96H104L122 -62Z", Wood.Light(.25f), 3.6f, 3);
        foreach (var (x, lean, word) in ((float, float, string)[])[(-84, -12, "走"), (-28, 9, "停"), (28, -8, "打"), (84, 26, "吃")])
        {
            g.Band($"M{x} -78L{x + lean} -136", Iron.Light(.3f), 7);
            g.Oval(x + lean, -140, 13, 13, word == "吃" ? Gold : Cloth, 3, 3);
            g.Fill($"M{x - 18} -12V-46H{x + 18}V-12Z", Ink.White);
            g.Text(word, x, -19, 28, Ink.Black, Align.Centre, Fonts.Bold);
        }
    }

    /// <summary>A thought that runs in circles, past the same four things.</summary>
    public static void RoundThought(SKCanvas g)
    {
        var wool = Ink.Hex("#A84A3C");
        g.Oval(0, 0, 404, 212, wool.Dark(.4f), 4.4f, 0);
        g.Oval(0, -3, 392, 203, Ink.Hex("#F2E2BC"), 3, 0);
        g.Oval(0, -3, 366, 188, wool, 3, 0);
        var turns = string.Join('L', Enumerable.Range(0, 76).Select(static i =>
        {
            float a = i * .25f, r = 14 + i * 3.3f;
            return string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{MathF.Cos(a) * r:0.#} {MathF.Sin(a) * r * .52f - 3:0.#}");
        }));
        g.Line("M" + turns, Ink.Hex("#E8C484"), 10);
        foreach (var (x, y, word, colour) in ((float, float, string, string)[])[(0, -146, "吃", "#E09A58"), (292, -3, "睡", "#7E8CD0"),
            (0, 140, "比", "#6AAE84"), (-292, -3, "悔", "#A894A0")])
            g.At(x, y, () =>
            {
                g.Oval(0, 0, 58, 33, Ink.Hex("#F2E2BC"), 3.4f, 0);
                g.Oval(0, 0, 49, 27, Ink.Hex(colour), 2.8f, 0);
                g.Scale(1, .62f);
                g.TextMid(word, 0, 0, 52, Ink.White, Align.Centre, Fonts.Brush);
            });
    }

    /// <summary>Hopscotch squares in chalk.</summary>
    public static void Hopscotch(SKCanvas g)
    {
        var chalk = SKColors.White.Alpha(.86f);
        foreach (var (x, y, word) in ((float, float, string)[])[(-310, 0, "一"), (-186, -37, "二"), (-186, 37, "三"), (-62, 0, "四"), (62, -37, "五"),
            (62, 37, "六"), (186, 0, "七")])
        {
            g.Fill($"M{x - 58} {y - 33}H{x + 58}V{y + 33}H{x - 58}Z", SKColors.White.Alpha(.13f));
            g.Brush($"M{x - 62} {y - 36}L{x + 61} {y - 37}", 6, chalk, .8f, .6f);
            g.Brush($"M{x - 61} {y + 37}L{x + 62} {y + 36}", 6, chalk, .6f, .8f);
            g.Brush($"M{x - 62} {y - 38}L{x - 61} {y + 38}", 6, chalk, .8f, .7f);
            g.Brush($"M{x + 62} {y - 37}L{x + 62} {y + 38}", 6, chalk, .7f, .8f);
            g.At(x, y, () => { g.Scale(1, .7f); g.TextMid(word, 0, 0, 62, chalk, Align.Centre, Fonts.Brush); });
        }
        g.Brush("M250 -74Q392 -78 396 0Q392 78 250 74", 6, chalk, .8f, .6f);
        g.At(318, 0, () => { g.Scale(1, .76f); g.TextMid("忘了", 0, 0, 54, chalk, Align.Centre, Fonts.Brush); });
        g.Oval(-214, 50, 15, 9, Ink.Hex("#C8A878"), 3, 3);
        g.Shape("M-400 34L-372 26L-368 36L-396 45Z", SKColors.White, 2.6f, 2);
    }

    /// <summary>A red carpet with the words 别人先请.</summary>
    public static void RedCarpet(SKCanvas g)
    {
        var red = Ink.Hex("#B83A3A");
        g.Shape("M-112 0H112L150 372H-150Z", red, 4, 0);
        g.Line("M-96 4L-131 368M96 4L131 368", Gold, 7);
        for (int i = 0; i < 15; i++) g.Line($"M{-146 + i * 21} 372v13", Gold, 4);
        g.At(0, 250, () => { g.Scale(1, .62f); g.TextMid("别人先请", 0, 0, 54, Ink.Hex("#F0C878"), Align.Centre, Fonts.Brush); });
        foreach (var (x, y) in ((float, float)[])[(-46, 120), (-22, 92), (-50, 62)]) g.Dot(x, y, 7, 10, red.Dark(.35f).Alpha(.7f));
    }

    static void Bun(SKCanvas g, float x, float y, float k = 1) => g.At(x, y, () =>
    {
        g.Shape("M-21 2Q-26 -24 0 -28Q26 -24 21 2Q0 8 -21 2Z", Ink.Hex("#FFF6E4"), 3, 4);
        g.Line("M0 -26Q-8 -20 -12 -13M0 -26V-15M0 -26Q8 -20 12 -13", Ink.Hex("#C8B08A"), 2.2f);
    }, k);

    /// <summary>A table laid for sixty, with one chair.</summary>
    public static void Feast(SKCanvas g)
    {
        Props.Shadow(g, 350, 34, 8, 4, .45f);
        g.Shape("M-326 10L-312 -86H312L326 10Q0 30 -326 10Z", Cloth, 4.4f, 9);
        for (int i = 0; i < 9; i++) g.Shape($"M{-316 + i * 70.4f} -84h70.4q-8 34 -35 34t-35.4 -34Z", Ink.White, 3, 2);
        g.Shape("M-332 -80Q0 -66 332 -80L312 -136H-312Z", Ink.Hex("#FFF6E4"), 4.2f, 4);
        for (int r = 0; r < 4; r++) for (int i = 0; i < 4 - r; i++) Bun(g, -262 + r * 21 + i * 42, -104 - r * 27);
        g.Oval(-62, -108, 92, 18, Ink.Hex("#9CC0CC"), 3.6f, 3);
        g.Shape("M-140 -116Q-150 -186 -70 -192Q-6 -196 14 -140Q18 -112 -62 -110T-140 -116Z", Ink.Hex("#C87436"), 4.2f, 10);
        g.Shape("M-2 -150L52 -184Q68 -196 74 -180Q80 -166 60 -164L14 -130Z", Ink.Hex("#D88A48"), 3.6f, 4);
        g.Brush("M-124 -146Q-112 -178 -78 -180", 9, Ink.Hex("#FFE0A0"), .8f, .1f);
        g.Oval(70, -186, 9, 8, Ink.White, 3, 1);
        g.Shape("M84 -112Q100 -84 146 -84T208 -112L196 -136H96Z", Ink.Hex("#5E8FA8"), 3.8f, 6);
        g.Oval(146, -136, 56, 13, Ink.Hex("#F0B468"), 3.4f, 0);
        for (int i = 0; i < 5; i++) g.Line($"M{108 + i * 16} -138q10 -10 18 2", Ink.Hex("#FFF0C0"), 4);
        Props.Steam(g, 146, -146, 70, .75f);
        g.Shape("M216 -104Q250 -128 296 -106Q284 -90 250 -90T216 -104Z", Ink.Hex("#E88A5A"), 3.4f, 4);
        g.Shape("M290 -106l24 -16l-4 28Z", Ink.Hex("#E88A5A"), 3, 2);
        g.Dot(232, -107, 3, 3, Ink.Black);
        g.Shape("M226 -136Q214 -176 240 -178Q262 -178 256 -136Z", Ink.Hex("#7E9E56"), 3.4f, 4);
        g.Band("M-4 -98H34M-4 -92H34", Ink.Hex("#8A5A3A"), 3);
    }

    public static void Steamers(SKCanvas g, int seed)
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
        foreach (var (x, y) in ((float, float)[])[(-26, 0), (26, 0), (0, 5)]) Bun(g, x, top + y, .9f);
        Props.Steam(g, 0, top - 24, 60, .8f);
    }

    public static void Bed(SKCanvas g, int seed)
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
            g.Line("M-66 -60q4 4 8 0M-54 -60q4 4 8 0", Ink.Black, 2.8f);
            g.Text("Z", -22, -96, 26, Ink.White, Align.Centre, Fonts.Bold, 4);
        }
    }

    /// <summary>A bed of nine mattresses, with stairs up to it.</summary>
    public static void GreatBed(SKCanvas g)
    {
        Props.Shadow(g, 250, 32, 8, 4, .45f);
        foreach (float x in (float[])[-218, 218]) g.Shape($"M{x - 11} 8V-350h22V8Z", Wood, 4, 5);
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
        for (int i = 0; i < 10; i++)
            g.Shape($"M{-238 + i * 47.6f} -338h47.6q-4 26 -24 26t-23.6 -26Z", Ink.Hex(i % 2 == 0 ? "#F4E4EC" : "#8A94D0"), 3, 2);
        foreach (int e in (int[])[-1, 1])
            g.Shape($"M{e * 226} -330Q{e * 150} -260 {e * 196} -190L{e * 230} -180Z", Ink.Hex("#8A94D0"), 3.6f, 4);
        for (int i = 0; i < 5; i++) g.Shape($"M{-64 + i * 13} {14 - i * 25}H{40 + i * 8}v-22H{-64 + i * 13}Z", Wood.Light(.2f), 3.2f, 3);
    }

    /// <summary>A mirror that shows the viewer with what others have.</summary>
    public static void Flattering(SKCanvas g, int seed)
    {
        Props.Shadow(g, 70, 14, 4, 0, .42f);
        var frame = Ink.Hex(seed % 2 == 0 ? "#C8963A" : "#5E8A6A");
        g.Shape("M-66 8L-50 -18H50L66 8Z", Wood, 3.6f, 4);
        g.Shape("M-60 -10V-206Q0 -268 60 -206V-10Z", frame, 4.4f, 7);
        using var glass = ((PathData)"M-45 -20V-198Q0 -244 45 -198V-20Z").ToPath();
        g.Shape(glass, Glass, 3.4f, 0);
        g.Inside(glass, () =>
        {
            var robe = Ink.Hex(((string[])["#A8402F", "#3F6478", "#8A6AA4"])[seed % 3]);
            float fat = seed % 3 == 1 ? 40 : 29;
            g.Shape($"M{-fat} -14Q{-fat * .9f} -110 -15 -122H15Q{fat * .9f} -110 {fat} -14Z", robe, 3.4f, 5);
            g.Band($"M{-fat * .85f} -66H{fat * .85f}", Gold, 7);
            g.Oval(0, -144, 26, 25, Ink.Skin, 3.4f, 3);
            g.Shape("M-27 -146Q-28 -176 0 -176T27 -146Q0 -164 -27 -146Z", Ink.Hair, 3, 2);
            g.Dot(-9, -142, 3, 4, Ink.Black);
            g.Dot(9, -142, 3, 4, Ink.Black);
            g.Line("M-8 -130Q0 -122 9 -131", Ink.Black, 3);
            if (seed % 3 == 0)
                g.Shape("M-23 -170L-28 -198L-11 -182L0 -204L11 -182L28 -198L23 -170Z", Gold, 3.2f, 3);
            else if (seed % 3 == 1) foreach (float x in (float[])[-22, 0, 22])
                g.Oval(x, -40, 12, 12, Gold, 3, 2);
            else g.Text("第一", 0, -78, 26, Ink.GoldHigh, Align.Centre, Fonts.Brush);
            g.Fill("M-60 -120L50 -236H76L-60 -88Z", SKColors.White.Alpha(.5f));
        });
    }

    public static void Podium(SKCanvas g)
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

    /// <summary>A calendar with yesterday's date on every leaf.</summary>
    public static void Yesterday(SKCanvas g)
    {
        Props.Shadow(g, 190, 24, 6, 2, .42f);
        foreach (int e in (int[])[-1, 1]) g.Shape($"M{e * 142 - 9} 8L{e * 128 - 8} -338h17L{e * 142 + 10} 8Z", Wood, 4, 4);
        for (int i = 3; i >= 0; i--)
            g.Shape($"M{-150 + i * 5} {-30 + i * 5}V-314H{150 + i * 5}V{-30 + i * 5}Z", Ink.Hex("#FBF4E0").Dark(i * .07f), 3.6f, 0);
        g.Shape("M-154 -290V-338H160V-290Z", Cloth, 4.2f, 5);
        foreach (float x in (float[])[-90, 0, 90]) g.Oval(x, -314, 9, 9, Gold, 3, 2);
        g.Text("昨日", 0, -122, 128, Ink.Hex("#3A3038"), Align.Centre, Fonts.Brush);
        g.Text("宜：算了　忌：想", 0, -62, 30, Cloth, Align.Centre, Fonts.Bold);
        g.Shape("M150 -30L108 -34Q132 -58 150 -72Z", Ink.Hex("#D8CCB0"), 3, 0);
        foreach (var (x, y, turn) in ((float, float, float)[])[(-210, 0, -16), (206, -4, 21), (236, 14, -40)]) g.At(x, y, () =>
        {
            g.Shape("M-32 16L-26 -16L30 -20L34 12Z", Ink.Hex("#FBF4E0"), 3, 3);
            g.Text("昨", 2, 11, 27, Ink.Soft, Align.Centre, Fonts.Brush);
        }, turn: turn);
    }

    /// <summary>A dinner that has gone cold.</summary>
    public static void ColdDinner(SKCanvas g)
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

    public static void Unsent(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        for (int i = 0; i < 5; i++) g.At(r.Between(-62, 62), r.Between(-26, 26), () =>
        {
            g.Shape("M-22 13V-13H22V13Z", Ink.Hex("#F4EAD2"), 2.6f, 2);
            g.Line("M-22 -13L0 4L22 -13", Ink.Hex("#A8906A"), 2.4f);
            g.Oval(0, 3, 5, 5, Cloth, 2, 0);
        }, 1, r.Between(-40, 40));
    }

    /// <summary>The shadow of the viewer.</summary>
    public static void OwnShadow(SKCanvas g)
    {
        var dark = Ink.Hex("#3A1424");
        using var body = ((PathData)("M-60 230Q-150 140 -134 30Q-300 60 -372 -30L-340 -58Q-250 0 -116 -40Q-60 -66 -46 -80Q-124 -120 -112 -200"
            + "Q-90 -282 0 -282T112 -200Q124 -120 46 -80Q60 -66 116 -40Q250 0 340 -58L372 -30Q300 60 134 30Q150 140 60 230Z")).ToPath();
        using (var soft = Brushwork.Wash(dark.Alpha(.5f)))
        {
            soft.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 18);
            g.DrawPath(body, soft);
        }
        using (var wash = Brushwork.Wash(dark.Alpha(.78f))) g.DrawPath(body, wash);
        foreach (int e in (int[])[-1, 1])
        {
            g.Fill($"M{e * 66} -212L{e * 18} -182Q{e * 40} -160 {e * 66} -212Z", Ink.Hex("#FFE4A0"));
            g.Fill($"M{e * 376} -44l{e * 26} -22l{e * -4} 26l{e * 24} 0l{e * -26} 18Z", dark.Alpha(.78f));
        }
        g.Line("M-44 -132Q0 -104 44 -132M-26 -126v12M0 -118v12M26 -126v12", Ink.Hex("#FFE4A0"), 6);
    }

    /// <summary>The last mirror of the tower, dark and empty.</summary>
    public static void DarkMirror(SKCanvas g)
    {
        Props.Shadow(g, 190, 28, 6, 2, .46f);
        var iron = Ink.Hex("#5A2A38");
        g.Shape("M-170 12L-138 -30H138L170 12Z", iron.Light(.1f), 4.2f, 6);
        g.Oval(0, -190, 158, 166, iron, 5.4f, 13);
        for (int i = 0; i < 14; i++) g.At(MathF.Cos(i * .4488f) * 160, -190 + MathF.Sin(i * .4488f) * 168,
            () => g.Shape("M-13 0L0 -34L13 0Z", iron.Light(.15f), 3.4f, 3), turn: i * 25.7f + 90);
        g.Oval(0, -190, 128, 136, Ink.Hex("#2A1020"), 4.4f, 0);
        g.Fill("M-64 -62Q-84 -140 -34 -158Q-62 -186 -50 -226Q-32 -256 0 -256T50 -226Q62 -186 34 -158Q84 -140 64 -62Q0 -48 -64 -62Z", Ink.Hex("#7A2A3E"));
        foreach (int e in (int[])[-1, 1]) g.Fill($"M{e * 34} -222L{e * 9} -206Q{e * 20} -192 {e * 34} -222Z", Ink.Hex("#FFD88A"));
        g.Brush("M-96 -230Q-84 -290 -30 -308", 13, SKColors.White.Alpha(.55f), .8f, .1f);
        g.Line("M40 -318L16 -262L46 -236L28 -196", Ink.Hex("#E89AA4").Alpha(.8f), 4);
    }
}
