namespace Qelmarch.Game.Account;

// What lies in the bag, and how it leaves. Money counts as an item here, because prices and rewards name it like one.
public sealed partial class CNetSys
{
    public static ResItemData? GetItemData(uint itemId) => TableResMgr.GetRecordById<ResItemData>(itemId);

    public uint GetItemCount(uint itemId) => uint.CreateSaturating(Holding(itemId));

    [Promised] public bool IsContainItem(uint itemId) => bagCS.array.Exists(entry => entry.itemId == itemId);

    [Promised] public ItemOneCs? GetItemOne_fromLast(uint itemId) => bagCS.array.FindLast(entry => entry.itemId == itemId);

    /// <summary>Whether all of it is there, also where one thing is listed twice.</summary>
    public bool HasItems(IEnumerable<KeyPairVal> items) =>
        items.GroupBy(item => item.id).All(same => Holding(same.Key) >= same.Aggregate(0ul, (sum, item) => sum + item.itemNum));

    /// <summary>Takes so many, or none and says false.</summary>
    public bool ReduceItem(uint itemId, ulong count)
    {
        if (Currency(itemId) is { } type) return ReduceMoney(type, count);
        return count <= uint.MaxValue && ReduceItemOne(itemId, (uint)count);
    }

    /// <summary>Takes so many, or none and says false.</summary>
    public bool ReduceItemOne(uint itemId, uint count, bool notify = true)
    {
        if (Holding(itemId) < count) return false;
        bool chips = RemoveItemCore(itemId, count);
        LocalSave(SaveRequestId.E_ItemCs);
        if (notify) NotifyNet.Event.Fire(chips ? CNetMsgID.E_Bag_UpdateChip : CNetMsgID.E_Bag_UpdateItem);
        return true;
    }

    /// <summary>A ticket, of which one is torn off.</summary>
    public bool PayWith(uint ticket) => ReduceItemOne(ticket, 1) || Refuse(ShortOf.NamedItem, GameUtil.GetItemName(ticket));

    /// <summary>Takes everything in the list, or nothing and says false.</summary>
    public bool ReduceItems(IReadOnlyCollection<KeyPairVal> items, bool notify = true)
    {
        if (!HasItems(items)) return false;
        bool chips = false;
        foreach (KeyPairVal item in items) chips |= RemoveItemCore(item.id, item.itemNum);
        LocalSave(SaveRequestId.E_ItemCs);
        if (notify) TellBag(chips);
        return true;
    }

    /// <summary>
    /// The caller knows that there are enough. What the hammer has cost on a piece comes back. True when hero chips were taken.
    /// </summary>
    bool RemoveItemCore(uint itemId, uint count)
    {
        if (Currency(itemId) is { } type) ReduceMoney(type, count);
        if (count == 0 || GetItemData(itemId) is not { type: not (ItemType.E_Hero or ItemType.E_Welfare) } item) return false;
        if (item.sub_type == ItemType.E_HeroChip)
        {
            bagCS.array.Find(entry => entry.itemId == itemId)!.num -= count;
            return true;
        }
        // The smallest stacks first: that leaves the fewest. Of several pieces the one that the least was spent on.
        IEnumerable<ItemOneCs> stacks = bagCS.array.Where(entry => entry.itemId == itemId).OrderBy(entry => entry.num).ThenBy(entry => entry.enhance_lv);
        ulong hammered = 0;
        foreach (ItemOneCs entry in stacks.ToArray())
        {
            uint taken = Math.Min(entry.num, count);
            entry.num -= taken;
            count -= taken;
            if (entry.num > 0) break;
            hammered += SpentOn(entry);
            UseUp(entry);
        }
        AddMoney(ECoinType.Gold, hammered);
        return false;
    }

    ulong Holding(uint itemId)
    {
        if (Currency(itemId) is { } type) return GetMoney(type);
        ulong sum = 0;
        foreach (ItemOneCs entry in bagCS.array)
            if (entry.itemId == itemId) sum += entry.num;
        return sum;
    }

    static ECoinType? Currency(uint itemId) => itemId switch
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

    static void BagChanged() => Tell(SaveRequestId.E_ItemCs, CNetMsgID.E_Bag_UpdateItem);

    static void TellBag(bool chips)
    {
        if (chips) NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateChip);
        NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);
    }
}
