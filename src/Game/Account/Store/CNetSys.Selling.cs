/*
 * Turns bag entries into gold: each is found by its guid and priced before it is used up or
 * reduced, then the gold is added, the sale logged and the bag saved.
 */
namespace Qelmarch.Game;

// Selling items.
public sealed partial class CNetSys
{
    /// <summary>Sells items of a stack. For equipment, the gold spent on its levels comes back, too.</summary>
    public bool SellItem(int guid, uint count)
    {
        if (FindEquipByGuid(guid, 0) is not { } entry || GetItemData(entry.itemId) is not { } item) return false;
        if (IsLocked(entry)) return Refuse(RefusalTexts.PieceIsLocked);
        // Equipment goes as a whole entry, whatever count was asked for, even 0.
        if (item.type == ItemType.E_Equip) count = entry.num;
        if (count == 0 || count > entry.num) return false;
        ulong price = ItemPrices.Worth(entry, count);
        // Selling 3 of 10 leaves 7; selling all 10 uses up the entry.
        if (count == entry.num) UseUp(entry);
        else entry.num -= count;
        AddMoney(ECoinType.Gold, price);
        RecordItemsAction(ItemLogIds.SoldOne, 0, 0, price, extra: GameUtil.ColorText($"{item.item_name}*{count}", item.quality));
        SaveBag();
        return true;
    }

    /// <summary>Sells whole stacks. Locked and missing ones are left out.</summary>
    [Promised]
    public bool SellItems(IEnumerable<BagItem>? items)
    {
        ulong total = 0;
        // Kept apart from the total, so that a sale worth 0 is still logged and saved.
        bool isAnySold = false;
        foreach (BagItem item in items ?? [])
        {
            if (item.ItemData == null || item.IsLocked || FindEquipByGuid(item.Guid, 0) is not { } entry) continue;
            isAnySold = true;
            total += ItemPrices.Worth(entry, entry.num);
            UseUp(entry);
        }
        // A null or empty list, or one with every stack left out, ends here.
        if (!isAnySold) return false;
        AddMoney(ECoinType.Gold, total);
        RecordItemsAction(ItemLogIds.SoldMany, 0, 0, total);
        SaveBag();
        return true;
    }
}
