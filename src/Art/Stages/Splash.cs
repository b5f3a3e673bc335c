using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>What somebody appears on who is about to do something great: a slash across the screen, with the air rushing by.</summary>
static class Splash
{
    public const int Width = 1800, Height = 500;

    /// <summary>The name of a skill stands on a smaller one, at the edge of the screen.</summary>
    public static void Strip(SKCanvas g)
    {
        using var cloth = Brushwork.Blend(new(0, 0, 300, 0), [Ink.Cinnabar.Dark(.25f).Alpha(.95f), Ink.Cinnabar.Dark(.35f).Alpha(0)], [.5f, 1], true);
        g.DrawRoundRect(new SKRect(0, 3, 300, 51), 12, 12, cloth);
    }

    public static void Draw(SKCanvas g)
    {
        const string Cloth = "M0 118L1800 0V382L0 500Z";
        using SKPath cloth = ((PathData)Cloth).ToPath();
        g.Fill(Cloth, Ink.Hex("#7A2A22"));
        g.Inside(cloth, () =>
        {
            var air = new Random(5);
            for (int i = 0; i < 34; i++)
            {
                float y = air.Between(0, 500), x = air.Between(-200, 1300), far = air.Between(300, 800);
                g.Brush($"M{x} {y + far * .066f}L{x + far} {y}", air.Between(3, 14), Ink.Hex("#F0A050").Alpha(.3f), 0, 0);
            }
            g.Glow(500, 260, 340, Ink.Hex("#FFB43C").Alpha(.8f));
        });
        g.Line("M0 118L1800 0M0 500L1800 382", Ink.GoldHigh, 6);
    }
}
