using Qelmarch.Art;
using SkiaSharp;

namespace Qelmarch.Look;

/// <summary>Draws pictures of the catalogue side by side.</summary>
static class PictureRow
{
    public static bool Draw(string[] names)
    {
        if (Array.Find(names, static name => Catalogue.Picture(name) == null) is { } unknown)
        {
            Console.WriteLine($"{unknown}: no such picture");
            return false;
        }
        SKBitmap[] pictures = [.. names.Select(static name => Catalogue.Picture(name)!.Paint())];
        using var row = new SKBitmap(pictures.Sum(static one => one.Width), pictures.Max(static one => one.Height));
        using var g = new SKCanvas(row);
        g.Clear(SKColor.Parse("#4A4039"));
        foreach (SKBitmap one in pictures)
        {
            g.DrawBitmap(one, 0, 0, SKSamplingOptions.Default);
            g.Translate(one.Width, 0);
            one.Dispose();
        }
        PngFile.Save(row, "pictures.png");
        return true;
    }
}
