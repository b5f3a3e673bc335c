using SkiaSharp;
using static Qelmarch.Art.BlowShapes;

namespace Qelmarch.Art;

/// <summary>Blows with things that are written, rung, lit and flown.</summary>
static class LearnedBlows
{
    /// <summary>A book claps shut on the target.</summary>
    public static void Bookmarked(SKCanvas g, float t, SKColor c)
    {
        float shut = MathF.Min(1, .1f + t * 5.5f), open = MathF.Max(0, t - .5f) * 2.2f, angle = 62 * (1 - shut) + 50 * open;
        foreach (int side in (int[])[-1, 1])
            g.At(side * (4 + angle * .5f), 0, () =>
            {
                g.Save();
                g.Scale(MathF.Max(.25f, 1 - angle / 110), 1);
                g.Shape($"M0 -62H{side * 58}V58H0Z", c, 4.6f, 6);
                g.Shape($"M0 -52H{side * 48}V50H0Z", Ink.White, 3, 3);
                for (int i = 0; i < 4; i++) g.Line($"M{side * (10 + i * 10)} -42V{36 - i * 9}", Ink.Soft.Alpha(.7f), 3.4f);
                g.Restore();
            }, 1, side * angle * .3f);
        if (t > .16f) g.Band($"M0 -62V{-10 + 76 * MathF.Min(1, (t - .16f) * 4)}L10 {4 + 76 * MathF.Min(1, (t - .16f) * 4)}", Ink.Hex("#E0473C"), 12, false);
        if (t > .16f) for (int i = 0; i < 6; i++)
            g.At(0, 0, () => g.Brush($"M{72 + t * 26} 0H{98 + t * 44}", 9, Ink.Black, .6f, 0), 1, new[] { -40, 0, 40, 140, 180, 220 }[i]);
    }

    /// <summary>Four footnote numbers fly in and hit.</summary>
    public static void Footnoted(SKCanvas g, float t, SKColor c)
    {
        string[] notes = ["①", "②", "③", "④"];
        for (int i = 0; i < notes.Length; i++)
        {
            float own = t - i * .13f;
            if (own < 0) continue;
            float fly = MathF.Min(1, .1f + own * 8), x = -30 + i * 20, y = i % 2 * 26 + 14 - i * 14;
            int k = i;
            if (own > .1f) Burst(g, x, y, 30, (own - .1f) * 1.8f, Cream, 6);
            g.At(-112 + (x + 112) * fly, y, () =>
            {
                if (fly < 1) g.Brush("M-16 0H-62", 10, SKColors.White, .9f, 0);
                g.Oval(0, 0, 17, 17, Ink.White, 3.6f, 2);
                g.Sign($"{k + 1}", 0, 9, 25, c, outline: 0);
            }, 1.5f - .5f * fly);
        }
        if (t < .3f) return;
        float drawn = MathF.Min(1, (t - .3f) * 4);
        g.Band($"M-62 60H{-62 + 124 * drawn}", Ink.Black, 4);
        for (int i = 0; i < 3; i++) g.Band($"M-62 {72 + i * 11}H{-62 + (110 - i * 26) * drawn}", i == 0 ? c : Ink.Soft, 4);
    }

    /// <summary>A cough blows dust and old pages off a shelf.</summary>
    public static void Dusted(SKCanvas g, float t, SKColor c)
    {
        float blown = MathF.Sqrt(MathF.Min(1, .15f + t * 1.8f));
        var puffs = new SKPath[11];
        for (int i = 0; i < puffs.Length; i++)
        {
            float size = (16 + i * 7 % 5 * 4) * (.5f + blown * .7f);
            puffs[i] = Brushwork.OvalPath(-84 + i * 15 * blown + 8 * blown, (i * 37 % 80 - 40) * blown * (.3f + i * .08f), size, size * .88f);
        }
        using (SKPath cloud = Limbs.Join(puffs)) g.Shape(cloud, c, 4, 7);
        for (int i = 0; i < 4; i++)
        {
            float own = t - i * .06f;
            if (own <= 0) continue;
            g.At(-50 + 150 * own + i * 12, -30 + i * 22 - 46 * MathF.Sin(own * 4), () =>
            {
                g.Shape("M-15 -19Q0 -23 15 -18L13 18Q0 14 -14 19Z", Ink.Hex("#E9D9B0"), 3.2f, 3);
                g.Line("M-7 -10V9M1 -11V6M8 -10V9", Ink.Soft, 2);
            }, .9f, 260 * own + i * 50);
        }
        foreach (int i in (int[])[0, 1]) if (t > i * .2f) g.Sign("咳", -34 + i * 62, -34 - i * 14 - t * 14, 32 + i * 10, Ink.Black, outline: 0);
    }

    /// <summary>A white brush paints the target over in four strokes, and the paint drips.</summary>
    public static void Whitened(SKCanvas g, float t, SKColor c)
    {
        for (int i = 0; i < 4; i++)
        {
            float run = Math.Clamp((t - .5f - i * .05f) * 2.4f, 0, 1);
            if (run <= 0) continue;
            float x = -52 + i * 34, low = 64 + run * (20 + i * 7 % 4 * 8);
            g.Shape($"M{x - 6} 40Q{x - 4} {low - 10} {x - 6} {low}Q{x} {low + 10} {x + 6} {low}Q{x + 4} {low - 10} {x + 6} 40Z", c, 3, 1.5f);
        }
        for (int i = 0; i < 4; i++)
        {
            float drawn = Math.Clamp((t - i * .13f) * 7, 0, 1), y = -50 + i * 31;
            if (drawn <= 0) continue;
            int from = i % 2 == 0 ? -1 : 1;
            float end = from * (-78 + 156 * (1 - drawn));
            using SKPath swath = ((PathData)$"M{from * 80} {y + 5}Q{(from * 80 + end) / 2} {y - 7} {end} {y}").ToPath();
            g.Brush(swath, 43, Ink.Hex("#8FA0AC"), .9f, .8f, new Random(i));
            g.Brush(swath, 37, c, .9f, .8f, new Random(i));
            if (drawn < 1) Thing(g, StudyThings.WhiteBrush, end - 70, y - 50, 1.5f, 40);
        }
    }

    /// <summary>Coins with the words 不怪你 circle around the head, closer and closer.</summary>
    public static void Chanted(SKCanvas g, float t, SKColor c)
    {
        const string Words = "不怪你不怪你不怪";
        float tight = 96 - 44 * MathF.Min(1, t * 2.4f) + 60 * MathF.Max(0, t - .62f);
        foreach (bool behind in (bool[])[true, false])
        {
            for (int i = 0; i < Words.Length; i++)
            {
                float angle = i * MathF.Tau / Words.Length + t * 5, depth = MathF.Sin(angle);
                if (depth < 0 != behind) continue;
                int k = i;
                g.At(MathF.Cos(angle) * tight, depth * tight * .3f - 14, () =>
                {
                    g.Oval(0, 0, 17, 17, c, 3.4f, 2);
                    g.Sign($"{Words[k]}", 0, 9, 25, Ink.Hex("#7A2A1C"), outline: 0);
                }, .86f + .24f * depth);
            }
        }
        if (t is > .36f and < .8f) Burst(g, 0, -14, 40, (t - .36f) * 1.4f, Cream, 12);
    }

    /// <summary>A folding measure opens section by section and hits the target with its end.</summary>
    public static void Measured(SKCanvas g, float t, SKColor c)
    {
        float length = 0;
        for (int i = 0; i < 4; i++) length += 54 * Math.Clamp((t - i * .09f) * 14, 0, 1);
        float back = MathF.Max(0, t - .6f) * 240;
        if (t > .3f) Burst(g, 52, 0, 50, (t - .3f) * 1.5f, Ink.Hex("#FFE08A"), 9);
        for (int i = 3; i >= 0; i--)
        {
            float from = -122 - back + i * 54, to = MathF.Min(-122 - back + length, from + 58), high = 17 - i * 2.6f;
            if (to - from < 6) continue;
            g.Shape($"M{from} {-high}H{to}V{high}H{from}Z", i % 2 == 0 ? c : Ink.White, 4, 4);
            for (float x = from + 9; x < to - 3; x += 11) g.Line($"M{x} {-high}v{high * .9f}", Ink.Black, 2.6f);
        }
        if (t > .34f) g.Sign("差一寸", 6, -42 - t * 18, 33, Ink.Hex("#FFF3C8"), outline: 5);
    }

    /// <summary>A paper lantern swings in and bursts into flames.</summary>
    public static void Lanterned(SKCanvas g, float t, SKColor c)
    {
        float swing = MathF.Min(1, t * 5), burst = t - .2f;
        if (burst < 0)
        {
            g.Glow(-80 + 80 * swing, -20, 70, c.Light(.4f));
            Thing(g, WorkshopThings.Lantern, -124 + 80 * swing, -70 + 30 * swing, 1.9f,
            24 - 30 * swing);
            return;
        }
        float grown = MathF.Sqrt(MathF.Min(1, .3f + burst * 3));
        for (int i = 0; i < 9; i++)
        {
            float angle = (i * 40 - 90) * MathF.PI / 180, far = 30 * grown, high = (62 - i % 2 * 16) * grown * (1 - burst * .5f),
                lick = 6 * MathF.Sin(t * 40 + i);
            g.At(MathF.Cos(angle) * far, MathF.Sin(angle) * far, () =>
            {
                g.Shape($"M-17 6Q-20 {-high * .5f} {lick} {-high}Q21 {-high * .4f} 17 6Q0 16 -17 6Z", i % 2 == 0 ? c : Ink.Hex("#F7A03A"), 3.6f, 0);
                g.Shape($"M-8 5Q-9 {-high * .3f} {lick * .5f} {-high * .55f}Q10 {-high * .2f} 8 5Z", Ink.Hex("#FFE89A"), 0, 0);
            }, 1, i * 40);
        }
        g.Dot(0, 0, 30 * grown, 30 * grown, Ink.Hex("#FFE89A"));
        g.Sign("火", 0, 20, 54 * grown, Ink.Hex("#B22A1C"), outline: 0);
        Scatter(g, burst, 8, 100, i => g.Shape("M-10 -6L9 -8L6 7L-8 5Z", i % 2 == 0 ? c : Ink.Gold, 3, 1));
    }

    /// <summary>The two beads of a rattle drum hit the face from left and right.</summary>
    public static void Rattled(SKCanvas g, float t, SKColor c)
    {
        const int Beats = 5;
        float beat = t * Beats / .78f;
        int now = Math.Min(Beats - 1, (int)beat),
            side = now % 2 == 0 ? -1 : 1;
        float part = MathF.Min(1, (beat - now) * 2.2f);
        if (beat < Beats) Burst(g, side * 34, -20, 32, (beat - now) * .55f, Cream, 7);
        foreach (int e in (int[])[-1, 1])
        {
            float x = e == side ? e * (96 - 58 * part) : e * (38 + 58 * part), y = -20 - 30 * MathF.Sin(MathF.PI * part);
            g.Line($"M0 -78Q{e * 50} -96 {x} {y}", Ink.Black, 6.5f);
            g.Line($"M0 -78Q{e * 50} -96 {x} {y}", Ink.Hex("#F0D79A"), 3.4f);
            g.Oval(x, y, 15, 15, c,
                4, 3);
        }
        g.Oval(0, -78, 27, 25, Ink.Hex("#D9A441"), 4, 3);
        g.Oval(0, -78, 17, 16, Ink.White, 3, 0);
        g.Dot(0, -78, 6, 6, c);
        for (int i = 0; i <= now && i < 4; i++)
            g.Sign(i % 2 == 0 ? "卜" : "楞", (i % 2 == 0 ? -1 : 1) * (60 + i * 4), 34 - i * 22, 30, Ink.Hex("#FFE08A"), outline: 4.5f);
    }

    /// <summary>A kite dives out of the sky, through the target, and up again.</summary>
    public static void Dived(SKCanvas g, float t, SKColor c)
    {
        const string Way = "M-84 -122Q-70 60 14 18Q70 -12 22 -44Q-22 -60 -14 -8Q0 60 118 -76";
        using SKPath whole = ((PathData)Way).ToPath();
        using var measure = new SKPathMeasure(whole);
        float at = measure.Length * MathF.Min(1, .1f + t * 1.25f);
        using var part = new SKPathBuilder();
        measure.GetSegment(measure.Length * Math.Clamp(t * 1.5f - .65f, 0, .97f), at, part, true);
        using SKPath line = part.Detach();
        g.Brush(line, 17, Ink.Black, .1f, .9f);
        g.Brush(line, 11, c, .1f, .9f);
        g.Brush(line, 4, SKColors.White, .1f, .9f);
        if (t > .26f) Burst(g, 8, 4, 50, (t - .26f) * 1.3f, Cream, 9);
        measure.GetPositionAndTangent(at, out SKPoint head, out SKPoint way);
        g.At(head.X, head.Y, () => WindThings.Bird(new(g, 3)), 1.5f, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI + 90);
    }

    /// <summary>Ten threads come from all sides, then pull tight.</summary>
    public static void Threaded(SKCanvas g, float t, SKColor c)
    {
        float pull = Math.Clamp((t - .42f) * 9, 0, 1), off = MathF.Max(0, t - .7f) * 3;
        const int Threads = 10;
        for (int i = 0; i < Threads; i++)
        {
            float own = Math.Clamp((t - i * .03f) * 7, 0, 1);
            if (own <= 0) continue;
            float a = (i * 36 + 12) * MathF.PI / 180, far = 112, fx = MathF.Cos(a) * far, fy = MathF.Sin(a) * far * .85f,
                end = -34 * (1 - pull) * MathF.Cos(a) * .8f;
            float tx = fx + (end - fx) * own, ty = fy + (-fy * .35f - fy) * own, sag = 26 * (1 - pull) * (i % 2 == 0 ? 1 : -1);
            PathData thread = $"M{fx * (1 - off * .6f)} {fy * (1 - off * .6f)}Q{(fx + tx) / 2} {(fy + ty) / 2 + sag} {tx} {ty}";
            g.Line(thread, Ink.Black, 6.4f);
            g.Line(thread, i % 3 == 0 ? c : SKColors.White, 3.2f);
        }
        if (pull <= 0) return;
        Burst(g, 0, -4, 46, (t - .44f) * 1.5f, Cream, 10);
        for (int i = 0; i < 3; i++) g.Band($"M-32 {-26 + i * 20}Q0 {-14 + i * 20} 32 {-26 + i * 20}", i == 1 ? c : SKColors.White, 5);
    }

    /// <summary>A burning glass narrows its beam to a spot that smokes.</summary>
    public static void Scorched(SKCanvas g, float t, SKColor c)
    {
        float narrow = MathF.Min(1, t * 3.4f), wide = 44 * (1 - narrow) + 5, burns = Math.Clamp((t - .28f) * 3, 0, 1);
        using (var beam = ((PathData)$"M-92 -104L-54 -126L{4 + wide} {-8 - wide * .4f}L{-4 - wide * .3f} {8 + wide * .8f}Z").ToPath())
        {
            using var edge = Brushwork.Pen(c.Dark(.35f), 3.6f);
            g.DrawPath(beam, edge);
            using var light = Brushwork.Wash(Ink.Hex("#FFF0A8").Alpha(.86f));
            g.DrawPath(beam, light);
        }
        g.At(-74, -114, () => { g.Oval(0, 0, 34, 17, Ink.Gold, 4, 3); g.Oval(0, 0, 26, 11, Ink.Hex("#DFF4F8"), 2.6f, 0); }, 1, -30);
        if (burns <= 0) return;
        g.Dot(2, 2, 24 * burns, 20 * burns, Ink.Hex("#3A1E16"));
        g.Dot(2, 2, 14 * burns, 11 * burns, c);
        for (int i = 0; i < 4; i++)
        {
            float high = (58 - i % 2 * 16) * burns, x = -16 + i * 12, lick = 6 * MathF.Sin(t * 44 + i * 2);
            g.Shape($"M{x - 10} 4Q{x - 13} {-high * .5f} {x + lick} {-high}Q{x + 14} {-high * .4f} {x + 10} 4Z", i % 2 == 0 ? c : Ink.Hex("#FFC23C"), 3.2f, 0);
        }
        for (int i = 0; i < 3; i++)
        {
            float up = (t - .3f) * 70 + i * 22;
            g.Oval(12 + i * 9 + MathF.Sin(t * 9 + i) * 6, -44 - up, 8 + i * 4, 7 + i * 4, Ink.Hex("#8E8684").Alpha(.85f), 2.8f, 2);
        }
    }

    /// <summary>Scissors trim a wick, and it gets dark.</summary>
    public static void Snuffed(SKCanvas g, float t, SKColor c)
    {
        float cut = t - .34f, open = 26 * MathF.Max(0, 1 - MathF.Max(0, t - .14f) * 5.5f), high = cut < 0 ? 1 : MathF.Max(0, 1 - cut * 7);
        if (cut > 0) g.Dot(0, -8, 76 * MathF.Min(1, .5f + cut * 5), 70 * MathF.Min(1, .5f + cut * 5), Ink.Hex("#1C1A26").Alpha(.9f));
        else g.Glow(0, -20, 92, c.Alpha(.9f));
        if (high > 0)
        {
            float lick = 5 * MathF.Sin(t * 40);
            g.Shape($"M-24 24C-34 -6 -8 -22 {lick} {-74 * high}C12 -24 34 -4 24 24Q0 38 -24 24Z", c, 4, 0);
            g.Shape($"M-12 24C-16 6 -3 -4 {lick * .5f} {-34 * high}C6 -6 16 6 12 24Q0 31 -12 24Z", Ink.Hex("#FFF6D0"), 0, 0);
        }
        g.Line("M0 50V18", Ink.Black, 7);
        if (t < .7f) foreach (int side in (int[])[-1, 1])
            g.At(-56, 14, () =>
            {
                g.Shape($"M-6 {side * 3}Q34 {side * 15} 84 {side * 1}L80 {-side * 2}L-6 {-side * 3}Z", Pencil.Steel, 3.8f, 3);
                using SKPath ring = Brushwork.OvalPath(-24, side * 13, 16, 11);
                using var pen = Brushwork.Pen(Ink.Black, 12);
                g.DrawPath(ring, pen);
                (pen.Color, pen.StrokeWidth) = (Ink.Hex("#5A5560"), 6);
                g.DrawPath(ring, pen);
            }, 1, side * open - MathF.Max(0, cut) * 30);
        for (int i = 0; i < 2 && cut > .04f; i++)   // sparks of the cut wick
        {
            PathData smoke = $"M{i * 8} {10 - cut * 40}q{14 - i * 24} -16 0 -32t0 -32t0 {-20 - cut * 30}";
            g.Line(smoke, Ink.Black, 9);
            g.Line(smoke,
                Ink.Hex("#D8D4DC"), 5);
        }
    }

    /// <summary>A brush writes a stroke in black and copies it in colour from the other side, with "同上".</summary>
    public static void Copied(SKCanvas g, float t, SKColor c)
    {
        foreach (int side in (int[])[-1, 1])
        {
            float own = t - (side < 0 ? 0 : .3f);
            if (own < 0) continue;
            SKColor ink = side < 0 ? Ink.Hex("#221E2A") : c;
            Cut(g, side < 0 ? "M-92 -66L70 58" : "M92 -66L-70 58", own * 1.1f, 40, ink);
            if (own < .34f) Thing(g, StudyThings.Brush, side * (-92 + 380 * own) - 24, -96 + 300 * own, 1.5f, side < 0 ? 50 : 130);
            Scatter(g, own, 5, 88, i => g.Oval(0, 0, 4 + i % 3 * 3, 4 + i % 3 * 3, ink, 2.4f, 1), side < 0 ? -60 : -170, side < 0 ? 70 : -100);
        }
        if (t > .42f) g.Sign("同上", 0, 12, 44, SKColors.White, outline: 6);
    }

    /// <summary>An inked line is plucked, prints a straight stroke, and hums.</summary>
    public static void Lined(SKCanvas g, float t, SKColor c)
    {
        float sway = 46 * MathF.Sin(1.4f + t * 74) * MathF.Max(0, 1 - t * 2.6f), printed = MathF.Min(1, .5f + t * 5);
        g.Band($"M{-80 * printed} 4H{84 * printed}", Ink.Black, 15);
        Scatter(g, t * 1.3f, 12, 78, i => g.Oval(0, 0, 3.4f + i % 3 * 2, 3.4f + i % 3 * 2, Ink.Black, 0, 1), from: -172, to: -8);
        g.Line($"M-92 2Q0 {2 + sway * 2} 92 2", Ink.Black, 8);
        g.Line($"M-92 2Q0 {2 + sway * 2} 92 2", c, 4.2f);
        g.At(-98, 4, () => { g.Shape("M-18 -15H12Q22 0 12 15H-18Z", Ink.Hex("#8A5A3A"), 4, 4); g.Oval(-4, 0, 8, 8, Ink.Black, 0, 0); });
        g.Oval(96, 2, 7, 7, Pencil.Steel, 3.6f, 2);
        if (t > .2f) g.Sign("直", 10, -34 - t * 22, 42, Ink.Hex("#FFF3C8"), outline: 5.5f);
    }

    /// <summary>A cloud comes down to the ears and rains.</summary>
    public static void Overcast(SKCanvas g, float t, SKColor c)
    {
        float press = MathF.Max(0, 1 - MathF.Abs(t - .08f) * 9), up = MathF.Max(0, t - .6f) * 60, y = -60 + 16 * MathF.Min(1, .4f + t * 8) - up;
        for (int i = 0; i < 11 && t > .1f; i++)
        {
            float fall = (t * 2.7f + i * .37f) % 1, x = -52 + i * 10.5f;
            g.Line($"M{x} {y + 16 + fall * 92}l-4 17", Ink.Black, 6.4f);
            g.Line($"M{x} {y + 16 + fall * 92}l-4 17", Ink.Hex("#8CD0F0"), 3.4f);
        }
        if (t is > .24f and < .4f) g.Shape($"M8 {y + 12}L-16 {y + 52}H2L-12 {y + 92}L26 {y + 42}H8L24 {y + 12}Z", Ink.Hex("#FFE04A"), 3.6f, 0);
        Burst(g, 0, y + 30, 62, t, Cream, 11);
        using SKPath cloud = Limbs.Join([.. Enumerable.Range(0, 9).Select(i => Brushwork.OvalPath(-64 + i * 16 + (i - 4) * 4 * press,
            y - (i % 2 * 12 + 16 - MathF.Abs(i - 4) * 4) * (1 - .5f * press), 25, 22 - 6 * press))]);
        g.Shape(cloud, c, 4.6f, 8);
        g.Sign("盖", 0, y + 2, 34, Ink.Hex("#DCE6EC"), outline: 0);
    }
}
