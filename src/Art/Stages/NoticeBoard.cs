/*
 * Builds a wooden notice board from back to front, so that posts, boards, old slips, the pale
 * sheet, the ledge and the roof each overlap what was painted before.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>The board at the street corner, with posts long enough for a high window. Texts go on the pale sheet around y 218.</summary>
static class NoticeBoard
{
    public static void Draw(SKCanvas g)
    {
        var wood = Ink.Hex("#9A6A44");
        foreach (float x in (float[])[286, 1048]) g.Shape($"M{x - 17} 910V120h34V910Z", wood.Dark(.22f), 5, 5);
        g.Shape("M300 150H1034V600H300Z", wood.Dark(.4f), 6, 0);
        for (int i = 0; i < 8; i++) g.Line($"M300 {206 + i * 56}H1034", wood.Dark(.62f), 3);
        foreach (var (x, y, w, h, t, c) in ((float, float, float, float, float, string)[])[(322, 236, 96, 130, -5, "#D8C49C"),
            (930, 234, 92, 120, 6, "#E5D5B0"), (312, 498, 70, 84, 4, "#CDB78C"), (950, 500, 74, 80, -4, "#DCCBA2")])
            g.At(x + w / 2, y + h / 2, () =>
            {
                g.Shape($"M{-w / 2} {-h / 2}H{w / 2}V{h / 2 - 12}L{w / 2 - 12} {h / 2}H{-w / 2}Z", Ink.Hex(c), 3, 3);
                // The cast binds before the division, so a slip 130 high gets 130 / 24 = 5 lines;
                // n % 3 shortens them by 0, 12 or 24.
                for (int n = 0; n < (int)h / 24; n++)
                    g.Line($"M{-w / 2 + 14} {-h / 2 + 22 + n * 18}H{w / 2 - 16 - n % 3 * 12}", Ink.Hex("#8A7A64"), 3);
            }, turn: t);
        // Painted after the slips, because it has to cover the upper edges of the two that start
        // at y 236 and 234.
        g.Shape("M346 186L988 180L982 250L350 254Z", Ink.Hex("#F2E6C6"), 4, 3);
        foreach (float x in (float[])[364, 970]) g.Oval(x, 200, 6, 6, Ink.Cinnabar, 3, 1);
        g.Shape("M290 590H1044V620H290Z", wood, 5, 4);
        Buildings.Roof(g, 667, 138, 470, 74, new(Ink.Hex("#4A5A66"), wood, Ink.Paper));
    }
}
