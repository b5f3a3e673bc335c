namespace Qelmarch.Game;

/// <summary>Draws the entries of a secret map, which change its fights: one to five of those that fit its level.</summary>
static class MapEntryDraw
{
    public const int Most = 5;

    /// <summary>Highest roll from 1 to 100 that gives one entry, two entries, and so on.</summary>
    static readonly int[] Chances = [30, 55, 75, 90, 100];

    public static int Count(int roll) => 1 + Array.FindIndex(Chances, limit => roll <= limit);

    /// <summary>Draws fewer entries when fewer fit the level.</summary>
    public static List<uint> Draw(uint level)
    {
        ResMapEntryData[] fitting = [.. TableResMgr.All<ResMapEntryData>().Where(entry => Fits(entry.data, level))];
        int wanted = Math.Min(Count(Chance.Whole(1, 101)), fitting.Length);
        HashSet<ResMapEntryData> drawn = [];
        while (drawn.Count < wanted) drawn.UnionWith(fitting.Where(static entry => Chance.Whole(1, 101) <= entry.data.rate));
        while (drawn.Count > wanted) drawn.Remove(Chance.Of([.. drawn]));
        return [.. fitting.Where(drawn.Contains).Select(static entry => entry.data.id)];
    }

    static bool Fits(ResMapEntryInfo entry, uint level)
    {
        if (entry.rate == 0 || level < entry.min_lv) return false;
        return entry.max_lv < 1 || level <= entry.max_lv;
    }
}
