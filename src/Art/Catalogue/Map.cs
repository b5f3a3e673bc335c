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

/// <summary>
/// A map: its size, the area people can walk on, and who stands there. All measures are pixels from the upper left corner. Its
/// ground is pictures of its own, "maps/ZhouPengDu/0" and on, row by row.
/// </summary>
public sealed class Map
{
    public const int Tile = MapPainter.Piece;

    static readonly System.Threading.Lock Door = new();
    static Map? latest;

    readonly string id;
    readonly MapPlan plan;
    readonly Lazy<MapPainter> painter;

    Map(string id) { this.id = id; plan = MapPlan.Load(id); painter = new(() => new(plan)); }

    /// <summary>Tiles are asked for one by one, but what they share is worked out once: the map that was asked for last stays.</summary>
    internal static Map? Find(string id)
    {
        lock (Door) return latest?.id.Equals(id, StringComparison.OrdinalIgnoreCase) == true ? latest : MapPlan.Exists(id)
            ? latest = new(id) : null;
    }

    public string Name => plan.Name;
    public int Columns => plan.Width / Tile;
    public int Rows => plan.Height / Tile;
    public SKPoint Start => plan.Start;
    public IReadOnlyList<MapPlace> Places => plan.Places;
    public Walkable Walkable => painter.Value.Walkable;

    internal Picture? Ground(int tile) => tile < 0 || tile >= Columns * Rows ? null
        : new(Tile, Tile, () => painter.Value.Paint(SKRectI.Create(tile % Columns * Tile, tile / Columns * Tile, Tile, Tile)));
}
