using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Draws rain and snow on the screen.</summary>
sealed class Rainfall : IDisposable
{
    const int Drops = 130, Rings = 34;
    /// <summary>Number of snowflakes of each size.</summary>
    const int Flakes = 40;
    const int Sizes = 3;
    /// <summary>Pixels by which drops fall in a second. All pixels here are those of the design.</summary>
    const float DropSpeed = 1500;
    /// <summary>Pixels to the side for each pixel of a drop's fall.</summary>
    const float Slant = .16f;
    const float RingSeconds = .5f;
    /// <summary>Pixels by which snowflakes of the middle size drift to the side in a second.</summary>
    const float Drift = 26;
    /// <summary>Pixels by which snowflakes sink in a second. Larger ones sink faster, smaller ones more slowly.</summary>
    const float Sinking = 46;
    /// <summary>Whole multiples of these numbers, without the part before the point, are spread evenly from 0 to 1.</summary>
    const float SpreadX = .7548f, SpreadY = .5698f, Spread = .618f;
    static readonly SKColor Water = new(0xE4, 0xF0, 0xF8);

    readonly SKPaint line = new() { Style = SKPaintStyle.Stroke, IsAntialias = true };
    readonly SKPoint[] drops = new SKPoint[Drops * 2], flakes = new SKPoint[Flakes];

    /// <summary>Draws falling drops.</summary>
    /// <param name="now">Seconds since the map opened.</param>
    /// <param name="strength">From 0 to 1.</param>
    /// <param name="land">The map's corner on the screen, in pixels.</param>
    public void DrawDrops(SKCanvas canvas, float now, float strength, Vector2 land)
    {
        (float wide, float high, float scale) = (Screen.Pixels.X, Screen.Pixels.Y, Screen.Scale);
        for (int i = 0; i < Drops; i++)
        {
            float near = .6f + i % 5 * .12f, length = 46 * near * scale;   // near drops are longer and fall faster
            float y = Within(now * DropSpeed * near * scale + i * Spread * high + land.Y, high + length) - length;
            float x = Within(i * SpreadX * wide - y * Slant + land.X, wide);
            drops[2 * i] = new(x, y);
            drops[2 * i + 1] = new(x - length * Slant, y + length);
        }
        (line.StrokeWidth, line.StrokeCap, line.Color) = (1.5f * scale, SKStrokeCap.Butt, Water.WithAlpha((byte)(strength * 150)));
        canvas.DrawPoints(SKPointMode.Lines, drops, line);
    }

    /// <summary>Draws rings where drops hit the ground.</summary>
    /// <param name="horizon">Share of the screen's height above the ground.</param>
    public void DrawRings(SKCanvas canvas, float now, float strength, Vector2 land, float horizon = 0)
    {
        (float wide, float high, float scale) = (Screen.Pixels.X, Screen.Pixels.Y, Screen.Scale);
        line.StrokeWidth = 1.5f * scale;
        for (int i = 0; i < Rings * strength; i++)
        {
            float life = now / RingSeconds + i * Spread, age = life % 1;
            int place = (int)life * 31 + i * 17;   // another one for each ring and each time
            float x = Within(place * SpreadX % 1 * wide + land.X, wide);
            float y = Within(place * SpreadY % 1 * high + land.Y, high);
            if (y < horizon * high) continue;
            float size = (3 + 9 * age) * scale;
            line.Color = Water.WithAlpha((byte)((1 - age) * 190));
            canvas.DrawOval(x, y, size, size * .45f, line);
        }
    }

    public void DrawSnow(SKCanvas canvas, float now)
    {
        (float wide, float high, float scale) = (Screen.Pixels.X, Screen.Pixels.Y, Screen.Scale);
        for (int size = 1; size <= Sizes; size++)
        {
            for (int i = 0; i < Flakes; i++)
            {
                float sway = MathF.Sin(now * .7f + i * 1.9f) * 14, own = i + size * .37f;
                flakes[i] = new(Within(own * SpreadX * wide + (sway - now * Drift * size * .5f) * scale, wide),
                    Within(own * Spread * high + now * Sinking * (.6f + size * .3f) * scale, high));
            }
            (line.StrokeWidth, line.StrokeCap) = ((1.6f + size * 1.5f) * scale, SKStrokeCap.Round);
            line.Color = SKColors.White.WithAlpha((byte)(130 + size * 30));
            canvas.DrawPoints(SKPointMode.Points, flakes, line);
        }
    }

    /// <summary>Brings back to the other edge what has left the screen.</summary>
    static float Within(float at, float length) => (at % length + length) % length;

    public void Dispose() => line.Dispose();
}
