namespace Qelmarch.Game;

/// <summary>Gold that items bring.</summary>
static class ItemPrices
{
    /// <summary>Gold for a number of items of a stack. For equipment, the gold spent on its levels comes back, too.</summary>
    public static ulong Worth(ItemOneCs entry, uint count)
    {
        if (CNetSys.GetItemData(entry.itemId) is not { } item) return 0;
        return item.type == ItemType.E_Equip ? item.data.price_sell + SpentOn(entry) : (ulong)item.data.price_sell * count;
    }

    /// <summary>Gold that the levels of a piece have cost, without failed tries. It comes back when the piece is used up.</summary>
    public static ulong SpentOn(ItemOneCs piece)
    {
        if (CNetSys.GetEquiAttrData(piece.itemId) is not { } row) return 0;
        ulong spent = 0;
        for (uint level = 0; level < Math.Min(piece.enhance_lv, row.Top); level++) spent += row.PriceAfter(level);
        return spent;
    }

    public static ulong SpentOn(IEnumerable<BagItem> pieces) => pieces.Aggregate(0ul, static (sum, piece) => sum + SpentOn(piece.ItemRecord!));
}
