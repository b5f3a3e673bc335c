using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>A picture that is painted when it is wanted. Its measures, in pixels of the design, are known before.</summary>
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

    /// <summary>One that is worked out pixel by pixel.</summary>
    internal Picture(int width, int height, Func<SKBitmap> paint)
    {
        Width = width;
        Height = height;
        this.paint = _ => paint();
        HasOneDensity = true;
    }

    public float Width { get; }
    public float Height { get; }

    /// <summary>How much of the left, upper, right and lower side keeps its size when the picture is stretched.</summary>
    public SKRect Border { get; internal init; }

    /// <summary>Room for shadow and glow at each side. The box that the picture stands for is smaller by this much.</summary>
    public float Bleed { get; internal init; }

    /// <summary>The point it stands on, as parts of width and height from the upper left corner.</summary>
    public SKPoint Pivot { get; internal init; } = new(.5f, .5f);

    /// <summary>Has the same pixels whatever density is asked for.</summary>
    public bool HasOneDensity { get; }

    /// <summary>Density 2 gives twice the pixels, for large windows. Any thread may paint.</summary>
    public SKBitmap Paint(float density = 1) => paint(density);
}
