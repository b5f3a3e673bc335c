namespace Qelmarch.Game;

// Copy maps, which give experience: each is completed once, and can then be swept.
public sealed partial class CNetSys
{
    /// <summary>How often a sweep rolls the drops of the map, besides those of its boss.</summary>
    const int SweptMonsters = 21;
    [Ref(typeof(ResControlValInfo))] const uint CopyMapTriesADay = 9000;
    [Ref(typeof(ResControlValInfo))] const uint CopyMapBuysADay = 9001;

    /// <summary>Tries of all copy maps together in a day.</summary>
    public static int HallTries => GameUtil.GetControlValInt(CopyMapTriesADay);
    /// <summary>Tries that can be bought back in a day.</summary>
    public static int HallBuys => GameUtil.GetControlValInt(CopyMapBuysADay);
    public int HallTriesLeft => Math.Max(0, HallTries - copyMapCS.exp_times);
    public int HallBuysLeft => Math.Max(0, HallBuys - (int)copyMapCS.buy_times);

    public bool IsCopyMapCompleted(uint mapId) => copyMapCS.completed_list.Contains(mapId);

    /// <summary>Notes the map that the player sets out for, unless it is completed.</summary>
    public void SetCurrentChallangeCopyMapId(uint mapId)
    {
        if (IsCopyMapCompleted(mapId)) return;
        copyMapCS.current_mapId = mapId;
        LocalSave(SaveRequestId.E_CopyMapCS);
    }

    /// <summary>Completes the map that the player has set out for. Other maps are ignored.</summary>
    public void SetCurrentChallangeCopyMapCompleted(uint mapId)
    {
        if (mapId == 0 || copyMapCS.current_mapId != mapId) return;
        copyMapCS.completed_list.Add(mapId);
        copyMapCS.current_mapId = 0;
        LocalSave(SaveRequestId.E_CopyMapCS);
    }

    /// <summary>Counts a used try.</summary>
    public void AddExpCopyMapTimes()
    {
        copyMapCS.exp_times++;
        LocalSave(SaveRequestId.E_CopyMapCS);
    }

    /// <summary>Sweeps a completed map for diamonds.</summary>
    public bool SweepHall(ResMapCopyExpInfo map)
    {
        if (!CheckSweepHall(map)) return false;
        if (!ReduceMoney(ECoinType.Diamond, map.sweep_cost)) return Refuse(MissingTexts.Diamonds);
        AddExpCopyMapTimes();
        GainSweepReward(map);
        return true;
    }

    public bool CheckSweepHall(ResMapCopyExpInfo map)
    {
        if (HallTriesLeft == 0) return Refuse(RefusalTexts.NoTriesLeft);
        return IsCopyMapCompleted(map.map_id) || Refuse(RefusalTexts.NeverWon);
    }

    public bool BuyHallTry(ResMapCopyExpInfo map)
    {
        if (!CheckBuyHallTry()) return false;
        if (!ReduceMoney(ECoinType.Diamond, map.buy_cost)) return Refuse(MissingTexts.Diamonds);
        SubExpCopyMapTimes();
        Tips.Send(NoticeTexts.TryBought);
        return true;
    }

    /// <summary>True when a used try can be bought back; otherwise tells the player why not.</summary>
    public bool CheckBuyHallTry()
    {
        if (copyMapCS.exp_times == 0) return Refuse(RefusalTexts.NothingToBuyBack);
        return HallBuysLeft > 0 || Refuse(RefusalTexts.NoBuysLeft);
    }

    /// <summary>Gives a used try back. The caller has taken the price.</summary>
    public bool SubExpCopyMapTimes()
    {
        if (copyMapCS.exp_times == 0) return false;
        copyMapCS.exp_times--;
        copyMapCS.buy_times++;
        LocalSave(SaveRequestId.E_CopyMapCS);
        return true;
    }

    /// <summary>Gives the rewards of a walk through the map.</summary>
    public void GainSweepReward(ResMapCopyExpInfo map)
    {
        List<KeyPairVal> found = GameUtil.GetMapBattleRewards(map.map_id, map.boss_id, false).items;
        for (int i = 0; i < SweptMonsters; i++) found = GameUtil.MergeRewardLists(found, GameUtil.RollMapDrop(map.map_id, false));
        uint exp = GameUtil.GetMedicineAttrSum(Calculator.CalExpAttenuate(map.exp, map.map_id, GetMinLvInTeam()));
        TellExperience(exp, forMain: false);
        Winnings.ClearCopyMapAwards(found, exp, map.gold, 0, EBattleResultType.Sweep_ExpMap);
    }

    /// <summary>Resets the day's tries and purchases.</summary>
    void RefreshCopyMap()
    {
        if (copyMapCS is { exp_times: 0, buy_times: 0 }) return;
        copyMapCS.exp_times = 0;
        copyMapCS.buy_times = 0;
        LocalSave(SaveRequestId.E_CopyMapCS);
    }
}
