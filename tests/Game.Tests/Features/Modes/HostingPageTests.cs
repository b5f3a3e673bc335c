/*
 * Follows a hosted treasure run on its page, from choosing the amount to taking the reward. The
 * clock is set forward instead of waiting, and Shown reduces the page to one string after each
 * step.
 */
using System.Text.RegularExpressions;
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Modes;

public sealed class HostingPageTests : AccountFixture
{
    [Fact]
    public void Hosted_runs_count_down_until_their_rewards_are_taken()
    {
        Game.Begin();
        Account.AddItemOne(AppHelper.TreasureMapOne, 1);
        CGameRoot.OverlapState(SystemEnum.Trusteeship);
        UITrusteeshipPageView page = UIManager.Instance.GetUI<UITrusteeshipPageView>("uiwelfare/uitrusteeshippage")!;
        page.Treasure.Object.AllBelow<UIHostedRunView>().First().Amount.AddBtn_Button.Clicked!();
        // One run takes five minutes. Before the start the time is written without leading zeros,
        // while a running countdown has two digits each.
        Assert.Equal("start 0时5分0秒", Shown());
        Assert.True(Account.StartHost(ETrusteeshipType.Treasure, 1, 0, 0));
        Assert.Equal("hurry 00时05分00秒", Shown());
        PlatformTime.Set(PlatformTime.Now.AddMinutes(5));
        Assert.Equal("take 00时00分00秒", Shown());

        page.TakeBtn.Clicked!();
        // Taking the reward opens the result window, which is closed before the page is read
        // again.
        BattleResultSys.Instance.Close();
        Assert.Equal("start 0时0分0秒", Shown());

        // Joins the names of all visible buttons, so two at once would spoil the comparison. The
        // pattern strips the markup tags from the time.
        string Shown()
        {
            Game.Run(.1);
            (Button Button, string Name)[] buttons = [(page.StartBtn, "start"), (page.RedueTimeBtn, "hurry"), (page.TakeBtn, "take")];
            string shown = string.Join(' ', buttons.Where(static entry => entry.Button.Object.Active).Select(static entry => entry.Name));
            return $"{shown} {Regex.Replace(page.TotalTime.Text, "<.*?>", "")}";
        }
    }
}
