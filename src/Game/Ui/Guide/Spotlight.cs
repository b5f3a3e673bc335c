using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Darkens the screen except around one control.</summary>
public sealed class Spotlight : Graphic
{
    /// <summary>Largest radius of the light's corners, in pixels.</summary>
    const float MostRounded = 58;
    /// <summary>Smallest distance of the light from the window's edge, in pixels.</summary>
    const float FromEdge = 5;

    static readonly SKColor Dark = new(0x10, 0x0C, 0x0A, 0x7C), Glow = new(0xFF, 0xE0, 0x3A);

    SKPath? shade;
    /// <summary>Size of the screen and the light for which `shade` was made.</summary>
    (Vector2 Size, SKRect Light) drawn;

    /// <summary>The object that stays light.</summary>
    [Setting] public SceneObject? Spot;

    protected override void Draw(Pen pen)
    {
        Vector2 size = pen.PlaceRect(Object);
        SKRect light = Light(size);
        float round = Math.Min(MostRounded, Math.Min(light.Width, light.Height) / 2);
        if (shade == null || drawn != (size, light))
        {
            using var outline = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
            outline.AddRect(new(0, 0, size.X, size.Y));
            outline.AddRoundRect(light, round, round);
            shade?.Dispose();
            shade = outline.Detach();
            drawn = (size, light);
        }
        pen.Canvas.DrawPath(shade, pen.Paint(Dark));

        float breath = (float)Math.Sin(Clock.SinceStart * 4);
        Ring(1, 4, 255);
        Ring(11 + breath * 3, 2, (byte)(110 - breath * 40));

        void Ring(float apart, float width, byte alpha)
        {
            SKPaint paint = pen.Paint(Glow.WithAlpha(alpha));
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = width;
            pen.Canvas.DrawRoundRect(SKRect.Inflate(light, apart, apart), round + apart, round + apart, paint);
        }
    }

    protected override void OnDestroyed() => shade?.Dispose();

    /// <summary>The light place in pixels from the upper left corner.</summary>
    SKRect Light(Vector2 window)
    {
        if (Spot?.Rect is not { } place) return default;
        Vector3 seen = Spot.WorldPosition;
        Vector2 at = Object.ToLocal(new(seen.X, seen.Y)), half = place.Size / 2;
        float x = at.X - Object.Rect!.Low.X, y = Object.Rect.High.Y - at.Y;
        return new(Math.Max(x - half.X, FromEdge), Math.Max(y - half.Y, FromEdge),
            Math.Min(x + half.X, window.X - FromEdge), Math.Min(y + half.Y, window.Y - FromEdge));
    }
}
