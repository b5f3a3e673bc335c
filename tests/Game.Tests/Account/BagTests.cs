/*
 * Tests how items enter and leave the bag: stacking, paying, the extra records of equipment,
 * limits and tips. Plain entries are in bagCS, while better equipment has a second record in
 * equipCS that must come and go with its entry. Give writes stacks straight into the bag to set up
 * exact cases. Told returns the messages, signals and saves noted since it was last called, so a
 * test calls it once to drop those of its own preparation.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class BagTests : AccountFixture
{
    const uint Material = 90031, Chip = 21001, Stack = 9999;

    /// <summary>
    /// Keeps the order of the bag, so the comparisons check the places of the stacks as well as
    /// their sizes.
    /// </summary>
    uint[] Stacks(uint itemId) => [.. Account.bagCS.array.Where(entry => entry.itemId == itemId).Select(entry => entry.num)];

    void Give(params uint[] stacks) =>
        Account.bagCS.array.AddRange(stacks.Select((num, i) => new ItemOneCs { guid = i + 1, itemId = Material, num = num }));

    [Fact]
    public void Stacks_are_filled_before_new_ones_start()
    {
        Give(Stack, Stack - 4);
        // Of the 19998 added, 4 fill the second stack. The other 19994 make one full stack and one
        // of 9995, which is Stack - 4.
        Account.AddItemOne(Material, 2 * Stack);
        Assert.Equal([Stack, Stack, Stack, Stack - 4], Stacks(Material));
    }

    [Theory]
    [InlineData(7, true, new uint[] { 1, 9 })]
    [InlineData(17, true, new uint[] { })]
    [InlineData(18, false, new uint[] { 5, 3, 9 })]
    [InlineData(uint.MaxValue, false, new uint[] { 5, 3, 9 })]
    public void Small_stacks_are_used_first(uint count, bool taken, uint[] left)
    {
        // Taking 7 empties the stack of 3 and leaves 1 of the 5; the 9 is untouched. The total is
        // 17, so 18 is refused and no stack changes.
        Give(5, 3, 9);
        Assert.Equal(taken, Account.ReduceItemOne(Material, count));
        Assert.Equal(left, Stacks(Material));
    }

    [Fact]
    public void Price_of_several_items_is_taken_whole_or_not_at_all()
    {
        Give(5);
        Account.AddItemOne(Chip, 10);
        Account.AddMoney(ECoinType.Gold, 100);
        Told();
        // Each entry of 3 could be paid from the 5 in the bag, but together they need 6. Equal
        // items must be added up before anything is taken.
        Assert.False(Account.ReduceItems([new(Chip, 1), new(Material, 3), new(Material, 3)]));
        Assert.False(Account.ReduceItems([new(Chip, 1), new(AppHelper.CoinID, 101)]));
        // Neither refusal may send a signal or save, even though the chip, first in both lists,
        // could have been paid.
        Assert.Equal("", Told());

        Assert.True(Account.ReduceItems([new(Chip, 10), new(Material, 3), new(AppHelper.CoinID, 100)]));
        Assert.Equal((0u, 2u, 0u), (Have(Chip), Have(Material), Have(AppHelper.CoinID)));
        Assert.True(Account.IsContainItem(Chip));   // the place of a hero's chips stays
        Assert.Equal("#40, #1, #4, #3, save DailyCS, save AccountDataCS, save ItemCs", Told());
    }

    [Theory]
    [InlineData(42030, 3, 0, "")]                         // blue: nothing special about it
    [InlineData(43040, 3, 3, "qualities")]
    [InlineData(45050, 2, 2, "qualities, trait")]
    [InlineData(400560, 1, 1, "qualities, trait, sealed")]
    [InlineData(510002, 2, 2, "jade")]
    [InlineData(300001, 1, 0, "")]
    public void Better_equipment_gets_a_second_record(uint reward, uint count, int records, string has)
    {
        Account.AddItemOne(reward, count);
        // Equipment does not stack: each piece takes an entry of its own.
        Assert.Equal((int)count, Account.bagCS.array.Count);
        Assert.Equal(records, Account.equipCS.array.Count);
        Assert.All(Account.equipCS.array, equip =>
        {
            // The two records of a piece are tied by guid, so one without its partner is an error.
            Assert.Contains(Account.bagCS.array, entry => entry.guid == equip.guid && entry.itemId == equip.itemId);
            List<string> found = [];
            if (equip.quality is >= 1 and <= 5 && equip.qualityList.Count == equip.quality) found.Add("qualities");
            if (equip.eatID != 0) found.Add("trait");
            if (equip is { hasSeal: 1, sealList.Count: 0, lastSealTime: 3 }) found.Add("sealed");
            if (equip is { jade_attr_list.Count: >= 1 and <= 3, gem_ids: [0] }) found.Add("jade");
            Assert.Equal(has, string.Join(", ", found));
        });

        // ToArray makes a copy, because ReduceItemOne removes entries from the list being walked.
        foreach (ItemOneCs piece in Account.bagCS.array.ToArray()) Assert.True(Account.ReduceItemOne(piece.itemId, 1));
        Assert.Empty(Account.bagCS.array);
        Assert.Empty(Account.equipCS.array);
    }

    /// <summary>Scripts can ask for any number, and the game must go on.</summary>
    [Theory]
    [InlineData(43040, 1000)]
    [InlineData(Material, 1000 * Stack)]
    [InlineData(20001, 0)]
    public void Huge_gains_are_limited(uint item, uint gained)
    {
        // Both limits come to a thousand entries: 1000 single pieces, or 1000 full stacks of 9999.
        // The last item adds nothing at all.
        Account.AddItemOne(item, uint.MaxValue);
        Assert.Equal(gained, Have(item));
    }

    [Theory]
    [InlineData(Chip, "", "得到苗半勺的欠条x2, save ItemCs, #4")]
    [InlineData(Chip, "又是她", "又是她, save ItemCs, #4")]
    [InlineData(Material, "", "得到{0}x2, save ItemCs, #3")]
    [InlineData(Material, "悄悄", "save ItemCs, #3")]
    [InlineData(7, "", "save ItemCs, #3")]
    public void Gains_show_a_tip(uint item, string source, string told)
    {
        Account.AddItemOne(item, 2, source);
        // The item's name fills {0} where the expected text has one. A source text replaces the
        // usual tip, and 悄悄 suppresses it, but the save and the signal follow in every row.
        Assert.Equal(string.Format(told, CNetSys.GetItemData(item)?.item_name), Told());
    }

    [Fact]
    public void Equal_items_of_a_box_share_one_tip()
    {
        Account.TakeFound([Material, Chip, Material], ItemLogIds.OpenedOnMap, AchieveEnum.E_GetBox);
        Assert.Equal((2u, 1u), (Have(Material), Have(Chip)));
        Assert.Contains($"得到{CNetSys.GetItemData(Material)!.item_name}x2", Told());
    }
}
