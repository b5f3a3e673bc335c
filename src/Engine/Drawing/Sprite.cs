using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>
/// A picture whose pixels may still be on their way. Size and cut are known from the start; until the pixels arrive it draws
/// nothing.
/// </summary>
public sealed class Picture(float width, float height)
{
    const float Large = 100_000;

    readonly PaintedPicture? painted;
    SKImage? image;

    internal Picture(float width, float height, PaintedPicture painted) : this(width, height) => this.painted = painted;

    /// <summary>In units, whatever the density of the pixels.</summary>
    public float Width { get; } = width;
    public float Height { get; } = height;

    /// <summary>Takes so long to paint that somebody would wait for it: a third of a screen's height and width.</summary>
    internal bool IsLarge => Width * Height >= Large;

    /// <summary>Asking for the pixels has them painted.</summary>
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

    /// <summary>Has the pixels painted before anybody draws them.</summary>
    public void Want() => painted?.Want();

    /// <summary>Has the pixels painted for the disk, so that whoever draws them first doesn't wait.</summary>
    public void Foresee() => painted?.Foresee();

    /// <summary>Gives the pixels back at once. Whoever draws it again has it painted anew.</summary>
    public void Drop() => painted?.Drop();
}

/// <summary>A picture, or a part of one, as the game shows it.</summary>
public sealed class Sprite(Picture picture, string name = "")
{
    public Picture Picture { get; } = picture;
    public string Name { get; } = name;

    /// <summary>Left, top, width and height within the picture, y down.</summary>
    public SKRect Part { get; init; } = new(0, 0, picture.Width, picture.Height);
    /// <summary>The point that stands on the object's place, as a fraction from the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);
    /// <summary>Widths that keep their size when the picture is stretched: left, top, right, bottom.</summary>
    public SKRect Border { get; init; }
    /// <summary>How many of its units make one of the world's.</summary>
    public float UnitsPerWorld { get; init; } = 100;

    /// <summary>Room at each side for shadow and glow. The box that the sprite stands for is smaller by this much.</summary>
    public float Bleed { get; init; }

    public Vector2 Size => new(Part.Width - 2 * Bleed, Part.Height - 2 * Bleed);

    /// <summary>Its corners in the world, seen from the object's place.</summary>
    public Vector2 Low => -Pivot * Size / UnitsPerWorld;
    public Vector2 High => Low + Size / UnitsPerWorld;
}
