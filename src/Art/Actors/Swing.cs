using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>When a blow happens, as shares of the movement: fully drawn back, landed, given up.</summary>
readonly record struct Stroke(float Wind, float Hit, float Stay);

/// <summary>Streaks that a fast weapon, fist or foot leaves in the air.</summary>
static class Swing
{
    const int Steps = 36;
    /// <summary>Longest streak, in degrees that the weapon turns.</summary>
    const float MaxStreak = 200;
    /// <summary>A weapon that turns by fewer degrees than this is thrust, and leaves a straight streak.</summary>
    const float MaxThrust = 50;
    /// <summary>Share of the movement for which the streak stays after the hit.</summary>
    const float Lingers = .16f;

    public static void Draw(SKCanvas g, Look k, Clip clip, float t)
    {
        if (clip.Stroke is not { } blow || t <= blow.Wind) return;
        if (Gear.Of(k.Tool).Style == Style.Sound)
        {
            var hit = new Skeleton(clip.At(blow.Hit), k);
            Waves(g, hit.Seen(hit.HandF), (t - blow.Hit) / (blow.Stay - blow.Hit), k.Trim);
            return;
        }
        if (t >= blow.Hit + Lingers) return;
        float gone = MathF.Max(0, t - blow.Hit) / Lingers, head = MathF.Min(t, blow.Hit), tail = blow.Wind + (blow.Hit - blow.Wind) * gone;
        float now = clip.At(head).Blade, reach = Gear.Of(k.Tool).Reach;
        Skeleton[] path = [.. Enumerable.Range(0, Steps).Select(i => clip.At(tail + (head - tail) * i / (Steps - 1)))
            .Where(p => MathF.Abs(p.Blade - now) < MaxStreak).Select(p => new Skeleton(p, k))];
        if (path.Length < 3) return;
        if (reach < 20) Limb(g, path, 1 - gone);
        else if (MathF.Abs(clip.At(blow.Wind).Blade - clip.At(blow.Hit).Blade) < MaxThrust) Rush(g, Tip(path[0], reach), Tip(path[^1], reach), 1 - gone);
        else Trace(g, k, path, reach, 1 - gone);
    }

    /// <summary>
    /// One clean crescent for blades, two thin ones for poles, a broad torn one for heavy weapons, a stroke of ink for brushes.
    /// </summary>
    static void Trace(SKCanvas g, Look k, Skeleton[] path, float reach, float left)
    {
        var c = Ink.Mix(k.Trim, Ink.White, .5f);
        switch (Gear.Of(k.Tool).Style)
        {
            case Style.Pole when k.Tool != Tool.GiantBrush:
                Crescent(g, path, reach, c, left, .3f);
                Crescent(g, path, reach * .58f, c, left, .26f);
                break;
            case Style.Heavy:
                Crescent(g, path, reach, c, left, .82f);
                foreach (float far in (float[])[.5f, .68f, .84f])
                    Streak(g, 3, left, [.. path.Reverse().Take(path.Length * 2 / 3).Select(body => Tip(body, reach * far))]);
                break;
            case Style.Pole or Style.Brush when k.Tool is Tool.Brush or Tool.WhiteBrush or Tool.GiantBrush:
                bool white = k.Tool == Tool.WhiteBrush;
                SKPoint[] tips = [.. path.Reverse().Select(body => Tip(body, reach * .94f))];
                using (var builder = new SKPathBuilder())
                {
                    builder.AddPoly(tips, false);
                    using var line = builder.Detach();
                    float width = (k.Tool == Tool.GiantBrush ? 30 : 20) * left;
                    g.Brush(line, width + 5, (white ? Ink.Soft : Ink.White).Alpha(left), .9f, 0);
                    g.Brush(line, width, (white ? SKColors.White : Ink.Black).Alpha(left), .9f, 0, new Random(3));
                }
                break;
            default: Crescent(g, path, reach, c, left, .55f); break;
        }
    }

    /// <summary>Rings that sounding, shining or roaring weapons send ahead, one after the other.</summary>
    public static void Waves(SKCanvas g, SKPoint from, float t, SKColor c)
    {
        for (int i = 0; i < 3; i++)
        {
            float far = t * 1.5f - i * .25f;
            if (far is <= 0 or >= 1) continue;
            using var front = Brushwork.Arc(from.X, from.Y, 26 + far * 92, -56, 112);
            EffectShapes.Bright(g, front, 13 - far * 6, Ink.Mix(c, Ink.White, .6f).Alpha(2 - far * 2), c);
        }
    }

    /// <summary>A streak behind something that flies straight.</summary>
    public static void Rush(SKCanvas g, SKPoint from, SKPoint to, float left = 1)
    {
        float way = SKPoint.Distance(from, to), length = MathF.Min(70, way) * left;
        if (length < 4) return;
        float dx = (to.X - from.X) / way, dy = (to.Y - from.Y) / way;
        foreach (int side in (int[])[-1, 0, 1])
        {
            float x = to.X - dy * 10 * side - dx * 12, y = to.Y + dx * 10 * side - dy * 12, end = length * (side == 0 ? 1 : .65f);
            Streak(g, 4.4f, left, new(x, y), new(x - dx * end, y - dy * end));
        }
    }

    /// <summary>A white streak with an edge of ink, thick where it starts.</summary>
    static void Streak(SKCanvas g, float width, float left, params SKPoint[] along)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(along, false);
        using var line = builder.Detach();
        g.Brush(line, width + 2.6f, Ink.Soft.Alpha(.5f * left), 1, 0);
        g.Brush(line, width, SKColors.White.Alpha(left), 1, 0);
    }

    /// <summary>The streak of bare hands: it follows whatever moves farthest, fist or foot.</summary>
    static void Limb(SKCanvas g, Skeleton[] path, float left)
    {
        float Way(Func<Skeleton, SKPoint> of) => SKPoint.Distance(path[0].Seen(of(path[0])), path[^1].Seen(of(path[^1])));
        Func<Skeleton, SKPoint> end = Way(b => b.FootF) > Way(b => b.HandF) * 1.2f ? b => b.FootF : b => b.HandF;
        if (Way(end) > 8) Streak(g, 15 * left, left, [.. path.Reverse().Select(body => body.Seen(end(body)))]);
    }

    /// <summary>A crescent along the way of the weapon's outer part, widest at its present place.</summary>
    static void Crescent(SKCanvas g, Skeleton[] path, float reach, SKColor c, float left, float broad)
    {
        SKPath Trail(float wide)
        {
            var edge = new SKPoint[path.Length * 2];
            for (int i = 0; i < path.Length; i++)
                (edge[i], edge[^(i + 1)]) = (Tip(path[i], reach), Tip(path[i], reach * (1 - wide * left * i / (path.Length - 1))));
            return Brushwork.Polygon(edge);
        }
        using SKPath air = Trail(broad), core = Trail(broad * .5f);
        using var pen = Brushwork.Pen(Ink.Soft.Alpha(.5f * left), 2.6f);
        g.DrawPath(air, pen);
        using var wash = Brushwork.Wash(c.Alpha(.8f * left));
        g.DrawPath(air, wash);
        wash.Color = SKColors.White.Alpha(left);
        g.DrawPath(core, wash);
    }

    /// <summary>The point of the weapon at that distance from the hand.</summary>
    static SKPoint Tip(Skeleton body, float far)
    {
        float a = -body.Pose.Blade * MathF.PI / 180;
        return body.Seen(new(body.HandF.X + MathF.Cos(a) * far, body.HandF.Y + MathF.Sin(a) * far));
    }
}
