using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Buffs shown on a fighter: shields, naps and stars. They loop while the buff lasts.</summary>
static class StateEffects
{
    /// <summary>A dome of thin glass, which hides nothing of the fighter.</summary>
    public static void Shield(SKCanvas g, float r, float t, SKColor c)
    {
        float breath = 1 + MathF.Sin(t * MathF.Tau) * .03f;
        using var dome = ((PathData)($"M{-r * breath} {r * .55f}"
            + $"C{-r * 1.05f * breath} {-r * .9f} {r * 1.05f * breath} {-r * .9f} {r * breath} {r * .55f}Q0 {r * .78f} {-r * breath} {r * .55f}Z")).ToPath();
        using (var rim = Brushwork.Pen(c.Dark(.3f).Alpha(.55f), r * .05f))
        {
            g.DrawPath(dome, rim);
            rim.Color = c.Light(.7f).Alpha(.9f);
            rim.StrokeWidth = r * .025f;
            g.DrawPath(dome, rim);
        }
        g.Brush($"M{-r * .78f} {r * .16f}Q{-r * .78f} {-r * .3f} {-r * .42f} {-r * .42f}", r * .09f, SKColors.White.Alpha(.75f), .5f, .1f);
        float shine = (t * 2 % 1 - .5f) * r * 2.4f;
        g.Inside(dome, () => g.Line($"M{shine - r * .2f} {r}L{shine + r * .4f} {-r}", SKColors.White.Alpha(.16f), r * .12f));
    }

    public static void Doze(SKCanvas g, float r, float t, SKColor c)
    {
        for (int i = 0; i < 3; i++)
        {
            float up = (t + i / 3f) % 1, a = MathF.Sin(up * MathF.PI);
            g.At(-r * .2f + up * r * .8f + MathF.Sin(up * 6) * r * .12f, r * .3f - up * r * 1.2f,
                () => g.Text("Z", 0, 0, r * (.46f + up * .42f), c.Light(.5f).Alpha(a), Align.Centre, Fonts.Bold, 6 * a),
                turn: -12 + up * 24);
        }
        float b = r * (.2f + .08f * MathF.Sin(t * MathF.Tau));
        g.Oval(-r * .45f, r * .35f, b, b, Ink.Hex("#CFE6EC").Alpha(.8f), 2.4f, 0);
        g.Dot(-r * .45f - b * .3f, r * .35f - b * .35f, b * .25f, b * .2f, SKColors.White);
    }

    public static void Daze(SKCanvas g, float r, float t, SKColor c)
    {
        for (int back = 0; back < 2; back++)
            for (int i = 0; i < 5; i++)
            {
                float angle = (t + i / 5f) * MathF.Tau;
                if (MathF.Sin(angle) > 0 == (back == 0)) continue;
                float x = MathF.Cos(angle) * r * .85f, y = MathF.Sin(angle) * r * .26f, s = r * (.2f + MathF.Sin(angle) * .05f);
                if (i == 2)   // one of the stars is a chick
                {
                    g.At(x, y, () =>
                    {
                        g.Oval(0, 0, 11, 9, Ink.Hex("#F7D04A"), 3, 2);
                        g.Oval(8, -8, 7, 6.5f, Ink.Hex("#F7D04A"), 3, 1);
                        g.Shape("M13 -9L20 -6L13 -4Z", Ink.Hex("#EE8A2E"), 2.2f, 0);
                        g.Dot(9, -9, 1.6f, 1.8f, Ink.Black);
                    }, r / 55);
                    continue;
                }
                var star = new SKPoint[10];
                for (int k = 0; k < 10; k++)
                {
                    float a = k / 10f * MathF.Tau - 1.57f, d = k % 2 == 0 ? s : s * .48f;
                    star[k] = new(x + MathF.Cos(a) * d, y + MathF.Sin(a) * d);
                }
                using var path = Brushwork.Polygon(star);
                g.Shape(path, c, 3, 2);
            }
    }
}
