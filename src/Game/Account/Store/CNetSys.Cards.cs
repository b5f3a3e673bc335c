namespace Qelmarch.Game;

// Three cards that pay the player every day. The first two also raise the experience and gold of fights.
public sealed partial class CNetSys
{
    /// <summary>True when the player has the card; the first one is 1.</summary>
    public bool HasCard(int card) => CardField(card) == 1;

    /// <summary>Gives the player a card or takes it away. A new card pays at once.</summary>
    [Promised]
    public void SetCard(int card, bool held)
    {
        CardField(card) = held ? 1 : 0;
        LocalSave(SaveRequestId.E_AccountDataCS);
        CalEveryDayEarn();
    }

    /// <summary>2 with the permanent month card, 1 with the one that ends, 0 without a month card.</summary>
    public int GetPermissionMonthCardType()
    {
        if (HasCard(2)) return 2;
        return HasCard(1) ? 1 : 0;
    }

    /// <summary>Share that the month card adds to experience and gold; 0 without one.</summary>
    public float GetMonthCardExpRate() => GetPermissionMonthCardType() switch
    {
        2 => GameUtil.GetControlVal(GainValues.EndlessCardExperience),
        1 => GameUtil.GetControlVal(GainValues.MonthCardExperience),
        _ => 0,
    };

    /// <summary>Pays gold and diamonds for each card, once a day.</summary>
    public void CalEveryDayEarn()
    {
        int[] held = [.. Enumerable.Range(1, 3).Where(HasCard)];
        if (held.Length > 0 && !PlatformTime.HasGotServerTime) Tips.Send(RefusalTexts.ClockIsNotSet);
        else foreach (int card in held) PayToday(card);
    }

    /// <summary>Lets the cards pay again today. Called when another account takes the place of this one: it hasn't had the money.</summary>
    static void ForgetPaidCards()
    {
        for (int card = 1; card <= 3; card++) Preferences.Player.Delete($"NoConsumable_card{card}_day");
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

        uint offset = 3 * (uint)(card - 1);   // each card has three control values
        ulong diamonds = Value(GainValues.CardDiamonds + offset), gold = Value(GainValues.CardGold + offset);
        Tips.Send(NoticeTexts.FirstCardPaid + card - 1, diamonds, gold);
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
