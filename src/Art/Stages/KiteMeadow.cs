/*
 * Paints a meadow in page coordinates, from the hills forward to the sheep, and separately a kite
 * around its own origin, which Stages registers as pictures of their own so that kites of several
 * colours can share one backdrop.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>A windy meadow, and the kites that hang over it.</summary>
static class KiteMeadow
{
    public static void Draw(SKCanvas g)
    {
        var land = Regions.ById("FengZhengDian");
        Hills.Draw(g, new(0, 70, 1334, 700), land.Sky.Hills, 15, 5, .3f, false, land.Sky);
        for (int i = 0; i < 5; i++) Atmosphere.Mist(g, 150 + i * 290, 150 + i % 3 * 70, 110, 46, .8f, SKColors.White);
        g.Shape("M-20 770V640Q300 590 640 640T1360 610V770Z", Ink.Hex("#9CC45A"), 4, 0);
        g.Fill("M-20 770V690Q300 640 700 690T1360 660V770Z", Ink.Hex("#83B04A"));
        // The remainder scatters the tufts without a random source: i * 37 % 90 gives 0, 37, 74,
        // 21 and so on, which keeps y between 664 and 753.
        for (int i = 0; i < 60; i++) g.At(i * 23, 664 + i * 37 % 90, () => Plants.Tuft(g, i, land.Tufts), 1.2f);
        g.At(1136, 700, () => land.Thing("sheep").Draw(g, 2), .9f);
        g.At(1016, 722, () => land.Thing("sheep").Draw(g, 5), .8f);
    }

    public static void Kite(SKCanvas g, SKColor c)
    {
        g.Band("M0 96Q-14 120 6 140T0 186", c.Light(.3f), 4);
        foreach (float t in (float[])[122, 150, 178])
            g.Shape($"M{t % 9 - 4} {t}l-15 -8v16ZM{t % 9 - 4} {t}l15 -8v16Z", c.Light(.4f), 2.6f, 0);
        g.Shape("M0 -104L92 -6L0 100L-92 -6Z", c, 5, 0);
        g.Fill("M0 -100L88 -6H0Z", c.Light(.35f));
        g.Fill("M-88 -6H0V96Z", c.Dark(.2f));
        g.Line("M0 -104V100M-92 -6H92", Ink.Hex("#6E4A35"), 4);
    }
}
