using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Steam that curls up from the lower edge of its rectangle and is gone at the upper one.</summary>
public sealed class Steam : Graphic
{
    const int Steps = 36;
    /// <summary>Across a strand: clear, full, full, clear.</summary>
    const int Across = 4;

    [Setting] public int Strands = 6;
    /// <summary>The thickest part of a strand. Behind them drifts mist, much wider and fainter.</summary>
    [Setting] public float Width = 16;
    /// <summary>How far it leaves the straight way up: the breeze under the eaves.</summary>
    [Setting] public float Lean;
    [Setting] public float Strength = .5f;

    SKPoint[] points = [];
    SKColor[] colours = [];
    ushort[] corners = [];

    public Steam() => TakesTaps = false;

    protected override void Draw(Pen pen)
    {
        Vector2 size = pen.PlaceRect(Object);
        int mists = (Strands + 3) / 4, count = Strands + mists;
        if (points.Length != count * Steps * Across) Prepare(count);
        int at = 0;
        for (int strand = 0; strand < count; strand++)
        {
            bool isMist = strand < mists;
            float own = strand * 2.4f, breath = .75f + .25f * MathF.Sin((float)Clock.SinceStart * .7f + own);
            for (int step = 0; step < Steps; step++)
            {
                float up = step / (Steps - 1f), wave = up * 4.6f - (float)Clock.SinceStart * (isMist ? .5f : .95f) + own * 1.7f;
                float middle = size.X / 2 + (own % 1 - .5f) * size.X * .34f * (1 - up) - Lean * MathF.Sin(up * 2.5f)
                    + (MathF.Sin(wave) + .4f * MathF.Sin(wave * 2.1f + own)) * size.X * .24f * MathF.Pow(up, .7f);
                float body = MathF.Sin(MathF.PI * MathF.Pow(up, .6f));
                float half = Width * .5f * (isMist ? 2.4f + up * 5 : .15f + body);
                float fade = Math.Min(1, up * 7) * MathF.Pow(1 - up, 1.3f) * breath * Strength * (isMist ? .5f : 1);
                SKColor full = Colour.WithAlpha((byte)(255 * Math.Clamp(fade * pen.Alpha, 0, 1)));
                float y = size.Y * (1 - up);
                for (int side = 0; side < Across; side++, at++)
                {
                    bool isEdge = side is 0 or Across - 1;
                    points[at] = new(middle + half * (side switch { 0 => -1, 1 => -.3f, 2 => .3f, _ => 1 }), y);
                    colours[at] = isEdge ? Colour.WithAlpha(0) : full;
                }
            }
        }
        pen.Triangles(points, colours, corners);
    }

    void Prepare(int count)
    {
        points = new SKPoint[count * Steps * Across];
        colours = new SKColor[points.Length];
        List<ushort> all = [];
        for (int strand = 0; strand < count; strand++)
            for (int step = 0; step < Steps - 1; step++)
                for (int side = 0; side < Across - 1; side++)
                {
                    int a = (strand * Steps + step) * Across + side, b = a + Across;
                    foreach (int corner in (int[])[a, b, b + 1, a, b + 1, a + 1]) all.Add((ushort)corner);
                }
        corners = [.. all];
    }
}
