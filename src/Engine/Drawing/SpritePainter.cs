using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>Draws sprites: stretched between their borders, and in the sharpest way that is fast enough.</summary>
internal static class SpritePainter
{
    /// <summary>
    /// Sampling for pictures that are squeezed in one direction. A smaller version would blur the other direction, too, and take a frame's time to make.
    /// </summary>
    static readonly SKSamplingOptions Unscaled = new(SKFilterMode.Linear);

    /// <summary>Draws a sprite into a rectangle, its borders at their own size.</summary>
    public static void Draw(SKCanvas canvas, Sprite sprite, SKImage pixels, SKRect target, SKPaint paint)
    {
        float density = pixels.Width / sprite.Picture.Width;
        target.Inflate(sprite.Bleed, sprite.Bleed);
        SKRect from = Times(sprite.Part, density), border = sprite.Border;
        bool asPainted = MathF.Abs(target.Width * density - from.Width) < .01f && MathF.Abs(target.Height * density - from.Height) < .01f;
        if (asPainted || border.Left + border.Right + border.Top + border.Bottom == 0)
        {
            canvas.DrawImage(pixels, from, target, IsSqueezed(canvas.TotalMatrix) ? Unscaled : Pen.Smooth, paint);
            return;
        }

        // A rectangle smaller than its borders squeezes them.
        float across = target.Width / Math.Max(1, border.Left + border.Right), down = target.Height / Math.Max(1, border.Top + border.Bottom);
        float squeeze = Math.Min(1, Math.Min(across, down));
        Span<float> x = [target.Left, target.Left + border.Left * squeeze, target.Right - border.Right * squeeze, target.Right];
        Span<float> y = [target.Top, target.Top + border.Top * squeeze, target.Bottom - border.Bottom * squeeze, target.Bottom];
        Span<float> u = [from.Left, from.Left + border.Left * density, from.Right - border.Right * density, from.Right];
        Span<float> v = [from.Top, from.Top + border.Top * density, from.Bottom - border.Bottom * density, from.Bottom];
        bool smooth = paint.IsAntialias;
        paint.IsAntialias = false;   // soft inner edges would show as seams
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                SKRect part = new(u[column], v[row], u[column + 1], v[row + 1]), place = new(x[column], y[row], x[column + 1], y[row + 1]);
                if (part.Width <= 0 || part.Height <= 0 || place.Width <= 0 || place.Height <= 0) continue;
                bool isCorner = row != 1 && column != 1;
                canvas.DrawImage(pixels, part, place, isCorner ? Pen.Smooth : Unscaled, paint);
            }
        paint.IsAntialias = smooth;
    }

    /// <summary>True when one direction is drawn at less than half the scale of the other.</summary>
    static bool IsSqueezed(SKMatrix shape)
    {
        float across = shape.ScaleX * shape.ScaleX + shape.SkewY * shape.SkewY, down = shape.ScaleY * shape.ScaleY + shape.SkewX * shape.SkewX;
        return Math.Min(across, down) * 4 < Math.Max(across, down);
    }

    static SKRect Times(SKRect rect, float by) => new(rect.Left * by, rect.Top * by, rect.Right * by, rect.Bottom * by);
}
