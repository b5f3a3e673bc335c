using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Bench;

/// <summary>Measures operations of the account with a well-filled bag.</summary>
static class StoreBench
{
    const int Rounds = 1000, Stacks = 300, SweptRuns = 100;
    /// <summary>Ids of items.</summary>
    const uint Purse = 2100019, Helmet = 43040, Material = 90031;

    [Bench]
    static IEnumerable<Measure> Operations()
    {
        CNetSys account = RichAccount();
        Action[] operations =
        [
            () => account.AddMoney(ECoinType.Gold, 500),
            () => account.ReduceMoney(ECoinType.Gold, 300),
            () => account.AddItemOne(Material, 7),
            () => account.ReduceItemOne(Material, 7),
            () => account.AddItemOne(Helmet, 1),
            () => account.ReduceItemOne(Helmet, 1),
            () => account.AddItems([new KeyPairVal(Purse, 2), new KeyPairVal(Material, 1)]),
            () => account.UseBox(Purse, 2),
            () => account.TriggerDaily(AchieveEnum.E_GetHerbs, 1),
            () => account.ReduceItem(Helmet, 1000),
        ];
        double milliseconds = Timing.Of(20, () =>
        {
            for (int round = 0; round < Rounds; round++) foreach (Action operation in operations) operation();
        })[0];
        yield return new("1000 operations on the account", milliseconds * 1000 / (Rounds * operations.Length), Unit.Milliseconds, 13);
        World.Reset();
    }

    [Bench]
    static IEnumerable<Measure> Sweeps()
    {
        CNetSys account = RichAccount();
        BattleResultSys results = BattleResultSys.Instance;
        double milliseconds = Timing.Of(20, () =>
        {
            CNetSys.Instance.Winnings.SweepDrop_Explore((SweptRuns, SweptRuns));
            results.OpenSys(true);
            results.Close();
        })[0];
        if (account.accountCS.coin == 0) throw new InvalidOperationException("The sweep brought nothing.");
        yield return new("a sweep of 100 runs, rolled and booked", milliseconds, Unit.Milliseconds, 13);
        World.Reset();
    }

    static CNetSys RichAccount()
    {
        CNetSys account = NewGame.Begin();
        account.GameBegin();
        IEnumerable<ResItemData> things = TableResMgr.All<ResItemData>().Where(item => item.type is not (ItemType.E_Hero or ItemType.E_Welfare));
        foreach (ResItemData item in things.Take(Stacks)) account.AddItemOne(item.data.id, 5);
        return account;
    }
}
