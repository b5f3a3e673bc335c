using System.Collections.Concurrent;
using System.Numerics;
using Qelmarch.Art;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>
/// A map's file and its walkable ground. Files count pixels from the upper left corner; in the world the middle of the first tile is (0, 0),
/// and y grows upwards.
/// </summary>
public sealed record MapLand(Art.Map Map, Walkable Ground, WalkArea Area, Ripple[] Water)
{
    /// <summary>Walkable ground of maps that were open before. It is kept, because computing it takes long.</summary>
    static readonly ConcurrentDictionary<string, Walkable> Known = [];

    public const float UnitsPerPixel = .01f;
    /// <summary>Units that a tile is wide and high.</summary>
    public const float Tile = Art.Map.Tile * UnitsPerPixel;

    /// <summary>Leads from pixels of the map to units of the world.</summary>
    public static Matrix3x2 PixelsOf(SceneObject field) => new Matrix3x2(UnitsPerPixel, 0, 0, -UnitsPerPixel, -Tile / 2, Tile / 2) * field.World2D;

    public static Vector2 ToWorld(SKPoint pixel) => new(pixel.X * UnitsPerPixel - Tile / 2, Tile / 2 - pixel.Y * UnitsPerPixel);
    public static SKPoint ToPixel(Vector2 place) => new((place.X + Tile / 2) / UnitsPerPixel, (Tile / 2 - place.Y) / UnitsPerPixel);

    /// <summary>Lower left corner of the map, in units.</summary>
    public Vector2 Low => new(-Tile / 2, Tile / 2 - Map.Rows * Tile);
    /// <summary>Upper right corner of the map, in units.</summary>
    public Vector2 High => new(Map.Columns * Tile - Tile / 2, Tile / 2);

    /// <summary>Reads a map on another thread, which takes up to a second.</summary>
    /// <param name="opened">Called on the main thread; with null when there is no such map, or when it can't be read.</param>
    public static void Open(string name, Action<MapLand?> opened) => BackgroundWork.Do($"Map {name}", () =>
    {
        MapLand? land = null;
        Exception? fault = null;
        try { land = Read(name); }
        catch (Exception caught) { fault = caught; }
        return (Bytes: 0, Deliver);

        void Deliver()
        {
            if (fault != null) Log.Fault(fault, $"Map {name}");
            opened(land);
        }
    });

    static MapLand? Read(string name)
    {
        if (Catalogue.Map(name) is not { } map) return null;
        Walkable ground = Known.GetOrAdd(name, _ => map.Walkable);
        return new(map, ground, AreaOf(ground), map.Ripples);
    }

    /// <summary>The ground that can be walked on in this part of the story.</summary>
    static WalkArea AreaOf(Walkable ground)
    {
        float cell = Walkable.Cell * UnitsPerPixel;
        Func<int, int, bool> isOpen = ground.In(CNetSys.Instance.IsIn);
        var corner = new Vector2(-Tile / 2, Tile / 2 - ground.Rows * cell);
        // The rows of a map's file begin at the top, those of a WalkArea at the bottom.
        return new(ground.Columns, ground.Rows, cell, corner, (column, row) => isOpen(column, ground.Rows - 1 - row));
    }

    /// <summary>The same map with the ground that can be walked on in this part of the story.</summary>
    public MapLand Renewed() => Ground.Chapters.Any() ? this with { Area = AreaOf(Ground) } : this;
}
