namespace Qelmarch.Game;

// Rewards of fights.
sealed partial class Winnings
{
    /// <summary>Health for which a boss gives one portion of its drops.</summary>
    public const long BossStep = 10_000_000;

    /// <summary>Sets the rewards of a fight on a map. Heroes far above the map's level get less experience.</summary>
    public List<KeyPairVal> SetBattleDrops(uint mapId, uint monsterId, EBattleResultType type, string source = "", bool forMain = false)
    {
        bool explored = TableResMgr.GetRecordById<ResMapData>(mapId)?.map_type == MapTypeEnum.E_ExploreMap;
        BattleRewards won = explored ? GameUtil.GetMapBattleRewardsFull(mapId, monsterId) : GameUtil.GetMapBattleRewards(mapId, monsterId, false);
        SetDrops(new Spoils(Attenuate(won.exp, mapId), won.gold).Add(won.items), type, source, forMain);
        UseMedicine = true;
        return won.items;
    }

    /// <summary>Adds a portion of drops: one for each `BossStep` of health that a boss lost, or one from a box of the endless tower.</summary>
    public List<KeyPairVal> SetBossDrops(uint mapId, uint monsterId, EBattleResultType type, string source = "", bool forMain = false) =>
        AddDrops(mapId, monsterId, 1, type, source, forMain, isBox: false);

    /// <summary>Adds the drops for the health that a boss has lost. False when it was less than one `BossStep`.</summary>
    public bool SetWoundDrops(uint mapId, uint monsterId, long lost, string source)
    {
        for (long part = lost / BossStep; part > 0; part--) SetBossDrops(mapId, monsterId, EBattleResultType.MozhuBoss, source);
        return lost >= BossStep;
    }

    /// <summary>Adds the drops of several boxes of the endless tower.</summary>
    public List<KeyPairVal> SetELBoxDrops(uint mapId, uint monsterId, EBattleResultType type, int count) =>
        AddDrops(mapId, monsterId, count, type, "", forMain: false, isBox: true);

    /// <summary>Sets the rewards of a floor of the battleground.</summary>
    public void SetBattleGroundDrops(uint floor, EBattleResultType type, string source = "")
    {
        Spoils won = new();
        if (BattleGroundRewards.AddFloor(won, floor)) SetDrops(won.AddCardBonus(), type, source);
    }

    public void SetPurgatoryDrops(uint stage, EBattleResultType type, string source = "")
    {
        if (TableResMgr.GetRecordById<TabPurgatoryData>(stage)?.tab_data is not { } row) return;
        PurgatoryStage = stage;
        Spoils won = new Spoils(row.exp, row.gold).Add(GameUtil.GetPurgatoryRewards(stage));
        SetDrops(won.AddCardBonus(), type, source);
    }

    /// <summary>Sets rewards that chip battles and the island have rolled before the fight.</summary>
    public void SetChipsDrops(IEnumerable<KeyPairVal> items, uint exp, ulong gold, ulong diamonds, EBattleResultType type, string source = "",
        bool forMain = false) =>
        SetDrops(new Spoils(exp, gold, diamonds).Add(items), type, source, forMain);

    /// <summary>Logs the drops of many fights, for scripts that test the tables. The account gets nothing.</summary>
    public void DropTest(uint mapId, uint monsterId, int loops)
    {
        Spoils all = new();
        for (int i = 0; i < loops; i++)
        {
            all.Add(SetBattleDrops(mapId, monsterId, EBattleResultType.Test));
            all.Add(Exp, Gold, Diamonds);
        }
        Clear();
        Log.Info($"map:{mapId}-monster:{monsterId}-loop:{loops}\nexp:{all.Exp}\ngold:{all.Gold}\ndiamond:{all.Diamonds}"
            + string.Concat(all.Items.Select(item => $"\n{GameUtil.GetItemName(item.id)}{item.id}:{item.itemNum}")));
    }

    void SetDrops(Spoils won, EBattleResultType type, string source = "", bool forMain = false)
    {
        Clear();
        this.type = type;
        this.source = source;
        MainOnly = forMain;
        Exp = won.Exp;
        Gold = won.Gold;
        Diamonds = won.Diamonds;
        ExpBonus = Spoils.CardBonus(Exp);
        GoldBonus = Spoils.CardBonus(Gold);
        Items = Models(won);
    }

    /// <summary>Adds the drops of several fights to the rewards that are set.</summary>
    /// <param name="isBox">True when the month card's bonus is that of the full experience, whatever the heroes' level.</param>
    List<KeyPairVal> AddDrops(uint mapId, uint monsterId, int count, EBattleResultType type, string source, bool forMain, bool isBox)
    {
        Spoils won = new();
        for (int i = 0; i < count; i++) won.Add(GameUtil.GetMapBattleRewards(mapId, monsterId, false));
        uint exp = Attenuate(won.Exp, mapId);
        this.type = type;
        this.source = source;
        MainOnly = forMain;
        UseMedicine = true;
        Diamonds = 0;
        Exp = Exp.Plus(exp);
        Gold = Gold.Plus(won.Gold);
        ExpBonus = ExpBonus.Plus(Spoils.CardBonus(isBox ? won.Exp : exp));
        GoldBonus = GoldBonus.Plus(Spoils.CardBonus(won.Gold));
        foreach (BagItem item in Models(won))
        {
            if (Items.Find(known => known.TableId == item.TableId) is { } known) known.Count = known.Count.Plus(item.Count);
            else Items.Add(item);
        }
        return won.Items;
    }

    static uint Attenuate(uint exp, uint mapId) => Calculator.CalExpAttenuate(exp, mapId, Account.GetMinLvInTeam());

    static List<BagItem> Models(Spoils won) => won.Items.ConvertAll(item => new BagItem(item.id, item.itemNum));
}
