/*
 * Works out once, when it is built, which cells of a map people can reach and what they step on.
 * The constructor paints obstacles, bridges, paths and shores into small pictures with one pixel
 * per cell, reads their alpha, and floods the free cells from the start into `open`. `footing`
 * holds the ground of each cell, and `spans` the cells of bridges that belong to a chapter.
 * Callers ask by cell through the indexer or `In`, or by map point through `At` and `Ground`.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// Where people can walk: everywhere but on water, steps in the land, crops and things, and only where they can get from the start.
/// One cell is 16 pixels.
/// </summary>
public sealed class Walkable
{
    public const int Cell = 16;
    public int Columns { get; }
    public int Rows { get; }
    readonly bool[] open;
    readonly Footing[] footing;
    /// <summary>Bridges that open in parts of the story, with the cells under them.</summary>
    readonly (Chapter When, bool[] Open)[] spans;

    internal Walkable(MapPlan plan, MapPlan.Standing[] things, Action<SKCanvas, MapPlan.Standing> put)
    {
        // Whole-number division: a strip at the right or lower edge that is narrower than a cell
        // gets no cell.
        Columns = plan.Width / Cell;
        Rows = plan.Height / Cell;
        open = new bool[Columns * Rows];
        footing = new Footing[open.Length];
        // The scale lets the callbacks draw in map pixels. The caller owns the picture and must
        // dispose of it.
        SKBitmap Small(Action<SKCanvas> draw) => Brushwork.Picture(Columns, Rows, g => { g.Scale(1f / Cell); draw(g); });
        using var blocked = Small(g => MarkBlocked(g, plan));
        using var solid = Small(g => { foreach (var t in things.Where(t => t.What.Solid && !t.What.Flat)) put(g, t); });
        SKBitmap Opened(Footing? floor = null) => Small(g =>
        {
            foreach (var t in things.Where(t => t.What.Opens && (floor == null || t.What.Floor == floor))) put(g, t);
        });
        using var opened = Opened();
        const byte Shadow = 150;   // fainter pixels are only shadow or smoke
        // Something that opens the way wins over water and other blocked ground, but not over a
        // solid thing on the same cell.
        OpenReachable((int)plan.Start.X / Cell, (int)plan.Start.Y / Cell,
            (x, y) => solid.GetPixel(x, y).Alpha < Shadow && (blocked.GetPixel(x, y).Alpha < Shadow || opened.GetPixel(x, y).Alpha > Shadow));

        // These cells stay out of `open`, and the flood does not cross them; `In` adds them later.
        // `ToArray` must run before `deck` is disposed of.
        spans = [.. plan.Spans.Select(span =>
        {
            using var deck = Small(g => Mark(g, span.Where.Line, span.Where.Width));
            return (span.When, Enumerable.Range(0, open.Length).Select(i => deck.GetPixel(i % Columns, i / Columns).Alpha > Shadow).ToArray());
        })];

        using var paths = Small(g => MarkStrokes(g, plan.Paths));
        using var shore = Small(g => MarkShore(g, plan));
        using var decks = Small(g => MarkWood(g, plan));
        using var slabs = Small(g => { foreach (var p in plan.Paving) Mark(g, p.Edge, 0); });
        using var fords = Opened(Footing.Water);
        using var stairs = Opened(Footing.Stone);
        for (int i = 0; i < open.Length; i++) footing[i] = FootingAt(i % Columns, i / Columns);

        // The order of the tests is the order of rank: things that open the way, then wooden
        // floors and bridges, paving, shore, path and last the open land.
        Footing FootingAt(int x, int y)
        {
            bool On(SKBitmap what) => what.GetPixel(x, y).Alpha > Shadow;
            if (On(opened))
            {
                if (On(fords)) return Footing.Water;
                return On(stairs) ? Footing.Stone : Footing.Wood;
            }
            if (On(decks)) return Footing.Wood;
            if (On(slabs)) return Footing.Stone;
            if (On(shore)) return Footing.Water;
            return On(paths) ? plan.Region.Path : plan.Region.Open;
        }
    }

    static void Mark(SKCanvas g, SKPath path, float width)
    {
        using var pen = Brushwork.Pen(SKColors.Black, width);
        // Width zero means a closed shape to fill; a larger one means a line to stroke.
        pen.Style = width > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill;
        g.DrawPath(path, pen);
    }

    static void MarkStrokes(SKCanvas g, List<MapPlan.Stroke> strokes) { foreach (var s in strokes) Mark(g, s.Line, s.Width); }

    /// <summary>The edge of the water, where steps splash.</summary>
    static void MarkShore(SKCanvas g, MapPlan plan)
    {
        const float Wet = 2.4f * Cell;
        foreach (var s in plan.Water)
        {
            // The stroke adds 38.4 pixels, so 19.2 on each side. For a lake, with width zero, it
            // wets only the rim, and the next line fills the middle.
            Mark(g, s.Line, s.Width + Wet);
            if (s.Width == 0) Mark(g, s.Line, 0);
        }
    }

    static void MarkWood(SKCanvas g, MapPlan plan)
    {
        foreach (var f in plan.Fields) if (Fields.Floor(f.Of) == Footing.Wood) Mark(g, f.Edge, 0);
        foreach (var (_, deck) in plan.Spans) Mark(g, deck.Line, deck.Width);
    }

    static void MarkBlocked(SKCanvas g, MapPlan plan)
    {
        foreach (var s in plan.Water) Mark(g, s.Line, s.Width > 0 ? s.Width + 8 : 0);
        foreach (var f in plan.Fields) if (!Fields.Walked(f.Of)) Mark(g, f.Edge, 0);
        if (!plan.Rooms.IsEmpty)
        {
            using var closed = Rooms.Closed(plan);
            Mark(g, closed, 0);
        }
        foreach (var l in plan.Ledges)
        {
            g.Save();
            // Moves the band down by half its width, so that a level ledge blocks from its line
            // downwards and not above it.
            g.Translate(0, l.Width / 2);
            Mark(g, l.Line, l.Width);
            g.Restore();
        }
    }

    void OpenReachable(int startX, int startY, Func<int, int, bool> free)
    {
        var next = new Queue<(int X, int Y)>([(startX, startY)]);
        while (next.TryDequeue(out var c))
        {
            // The bounds come first, because they guard the index. A cell can be queued by several
            // neighbours, and the test of `open` lets it count once and ends the flood. If the
            // start itself is not free, nothing opens.
            if (c.X < 0 || c.Y < 0 || c.X >= Columns || c.Y >= Rows || open[c.Y * Columns + c.X] || !free(c.X, c.Y)) continue;
            open[c.Y * Columns + c.X] = true;
            next.Enqueue((c.X - 1, c.Y));
            next.Enqueue((c.X + 1, c.Y));
            next.Enqueue((c.X, c.Y - 1));
            next.Enqueue((c.X, c.Y + 1));
        }
    }

    public bool this[int column, int row] => open[row * Columns + column];

    /// <summary>Parts of the story that change where people can walk.</summary>
    public IEnumerable<Chapter> Chapters => spans.Select(span => span.When);

    /// <summary>Which cells can be walked on in the present part of the story, with its bridges.</summary>
    public Func<int, int, bool> In(Func<Chapter, bool> isNow)
    {
        // Chapters are asked here, once per call; after a change of chapter the caller needs a new
        // function.
        bool[][] now = [open, .. spans.Where(span => isNow(span.When)).Select(span => span.Open)];
        return (column, row) => Array.Exists(now, ground => ground[row * Columns + column]);
    }

    /// <summary>Footing at a point of the map.</summary>
    public Footing Ground(float x, float y) =>
        footing[Math.Clamp((int)y / Cell, 0, Rows - 1) * Columns + Math.Clamp((int)x / Cell, 0, Columns - 1)];

    /// <summary>
    /// The signs are tested before the cast, which cuts towards zero: -5 would otherwise fall into
    /// cell 0.
    /// </summary>
    public bool At(float x, float y) =>
        x >= 0 && y >= 0 && x < Columns * Cell && y < Rows * Cell && open[(int)y / Cell * Columns + (int)x / Cell];
}

/// <summary>What the ground is made of. It decides about the sound of steps.</summary>
public enum Footing : byte { Earth, Grass, Wood, Stone, Sand, Snow, Paper, Water }
