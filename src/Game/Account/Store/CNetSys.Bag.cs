namespace Qelmarch.Game;

// Items in the bag, and how they are taken. Currencies count as items, because prices and rewards name them by an item id.
public sealed partial class CNetSys
{
    public static ResItemData? GetItemData(uint itemId) => TableResMgr.GetRecordById<ResItemData>(itemId);

    public uint GetItemCount(uint itemId) => uint.CreateSaturating(AmountOf(itemId));

    [Promised] public bool IsContainItem(uint itemId) => bagCS.array.Exists(entry => entry.itemId == itemId);

    [Promised] public ItemOneCs? GetItemOne_fromLast(uint itemId) => bagCS.array.FindLast(entry => entry.itemId == itemId);

    /// <summary>True when the account has all items of a list, which can name an item twice.</summary>
    public bool HasItems(IEnumerable<KeyPairVal> items) =>
        items.GroupBy(item => item.id).All(same => AmountOf(same.Key) >= same.Aggregate(0ul, (sum, item) => sum + item.itemNum));

    /// <summary>Takes an item or currency. False, with nothing taken, when there is too little.</summary>
    public bool ReduceItem(uint itemId, ulong count)
    {
        if (CurrencyOf(itemId) is { } type) return ReduceMoney(type, count);
        return count <= uint.MaxValue && ReduceItemOne(itemId, (uint)count);
    }

    /// <summary>Takes an item from the bag. False, with nothing taken, when there are too few.</summary>
    public bool ReduceItemOne(uint itemId, uint count, bool notify = true)
    {
        if (AmountOf(itemId) < count) return false;
        bool isChips = RemoveItemCore(itemId, count);
        LocalSave(SaveRequestId.E_ItemCs);
        if (notify) NotifyNet.Event.Fire(isChips ? CNetMsgID.E_Bag_UpdateChip : CNetMsgID.E_Bag_UpdateItem);
        return true;
    }

    /// <summary>Takes one ticket. False, with a tip for the player, when there is none.</summary>
    public bool PayWith(uint ticket) => HasTicket(ticket) && ReduceItemOne(ticket, 1);

    /// <summary>True when the bag holds the ticket; otherwise a tip says that it is missing.</summary>
    bool HasTicket(uint ticket) => AmountOf(ticket) > 0 || Refuse(MissingTexts.NamedItem, GameUtil.GetItemName(ticket));

    /// <summary>Takes all items of a list. False, with nothing taken, when one is missing.</summary>
    public bool ReduceItems(IReadOnlyCollection<KeyPairVal> items, bool notify = true)
    {
        if (!HasItems(items)) return false;
        bool hasChips = false;
        foreach (KeyPairVal item in items) hasChips |= RemoveItemCore(item.id, item.itemNum);
        LocalSave(SaveRequestId.E_ItemCs);
        if (notify) TellBag(hasChips);
        return true;
    }

    /// <summary>
    /// Takes items that the caller knows to be there. The price of a piece's enhancement is refunded. True when hero chips were taken.
    /// </summary>
    bool RemoveItemCore(uint itemId, uint count)
    {
        if (CurrencyOf(itemId) is { } type) ReduceMoney(type, count);
        if (count == 0 || GetItemData(itemId) is not { } item) return false;
        if (item.type is ItemType.E_Hero or ItemType.E_Welfare) return false;   // the bag never holds these
        if (item.sub_type == ItemType.E_HeroChip)
        {
            bagCS.array.Find(entry => entry.itemId == itemId)!.num -= count;
            return true;
        }
        // The smallest stacks go first, and of equipment the pieces with the lowest enhancement.
        IEnumerable<ItemOneCs> stacks = bagCS.array.Where(entry => entry.itemId == itemId).OrderBy(entry => entry.num).ThenBy(entry => entry.enhance_lv);
        ulong refund = 0;
        foreach (ItemOneCs entry in stacks.ToArray())
        {
            uint taken = Math.Min(entry.num, count);
            entry.num -= taken;
            count -= taken;
            if (entry.num > 0) break;
            refund += ItemPrices.SpentOn(entry);
            UseUp(entry);
        }
        AddMoney(ECoinType.Gold, refund);
        return false;
    }

    /// <summary>How many of an item or currency the player has.</summary>
    internal ulong AmountOf(uint itemId)
    {
        if (CurrencyOf(itemId) is { } type) return GetMoney(type);
        ulong sum = 0;
        foreach (ItemOneCs entry in bagCS.array)
            if (entry.itemId == itemId) sum += entry.num;
        return sum;
    }

    static ECoinType? CurrencyOf(uint itemId) => itemId switch
    {
        AppHelper.CoinID => ECoinType.Gold,
        AppHelper.DiamondID => ECoinType.Diamond,
        AppHelper.JiShaLingID => ECoinType.Order,
        _ => null,
    };

    void ResetItemsDayLimit()
    {
        bagCS.day_limit.Clear();
        LocalSave(SaveRequestId.E_ItemCs);
    }

    /// <summary>Saves the bag and tells the pages that show it.</summary>
    static void SaveBag() => SaveAndTell(SaveRequestId.E_ItemCs, CNetMsgID.E_Bag_UpdateItem);

    /// <summary>Tells the pages that show the bag, and with `hasChips` also those that show hero chips.</summary>
    static void TellBag(bool hasChips)
    {
        if (hasChips) NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateChip);
        NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);
    }
}
