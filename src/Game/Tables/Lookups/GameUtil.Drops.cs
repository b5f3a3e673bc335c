namespace Qelmarch.Game;

public static partial class GameUtil
{
    /// <summary>Rolls a drop group: each entry by its own chance, again and again until as many come as drop_area allows.</summary>
    public static List<KeyPairVal> RollDrop(uint dropId, bool takeMax)
    {
        if (FindDrop(dropId) is not { } group) return [];
        // An entry without an item counts towards drop_area, but gives nothing.
        IEnumerable<KeyPairVal?> Roll() => group.drop.Where(Comes).Select(entry =>
            entry.id == 0 ? null : new KeyPairVal(entry.id, takeMax ? entry.maxNum : (uint)Chance.Whole(1, (int)entry.maxNum)));
        return [.. Within(group.drop_area_min, group.drop_area_max, Roll, $"Drop {dropId}").OfType<KeyPairVal>()];
    }

    /// <summary>Draws from a drop group `times` times, each time as many entries as drop_area says. Here the chances are weights.</summary>
    public static List<KeyPairVal> RollDropCount(uint dropId, int times)
    {
        List<KeyPairVal> rewards = [];
        if (dropId == 0 || FindDrop(dropId) is not { } group) return rewards;
        for (int time = 0; time < times; time++)
            for (int picks = Chance.Whole(group.drop_area_min, group.drop_area_max); picks > 0; picks--)
                if (PickWeightedDrop(group.drop) is { } entry) rewards.Add(new KeyPairVal(entry.id, (uint)Chance.Whole(1, (int)entry.maxNum + 1)));
        return rewards;
    }

    /// <summary>Draws one entry by its weight, a whole number. Null when the drawn entry has no item.</summary>
    public static DropItem? PickWeightedDrop(List<DropItem> entries)
    {
        int left = Chance.Whole(0, entries.Sum(entry => (int)entry.rate));
        foreach (DropItem entry in entries.Where(entry => entry.id != 0))
        {
            if (entry.rate >= left) return entry;
            left -= (int)entry.rate;
        }
        return null;
    }

    /// <summary>Rolls drop groups until they give `min` to `max` different items.</summary>
    public static List<KeyPairVal> RollDropArea(int min, int max, IEnumerable<DropItem> groups, bool byCount) =>
        Within(min, max, () => RollGroups(groups, byCount), "Drop area");

    public static List<KeyPairVal> RollMapDrop(uint mapId, bool byCount)
    {
        ResMapData map = FindMap(mapId);
        return RollDropArea(map.drop_area_min, map.drop_area_max, map.dropList, byCount);
    }

    public static KeyPairVal? GetMapMineDrop(uint mapId) => PickRangeEntry(TableResMgr.GetRecordById<ResMapData>(mapId)?.mine_Drop ?? []);
    public static KeyPairVal? GetMapHerbDrop(uint mapId) => PickRangeEntry(TableResMgr.GetRecordById<ResMapData>(mapId)?.herb_Drop ?? []);

    public static KeyPairVal? PickRangeEntry(List<TabRoundTableData> wheel)
    {
        float roll = Chance.Fraction(0, 99.99999f);
        return wheel.Find(slice => slice.minRate <= roll && roll <= slice.maxRate) is { } found ? new KeyPairVal(found.id, found.num) : null;
    }

    /// <summary>Both lists in one, each item once. The lists themselves stay as they are.</summary>
    public static List<KeyPairVal> MergeRewardLists(List<KeyPairVal>? a, List<KeyPairVal>? b)
    {
        List<KeyPairVal> merged = [];
        foreach (KeyPairVal reward in (a ?? []).Concat(b ?? [])) AddReward(merged, new KeyPairVal(reward.id, reward.itemNum));
        return merged;
    }

    public static void AddReward(List<KeyPairVal> rewards, KeyPairVal reward)
    {
        if (rewards.Find(known => known.id == reward.id) is { } known) known.itemNum = known.itemNum.Plus(reward.itemNum);
        else rewards.Add(reward);
    }

    /// <summary>What the groups give, each item once. If an item comes again, the count of the reward that was returned grows.</summary>
    static IEnumerable<KeyPairVal> RollGroups(IEnumerable<DropItem> groups, bool byCount)
    {
        List<KeyPairVal> found = [];
        foreach (DropItem group in groups.Where(Comes).Where(group => group.id != 0))
            for (int times = Chance.Whole(1, (int)group.maxNum); times > 0; times--)
                foreach (KeyPairVal reward in byCount ? RollDropCount(group.id, 1) : RollDrop(group.id, false))
                {
                    int before = found.Count;
                    AddReward(found, reward);
                    if (found.Count > before) yield return reward;
                }
    }

    /// <summary>Repeats a roll until it gives `min` to `max` results. After `Attempts` tries, the first `max` results of the last one are taken.</summary>
    static List<T> Within<T>(int min, int max, Func<IEnumerable<T>> roll, string what)
    {
        List<T> rolled = [];
        for (int attempt = 0; attempt < Attempts; attempt++)
        {
            rolled = [.. roll().Take(max + 1)];
            if (rolled.Count >= min && rolled.Count <= max) return rolled;
        }
        Log.Error($"{what} never gives {min} to {max} things.");
        return [.. rolled.Take(max)];
    }

    static bool Comes(DropItem entry) => entry.rate >= Chance.Fraction(0, 100);

    static ResDropData? FindDrop(uint id)
    {
        var group = TableResMgr.GetRecordById<ResDropData>(id);
        if (group == null) Log.Info($"Dropid={id} is not exist !");
        return group;
    }

    static ResMapData FindMap(uint id) => TableResMgr.GetRecordById<ResMapData>(id) ?? throw new ArgumentException($"There is no map {id}.");
}
