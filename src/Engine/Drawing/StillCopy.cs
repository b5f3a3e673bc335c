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
        if (++rested == FramesAtRest) Take();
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
        Painting.Discard(copy);
        (copy, rested) = (null, 0);
    }

    /// <summary>Done on another thread: a page comes to rest as a whole, and all of its copies would be felt.</summary>
    void Take()
    {
        SKRect reach = seen.Place.MapRect(SKRect.Inflate(seen.Target, seen.Sprite.Bleed, seen.Sprite.Bleed));
        SKRectI area = SKRectI.Intersect(SKRectI.Ceiling(reach, outwards: true), new(0, 0, (int)seen.Screen.X, (int)seen.Screen.Y));
        if (area.Width <= 0 || area.Height <= 0) return;
        // What is written down holds on to the pixels, whoever lets go of them meanwhile.
        using var recorder = new SKPictureRecorder();
        using var paint = new SKPaint { IsAntialias = true };
        SKCanvas notes = recorder.BeginRecording(SKRect.Create(area.Width, area.Height));
        notes.SetMatrix(seen.Place.PostConcat(SKMatrix.CreateTranslation(-area.Left, -area.Top)));
        SpritePainter.Draw(notes, seen.Sprite, seen.Pixels, seen.Target, paint);
        SKPicture written = recorder.EndRecording();
        var meant = seen;
        Workshop.Do("A copy of a picture at rest", () =>
        {
            var bitmap = new SKBitmap(area.Width, area.Height);
            using (written)
            using (var canvas = new SKCanvas(bitmap)) canvas.DrawPicture(written);
            var painting = new Painting(bitmap, []);
            return (painting.Bytes, () =>
            {
                SKImage taken = painting.Upload();
                if (rested >= FramesAtRest && copy == null && meant == seen) (copy, corner) = (taken, area.Location);
                else Painting.Discard(taken);
            });
        });
    }
}
