using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>
/// A copy of a large picture at rest, in the size in which it is seen. Without a graphics card, drawing it takes a fraction of the time that scaling
/// the picture takes in every frame.
/// </summary>
/// <param name="softEdges">Off for pictures that lie side by side and must show no seam.</param>
public sealed class StillCopy(bool softEdges = true)
{
    /// <summary>Smaller pictures aren't worth the memory.</summary>
    const float LeastPixels = 50_000;
    /// <summary>Frames that a picture has to be at rest before it is copied.</summary>
    const int FramesUntilCopy = 10;
    /// <summary>Pictures larger than this many screens are copied only as far as they are seen.</summary>
    const float MostScreens = 1.5f;

    /// <summary>Everything that decides how the picture looks, but its place.</summary>
    readonly record struct Look(SKMatrix Shape, SKRect Target, Sprite Sprite, SKImage Pixels, Vector2 Screen);

    /// <summary>How the picture was drawn last. `Off` is its distance from whole pixels.</summary>
    (Look Look, SKPoint Off) seen;
    /// <summary>How the picture was drawn when the copy was taken.</summary>
    (Look Look, SKPoint Off) copied;
    SKImage? copy;
    /// <summary>Upper left corner of the copy, in pixels from the picture's place.</summary>
    SKPointI corner;
    /// <summary>Frames in which the picture hasn't changed.</summary>
    int framesAtRest;

    public static bool IsWorthIt(SKImage pixels, SKRect target) =>
        target.Width * target.Height * Screen.Scale * Screen.Scale >= LeastPixels && !pixels.IsTextureBacked;

    public void Draw(SKCanvas canvas, Sprite sprite, SKImage pixels, SKRect target, SKPaint paint)
    {
        SKMatrix place = canvas.TotalMatrix;
        SKPointI pixel = IsHuge(place, target) ? default : new((int)MathF.Floor(place.TransX), (int)MathF.Floor(place.TransY));
        SKPoint off = new(place.TransX - pixel.X, place.TransY - pixel.Y);
        place.TransX = place.TransY = 0;

        var now = (new Look(place, target, sprite, pixels, Screen.Pixels), off);
        if (now != seen)
        {
            seen = now;
            framesAtRest = 0;
        }
        // A picture that only trembles will soon stand where the copy was taken: it is kept.
        if (copy != null && copied.Look != seen.Look) Forget();
        if (copy != null && copied == seen)
        {
            canvas.SetMatrix(SKMatrix.Identity);
            canvas.DrawImage(copy, pixel.X + corner.X, pixel.Y + corner.Y, SKSamplingOptions.Default, paint);
            return;
        }
        framesAtRest++;
        if (framesAtRest == FramesUntilCopy) Take();
        SpritePainter.Draw(canvas, sprite, pixels, target, paint);
    }

    /// <summary>Frees the copy. A picture that stays at rest is copied again.</summary>
    public void Forget()
    {
        Painting.Discard(copy);
        copy = null;
        framesAtRest = 0;
    }

    static bool IsHuge(SKMatrix place, SKRect target)
    {
        SKRect onScreen = place.MapRect(target);
        return onScreen.Width * onScreen.Height > MostScreens * Screen.Pixels.X * Screen.Pixels.Y;
    }

    /// <summary>Makes the copy on another thread: all pictures of a page come to rest in the same frame.</summary>
    void Take()
    {
        (Look look, SKPoint off) = seen;
        SKMatrix place = look.Shape.PostConcat(SKMatrix.CreateTranslation(off.X, off.Y));
        SKRect reach = place.MapRect(SKRect.Inflate(look.Target, look.Sprite.Bleed, look.Sprite.Bleed));
        SKRectI area = softEdges ? SKRectI.Ceiling(reach, outwards: true) : SKRectI.Round(reach);
        if (IsHuge(place, look.Target)) area = SKRectI.Intersect(area, new(0, 0, (int)look.Screen.X, (int)look.Screen.Y));
        if (area.Width <= 0 || area.Height <= 0) return;
        // The recording keeps the pixels, even if the picture is dropped meanwhile.
        using var recorder = new SKPictureRecorder();
        using var paint = new SKPaint { IsAntialias = softEdges };
        SKCanvas notes = recorder.BeginRecording(SKRect.Create(area.Width, area.Height));
        notes.SetMatrix(place.PostConcat(SKMatrix.CreateTranslation(-area.Left, -area.Top)));
        SpritePainter.Draw(notes, look.Sprite, look.Pixels, look.Target, paint);
        SKPicture written = recorder.EndRecording();
        var taken = seen;
        BackgroundWork.Do("A copy of a picture at rest", () =>
        {
            var bitmap = new SKBitmap(area.Width, area.Height);
            using (written)
            using (var canvas = new SKCanvas(bitmap)) canvas.DrawPicture(written);
            var painting = new Painting(bitmap, []);
            return (painting.Bytes, Deliver);

            void Deliver()
            {
                SKImage image = painting.Upload();
                if (taken != seen || framesAtRest < FramesUntilCopy)   // the picture has changed meanwhile
                {
                    Painting.Discard(image);
                    return;
                }
                Forget();
                copy = image;
                copied = taken;
                corner = area.Location;
            }
        });
    }
}
