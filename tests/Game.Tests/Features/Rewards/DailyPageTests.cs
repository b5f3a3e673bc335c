using Qelmarch.Game.Tests.Ui;

namespace Qelmarch.Game.Tests;

public sealed class DailyPageTests
{
    [Fact]
    public void Whoever_taps_on_after_a_reward_stays_with_the_page_until_its_rows_have_settled()
    {
        using TestGame game = new TestGame("2030-05-05 20:00:00").Load();
        game.Begin();
        SystemSweepTests.Enrich(game.Account);
        SystemSweepTests.Home(game);
        game.Account.TriggerDaily(AchieveEnum.E_Killmonster, 40);
        SystemSweepTests.Open(game, SystemEnum.DailyTask);
        UIDailyPageView page = UIManager.Instance.GetUI<UIDailyPageView>("uirecharge/uidailypage")!;
        Assert.Equal((true, true), (TapFirst(), TapFirst()));
        Assert.Single(game.Account.dailyCS.complete);
        game.Run(1);
        Assert.False(TapFirst());

        bool TapFirst()
        {
            page.ScrollLooper.Object.AllBelow<Button>().First(static row => row.IsLive).Clicked!();
            game.Run(.3);
            return CGameRoot.SystemIsOn(SystemEnum.DailyTask);
        }
    }
}
