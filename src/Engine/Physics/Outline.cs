using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>
/// The shape of a collider in the world: a closed line with a margin around it. A circle is a single point whose margin is its radius, so that one
/// test serves all pairs of shapes.
/// </summary>
internal sealed class Outline
{
    Vector2[] corners = [];
    int count;
    float margin;

    /// <summary>Lower left corner of the shape with its margin.</summary>
    public Vector2 Low { get; private set; }
    /// <summary>Upper right corner of the shape with its margin.</summary>
    public Vector2 High { get; private set; }

    /// <summary>Sets the shape. True when it differs from the one before.</summary>
    public bool Set(ReadOnlySpan<Vector2> shape, Vector2 offset, float radius, in Matrix3x2 toWorld)
    {
        bool changed = count != shape.Length;
        if (corners.Length < shape.Length) corners = new Vector2[shape.Length];
        count = shape.Length;
        for (int i = 0; i < count; i++)
        {
            Vector2 corner = Vector2.Transform(shape[i] + offset, toWorld);
            if (corners[i] == corner) continue;
            corners[i] = corner;
            changed = true;
        }
        float width = radius == 0 ? 0 : radius * LargestScale(toWorld);
        if (!changed && width == margin) return false;

        margin = width;
        (Vector2 low, Vector2 high) = (new(float.MaxValue), new(float.MinValue));
        foreach (Vector2 corner in corners.AsSpan(0, count))
        {
            low = Vector2.Min(low, corner);
            high = Vector2.Max(high, corner);
        }
        Low = low - new Vector2(margin);
        High = high + new Vector2(margin);
        return true;
    }

    /// <summary>Circles stay circles: on a stretched object the larger scale counts.</summary>
    static float LargestScale(in Matrix3x2 toWorld) =>
        MathF.Max(new Vector2(toWorld.M11, toWorld.M12).Length(), new Vector2(toWorld.M21, toWorld.M22).Length());

    public bool Contains(Vector2 point)
    {
        if (Surrounds(corners.AsSpan(0, count), point)) return true;
        if (margin == 0) return false;
        for (int i = 0, last = count - 1; i < count; last = i++)
            if (ToEdge(point, corners[last], corners[i]) <= margin * margin) return true;
        return false;
    }

    /// <summary>True when the closed line surrounds the point: a ray from it to the right then crosses the line an odd number of times.</summary>
    public static bool Surrounds(ReadOnlySpan<Vector2> line, Vector2 point)
    {
        bool inside = false;
        for (int i = 0, last = line.Length - 1; i < line.Length; last = i++)
        {
            (Vector2 a, Vector2 b) = (line[last], line[i]);
            if ((a.Y > point.Y) == (b.Y > point.Y)) continue;
            float crossing = a.X + (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y);
            if (point.X < crossing) inside = !inside;
        }
        return inside;
    }

    public bool Meets(Outline other)
    {
        if (count == 0 || other.count == 0) return false;
        if (Low.X > other.High.X || other.Low.X > High.X || Low.Y > other.High.Y || other.Low.Y > High.Y) return false;
        if (Contains(other.corners[0]) || other.Contains(corners[0])) return true;
        float reach = (margin + other.margin) * (margin + other.margin);
        for (int i = 0, last = count - 1; i < count; last = i++)
            for (int k = 0, before = other.count - 1; k < other.count; before = k++)
                if (Between(corners[last], corners[i], other.corners[before], other.corners[k]) <= reach) return true;
        return false;
    }

    /// <summary>Squared distance of two edges.</summary>
    static float Between(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        if (Side(a, b, c) * Side(a, b, d) < 0 && Side(c, d, a) * Side(c, d, b) < 0) return 0;
        return Math.Min(Math.Min(ToEdge(a, c, d), ToEdge(b, c, d)), Math.Min(ToEdge(c, a, b), ToEdge(d, a, b)));
    }

    /// <summary>Above 0 when the point lies to the left of the line from a to b, below 0 when it lies to the right.</summary>
    static float Side(Vector2 a, Vector2 b, Vector2 point) => (b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X);

    /// <summary>Squared distance of a point to the edge from a to b.</summary>
    static float ToEdge(Vector2 point, Vector2 a, Vector2 b)
    {
        Vector2 edge = b - a;
        float length = edge.LengthSquared(), share = length == 0 ? 0 : Math.Clamp(Vector2.Dot(point - a, edge) / length, 0, 1);
        return Vector2.DistanceSquared(point, a + edge * share);
    }
}
