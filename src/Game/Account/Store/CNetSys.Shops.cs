namespace Qelmarch.Game.Account;

// Two merchants have other goods every day, and at once for diamonds. A third stands in purgatory.
public sealed partial class CNetSys
{
    const int GoodsOnOffer = 8;

    public void RefreshShopData()
    {
        shopRefreshCS.oneRefresh = shopRefreshCS.twoRefresh = 1;
        shopRefreshCS.last_die_time = Now;
        RefreshOneData(free: true);
        RefreshTwoData(free: true);
    }

    public bool RefreshOneData(bool free) =>
        Restock(MerchantKind.ShopOne, shopRefreshCS.shopOne_lst, ref shopRefreshCS.oneRefresh, free, CNetMsgID.E_ShopOne_Update);

    public bool RefreshTwoData(bool free) =>
        Restock(MerchantKind.ShopTwo, shopRefreshCS.shopTwo_lst, ref shopRefreshCS.twoRefresh, free, CNetMsgID.E_ShopTwo_Update);

    public bool RefreshGoods(MerchantKind shop, bool free) => shop switch
    {
        MerchantKind.ShopOne => RefreshOneData(free),
        MerchantKind.ShopTwo => RefreshTwoData(free),
        _ => RefreshPurgatoryShop(free),
    };

    public IReadOnlyList<ShopOneCs> GetGoods(MerchantKind shop) => shop switch
    {
        MerchantKind.ShopOne => shopRefreshCS.shopOne_lst,
        MerchantKind.ShopTwo => shopRefreshCS.shopTwo_lst,
        _ => purgatoryCs.shopOne_lst,
    };

    /// <summary>How often the merchant still changes his goods for nothing today.</summary>
    public int GetFreeRefreshes(MerchantKind shop) => shop == MerchantKind.Purgatory ? (int)purgatoryCs.freeRefresh : 0;

    /// <summary>What he takes for it next, in diamonds.</summary>
    public ulong GetRefreshPrice(MerchantKind shop) => shop switch
    {
        MerchantKind.ShopOne => PriceOf(shopRefreshCS.oneRefresh),
        MerchantKind.ShopTwo => PriceOf(shopRefreshCS.twoRefresh),
        _ => PurgatoryShopPrice,
    };

    static ulong PriceOf(uint refreshes) => refreshes * (ulong)Value(Prices.ShopRefresh);

    [Promised] public long GetShopLastDieTime() => shopRefreshCS.last_die_time;

    /// <summary>Everything that a merchant offers can be bought once.</summary>
    public bool BuyShopItem(MerchantKind shop, ShopGoodsEntry goods)
    {
        bool bought = shop switch
        {
            MerchantKind.ShopOne => Buy(shopRefreshCS.shopOne_lst, goods, Deeds.BoughtInShopOne, CNetMsgID.E_ShopOne_Update),
            MerchantKind.ShopTwo => Buy(shopRefreshCS.shopTwo_lst, goods, Deeds.BoughtInShopTwo, CNetMsgID.E_ShopTwo_Update),
            MerchantKind.Purgatory => Buy(purgatoryCs.shopOne_lst, goods, Deeds.BoughtInPurgatory, CNetMsgID.E_Purgatory_ShopUpdate),
            _ => false,
        };
        if (!bought) return false;
        LocalSave(shop == MerchantKind.Purgatory ? SaveRequestId.E_PurgatoryCs : SaveRequestId.E_ShopRefreshCs);
        if (shop == MerchantKind.Purgatory) NotifyNet.Event.Fire(CNetMsgID.E_Purgatory_DataUpdate);
        return true;
    }

    /// <summary>Of one piece, with the best discount of the day.</summary>
    public ulong GetMallPrice(ResShopGoodsData goods) => (ulong)MathF.Round(GetShopDiscount() * goods.data.cost);

    /// <summary>From the mall, which sells only so many at once. Some of its rows only say what is in a box: they have no price.</summary>
    public bool BuyItem(ResShopGoodsData goods, uint count)
    {
        ulong price = GetMallPrice(goods);
        if (price == 0 || count == 0 || count > goods.data.sellcount) return false;
        if (!ReduceMoney(ECoinType.Diamond, price * count)) return Refuse(ShortOf.Diamonds);
        Give(goods.data.id, count, Deeds.BoughtInMall);
        return true;
    }

    /// <summary>Each time that somebody pays for it, it gets dearer for the rest of the day.</summary>
    bool Restock(MerchantKind shop, List<ShopOneCs> goods, ref uint refreshes, bool free, CNetMsgID notice)
    {
        if (!free && !ReduceMoney(ECoinType.Diamond, PriceOf(refreshes))) return Refuse(ShortOf.DiamondsToRefresh);
        if (!free) refreshes++;
        goods.Clear();
        int pool = GameUtil.GetJiangHuItemCount(shop);
        HashSet<int> drawn = [];
        while (drawn.Count < Math.Min(GoodsOnOffer, pool))
        {
            int index = Chance.Whole(0, pool);
            if (!drawn.Add(index)) continue;
            ResItemInfo item = GameUtil.GetJiangHuItem(shop, index)!.data;
            uint count = item.shop_type == shop ? item.shop_count : item.shop_count_two;
            goods.Add(new() { id = item.id, sale = RandShopDiscountTier(), count = count });
        }
        Tell(SaveRequestId.E_ShopRefreshCs, notice);
        return true;
    }

    /// <summary>In tenths of the price.</summary>
    static uint RandShopDiscountTier() => Chance.Whole(1, 100) switch { < 10 => 9, < 30 => 8, < 50 => 7, < 70 => 6, < 90 => 5, _ => 4 };

    bool Buy(List<ShopOneCs> offers, ShopGoodsEntry goods, uint log, CNetMsgID notice)
    {
        ShopOneCs line = goods.line;
        if (goods.coinType == 0) return false;
        // At midnight the goods change under one's hands.
        if (line.soldout == 1 || !offers.Contains(line)) return Refuse(Because.SoldOut);
        if (!ReduceMoney(goods.coinType, goods.price))
            return Refuse(goods.coinType switch { ECoinType.Order => ShortOf.Orders, ECoinType.Gold => ShortOf.Gold, _ => ShortOf.Diamonds });
        line.soldout = 1;
        Give(line.id, line.count, log);
        NotifyNet.Event.Fire(notice);
        return true;
    }
}
