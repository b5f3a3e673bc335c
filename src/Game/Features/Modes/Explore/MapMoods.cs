namespace Qelmarch.Game;

/// <summary>Draws the moods of a sealed map: one to five entries that fit its level.</summary>
public static class MapMoods
{
    public const int Most = 5;

    /// <summary>Highest roll from 1 to 100 that gives one mood, two moods, and so on.</summary>
    static readonly int[] Chances = [30, 55, 75, 90, 100];

    public static int Count(int roll) => 1 + Array.FindIndex(Chances, limit => roll <= limit);

    /// <summary>Draws fewer moods when fewer fit the level.</summary>
    public static List<uint> Draw(uint level)
    {
        ResMapEntryData[] fitting = [.. TableResMgr.All<ResMapEntryData>().Where(mood => Fits(mood.data, level))];
        int wanted = Math.Min(Count(Chance.Whole(1, 101)), fitting.Length);
        HashSet<ResMapEntryData> drawn = [];
        while (drawn.Count < wanted) drawn.UnionWith(fitting.Where(static mood => Chance.Whole(1, 101) <= mood.data.rate));
        while (drawn.Count > wanted) drawn.Remove(Chance.Of([.. drawn]));
        return [.. fitting.Where(drawn.Contains).Select(static mood => mood.data.id)];
    }

    static bool Fits(ResMapEntryInfo mood, uint level)
    {
        if (mood.rate == 0 || level < mood.min_lv) return false;
        return mood.max_lv < 1 || level <= mood.max_lv;
    }
}
