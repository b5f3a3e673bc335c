using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>What announces an ultimate: a slash across the screen with rushing air, and the caster large before it.</summary>
static class Splash
{
    const int Width = 2000, High = 430;
    /// <summary>Part of a half figure that is shown: from the hat to the collar, with the thing beside the face.</summary>
    const float Left = -24, Top = -10, Right = 384, Collar = 290;
    /// <summary>Factor by which the half figure is enlarged.</summary>
    const float Larger = 2.2f;

    /// <summary>A narrow band at the edge of the screen, for the name of a skill.</summary>
    public static void Strip(SKCanvas g)
    {
        using var cloth = Brushwork.Blend(new(0, 0, 300, 0), [Ink.Cinnabar.Dark(.25f).Alpha(.95f), Ink.Cinnabar.Dark(.35f).Alpha(0)], [.5f, 1], true);
        g.DrawRoundRect(new SKRect(0, 3, 300, 51), 12, 12, cloth);
    }

    /// <summary>The shown part of a half figure, enlarged, with a seam of light around it.</summary>
    public static Picture Near(Picture half) => new((Right - Left) * Larger, (Collar - Top) * Larger, g =>
    {
        using SKBitmap large = half.Paint(g.TotalMatrix.ScaleX * Larger);
        using var seam = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 0, 11, 11, Ink.Paper.Alpha(.9f)) };
        g.Scale(Larger);
        g.DrawBitmap(large, SKRect.Create(-half.Bleed - Left, -half.Bleed - Top, half.Width, half.Height), SKSamplingOptions.Default, seam);
    });

    /// <summary>
    /// The slash in the colour of the caster's clothes. The caster stands at the left; the tool is seen large and pale where the
    /// skill's name goes.
    /// </summary>
    public static Picture Band(Figure who) => new(Width, High, g =>
    {
        SKColor cloth = Cloth(who.Look), light = Ink.Mix(cloth, Ink.Hex("#FFC46A"), .5f);
        using (var wash = Brushwork.Blend(SKRect.Create(Width, High), [cloth.Dark(.2f), cloth, cloth.Dark(.32f)]))
            g.DrawRect(0, 0, Width, High, wash);
        g.Glow(660, 190, 520, light.Light(.2f).Alpha(.9f));
        var air = new Random(5);
        for (int i = 0; i < 44; i++)
        {
            float y = air.Between(10, High - 10), x = air.Between(-200, 1500), far = air.Between(300, 900);
            g.Brush($"M{x + far} {y}H{x}", air.Between(2, 12), light.Light(.3f).Alpha(.26f), 0, 0);
        }
        if (who.Look != null) Thing(g, who.Look, cloth);
        g.Line($"M0 5H{Width}M0 {High - 5}H{Width}", Ink.GoldHigh, 7);
        g.Line($"M0 15H{Width}M0 {High - 15}H{Width}", cloth.Dark(.6f), 5);
    });

    static void Thing(SKCanvas g, Look k, SKColor cloth)
    {
        const float Turn = -24, Wide = 680, Middle = 1270;
        Tool tool = k.Tool != Tool.None ? k.Tool : k.Back;
        if (tool == Tool.None) return;
        void Draw(SKCanvas on) => on.At(0, 0, () => Gear.Of(tool).Draw(new(on, 2, Turn)), turn: Turn);
        SKRect taken = Extent.Of(new(-200, -200, 200, 200), 2, Draw);
        float scale = MathF.Min(Wide / taken.Width, (High + 60) / taken.Height);
        // Outlines stay clearer than the colours between them.
        SKColor pale = Ink.Mix(cloth, Ink.Paper, .7f);
        using var drawn = SKColorFilter.CreateColorMatrix(
            [0, 0, 0, 0, pale.Red / 255f, 0, 0, 0, 0, pale.Green / 255f, 0, 0, 0, 0, pale.Blue / 255f, -.18f, -.34f, -.06f, .74f, 0]);
        using var faint = new SKPaint { ColorFilter = drawn };
        g.SaveLayer(faint);
        g.At(Middle - taken.MidX * scale, High / 2f - taken.MidY * scale, () => Draw(g), scale);
        g.Restore();
    }

    /// <summary>The first colour of the clothes that isn't grey, evened out in strength; a fixed one when all are grey.</summary>
    static SKColor Cloth(Look? k)
    {
        const float Colourful = 28;
        foreach (SKColor dye in k == null ? [] : (SKColor[])[k.Robe, k.Trim, k.Sash])
        {
            dye.ToHsv(out float hue, out float strength, out _);
            if (strength > Colourful) return SKColor.FromHsv(hue, Math.Clamp(strength, 55, 72), 50);
        }
        return k == null ? Ink.Hex("#7A2A22") : Ink.Hex("#4A4652");
    }
}
