/*
 * Checks the seals of equipment. CloseSealEquip puts a seal on for clay and coins, and may fail by
 * chance; OpenSealEquip then takes a knife for each of three openings, which may give one or two
 * entries. AddReferSealEquip skips all this and adds pieces with a chosen entry. Payments are
 * checked by giving exact amounts and comparing what is left.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class SealTests : AccountFixture
{
    const uint Sword = 46440, Jade = 510001, Clay = 90032, Knife = 2100025;

    [Fact]
    public void Seal_can_be_opened_three_times()
    {
        HashSet<string> ends = [];
        EquippedItem item = Piece(Sword);
        EquipOneCs sword = item.Item.EquipRecord!;
        // Enough rounds for all three ends to turn up: no entry, one, or two.
        for (int i = 0; i < 200; i++)
        {
            (sword.hasSeal, sword.sealList, sword.lastSealTime) = (0, [], 0);
            Pay(500_000_000, [new(Clay, 1000), new(Knife, 3)]);
            // Nothing is closed yet, so this is refused and takes no knife: the three given here
            // just cover the openings below.
            Assert.False(Account.OpenSealEquip(item));
            int tries = 1;
            while (!Account.CloseSealEquip(item)) tries++;
            Assert.False(Account.CloseSealEquip(item));
            // Each try costs 1 clay and 500,000 coins, even a failed one; the refusal just above
            // cost nothing.
            Assert.Equal((1000u - (uint)tries, 500_000_000ul - 500_000ul * (ulong)tries), (Have(Clay), Account.accountCS.coin));

            bool last = false;
            for (uint left = 3; left > 0; left--)
            {
                int patience = Account.GetLastUnSealNum();
                last = Account.OpenSealEquip(item);
                Assert.Equal(left - 1, sword.lastSealTime);
                // Two entries set the count back to 20; a single one lowers it by one.
                if (last) Assert.Equal(sword.sealList.Count == 2 ? 20 : patience - 1, Account.GetLastUnSealNum());
            }
            // The third opening alone decides what the piece keeps.
            Assert.Equal(last ? 1u : 0u, sword.hasSeal);
            Assert.Equal(last, sword.sealList.Count > 0);
            Assert.Equal(0u, Have(Knife));
            Pay(0, [new(Knife, 1)]);
            Assert.False(Account.OpenSealEquip(item));
            Assert.Equal(1u, Have(Knife));
            ends.Add($"{last} {sword.sealList.Count}");
        }
        Assert.Equal(["False 0", "True 1", "True 2"], ends.Order());
    }

    /// <summary>
    /// No clay, one coin too few, and a piece that can't be sealed.
    /// </summary>
    [Theory]
    [InlineData(Sword, 500_000, 0)]
    [InlineData(Sword, 499_999, 1)]
    [InlineData(Jade, 500_000, 1)]
    public void Refused_sealing_costs_nothing(uint piece, ulong coins, uint clay)
    {
        EquippedItem item = Piece(piece);
        Pay(coins, [new(Clay, clay)]);
        Assert.False(Account.CloseSealEquip(item));
        Assert.Equal((coins, clay), (Account.accountCS.coin, Have(Clay)));
    }

    [Fact]
    public void Equipment_can_be_added_with_a_chosen_entry()
    {
        TabEquipEntryData entry = TableResMgr.All<TabEquipEntryData>().First(row => row.tab_data.rate > 0 && row.seal_slot.Contains(ItemSlot.E_Weapon));
        Assert.False(Account.AddReferSealEquip(Jade, 1, entry.tab_data.id, false));
        Assert.False(Account.AddReferSealEquip(Sword, 1, 7, false));
        Assert.True(Account.AddReferSealEquip(Sword, 2, entry.tab_data.id, false));
        Assert.Equal(2, Account.equipCS.array.Count);
        Assert.All(Account.equipCS.array, sword =>
        {
            // The chosen entry comes second; the first one has its highest value.
            Assert.Equal((1u, 0u, entry.tab_data.id), (sword.hasSeal, sword.lastSealTime, sword.sealList[1].sealId));
            Assert.Equal(TableResMgr.GetRecordById<TabEquipEntryData>(sword.sealList[0].sealId)!.maxValue, sword.sealList[0].sealValue);
        });
    }
}
