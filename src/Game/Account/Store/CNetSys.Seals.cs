namespace Qelmarch.Game;

// Sealed equipment can be opened three times. Each success gives it new entries; a failure at the last one removes the seal.
public sealed partial class CNetSys
{
    /// <summary>Item that seals a piece.</summary>
    [Ref(typeof(ResItemInfo))] public const uint SealingClay = 90032;
    /// <summary>Item that opens a seal.</summary>
    [Ref(typeof(ResItemInfo))] public const uint SealKnife = 2100025;
    /// <summary>How often a seal can be opened.</summary>
    internal const uint Openings = 3;
    /// <summary>Value at which the countdown to two entries starts.</summary>
    const int UnsealCountdown = 20;
    /// <summary>Value of the countdown from which on two entries are likely.</summary>
    const int UnsealLikelyFrom = 14;

    /// <summary>Tries to seal a piece. True when it worked: a failure costs the same.</summary>
    public bool CloseSealEquip(EquippedItem? item)
    {
        uint clay = Value(PriceValues.ClayForSeal);
        if (item == null || GetEquipOneCs(item.Item.Guid) is not { } equip) return RefuseSeal(MissingTexts.SealingClay);
        if (equip.hasSeal == 1 || !SealEntries.IsFor(item.Item.Slot)) return RefuseSeal(RefusalTexts.SealStaysAsItIs);
        if (AmountOf(SealingClay) < clay) return RefuseSeal(MissingTexts.SealingClay);
        if (!ReduceMoney(ECoinType.Gold, Value(PriceValues.GoldForSeal))) return RefuseSeal(MissingTexts.GoldToSeal);

        bool success = RollSuccess(SealChance(item.HeroId));
        if (success)
        {
            equip.hasSeal = 1;
            equip.sealList = [];
            equip.lastSealTime = Openings;
        }
        else RefuseSeal(RefusalTexts.SealingFailed);
        EndSealAttempt(item, SealingClay, clay);
        return success;
    }

    /// <summary>Tries to open a seal. True when the piece has new entries: a failure costs the same.</summary>
    public bool OpenSealEquip(EquippedItem? item)
    {
        uint knives = Value(PriceValues.KnivesForSeal);
        if (item == null || GetEquipOneCs(item.Item.Guid) is not { } equip) return RefuseSeal(MissingTexts.SealKnives);
        if (equip.hasSeal == 0 || equip.lastSealTime == 0 || !SealEntries.IsFor(item.Item.Slot)) return RefuseSeal(RefusalTexts.SealStaysAsItIs);
        if (AmountOf(SealKnife) < knives) return RefuseSeal(MissingTexts.SealKnives);

        bool success = RollSuccess(UnsealChance(item.HeroId));
        equip.lastSealTime--;
        if (success)
        {
            equip.sealList = SealEntries.Roll(item.Item.Slot, gameCfg.unseal_num);
            SetLastUnSealNum(equip.sealList.Count > 1 ? UnsealCountdown : gameCfg.unseal_num - 1);
        }
        else
        {
            RefuseSeal(RefusalTexts.UnsealingFailed);
            if (equip.lastSealTime == 0)
            {
                equip.hasSeal = 0;
                equip.sealList = [];
            }
        }
        EndSealAttempt(item, SealKnife, knives);
        return success;
    }

    /// <summary>Adds pieces with a chosen entry, besides the one that all pieces of their slot have.</summary>
    [Promised]
    public bool AddReferSealEquip(uint itemId, uint count, uint sealId, bool randomFirst)
    {
        if (GetItemData(itemId) is not { } item || SealEntries.Choose(item.slots, sealId, randomFirst) is not { } seals)
        {
            Log.Error($"{itemId}不能添加封印id:{sealId}");
            return false;
        }
        for (uint i = 0; i < Math.Min(count, MaxNewEntries); i++)
        {
            AddItemCore(itemId, 1, seals: seals);
            RecordItemsAction(ItemLogIds.Sealed, itemId, 1);
        }
        SaveBag();
        return true;
    }

    /// <summary>Percent chance to seal a piece of a hero, or for hero 0 one in the bag.</summary>
    public static float SealChance(uint heroId) => AddLuck(GameUtil.GetControlVal(ChanceValues.Sealing), HeroAttrEnum.E_AttrEquipSealRate, heroId);
    /// <summary>Percent chance to open a seal of a hero's piece, or for hero 0 of one in the bag.</summary>
    public static float UnsealChance(uint heroId) => AddLuck(GameUtil.GetControlVal(ChanceValues.Unsealing), HeroAttrEnum.E_AttrEquipUnSealRate, heroId);

    /// <summary>Opened seals in a row that gave one entry only; null once two are likely.</summary>
    public int? SingleUnsealings => gameCfg.unseal_num <= UnsealLikelyFrom ? null : UnsealCountdown - gameCfg.unseal_num;

    /// <summary>Countdown to two entries. It goes down with each opened seal that gives one only.</summary>
    [Promised] public int GetLastUnSealNum() => gameCfg.unseal_num;

    public void SetLastUnSealNum(int value)
    {
        gameCfg.unseal_num = value;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    /// <summary>Percent chance with what an attribute of a hero adds to it, at most 100.</summary>
    static float AddLuck(float chance, HeroAttrEnum attr, uint heroId = 0) => Math.Min(100, chance + LuckOf(attr, heroId));

    static bool RollSuccess(float chance) => chance > Chance.Fraction(0, 99.999f);

    /// <summary>Shows and sounds the reason of a refusal or a failure, and returns false.</summary>
    static bool RefuseSeal(int tip)
    {
        AudioManager.Instance.PlaySound(Sounds.Failed);
        return Refuse(tip);
    }

    /// <summary>Takes the price of an attempt, and saves what it has changed.</summary>
    void EndSealAttempt(EquippedItem item, uint tool, uint count)
    {
        AudioManager.Instance.PlaySound(Sounds.Done);
        ReduceItemOne(tool, count);
        LocalSave(SaveRequestId.E_EquipCs);
        if (GetHero(item.HeroId) is { } wearer) TellHero(wearer);
    }
}
