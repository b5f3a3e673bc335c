using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Texts that say more than one thing: colour tags, and names with their values.</summary>
static class Lines
{
    /// <summary>One line with &lt;color=#RRGGBB&gt;…&lt;/color&gt; in it. Returns the width.</summary>
    public static float Tagged(this SKCanvas g, string text, float x, float midY, float size, SKColor c, Align align = Align.Left, SKTypeface? face = null, float outline = 0)
    {
        (SKColor Color, string Text)[] parts = [.. text.Split('<').Select((p, i) => i == 0 ? (c, p) : (p[0] == '/' ? c : Ink.Hex(p[6..13]), p[(p.IndexOf('>') + 1)..]))];
        float width = parts.Sum(p => Lettering.Width(p.Text, size, face)); x -= align == Align.Centre ? width / 2 : align == Align.Right ? width : 0;
        foreach (var (color, part) in parts) x += g.TextMid(part, x, midY, size, color, face: face, outline: outline);
        return width;
    }

    /// <summary>A text "name:value" or "name +value" as a row: the name quiet on the left, the value on the right. The text itself stays one.</summary>
    public static void Pair(this SKCanvas g, string text, float x, float midY, float width, float size = 22, SKColor? value = null)
    {
        int colon = text.IndexOfAny([':', '：']); if (colon < 0) colon = text.IndexOf(' ');
        g.TextMid(text[..colon], x, midY, size, Ink.PaperShade); g.Tagged(text[(colon + 1)..], x + width, midY, size, value ?? Ink.White, Align.Right, Fonts.Bold);
    }

    /// <summary>Rows of pairs; every second one has a ground, so that the eye keeps the line.</summary>
    public static void Pairs(this SKCanvas g, string[] texts, float x, float y, float width, float step = 40, float size = 22, SKColor? value = null)
    {
        for (int i = 0; i < texts.Length; i++)
        {
            if (i % 2 == 0) using (var band = Brushwork.Wash(Ink.Gold.Alpha(.07f))) g.DrawRoundRect(SKRect.Create(x, y + i * step, width, step), 6, 6, band);
            g.Pair(texts[i], x + 12, y + (i + .5f) * step, width - 24, size, value);
        }
    }

    /// <summary>Now and next: the arrow only where something changes.</summary>
    public static void Change(this SKCanvas g, string name, string now, string next, float x, float midY, float width, float size = 22)
    {
        g.TextMid(name, x, midY, size, Ink.PaperShade); bool grows = next != "";
        g.TextMid(now, grows ? x + width * .62f : x + width, midY, size, SKColors.White, Align.Right, Fonts.Bold);
        if (!grows) return;
        float a = x + width * .62f + 8; g.Fill($"M{a} {midY - 3}h9v-6l11 9l-11 9v-6h-9Z", Ink.Hex("#8FE06A")); g.TextMid(next, x + width, midY, size, Ink.Hex("#8FE06A"), Align.Right, Fonts.Bold);
    }

    /// <summary>Have and need: green when it is enough, red when not.</summary>
    public static string Cost(long have, long need) => $"<color={(have < need ? "#FF7A65" : "#8FE06A")}>{have}/{need}</color>";
}
