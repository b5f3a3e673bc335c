using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Parts of pages and windows that aren't stretched boxes.</summary>
static class Frames
{
    /// <summary>The strip along the upper edge of a page.</summary>
    public static void Header(SKCanvas g)
    {
        using (var bar = Brushwork.Blend(new(0, 0, 48, 68), [Ink.LacquerHigh, Ink.LacquerLow])) g.DrawRect(0, 0, 48, 68, bar);
        g.Line("M-9 69H57", Ink.Black, 5);
        g.Line("M-9 68H57", Ink.Gold, 2.4f);
    }

    /// <summary>The river at night, dark enough for text. It lies behind every page without a picture of its own.</summary>
    public static void Ground(SKCanvas g, int width)
    {
        const int Height = 750, Shore = 500;
        int moon = width - 324;
        Hills.Draw(g, new(0, 0, width, Shore + 40), Ink.Hex("#4E6E86"), 31, 5, .34f, false, new("#2C4660", "#D2BFA0", "#4E6E86"),
            behind: () => g.Dot(moon, 176, 46, 46, Ink.Hex("#FFF3D0")));
        g.Glow(moon, 176, 260, Ink.Hex("#FFE9B8").Alpha(.7f));
        Water(g, new(0, Shore, width, Height), moon);
        Atmosphere.Mist(g, 500, Shore, 700, 40, .5f, Ink.Hex("#D8CDB8"));
        // cool colours, so that the warm lacquer in front stands out
        var night = Ink.Hex("#101A26");
        using var dim = Brushwork.Blend(new(0, 0, width, Height), [night.Alpha(.66f), night.Alpha(.46f), night.Alpha(.7f)]);
        g.DrawRect(0, 0, width, Height, dim);
    }

    /// <summary>Water with the glittering reflection of the moon and a few ripples.</summary>
    static void Water(SKCanvas g, SKRect r, float moon)
    {
        SKColor[] depths = [Ink.Hex("#D2BFA0"), Ink.Hex("#7E8C8C"), Ink.Hex("#446270"), Ink.Hex("#20323F")];
        using (var water = Brushwork.Blend(r, depths, [0, .14f, .4f, 1])) g.DrawRect(r, water);
        var random = new Random(8);
        for (int i = 0; i < 60; i++)
        {
            bool lit = i < 24;
            float near = random.Between(.03f, 1), half = random.Between(10, 40) * (.4f + near),
                x = lit ? moon + random.Between(-70, 70) * (.3f + near) : random.Between(r.Left, r.Right);
            g.Brush($"M{x - half} {r.Top + near * r.Height}H{x + half}", 2 + near * 4, Ink.Hex("#FFF0C8").Alpha(lit ? .75f : .16f), .3f, 0);
        }
    }

    /// <summary>The ribbon behind the title of a window.</summary>
    public static void Ribbon(SKCanvas g, float x, float y, float half)
    {
        g.Shape($"M{x - half} {y - 23}Q{x} {y - 32} {x + half} {y - 23}L{x + half - 15} {y}L{x + half} {y + 23}Q{x} {y + 31} {x - half} {y + 23}"
            + $"L{x - half + 15} {y}Z", Ink.Hex("#8F3026"), 6, 5);
        float inner = half - 12;
        g.Line($"M{x - inner} {y - 19}Q{x} {y - 26} {x + inner} {y - 19}M{x - inner} {y + 19}Q{x} {y + 25} {x + inner} {y + 19}", Ink.Gold, 1.8f);
    }

    public static void Back(SKCanvas g)
    {
        Disc(g, 28, 25, Ink.LacquerHigh, Ink.Gold);
        foreach (var (c, width) in Edged(Ink.GoldHigh, 9, 5)) g.Line("M35 16L22 28L35 40", c, width);
    }

    public static void Close(SKCanvas g)
    {
        Disc(g, 26, 22, Ink.Cinnabar, Ink.GoldHigh);
        foreach (var (c, width) in Edged(SKColors.White, 8, 4.4f)) g.Line("M18 18l16 16m0 -16l-16 16", c, width);
    }

    /// <summary>Button to the next person, floor or page.</summary>
    public static void Next(SKCanvas g)
    {
        Disc(g, 27, 24, Ink.Lacquer, Ink.Gold);
        foreach (var (c, width) in Edged(Ink.GoldHigh, 9, 5)) g.Line("M22 16L34 27L22 38", c, width);
    }

    /// <summary>Button that opens the explanation of a page.</summary>
    public static void Help(SKCanvas g)
    {
        Disc(g, 24, 21, Ink.Hex("#6B5844"), Ink.GoldHigh);
        g.TextMid("?", 24, 24, 29, SKColors.White, Align.Centre, Fonts.Bold, 3);
    }

    /// <summary>Button beside an amount, for getting more of it.</summary>
    public static void More(SKCanvas g)
    {
        g.Oval(16, 16, 13, 13, Ink.Hex("#5F8A58"), 3, 2);
        g.Line("M10 16h12M16 10v12", SKColors.White, 3);
    }

    static void Disc(SKCanvas g, float middle, float radius, SKColor c, SKColor metal)
    {
        g.Oval(middle, middle, radius, radius, c, 5, 2);
        using var rim = Brushwork.Pen(metal, 2.4f);
        g.DrawCircle(middle, middle, radius - 1.5f, rim);
    }

    static (SKColor, float)[] Edged(SKColor c, float outer, float inner) => [(Ink.Black, outer), (c, inner)];

    /// <summary>Darkens the edges of the screen during a conversation.</summary>
    public static void Hush(SKCanvas g)
    {
        SKColor[] dark = [Ink.Black.Alpha(.06f), Ink.Black.Alpha(.2f), Ink.Black.Alpha(.78f)];
        using var around = new SKPaint { Shader = SKShader.CreateRadialGradient(new(167, 88), 200, dark, [0, .4f, 1], SKShaderTileMode.Clamp) };
        g.DrawRect(0, 0, 334, 188, around);
    }

    /// <summary>Darkens and reddens the edges of the screen after a defeat.</summary>
    public static void Tired(SKCanvas g)
    {
        SKColor swoon = Ink.Hex("#5A4A78");
        SKColor[] dusk = [swoon.Alpha(0), swoon.Alpha(0), swoon.Dark(.2f).Alpha(.7f)];
        using var edge = new SKPaint { Shader = SKShader.CreateRadialGradient(new(167, 94), 200, dusk, [0, .5f, 1], SKShaderTileMode.Clamp) };
        g.DrawRect(0, 0, 334, 188, edge);
    }

    /// <summary>A dark strip in the middle of the screen for short news, fading to both sides.</summary>
    public static void News(SKCanvas g)
    {
        using (var p = Brushwork.Blend(new(0, 0, 400, 0),
            [Ink.Black.Alpha(0), Ink.Black.Alpha(.9f), Ink.Black.Alpha(.9f), Ink.Black.Alpha(0)], [0, .1f, .9f, 1], slanted: true))
            g.DrawRect(0, 2, 400, 48, p);
        SKColor[] gleam = [Ink.Gold.Alpha(0), Ink.Gold, Ink.Gold, Ink.Gold.Alpha(0)];
        using var edge = Brushwork.Blend(new(0, 0, 400, 0), gleam, [.04f, .35f, .65f, .96f], slanted: true);
        foreach (int y in (int[])[1, 49]) g.DrawRect(0, y, 400, 2, edge);
    }

    /// <summary>A line below a heading, fading to the right.</summary>
    public static void Rule(SKCanvas g)
    {
        using var gold = Brushwork.Blend(new(0, 0, 240, 0), [Ink.Gold.Alpha(.8f), Ink.Gold.Alpha(0)], slanted: true);
        g.DrawRect(0, 2.5f, 240, 2.5f, gold);
    }

    /// <summary>The tip that joins a tooltip to its button.</summary>
    public static void Tip(SKCanvas g)
    {
        g.Fill("M2 20L18 2L34 20Z", Ink.Hex("#332823"));
        g.Line("M1 19L18 2L35 19", Ink.Gold, 2.4f);
    }
}
