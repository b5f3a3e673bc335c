namespace Qelmarch.Game.Account;

/// <summary>One die, and what it means for who has put his money on a side.</summary>
public readonly record struct RoadsideThrow(int Face, bool IsWon);

// People on the road: one holds out his bowl, the other his cup.
public sealed partial class CNetSys
{
    const uint BeggarsThanks = 2100000, StakeAtRoadside = 4001;
    const int GratefulOfHundred = 90, WonOfTen = 4;

    public static ulong RoadsideStake => Value(StakeAtRoadside);

    /// <param name="thanks">Most give something back.</param>
    public bool GiveToBeggar(uint coins, out BagItem? thanks)
    {
        thanks = null;
        if (!ReduceMoney(ECoinType.Gold, coins)) return Refuse(ShortOf.GoldForBeggar);
        if (Chance.Whole(0, 100) < GratefulOfHundred) thanks = GameUtil.RollReward(BeggarsThanks);
        if (thanks != null) Give(thanks.TableId, 1, Deeds.HelpedBeggar);
        return true;
    }

    /// <summary>For diamonds, and settled at once. Null: the stake isn't there, or what it may win has no room.</summary>
    public RoadsideThrow? PlayAtRoadside(bool onBig)
    {
        ulong stake = RoadsideStake;
        if (accountCS.diamond + stake > (ulong)RemoteSetControl.Instance.DiamondLimit) Refuse(Because.PurseIsFull);
        else if (!ReduceMoney(ECoinType.Diamond, stake)) Refuse(ShortOf.DiamondsForStake);
        else
        {
            bool won = Chance.Whole(0, 10) < WonOfTen;
            if (won) TakeStakes(2 * stake);
            return new(won == onBig ? Chance.Whole(4, 7) : Chance.Whole(1, 4), won);
        }
        return null;
    }

    void TakeStakes(ulong diamonds)
    {
        AddMoney(ECoinType.Diamond, diamonds);
        RecordItemsAction(Deeds.WonAtRoadside, 0, 0, diamond: diamonds);
    }
}
