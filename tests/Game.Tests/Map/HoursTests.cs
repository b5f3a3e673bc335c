/*
 * Checks that figures on a map appear and leave at the right time: the year monster by hour and
 * festival, a stranger by the main story. Each test sets the account first, enters the region, and
 * then fires the notices by hand, so that no hours have to pass. HadPlant tells whether a figure
 * is there.
 */
namespace Qelmarch.Game.Tests.Map;

public sealed class HoursTests : IDisposable
{
    const uint SomeRegion = 111011;

    readonly MapFixture map = new();

    public void Dispose() => map.Dispose();

    [Fact]
    public void The_beast_comes_at_noon_of_the_festival_and_goes_with_it()
    {
        CNetSys account = MapFixture.Account;
        // Standing at the last main task unlocks the maps, so the region can be entered.
        account.SetCurrentTask(TaskType.E_Main, TableResMgr.All<ResTaskData>().Last(static task => task.type == TaskType.E_Main).tab_data.id, anew: true);
        (account.activitySwapCS.version, account.activitySwapCS.start_time, account.activitySwapCS.end_time) = (1, new DateTime(2030, 1, 1).ToBinary(),
            new DateTime(2030, 12, 31).ToBinary());
        MapFixture.Map.ChangeMap(SomeRegion, EMapLoadType.E_Dir);
        map.Arrive();
        MonsterYear2D beast = MapFixture.Things.Of<MonsterYear2D>().Single();
        Notify.Event.Fire(GameMsgID.E_OnlineHour, new NotifyOnlineHour(11));
        Assert.False(beast.HadPlant);
        Notify.Event.Fire(GameMsgID.E_OnlineHour, new NotifyOnlineHour(12));
        Assert.True(beast.HadPlant);
        // The dates still cover the whole year; version 0 alone ends the festival, and the notice
        // for 13 o'clock carries this to the map.
        account.activitySwapCS.version = 0;
        Notify.Event.Fire(GameMsgID.E_OnlineHour, new NotifyOnlineHour(13));
        Assert.False(beast.HadPlant);
        Assert.False(account.IsContainYearMonster(SomeRegion));
    }

    [Fact]
    public void People_come_and_go_with_the_story()
    {
        const uint Before = 1026, Met = 1027, After = 1028, Stranger = 31802;
        CNetSys account = MapFixture.Account;
        account.SetCurrentTask(TaskType.E_Main, Before, anew: true);
        MapFixture.Map.ChangeMap(SomeRegion, EMapLoadType.E_Dir);
        map.Arrive();
        // She is found even while she is away, so the same object can be watched through all three
        // tasks.
        Plant2D stranger = MapFixture.Things.GetPlantById(Stranger)!;
        Assert.False(stranger.HadPlant);
        account.SetCurrentTask(TaskType.E_Main, Met, anew: true);
        Notify.Event.Fire(GameMsgID.E_StoryGoesOn);
        Assert.True(stranger.HadPlant);
        account.SetCurrentTask(TaskType.E_Main, After, anew: true);
        Notify.Event.Fire(GameMsgID.E_StoryGoesOn);
        Assert.True(stranger.HadPlant);   // she takes her leave on foot
        // Eight seconds are enough for her way out, and until she has gone HadPlant stays true.
        map.Game.Run(8);
        Assert.False(stranger.HadPlant);
    }
}
