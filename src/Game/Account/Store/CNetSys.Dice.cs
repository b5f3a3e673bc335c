namespace Qelmarch.Game;

// The dice table. A throw is settled when it is rolled; the page only shows it.
public sealed partial class CNetSys
{
    /// <summary>Gold won in a day above which the player isn't let in any more.</summary>
    const int MaxWonPerDay = 100_000_000;

    /// <summary>Throws the dice for a stake of gold. Null when the player doesn't have it.</summary>
    public DiceThrow? PlayDice(bool onBig, uint stake)
    {
        if (accountCS.coin < stake)
        {
            Refuse(RefusalTexts.StakeIsTooHigh);
            return null;
        }
        DiceThrow dice = DiceThrow.Roll(onBig);
        SettleBet(dice, stake, isFree: false);
        return dice;
    }

    /// <summary>Throws the dice after an advert: the player mostly wins, and a lost stake isn't taken.</summary>
    public DiceThrow PlayDiceForAdvert(bool onBig, uint stake)
    {
        DiceThrow dice = DiceThrow.RollAfterAdvert(onBig);
        SettleBet(dice, stake, isFree: true);
        return dice;
    }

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

    /// <summary>Counts gold that was won or lost today.</summary>
    public void AddGamMoney(int amount)
    {
        gameCfg.total_gold = (int)Math.Clamp((long)gameCfg.total_gold + amount, int.MinValue, int.MaxValue);
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    /// <summary>True when the player has won too much today to play on.</summary>
    public bool GetGamMoney() => gameCfg.total_gold > MaxWonPerDay;

    void ResetTotalMoney()
    {
        gameCfg.total_gold = 0;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }
}
