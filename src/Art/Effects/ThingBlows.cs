using SkiaSharp;
using static Qelmarch.Art.BlowShapes;
using static Qelmarch.Art.EffectShapes;

namespace Qelmarch.Art;

/// <summary>Blows with other things.</summary>
static class ThingBlows
{
    /// <summary>A pan strikes, and its sound spreads in rings.</summary>
    public static void Panned(SKCanvas g, float t, SKColor c)
    {
        float near = MathF.Min(1, .3f + t * 7), back = MathF.Max(0, t - .32f), shake = t is > .12f and < .5f ? MathF.Sin(t * 120) * 5 : 0;
        for (int i = 0; i < 3 && t > .12f; i++)
        {
            float ring = (t - .12f) * 1.6f - i * .16f;
            if (ring is <= 0 or >= 1) continue;
            using SKPath side = Brushwork.Arc(0, 0, 54 + ring * 62, -62, 124);
            Bright(g, side, 12 - ring * 8, SKColors.White, c);
        }
        g.At(-44 + 44 * near - back * 90 + shake, -back * 40, () =>
        {
            g.Limb("M-40 22L-104 50", 13, 15, Ink.Hex("#8A5A3A"));
            g.Oval(0, 0, 50, 52, c, 5, 6);
            g.Oval(2, 0, 39, 41, c.Dark(.28f), 3, 0);
            using SKPath shine = Brushwork.Arc(2, 0, 31, 190, 70);
            using var pen = Brushwork.Pen(c.Light(.6f), 5);
            g.DrawPath(shine, pen);
        }, .8f + near * .2f, -14 - back * 130);
    }

    /// <summary>A hammer comes down, and cracks spread.</summary>
    public static void Hammered(SKCanvas g, float t, SKColor c)
    {
        float fall = MathF.Min(1, .2f + t * 6.5f), hit = t - .13f, y = -96 + 62 * fall - MathF.Max(0, t - .4f) * 160;
        if (hit > 0)
            for (int i = 0; i < 7; i++)
                g.At(0, 8, () => g.Brush($"M{34 + hit * 46} 0H{66 + hit * 96}", 15, i % 2 == 0 ? Ink.Black : Ink.Hex("#FFD98A"), .7f, 0), 1, -8 + i * 32.5f);
        if (hit > 0) g.Band($"M-46 {20 + 14 * MathF.Min(1, hit * 9)}H46", Ink.Hex("#FFE08A"), 8);
        for (int i = 0; i < 3 && fall < 1; i++) g.Brush($"M{-26 + i * 26} {y - 30}V{y - 110}", 15, i == 1 ? SKColors.White : c, .9f, 0);
        g.At(0, y, () =>
        {
            g.Limb("M-30 -6L-108 -26", 11, 12, Ink.Hex("#A5703F"));
            g.Shape("M-38 -30H36V30H-38Z", c, 4.8f, 6);
            g.Line("M-38 14H36M-28 -20H10", c.Light(.5f), 4);
        });
    }

    /// <summary>Fine needles stick in, one after the other.</summary>
    public static void Needled(SKCanvas g, float t, SKColor c)
    {
        (float X, float Y)[] points = [(-14, -34), (16, -22), (-4, -6), (22, 6), (-20, 14), (6, 28), (-2, -50)];
        foreach (var (i, point) in points.Index())
        {
            float own = t - i * .055f;
            if (own < 0) continue;
            float fly = MathF.Min(1, .15f + own * 9), sway = fly >= 1 ? MathF.Sin(own * 60) * 9 * MathF.Max(0, 1 - own * 3) : 0;
            g.At(point.X - (1 - fly) * 120, point.Y - (1 - fly) * 20, () =>
            {
                if (fly < 1) g.Brush("M-36 0H-96", 7, SKColors.White, .9f, 0);
                g.Line("M0 0H-44", Ink.Black, 6.5f);
                g.Line("M0 0H-42", c, 3);
                g.Oval(-45, 0, 5, 5, Ink.Hex(i % 2 == 0 ? "#E0473C" : "#3F9AA8"), 2.8f, 1);
            }, 1, 8 + sway + i * 5 - 14);
            if (own is > .09f and < .24f) g.At(point.X, point.Y, () => g.Fill("M0 -13L3 -3L13 0L3 3L0 13L-3 3L-13 0L-3 -3Z", SKColors.White));
        }
    }

    /// <summary>Hot tea pours from a pot.</summary>
    public static void Scalded(SKCanvas g, float t, SKColor c)
    {
        float flow = MathF.Min(1, .2f + t * 4), gone = Math.Clamp(t * 2.6f - .8f, 0, 1);
        if (gone < .95f)
        {
            PathData jet = $"M{-104 + 96 * gone} {-58 + 52 * gone}Q{-30 + 24 * gone} {-84 + 78 * gone} {-104 + 106 * flow} {-58 + 58 * flow}";
            using SKPath tea = jet.ToPath();
            g.Brush(tea, 34, c.Dark(.6f), .5f, .7f);
            g.Brush(tea, 25, c, .45f, .66f);
            g.Brush(tea, 7, c.Light(.6f), .4f, .4f);
        }
        Scatter(g, t - .12f, 13, 92, i => g.Shape("M0 -12Q9 3 0 9Q-9 3 0 -12Z", i % 3 == 0 ? c.Light(.5f) : c, 2.8f, 1.5f), -190, 20);
        for (int i = 0; i < 3 && t > .2f; i++)
        {
            float up = (t - .2f) * 90;
            g.Line($"M{-26 + i * 26} {-14 - up}q9 -10 0 -20t0 -20", Ink.Black, 8.5f);
            g.Line($"M{-26 + i * 26} {-14 - up}q9 -10 0 -20t0 -20", SKColors.White, 5);
        }
    }

    /// <summary>A pillow hits and bursts into feathers.</summary>
    public static void Feathers(SKCanvas g, float t, SKColor c)
    {
        float near = MathF.Min(1, .3f + t * 6), flat = t is > .1f and < .3f ? .72f : 1;
        if (t < .42f)
            g.At(-50 + 46 * near, 0, () =>
            {
                g.Save();
                g.Scale(flat, 1 / flat);
                g.Shape("M-46 -32Q0 -42 44 -34Q36 0 46 34Q0 42 -44 34Q-34 0 -46 -32Z", c, 4.4f, 7);
                g.Line("M-30 -20Q-20 0 -30 22M28 -22Q20 0 30 22", c.Dark(.35f), 3);
                g.Restore();
            }, 1, -12 + near * 10);
        for (int i = 0; i < 13; i++)
        {
            float own = t - .14f - i % 4 * .02f;
            if (own <= 0) continue;
            float angle = i * 2.4f, far = MathF.Sqrt(own) * (70 + i % 3 * 24), sink = own * own * 40;
            g.At(MathF.Cos(angle) * far + MathF.Sin(own * 14 + i) * 8, MathF.Sin(angle) * far * .75f + sink, () =>
            {
                g.Shape("M-15 2Q-6 -9 13 -5Q19 0 12 4Q-4 9 -15 2Z", SKColors.White, 2.8f, 2);
                g.Line("M-20 3Q0 -2 12 -1", c.Dark(.4f), 2);
            }, 1, i * 50 + MathF.Sin(own * 10 + i) * 40);
        }
    }

    /// <summary>A broad sabre strikes, and a wave breaks behind it.</summary>
    public static void Breaker(SKCanvas g, float t, SKColor c)
    {
        float come = MathF.Min(1, .2f + t * 2.4f), high = MathF.Sin(MathF.PI * Math.Clamp(.2f + t, 0, 1)), x = -92 + 116 * come;
        Cut(g, "M-70 -84Q54 -92 74 46", t * 1.5f, 30, Ink.Hex("#DCE6EA"));
        g.Shape($"M{x - 104} 64Q{x - 46} {58 - 40 * high} {x - 26} {34 - 84 * high}Q{x + 2} {12 - 108 * high} {x + 38} {26 - 78 * high}"
            + $"Q{x + 14} {26 - 74 * high} {x + 12} {40 - 44 * high}Q{x + 24} 50 {x + 58} 64Z", c, 4.6f, 6);
        g.Brush($"M{x - 80} 58Q{x - 30} {50 - 40 * high} {x - 12} {34 - 74 * high}", 12, SKColors.White, .1f, .5f);
        for (int i = 0; i < 6; i++) g.Oval(x + 34 - i * 12 + t * 26, 24 - 92 * high + i % 3 * 11 - 5, 9 - i % 3 * 2, 9 - i % 3 * 2, SKColors.White, 3, 2);
    }

    /// <summary>Prayer beads fly in, one after the other.</summary>
    public static void Beads(SKCanvas g, float t, SKColor c)
    {
        for (int i = 0; i < 7; i++)
        {
            float own = t - i * .07f;
            if (own < 0) continue;
            float fly = MathF.Min(1, own * 8), back = MathF.Max(0, own - .125f), y = (i * 37 % 70) - 38;
            if (own is > .1f and < .26f) Burst(g, 8 - i % 3 * 8, y, 24, (own - .1f) * 3, Cream, 6);
            g.At(-108 + 116 * fly - i % 3 * 8 - back * 150, y * fly - back * 110 + back * back * 330, () =>
            {
                if (fly < 1) g.Brush("M-12 0H-56", 11, SKColors.White, .9f, 0);
                g.Shape("M-13 0L-6 -10H6L13 0L6 10H-6Z", i % 3 == 0 ? Ink.Hex("#C23A2B") : c, 3.4f, 2.5f);
                g.Line("M-13 0H13", Ink.Black, 2.2f);
            }, 1, back * 400);
        }
    }

    /// <summary>A silk ribbon flies in and winds itself around the target.</summary>
    public static void Silken(SKCanvas g, float t, SKColor c)
    {
        const int Points = 46;
        float head = MathF.Min(1, .25f + t * 2.6f), tail = Math.Clamp(t * 2 - .9f, 0, 1);
        var line = new SKPoint[Points];
        for (int i = 0; i < Points; i++)
        {
            float k = tail + (head - tail) * i / (Points - 1), round = MathF.Max(0, k - .28f) * 13.5f, wide = k < .28f ? 0 : 56 - k * 14;
            line[i] = k < .28f ? new(-120 + k * 230, -20 + MathF.Sin(k * 22 + t * 9) * 15) : new(-MathF.Cos(round) * wide,
                -24 + (k - .28f) * 86 + MathF.Sin(round) * 13);
        }
        if (head - tail < .05f) return;
        using var builder = new SKPathBuilder();
        builder.AddPoly(line, false);
        using SKPath band = builder.Detach();
        g.Brush(band, 25, c.Dark(.65f), .6f, .35f);
        g.Brush(band, 18, SKColors.White, .55f, .3f);
        g.Brush(band, 5, c, .5f, .3f);
    }

    /// <summary>The hairs of a whisk sweep across.</summary>
    public static void Whisked(SKCanvas g, float t, SKColor c)
    {
        for (int i = 0; i < 9; i++)
        {
            float y = (i - 4) * 13, own = t - MathF.Abs(i - 4) * .012f;
            Cut(g, $"M-98 {-50 + y * .3f}Q-6 {-76 + y} 60 {-6 + y}T88 {62 + y * .4f}", own * 1.25f, 11, i % 3 == 1 ? c : SKColors.White);
        }
        Scatter(g, t - .2f, 6, 80, _ => g.Dot(0, 0, 3.4f, 3.4f, c), -60, 80, 20);
    }

    /// <summary>Four hoof prints appear, one after the other.</summary>
    public static void Hooves(SKCanvas g, float t, SKColor c)
    {
        for (int i = 0; i < 4; i++)
        {
            float own = t - i * .13f;
            if (own < 0) continue;
            float near = 1.7f - .7f * MathF.Min(1, .3f + own * 9);
            (float X, float Y) at = (-34 + i * 22, i % 2 == 0 ? -24 : 20);
            if (own is > .06f and < .3f) Burst(g, at.X, at.Y, 34, (own - .06f) * 2.2f, Ink.Hex("#FFE08A"), 7);
            g.At(at.X, at.Y, () =>
            {
                using SKPath shoe = ((PathData)"M-13 17Q-25 -18 0 -21Q25 -18 13 17").ToPath();
                using var pen = Brushwork.Pen(Ink.Black, 15);
                g.DrawPath(shoe, pen);
                (pen.Color, pen.StrokeWidth) = (c, 9.5f);
                g.DrawPath(shoe, pen);
                foreach (var (x, y) in ((int, int)[])[(-16, -2), (16, -2), (-8, -17), (8, -17)]) g.Dot(x, y, 1.9f, 1.9f, Ink.Black);
            }, near, i % 2 == 0 ? -24 : 16);
        }
    }

    /// <summary>A wet cloth slaps into the face and slides down.</summary>
    public static void Laundry(SKCanvas g, float t, SKColor c)
    {
        float near = MathF.Min(1, .2f + t * 5.5f), slide = MathF.Max(0, t - .4f), cling = near >= 1 ? MathF.Sin(t * 34) * 3 * (1 - t) : -12;
        if (near < 1) for (int i = -1; i < 2; i++) g.Brush($"M{-74 + 60 * near} {-20 + i * 24}H-122", 13, SKColors.White, .9f, 0);
        g.At(-70 + 68 * near, -14 + slide * slide * 190, () =>
        {
            g.Shape($"M-16 -44H16L62 {-30 + cling}L66 {10 + cling}L30 2Q30 26 {28 + cling} 54"
                + $"Q0 {60 + cling} {-30 + cling} 54Q-28 24 -30 2L-66 {10 - cling}L-62 {-30 - cling}Z", c, 4.6f, 6);
            g.Line("M-15 -43L8 -4V50M15 -43L-3 -14", c.Light(.65f), 6);
            g.Band("M-29 10H29", Ink.Hex("#8C4A2A"), 8, false);
            g.Line($"M-63 {6 - cling}L-33 0M63 {6 + cling}L33 0", c.Dark(.35f), 3);
            g.Line("M-16 24Q-12 36 -16 48M18 22Q20 36 16 48", c.Dark(.35f), 3);
        }, 1, -24 + 24 * near);
        Scatter(g, t - .14f, 11, 96, _ => g.Shape("M0 -10Q8 3 0 8Q-8 3 0 -10Z", Ink.Hex("#9AD4EC"), 2.8f, 1.5f), -200, 20);
    }
}
