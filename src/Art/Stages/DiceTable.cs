using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>The dice table as the player sees it: the keeper leans over the cup, and two other players sit at the sides.</summary>
static class DiceTable
{
    const float Middle = 667;

    public static void Wall(SKCanvas g)
    {
        using (var wall = Brushwork.Blend(new(0, 70, 0, 360), [Ink.Hex("#33262C"), Ink.Hex("#6A4642")])) g.DrawRect(0, 70, 1334, 680, wall);
        for (int i = 0; i < 15; i++) g.Line($"M{i * 96} 70V400", Ink.Hex("#2A1E24").Alpha(.4f), 4);
    }

    /// <summary>
    /// Draws keeper, players and table. They keep their place beside the cup in any window, so they reach beyond the page above and
    /// below.
    /// </summary>
    public static void Draw(SKCanvas g)
    {
        foreach (float x in (float[])[120, 330, 1004, 1214])
        {
            g.Line($"M{x} -80V112", Ink.Black, 3);
            Props.Lantern(g, x, 112, 2.2f);
            g.Glow(x, 138, 150, Ink.Hex("#FFB45A").Alpha(.4f));
        }
        Look keeper = Folk.All["摇三下"];
        g.Glow(Middle, 220, 230, Ink.Hex("#FFD9A0").Alpha(.45f));
        g.At(Middle - 181 * .86f, 2, () => Portrait.Bust(g, keeper, posture: Postures.Still with { Head = (0, 44), Near = 1.08f }), .86f);
        Felt(g);
        foreach (int side in (int[])[-1, 1]) g.At(Middle, 0, () => Arm(g, keeper), mirror: side < 0);
        Player(g, 66, false);
        Player(g, 1268, true);
    }

    /// <summary>One of the keeper's arms over the edge of the table, with the hand beside the cup.</summary>
    static void Arm(SKCanvas g, Look k)
    {
        g.At(88, 394, () => HandArt.Empty(g, Palm.Flat, k.Skin), .92f, 196);
        g.Shape("M50 282Q108 250 134 296Q152 344 110 376Q88 384 71 366Q80 334 58 312Z", k.Robe, 4, 6);
        g.Brush("M76 322Q96 326 116 312", 5, k.Robe.Dark(.42f).Alpha(.7f), .2f, 0);
        g.Band("M71 364Q88 380 111 372", k.Trim, 9, false);
    }

    /// <summary>A player at the near side of the table, dark and from behind.</summary>
    static void Player(SKCanvas g, float x, bool hat)
    {
        SKColor dark = Ink.Hex("#2A1B1E");
        g.Shape($"M{x - 150} 840Q{x - 140} 690 {x - 40} 676H{x + 40}Q{x + 140} 690 {x + 150} 840Z", dark, 5, 0);
        g.Oval(x, 628, 56, 62, dark, 5, 0);
        if (hat) g.Shape($"M{x - 112} 626Q{x} 520 {x + 112} 626Q{x} 660 {x - 112} 626Z", dark.Light(.06f), 5, 0);
        else g.Oval(x, 556, 24, 22, dark, 5, 0);
        g.Brush($"M{x - 84} 694Q{x} 660 {x + 84} 694", 5, Ink.Hex("#FFC878").Alpha(.5f), .1f, .1f);
    }

    static void Felt(SKCanvas g)
    {
        g.Shape("M120 318Q667 286 1214 318L1420 840H-86Z", Ink.Hex("#6E3E28"), 6, 0);
        g.Shape("M150 332Q667 302 1184 332L1350 840H-16Z", Ink.Hex("#2F5A50"), 4, 0);
        g.Glow(667, 420, 420, Ink.Hex("#FFE0A0").Alpha(.24f));
    }

    /// <summary>One of the two fields to bet on, "大" on the left and "小" on the right. The chosen one shines and has coins on it.</summary>
    public static void Side(SKCanvas g, bool big, bool chosen)
    {
        const float Middle = 230, Top = 30;
        float e = big ? -1 : 1;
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
