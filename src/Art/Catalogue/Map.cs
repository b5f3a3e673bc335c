using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Who or what stands on a map. The number is its place in the map's list for ever: saves remember it.</summary>
public sealed record MapPlace(string Role, int Number, int Id, SKPoint At)
{
    /// <summary>Of an exit in the tower: where it lies.</summary>
    public string Way { get; init; } = "";
    /// <summary>The mood that a sealed map must carry for its leader to appear; 0 for always.</summary>
    public int When { get; init; }
}

/// <summary>A map: its ground in tiles, the area people can walk on, and who stands there. All measures are pixels from the upper left corner.</summary>
public sealed class Map : IDisposable
{
    public const int Tile = MapPainter.Piece;

    readonly MapPlan plan;
    readonly Lazy<MapPainter> painter;

    internal Map(MapPlan plan) { this.plan = plan; painter = new(() => new(plan)); }

    public string Name => plan.Name;
    public int Columns => plan.Width / Tile;
    public int Rows => plan.Height / Tile;
    public SKPoint Start => plan.Start;
    public IReadOnlyList<MapPlace> Places => plan.Places;
    public Walkable Walkable => painter.Value.Walkable;

    /// <summary>One tile of the ground with all that stands on it. Several threads may paint at once.</summary>
    public SKBitmap Paint(int column, int row) => painter.Value.Paint(SKRectI.Create(column * Tile, row * Tile, Tile, Tile));

    public void Dispose() { if (painter.IsValueCreated) painter.Value.Dispose(); }
}
