namespace Qelmarch.Game;

public sealed class MonthCardView : BaseUIView
{
    [Bind] public readonly SceneObject Glow = null!;
    [Bind] public readonly Label Content_Text = null!;
    [Bind] public readonly Button TakeBtn_Button = null!;
}

/// <summary>Three cards with daily gains. Their tab is hidden, as the game sells none; scripts can show the panel by its toggle.</summary>
public sealed class MonthCardsPanel : WelfarePanel
{
    /// <summary>First value of the first card: its further draws in purgatory. Diamonds and gold follow, then the next card's values.</summary>
    [Ref(typeof(ResControlValInfo), Last = 8)] const uint MoreDraws = 3011;

    [Bind] public readonly MonthCardView First = null!, Second = null!, Third = null!;

    public override bool HasTab => false;

    public override void Show()
    {
        ETextColor[] colours = [ETextColor.Normal_Green, ETextColor.Quality_Purple, ETextColor.Quality_Orange];
        MonthCardView[] cards = [First, Second, Third];
        for (int i = 0; i < cards.Length; i++)
        {
            MonthCardView card = cards[i];
            bool isHeld = Account.HasCard(i + 1);
            card.Content_Text.Text = GameUtil.GetText(GiftTexts.CardPays + i, GainsOf((uint)i, colours[i]));
            card.Glow.Active = isHeld;
            card.TakeBtn_Button.Get<Image>()!.Enabled = !isHeld;
            card.TakeBtn_Button.Words = GameUtil.GetText(isHeld ? GiftTexts.CardHeld : GiftTexts.CardNotHeld);
        }
    }

    /// <summary>What a card gives, in its colour: draws in purgatory, diamonds and gold a day, and percent of experience.</summary>
    static object[] GainsOf(uint card, ETextColor colour)
    {
        uint values = MoreDraws + 3 * card;
        string experience = $"{GameUtil.GetControlVal(GainValues.MonthCardExperience + card) * 100}%";
        string[] gains = [Gain(values), Gain(values + 1), Gain(values + 2), experience];
        return [.. gains.Select(gain => GameUtil.ColorText(gain, colour))];

        static string Gain(uint value) => $"{GameUtil.GetControlVal(value)}";
    }
}
