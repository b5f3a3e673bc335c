/*
 * Layers a lake from back to front: hills, water over their feet, the island, ripples, lotus and
 * last the shading. Draw works in page coordinates and calls Island, which paints around its own
 * origin; Landing is a small picture apart that Stages registers beside the backdrop. Plants and
 * houses are looked up by name in the region of DaoYingHu.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>An island far out in a lake as still as a mirror, and the stages that fighters stand on.</summary>
static class MirrorLake
{
    public static void Draw(SKCanvas g)
    {
        Hills.Draw(g, new(0, 70, 1334, 420), Ink.Hex("#9DBCC8"), 41, 4, .16f, false, new("#8CC4DC", "#F2F4EC", "#8FB0BE"));
        // The gradient's rectangle ends at y 750, while DrawRect takes a height: 330 + 420 gives
        // the same lower edge.
        using (var water = Brushwork.Blend(new(0, 330, 0, 750),
            [Ink.Hex("#DCEDEC"), Ink.Hex("#9CCBD6"), Ink.Hex("#5E9AB0"), Ink.Hex("#3A6A84")], [0, .25f, .65f, 1]))
            g.DrawRect(0, 330, 1334, 420, water);
        g.At(667, 350, () => Island(g));
        var r = new Random(4);
        for (int i = 0; i < 90; i++)
        {
            // Ripples widen towards the viewer: the factor is 1.02 at y 376 and about 2.2 at y
            // 732.
            float y = 376 + i * 4, w = r.Between(12, 40) * (1 + (y - 370) / 300), x = r.Between(0, 1334);
            g.Brush($"M{x - w} {y}Q{x} {y - 3} {x + w} {y}", 2.6f, SKColors.White.Alpha(.34f), .2f, 0);
        }
        foreach (var (x, y) in ((float, float)[])[(60, 600), (262, 628), (1080, 634), (1290, 600), (500, 436), (850, 430)]) g.At(x, y, ()
            => DaoYingHu.Region.Thing("lotus").Draw(g, (int)x), .9f);
        g.Shade(new(0, 70, 1334, 250), .42f, 0);
        g.Shade(new(0, 610, 1334, 750), 0, .66f);
    }

    /// <summary>An island, with its shore at (0, 10).</summary>
    public static void Island(SKCanvas g)
    {
        g.Fill("M-420 10Q-380 -60 -250 -66Q-170 -130 -60 -124Q40 -160 130 -118Q260 -110 300 -58Q400 -50 430 10Q0 42 -420 10Z", Ink.Hex("#8FB49A"));
        g.Line("M-420 10Q0 42 430 10", Ink.Hex("#F2F0DC"), 7);
        foreach (var (name, x, y, s) in ((string, float, float, float)[])[("white-house", -147, -28, .62f), ("white-house", 163, -24, .6f),
            ("willow", -271, 0, .56f), ("willow", 277, 0, .56f), ("willow", 1, -10, .5f)])
            g.At(x, y, () => DaoYingHu.Region.Thing(name).Draw(g, (int)x + 667), s);
    }

    /// <summary>A landing stage; its guard stands at (0, 2).</summary>
    public static void Landing(SKCanvas g)
    {
        g.Dot(6, 26, 124, 30, Ink.Hex("#3E6478").Alpha(.4f));
        foreach (float x in (float[])[-84, -30, 30, 84]) g.Shape($"M{x - 6} 40V4h12V40Z", Ink.Hex("#6E4E38"), 3, 2);
        g.Shape("M-112 -14H112L128 18H-128Z", Ink.Hex("#B98F62"), 4, 0);
        // Joints fan out with the deck, whose front edge is 128 / 112, about 1.14 times, as wide
        // as its back.
        for (float x = -96; x < 112; x += 24) g.Line($"M{x} -13L{x * 1.14f} 17", Ink.Hex("#7A5638"), 2.6f);
        g.Shape("M-128 18H128V28H-128Z", Ink.Hex("#8E6542"), 3.4f, 2);
    }
}
