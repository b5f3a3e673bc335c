using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>A picture whose pixels may not be painted yet. Its size is known from the start; until then it draws nothing.</summary>
public sealed class Picture(float width, float height)
{
    /// <summary>Smallest area, in square units, of a large picture.</summary>
    const float LargeArea = 100_000;

    readonly PaintedPicture? painted;
    SKImage? image;

    internal Picture(float width, float height, PaintedPicture painted) : this(width, height) => this.painted = painted;

    /// <summary>Width in units, whatever the density of the pixels.</summary>
    public float Width { get; } = width;
    /// <summary>Height in units, whatever the density of the pixels.</summary>
    public float Height { get; } = height;

    /// <summary>True when painting takes so long that the player would see a gap: from a tenth of the screen's area on.</summary>
    internal bool IsLarge => Width * Height >= LargeArea;

    /// <summary>The pixels; null while they aren't painted. Reading them has them painted.</summary>
    public SKImage? Image
    {
        get
        {
            if (painted == null) return image;
            painted.Want();
            return painted.Image;
        }
        set => image = value;
    }

    /// <summary>Has the pixels painted before they are drawn.</summary>
    public void Want() => painted?.Want();

    /// <summary>Has the pixels painted for the disk, so that the first use needn't wait.</summary>
    public void Foresee() => painted?.Foresee();

    /// <summary>Frees the pixels at once. They are painted anew when the picture is drawn again.</summary>
    public void Drop() => painted?.Drop();
}

/// <summary>A picture, or a part of one, as the game shows it.</summary>
public sealed class Sprite(Picture picture, string name = "")
{
    public Picture Picture { get; } = picture;
    public string Name { get; } = name;

    /// <summary>Left, top, right and bottom edge within the picture, y down.</summary>
    public SKRect Part { get; init; } = new(0, 0, picture.Width, picture.Height);
    /// <summary>The point that stands on the object's place, as a fraction from the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);
    /// <summary>Edges that keep their width when the picture is stretched: left, top, right, bottom.</summary>
    public SKRect Border { get; init; }
    /// <summary>How many of the picture's units are one unit of the world.</summary>
    public float UnitsPerWorld { get; init; } = 100;

    /// <summary>Units at each side that only hold shadow and glow. They don't count for Size.</summary>
    public float Bleed { get; init; }

    public Vector2 Size => new(Part.Width - 2 * Bleed, Part.Height - 2 * Bleed);

    /// <summary>Lower left corner in units of the world, from the object's place.</summary>
    public Vector2 Low => -Pivot * Size / UnitsPerWorld;
    /// <summary>Upper right corner in units of the world, from the object's place.</summary>
    public Vector2 High => Low + Size / UnitsPerWorld;
}
