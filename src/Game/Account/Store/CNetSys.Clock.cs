namespace Qelmarch.Game;

// Times of the account: first and last visit, minutes played, and waits. Records keep moments as DateTime.ToBinary.
public sealed partial class CNetSys
{
    /// <summary>True once the player has entered the game.</summary>
    public bool IsGameBegun { get; private set; }

    static long Now => PlatformTime.Now.ToBinary();

    /// <summary>Called when the player enters the game.</summary>
    public void GameBegin()
    {
        IsGameBegun = true;
        if (gameCfg.first_login_record == 0) gameCfg.first_login_record = Now;
        InitGameCfgTimes();
    }

    /// <summary>Notes that the account enters the game now.</summary>
    public void InitGameCfgTimes()
    {
        gameCfg.first_record = gameCfg.last_record = Now;
        gameCfg.is_entered = true;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    /// <summary>Keeps the time of the log-in in the preferences, for scripts.</summary>
    public static void GameloginOK(DateTime time) => AccountMag.LoginTimeCache = GameUtil.DateToText(time);

    /// <summary>Adds minutes to the time played.</summary>
    public void OnSetOnlineMinut(int minutes)
    {
        if (minutes <= 0 || !IsGameBegun) return;
        gameCfg.online_total += minutes;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    public int GetOnlineTotal() => gameCfg.online_total;

    /// <summary>Notes that the hours, days and weeks up to now have been handled.</summary>
    public void ResetOnline()
    {
        gameCfg.last_online_record = PlatformTime.Told.ToBinary();
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    /// <summary>Time up to which new hours, days and weeks were handled.</summary>
    public DateTime GetLastOnlineTime() => DateTime.FromBinary(gameCfg.last_online_record);
    /// <summary>When the account first entered the game.</summary>
    public DateTime GetFirstTime() => DateTime.FromBinary(gameCfg.first_login_record);
    [Promised] public DateTime GetDailyResetTime() => DateTime.FromBinary(dailyCS.reset_time);
    /// <summary>True when the account last entered the game after the moment.</summary>
    [Promised] public bool GameCheckRegisterTimeAfterX(long moment) => DateTime.FromBinary(gameCfg.first_record) > DateTime.FromBinary(moment);

    [Promised] public static string GetTime(long moment) => GameUtil.DateToText(DateTime.FromBinary(moment));
    [Promised] public static float GetTotalDayCount(long since) => (float)(PlatformTime.Now - DateTime.FromBinary(since)).TotalDays;
    [Promised] public static int GetDayCount(long since) => GameUtil.DaysBetween(PlatformTime.Now, DateTime.FromBinary(since));

    /// <summary>Lets the role walk and fight by itself for some seconds, which are added to those that are left.</summary>
    public void SetOfflineTime(uint seconds)
    {
        if (CheckOffline()) adCDTimeCS.exp_spawn_interval = adCDTimeCS.exp_spawn_interval.Plus(seconds);
        else
        {
            adCDTimeCS.exp_last_die_time = Now;
            adCDTimeCS.exp_spawn_interval = seconds;
        }
        LocalSave(SaveRequestId.E_AdCDTimeCs);
    }

    /// <summary>True while the role walks and fights by itself.</summary>
    public bool CheckOffline() => adCDTimeCS is { exp_last_die_time: not 0, exp_spawn_interval: not 0 } && GetLastOfflineTime() > TimeSpan.Zero;

    /// <summary>How long the role still walks and fights by itself; negative once that is over.</summary>
    public TimeSpan GetLastOfflineTime() =>
        DateTime.FromBinary(adCDTimeCS.exp_last_die_time) + TimeSpan.FromSeconds(adCDTimeCS.exp_spawn_interval) - PlatformTime.Now;

    /// <summary>Changes a moment as records keep it; 0 stands for none.</summary>
    delegate void MomentChange(ref long moment);

    /// <summary>Changes the start of everything that takes time: returning map objects, medicines, practice, hosted runs and other waits.</summary>
    void ChangeStarts(MomentChange change)
    {
        foreach (MapSpawnOneCS place in mapSpawnCS.list) change(ref place.last_die_time);
        foreach (EnrollRefreshOneCS draw in enrollRefreshCS.list) change(ref draw.last_die_time);
        foreach (MedicineOneCS medicine in accountCS.medicine_lst) change(ref medicine.last_die_time);
        foreach (PracticeOneCS practice in practiceCS.list) change(ref practice.beginTime);
        foreach (ETrusteeshipType kind in Enum.GetValues<ETrusteeshipType>()) change(ref BookingOf(kind).Start);
        change(ref purgatoryCs.oneCS.last_die_time);
        change(ref adCDTimeCS.day_last_die_time);
        change(ref adCDTimeCS.exp_last_die_time);
    }

    /// <summary>Moves all starts back with the clock, so that no wait gets longer.</summary>
    internal void SetBack(TimeSpan by)
    {
        ChangeStarts((ref moment) =>
        {
            if (moment > by.Ticks) moment -= by.Ticks;
        });
        LocalSave(SaveRequestId.E_All);
        GameTimeGlobal.Instance.ReadWaits();
    }

    /// <summary>Lets everything that starts in the future start now: the clock was ahead, and the wait would last until that day.</summary>
    void ForgetFuture()
    {
        ChangeStarts(static (ref moment) =>
        {
            if (IsAhead(moment)) moment = Now;
        });
        if (IsAhead(practiceCS.ads_begin)) practiceCS.ads_begin = practiceCS.ads_time = 0;
        if (IsAhead(gameCfg.seven_day_begin_time)) gameCfg.seven_day_begin_time = 0;
        // Only a date more than a day ahead is a mistake: otherwise, a clock that is set back over midnight would bring the gifts of the day again.
        if (DateOf(gameCfg.last_online_record) is not { } last || PlatformTime.IsMistaken(last)) gameCfg.last_online_record = Now;
        if (PlatformTime.IsMistaken(LastSignIn))
        {
            DateTime today = PlatformTime.Now;
            SetWeekSignData(accountCS.weeksignday, today.Year, today.Month, today.Day);
        }

        static bool IsAhead(long moment) => DateOf(moment) is not { } date || date > PlatformTime.Now;
    }

    /// <summary>Clears numbers that are no dates where pages show when something was done.</summary>
    void ForgetFalseDates()
    {
        ClearIfFalse(ref gameCfg.first_login_record);
        ClearIfFalse(ref accountCS.file_copy_time);
        ClearIfFalse(ref dailyCS.reset_time);
        ClearIfFalse(ref yearMonsterCS.last_time);
        ClearIfFalse(ref bossSpawnCS.week_last_record);
        foreach (BossSpawnDataCS boss in bossSpawnCS.list)
            foreach (BossRankCS week in boss.rank_list.Append(boss.bossRankCS)) ClearIfFalse(ref week.last_record);

        static void ClearIfFalse(ref long moment)
        {
            if (DateOf(moment) == null) moment = 0;
        }
    }

    /// <summary>The date that a record keeps as a number. Null for a number that is no date: a script may have written it.</summary>
    static DateTime? DateOf(long moment)
    {
        try { return DateTime.FromBinary(moment); }
        catch (ArgumentException) { return null; }
    }
}
