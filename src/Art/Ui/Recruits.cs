/*
 * Draws the card for one result of a draw, and a tall button with a price line. Recruit works in a
 * space 200 units wide, scaled to the given rectangle, and paints from back to front: glow, face,
 * frame, texts. Stars above zero choose a person and zero a thing, while covered replaces either
 * with a back that looks the same for all.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>What a draw brings: a person, chips of a person, or a thing; and the back of the card before it turns.</summary>
static class Recruits
{
    /// <summary>
    /// A person's name must be a key of Heroes.All, because the portrait is found by it; a thing
    /// needs an item that is not null. Neither is read while covered, but quality is looked up in
    /// every case and must be a valid index.
    /// </summary>
    public static void Recruit(this SKCanvas g, SKRect r, string name, int quality, int stars = 0, ItemArt? item = null, string count = "", bool covered = false)
    {
        // A card of 100 by 150 gives s = .5 and h = 300, so heights below follow h while widths
        // are fixed.
        float s = r.Width / 200; g.Save(); g.Translate(r.Left, r.Top); g.Scale(s); float h = r.Height / s; var box = new SKRect(4, 4, 196, h - 4); var q = Ink.QualityArea[quality];
        if (stars > 0 && !covered) g.Glow(100, h / 2, 190, Ink.Hex("#FFC64A").Alpha(.85f));
        using var path = Controls.RoundPath(box, 14);
        g.Inside(path, () =>
        {
            if (covered)
            {
                using (var red = Brushwork.Blend(box, [Ink.Cinnabar.Light(.08f), Ink.Cinnabar.Dark(.45f)])) g.DrawRect(box, red);
                foreach (float ring in (float[])[62, 54]) { using var pen = Brushwork.Pen(Ink.Gold.Alpha(.8f), ring == 62 ? 3 : 1.5f); g.DrawCircle(100, h / 2, ring, pen); }
                // The return leaves only the callback, so the frame is still drawn round the back.
                g.TextMid("缘", 100, h / 2, 84, Ink.GoldHigh, Align.Centre, Fonts.Brush, 4); return;
            }
            using (var wash = new SKPaint { Shader = SKShader.CreateRadialGradient(new(100, h * .4f), 170, stars > 0 ? [Ink.Mix(q, Ink.Paper, .5f), Ink.Mix(q, Ink.Paper, .12f), q.Dark(.4f)] : [Ink.Mix(q, Ink.Lacquer, .12f).Light(.12f), Ink.Mix(q, Ink.Lacquer, .5f), Ink.Mix(q, Ink.Lacquer, .85f)], [0, .6f, 1], SKShaderTileMode.Clamp) }) g.DrawRect(box, wash);
            if (stars > 0) Portrait.Head(g, Heroes.All[name], 100, h * .42f, 84); else g.Icon(item!.Value.Icon, 100, h * .40f, 112, Ink.Hex(item.Value.Material));
            var foot = new SKRect(0, h * .62f, 200, h); using var dark = Brushwork.Blend(foot, [Ink.Lacquer.Alpha(0), Ink.Lacquer.Alpha(.96f)]); g.DrawRect(foot, dark);
        });
        using (var ink = Brushwork.Pen(Ink.Black, 8)) g.DrawPath(path, ink);
        // Gold 4.4 wide on black 8 wide, along the same path, leaves 1.8 of black on either side.
        using (var metal = Brushwork.Blend(box, [Ink.GoldHigh, Ink.Gold, Ink.GoldLow, Ink.GoldHigh], slanted: true)) { metal.Style = SKPaintStyle.Stroke; metal.StrokeWidth = 4.4f; g.DrawPath(path, metal); }
        if (!covered)
        {
            // A thing's name shrinks with its length, but 20 / s keeps it at 20 or more after
            // scaling: ten characters give 17.8, which s = 1 raises to 20 and s = 2 leaves alone.
            if (stars > 0) { g.TextMid(name, 100, h - 58, 34, SKColors.White, Align.Centre, Fonts.Brush, 4); g.Stars(100, h - 26, stars, 25, true); }
            else { g.TextMid(name, 100, h - 30, MathF.Max(20 / s, MathF.Min(23, 178f / name.Length)), Ink.Quality[quality].Light(.3f), Align.Centre, Fonts.Bold, 4); g.TextMid($"×{count}", 180, h - 62, 25, SKColors.White, Align.Right, Fonts.Bold, 4); }
        }
        g.Restore();
    }

    /// <summary>A tall button: how often, and below it what that costs.</summary>
    public static void DrawButton(this SKCanvas g, SKRect r, string text, (string Icon, string Material) money, string price, ButtonKind kind)
    {
        Pieces.Button(kind, ButtonState.Normal).Draw(g, r); g.TextMid(text, r.MidX, r.Top + r.Height * .33f, 25, SKColors.White, Align.Centre, Fonts.Bold, 3);
        // Centres coin and price as one group: a price 46 wide makes 80 in all, so the coin's
        // centre is 27 left of the middle and the number runs from -6 to +40.
        float half = (Lettering.Width(price, 22, Fonts.Bold) + 34) / 2, y = r.Top + r.Height * .70f; g.Icon(money.Icon, r.MidX - half + 13, y, 27, Ink.Hex(money.Material)); g.TextMid(price, r.MidX - half + 34, y, 22, Ink.GoldHigh, face: Fonts.Bold, outline: 3);
    }
}
