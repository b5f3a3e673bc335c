namespace Qelmarch.Game.Account;

/// <summary>Three dice, and the side that the player has bet on.</summary>
public readonly record struct DiceThrow(int First, int Second, int Third, bool OnBig)
{
    public int Total => First + Second + Third;
    public bool IsBig => Total > 10;
    public bool IsWon => IsBig == OnBig;
}

// The dice table. A throw is settled when it is rolled; the page only shows it.
public sealed partial class CNetSys
{
    /// <summary>Percent of throws after an advert that are sure to win.</summary>
    const int LoadedPercent = 70;

    /// <summary>Throws the dice for a stake of gold. Null when the player doesn't have it.</summary>
    public DiceThrow? PlayDice(bool onBig, uint stake)
    {
        if (accountCS.coin < stake)
        {
            Refuse(RefusalTexts.StakeIsTooHigh);
            return null;
        }
        DiceThrow dice = ThrowDice(onBig, 1, 6);
        SettleBet(dice, stake, isFree: false);
        return dice;
    }

    /// <summary>Throws the dice after an advert: the player mostly wins, and a lost stake isn't taken.</summary>
    public DiceThrow PlayDiceForAdvert(bool onBig, uint stake)
    {
        bool isLoaded = Chance.Whole(0, 100) >= 100 - LoadedPercent;
        (int least, int most) = (isLoaded, onBig) switch { (true, true) => (4, 6), (true, false) => (1, 3), _ => (1, 6) };
        DiceThrow dice = ThrowDice(onBig, least, most);
        SettleBet(dice, stake, isFree: true);
        return dice;
    }

    static DiceThrow ThrowDice(bool onBig, int least, int most) =>
        new(Chance.Whole(least, most + 1), Chance.Whole(least, most + 1), Chance.Whole(least, most + 1), onBig);

    void SettleBet(DiceThrow dice, uint stake, bool isFree)
    {
        TriggerDaily(AchieveEnum.E_PlayGame, 1);
        if (dice.IsWon)
        {
            AddMoney(ECoinType.Gold, stake);
            AddGamMoney((int)stake);
            RecordItemsAction(ItemLogIds.WonAtDice, 0, 0, coin: 2 * (ulong)stake);
        }
        else if (!isFree)
        {
            ReduceMoney(ECoinType.Gold, stake);
            AddGamMoney(-(int)stake);
        }
    }
}
