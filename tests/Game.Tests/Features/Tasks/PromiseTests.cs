namespace Qelmarch.Game.Tests.Features.Tasks;

public sealed class PromiseTests
{
    [Fact]
    public void What_waits_today_is_named_before_what_tomorrow_brings()
    {
        using TestGame game = new TestGame().Load();
        game.Begin();
        game.Run(.1);
        CNetSys account = CNetSys.Instance;
        Assert.StartsWith("今", TaskSys.Promise.Words);
        Assert.True(account.TakeWeekSign());
        Assert.Equal((true, true), (TaskSys.Promise.Words.StartsWith('今'), Activity7DaySys.CheckRedpoint()));
        Assert.True(account.TakeFirstDay(TableResMgr.All<TabWeekSignData>().First(static day => day.tab_data is { id: > 20, day: 1 })));

        // Somebody new weighs more than any bowl; who has already come is only one of the gifts.
        const uint Friend = 20004;
        Assert.Equal(Friend, TaskSys.Promise.Thing);
        Assert.StartsWith("明", TaskSys.Promise.Words);
        account.AddHeros(Friend, 1);
        Assert.NotEqual(Friend, TaskSys.Promise.Thing);

        // Nor is a bowl what one saves for: that is the last whom one has beaten on the way.
        const uint Cloud = 20032, Vinegar = 20036;
        account.SetCurrentTask(TaskType.E_Main, 1038);
        Assert.Equal(Cloud, TaskSys.Promise.Thing);
        account.AddHeros(Cloud, 1);
        Assert.Equal(Vinegar, TaskSys.Promise.Thing);
    }
}
