/*
 * Checks RongzhuItem, which melts pieces of one stage into a single piece of the next stage, or
 * fails. Fill resets the bag and builds numbered slots, then each test sets the failure counter or
 * the stock, smelts, and compares bag, equipment records, coins and slots. The outcome is random,
 * so the tests repeat rounds on one account and read the result from the piece that remains.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class SmeltingTests : AccountFixture
{
    const uint Glove = 90029, Starter = 90031;

    [Theory]
    [InlineData(1, false)]
    [InlineData(1, true)]
    [InlineData(2, false)]
    [InlineData(2, true)]
    public void Smelting_gives_a_better_piece_or_leaves_one(int stage, bool gloves)
    {
        int count = 4 - stage, successes = 0;
        const int Rounds = 60;
        for (int round = 0; round < Rounds; round++)
        {
            Dictionary<int, BagItem> slots = Fill(stage, Enumerable.Repeat(46440u + 1000 * ((uint)stage - 1), count));
            Account.SetLastRongzhuNum(10);
            foreach (BagItem piece in slots.Values)
                if (piece.ItemRecord != null) piece.ItemRecord.enhance_lv = 1;
            // The refund is read before smelting, because a successful smelt leaves no slot with a
            // record.
            ulong refund = CNetSys.GetEquiAttrData(slots[1].TableId)!.data.coinbase;

            Assert.True(Account.RongzhuItem(slots, gloves, stage));
            ItemOneCs[] pieces = [.. Account.bagCS.array.Where(one => CNetSys.GetItemData(one.itemId)!.type == ItemType.E_Equip)];
            bool success = CNetSys.GetEquiAttrData(pieces[0].itemId)!.data.stage == stage + 1;
            // At stage 1 three pieces go in: success leaves 1 and refunds 3, failure with gloves
            // leaves 3 and refunds none, failure without gloves leaves 1 and refunds 2.
            int left = success ? 1 : gloves ? count : 1, melted = success ? count : count - left;
            Assert.Equal((left, left, refund * (ulong)melted), (pieces.Length, Account.equipCS.array.Count, Account.accountCS.coin));
            Assert.Equal(success ? 0 : left, slots.Values.Count(slot => slot.HasItemRecord));
            Assert.Equal(ItemSlot.E_Weapon, CNetSys.GetItemData(pieces[0].itemId)!.slots);
            Assert.Equal((gloves ? 0u : 1, stage == 2 ? 0u : 5), (Have(Glove), Have(Starter)));
            // Only a failure at stage 2 lowers the counter, from 10 to 9.
            Assert.Equal(stage == 2 && !success ? 9 : 10, Account.GetLastRongzhuNum());
            if (success) successes++;
        }
        Assert.InRange(successes, 1, Rounds - 1);
    }

    [Fact]
    public void Smelting_is_sure_to_succeed_after_several_failures()
    {
        for (int round = 0; round < 20; round++)
        {
            Dictionary<int, BagItem> slots = Fill(2, [47440, 47540]);
            // Starting from 5, a failure could not show 10, so reading 10 proves that the smelt
            // succeeded and reset the counter.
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
    public void Smelting_refuses_pieces_that_dont_fit(int stage, uint[] pieces, uint gloves = 1, uint starter = 5, bool isLocked = false)
    {
        Dictionary<int, BagItem> slots = Fill(stage, pieces);
        // Replaces the stock that Fill has just paid out, so this must follow it.
        Pay(0, [new(Glove, gloves), new(Starter, starter)]);
        if (isLocked) Account.LockEquip(slots[1].Guid);
        Assert.False(Account.RongzhuItem(slots, true, stage));
        Assert.Equal((pieces.Length, gloves, starter), (slots.Values.Count(slot => slot.HasItemRecord), Have(Glove), Have(Starter)));
        Assert.Equal(pieces.Length, Account.equipCS.array.Count);
    }

    /// <summary>
    /// Slot keys start at 1. Stage 2 takes two pieces and puts the starter, which has no item
    /// record, in slot 3.
    /// </summary>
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
