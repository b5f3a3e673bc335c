namespace Qelmarch.Game;

/// <summary>What else the purse would do for today: whoever can have one of two things only shall know both before he spends it.</summary>
/// <param name="Way">Where it is to be had, as one says it on leaving.</param>
sealed record Temptation(string Deed, ulong Price, string Way, Action Look)
{
    const int Many = 100;

    static CNetSys Account => CNetSys.Instance;

    /// <summary>There is money for it now, and not after so much was spent. Null: nothing is worth the thought.</summary>
    public static Temptation? Beside(ulong price) => InWindows.Concat(Guests).Where(other =>
        other.Price <= Account.accountCS.coin && other.Price + price > Account.accountCS.coin).MaxBy(static other => other.Price);

    /// <summary>What there is only one of.</summary>
    static IEnumerable<Temptation> InWindows =>
        from shop in (MerchantKind[])[MerchantKind.ShopOne, MerchantKind.ShopTwo]
        from line in Account.GetGoods(shop).Index()
        let goods = new ShopGoodsEntry(line.Item, shop)
        where goods is { soldOut: false, coinType: ECoinType.Gold }
            && (Account.KeepsakeAmong([line.Item.id]) != 0 || goods.item.SubType == ItemType.E_KunfuFull && !Account.HasBook(line.Item.id))
        select new Temptation($"买{GameUtil.ColorText(goods.item.DisplayName, goods.item.Quality)}", goods.price, $"去{ShopSys.NameOf(shop)}",
            () => ShopSys.Open(shop, chosen: line.Index));

    static IEnumerable<Temptation> Guests => EnrollSys.NewRegulars is > 1 and var strangers
        ? [new($"招一百次，来{Math.Min(strangers, Many / 10)}位新客", (ulong)GameUtil.GetControlVal(Prices.GoldForHundredDraws), "去招募",
            static () => CGameRoot.SwitchState(SystemEnum.Enroll))]
        : [];
}
