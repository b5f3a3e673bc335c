namespace Qelmarch.Game;

/// <summary>What else the purse would do for today: whoever can have one of two things only shall know both before he spends it.</summary>
sealed record Temptation(string Deed, ulong Price)
{
    const int Many = 100;

    static CNetSys Account => CNetSys.Instance;

    /// <summary>There is money for it now, and not after so much was spent. Null: nothing is worth the thought.</summary>
    public static Temptation? Beside(ulong price) => InWindows.Where(other =>
        other.Price <= Account.accountCS.coin && other.Price + price > Account.accountCS.coin).MaxBy(static other => other.Price);

    /// <summary>What there is only one of.</summary>
    static IEnumerable<Temptation> InWindows =>
        from shop in (MerchantKind[])[MerchantKind.ShopOne, MerchantKind.ShopTwo]
        from line in Account.GetGoods(shop)
        let goods = new ShopGoodsEntry(line, shop)
        where goods is { soldOut: false, coinType: ECoinType.Gold }
            && (Account.KeepsakeAmong([line.id]) != 0 || goods.item.SubType == ItemType.E_KunfuFull && !Account.HasBook(line.id))
        select new Temptation($"去{ShopSys.NameOf(shop)}买{GameUtil.ColorText(goods.item.DisplayName, goods.item.Quality)}", goods.price);
}
