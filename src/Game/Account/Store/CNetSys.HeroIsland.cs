namespace Qelmarch.Game;

// Hero island: levels with a guardian each. Once a day the player can start again at the bottom, and sweep levels won before.
public sealed partial class CNetSys
{
    HeroIslandOneCs Island => shopRefreshCS.heroIsland_lst;

    public bool IsIslandMaxLevel() => Island.currentLevel >= GameUtil.GetIslandMaxLevel();

    /// <summary>Prepares the rewards of the next level. The page starts the fight afterwards. False at the top.</summary>
    public bool ChallengeIsland()
    {
        if (IsIslandMaxLevel()) return false;
        uint level = Island.currentLevel + 1;
        var won = new Spoils();
        if (!HeroIslandRewards.AddLevel(won, level)) return false;
        if (FindIslandBox(level) is { } box) HeroIslandRewards.AddBox(won, box);
        Winnings.SetChipsDrops(won.Items, won.Exp, won.Gold, won.Diamonds, EBattleResultType.HeroIsland,
            GameUtil.GetText(ModeTexts.Floor, level), forMain: true);
        return true;
    }

    /// <summary>Records a won level.</summary>
    public void SetIslandWin()
    {
        if (IsIslandMaxLevel()) return;
        Island.currentLevel++;
        Island.topLevel = Math.Max(Island.topLevel, Island.currentLevel);
        if (FindIslandBox(Island.currentLevel) is { } box) Island.getBoxId = box.id;
        TellIsland();
    }

    /// <summary>Sweeps all levels up to the best one. Boxes are only found in fights.</summary>
    public bool ClearIsland()
    {
        if (Island.currentLevel >= Island.topLevel) return Refuse(RefusalTexts.IslandIsSwept);
        var won = new Spoils();
        for (uint level = Island.currentLevel + 1; level <= Island.topLevel; level++) HeroIslandRewards.AddLevel(won, level);
        TellExperience(won.Exp, forMain: true);
        if (won.Exp > 0) ImproveHeroExp(MainHero, won.Exp);
        AddMoney(ECoinType.Gold, won.Gold);
        AddMoney(ECoinType.Diamond, won.Diamonds);
        RecordItemsAction(ItemLogIds.SweptHeroIsland, won.Items);
        AddItems(won.Items);
        Island.currentLevel = Island.topLevel;
        TellIsland();
        TriggerDaily(AchieveEnum.E_IslandCleanup, 1);
        return true;
    }

    /// <summary>Returns to the bottom, once a day.</summary>
    public bool ResetIsland()
    {
        if (Island.resetTime == 0) return Refuse(RefusalTexts.IslandWasReset);
        if (Island.currentLevel == 0) return Refuse(RefusalTexts.IslandNotBegun);
        Island.currentLevel = 0;
        Island.resetTime = 0;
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

    /// <summary>Notes whether the account has a record of the island. With 0, the next start makes a new one.</summary>
    public void SetIsLandFlag(uint flag)
    {
        shopRefreshCS.island_reset = flag;
        LocalSave(SaveRequestId.E_ShopRefreshCs);
    }

    /// <summary>Box of a level; null when it has none, or the player has had it.</summary>
    ResIslandBoxInfo? FindIslandBox(uint level) =>
        TableResMgr.GetRecordById<TabIslandBoxData>(level)?.tab_data is { } box && Island.getBoxId < box.id ? box : null;

    static void TellIsland() => SaveAndTell(SaveRequestId.E_ShopRefreshCs, CNetMsgID.E_HeroIsland_RefreshIsland);
}
