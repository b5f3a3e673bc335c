namespace Qelmarch.Game;

// Equipment that can be made of chips, and broken into them.
public sealed partial class CNetSys
{
    /// <summary>Chips that a broken piece gives.</summary>
    public const uint ChipsOfAPiece = 100;

    /// <summary>Makes a piece of its chips.</summary>
    public bool CompoundEquip(uint chipId)
    {
        if (GetItemData(chipId) is not { sub_type: ItemType.E_DuskfangChip or ItemType.E_Jadechip } chip) return false;
        uint piece = chip.data.chip_id;
        if (piece == 0) return false;
        uint needed = Value(chip.sub_type == ItemType.E_Jadechip ? PriceValues.ChipsForJade : PriceValues.ChipsForPiece);
        if (AmountOf(chipId) < needed) return Refuse(MissingTexts.PieceChips);
        RemoveItemCore(chipId, needed);
        Give(piece, 1, ItemLogIds.MadeFromChips);
        return true;
    }

    /// <summary>Breaks a piece into chips.</summary>
    public bool ComposeEquip(BagItem item)
    {
        if (FindEquipByGuid(item.Guid, 0) is not { } piece || GetItemData(piece.itemId) is not { type: ItemType.E_Equip } row) return false;
        uint chip = row.data.chip_id;
        if (chip == 0) return false;
        if (IsLocked(piece)) return Refuse(RefusalTexts.PieceIsLocked);
        Give(chip, ChipsOfAPiece, ItemLogIds.BrokeIntoChips);
        UseUp(piece);
        SaveBag();
        return true;
    }
}
