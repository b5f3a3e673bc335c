/*
 * Draws weapon blows around the canvas origin, one method per blow, each painting a single frame
 * for time t in colour c. Motion comes from t alone: a value clamped to 1 brings the weapon in,
 * and times shifted by a small delay start the wounds, sparks and debris after contact. No
 * progress is stored, so a frame can be drawn without the ones before it. Shared pieces such as
 * Cut, Burst and Scatter come from the statically imported helpers, and what is painted later lies
 * on top.
 */
using SkiaSharp;
using static Qelmarch.Art.BlowShapes;
using static Qelmarch.Art.EffectShapes;

namespace Qelmarch.Art;

/// <summary>Blows with blades and other weapons.</summary>
static class BladeBlows
{
    static readonly SKColor Steel = Ink.Hex("#C7D2D8");

    /// <summary>A cleaver comes straight down.</summary>
    public static void Chop(SKCanvas g, float t, SKColor c)
    {
        // The blade starts .35 of the way down, at y -40, and lands at y 8 by t of about .11. left
        // stays 1 until t .125 and reaches 0 near .44, timing the streaks and the cleaver's exit.
        float fall = MathF.Min(1, .35f + t * 6), left = Math.Clamp(1.4f - t * 3.2f, 0, 1), y = -66 + 74 * fall;
        if (left > 0)
        {
            // The streaks end above the blade and their length is scaled by left, so they shrink
            // down towards it after the landing.
            for (int i = 0; i < 4; i++) g.Brush($"M{-30 + i * 21} {y - 10}V{y - (150 - i % 2 * 34) * left}", 19, i % 2 == 0 ? c : Cream, .9f, 0);
            // The cleaver keeps full size until left drops below about .42, near t .31, and then
            // shrinks away.
            g.At(0, y, () =>
            {
                g.Shape("M-44 -30L42 -34Q50 -34 50 -26V12Q48 26 34 26H-44Z", Steel, 4.6f, 5);
                g.Line("M-40 17H40", SKColors.White, 6);
                g.Shape("M24 -24H38V-13H24Z", Ink.Black, 0, 0);
                g.Line("M-36 -20l12 5M-30 -4l18 2M-4 -22l13 6", c, 5);
            }, MathF.Min(1, left * 2.4f), 4);
        }
        // The cut waits until .12, just after the blade has landed; before that there is nothing
        // more to draw.
        float hit = t - .12f;
        if (hit <= 0) return;
        g.Band("M-66 24L-30 18L4 26L38 17L72 22", c.Light(.4f), 9 * (1 - hit * .8f));   // cut through
        Scatter(g, hit, 10, 86, i => g.Shape("M-9 -4L5 -7L9 3L-5 6Z", i % 2 == 0 ? c : Steel, 2.6f, 1), -172, -8, 0, 18);
    }

    /// <summary>Two daggers, one after the other.</summary>
    public static void Stabs(SKCanvas g, float t, SKColor c)
    {
        foreach (int side in (int[])[1, -1])
        {
            // The second dagger runs on its own clock, .3 behind the first, and side mirrors its
            // path from top to bottom. Being later in the loop, it crosses over the first wound.
            float own = t - (side > 0 ? 0 : .3f);
            if (own < 0) continue;
            // The wound stays once its own clock passes .1; black goes under the narrower colour
            // to edge it.
            if (own > .1f) g.Line($"M-26 {-20 * side}L28 {18 * side}", Ink.Black, 7);
            if (own > .1f) g.Line($"M-24 {-18 * side}L26 {16 * side}", c.Light(.2f), 3.4f);
            Cut(g, $"M-98 {-62 * side}L86 {50 * side}", own * 1.7f, 20, c);
            Burst(g, 0, 0, 26, own * 1.6f, Cream, 4);
        }
    }

    /// <summary>A dark disc with a thin cut falls into two halves.</summary>
    public static void Dark(SKCanvas g, float t, SKColor c)
    {
        // The disc is full size at t .09, the cut runs from .2 to .325, and the halves begin to
        // part at .32, just as the cut gets across.
        float shut = MathF.Min(1, .55f + t * 5), cut = Math.Clamp((t - .2f) * 8, 0, 1), apart = MathF.Max(0, t - .32f) * 130;
        // The halves slide past each other almost along the cut, rather than straight away from
        // it: at t .5 apart is 23.4, so the upper half moves by about (-21, 12) and the lower by
        // (21, -12).
        foreach (int half in (int[])[-1, 1])
            g.At(half * apart * .9f, -half * apart * .5f, () =>
            {
                PathData side = half < 0 ? "M-64 36C-76 -20 -40 -66 6 -62C30 -60 48 -52 60 -38Z" : "M-64 36L60 -38C78 -4 62 50 16 60C-18 68 -48 60 -64 36Z";
                g.Shape(side, Ink.Hex("#17121C"), 0, 0);
                // The rim follows just the outer curve and leaves the cut edge bare, hence an open
                // path beside the filled one.
                g.Line(half < 0 ? "M-64 36C-76 -20 -40 -66 6 -62C30 -60 48 -52 60 -38" : "M60 -38C78 -4 62 50 16 60C-18 68 -48 60 -64 36", Ink.Hex("#6A5A80"),
                    3);
            }, shut);
        // Leaves before a slit of no length is built. At cut 1 it runs from (-88, 50) to (88,
        // -54).
        if (cut <= 0) return;
        using SKPath slit = ((PathData)$"M-88 50L{-88 + 176 * cut} {50 - 104 * cut}").ToPath();
        g.Brush(slit, 15 * (1.2f - t), c, .05f, .02f);
        g.Brush(slit, 6 * (1.2f - t), SKColors.White, .05f, .02f);
        // The glint waits for the finished cut; its place (66, -41) lies exactly on the slit.
        if (cut >= 1) g.At(66, -41, () => g.Fill("M0 -22L4 -4L22 0L4 4L0 22L-4 4L-22 0L-4 -4Z", SKColors.White), 1.3f - t);
    }

    /// <summary>A ruler slaps flat and leaves three welts.</summary>
    public static void Ruler(SKCanvas g, float t, SKColor c)
    {
        // The ruler swings from about -46 degrees to flat by t .133, and hit starts at .14, so the
        // welts never come before the slap.
        float turn = -58 + 58 * MathF.Min(1, .2f + t * 6), hit = t - .14f;
        if (hit > 0) for (int i = 0; i < 3; i++) g.Band($"M{-34 + i * 7} {-4 + i * 15}H{44 - i * 4}", Ink.Hex("#E0473C"), 6.5f * (1 - hit * .5f));
        if (hit > 0) for (int i = 0; i < 5; i++) g.At(56, 8, () => g.Brush($"M{16 + hit * 30} 0H{44 + hit * 44}", 8, Ink.Black, .6f, 0), 1, -64 + i * 32);
        // The origin is the ruler's left end, which acts as the wrist. From t .3 it lifts again,
        // by 24 degrees at .5, where it vanishes. It is painted after the welts and so covers them
        // while it lies flat.
        if (t < .5f) g.At(-96, 6, () =>
        {
            g.Shape("M0 -13H150V9H0Z", c, 4, 4);
            // Every third mark is longer, reaching y 0 instead of -5.
            for (int i = 1; i < 12; i++) g.Line($"M{i * 12} -12V{(i % 3 == 0 ? 0 : -5)}", c.Dark(.6f), 2.4f);
        }, 1, turn - MathF.Max(0, t - .3f) * 120);
    }

    /// <summary>A plane cuts, and the shavings roll up.</summary>
    public static void Shavings(SKCanvas g, float t, SKColor c)
    {
        Cut(g, "M-96 8L92 -6", t * 1.3f, 26, c);
        for (int i = 0; i < 5; i++)
        {
            // Each shaving starts .05 after the one before, so they peel off from left to right.
            float own = t - i * .05f;
            if (own <= 0) continue;
            // The square root throws a shaving off fast and then slows it, while own * own pulls
            // it back down. i * 5 % 3 gives 0, 2, 1, 0, 2, so neighbours rise to different
            // heights: factors 56, 93, 82, 71 and 108.
            float far = MathF.Sqrt(own), x = -60 + i * 30 + far * 26, y = -4 - far * (56 + i * 5 % 3 * 16) + own * own * 70, size = .5f + far * .75f;
            g.At(x, y, () =>
            {
                using SKPath curl = ((PathData)"M-22 14Q-24 -16 4 -17Q24 -15 20 5Q15 18 1 13Q-9 7 -3 -2Q3 -7 8 -1").ToPath();
                // One pen draws the curl twice, 11 wide in dark and then 6.5 in colour, which
                // leaves an outline of 2.25 on each side.
                using var ink = Brushwork.Pen(c.Dark(.75f), 11);
                g.DrawPath(curl, ink);
                (ink.Color, ink.StrokeWidth) = (i % 2 == 0 ? c : c.Light(.5f), 6.5f);
                g.DrawPath(curl, ink);
            }, size, i * 40 + own * 260);
        }
    }

    /// <summary>A chisel strikes twice: first a dent, then a hole.</summary>
    public static void Mortise(SKCanvas g, float t, SKColor c)
    {
        // The second blow restarts the clock at .38, so streaks, burst and chips all play again,
        // larger. The hole replaces the dent at once, with size 27 instead of 15.
        bool second = t > .38f;
        float own = second ? t - .38f : t, size = second ? 27 : 15;
        if (own < .2f) for (int i = -1; i < 2; i++) g.Brush($"M{-18 - own * 60} {i * 13}H{-96 + MathF.Abs(i) * 16}", 11, i == 0 ? SKColors.White : c, .9f, 0);
        Burst(g, 0, 0, second ? 58 : 38, own * 1.8f, Cream, 4);
        g.At(0, 0, () =>
        {
            g.Shape($"M{-size} {-size}H{size}V{size}H{-size}Z", c.Light(.35f), 4, 0);
            // The dark inside is inset by 6 and 5, leaving a lit edge: for the dent it spans -9 to
            // 10 in a square of -15 to 15.
            g.Fill($"M{-size + 6} {-size + 6}H{size - 5}V{size - 5}H{-size + 6}Z", Ink.Hex("#2A2026"));
        }, 1, 8);
        Scatter(g, own * 1.2f, second ? 9 : 4, second ? 92 : 60, i => g.Shape("M-7 -7H7V7H-7Z", i % 3 == 0 ? c : Ink.Hex("#D9AE72"), 2.8f, 2), -120, 50);
    }

    /// <summary>A root of old ginger bursts, and tears fly off.</summary>
    public static void Pungent(SKCanvas g, float t, SKColor c)
    {
        // The star is full size at t of about .233, and hollow is negative until .235, so it turns
        // positive just as the growth ends.
        float grown = MathF.Sqrt(MathF.Min(1, .3f + t * 3)), hollow = t * 1.7f - .4f;
        using (SKPath sharp = Star(78 * grown, hollow, 17)) g.Shape(sharp, c, 4, 0);
        // Four tapers are joined into one path, so the outline runs round the whole root and not
        // across its knobs.
        using (SKPath root = Limbs.Join(Limbs.Taper("M-34 12L22 4", 30, 26), Limbs.Taper("M-10 4L-22 -28", 22, 15), Limbs.Taper("M12 2L30 -24", 20, 14),
            Limbs.Taper("M6 8L16 34", 20, 13)))
            g.At(0, 0, () =>
            {
                g.Shape(root, Ink.Hex("#DDA84A"), 4, 5);
                g.Line("M-26 4q3 7 0 14M-6 -4q8 3 16 -1M14 -4q5 5 2 12", Ink.Hex("#8A5A22"), 2.6f);
            }, .55f + grown * .35f, t * 50 - 20);
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < 3; i++)
            {
                // The three tears on a side leave in turn, the last at t of about .21. In the next
                // step they rise briefly, until fall is about .21, before the squared term takes
                // them down.
                float fall = t * 1.5f - i * .16f;
                if (fall <= 0) continue;
                g.At(side * (20 + fall * 58), -44 - 40 * fall + fall * fall * 96, () => g.Shape("M0 -11Q10 3 0 9Q-10 3 0 -11Z", Ink.Hex("#8CD0F0"), 2.8f, 1.5f),
                    1, side * 30);
            }
    }

    /// <summary>A turner goes under, up and over, and an egg lands on its other side.</summary>
    public static void Flip(SKCanvas g, float t, SKColor c)
    {
        Cut(g, "M-92 26Q-20 78 34 38Q74 2 40 -70", t * 1.5f, 34, c);
        for (int i = 0; i < 5; i++)
        {
            float own = t - i * .05f;
            if (own <= 0) continue;
            // A bubble swells and shrinks along half a sine wave: it starts at 8.8, is largest
            // (15) at own .25 and is gone at .67. Sizes up to 1 are skipped.
            float size = 15 * MathF.Sin(MathF.PI * MathF.Min(1, own * 1.2f + .2f));
            if (size > 1) g.Oval(-66 + i * 28, 40 - own * 46 - i % 2 * 10, size, size * .9f, Ink.White, 3, 3);
        }
        // t must not be negative here, or the root gives NaN and spoils the egg's position.
        float up = MathF.Sqrt(t);
        // The root lifts the egg quickly and t * t brings it back: y is 20 at the start, about -48
        // at t .25 and -20 at t 1.
        g.At(10 + up * 26, 20 - up * 150 + t * t * 110, () =>
        {
            g.Save();
            // Squashing the height by the cosine looks like tumbling; the floor of .25 keeps the
            // egg visible edge-on. The scale sits inside its own Save and Restore, within At's
            // turn.
            g.Scale(1, MathF.Max(.25f, MathF.Abs(MathF.Cos(t * 9))));
            g.Shape("M-30 2Q-34 -16 -14 -19Q2 -28 17 -18Q34 -12 29 4Q26 20 6 17Q-8 25 -20 16Q-30 14 -30 2Z", SKColors.White, 3.6f, 4);
            g.Oval(-2, -2, 11, 10, Ink.Hex("#FFB52E"), 2.6f, 2);
            g.Restore();
        }, 1, t * 90);
    }

    /// <summary>A stirred whirl of porridge or vinegar, with dates and spring onions.</summary>
    public static void Stir(SKCanvas g, float t, SKColor c)
    {
        const int Points = 40;
        float grown = MathF.Sqrt(MathF.Min(1, .25f + t * 2.6f)), turn = t * 11;
        // Two arms, half a turn apart, make the whirl.
        foreach (int arm in (int[])[0, 1])
        {
            var line = new SKPoint[Points];
            for (int i = 0; i < Points; i++)
            {
                // k runs from 0 to exactly 1 along the arm, because it divides by Points - 1.
                // Meanwhile the arm winds 4.4 radians inwards and its radius falls to 12 percent,
                // from 82 to about 10 when grown; the .8 on the next line flattens it.
                float k = i / (Points - 1f), angle = turn + arm * MathF.PI + k * 4.4f, d = 82 * grown * (1 - k * .88f);
                line[i] = new(MathF.Cos(angle) * d, MathF.Sin(angle) * d * .8f);
            }
            using var builder = new SKPathBuilder();
            builder.AddPoly(line, false);
            using SKPath swirl = builder.Detach();
            // Three strokes on the same path, from wide and dark to narrow and light, give
            // outline, body and shine.
            g.Brush(swirl, 35, c.Dark(.72f), .1f, .5f);
            g.Brush(swirl, 27, c, .08f, .45f);
            g.Brush(swirl, 8, c.Light(.75f), .05f, .3f);
        }
        for (int i = 0; i < 6; i++)   // dates and spring onions
        {
            // Steps of 1.05 radians spread six pieces round nearly a full circle, on radii of
            // about 37 and 71 in turn. At .9 of the turn they lag behind the swirl. The 57 below
            // converts radians to degrees.
            float angle = turn * .9f + i * 1.05f, d = 68 * grown * (.55f + i % 2 * .5f);
            g.At(MathF.Cos(angle) * d, MathF.Sin(angle) * d * .8f,
                () => g.Oval(0, 0, i % 2 == 0 ? 8 : 6, i % 2 == 0 ? 6 : 3, Ink.Hex(i % 2 == 0 ? "#C23A2B" : "#6FA84A"), 2.8f, 1.5f), 1, angle * 57);
        }
        Scatter(g, t, 7, 96, _ => g.Oval(0, 0, 5, 6.5f, c, 2.8f, 1.5f), -190, 10);
    }

    /// <summary>A handful of rice is thrown into the face.</summary>
    public static void Rice(SKCanvas g, float t, SKColor c)
    {
        // The fixed seed gives a grain the same numbers in every frame; with a changing seed the
        // rice would jump about.
        var random = new Random(9);
        Burst(g, 4, 0, 40, (t - .14f) * 1.4f, Ink.Hex("#FFD98A"), 8);
        for (int i = 0; i < 34; i++)
        {
            // The five numbers are drawn before the skip below, and must be: skipping first would
            // shift the sequence for the grains after it.
            float late = random.Between(0, .2f), own = t - late, up = random.Between(-44, 40), bounce = random.Between(30, 92), turn = random.Between(0, 360);
            if (own <= 0) continue;
            float fly = MathF.Min(1, own * 7), back = MathF.Max(0, own - .14f);
            // Grains fly from x -104 to 8, then bounce back and fall. With up 20, bounce 60 and
            // own .34, back is .2 and the grain is at about (-7.6, 15.6).
            float x = -104 + 112 * fly - back * bounce * 1.3f, y = up * fly - back * bounce + back * back * 190;
            g.At(x, y, () => g.Oval(0, 0, 7.5f, 3.6f, c, 2.8f, 0), 1, fly < 1 ? up * .3f : turn + back * 400);
        }
    }

    /// <summary>A stool flies in, legs first.</summary>
    public static void Stool(SKCanvas g, float t, SKColor c)
    {
        // The stool arrives at t of about .117 and hangs there until .3, when back starts to throw
        // it off, up and spinning.
        float near = MathF.Min(1, .3f + t * 6), back = MathF.Max(0, t - .3f);
        Burst(g, 6, 0, 68, (t - .1f) * 1.3f, Ink.Hex("#FFE08A"), 7);
        g.At(-50 + 48 * near - back * 60, -back * 90 + back * back * 130, () =>
        {
            // Legs start inside the seat and are painted first, so the seat hides their roots.
            foreach (var (x, y) in ((int, int)[])[(-30, -20), (26, -24), (-26, 22), (30, 18)])
                g.Limb($"M{x * .7f} {y * .7f}L{x * 1.35f} {y * 1.5f}", 12, 9, c.Dark(.2f));
            g.Shape("M-36 -24Q0 -30 34 -27L37 22Q0 29 -33 25Z", c, 4.2f, 5);
            g.Line("M-30 -10Q0 -15 32 -11M-31 8Q0 3 34 7", c.Dark(.4f), 2.6f);
        }, .8f + near * .25f, -30 + near * 18 - back * 200);
    }

    /// <summary>Shears close on a thread.</summary>
    public static void Snip(SKCanvas g, float t, SKColor c)
    {
        // The blades meet at t of about .154, and done starts at .16, so the thread's ends part
        // after the shears have closed.
        float open = 40 * MathF.Max(0, 1 - t * 6.5f), done = t - .16f;
        if (done > 0)
            foreach (int half in (int[])[-1, 1])   // the two ends of the thread
                g.At(half * (4 + done * 30), done * done * 90, () =>
                {
                    g.Line($"M0 0Q{half * 22} {-26 - done * 20} {half * 48} -10T{half * 84} -22", Ink.Black, 8.5f);
                    g.Line($"M0 0Q{half * 22} {-26 - done * 20} {half * 48} -10T{half * 84} -22", Ink.Hex("#D8392E"), 4.6f);
                }, 1, half * done * 40);
        // From here on only the two falling ends of thread remain.
        if (t > .55f) return;
        // Both blades turn about the same rivet at (-84, 0), by equal and opposite angles.
        foreach (int side in (int[])[-1, 1])
            g.At(-84, 0, () =>
            {
                PathData blade = side < 0 ? "M-14 -3Q40 -25 108 -13Q152 -6 176 0L-10 3Z" : "M-14 3Q40 25 108 13Q152 6 176 0L-10 -3Z";
                g.Shape(blade, side < 0 ? c : c.Dark(.15f), 4.2f, 4);
                g.Line($"M8 {side * 6}Q60 {side * 13} 130 {side * 5}", SKColors.White, 3);
            }, 1, side * open);
        // The return above keeps done at or below .39, so the glint's size stays above .4.
        if (done > 0) g.At(6, 0, () => g.Fill("M0 -34L5 -5L26 0L5 5L0 34L-5 5L-26 0L-5 -5Z", SKColors.White), 1.2f - done * 2);
    }

    /// <summary>A crescent with a ragged edge of rust.</summary>
    public static void Rusty(SKCanvas g, float t, SKColor c)
    {
        // The crescent is the stretch between tail and head. The head finishes at t of about .19;
        // the tail sets off at .29 and catches up at .76, wiping the blade away from its start.
        float head = MathF.Min(1, .35f + t * 3.4f), tail = Math.Clamp(t * 2.1f - .6f, 0, 1);
        const int Teeth = 15;
        if (head - tail > .05f)
        {
            // Turns a place k along the sweep, -150 to 22 degrees, into a point on an ellipse
            // about (-8, 18). d moves the point inwards.
            SKPoint On(float k, float d)
            {
                float a = (-150 + 172 * k) * MathF.PI / 180;
                return new(MathF.Cos(a) * (80 - d) - 8, MathF.Sin(a) * (70 - d) + 18);
            }
            // Builds a closed outline in one pass: outer points fill the array from the front and
            // inner ones from the back, so i = 0 sets entries 0 and 29. The outer edge zigzags by
            // 9; the inner one is 3 deep at the tips and wide + 3 in the middle. The caller
            // disposes of the path.
            SKPath Edge(float wide)
            {
                var edge = new SKPoint[Teeth * 2];
                for (int i = 0; i < Teeth; i++)
                {
                    float k = i / (Teeth - 1f), at = tail + (head - tail) * k;
                    (edge[i], edge[^(i + 1)]) = (On(at, i % 2 * 9), On(at, wide * MathF.Sin(MathF.PI * k) + 3));
                }
                return Brushwork.Polygon(edge);
            }
            using SKPath blade = Edge(40), core = Edge(21);
            g.Shape(blade, c, 5, 0);
            g.Shape(core, Ink.Hex("#F3D3A8"), 0, 0);
        }
        Scatter(g, t, 12, 88, i => g.Dot(0, 0, 3 + i % 3 * 1.6f, 3 + i % 3 * 1.6f, i % 2 == 0 ? c.Dark(.4f) : c), -170, 40);
    }

    /// <summary>Two rows of teeth bite and let go.</summary>
    public static void Bite(SKCanvas g, float t, SKColor c)
    {
        // gap is each jaw's distance from the middle: 39 at the start, 0 at t .125, and growing
        // again after .42, to about 7.7 at t .5.
        float shut = MathF.Min(1, .25f + t * 6), open = MathF.Max(0, t - .42f) * 2.4f, gap = 52 * (1 - shut) + 40 * open;
        // The strain lines show while the jaws are closed; their angles lie in two groups of
        // three, one on either side.
        if (shut >= 1 && t < .5f) for (int i = 0; i < 6; i++) g.At(0, 0, () => g.Brush($"M{74 + t * 30} 0H{96 + t * 46}", 8, Ink.Black, .6f, 0), 1,
            new[] { -32, 0, 32, 148, 180, 212 }[i]);
        foreach (int jaw in (int[])[-1, 1])
            g.At(0, jaw * gap, () =>
            {
                g.Shape($"M-70 {jaw * 10}Q-62 {jaw * 54} 0 {jaw * 58}Q62 {jaw * 54} 70 {jaw * 10}Q40 {jaw * 34} 0 {jaw * 36}Q-40 {jaw * 34} -70 {jaw * 10}Z", c,
                    4.4f, 4);
                for (int i = 0; i < 6; i++)
                {
                    // The upper teeth are shifted by 3 so the tips do not meet. Roots follow the
                    // curved gum, and tips pass the middle by 7 when shut, so the rows interlock.
                    float x = -50 + i * 20 + (jaw > 0 ? 0 : 3), y = jaw * (34 - MathF.Abs(i - 2.5f) * 5);
                    g.Shape($"M{x - 10} {y}L{x} {-jaw * 7}L{x + 10} {y}Z", SKColors.White, 3.4f, 2);
                }
            });
    }

    /// <summary>A huge red stamp, "讫", comes down.</summary>
    public static void Stamped(SKCanvas g, float t, SKColor c)
    {
        // The stamp shrinks from 1.88 to its true size by t .133, which reads as coming down. The
        // spots wait for hit and are painted first, so they emerge from under it.
        float down = MathF.Min(1, .2f + t * 6), shake = t < .35f ? MathF.Sin(t * 90) * 3 : 0, hit = t - .13f;
        if (hit > 0) Scatter(g, hit, 11, 94, i => g.Oval(0, 0, 5 + i % 3 * 2, 5 + i % 3 * 2, c, 2.6f, 1.5f), -200, 20);
        g.At(shake, 0, () =>
        {
            g.Shape("M-45 -44L43 -47L46 44L-42 46Z", c, 4.4f, 0);
            g.Line("M-35 -34L34 -37L36 34L-33 36Z", SKColors.White, 4.6f);
            g.Sign("讫", 0, 24, 66, SKColors.White);
        }, 2.1f - 1.1f * down, -9);
    }

    /// <summary>A hook goes out beyond the target, takes hold and pulls back.</summary>
    public static void Hooked(SKCanvas g, float t, SKColor c)
    {
        // The pull starts at .25 and shifts hook and barb together, 30 to the left at t .75.
        float pull = MathF.Max(0, t - .25f) * 60;
        g.At(-pull, 0, () =>
        {
            Cut(g, "M-104 -34Q30 -92 74 -20Q86 40 24 40Q-8 38 -14 10", t * 1.15f, 26, c);
            if (t is > .2f and < .72f) g.Shape("M-28 26L-13 -14L6 22Q-10 12 -28 26Z", c.Light(.5f), 4, 2);
        });
        // The right ends move at .4 of the pull, so the streaks stretch as the hook retreats.
        if (t > .25f) for (int i = 0; i < 4; i++) g.Brush($"M{20 - pull} {-30 + i * 22}H{66 - pull * .4f + i % 2 * 18}", 7,
            i % 2 == 0 ? Ink.Black : SKColors.White, .9f, 0);
    }

    /// <summary>A three-pointed harpoon thrusts, and water sprays.</summary>
    public static void Speared(SKCanvas g, float t, SKColor c)
    {
        // The points are fully out at t .12, with tip at 86. gone then eats the shafts from
        // behind, between t .3 and .63.
        float far = MathF.Min(1, .4f + t * 5), gone = Math.Clamp(t * 3 - .9f, 0, 1), tip = -70 + 156 * far;
        for (int i = -1; i < 2; i++)
        {
            // The outer prongs are 22 shorter. With tip 86 and gone .5 the middle shaft starts at
            // -13 rather than -112.
            float end = tip - MathF.Abs(i) * 22, start = -112 + (end + 112) * gone, y = i * 19;
            // gone is the same for the three prongs, so ending the loop drops them all.
            if (gone >= 1) break;
            g.Band($"M{start} {y}H{end - 8}", i == 0 ? SKColors.White : c, 7);
            g.Shape($"M{end + 22} {y}L{end - 12} {y - 12}L{end - 4} {y}L{end - 12} {y + 12}Z", c.Light(.25f), 3.6f, 2);
        }
        // The time passed is negative before t .12, so the spray depends on how Scatter treats
        // that.
        Scatter(g, (t - .12f) * 1.1f, 12, 92, i => g.Shape("M0 -12Q9 3 0 9Q-9 3 0 -12Z", i % 3 == 0 ? SKColors.White : c.Light(.3f), 2.8f, 1.5f), -150, 30, 20);
    }

    /// <summary>An oar strikes, and water splashes.</summary>
    public static void Splashed(SKCanvas g, float t, SKColor c)
    {
        Cut(g, "M-100 -58Q-6 -78 40 30", t * 1.7f, 46, Ink.Hex("#C99A5C"));
        // The water waits until the oar is well into its stroke and then runs on its own clock.
        if (t > .08f) SchoolEffects.Splash(g, 78, (t - .08f) * 1.1f, c);
    }

    /// <summary>A whirl of wind and leaves.</summary>
    public static void Whirled(SKCanvas g, float t, SKColor c)
    {
        float grown = MathF.Sqrt(MathF.Min(1, .3f + t * 3));
        SKColor[] leaves = [c, Ink.Hex("#F5F0E4"), Ink.Hex("#7FB8D8"), Ink.Hex("#F2C84A")];
        // Three arcs, 120 degrees apart and 13 further out each time, spin slightly faster than
        // the leaves, 900 against 820.
        for (int i = 0; i < 3; i++)
        {
            using SKPath wind = Brushwork.Arc(0, 0, 66 + i * 13, t * 900 + i * 120, 80);
            Bright(g, wind, 9, SKColors.White, Ink.Hex("#7FB0C8"));
        }
        g.At(0, 0, () =>
        {
            // The callback reads i when it runs, so At has to call it before returning; later, i
            // would be past the end of leaves.
            for (int i = 0; i < 4; i++) g.At(0, 0, () => g.Shape("M0 0Q-8 -34 14 -58Q46 -52 44 -18Q24 -30 0 0Z", leaves[i], 3.8f, 5), 1, i * 90);
            g.Oval(0, 0, 8, 8, Ink.Gold, 3, 2);
        }, grown, t * 820);
    }

    /// <summary>A snowball hits and bursts.</summary>
    public static void Snowball(SKCanvas g, float t, SKColor c)
    {
        // Until .1 there is just the ball in flight, from x -34 to -4. The return also keeps the
        // square root below from getting a negative number.
        if (t < .1f)
        {
            g.Brush($"M{-30} 0H-104", 40, SKColors.White.Alpha(.8f), .8f, 0);
            g.Oval(-34 + t * 300, -4, 27, 26, c, 4.2f, 6);
            return;
        }
        float burst = MathF.Sqrt(MathF.Min(1, (t - .1f) * 2.4f)), melt = MathF.Max(0, t - .4f) * 60;
        if (t < .62f)
        {
            using SKPath splat = Limbs.Join([Brushwork.OvalPath(0, 0, 42 * burst, 40 * burst), .. Enumerable.Range(0, 9).Select(i =>
            {
                // Nine steps of .698 radians close the circle. The distances 44, 62 and 53 repeat,
                // which makes the rim uneven; melt lets the blobs sag and lengthen downwards.
                float a = i * .698f + .2f, d = (44 + i * 5 % 3 * 9) * burst;
                return Brushwork.OvalPath(MathF.Cos(a) * d, MathF.Sin(a) * d + melt * .4f, 15 * burst, 14 * burst + melt * .3f);
            })]);
            g.Shape(splat, c, 4.2f, 7);
        }
        // Flakes start from t - .08, so they are already slightly on their way when the splat
        // appears.
        Scatter(g, t - .08f, 13, 108, i => g.Oval(0, 0, 9 - i % 3 * 2, 8 - i % 3 * 2, c, 3, 2), -200, 40);
    }

    /// <summary>A rope falls around the target and is pulled tight.</summary>
    public static void Roped(SKCanvas g, float t, SKColor c)
    {
        // The loop drops from y -70 to 4 by t .2, then narrows from 74 to 36 by about .37. Only
        // when it is tight does it shake, until .7.
        float fall = MathF.Min(1, t * 5), tight = MathF.Min(1, MathF.Max(0, t - .2f) * 6), wide = 74 - 38 * tight, y = -70 + 74 * fall,
            shake = tight >= 1 && t < .7f ? MathF.Sin(t * 70) * 4 : 0;
        g.At(shake, 0, () =>
        {
            // One loop falls; two more appear 15 and 30 below it as soon as the rope tightens.
            for (int i = 0; i < (tight > 0 ? 3 : 1); i++)
            {
                float at = y + i * 15;
                using SKPath rope = Brushwork.OvalPath(0, at, wide, 16);
                // The pen is made anew for each loop, because the last pass leaves a dash on it
                // that would break up the next outline.
                using var pen = Brushwork.Pen(c.Dark(.75f), 12);
                g.DrawPath(rope, pen);
                (pen.Color, pen.StrokeWidth) = (c, 7.5f);
                g.DrawPath(rope, pen);
                (pen.Color, pen.StrokeWidth, pen.PathEffect) = (c.Dark(.4f), 6, SKPathEffect.CreateDash([3, 9], 0));
                g.DrawPath(rope, pen);
            }
            // The loose end sags at first and straightens with tight: at 1 its bend is at y 6 and
            // its end at y 0.
            g.Band($"M{-wide} {y + 8}Q{-wide - 26} {y + 26 - 24 * tight} -124 {y + 10 - 14 * tight}", c, 7.5f);
        });
        if (tight > 0) for (int i = 0; i < 6; i++) g.At(0, 14,
            () => g.Brush($"M{52 + t * 30} 0H{74 + t * 46}", 8, i % 2 == 0 ? Ink.Black : SKColors.White, .6f, 0), 1, new[] { -36, 0, 36, 144, 180, 216 }[i]);
    }
}
