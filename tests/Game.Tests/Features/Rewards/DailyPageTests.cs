/*
 * Checks the daily goals and their gifts: taking one goal's reward by a tap, the red dot, the last
 * gift's dependence on the account level, and the refusal while adverts are off. Most state is
 * written straight into the account's data, so that each rule is tested without playing up to it.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Rewards;

public sealed class DailyPageTests : AccountFixture
{
    [Fact]
    public void Tap_on_a_reached_goal_takes_only_its_reward()
    {
        // Two goals are reached, so a tap that took every open reward would leave two ids in the
        // list instead of one.
        ResAchieveData[] goals = [.. TableResMgr.All<ResAchieveData>().Take(2)];
        foreach (ResAchieveData goal in goals) Account.TriggerDaily(goal.type, (ulong)goal.data.need_num);
        CGameRoot.OverlapState(SystemEnum.DailyTask);
        UIDailyPageView page = UIManager.Instance.GetUI<UIDailyPageView>("uirecharge/uidailypage")!;
        page.ScrollLooper.Object.AllBelow<TaskDailyCellView>().First(static row => row.RowOn.Active).Get<Button>()!.Clicked!();
        Assert.Equal([goals[0].data.id], Account.dailyCS.complete);
    }

    /// <summary>
    /// Only goals worth 5 points are used: two give 10 and leave the dot dark, three give 15 and
    /// light it.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]   // fifteen points
    public void Red_dot_waits_for_the_points_of_a_gift(int goals, bool isLit)
    {
        IEnumerable<ResAchieveData> small = TableResMgr.All<ResAchieveData>().Where(static goal => goal.data.ap == 5);
        Account.dailyCS.complete = [.. small.Take(goals).Select(static goal => goal.data.id)];
        Assert.Equal(isLit, UIDailySys.Instance.HasRedDot);
    }

    /// <summary>
    /// The two rows stand on either side of the border: 74 is the last level for one key, 75 the
    /// first for the other.
    /// </summary>
    [Theory]
    [InlineData(74, AppHelper.SecretMapTicket2)]
    [InlineData(75, AppHelper.SecretMapTicket)]
    public void Last_gift_is_a_key_for_the_level_of_the_account(uint level, uint key)
    {
        Account.accountCS.level = level;
        Assert.Equal(key, Account.GetDailyGift(CNetSys.DailyGifts - 1).TableId);
    }

    [Fact]
    public void Gifts_are_refused_while_adverts_are_off()
    {
        Account.dailyCS.complete = [.. TableResMgr.All<ResAchieveData>().Select(static goal => goal.data.id)];
        RemoteSetControl.Instance.CloseAd = true;
        Assert.False(Account.TakeDailyGift(0));
        Assert.Equal(GameUtil.GetText(RefusalTexts.AdvertsAreOff), Told());
        RemoteSetControl.Instance.CloseAd = false;
        Assert.True(Account.TakeDailyGift(0));
        // Only the second try is noted, so the refused one left no trace that would block the
        // gift.
        Assert.Equal([0u], Account.dailyCS.take_rewards);
    }
}
