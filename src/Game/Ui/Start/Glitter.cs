using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Light on running water: strokes that grow, drift and go out again, wide ones near, fine ones far. It fills its rectangle.</summary>
public sealed class Glitter : Graphic
{
    const int Strokes = 220, Steps = 6, Corners = Strokes * Steps * 12;

    readonly record struct Stroke(float X, float Depth, float Half, float Start, float Seconds, float Drift);

    readonly Stroke[] strokes = new Stroke[Strokes];
    readonly SKPoint[] points = new SKPoint[Corners];
    readonly SKColor[] colours = new SKColor[Corners];
    int filled;

    /// <summary>Where sun or moon stands above the water, from the left. The strokes below it have the full colour.</summary>
    [Setting] public float Sun = 612;
    /// <summary>Of the strokes elsewhere.</summary>
    [Setting] public float Strength = .41f;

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
        filled = 0;
        for (int i = 0; i < Strokes; i++)
        {
            Stroke stroke = strokes[i];
            float life = (float)((Clock.SinceStart / stroke.Seconds + stroke.Start) % 1), shine = MathF.Sin(life * MathF.PI);
            // Every fourth one lies in the path that leads to the sun.
            float place = i % 4 == 0 ? Sun + (stroke.X - .5f) * (70 + stroke.Depth * 200) : stroke.X * size.X;
            float x = place + stroke.Drift * (life - .5f) * (20 + stroke.Depth * 60), y = 4 + stroke.Depth * (size.Y - 8);
            bool isSunlit = MathF.Abs(x - Sun) < 34 + stroke.Depth * 110;
            SKColor colour = (isSunlit ? Colour : SKColors.White).WithAlpha((byte)(shine * pen.Alpha * 255 * (isSunlit ? 1 : Strength)));
            Add(x, y, stroke.Half * (.5f + stroke.Depth * 2) * (.4f + .6f * shine), 1.3f + stroke.Depth * 2.6f, colour);
        }
        pen.Triangles(points, colours);
    }

    /// <summary>A lens, bent like the water it lies on, its upper and lower edge soft.</summary>
    void Add(float x, float y, float half, float high, SKColor colour)
    {
        SKColor clear = colour.WithAlpha(0);
        for (int step = 0; step < Steps; step++)
        {
            (SKPoint from, float fromHigh) = On(step / (float)Steps);
            (SKPoint to, float toHigh) = On((step + 1) / (float)Steps);
            for (int side = -1; side <= 1; side += 2)
            {
                SKPoint outer = new(from.X, from.Y + side * fromHigh), outerTo = new(to.X, to.Y + side * toHigh);
                Corner(from, colour); Corner(to, colour); Corner(outerTo, clear);
                Corner(from, colour); Corner(outerTo, clear); Corner(outer, clear);
            }
        }

        (SKPoint Middle, float High) On(float along)
        {
            float wide = MathF.Sin(along * MathF.PI);
            return (new(x + (along * 2 - 1) * half, y - wide * high), wide * high);
        }
    }

    void Corner(SKPoint point, SKColor colour)
    {
        points[filled] = point;
        colours[filled++] = colour;
    }
}
