using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>A picture that is painted only when needed. Its size, in pixels of the design, is known before.</summary>
public sealed class Picture
{
    readonly Func<float, SKBitmap> paint;

    internal Picture(float width, float height, Action<SKCanvas> paint)
    {
        Width = width;
        Height = height;
        this.paint = density => Brushwork.Picture((int)MathF.Ceiling(Width * density), (int)MathF.Ceiling(Height * density), g =>
        {
            g.Scale(density);
            paint(g);
        });
    }

    /// <summary>A picture that is computed pixel by pixel.</summary>
    internal Picture(int width, int height, Func<SKBitmap> paint)
    {
        Width = width;
        Height = height;
        this.paint = _ => paint();
        HasOneDensity = true;
    }

    public float Width { get; }
    public float Height { get; }

    /// <summary>Pixels at the left, upper, right and lower side that keep their size when the picture is stretched.</summary>
    public SKRect Border { get; internal init; }

    /// <summary>Pixels painted beyond each side of the box, for shadow and glow.</summary>
    public float Bleed { get; internal init; }

    /// <summary>The point by which the picture is placed, as shares of width and height from the upper left corner.</summary>
    public SKPoint Pivot { get; internal init; } = new(.5f, .5f);

    /// <summary>True when the picture has the same pixels at every density.</summary>
    public bool HasOneDensity { get; }

    /// <summary>Paints the picture, on any thread. Density 2 gives twice the pixels in both directions, for large windows.</summary>
    public SKBitmap Paint(float density = 1) => paint(density);
}
