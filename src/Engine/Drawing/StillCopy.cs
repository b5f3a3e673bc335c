using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>
/// What a large picture at rest looks like on this very screen. Without a graphics card, to copy it takes a fraction of the time
/// that mixing it anew from pixels of another size would take at every frame.
/// </summary>
sealed class StillCopy
{
    /// <summary>Smaller ones aren't worth the memory.</summary>
    const float LeastPixels = 50_000;
    const int FramesAtRest = 10;

    /// <summary>The frame in which the last copy was taken. A page comes to rest as a whole: all of its copies in one frame would be felt.</summary>
    static long latest;

    (SKMatrix Place, SKRect Target, Sprite Sprite, SKImage Pixels, Vector2 Screen) seen;
    SKImage? copy;
    SKPointI corner;
    int rested;

    public static bool IsWorthIt(SKImage pixels, SKRect target) =>
        target.Width * target.Height * Screen.Scale * Screen.Scale >= LeastPixels && !pixels.IsTextureBacked;

    public void Draw(SKCanvas canvas, Sprite sprite, SKImage pixels, SKRect target, SKPaint paint)
    {
        var now = (canvas.TotalMatrix, target, sprite, pixels, Screen.Pixels);
        if (now != seen) Forget();
        seen = now;
        if (++rested >= FramesAtRest && copy == null && latest != Clock.Frame)
        {
            latest = Clock.Frame;
            copy = Take();
        }
        if (copy is not { } still)
        {
            SpritePainter.Draw(canvas, sprite, pixels, target, paint);
            return;
        }
        canvas.SetMatrix(SKMatrix.Identity);
        canvas.DrawImage(still, corner.X, corner.Y, SKSamplingOptions.Default, paint);
    }

    public void Forget()
    {
        copy?.Dispose();
        (copy, rested) = (null, 0);
    }

    /// <summary>Null when nothing of it is on the screen.</summary>
    SKImage? Take()
    {
        SKRect reach = seen.Place.MapRect(SKRect.Inflate(seen.Target, seen.Sprite.Bleed, seen.Sprite.Bleed));
        SKRectI area = SKRectI.Intersect(SKRectI.Ceiling(reach, outwards: true), new(0, 0, (int)seen.Screen.X, (int)seen.Screen.Y));
        if (area.Width <= 0 || area.Height <= 0) return null;
        corner = area.Location;
        var bitmap = new SKBitmap(area.Width, area.Height);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.SetMatrix(seen.Place.PostConcat(SKMatrix.CreateTranslation(-corner.X, -corner.Y)));
        SpritePainter.Draw(canvas, seen.Sprite, seen.Pixels, seen.Target, paint);
        return new Painting(bitmap, []).Upload();
    }
}
