namespace Qelmarch.Game.Account;

// A ladder of guardians. Once a day the player may begin at the bottom again, and sweep what he has climbed before.
public sealed partial class CNetSys
{
    HeroIslandOneCs Island => shopRefreshCS.heroIsland_lst;

    public bool IsIslandMaxLevel() => Island.currentLevel >= GameUtil.GetIslandMaxLevel();

    /// <summary>So far he gets without a fight: past those whom he has beaten, and whoever comes late also past those whom he has outgrown.</summary>
    public uint IslandReach => Math.Max(Island.topLevel, EasyLandings);

    /// <summary>Lays out what the next guardian brings. The page then starts the fight. False at the top.</summary>
    public bool ChallengeIsland()
    {
        if (IsIslandMaxLevel()) return false;
        uint level = Island.currentLevel + 1;
        var won = new Spoils();
        if (!AddIslandLevel(won, level, isEasy: level <= EasyLandings)) return false;
        Winnings.SetChipsDrops(won.Items, won.Exp, won.Gold, won.Diamonds, EBattleResultType.HeroIsland, $"{level}层", forMain: true);
        return true;
    }

    /// <summary>The guardian has fallen.</summary>
    public void SetIslandWin()
    {
        if (IsIslandMaxLevel()) return;
        StandOn(Island.currentLevel + 1);
        TriggerDaily(AchieveEnum.E_ClimbIsland, 1);
    }

    void StandOn(uint level)
    {
        while (Island.currentLevel < level)
            if (FindIslandBox(++Island.currentLevel) is { } box) Island.getBoxId = box.id;
        Island.topLevel = Math.Max(Island.topLevel, level);
        TellIsland();
    }

    /// <summary>Takes the rewards of all levels as far as he gets without a fight. Boxes are found only once.</summary>
    public bool ClearIsland()
    {
        uint reach = IslandReach;
        if (Island.currentLevel >= reach) return Refuse(Because.IslandIsSwept);
        var won = new Spoils();
        uint easy = EasyLandings;
        for (uint level = Island.currentLevel + 1; level <= reach; level++) AddIslandLevel(won, level, isEasy: level <= easy);
        if (won.Exp > 0) ImproveHeroExp(MainHero, won.Exp);
        AddMoney(ECoinType.Gold, won.Gold);
        AddMoney(ECoinType.Diamond, won.Diamonds);
        TellLesson(won.Exp);
        RecordItemsAction(Deeds.SweptIsland, won.Items);
        AddItems(won.Items.OrderByDescending(static item => GetItemData(item.id)?.quality));   // nobody reads such a list to its end
        StandOn(reach);
        TriggerDaily(AchieveEnum.E_IslandCleanup, 1);
        return true;
    }

    public bool ResetIsland()
    {
        if (Island.resetTime == 0) return Refuse(Because.IslandWasReset);
        if (Island.currentLevel == 0) return Refuse("还在头一层，不用重新来。");
        (Island.currentLevel, Island.resetTime) = (0, 0);
        TellIsland();
        return true;
    }

    void RefreshIsland()
    {
        Island.resetTime = 1;
        TellIsland();
    }

    void InitIsland()
    {
        shopRefreshCS.heroIsland_lst = new() { resetTime = 1 };
        AccountMag.IslandReset = 1;
        SetIsLandFlag(1);
    }

    /// <summary>The island is known, be it from an account that was brought back.</summary>
    public void SetIsLandFlag(uint flag)
    {
        shopRefreshCS.island_reset = flag;
        LocalSave(SaveRequestId.E_ShopRefreshCs);
    }

    /// <param name="isEasy">Named things are left by the first who is a match for him, one after the other.</param>
    bool AddIslandLevel(Spoils won, uint level, bool isEasy)
    {
        if (TableResMgr.GetRecordById<TabIslandLevelData>(level)?.tab_data is not { } row)
        {
            Log.Error($"当前id:{level},在英雄岛数据中不存在！");
            return false;
        }
        won.Add(row.exp, row.gold, row.diamond);
        foreach (Reward group in row.reward)
            if (group is { id: not 0, count: not 0 }) won.Add(GameUtil.RollDrop(group.id, false));
        if (FindIslandBox(level) is { } box)
        {
            won.Add(box.exp, isEasy && IsMainLineOver ? 0 : box.gold, box.diamond);   // nobody gets rich from those who step aside
            won.Add(box.reward.Select(item => new KeyPairVal(item.id, item.count)));
        }
        return true;
    }

    /// <summary>The box of a level, as long as the player hasn't had it.</summary>
    ResIslandBoxInfo? FindIslandBox(uint level) =>
        TableResMgr.GetRecordById<TabIslandBoxData>(level)?.tab_data is { } box && Island.getBoxId < box.id ? box : null;

    static void TellIsland() => Tell(SaveRequestId.E_ShopRefreshCs, CNetMsgID.E_HeroIsland_RefreshIsland);
}
