using System.Globalization;
using SkiaSharp;

namespace Qelmarch.Art;

// A camp has nine places, and seldom nine fighters.
static partial class Ultimates
{
    const int Places = 9;
    static readonly SKPoint[] AllFoes = Camp(1), AllFriends = Camp(-1);
    [ThreadStatic] static SKPoint[]? foes, friends;

    /// <summary>Where the fighters of a camp stand, those behind first. Friends of the caster lean the other way.</summary>
    static SKPoint[] Foes => foes ?? AllFoes;
    static SKPoint[] Friends => friends ?? AllFriends;

    /// <summary>The same ultimate where only some places are taken, a bit each: what would fall on an empty one falls on whoever stands nearest.</summary>
    public static Animation? Among(string name, string taken)
    {
        if (!int.TryParse(taken, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out int places) || places == 0) return null;
        if (All.GetValueOrDefault(name) is not { } whole) return null;
        return new(whole.Seconds, false, () => whole.Room, (g, t) =>
        {
            _ = whole.Room;   // what its drawing keeps for good was made then, for all nine
            (foes, friends) = (Taken(AllFoes, places), Taken(AllFriends, places));
            try { whole.Draw(g, t); }
            finally { (foes, friends) = (null, null); }
        }) { Hurries = true };
    }

    static SKPoint[] Camp(int side) =>
        [.. Enumerable.Range(0, Places).Select(i => new SKPoint((i % 3 - 1) * 136 + (i / 3 - 1) * 54 * side, (i / 3 - 1) * 108))];

    static SKPoint[] Taken(SKPoint[] all, int places)
    {
        SKPoint[] taken = [.. all.Where((_, i) => (places >> i & 1) != 0)];
        return [.. all.Select(place => taken.MinBy(one => SKPoint.DistanceSquared(one, place)))];
    }
}
