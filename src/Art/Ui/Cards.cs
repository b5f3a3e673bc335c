using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Large cards. Names and stars are for the page to add: the foot of the picture is dark for them.</summary>
static class Cards
{
    const int BackWidth = 200, BackHeight = 262;
    /// <summary>How much of a card is sky above everybody, light around the hat included.</summary>
    const float AboveHeads = .065f;

    public static Picture CardBack => new(BackWidth, BackHeight, Back);
    public static Picture Ground(int quality) => new(BackWidth, BackHeight, g => Ground(g, quality));
    /// <summary>Where there is more room, it is the sky over his head that grows.</summary>
    public static Picture? Person(float width, float height, string id, int quality) =>
        Catalogue.Figure(id) is { } who ? new(width, height, g => Person(g, width, height, who, quality)) { Border = Sky(height, AboveHeads) } : null;
    /// <summary>What of a card keeps its height: all but a strip below its upper edge, where nothing is yet.</summary>
    public static SKRect Sky(float height, float free) => new(0, 24, 0, height * (1 - free));

    /// <summary>Somebody before the hills of his quality, with a seam of light around him.</summary>
    static void Person(SKCanvas g, float width, float height, Figure who, int quality)
    {
        var q = Ink.QualityArea[quality]; var box = new SKRect(5, 5, width - 5, height - 5);
        using var path = Controls.RoundPath(box, 16);
        float scale = MathF.Max(width / Figures.HalfWidth, height / (Figures.HalfHeight * 1.12f)), start = height - Figures.HalfHeight * scale;
        // A hat that reached into the strip that grows would be drawn out into a spike.
        float top = start + scale * Extent.Of(new(0, -60, Figures.HalfWidth, Figures.HalfHeight), 4, g => who.Half(g), 150).Top;
        start += Math.Clamp(height * AboveHeads + 12 - top, 0, 60);
        g.Inside(path, () =>
        {
            Hills.Draw(g, box, q, quality * 7 + who.Id, top: .34f);
            using (var glow = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 0, 8, 8, Ink.Paper.Alpha(.9f)) })
            {
                g.SaveLayer(glow);
                g.Translate((width - Figures.HalfWidth * scale) / 2, start);
                g.Scale(scale); who.Half(g); g.Restore();
            }
            var foot = new SKRect(0, height * .72f, width, height);
            using var dark = Brushwork.Blend(foot, [Ink.Lacquer.Alpha(0), Ink.Lacquer.Alpha(.96f)]);
            g.DrawRect(foot, dark);
        });
        Pieces.Card.Draw(g, SKRect.Create(width, height));
    }

    /// <summary>What a draw brings, before it turns over.</summary>
    static void Back(SKCanvas g)
    {
        var box = SKRect.Create(BackWidth, BackHeight);
        using var path = Controls.RoundPath(SKRect.Inflate(box, -5, -5), 16);
        using (var red = Brushwork.Blend(box, [Ink.Cinnabar.Light(.08f), Ink.Cinnabar.Dark(.45f)])) g.DrawPath(path, red);
        foreach (var (radius, width) in ((float, float)[])[(62, 3), (54, 1.5f)])
        {
            using var pen = Brushwork.Pen(Ink.Gold.Alpha(.8f), width);
            g.DrawCircle(box.MidX, box.MidY, radius, pen);
        }
        g.TextMid("缘", box.MidX, box.MidY, 84, Ink.GoldHigh, Align.Centre, Fonts.Brush, 4); Pieces.Card.Draw(g, box);
    }

    /// <summary>The ground for a thing that was drawn.</summary>
    static void Ground(SKCanvas g, int quality)
    {
        var q = Ink.QualityArea[quality];
        var box = SKRect.Create(BackWidth, BackHeight);
        using var path = Controls.RoundPath(SKRect.Inflate(box, -5, -5), 16);
        using (var wash = new SKPaint { IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(100, BackHeight * .4f), 170,
                [Ink.Mix(q, Ink.Lacquer, .12f).Light(.12f), Ink.Mix(q, Ink.Lacquer, .5f), Ink.Mix(q, Ink.Lacquer, .85f)], [0, .6f, 1],
                SKShaderTileMode.Clamp) }) g.DrawPath(path, wash);
        Pieces.Card.Draw(g, box);
    }
}
