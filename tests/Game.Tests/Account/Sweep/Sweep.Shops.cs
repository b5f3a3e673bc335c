/*
 * Supplies the sweep with operations that refresh shops, buy, sell and craft, and with the laws
 * for the two random shop lists.
 */
namespace Qelmarch.Game.Tests.Account;

static partial class Sweep
{
    /// <summary>
    /// The second BuyShopItem draws its two kinds separately, so they can contradict each other.
    /// SellItems gets one piece twice, which must not be paid for twice.
    /// </summary>
    static readonly Operation[] Shops =
    [
        Do(a => a.RefreshShopData()),
        Try(a => a.RefreshOneData(free: Coin())),
        Try(a => a.RefreshTwoData(free: Coin())),
        Try(a => a.BuyShopItem(MerchantKind.ShopOne, new(Chance.Of(a.shopRefreshCS.shopOne_lst), MerchantKind.ShopOne))),
        Try(a => a.BuyShopItem(Any<MerchantKind>(), new(Chance.Of(a.shopRefreshCS.shopTwo_lst), Any<MerchantKind>()))),
        Try(a => a.BuyItem(CNetSys.GetShopData(AnyRow<ResShopGoodsData>().data.id)!, Few())),
        Try(a => a.SellItem(Entry(a).guid, Count())),
        Try(a => { BagItem twice = new(Entry(a)); return a.SellItems([twice, new(Entry(a)), twice, new(7, 1)]); }),
        Try(a => a.MakeItem(AnyRow<ResGoodsCompData>(), Any<NPCType>())),
        Try(a => a.CompoundMap(2150000 + Few())),
        Do(a => a.BuyGrowUpSuccess()),
        Try(a => a.TakeAwayAwards(5 * (uint)Chance.Whole(0, 16), [new(Item(a), Few())])),
    ];

    /// <summary>
    /// Each list must offer eight different ids, so a refresh may not repeat one.
    /// </summary>
    static readonly Law[] ShopLaws =
    [
        Always(a => a.shopRefreshCS.shopOne_lst.Select(one => one.id).Distinct().Count() == 8),
        Always(a => a.shopRefreshCS.shopTwo_lst.Select(one => one.id).Distinct().Count() == 8),
        Always(a => a.shopRefreshCS.shopOne_lst.Concat(a.shopRefreshCS.shopTwo_lst).All(one => one.count > 0 && one.sale is >= 4 and <= 9)),
    ];
}
