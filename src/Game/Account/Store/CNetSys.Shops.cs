namespace Qelmarch.Game;

// Two shops with new goods every day, or at once for diamonds, a third in purgatory, and the mall.
public sealed partial class CNetSys
{
    /// <summary>Offers of a shop.</summary>
    const int GoodsOnOffer = 8;

    /// <summary>Gives both shops new goods. The prices of further refreshes start again.</summary>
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

    /// <summary>Free refreshes of a shop that are left today.</summary>
    public int GetFreeRefreshes(MerchantKind shop) => shop == MerchantKind.Purgatory ? (int)purgatoryCs.freeRefresh : 0;

    /// <summary>Diamonds for the next refresh of a shop.</summary>
    public ulong GetRefreshPrice(MerchantKind shop) => shop switch
    {
        MerchantKind.ShopOne => ShopPrices.OfRefresh(shopRefreshCS.oneRefresh),
        MerchantKind.ShopTwo => ShopPrices.OfRefresh(shopRefreshCS.twoRefresh),
        _ => PurgatoryShopPrice,
    };

    [Promised] public long GetShopLastDieTime() => shopRefreshCS.last_die_time;

    /// <summary>Buys an offer of a shop, which is then sold out.</summary>
    public bool BuyShopItem(MerchantKind shop, ShopGoodsEntry goods)
    {
        bool bought = shop switch
        {
            MerchantKind.ShopOne => Buy(shopRefreshCS.shopOne_lst, goods, ItemLogIds.BoughtInShopOne, CNetMsgID.E_ShopOne_Update),
            MerchantKind.ShopTwo => Buy(shopRefreshCS.shopTwo_lst, goods, ItemLogIds.BoughtInShopTwo, CNetMsgID.E_ShopTwo_Update),
            MerchantKind.Purgatory => Buy(purgatoryCs.shopOne_lst, goods, ItemLogIds.BoughtInPurgatory, CNetMsgID.E_Purgatory_ShopUpdate),
            _ => false,
        };
        if (!bought) return false;
        LocalSave(shop == MerchantKind.Purgatory ? SaveRequestId.E_PurgatoryCs : SaveRequestId.E_ShopRefreshCs);
        if (shop == MerchantKind.Purgatory) NotifyNet.Event.Fire(CNetMsgID.E_Purgatory_DataUpdate);
        return true;
    }

    /// <summary>Diamonds for one item of the mall, with the discount of the day.</summary>
    public ulong GetMallPrice(ResShopGoodsData goods) => ShopPrices.OfMallItem(goods.data.cost, GetShopDiscount());

    /// <summary>Buys items of the mall. Rows without a price can't be bought: they only say what is in a box.</summary>
    public bool BuyItem(ResShopGoodsData goods, uint count)
    {
        ulong price = GetMallPrice(goods);
        if (price == 0 || count == 0 || count > goods.data.sellcount) return false;
        if (!ReduceMoney(ECoinType.Diamond, price * count)) return Refuse(MissingTexts.Diamonds);
        Give(goods.data.id, count, ItemLogIds.BoughtInMall);
        return true;
    }

    /// <summary>Draws new goods for a shop. Each paid refresh makes the next one of the day dearer.</summary>
    bool Restock(MerchantKind shop, List<ShopOneCs> goods, ref uint refreshes, bool free, CNetMsgID notice)
    {
        if (!free && !ReduceMoney(ECoinType.Diamond, ShopPrices.OfRefresh(refreshes))) return Refuse(MissingTexts.DiamondsToRefresh);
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
            goods.Add(new() { id = item.id, sale = ShopPrices.RollTenths(), count = count });
        }
        SaveAndTell(SaveRequestId.E_ShopRefreshCs, notice);
        return true;
    }

    bool Buy(List<ShopOneCs> offers, ShopGoodsEntry goods, uint logId, CNetMsgID notice)
    {
        ShopOneCs line = goods.line;
        if (goods.coinType == 0) return false;
        // the goods may have changed at midnight, while the page was open
        if (line.soldout == 1 || !offers.Contains(line)) return Refuse(RefusalTexts.SoldOut);
        if (!ReduceMoney(goods.coinType, goods.price))
        {
            return Refuse(goods.coinType switch
            {
                ECoinType.Order => MissingTexts.Orders,
                ECoinType.Gold => MissingTexts.Gold,
                _ => MissingTexts.Diamonds,
            });
        }
        line.soldout = 1;
        Give(line.id, line.count, logId);
        NotifyNet.Event.Fire(notice);
        return true;
    }
}
