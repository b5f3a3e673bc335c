namespace Qelmarch.Game;

// Adventures: beggars and gamblers on the road.
public sealed partial class CNetSys
{
    /// <summary>Recruit card from which a beggar's present is drawn.</summary>
    [Ref(typeof(ResItemCardInfo))] const uint BeggarsThanks = 2100000;
    /// <summary>Control value with the stake of a bet.</summary>
    [Ref(typeof(ResControlValInfo))] const uint AdventureStake = 4001;
    /// <summary>Percent of beggars who give something back.</summary>
    const int GratefulPercent = 90;

    public static ulong RoadsideStake => Value(AdventureStake);

    /// <summary>Gives gold to a beggar.</summary>
    /// <param name="thanks">Item that the beggar gives back; null for none.</param>
    public bool GiveToBeggar(uint coins, out BagItem? thanks)
    {
        thanks = null;
        if (!ReduceMoney(ECoinType.Gold, coins)) return Refuse(MissingTexts.GoldForBeggar);
        if (Chance.Whole(0, 100) < GratefulPercent) thanks = RewardCards.RollOne(BeggarsThanks);
        if (thanks != null) Give(thanks.TableId, 1, ItemLogIds.HelpedBeggar);
        return true;
    }

    /// <summary>Bets diamonds on a die. Null when the player has too few, or no room for what could be won.</summary>
    public AdventureThrow? PlayAtRoadside(bool onBig)
    {
        ulong stake = RoadsideStake;
        if (accountCS.diamond + stake > (ulong)RemoteSetControl.Instance.DiamondLimit)
        {
            Refuse(RefusalTexts.PurseIsFull);
            return null;
        }
        if (!ReduceMoney(ECoinType.Diamond, stake))
        {
            Refuse(MissingTexts.DiamondsForStake);
            return null;
        }
        var thrown = AdventureThrow.Roll(onBig);
        if (thrown.IsWon)
        {
            AddMoney(ECoinType.Diamond, 2 * stake);
            RecordItemsAction(ItemLogIds.WonAdventureBet, 0, 0, diamond: 2 * stake);
        }
        return thrown;
    }
}
