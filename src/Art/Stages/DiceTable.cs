using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Seen across the table: the keeper behind his cup.</summary>
static class DiceTable
{
    public static void Draw(SKCanvas g)
    {
        Room(g);
        Felt(g);
    }

    static void Felt(SKCanvas g)
    {
        g.Shape("M120 318Q667 286 1214 318L1420 770H-86Z", Ink.Hex("#6E3E28"), 6, 0);
        g.Shape("M150 332Q667 302 1184 332L1350 770H-16Z", Ink.Hex("#2F5A50"), 4, 0);
        g.Glow(667, 420, 420, Ink.Hex("#FFE0A0").Alpha(.24f)); g.Shade(new(0, 560, 1334, 750), 0, .6f);
    }

    static void Room(SKCanvas g)
    {
        using (var wall = Brushwork.Blend(new(0, 70, 0, 360), [Ink.Hex("#33262C"), Ink.Hex("#6A4642")])) g.DrawRect(0, 70, 1334, 680, wall);
        foreach (float x in (float[])[120, 330, 1004, 1214])
        {
            g.Line($"M{x} 70V112", Ink.Black, 3); Props.Lantern(g, x, 112, 2.2f); g.Glow(x, 138, 150, Ink.Hex("#FFB45A").Alpha(.4f));
        }
        g.Glow(667, 220, 230, Ink.Hex("#FFD9A0").Alpha(.45f)); g.Save(); g.ClipRect(new(500, 70, 750, 330));
        g.At(667 - 162, 76, () => Portrait.Bust(g, Folk.All["摇三下"]), .86f); g.Restore();
    }

    /// <summary>A field to bet on, "大" on the left and "小" on the right; the chosen one shines and has coins on it.</summary>
    public static void Side(SKCanvas g, bool big, bool chosen)
    {
        const float Middle = 230, Top = 30; float e = big ? -1 : 1;
        using var field = ((PathData)($"M{Middle - 176 + e * 14} {Top}Q{Middle} {Top - 14} {Middle + 176 + e * 14} {Top}"
            + $"L{Middle + 196 + e * 30} {Top + 180}Q{Middle} {Top + 198} {Middle - 196 + e * 30} {Top + 180}Z")).ToPath();
        if (chosen)
        {
            using var halo = Brushwork.Pen(Ink.Hex("#FFC64A").Alpha(.8f), 14);
            halo.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
            g.DrawPath(field, halo);
        }
        g.Shape(field, Ink.Hex(big ? "#A8402F" : "#3F6478").Alpha(chosen ? .95f : .6f), 6, 0);
        using (var rim = Brushwork.Pen(chosen ? Ink.GoldHigh : Ink.Gold.Alpha(.7f), 3.4f)) g.DrawPath(field, rim);
        g.TextMid(big ? "大" : "小", Middle + e * 20, Top + 88, 124, Ink.GoldHigh, Align.Centre, Fonts.Brush, 7);
        if (!chosen) return;
        for (int i = 0; i < 11; i++)
        {
            float cx = Middle - 118 + i % 4 * 27 + i / 4 * 12, cy = Top + 164 - i / 4 * 13;
            g.Oval(cx, cy, 19, 11, Ink.Hex("#EBC052"), 3.4f, 2);
            g.Fill($"M{cx - 5} {cy - 3}h10v6h-10Z", Ink.Hex("#7A5428"));
        }
    }
}
