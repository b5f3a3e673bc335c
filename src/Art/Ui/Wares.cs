using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>What pages about things share: marks on cells, materials with what is held and needed, prices on buttons, the five words for rolled lines, the five elements.</summary>
static class Wares
{
    public static readonly (string Icon, string Material) Coins = ("two-coins", "#C9885A"), Ingots = ("gold-bar", "#EBC052"), Merit = ("medal", "#C9A15A");
    static readonly string[] Words = ["精巧", "优质", "卓越", "无瑕", "完美"];
    static readonly (string Sign, string Color)[] Signs = [("金", "#D8B04A"), ("木", "#6FA05A"), ("水", "#5C9CC0"), ("火", "#D0603A"), ("土", "#A5805A")];

    /// <summary>Small signs in the lower left of a cell: has eaten, is sealed, was unsealed; a jade shows a pip for each line.</summary>
    public static void CellMarks(this SKCanvas g, SKRect r, bool eaten, bool closed, bool opened, int lines)
    {
        float x = r.Left + 17;
        void Mark(string icon, string material)
        {
            g.Oval(x, r.Bottom - 17, 13, 13, Ink.Lacquer, 2.4f, 0); g.Icon(icon, x, r.Bottom - 17, 19, Ink.Hex(material)); x += 27;
        }
        if (eaten) Mark("knife-fork", "#E8C890");
        if (closed) Mark("wax-seal", "#D0553F");
        if (opened) Mark("scalpel", "#D8E0E6");
        for (int i = 0; i < lines; i++) g.At(r.Left + 17 + i * 15, r.Bottom - 16, () => g.Shape("M0 -8L7 0L0 8L-7 0Z", Ink.Hex("#8FE0B8"), 3, 2));
    }

    /// <summary>The word for how well the extra lines were rolled, as a seal in red.</summary>
    public static void Stamp(this SKCanvas g, float x, float y, int stage)
    {
        var box = SKRect.Create(x - 21, y - 38, 42, 76);
        g.At(0, 0, () =>
        {
            g.RotateDegrees(5, x, y); using (var path = Controls.RoundPath(box, 7)) g.Shape(path, Ink.Cinnabar.Light(.06f), 3, 3);
            using (var rim = Brushwork.Pen(Ink.Paper.Alpha(.85f), 1.8f)) g.DrawRoundRect(SKRect.Inflate(box, -4.5f, -4.5f), 4, 4, rim);
            for (int i = 0; i < 2; i++) g.TextMid(Words[stage - 1][i].ToString(), x, y - 16 + i * 31, 29, Ink.White, Align.Centre, Fonts.Brush);
        });
    }

    public static void Element(this SKCanvas g, float x, float y, float radius, char sign)
    {
        var (text, c) = Signs.First(s => s.Sign[0] == sign); g.Oval(x, y, radius, radius, Ink.Hex(c), radius * .2f, 2);
        g.TextMid(text, x, y, radius * 1.3f, SKColors.White, Align.Centre, Fonts.Bold, 2.4f);
    }

    /// <summary>A material: its cell, below it what is held and needed.</summary>
    public static void Need(this SKCanvas g, SKRect cell, ItemArt item, string held, string needed, bool enough = true)
    {
        g.ItemCell(cell, item); string text = held == "" ? needed : $"{held}/{needed}";
        g.TextMid(text, cell.MidX, cell.Bottom + 16, 21, Ink.Hex(enough ? "#8FE06A" : "#FF7A65"), Align.Centre, Fonts.Bold, 3);
    }

    public static void PriceButton(this SKCanvas g, SKRect r, string text, (string Icon, string Material) money, string price, ButtonKind kind = ButtonKind.Main)
    {
        g.Button(r, "", kind); float size = MathF.Min(25, r.Height * .46f), gap = text == "" ? 0 : 14, word = Lettering.Width(text, size, Fonts.Bold), cost = Lettering.Width(price, size, Fonts.Bold), x = r.MidX - (word + gap + 40 + cost) / 2;
        g.TextMid(text, x, r.MidY, size, SKColors.White, Align.Left, Fonts.Bold, 3); x += word + gap;
        g.Icon(money.Icon, x + 14, r.MidY, 29, Ink.Hex(money.Material)); g.TextMid(price, x + 40, r.MidY, size, SKColors.White, Align.Left, Fonts.Bold, 3);
    }

    /// <summary>Opens the explanation of a page.</summary>
    public static void Question(this SKCanvas g, float x, float y)
    {
        g.Oval(x, y, 21, 21, Ink.Hex("#6B5844"), 4.4f, 3); using (var rim = Brushwork.Pen(Ink.GoldHigh, 2)) g.DrawCircle(x, y, 19, rim);
        g.TextMid("?", x, y, 29, SKColors.White, Align.Centre, Fonts.Bold, 3);
    }

    /// <summary>What lies under an open window.</summary>
    public static void Veil(this SKCanvas g, float alpha = .72f) { using var dark = Brushwork.Wash(Ink.Hex("#0E0A09").Alpha(alpha)); g.DrawRect(0, 0, Frames.Width, Frames.Height, dark); }

    /// <summary>Draws a list or a long text cut at the edges of its box, with the sign that it goes on.</summary>
    public static void Scrolled(this SKCanvas g, SKRect r, float to, Action draw, float from = 0)
    {
        g.Save(); g.ClipRect(new(r.Left - 12, r.Top, r.Right, r.Bottom)); draw(); g.Restore();
        if (to < 1 || from > 0) g.ScrollEdges(SKRect.Create(r.Left, r.Top, r.Width - 4, r.Height), from, to);
    }
}
