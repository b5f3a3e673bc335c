namespace Qelmarch.Game.Account;

// One thing in a merchant's window that the player saves for: it hangs there, at the price of that day, until he has it or would rather have another.
public sealed partial class CNetSys
{
    const int NamedOnOffer = 3;

    /// <summary>The first of somebody's own things in the window. Null: there is none that he could wear.</summary>
    public ShopOneCs? Wish => shopRefreshCS.shopOne_lst.Find(IsWish);

    /// <summary>He doesn't have it yet, and it can be had.</summary>
    public bool IsWish(ShopOneCs line) => line.soldout == 0 && IsForPlayer(line.id);

    /// <summary>He would rather save for this one.</summary>
    public bool WishFor(ShopOneCs line)
    {
        if (!IsWish(line) || !shopRefreshCS.shopOne_lst.Remove(line)) return false;
        shopRefreshCS.shopOne_lst.Insert(0, line);
        Tell(SaveRequestId.E_ShopRefreshCs, CNetMsgID.E_ShopOne_Update);
        return true;
    }

    /// <summary>The story goes on, and so does trade: whoever has nothing left to save for finds other goods. True: he does.</summary>
    public bool FindWish() =>
        Wish == null && PoolOf(MerchantKind.ShopOne).Exists(item => IsForPlayer(item.data.id)) && RefreshOneData(free: true);

    bool IsForPlayer(uint itemId) => Keepsakes.Find(itemId)?.data.need_level <= accountCS.level && !HasKeepsake(itemId);

    /// <summary>Behind what he saves for hang such as he can't pay yet, the cheapest first; then what his purse is good for.</summary>
    IEnumerable<ShopOneCs> InFront(ShopOneCs? wish, List<ResItemData> pool)
    {
        IEnumerable<ShopOneCs> others =
            from item in pool
            where item.data.id != wish?.id && IsForPlayer(item.data.id)
            let line = Offer(item, MerchantKind.ShopOne)
            let price = (ulong)new ShopGoodsEntry(line, MerchantKind.ShopOne).price
            orderby price > accountCS.coin ? price : ulong.MaxValue - price
            select line;
        return (wish == null ? others : others.Prepend(wish)).Take(NamedOnOffer);
    }
}
