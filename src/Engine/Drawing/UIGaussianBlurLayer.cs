using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>
/// Background of a page: a blurred picture of what was on the screen when the page was shown. It is taken once each time, so it costs little.
/// </summary>
public sealed class UIGaussianBlurLayer : Graphic
{
    /// <summary>The picture is smaller than the screen by this factor, as a blur shows no detail.</summary>
    const int Smaller = 4;

    SKImage? picture;

    /// <summary>Radius of the blur, in units of the interface.</summary>
    [Setting] public float Spread = 10;

    protected internal override void Draw(Pen pen)
    {
        picture ??= Take(pen.Canvas);
        Vector2 size = pen.PlaceRect(Object);
        // The part of the screen that lies below this rectangle, also when the window has grown since.
        SKRect seen = pen.Canvas.TotalMatrix.MapRect(new(0, 0, size.X, size.Y));
        (float across, float down) = (picture.Width / Screen.Pixels.X, picture.Height / Screen.Pixels.Y);
        SKRect part = new(seen.Left * across, seen.Top * down, seen.Right * across, seen.Bottom * down);
        pen.Canvas.DrawImage(picture, part, new SKRect(0, 0, size.X, size.Y), Pen.Smooth, pen.Tint(Colour));
    }

    SKImage Take(SKCanvas canvas)
    {
        if (canvas.Surface is not { } surface) return SKImage.Create(new(1, 1));
        using SKImage screen = surface.Snapshot();
        using SKImage pixels = screen.ToRasterImage();
        int width = Math.Max(1, pixels.Width / Smaller), height = Math.Max(1, pixels.Height / Smaller);
        using var small = SKSurface.Create(new SKImageInfo(width, height));
        float sigma = Spread * Screen.Scale / Smaller;
        using var blur = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(sigma, sigma, SKShaderTileMode.Clamp) };
        small.Canvas.DrawImage(pixels, new SKRect(0, 0, width, height), Pen.Smooth, blur);
        return small.Snapshot();
    }

    protected internal override void OnDisabled()
    {
        picture?.Dispose();
        picture = null;
    }
}
