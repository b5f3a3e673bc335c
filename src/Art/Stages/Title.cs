using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>The name of the game on the first picture: two brushed characters and the writer's seal.</summary>
static class Title
{
    static readonly SKColor Edge = Ink.Hex("#3A2A24");

    public static void Draw(SKCanvas g)
    {
        // The second character hangs a little lower, as handwriting does.
        Sign(g, "渠", 10, 152, 172);
        Sign(g, "陵", 180, 160, 164);
        g.At(386, 66, () =>
        {
            g.Shape("M-22 -44Q0 -47 22 -44L23 43Q0 46 -22 44Z", Ink.Cinnabar, 3.4f, 3);
            using (var rim = Brushwork.Pen(Ink.GoldHigh.Alpha(.75f), 1.6f)) g.DrawRect(-17.5f, -39.5f, 35, 79, rim);
            for (int i = 0; i < 3; i++) g.TextMid("人情账"[i].ToString(), 0, i * 25 - 25, 25, Ink.Hex("#FFEFD0"), Align.Centre, Fonts.Brush);
        }, turn: 3);
    }

    static void Sign(SKCanvas g, string sign, float x, float baseline, float size)
    {
        using var font = new SKFont(Fonts.Brush, size) { Subpixel = true };
        using (var shadow = Brushwork.Wash(Edge.Alpha(.5f)))
        {
            shadow.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4);
            g.DrawText(sign, x + 4, baseline + 7, SKTextAlign.Left, font, shadow);
        }
        using (var edge = Brushwork.Pen(Edge, 8)) g.DrawText(sign, x, baseline, SKTextAlign.Left, font, edge);
        // The light comes from below, from the rising sun.
        SKColor[] dawn = [Ink.Hex("#FFFDF6"), Ink.Hex("#FFF6E0"), Ink.Hex("#FFDFA8")];
        using var light = Brushwork.Blend(new(0, baseline - size * .8f, 0, baseline + size * .1f), dawn, [0, .55f, 1]);
        g.DrawText(sign, x, baseline, SKTextAlign.Left, font, light);
    }
}
