/*
 * Checks the calendar, the sources of the time and the things that wait for it: daily counters,
 * map objects, medicines and timers. Most tests start a TestGame at a known date, write records
 * into its account, call Begin and then move time on with game.Run, whose second argument is the
 * length of a step. Others hand two dates to Calendar.TellPassed or a reply to TimeSource.
 * PlatformTime can also be moved by hand, through Set or by replacing its Computer delegate.
 */
using System.Text.RegularExpressions;

namespace Qelmarch.Game.Tests;

public class GameClockTests
{
    // 2030-05-06 is a Monday.
    [Theory]
    [InlineData("05-01 15:00:00", "05-02 10:00:00", "day 0-10 16-23")]
    [InlineData("05-01 15:20:00", "05-01 16:00:00", "16")]
    [InlineData("05-01 16:00:00", "05-01 16:00:00", "")]
    [InlineData("05-02 00:00:00", "05-02 00:30:00", "")]
    [InlineData("05-01 23:59:59", "05-02 00:00:00", "day 0")]
    [InlineData("05-02 08:00:00", "05-01 08:00:00", "")]                 // the clock was set back
    [InlineData("05-05 23:00:00", "05-06 01:00:00", "day 0-1 week")]
    [InlineData("05-06 08:00:00", "05-12 09:00:00", "day 0-23")]         // six days, but the same week
    [InlineData("05-01 08:00:00", "05-21 08:00:00", "day 0-23 week")]    // twenty days: one reset of each
    public void What_passed_is_told_once(string before, string now, string told)
    {
        using var game = new TestGame();
        List<string> heard = [];
        Notify.Event.Register(GameMsgID.E_OnlineNewDay, this, () => heard.Add("day"));
        Notify.Event.Register(GameMsgID.E_OnlineNewWeek, this, () => heard.Add("week"));
        Notify.Event.Register(GameMsgID.E_OnlineHour, this, args => heard.Add($"{((NotifyOnlineHour)args!).online}"));
        // An hour is told if it begins after the first date and not after the second: 15:20 to
        // 16:00 gives 16, while 16:00 to 16:00 gives nothing. The day comes first, then the hours
        // by number and not by time, then the week. So 15:00 to 10:00 of the next day gives "day",
        // 0 to 10 and 16 to 23.
        Calendar.TellPassed(DateTime.Parse("2030-" + before), DateTime.Parse("2030-" + now));
        // Writes out the ranges of the expected text before comparing: "0-3" becomes "0 1 2 3", as
        // Range takes a start and a count of 3 - 0 + 1.
        Assert.Equal(Regex.Replace(told, @"(\d+)-(\d+)", m => string.Join(' ', Enumerable.Range(int.Parse(m.Groups[1].Value), int.Parse(m.Groups[2].Value) - int.Parse(m.Groups[1].Value) + 1))), string.Join(' ', heard));
    }

    /// <summary>
    /// Kind 1 holds milliseconds and is read without an offset: 1893492000 seconds after 1970 are
    /// 10:00 on 2030-01-01 in UTC. Kind 3 is eight hours ahead, so 0 gives 08:00. Kinds 0 and 7
    /// choose no source, and neither does an address without a scheme; the expected time is then
    /// null.
    /// </summary>
    [Theory]
    [InlineData(1, "{'api':'a','v':'b','ret':'c','data':{'t':'1893492000999'}}", "2030-01-01 10:00:00")]
    [InlineData(2, "{'datetime':'2030-01-01 10:00:00'}", "2030-01-01 10:00:00")]
    [InlineData(3, "0", "1970-01-01 08:00:00")]
    [InlineData(0, "", null)]
    [InlineData(7, "", null)]
    [InlineData(3, "0", null, "time.example")]
    public void Services_answer_in_their_own_way(int kind, string reply, string? time, string address = "https://time.example")
    {
        // The settings are static and outlive the test, so the finally block loads them again even
        // when the assertion fails.
        RemoteSetControl.Instance.Apply(new() { ["UseServerTime"] = kind, ["TimeAddress"] = address });
        // The rows use single quotes to stay readable; they become double quotes here, as JSON
        // needs them.
        try { Assert.Equal(time, TimeSource.Chosen?.Read(reply.Replace('\'', '"')).ToString("yyyy-MM-dd HH:mm:ss")); }
        finally { RemoteSetControl.Load(""); }
    }

    [Fact]
    public void A_player_who_was_away_finds_the_new_day_and_goes_on_into_the_next()
    {
        using var game = new TestGame("2030-05-03 23:59:00");
        // The last visit lies two days back, so Begin has to clear the daily counters.
        game.Account.gameCfg.last_online_record = DateTime.Parse("2030-05-01 22:00:00").ToBinary();
        game.Account.accountCS.dead_count = game.Account.gameCfg.day_adclick_num = 5;
        game.Begin();
        Assert.Equal((0, 0), (game.Account.accountCS.dead_count, game.Account.gameCfg.day_adclick_num));

        game.Account.accountCS.dead_count = 2;
        // Ends at 23:59:59, one second before the counter may be cleared; the next two seconds
        // cross midnight.
        game.Run(59, .1);
        Assert.Equal(2, game.Account.accountCS.dead_count);
        game.Run(2, .1);
        Assert.Equal(0, game.Account.accountCS.dead_count);

        game.Account.accountCS.dead_count = 3;
        PlatformTime.Set(DateTime.Parse("2030-05-05 07:00:00"));   // a reading that jumps over midnight
        Assert.Equal(0, game.Account.accountCS.dead_count);

        game.Account.accountCS.dead_count = 4;
        PlatformTime.Set(DateTime.Parse("2030-05-04 23:59:59"));   // one that is behind: this midnight has been told
        game.Run(3, .1);
        Assert.Equal(4, game.Account.accountCS.dead_count);

        // From here the computer's clock stands at one moment, and the jump alone must bring the
        // new day.
        PlatformTime.Computer = () => DateTime.Parse("2030-05-06 08:00:00");   // the computer slept through a night
        game.Run(2, .1);
        Assert.Equal(0, game.Account.accountCS.dead_count);

        game.Account.accountCS.dead_count = 5;
        PlatformTime.Computer = () => DateTime.Parse("2030-01-01 00:00:00");
        PlatformTime.Set(DateTime.Parse("2030-03-31 23:59:59"));   // it was a month ahead
        // Crosses a midnight that lies before days already told. One day back, as above, is not
        // told again, but after more than a month back the reset must come.
        game.Run(3, .1);
        Assert.Equal(0, game.Account.accountCS.dead_count);
    }

    [Fact]
    public void Map_objects_return_by_seconds_or_with_the_next_day_or_never()
    {
        using var game = new TestGame("2030-05-01 23:00:00");
        long now = PlatformTime.Now.ToBinary();
        // Makes Begin find no time that passed since the last visit, so what returns later is due
        // to Run.
        game.Account.gameCfg.last_online_record = now;
        // Instance 1 waits 90 seconds. Instances 2 and 3 count in whole time: 24 returns at the
        // next midnight, one hour from the start, and 25 does not return in this test. Instance 4
        // died a year in the future, as after a clock that was set back, and must not wait for
        // that year.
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
        game.Run(3600, .5);
        Assert.Equal([4u, 1u, 2u], back);
        // Objects that returned have lost their record; the one still waiting keeps it.
        Assert.Equal(3u, Assert.Single(game.Account.mapSpawnCS.list).instance_id);
    }

    [Fact]
    public void Waits_are_read_where_they_are_kept_so_that_a_medicine_can_be_lengthened_while_it_works()
    {
        using var game = new TestGame();
        game.Account.gameCfg.last_online_record = PlatformTime.Now.ToBinary();
        var medicine = new MedicineOneCS { id = 7, last_die_time = PlatformTime.Now.ToBinary(), spawn_interval = 60 };
        game.Account.accountCS.medicine_lst.Add(medicine);
        game.Begin();
        // The record is changed after Begin: 60 + 60 = 120 seconds. After 100 seconds 20 are left,
        // where a wait copied at the start would have ended at 60.
        medicine.spawn_interval += 60;
        game.Account.SetPurgatoryRefresh();
        game.Run(100, .5);
        // 1700 seconds left after 100 means that the refresh was set to 1800.
        Assert.Equal(1700, GameTimeGlobal.Instance.GetPurgatoryLeftTime());
        Assert.Equal("00:00:20", GameTimeGlobal.Instance.GetMedicineLeftTimeStr(7));
        game.Run(21, .5);
        Assert.Empty(game.Account.accountCS.medicine_lst);
        Assert.Equal("", GameTimeGlobal.Instance.GetMedicineLeftTimeStr(7));
    }

    [Fact]
    public void Timers_may_change_each_other_and_end_with_their_owner()
    {
        using var game = new TestGame();
        game.Begin();
        List<string> heard = [];
        GameTime timers = GameTime.Instance;
        Component mover = new SceneObject("mover").Add(new Probe()), gone = new SceneObject("gone").Add(new Probe());
        // Due at the same moment as "first" but added earlier, and still not heard: timers that
        // are due together run from the newest to the oldest, so "first" clears this one in time.
        timers.AddTimer(1, false, _ => heard.Add("never"));
        timers.AddTimer(1, false, _ => heard.Add("never"), gone);
        timers.AddTimer(1, false, _ => { heard.Add("first"); timers.ClearTimers(); timers.AddTimer(5, true, done => heard.Add($"new {done}"), mover); });
        gone.Object.Destroy();
        game.Run(1.01);
        timers.AddTimer(9, true, done => heard.Add($"other {done}"));
        // Ends the timers of this owner and calls them with false, for "not finished". The timer
        // without an owner follows with the next call.
        timers.InterruptTimers(mover);
        timers.InterruptTimers();
        Assert.Equal(["first", "new False", "other False"], heard);
    }

    sealed class Probe : Component;
}
