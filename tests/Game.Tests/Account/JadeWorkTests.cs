/*
 * Pays for work on one worn jade and checks both what the work changes and what is left of the
 * payment. The constructor raises the account to level 50, puts on the jade and empties the told
 * messages. Each test then changes that piece through Record, tries the work without its price or
 * with wrong input, and does it with the exact price. Zero left over shows that the shown price is
 * the one taken.
 */
namespace Qelmarch.Game.Tests.Account;

/// <summary>Work on jades takes its whole price, or doesn't happen.</summary>
public sealed class JadeWorkTests : AccountFixture
{
    const uint Purple = 510004, Gem = 410101, Tweezers = 90035, Drill = 90036, Sand = 90034, Water = 90037, Dust = 520001;

    readonly EquippedItem jade;

    /// <summary>
    /// Read through jade.Item at every use, so it shows the piece's present record.
    /// </summary>
    EquipOneCs Record => jade.Item.EquipRecord!;

    public JadeWorkTests()
    {
        Account.accountCS.level = 50;
        jade = Piece(Purple);
        // The list has one entry per hole, and 0 is an empty hole, so the jade starts with two
        // open holes.
        Record.gem_ids = [0, 0];
        Told();
    }

    [Fact]
    public void Holes_are_drilled_only_when_all_gems_are_out()
    {
        // The number is the count of holes wanted, not added: from two holes, 3 is accepted and 4
        // is refused.
        Assert.False(Account.DrillJade(jade, 3));
        Pay(0, [new(Drill, 30)]);
        Assert.False(Account.DrillJade(jade, 4));
        // The drills are in the bag by now, so only the gem in the second hole can cause this
        // refusal.
        Record.gem_ids = [0, Gem];
        Assert.False(Account.DrillJade(jade, 3));
        Record.gem_ids = [0, 0];
        Assert.True(Account.DrillJade(jade, 3));
        Assert.Equal((3, 0u), (Record.gem_ids.Count, Have(Drill)));
        Pay(0, [new(Drill, 30)]);
        Assert.False(Account.DrillJade(jade, 3) || Account.DrillJade(jade, 0));   // more can't come of it
    }

    [Fact]
    public void Set_gem_can_be_raised()
    {
        Record.gem_ids = [Gem, 0];
        List<KeyPairVal> price = CNetSys.GemLevelPrice(jade.Item, Gem)!;
        uint inRecipe = TableResMgr.GetRecordById<ResGoodsCompData>(Gem + 1)!.MaterialsList.Find(static item => item.id == Gem)!.itemNum;
        Assert.Equal(inRecipe - 1, price.Find(static item => item.id == Gem)!.itemNum);   // the one in the jade counts
        Assert.False(Account.RaiseGem(jade, 0));
        // The price lists gold as an item with CoinID. It is split off here because Pay takes gold
        // apart from the items.
        ulong gold = price.Where(one => one.id == AppHelper.CoinID).Aggregate(0ul, (sum, one) => sum + one.itemNum);
        Pay(gold, price.Where(one => one.id != AppHelper.CoinID));
        // Hole 1 is empty, so there is nothing to raise although the price is there.
        Assert.False(Account.RaiseGem(jade, 1));
        Assert.True(Account.RaiseGem(jade, 0));
        Assert.Equal((Gem + 1, 0ul, 0u, 0u), (Record.gem_ids[0], Account.accountCS.coin, Have(Tweezers), Have(Gem)));
        // Raising used up the tweezers, and taking a gem out needs 4 of them.
        Assert.False(Account.TakeGemOut(jade, 0));
        Pay(0, [new(Tweezers, 4)]);
        Assert.True(Account.TakeGemOut(jade, 0));
        Assert.Equal((0u, 1u), (Record.gem_ids[0], Have(Gem + 1)));
    }

    [Fact]
    public void Jade_levels_and_quality_cost_the_shown_price()
    {
        Pay(499_999, [new(Dust, 5)]);
        Assert.False(Account.LevelUpJade(jade, withStarter: false));
        // Nothing is left after this level, so Pay sets the amounts; added to the 499,999 before,
        // gold would remain.
        Pay(500_000, [new(Dust, 5)]);
        Assert.True(Account.LevelUpJade(jade, withStarter: false));
        Assert.Equal((1u, 0ul, 0u), (jade.Item.EnhanceLevel, Account.accountCS.coin, Have(Dust)));
        Pay(600_000, [new(CNetSys.Starter, 15)]);
        Assert.True(Account.LevelUpJade(jade, withStarter: true));
        Assert.Equal((2u, 0ul, 0u), (jade.Item.EnhanceLevel, Account.accountCS.coin, Have(CNetSys.Starter)));

        BagItem other = new(Add(Purple)), locked = new(Add(Purple)), third = new(Add(Purple));
        // The gem sits in a jade that is used up below, and must come back to the bag.
        other.EquipRecord!.gem_ids = [Gem];
        Account.LockEquip(locked.Guid);
        Pay(1_600_000, [new(Sand, 11)]);
        // Gold and sand are paid, so the pieces cause these three refusals: one given twice, a
        // locked one, and the jade itself.
        Assert.False(Account.RaiseJadeQuality(jade, [other, other]));
        Assert.False(Account.RaiseJadeQuality(jade, [other, locked]));
        Assert.False(Account.RaiseJadeQuality(jade, [other, jade.Item]));
        Assert.True(Account.RaiseJadeQuality(jade, [other, third]));
        Assert.Equal((Purple + 1, 0ul, 0u, 1u), (jade.Item.ItemRecord!.itemId, Account.accountCS.coin, Have(Sand), Have(Gem)));
    }

    [Fact]
    public void Washing_keeps_jade_attributes_and_refining_offers_new_ones()
    {
        Record.jade_attr_list = AppHelper.GetJadeAttrList(3);
        uint[] kinds = [.. Record.jade_attr_list.Select(attr => attr.sealId)];
        Assert.False(Account.WashJade(jade));
        Pay(0, [new(Water, 3)]);
        Assert.True(Account.WashJade(jade));
        // Washing must keep the kinds and their order; their values aren't compared.
        Assert.Equal(kinds, Record.jade_attr_list.Select(attr => attr.sealId));
        Assert.Null(Account.RollJade(jade));
        Pay(0, [new(CNetSys.JadeRefineMaterial, 1)]);
        Assert.NotEmpty(Account.RollJade(jade)!);
        Assert.Equal(0u, Have(CNetSys.JadeRefineMaterial));
    }
}
