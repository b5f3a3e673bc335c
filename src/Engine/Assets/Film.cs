using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>One picture of a film: its area on the sheet, and the way from the film's origin to the area's upper left corner.</summary>
public readonly record struct Moment(SKRectI Area, SKPointI Offset);

/// <summary>Length of a film that isn't painted yet, and how to paint it.</summary>
public sealed record FilmRecipe(float Seconds, bool Loops, Func<float, (SKBitmap Sheet, Moment[] Moments)> Paint);

/// <summary>A movement whose pictures lie on one painted sheet, at even steps of time.</summary>
sealed class Film(string bundle, string name, FilmRecipe recipe) : Painted(bundle, name), IClip
{
    Picture? sheet;
    Sprite?[] moments = [];

    public float Seconds => recipe.Seconds;
    public bool Loops => recipe.Loops;

    public Sprite? At(float time)
    {
        Want();
        if (moments.Length == 0) return null;
        float share = time / Math.Max(Seconds, .001f);
        return moments[Math.Clamp((int)(share * moments.Length), 0, moments.Length - 1)];
    }

    protected override Painting Paint(float density)
    {
        (SKBitmap pixels, Moment[] painted) = recipe.Paint(density);
        return new(pixels, painted);
    }

    protected override void Take(Painting painting, float density)
    {
        SKImage image = painting.Upload();
        Picture picture = sheet = new(image.Width / density, image.Height / density) { Image = image };
        moments = [.. painting.Moments.Select(moment => Cut(picture, moment, density))];
    }

    /// <summary>Areas hold only what is drawn, so the film's origin may lie far outside of them.</summary>
    Sprite? Cut(Picture picture, Moment moment, float density)
    {
        SKRectI area = moment.Area;
        if (area.Width == 0 || area.Height == 0) return null;
        return new(picture, Name)
        {
            Part = new(area.Left / density, area.Top / density, area.Right / density, area.Bottom / density),
            Pivot = new Vector2(-moment.Offset.X / (float)area.Width, 1 + moment.Offset.Y / (float)area.Height),
        };
    }

    protected override void Release()
    {
        moments = [];
        if (sheet == null) return;
        Painting.Discard(sheet.Image);
        sheet.Image = null;   // a figure may still hold one of its moments
        sheet = null;
    }
}
