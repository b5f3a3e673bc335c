using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>An item's picture: an outline by name, a quality for the frame, a material for the thing itself.</summary>
readonly record struct ItemArt(string Icon, int Quality, string Material);

/// <summary>Cells for items and heroes; sizes are free, the details scale with them.</summary>
static class Cells
{
    public static void ItemCell(this SKCanvas g, SKRect r, ItemArt item, string count = "", bool selected = false, bool locked = false, int level = 0)
    {
        Ground(g, r, item.Quality);
        g.Icon(item.Icon, r.MidX, r.MidY - (count == "" ? 0 : r.Height * .03f), r.Width * .64f, Ink.Hex(item.Material));
        if (level > 0) g.Text($"+{level}", r.Left + 10, r.Top + 26, 20, Ink.Hex("#FFD700"), Align.Left, Fonts.Bold, 4);
        if (count != "") g.Text(count, r.Right - 8, r.Bottom - 9, 20, SKColors.White, Align.Right, Fonts.Bold, 4);
        if (locked) Lock(g, r);
        if (selected) Pieces.Selection.Draw(g, SKRect.Inflate(r, -2, -2));
    }

    public static void EmptyCell(this SKCanvas g, SKRect r, bool locked = false)
    {
        Pieces.Inset.Draw(g, SKRect.Inflate(r, -3, -3));
        if (locked) g.Icon("padlock", r.MidX, r.MidY, r.Width * .32f, Ink.Hex("#7A6C62")); else g.Line($"M{r.MidX - 9} {r.MidY}h18M{r.MidX} {r.MidY - 9}v18", Ink.GoldLow.Alpha(.6f), 3);
    }

    static void Lock(SKCanvas g, SKRect r)
    {
        g.Oval(r.Right - 17, r.Top + 17, 13, 13, Ink.Lacquer, 2.4f, 0); g.Icon("padlock", r.Right - 17, r.Top + 17, 17, Ink.GoldHigh);
    }

    /// <summary>Quality is a wash and a rim; from 4 up also metal corners, so that it reads without colour.</summary>
    public static void Ground(SKCanvas g, SKRect r, int quality)
    {
        var q = Ink.QualityArea[quality]; float w = r.Width, round = w * .12f; var inner = SKRect.Inflate(r, -w * .045f, -w * .045f);
        using var box = Controls.RoundPath(inner, round);
        using (var wash = new SKPaint { IsAntialias = true, Shader = SKShader.CreateRadialGradient(new(r.MidX, r.MidY - w * .08f), w * .68f, [Ink.Mix(q, Ink.Lacquer, .12f).Light(.12f), Ink.Mix(q, Ink.Lacquer, .5f), Ink.Mix(q, Ink.Lacquer, .85f)], [0, .55f, 1], SKShaderTileMode.Clamp) })
            g.DrawPath(box, wash);
        g.Inside(box, () =>
        {
            var dry = new Random(quality);
            for (int i = 0; i < 5; i++)
            {
                using var arc = Brushwork.Arc(r.MidX, r.MidY, dry.Between(.25f, .62f) * w, dry.Between(0, 360), dry.Between(70, 170));
                g.Brush(arc, dry.Between(.04f, .12f) * w, q.Light(.4f).Alpha(.16f), .1f, 0, dry);
            }
        });
        using (var ink = Brushwork.Pen(Ink.Black, w * .045f)) g.DrawPath(box, ink);
        using (var rim = Brushwork.Blend(r, [q.Light(.65f), q, q.Dark(.4f), q.Light(.2f)], slanted: true))
        {
            rim.Style = SKPaintStyle.Stroke; rim.StrokeWidth = w * .028f; g.DrawPath(box, rim);
        }
        if (quality < 4) return;
        for (int i = 0; i < 4; i++)
        {
            g.Save(); g.RotateDegrees(90 * i, r.MidX, r.MidY);
            float x = inner.Left - w * .014f, y = inner.Top - w * .014f, a = w * .17f, b = w * .04f;
            g.Shape($"M{x} {y + a}V{y + b * 1.6f}Q{x} {y} {x + b * 1.6f} {y}H{x + a}Q{x + a * .8f} {y + b} {x + a * .62f} {y + b}Q{x + a * .5f} {y + b * 1.9f} {x + a * .36f} {y + a * .36f}Q{x + b * 1.9f} {y + a * .5f} {x + b} {y + a * .62f}Q{x + b} {y + a * .8f} {x} {y + a}Z", i == 0 ? Ink.GoldHigh : Ink.Gold, w * .016f, w * .01f);
            g.Restore();
        }
    }

    public static void HeadCell(this SKCanvas g, SKRect r, Look k, int quality, int stars = 0, int level = 0, bool selected = false, bool dot = false)
    {
        var q = Ink.QualityArea[quality]; using var box = Controls.RoundPath(SKRect.Inflate(r, -3, -3), r.Width * .12f);
        g.Shape(box, Ink.Mix(q, Ink.Paper, .35f), 6, 0);
        g.Inside(box, () =>
        {
            Portrait.Head(g, k, r.MidX, r.MidY - r.Height * (stars > 0 ? .05f : -.02f), r.Width * (stars > 0 ? .44f : .48f));
            if (stars + level == 0) return;
            var foot = new SKRect(r.Left, r.Bottom - r.Height * .36f, r.Right, r.Bottom);
            using var dark = Brushwork.Blend(foot, [Ink.Black.Alpha(0), Ink.Black.Alpha(.85f)]); g.DrawRect(foot, dark);
        });
        using (var rim = Brushwork.Pen(q.Light(.25f), 3.4f)) g.DrawPath(box, rim);
        if (level > 0) g.Text(level.ToString(), r.Left + 9, r.Top + 24, 20, SKColors.White, Align.Left, Fonts.Bold, 4);
        if (stars > 0) g.Stars(r.MidX, r.Bottom - 12, stars, r.Width * .15f);
        if (selected) Pieces.Selection.Draw(g, SKRect.Inflate(r, -2, -2));
        if (dot) g.RedDot(r.Right - 6, r.Top + 6);
    }

    /// <summary>Five places; from the sixth star the colour starts again: gold, violet, red.</summary>
    public static void Stars(this SKCanvas g, float x, float y, int count, float size, bool showEmpty = false)
    {
        SKColor[] tiers = [Ink.Hex("#F2BF4B"), Ink.Hex("#C98BE0"), Ink.Hex("#F0603F")];
        int tier = Math.Clamp((count - 1) / 5, 0, 2), shown = count == 0 ? 0 : count - tier * 5, places = showEmpty || tier > 0 ? 5 : shown;
        for (int i = 0; i < places; i++)
        {
            var p = new SKPoint[10]; float cx = x + (i - (places - 1) / 2f) * size * 1.02f;
            for (int j = 0; j < 10; j++)
            {
                float a = j * MathF.PI / 5 - MathF.PI / 2, d = size * (j % 2 == 0 ? .54f : .25f); p[j] = new(cx + MathF.Cos(a) * d, y + MathF.Sin(a) * d);
            }
            using var star = Brushwork.Polygon(p); g.Shape(star, i < shown ? tiers[tier] : tier > 0 ? tiers[tier - 1] : Ink.Hex("#5A504A"), size * .17f, size * .09f);
        }
    }

    /// <summary>The large card, 3 to 4.</summary>
    public static void HeroCard(this SKCanvas g, SKRect r, Look k, string name, string title, int quality, int stars)
    {
        var q = Ink.QualityArea[quality]; float s = r.Width / 360; g.Save(); g.Translate(r.Left, r.Top); g.Scale(s);
        var box = new SKRect(6, 6, 354, 474);
        using (var clip = Controls.RoundPath(box, 18))
            g.Inside(clip, () =>
            {
                Hills.Draw(g, box, q, quality * 7 + name.Length);
                using (var glow = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 0, 9, 9, Ink.Paper.Alpha(.9f)) })
                {
                    g.SaveLayer(glow); Portrait.OnCard(g, k); g.Restore();
                }
                var foot = new SKRect(0, 366, 360, 480); using var dark = Brushwork.Blend(foot, [Ink.Lacquer.Alpha(0), Ink.Lacquer.Alpha(.95f)]); g.DrawRect(foot, dark);
            });
        using (var ink = Brushwork.Pen(Ink.Black, 10)) g.DrawRoundRect(box, 18, 18, ink);
        using (var metal = Brushwork.Blend(box, [Ink.GoldHigh, Ink.Gold, Ink.GoldLow, Ink.Gold, Ink.GoldHigh], slanted: true))
        {
            metal.Style = SKPaintStyle.Stroke; metal.StrokeWidth = 5.6f; g.DrawRoundRect(box, 18, 18, metal);
        }
        using (var inner = Brushwork.Pen(q.Light(.45f).Alpha(.8f), 2)) g.DrawRoundRect(SKRect.Inflate(box, -8, -8), 11, 11, inner);
        float h = name.Length * 46 + 26;
        g.Shape($"M22 20H78V{22 + h}L50 {10 + h}L22 {22 + h}Z", q.Dark(.3f), 4, 3); g.Line($"M28 26H72V{12 + h}M28 26V{12 + h}", Ink.GoldHigh.Alpha(.8f), 1.6f);
        for (int i = 0; i < name.Length; i++) g.Text(name[i].ToString(), 50, 66 + i * 46, 42, SKColors.White, Align.Centre, Fonts.Brush, 3);
        g.Text(title, 180, 428, 28, Ink.GoldHigh, Align.Centre, Fonts.Bold, 4); g.Stars(180, 451, stars, 25, true);
        g.Restore();
    }
}
