using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

public enum Tone { Colour, Grey, Dark }

/// <summary>What everything draws with: the canvas, the camera's view, and what the objects above have laid over all below them.</summary>
public sealed class Pen
{
    static readonly SKColorFilter grey = SKColorFilter.CreateColorMatrix([.299f, .587f, .114f, 0, 0, .299f, .587f, .114f, 0, 0, .299f, .587f, .114f, 0, 0, 0, 0, 0, 1, 0]);
    static readonly SKColorFilter dark = SKColorFilter.CreateBlendMode(SKColors.Black, SKBlendMode.SrcIn);
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    readonly SKPaint paint = new() { IsAntialias = true };

    internal Pen() { }

    public SKCanvas Canvas { get; internal set; } = null!;
    /// <summary>World to pixels, y down.</summary>
    public Matrix3x2 View { get; internal set; }
    public float Alpha { get; internal set; } = 1;
    public Tone Tone { get; internal set; }

    /// <summary>The one paint, set to a colour under the current alpha and tone. Good until the next call.</summary>
    public SKPaint Paint(SKColor colour)
    {
        paint.Color = colour.WithAlpha((byte)Math.Clamp(colour.Alpha * Alpha + .5f, 0, 255));
        paint.ColorFilter = Tone switch { Tone.Grey => grey, Tone.Dark => dark, _ => null };
        paint.Style = SKPaintStyle.Fill;
        return paint;
    }

    /// <summary>A paint for a picture that is multiplied with a colour.</summary>
    public SKPaint Tint(SKColor colour)
    {
        SKPaint tinted = Paint(SKColors.White.WithAlpha(colour.Alpha));
        if (Tone == Tone.Colour && colour.WithAlpha(255) != SKColors.White) tinted.ColorFilter = Multiply(colour);
        return tinted;
    }

    /// <summary>Sets the canvas so that (0, 0) is the upper left corner of the object's rectangle, y down.</summary>
    public Vector2 PlaceRect(SceneObject thing)
    {
        RectPlace rect = thing.Rect!;
        Place(new Matrix3x2(1, 0, 0, -1, rect.Low.X, rect.High.Y) * thing.World2D);
        return rect.Size;
    }

    public void Place(in Matrix3x2 toWorld)
    {
        Matrix3x2 all = toWorld * View;
        Canvas.SetMatrix(new SKMatrix(all.M11, all.M21, all.M31, all.M12, all.M22, all.M32, 0, 0, 1));
    }

    static readonly Dictionary<SKColor, SKColorFilter> tints = [];

    static SKColorFilter Multiply(SKColor colour)
    {
        colour = colour.WithAlpha(255);
        if (tints.TryGetValue(colour, out SKColorFilter? filter)) return filter;
        if (tints.Count > 500) tints.Clear();   // fading colours pass through many values
        return tints[colour] = SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);
    }
}
