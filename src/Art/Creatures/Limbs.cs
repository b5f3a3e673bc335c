using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Shapes that all kinds of bodies share: necks, legs, tails and eyes.</summary>
static class Limbs
{
    /// <summary>A line as a body: its width changes evenly from one end to the other, and both ends are round.</summary>
    public static SKPath Taper(PathData line, float from, float to)
    {
        using var path = line.ToPath();
        using var measure = new SKPathMeasure(path);
        int n = Math.Max(4, (int)(measure.Length / 5));
        var edge = new SKPoint[2 * n + 2];
        SKPoint p = default, first = default;
        for (int i = 0; i <= n; i++)
        {
            float t = i / (float)n, half = (from + (to - from) * t) / 2;
            measure.GetPositionAndTangent(t * measure.Length, out p, out var dir);
            if (i == 0) first = p;
            edge[i] = new(p.X - dir.Y * half, p.Y + dir.X * half);
            edge[2 * n + 1 - i] = new(p.X + dir.Y * half, p.Y - dir.X * half);
        }
        return Join(Brushwork.Polygon(edge), Brushwork.OvalPath(first.X, first.Y, from / 2, from / 2),
            Brushwork.OvalPath(p.X, p.Y, to / 2, to / 2));
    }

    /// <summary>
    /// Joins parts under one outline, so that no line crosses a joint. Disposes all parts but the first, which it returns.
    /// </summary>
    public static SKPath Join(params SKPath[] parts)
    {
        var whole = parts[0];
        foreach (var part in parts[1..])
        {
            whole.Op(part, SKPathOp.Union, whole);
            part.Dispose();
        }
        return whole;
    }

    public static void Limb(this SKCanvas g, PathData line, float from, float to, SKColor c, float shade = 2.5f)
    {
        using var limb = Taper(line, from, to);
        g.Shape(limb, c, 3.4f, shade);
    }

    /// <summary>
    /// True while a picture is painted that will be shown mirrored: lettering on it is then drawn mirrored, to be readable.
    /// </summary>
    [ThreadStatic] public static bool WillBeMirrored;

    /// <summary>Centred lettering on a body. It turns back when the canvas is mirrored, so that it stays readable.</summary>
    public static void Sign(this SKCanvas g, string text, float x, float y, float size, SKColor c, SKTypeface? face = null,
        float outline = 0)
    {
        var m = g.TotalMatrix;
        bool mirrored = m.ScaleX * m.ScaleY < m.SkewX * m.SkewY != WillBeMirrored;
        g.At(x, y, () => g.Text(text, 0, 0, size, c, Align.Centre, face ?? Fonts.Brush, outline), mirror: mirrored);
    }

    /// <summary>
    /// One eye, in a mood. Side -1 and 1 slant the brows of a pair towards each other; a lid in that colour closes half of the eye.
    /// </summary>
    public static void Eye(this SKCanvas g, float x, float y, float r, Mood mood, int side = 1, bool white = true, SKColor? lid = null)
    {
        float w = MathF.Max(2.2f, r * .55f);
        switch (mood)
        {
            case Mood.Hurt:
                g.Line($"M{x - side * r} {y - r * .8f}L{x + side * r * .8f} {y}L{x - side * r} {y + r * .8f}", Ink.Black, w);
                return;
            case Mood.Happy:
                g.Line($"M{x - r} {y + r * .4f}Q{x} {y - r * 1.5f} {x + r} {y + r * .4f}", Ink.Black, w);
                return;
        }
        if (white)
        {
            g.Oval(x, y, r, r * 1.1f, SKColors.White, 2.4f, 0);
            g.Dot(x + r * .3f, y + r * .08f, r * .5f, r * .62f, Ink.Black);
        }
        else g.Dot(x, y, r * .8f, r, Ink.Black);
        g.Dot(x + r * (white ? .14f : -.2f), y - r * .36f, r * .24f, r * .26f, SKColors.White);
        if (mood == Mood.Angry)
            g.Line($"M{x - r * 1.3f} {y - r * (side > 0 ? 1.5f : .7f)}L{x + r * 1.3f} {y - r * (side > 0 ? .7f : 1.5f)}", Ink.Black, w * 1.25f);
        else if (lid is { } half)
        {
            g.Fill($"M{x - r * 1.15f} {y + r * .1f}C{x - r * 1.1f} {y - r * 1.6f} {x + r * 1.1f} {y - r * 1.6f} {x + r * 1.15f} {y + r * .1f}Z", half);
            g.Line($"M{x - r * 1.3f} {y}H{x + r * 1.3f}", Ink.Black, w);
        }
    }
}
