using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Notes of debt, and the boards that they hang on.</summary>
static class Notes
{
    /// <summary>The boards that notes of debt are nailed to, 440 x 642.</summary>
    public static void Wall(SKCanvas g)
    {
        var r = new SKRect(4, 4, 436, 638);
        using (var wall = Controls.RoundPath(r, 12))
        {
            g.Shape(wall, Ink.Hex("#6E4A35"), 6, 0);
            g.Inside(wall, () =>
            {
                for (float x = r.Left; x < r.Right; x += 74)
                {
                    g.Line($"M{x} {r.Top}V{r.Bottom}", Ink.Hex("#4A3024"), 4);
                    g.Line($"M{x + 30} {r.Top + 40}q8 120 -4 240t8 300", Ink.Hex("#5C3C2B"), 2.4f);
                }
                g.Shade(r, .1f, .5f);
            });
        }
        using (var rim = Brushwork.Pen(Ink.GoldLow, 3)) g.DrawRoundRect(r, 12, 12, rim);
    }

    /// <summary>A note of debt, with room for a thing of the debtor in the middle and the name below it.</summary>
    public static void Debt(SKCanvas g)
    {
        g.At(220, 321, () =>
        {
            g.Fill("M-168 -258L176 -250L170 270L-160 262Z", Ink.Black.Alpha(.5f), 8);
            g.Shape("M-176 -268L168 -262Q174 -120 166 20T160 256L120 262L84 252L30 264L-170 258Q-180 60 -172 -60T-176 -268Z", Ink.Hex("#EBDDB8"), 4, 7);
            g.Line("M-176 -74Q0 -66 168 -78M-174 96Q-10 104 166 92M-6 -264Q2 0 -8 260", Ink.Hex("#CDB78C").Alpha(.8f), 2);
            g.Oval(0, -246, 9, 9, Ink.Hex("#4A4F54"), 3, 2);
            g.TextMid("欠条", 0, -198, 52, Ink.Hex("#4A4039"), Align.Centre, Fonts.Brush);
            g.Glow(0, -40, 130, SKColors.White.Alpha(.6f));
            g.Oval(112, 214, 27, 30, Ink.Hex("#C8453A").Alpha(.85f), 0, 0);
            foreach (float k in (float[])[12, 19]) g.Oval(112, 214, 27 - k, 30 - k, Ink.Hex("#EBDDB8").Alpha(.5f), 0, 0);
        }, turn: -1.6f);
    }
}
