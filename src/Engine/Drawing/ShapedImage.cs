using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>A picture cut to a shape. Taps count only where it is seen.</summary>
public abstract class ShapedImage : Image
{
    SKPath? shape;
    Vector2 size;

    /// <summary>The shape in the rectangle, from the upper left corner, y down.</summary>
    protected abstract SKPath Outline(Vector2 size);

    /// <summary>Makes the shape anew. Called when something has changed on which it depends.</summary>
    protected void Reshape()
    {
        shape?.Dispose();
        shape = null;
    }

    protected internal override void Draw(Pen pen)
    {
        pen.PlaceRect(Object);
        pen.Canvas.Save();
        pen.Canvas.ClipPath(Shape(), antialias: true);
        base.Draw(pen);
        pen.Canvas.Restore();
    }

    protected internal override bool IsHit(Vector2 point)
    {
        if (!base.IsHit(point)) return false;
        Vector2 at = Object.ToLocal(point);
        RectPlace rect = Object.Rect!;
        return Shape().Contains(at.X - rect.Low.X, rect.High.Y - at.Y);
    }

    protected internal override void OnDestroyed() => Reshape();

    SKPath Shape()
    {
        Vector2 now = Object.Rect!.Size;
        if (shape != null && size == now) return shape;
        Reshape();
        size = now;
        return shape = Outline(now);
    }
}

/// <summary>A picture as a disc, a ring, or a part of them that begins at the right and runs counter-clockwise.</summary>
public sealed class CircleImage : ShapedImage
{
    float share = 1, thickness;

    /// <summary>Share of the circle that is seen, from 0 to 1.</summary>
    [Setting] public float Share { get => share; set => Change(ref share, value); }
    /// <summary>Width of the ring in units; 0 for a disc.</summary>
    [Setting] public float Thickness { get => thickness; set => Change(ref thickness, value); }

    void Change(ref float measure, float value)
    {
        if (measure == value) return;
        measure = value;
        Reshape();
    }

    protected override SKPath Outline(Vector2 size)
    {
        using var path = new SKPathBuilder();
        float width = Math.Clamp(thickness, 0, size.X / 2), turn = Math.Clamp(share, 0, 1) * 360;
        SKRect outer = new(0, 0, size.X, size.Y), inner = SKRect.Inflate(outer, -width, -width * size.Y / Math.Max(1, size.X));
        bool isRing = width > 0 && inner.Width > 0;
        if (turn >= 360)
        {
            path.AddOval(outer, SKPathDirection.Clockwise);
            if (isRing) path.AddOval(inner, SKPathDirection.CounterClockwise);
        }
        else if (turn > 0)
        {
            path.ArcTo(outer, 0, -turn, true);
            if (isRing) path.ArcTo(inner, -turn, turn, false);
            else path.LineTo(size.X / 2, size.Y / 2);
            path.Close();
        }
        return path.Detach();
    }
}

/// <summary>A polygon to which pictures are cut, in the measures of its own object.</summary>
public sealed class MeshMask : Component
{
    [Setting] public List<Vector2> Vertices = [];
}

/// <summary>A picture seen through the polygon of a <see cref="MeshMask"/>, wherever the two stand.</summary>
public sealed class MeshImage : ShapedImage
{
    Matrix3x2 seen;

    [Setting] public MeshMask? MeshMask;

    protected internal override void Draw(Pen pen)
    {
        Follow();
        base.Draw(pen);
    }

    protected internal override bool IsHit(Vector2 point)
    {
        Follow();
        return base.IsHit(point);
    }

    protected override SKPath Outline(Vector2 size)
    {
        using var path = new SKPathBuilder();
        if (!MeshMask.Exists()) return path.Detach();
        Vector2 corner = new(Object.Rect!.Low.X, Object.Rect.High.Y);
        path.AddPoly([.. MeshMask.Vertices.Select(vertex =>
        {
            Vector2 at = Object.ToLocal(MeshMask.Object.ToWorld(vertex)) - corner;
            return new SKPoint(at.X, -at.Y);
        })], close: true);
        return path.Detach();
    }

    void Follow()
    {
        if (!MeshMask.Exists() || !Matrix3x2.Invert(Object.World2D, out Matrix3x2 back)) return;
        Matrix3x2 now = MeshMask.Object.World2D * back;
        if (seen == now) return;
        seen = now;
        Reshape();
    }
}
