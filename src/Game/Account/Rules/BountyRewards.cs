namespace Qelmarch.Game;

/// <summary>Rewards of a bounty, which depend on the ring of the day and the place in the ring.</summary>
static class BountyRewards
{
    /// <summary>Items of a bounty's row that are always given. One of the others is drawn.</summary>
    public const int SureItems = 2;

    /// <param name="level">Level of the account.</param>
    public static (uint Exp, ulong Gold) PayOf(uint level, int ring, int place) =>
        ((uint)Calculator.CalExpByLevel(level, ring, place), (ulong)Calculator.CalGoldByLevel(level, ring, place));

    /// <summary>Adds everything that a bounty brings.</summary>
    public static void Add(Spoils won, uint level, int ring, int place)
    {
        if (TableResMgr.GetRecordById<TabTaskRewardData>(place) is not { } row) return;
        List<Reward> items = [.. row.reward.Take(SureItems)];
        if (row.reward.Count > SureItems) items.Add(row.reward[Chance.Whole(SureItems, row.reward.Count)]);
        won.Add(items.Select(static item => new KeyPairVal(item.id, item.count)));
        (uint exp, ulong gold) = PayOf(level, ring, place);
        won.Add(exp, gold, row.data.diamond);
    }
}
