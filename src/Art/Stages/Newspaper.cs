using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>The wall newspaper of 渠陵: a hand-printed sheet on boards with remains of earlier ones.</summary>
static class Newspaper
{
    static readonly SKColor Sheet = Ink.Hex("#EFE2C0"), Print = Ink.Hex("#2C2622"), Worn = Ink.Hex("#CDB78C");

    /// <summary>The boards by lamplight, with scraps of earlier sheets.</summary>
    public static void Wall(SKCanvas g)
    {
        var r = new SKRect(0, 0, 1334, 750);
        var wood = Ink.Hex("#7A523A");
        var random = new Random(21);
        g.Fill("M0 0H1334V750H0Z", wood);
        for (int i = 0; i < 9; i++)
        {
            float x = i * 152 - 20;
            g.Fill($"M{x} 0H{x + 152}V750H{x}Z", wood.Dark(random.Between(0, .16f)));
            for (int n = 0; n < 4; n++)
            {
                float at = x + random.Between(14, 138), sway = random.Between(-12, 12);
                g.Line($"M{at} {random.Between(-40, 90)}q{sway} 160 {-sway * .4f} 330t{sway} 420", wood.Dark(.3f).Alpha(.7f), random.Between(1.6f, 3));
            }
            if (i % 2 == 0) Knot(g, x + random.Between(30, 120), random.Between(60, 700), wood.Dark(.38f));
            g.Line($"M{x} 0V750", wood.Dark(.62f), 5);
            g.Line($"M{x + 4} 0V750", wood.Light(.16f).Alpha(.6f), 2);
        }
        (float, float, float, float, float)[] sheets =
            [(66, 150, 170, 220, -7), (1272, 210, 180, 230, 6), (96, 560, 190, 200, 5), (1258, 610, 170, 190, -6)];
        foreach (var (x, y, w, h, turn) in sheets)
            g.At(x, y, () => Scrap(g, w, h, random), turn: turn);
        g.Glow(667, 300, 760, Ink.Hex("#FFD98A").Alpha(.34f));
        g.Shade(r, .12f, .62f);
    }

    static void Knot(SKCanvas g, float x, float y, SKColor c)
    {
        foreach (float k in (float[])[1, .55f])
        {
            using var ring = Brushwork.Pen(c, 2.4f);
            g.DrawOval(x, y, 11 * k, 20 * k, ring);
        }
    }

    /// <summary>What is left of a sheet that was torn off.</summary>
    static void Scrap(SKCanvas g, float w, float h, Random random)
    {
        (float x, float y) = (w / 2, h / 2);
        g.Shape($"M{-x} {-y}H{x}V{y - 40}L{x - 26} {y - 62}L{x - 48} {y - 18}L{x - 80} {y - 34}L{x - 104} {y}L{-x + 20} {y - 22}L{-x} {y - 6}Z",
            Worn.Dark(.12f), 3.4f, 4);
        for (int i = 0; i < (int)(h - 90) / 22; i++) g.Line($"M{-x + 18} {-y + 30 + i * 22}H{x - 20 - random.Between(0, 60)}", Print.Alpha(.34f), 3.4f);
        g.Oval(0, -y + 8, 6, 6, Ink.Cinnabar.Dark(.2f), 3, 1);
    }

    /// <summary>
    /// The sheet, 900 x 600, with its masthead down the right side. Left empty: a picture of 300 x 400 at (50, 46), the column from x
    /// 384 to 730, and the gap below it, y 494 to 560.
    /// </summary>
    public static void Paper(SKCanvas g)
    {
        g.Fill("M16 20L894 14L898 600L10 604Z", Ink.Black.Alpha(.5f), 9);
        g.Shape("M4 8Q220 2 452 6T892 4Q898 150 894 300T896 592Q660 598 440 594T6 596Q0 430 5 290T4 8Z", Sheet, 4.4f, 6);
        g.Line("M6 300Q240 306 450 299T894 302M449 8Q455 160 448 300T451 592", Worn.Alpha(.75f), 2.4f);
        var random = new Random(5);
        for (int i = 0; i < 190; i++)
            g.Line($"M{random.Between(14, 880)} {random.Between(14, 580)}l{random.Between(-9, 9)} {random.Between(-3, 3)}", Worn.Alpha(.55f), 1.4f);
        foreach (var (x, y) in ((float, float)[])[(24, 24), (874, 22), (26, 574), (872, 574)]) g.Oval(x, y, 8, 8, Ink.Cinnabar, 3.2f, 2);

        // Rays behind the one who advertises.
        g.Inside("M60 56H340V436H60Z", () =>
        {
            for (int i = 0; i < 44; i++)
            {
                float turn = i * MathF.Tau / 44, far = 320 + i % 3 * 40;
                g.Brush($"M{200 + MathF.Cos(turn) * far} {220 + MathF.Sin(turn) * far}L{200 + MathF.Cos(turn) * 112} {220 + MathF.Sin(turn) * 112}",
                    10, Print.Alpha(.32f), 1, 0);
            }
        });
        // Frames as on a woodcut: a thick line and a thin one, with gaps where the ink didn't reach.
        g.Line("M50 46H350V446H50Z", Print, 7, round: false);
        g.Line("M60 56H340V436H60Z", Print, 2, round: false);
        g.Line("M384 126H730", Print, 4, round: false);
        g.Line("M384 133H730", Print, 1.6f, round: false);
        g.Line("M50 478H730", Print, 2.6f, round: false);
        g.Line("M752 44V560", Print, 4.4f, round: false);
        g.Line("M760 44V560", Print, 1.6f, round: false);

        for (int i = 0; i < 4; i++) g.TextMid("渠陵墙报"[i].ToString(), 822, 94 + i * 100, 92, Print, Align.Centre, Fonts.Brush);
        g.At(822, 520, () =>
        {
            g.Shape("M-34 -34H34V34H-34Z", Ink.Cinnabar.Alpha(.92f), 0, 0);
            g.TextMid("粥", 0, 0, 50, Sheet, Align.Centre, Fonts.Brush);
        }, turn: -3);
    }
}
