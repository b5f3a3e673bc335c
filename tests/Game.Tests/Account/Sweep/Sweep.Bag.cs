/*
 * Supplies the sweep with operations on items, money, boxes and medicine, and with the laws that
 * the bag must keep whatever those operations do. Do wraps a call made for its effect, Try one
 * that reports success as a bool, and Always a condition on the account. The piece helpers below
 * serve the laws, and Pieces is also used by the equipment laws.
 */
namespace Qelmarch.Game.Tests.Account;

static partial class Sweep
{
    /// <summary>More than a test could earn, and far below an overflow.</summary>
    const ulong Absurd = 1_000_000_000_000_000;

    /// <summary>
    /// Arguments are drawn inside the lambdas, so each run gets new ones that suit the account at
    /// that moment. Some are bad on purpose, such as a count of -1 or one item listed twice in a
    /// single payment.
    /// </summary>
    static readonly Operation[] Bag =
    [
        Do(a => a.AddMoney(Any<ECoinType>(), Count())),
        Try(a => a.ReduceMoney((ECoinType)Chance.Whole(0, 5), Count())),
        Do(a => a.AddItemOne(AnyItem(), Few(), announce: Coin())),
        Do(a => a.AddItemOne(400560 + 10 * Few(), Few())),
        Do(a => a.AddItems([new RewardEntry(Item(a), Few()), new RewardEntry(AppHelper.CoinID, Count()), new RewardEntry(Item(a), -1)])),
        Try(a => a.ReduceItem(Item(a), Count())),
        Try(a => a.ReduceItemOne(Item(a), Count(), notify: Coin())),
        Try(a => { uint twice = Item(a); return a.ReduceItems([new(twice, Few()), new(Item(a), Few()), new(twice, Count())]); }),
        Do(a => a.AddItems([Item(a), Item(a)], [Few(), Few()], Coin())),
        Try(a => a.ReduceItems([Item(a), Item(a)], [Few(), Few()], Coin())),
        Try(a => a.UseBox(AnyRow<ResShopGoodsData>().data.id, Few())),
        Try(a => a.UseMedicine(AnyRow<ResGoodsMedicineData>(), Few(), Hero(a))),
        Try(a => a.UseMoreExpMed(AnyRow<ResGoodsMedicineData>(), Hero(a))),
        Do(a => a.UseWeakMedicine()),
        Try(a => a.ChooseFromBox(2100038, 82000 + Few())),
        Do(a => ConfirmWinSys.Instance.Answer(Coin())),
        Do(a => a.RecordItemsAction(ItemLogIds.Smelted, Item(a), Count(), Count())),
        Do(a => a.ClearAccountRecord()),
        Do(a => PlatformTime.Set(PlatformTime.Now.AddHours(Chance.Whole(1, 30)))),
    ];

    /// <summary>
    /// A guid may occur once across bag and heroes, and each equipment record must belong to an
    /// existing piece.
    /// </summary>
    static readonly Law[] BagLaws =
    [
        Always(a => a.accountCS.coin < Absurd && a.accountCS.diamond < Absurd),
        Always(a => a.bagCS.array.All(one => one.num > 0 || IsChip(one))),
        Always(a => a.bagCS.array.All(one => one.num <= CNetSys.GetItemData(one.itemId)!.data.stack_num || IsChip(one))),
        Always(a => Pieces(a).Select(one => one.guid).Distinct().Count() == Pieces(a).Count()),
        Always(a => a.equipCS.array.Select(one => one.guid).Distinct().Count() == a.equipCS.array.Count),
        Always(a => a.equipCS.array.Select(one => one.guid).ToHashSet().IsSubsetOf(Pieces(a).Select(one => one.guid))),
        Always(a => Pieces(a).Where(IsSpecial).Select(one => one.guid).ToHashSet().IsSubsetOf(a.equipCS.array.Select(one => one.guid))),
    ];

    static bool IsChip(ItemOneCs one) => CNetSys.GetItemData(one.itemId)!.sub_type == ItemType.E_HeroChip;

    /// <summary>
    /// These pieces must have an equipment record: a jade of any quality, or other equipment from
    /// purple up, but not a Duskfang.
    /// </summary>
    static bool IsSpecial(ItemOneCs one) => CNetSys.GetItemData(one.itemId) is { type: ItemType.E_Equip } item
        && item.sub_type != ItemType.E_Duskfang && (item.sub_type == ItemType.E_Jade || item.quality >= (int)ItemQuality.E_Purple);

    /// <summary>All items in the bag, and all equipment in both sets of the heroes.</summary>
    static IEnumerable<ItemOneCs> Pieces(CNetSys account) =>
        account.bagCS.array.Concat(account.heroDataCS.heros.SelectMany(hero => hero.arm_lst.Concat(hero.arm_lst2)));
}
