using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>How pictures are drawn: as they are, in shades of grey, or as black shapes. The darkest tone of all parents counts.</summary>
public enum Tone { Colour, Grey, Dark }

/// <summary>What everything draws with: the canvas, the camera's view, and what groups and controls above an object add.</summary>
public sealed class Pen
{
    static readonly SKColorFilter Grey = SKColorFilter.CreateColorMatrix(
    [
        .299f, .587f, .114f, 0, 0,
        .299f, .587f, .114f, 0, 0,
        .299f, .587f, .114f, 0, 0,
        0, 0, 0, 1, 0,
    ]);
    static readonly SKColorFilter Dark = SKColorFilter.CreateBlendMode(SKColors.Black, SKBlendMode.SrcIn);
    /// <summary>Takes the nearest smaller version of a picture. Mixing two is less sharp, and five times slower without a graphics card.</summary>
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly SKPaint paint = new() { IsAntialias = true };

    internal Pen() { }

    public SKCanvas Canvas { get; internal set; } = null!;
    /// <summary>World to pixels, y down.</summary>
    public Matrix3x2 View { get; internal set; }
    public float Alpha { get; internal set; } = 1;
    public Tone Tone { get; internal set; }
    /// <summary>True when everything is drawn on whole pixels.</summary>
    internal bool KeepsToPixels { get; set; }
    /// <summary>Colour by which all pictures are multiplied: the camera's light.</summary>
    internal SKColor Daylight { get; set; } = SKColors.White;
    /// <summary>Above 1 brighter, below it darker.</summary>
    public float Light { get; internal set; } = 1;

    /// <summary>The one paint, set to a colour under the current alpha and tone. Good until the next call.</summary>
    public SKPaint Paint(SKColor colour)
    {
        if (Light != 1) colour = Lit(colour);
        paint.Color = colour.WithAlpha((byte)Math.Clamp(colour.Alpha * Alpha + .5f, 0, 255));
        paint.ColorFilter = Tone switch { Tone.Grey => Grey, Tone.Dark => Dark, _ => null };
        paint.Style = SKPaintStyle.Fill;
        paint.Shader = null;
        return paint;
    }

    /// <summary>The paint for an outline of this width.</summary>
    public SKPaint Stroke(SKColor colour, float width)
    {
        Paint(colour);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeJoin = SKStrokeJoin.Round;
        return paint;
    }

    /// <summary>A paint for a picture that is multiplied with a colour.</summary>
    public SKPaint Tint(SKColor colour)
    {
        if (Daylight != SKColors.White) colour = colour.Times(Daylight);
        SKPaint tinted = Paint(SKColors.White.WithAlpha(colour.Alpha));
        if (Tone == Tone.Colour && (Light != 1 || colour.WithAlpha(255) != SKColors.White)) tinted.ColorFilter = Multiply(colour, Light);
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
        Canvas.SetMatrix(new SKMatrix(all.M11, all.M21, SnapToPixel(all.M31), all.M12, all.M22, SnapToPixel(all.M32), 0, 0, 1));
    }

    /// <summary>Rounds places that are nearly on a whole pixel: pictures between pixels take three times as long to draw.</summary>
    float SnapToPixel(float place)
    {
        float whole = MathF.Round(place);
        return KeepsToPixels || MathF.Abs(place - whole) < .01f ? whole : place;
    }

    SKColor Lit(SKColor colour) => new(Times(colour.Red), Times(colour.Green), Times(colour.Blue), colour.Alpha);
    byte Times(byte part) => (byte)Math.Min(255, part * Light);

    /// <summary>Steps into which the light is rounded, so that filters can be used again.</summary>
    const float LightSteps = 50;
    const int MostTints = 500;
    static readonly Dictionary<(SKColor, int), SKColorFilter> Tints = [];

    static SKColorFilter Multiply(SKColor colour, float light)
    {
        (SKColor Colour, int Light) key = (colour.WithAlpha(255), (int)(light * LightSteps + .5f));
        if (Tints.TryGetValue(key, out SKColorFilter? filter)) return filter;
        if (Tints.Count > MostTints) Tints.Clear();   // fading colours pass through many values
        light = key.Light / LightSteps;
        float red = colour.Red * light, green = colour.Green * light, blue = colour.Blue * light;
        return Tints[key] = light <= 1
            ? SKColorFilter.CreateBlendMode(new((byte)red, (byte)green, (byte)blue), SKBlendMode.Modulate)
            : SKColorFilter.CreateColorMatrix([red / 255, 0, 0, 0, 0, 0, green / 255, 0, 0, 0, 0, 0, blue / 255, 0, 0, 0, 0, 0, 1, 0]);
    }
}
