namespace Qelmarch.Game;

// Chip battles: each brings the chips of one hero. A battle that was won once can be swept.
public sealed partial class CNetSys
{
    /// <summary>Tries of a battle in a day, and in each refill.</summary>
    public const uint Tries = 3;

    public ChipBattleOneCs? GetChipBattleOneCS(uint battleId) => shopRefreshCS.chipBat_lst.Find(battle => battle.id == battleId);

    /// <summary>True when a battle has a try left; otherwise tells the player.</summary>
    public bool JudgeChallenge(uint battleId) => GetChipBattleOneCS(battleId) is { } battle && (battle.chance > 0 || Refuse(RefusalTexts.NoChallengeLeft));

    /// <summary>True when a battle can be swept; otherwise tells the player why not.</summary>
    public bool CheckCanChallenge(uint battleId) => GetChipBattleOneCS(battleId) is { } battle && CanSweepOrTell(battle);

    /// <summary>Prepares the rewards of a win. The page starts the fight afterwards.</summary>
    public bool StartChallenge(uint battleId)
    {
        if (!JudgeChallenge(battleId) || FindChipBattle(battleId) is not { } row) return false;
        var won = new Spoils();
        ChipBattleRewards.AddFight(won, row.data);
        string monster = GameUtil.GetMonsterName(row.data.monster_id);
        Winnings.SetChipsDrops(won.Items, 0, won.Gold, won.Diamonds, EBattleResultType.ChipBattle, monster);
        TriggerDaily(AchieveEnum.E_ChallengeHeroClip, 1);
        return true;
    }

    /// <summary>Records the end of a fight, which uses up a try.</summary>
    public bool ChallengeBattleOnce(uint battleId, bool won)
    {
        if (GetChipBattleOneCS(battleId) is not { chance: > 0 } battle) return false;
        if (won) battle.over = 1;
        battle.chance--;
        TellChipBattles();
        return true;
    }

    /// <summary>True when used tries can be refilled; otherwise tells the player why not.</summary>
    public bool CanRefillOrTell(uint battleId)
    {
        if (GetChipBattleOneCS(battleId) is not { } battle) return false;
        if (battle.refresh == 0) return Refuse(RefusalTexts.NoRefillsLeft);
        return battle.chance < Tries || Refuse(RefusalTexts.TriesAreFull);
    }

    /// <summary>Refills the tries of a battle for diamonds.</summary>
    public bool RefreshBattleOnce(uint battleId)
    {
        if (!CanRefillOrTell(battleId) || GetChipBattleOneCS(battleId) is not { } battle) return false;
        if (!ReduceMoney(ECoinType.Diamond, Value(PriceValues.ChipBattleRefill))) return Refuse(MissingTexts.DiamondsToRefresh);
        battle.refresh--;
        battle.chance = Tries;
        TellChipBattles();
        return true;
    }

    /// <summary>Sweeps one try for diamonds.</summary>
    public bool ClearBattleOnce(uint battleId)
    {
        if (!CheckCanChallenge(battleId) || FindChipBattle(battleId) is not { } row) return false;
        if (!ReduceMoney(ECoinType.Diamond, Value(PriceValues.ChipBattleSweep))) return Refuse(MissingTexts.DiamondsToRefresh);
        var won = new Spoils();
        ChipBattleRewards.AddFight(won, row.data);
        GiveSwept(won, ItemLogIds.SweptChipBattle);
        GetChipBattleOneCS(battleId)!.chance--;
        LocalSave(SaveRequestId.E_ShopRefreshCs);
        NotifyNet.Event.Firedelay(CNetMsgID.E_ChipBat_Refresh);
        TriggerDaily(AchieveEnum.E_ChallengeHeroClip, 1);
        return true;
    }

    /// <summary>Diamonds for sweeping all tries that are left of a battle, refills included.</summary>
    public static ulong GetSweepPrice(ChipBattleOneCs battle) => ChipBattleRewards.PriceOfAll(battle);

    /// <summary>Sweeps all tries of a battle for diamonds, with those of its refills.</summary>
    public bool ClearBattles(uint battleId)
    {
        if (!CheckCanChallenge(battleId) || FindChipBattle(battleId) is not { } row) return false;
        ChipBattleOneCs battle = GetChipBattleOneCS(battleId)!;
        if (!ReduceMoney(ECoinType.Diamond, GetSweepPrice(battle))) return Refuse(MissingTexts.DiamondsToRefresh);
        var won = new Spoils();
        for (uint fights = ChipBattleRewards.FightsLeft(battle); fights > 0; fights--) ChipBattleRewards.AddFight(won, row.data);
        GiveSwept(won, ItemLogIds.SweptChipBattles);
        battle.chance = battle.refresh = 0;
        TellChipBattles();
        TriggerDaily(AchieveEnum.E_ChallengeHeroClip, 1);
        return true;
    }

    /// <summary>Sweeps the tries of a battle after an advert. The gold is always that of three fights.</summary>
    public bool ClearBattleFree(uint battleId)
    {
        if (!CheckCanChallenge(battleId) || FindChipBattle(battleId) is not { } row) return false;
        ChipBattleOneCs battle = GetChipBattleOneCS(battleId)!;
        GiveSwept(ChipBattleRewards.SweepForAdvert(row.data, battle.chance), ItemLogIds.SweptForAdvert);
        battle.chance = 0;
        TellChipBattles();
        TriggerDaily(AchieveEnum.E_ChallengeHeroClip, 1);
        return true;
    }

    /// <summary>Sweeps the tries of all battles that were won, free of charge.</summary>
    public bool ClearBattleAll()
    {
        var won = new Spoils();
        ulong fights = 0;
        foreach (ChipBattleOneCs battle in Enumerable.Reverse(shopRefreshCS.chipBat_lst))
        {
            if (battle.over == 0 || FindChipBattle(battle.id) is not { } row) continue;
            for (uint tries = battle.chance; tries > 0; tries--) ChipBattleRewards.AddFight(won, row.data);
            fights += battle.chance;
            battle.chance = 0;
        }
        if (fights == 0) return Refuse(RefusalTexts.NothingToSweep);
        GiveSwept(won, ItemLogIds.SweptChipBattles);
        TellChipBattles();
        TriggerDaily(AchieveEnum.E_ChallengeHeroClip, fights);
        return true;
    }

    /// <summary>True when the table has more or fewer battles than the account.</summary>
    public bool JudgeNeedRefresh() => shopRefreshCS.chipBat_lst.Count != TableResMgr.GetTable(TableIdx.cIdxChipBattle)?.Count();

    /// <summary>Gives every battle of the table its tries of the day. Battles that were won stay won.</summary>
    void RefreshChipData()
    {
        HashSet<uint> won = [.. shopRefreshCS.chipBat_lst.Where(battle => battle.over != 0).Select(battle => battle.id)];
        shopRefreshCS.chipBat_lst = [.. TableResMgr.All<TabChipBattleData>().Select(row => new ChipBattleOneCs
        {
            id = row.data.id, chance = Tries, refresh = Tries, over = won.Contains(row.data.id) ? 1u : 0,
        })];
        TellChipBattles();
    }

    static bool CanSweepOrTell(ChipBattleOneCs battle)
    {
        if (battle.over == 0) return Refuse(RefusalTexts.NeverWon);
        return battle.chance > 0 || Refuse(RefusalTexts.NoTriesLeft);
    }

    void GiveSwept(Spoils won, uint logId)
    {
        AddMoney(ECoinType.Gold, won.Gold);
        AddMoney(ECoinType.Diamond, won.Diamonds);
        AddItems(won.Items);
        RecordItemsAction(logId, won.Items, won.Gold, won.Diamonds);
    }

    static void TellChipBattles() => SaveAndTell(SaveRequestId.E_ShopRefreshCs, CNetMsgID.E_ChipBat_Refresh);

    static TabChipBattleData? FindChipBattle(uint id) => TableResMgr.GetRecordById<TabChipBattleData>(id);
}
