/*
 * Sets out a region of books drying in the sun and draws its landmarks. Things ties names to
 * drawing delegates, which run when they are handed a canvas. Rack, OpenBooks and Tower are built
 * up with the small Open drawing, and Parasol places a whole OpenBooks mat under its roof, so a
 * change to Open shows in four landmarks. Steps is shared with the snow and desert regions, which
 * pass their own stone colours.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>晒书坡: a hill in steps where thousands of books lie in the sun.</summary>
static class ShaiShuPo
{
    static readonly SKColor Bamboo = Ink.Hex("#C9A864"), Page = Ink.Hex("#F8F2E2");
    static readonly Buildings.Style Academy = new(Ink.Hex("#3F5F73"), Ink.Hex("#6E4A36"), Ink.White);
    /// <summary>
    /// Rack, OpenBooks and Tower pick a cover with % 4 and OpenVolume takes index 1, so the length
    /// and the modulus must change together.
    /// </summary>
    static readonly string[] Covers = ["#33536B", "#8C4A3A", "#6E7A4A", "#A8853F"];

    public static readonly Region Region = new(111006, "ShaiShuPo", "晒书坡",
        new("#A3A065", "#C3BA7A", "#DDD29A", "#EADCB6", "#2A3238", "#5E6E74"))
    {
        Wild = [(g, n) => Plants.Pine(g, n, Ink.Hex("#5E7F58")), (g, n) => Props.Rock(g, n, Ink.Hex("#B9B099"))],
        Density = .26f,
        Tufts = Ink.Hex("#B5A65E"),
        Light = Ink.Hex("#FFF6CE"),
        Shade = Ink.Hex("#7A7448"),
        Cliff = Ink.Hex("#C4B48C"),
        Sky = new("#8FC4D8", "#F6F0D2", "#7F9E8A"),
        Horizon = ["pine", "book-rack", "academy", "paper-flags", "pine"],
        Things = new()
        {
            ["book-rack"] = new(Rack),
            ["open-books"] = new(OpenBooks) { Flat = true, Common = true },
            ["paper-flags"] = new(Flags),
            ["parasol"] = new(Parasol) { Evening = [(0, -56, 110)] },
            ["book-tower"] = new(Tower),
            ["open-volume"] = new((g, _) => OpenVolume(g)) { Evening = [(-60, -40, 130), (60, -40, 130)] },
            ["pine"] = new((g, n) => Plants.Pine(g, n, Ink.Hex("#5E7F58"))) { Common = true },
            ["no-goats"] = new((g, _) => Props.Sign(g, "禁止山羊")),
            ["academy"] = new((g, _) =>
            {
                // The house comes first, since the name board and its gold letters lie on its
                // front.
                Buildings.House(g, 5, Academy, true);
                g.Shape("M-50 -92H50V-62H-50Z", Ink.Hex("#2E2622"), 3, 2);
                g.Text("晒书院", 0, -69, 26, Ink.GoldHigh, Align.Centre, Fonts.Brush);
            })
            { Evening = Buildings.Lights(5) },
            ["study"] = new((g, _) => Buildings.House(g, 2, Academy)) { Lamps = Buildings.Lights(2) },
            ["gate"] = new((g, _) => Buildings.Gate(g, Academy)) { Solid = false },
            ["steps"] = new((g, _) => Steps(g, Ink.Hex("#DACFB2"))) { Flat = true, Opens = true, Floor = Footing.Stone },
        },
    };

    /// <summary>Stairs for a ledge up to 90 high. Their upper edge is 106 above their foot.</summary>
    public static void Steps(SKCanvas g, SKColor stone)
    {
        g.Fill("M-62 -100H78V14H-62Z", Ink.Hex("#1E2A2E").Alpha(.34f), 8);
        for (int i = 0; i < 9; i++)
        {
            // Nine treads, 13 apart, run from -110 down to 7. The half-width grows from 58 to
            // 69.2, which makes the lower steps look nearer.
            float y = -110 + i * 13, w = 58 + i * 1.4f;
            g.Shape($"M{-w} {y}H{w}V{y + 13}H{-w}Z", i % 2 == 0 ? stone : stone.Dark(.07f), 2.6f, 0);
            g.Fill($"M{-w} {y + 9}H{w}v4H{-w}Z", stone.Dark(.36f));
        }
        foreach (int s in (int[])[-1, 1]) g.Shape($"M{s * 60} -116L{s * 74} 6h{s * 12}L{s * 72} -116Z", stone.Dark(.12f), 3, 3);
    }

    static void Open(SKCanvas g, float x, float y, float k, string cover) => g.At(x, y, () =>
    {
        // The pages go on after the cover and are 2 narrower on each side, so a rim of the cover
        // colour stays visible.
        g.Shape("M-19 3L-17 -9Q-8 -14 0 -9Q8 -14 17 -9L19 3Q9 -2 0 4Q-9 -2 -19 3Z", Ink.Hex(cover), 2.6f, 0);
        g.Fill("M-17 0L-15 -9Q-8 -13 0 -8Q8 -13 15 -9L17 0Q8 -4 0 1Q-8 -4 -17 0Z", Page);
        g.Line("M0 -8V1M-12 -7l8 -1M-12 -4l8 -1M5 -8l8 1M5 -5l8 1", Ink.Soft.Alpha(.75f), 1.3f);
    }, k);

    static void Rack(SKCanvas g, int seed)
    {
        Props.Shadow(g, 100, 15, 4, 2);
        foreach (float x in (float[])[-92, 0, 92]) g.Band($"M{x - 7} 6L{x + 5} -112", Bamboo, 6.4f);
        for (int shelf = 0; shelf < 3; shelf++)
        {
            float y = -16 - shelf * 34;
            g.Band($"M-104 {y + 5}H104", Bamboo.Light(.1f), 5);
            // A step of 3 under % 4 keeps neighbours different, and adding shelf shifts the row
            // above. With seed 0 the lowest shelf takes covers 0, 3, 2, 1, 0, 3 and the next one
            // 1, 0, 3, 2, 1, 0.
            for (int i = 0; i < 6; i++) Open(g, -80 + i * 32, y, .88f, Covers[(i * 3 + shelf + seed) % 4]);
        }
        g.Band("M-102 -110H102", Bamboo, 5);
    }

    static void OpenBooks(SKCanvas g, int seed)
    {
        g.Shape("M-62 -26H60L66 26H-68Z", Ink.Hex("#D8BE84"), 2.8f, 0);
        for (int i = 0; i < 8; i++) g.Line($"M{-60 + i * 16} -25l{-3 + i * .8f} 50", Ink.Hex("#B0935A"), 1.6f);
        // i % 4 is the column and i / 4, an integer division, the row: i = 5 lands at x -14, y 16.
        // The back row is drawn first, so the front one may overlap it.
        for (int i = 0; i < 8; i++) Open(g, -44 + i % 4 * 30, -8 + i / 4 * 24, .74f, Covers[(i + seed) % 4]);
    }

    /// <summary>A parasol of oiled paper over a mat with books.</summary>
    static void Parasol(SKCanvas g, int seed)
    {
        var paper = Ink.Hex(((string[])["#C8553D", "#4F86A0", "#D9A441", "#7FA07A"])[seed % 4]);
        Props.Shadow(g, 74, 20, 8, -4);
        g.At(0, -14, () => OpenBooks(g, seed));
        g.Band("M0 -8V-134", Bamboo, 6);
        // One parsed path serves as the roof's outline and as the bounds for its ribs, and is
        // released when the method ends. The roof follows the pole and hides its upper end.
        using var roof = ((PathData)("M-92 -92Q-66 -146 0 -152Q66 -146 92 -92Q78 -100 62 -88Q46 -97 31 -86Q15 -95 0 -85Q-15 -95 -31 -86"
            + "Q-46 -97 -62 -88Q-78 -100 -92 -92Z")).ToPath();
        g.Shape(roof, paper, 3.4f, 8);
        g.Inside(roof, () => g.Line("M0 -152L-62 -86M0 -152L-31 -84M0 -152V-84M0 -152L31 -84M0 -152L62 -86M-74 -112Q0 -130 74 -112", paper.Dark(.3f), 2));
        g.Oval(0, -154, 6, 5, Bamboo, 3, 1);
    }

    /// <summary>A tower of books with a ladder.</summary>
    static void Tower(SKCanvas g, int seed)
    {
        // Books returns the y on which the open book is then laid. The ladder has fixed
        // coordinates and would not follow a taller pile.
        float top = SpecialThings.Books(g, seed, 9, eaten: false);
        g.Band("M58 6L26 -112M82 4L50 -114", Bamboo, 5);
        g.Line("M55 -14H76M49 -36H70M43 -58H64M37 -80H58M31 -100H52", Bamboo.Dark(.3f), 4);
        Open(g, 2, top - 2, 1.5f, Covers[seed % 4]);
    }

    /// <summary>A huge open book.</summary>
    static void OpenVolume(SKCanvas g)
    {
        Props.Shadow(g, 176, 26, 8, 0);
        g.Shape("M-178 -4L-156 -118H156L178 -4Z", Ink.Hex(Covers[1]), 3.8f, 5);
        g.Shape("M-166 -12L-148 -120Q-76 -140 0 -116Q76 -140 148 -120L166 -12Q84 -34 0 -8Q-84 -34 -166 -12Z", Page, 3.2f, 5);
        g.Line("M0 -115V-10M-124 -112L-136 -32M-100 -116L-110 -35M-76 -118L-83 -36M-52 -117L-57 -34M126 -112L138 -32", Ink.Soft.Alpha(.55f), 2.4f);
        g.Sign("晒", 66, -44, 74, Ink.Black);
        g.Line("M-28 -119L-31 -24", Ink.Cinnabar, 7);
        foreach (int side in (int[])[-1, 1]) g.At(side * 158, -2, () => Props.Rock(g, side + 3, Ink.Hex("#B9B099")), .5f);
    }

    static void Flags(SKCanvas g, int seed)
    {
        foreach (float x in (float[])[-96, 96])
        {
            Props.Shadow(g, 10, 4, x);
            g.Band($"M{x} 4V-146", Bamboo, 6);
        }
        g.Line("M-96 -140Q0 -112 96 -140", Ink.Soft, 2.2f);
        for (int i = 0; i < 8; i++)
        {
            // 9216 is 96 squared, half the span between the poles. The flags therefore hang lowest
            // in the middle: the formula gives -137 at a pole, about -130 at x -80 and -115 at x
            // 0. With seed 0, sway runs 0, 5, 1, 6, 2, 7, 3, 8, so no two flags swing alike.
            float x = -80 + i * 23, y = -137 + 22 * (1 - x * x / 9216), sway = (i * 5 + seed) % 9;
            g.Shape($"M{x - 8} {y}h16q{sway - 2} 20 {sway - 6} 42l-16 2q{4 - sway} -22 0 -44Z", Page, 2.6f, 3);
            g.Line($"M{x - 2} {y + 8}l2 24M{x + 4} {y + 8}l1 20", Ink.Soft.Alpha(.7f), 1.7f);
        }
    }
}
