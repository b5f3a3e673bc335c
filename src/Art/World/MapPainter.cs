using System.Collections.Concurrent;
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// Paints a map from its plan. Shared parts are worked out once; then any window of the map can be painted by itself, many at the
/// same time.
/// </summary>
sealed class MapPainter : IDisposable
{
    /// <summary>Width and height of the tiles into which maps are cut, in pixels.</summary>
    public const int Piece = 1024;
    public MapPlan Plan => plan;
    readonly MapPlan plan;
    readonly Region region;
    readonly Mask path, water, paving;
    /// <summary>Light and shade over the ground; see `Pools`.</summary>
    readonly SKBitmap glaze;
    /// <summary>Things that lie flat on the ground, things that rise from it, and specks that float in the air.</summary>
    readonly MapPlan.Standing[] lying, standing, air;
    readonly Lazy<Walkable> walkable;
    public Walkable Walkable => walkable.Value;

    public MapPainter(MapPlan plan)
    {
        this.plan = plan;
        region = plan.Region;
        Mask? paths = null, waters = null, slabs = null;
        SKBitmap? pools = null;
        Parallel.Invoke(() => paths = Strokes(plan.Paths, 22), () => waters = Strokes(plan.Water, 18), () => slabs = Paving(), () => pools = Pools());
        path = paths!;
        water = waters!;
        paving = slabs!;
        glaze = pools!;
        var wild = new Wilderness(plan, path, water, paving).Grow();
        var things = plan.Things.Concat(wild).OrderBy(t => t.At.Y).ToArray();
        lying = [.. things.Where(t => t.What.Flat)];
        standing = [.. things.Where(t => !t.What.Flat)];
        air = [.. Specks()];
        walkable = new(() => new Walkable(plan, things, Put));
    }

    Mask Strokes(List<MapPlan.Stroke> strokes, float blur) => new(plan.Width, plan.Height, blur, (g, pen) =>
    {
        foreach (var s in strokes)
        {
            pen.Style = s.Width > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill;
            pen.StrokeWidth = s.Width;
            g.DrawPath(s.Line, pen);
        }
    });

    Mask Paving() => new(plan.Width, plan.Height, 6, (g, pen) =>
    {
        pen.Style = SKPaintStyle.Fill;
        foreach (var area in plan.Paving) g.DrawPath(area.Edge, pen);
    });

    /// <param name="now">Change of the land in force; null for the land as it is at first.</param>
    public SKBitmap Paint(SKRectI window, MapPlan.Change? now = null)
    {
        var picture = Ground.Paint(window, now?.Of(region.Soil) ?? region.Soil, plan.Seed, path, water, paving);
        using var g = new SKCanvas(picture);
        g.Translate(-window.Left, -window.Top);
        foreach (var field in plan.Fields) Fields.Draw(g, field, window);
        foreach (var ledge in plan.Ledges) Ledge.Draw(g, ledge, region, window);
        Rooms.Draw(g, plan, window);
        foreach (var t in Near(lying, window)) if (now == null || t.What != now.Without) Put(g, t);
        foreach (var t in Near(standing, window)) Put(g, t);
        Light(g, window);
        foreach (var t in Near(air, window)) Put(g, t);
        foreach (var t in standing.Where(t => t.What.Lamps.Length > 0))
            g.At(t.At.X, t.At.Y, () => Atmosphere.Lamps(g, t.What, region), t.Scale, mirror: t.Flip);
        g.Flush();
        return picture;
    }

    /// <summary>Things of which a part may lie inside the window.</summary>
    static IEnumerable<MapPlan.Standing> Near(MapPlan.Standing[] all, SKRect window) => all.Where(t =>
    {
        var box = t.What.Box;
        float side = MathF.Max(-box.Left, box.Right) * t.Scale;
        return new SKRect(t.At.X - side, t.At.Y + box.Top * t.Scale, t.At.X + side, t.At.Y + box.Bottom * t.Scale).IntersectsWith(window);
    });

    void Put(SKCanvas g, MapPlan.Standing t) =>
        g.At(t.At.X, t.At.Y, () =>
        {
            if (t.What.Common) Stamp(g, t.What, t.Seed);
            else t.What.Draw(g, t.Seed);
        }, t.Scale, mirror: t.Flip);

    /// <summary>Drawings of each plant that a wood is made of: drawing every tree anew would take seconds.</summary>
    const int Varieties = 5;
    readonly ConcurrentDictionary<(Prop, int), Lazy<SKImage>> drawn = [];

    void Stamp(SKCanvas g, Scenery what, int seed)
    {
        var box = what.Box;
        int variety = seed % Varieties;
        var picture = drawn.GetOrAdd((what.Draw, variety), _ => new(() =>
        {
            using var fresh = Brushwork.Picture((int)box.Width, (int)box.Height, p =>
            {
                p.Translate(-box.Left, -box.Top);
                what.Draw(p, variety * 7 + 1);
            });
            return SKImage.FromBitmap(fresh);
        }));
        g.DrawImage(picture.Value, box.Left, box.Top, new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>Pixels of the map for each pixel of `glaze`.</summary>
    const int PoolScale = 64;

    /// <summary>Pools of light, as under moving clouds: an even wash would look flat.</summary>
    SKBitmap Pools() => Brushwork.Picture(plan.Width / PoolScale + 2, plan.Height / PoolScale + 2, g =>
    {
        for (int y = 0; y < plan.Height / PoolScale + 2; y++)
            for (int x = 0; x < plan.Width / PoolScale + 2; x++)
            {
                float t = Noise.Step(.34f, .66f, Noise.Cloud(x / 11f, y / 9f, plan.Seed + 77));
                using var wash = Brushwork.Wash(Ink.Mix(region.Shade.Alpha(.42f), region.Light.Alpha(.5f), t));
                g.DrawRect(x, y, 1, 1, wash);
            }
    });

    void Light(SKCanvas g, SKRectI window)
    {
        using (var pools = new SKPaint { BlendMode = SKBlendMode.SoftLight })
        using (var image = SKImage.FromBitmap(glaze))
            g.DrawImage(image, SKRect.Create(-PoolScale / 2, -PoolScale / 2, glaze.Width * PoolScale, glaze.Height * PoolScale),
                new SKSamplingOptions(SKFilterMode.Linear), pools);
        Atmosphere.Dim(g, window, region);
    }

    /// <summary>What hangs in the air all over the map, such as mist or fireflies.</summary>
    IEnumerable<MapPlan.Standing> Specks()
    {
        var (count, draw) = region.Air;
        var random = new Random(plan.Seed + 5);
        if (draw == null) yield break;
        var speck = new Scenery(draw) { Common = true };
        for (float n = count * plan.Width * plan.Height / (1334f * 750); n > 0; n--)
        {
            var at = new SKPoint(random.Between(0, plan.Width), random.Between(0, plan.Height));
            if (plan.Rooms.IsEmpty || plan.Rooms.Contains(at.X, at.Y))
                yield return new(speck, at, random.Between(.7f, 1.3f), false, random.Next(99));
        }
    }

    public void Dispose()
    {
        glaze.Dispose();
        foreach (var picture in drawn.Values) picture.Value.Dispose();
    }
}
