using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Light on running water: strokes that grow, drift and go out again, wide ones near, fine ones far. It fills its rectangle.</summary>
public sealed class Glitter : Graphic
{
    const int Strokes = 220, Steps = 5, Corners = Strokes * Steps * 6;
    static readonly SKColor sunlit = new(0xFF, 0xF6, 0xD4), sky = SKColors.White;

    readonly record struct Stroke(float X, float Depth, float Half, float Start, float Seconds, float Drift);

    readonly Stroke[] strokes = new Stroke[Strokes];
    readonly SKPoint[] points = new SKPoint[Corners];
    readonly SKColor[] colours = new SKColor[Corners];

    /// <summary>Where the sun stands above the water, from the left: its strokes are golden.</summary>
    [Setting] public float Sun = 612;

    public Glitter()
    {
        TakesTaps = false;
        // The same water every time, and not a number taken from the game's own chance.
        var random = new Random(9);
        for (int i = 0; i < Strokes; i++)
            strokes[i] = new(random.NextSingle(), MathF.Pow(random.NextSingle(), 1.6f), 16 + random.NextSingle() * 44,
                random.NextSingle(), 3 + random.NextSingle() * 5, random.NextSingle() * 2 - 1);
    }

    protected override void Draw(Pen pen)
    {
        Vector2 size = pen.PlaceRect(Object);
        int at = 0;
        for (int i = 0; i < Strokes; i++)
        {
            Stroke stroke = strokes[i];
            float life = (float)((Clock.SinceStart / stroke.Seconds + stroke.Start) % 1), shine = MathF.Sin(life * MathF.PI);
            float half = stroke.Half * (.5f + stroke.Depth * 2) * (.4f + .6f * shine), high = 1.4f + stroke.Depth * 4;
            // Every fourth one lies in the path that leads to the sun.
            float place = i % 4 == 0 ? Sun + (stroke.X - .5f) * (70 + stroke.Depth * 200) : stroke.X * size.X;
            float x = place + stroke.Drift * (life - .5f) * (20 + stroke.Depth * 60), y = 4 + stroke.Depth * (size.Y - 8);
            bool isSunlit = MathF.Abs(x - Sun) < 34 + stroke.Depth * 110;
            SKColor colour = (isSunlit ? sunlit : sky).WithAlpha((byte)(shine * pen.Alpha * (isSunlit ? 240 : 105)));
            for (int step = 0; step < Steps; step++)
            {
                (float from, float to) = (step / (float)Steps, (step + 1) / (float)Steps);
                (SKPoint a, SKPoint b, SKPoint c, SKPoint d) = (Edge(from, -1), Edge(to, -1), Edge(to, 1), Edge(from, 1));
                (points[at], points[at + 1], points[at + 2], points[at + 3], points[at + 4], points[at + 5]) = (a, b, c, a, c, d);
                colours.AsSpan(at, 6).Fill(colour);
                at += 6;
            }

            // A lens, bent a little like the water it lies on.
            SKPoint Edge(float along, int side)
            {
                float wide = MathF.Sin(along * MathF.PI);
                return new(x + (along * 2 - 1) * half, y - wide * high + side * wide * high * .5f);
            }
        }
        pen.Canvas.DrawVertices(SKVertexMode.Triangles, points, colours, pen.Paint(SKColors.White));
    }
}
