namespace Qelmarch.Game;

public static partial class GameUtil
{
    /// <summary>How often a roll is repeated at most, in case faulty tables never let it succeed.</summary>
    const int Attempts = 1000;
    internal const uint AnySlot = 9999;

    /// <summary>A random piece of a stage. Null when there is none.</summary>
    /// <param name="stageIndex">0 for stage 1.</param>
    /// <param name="slot">An ItemSlot, or AnySlot for a random one.</param>
    public static ResEquipData? GetEquipByPartLevel(int stageIndex, uint slot)
    {
        if (!EquipIndex.Stages.TryGetValue(stageIndex + 1, out ILookup<ItemSlot, ResEquipData>? slots)) return null;
        ResEquipData[] pieces = [.. slot == AnySlot ? Chance.Of([.. slots]) : slots[(ItemSlot)slot]];
        return pieces.Length == 0 ? null : Chance.Of(pieces);
    }

    /// <summary>Rolls one to five qualities for a piece of equipment, sorted by id. The same one can come twice.</summary>
    public static List<uint> RandomEquipQualities()
    {
        List<uint> ids = [];
        int count = Chance.Whole(1, 6);
        EquipGoodsQuality[] families = [.. EquipIndex.Families.Values];
        for (int attempt = 0; ids.Count < count && families.Length > 0 && attempt < Attempts; attempt++)
            if (Chance.Of(families).CalElement() is { } row) ids.Add(row.data.id);
        if (ids.Count < count) Log.Error("No refined quality can be rolled.");
        ids.Sort();
        return ids;
    }

    /// <summary>A random trait at this level. Level 0 is that of a piece which has devoured nothing.</summary>
    public static TabEquipDevourData? RandomDevourRow(uint level)
    {
        if (EquipIndex.Traits.Count == 0) return null;
        TabEquipDevourData trait = Chance.Of(EquipIndex.Traits);
        return level == 0 ? trait : FindDevour(trait.tab_data.id % 100 + level * 100);
    }

    /// <summary>Rolls what an opened seal gives: one entry, by chance a second. While `counter` is above 14, only one roll in five can give a second.</summary>
    public static List<uint> RandomSlotTypes(ItemSlot slot, int counter)
    {
        SlotEntry entry = EquipIndex.Slots[slot];
        List<uint> types = [entry.firstType_id];
        bool mayGiveSecond = Chance.Whole(1, 101) > 80 || counter <= 14;
        if (!mayGiveSecond) return types;
        int roll = Chance.Whole(1, 101);
        if (entry.secondTypeDts.Find(range => range.minRate < roll && roll <= range.maxRate) is { } second) types.Add((uint)second.cardType);
        return types;
    }

    internal static TabEquipDevourData? FindDevour(uint id) => TableResMgr.GetRecordById<TabEquipDevourData>(id);

    static ResEquipData? FindEquip(uint id) => TableResMgr.GetRecordById<ResEquipData>(id);
}
