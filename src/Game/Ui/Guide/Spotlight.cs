using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Darkens everything but a round spot with a ring of light.</summary>
public sealed class Spotlight : Graphic
{
    const float Radius = 58;

    static readonly SKColor Dark = new(0x10, 0x0C, 0x0A, 0x96), Glow = new(0xFF, 0xE0, 0x3A);

    SKPath? shade;
    (Vector2 Size, Vector2 Centre) drawn;

    /// <summary>What the light follows, wherever a window of another size puts it.</summary>
    [Setting] public SceneObject? Spot;

    protected override void Draw(Pen pen)
    {
        Vector2 size = pen.PlaceRect(Object), at = Centre();
        if (shade == null || drawn != (size, at))
        {
            using var outline = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
            outline.AddRect(new(0, 0, size.X, size.Y));
            outline.AddCircle(at.X, at.Y, Radius);
            shade?.Dispose();
            (shade, drawn) = (outline.Detach(), (size, at));
        }
        pen.Canvas.DrawPath(shade, pen.Paint(Dark));

        float breath = (float)Math.Sin(Clock.SinceStart * 4);
        Ring(Radius + 1, 4, 255);
        Ring(Radius + 11 + breath * 3, 2, (byte)(110 - breath * 40));

        void Ring(float radius, float width, byte alpha)
        {
            SKPaint paint = pen.Paint(Glow.WithAlpha(alpha));
            (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, width);
            pen.Canvas.DrawCircle(at.X, at.Y, radius, paint);
        }
    }

    protected override void OnDestroyed() => shade?.Dispose();

    /// <summary>From the upper left corner, y down.</summary>
    Vector2 Centre()
    {
        if (Spot == null) return default;
        Vector3 seen = Spot.WorldPosition;
        Vector2 at = Object.ToLocal(new(seen.X, seen.Y));
        return new(at.X - Object.Rect!.Low.X, Object.Rect.High.Y - at.Y);
    }
}
