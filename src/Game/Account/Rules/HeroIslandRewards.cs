namespace Qelmarch.Game;

/// <summary>Rewards of the levels of the hero island, and of its boxes.</summary>
static class HeroIslandRewards
{
    /// <summary>Adds the rewards of a won level. False when there is no such level.</summary>
    public static bool AddLevel(Spoils won, uint level)
    {
        if (TableResMgr.GetRecordById<TabIslandLevelData>(level)?.tab_data is not { } row)
        {
            Log.Error($"当前id:{level},在英雄岛数据中不存在！");
            return false;
        }
        won.Add(row.exp, row.gold, row.diamond);
        foreach (Reward group in row.reward)
            if (group is { id: not 0, count: not 0 }) won.Add(GameUtil.RollDrop(group.id, false));
        return true;
    }

    public static void AddBox(Spoils won, ResIslandBoxInfo box)
    {
        won.Add(box.exp, box.gold, box.diamond);
        won.Add(box.reward.Select(static item => new KeyPairVal(item.id, item.count)));
    }
}
