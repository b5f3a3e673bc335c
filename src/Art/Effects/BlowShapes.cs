/*
 * Draws the slashes, flying pieces, impact stars and tools from which the blow classes build their
 * pictures. Callers pass their own clock as t, often shifted so that it starts out negative; Cut,
 * Scatter and Burst then draw nothing, so a blow can call them before their moment has come.
 * Nothing is kept between calls.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Cuts, stars and pieces that several blows share.</summary>
static class BlowShapes
{
    public static readonly SKColor Cream = Ink.Hex("#FFF3C8");

    /// <summary>A bright edge that runs along a line and is gone.</summary>
    public static void Cut(SKCanvas g, PathData line, float t, float width, SKColor c)
    {
        // The tail sets off at t = .34 and is within .04 of the head by about .78, where the cut
        // ends.
        float head = Math.Clamp(.35f + t * 4, 0, 1), tail = Math.Clamp(t * 2.2f - .75f, 0, 1);
        if (t < 0 || head - tail < .04f) return;
        using SKPath whole = line.ToPath();
        using var measure = new SKPathMeasure(whole);
        using var part = new SKPathBuilder();
        measure.GetSegment(measure.Length * tail, measure.Length * head, part, true);
        using SKPath cut = part.Detach();
        g.Brush(cut, width * 1.33f, Ink.Black, .15f, .02f);
        g.Brush(cut, width, c, .12f, .01f);
        g.Brush(cut, width * .44f, SKColors.White, .1f, 0);
    }

    /// <summary>Pieces that fly off between two directions, turn and fall.</summary>
    public static void Scatter(SKCanvas g, float t, int count, float far, Action<int> piece, float from = -180, float to = 0, float x = 0, float y = 0)
    {
        if (t <= 0) return;
        for (int i = 0; i < count; i++)
        {
            int k = i;
            // Each piece takes the middle of its own slice of the angle, and i * 7 % 3 gives three
            // distances so that neighbours don't form a ring.
            float angle = (from + (to - from) * (i + .5f) / count) * MathF.PI / 180, d = far * (.25f + MathF.Sqrt(t) * (.6f + i * 7 % 3 * .2f));
            g.At(x + MathF.Cos(angle) * d, y + MathF.Sin(angle) * d + t * t * 60, () => piece(k), 1, i * 47 + t * 300);
        }
    }

    public static void Burst(SKCanvas g, float x, float y, float size, float t, SKColor c, int points = 9)
    {
        // The hole in the star reaches full size at about .615, just before this limit.
        if (t is < 0 or > .62f) return;
        float grown = size * MathF.Sqrt(MathF.Min(1, .45f + t * 3));
        g.At(x, y, () =>
        {
            using SKPath star = EffectShapes.Star(grown, t * 2.6f - .6f, points), core = EffectShapes.Star(grown * .58f, t * 2.6f - .4f, points);
            g.Shape(star, c, 4, 0);
            g.Shape(core, Cream, 0, 0);
        });
    }

    /// <summary>Draws a tool at the size of a blow.</summary>
    public static void Thing(SKCanvas g, Action<Pencil> draw, float x, float y, float scale = 1, float turn = 0) =>
        g.At(x, y, () => draw(new(g, 3.4f / scale, turn)), scale, turn);
}
