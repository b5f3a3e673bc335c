using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Backgrounds of items and heads.</summary>
static class Cells
{
    /// <summary>Size of items, heads and their backgrounds, so that they fit on each other.</summary>
    public const int Size = 128;

    /// <summary>
    /// Background of an item, with the colour of its quality. From quality 4 on it also has metal corners, for people who can't tell
    /// the colours.
    /// </summary>
    public static void Ground(SKCanvas g, int quality)
    {
        const float Width = Size, Middle = Width / 2;
        var q = Ink.QualityArea[quality];
        var r = SKRect.Create(Width, Width);
        var inner = SKRect.Inflate(r, -Width * .045f, -Width * .045f);
        using var box = Controls.RoundPath(inner, Width * .12f);
        using (var wash = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(Middle, Width * .42f), Width * .68f,
                [Ink.Mix(q, Ink.Lacquer, .12f).Light(.12f), Ink.Mix(q, Ink.Lacquer, .5f), Ink.Mix(q, Ink.Lacquer, .85f)], [0, .55f, 1],
                SKShaderTileMode.Clamp)
        })
            g.DrawPath(box, wash);
        g.Inside(box, () =>
        {
            var dry = new Random(quality);
            for (int i = 0; i < 5; i++)
            {
                using var arc = Brushwork.Arc(Middle, Middle, dry.Between(.25f, .62f) * Width, dry.Between(0, 360), dry.Between(70, 170));
                g.Brush(arc, dry.Between(.04f, .12f) * Width, q.Light(.4f).Alpha(.16f), .1f, 0, dry);
            }
        });
        using (var ink = Brushwork.Pen(Ink.Black, Width * .045f)) g.DrawPath(box, ink);
        using (var rim = Brushwork.Blend(r, [q.Light(.65f), q, q.Dark(.4f), q.Light(.2f)], slanted: true))
        {
            rim.Style = SKPaintStyle.Stroke;
            rim.StrokeWidth = Width * .028f;
            g.DrawPath(box, rim);
        }
        if (quality < 4) return;
        for (int i = 0; i < 4; i++)
        {
            g.Save();
            g.RotateDegrees(90 * i, Middle, Middle);
            float x = inner.Left - Width * .014f, y = inner.Top - Width * .014f, a = Width * .17f, b = Width * .04f;
            g.Shape($"M{x} {y + a}V{y + b * 1.6f}Q{x} {y} {x + b * 1.6f} {y}H{x + a}Q{x + a * .8f} {y + b} {x + a * .62f} {y + b}"
                + $"Q{x + a * .5f} {y + b * 1.9f} {x + a * .36f} {y + a * .36f}Q{x + b * 1.9f} {y + a * .5f} {x + b} {y + a * .62f}"
                + $"Q{x + b} {y + a * .8f} {x} {y + a}Z", i == 0 ? Ink.GoldHigh : Ink.Gold, Width * .016f, Width * .01f);
            g.Restore();
        }
    }

    /// <summary>Background of a head, lighter than that of an item.</summary>
    public static void HeadGround(SKCanvas g, int quality)
    {
        var q = Ink.QualityArea[quality];
        using var box = Controls.RoundPath(new(5, 5, Size - 5, Size - 5), Size * .12f);
        g.Shape(box, Ink.Mix(q, Ink.Paper, .35f), 7, 0);
        using var rim = Brushwork.Pen(q.Light(.25f), 4.4f);
        g.DrawPath(box, rim);
    }

    /// <summary>A free place in a list: hardly visible, so that the items stand out.</summary>
    public static void Free(SKCanvas g)
    {
        using var box = Controls.RoundPath(new(9, 9, Size - 9, Size - 9), 12);
        using var shade = Brushwork.Wash(Ink.Black.Alpha(.28f));
        g.DrawPath(box, shade);
    }

    /// <summary>An empty or a locked cell.</summary>
    public static void Empty(SKCanvas g, bool locked)
    {
        Pieces.Inset.Draw(g, new(7, 7, Size - 7, Size - 7));
        if (locked) g.Icon("padlock", 64, 64, 41, Ink.Hex("#7A6C62"));
        else g.Line("M52 64h24M64 52v24", Ink.GoldLow.Alpha(.6f), 4);
    }
}
