namespace Qelmarch.Game;

/// <summary>What the player saves for, as he sees it on the main page: everything that he earns brings him nearer.</summary>
sealed class Longing(ShopOneCs line)
{
    readonly ShopGoodsEntry goods = new(line, MerchantKind.ShopOne);

    static CNetSys Account => CNetSys.Instance;

    /// <summary>Null: for now there is nothing that he could wear and doesn't have.</summary>
    public static Longing? Now => Account.Wish is { } line ? new(line) : null;

    public uint Thing => line.id;
    public string Name => GameUtil.ColorText(goods.item.DisplayName, goods.item.Quality);
    public ItemQuality Quality => (ItemQuality)goods.item.Quality;
    internal uint Price => goods.price;
    /// <summary>Somebody of the team for whom it is. Empty: nobody needs it any more.</summary>
    public string Wearer => "";
    public string Effect => ItemSections.EffectOf(goods.item);
    public bool IsReady => Account.accountCS.coin >= goods.price;
    public float Share => Math.Min(1, Account.accountCS.coin / (float)goods.price);
    public string Saved => IsReady ? "钱攒够了，去拿" : $"{GameUtil.ShortNumber(Account.accountCS.coin)}/{GameUtil.ShortNumber(goods.price)}";

    /// <summary>As one says it on leaving, and finds it on coming back.</summary>
    public string Words => IsReady ? $"{Name}的钱攒够了，去黑市拿" : $"{Name}还在黑市挂着，差{Missing}";
    string Missing => $"{GameUtil.ShortNumber(goods.price - Account.accountCS.coin)}铜钱";

    /// <summary>So many of its coins are worth a thought.</summary>
    const ulong SmallPart = 10;

    /// <summary>What spending so much would do to it. Empty: hardly anything, or there is nothing he saves for.</summary>
    public static string SetBackBy(ulong price) =>
        Now is { } wish && price * SmallPart > wish.Price && Account.accountCS.coin < wish.Price + price
            ? $"{wish.Name}就还差{GameUtil.ShortNumber(wish.Price + price - Account.accountCS.coin)}铜钱。" : "";

    public void Look() => ShopSys.Open(MerchantKind.ShopOne, chosen: Account.shopRefreshCS.shopOne_lst.IndexOf(line));
}
