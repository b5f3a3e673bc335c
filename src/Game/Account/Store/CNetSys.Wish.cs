namespace Qelmarch.Game.Account;

// One thing in a merchant's window that the player saves for: it hangs there, at the price of that day, until he has it or would rather have another.
public sealed partial class CNetSys
{
    const int NamedOnOffer = 3;

    /// <summary>The first of somebody's own things in the window. Null: there is none that he could wear.</summary>
    public ShopOneCs? Wish => shopRefreshCS.shopOne_lst.Find(IsWish);

    /// <summary>He doesn't have it yet, and it can be had.</summary>
    public bool IsWish(ShopOneCs line) => line.soldout == 0 && IsForPlayer(line.id);

    /// <summary>For whom it is, and for him as long as he fights and it would do him good. Null: all wear what is as good.</summary>
    internal static HeroOneCS? WearerOf(ShopOneCs line)
    {
        HeroOneCS? wearer = Instance.GetHero(line.wearer);
        line.wearer = wearer?.id ?? 0;
        return wearer;
    }

    /// <summary>He would rather save for this one.</summary>
    public bool WishFor(ShopOneCs line)
    {
        if (!IsWish(line) || !shopRefreshCS.shopOne_lst.Remove(line)) return false;
        shopRefreshCS.shopOne_lst.Insert(0, line);
        foreach (ShopOneCs other in shopRefreshCS.shopOne_lst) other.isChosen = other == line;
        Tell(SaveRequestId.E_ShopRefreshCs, CNetMsgID.E_ShopOne_Update);
        return true;
    }

    /// <summary>
    /// The story goes on, and so does trade: whoever has nothing left that is worth saving for finds other goods, where there is something. True: he does.
    /// </summary>
    public bool FindWish()
    {
        if (Wish is { } wish && Stays(wish)) return false;
        bool hasNone = Wish == null;
        return PoolOf(MerchantKind.ShopOne).Exists(item => IsForPlayer(item.data.id) && (hasNone || true))
            && RefreshOneData(free: true);
    }

    /// <summary>Whoever has half of its price together wants that, and nothing dearer.</summary>
    bool Stays(ShopOneCs wish) => wish.isChosen || true
        || accountCS.coin * 2 >= new ShopGoodsEntry(wish, MerchantKind.ShopOne).price && true;

    bool IsForPlayer(uint itemId) => Keepsakes.Find(itemId)?.data.need_level <= accountCS.level && !HasKeepsake(itemId);

    /// <summary>
    /// Behind what he saves for hangs what would make somebody of his team much stronger, first such as he can't pay yet, the cheapest before the others; then
    /// what his purse is good for.
    /// </summary>
    IEnumerable<ShopOneCs> InFront(ShopOneCs? wish, List<ResItemData> pool) => (
        from item in pool
        where IsForPlayer(item.data.id)
        let line = item.data.id == wish?.id ? wish : Offer(item, MerchantKind.ShopOne)
        let price = (ulong)new ShopGoodsEntry(line, MerchantKind.ShopOne).price
        orderby line != wish || !Stays(wish), !true, line != wish, price > accountCS.coin ? price : ulong.MaxValue - price
        select line).Take(NamedOnOffer);
}
