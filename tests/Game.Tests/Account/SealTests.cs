namespace Qelmarch.Game.Tests.Account;

public sealed class SealTests : AccountFixture
{
    const uint Sword = 46440, Jade = 510001, Clay = 90032, Knife = 2100025, Glove = 90029, Starter = 90031;

    [Fact]
    public void A_seal_is_opened_three_times_or_lost()
    {
        HashSet<string> ends = [];
        EquippedItem item = Piece(Sword);
        EquipOneCs sword = item.Item.EquipRecord!;
        for (int i = 0; i < 200; i++)
        {
            (sword.hasSeal, sword.sealList, sword.lastSealTime) = (0, [], 0);
            Pay(500_000_000, [new(Clay, 1000), new(Knife, 3)]);
            Assert.False(Account.OpenSealEquip(item));
            int tries = 1;
            while (!Account.CloseSealEquip(item)) tries++;
            Assert.False(Account.CloseSealEquip(item));
            Assert.Equal((1000u - (uint)tries, 500_000_000ul - 500_000ul * (ulong)tries), (Have(Clay), Account.accountCS.coin));

            bool last = false;
            for (uint left = 3; left > 0; left--)
            {
                int patience = Account.GetLastUnSealNum();
                last = Account.OpenSealEquip(item);
                Assert.Equal(left - 1, sword.lastSealTime);
                if (last) Assert.Equal(sword.sealList.Count == 2 ? 20 : patience - 1, Account.GetLastUnSealNum());
            }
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

    [Theory]
    [InlineData(Sword, 500_000, 0)]
    [InlineData(Sword, 499_999, 1)]
    [InlineData(Jade, 500_000, 1)]
    public void Some_seals_cant_be_tried(uint piece, ulong coins, uint clay)
    {
        EquippedItem item = Piece(piece);
        Pay(coins, [new(Clay, clay)]);
        Assert.False(Account.CloseSealEquip(item));
        Assert.Equal((coins, clay), (Account.accountCS.coin, Have(Clay)));
    }

    [Fact]
    public void Some_pieces_come_with_a_chosen_entry()
    {
        TabEquipEntryData entry = TableResMgr.All<TabEquipEntryData>().First(row => row.tab_data.rate > 0 && row.seal_slot.Contains(ItemSlot.E_Weapon));
        Assert.False(Account.AddReferSealEquip(Jade, 1, entry.tab_data.id, false));
        Assert.False(Account.AddReferSealEquip(Sword, 1, 7, false));
        Assert.True(Account.AddReferSealEquip(Sword, 2, entry.tab_data.id, false));
        Assert.Equal(2, Account.equipCS.array.Count);
        Assert.All(Account.equipCS.array, sword =>
        {
            Assert.Equal((1u, 0u, entry.tab_data.id), (sword.hasSeal, sword.lastSealTime, sword.sealList[1].sealId));
            Assert.Equal(TableResMgr.GetRecordById<TabEquipEntryData>(sword.sealList[0].sealId)!.maxValue, sword.sealList[0].sealValue);
        });
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(1, true)]
    [InlineData(2, false)]
    [InlineData(2, true)]
    public void Fire_makes_something_better_or_leaves_one_piece(int stage, bool gloves)
    {
        int count = 4 - stage, successes = 0;
        const int Rounds = 60;
        for (int round = 0; round < Rounds; round++)
        {
            Dictionary<int, BagItem> slots = Fill(stage, Enumerable.Repeat(46440u + 1000 * ((uint)stage - 1), count));
            Account.SetLastRongzhuNum(10);
            foreach (BagItem piece in slots.Values) if (piece.ItemRecord != null) piece.ItemRecord.enhance_lv = 1;
            ulong refund = CNetSys.GetEquiAttrData(slots[1].TableId)!.data.coinbase;

            Assert.True(Account.RongzhuItem(slots, gloves, stage));
            ItemOneCs[] pieces = [.. Account.bagCS.array.Where(one => CNetSys.GetItemData(one.itemId)!.type == ItemType.E_Equip)];
            bool success = CNetSys.GetEquiAttrData(pieces[0].itemId)!.data.stage == stage + 1;
            int left = success ? 1 : gloves ? count : 1, melted = success ? count : count - left;
            Assert.Equal((left, left, refund * (ulong)melted), (pieces.Length, Account.equipCS.array.Count, Account.accountCS.coin));
            Assert.Equal(success ? 0 : left, slots.Values.Count(slot => slot.HasItemRecord));
            Assert.Equal(ItemSlot.E_Weapon, CNetSys.GetItemData(pieces[0].itemId)!.slots);
            Assert.Equal((gloves ? 0u : 1, stage == 2 ? 0u : 5), (Have(Glove), Have(Starter)));
            Assert.Equal(stage == 2 && !success ? 9 : 10, Account.GetLastRongzhuNum());
            if (success) successes++;
        }
        Assert.InRange(successes, 1, Rounds - 1);
    }

    [Fact]
    public void Patience_is_rewarded_with_a_sure_success()
    {
        for (int round = 0; round < 20; round++)
        {
            Dictionary<int, BagItem> slots = Fill(2, [47440, 47540]);
            Account.SetLastRongzhuNum(5);
            Assert.True(Account.RongzhuItem(slots, false, 2));
            Assert.Equal(10, Account.GetLastRongzhuNum());
        }
    }

    [Theory]
    [InlineData(1, new uint[] { 46440, 46440 })]
    [InlineData(1, new uint[] { 46440, 46440, 47440 })]
    [InlineData(2, new uint[] { 46440, 46440 })]
    [InlineData(2, new uint[] { 47440, 47440 }, 1, 4)]
    [InlineData(3, new uint[] { 48440, 48440, 48440 })]
    [InlineData(1, new uint[] { 46440, 46440, 46440 }, 0)]
    [InlineData(1, new uint[] { 46440, 46440, 46440 }, 1, 5, true)]
    public void Nothing_is_melted_that_doesnt_fit(int stage, uint[] pieces, uint gloves = 1, uint starter = 5, bool isLocked = false)
    {
        Dictionary<int, BagItem> slots = Fill(stage, pieces);
        Pay(0, [new(Glove, gloves), new(Starter, starter)]);
        if (isLocked) Account.LockEquip(slots[1].Guid);
        Assert.False(Account.RongzhuItem(slots, true, stage));
        Assert.Equal((pieces.Length, gloves, starter), (slots.Values.Count(slot => slot.HasItemRecord), Have(Glove), Have(Starter)));
        Assert.Equal(pieces.Length, Account.equipCS.array.Count);
    }

    Dictionary<int, BagItem> Fill(int stage, IEnumerable<uint> pieces)
    {
        Account.bagCS.array.Clear();
        Account.equipCS.array.Clear();
        Pay(0, [new(Glove, 1), new(Starter, 5)]);
        Dictionary<int, BagItem> slots = pieces.Select((id, i) => (i, id)).ToDictionary(one => one.i + 1, one => new BagItem(Add(one.id)));
        if (stage == 2) slots[3] = new BagItem(Starter, 1);
        return slots;
    }
}
