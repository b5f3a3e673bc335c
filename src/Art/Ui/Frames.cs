using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Whole parts of a page: header, windows, dialogue, tips and what lies over the map.</summary>
static class Frames
{
    public const float Width = 1334, Height = 750, Margin = 24;

    /// <summary>A full page: misty hills sunk in the dark, a header with the way back, the title and the purse. Returns the room for content.</summary>
    public static SKRect Page(this SKCanvas g, string title, params (string Icon, string Material, string Amount)[] purse)
    {
        Hills.Draw(g, new(0, 0, Width, Height), Ink.Indigo, 31, 5, .3f, false);
        using (var dim = Brushwork.Blend(new(0, 0, Width, Height), [Ink.Lacquer.Alpha(.80f), Ink.Lacquer.Alpha(.66f), Ink.LacquerLow.Alpha(.9f)]))
            g.DrawRect(0, 0, Width, Height, dim);
        using (var bar = Brushwork.Blend(new(0, 0, Width, 68), [Ink.LacquerHigh, Ink.LacquerLow])) g.DrawRect(0, 0, Width, 68, bar);
        g.Line("M0 69H1334", Ink.Black, 5); g.Line("M0 68H1334", Ink.Gold, 2.4f);
        g.Oval(48, 34, 25, 25, Ink.LacquerHigh, 5, 0); using (var rim = Brushwork.Pen(Ink.Gold, 2.6f)) g.DrawCircle(48, 34, 24, rim);
        g.Line("M55 22L42 34L55 46", Ink.Black, 9); g.Line("M55 22L42 34L55 46", Ink.GoldHigh, 5);
        g.TextMid(title, 90, 35, 40, Ink.GoldHigh, Align.Left, Fonts.Brush, 3);
        for (int i = 0; i < purse.Length; i++) g.Coin(Width - Margin - (purse.Length - i) * 182 + 14, 34, purse[i].Icon, purse[i].Material, purse[i].Amount);
        return new(Margin, 88, Width - Margin, Height - 20);
    }

    public static void Coin(this SKCanvas g, float x, float y, string icon, string material, string amount)
    {
        var r = SKRect.Create(x, y - 18, 168, 36); Pieces.Slip.Draw(g, r);
        g.Icon(icon, x + 14, y, 38, Ink.Hex(material)); g.TextMid(amount, r.Right - (amount.Length > 6 ? 36 : 40), y, amount.Length > 6 ? 20 : 22, Ink.White, Align.Right, Fonts.Bold, 2);
        g.Oval(r.Right - 18, y, 13, 13, Ink.Hex("#5F8A58"), 3, 2); g.Line($"M{r.Right - 24} {y}h12M{r.Right - 18} {y - 6}v12", SKColors.White, 3);
    }

    /// <summary>A window over the page with its title on a ribbon and a cross to close it.</summary>
    public static void Window(this SKCanvas g, SKRect r, string title, bool closes = true)
    {
        Pieces.Window.Draw(g, r);
        g.Ribbon(r.MidX, r.Top + 2, title);
        if (!closes) return;
        float x = r.Right - 8, y = r.Top + 8;
        g.Oval(x, y, 22, 22, Ink.Cinnabar, 5, 3); using (var rim = Brushwork.Pen(Ink.GoldHigh, 2.4f)) g.DrawCircle(x, y, 20, rim);
        g.Line($"M{x - 8} {y - 8}l16 16m0 -16l-16 16", Ink.Black, 8); g.Line($"M{x - 8} {y - 8}l16 16m0 -16l-16 16", SKColors.White, 4.4f);
    }

    public static void Ribbon(this SKCanvas g, float x, float y, string title, float size = 38)
    {
        float half = Lettering.Width(title, size, Fonts.Brush) / 2 + 52;
        g.Shape($"M{x - half} {y - 23}Q{x} {y - 32} {x + half} {y - 23}L{x + half - 15} {y}L{x + half} {y + 23}Q{x} {y + 31} {x - half} {y + 23}L{x - half + 15} {y}Z", Ink.Hex("#8F3026"), 6, 5);
        float inner = half - 12;
        g.Line($"M{x - inner} {y - 19}Q{x} {y - 26} {x + inner} {y - 19}M{x - inner} {y + 19}Q{x} {y + 25} {x + inner} {y + 19}", Ink.Gold, 1.8f);
        g.TextMid(title, x, y + 1, size, Ink.GoldHigh, Align.Centre, Fonts.Brush, 4);
    }

    /// <summary>A short heading inside a page, with a line that thins out.</summary>
    public static void Heading(this SKCanvas g, float x, float y, float width, string text)
    {
        g.Fill($"M{x} {y - 9}l8 9l-8 9l-8 -9Z", Ink.Cinnabar.Light(.15f)); float w = g.TextMid(text, x + 18, y, 24, Ink.GoldHigh, face: Fonts.Bold);
        g.Brush($"M{x + w + 32} {y}H{x + width}", 3, Ink.Gold.Alpha(.6f), .9f, 0);
    }

    /// <summary>A round button over the map with its name below; the glow marks what wants attention.</summary>
    public static void HubButton(this SKCanvas g, float x, float y, float radius, string icon, string material, string label, bool dot = false)
    {
        var c = Ink.Hex(material);
        using (var path = Brushwork.OvalPath(x, y, radius, radius))
        {
            g.Shape(path, Ink.LacquerHigh, 6, 0);
            using var wash = new SKPaint { IsAntialias = true, Shader = SKShader.CreateRadialGradient(new(x, y - radius * .3f), radius * 1.2f, [Ink.Mix(c, Ink.LacquerHigh, .45f), Ink.Lacquer], SKShaderTileMode.Clamp) };
            g.DrawPath(path, wash);
        }
        using (var rim = Brushwork.Pen(Ink.Gold, 3)) g.DrawCircle(x, y, radius - 1, rim);
        g.Icon(icon, x, y - 1, radius * 1.26f, c, .05f);
        g.Text(label, x, y + radius + 14, 21, Ink.White, Align.Centre, Fonts.Bold, 4);
        if (dot) g.RedDot(x + radius * .74f, y - radius * .74f);
    }

    /// <summary>Short news that rises and fades in the middle of the screen.</summary>
    public static void Tip(this SKCanvas g, float x, float y, string text)
    {
        float half = Lettering.Width(text, 24, Fonts.Bold) / 2 + 70;
        using (var p = Brushwork.Blend(new(x - half, y, x + half, y), [Ink.Black.Alpha(0), Ink.Black.Alpha(.82f), Ink.Black.Alpha(.82f), Ink.Black.Alpha(0)], [0, .2f, .8f, 1], slanted: true))
            g.DrawRect(x - half, y - 24, half * 2, 48, p);
        g.Brush($"M{x - half} {y - 24}H{x + half}", 2, Ink.Gold, 0, 0); g.Brush($"M{x - half} {y + 24}H{x + half}", 2, Ink.Gold, 0, 0);
        g.TextMid(text, x, y, 24, Ink.Hex("#FFED00"), Align.Centre, Fonts.Bold, 3);
    }

    public static void Confirm(this SKCanvas g, float x, float y, string title, string text)
    {
        var r = SKRect.Create(x - 240, y - 130, 480, 260); g.Window(r, title);
        g.Paragraph(text, r.Left + 46, r.Top + 78, r.Width - 92, 23, Ink.White);
        g.Button(SKRect.Create(r.Left + 52, r.Bottom - 84, 160, 52), "取消", ButtonKind.Second); g.Button(SKRect.Create(r.Right - 212, r.Bottom - 84, 160, 52), "确定");
    }

    /// <summary>Story talk along the lower edge, with the speaker standing in front of its left end.</summary>
    public static void Dialogue(this SKCanvas g, SKRect r, Look k, string name, string text, Mood? mood = null)
    {
        var box = new SKRect(r.Left, r.Bottom - 150, r.Right, r.Bottom); Pieces.Window.Draw(g, box);
        g.Save(); g.ClipRect(new(r.Left + 9, 0, r.Right, r.Bottom - 9)); g.At(r.Left + 10, r.Bottom - 314, () => Portrait.Bust(g, k, mood), .68f); g.Restore();
        g.Ribbon(r.Left + 370, box.Top + 2, name, 30);
        g.Paragraph(text, r.Left + 282, box.Top + 62, r.Width - 330, 24, Ink.White);
        g.Fill($"M{r.Right - 50} {r.Bottom - 38}h22l-11 13Z", Ink.GoldHigh);
    }
}
