using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// A pale line on the water that appears, drifts and fades. Flow is how far it drifts in that time; on still water it is small.
/// </summary>
public readonly record struct Ripple(SKPoint At, SKPoint Flow);

/// <summary>Finds places for ripples: all open water, except where things float, stand or lead across.</summary>
static class Ripples
{
    /// <summary>Pixels between two ripples along a river.</summary>
    const float Along = 66;
    /// <summary>Pixels between two ripples from bank to bank.</summary>
    const float Across = 44;
    /// <summary>Pixels of water that stay free at the bank.</summary>
    const float Bank = 30;
    /// <summary>Half the width of a ripple. As much water stays free beside things.</summary>
    const float Half = 16;
    /// <summary>Pixels that stay free at the walls of a room.</summary>
    const float Wall = 80;

    public static Ripple[] On(MapPlan plan)
    {
        var random = new Random(plan.Seed);
        SKRect[] taken = [.. plan.Things.Select(Room)];
        IEnumerable<Ripple> all = plan.Water.SelectMany(water => water.Width > 0 ? River(water, random) : Pond(water.Line, random))
            .Concat(plan.Fields.Where(static field => Fields.IsWater(field.Of)).SelectMany(field => Pond(field.Edge, random)));
        return [.. all.Where(ripple => IsInside(plan.Rooms, ripple.At) && !Array.Exists(taken, room => room.Contains(ripple.At)))];
    }

    /// <summary>True when a point is well inside the rooms: water may go on under the wall or the mist around them.</summary>
    static bool IsInside(SKPath rooms, SKPoint at) => rooms.IsEmpty || rooms.Contains(at.X - Wall, at.Y) && rooms.Contains(at.X + Wall, at.Y);

    static SKRect Room(MapPlan.Standing thing)
    {
        SKRect box = thing.What.Box;
        float left = thing.Flip ? -box.Right : box.Left, right = thing.Flip ? -box.Left : box.Right;
        return new(thing.At.X + left * thing.Scale - Half, thing.At.Y + box.Top * thing.Scale, thing.At.X + right * thing.Scale + Half,
            thing.At.Y + box.Bottom * thing.Scale + 4);
    }

    static IEnumerable<Ripple> River(MapPlan.Stroke river, Random random)
    {
        using var measure = new SKPathMeasure(river.Line);
        float open = river.Width - 2 * Bank;
        int lanes = Math.Max(1, (int)(open / Across));
        for (float at = 0; at < measure.Length; at += Along)
            for (int lane = 0; lane < lanes; lane++)
            {
                measure.GetPositionAndTangent(at + random.Between(0, Along), out var place, out var way);
                float aside = ((lane + random.Between(.1f, .9f)) / lanes - .5f) * open;
                yield return new(new(place.X - way.Y * aside, place.Y + way.X * aside), new(way.X * 34, way.Y * 34));
            }
    }

    static IEnumerable<Ripple> Pond(SKPath edge, Random random)
    {
        SKRect box = edge.Bounds;
        for (float y = box.Top + Across / 2; y < box.Bottom; y += Across * 1.3f)
            for (float x = box.Left; x < box.Right; x += Along * 1.6f)
            {
                SKPoint at = new(x + random.Between(0, Along * 1.6f), y + random.Between(-Across, Across) * .5f);
                bool isOpen = edge.Contains(at.X - Bank, at.Y) && edge.Contains(at.X + Bank, at.Y)
                    && edge.Contains(at.X, at.Y - Bank) && edge.Contains(at.X, at.Y + Bank);
                if (isOpen) yield return new(at, new(random.Between(-9, 9), 0));
            }
    }
}
