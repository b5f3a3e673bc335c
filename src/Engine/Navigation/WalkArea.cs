using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>The walkable ground of a map, in square cells.</summary>
public sealed class WalkArea
{
    readonly int columns, rows;
    /// <summary>Length of a cell's side, in units of the world.</summary>
    readonly float cell;
    readonly Vector2 corner;
    /// <summary>Region of each cell, row by row; 0 for closed cells, -1 for open ones that have none yet.</summary>
    readonly int[] regions;
    readonly PathSearch search;

    /// <summary>Walkable area of the loaded map; null when no map is loaded.</summary>
    public static WalkArea? Current { get; set; }

    /// <param name="cell">Length of a cell's side, in units of the world.</param>
    /// <param name="corner">Lower left corner of the area, in the world.</param>
    /// <param name="isOpen">True when the cell in this column and row (from below) can be walked on.</param>
    public WalkArea(int columns, int rows, float cell, Vector2 corner, Func<int, int, bool> isOpen)
    {
        (this.columns, this.rows, this.cell, this.corner) = (columns, rows, cell, corner);
        // A closed edge all around, so that no search has to check for the end of the area.
        Width = columns + 2;
        regions = new int[Width * (rows + 2)];
        for (int y = 0; y < rows; y++)
            for (int x = 0; x < columns; x++) regions[(y + 1) * Width + x + 1] = isOpen(x, y) ? -1 : 0;
        int count = 0;
        for (int i = 0; i < regions.Length; i++)
        {
            if (regions[i] >= 0) continue;
            count++;
            Flood(i, count);
        }
        search = new PathSearch(this);
    }

    /// <summary>Makes an area from its outlines. An outline within another one is a hole.</summary>
    public static WalkArea From(IReadOnlyList<Vector2[]> outlines, float cell)
    {
        (Vector2 low, Vector2 high) = (new(float.MaxValue), new(float.MinValue));
        foreach (Vector2 point in outlines.SelectMany(line => line))
        {
            low = Vector2.Min(low, point);
            high = Vector2.Max(high, point);
        }
        if (low.X > high.X) return new(1, 1, cell, default, (_, _) => false);

        return new((int)MathF.Ceiling((high.X - low.X) / cell), (int)MathF.Ceiling((high.Y - low.Y) / cell), cell, low, (column, row) =>
        {
            Vector2 middle = low + new Vector2(column + .5f, row + .5f) * cell;
            bool inside = false;
            foreach (Vector2[] line in outlines) inside ^= Outline.Surrounds(line, middle);
            return inside;
        });
    }

    internal int Width { get; }
    internal int CellCount => regions.Length;

    /// <summary>Cells with the same number can reach each other. 0 can't be walked on.</summary>
    internal int Region(int at) => regions[at];
    internal bool IsOpen(int at) => regions[at] != 0;

    public bool IsWalkable(Vector2 point) => IsOpen(CellAt(ToCells(point)));

    /// <summary>The nearest walkable point, which is the point itself if it can be walked on.</summary>
    public Vector2 Nearest(Vector2 point) => Nearest(point, 0);

    /// <summary>The point nearest to a goal that can be reached from `from`.</summary>
    public Vector2 Nearest(Vector2 goal, Vector2 from) => Nearest(goal, Region(CellAt(ToCells(Nearest(from)))));

    /// <summary>Fills `path` with the corners of the shortest way, start and end included. False when there is none.</summary>
    public bool FindPath(Vector2 from, Vector2 to, List<Vector2> path)
    {
        path.Clear();
        (Vector2 start, Vector2 end) = (ToCells(from), ToCells(to));
        int region = Region(CellAt(start));
        if (region == 0 || region != Region(CellAt(end))) return false;
        search.Run(start, end, path);
        for (int i = 0; i < path.Count; i++) path[i] = corner + (path[i] - Vector2.One) * cell;
        return true;
    }

    /// <summary>Index of a cell; 0, which is closed, for places outside.</summary>
    internal int CellAt(Vector2 place)
    {
        bool isInside = place.X >= 1 && place.Y >= 1 && place.X < columns + 1 && place.Y < rows + 1;
        return isInside ? (int)place.Y * Width + (int)place.X : 0;
    }

    /// <summary>A point of the world in cells, with the closed edge.</summary>
    Vector2 ToCells(Vector2 point) => (point - corner) / cell + Vector2.One;

    Vector2 Nearest(Vector2 point, int region)
    {
        Vector2 place = ToCells(point), best = place;
        if (Fits(CellAt(place))) return point;
        int x = Math.Clamp((int)MathF.Floor(place.X), 1, columns), y = Math.Clamp((int)MathF.Floor(place.Y), 1, rows);
        float least = float.MaxValue;
        // Ring by ring, until the next one can't hold anything nearer.
        for (int ring = 0; ring <= Math.Max(columns, rows) && (ring - 1) * (ring - 1) <= least; ring++)
            for (int i = -ring; i <= ring; i++)
            {
                Look(x + i, y - ring);
                Look(x + i, y + ring);
                Look(x - ring, y + i);
                Look(x + ring, y + i);
            }
        return corner + (best - Vector2.One) * cell;

        bool Fits(int at) => region == 0 ? IsOpen(at) : Region(at) == region;

        void Look(int column, int row)
        {
            if (column < 1 || row < 1 || column > columns || row > rows || !Fits(row * Width + column)) return;
            // A little inside of the cell: on its edge, rounding might put the point into the next one.
            Vector2 low = new(column + .01f, row + .01f), near = Vector2.Clamp(place, low, low + new Vector2(.98f));
            float far = Vector2.DistanceSquared(near, place);
            if (far >= least) return;
            best = near;
            least = far;
        }
    }

    /// <summary>Gives a number to all open cells that can be reached from one.</summary>
    void Flood(int start, int number)
    {
        Stack<int> next = new([start]);
        while (next.TryPop(out int at))
        {
            if (regions[at] >= 0) continue;
            regions[at] = number;
            next.Push(at - 1);
            next.Push(at + 1);
            next.Push(at - Width);
            next.Push(at + Width);
        }
    }
}
