using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Qelmarch.Art.Tests;

public class MapTests
{
    /// <summary>Pixels at the upper and lower edge of the screen that the main page's buttons cover.</summary>
    const int Buttons = 150;

    [Fact]
    public void Map_objects_can_be_reached_and_have_different_numbers()
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(MapPlan.Names, name =>
        {
            var map = Catalogue.Map(name)!;
            foreach (var twins in map.Places.GroupBy(p => p.Number).Where(g => g.Count() > 1))
                faults.Add($"{name}: number {twins.Key} is given twice");
            foreach (var place in map.Places)
            {
                if (!map.Walkable.At(place.At.X, place.At.Y)) faults.Add($"{name}: nobody gets to {place.Role} {place.Number}");
                // The camera stops at the edge, and there the buttons of the main page lie over the land.
                if (place.Role == "exit" && map.Rows > 1 && (place.At.Y < Buttons || place.At.Y > map.Rows * Map.Tile - Buttons))
                    faults.Add($"{name}: buttons hide exit {place.Number}");
            }
            if (map.Ripples.Any(ripple => map.Walkable.At(ripple.At.X, ripple.At.Y))) faults.Add($"{name}: dry land has ripples");
        });
        Assert.Empty(faults);
    }

    /// <summary>Pictures stay known by name for as long as the game runs.</summary>
    [Fact]
    public void Map_is_freed_after_players_leave_it()
    {
        var (ground, land) = Visit(MapPlan.Names.First());
        Visit(MapPlan.Names.Last());
        GC.Collect();
        Assert.False(land.IsAlive);
        GC.KeepAlive(ground);

        [MethodImpl(MethodImplOptions.NoInlining)]
        static (Picture, WeakReference) Visit(string name)
        {
            var ground = Catalogue.Picture($"maps/{name}/0")!;
            ground.Paint().Dispose();
            return (ground, new(Catalogue.Map(name)));
        }
    }

    /// <summary>A thing may stand on a path only if the way around it is shorter than 700 pixels.</summary>
    [Fact]
    public void Painted_paths_can_be_walked()
    {
        const int Detour = 700 / Walkable.Cell;
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(MapPlan.Names, name =>
        {
            var plan = MapPlan.Load(name);
            var ground = Catalogue.Map(name)!.Walkable;
            foreach (var path in plan.Paths)
            {
                SKPoint? last = null;
                bool blocked = false;
                foreach (var at in Curve.Walk(path.Line, Walkable.Cell))
                {
                    if (!ground.At(at.X, at.Y)) { blocked = true; continue; }
                    if (blocked && last is { } before && Steps(ground, before, at, Detour) == null)
                        faults.Add($"{name}: no way from {before.X:0},{before.Y:0} to {at.X:0},{at.Y:0}");
                    last = at;
                    blocked = false;
                }
            }
        });
        Assert.True(faults.IsEmpty, string.Join('\n', faults.Order()));
    }

    /// <summary>Number of cells on the way from one point to another; null when it is longer than `most`.</summary>
    static int? Steps(Walkable ground, SKPoint from, SKPoint to, int most)
    {
        (int X, int Y) start = Cell(from), end = Cell(to);
        var seen = new HashSet<(int, int)> { start };
        var next = new Queue<((int X, int Y) At, int Steps)>([(start, 0)]);
        while (next.TryDequeue(out var here))
        {
            if (here.At == end) return here.Steps;
            if (here.Steps == most) continue;
            foreach (var (dx, dy) in ((int, int)[])[(1, 0), (-1, 0), (0, 1), (0, -1)])
            {
                var cell = (X: here.At.X + dx, Y: here.At.Y + dy);
                if (cell.X >= 0 && cell.Y >= 0 && cell.X < ground.Columns && cell.Y < ground.Rows && ground[cell.X, cell.Y] && seen.Add(cell))
                    next.Enqueue((cell, here.Steps + 1));
            }
        }
        return null;
        static (int X, int Y) Cell(SKPoint at) => ((int)at.X / Walkable.Cell, (int)at.Y / Walkable.Cell);
    }
}
