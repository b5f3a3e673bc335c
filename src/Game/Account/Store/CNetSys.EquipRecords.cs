namespace Qelmarch.Game.Account;

// How pieces end, and how the two records of a piece are kept together.
public sealed partial class CNetSys
{
    /// <summary>Pieces in the bag are used up. Their gems stay there.</summary>
    public void ReduceEquips(IEnumerable<int> guids)
    {
        foreach (int guid in guids)
            if (FindEquipByGuid(guid, 0) is { } piece) UseUp(piece);
        BagChanged();
    }

    /// <summary>Gives pieces of older accounts the record that they lack.</summary>
    [Promised] public void CheckOldEquip()
    {
        HashSet<int> known = [.. equipCS.array.Select(equip => equip.guid)];
        foreach (ItemOneCs piece in OwnedPieces())
            if (known.Add(piece.guid) && GetItemData(piece.itemId) is { type: ItemType.E_Equip } item) AddEquipOne(item, piece.guid, false, null);
        equipCS.flag = 1;
        LocalSave(SaveRequestId.E_EquipCs);
        TellHero(null);
    }

    /// <summary>Removes records whose piece is gone, and second ones of the same piece.</summary>
    [Promised] public void CheckUseLessEquip()
    {
        HashSet<int> missing = [.. OwnedPieces().Select(piece => piece.guid)];
        equipCS.array.RemoveAll(equip => !missing.Remove(equip.guid));
        equipCS.opflag = 1;
        LocalSave(SaveRequestId.E_EquipCs);
    }

    void UseUp(ItemOneCs piece)
    {
        List<uint> gems = GetEquipOneCs(piece.guid)?.gem_ids ?? [];
        bagCS.array.Remove(piece);
        if (equipCS.array.RemoveAll(equip => equip.guid == piece.guid) > 0) LocalSave(SaveRequestId.E_EquipCs);
        ReturnGems(gems);
    }
}
