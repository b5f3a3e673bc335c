using System.Numerics;

namespace Qelmarch.Engine.Tests;

public class PathTests : IDisposable
{
    public PathTests() => World.Reset();
    public void Dispose() => World.Reset();

    /// <summary>Drawn as it is seen: the last line is the lowest row, # is closed.</summary>
    static WalkArea Draw(params string[] lines) => new(lines[0].Length, lines.Length, 1, default, (x, y) => lines[lines.Length - 1 - y][x] != '#');

    static readonly WalkArea room = Draw(
        "......#..",
        ".####.#..",
        "....#.###",
        ".##.#....",
        ".#..#.##.",
        "..#...#..");

    static float Length(List<Vector2> path) => path.Zip(path.Skip(1), Vector2.Distance).Sum();

    [Theory]
    [InlineData(.5f, 5.5f, 5)]       // straight up
    [InlineData(1.5f, .5f, 1)]
    [InlineData(8.5f, 5.5f, -1)]     // an island
    [InlineData(1.5f, 4.5f, -1)]     // into a wall
    [InlineData(5.5f, 1.5f, 12)]     // there is a shorter one between corners that touch, but nobody fits through
    public void Ways_go_round_walls_and_never_through_their_corners(float x, float y, float length)
    {
        List<Vector2> path = [];
        Assert.Equal(length >= 0, room.FindPath(new(.5f, .5f), new(x, y), path));
        if (length > 0) Assert.Equal(length, Length(path), .1f);
        AssertOpen(room, path);
    }

    static void AssertOpen(WalkArea area, List<Vector2> path)
    {
        foreach ((Vector2 a, Vector2 b) in path.Zip(path.Skip(1)))
            for (float t = 0; t <= 1; t += .01f) Assert.True(area.IsWalkable(Vector2.Lerp(a, b, t)), $"{a} to {b}");
    }

    [Fact]
    public void Ways_over_random_ground_are_no_longer_than_a_plain_search_finds_them()
    {
        Chance.Seed(5);
        List<Vector2> path = [];
        for (int map = 0; map < 40; map++)
        {
            const int size = 24;
            var closed = new bool[size, size];
            for (int i = 0; i < 180; i++) closed[Chance.Whole(0, size), Chance.Whole(0, size)] = true;
            var area = new WalkArea(size, size, 1, default, (x, y) => !closed[x, y]);
            (int X, int Y) from = (Chance.Whole(0, size), Chance.Whole(0, size)), to = (Chance.Whole(0, size), Chance.Whole(0, size));
            float plain = Plain(closed, from, to);
            Assert.Equal(plain < float.MaxValue, area.FindPath(new(from.X + .5f, from.Y + .5f), new(to.X + .5f, to.Y + .5f), path));
            // Free of the eight directions it can only be shorter.
            Assert.True(plain == float.MaxValue || Length(path) <= plain + .01f);
            AssertOpen(area, path);
        }
    }

    /// <summary>Length of the shortest way in eight directions.</summary>
    static float Plain(bool[,] closed, (int X, int Y) from, (int X, int Y) to)
    {
        int size = closed.GetLength(0);
        HashSet<(int, int)> seen = [];
        PriorityQueue<(int X, int Y), float> next = new();
        if (Open(from.X, from.Y)) next.Enqueue(from, 0);
        while (next.TryDequeue(out var at, out float length))
        {
            if (at == to) return length;
            if (!seen.Add(at)) continue;
            for (int x = -1; x <= 1; x++)
                for (int y = -1; y <= 1; y++)
                    if (Open(at.X + x, at.Y + y) && Open(at.X + x, at.Y) && Open(at.X, at.Y + y)) next.Enqueue((at.X + x, at.Y + y), length + MathF.Sqrt(x * x + y * y));
        }
        return float.MaxValue;

        bool Open(int x, int y) => x >= 0 && y >= 0 && x < size && y < size && !closed[x, y];
    }

    [Fact]
    public void Ground_within_lines_has_holes_and_a_nearest_edge()
    {
        var area = WalkArea.From([[new(-5, -5), new(5, -5), new(5, 5), new(-5, 5)], [new(-2, -2), new(2, -2), new(2, 2), new(-2, 2)]], .1f);
        Assert.True(area.IsWalkable(new(-3, 0)));
        Assert.False(area.IsWalkable(Vector2.Zero) || area.IsWalkable(new(6, 0)) || area.IsWalkable(new(float.NaN, 0)));
        Assert.Equal(new(3, 3), area.Nearest(new(3, 3)));
        foreach ((Vector2 from, Vector2 edge) in new (Vector2, Vector2)[] { (new(1.5f, .3f), new(2, .3f)), (new(100, 1), new(5, 1)), (new(-9, -8), new(-5, -5)) })
        {
            Assert.Equal(0, Vector2.Distance(edge, area.Nearest(from)), .01f);
            Assert.True(area.IsWalkable(area.Nearest(from)));
        }
        Assert.Equal(Vector2.One, WalkArea.From([], 1).Nearest(Vector2.One));
    }

    readonly List<bool> told = [];

    static PathAgent Agent(float x, float y)
    {
        WalkArea.Current = room;
        return new SceneObject("role") { LocalPosition = new(x, y, 3) }.Add(new PathAgent { MaxSpeed = 5 });
    }

    static int FramesOf(PathAgent agent)
    {
        int frames = 0;
        do { World.Frame(.02); Assert.True(WalkArea.Current!.IsWalkable(agent.Position)); } while (agent.IsWalking && ++frames < 1000);
        return frames;
    }

    [Theory]
    [InlineData(.5f, 5.5f, 0, true, .5f, 5.5f)]
    [InlineData(.5f, 5.5f, 2, true, .5f, 3.5f)]
    [InlineData(.5f, .6f, 1, true, .5f, .5f)]           // near enough already
    [InlineData(1.4f, 1.5f, 0, true, .99f, 1.5f)]       // somebody standing in a wall is reached from beside it
    [InlineData(8.5f, 5.5f, 0, false, .5f, .5f)]        // no way leads there
    [InlineData(90, 0, 1, false, .5f, .5f)]
    public void An_agent_arrives_or_says_that_it_cant(float x, float y, float stop, bool arrives, float endX, float endY)
    {
        PathAgent agent = Agent(.5f, .5f);
        Assert.True(agent.SetDestination(new(x, y), stop, told.Add));
        Assert.Empty(told);
        FramesOf(agent);
        Assert.Equal([arrives], told);
        Assert.Equal(0, Vector2.Distance(new(endX, endY), agent.Position), .01f);
        Assert.Equal((3, Vector2.Zero), (agent.Object.WorldPosition.Z, agent.Velocity));
    }

    [Fact]
    public void An_agent_keeps_its_speed_its_goal_and_its_head()
    {
        PathAgent agent = Agent(.5f, .5f);
        agent.SetDestination(new(.5f, 5.5f), 0, told.Add);
        World.Frame(.1);
        Assert.Equal((new(0, 5), new(0, 1)), (agent.Velocity, agent.MovingDirection));
        agent.SetDestination(new(.5f, 5.5f), 0, _ => throw new InvalidOperationException("asked twice"));
        Assert.InRange(FramesOf(agent), 44, 46);
        Assert.Equal([true], told);

        agent.SetDestination(new(5.5f, 5.5f), 0, told.Add);
        World.Frame(.1);
        agent.SetDestination(new(.5f, .5f), 0, told.Add);   // the first walk ends without a word
        World.Frame(.1);
        agent.Object.WorldPosition = new(5.5f, .5f, 0);      // jumped: it finds its way from there
        FramesOf(agent);
        Assert.Equal([true, true], told);
        Assert.Equal(new(.5f, .5f), agent.Position);

        agent.SetDestination(new(.5f, 5.5f), 0, told.Add);
        agent.Stop();
        World.Frame(.1);
        WalkArea.Current = null;
        Assert.False(agent.SetDestination(new(.5f, 5.5f)));
        Assert.Equal(2, told.Count);
    }

    sealed class Item(int key) : IHeapItem<Item>
    {
        public int Key = key;
        public int HeapIndex { get; set; }
        public int CompareTo(Item? other) => Key.CompareTo(other!.Key);
    }

    [Fact]
    public void A_heap_hands_out_the_greatest_first_also_after_one_has_grown()
    {
        Chance.Seed(3);
        List<Item> items = [.. Enumerable.Range(0, 100).Select(_ => new Item(Chance.Whole(0, 1000)))];
        var heap = new Heap<Item>(items.Count);
        foreach (Item item in items) heap.Add(item);
        for (int i = 0; i < 100; i += 7) { items[i].Key += 500; heap.UpdateItem(items[i]); }
        Assert.True(heap.Contains(items[5]));
        Assert.False(heap.Contains(new Item(1)));
        List<int> keys = [];
        while (heap.Count > 0) keys.Add(heap.RemoveFirst().Key);
        Assert.Equal(items.Select(item => item.Key).OrderDescending(), keys);
    }
}
