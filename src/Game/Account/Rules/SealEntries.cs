namespace Qelmarch.Game;

/// <summary>Entries that unsealing gives to equipment.</summary>
static class SealEntries
{
    /// <summary>True for places whose equipment can be sealed.</summary>
    public static bool IsFor(int slot) => EquipIndex.Slots.ContainsKey((ItemSlot)slot);

    /// <summary>Rolls the entries of an opened seal: one, or two.</summary>
    /// <param name="countdown">Goes down with each opened seal that gives one entry only.</param>
    public static List<SealValue> Roll(int slot, int countdown) =>
        [.. GameUtil.RandomSlotTypes((ItemSlot)slot, countdown).Select(Find).OfType<TabEquipEntryData>().Select(static row => Make(row, isRandom: true))];

    /// <summary>The entry that all pieces of a place have, and a chosen one. Null when the place can't have it.</summary>
    public static List<SealValue>? Choose(ItemSlot place, uint sealId, bool isRandom) =>
        EquipIndex.Slots.TryGetValue(place, out SlotEntry? slot) && slot.secondTypeDts.Exists(entry => entry.cardType == sealId)
            && Find(slot.firstType_id) is { } first ? [Make(first, isRandom), new() { sealId = sealId }] : null;

    /// <summary>Only entries that are attributes have a value.</summary>
    static SealValue Make(TabEquipEntryData row, bool isRandom)
    {
        var seal = new SealValue { sealId = row.tab_data.id };
        if (row.tab_data.type == SealKind.Attribute)
            seal.sealValue = isRandom ? MathF.Round(Chance.Fraction(row.tab_data.min, row.maxValue)) : row.maxValue;
        return seal;
    }

    static TabEquipEntryData? Find(uint id) => TableResMgr.GetRecordById<TabEquipEntryData>(id);
}
