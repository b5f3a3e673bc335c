namespace Qelmarch.Game.Tables;

/// <summary>Equipment tables, sorted for random draws. Filled when first used.</summary>
static class EquipIndex
{
    /// <summary>Equipment by stage, then by slot.</summary>
    public static readonly Dictionary<int, ILookup<ItemSlot, ResEquipData>> Stages = TableResMgr.All<ResEquipData>()
        .Where(piece => piece.data.stage != 0 && ItemOf(piece) != null)
        .GroupBy(piece => piece.data.stage)
        .ToDictionary(stage => stage.Key, stage => stage.ToLookup(piece => ItemOf(piece)!.slots));

    /// <summary>Qualities by family.</summary>
    public static readonly Dictionary<uint, EquipGoodsQuality> Families = TableResMgr.All<TabEquipQualityData>()
        .GroupBy(row => row.data.belong)
        .ToDictionary(family => family.Key, family => new EquipGoodsQuality(family));

    /// <summary>Traits that a new piece can have.</summary>
    public static readonly List<TabEquipDevourData> Traits = [.. TableResMgr.All<TabEquipDevourData>().Where(row => row.isBase_flag)];

    /// <summary>What opened seals can give, by slot.</summary>
    public static readonly Dictionary<ItemSlot, SlotEntry> Slots = SlotEntries();

    static ResItemData? ItemOf(ResEquipData piece) => TableResMgr.GetRecordById<ResItemData>(piece.data.id);

    /// <summary>Lays the chances of the effects end to end, on one scale from 0 to 100 for each type.</summary>
    static Dictionary<ItemSlot, SlotEntry> SlotEntries()
    {
        ItemSlot[] sealable = [ItemSlot.E_Head, ItemSlot.E_Necklace, ItemSlot.E_Body, ItemSlot.E_Weapon, ItemSlot.E_Shoes];
        Dictionary<ItemSlot, SlotEntry> slots = sealable.ToDictionary(slot => slot, _ => new SlotEntry());
        Dictionary<SealKind, float> reached = new() { [SealKind.OnClothes] = 0, [SealKind.OnWeapons] = 0 };
        foreach (TabEquipEntryData row in TableResMgr.All<TabEquipEntryData>())
        {
            IEnumerable<SlotEntry> entries = row.seal_slot.Where(slots.ContainsKey).Select(slot => slots[slot]);
            uint id = row.tab_data.id;
            SealKind type = row.tab_data.type;
            if (type == SealKind.Attribute)
            {
                foreach (SlotEntry entry in entries) entry.firstType_id = id;
            }
            else if (row.tab_data.rate != 0 && reached.TryGetValue(type, out float low))   // later tables may have kinds that this version doesn't know
            {
                reached[type] = low + row.tab_data.rate;
                foreach (SlotEntry entry in entries) entry.secondTypeDts.Add(new TabCardData((int)id, low, reached[type], 1));
            }
        }
        return slots;
    }
}

/// <summary>What an opened seal can give the pieces of a slot: always an attribute, and by chance an effect.</summary>
sealed class SlotEntry
{
    /// <summary>Row of EquipEntry: the attribute that is always given.</summary>
    public uint firstType_id;
    /// <summary>The effects, with their ranges on a scale from 0 to 100.</summary>
    public readonly List<TabCardData> secondTypeDts = [];
}
