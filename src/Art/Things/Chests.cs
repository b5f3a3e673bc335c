/*
 * Paints a treasure chest standing on (0, 0) for a level from 1 to 4 and an opening amount, where
 * 0 is shut and 1 is fully open. Draw takes the measures and colours from a table, then paints
 * from back to front. The lid goes behind the box once it opens, but in front of it while shut, so
 * the place of the Lid call in the sequence matters.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>The four chests of the maps, each larger and richer than the one before.</summary>
static class Chests
{
    /// <summary>
    /// A null Sign marks the plain chests, whose lids get a plank seam instead of a character.
    /// </summary>
    sealed record Kind(string Wood, string Metal, float Width, float Height, string? Sign);

    /// <summary>
    /// Indexed by level - 1, so a level outside 1 to 4 throws.
    /// </summary>
    static readonly Kind[] Kinds =
    [
        new("#A5764A", "#8A6B4A", 62, 32, null), new("#8A5638", "#7E8A90", 70, 36, null),
        new("#A8402F", "#D9A53A", 78, 40, "福"), new("#4B3B63", "#F0C860", 88, 46, "寶"),
    ];

    public static void Draw(SKCanvas g, int level, float open)
    {
        var k = Kinds[level - 1];
        float w = k.Width / 2, lid = k.Height * .78f;
        SKColor wood = Ink.Hex(k.Wood), metal = Ink.Hex(k.Metal);
        Props.Shadow(g, w * 1.25f, 9, 0, 0, .42f);
        if (level == 4 || open > 0)
            g.Glow(0, -k.Height - 6, w * (1.1f + open), Ink.Hex("#FFD77A").Alpha(level == 4 ? .5f + open * .4f : open * .8f));
        // Opening lifts the lid and flattens it to suggest a tilt. Level 1 has a lid of 24.96; at
        // open = 1 it shrinks to about 16.2 and its lower edge rises by about 13.7.
        if (open > 0) Lid(g, k, w, lid * (1 - open * .35f), -k.Height - open * lid * .55f, wood.Dark(open * .25f), metal, open);
        if (open > .3f)
        {
            g.Shape($"M{-w + 3} {-k.Height - 9}H{w - 3}V{-k.Height + 6}H{-w + 3}Z", Ink.Hex("#3A2A26"), 3, 0);
            // Coins spread from -.75w to .75w, with odd ones 5 higher. On levels 3 and 4, coins 1
            // and 4 turn green.
            for (int i = 0; i < 7; i++)
                g.Oval((i - 3) * w * .25f, -k.Height - 3 - i % 2 * 5 - open * 2, w * .17f, w * .15f,
                    Ink.Hex(level > 2 && i % 3 == 1 ? "#7FC0A8" : "#EBC052"), 2.6f, 2);
        }
        using (var box = ((PathData)$"M{-w} {-k.Height}H{w}L{w - 3} 0Q0 5 {-w + 3} 0Z").ToPath())
        {
            g.Shape(box, wood, 3.6f, 5);
            g.Inside(box, () =>
            {
                // A scroll is 22 wide, so starting at -w + 17 and at w - 39 leaves 17 free at
                // either side.
                if (level < 3) g.Line($"M{-w} {-k.Height * .52f}H{w}", wood.Dark(.45f), 2.4f);
                else g.Line($"M{-w + 17} {-k.Height * .3f}q6 -10 12 -2q5 8 10 0M{w - 39} {-k.Height * .3f}q6 -10 12 -2q5 8 10 0",
                    metal.Alpha(.8f), 2.6f);
                foreach (int e in (int[])[-1, 1])
                    g.Shape($"M{e * w} {-k.Height}H{e * (w - 9)}V8H{e * w}Z", metal, 2.6f, level == 1 ? 0 : 2);
            });
        }
        if (open <= 0) Lid(g, k, w, lid, -k.Height, wood, metal, 0);
        g.Shape($"M{-w - 2} {-k.Height - 4}H{w + 2}V{-k.Height + 3}H{-w - 2}Z", metal.Light(.1f), 3, 1.5f);
        if (level == 1)
        {
            // The same path is stroked twice, black at 6 and then straw at 3, which leaves a dark
            // edge of 1.5 on both sides. Change both strings together.
            g.Line($"M-4 {-k.Height - 3}Q-14 {-k.Height + 14} -2 {-k.Height + 10}Q12 {-k.Height + 14} 4 {-k.Height - 3}", Ink.Black, 6);
            g.Line($"M-4 {-k.Height - 3}Q-14 {-k.Height + 14} -2 {-k.Height + 10}Q12 {-k.Height + 14} 4 {-k.Height - 3}", Ink.Hex("#E3CF9C"), 3);
        }
        else
        {
            g.Oval(0, -k.Height + 5, 9, 10, metal.Light(.25f), 3, 2);
            g.Dot(0, -k.Height + 3, 2.4f, 2.4f, Ink.Black);
            g.Fill($"M-1.4 {-k.Height + 4}h2.8l1 6h-4.8Z", Ink.Black);
        }
    }

    static void Lid(SKCanvas g, Kind k, float w, float lid, float y, SKColor wood, SKColor metal, float open)
    {
        // The roof shape hangs on this character, so altering the sign in Kinds also alters the
        // lid.
        bool roofed = k.Sign == "寶";
        using var top = (roofed ? (PathData)($"M{-w - 7} {y}Q{-w + 6} {y - lid * .5f} {-w + 12} {y - lid}H{w - 12}"
            + $"Q{w - 6} {y - lid * .5f} {w + 7} {y}Z") : (PathData)$"M{-w - 1} {y}C{-w - 1} {y - lid * 1.3f} {w + 1} {y - lid * 1.3f} {w + 1} {y}Z").ToPath();
        g.Shape(top, wood.Light(.08f), 3.6f, 4.5f);
        g.Inside(top, () =>
        {
            foreach (int e in (int[])[-1, 1]) g.Shape($"M{e * (w + 9)} {y + 4}H{e * (w - 9)}V{y - lid - 8}H{e * (w + 9)}Z", metal, 2.6f, 2);
            if (k.Sign == null) g.Line($"M{-w} {y - lid * .5f}H{w}", wood.Dark(.4f), 2.2f);
        });
        if (k.Sign != null && open < .3f) g.Text(k.Sign, 0, y - lid * .24f, 25, metal.Light(.2f), Align.Centre, Fonts.Brush, 2);
    }
}
