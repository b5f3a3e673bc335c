namespace Qelmarch.Game.Account;

// Adventures: beggars and gamblers on the road.
public sealed partial class CNetSys
{
    /// <summary>List of rewards that beggars give.</summary>
    const uint BeggarsThanks = 2100000;
    /// <summary>Control value with the stake of a bet.</summary>
    const uint AdventureStake = 4001;
    /// <summary>Percent of beggars who give something back.</summary>
    const int GratefulPercent = 90;

    public static ulong RoadsideStake => Value(AdventureStake);

    /// <summary>Gives gold to a beggar.</summary>
    /// <param name="thanks">Item that the beggar gives back; null for none.</param>
    public bool GiveToBeggar(uint coins, out BagItem? thanks)
    {
        thanks = null;
        if (!ReduceMoney(ECoinType.Gold, coins)) return Refuse(MissingTexts.GoldForBeggar);
        if (Chance.Whole(0, 100) < GratefulPercent) thanks = GameUtil.RollReward(BeggarsThanks);
        if (thanks != null) Give(thanks.TableId, 1, ItemLogIds.HelpedBeggar);
        return true;
    }

    /// <summary>Bets diamonds on a die. Null when the player has too few, or no room for what could be won.</summary>
    public AdventureThrow? PlayAtRoadside(bool onBig)
    {
        ulong stake = RoadsideStake;
        if (accountCS.diamond + stake > (ulong)RemoteSetControl.Instance.DiamondLimit) Refuse(RefusalTexts.PurseIsFull);
        else if (!ReduceMoney(ECoinType.Diamond, stake)) Refuse(MissingTexts.DiamondsForStake);
        else
        {
            var thrown = AdventureThrow.Roll(onBig);
            if (thrown.IsWon) GiveStakes(2 * stake);
            return thrown;
        }
        return null;
    }

    void GiveStakes(ulong diamonds)
    {
        AddMoney(ECoinType.Diamond, diamonds);
        RecordItemsAction(ItemLogIds.WonAdventureBet, 0, 0, diamond: diamonds);
    }
}
