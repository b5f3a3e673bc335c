namespace Qelmarch.Game;

/// <summary>
/// What somebody gave him as his own keeps pace with him, somewhat behind the best of its place, and an old one no less than a new one: one chooses
/// between what they do, not between numbers.
/// </summary>
static class Keepsakes
{
    static readonly ILookup<ItemSlot, (int Quality, ResEquipData Data)> Places = (
        from piece in TableResMgr.All<ResEquipData>()
        let item = TableResMgr.GetRecordById<ResItemData>(piece.data.id)
        where item is { sub_type: ItemType.E_Detached or ItemType.E_Suit }
        select (item, piece)).ToLookup(static one => one.item.slots, static one => (one.item.quality, one.piece));

    static readonly ResEquipData[] Ladder = [.. Places.SelectMany(static place => place).Select(static one => one.Data)
        .Where(static piece => !IsGift(piece)).OrderBy(static piece => piece.data.need_level)];

    /// <summary>By the gift: how strong it is from which level on, the highest first.</summary>
    static readonly Dictionary<uint, (uint Level, ResEquipData Data)[]> Grown = (
        from place in Places
        from gift in place
        where IsGift(gift.Data)
        select (gift.Data, Stages:
            from other in place
            where other.Quality < gift.Quality && !IsGift(other.Data) && other.Data.data.need_level > gift.Data.data.need_level
            orderby other.Data.data.need_level descending, other.Quality descending
            select (other.Data.data.need_level, new ResEquipData(gift.Data.data, other.Data, Ladder))))
        .ToDictionary(static one => one.Data.data.id, static one => one.Stages.Append((0u, one.Data)).ToArray());

    /// <summary>As it is now. Null: it isn't one.</summary>
    public static ResEquipData? Find(uint itemId) => Grown.TryGetValue(itemId, out (uint Level, ResEquipData Data)[]? stages)
        ? Array.Find(stages, static stage => stage.Level <= AccountMag.Level).Data : null;

    /// <summary>It has just become as good as the finer things of a higher level: no other step is as long.</summary>
    public static bool HasGrown(uint itemId, uint had) => Grown.TryGetValue(itemId, out (uint Level, ResEquipData Data)[]? stages)
        && Array.Exists(stages, stage => stage.Level > had && stage.Level <= AccountMag.Level);

    /// <summary>One, or of a suit that comes together only at the end.</summary>
    public static bool IsDear(uint id) => Find(id) != null || CNetSys.GetItemData(id) is { quality: (int)ItemQuality.E_Red, sub_type: ItemType.E_Suit };

    /// <summary>It does something worn alone.</summary>
    static bool IsGift(ResEquipData piece) =>
        TableResMgr.GetRecordById<TabSuitParamData>(TableResMgr.GetRecordById<ResItemData>(piece.data.id)!.data.suitid) is { suitList.Count: 1 };
}
