namespace Qelmarch.Game;

public sealed class MonthCardView : BaseUIView
{
    [Bind] public readonly SceneObject Glow = null!;
    [Bind] public readonly Label Content_Text = null!, State_Text = null!;
}

/// <summary>Three cards with daily gains. Nothing gives them to new players, so the tab is hidden.</summary>
public sealed class MonthCardsPanel : WelfarePanel
{
    /// <summary>Value of the first card; each card has three of them.</summary>
    [Ref(typeof(ResControlValInfo))] const uint MoreDraws = 3011;

    [Bind] public readonly MonthCardView First = null!, Second = null!, Third = null!;

    public override bool IsOpen => false;

    public override void Show()
    {
        ETextColor[] colours = [ETextColor.Normal_Green, ETextColor.Quality_Purple, ETextColor.Quality_Orange];
        MonthCardView[] cards = [First, Second, Third];
        for (int i = 0; i < cards.Length; i++)
        {
            uint values = MoreDraws + 3 * (uint)i;
            string words = GameUtil.GetText(GiftTexts.CardPays + i, GameUtil.GetControlVal(values), GameUtil.GetControlVal(values + 1),
                GameUtil.GetControlVal(values + 2), $"{GameUtil.GetControlVal(GainValues.MonthCardExperience + (uint)i) * 100}%");
            cards[i].Content_Text.Text = GameUtil.ColorText(words, colours[i]);
            cards[i].Glow.Active = Account.HasCard(i + 1);
            cards[i].State_Text.Text = GameUtil.GetText(Account.HasCard(i + 1) ? GiftTexts.CardHeld : GiftTexts.CardNotHeld);
        }
    }
}
