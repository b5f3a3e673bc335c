using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// The floor of a fight, seen from the front. It is drawn as from above and then laid down: (0, 0) lies between the two sides, x runs
/// from -1250 to 1250, y from -900 at the horizon to 770 at the lower edge. Its colours are quiet, so that fighters stand out.
/// </summary>
static class Arena
{
    /// <summary>Edges of the floor: y at the horizon and at the viewer, and x at the right side.</summary>
    const float Far = -900, Near = 772, Side = 1250;
    /// <summary>How much smaller things get with each pixel of distance.</summary>
    const float Shrink = .00049f;
    /// <summary>Y on the screen at which lines that run away from the viewer would meet.</summary>
    const float Vanishing = -268;
    const float Bottom = 750, Middle = 667;

    static readonly SKMatrix Lying = SKMatrix.Concat(new(1, -Middle * Shrink, Middle, 0, -Vanishing * Shrink, Bottom, 0, -Shrink, 1),
        SKMatrix.CreateTranslation(0, -Near));

    public static void Lay(SKCanvas g, Action draw)
    {
        g.Save();
        g.Concat(Lying);
        draw();
        g.Restore();
    }

    /// <summary>Boards that run away from the viewer.</summary>
    public static void Planks(SKCanvas g, SKColor c, int seed, float from = -Side, float to = Side, float wide = 104)
    {
        SKColor seam = c.Dark(.6f).Alpha(.42f), grain = c.Dark(.4f).Alpha(.16f), nail = c.Dark(.75f).Alpha(.45f);
        for (int i = (int)MathF.Floor(from / wide); i * wide < to; i++)
        {
            float left = MathF.Max(from, i * wide), right = MathF.Min(to, i * wide + wide), y = Far - Noise.Hash(i, 0, seed) * 400;
            for (int j = 0; y < Near; j++)
            {
                float end = y + 420 + Noise.Hash(i, j, seed + 1) * 380, a = Noise.Hash(i, j, seed + 2);
                g.Fill($"M{left} {y}H{right}V{end}H{left}Z", a > .5f ? c.Light((a - .5f) * .3f) : c.Dark((.5f - a) * .24f));
                g.Line($"M{left} {end}H{right}", seam, 5, false);
                g.Line($"M{left + wide * (.3f + a * .1f)} {y + 30}Q{left + wide * .5f} {(y + end) / 2} {left + wide * (.3f + a * .3f)} {end - 30}", grain, 5);
                if (right - left > wide * .7f)
                    foreach (float x in (float[])[left + 18, right - 18]) g.Dot(x, end - 22, 5, 7, nail);
                y = end;
            }
            g.Line($"M{left} {Far}V{Near}", seam, 5, false);
        }
    }

    /// <summary>Worn slabs: a few in another tone, some with moss in the joints.</summary>
    public static void Slabs(SKCanvas g, SKColor c, int seed, float from = -Side, float to = Side, float size = 170, SKColor? moss = null)
    {
        SKColor joint = c.Dark(.55f).Alpha(.42f), edge = c.Light(.7f).Alpha(.4f);
        for (int j = 0; Far + j * size < Near; j++)
        {
            float y = Far + j * size, x = from - Noise.Hash(j, 0, seed) * size;
            for (int i = 0; x < to; i++)
            {
                float a = Noise.Hash(i, j, seed + 1), left = MathF.Max(from, x), right = MathF.Min(to, x + size * (.8f + Noise.Hash(i, j, seed + 2) * .9f));
                if (right > left)
                {
                    g.Fill($"M{left} {y}H{right}V{y + size}H{left}Z", (a > .5f ? c.Light((a - .5f) * .36f) : c.Dark((.5f - a) * .28f)).Alpha(.8f));
                    g.Line($"M{left + 8} {y + size - 8}V{y + 8}H{right - 8}", edge, 4);
                    g.Line($"M{right} {y}V{y + size}H{left}", joint, 6);
                    if (moss is { } green && a > .72f) g.Line($"M{right} {y + size * a * .5f}V{y + size}H{right - size * a * .6f}", green.Alpha(.6f), 13);
                }
                x = right;
            }
        }
    }

    /// <summary>Tiles that stand on their corners, in two tones.</summary>
    public static void Tiles(SKCanvas g, SKColor one, SKColor other, float size = 150)
    {
        SKColor joint = one.Dark(.5f).Alpha(.34f);
        for (int j = (int)(Far / size) - 1; j * size < Near; j++)
            for (int i = (int)(-Side / size) - 1; i * size < Side; i++)
            {
                float x = (i + (j & 1) * .5f) * size, y = j * size;
                if ((i + j & 1) == 0) g.Fill($"M{x} {y}L{x + size * .5f} {y + size * .5f}L{x} {y + size}L{x - size * .5f} {y + size * .5f}Z", other);
                g.Line($"M{x - size * .5f} {y + size * .5f}L{x} {y}L{x + size * .5f} {y + size * .5f}L{x} {y + size}Z", joint, 4);
            }
    }

    public static void Ring(SKCanvas g, float r, SKColor c, float width)
    {
        using var pen = Brushwork.Pen(c, width);
        g.DrawCircle(0, 0, r, pen);
    }

    /// <summary>A flat thing of a region's map, stretched because maps are seen more from above.</summary>
    public static void Flat(SKCanvas g, Region region, string thing, float scale = 1.5f, float x = 0, float y = 0)
    {
        g.Save();
        g.Translate(x, y);
        g.Scale(scale, scale * 1.7f);
        using var worn = new SKPaint { Color = SKColors.White.Alpha(.66f) };
        g.SaveLayer(worn);
        region.Thing(thing).Draw(g, 1);
        g.Restore();
        g.Restore();
    }

    /// <summary>Small things scattered on the floor, fewer where fighters stand.</summary>
    public static void Strew(SKCanvas g, Prop draw, int seed, int count = 16, float scale = 1.3f)
    {
        var random = new Random(seed);
        for (int i = 0; i < count; i++)
        {
            float x = random.Between(-Side, Side), y = random.Between(-620, 640);
            if (x * x / 4 + y * y < 240 * 240) continue;
            g.Save();
            g.Translate(x, y);
            g.Scale(scale, scale * 1.7f);
            draw(g, random.Next(99));
            g.Restore();
        }
    }
}
