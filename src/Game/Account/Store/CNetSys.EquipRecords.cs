namespace Qelmarch.Game;

// Removing equipment, and keeping its two records together.
public sealed partial class CNetSys
{
    /// <summary>Removes pieces from the bag. Their gems stay there.</summary>
    public void ReduceEquips(IEnumerable<int> guids)
    {
        foreach (int guid in guids)
            if (FindEquipByGuid(guid, 0) is { } piece) UseUp(piece);
        SaveBag();
    }

    /// <summary>Removes the second record of a piece.</summary>
    public void ReduceEquip(int guid, bool save = true)
    {
        if (guid != 0 && equipCS.array.RemoveAll(equip => equip.guid == guid) > 0 && save) LocalSave(SaveRequestId.E_EquipCs);
    }

    /// <summary>Gives equipment of older accounts the second record that it lacks.</summary>
    [Promised]
    public void CheckOldEquip()
    {
        HashSet<int> known = [.. equipCS.array.Select(equip => equip.guid)];
        foreach (ItemOneCs piece in OwnedPieces())
            if (known.Add(piece.guid) && GetItemData(piece.itemId) is { type: ItemType.E_Equip } item) AddEquipOne(item, piece.guid, false, null);
        equipCS.flag = 1;
        LocalSave(SaveRequestId.E_EquipCs);
        TellHero(null);
    }

    /// <summary>Removes second records whose piece is gone, and doubles.</summary>
    [Promised]
    public void CheckUseLessEquip()
    {
        HashSet<int> owned = [.. OwnedPieces().Select(piece => piece.guid)];
        equipCS.array.RemoveAll(equip => !owned.Remove(equip.guid));   // each guid is found once, so that doubles go, too
        equipCS.opflag = 1;
        LocalSave(SaveRequestId.E_EquipCs);
    }

    /// <summary>Removes an item from the bag, with its second record, and returns its gems.</summary>
    void UseUp(ItemOneCs piece)
    {
        List<uint> gems = GetEquipOneCs(piece.guid)?.gem_ids ?? [];
        bagCS.array.Remove(piece);
        ReduceEquip(piece.guid);
        ReturnGems(gems);
    }
}
