namespace Qelmarch.Game.Account;

/// <summary>Three dice, and what they mean for who has put his money on a side.</summary>
public readonly record struct DiceThrow(int First, int Second, int Third, bool OnBig)
{
    public int Total => First + Second + Third;
    public bool IsBig => Total > 10;
    public bool IsWon => IsBig == OnBig;
}

// The dice table. A throw is settled when it is rolled; the page only shows it.
public sealed partial class CNetSys
{
    const int Loaded = 70;

    /// <summary>Null when the stake isn't there.</summary>
    public DiceThrow? PlayDice(bool onBig, uint stake)
    {
        if (accountCS.coin < stake)
        {
            Refuse(Because.StakeIsTooHigh);
            return null;
        }
        DiceThrow dice = Throw(onBig, 1, 6);
        Settle(dice, stake, isFree: false);
        return dice;
    }

    /// <summary>Who has read an advert loses nothing, and mostly wins.</summary>
    public DiceThrow PlayDiceForAdvert(bool onBig, uint stake)
    {
        DiceThrow dice = Chance.Whole(0, 100) >= 100 - Loaded ? onBig ? Throw(onBig, 4, 6) : Throw(onBig, 1, 3) : Throw(onBig, 1, 6);
        Settle(dice, stake, isFree: true);
        return dice;
    }

    static DiceThrow Throw(bool onBig, int least, int most) =>
        new(Chance.Whole(least, most + 1), Chance.Whole(least, most + 1), Chance.Whole(least, most + 1), onBig);

    void Settle(DiceThrow dice, uint stake, bool isFree)
    {
        TriggerDaily(AchieveEnum.E_PlayGame, 1);
        if (dice.IsWon)
        {
            AddMoney(ECoinType.Gold, stake);
            AddGamMoney((int)stake);
            RecordItemsAction(Deeds.WonAtDice, 0, 0, coin: 2 * (ulong)stake);
        }
        else if (!isFree)
        {
            ReduceMoney(ECoinType.Gold, stake);
            AddGamMoney(-(int)stake);
        }
    }
}
