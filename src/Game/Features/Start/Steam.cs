using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Draws steam that rises in its rectangle. It is soft, so a small picture that is enlarged shows all of it.</summary>
public sealed class Steam : Graphic
{
    /// <summary>Number of thin strands. A quarter as many wide and faint ones are added.</summary>
    [Setting] public int Strands = 6;
    /// <summary>Width of the thickest part of a strand, in pixels.</summary>
    [Setting] public float Width = 16;
    /// <summary>Pixels by which the wind bends the strands.</summary>
    [Setting] public float Lean;
    /// <summary>Opacity of the strands, from 0 to 1.</summary>
    [Setting] public float Strength = .5f;

    /// <summary>Opacity of each pixel in the row that is being painted, from 0 to 1.</summary>
    float[] thickness = [];
    /// <summary>Pixels of the picture, pinned because it reads them in place.</summary>
    uint[] pixels = [];
    SKSurface? picture;

    public Steam() => TakesTaps = false;

    protected override void Draw(Pen pen)
    {
        Vector2 size = pen.PlaceRect(Object);
        float pixel = Width / 7;
        float left = size.X * .16f - Math.Max(0, Lean) - Width * 3;
        float right = size.X * .84f - Math.Min(0, Lean) + Width * 3;
        int columns = 1 + (int)((right - left) / pixel);
        int rows = 1 + (int)(size.Y / pixel);
        if (thickness.Length != columns) thickness = new float[columns];
        if (picture == null || pixels.Length != columns * rows) Begin(columns, rows);
        picture!.Canvas.Clear();   // tells the picture that its pixels have changed

        int mists = (Strands + 3) / 4;
        for (int row = 0; row < rows; row++)
        {
            Array.Clear(thickness);
            float up = 1 - (row + .5f) / rows;
            for (int strand = 0; strand < Strands + mists; strand++) Add(strand, strand < mists, up, size.X, left, pixel);
            for (int i = 0; i < columns; i++) pixels[row * columns + i] = (uint)(thickness[i] * 255) * 0x01010101;
        }
        pen.Canvas.Translate(left, 0);
        pen.Canvas.Scale(pixel, size.Y / rows);
        picture.Draw(pen.Canvas, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), pen.Tint(Colour));
    }

    protected override void OnDestroyed() => picture?.Dispose();

    void Begin(int columns, int rows)
    {
        picture?.Dispose();
        pixels = GC.AllocateArray<uint>(columns * rows, pinned: true);
        picture = SKSurface.Create(new SKImageInfo(columns, rows), Marshal.UnsafeAddrOfPinnedArrayElement(pixels, 0), columns * sizeof(uint));
    }

    /// <summary>Adds a strand to the row that is being painted.</summary>
    /// <param name="isMist">True for a wide and faint strand.</param>
    /// <param name="up">Height of the row, from 0 at the bottom to 1 at the top.</param>
    /// <param name="room">Width of the rectangle, in pixels.</param>
    /// <param name="left">Left edge of the picture, in pixels from that of the rectangle.</param>
    /// <param name="pixel">Pixels of the screen for each pixel of the picture.</param>
    void Add(int strand, bool isMist, float up, float room, float left, float pixel)
    {
        float now = (float)Clock.SinceStart;
        float own = strand * 2.4f;   // lets each strand move in its own way
        float breath = .75f + .25f * MathF.Sin(now * .7f + own);
        float wave = up * 4.6f - now * (isMist ? .5f : .95f) + own * 1.7f;
        float middle = room / 2 + (own % 1 - .5f) * room * .34f * (1 - up) - Lean * MathF.Sin(up * 2.5f)
            + (MathF.Sin(wave) + .4f * MathF.Sin(wave * 2.1f + own)) * room * .24f * MathF.Pow(up, .7f);
        float half = Width * .5f * (isMist ? 2.4f + up * 5 : .15f + MathF.Sin(MathF.PI * MathF.Pow(up, .6f)));
        float full = Math.Min(1, up * 7) * MathF.Pow(1 - up, 1.3f) * breath * Strength * (isMist ? .5f : 1);

        // A strand thinner than a pixel is drawn fainter.
        float seen = Math.Max(half, pixel);
        full *= half / seen;
        float from = (middle - seen - left) / pixel;
        float to = (middle + seen - left) / pixel;
        for (int i = Math.Max(0, (int)from); i < Math.Min(thickness.Length, to); i++)
        {
            float aside = Math.Abs(i + .5f - (from + to) / 2) * pixel / seen;
            thickness[i] += (1 - thickness[i]) * full * Math.Clamp((1 - aside) / .7f, 0, 1);
        }
    }
}
