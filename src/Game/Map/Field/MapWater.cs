using Qelmarch.Art;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Draws ripples that come and go on the painted water.</summary>
public sealed class MapWater : Renderer
{
    /// <summary>Seconds that a ripple lasts.</summary>
    const float RippleSeconds = 3.4f;
    /// <summary>Half of the longest ripple, in pixels of the map.</summary>
    const float LongestHalf = 21;
    const byte MaxAlpha = 145;

    readonly SKPaint line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.2f, StrokeCap = SKStrokeCap.Round };
    Ripple[] ripples = [];
    /// <summary>Seconds for which the map was seen.</summary>
    double now;

    /// <summary>Adds ripples to a map that has water.</summary>
    public static void Pour(SceneObject map, Ripple[] ripples)
    {
        if (ripples.Length > 0) new SceneObject("Water", map).Add(new MapWater { Order = FootLine.Ground - 1 }).ripples = ripples;
    }

    protected override void OnUpdate()
    {
        if (MapSceneSys.IsMapSeen) now += Clock.Step;
    }

    protected override void Draw(Pen pen)
    {
        pen.Place(MapLand.PixelsOf(Object));
        SKRect seen = SKRect.Inflate(pen.Canvas.LocalClipBounds, LongestHalf, 2);
        for (int i = 0; i < ripples.Length; i++)
        {
            SKPoint at = ripples[i].At;
            if (!seen.Contains(at)) continue;
            // From 0 to 1. Neighbours are far apart in age, so that they don't come and go together.
            float age = (float)((now / RippleSeconds + i * .618f) % 1);
            float strength = MathF.Sin(age * MathF.PI);
            float size = .7f + i % 4 * .1f;
            float half = LongestHalf * (.45f + .55f * strength) * size;
            float x = at.X + ripples[i].Flow.X * (age - .5f), y = at.Y + ripples[i].Flow.Y * (age - .5f);
            line.Color = SKColors.White.WithAlpha((byte)(strength * MaxAlpha));
            pen.Canvas.DrawLine(x - half, y, x + half, y, line);
        }
    }

    protected override void OnDestroyed() => line.Dispose();
}
