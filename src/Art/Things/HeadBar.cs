using SkiaSharp;

namespace Qelmarch.Art;

enum Rank { Common, Elite, Boss }

/// <summary>The name over whatever stands on a map. Common ones have a wash of ink behind them; rank adds metal.</summary>
static class HeadBar
{
    static readonly NineSlice
        Common = new(18, 0, (g, r) => { using var haze = Brushwork.Wash(Ink.Black.Alpha(.4f)); g.DrawRoundRect(r, 15, 15, haze); }),
        Elite = Plate(Ink.Hex("#2E3840"), Ink.Hex("#C7D2D8")),
        Boss = Plate(Ink.Hex("#5A1F1C"), Ink.GoldHigh);

    static NineSlice Plate(SKColor ground, SKColor metal) => new(26, 4, (g, r) =>
    {
        using var box = ((PathData)$"M{r.Left + 14} {r.Top + 3}H{r.Right - 14}L{r.Right - 2} {r.MidY}L{r.Right - 14} {r.Bottom - 3}H{r.Left + 14}L{r.Left + 2} {r.MidY}Z").ToPath();
        using (var ink = Brushwork.Pen(Ink.Black, 6)) g.DrawPath(box, ink);
        using (var lacquer = Brushwork.Blend(r, [ground.Light(.12f), ground, ground.Dark(.5f)])) g.DrawPath(box, lacquer);
        using (var rim = Brushwork.Pen(metal, 2.4f)) g.DrawPath(box, rim);
    });

    /// <summary>The foot of the bar is at y; what the name's bearer does for a living stands above it. Returns the height used.</summary>
    public static float Draw(SKCanvas g, float x, float y, string name, SKColor color, string? trade = null, Rank rank = Rank.Common)
    {
        float width = MathF.Max(Lettering.Width(name, 22, Fonts.Bold), trade == null ? 0 : Lettering.Width(trade, 20)), high = trade == null ? 36 : 60;
        var box = SKRect.Create(x - width / 2 - 26, y - high, width + 52, high);
        (rank switch { Rank.Elite => Elite, Rank.Boss => Boss, _ => Common }).Draw(g, rank == Rank.Common ? SKRect.Inflate(box, -14, 0) : box);
        if (rank == Rank.Boss)
        {   // a pair of horns, so that nobody walks into it by mistake
            foreach (int e in (int[])[-1, 1])
                g.Shape($"M{x + e * 10} {box.Top + 3}Q{x + e * 14} {box.Top - 12} {x + e * 30} {box.Top - 14}Q{x + e * 26} {box.Top - 4} {x + e * 28} {box.Top + 3}Z", Ink.Gold, 3, 2);
            g.Oval(x, box.Top + 1, 7, 7, Ink.Cinnabar, 3, 2);
        }
        if (trade != null) g.TextMid(trade, x, box.Top + 17, 20, Ink.GoldHigh, Align.Centre, outline: 3);
        g.TextMid(name, x, box.Bottom - 18, 22, color, Align.Centre, Fonts.Bold, 3.4f);
        return high;
    }

    /// <summary>A bubble over the head: a task to take, to hand in or under way.</summary>
    public static void Bubble(SKCanvas g, float x, float y, string word, SKColor c)
    {
        g.Shape($"M{x - 19} {y - 48}Q{x} {y - 54} {x + 19} {y - 48}Q{x + 24} {y - 31} {x + 19} {y - 14}L{x + 6} {y - 12}L{x} {y}L{x - 6} {y - 12}L{x - 19} {y - 14}Q{x - 24} {y - 31} {x - 19} {y - 48}Z", c, 4, 3);
        g.TextMid(word, x, y - 31, 27, Ink.Black, Align.Centre, Fonts.Bold);
    }
}
