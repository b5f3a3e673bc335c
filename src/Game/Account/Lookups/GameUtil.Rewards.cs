namespace Qelmarch.Game;

/// <summary>Rewards of a won fight.</summary>
[OpenToScripts]
public readonly record struct BattleRewards(List<KeyPairVal> items, uint exp, ulong gold);

public static partial class GameUtil
{
    /// <summary>Map entry (night market) that adds the drop groups of entry_drop.</summary>
    [Ref(typeof(ResMapEntryInfo))] const uint RicherDrops = 3003;

    /// <summary>How many items purgatory's shop offers.</summary>
    const int Offers = 8;
    /// <summary>Drop groups from which purgatory's shop takes its items.</summary>
    [Ref(typeof(ResDropInfo))]
    static readonly List<DropItem> Pool = Cells.Drops(
        "40018;1;30#40008;1;10#40009;1;20#40010;1;20#" +
        "30001;1;20#30002;1;20#30003;1;20#30004;1;20#30005;1;20#30006;1;20#" +
        "31001;1;13#31002;1;20#31003;1;20#31004;1;20#31005;1;20#31006;1;20#" +
        "32001;1;4#32002;1;20#32003;1;20#32004;1;20#32005;1;20#32006;1;20#" +
        "34001;1;5#34002;1;20#34003;1;20#34004;1;20#34005;1;20#34006;1;20");

    /// <summary>Rewards with the monster's own drops only.</summary>
    /// <param name="byCount">True to draw from drop groups by weights; false to roll each entry by its own chance.</param>
    public static BattleRewards GetMonsterBattleRewards(uint mapId, uint monsterId, bool byCount)
    {
        ResMonsterData monster = FindMonster(monsterId);
        return Rewards(FindMap(mapId), monster, [.. RollGroups(monster.drops, byCount)]);
    }

    /// <summary>Rewards with the drops of map and monster, each rolled for itself.</summary>
    /// <param name="byCount">True to draw from drop groups by weights; false to roll each entry by its own chance.</param>
    public static BattleRewards GetMapBattleRewards(uint mapId, uint monsterId, bool byCount)
    {
        List<KeyPairVal> found = RollMapDrop(mapId, byCount);
        BattleRewards rewards = GetMonsterBattleRewards(mapId, monsterId, byCount);
        return rewards with { items = MergeRewardLists(found, rewards.items) };
    }

    /// <summary>Rewards in a secret map: the drops of map and monster in one roll, with what the map's entries add.</summary>
    public static BattleRewards GetMapBattleRewardsFull(uint mapId, uint monsterId)
    {
        ResMapData map = FindMap(mapId);
        ResMonsterData monster = FindMonster(monsterId);
        IEnumerable<DropItem> lists = map.dropList.Concat(monster.drops);
        if (Account.IsContainMapEntry(mapId, RicherDrops)) lists = lists.Concat(map.entryDrop).Concat(monster.entryDrop);
        List<DropItem> groups = [.. lists.GroupBy(group => group.id).Select(static same => new DropItem
        {
            id = same.Key,
            maxNum = same.First().maxNum,
            rate = MapDropRate(same.Sum(group => group.rate)),
        })];
        return Rewards(map, monster, RollDropArea(map.drop_area_min, map.drop_area_max, groups, false));
    }

    static BattleRewards Rewards(ResMapData map, ResMonsterData monster, List<KeyPairVal> items)
    {
        ulong factor = (ulong)monster.battle_list.Count * map.data.level;
        return new(items, uint.CreateSaturating(factor * monster.data.exp), factor * monster.data.gold);
    }

    /// <summary>Rolls the items that purgatory's shop offers.</summary>
    public static List<KeyPairVal> GetBuiltInRewardPool()
    {
        List<DropItem> groups = Within(Offers, Offers, () => Pool.Where(Comes), "Purgatory's shop");
        return [.. groups.Select(group => RollDrop(group.id, true).FirstOrDefault()).OfType<KeyPairVal>()];
    }

    public static List<KeyPairVal> GetPurgatoryRewards(uint stageId)
    {
        if (TableResMgr.GetRecordById<TabPurgatoryData>(stageId) is not { } stage) return [];
        List<DropItem> groups = Within(stage.minNum, stage.maxNum, () => stage.dropList.Where(Comes), $"Purgatory {stageId}");
        List<KeyPairVal> rewards = [new(AppHelper.JiShaLingID, stage.tab_data.order)];
        foreach (DropItem group in groups) rewards.AddRange(RollDrop(group.id, true));
        rewards.AddRange(RollDrop(stage.tab_data.exp_drop, true));
        return rewards;
    }

    /// <summary>First of the four recruit cards of hosted runs.</summary>
    [Ref(typeof(ResItemCardInfo), Last = 3)] const uint FirstRecruitCard = 101;

    /// <summary>An item from a random recruit card.</summary>
    public static KeyPairVal? RandomEnrollReward() =>
        RewardCards.RollOne(FirstRecruitCard + (uint)Chance.Whole(0, 4)) is { } item ? new KeyPairVal(item.TableId, item.Count) : null;

    static ResMonsterData FindMonster(uint id) =>
        TableResMgr.GetRecordById<ResMonsterData>(id) ?? throw new ArgumentException($"There is no monster {id}.");
}
