namespace Qelmarch.Game;

/// <summary>Rewards of the battleground's floors.</summary>
static class BattleGroundRewards
{
    /// <summary>Adds the rewards of a won floor. False when there is no such floor.</summary>
    public static bool AddFloor(Spoils won, uint floor)
    {
        if (TableResMgr.GetRecordById<TabBattleGroundData>(floor) is not { } row)
        {
            Log.Error($"当前id:{floor},在飘渺之域数据中不存在！");
            return false;
        }
        foreach (Reward group in row.reward) won.Add(GameUtil.RollDrop(group.id, false));
        won.Add(GameUtil.RollDropArea(row.drop_area_min, row.drop_area_max, row.dropList, false));
        won.Add(row.data.exp, row.data.gold, row.data.diamond);
        return true;
    }
}
