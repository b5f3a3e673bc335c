using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Small things that stand on a map, foot at (0, 0).</summary>
static class Props
{
    static readonly SKColor Plank = Ink.Hex("#A5764A");

    public static void Shadow(SKCanvas g, float rx, float ry, float x = 0, float y = 0, float strength = .34f)
    {
        using var wash = Brushwork.Wash(Ink.Hex("#1E2A2E").Alpha(strength));
        wash.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, ry * .22f);
        g.DrawOval(x + rx * .14f, y, rx, ry, wash);
    }

    public static void Rock(SKCanvas g, int seed, SKColor c, bool snow = false)
    {
        var r = new Random(seed);
        Shadow(g, 40, 11);
        foreach (var (x, y, k) in ((float, float, float)[])[(-14, 0, 1), (20, 3, .66f)])
        {
            float w = 30 * k, h = r.Between(38, 52) * k;
            using var stone = ((PathData)($"M{x - w} {y}L{x - w * .86f} {y - h * .5f}L{x - w * .3f} {y - h}L{x + w * .34f} {y - h * .86f}"
                + $"L{x + w * .9f} {y - h * .36f}L{x + w} {y}Q{x} {y + 7} {x - w} {y}Z")).ToPath();
            g.Shape(stone, c, 3.4f, 0);
            g.Inside(stone, () =>
            {
                g.Fill($"M{x - w * .1f} {y - h * .62f}L{x + w * .34f} {y - h * .9f}L{x + w * 1.2f} {y - h * .4f}V{y + 9}H{x + w * .12f}Z", c.Dark(.42f));
                g.Fill($"M{x - w} {y - h * .5f}L{x - w * .3f} {y - h * 1.02f}L{x + w * .34f} {y - h * .9f}L{x - w * .1f} {y - h * .62f}Z",
                    snow ? Ink.Hex("#F2F3EE") : c.Light(.5f));
                for (int i = 0; i < 9; i++)
                {
                    float a = x + r.Between(-w, w), b = y - r.Between(.1f, .8f) * h;
                    g.Brush($"M{a} {b}l{r.Between(-5, 5)} {r.Between(7, 15)}", 2.6f, Ink.Black.Alpha(.4f), .8f, 0);
                }
            });
        }
    }

    public static void Lantern(SKCanvas g, float x, float y, float k, bool lit = true) => g.At(x, y, () =>
    {
        if (lit) g.Glow(0, 10, 34, Ink.Hex("#FFB45A").Alpha(.4f));
        g.Line("M0 -4V28", Ink.Black, 1.6f);
        g.Oval(0, 10, 9, 10, Ink.Hex(lit ? "#D2432E" : "#7A3A38"), 2.2f);
        if (lit) g.Dot(-2, 8, 3, 6, Ink.Hex("#FFC879").Alpha(.8f));
        g.Fill("M-5 -2h10v3h-10ZM-5 19h10v3h-10Z", Ink.Hex("#D9A441"));
    }, k);

    public static void Tent(SKCanvas g, SKColor cloth)
    {
        Shadow(g, 66, 15, 4, 2, .4f);
        g.Shape("M-62 2Q-34 -34 -8 -84H8Q34 -34 62 2Q0 12 -62 2Z", cloth, 3.4f, 6);
        g.Shape("M-14 6Q-8 -26 0 -50Q8 -26 14 6Z", Ink.Hex("#3A2A26"), 2.6f, 0);
        foreach (int e in (int[])[-1, 1]) g.Line($"M{e * 4} -80Q{e * 18} -36 {e * 38} 5", cloth.Dark(.35f), 2.4f);
        g.Line("M0 -80V-102", Ink.Black, 4);
        g.Fill("M1 -102L24 -95L1 -87Z", Ink.Cinnabar);
    }

    public static void Banner(SKCanvas g, SKColor cloth, string word)
    {
        Shadow(g, 14, 5);
        g.Shape("M-3 4V-128H3V4Z", Ink.Hex("#6B4A35"), 2.8f, 1.5f);
        g.Shape("M3 -124H44Q48 -98 42 -78Q46 -60 40 -46L24 -54L3 -46Z", cloth, 3, 4);
        g.Text(word, 23, -76, 27, Ink.White, Align.Centre, Fonts.Brush, 2);
    }

    public static void Crates(SKCanvas g, int seed)
    {
        Shadow(g, 44, 11, 2, 2);
        Box(-18, 2, 34);
        Box(8, -30, 27);
        g.Shape("M14 4Q10 -14 15 -32H40Q45 -14 41 4Z", Plank.Dark(.1f), 3, 4);
        g.Oval(27.5f, -32, 12.5f, 4.5f, Plank.Light(.3f), 2.6f, 1);
        g.Line("M13 -8H42M14 -23H41", Ink.Hex("#5E6468"), 3.4f);
        void Box(float x, float y, float s)
        {
            g.Shape($"M{x - s / 2} {y}v{-s}h{s}v{s}Z", seed % 2 == 0 ? Plank : Plank.Light(.15f), 3, 4);
            g.Line($"M{x - s / 2 + 4} {y - 4}l{s - 8} {8 - s}M{x - s / 2 + 4} {y - s + 4}h{s - 8}M{x - s / 2 + 4} {y - 4}h{s - 8}", Plank.Dark(.4f), 2.4f);
        }
    }

    public static void Stall(SKCanvas g, SKColor cloth)
    {
        Shadow(g, 58, 13, 4, 2);
        foreach (float x in (float[])[-46, 46]) g.Shape($"M{x - 3} 2V-78h6V2Z", Plank.Dark(.2f), 2.6f, 1.5f);
        g.Shape("M-52 2V-28H52V2Z", Plank, 3, 3);
        foreach (var (x, c) in ((float, string)[])[(-34, "#C8553F"), (-12, "#D9A441"), (10, "#7F9A55"), (32, "#B4743F")])
            for (int i = 0; i < 3; i++) g.Oval(x - 6 + i * 6, -32 - i % 2 * 5, 5, 5, Ink.Hex(c), 2, 1.5f);
        g.Shape("M-62 -66L-50 -92H50L62 -66Z", cloth, 3.2f, 0);
        for (int i = 0; i < 6; i++)
            g.Shape($"M{-62 + i * 20.6f} -66h20.6q0 12 -10.3 12t-10.3 -12Z", i % 2 == 0 ? cloth : Ink.Paper, 2.4f, 0);
    }

    /// <summary>Steam over pots, pools and chimneys: soft curls that get thinner upwards.</summary>
    public static void Steam(SKCanvas g, float x, float y, float size, float strength = .6f, SKColor? color = null)
    {
        var c = color ?? Ink.Hex("#FBF6EA");
        for (int i = 0; i < 7; i++)
        {
            float t = i / 6f, sway = MathF.Sin(i * 1.7f) * size * .16f, r = size * (.17f + t * .24f);
            g.Fill($"M{x + sway - r} {y - t * size * 1.5f}a{r} {r * .8f} 0 1 0 {r * 2} 0a{r} {r * .8f} 0 1 0 {-r * 2} 0Z",
                c.Alpha(strength * (1 - t) * .7f), size * .07f);
        }
        g.Brush($"M{x - size * .1f} {y}C{x - size * .42f} {y - size * .5f} {x + size * .3f} {y - size * .7f} {x - size * .05f} {y - size * 1.25f}",
            size * .08f, c.Alpha(strength * .75f), .2f, 0);
        g.Brush($"M{x + size * .16f} {y}C{x - size * .06f} {y - size * .4f} {x + size * .46f} {y - size * .66f} {x + size * .22f} {y - size * 1.05f}",
            size * .06f, c.Alpha(strength * .65f), .2f, 0);
    }

    /// <summary>A board on a post, with or without a word.</summary>
    public static void Sign(SKCanvas g, string text, float size = 21)
    {
        float half = Math.Max(24, Lettering.Width(text, size, Fonts.Bold) / 2 + 10);
        Shadow(g, half * .7f, 7);
        g.Shape("M-4 4V-60H4V4Z", Plank.Dark(.25f), 2.8f, 1.5f);
        g.Shape($"M{-half} -40L{-half + 3} -78L{half} -75L{half - 2} -38Z", Plank.Light(.28f), 3.2f, 3);
        g.Text(text, 0, -50, size, Ink.Black, Align.Centre, Fonts.Bold);
    }

    public static void LampPost(SKCanvas g, bool lit = true)
    {
        Shadow(g, 12, 5);
        g.Shape("M-4 4V-112H4V4Z", Ink.Hex("#5A4234"), 2.8f, 1.5f);
        g.Line("M0 -106H26", Ink.Hex("#5A4234"), 5);
        Lantern(g, 24, -96, 1.2f, lit);
    }
}
