/*
 * Sets out one region as data and draws its landmarks. The static Region field holds colours,
 * plants and a Things table that ties names to drawing delegates; a landmark is drawn when its
 * delegate gets a canvas. The drawing methods keep no state between calls: y is near 0 at the foot
 * and negative upwards, and variety comes from the seed. Later shapes cover earlier ones, so the
 * order of calls inside a method is part of the picture.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>棋盘田: two villages on a chessboard, each waiting for the other's move.</summary>
static class QiPanTian
{
    /// <summary>
    /// The two villages share one house shape and differ in these styles alone. Scarecrow repeats
    /// the first colour of each as a literal, so a change here has to be made there too.
    /// </summary>
    static readonly Buildings.Style Red = new(Ink.Hex("#B4503C"), Ink.Hex("#8A3A2E"), Ink.Hex("#F2E2C4")),
        Black = new(Ink.Hex("#4A4E54"), Ink.Hex("#3E3A3C"), Ink.Hex("#E4E0D4"));

    /// <summary>
    /// The names in Horizon are also keys of Things, so a renamed landmark must change in both
    /// places.
    /// </summary>
    public static readonly Region Region = new(111020, "QiPanTian", "棋盘田",
        new("#7A9448", "#A0B45A", "#C4CF78", "#E2D09E", "#4A7E86", "#9CCBC0"))
    {
        Wild = [(g, n) => Plants.Blossom(g, n, Ink.Hex("#F2E6EA")), (g, n) => Plants.Broadleaf(g, n, Ink.Hex("#86A84E"))],
        Density = .2f,
        Tufts = Ink.Hex("#98AE50"),
        Cliff = Ink.Hex("#A8966A"),
        Light = Ink.Hex("#FFF6C0"),
        Shade = Ink.Hex("#3E5E4E"),
        Sky = new("#8CC8E4", "#F6F4D4", "#6F9A7A"),
        Far = Skyline.Downs,
        Horizon = ["red-house", "chessman-red", "chessman-black", "chessman-black", "black-house"],
        Things = new()
        {
            ["chessman-red"] = new((g, n) => Chessman(g, (string[])["帅", "车", "马", "炮", "兵"], n, Ink.Hex("#B23A2B"))) { Evening = [(0, -96, 120)] },
            ["chessman-black"] = new((g, n) => Chessman(g, (string[])["将", "车", "马", "炮", "卒"], n, Ink.Hex("#2A2A2E"))) { Evening = [(0, -96, 120)] },
            ["river-stone"] = new((g, _) => RiverStone(g)),
            ["stone-table"] = new((g, _) => StoneTable(g)),
            ["whose-move"] = new((g, _) => WhoseMove(g)),
            ["fallen-piece"] = new((g, _) => FallenPiece(g)),
            ["scarecrow"] = new(Scarecrow),
            ["red-house"] = new((g, _) => Buildings.House(g, 2, Red)) { Lamps = Buildings.Lights(2) },
            ["black-house"] = new((g, _) => Buildings.House(g, 2, Black)) { Lamps = Buildings.Lights(2) },
        },
    };

    /// <summary>A round chess piece of stone, three men high, with its character on the front.</summary>
    static void Chessman(SKCanvas g, string[] words, int seed, SKColor ink)
    {
        var stone = Ink.Hex("#D4CCB4");
        Props.Shadow(g, 92, 20, 10, 0, .44f);
        g.Shape("M-76 -6Q-82 -120 -70 -202Q0 -232 70 -202Q82 -120 76 -6Q0 22 -76 -6Z", stone, 4, 12);
        g.Oval(0, -204, 70, 21, stone.Light(.45f), 3.4f, 0);
        g.Line("M-74 -24Q0 4 74 -24M-72 -182Q0 -156 72 -182", stone.Dark(.4f), 3);
        g.Oval(0, -96, 54, 56, stone.Light(.3f), 3.6f, 0);
        using (var ring = Brushwork.Pen(ink, 4.4f)) g.DrawOval(0, -96, 46, 48, ring);
        // The seed picks the word, so words needs five entries and the seed must not be negative:
        // 7 % 5 gives index 2, but -1 % 5 is -1 in C# and would throw.
        g.Text(words[seed % 5], 0, -68, 78, ink, Align.Centre, Fonts.Brush);
        g.Fill("M-74 -8Q-70 -40 -50 -20Q-36 -34 -24 2Q-50 2 -74 -8Z", Ink.Hex("#8FA85A"));
        g.Brush("M40 -200q10 16 2 34q10 8 6 26", 4, stone.Dark(.55f), .7f, 0);
    }

    static void RiverStone(SKCanvas g)
    {
        var stone = Ink.Hex("#C9C2AC");
        Props.Shadow(g, 48, 12, 5, 2, .42f);
        g.Shape("M-44 6V-8H44V6Z", stone.Dark(.14f), 3, 2);
        g.Shape("M-32 -8L-36 -128Q0 -152 36 -128L32 -8Z", stone, 3.6f, 6);
        g.Text("河", 0, -84, 42, Ink.Hex("#4A7E86"), Align.Centre, Fonts.Brush);
        g.Text("界", 0, -38, 42, Ink.Hex("#4A7E86"), Align.Centre, Fonts.Brush);
        g.Fill("M-34 -8Q-30 -32 -16 -18Q-8 -26 -2 -8Z", Ink.Hex("#8FA85A"));
    }

    static void StoneTable(SKCanvas g)
    {
        var stone = Ink.Hex("#CFC7AE");
        Props.Shadow(g, 98, 17, 4, 2);
        foreach (float x in (float[])[-80, 80])
        {
            g.Shape($"M{x - 17} 4V-22h34V4Z", stone.Dark(.1f), 3, 3);
            g.Oval(x, -22, 18, 7, stone.Light(.3f), 2.8f, 0);
        }
        g.Shape("M-15 4V-34h30V4Z", stone.Dark(.14f), 3, 3);
        g.Shape("M-54 -34L-44 -62H44L54 -34V-27H-54Z", stone.Light(.2f), 3.4f, 0);
        // Five lines fan out with the table top, which is 88 wide at the back and 108 in front.
        // For i = 0 the line runs from x -38 to -43, for i = 2 it stays at 0, and for i = 4 it
        // runs from 38 to 43.
        for (int i = 0; i < 5; i++) g.Line($"M{-38 + i * 19} -60l{-5 + i * 2.5f} 25", Ink.Soft.Alpha(.7f), 1.8f);
        g.Line("M-46 -53H46M-50 -44H50", Ink.Soft.Alpha(.7f), 1.8f);
        foreach (var (x, y, c) in ((float, float, string)[])[(-28, -52, "#B23A2B"), (-6, -44, "#2A2A2E"), (14, -54, "#B23A2B"),
            (32, -45, "#2A2A2E")]) g.Oval(x, y, 7, 4.6f, Ink.Hex(c), 2, 1);
    }

    /// <summary>A notice that asks whose move it is.</summary>
    static void WhoseMove(SKCanvas g)
    {
        var wood = Ink.Hex("#9A6E48");
        Props.Shadow(g, 78, 11);
        // Posts come first, so that the board hides them above -38 and the roof covers their tops
        // at -132.
        foreach (float x in (float[])[-62, 62]) g.Shape($"M{x - 5} 4V-132h10V4Z", wood.Dark(.2f), 3, 1.5f);
        g.Shape("M-76 -38V-116H76V-38Z", wood.Light(.3f), 3.4f, 3);
        g.Shape("M-88 -112L-74 -136H74L88 -112Z", Ink.Hex("#5A6A5A"), 3.2f, 3);
        g.Text("今年轮到", 0, -84, 26, Ink.Black, Align.Centre, Fonts.Bold);
        g.Line("M-40 -52H40", Ink.Soft, 3);
        g.Text("？", 0, -52, 25, Ink.Cinnabar, Align.Centre, Fonts.Bold);
    }

    static void FallenPiece(SKCanvas g)
    {
        var stone = Ink.Hex("#C9C1A8");
        Props.Shadow(g, 124, 22, 6, 2, .42f);
        g.Shape("M-72 -132H60Q112 -128 112 -64T60 4H-72Q-40 -64 -72 -132Z", stone, 3.8f, 9);
        g.Oval(-76, -64, 36, 68, stone.Light(.3f), 3.6f, 0);
        using (var ring = Brushwork.Pen(Ink.Hex("#2A2A2E"), 4)) g.DrawOval(-77, -64, 26, 52, ring);
        // The turn of -90 lays the character on its side with the piece. Its offset of 18 is
        // counted from the middle of the drum's end, not from the ground.
        g.At(-77, -64, () => g.Text("马", 0, 18, 50, Ink.Hex("#2A2A2E"), Align.Centre, Fonts.Brush), turn: -90);
        g.Fill("M-30 4Q-20 -34 4 -16Q24 -40 40 -10Q66 -28 84 2Z", Ink.Hex("#8FA85A"));
        g.Brush("M20 -128q12 30 -4 60q10 20 2 34", 4, stone.Dark(.55f), .7f, 0);
    }

    /// <summary>A scarecrow dressed as a chess piece.</summary>
    static void Scarecrow(SKCanvas g, int seed)
    {
        var cloth = Ink.Hex(seed % 2 == 0 ? "#B4503C" : "#4A4E54");
        Props.Shadow(g, 30, 7);
        g.Shape("M-4 4V-118h8V4Z", Ink.Hex("#8A6242"), 2.8f, 1);
        g.Band("M-56 -84H56", Ink.Hex("#8A6242"), 6);
        g.Shape("M-50 -94H50V-74L24 -70L28 -28Q0 -18 -28 -28L-24 -70L-50 -74Z", cloth, 3.2f, 4);
        // Straw sticks out past the sleeves, which end at 50. The term i % 2 * 7 staggers it: the
        // four starts lie at 52, 59, 52 and 59 on both sides.
        for (int i = 0; i < 4; i++)
        {
            g.Line($"M{-52 - i % 2 * 7} {-90 + i * 6}h-10", Ink.Hex("#D9B85A"), 3);
            g.Line($"M{52 + i % 2 * 7} {-90 + i * 6}h10", Ink.Hex("#D9B85A"), 3);
        }
        g.Oval(0, -112, 20, 19, Ink.Hex("#E8CB8A"), 3, 3);
        g.Dot(-7, -113, 2.6f, 3.4f, Ink.Black);
        g.Dot(7, -113, 2.6f, 3.4f, Ink.Black);
        g.Line("M-6 -103q6 5 12 0", Ink.Black, 2);
        g.Shape("M-38 -122Q0 -134 38 -122L12 -146H-12Z", Ink.Hex("#C9A05A"), 3, 3);
        g.Oval(0, -56, 14, 14, Ink.White, 2.6f, 0);
        g.Text("士", 0, -48, 23, cloth.Dark(.2f), Align.Centre, Fonts.Brush);
    }
}
