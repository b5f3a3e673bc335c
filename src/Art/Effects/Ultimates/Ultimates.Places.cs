using System.Globalization;
using SkiaSharp;

namespace Qelmarch.Art;

// Stations of a side: nine, of which few are taken in most fights.
static partial class Ultimates
{
    const int Places = 9;
    static readonly SKPoint[] AllFoes = Camp(1), AllFriends = Camp(-1);
    [ThreadStatic] static SKPoint[]? foes, friends;

    /// <summary>Stations of a side as an ultimate sees them, the farthest row first. The rows of friends slant the other way.</summary>
    static SKPoint[] Foes => foes ?? AllFoes;
    static SKPoint[] Friends => friends ?? AllFriends;

    /// <summary>
    /// An ultimate for a side on which only some stations are taken, given as hexadecimal bits. What would hit an empty station hits
    /// the nearest fighter.
    /// </summary>
    public static Animation? Among(string name, string taken)
    {
        if (!int.TryParse(taken, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out int places) || places == 0) return null;
        if (All.GetValueOrDefault(name) is not { } whole) return null;
        return new(whole.Seconds, false, () => whole.Room, (g, t) =>
        {
            _ = whole.Room;   // draws it once for all nine stations, so that pictures it keeps are complete
            (foes, friends) = (Taken(AllFoes, places), Taken(AllFriends, places));
            try { whole.Draw(g, t); }
            finally { (foes, friends) = (null, null); }
        }) { IsFast = true };
    }

    static SKPoint[] Camp(int side) =>
        [.. Enumerable.Range(0, Places).Select(i => new SKPoint((i % 3 - 1) * 136 + (i / 3 - 1) * 54 * side, (i / 3 - 1) * 108))];

    static SKPoint[] Taken(SKPoint[] all, int places)
    {
        SKPoint[] taken = [.. all.Where((_, i) => (places >> i & 1) != 0)];
        return [.. all.Select(place => taken.MinBy(one => SKPoint.DistanceSquared(one, place)))];
    }
}
