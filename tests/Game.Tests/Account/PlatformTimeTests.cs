/*
 * Checks how clock readings become new hours, days and weeks. Calendar.TellPassed is first tried
 * alone with two moments, then the replies of time services are read, and at last whole games run
 * while their clock moves on, jumps or is set back. Those games show a new day by what it resets,
 * such as the count of deaths.
 */
using System.Text.RegularExpressions;
using Qelmarch.Game.Tests.Features.Online;

namespace Qelmarch.Game.Tests.Account;

public class PlatformTimeTests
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
    public void Passed_hours_days_and_weeks_are_told_once(string before, string now, string told)
    {
        using var game = new TestGame();
        List<string> heard = [];
        // All three handlers write to one list, so the order of the events is checked as well as
        // their number.
        Notify.Event.Register(GameMsgID.E_OnlineNewDay, this, () => heard.Add("day"));
        Notify.Event.Register(GameMsgID.E_OnlineNewWeek, this, () => heard.Add("week"));
        Notify.Event.Register(GameMsgID.E_OnlineHour, this, args => heard.Add($"{((NotifyOnlineHour)args!).online}"));
        Calendar.TellPassed(In2030(before), In2030(now));
        // Ranges in the rows are written out first, so 16-23 becomes eight hours. From 15:00 to
        // 10:00 the next day, hours 0-10 come before yesterday's 16-23, and 15 is missing because
        // it had already begun.
        Assert.Equal(Regex.Replace(told, @"(\d+)-(\d+)", Hours), string.Join(' ', heard));

        static string Hours(Match range)
        {
            (int first, int last) = (int.Parse(range.Groups[1].Value), int.Parse(range.Groups[2].Value));
            return string.Join(' ', Enumerable.Range(first, last - first + 1));
        }
    }

    /// <summary>
    /// Kind 1 drops the 999 milliseconds, and kind 3 reads 0 as eight o'clock, eight hours ahead of
    /// UTC. The last row gets no source because its address lacks https.
    /// </summary>
    [Theory]
    [InlineData(1, "{'api':'a','v':'b','ret':'c','data':{'t':'1893492000999'}}", "2030-01-01 10:00:00Z")]
    [InlineData(2, "{'datetime':'2030-01-01 10:00:00'}", "2030-01-01 10:00:00")]
    [InlineData(3, "0", "1970-01-01 08:00:00")]
    [InlineData(4, "y=2030;m=1;d=2;w=3;h=10;n=5;s=6;", "2030-01-02 10:05:06")]
    [InlineData(0, "", null)]
    [InlineData(7, "", null)]
    [InlineData(3, "0", null, "time.example")]
    public void Time_services_are_read_in_their_formats(int kind, string reply, string? time, string address = "https://time.example")
    {
        using var settings = new OnlineFile($$"""{ "UseServerTime": {{kind}}, "TimeAddress": "{{address}}" }""");
        // Apostrophes stand for quotation marks to keep the rows readable. Where no source is
        // chosen, the reply isn't read and the result is null.
        Assert.Equal(time == null ? null : DateTime.Parse(time), TimeSource.Chosen?.Read(reply.Replace('\'', '"')));
    }

    [Fact]
    public void New_day_begins_when_an_absent_player_returns()
    {
        using var game = new TestGame("2030-05-03 23:59:00");
        // Must be set before Begin, which compares it with the clock. The absence spans two
        // midnights, though no midnight passes while the game runs.
        game.Account.gameCfg.last_online_record = In2030("05-01 22:00:00").ToBinary();
        game.Account.accountCS.dead_count = game.Account.gameCfg.day_adclick_num = 5;
        game.Begin();
        Assert.Equal((0, 0), (game.Account.accountCS.dead_count, game.Account.gameCfg.day_adclick_num));
    }

    [Fact]
    public void Each_midnight_counts_once_however_the_clock_is_set()
    {
        using var game = new TestGame("2030-05-03 23:59:00");
        game.Begin();
        // 59 seconds lead to 23:59:59, and the next 2 cross midnight.
        Assert.False(BringsDay(() => game.Run(59, .1)));
        Assert.True(BringsDay(() => game.Run(2, .1)));
        // A reading that jumps over midnight; then one that is behind, whose midnight has been told.
        Assert.True(BringsDay(() => PlatformTime.Set(In2030("05-05 07:00:00"))));
        Assert.False(BringsDay(() =>
        {
            // Runs over the midnight of the 5th again, which the jump above has already counted.
            PlatformTime.Set(In2030("05-04 23:59:59"));
            game.Run(3, .1);
        }));
        Assert.True(BringsDay(() =>
        {
            // Here the clock beneath the game changes without a call to Set, so the running game
            // has to notice the jump itself.
            PlatformTime.Computer = () => In2030("05-06 08:00:00");   // it slept through a night
            game.Run(2, .1);
        }));
        Assert.True(BringsDay(() =>
        {
            // After a setback of this size, counting starts afresh: the midnight to 1 April brings
            // a day although later dates have been told.
            PlatformTime.Computer = () => In2030("03-31 23:59:59");   // it was a month ahead, and is set right
            game.Run(3, .1);
        }));

        // Deaths are forgotten when a day begins.
        bool BringsDay(Action time)
        {
            // Set to 1 before every step, so a 0 afterwards can only come from a day that began
            // during it.
            game.Account.accountCS.dead_count = 1;
            time();
            return game.Account.accountCS.dead_count == 0;
        }
    }

    static DateTime In2030(string moment) => DateTime.Parse("2030-" + moment);
}
