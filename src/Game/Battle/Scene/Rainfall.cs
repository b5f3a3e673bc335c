using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Draws rain and snow on the screen.</summary>
sealed class Rainfall : IDisposable
{
    const int Drops = 130, Rings = 34, Sizes = 3, Flakes = 40;
    const float Fall = 1500, Slant = .16f, Splashes = .5f, Drift = 26, Sinking = 46;
    static readonly SKColor Water = new(0xE4, 0xF0, 0xF8);

    readonly SKPaint line = new() { Style = SKPaintStyle.Stroke, IsAntialias = true };
    readonly SKPoint[] drops = new SKPoint[Drops * 2], flakes = new SKPoint[Flakes];

    /// <summary>Draws falling drops.</summary>
    /// <param name="now">Seconds since the map opened.</param>
    /// <param name="land">The map's corner on the screen, in pixels.</param>
    public void DrawDrops(SKCanvas canvas, float now, float much, Vector2 land)
    {
        (float wide, float high, float scale) = (Screen.Pixels.X, Screen.Pixels.Y, Screen.Scale);
        for (int i = 0; i < Drops; i++)
        {
            float near = .6f + i % 5 * .12f, length = 46 * near * scale,
                y = Within(now * Fall * near * scale + i * 0.618f * high + land.Y, high + length) - length;
            float x = Within(i * .7548f * wide - y * Slant + land.X, wide);
            (drops[2 * i], drops[2 * i + 1]) = (new(x, y), new(x - length * Slant, y + length));
        }
        (line.StrokeWidth, line.StrokeCap, line.Color) = (1.5f * scale, SKStrokeCap.Butt, Water.WithAlpha((byte)(much * 150)));
        canvas.DrawPoints(SKPointMode.Lines, drops, line);
    }

    /// <summary>Draws rings where drops hit the ground.</summary>
    /// <param name="horizon">Share of the screen's height above the ground.</param>
    public void DrawRings(SKCanvas canvas, float now, float much, Vector2 land, float horizon = 0)
    {
        (float wide, float high, float scale) = (Screen.Pixels.X, Screen.Pixels.Y, Screen.Scale);
        line.StrokeWidth = 1.5f * scale;
        for (int i = 0; i < Rings * much; i++)
        {
            float life = now / Splashes + i * .618f, age = life % 1;
            int turn = (int)life * 31 + i * 17;
            float x = Within(turn * .7548f % 1 * wide + land.X, wide), y = Within(turn * .5698f % 1 * high + land.Y, high), size = (3 + 9 * age) * scale;
            if (y < horizon * high) continue;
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
                flakes[i] = new(Within(own * .7548f * wide + (sway - now * Drift * size * .5f) * scale, wide),
                    Within(own * .618f * high + now * Sinking * (.6f + size * .3f) * scale, high));
            }
            (line.StrokeWidth, line.StrokeCap) = ((1.6f + size * 1.5f) * scale, SKStrokeCap.Round);
            line.Color = SKColors.White.WithAlpha((byte)(130 + size * 30));
            canvas.DrawPoints(SKPointMode.Points, flakes, line);
        }
    }

    static float Within(float at, float length) => (at % length + length) % length;

    public void Dispose() => line.Dispose();
}
