using Qelmarch.Art;
using SkiaSharp;

namespace Qelmarch.Look;

/// <summary>Draws hits and other effects, one a row, over a fighter who is hit, by day and at night.</summary>
static class BlowSheet
{
    const int Wide = 190, High = 190, Moments = 7;

    public static bool Draw(string[] names)
    {
        using var picture = new SKBitmap(Wide * Moments, High * names.Length);
        using var g = new SKCanvas(picture);
        using var font = new SKFont(Fonts.Bold, 16);
        Animation struck = Catalogue.Figure("20040")!.Clip("hurt")!;
        for (int row = 0; row < names.Length; row++)
        {
            if (Catalogue.Effect(names[row]) is not { } effect)
            {
                Console.WriteLine($"{names[row]}: no such effect");
                return false;
            }
            for (int i = 0; i < Moments; i++)
            {
                bool night = i % 2 == 1;
                g.Save();
                g.Translate(i * Wide, row * High);
                g.ClipRect(new(0, 0, Wide, High));
                g.Clear(SKColor.Parse(night ? "#27304C" : "#DCCBA0"));
                g.Translate(Wide / 2, High * .86f);
                g.Save();
                g.Scale(-1, 1);
                struck.Draw(g, .3f);
                g.Restore();
                g.Translate(0, -66);
                effect.Draw(g, (i + .3f) / Moments);
                g.Restore();
                using var ink = new SKPaint { Color = night ? SKColors.White : SKColors.Black, IsAntialias = true };
                g.DrawText($"{(i == 0 ? names[row] + "  " : "")}{(i + .3f) / Moments * effect.Seconds:0.00}", i * Wide + 6, row * High + 18, SKTextAlign.Left,
                    font, ink);
            }
        }
        PngFile.Save(picture, "effects.png");
        return true;
    }
}
