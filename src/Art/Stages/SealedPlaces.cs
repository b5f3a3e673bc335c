using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Pictures of places that are still closed: a round gate, and a chest on the stairs of the tower.</summary>
static class SealedPlaces
{
    /// <summary>
    /// A round gate with a strip of paper over its lock. The middle is left open, so that the place behind it shows through.
    /// </summary>
    public static void MoonGate(SKCanvas g)
    {
        const float X = 300, Y = 376;
        using var wall = Brushwork.OvalPath(X, Y, 238, 238);
        g.Oval(X, Y, 256, 256, Ink.Hex("#9C9484"), 6, 5);
        using (var hole = new SKPaint { BlendMode = SKBlendMode.Clear, IsAntialias = true }) g.DrawPath(wall, hole);
        using (var ink = Brushwork.Pen(Ink.Black, 8)) g.DrawPath(wall, ink);
        using (var rim = Brushwork.Pen(Ink.GoldLow, 3)) g.DrawPath(wall, rim);
        g.At(X + 150, Y - 176, () =>
        {
            g.Shape("M-24 -66L26 -62L22 66L-28 62Z", Ink.Hex("#E8C35A"), 4, 3);
            g.TextMid("封", -1, -24, 42, Ink.Cinnabar, Align.Centre, Fonts.Brush);
            g.TextMid("印", -1, 26, 42, Ink.Cinnabar, Align.Centre, Fonts.Brush);
        }, turn: 14);
    }

    /// <summary>The wall around the gate: bricks under a row of tiles, from one edge of the page to the other.</summary>
    public static void Wall(SKCanvas g)
    {
        const int Across = 24;
        g.DrawColor(Ink.Hex("#5E5450"));
        var dry = new Random(3);
        for (int i = 0; i < Across * 14; i++)
        {
            float x = i % Across * 58 - 20 + i / Across % 2 * 22, y = 118 + i / Across * 48;
            g.Line($"M{x} {y}h{dry.Between(28, 50)}", Ink.Hex("#463E3A"), 2.4f);
        }
        g.Shape("M-20 88V50H1360V88Z", Ink.Hex("#39444C"), 5, 4);
        for (float x = 4; x < 1340; x += 22) g.Line($"M{x} 66L{x - 4} 85", Ink.Hex("#22292E"), 3);
    }

    /// <summary>Three steps of the tower in a beam of light, for a chest at (667, 418).</summary>
    public static void TowerStair(SKCanvas g)
    {
        Backdrop.Quiet(g, SpecialPlaces.All.First(p => p.Id == "TowerMiddle"));
        g.Shade(new(0, 0, 1334, 750), .7f, .78f);
        using (var ray = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(667, 300), 560, [Ink.Hex("#FFE08A").Alpha(.32f), Ink.Hex("#FFE08A").Alpha(0)],
                SKShaderTileMode.Clamp)
        })
            for (int i = 0; i < 14; i++)
            {
                float a = i / 14f * MathF.Tau;
                using var beam = Brushwork.Polygon(
                [
                    new(667, 300), new(667 + 640 * MathF.Cos(a - .1f), 300 + 640 * MathF.Sin(a - .1f)),
                    new(667 + 640 * MathF.Cos(a + .1f), 300 + 640 * MathF.Sin(a + .1f))
                ]);
                g.DrawPath(beam, ray);
            }
        g.Glow(667, 300, 320, Ink.Hex("#FFD27A").Alpha(.5f));
        for (int i = 0; i < 3; i++) g.Shape($"M{667 - 170 - i * 56} {404 + i * 32}H{667 + 170 + i * 56}L{667 + 186 + i * 56} {436 + i * 32}"
            + $"H{667 - 186 - i * 56}Z",
            Ink.Hex("#7E7A92").Light(.1f * (2 - i)), 4, 0);
    }
}
