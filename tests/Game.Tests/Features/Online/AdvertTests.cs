/*
 * Checks when an advert starts, when it pays and what it costs. Ask requests one and counts its
 * reward in the callback, and IsShown tells whether the advert covers the screen. Game.Run plays
 * it and moves the clock that the pauses and the change of day depend on.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Online;

public sealed class AdvertTests : AccountFixture
{
    int rewards;

    public AdvertTests() => Game.Begin();

    /// <summary>
    /// Counts before the further action runs, so a reward that throws is counted as well.
    /// </summary>
    void Ask(AdType type, Action? more = null) => AdController.Instance.ShowPosAds(type, null, () =>
    {
        rewards++;
        more?.Invoke();
    });

    static bool IsShown => CGameRoot.SystemIsOn(SystemEnum.AdMaskTransfer);

    [Fact]
    public void Advert_is_rewarded_once_at_its_end_and_then_has_a_pause()
    {
        int left = Account.GetLastAdNum(AdType.Gold), total = Account.GetAdTotalNum();
        Ask(AdType.Gold);
        // The advert ends between 14 and 15.2 seconds. Until then neither the reward nor the day's
        // allowance may change.
        Game.Run(14);
        Assert.Equal((0, left, true), (rewards, Account.GetLastAdNum(AdType.Gold), IsShown));
        Game.Run(1.2);
        Assert.Equal((1, left - 1, total + 1, false), (rewards, Account.GetLastAdNum(AdType.Gold), Account.GetAdTotalNum(), IsShown));
        Assert.Equal(1, Account.GetDaily(AchieveEnum.E_WatchAD)!.own);

        Ask(AdType.Diamond);
        Assert.False(IsShown);
        // Other kinds of adverts wait too, until DayAdCD seconds have passed.
        PlatformTime.Set(PlatformTime.Now.AddSeconds(RemoteSetControl.Instance.DayAdCD));
        Ask(AdType.Diamond);
        Assert.True(IsShown);
    }

    [Fact]
    public void First_advert_of_a_day_has_no_wait()
    {
        // The first advert starts at 23:59:40 and ends before midnight, so a request at 23:59:56
        // is refused. Six seconds later the new day allows one at once, and after that the pause
        // holds again.
        PlatformTime.Set(PlatformTime.Now.Date.AddDays(1).AddSeconds(-20));
        Ask(AdType.Gold);
        Game.Run(16);
        Ask(AdType.Diamond);
        Assert.False(IsShown);
        Game.Run(6);
        Ask(AdType.Diamond);
        Game.Run(16);
        Assert.Equal(2, rewards);
        Ask(AdType.Diamond);
        Assert.False(IsShown);
    }

    [Fact]
    public void Advert_left_early_gives_and_costs_nothing()
    {
        int left = Account.GetLastAdNum(AdType.Gold);
        Ask(AdType.Gold);
        Game.Run(9);
        UIManager.Instance.GetUI<UIAdMaskView>("uiloading/uiadmask")!.Leave_Button.Clicked!();
        // Runs past the advert's usual end, to show that no reward comes late. The next request is
        // accepted without a pause.
        Game.Run(20);
        Assert.Equal((0, left, false), (rewards, Account.GetLastAdNum(AdType.Gold), IsShown));
        Ask(AdType.Gold);
        Assert.True(IsShown);
    }

    [Fact]
    public void Advert_closes_when_its_reward_fails()
    {
        Ask(AdType.Common, () => throw new InvalidOperationException("The bag has a hole."));
        Game.Run(16);
        // The failed reward must not leave the player behind the advert's mask.
        Assert.Equal((1, false), (rewards, IsShown));
    }

    [Fact]
    public void Hosted_time_can_be_bought_when_adverts_are_used_up()
    {
        // With nothing left, gold offers neither advert nor purchase, while hosted time asks
        // whether to pay with diamonds.
        Account.ResetLastAdNum(AdType.Gold, 0);
        Account.ResetLastAdNum(AdType.OfflineTreasure, 0);
        Account.AddMoney(ECoinType.Diamond, 1000);
        int minutes = Account.GetHostMinutes(ETrusteeshipType.Treasure);
        Ask(AdType.Gold);
        Assert.False(IsShown || CGameRoot.SystemIsOn(SystemEnum.ConfirmWin));
        Ask(AdType.OfflineTreasure);
        UIManager.Instance.GetUI<UIConfirmWinView>("uimessagetip/uiconfirmwin")!.OkBtn_Button.Clicked!();
        Assert.True(Account.GetHostMinutes(ETrusteeshipType.Treasure) > minutes);

        // A new day fills the allowance again.
        Account.NewDay();
        Ask(AdType.Gold);
        Assert.True(IsShown);
    }
}
