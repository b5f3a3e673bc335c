/*
 * Paints each bare-handed blow afresh from the moment t, with no state kept between frames.
 * Methods derive from t separate clocks for the parts of a blow, such as the second foot or the
 * impact, and leave a part out until its clock has started. Later drawing covers earlier, so the
 * order of calls decides what lies in front. Y grows downwards, and turns are in degrees. Flying
 * pieces and impact stars come from BlowShapes, and Hand serves only SlowPalm.
 */
using SkiaSharp;
using static Qelmarch.Art.BlowShapes;

namespace Qelmarch.Art;

/// <summary>Blows with bare hands, or with things used in their place.</summary>
static class FistBlows
{
    /// <summary>Dough is kneaded in a cloud of flour.</summary>
    public static void Dough(SKCanvas g, float t, SKColor c)
    {
        // 9.4 is nearly 3 pi, so the dough is pressed three times between t = 0 and 1.
        float press = MathF.Abs(MathF.Sin(t * 9.4f)), flat = 1 - press * .3f;
        for (int i = 0; i < 9; i++)   // flour
        {
            float angle = i * .7f + .4f, d = 46 + MathF.Sqrt(t) * (32 + i % 3 * 12), size = 19 * (1 - t * .7f);
            g.Oval(MathF.Cos(angle) * d, MathF.Sin(angle) * d * .8f, size, size * .9f, Ink.White, 2.8f, 3);
        }
        g.At(0, 0, () =>
        {
            g.Save();
            // Width grows as height shrinks, which keeps the area: at full press the dough is .7
            // high and 1.43 wide.
            g.Scale(1 / flat, flat);
            g.Shape("M-50 8Q-54 -34 -12 -42Q40 -46 50 -8Q54 34 12 42Q-42 46 -50 8Z", c, 4.4f, 7);
            g.Line("M-38 14Q-26 -26 18 -28M-24 28Q-14 -8 30 -14M-4 34Q4 10 38 4", Ink.Hex("#B98C58"), 5);
            g.Line("M-34 2Q-24 -26 8 -32", SKColors.White, 4);
            // The 62 degree steps fall at t = 1/3 and 2/3, when press is almost zero, so the jump
            // happens while the dough is not squeezed.
            g.Restore();
        }, 1, MathF.Floor(t * 3) * 62 + press * 26);
    }

    /// <summary>Two shoe soles step into the face, left, then right.</summary>
    public static void Soles(SKCanvas g, float t, SKColor c)
    {
        foreach (int foot in (int[])[-1, 1])
        {
            float own = t - (foot < 0 ? 0 : .3f);
            if (own < 0) continue;
            // The foot comes from near the viewer: its scale falls from 1.63 to 1 within .1 of its
            // own clock.
            float near = 1.9f - .9f * MathF.Min(1, .3f + own * 7);
            g.At(foot * 26 - 2, foot * 12, () =>
            {
                if (own > .08f) for (int i = 0; i < 8; i++) g.At(0, 0,
                    () => g.Brush($"M{50 + own * 40} 0H{66 + own * 60}", 8, i % 2 == 0 ? Ink.Black : Ink.White, .7f, 0), 1, i * 45 + 20);
                g.Shape("M-19 -8Q-28 -46 0 -50Q26 -48 21 -10Q18 2 16 8H-15Q-17 0 -19 -8Z", c, 4.2f, 4);
                g.Shape("M-15 16H16Q22 46 1 48Q-21 46 -15 16Z", c, 4.2f, 4);
                g.Line("M-15 -32H16M-18 -20H18M-16 -8H16M-11 28H12M-10 38H11", c.Dark(.45f), 4);
            }, near, 14 + foot * 9);
        }
    }

    /// <summary>A vat rolls over the target.</summary>
    public static void Rolled(SKCanvas g, float t, SKColor c)
    {
        // The vat enters at x = -64 and reaches 84 at about t = .77, then turns and hops in place.
        // The bump is negative because up is negative.
        float x = -84 + 168 * MathF.Min(1, .12f + t * 1.15f), bump = -MathF.Abs(MathF.Sin(t * 8)) * 16;
        for (int i = 0; i < 5; i++)
        {
            float own = t * 1.2f - i * .14f;
            if (own <= 0) continue;
            // The sine lets a puff swell from 10 to 17 and shrink to nothing at own = .8; the
            // minimum holds it there, as the sine would otherwise turn negative.
            float size = 17 * MathF.Sin(MathF.PI * MathF.Min(1, own + .2f));
            if (size > 1) g.Oval(-78 + i * 30, 56 - own * 20, size * 1.2f, size, Ink.Hex("#E6D9BC"), 3, 3);
        }
        g.At(x, 8 + bump, () =>
        {
            g.Oval(0, 0, 52, 52, c, 4.8f, 0);
            g.Oval(0, 0, 39, 39, c.Dark(.25f), 3.6f, 0);
            g.Oval(0, 0, 29, 29, Ink.Hex("#3A2420"), 3, 0);
            for (int i = 0; i < 6; i++) g.At(0, 0, () => g.Line("M0 -50V-41", c.Light(.55f), 5), 1, i * 60);
            using SKPath shine = Brushwork.Arc(0, 0, 45, -30, 70);
            using var pen = Brushwork.Pen(c.Light(.6f), 5);
            g.DrawPath(shine, pen);
        }, 1, t * 420);
    }

    /// <summary>A slow, sour palm pushes rings ahead of it.</summary>
    public static void SlowPalm(SKCanvas g, float t, SKColor c)
    {
        for (int i = 0; i < 3; i++)
        {
            float ring = t * 1.5f - i * .26f;
            if (ring is <= 0 or >= 1) continue;
            using var pen = Brushwork.Pen(c.Dark(.5f).Alpha(2 - ring * 2), 12 * (1.1f - ring));
            g.DrawOval(6, 0, 34 + ring * 62, 40 + ring * 56, pen);
            (pen.Color, pen.StrokeWidth) = (c.Light(.45f).Alpha(2 - ring * 2), 6 * (1.1f - ring));
            g.DrawOval(6, 0, 34 + ring * 62, 40 + ring * 56, pen);
        }
        // Eases out: the square puts the palm 36 percent along its way at t = 0 and slows it down
        // until it stops at t = .53.
        float come = 1 - MathF.Pow(1 - MathF.Min(1, .2f + t * 1.5f), 2);
        g.At(-64 + 66 * come, 8, () => Hand(g, c), .72f + .32f * come, 10 - 10 * come);
        Scatter(g, t - .4f, 6, 80, _ => g.Shape("M0 -11Q9 3 0 9Q-9 3 0 -11Z", c, 2.8f, 1.5f), 20, 160);
    }

    /// <summary>A mirror flashes and breaks.</summary>
    public static void Glare(SKCanvas g, float t, SKColor c)
    {
        // Splits the blow in two at t = .3: until then a whole mirror is drawn and the method
        // returns, after it only the flash and the shards.
        float on = MathF.Min(1, .35f + t * 6), broken = MathF.Max(0, t - .3f);
        if (broken <= 0)
        {
            using SKPath glass = ((PathData)$"M{-40 * on} -58L{46 * on} -66L{40 * on} 58L{-46 * on} 64Z").ToPath();
            g.Glow(0, 0, 104, SKColors.White);
            g.Shape(glass, c, 5, 0);
            g.Inside(glass, () =>
            {
                float x = -90 + t * 420;
                g.Line($"M{x} 80L{x + 62} -80", SKColors.White, 24);
                g.Line($"M{x + 32} 80L{x + 94} -80", SKColors.White, 8);
            });
            return;
        }
        Burst(g, 0, 0, 62, broken * 1.4f, SKColors.White, 6);
        Scatter(g, broken * 1.3f, 11, 104, i =>
        {
            g.Shape(i % 2 == 0 ? "M-15 -10L13 -13L3 15Z" : "M-12 -12L15 -3L-5 13Z", c, 3, 0);
            g.Line("M-5 -7L3 5", SKColors.White, 4);
        }, -200, 160);
    }

    /// <summary>An empty pocket is pulled inside out, and its coins fly off.</summary>
    public static void Pocket(SKCanvas g, float t, SKColor c)
    {
        float pull = MathF.Min(1, .2f + t * 4);
        g.At(16, 6, () =>
        {
            // Only the x values carry pull, so the lining grows out leftwards from the fixed seam
            // at x = 10 and is fully out at t = .2.
            g.Shape($"M10 -20Q{-30 * pull} -30 {-66 * pull} -22Q{-80 * pull} 4 {-62 * pull} 26Q{-26 * pull} 28 10 20Z", Ink.White, 4.2f, 5);
            g.Line($"M4 -10Q{-26 * pull} -14 {-50 * pull} -8M4 8Q{-24 * pull} 12 {-48 * pull} 10", Ink.Mist, 3);
            g.Band("M12 -26V26", Ink.Hex("#8A7A68"), 8);
        });
        Scatter(g, (t - .1f) * 1.1f, 7, 100, i =>
        {
            g.Oval(0, 0, 13, 13, c, 3.2f, 2.5f);
            g.Shape("M-4 -4H4V4H-4Z", Ink.Hex("#5A4020"), 0, 0);
        }, -215, -60, -30);
    }

    /// <summary>The outline of a fist, without a hand in it.</summary>
    public static void Hollow(SKCanvas g, float t, SKColor c)
    {
        // Counts down so that the leading fist, i = 0, is drawn last and lies over its three
        // echoes.
        for (int i = 3; i >= 0; i--)
        {
            float own = t * 1.5f - i * .13f;
            if (own <= 0) continue;
            // An echo is gone at its own = 1, while the leading fist still has .3 left at t = 1,
            // where own is 1.5.
            float clear = Math.Clamp(1.5f - own * (i == 0 ? .8f : 1.5f), 0, 1);
            g.At(-26 + own * 40, 8, () =>
            {
                using SKPath fist = ((PathData)
                    "M-34 -18Q-34 -34 -18 -33Q-12 -42 0 -36Q12 -42 20 -31Q36 -30 34 -10Q40 14 20 28Q-6 38 -26 26Q-40 12 -34 -18Z").ToPath();
                using var pen = Brushwork.Pen(Ink.Black.Alpha(clear), 9);
                g.DrawPath(fist, pen);
                (pen.Color, pen.StrokeWidth) = (c.Alpha(clear), 4.8f);
                g.DrawPath(fist, pen);
                if (i == 0) g.Line("M-16 -32Q-20 -14 -14 -2M1 -36Q-2 -16 3 -3M19 -30Q16 -14 18 -4M-33 2Q-6 -8 14 6", c, 4);
            }, .8f + own * .55f);
        }
    }

    /// <summary>Two punches, left, then right.</summary>
    public static void OneTwo(SKCanvas g, float t, SKColor c)
    {
        foreach (int fist in (int[])[0, 1])
        {
            float own = t - fist * .3f, y = fist == 0 ? -24 : 16;
            if (own < 0) continue;
            // The front ends stay put and the back ends catch up, so the left fist's middle streak
            // shrinks from 88 to about 50 pixels before it goes out at own = .24.
            if (own < .24f) for (int i = -1; i < 2; i++) g.Brush($"M{-16 + fist * 12} {y + i * 13}H{-104 + MathF.Abs(i) * 22 + own * 160}", 12,
                i == 0 ? SKColors.White : c.Light(.4f), .9f, 0);
            Burst(g, fist * 20 - 4, y, fist == 0 ? 46 : 62, own * 1.25f, c, fist == 0 ? 6 : 8);
        }
    }

    /// <summary>A head with thick horns rams the target.</summary>
    public static void Horns(SKCanvas g, float t, SKColor c)
    {
        // The head hits at about t = .12, stays until .24 and then draws back, from x = -2 to -78
        // at the end.
        float near = MathF.Min(1, .3f + t * 6), back = MathF.Max(0, t - .24f);
        Burst(g, 26, 0, 70, (t - .1f) * 1.3f, Ink.Hex("#FFE08A"), 8);
        g.At(-58 + 56 * near - back * 100, 4, () =>
        {
            // One path serves both horns, mirrored for side -1; the face comes after them and
            // hides their roots.
            foreach (int side in (int[])[-1, 1])
                g.At(0, 0, () =>
                {
                    using SKPath horn = Limbs.Taper("M4 10Q2 -38 36 -40Q70 -36 66 -2Q58 26 36 18Q24 8 34 -4", 29, 8);
                    g.Shape(horn, c, 4.4f, 4);
                    g.Line("M-2 -8L16 -6M4 -26L20 -14M20 -42L28 -26M42 -46L40 -28M62 -34L50 -22M70 -10L54 -8M62 14L50 4",
                        c.Dark(.45f), 3.4f);
                }, mirror: side < 0);
            g.Shape("M-15 -8Q0 -18 15 -8L10 34Q0 42 -10 34Z", Ink.Hex("#F0E6D2"), 4.2f, 4);
        }, 1, -8);
    }

    /// <summary>Air rushing behind a fighter who follows up another one's hit, and dust where he started.</summary>
    public static void Chase(SKCanvas g, float t, SKColor c)
    {
        float far = MathF.Min(1, .25f + t * 3), gone = Math.Clamp(t * 2.2f - .6f, 0, 1);
        for (int i = 0; i < 5; i++)
        {
            // Each streak has a head, to, that runs out until t = .25, and a tail that follows
            // from about .27 to .73. The middle streak is the longest, 150 against 106 for the
            // outer two.
            float y = (i - 2) * 24, from = -140 + i % 2 * 34, to = from + (150 - MathF.Abs(i - 2) * 22) * far, tail = from + (to - from) * gone;
            if (to - tail < 8) continue;
            g.Brush($"M{to} {y}Q{(to + tail) / 2} {y - 5} {tail} {y + 3}", 17, Ink.Black, .5f, 0);
            g.Brush($"M{to - 3} {y}Q{(to + tail) / 2} {y - 5} {tail + 6} {y + 3}", 11, i % 2 == 0 ? c : SKColors.White, .5f, 0);
        }
        for (int i = 0; i < 4; i++)
        {
            // The i * .05 makes the farther puffs vanish first; at about t = .77 the nearest is
            // gone as well.
            float size = 15 * MathF.Sin(MathF.PI * MathF.Min(1, t * 1.1f + .15f + i * .05f));
            if (size > 1) g.Oval(-20 - i * 26 - t * 40, 62 - t * 14 - i % 2 * 8, size * 1.15f, size, Ink.Hex("#E6D9BC"), 2.8f, 3);
        }
    }

    /// <summary>An open hand with its fingers up, about 100 high.</summary>
    static void Hand(SKCanvas g, SKColor c)
    {
        // Joining palm, four fingers and thumb into one path gives the hand a single outline, with
        // no lines where the parts overlap.
        using var hand = Limbs.Join(((PathData)"M-21 -6Q-22 34 -12 40H12Q24 32 23 -6Q0 -14 -21 -6Z").ToPath(),
            Limbs.Taper("M-15 0L-20 -34", 13, 11), Limbs.Taper("M-5 -4L-6 -46", 13, 11), Limbs.Taper("M6 -4L8 -44", 13, 11),
            Limbs.Taper("M16 0L22 -31", 12, 10), Limbs.Taper("M-14 24L-36 2", 15, 12));
        g.Shape(hand, c.Light(.25f), 4, 5);
        g.Line("M-12 10Q2 0 15 8M-12 20Q0 10 8 30M-7 -8V-16M6 -8V-16", c.Dark(.35f), 2.6f);
    }
}
