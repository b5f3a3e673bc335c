using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Light that lies over pictures.</summary>
static class Weather
{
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
