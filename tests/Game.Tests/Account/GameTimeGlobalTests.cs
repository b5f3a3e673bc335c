/*
 * Checks what GameTimeGlobal does as time passes: map objects that come back and medicine that
 * runs out. Both tests put their entries and the last online time into the account before Begin,
 * and then let the TestGame run for a number of seconds around the expected moment.
 */
namespace Qelmarch.Game.Tests.Account;

public class GameTimeGlobalTests
{
    [Fact]
    public void Map_objects_return_after_seconds_or_the_next_day_or_never()
    {
        // An hour before midnight, so that the last run crosses into the next day.
        using var game = new TestGame("2030-05-01 23:00:00");
        long now = PlatformTime.Now.ToBinary();
        game.Account.gameCfg.last_online_record = now;
        // With is_whole_time, 24 means the next day and 25 never. The last object died a year in
        // the future, as after a clock was set back, and must not wait for that year.
        game.Account.mapSpawnCS.list.AddRange(
        [
            new() { map_id = 1, instance_id = 1, last_die_time = now, spawn_interval = 90 },
            new() { map_id = 1, instance_id = 2, last_die_time = now, spawn_interval = 24, is_whole_time = true },
            new() { map_id = 1, instance_id = 3, last_die_time = now, spawn_interval = 25, is_whole_time = true },
            new() { map_id = 1, instance_id = 4, last_die_time = PlatformTime.Now.AddYears(1).ToBinary(), spawn_interval = 90 },
        ]);
        game.Begin();
        List<uint> back = [];
        Notify.Event.Register(GameMsgID.E_Spawn, this, args => back.Add(((NotifyMapSpawn)args!).instanceId));

        game.Run(89, .5);
        Assert.Empty(back);
        game.Run(2, .5);
        Assert.Equal([4u, 1u], back);
        // In total 3691 seconds have passed, so it is 00:01:31. Object 2 returns with the new day,
        // long before 24 hours are over.
        game.Run(3600, .5);
        Assert.Equal([4u, 1u, 2u], back);
        Assert.Equal(3u, Assert.Single(game.Account.mapSpawnCS.list).instance_id);
    }

    [Fact]
    public void Medicine_can_be_prolonged_while_it_works()
    {
        using var game = new TestGame();
        game.Account.gameCfg.last_online_record = PlatformTime.Now.ToBinary();
        var medicine = new MedicineOneCS { id = 7, last_die_time = PlatformTime.Now.ToBinary(), spawn_interval = 60 };
        game.Account.accountCS.medicine_lst.AddRange([new() { id = 7 }, medicine]);   // a script has started it twice
        game.Begin();
        // Raises the running time from 60 to 120 seconds. After 100 seconds 20 are left, and after
        // 121 both entries must be gone.
        medicine.spawn_interval += 60;
        game.Account.SetPurgatoryRefresh();
        game.Run(100, .5);
        // 1800 seconds less the 100 that have passed.
        Assert.Equal(1700, GameTimeGlobal.Instance.GetPurgatoryLeftTime());
        Assert.Equal("00:00:20", GameTimeGlobal.Instance.GetMedicineLeftTimeStr(7));
        game.Run(21, .5);
        Assert.Empty(game.Account.accountCS.medicine_lst);
        Assert.Equal("", GameTimeGlobal.Instance.GetMedicineLeftTimeStr(7));
    }
}
