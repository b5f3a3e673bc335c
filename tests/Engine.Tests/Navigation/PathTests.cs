/*
 * Checks WalkArea: finding paths, building an area from outlines, and finding the nearest walkable
 * point. Paths are judged by their length and by sampling points along each stretch. Random maps
 * are compared with Plain, a simple search that serves as the yardstick. Cells have size 1 in the
 * path tests, so the centre of cell (x, y) lies at x + .5, y + .5.
 */
using System.Numerics;

namespace Qelmarch.Engine.Tests;

public class PathTests : IDisposable
{
    public PathTests() => World.Reset();
    public void Dispose() => World.Reset();

    static float Length(List<Vector2> path) => path.Zip(path.Skip(1), Vector2.Distance).Sum();

    /// <summary>
    /// A length of -1 stands for no path. FindPath must then return false.
    /// </summary>
    [Theory]
    [InlineData(.5f, 5.5f, 5)]       // straight up
    [InlineData(1.5f, .5f, 1)]
    [InlineData(8.5f, 5.5f, -1)]     // an island
    [InlineData(1.5f, 4.5f, -1)]     // into a wall
    [InlineData(5.5f, 1.5f, 12)]     // the shorter path between two touching corners is closed
    public void Paths_go_round_walls_and_never_between_touching_corners(float x, float y, float length)
    {
        List<Vector2> path = [];
        Assert.Equal(length >= 0, Ground.Room.FindPath(new(.5f, .5f), new(x, y), path));
        if (length > 0) Assert.Equal(length, Length(path), .1f);
        AssertOpen(Ground.Room, path);
    }

    static void AssertOpen(WalkArea area, List<Vector2> path)
    {
        // Each stretch is sampled at about a hundred points, because open corners alone don't
        // prove that the line between them is open.
        foreach ((Vector2 a, Vector2 b) in path.Zip(path.Skip(1)))
            for (float t = 0; t <= 1; t += .01f) Assert.True(area.IsWalkable(Vector2.Lerp(a, b, t)), $"{a} to {b}");
    }

    [Fact]
    public void Paths_are_never_longer_than_those_of_a_plain_search()
    {
        // A fixed seed gives the same 40 maps on each run, so a failure can be repeated.
        Chance.Seed(5);
        List<Vector2> path = [];
        for (int map = 0; map < 40; map++)
        {
            const int Size = 24;
            var closed = new bool[Size, Size];
            // The same cell can be drawn twice, so at most 180 of 576 are closed. Start and goal
            // may be among them, and then both searches must fail.
            for (int i = 0; i < 180; i++) closed[Chance.Whole(0, Size), Chance.Whole(0, Size)] = true;
            var area = new WalkArea(Size, Size, 1, default, (x, y) => !closed[x, y]);
            (int X, int Y) from = (Chance.Whole(0, Size), Chance.Whole(0, Size)), to = (Chance.Whole(0, Size), Chance.Whole(0, Size));
            float plain = Plain(closed, from, to);
            // The list is used again for each map, so FindPath has to replace what the last call
            // left in it.
            bool found = area.FindPath(new(from.X + .5f, from.Y + .5f), new(to.X + .5f, to.Y + .5f), path);
            Assert.Equal(plain < float.MaxValue, found);
            // The plain search knows only eight directions: its path can be longer.
            Assert.True(plain == float.MaxValue || Length(path) <= plain + .01f);
            AssertOpen(area, path);
        }
    }

    /// <summary>Length of the shortest path in eight directions.</summary>
    static float Plain(bool[,] closed, (int X, int Y) from, (int X, int Y) to)
    {
        int size = closed.GetLength(0);
        HashSet<(int, int)> seen = [];
        PriorityQueue<(int X, int Y), float> next = new();
        // A closed start leaves the queue empty, which ends in float.MaxValue, the sign for no
        // path.
        if (Open(from.X, from.Y)) next.Enqueue(from, 0);
        while (next.TryDequeue(out var at, out float length))
        {
            // The queue gives the shortest length first, so the goal's length is final when it is
            // taken out, not when it is put in. Longer entries for a cell already seen are
            // dropped.
            if (at == to) return length;
            if (!seen.Add(at)) continue;
            for (int x = -1; x <= 1; x++)
                for (int y = -1; y <= 1; y++)
                {
                    // A diagonal step needs both cells beside it open: from (0, 0) to (1, 1), that
                    // means (1, 0) and (0, 1). For a straight step the extra checks only repeat
                    // the two cells involved.
                    if (!Open(at.X + x, at.Y + y) || !Open(at.X + x, at.Y) || !Open(at.X, at.Y + y)) continue;
                    next.Enqueue((at.X + x, at.Y + y), length + MathF.Sqrt(x * x + y * y));
                }
        }
        return float.MaxValue;

        bool Open(int x, int y) => x >= 0 && y >= 0 && x < size && y < size && !closed[x, y];
    }

    [Fact]
    public void Walk_area_from_outlines_has_holes_and_finds_the_nearest_edge()
    {
        Vector2[] outside = [new(-5, -5), new(5, -5), new(5, 5), new(-5, 5)], hole = [new(-2, -2), new(2, -2), new(2, 2), new(-2, 2)];
        // The second outline lies inside the first and cuts a hole, leaving a ring between 2 and 5
        // from the middle.
        WalkArea area = WalkArea.From([outside, hole], .1f);
        Assert.True(area.IsWalkable(new(-3, 0)));
        Assert.False(area.IsWalkable(Vector2.Zero) || area.IsWalkable(new(6, 0)) || area.IsWalkable(new(float.NaN, 0)));
        Assert.Equal(new(3, 3), area.Nearest(new(3, 3)));
        (Vector2, Vector2)[] edges = [(new(1.5f, .3f), new(2, .3f)), (new(100, 1), new(5, 1)), (new(-9, -8), new(-5, -5))];
        foreach ((Vector2 from, Vector2 edge) in edges)
        {
            Assert.Equal(0, Vector2.Distance(edge, area.Nearest(from)), .01f);
            // The point found must itself be walkable, so it may lie slightly beside the exact
            // edge, within .01.
            Assert.True(area.IsWalkable(area.Nearest(from)));
        }
        // An area without outlines has no ground to offer, so Nearest returns the point it was
        // given.
        Assert.Equal(Vector2.One, WalkArea.From([], 1).Nearest(Vector2.One));
    }
}
