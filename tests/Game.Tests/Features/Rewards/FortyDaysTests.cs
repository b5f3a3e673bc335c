using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Rewards;

public sealed class FortyDaysTests
{
    static readonly DateTime FirstDay = new(2030, 1, 18, 9, 0, 0);

    static CNetSys Account => CNetSys.Instance;

    /// <summary>Plays over the end of a month and a whole festival, with and without closing the game each evening.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Each_day_gives_its_gifts_once_and_puts_out_the_red_dots(bool closes)
    {
        var disk = new MemoryDisk();
        List<string> given = [];
        TestGame game = Start(disk, FirstDay);
        for (int day = 0; day < 40; day++)
        {
            if (day > 0) game = GoOn(game, disk, FirstDay.AddDays(day), closes);
            given.Add(PlayDay(game));
        }
        string[] festival = [.. given.Where(gifts => gifts.Contains("parcel"))];
        Assert.Equal((15, 7, 40), (festival.Length, given.Count(gifts => gifts.Contains("kite")), given.Count(gifts => gifts.Contains("bowl"))));
        Assert.All(given, gifts => Assert.Contains("goals", gifts));

        // A clock that is set back gives nothing again.
        game = GoOn(game, disk, FirstDay.AddDays(30), closes: true);
        Assert.Equal("", PlayDay(game));
        game.Dispose();
    }

    static TestGame Start(MemoryDisk disk, DateTime date)
    {
        TestGame game = new TestGame(date.ToString("s")).Load(disk);
        game.Begin();
        return game;
    }

    /// <summary>Goes on to another day, with or without closing the game.</summary>
    static TestGame GoOn(TestGame game, MemoryDisk disk, DateTime date, bool closes)
    {
        if (closes)
        {
            Device.TellQuitting();
            game.Dispose();
            return Start(disk, date);
        }
        PlatformTime.Set(date.Date);
        game.Run(.1);
        PlatformTime.Set(date);
        return game;
    }

    /// <summary>Reaches all goals of a day and takes all gifts, whose names it returns. A second try must give nothing.</summary>
    static string PlayDay(TestGame game)
    {
        game.Run(1);
        if (!Account.CheckDailyComplete(1))
            foreach (ResAchieveData goal in TableResMgr.All<ResAchieveData>()) Account.TriggerDaily(goal.type, (ulong)goal.data.need_num);
        game.Run(1);   // the main page redraws its dots once a second
        bool isPromised = IsAnyDotLit;
        string given = TakeAll();
        Assert.Equal(isPromised, given != "");
        Assert.Equal("", TakeAll());
        game.Run(1);
        Assert.False(IsAnyDotLit);
        return given;
    }

    /// <summary>True when the main page shows a red dot over the daily gifts.</summary>
    static bool IsAnyDotLit => UIManager.Instance.GetUI<UIMainGamePageView>("uimainpage/uimaingamepage") is { } page
        && (page.SignRedNodeImg.Active || page.DailyBtn.Get<UIRedFlag>()!.Red!.Active || page.Day7Btn.Get<UIRedFlag>()!.Red!.Active);

    static string TakeAll()
    {
        List<string> given = [];
        Note("bowl", Account.TakeWeekSign());
        Note("goals", TableResMgr.All<ResAchieveData>().Count(Account.TakeDailyGoal) > 0);
        Note("gifts", Enumerable.Range(0, CNetSys.DailyGifts).Count(Account.TakeDailyGift) == CNetSys.DailyGifts);
        Note("kite", TableResMgr.All<TabWeekSignData>().Any(day => day.tab_data.id > 20 && Account.TakeFirstDay(day)));
        Note("parcel", Account.CheckIsInActivity() && Account.activityGiftCS.items.Any(gift => Account.TakeActivityGift(gift.index)));
        return string.Join(' ', given);

        void Note(string gift, bool taken) { if (taken) given.Add(gift); }
    }
}
