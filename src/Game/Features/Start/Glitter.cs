using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Draws light on running water.</summary>
public sealed class Glitter : Graphic
{
    const int Strokes = 220;

    /// <summary>A stroke of light, which appears and fades again and again.</summary>
    /// <param name="X">Place from left to right, from 0 to 1.</param>
    /// <param name="Depth">Place from the far shore to the near one, from 0 to 1. Near strokes are larger.</param>
    /// <param name="Half">Half the width, in pixels.</param>
    /// <param name="Start">Share of its time that has passed at the start, from 0 to 1.</param>
    /// <param name="Seconds">Seconds from one appearance to the next.</param>
    /// <param name="Drift">Way to the side, from -1 to 1.</param>
    readonly record struct Stroke(float X, float Depth, float Half, float Start, float Seconds, float Drift);

    readonly Stroke[] strokes = new Stroke[Strokes];
    /// <summary>Stroke away from the sun; null before the first frame.</summary>
    SKImage? white;
    /// <summary>Stroke below the sun; null before the first frame.</summary>
    SKImage? sunlit;

    /// <summary>Pixels from the left to the sun or moon. Strokes below it have the full colour.</summary>
    [Setting] public float Sun = 612;
    /// <summary>Opacity of the other strokes, from 0 to 1.</summary>
    [Setting] public float Strength = .41f;

    public Glitter()
    {
        TakesTaps = false;
        // A fixed seed, so that the game's own random numbers stay the same.
        var random = new Random(9);
        for (int i = 0; i < Strokes; i++)
            strokes[i] = new(random.NextSingle(), MathF.Pow(random.NextSingle(), 1.6f), 16 + random.NextSingle() * 44,
                random.NextSingle(), 3 + random.NextSingle() * 5, random.NextSingle() * 2 - 1);
    }

    protected override void Draw(Pen pen)
    {
        Vector2 size = pen.PlaceRect(Object);
        white ??= Lens(SKColors.White);
        sunlit ??= Lens(Colour);
        for (int i = 0; i < Strokes; i++)
        {
            Stroke stroke = strokes[i];
            float life = (float)((Clock.SinceStart / stroke.Seconds + stroke.Start) % 1);
            float shine = MathF.Sin(life * MathF.PI);
            // Every fourth stroke lies below the sun.
            float place = i % 4 == 0 ? Sun + (stroke.X - .5f) * (70 + stroke.Depth * 200) : stroke.X * size.X;
            float x = place + stroke.Drift * (life - .5f) * (20 + stroke.Depth * 60);
            float y = 4 + stroke.Depth * (size.Y - 8);
            bool isSunlit = MathF.Abs(x - Sun) < 34 + stroke.Depth * 110;
            float halfWidth = stroke.Half * (.5f + stroke.Depth * 2) * (.4f + .6f * shine);
            float halfHeight = 1.3f + stroke.Depth * 2.6f;
            SKRect area = new(x - halfWidth, y - 2 * halfHeight, x + halfWidth, y);
            SKPaint paint = pen.Paint(SKColors.White.WithAlpha((byte)(shine * 255 * (isSunlit ? 1 : Strength))));
            pen.Canvas.DrawImage(isSunlit ? sunlit : white, area, new SKSamplingOptions(SKFilterMode.Linear), paint);
        }
    }

    /// <summary>Paints the shape of a stroke.</summary>
    static SKImage Lens(SKColor colour)
    {
        const int Width = 48, Height = 8;
        using var pixels = new SKBitmap(Width, Height);
        for (int x = 0; x < Width; x++)
        {
            float high = Height / 2f * MathF.Sin((x + .5f) / Width * MathF.PI);
            for (int y = 0; y < Height; y++)
            {
                float aside = Math.Abs((Height - y - .5f) / high - 1);
                pixels.SetPixel(x, y, colour.WithAlpha((byte)(255 * Math.Clamp(1.3f * (1 - aside), 0, 1))));
            }
        }
        return SKImage.FromBitmap(pixels);
    }

    protected override void OnDestroyed()
    {
        white?.Dispose();
        sunlit?.Dispose();
    }
}
