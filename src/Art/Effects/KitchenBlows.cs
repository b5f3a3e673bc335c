/*
 * Paints blows struck with food, kitchen tools and animals, each frame computed anew from t. A
 * method cuts t into stages such as approach, hit and aftermath, and repeated things like sheep or
 * bowls get a clock, own, that starts a fixed delay later for each. Tools are drawn through Thing,
 * hits by Burst and flying bits by Scatter, which both wait while their clock is below zero.
 * Drawing order is depth order, so what should lie behind is painted first. Several early stages
 * are cut off by the begun share in Blows.
 */
using SkiaSharp;
using static Qelmarch.Art.BlowShapes;
using static Qelmarch.Art.EffectShapes;

namespace Qelmarch.Art;

/// <summary>Blows with things from kitchens, cellars and pastures.</summary>
static class KitchenBlows
{
    /// <summary>Half a ladle of porridge is poured from above and runs down slowly.</summary>
    public static void Ladled(SKCanvas g, float t, SKColor c)
    {
        g.Translate(0, 16);
        // The ladle tips from -40 to 30 degrees by t = .25, and the porridge flows from .1 to .41.
        // Blows begins at .19, so the first picture already shows flow at .29.
        float tip = MathF.Min(1, t * 4), flow = Math.Clamp((t - .1f) * 3.2f, 0, 1);
        Thing(g, KitchenThings.Ladle, -84 - 10 * t, -96 - 20 * MathF.Max(0, t - .6f), 1.7f, 70 * tip - 40);
        if (flow <= 0) return;
        float low = -66 + 96 * flow;
        g.Shape($"M-34 -64Q-30 -82 0 -82Q30 -82 34 -62Q42 {low * .4f} 30 {low * .6f}Q24 {low * .2f - 20} 16 {low * .5f - 6}Q12 {low + 16} 2 {low}"
            + $"Q-4 {low * .3f - 16} -12 {low * .5f - 10}Q-20 {low * .9f} -28 {low * .6f}Q-40 {low * .2f - 10} -34 -64Z", c, 4, 5);
        foreach (var (x, y) in ((int, int)[])[(-18, -70), (14, -50), (-8, -34)]) g.Oval(x, y, 6, 4.4f, Ink.Hex("#C23A2B"), 2.6f, 1);
        for (int i = 0; i < 3; i++) g.Line($"M{-22 + i * 22} {-92 - t * 30}q8 -9 0 -18t0 -16", SKColors.White, 4.4f);
    }

    /// <summary>An empty bowl comes down over the head and is tapped.</summary>
    public static void Tapped(SKCanvas g, float t, SKColor c)
    {
        // The tap falls at t = .3. Before it shake is 0; after it the bowl trembles by up to 4
        // pixels, dying out by t = .63.
        float down = MathF.Min(1, .3f + t * 6), tap = t - .3f, shake = tap > 0 ? MathF.Sin(tap * 90) * 4 * MathF.Max(0, 1 - tap * 3) : 0;
        g.At(shake, -128 + 88 * down, () =>
        {
            g.Shape("M-46 20Q-46 -34 -14 -40H14Q46 -34 46 20Q0 30 -46 20Z", c, 4.4f, 6);
            g.Band("M-45 8Q0 18 45 8", Ink.Hex("#B23A2B"), 5, false);
            g.Shape("M-15 -40V-50H15V-40Z", c, 3.6f, 2);
        });
        // The ladle appears .12 ahead of the tap, because its swing takes .125 and should end as
        // the bowl is struck.
        if (tap < -.12f) return;
        float swing = MathF.Min(1, (tap + .12f) * 8);
        Thing(g, KitchenThings.Ladle, -112, -28, 1.6f, 40 - 44 * swing - MathF.Max(0, tap) * 80);
        for (int i = 0; i < 3 && tap > 0; i++)
        {
            // Rings start .11 of t apart and live for .5 each; the angles 150 and -30 with a sweep
            // of 60 centre them on the left and right sides.
            float far = tap * 2 - i * .22f;
            if (far is <= 0 or >= 1) continue;
            foreach (int side in (int[])[-1, 1])
                using (SKPath ring = Brushwork.Arc(0, -52, 54 + far * 48, side < 0 ? 150 : -30, 60)) Bright(g, ring, 10 - far * 6, SKColors.White, c);
        }
    }

    /// <summary>Two full buckets swing in, left, then right.</summary>
    public static void Buckets(SKCanvas g, float t, SKColor c)
    {
        foreach (int side in (int[])[-1, 1])
        {
            // The right bucket runs .24 behind. The value near reaches 1 at own = .16 and back
            // starts at .2, so the bucket rests against the target for a moment.
            float own = t - (side < 0 ? 0 : .24f), near = Math.Clamp(.2f + own * 5, 0, 1), back = MathF.Max(0, own - .2f);
            if (own < 0) continue;
            if (own > .12f) Burst(g, side * 22, -6, 44, (own - .12f) * 1.6f, Cream, 8);
            float x = side * (104 - 62 * near + back * 60), turn = side * (-30 + 30 * near - back * 40);
            g.Line($"M{side * 60} -124L{x} -34", Ink.Black, 6);
            g.Line($"M{side * 60} -124L{x} -34", Ink.Hex("#D8C49C"), 3);
            g.At(x, 0, () =>
            {
                g.Shape("M-27 -26H27L21 28H-21Z", c, 4.2f, 6);
                g.Line("M-9 -24L-7 26M9 -24L7 26", c.Dark(.35f), 2.4f);
                g.Band("M-25 -12H25M-22 14H22",
                    Pencil.Iron, 4);
                g.Oval(0, -26, 27, 7, Ink.Hex("#7CC4E0"), 3.4f, 0);
                g.Line("M-14 -27H4", SKColors.White, 2.6f);
            }, 1, turn);
        }
    }

    /// <summary>A very long tongue licks the target.</summary>
    public static void Licked(SKCanvas g, float t, SKColor c)
    {
        // The reach, far, is 1 from t = .04 to .46, then falls to zero at about .84, when the
        // tongue is gone. The wobble in sag has died out by .45, before the tongue draws back.
        float far = Math.Clamp(.8f + t * 5, 0, 1) - MathF.Max(0, t - .46f) * 2.6f, x = -128 + 134 * far,
            sag = 20 * MathF.Sin(t * 34) * MathF.Max(0, 1 - t * 2.2f);
        Burst(g, 10, -10, 54, t, Cream, 8);
        if (far > 0)
        {
            PathData tongue = $"M-134 40Q{(x - 134) / 2} {34 + sag} {x} -8";
            // The order matters: a wide dark stroke for the edge, the round tip, then the lighter
            // stroke, which covers the tip's outline where tongue and tip meet.
            g.Line(tongue, c.Dark(.55f), 36);
            g.Oval(x + 4, -10, 26, 23, c, 4.4f, 4);
            g.Line(tongue, c, 27);
            g.Line(tongue, c.Dark(.25f), 4);
        }
        Scatter(g, t * 1.2f, 8, 84, _ => g.Shape("M0 -10Q8 3 0 8Q-8 3 0 -10Z", Ink.Hex("#BFE4F0"), 2.8f, 1.5f), -150, 10, 8, -10);
    }

    /// <summary>Three sheep run into the target, one after the other.</summary>
    public static void Flock(SKCanvas g, float t, SKColor c)
    {
        for (int i = 0; i < 3; i++)
        {
            float own = t - i * .17f;
            if (own < 0) continue;
            // A sheep arrives at own = .18 and bounces back from .2 on. The sine below lifts it in
            // mid-run and is back to 0 on arrival, so the path has no jump.
            float come = MathF.Min(1, .1f + own * 5), back = MathF.Max(0, own - .2f), y = (i - 1) * 34 + 8, x = -118 + 92 * come - back * 50;
            if (own is > .14f and < .4f) Burst(g, 6, y - 6, 32, (own - .14f) * 2, Cream, 7);
            g.At(x, y - MathF.Sin(MathF.PI * come) * 20 - back * 30, () =>
            {
                foreach (int leg in (int[])[-18, -8, 8, 18]) g.Line($"M{leg} 12L{leg - 6 + 10 * come} 28", Ink.Hex("#4A3A38"), 5);
                g.Shape("M-34 4Q-42 -8 -30 -16Q-28 -30 -12 -27Q0 -38 12 -28Q28 -30 28 -14Q36 -2 26 8Q20 20 6 15Q-6 23 -16 15Q-32 18 -34 4Z", c, 3.8f, 5);
                g.Shape("M20 -22Q38 -26 44 -10Q46 2 36 3Q24 2 20 -8Z", Ink.Hex("#5A4A48"), 3.4f, 2);
                g.Dot(35, -11, 2.6f, 3, SKColors.White);
            }, .92f, 8 * come - back * 60);
        }
    }

    /// <summary>A jar shakes salt from above, which piles up into a heap.</summary>
    public static void Salted(SKCanvas g, float t, SKColor c)
    {
        // The fixed seed gives each grain the same numbers in every frame; otherwise the salt
        // would flicker.
        var random = new Random(4);
        float heap = Math.Clamp(t * 2 - .3f, 0, 1);
        if (t < .55f) Thing(g, KitchenThings.SaltJar, -40, -112 + 6 * MathF.Sin(t * 50), 1.5f, 140);
        for (int i = 0; i < 46; i++)
        {
            // All three numbers are drawn before the check below, since skipping a draw for an
            // idle grain would shift the numbers of the grains after it.
            float late = random.Between(0, .45f), own = (t - late) * 3.4f, wide = random.Between(-1, 1), size = random.Between(2.2f, 4.4f);
            if (own is <= 0 or >= 1) continue;
            g.At(-26 + 30 * own + wide * (8 + 40 * own), -92 + own * own * 112, () => g.Shape("M-1 -1H1V1H-1Z", c, 2.4f / size, 0), size, i * 40);
        }
        if (heap <= 0) return;
        g.Shape($"M-44 -46Q-24 {-54 - 28 * heap} 2 {-58 - 36 * heap}Q28 {-54 - 26 * heap} 44 -46Q0 -34 -44 -46Z", c, 4, 4);
        for (int i = 0; i < 3; i++)
            g.At(-26 + i * 28, -56 - i % 2 * 14, () => g.Fill("M0 -13L3 -3L13 0L3 3L0 13L-3 3L-13 0L-3 -3Z", SKColors.White),
                MathF.Abs(MathF.Sin(t * 14 + i * 2)));
    }

    /// <summary>Three bowls fly in, one after the other.</summary>
    public static void Bowled(SKCanvas g, float t, SKColor c)
    {
        for (int i = 0; i < 3; i++)
        {
            float own = t - i * .2f;
            if (own < 0) continue;
            // A bowl flies for .125, then breaks; gone counts from that instant. As Blows begins
            // at .125, the first bowl is seen breaking at once and its flight is left out.
            float fly = MathF.Min(1, own * 8), y = -52 + i * 36;
            if (fly < 1)
            {
                Thing(g, KitchenThings.Dish, -112 + 116 * fly, y, 2, 300 * fly);
                continue;
            }
            float gone = own - .125f;
            Burst(g, 6, y, 38, gone * 1.8f, Ink.Hex("#FFD98A"), 8);
            Scatter(g, gone * 1.3f, 6, 62, k => g.Shape(k % 2 == 0 ? "M-12 -5Q0 -12 12 -4L4 9Z" : "M-9 -8L9 -6L2 9Z", k % 3 == 0 ? Ink.Hex("#B23A2B") : c, 3,
                2),
                -200 + i * 30, 10 + i * 30, 6, y);
        }
    }

    /// <summary>A fan blows up a fire, and everything simmers.</summary>
    public static void Simmered(SKCanvas g, float t, SKColor c)
    {
        float hot = MathF.Min(1, t * 1.5f), wave = MathF.Sin(t * 19);
        Thing(g, KitchenThings.PalmFan, -104, 50, 1.7f, -30 + 26 * wave);
        for (int i = 0; i < 5; i++)
        {
            float high = (24 + 26 * hot) * (1 - MathF.Abs(i - 2) * .2f) + 7 * MathF.Sin(t * 30 + i * 2), x = -40 + i * 21;
            g.Shape($"M{x - 13} 66Q{x - 16} {60 - high * .5f} {x + 4 * wave} {62 - high * 1.5f}Q{x + 17} {58 - high * .5f} {x + 13} 66Q{x} 72 {x - 13} 66Z",
                c, 3.4f, 0);
            g.Shape($"M{x - 6} 65Q{x - 7} {62 - high * .3f} {x + 2 * wave} {62 - high * .8f}Q{x + 8} {62 - high * .3f} {x + 6} 65Z", Ink.Hex("#FFE08A"), 0, 0);
        }
        for (int i = 0; i < 9; i++)
        {
            // The remainder makes each bubble rise again and again, and .37 keeps them out of
            // step. The check below holds bubble i back until t = .2 + i * .04, so the last comes
            // at .52.
            float up = (t * 1.6f + i * .37f) % 1, size = (4 + i % 3 * 3) * hot * (1 - up * .4f);
            if (t < .2f + i * .04f) continue;
            g.Oval(-36 + i * 31 % 76, 30 - up * 108, size, size, SKColors.White.Alpha(.92f), 2.8f, 1.5f);
        }
    }

    /// <summary>A wok comes down over the head, shakes, and all five tastes fly out. The pepper comes last.</summary>
    public static void Seasoned(SKCanvas g, float t, SKColor c)
    {
        // The wok is down at t = .13, shakes from .14 to .42 and then lifts off. Until then up
        // stays 0, which also holds back the tastes, as Scatter draws nothing at 0.
        float down = MathF.Min(1, .2f + t * 6), up = MathF.Max(0, t - .42f), shake = t is > .14f and < .42f ? MathF.Sin(t * 110) * 5 : 0;
        string[] tastes = ["#E0473C", "#F4C430", "#6FA84A", "#FFFFFF", "#8A5A3A"];
        Scatter(g, up * 1.5f, 15, 104, i => g.Oval(0, 0, 7 + i % 3, 6, Ink.Hex(tastes[i % 5]), 3, 1.5f), -205, 25, 0, -20);
        if (t > .14f) Burst(g, 0, 2, 64, (t - .14f) * .9f, Cream, 11);
        g.At(shake, -136 + 104 * down - up * 150, () =>
        {
            foreach (int side in (int[])[-1, 1])
                g.Shape($"M{side * 56} 6Q{side * 82} 2 {side * 78} 20Q{side * 70} 26 {side * 58} 18Z", Ink.Hex("#8A5A3A"), 4, 2);
            g.Shape("M-64 18C-62 -54 62 -54 64 18Q0 34 -64 18Z", c, 5, 7);
            g.Line("M-42 -6Q-34 -28 -8 -34", c.Light(.6f), 5);
        }, 1, up * 70);
    }

    /// <summary>A silk fan strikes, and slices of lemon fly.</summary>
    public static void Sneered(SKCanvas g, float t, SKColor c)
    {
        Cut(g, "M-92 44Q-50 -74 24 -62Q86 -48 74 34", t * 1.3f, 38, c);
        // The fan finishes its path at t = .2 and its turn, from 80 to -50 degrees, at .25.
        Thing(g, StudyThings.SilkFan, -84 + 58 * MathF.Min(1, t * 5), 34 - 66 * MathF.Min(1, t * 5), 1.6f, 80 - 130 * MathF.Min(1, t * 4));
        for (int i = 0; i < 8; i++)
        {
            float own = t * 1.3f - i * .05f;
            if (own <= 0) continue;
            g.At(-58 + i * 17 + own * 26, -48 + i * 13 % 40 + own * own * 84, () =>
            {
                g.Oval(0, 0, 11, 11, Ink.Hex("#E8DC4E"), 3, 0);
                g.Line("M-7 0H7M0 -7V7M-5 -5L5 5M5 -5L-5 5", Ink.Hex("#FFF8C0"), 2);   // a slice of lemon
            }, .55f + i % 3 * .25f, own * 260);
        }
        if (t > .22f) g.Sign("哼", 46, -52 - t * 20, 40, Ink.Hex("#FFE6EC"), outline: 5);
    }

    /// <summary>A gourd bounces off the target's head and flies on, spilling drops.</summary>
    public static void Whatever(SKCanvas g, float t, SKColor c)
    {
        (float x, float y) = t < .3f ? (-112 + 100 * t / .3f, -54 - 22 * MathF.Sin(MathF.PI * t / .3f)) : (-12 + 150 * (t - .3f),
            -54 - 34 * MathF.Sin(MathF.PI * MathF.Min(1, (t - .3f) * 2)) + 60 * MathF.Max(0, t - .7f));
        // Both formulas above give (-12, -54) at t = .3, so the gourd bounces without a jump.
        // Blows begins there, which leaves the approach unseen.
        if (t > .3f)
        {
            Burst(g, -8, -52, 46, (t - .3f) * 1.3f, Cream, 7);
            Scatter(g, t - .3f, 9, 76,
            _ => g.Shape("M0 -10Q8 3 0 8Q-8 3 0 -10Z", c, 2.8f, 1.5f), -190, 10, 0, -46);
        }
        Thing(g, KitchenThings.Gourd, x, y, 1.7f, 620 * t);
        // The dots come at .42, .52 and .62; the loop may stop at the first one not yet due, as
        // the times only rise.
        for (int i = 0; i < 3 && t > .42f + i * .1f; i++) g.Oval(-20 + i * 20, 2, 5.4f, 5.4f, SKColors.White, 3.4f, 0);   // three dots, for speechlessness
    }

    /// <summary>The last thick spoonful falls, spreads and sticks.</summary>
    public static void Reduced(SKCanvas g, float t, SKColor c)
    {
        // Squaring fall speeds up the drop, which lands at t = .31. Spreading begins a little
        // earlier, at .26, so the splash grows while the drop still sinks into it.
        float fall = MathF.Min(1, t * 3.2f), spread = Math.Clamp((t - .26f) * 3, 0, 1), y = -118 + 84 * fall * fall;
        if (spread < 1) g.Shape($"M-5 -128Q-4 {y - 30} -22 {y}Q-24 {y + 24} 0 {y + 26}Q24 {y + 24} 22 {y}Q4 {y - 30} 5 -128Z", c, 4, 5);
        if (spread <= 0) return;
        // Half the width of the splash is w. The drips grow with low from t = .34 to about .9, and
        // each takes its own share of it, so they hang unevenly.
        float w = 66 * spread, low = 54 * Math.Clamp((t - .34f) * 1.8f, 0, 1);
        g.Shape($"M{-w} -34Q{-w * .7f} -58 0 -58Q{w * .7f} -58 {w} -34Q{w + 5} {-20 + low * .5f} {w - 12} {-22 + low * .7f}"
            + $"Q{w * .6f} {-26 + low * .2f} {w * .4f} {-14 + low}"
            + $"Q{w * .2f} {-4 + low * 1.1f} {w * .1f} {-18 + low * .3f}Q{-w * .2f} {-30 + low * .2f} {-w * .35f} {-16 + low * .8f}"
            + $"Q{-w * .6f} {-6 + low * .8f} {-w * .6f} {-24 + low * .3f}"
            + $"Q{-w - 6} {-8 + low * .3f} {-w} -34Z", c, 4.2f, 6);
        g.Line($"M{-w * .6f} -44Q{-w * .2f} -52 {w * .3f} -49", c.Light(.7f), 5);
        for (int i = 0; i < 4; i++)
        {
            float pop = (t * 3 + i * .31f) % 1;
            // Positions are shares of w, so the bubbles stay on the sauce as it spreads.
            g.Oval(-w * .5f + i * w * .34f, -38 + i % 2 * 8, 3 + 7 * pop, 3 + 6 * pop, c.Light(.25f), 2.6f, 1);
        }
    }
}
