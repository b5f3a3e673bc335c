/*
 * Tests how BagSys sorts the account's items into tabs and answers queries about them. The
 * constructor fills the bag with two of each item in Belongings before each test and calls Told so
 * that BagSys sees them. The tests then compare item ids, so the expected lists show both which
 * items belong to a query and in what order they come.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

public sealed class BagSysTests : AccountFixture
{
    /// <summary>
    /// Kinds and ids are mixed on purpose: in sorted order, a tab that didn't sort would pass too.
    /// </summary>
    static readonly uint[] Belongings =
    [
        410101, 41010, 810011, 60001, 21001, 41120, 90026, 510003, 43040, 300001,
        150003, 2150001, 81002, 410102, 510001, 180001, 810012, 81001, 2100021, 41110,
    ];

    public BagSysTests()
    {
        foreach (uint item in Belongings) Account.AddItemOne(item, 2);
        Told();
    }

    /// <summary>
    /// Drops empty cells, whose id is 0, and names each item once, since two pieces of equipment
    /// take two cells.
    /// </summary>
    static uint[] Ids(IEnumerable<BagItem> items) => [.. items.Select(item => item.TableId).Where(id => id != 0).Distinct()];

    [Theory]
    [InlineData(ItemType.E_Equip, new uint[] { 300001, 43040, 41120, 41110, 41010 })]
    [InlineData(ItemType.E_Consume, new uint[] { 150003, 180001 })]
    [InlineData(ItemType.E_Material, new uint[] { 90026 })]
    [InlineData(ItemType.E_Task, new uint[] { 2100021, 2150001 })]
    [InlineData(ItemType.E_Book, new uint[] { 60001 })]
    [InlineData(ItemType.E_KunfuBook, new uint[] { 81001, 81002, 810011, 810012 })]
    [InlineData(ItemType.E_JadeGem, new uint[] { 410101, 510003, 410102, 510001 })]
    public void Tabs_list_their_items_in_order_before_empty_cells(ItemType tab, uint[] ids)
    {
        List<BagItem> items = BagSys.Instance.GetDatasWithType(tab);
        Assert.Equal(ids, Ids(items));
        // Together with the next line this fixes the number of empty cells at exactly 30: the last
        // 30 are empty and the one before them is not.
        Assert.All(items[^30..], item => Assert.True(item.HasNoRecord));
        Assert.False(items[^31].HasNoRecord);
    }

    [Fact]
    public void Queries_find_the_items_of_their_kind()
    {
        BagSys bag = BagSys.Instance;
        int locked = Account.GetItemOne_fromLast(43040)!.guid;
        Account.LockEquip(locked);
        Assert.Equal([300001, 43040, 41120, 41110, 41010], Ids(bag.GetDatasWithType(ItemType.E_Equip)));
        // There are two pieces of 43040. The locked one must not be offered as material, so the
        // other is left alone.
        Assert.NotEqual(locked, Assert.Single(bag.GetEatMaterial(), static item => item.TableId == 43040).Guid);
        Assert.Equal([300001], Ids(bag.GetDuskfangs()));
        Assert.Equal([510003], Ids(bag.GetJadelist(3)));
        // Grade 0 stands for all four jades. Leaving out both of grade 3 and one of grade 1 leaves
        // one.
        Assert.Single(bag.GetJadelist(0, [.. bag.GetJadelist(3).Select(jade => jade.Guid), bag.GetJadelist(1)[0].Guid]));
        Assert.Equal([410101, 410102], Ids(bag.GetGemlist()));
        // The rolls of a book include the book itself, while the line below lists books without
        // their rolls.
        Assert.Equal([81001, 810011, 810012], Ids(bag.GetGongRolls(81001)));
        Assert.Equal([81001, 81002], Ids(bag.GetGongBooks()));
        Assert.Equal((2u, 2u, 0u), (bag.GetItemCount(90026), bag.GetItemCount(90026, 3), bag.GetItemCount(90026, 4)));
        // Hero chips have a count of their own: the general count gives 0 for them, and the chip
        // count gives 0 for other items.
        Assert.Equal((0u, 2u, 0u), (bag.GetItemCount(21001), bag.GetHeroChipsCount(21001), bag.GetHeroChipsCount(90026)));
        Account.AddMoney(ECoinType.Gold, 7);
        // Money isn't an item in the bag, so GetItemCount finds none and GetitemNum has to be
        // asked.
        Assert.Equal((0u, 7ul), (bag.GetItemCount(AppHelper.CoinID), bag.GetitemNum(AppHelper.CoinID)));
        Assert.All(bag.GetEquipWithSlot(ItemSlot.E_Fashion, 200), jade => Assert.Equal(ItemType.E_Jade, jade.SubType));
        // Needed because Assert.All also passes on an empty list.
        Assert.NotEmpty(bag.GetEquipWithSlot(ItemSlot.E_Fashion, 200));
        // These counts come from the game's tables and change when recipes are added or removed
        // there.
        Assert.Equal([11, 11, 40, 90, 18], new[] { 1, 2, 5, 6, 63 }.Select(kind => BagSys.GetCompoundDatas(kind).Count));
    }
}
