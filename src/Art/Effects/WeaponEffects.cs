using SkiaSharp;
using static Qelmarch.Art.EffectShapes;

namespace Qelmarch.Art;

/// <summary>Hits of simple weapons. The attacker is on the left.</summary>
static class WeaponEffects
{
    /// <summary>A wide crescent, down and across, that runs out into a point.</summary>
    public static void Slash(SKCanvas g, float r, float t, SKColor c)
    {
        float head = MathF.Min(1, .3f + t * 2.6f), tail = Math.Clamp(t * 1.9f - .75f, 0, 1);
        SKPoint On(float k, float depth)
        {
            float angle = (-172 + 164 * k) * MathF.PI / 180;
            return new(MathF.Cos(angle) * (r * 1.12f - depth), MathF.Sin(angle) * (r * .95f - depth * 1.1f) + r * .5f);
        }
        SKPath Blade(float wide)
        {
            const int Points = 26;
            var edge = new SKPoint[Points * 2];
            for (int i = 0; i < Points; i++)
            {
                float k = i / (Points - 1f), at = tail + (head - tail) * k;
                edge[i] = On(at, 0);
                edge[^(i + 1)] = On(at, r * wide * (1 - tail * .5f) * MathF.Sin(MathF.PI * MathF.Pow(k, 1.15f)));
            }
            return Brushwork.Polygon(edge);
        }
        g.At(0, 0, () =>
        {
            using SKPath blade = Blade(.54f), lit = Blade(.36f), core = Blade(.2f);
            using var ink = Brushwork.Pen(Ink.Mix(Ink.Black, c, .3f), r * .085f);
            g.DrawPath(blade, ink);
            foreach (var (path, color) in ((SKPath, SKColor)[])[(blade, c), (lit, c.Light(.6f)), (core, SKColors.White)])
            {
                using var wash = Brushwork.Wash(color);
                g.DrawPath(path, wash);
            }
            var random = new Random(3);
            for (int i = 0; i < 12; i++)
            {
                float at = random.Between(.15f, 1), size = r * random.Between(.02f, .055f);
                if (at > head) continue;
                var p = On(at, -r * (.08f + random.Between(.1f, .6f) * MathF.Max(0, t * 1.6f - at * .5f)));
                g.Dot(p.X, p.Y, size, size, (i % 2 == 0 ? Ink.Black : c));
            }
        }, turn: 20);
    }

    /// <summary>A star bursts where a hit lands, and its pieces fly apart.</summary>
    public static void Impact(SKCanvas g, float r, float t, SKColor c)
    {
        float grown = MathF.Sqrt(MathF.Min(1, .25f + t * 2)), hollow = MathF.Max(0, t * 1.9f - .55f);
        var random = new Random(8);
        Glow(g, r * 1.2f, c.Alpha(.6f));
        for (int i = 0; i < 18; i++)
        {
            float angle = (i + random.Between(-.3f, .3f)) / 18 * MathF.Tau;
            float far = r * random.Between(.95f, 1.4f) * (.55f + .45f * MathF.Sqrt(t)), near = far * (.45f + t * .4f);
            g.Brush($"M{MathF.Cos(angle) * near} {MathF.Sin(angle) * near}L{MathF.Cos(angle) * far} {MathF.Sin(angle) * far}", r * random.Between(.06f, .12f),
                (i % 3) switch { 0 => Ink.Black, 1 => c, _ => Ink.Hex("#FFF3C8") }, .8f, 0);
        }
        using SKPath burst = Star(r * .92f * grown, hollow), flame = Star(r * .66f * grown, hollow * 1.2f), core = Star(r * .4f * grown, hollow * 1.4f);
        foreach (var (path, color, line) in ((SKPath, SKColor, float)[])[(burst, c, r * .07f), (flame, Ink.Hex("#FFE08A"), 0), (core, SKColors.White, 0)])
            g.Shape(path, color, line, 0);
    }

    /// <summary>A pole comes down on the head and splinters.</summary>
    public static void Pole(SKCanvas g, float r, float t, SKColor c)
    {
        float head = MathF.Min(1, .45f + t * 3), tail = Math.Clamp(t * 2.6f - .5f, 0, 1), hit = Math.Clamp((t - .12f) * 1.5f, 0, 1);
        if (tail < .97f)
        {
            using var sweep = Brushwork.Arc(-r * .95f, r * .35f, r * 1.15f, -118 + 108 * tail, 108 * (head - tail));
            Bright(g, sweep, r * .34f, c.Light(.45f), c);
            using var grain = Brushwork.Arc(-r * .95f, r * .35f, r * 1.1f, -112 + 108 * tail, 96 * (head - tail));
            g.Brush(grain, r * .08f, SKColors.White);
        }
        if (hit <= 0) return;
        Glow(g, r * .9f, Ink.Hex("#FFE7A8").Alpha(.7f * (1 - hit)));
        using (SKPath knock = Star(r * .62f * MathF.Sqrt(MathF.Min(1, .4f + hit * 2)), hit * 1.5f - .3f, 7))
            g.Shape(knock, Ink.Hex("#FFF0B8"), r * .06f, 0);
        for (int i = 0; i < 7; i++)
        {
            float angle = -2.5f + i * .62f, far = r * (.45f + MathF.Sqrt(hit) * (.65f + i % 3 * .14f));
            g.At(MathF.Cos(angle) * far, MathF.Sin(angle) * far + hit * hit * r * .5f,
                () => g.Shape("M-13 -3L9 -4L14 1L-11 4Z", i % 2 == 0 ? c : c.Light(.4f), 2.6f, 1), r / 58, angle * 57 + hit * 260);
        }
    }

    /// <summary>A heavy blow: the ground bursts, and dust runs off to both sides.</summary>
    public static void Crush(SKCanvas g, float r, float t, SKColor c)
    {
        float wide = MathF.Sqrt(MathF.Min(1, .2f + t * 2)), high = MathF.Sin(MathF.PI * MathF.Min(1, t * 1.1f + .12f));
        g.At(0, r * .5f, () =>
        {
            for (int i = 0; i < 9; i++)
            {
                float angle = i * MathF.Tau / 9 + .2f, x = MathF.Cos(angle) * r * 1.35f * wide, y = MathF.Sin(angle) * r * .36f * wide;
                PathData crack = $"M0 0L{x * .4f + y * .3f} {y * .5f - 4}L{x * .62f} {y * .4f + 5}L{x} {y}";
                g.Brush(crack, r * .2f, c.Light(.6f), 1, 0);
                g.Brush(crack, r * .12f, Ink.Black, 1, 0);
            }
            var puffs = new SKPath[10];
            for (int i = 0; i < 10; i++)
            {
                int side = i % 2 * 2 - 1, n = i / 2;
                float size = r * (.3f - MathF.Abs(n - 1.5f) * .07f) * (.55f + wide * .5f);
                float up = size * .45f + (2 - MathF.Abs(n - 2)) * r * .07f * t;
                puffs[i] = Brushwork.OvalPath(side * r * (.28f + wide * (.25f + n * .2f)), -up, size, size * .85f);
            }
            foreach (int side in (int[])[0, 1])
            {
                using SKPath cloud = Limbs.Join([.. puffs.Where((_, i) => i % 2 == side)]);
                g.Shape(cloud, Ink.Mix(c.Light(.55f), Ink.White, .3f), r * .05f, 5);
            }
        });
        if (t < .45f)
        {
            g.Save();
            g.Scale(1.15f, .9f);
            using SKPath burst = Star(r * .95f * wide, t * 2.4f - .35f, 9), core = Star(r * .55f * wide, t * 2.4f - .2f, 9);
            g.Shape(burst, c, r * .08f, 0);
            g.Shape(core, Ink.Hex("#FFF3C8"), 0, 0);
            g.Restore();
        }
        for (int i = 0; i < 8; i++)
        {
            float aside = (i - 3.5f) * r * .32f * (.5f + t), up = r * (.55f + i * 5 % 4 * .22f) * high * 1.25f;
            g.At(aside, r * .42f - up, () => g.Shape("M-9 -4L-1 -10L9 -5L8 6L-4 8Z", c.Dark(i % 2 * .25f), 2.8f, 2), r / 60 * (.8f + i % 3 * .25f),
                t * 320 + i * 50);
        }
    }

    /// <summary>Thrown crockery breaks.</summary>
    public static void Shards(SKCanvas g, float r, float t, SKColor c)
    {
        float fly = Math.Clamp((t - .1f) / .9f, 0, 1), k = r / 56;
        if (fly <= 0)
        {
            g.At(-r * .25f, -r * .1f, () =>
            {
                g.Shape("M-30 -14H30Q27 20 10 24H-10Q-27 20 -30 -14Z", Ink.White, 3.4f, 5);
                g.Line("M-27 -5H27", c, 5);
            }, k, 64);
            return;
        }
        float spread = MathF.Sqrt(fly);
        Glow(g, r, SKColors.White.Alpha(.7f * (1 - fly)));
        if (fly < .6f)
        {
            using SKPath crash = Star(r * .78f, fly * 1.7f, 8);
            g.Shape(crash, Ink.Hex("#FFE9C0"), r * .06f, 0);
        }
        for (int i = 0; i < 11; i++)   // the soup inside
        {
            float angle = i * .571f + .3f, d = r * (.3f + spread * (.6f + i % 3 * .2f)), size = r * (.1f - i % 3 * .02f);
            g.Oval(MathF.Cos(angle) * d, MathF.Sin(angle) * d + fly * fly * r * .5f, size, size * 1.2f, Ink.Hex("#F0A04A"), 2.6f, 1);
        }
        for (int i = 0; i < 6; i++)
        {
            float angle = i * MathF.Tau / 6 - .4f, d = r * spread * (.85f + i % 3 * .25f);
            g.At(MathF.Cos(angle) * d, MathF.Sin(angle) * d * .9f + fly * fly * r * .55f, () =>
            {
                g.Shape(i % 2 == 0 ? "M-15 -7L12 -11L1 14Z" : "M-12 -10L10 -8L13 3L-7 9Z", Ink.White, 2.8f, 3);
                g.Line("M-10 -5L8 -7", c, 3.4f);
            }, k, i * 47 + fly * 300);
        }
    }

    /// <summary>A wet brush strokes across the face. The ink has a white edge, so that it is seen at night.</summary>
    public static void Inked(SKCanvas g, float r, float t, SKColor c)
    {
        float drawn = MathF.Min(1, .3f + t * 2.8f);
        var dry = new Random(11);
        using var whole = ((PathData)$"M{-r * 1.05f} {-r * .5f}Q{-r * .2f} {-r * .75f} {r * .15f} {-r * .05f}T{r * 1.1f} {r * .45f}").ToPath();
        using var measure = new SKPathMeasure(whole);
        using var part = new SKPathBuilder();
        measure.GetSegment(0, measure.Length * drawn, part, true);
        using SKPath stroke = part.Detach();
        g.Brush(stroke, r * .62f, Ink.White, .7f, .3f);
        g.Brush(stroke, r * .5f, c, .6f, .16f, dry);
        g.Brush(stroke, r * .08f, c.Light(.45f), .2f, 0);
        for (int i = 0; i < 12; i++)
        {
            float angle = i * 2.4f, d = r * (.35f + MathF.Sqrt(t) * (.55f + i % 4 * .16f)), size = r * (.045f + i % 3 * .03f);
            float x = MathF.Cos(angle) * d, y = MathF.Sin(angle) * d * .8f + t * t * r * .4f;
            g.Dot(x, y, size + 1.3f, size * 1.2f + 1.3f, Ink.White);
            g.Dot(x, y, size, size * 1.2f, c);
        }
    }

    /// <summary>A painfully loud sound shakes the air in rings.</summary>
    public static void Clang(SKCanvas g, float r, float t, SKColor c)
    {
        for (int i = 4; i >= 0; i--)
        {
            float spread = t * 1.5f + .22f - i * .2f;
            if (spread is <= 0 or >= 1.25f) continue;
            float clear = MathF.Min(1, (1.25f - spread) * 2.2f), size = r * (.22f + spread * .85f);
            SKPoint[] edge = [.. Enumerable.Range(0, 72).Select(n =>
            {
                float angle = n / 72f * MathF.Tau, d = size * (1 + .035f * MathF.Sin(angle * 13 + i * 2 + t * 20));
                return new SKPoint(MathF.Cos(angle) * d, MathF.Sin(angle) * d);
            })];
            using SKPath ring = Brushwork.Polygon(edge);
            using var pen = Brushwork.Pen(c.Dark(.55f).Alpha(clear), r * .15f);
            g.DrawPath(ring, pen);
            (pen.Color, pen.StrokeWidth) = ((i % 2 == 0 ? c.Light(.35f) : SKColors.White).Alpha(clear), r * .085f);
            g.DrawPath(ring, pen);
        }
        if (t < .4f)
        {
            using SKPath core = Star(r * .42f, t * 2.2f, 8);
            g.Shape(core, Ink.Hex("#FFF0B8"), r * .05f, 0);
        }
    }

    /// <summary>Rays behind the target of a critical hit, all pointing at it.</summary>
    public static void Critical(SKCanvas g, float r, float t, SKColor c)
    {
        const int Rays = 22;
        float near = r * (.5f + t * .75f);
        var random = new Random(4);
        Glow(g, r * 1.5f, c.Alpha(.75f * (1 - t)));
        for (int i = 0; i < Rays; i++)
        {
            float angle = (i + random.Between(-.3f, .3f)) / Rays * MathF.Tau, half = random.Between(.035f, .085f);
            float far = r * random.Between(1.35f, 2.1f) * (.7f + .3f * MathF.Sqrt(t));
            if (far <= near) continue;
            SKPoint At(float turn, float d) => new(MathF.Cos(angle + turn) * d, MathF.Sin(angle + turn) * d * .86f);
            using SKPath ray = Brushwork.Polygon([At(0, near), At(half, far), At(-half, far)]);
            using var wash = Brushwork.Wash((i % 3) switch { 0 => Ink.Black, 1 => c, _ => Ink.Hex("#FFF3C8") });
            g.DrawPath(ray, wash);
        }
    }

    /// <summary>Three parallel claw marks.</summary>
    public static void Claws(SKCanvas g, float r, float t, SKColor c)
    {
        for (int i = 0; i < 3; i++)
        {
            float x = (i - 1) * r * .5f, high = r * (i == 1 ? 1.05f : .85f);
            BlowShapes.Cut(g, $"M{x + r * .5f} {-high}Q{x + r * .44f} 0 {x - r * .5f} {high}", t - i * .05f, r * .27f, c);
        }
    }
}
