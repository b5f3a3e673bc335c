using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Signs of rank, each readable by its shape as well as by its colour.</summary>
static class Marks
{
    static readonly SKColor[] Metals = [Ink.Hex("#F2BF4B"), Ink.Hex("#C98BE0"), Ink.Hex("#F0603F")];

    /// <summary>Star of a hero. The colour changes after every five stars.</summary>
    public static void Star(SKCanvas g, int tier)
    {
        var p = new SKPoint[10];
        for (int i = 0; i < 10; i++)
        {
            float a = i * MathF.PI / 5 - MathF.PI / 2, d = i % 2 == 0 ? 21 : 10;
            p[i] = new(24 + MathF.Cos(a) * d, 25.5f + MathF.Sin(a) * d);
        }
        using var star = Brushwork.Polygon(p);
        g.Shape(star, Metals[tier], 6, 3.4f);
        g.Dot(18, 19, 3, 2, SKColors.White.Alpha(.75f));
    }

    /// <summary>Polished stud that equipment has in place of stars.</summary>
    public static void Stud(SKCanvas g, int tier)
    {
        var c = Metals[tier];
        g.Shape("M24 4L31 17L44 24L31 31L24 44L17 31L4 24L17 17Z", Ink.GoldLow.Light(.1f), 5, 0);
        g.Shape("M24 11L36 24L24 37L12 24Z", c, 3, 0);
        g.Fill("M24 11L36 24H24Z", c.Light(.35f));
        g.Fill("M24 11L12 24H24Z", c.Light(.7f));
        g.Fill("M24 37L36 24H24Z", c.Dark(.35f));
    }

    /// <summary>A name written downwards on a hanging cloth.</summary>
    public static void Banner(SKCanvas g, string name, SKColor c)
    {
        g.Shape("M8 10H60V142L34 129L8 142Z", c, 4.4f, 4);
        g.Line("M14 16V131L34 121L54 131V16", Ink.GoldHigh.Alpha(.7f), 1.8f);
        g.Shape("M4 6H64V14H4Z", Ink.Gold, 4, 2);
        for (int i = 0; i < name.Length; i++)
            g.TextMid(name[i].ToString(), 34, 45 + i * 47, 42, Ink.White, Align.Centre, Fonts.Brush, 3.4f);
    }

    /// <summary>Plate with a word for the quality of a martial art.</summary>
    public static void Plate(SKCanvas g, string word, int quality)
    {
        var c = Ink.QualityArea[quality];
        g.Shape("M16 4H116L128 22L116 40H16L4 22Z", c.Dark(.5f), 5, 0);
        g.Line("M18 8H114L123 22L114 36H18L9 22Z", quality > 4 ? Ink.GoldHigh : c.Light(.35f), 2);
        g.TextMid(word, 66, 22, 23, Ink.Quality[quality].Light(.45f), Align.Centre, Fonts.Bold, 3);
    }

    /// <summary>Dots for the lines that a jade carries, at most three.</summary>
    public static void Pips(SKCanvas g, int count)
    {
        for (int i = 0; i < count; i++)
            g.At(36 + (i - (count - 1) / 2f) * 22, 16, () =>
            {
                g.Shape("M0 -11L9.5 0L0 11L-9.5 0Z", Ink.Hex("#8FE0B8"), 4, 2.4f);
                g.Dot(-2.4f, -4, 1.8f, 1.6f, SKColors.White);
            });
    }
}
