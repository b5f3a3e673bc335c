using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>The name of the game as it is written in the sky of the first picture.</summary>
static class Title
{
    public static void Draw(SKCanvas g)
    {
        g.Text("渠陵", 14, 155, 168, Ink.Hex("#2E2622"), face: Fonts.Brush);
        g.Text("渠陵", 10, 150, 168, Ink.Hex("#FFF8E8"), face: Fonts.Brush, outline: 7);
        g.At(376, 61, () =>
        {
            g.Shape("M-22 -44H22V44H-22Z", Ink.Cinnabar, 4, 3);
            for (int i = 0; i < 3; i++) g.TextMid("人情账"[i].ToString(), 0, i * 27 - 27, 27, Ink.GoldHigh, Align.Centre, Fonts.Brush);
        }, turn: 4);
    }
}
