namespace Qelmarch.Game.Account;

// Signing in: a day of each week, and the first seven days.
public sealed partial class CNetSys
{
    public int GetWeekSignDay() => accountCS.weeksignday;

    /// <summary>The date of the last sign-in.</summary>
    public (int Year, int Month, int Day) GetWeekSignDate() => (accountCS.weeksignday_year, accountCS.weeksignday_month, accountCS.weeksignday_day);

    public void SetWeekSignData(int signDay, int year, int month, int day)
    {
        (accountCS.weeksignday, accountCS.weeksignday_year, accountCS.weeksignday_month, accountCS.weeksignday_day) = (signDay, year, month, day);
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    public void SetWeekSignDay(int day)
    {
        accountCS.weeksignday = day;
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    /// <summary>The first day is 1; 0 before it has begun.</summary>
    public int GetActivity7DaysPassedDays() => gameCfg.seven_day_begin_time == 0 ? 0 : GetDayCount(gameCfg.seven_day_begin_time) + 1;

    public IReadOnlyList<int> GetActivity7Days() => gameCfg.days;
    public bool CheckActivity7DaysOne(int day) => gameCfg.days.Contains(day);

    public void SetActivity7Day(int day)
    {
        if (CheckActivity7DaysOne(day)) return;
        gameCfg.days.Add(day);
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    /// <summary>Only the first call counts.</summary>
    void SetBeginActivity7Day()
    {
        if (gameCfg.seven_day_begin_time == 0) gameCfg.seven_day_begin_time = PlatformTime.Now.Date.AddSeconds(1).ToBinary();
        LocalSave(SaveRequestId.E_GameCfgCS);
    }
}
