/*
 * Tests the pages that hand out gifts: the first days, the offline reward, a campaign from the
 * remote settings and the growth fund. Each test brings the account or the clock into the needed
 * state, works the page by its buttons or calls the account, and then checks both the page and
 * what the player owns.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Rewards;

public sealed class GiftPageTests : AccountFixture
{
    [Fact]
    public void First_days_have_a_red_dot_until_missed_gifts_are_taken()
    {
        TabWeekSignData[] days = [.. TableResMgr.All<TabWeekSignData>().Where(static row => row.tab_data.id > 20)];
        Assert.True(Activity7DaySys.CheckRedpoint());
        Account.TakeFirstDay(days[0]);
        // With the first gift taken the dot goes out, though later days are still open: they
        // aren't due yet.
        Assert.False(Activity7DaySys.CheckRedpoint());
        PlatformTime.Set(PlatformTime.Now.AddDays(7));
        foreach (TabWeekSignData day in days[1..])
        {
            // Asked before each gift, so the dot must stay lit until the very last missed one is
            // taken.
            Assert.True(Activity7DaySys.CheckRedpoint());
            Account.TakeFirstDay(day);
        }
        Assert.False(Activity7DaySys.CheckRedpoint());
        // A reward can be a hero or an item. Heroes are looked up by id, the rest must be in the
        // bag in at least the promised number.
        Assert.All(days.SelectMany(static day => day.tab_data.reward), gift => Assert.True(Account.IsContainHero(gift.id) || Have(gift.id) >= gift.count));
    }

    [Fact]
    public void Automatic_walking_ends_on_its_page_without_closing_it()
    {
        Game.Begin();
        Account.SetOfflineTime(600);
        MainGamePageSys.Instance.SetAutoMove(true);
        AdGiftSys.Open(AdGiftKind.offline);
        UIAdGiftPageView page = UIManager.Instance.GetUI<UIAdGiftPageView>("uirecharge/uiadgiftpage")!;
        page.CloseBattle.Clicked!();
        Game.Run(.1);
        // Stopping the walk leaves the page open and offers the button to start it again. Starting
        // it is what closes the page.
        Assert.Equal((false, true, true), (MainGamePageSys.Instance.autoMove, AdGiftSys.Instance.IsSysEnter, page.OpenBattle.Object.Active));
        page.OpenBattle.Clicked!();
        Assert.Equal((true, false), (MainGamePageSys.Instance.autoMove, AdGiftSys.Instance.IsSysEnter));
    }

    /// <summary>
    /// The test's date lies between the two starts. An empty state is found in any text, so the
    /// first row rests on the button, while the second also needs the words for a campaign that
    /// hasn't begun.
    /// </summary>
    [Theory]
    [InlineData("2030-4-1", true, "")]
    [InlineData("2030-6-1", false, "（未开始）")]
    public void Campaign_shows_buttons_from_its_first_day_on(string start, bool hasButtons, string state)
    {
        RemoteSetControl.Instance.WelfareCode1 = $"1,new|{start}|2030-7-1|春天|10$70001*2#50$70001*9";
        Account.accountCS.level = 60;
        CGameRoot.OverlapState(SystemEnum.Welfare);
        UIWelfarePageView page = UIManager.Instance.GetUI<UIWelfarePageView>("uiwelfare/uiwelfarepage")!;
        page.Tab03_Toggle.IsOn = true;
        Assert.Contains(state, page.Saved.Period_Text.Text);
        GiftRowView first = page.Saved.Steps.Object.AllBelow<GiftRowView>().First(static row => row.Object.Active);
        Assert.Equal(hasButtons, first.Take_Btn.Object.Active);
    }

    [Fact]
    public void Growth_fund_pays_reached_levels_once_and_lets_the_player_choose_a_suit()
    {
        const int FirstSuit = 30;
        Game.Begin();
        CGameRoot.OverlapState(SystemEnum.Welfare);
        UIWelfarePageView page = UIManager.Instance.GetUI<UIWelfarePageView>("uiwelfare/uiwelfarepage")!;
        page.Tab05_Toggle.IsOn = true;
        Assert.False(Row(5).Take_Btn.Object.Active);
        Account.BuyGrowUpSuccess();
        // The fund is bought, but the level isn't reached yet, so this click must give nothing.
        Row(5).Take_Btn.Clicked!();
        Assert.False(Account.IsLetterOpen(5));
        // Level 30 reaches the step for 5 as well as the one that offers suits.
        Account.accountCS.level = FirstSuit;
        Row(5).Take_Btn.Clicked!();
        Assert.Equal((true, true), (Account.IsLetterOpen(5), Row(5).Take_Img.Active));

        // Row sees active rows only, so the later step has to be scrolled into view and drawn
        // before it can be clicked.
        page.Growth.Steps.ScrollTo(5);
        Game.Run(.1);
        Row(FirstSuit).Take_Btn.Clicked!();
        UISelSuitPageView choice = UIManager.Instance.GetUI<UISelSuitPageView>("uiwelfare/uiselsuitpage")!;
        // Counted before the choice is confirmed, to compare it with the equipment that arrives in
        // the bag.
        int pieces = choice.Suit_2.Pieces.Object.AllBelow<UIBagItemView>().Count(static piece => piece.Object.Active);
        choice.Suit_2.Suit_Toggle.IsOn = true;
        choice.SelOkBtn_Button.Clicked!();
        Assert.True(Account.IsLetterOpen(FirstSuit));
        Assert.Equal(pieces, BagSys.Instance.GetDatasWithType(ItemType.E_Equip).Count(static piece => !piece.HasNoRecord));

        // The title must start with the level: a search anywhere in the text would find 5级 in 15级
        // too. Single also fails when no row or more than one fits.
        GiftRowView Row(int level) => page.Growth.Steps.Object.AllBelow<GiftRowView>()
            .Single(row => row.Object.Active && row.Title_Txt.Text.StartsWith($"{level}级", StringComparison.Ordinal));
    }
}
