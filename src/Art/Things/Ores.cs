/*
 * Paints a rock with ore in it, chosen by a name that leads to two colours and a form. Draw works
 * from back to front: shadow, crystals, stone, then the ore that lies on top. That is why crystals
 * come before the stone and the other forms after it, while a vein is painted partly on the stone
 * and partly over its edge. The rock stands at y = 0, and y is negative upwards.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Ores that are dug out. A rock lies at every vein; the ore in it differs.</summary>
static class Ores
{
    /// <summary>
    /// Draw's switch has no default branch, so a value added here without code of its own gives a
    /// bare stone.
    /// </summary>
    enum Lode { Pebbles, Vein, Crystals, Lumps, Discs, Teeth }

    static readonly Dictionary<string, (string Rock, string Ore, Lode Lode)> Kinds = new()
    {
        ["矿脉"] = ("#8A8074", "#7FC0A8", Lode.Vein),   // for veins that aren't known yet
        ["河卵石"] = ("#8D9A94", "#B9C7BE", Lode.Pebbles),
        ["墨石"] = ("#6A6C74", "#2E3038", Lode.Crystals),
        ["铜矿"] = ("#8A7A6C", "#D98A4A", Lode.Vein),
        ["陶土"] = ("#9A7258", "#C98558", Lode.Lumps),
        ["锈铁"] = ("#77706C", "#B5532E", Lode.Vein),
        ["棋石"] = ("#8D8A80", "#E6DCC4", Lode.Discs),
        ["寒铁"] = ("#7C8A98", "#BFDDEB", Lode.Crystals),
        ["盐晶"] = ("#A89C90", "#FBF3EE", Lode.Crystals),
        ["镜砂"] = ("#C2A878", "#E8F2EA", Lode.Pebbles),
        ["牙石"] = ("#A88A80", "#F6E9C8", Lode.Teeth),
        ["金箔矿"] = ("#84786A", "#F0C24A", Lode.Vein),
        ["空白石"] = ("#C9C6BE", "#FFFFFF", Lode.Lumps),
    };

    public static IEnumerable<string> Names => Kinds.Keys;

    /// <summary>
    /// The name must be a key of Kinds, or the lookup throws KeyNotFoundException. The entry for
    /// unknown veins is no fallback here; it has to be asked for by its own name.
    /// </summary>
    public static void Draw(SKCanvas g, string name)
    {
        var (rockColor, oreColor, lode) = Kinds[name];
        SKColor rock = Ink.Hex(rockColor), ore = Ink.Hex(oreColor);
        Props.Shadow(g, 42, 10, 0, 0, .42f);
        if (lode == Lode.Crystals)
            foreach (var (x, h, lean) in ((float, float, float)[])[(-20, 44, -9), (20, 42, 10), (1, 62, 1)])
            {
                // The feet at y = -14 lie below the stone's upper edge, so the stone hides them.
                // The tip is at -h - 6, shifted by lean: (1, 62, 1) ends at (2, -68). That tall
                // crystal is last in the list and so stands in front.
                g.Shape($"M{x - 9} -14L{x - 8 + lean} {-h + 9}L{x + lean} {-h - 6}L{x + 9 + lean} {-h + 12}L{x + 10} -14Z", ore, 3.2f, 0);
                g.Fill($"M{x + 1} -14L{x + lean} {-h - 5}L{x + 8.5f + lean} {-h + 12}L{x + 9} -14Z", ore.Dark(.28f));
                g.Line($"M{x - 5} -18L{x - 5 + lean * .9f} {-h + 12}", SKColors.White.Alpha(.8f), 2);
            }
        using (var stone = ((PathData)"M-40 0L-36 -20L-20 -34L2 -30L18 -36L34 -22L41 0Q0 8 -40 0Z").ToPath())
        {
            g.Shape(stone, rock, 3.6f, 0);
            g.Inside(stone, () =>
            {
                // This dark face and the light one below share the edge from (-4, -20) to (18,
                // -38), which forms the ridge, so move it in both.
                g.Fill("M-4 -20L18 -38L44 -22V9H4Z", rock.Dark(.34f));
                g.Fill("M-38 -19L-20 -36L2 -32L18 -38L-4 -20L-22 -14Z", rock.Light(.4f));
                if (lode == Lode.Vein)
                {
                    // The same path twice, 13 wide in ink and then 9 wide in ore, leaves an ink
                    // rim of 2 on either side.
                    g.Line("M-42 -4L-24 -14L-10 -8L6 -20L20 -14L44 -28", Ink.Black, 13);
                    g.Line("M-42 -4L-24 -14L-10 -8L6 -20L20 -14L44 -28", ore, 9);
                    g.Line("M-40 -6L-24 -16L-11 -11L5 -22", ore.Light(.6f), 2.4f);
                }
            });
        }
        switch (lode)
        {
            case Lode.Vein:
                // These are painted after Inside has ended, so they can stick out over the stone's
                // outline.
                foreach (var (x, y, r) in ((float, float, float)[])[(-30, 1, 8), (24, 2, 9), (-2, -34, 8)]) Nugget(x, y, r);
                break;
            case Lode.Pebbles:
                foreach (var (x, y, r) in ((float, float, float)[])[(-22, -34, 11), (12, -38, 12), (-4, -46, 9), (-32, -2, 11), (30, 0, 13),
                    (4, 1, 10)])
                {
                    g.Oval(x, y, r, r * .74f, ore, 3.1f, 3);
                    g.Dot(x - r * .3f, y - r * .3f, r * .25f, r * .15f, SKColors.White.Alpha(.9f));
                }
                break;
            case Lode.Lumps:
                foreach (var (x, y, r) in ((float, float, float)[])[(-16, -38, 15), (14, -40, 17), (-26, -4, 13), (26, -4, 15)])
                    g.Shape($"M{x - r} {y + r * .5f}L{x - r * .9f} {y - r * .5f}L{x} {y - r * .8f}L{x + r * .9f} {y - r * .45f}"
                        + $"L{x + r} {y + r * .55f}Q{x} {y + r * .9f} {x - r} {y + r * .5f}Z", ore, 3.2f, 4);
                break;
            case Lode.Discs:
                foreach (var (x, y, word) in ((float, float, string)[])[(-16, -32, "车"), (15, -36, "炮"), (0, -8, "兵")])
                {
                    g.Oval(x, y + 3, 15, 13, ore.Dark(.3f), 3, 0);
                    g.Oval(x, y, 15, 13, ore, 3, 2);
                    g.Text(word, x, y + 6, 17, Ink.Cinnabar, Align.Centre, Fonts.Bold);
                }
                break;
            case Lode.Teeth:
                // One outline serves for all three, turned by half its x: -11, 10 and 0 degrees.
                // The largest comes last, in front.
                foreach (var (x, k) in ((float, float)[])[(-22, .9f), (20, 1), (0, 1.25f)])
                    g.At(x, -20, () => g.Shape("M-10 0C-14 -26 -10 -32 -4 -30Q0 -26 4 -30C11 -32 14 -24 10 0L6 5L0 -5L-6 5Z", ore, 3, 3), k, x * .5f);
                break;
        }

        void Nugget(float x, float y, float r)
        {
            g.Shape($"M{x - r} {y}L{x - r * .5f} {y - r}L{x + r * .6f} {y - r * .9f}L{x + r} {y}L{x} {y + r * .5f}Z", ore, 3, 2.5f);
            g.Dot(x - r * .2f, y - r * .5f, 2, 1.4f, SKColors.White);
        }
    }
}
