namespace Qelmarch.Game.Account;

// Fights for the chips of one hero each. What was won once may be swept.
public sealed partial class CNetSys
{
    public const uint Tries = 3;
    const int DiamondChance = 35, FreeDiamondChance = 40;

    public ChipBattleOneCs? GetChipBattleOneCS(uint battleId) => shopRefreshCS.chipBat_lst.Find(battle => battle.id == battleId);

    public bool JudgeChallenge(uint battleId) => GetChipBattleOneCS(battleId) is { } battle && (battle.chance > 0 || Refuse(Because.NoChallengeLeft));

    /// <summary>Whether it may be swept.</summary>
    public bool CheckCanChallenge(uint battleId) => GetChipBattleOneCS(battleId) is { } battle && CanSweepOrTell(battle);

    /// <summary>Lays out what a win brings. The page then starts the fight.</summary>
    public bool StartChallenge(uint battleId)
    {
        if (!JudgeChallenge(battleId) || FindChipBattle(battleId) is not { } row) return false;
        var won = new Spoils();
        Fight(won, row);
        string monster = GameUtil.GetMonsterName(row.data.monster_id);
        Winnings.SetChipsDrops(won.Items, 0, won.Gold, won.Diamonds, EBattleResultType.ChipBattle, monster);
        TriggerDaily(AchieveEnum.E_ChallengeHeroClip, 1);
        return true;
    }

    /// <summary>The fight is over.</summary>
    public bool ChallengeBattleOnce(uint battleId, bool won)
    {
        if (GetChipBattleOneCS(battleId) is not { chance: > 0 } battle) return false;
        if (won) battle.over = 1;
        battle.chance--;
        TellChipBattles();
        return true;
    }

    /// <summary>Nobody pays for tries that he still has.</summary>
    public bool CanRefillOrTell(uint battleId) => GetChipBattleOneCS(battleId) is { } battle
        && (battle.refresh > 0 || Refuse(Because.NoRefillsLeft)) && (battle.chance < Tries || Refuse("次数还满着，不用补。"));

    public bool RefreshBattleOnce(uint battleId)
    {
        if (!CanRefillOrTell(battleId) || GetChipBattleOneCS(battleId) is not { } battle) return false;
        if (!ReduceMoney(ECoinType.Diamond, Value(Prices.ChallengeRefill))) return Refuse(ShortOf.DiamondsToRefresh);
        battle.refresh--;
        battle.chance = Tries;
        TellChipBattles();
        return true;
    }

    /// <summary>Sweeps one try for diamonds.</summary>
    public bool ClearBattleOnce(uint battleId)
    {
        if (!CheckCanChallenge(battleId) || FindChipBattle(battleId) is not { } row) return false;
        if (!ReduceMoney(ECoinType.Diamond, Value(Prices.ChallengeSweep))) return Refuse(ShortOf.DiamondsToRefresh);
        var won = new Spoils();
        Fight(won, row);
        TakeSwept(won, Deeds.SweptChallenge);
        GetChipBattleOneCS(battleId)!.chance--;
        LocalSave(SaveRequestId.E_ShopRefreshCs);
        NotifyNet.Event.Firedelay(CNetMsgID.E_ChipBat_Refresh);
        TriggerDaily(AchieveEnum.E_ChallengeHeroClip, 1);
        return true;
    }

    /// <summary>What it costs to sweep everything that is left of a battle, refills included.</summary>
    public static ulong GetSweepPrice(ChipBattleOneCs battle) =>
        (ulong)Value(Prices.ChallengeSweep) * FightsLeft(battle) + (ulong)Value(Prices.ChallengeRefill) * battle.refresh;

    /// <summary>Sweeps all tries for diamonds, and those that refills would bring.</summary>
    public bool ClearBattles(uint battleId)
    {
        if (!CheckCanChallenge(battleId) || FindChipBattle(battleId) is not { } row) return false;
        ChipBattleOneCs battle = GetChipBattleOneCS(battleId)!;
        if (!ReduceMoney(ECoinType.Diamond, GetSweepPrice(battle))) return Refuse(ShortOf.DiamondsToRefresh);
        var won = new Spoils();
        for (uint fights = FightsLeft(battle); fights > 0; fights--) Fight(won, row);
        TakeSwept(won, Deeds.SweptChallenges);
        battle.chance = battle.refresh = 0;
        TellChipBattles();
        TriggerDaily(AchieveEnum.E_ChallengeHeroClip, 1);
        return true;
    }

    /// <summary>Sweeps the tries of a battle after an advert. Its gold is always that of three.</summary>
    public bool ClearBattleFree(uint battleId)
    {
        if (!CheckCanChallenge(battleId) || FindChipBattle(battleId) is not { } row) return false;
        ChipBattleOneCs battle = GetChipBattleOneCS(battleId)!;
        var won = new Spoils(gold: (ulong)row.data.gold * Tries);
        for (uint i = 0; i < battle.chance; i++) won.Add(0, 0, RollDiamonds(row, FreeDiamondChance));
        won.Add(row.data.reward.Select(item => new KeyPairVal(item.id, item.count * battle.chance)));
        TakeSwept(won, Deeds.SweptForAdvert);
        battle.chance = 0;
        TellChipBattles();
        TriggerDaily(AchieveEnum.E_ChallengeHeroClip, 1);
        return true;
    }

    /// <summary>Sweeps the tries of every battle that was won, for nothing.</summary>
    public bool ClearBattleAll()
    {
        var won = new Spoils();
        ulong fights = 0;
        foreach (ChipBattleOneCs battle in Enumerable.Reverse(shopRefreshCS.chipBat_lst))
        {
            if (battle.over == 0 || FindChipBattle(battle.id) is not { } row) continue;
            for (; battle.chance > 0; battle.chance--, fights++) Fight(won, row);
        }
        bool isUnbeaten = shopRefreshCS.chipBat_lst.Exists(static battle => battle is { over: 0, chance: > 0 });
        if (fights == 0) return Refuse(isUnbeaten ? Because.NeverWon : Because.NothingToSweep);
        TakeSwept(won, Deeds.SweptChallenges);
        TellChipBattles();
        TriggerDaily(AchieveEnum.E_ChallengeHeroClip, fights);
        return true;
    }

    /// <summary>There are other battles than the account knows.</summary>
    public bool JudgeNeedRefresh() => shopRefreshCS.chipBat_lst.Count != TableResMgr.GetTable(TableIdx.cIdxChipBattle)?.Count();

    /// <summary>Every battle of the table, with its tries of the day.</summary>
    void RefreshChipData()
    {
        HashSet<uint> won = [.. shopRefreshCS.chipBat_lst.Where(battle => battle.over != 0).Select(battle => battle.id)];
        shopRefreshCS.chipBat_lst = [.. TableResMgr.All<TabChipBattleData>().Select(row => new ChipBattleOneCs
        {
            id = row.data.id, chance = Tries, refresh = Tries, over = won.Contains(row.data.id) ? 1u : 0,
        })];
        TellChipBattles();
    }

    static bool CanSweepOrTell(ChipBattleOneCs battle) => battle.over == 0 ? Refuse(Because.NeverWon) : battle.chance > 0 || Refuse(Because.NoTriesLeft);

    static uint FightsLeft(ChipBattleOneCs battle) => battle.chance + Tries * battle.refresh;

    static void Fight(Spoils won, TabChipBattleData row)
    {
        won.Add(0, row.data.gold, RollDiamonds(row, DiamondChance));
        won.Add(row.data.reward.Where(item => item.id != 0).Select(item => new KeyPairVal(item.id, RollChips())));
    }

    static uint RollChips() => Chance.Whole(0, 100) switch { <= 50 => 1, <= 80 => 2, _ => 3 };

    static ulong RollDiamonds(TabChipBattleData row, int chance) => Chance.Whole(0, 100) < chance ? row.data.diamond : 0;

    void TakeSwept(Spoils won, uint logId)
    {
        AddMoney(ECoinType.Gold, won.Gold);
        AddMoney(ECoinType.Diamond, won.Diamonds);
        AddItems(won.Items);
        RecordItemsAction(logId, won.Items, won.Gold, won.Diamonds);
    }

    static void TellChipBattles() => Tell(SaveRequestId.E_ShopRefreshCs, CNetMsgID.E_ChipBat_Refresh);

    static TabChipBattleData? FindChipBattle(uint id) => TableResMgr.GetRecordById<TabChipBattleData>(id);
}
