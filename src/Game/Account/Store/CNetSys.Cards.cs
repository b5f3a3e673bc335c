namespace Qelmarch.Game.Account;

// Three cards that pay their holder every day. The first two also make fights worth more.
public sealed partial class CNetSys
{
    /// <summary>By number, from 1.</summary>
    public bool HasCard(int card) => CardField(card) == 1;

    [Promised] public void SetCard(int card, bool held)
    {
        CardField(card) = held ? 1 : 0;
        LocalSave(SaveRequestId.E_AccountDataCS);
        CalEveryDayEarn();
    }

    /// <summary>2 with the month card that never ends, 1 with the one that does, 0 without.</summary>
    public int GetPermissionMonthCardType() => HasCard(2) ? 2 : HasCard(1) ? 1 : 0;

    /// <summary>The share that it adds to experience and gold.</summary>
    public float GetMonthCardExpRate() => GetPermissionMonthCardType() switch
    {
        2 => GameUtil.GetControlVal(Gains.EndlessCardExperience),
        1 => GameUtil.GetControlVal(Gains.MonthCardExperience),
        _ => 0,
    };

    /// <summary>Each card pays once a day, however often this is asked.</summary>
    public void CalEveryDayEarn()
    {
        int[] held = [.. Enumerable.Range(1, 3).Where(HasCard)];
        if (held.Length > 0 && !PlatformTime.HasGotServerTime) MessageTipSys.ShowMessage(Because.ClockIsNotSet);
        else foreach (int card in held) PayToday(card);
    }

    void PayToday(int card)
    {
        DateTime now = PlatformTime.Now;
        (string Key, int Value)[] today =
        [
            ($"NoConsumable_card{card}_year", now.Year),
            ($"NoConsumable_card{card}_month", now.Month),
            ($"NoConsumable_card{card}_day", now.Day),
        ];
        if (today.All(static part => Preferences.Player.Get(part.Key, 0) == part.Value)) return;
        foreach ((string key, int value) in today) Preferences.Player.Set(key, value);

        uint behind = 3 * (uint)(card - 1);   // each card has three values
        ulong diamonds = Value(Gains.CardDiamonds + behind), gold = Value(Gains.CardGold + behind);
        MessageTipSys.ShowMessage(News.FirstCardPaid + card - 1, diamonds, gold);
        AddMoney(ECoinType.Gold, gold);
        AddMoney(ECoinType.Diamond, diamonds);
    }

    ref int CardField(int card)
    {
        switch (card)
        {
            case 1: return ref accountCS.card1;
            case 2: return ref accountCS.card2;
            default: return ref accountCS.card3;
        }
    }
}
