using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Strokes, stars and flames that several effects share.</summary>
static class EffectShapes
{
    public static void Glow(SKCanvas g, float r, SKColor c) => g.Glow(0, 0, r, c);

    /// <summary>A bright stroke with a dark edge, because light alone is lost over sand and snow.</summary>
    public static void Bright(SKCanvas g, SKPath line, float width, SKColor light, SKColor c)
    {
        g.Brush(line, width * 1.2f + 2.4f, c.Dark(.55f).WithAlpha(light.Alpha), .1f, .03f);
        g.Brush(line, width, light, .1f, .03f);
    }

    /// <summary>A star with long and short points by turns. Hollow is how much of its middle is cut out, from 0 to 1.</summary>
    public static SKPath Star(float r, float hollow, int points = 11)
    {
        var path = Points(r, 0);
        if (hollow > 0)
        {
            using var hole = Points(r * MathF.Min(1, hollow), .3f);
            path.Op(hole, SKPathOp.Difference, path);
        }
        return path;

        SKPath Points(float size, float turn) => Brushwork.Polygon([.. Enumerable.Range(0, points * 2).Select(i =>
        {
            float angle = i * MathF.PI / points + turn, d = size * (i % 4) switch { 0 => 1, 2 => .78f, _ => .52f };
            return new SKPoint(MathF.Cos(angle) * d, MathF.Sin(angle) * d);
        })]);
    }

    /// <summary>Small flames that leave the ring, rise and burn out. `behind` draws those behind the fighter, which come first.</summary>
    public static void Wisps(SKCanvas g, float r, float t, float a, SKColor c, bool behind, float high = 1)
    {
        const int Count = 12;
        for (int i = 0; i < Count; i++)
        {
            float angle = i * MathF.Tau / Count + .2f, life = (t + i * .38f) % 1, depth = MathF.Sin(angle);
            if (depth < 0 != behind) continue;
            float size = high * r / 62 * (.95f - life * .55f) * (1 + depth * .2f), sway = MathF.Sin(life * 9 + i) * 7;
            g.At(MathF.Cos(angle) * r * .86f, depth * r * .27f - life * r * 1.25f * high, () =>
            {
                g.Shape($"M0 8C-13 4 -9 -10 {sway * .4f} -16Q{sway * .3f} -24 {sway} -34Q{sway + 9} -20 8 -12C14 -2 9 7 0 8Z",
                    c.Alpha(a * (1 - life) * 3), 2.2f, 0);
                g.Fill("M0 4C-6 1 -4 -7 1 -12C7 -5 6 2 0 4Z", SKColors.White.Alpha(a * (1 - life) * 2));
            }, size);
        }
    }
}
