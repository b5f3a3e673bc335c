using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Places of the fighters, as ultimates see them, from (0, 0) in the middle of the targets.</summary>
static class Stations
{
    /// <summary>Stations of a column, from the farthest on.</summary>
    public static readonly SKPoint[] Column = [new(-54, -108), new(0, 0), new(54, 108)];
    /// <summary>Stations of a row, from the left.</summary>
    public static readonly SKPoint[] Row = [new(-136, 0), new(0, 0), new(136, 0)];

    const int Places = 9;
    static readonly SKPoint[] AllEnemies = Camp(1), AllFriends = Camp(-1);
    [ThreadStatic] static SKPoint[]? enemies, friends;

    /// <summary>The nine stations of the other side, the farthest row first.</summary>
    public static SKPoint[] Enemies => enemies ?? AllEnemies;
    /// <summary>The nine stations of the caster's side. Its rows slant the other way.</summary>
    public static SKPoint[] Friends => friends ?? AllFriends;

    /// <summary>
    /// Draws for a side on which only some stations are taken, given as bits. The place of an empty station is that of the nearest
    /// fighter.
    /// </summary>
    public static void DrawAmong(int taken, Action draw)
    {
        (enemies, friends) = (Taken(AllEnemies, taken), Taken(AllFriends, taken));
        try { draw(); }
        finally { (enemies, friends) = (null, null); }
    }

    static SKPoint[] Camp(int side) =>
        [.. Enumerable.Range(0, Places).Select(i => new SKPoint((i % 3 - 1) * 136 + (i / 3 - 1) * 54 * side, (i / 3 - 1) * 108))];

    static SKPoint[] Taken(SKPoint[] all, int places)
    {
        SKPoint[] taken = [.. all.Where((_, i) => (places >> i & 1) != 0)];
        return [.. all.Select(place => taken.MinBy(one => SKPoint.DistanceSquared(one, place)))];
    }
}
