using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>A stone terrace above the clouds, where people meditate.</summary>
static class CloudTerrace
{
    public static void Draw(SKCanvas g)
    {
        Hills.Draw(g, new(0, 70, 1334, 560), Ink.Hex("#6E86A0"), 23, 5, .2f, false, new("#5E7A9A", "#F2D8B8", "#5E7A94"),
            behind: () => g.Dot(700, 170, 44, 44, Ink.Hex("#FFF6E0")));
        g.Glow(700, 170, 150, Ink.Hex("#FFF4D0").Alpha(.7f));
        for (int i = 0; i < 5; i++) Atmosphere.Mist(g, 80 + i * 270, 440 + i % 2 * 36, 260, 90, .75f, Ink.Hex("#F8EBDC"));
        g.At(36, 560, () => Plants.Pine(g, 3, Ink.Hex("#4E6E5A")), 1.7f);
        g.Shape("M-20 760V520Q200 486 460 494T900 510L1350 540V760Z", Ink.Hex("#8E8A84"), 5, 8);
        g.Line("M-10 600Q440 560 1350 610M-10 680Q440 640 1350 700M150 500L90 760M420 494L410 760M690 500L740 760M900 512L1010 760", Ink.Hex("#6E6A66"), 3);
        g.Shade(new(0, 560, 1334, 750), 0, .5f);
    }

    public static void Cushion(SKCanvas g)
    {
        g.At(0, 12, () => Props.Shadow(g, 98, 24));
        g.Shape("M-88 0Q-92 28 0 30T88 0Z", Ink.Hex("#9A6A3E"), 4, 4);
        g.Oval(0, 0, 88, 22, Ink.Hex("#D8AE6E"), 4, 0);
        foreach (float k in (float[])[.72f, .46f, .2f])
        {
            using var coil = Brushwork.Pen(Ink.Hex("#A87A44"), 2.6f);
            g.DrawOval(0, 0, 88 * k, 22 * k, coil);
        }
    }

    /// <summary>An incense stick in its pot. The page cuts the stick shorter while it burns.</summary>
    public static void Incense(SKCanvas g)
    {
        g.Line("M0 -10V-92", Ink.Hex("#A8503A"), 4);
        g.Shape("M-17 -12Q-15 8 0 8T17 -12Z", Ink.Hex("#7FA695"), 3.4f, 2);
    }
}
