using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Pictures whose names say how they are made: what they show, then which and in what colour.</summary>
static class Pictures
{
    /// <summary>Things, heads and frames fill a cell of this size and lie on each other without any shifting.</summary>
    const int Cell = 128;

    public static Picture? Find(string name)
    {
        var part = name.ToLowerInvariant().Split('/');
        return part switch
        {
            ["icon", var outline, var color] when Icons.Has(outline) && SKColor.TryParse(color, out var c) => new(Cell, Cell, g => g.Icon(outline, Cell / 2, Cell / 2, Cell * .64f, c)),
            ["chart", var outline, var color] when Icons.Has(outline) && SKColor.TryParse(color, out var c) => new(434, 440, g => MeridianChart.Draw(g, new(4, 4, 430, 436), outline, c)),
            ["frame", var digit] when int.TryParse(digit, out int quality) && quality is >= 1 and <= 6 => new(Cell, Cell, g => Cells.Ground(g, new(0, 0, Cell, Cell), quality)),
            ["uis", "headicon", var id] when Catalogue.Figure(id) is { } who => new(Cell, Cell, g => who.Head(g, Cell)),
            ["uis", "halficon", var id] when Catalogue.Figure(id) is { } who => new(Figures.HalfWidth, Figures.HalfHeight, who.Half),
            ["uis", "loading", var map] when MapPlan.Exists(map) => new(480, 480, g => Glimpse(g, map)),
            ["sprites", "battle", var place] when Place(place) is { } region => new(1334, 750, g => Backdrop.Battle(g, region)),
            _ => Sprites.All.GetValueOrDefault(name),
        };
    }

    static Region? Place(string id) => Regions.All.Concat(SpecialPlaces.All).FirstOrDefault(r => r.Id.Equals(id, StringComparison.OrdinalIgnoreCase));

    /// <summary>A look into a place before anybody enters it: its upper half, where that stands which it is known for.</summary>
    static void Glimpse(SKCanvas g, string map)
    {
        using var painter = new MapPainter(MapPlan.Load(map)); var plan = painter.Plan;
        int side = Math.Min(900, Math.Min(plan.Width, plan.Height));
        using var view = painter.Paint(SKRectI.Create((plan.Width - side) / 2, (plan.Height - side) / 4, side, side));
        g.DrawBitmap(view, new SKRect(0, 0, 480, 480), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
