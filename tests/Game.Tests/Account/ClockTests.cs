/*
 * Tests what happens to waits and daily resets when time passes or the device's clock is wrong.
 * Each test builds its own TestGame at a chosen moment and moves PlatformTime by hand. Several
 * visits of one player are played by passing the same MemoryDisk to a new game in each pass of a
 * loop. TellQuitting ends a visit, and the next pass starts from what is on the disk.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class ClockTests
{
    [Fact]
    public void Time_in_which_the_role_plays_by_itself_adds_up()
    {
        using var game = new TestGame("2030-05-01 08:00:00").Load();
        CNetSys account = game.Account;
        Assert.False(account.CheckOffline());
        account.SetOfflineTime(600);
        PlatformTime.Set(new DateTime(2030, 5, 1, 8, 9, 59));
        // One second of the first 600 is left at 8:09:59, so adding 600 more gives 601.
        account.SetOfflineTime(600);
        Assert.Equal((true, TimeSpan.FromSeconds(601)), (account.CheckOffline(), account.GetLastOfflineTime()));
        // Exactly the end, as 8:09:59 and 601 seconds make 8:20:00. The end itself no longer
        // counts, and the next 60 seconds start from now.
        PlatformTime.Set(new DateTime(2030, 5, 1, 8, 20, 0));
        Assert.False(account.CheckOffline());
        account.SetOfflineTime(60);
        Assert.Equal(TimeSpan.FromSeconds(60), account.GetLastOfflineTime());
    }

    [Fact]
    public void Dice_winnings_are_reset_each_day()
    {
        using var game = new TestGame().Load();
        game.Begin();
        game.Account.AddGamMoney(100_000_000);
        // Exactly 100 million is still allowed; one more goes over the limit.
        Assert.False(game.Account.GetGamMoney());
        game.Account.AddGamMoney(1);
        Assert.True(game.Account.GetGamMoney());
        PlatformTime.Set(PlatformTime.Now.AddDays(1));
        Assert.False(game.Account.GetGamMoney());
    }

    [Fact]
    public void Waits_that_start_in_the_future_start_now()
    {
        var disk = new MemoryDisk();
        // The first visit has a clock ten years ahead and starts every kind of wait. At the second
        // the waits lie in the future and are moved to the present, so that a day later they have
        // run out.
        foreach (string day in new[] { "2040-05-01", "2030-05-01", "2030-05-02" })
        {
            using var game = new TestGame($"{day} 08:00:00").Load(disk);
            CNetSys account = game.Account;
            game.Begin();
            if (day.StartsWith("2040"))
            {
                account.AddItemOne(AppHelper.TreasureMapOne, 1);
                Assert.True(account.StartHost(ETrusteeshipType.Treasure, 1, 0, 0));
                Assert.NotEmpty(account.Draw(ECoinType.Gold, 1));
                account.SetPlantSpawn(111001, 1, 5, PlantKind.Box);
                account.mapSpawnCS.list[0].last_die_time = long.MaxValue;   // no date at all
                account.AddAccountMedicineNew(CNetSys.WeakDebuffId, 600);
                account.SetOfflineTime(600);
            }
            game.Run(1);
            if (day == "2030-05-02")
            {
                Assert.True(account.CanTakeHost(ETrusteeshipType.Treasure) && CNetSys.IsFreeDraw(ECoinType.Gold) && account.IsCanSpawn(111001, 5));
                // The first week, too, was moved to 1 May, which makes 2 May its second day.
                Assert.Equal((0, false, 2), (account.GetAccountMedicine().Count, account.CheckOffline(), account.GetActivity7DaysPassedDays()));
            }
            Device.TellQuitting();
        }
    }

    [Fact]
    public void Waits_stay_as_long_when_the_clock_is_set_back()
    {
        using var game = new TestGame("2030-05-01 09:00:00").Load();
        CNetSys account = game.Account;
        game.Begin();
        account.AddHeroOne(20001);
        Assert.True(account.StartPractice(0, 20001, hours: 3, withPill: false) && account.StartHost(ETrusteeshipType.EndlessTower, 1));
        account.AddAccountMedicineNew(CNetSys.WeakDebuffId, 1200);
        PlatformTime.Set(new(2030, 5, 1, 9, 15, 0));
        // The 15 minutes up to 9:15 have passed and must stay so. Jumping back to 7:00 may neither
        // return them nor add the two hours to the waits.
        PlatformTime.Set(new(2030, 5, 1, 7, 0, 0));
        PracticeOneCS seat = account.GetPracticeSlot(0)!;
        // Three hours are 180 minutes; less 15, 165 are left.
        Assert.Equal((15, TimeSpan.FromMinutes(165)), (account.GetPracticeGain(seat).Minutes, CNetSys.GetPracticeLeft(seat)));
        Assert.Equal(300, account.GetHostSecondsLeft(ETrusteeshipType.EndlessTower));
        // 1200 seconds less the 900 that have passed.
        Assert.Equal(300, GameTimeGlobal.Instance.GetMedicineLeftTime(CNetSys.WeakDebuffId));
    }

    [Fact]
    public void Day_starts_only_once_when_the_clock_is_set_back_over_midnight()
    {
        var disk = new MemoryDisk();
        // Each visit runs over midnight. The second starts at 23:59:50 on the day the first has
        // already left, so its midnight must not bring another new day; the third is truly a day
        // later.
        foreach ((string moment, bool isNew) in new[] { ("05-01 23:59:58", true), ("05-01 23:59:50", false), ("05-02 23:59:58", true) })
        {
            using var game = new TestGame($"2030-{moment}").Load(disk);
            game.Begin();
            // Leaves a count for the new day to clear, so a missing record afterwards shows that
            // the reset took place.
            game.Account.TriggerDaily(AchieveEnum.E_UseCoin, 1);
            game.Run(15, .1);
            Assert.Equal((isNew, isNew), (game.Account.GetDaily(AchieveEnum.E_UseCoin) == null, game.Account.TakeWeekSign()));
            Device.TellQuitting();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void First_week_starts_again_when_the_clock_was_years_behind(bool hasTakenGift)
    {
        using var game = new TestGame("2020-01-01 00:05:00").Load();
        game.Begin();
        if (hasTakenGift) Assert.True(game.Account.TakeFirstDay(TableResMgr.GetRecordById<TabWeekSignData>(21u)!));
        // The clock jumps ten years while the game runs. The week must start again at day 1
        // instead of being long over, whether or not a gift was taken.
        PlatformTime.Set(new(2030, 5, 1, 12, 0, 0));
        game.Run(1);
        Assert.Equal((true, 1), (game.Account.IsFirstWeekOpen, game.Account.GetActivity7DaysPassedDays()));
    }

    [Fact]
    public void First_week_goes_on_after_a_visit_with_a_clock_that_was_years_behind()
    {
        var disk = new MemoryDisk();
        foreach (string day in new[] { "2030-05-01", "2020-01-01", "2030-05-03" })
        {
            using var game = new TestGame($"{day} 08:00:00").Load(disk);
            game.Begin();
            game.Account.TakeFirstDay(TableResMgr.GetRecordById<TabWeekSignData>(21u)!);
            // Expected at all three visits: neither the one in 2020 nor the return to 2030 may
            // close the week.
            Assert.Equal((true, 1), (game.Account.IsFirstWeekOpen, game.Account.GetActivity7DaysPassedDays()));
            Device.TellQuitting();
        }
    }

    [Fact]
    public void Next_day_starts_after_a_clock_that_was_ahead_was_corrected()
    {
        var disk = new MemoryDisk();
        foreach (string moment in new[] { "05-30 08:00", "05-02 08:00" })
        {
            using var game = new TestGame($"2030-{moment}:00").Load(disk);
            game.Begin();
            // On 2 May this finds the count made under the corrected date of 1 May cleared. If 30
            // May were still kept as the latest day, 2 May would not count as a new one.
            Assert.Null(game.Account.GetDaily(AchieveEnum.E_UseCoin));
            PlatformTime.Set(new(2030, 5, 1, 8, 10, 0));
            game.Account.TriggerDaily(AchieveEnum.E_UseCoin, 1);
            game.Run(.1);
            Device.TellQuitting();
        }
    }

    [Fact]
    public void First_and_latest_visit_are_saved()
    {
        var disk = new MemoryDisk();
        foreach (int day in new[] { 1, 4 })
        {
            using var game = new TestGame($"2030-05-0{day} 08:00:00").Load(disk);
            Assert.Equal(day == 1, game.Account.IsNewAccount);
            game.Begin();
            game.Run(1);
            Assert.Equal(new DateTime(2030, 5, 1, 8, 0, 0), game.Account.GetFirstTime());
            // first_login_record keeps the first visit, so the count is 0 and then 3.
            // first_record, despite its name, holds the latest visit: day 1 and then day 4.
            Assert.Equal(day - 1, CNetSys.GetDayCount(game.Account.gameCfg.first_login_record));
            Assert.Equal(day, DateTime.FromBinary(game.Account.gameCfg.first_record).Day);
            Device.TellQuitting();
        }
    }
}
