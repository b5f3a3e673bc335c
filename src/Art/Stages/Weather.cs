using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Clouds and rays that lie over pictures.</summary>
static class Weather
{
    /// <summary>Lies on every place of the large map that the story hasn't reached.</summary>
    public static void Cloud(SKCanvas g)
    {
        var white = Ink.Hex("#F4EEDF");
        g.Fill("M-92 34Q-112 4 -74 -8Q-70 -48 -30 -42Q-6 -74 32 -52Q72 -56 74 -16Q114 -4 92 34Q0 56 -92 34Z", Ink.Hex("#5E5A50").Alpha(.4f), 9);
        using (var cloud = ((PathData)"M-88 30Q-108 2 -70 -10Q-66 -48 -28 -42Q-4 -72 32 -52Q70 -54 70 -16Q110 -4 88 30Q0 46 -88 30Z").ToPath())
        {
            using var puff = Brushwork.Wash(white.Alpha(.84f));
            g.DrawPath(cloud, puff);
            using var edge = Brushwork.Pen(Ink.Hex("#A89A80").Alpha(.8f), 2.2f);
            g.DrawPath(cloud, edge);
        }
        g.Line("M-58 8Q-40 -12 -22 4M18 -22Q38 -36 50 -14M34 18Q52 4 66 16", Ink.Hex("#C8BCA2"), 3);
        g.Icon("padlock", 0, -6, 40, Ink.Hex("#C9A15A"));
    }

    /// <summary>Behind a prize in the middle of the screen.</summary>
    public static void Rays(SKCanvas g, float x, float y)
    {
        for (int i = 0; i < 18; i++)
        {
            float a = i / 18f * MathF.Tau, b = a + .13f;
            g.Fill($"M{x} {y}L{x + MathF.Cos(a) * 760} {y + MathF.Sin(a) * 760}L{x + MathF.Cos(b) * 760} {y + MathF.Sin(b) * 760}Z",
                Ink.GoldHigh.Alpha(.1f), 3);
        }
        g.Glow(x, y, 460, Ink.Hex("#FFC64A").Alpha(.5f));
    }
}
