using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>What pages share that show a picture first and controls second.</summary>
static class Scenes
{
    /// <summary>Darkens a picture towards one edge, so that text can stand on it.</summary>
    public static void Shade(this SKCanvas g, SKRect r, float from, float to, bool sideways = false)
    {
        using var p = new SKPaint { Shader = SKShader.CreateLinearGradient(new(r.Left, r.Top), sideways ? new(r.Right, r.Top) : new(r.Left, r.Bottom), [Ink.LacquerLow.Alpha(from), Ink.LacquerLow.Alpha(to)], SKShaderTileMode.Clamp) };
        g.DrawRect(r, p);
    }

    /// <summary>The question mark beside a page's title; it opens the rules.</summary>
    public static void Question(this SKCanvas g, string title) => g.Question(130 + Lettering.Width(title, 40, Fonts.Brush), 34);

    /// <summary>The rules of a page, as one text.</summary>
    public static void Rules(this SKCanvas g, string title, string text)
    {
        g.Veil(); string[] lines = text.Split('\n'); var r = SKRect.Create(317, 375 - lines.Length * 22 - 70, 700, lines.Length * 44 + 120); g.Window(r, title);
        for (int i = 0; i < lines.Length; i++) g.TextMid(lines[i], r.Left + 56, r.Top + 78 + i * 44, 25, Ink.White);
    }

    /// <summary>A red seal pressed on what is done.</summary>
    public static void Stamp(this SKCanvas g, float x, float y, string text, float size = 34, float turn = -9) => g.At(x, y, () =>
    {
        float half = Lettering.Width(text, size, Fonts.Brush) / 2 + size * .38f, high = size * .72f; var red = Ink.Hex("#C8382B");
        using (var box = Controls.RoundPath(new(-half, -high, half, high), size * .16f)) g.Shape(box, red, size * .1f, 0);
        using (var rim = Brushwork.Pen(Ink.Hex("#FBE9CF"), size * .055f)) g.DrawRoundRect(new(-half + size * .13f, -high + size * .13f, half - size * .13f, high - size * .13f), size * .08f, size * .08f, rim);
        g.TextMid(text, 0, size * .02f, size, Ink.Hex("#FBE9CF"), Align.Centre, Fonts.Brush);
    }, turn: turn);

    /// <summary>What something costs: the coin, then the number. Returns the width.</summary>
    public static float Price(this SKCanvas g, float x, float y, string amount, (string Icon, string Material)? money = null, SKColor? color = null, float size = 24)
    {
        var (icon, material) = money ?? Wares.Ingots; g.Icon(icon, x + size * .62f, y, size * 1.2f, Ink.Hex(material));
        return size * 1.42f + g.TextMid(amount, x + size * 1.42f, y, size, color ?? SKColors.White, Align.Left, Fonts.Bold, 3);
    }

    /// <summary>A button that shows a notice to read before it gives anything.</summary>
    public static void NoticeButton(this SKCanvas g, SKRect r, string text, ButtonKind kind = ButtonKind.Plain)
    {
        Pieces.Button(kind, ButtonState.Normal).Draw(g, r); float label = Lettering.Width(text, 24, Fonts.Bold), x = r.MidX - (label + 36) / 2;
        g.Icon("hanging-sign", x + 13, r.MidY, 30, Ink.Hex("#E0B070")); g.TextMid(text, x + 36, r.MidY, 24, SKColors.White, Align.Left, Fonts.Bold, 3);
    }

    /// <summary>An amount that nobody can buy more of, in the place of a coin of the purse.</summary>
    public static void Tally(this SKCanvas g, float x, float y, string icon, string material, string amount, float width = 168)
    {
        var r = SKRect.Create(x, y - 18, width, 36); Pieces.Slip.Draw(g, r); g.Icon(icon, x + 14, y, 38, Ink.Hex(material));
        g.TextMid(amount, r.Right - 16, y, 22, Ink.White, Align.Right, Fonts.Bold, 2);
    }

    /// <summary>Stars that can be reached, the lit ones first.</summary>
    public static void StarRow(this SKCanvas g, float x, float y, int lit, int of, float size)
    { for (int i = 0; i < of; i++) { int n = i; if (n < lit) g.Stars(x + n * size * 1.08f, y, 1, size); else g.Grey(() => g.Stars(x + n * size * 1.08f, y, 1, size), .55f); } }

    /// <summary>Locked or out of reach: no colour, less light.</summary>
    public static void Grey(this SKCanvas g, Action draw, float light = .62f)
    {
        using var ash = new SKPaint { ColorFilter = SKColorFilter.CreateColorMatrix(
        [
            .3f * light, .59f * light, .11f * light, 0, 0, .3f * light, .59f * light, .11f * light, 0, 0, .3f * light, .59f * light,
            .11f * light, 0, 0, 0, 0, 0, 1, 0
        ]) };
        g.SaveLayer(ash); draw(); g.Restore();
    }
}
