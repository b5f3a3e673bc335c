using System.Globalization;
using System.Xml.Linq;
using Qelmarch.Art;
using SkiaSharp;

namespace Qelmarch.Look;

/// <summary>Draws a whole map from its file, with areas where people can't walk, and who stands where.</summary>
static class MapSheet
{
    const float Scale = .4f;
    static readonly SKColor Wall = new(0xD0, 0x30, 0x20, 0x58);

    static readonly Dictionary<string, SKColor> Roles = new()
    {
        ["person"] = SKColors.LightGreen,
        ["monster"] = SKColors.Salmon,
        ["chest"] = SKColors.Gold,
        ["drop"] = SKColors.Khaki,
        ["buff"] = SKColors.Orange,
        ["exit"] = SKColors.White,
        ["fly"] = SKColors.SkyBlue,
    };

    public static bool Draw(string file)
    {
        var plan = new MapPlan(XDocument.Load(file, LoadOptions.SetLineInfo).Root!);
        using var painter = new MapPainter(plan);
        using var sheet = new SKBitmap((int)(plan.Width * Scale), (int)(plan.Height * Scale));
        using var g = new SKCanvas(sheet);
        g.Scale(Scale);
        Ground(g, plan, painter);
        Walls(g, painter.Walkable);
        foreach (MapPlace place in plan.Places) Mark(g, place);
        g.Text("⌂", plan.Start.X, plan.Start.Y, 60, SKColors.Cyan, Align.Centre, Fonts.Bold, 8);

        MapPlace[] lost = [.. plan.Places.Where(place => !painter.Walkable.At(place.At.X, place.At.Y))];
        foreach (MapPlace place in lost) Console.WriteLine($"Nobody gets to {place.Role} {place.Number} at {place.At.X},{place.At.Y}.");
        PngFile.Save(sheet, Path.GetFileNameWithoutExtension(file) + "-map.png");
        return lost.Length == 0;
    }

    static void Ground(SKCanvas g, MapPlan plan, MapPainter painter)
    {
        const int Tile = MapPainter.Piece;
        SKRectI[] tiles =
        [
            .. from y in Enumerable.Range(0, plan.Height / Tile)
               from x in Enumerable.Range(0, plan.Width / Tile)
               select SKRectI.Create(x * Tile, y * Tile, Tile, Tile),
        ];
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        foreach (var (place, picture) in tiles.AsParallel().Select(tile => (tile, painter.Paint(tile))))
            using (picture) using (SKImage image = SKImage.FromBitmap(picture)) g.DrawImage(image, place.Left, place.Top, smooth);
    }

    static void Walls(SKCanvas g, Walkable ground)
    {
        using var red = new SKPaint { Color = Wall };
        for (int y = 0; y < ground.Rows; y++)
            for (int x = 0; x < ground.Columns; x++)
                if (!ground[x, y]) g.DrawRect(x * Walkable.Cell, y * Walkable.Cell, Walkable.Cell, Walkable.Cell, red);
    }

    static void Mark(SKCanvas g, MapPlace place)
    {
        SKColor colour = Roles[place.Role];
        using var spot = new SKPaint { Color = colour, IsAntialias = true };
        g.DrawCircle(place.At, 12, spot);
        string name = Catalogue.Figure(place.Id.ToString(CultureInfo.InvariantCulture))?.Name ?? $"{place.Role} {place.Id}";
        g.Text($"{place.Number} {name}", place.At.X, place.At.Y - 20, 30, colour, Align.Centre, Fonts.Bold, 6);
    }
}
