using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Pictures for the week against a boss: the pot in which the boss is cooked, and the board with its debts.</summary>
static class BossWeek
{
    static readonly string[] Strokes = ["M-24 -24H24", "M0 -24V26", "M0 2H22", "M-16 0V26", "M-28 26H28"];

    /// <summary>A pot as large as a ship, over a fire. The boss is drawn separately, behind its rim.</summary>
    public static void Pot(SKCanvas g)
    {
        var iron = Ink.Hex("#4A5054");
        foreach (int e in (int[])[-1, 1])
            g.Band($"M{204 + e * 160} 560Q{204 + e * 202} 552 {204 + e * 194} 590T{204 + e * 150} 602", iron, 13);
        g.Shape("M34 540Q30 664 116 690H292Q378 664 374 540Q204 590 34 540Z", iron, 5, 9);
        g.Shape("M26 534Q204 596 382 534L380 552Q204 614 28 552Z", iron.Light(.25f), 4, 2);
        g.Line("M70 606Q84 654 124 668", SKColors.White.Alpha(.3f), 6);
        for (int i = 0; i < 9; i++)
        {
            float x = 84 + i * 30, h = 30 + i * 37 % 28;
            g.Shape($"M{x - 17} 730Q{x - 20} {728 - h * .5f} {x} {728 - h}Q{x + 20} {728 - h * .5f} {x + 17} 730Z",
                Ink.Hex(i % 2 == 0 ? "#E8702E" : "#F0A83C"), 3, 3);
        }
        g.Shape("M40 748L52 722H360L372 748Z", Ink.Hex("#6E4A35"), 4, 4);
        Props.Steam(g, 92, 520, 90, .5f);
        Props.Steam(g, 322, 516, 80, .5f);
    }

    public static void Board(SKCanvas g)
    {
        var wood = Ink.Hex("#8A5E3E");
        foreach (float x in (float[])[62, 330]) g.Shape($"M{x - 9} 740V104h18V740Z", wood.Dark(.2f), 4, 3);
        g.Shape("M34 128L372 120L368 462L38 470Z", Ink.Hex("#3A3430"), 6, 0);
        g.Line("M34 128L372 120L368 462L38 470Z", wood, 11);
        g.At(204, 300, () => g.TextMid("它还欠着", 0, 0, 34, Ink.Hex("#F1E9D8").Alpha(.85f), Align.Centre, Fonts.Brush), turn: -2);
    }

    /// <summary>One to five strokes, which together make the character 正, as innkeepers count.</summary>
    public static void Tally(SKCanvas g, int strokes)
    {
        var chalk = new Random(5);
        for (int i = 0; i < strokes; i++) g.At(40, 40, () => g.Brush(Strokes[i], 7.5f, Ink.Hex("#F1E9D8"), .8f, .6f, chalk), 1.15f);
    }
}
