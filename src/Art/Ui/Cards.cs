using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Large cards. Pages add names and stars at the foot, which is dark for them.</summary>
static class Cards
{
    /// <summary>Size of a hero's card, so that all cards have the same edges side by side.</summary>
    const int Width = 366, Height = 480;
    /// <summary>Share of a card's height that is empty sky, above the light around the hat.</summary>
    const float AboveHeads = .065f;

    public static Picture CardBack => new(Width, Height, Back);
    public static Picture Ground(int quality) => new(Width, Height, g => Ground(g, quality));
    /// <summary>A hero's card; null when the figure doesn't exist. Stretched, only the sky above the head grows.</summary>
    public static Picture? Person(float width, float height, string id, int quality) =>
        Catalogue.Figure(id) is { } who ? new(width, height, g => Person(g, width, height, who, quality)) { Border = Sky(height, AboveHeads) } : null;
    /// <summary>Parts of a card that keep their height when it is stretched: all but a strip of empty sky below its upper edge.</summary>
    public static SKRect Sky(float height, float free) => new(0, 24, 0, height * (1 - free));

    /// <summary>A person in front of a region, with a seam of light.</summary>
    static void Person(SKCanvas g, float width, float height, Figure who, int quality)
    {
        var q = Ink.QualityArea[quality];
        var box = new SKRect(5, 5, width - 5, height - 5);
        using var path = Controls.RoundPath(box, 16);
        float scale = MathF.Max(width / Figures.HalfWidth, height / (Figures.HalfHeight * 1.12f)), middle = Figures.HalfWidth / 2f;
        if (Figures.HalfWidth * scale > width * 1.4f)   // narrow cards: the hat must fit
        {
            SKRect head = Extent.Of(new(0, 0, Figures.HalfWidth, Figures.HalfHeight * .33f), 5, g => who.Half(g), 150);
            (scale, middle) = (MathF.Min(scale, MathF.Max(width / Figures.HalfWidth, (width - 24) / head.Width)), head.MidX);
        }
        g.Inside(path, () =>
        {
            if (who.Look is { Home: { } home } look) Land(g, box, home, who.Id, look.Facing == Facing.Left ? 1 : -1);
            else Hills.Draw(g, box, q, quality * 7 + who.Id, top: .34f, sun: false);
            if (quality >= 5)   // rays behind the best heroes, kept below the part of the sky that is stretched
                Atmosphere.Rays(g, box.MidX, box.Top + height * .42f, height * .41f, Ink.Mix(q, Ink.GoldHigh, .55f).Alpha(.8f));
            g.Glow(box.MidX, box.Top + height * .42f, width * .62f, Ink.Mix(Ink.Paper, q, .25f).Alpha(.45f));
            using (var glow = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 0, 8, 8, Ink.Paper.Alpha(.9f)) })
            {
                g.SaveLayer(glow);
                g.Translate(width / 2 - middle * scale, height - Figures.HalfHeight * scale);
                g.Scale(scale);
                who.Half(g);
                g.Restore();
            }
            var foot = new SKRect(0, height * .72f, width, height);
            var low = Ink.Mix(Ink.Lacquer, q, .22f);
            using var dark = Brushwork.Blend(foot, [low.Alpha(0), low.Alpha(.96f)]);
            g.DrawRect(foot, dark);
        });
        Edge(g, SKRect.Create(width, height), quality);
    }

    /// <summary>A region behind a person: sky, skyline, and the thing that it is known for.</summary>
    /// <param name="side">Side on which more of the region is in sight: -1 left, 1 right.</param>
    public static void Land(SKCanvas g, SKRect box, string home, int seed, int side)
    {
        Region region = Regions.ById(home);
        float low = box.Top + box.Height * .66f;
        Hills.Draw(g, box, region.Sky.Hills, region.MapId + seed % 5, 3, .3f, false, region.Sky, region.Far);
        using (var haze = SKColorFilter.CreateBlendMode(region.Sky.Low.Alpha(.16f), SKBlendMode.SrcATop))
        using (var far = new SKPaint { ColorFilter = haze })
        {
            g.SaveLayer(far);
            Stand(region.Horizon[seed % 2 == 0 ? 1 : 3], -side * .4f, .46f);
            Stand(region.Horizon[2], side * .2f, .62f);
            g.Restore();
        }
        Atmosphere.Mist(g, box.MidX, low, box.Width * .8f, 90, .5f, region.Sky.Low);
        Atmosphere.Slant(g, box, new(box.Left + box.Width * .3f, box.Top), region.Light, region.Shade, .7f);
        Atmosphere.Dim(g, box, region);

        void Stand(string name, float aside, float high)
        {
            Scenery thing = region.Thing(name);
            SKRect room = thing.Box;
            float scale = MathF.Min(box.Height * high / room.Height, box.Width * 1.1f / room.Width);
            g.At(box.MidX + aside * box.Width - room.MidX * scale, low, () => thing.Draw(g, seed % 7), scale);
        }
    }

    /// <summary>The card's edge: gold, and inside it the colour of the quality.</summary>
    static void Edge(SKCanvas g, SKRect box, int quality)
    {
        using (var rim = Brushwork.Pen(Ink.QualityArea[quality].Light(.1f), 5)) g.DrawRoundRect(SKRect.Inflate(box, -11, -11), 11, 11, rim);
        Pieces.Card.Draw(g, box);
    }

    /// <summary>Back of a card that was drawn and hasn't been turned over.</summary>
    static void Back(SKCanvas g)
    {
        var box = SKRect.Create(Width, Height);
        using var path = Controls.RoundPath(SKRect.Inflate(box, -5, -5), 16);
        using (var red = Brushwork.Blend(box, [Ink.Cinnabar.Light(.08f), Ink.Cinnabar.Dark(.45f)])) g.DrawPath(path, red);
        foreach (var (radius, width) in ((float, float)[])[(113, 5.4f), (99, 2.8f)])
        {
            using var pen = Brushwork.Pen(Ink.Gold.Alpha(.8f), width);
            g.DrawCircle(box.MidX, box.MidY, radius, pen);
        }
        g.TextMid("缘", box.MidX, box.MidY, 154, Ink.GoldHigh, Align.Centre, Fonts.Brush, 7);
        Pieces.Card.Draw(g, box);
    }

    /// <summary>Background of a card that shows a thing.</summary>
    static void Ground(SKCanvas g, int quality)
    {
        var q = Ink.QualityArea[quality];
        var box = SKRect.Create(Width, Height);
        using var path = Controls.RoundPath(SKRect.Inflate(box, -5, -5), 16);
        using (var wash = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(box.MidX, Height * .4f), 310,
                [Ink.Mix(q, Ink.Lacquer, .12f).Light(.12f), Ink.Mix(q, Ink.Lacquer, .5f), Ink.Mix(q, Ink.Lacquer, .85f)], [0, .6f, 1],
                SKShaderTileMode.Clamp)
        }) g.DrawPath(path, wash);
        Edge(g, box, quality);
    }
}
