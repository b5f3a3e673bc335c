using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>What lies over a page or the map for a moment: veil, question, news, talk, the guide's light, a note that belongs to a button.</summary>
static class Overlays
{
    /// <summary>How far the last baseline of a text lies below the first.</summary>
    public static float Depth(string text, float width, float size, float lineHeight = 1.42f)
    { using var nowhere = new SKNoDrawCanvas(1, 1); return nowhere.Rich(text, 0, 0, width, size, lineHeight: lineHeight); }

    /// <summary>Answered with one of its two buttons, so there is no cross. When time runs out the left one presses itself.</summary>
    public static void Ask(this SKCanvas g, string title, string text, string no = "取消", string yes = "确定", string left = "")
    {
        const float size = 26, width = 460;
        float deep = Depth(text, width, size), high = 236 + deep; var r = SKRect.Create(387, 375 - high / 2, 560, high); g.Window(r, title, closes: false);
        g.Rich(text, r.Left + 50, r.Top + 92, width, size, align: deep == 0 ? Align.Centre : Align.Left);
        if (left != "") g.TextMid(left, r.MidX, r.Bottom - 108, 21, Ink.Hex("#FFED00"), Align.Centre);
        g.Button(SKRect.Create(r.Left + 62, r.Bottom - 86, 190, 56), no, ButtonKind.Second); g.Button(SKRect.Create(r.Right - 252, r.Bottom - 86, 190, 56), yes);
    }

    /// <summary>Short news, oldest first. The newest stands on the line, the others have moved up by 45 each.</summary>
    public static void Tips(this SKCanvas g, float x, float y, params string[] news)
    {
        for (int i = 0; i < news.Length; i++)
        {
            float at = y - (news.Length - 1 - i) * 45, half = Lettering.Width(news[i], 24, Fonts.Bold) / 2 + 80;
            using (var p = Brushwork.Blend(new(x - half, at, x + half, at), [Ink.Black.Alpha(0), Ink.Black.Alpha(.86f), Ink.Black.Alpha(.86f), Ink.Black.Alpha(0)], [0, .22f, .78f, 1], slanted: true)) g.DrawRect(x - half, at - 20, half * 2, 40, p);
            g.Line($"M{x - 30} {at + 20}H{x + 30}", Ink.Gold, 1.8f); g.TextMid(news[i], x, at, 24, i == news.Length - 1 ? Ink.Hex("#FFED00") : Ink.White, Align.Centre, Fonts.Bold, 3);
        }
    }

    /// <summary>Story talk over the whole width: others stand on the left, the player on the right. A tap anywhere goes on.</summary>
    public static void Story(this SKCanvas g, Look k, string name, string text, string next, bool right = false, Mood? mood = null)
    {
        using (var dim = Brushwork.Blend(new(0, 300, 0, 750), [Ink.Black.Alpha(0), Ink.Black.Alpha(.72f)])) g.DrawRect(0, 0, Frames.Width, Frames.Height, dim);
        var box = new SKRect(24, 560, 1310, 732); Pieces.Window.Draw(g, box);
        g.Save(); g.ClipRect(new(box.Left + 9, 0, box.Right - 9, box.Bottom - 9)); g.At(right ? 934 : 40, 246, () => Portrait.Bust(g, right ? k with { Facing = Facing.Left } : k, mood), .99f); g.Restore();
        float x = right ? 84 : 414; g.Ribbon(x + Lettering.Width(name, 34, Fonts.Brush) / 2 + 46, box.Top, name, 34);
        g.Rich(text, x, box.Top + 74, 840, 28, SKColors.White);
        g.TextMid(next, x + 826, box.Bottom - 28, 21, Ink.GoldHigh, Align.Right); g.Fill($"M{x + 834} {box.Bottom - 34}h18l-9 12Z", Ink.GoldHigh);
    }

    /// <summary>The whole screen but one spot is dark; a ring breathes there and an arrow points at it.</summary>
    public static void Spotlight(this SKCanvas g, float x, float y, float radius = 56)
    {
        using (var dark = new SKPaint { Shader = SKShader.CreateRadialGradient(new(x, y), radius * 1.5f, [Ink.LacquerLow.Alpha(0), Ink.LacquerLow.Alpha(0), Ink.LacquerLow.Alpha(.74f)], [0, .66f, 1], SKShaderTileMode.Clamp) }) g.DrawRect(0, 0, Frames.Width, Frames.Height, dark);
        using (var ring = Brushwork.Pen(Ink.Hex("#FFC64A"), 5)) g.DrawCircle(x, y, radius, ring);
        using (var wave = Brushwork.Pen(Ink.Hex("#FFE08A").Alpha(.45f), 3)) g.DrawCircle(x, y, radius + 12, wave);
    }

    /// <summary>A note that hangs on the button it came from: the tip of its edge points there.</summary>
    public static void Note(this SKCanvas g, SKRect r, float x, bool below = true)
    {
        Pieces.Tooltip.Draw(g, r); float y = below ? r.Top + 1 : r.Bottom - 1, tip = below ? -17 : 17;
        g.Fill($"M{x - 16} {y + (below ? 3 : -3)}L{x} {y + tip}L{x + 16} {y + (below ? 3 : -3)}Z", Ink.Hex(below ? "#332823" : "#1D1715")); g.Line($"M{x - 17} {y}L{x} {y + tip}L{x + 17} {y}", Ink.Gold, 2.4f);
    }

    /// <summary>Words that open something. Their room to tap is 44 high.</summary>
    public static float Link(this SKCanvas g, string text, float x, float y, float size = 22)
    { float w = g.TextMid(text, x, y, size, Ink.Hex("#9FD0E8")); g.Line($"M{x} {y + size * .62f}h{w}", Ink.Hex("#9FD0E8").Alpha(.6f), 1.6f); return w; }

    /// <summary>The red cross of windows, for panels without a ribbon.</summary>
    public static void Cross(this SKCanvas g, float x, float y)
    {
        g.Oval(x, y, 22, 22, Ink.Cinnabar, 5, 3); using (var rim = Brushwork.Pen(Ink.GoldHigh, 2.4f)) g.DrawCircle(x, y, 20, rim);
        g.Line($"M{x - 8} {y - 8}l16 16m0 -16l-16 16", Ink.Black, 8); g.Line($"M{x - 8} {y - 8}l16 16m0 -16l-16 16", SKColors.White, 4.4f);
    }

    /// <summary>A small round button that needs no name.</summary>
    public static void RoundButton(this SKCanvas g, float x, float y, float radius, string icon, string material)
    {
        g.Oval(x, y, radius, radius, Ink.LacquerHigh, 5, 0); using (var rim = Brushwork.Pen(Ink.Gold, 2.4f)) g.DrawCircle(x, y, radius - 1, rim); g.Icon(icon, x, y, radius * 1.2f, Ink.Hex(material), .05f);
    }

    /// <summary>A sign and a word on a slip, 44 high.</summary>
    public static void Chip(this SKCanvas g, float x, float y, string icon, string material, string label)
    {
        float w = Lettering.Width(label, 22, Fonts.Bold) + 62; Pieces.Slip.Draw(g, SKRect.Create(x - w / 2, y - 22, w, 44)); g.Icon(icon, x - w / 2 + 26, y, 28, Ink.Hex(material)); g.TextMid(label, x - w / 2 + 48, y, 22, Ink.White, face: Fonts.Bold, outline: 2);
    }

    /// <summary>A stamp with one character. Room to tap: 46.</summary>
    public static void Seal(this SKCanvas g, float x, float y, string word, SKColor c)
    {
        using (var box = Controls.RoundPath(SKRect.Create(x - 20, y - 20, 40, 40), 8)) g.Shape(box, c, 4.4f, 3);
        using (var rim = Brushwork.Pen(Ink.GoldHigh.Alpha(.8f), 1.6f)) g.DrawRoundRect(SKRect.Create(x - 16, y - 16, 32, 32), 5, 5, rim); g.TextMid(word, x, y, 26, Ink.GoldHigh, Align.Centre, Fonts.Brush, 2);
    }
}
