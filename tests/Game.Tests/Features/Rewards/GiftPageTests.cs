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
        Assert.False(Activity7DaySys.CheckRedpoint());
        PlatformTime.Set(PlatformTime.Now.AddDays(7));
        foreach (TabWeekSignData day in days[1..])
        {
            Assert.True(Activity7DaySys.CheckRedpoint());
            Account.TakeFirstDay(day);
        }
        Assert.False(Activity7DaySys.CheckRedpoint());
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
        Assert.Equal((false, true, true), (MainGamePageSys.Instance.autoMove, AdGiftSys.Instance.IsSysEnter, page.OpenBattle.Object.Active));
        page.OpenBattle.Clicked!();
        Assert.Equal((true, false), (MainGamePageSys.Instance.autoMove, AdGiftSys.Instance.IsSysEnter));
    }
}
