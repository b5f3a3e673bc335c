using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>
/// Finds the shortest path over the cells of an area and straightens it. Straight runs are measured once for the whole area, so that a search only
/// stops at corners, where a path can bend.
/// </summary>
internal sealed class PathSearch
{
    const float Diagonal = 1.41421356f;

    /// <summary>A cell in which the path may bend.</summary>
    sealed class Bend(int cell) : IHeapItem<Bend>
    {
        public readonly int Cell = cell;
        /// <summary>Number of the search that has set the fields below.</summary>
        public int Search;
        /// <summary>Direction in which the bend was reached; -1 for the start.</summary>
        public int Direction;
        /// <summary>Length of the path from the start.</summary>
        public float Length;
        /// <summary>Least length that is left to the goal.</summary>
        public float Left;
        public Bend? Before;

        public int HeapIndex { get; set; }
        public int CompareTo(Bend? other) => (other!.Length + other.Left).CompareTo(Length + Left);
    }

    readonly WalkArea area;
    readonly int width;
    /// <summary>Differences of index to the eight cells around one, in a circle. Even ones are straight, odd ones diagonal.</summary>
    readonly int[] steps;
    /// <summary>For each straight direction and cell: steps to the next possible bend, or, from 0 downwards, to the wall.</summary>
    readonly short[][] runs;
    readonly Bend?[] bends;
    readonly Heap<Bend> open;
    readonly List<Vector2> loose = [], tight = [];
    int search, goal;

    public PathSearch(WalkArea area)
    {
        this.area = area;
        width = area.Width;
        steps = [1, 1 + width, width, width - 1, -1, -1 - width, -width, 1 - width];
        bends = new Bend?[area.CellCount];
        open = new(area.CellCount);
        runs = [Measure(0), Measure(2), Measure(4), Measure(6)];
    }

    /// <summary>Both ends have to lie in the same region.</summary>
    public void Run(Vector2 from, Vector2 to, List<Vector2> path)
    {
        if (Sees(from, to))
        {
            path.Add(from);
            path.Add(to);
            return;
        }

        search++;
        open.Clear();
        goal = area.CellAt(to);
        int start = area.CellAt(from);
        Reach(start, -1, 0, null);
        while (open.Count > 0)
        {
            Bend best = open.RemoveFirst();
            if (best.Cell == goal)
            {
                Trace(best, from, to, path);
                return;
            }
            FollowAll(best);
        }
    }

    /// <summary>Follows all directions from a bend that can't be reached on a shorter path.</summary>
    void FollowAll(Bend from)
    {
        int way = from.Direction;
        if (way < 0)
        {
            for (int any = 0; any < 8; any++) Follow(from, any);
            return;
        }
        Follow(from, way);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // After a diagonal, both straight directions beside it are new. After a straight run, only those that a wall has hidden so far.
            if (!IsStraight(way)) Follow(from, Turn(way, side));
            else if (IsWallEnding(from.Cell, way, side))
            {
                Follow(from, Turn(way, side));
                Follow(from, Turn(way, 2 * side));
            }
        }
    }

    static bool IsStraight(int way) => way % 2 == 0;

    /// <summary>The direction that is some eighths of a circle beside another one.</summary>
    static int Turn(int way, int eighths) => (way + eighths) & 7;

    /// <summary>Goes in one direction until the next bend or wall.</summary>
    void Follow(Bend from, int way)
    {
        int step = steps[way], at = from.Cell;
        if (IsStraight(way))
        {
            int run = StepsToBend(at, way);
            if (run > 0) Reach(at + run * step, way, from.Length + run, from);
            return;
        }
        int before = Turn(way, -1), after = Turn(way, 1);
        for (int length = 1; area.IsOpen(at + steps[before]) && area.IsOpen(at + steps[after]) && area.IsOpen(at + step); length++)
        {
            at += step;
            if (at != goal && StepsToBend(at, before) == 0 && StepsToBend(at, after) == 0) continue;
            Reach(at, way, from.Length + length * Diagonal, from);
            return;
        }
    }

    /// <summary>Steps in a straight direction to the next possible bend or to the goal; 0 when a wall comes first.</summary>
    int StepsToBend(int at, int way)
    {
        int run = runs[way / 2][at], toGoal = StepsToGoal(at, way);
        if (toGoal > 0 && toGoal <= Math.Abs(run)) return toGoal;
        return Math.Max(0, run);
    }

    /// <summary>Steps to the goal; 0 or less when it doesn't lie straight ahead.</summary>
    int StepsToGoal(int at, int way)
    {
        int rows = goal / width - at / width, columns = goal % width - at % width;
        return way switch
        {
            0 when rows == 0 => columns,
            4 when rows == 0 => -columns,
            2 when columns == 0 => rows,
            6 when columns == 0 => -rows,
            _ => 0,
        };
    }

    void Reach(int cell, int way, float length, Bend? from)
    {
        Bend bend = bends[cell] ??= new(cell);
        bool known = bend.Search == search;
        if (known && bend.Length <= length) return;
        if (!known)
        {
            int rows = Math.Abs(goal / width - cell / width), columns = Math.Abs(goal % width - cell % width);
            bend.Left = Math.Max(rows, columns) + (Diagonal - 1) * Math.Min(rows, columns);
        }
        bend.Search = search;
        bend.Direction = way;
        bend.Length = length;
        bend.Before = from;
        if (known && open.Contains(bend)) open.UpdateItem(bend);
        else open.Add(bend);
    }

    /// <summary>True when a wall on this side ends here, so that paths can turn to it.</summary>
    bool IsWallEnding(int at, int way, int side)
    {
        int beside = steps[Turn(way, 2 * side)];
        return area.IsOpen(at + beside) && !area.IsOpen(at + beside - steps[way]);
    }

    /// <summary>The runs of all cells in one direction. It begins at the far end, as each cell needs the next one.</summary>
    short[] Measure(int way)
    {
        var run = new short[area.CellCount];
        int step = steps[way];
        for (int i = 0; i < run.Length; i++)
        {
            int at = step > 0 ? run.Length - 1 - i : i, next = at + step;
            if (!area.IsOpen(at) || !area.IsOpen(next)) continue;
            if (IsWallEnding(next, way, -1) || IsWallEnding(next, way, 1)) run[at] = 1;
            else run[at] = (short)(run[next] > 0 ? run[next] + 1 : run[next] - 1);
        }
        return run;
    }

    void Trace(Bend last, Vector2 from, Vector2 to, List<Vector2> path)
    {
        loose.Clear();
        loose.Add(to);
        for (Bend bend = last; bend.Before is { } before; bend = before)
            for (int at = bend.Cell; at != before.Cell;)
            {
                at -= steps[bend.Direction];
                loose.Add(new(at % width + .5f, at / width + .5f));
            }
        loose.Add(from);
        // The first pass leaves detours behind its bends. A second one from the other end removes them.
        Tighten(loose, tight);
        Spread(tight, loose);
        Tighten(loose, path);
    }

    /// <summary>Keeps only the points where the path has to bend.</summary>
    void Tighten(List<Vector2> way, List<Vector2> result)
    {
        result.Clear();
        result.Add(way[0]);
        for (int i = 2; i < way.Count; i++) if (!Sees(result[^1], way[i])) result.Add(way[i - 1]);
        result.Add(way[^1]);
    }

    /// <summary>The same path backwards, with a point for every cell.</summary>
    static void Spread(List<Vector2> way, List<Vector2> result)
    {
        result.Clear();
        for (int i = way.Count - 1; i > 0; i--)
        {
            int parts = (int)MathF.Ceiling(Vector2.Distance(way[i], way[i - 1]));
            for (int part = 0; part < parts; part++) result.Add(Vector2.Lerp(way[i], way[i - 1], part / (float)parts));
        }
        result.Add(way[0]);
    }

    /// <summary>True when a straight line stays on open cells. Touching the corner of a closed cell isn't allowed.</summary>
    bool Sees(Vector2 from, Vector2 to)
    {
        Vector2 line = to - from;
        int x = (int)from.X, y = (int)from.Y, left = Math.Abs((int)to.X - x) + Math.Abs((int)to.Y - y);
        int stepX = Math.Sign(line.X), stepY = Math.Sign(line.Y);
        // Distances along the line, as shares of its length: between two borders of columns and of rows, then to the next of each.
        (float everyX, float everyY) = (stepX / line.X, stepY / line.Y);
        float nextX = FirstBorder(from.X, line.X), nextY = FirstBorder(from.Y, line.Y);
        while (left > 0)
        {
            bool isCorner = Math.Abs(nextX - nextY) < .0001f, isAcross = nextX < nextY;
            if (isCorner && !(area.IsOpen(y * width + x + stepX) && area.IsOpen((y + stepY) * width + x))) return false;
            if (isCorner || isAcross)
            {
                x += stepX;
                nextX += everyX;
                left--;
            }
            if (isCorner || !isAcross)
            {
                y += stepY;
                nextY += everyY;
                left--;
            }
            if (!area.IsOpen(y * width + x)) return false;
        }
        return true;

        static float FirstBorder(float start, float length)
        {
            if (length == 0) return float.MaxValue;
            int border = length > 0 ? (int)start + 1 : (int)start;
            return (border - start) / length;
        }
    }
}
