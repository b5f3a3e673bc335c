using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// Small things on the floors of closed places, where nothing grows. They are flat and pale, so that people and things stand out.
/// </summary>
static class Litter
{
    static readonly SKColor Paper = Ink.Hex("#F4EAD2"), Moss = Ink.Hex("#6E8E5E"), Wet = Ink.Hex("#4E7A80");

    /// <summary>A still puddle with a bit of light in it.</summary>
    static void Puddle(SKCanvas g, SKColor water)
    {
        g.Fill("M-44 2Q-46 -10 -18 -11Q6 -18 30 -9Q50 -6 44 5Q30 14 4 11Q-30 15 -44 2Z", water.Alpha(.55f));
        g.Line("M-26 -3Q-12 -8 4 -7M12 4h18", SKColors.White.Alpha(.7f), 2.6f);
    }

    static void Leaf(SKCanvas g, float x, float y, float turn, SKColor c) => g.At(x, y, () =>
    {
        g.Shape("M-11 0Q0 -9 12 0Q0 8 -11 0Z", c, 2, 2);
        g.Line("M-9 0H9", c.Dark(.4f), 1.6f);
    }, 1, turn);

    /// <summary>Moss, puddles and lost things, for places under the bridge.</summary>
    public static void Bridge(SKCanvas g, int seed)
    {
        switch (seed % 5)
        {
            case 0: Puddle(g, Wet); break;
            case 1 or 2:
                foreach (var (x, y, r) in ((float, float, float)[])[(-20, 3, 15), (2, -3, 20), (24, 4, 13)]) g.Dot(x, y, r, r * .42f, Moss.Alpha(.75f));
                g.Line("M-18 0l-4 -9M-12 0l2 -11M6 -4l-2 -11M12 -3l5 -9", Moss.Dark(.2f), 2.6f);
                break;
            case 3:
                g.Shape("M-17 3Q-19 -8 -4 -7L8 -5Q20 -4 18 4Q0 9 -17 3Z", Ink.Hex("#8A4A3A"), 2.6f, 2);
                g.Oval(-6, -3, 8, 3.4f, Ink.Hex("#E8D8B8"), 2, 0);
                break;
            default:
                foreach (var (x, y) in ((float, float)[])[(-16, 3), (2, -5), (17, 4)])
                {
                    g.Oval(x, y, 7, 5, Ink.Hex("#C89A50"), 2.2f, 1.5f);
                    g.Fill($"M{x - 2} {y - 1.6f}h4v3.2h-4Z", Ink.Black);
                }
                break;
        }
    }

    /// <summary>Light that has come down through water, shells, and weed.</summary>
    public static void Lakebed(SKCanvas g, int seed)
    {
        switch (seed % 5)
        {
            case 0 or 3 or 4:
                g.Line("M-62 4Q-44 -12 -22 -3T20 -4T62 3M-22 -3Q-14 12 8 12T40 18M20 -4Q26 -16 46 -18", SKColors.White.Alpha(.34f), 4);
                break;
            case 1:
                g.Shape("M-15 6Q-18 -10 0 -13Q18 -10 15 6Q0 11 -15 6Z", Ink.Hex("#F2D8BE"), 2.6f, 3);
                g.Line("M0 7V-11M-8 6L-7 -9M8 6L7 -9", Ink.Hex("#C09070"), 1.8f);
                g.Oval(27, 5, 6, 4.4f, Ink.Hex("#E8E4DA"), 2, 1);
                break;
            default:
                foreach (float x in (float[])[-14, -3, 9])
                    g.Brush($"M{x} 5q-9 -13 0 -22t3 -19", 6, Ink.Hex("#5E9078"), .3f, .1f);
                break;
        }
    }

    /// <summary>Candle ends, and slips with good intentions.</summary>
    public static void Temple(SKCanvas g, int seed)
    {
        if (seed % 2 == 0)
        {
            g.Oval(0, 3, 17, 6, Ink.Hex("#D8CEC0"), 2.2f, 1);
            g.Shape("M-6 3V-15H6V3Z", Ink.Hex("#F0E4D0"), 2.4f, 2);
            g.Line("M0 -15v-6", Ink.Black, 2.4f);
            g.Oval(25, 6, 9, 4, Ink.Hex("#D8CEC0"), 2, 1);
            return;
        }
        g.At(0, 0, () =>
        {
            g.Shape("M-25 -12H25V12H-25Z", Paper, 2.4f, 1);
            g.Text(seed % 3 == 0 ? "明天" : "一定", 0, 8, 21, Ink.Soft, Align.Centre, Fonts.Brush);
        }, 1, seed * 7 % 40 - 20);
    }

    /// <summary>Grains, straw, and footprints of mice.</summary>
    public static void Barn(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        if (seed % 3 == 0)
        {
            for (int i = 0; i < 5; i++)
                foreach (var (x, y) in ((float, float)[])[(0, 0), (-3.4f, -4), (0, -5.4f), (3.4f, -4)])
                    g.Dot(-40 + i * 20 + x, i % 2 * 11 - 4 + y, 2, 1.8f, Ink.Hex("#5E4230").Alpha(.7f));
            return;
        }
        for (int i = 0; i < 12; i++)
        {
            float x = r.Between(-36, 36), y = r.Between(-12, 12);
            if (seed % 2 == 0) g.Line($"M{x} {y}l{r.Between(-17, 17)} {r.Between(-6, 6)}", Ink.Hex("#E0C070"), 2.8f);
            else g.Dot(x, y, 3.6f, 2.2f, Ink.Hex("#FBF2DC"));
        }
    }

    /// <summary>Fallen leaves.</summary>
    public static void Leaves(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        for (int i = 0; i < 4 + seed % 4; i++)
            Leaf(g, r.Between(-44, 44), r.Between(-16, 16), r.Between(-70, 70), Ink.Hex(i % 2 == 0 ? "#7EA070" : "#B8C890"));
    }

    /// <summary>Puddles and wet footprints.</summary>
    public static void Quay(SKCanvas g, int seed)
    {
        if (seed % 5 is 0 or 2) Puddle(g, Ink.Hex("#7E8E9A"));
        else if (seed % 5 == 1) for (int i = 0; i < 4; i++) g.Dot(i % 2 * 13 - 6, 24 - i * 17, 5, 8, Ink.Hex("#5E6870").Alpha(.5f));
        else Leaf(g, 0, 0, seed * 13, Ink.Hex("#9AA4A0"));
    }

    /// <summary>Melon seeds and tickets.</summary>
    public static void Theatre(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        for (int i = 0; i < 7; i++) g.Shape($"M{r.Between(-36, 36)} {r.Between(-12, 12)}q5 -6 11 0q-5 4 -11 0Z", Ink.Hex("#4A4048"), 1.8f, 0);
        if (seed % 2 == 0)
            g.At(4, 0, () =>
            {
                g.Shape("M-19 -9H19V9H-19Z", Ink.Hex("#E8B0A0"), 2.4f, 1);
                g.Line("M9 -8V8M-13 -2H3M-13 4H0", Ink.Soft, 2);
            }, 1, seed * 11 % 50 - 25);
    }

    /// <summary>Loose sheets of paper.</summary>
    public static void Sheets(SKCanvas g, int seed) => g.At(0, 0, () =>
    {
        g.Shape("M-17 -13L15 -15L18 12L-14 14Z", Paper, 2.4f, 1.5f);
        g.Line("M-10 -6L10 -7M-9 0L11 -1M-8 6L4 5", Ink.Soft.Alpha(.7f), 2);
        if (seed % 2 == 0) g.Shape("M20 4L40 -4L47 11L27 18Z", Paper.Dark(.06f), 2.2f, 1.5f);
    }, 1, seed * 17 % 60 - 30);

    /// <summary>Crumbs, sesame, and sweet wrappers.</summary>
    public static void Sweets(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        if (seed % 2 == 0)
        {
            var wrap = Ink.Hex(((string[])["#D85A4A", "#5E9AB8", "#E0A83C"])[seed % 3]);
            g.Shape("M-9 -6L-24 -11L-21 0L-24 10L-9 6H9L24 11L21 0L24 -10L9 -6Z", wrap, 2.6f, 2);
            g.Line("M-3 -5V5M4 -5V5", Ink.White, 2.2f);
            return;
        }
        for (int i = 0; i < 11; i++) g.Dot(r.Between(-34, 34), r.Between(-12, 12), 3.2f, 2.2f, Ink.Hex(i % 3 == 0 ? "#4A3A34" : "#F4E2BC"));
        g.Shape("M-8 2Q-9 -8 2 -9Q12 -7 10 3Q0 7 -8 2Z", Ink.Hex("#F6E8C8"), 2.4f, 2);
    }

    /// <summary>Feathers from a pillow.</summary>
    public static void Feathers(SKCanvas g, int seed)
    {
        for (int i = 0; i < 1 + seed % 3; i++) g.At(i * 27 - 24, i * 13 % 17 - 6, () =>
        {
            g.Shape("M-19 1Q-8 -10 16 -6Q22 -2 14 3Q-4 9 -19 1Z", Ink.White, 2.2f, 2);
            g.Line("M-25 3Q-6 0 14 -2", Ink.Soft.Alpha(.6f), 1.8f);
        }, .9f, (seed * 23 + i * 47) % 120 - 60);
    }

    /// <summary>Melon seeds and cups.</summary>
    public static void Cups(SKCanvas g, int seed)
    {
        if (seed % 2 == 1)
        {
            Theatre(g, 3);
            return;
        }
        g.Dot(16, 5, 20, 6, Ink.Hex("#5A4680").Alpha(.5f));
        g.Shape("M-14 -8L9 -11Q14 0 10 10L-14 7Q-18 0 -14 -8Z", Ink.Hex("#E8E0D0"), 2.6f, 3);
        g.Oval(10, 0, 5, 10, Ink.Hex("#8A6A7A"), 2.4f, 0);
    }
}
