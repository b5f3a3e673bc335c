/*
 * Tests jades: their holes and gems, raising and refining them, and making them with a voucher. A
 * jade has an item entry and an equipment record with the same guid; gems and attributes are kept
 * in the record. The gem tests follow the number of gems in the bag through each step, since a gem
 * must be either there or in a hole.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class JadeTests : AccountFixture
{
    const uint Jade = 510005, Best = 510006, Gem = 410101, OtherGem = 410203, Voucher = 2100042, Slowness = 90038;

    [Fact]
    public void Gems_are_neither_lost_nor_copied()
    {
        ItemOneCs piece = Add(Jade);
        EquipOneCs jade = Account.GetEquipOneCs(piece.guid)!;
        Account.JadeMakehole(5, jade, 2);
        Assert.False(Account.Jade_GemAdd(jade, Gem, 0, 0));
        Pay(0, [new(Gem, 2), new(OtherGem, 1)]);
        // With two holes, -1 and 2 lie just outside the range on either side.
        foreach (int hole in (int[])[-1, 2])
        {
            Assert.False(Account.Jade_GemAdd(jade, Gem, hole, 0));
            Assert.False(Account.Jade_Gemchange(jade, Gem, hole, 0));
            Assert.False(Account.Jade_GemRemove(jade, hole, 0));
        }
        // A change needs a gem in the hole, and adding needs an empty one.
        Assert.False(Account.Jade_Gemchange(jade, Gem, 0, 0));
        Assert.True(Account.Jade_GemAdd(jade, Gem, 0, 0));
        Assert.False(Account.Jade_GemAdd(jade, Gem, 0, 0));
        Assert.True(Account.Jade_GemAdd(jade, Gem, 1, 0));
        Assert.False(Account.Jade_Gemchange(jade, 0, 1, 0));
        Assert.True(Account.Jade_Gemchange(jade, OtherGem, 1, 0));
        Assert.Equal([Gem, OtherGem], jade.gem_ids);
        // Both Gem pieces went into holes and the change gave one back, while the only OtherGem
        // went in.
        Assert.Equal((1u, 0u), (Have(Gem), Have(OtherGem)));

        Account.JadeMakehole(5, jade, 2);
        Assert.True(CNetSys.Jade_hasGem(jade));
        // Asking for the same number of holes keeps the gems. A different number empties the jade,
        // and its gems return to the bag.
        Account.JadeMakehole(5, jade, 3);
        Assert.False(CNetSys.Jade_hasGem(jade));
        Assert.Equal((2u, 1u), (Have(Gem), Have(OtherGem)));

        Account.Jade_GemAdd(jade, Gem, 2, 0);
        Assert.True(Account.Jade_GemRemove(jade, 2, 0));
        Account.Jade_GemAdd(jade, Gem, 2, 0);
        // Giving up the jade also returns the gem in it, so both Gem pieces are there at the end.
        Account.ReduceEquips([piece.guid]);
        Assert.Equal((2u, 0, 0u), (Have(Gem), Account.equipCS.array.Count, Have(Jade)));
    }

    [Fact]
    public void Worn_jade_can_be_raised_and_refined()
    {
        Main.level = 85;
        ItemOneCs piece = Add(Jade);
        EquipOneCs jade = Account.GetEquipOneCs(piece.guid)!;
        Account.PutOnEquip(CNetSys.MainHero, piece);
        Told();
        Account.JadeEnhance(piece, CNetSys.MainHero);
        // The piece is worn, so the hero's data is saved along with the items.
        Assert.Equal($"{GameUtil.GetText(NoticeTexts.Enhanced)}, #5, save ItemCs, save HeroDataCS", Told());
        Assert.True(Account.JadeQualityup(piece, CNetSys.MainHero));
        // Best can't be raised further. The first call changed the item id but kept the level
        // gained before.
        Assert.False(Account.JadeQualityup(piece, CNetSys.MainHero));
        Assert.Equal((Best, 1u), (piece.itemId, piece.enhance_lv));

        uint[] kinds = [.. jade.jade_attr_list.Select(attr => attr.sealId)];
        Account.JadeWash(jade, CNetSys.MainHero);
        // Washing keeps which attributes the jade has, and their order.
        Assert.Equal(kinds, jade.jade_attr_list.Select(attr => attr.sealId));

        var worn = new EquippedItem(piece, CNetSys.MainHero);
        Pay(0, [new(Slowness, 9)]);
        Assert.Empty(Account.JadeBatchRefine(worn));
        Pay(0, [new(Slowness, 11)]);
        List<JadeRefineCandidate> results = Account.JadeBatchRefine(worn);
        Assert.Equal((10, 1u), (results.Count, Have(Slowness)));
        // The jade takes over the candidate that was chosen, here the fourth and not simply the
        // first.
        Account.JadeRefine_ok(jade, results[3].Attributes, CNetSys.MainHero);
        Assert.Equal(results[3].Attributes, jade.jade_attr_list);
    }

    [Fact]
    public void Voucher_makes_jades_with_chosen_attributes()
    {
        Assert.False(Account.AddRefredJade(Jade, 2, [10001, 10002, 10003]));
        Pay(0, [new(Voucher, 1)]);
        // A gem is no jade, and this refusal must leave the voucher for the next call, which uses
        // it up.
        Assert.False(Account.AddRefredJade(Gem, 2, [10001, 10002, 10003]));
        Assert.True(Account.AddRefredJade(Jade, 2, [10001, 10002, 10003]));
        Assert.False(Account.AddRefredJade(Jade, 2, [10001, 10002, 10003]));
        EquipOneCs[] jades = [.. Account.equipCS.array];
        Assert.Equal(2, jades.Length);
        Assert.All(jades, jade => Assert.Equal([10001u, 10002u, 10003u], jade.jade_attr_list.Select(attr => attr.sealId)));
        Assert.Equal(jades[0].jade_attr_list.Select(attr => attr.sealValue), jades[1].jade_attr_list.Select(attr => attr.sealValue));
        // The values are equal, but the two jades must not share attribute objects, or a change to
        // one would show in the other.
        Assert.NotSame(jades[0].jade_attr_list[0], jades[1].jade_attr_list[0]);
    }
}
