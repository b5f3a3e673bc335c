namespace Qelmarch.Game.Account;

// A sealed piece can be opened three times at most. Each success gives it new entries, and the last failure takes the seal.
public sealed partial class CNetSys
{
    public const uint SealingClay = 90032, SealKnife = 2100025;
    internal const uint Openings = 3;
    const int UnsealPatience = 20, UnsealLucky = 14;

    /// <summary>True: it is sealed. Failing costs as much.</summary>
    public bool CloseSealEquip(EquippedItem? item)
    {
        uint clay = Value(Prices.ClayForSeal);
        if (item == null || GetEquipOneCs(item.Item.Guid) is not { } equip) return FailSeal(ShortOf.SealingClay);
        if (equip.hasSeal == 1 || !TakesSeals(item)) return FailSeal(Because.SealStaysAsItIs);
        if (Holding(SealingClay) < clay) return FailSeal(ShortOf.SealingClay);
        if (!ReduceMoney(ECoinType.Gold, Value(Prices.GoldForSeal))) return FailSeal(ShortOf.GoldToSeal);

        bool success = Succeeds(SealChance(item.HeroId));
        if (success) (equip.hasSeal, equip.sealList, equip.lastSealTime) = (1, [], Openings);
        else FailSeal(Because.SealingFailed);
        SealTried(item, SealingClay, clay);
        return success;
    }

    /// <summary>True: it has new entries. Failing costs as much.</summary>
    public bool OpenSealEquip(EquippedItem? item)
    {
        uint knives = Value(Prices.KnivesForSeal);
        if (item == null || GetEquipOneCs(item.Item.Guid) is not { } equip) return FailSeal(ShortOf.SealKnives);
        if (equip.hasSeal == 0 || equip.lastSealTime == 0 || !TakesSeals(item)) return FailSeal(Because.SealStaysAsItIs);
        if (Holding(SealKnife) < knives) return FailSeal(ShortOf.SealKnives);

        bool success = Succeeds(UnsealChance(item.HeroId));
        equip.lastSealTime--;
        if (success)
        {
            List<uint> types = GameUtil.RandomSlotTypes((ItemSlot)item.Item.Slot, gameCfg.unseal_num);
            SetLastUnSealNum(types.Count > 1 ? UnsealPatience : gameCfg.unseal_num - 1);
            equip.sealList = [.. types.Select(FindSeal).OfType<TabEquipEntryData>().Select(row => NewSeal(row, random: true))];
        }
        else
        {
            FailSeal(Because.UnsealingFailed);
            if (equip.lastSealTime == 0) (equip.hasSeal, equip.sealList) = (0, []);
        }
        SealTried(item, SealKnife, knives);
        return success;
    }

    /// <summary>Pieces that come with a chosen entry, beside the one that every piece of their slot gets.</summary>
    [Promised] public bool AddReferSealEquip(uint itemId, uint count, uint sealId, bool randomFirst)
    {
        if (GetItemData(itemId) is not { } item
            || !EquipIndex.Slots.TryGetValue(item.slots, out SlotEntry? slot)
            || !slot.secondTypeDts.Exists(entry => entry.cardType == sealId)
            || FindSeal(slot.firstType_id) is not { } first)
        {
            Log.Error($"{itemId}不能添加封印id:{sealId}");
            return false;
        }
        List<SealValue> seals = [NewSeal(first, randomFirst), new() { sealId = sealId }];
        for (uint i = 0; i < Math.Min(count, MostAtOnce); i++)
        {
            AddItemCore(itemId, 1, seals: seals);
            RecordItemsAction(Deeds.Sealed, itemId, 1);
        }
        BagChanged();
        return true;
    }

    /// <summary>In percent, for a piece that somebody wears; hero 0 for one in the bag.</summary>
    public static float SealChance(uint heroId) => WithLuck(GameUtil.GetControlVal(Odds.Sealing), HeroAttrEnum.E_AttrEquipSealRate, heroId);
    public static float UnsealChance(uint heroId) => WithLuck(GameUtil.GetControlVal(Odds.Unsealing), HeroAttrEnum.E_AttrEquipUnSealRate, heroId);

    /// <summary>How often in a row an opened seal gave one entry only; null once two are likely.</summary>
    public int? SingleUnsealings => gameCfg.unseal_num <= UnsealLucky ? null : UnsealPatience - gameCfg.unseal_num;

    /// <summary>Counts down to where a second entry becomes likely.</summary>
    [Promised] public int GetLastUnSealNum() => gameCfg.unseal_num;

    public void SetLastUnSealNum(int value)
    {
        gameCfg.unseal_num = value;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    static bool TakesSeals(EquippedItem item) => EquipIndex.Slots.ContainsKey((ItemSlot)item.Item.Slot);

    static TabEquipEntryData? FindSeal(uint id) => TableResMgr.GetRecordById<TabEquipEntryData>(id);

    /// <summary>Only attributes have a value. The others do what their row says.</summary>
    static SealValue NewSeal(TabEquipEntryData row, bool random) => new()
    {
        sealId = row.tab_data.id,
        sealValue = row.tab_data.type != SealKind.Attribute ? 0 : random ? MathF.Round(Chance.Fraction(row.tab_data.min, row.maxValue)) : row.maxValue,
    };

    /// <summary>A chance in percent, with what the gifts of a hero add to it.</summary>
    static float WithLuck(float chance, HeroAttrEnum gift, uint heroId = 0) => Math.Min(100, chance + EquipLuck(gift, heroId));

    static bool Succeeds(float chance) => chance > Chance.Fraction(0, 99.999f);

    static bool FailSeal(int tip)
    {
        AudioManager.Instance.PlaySound(Sounds.Failed);
        return Refuse(tip);
    }

    void SealTried(EquippedItem item, uint tool, uint count)
    {
        AudioManager.Instance.PlaySound(Sounds.Done);
        ReduceItemOne(tool, count);
        LocalSave(SaveRequestId.E_EquipCs);
        if (GetHero(item.HeroId) is { } wearer) TellHero(wearer);
    }
}
