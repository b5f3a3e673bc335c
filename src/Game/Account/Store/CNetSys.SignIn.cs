namespace Qelmarch.Game;

// Signing in: a gift for each day of a round, and gifts for the first seven days of an account.
public sealed partial class CNetSys
{
    /// <summary>First days of an account that have a gift.</summary>
    const int FirstDays = 7;
    /// <summary>Days after which these gifts can't be taken any more.</summary>
    const int FirstGiftDays = 90;
    /// <summary>Last row of the table that belongs to the round.</summary>
    const uint LastWeekRow = 10;

    [Promised] public int GetWeekSignDay() => accountCS.weeksignday;

    /// <summary>The date of the last sign-in.</summary>
    public (int Year, int Month, int Day) GetWeekSignDate() => (accountCS.weeksignday_year, accountCS.weeksignday_month, accountCS.weeksignday_day);

    /// <summary>Sets the signed days of the round, and the date of the last sign-in.</summary>
    public void SetWeekSignData(int signDay, int year, int month, int day)
    {
        accountCS.weeksignday = signDay;
        accountCS.weeksignday_year = year;
        accountCS.weeksignday_month = month;
        accountCS.weeksignday_day = day;
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    [Promised]
    public void SetWeekSignDay(int day)
    {
        accountCS.weeksignday = day;
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    public static TabWeekSignData[] WeekSignDays => [.. TableResMgr.All<TabWeekSignData>().Where(static day => day.tab_data.id <= LastWeekRow)];

    /// <summary>True when the player hasn't signed in today. A clock that was set back makes no new day.</summary>
    public bool IsWeekSignPending => PlatformTime.Now.Date > LastSignIn;

    /// <summary>Date of the last sign-in, or the year 1 without one.</summary>
    DateTime LastSignIn
    {
        get
        {
            (int year, int month, int day) = GetWeekSignDate();
            bool isDate = year is > 0 and < 9999 && month is >= 1 and <= 12 && day is >= 1 and <= 31;
            return isDate ? new DateTime(year, month, 1).AddDays(day - 1) : default;   // a script may have written numbers that are no date
        }
    }

    /// <summary>Days of the current round that were signed. They needn't follow each other.</summary>
    public int SignedDays => accountCS.weeksignday == WeekSignDays.Length && IsWeekSignPending ? 0 : Math.Max(0, accountCS.weeksignday);

    /// <summary>Gives the gift for the next day of the round, once a day.</summary>
    public bool TakeWeekSign()
    {
        if (!IsWeekSignPending || WeekSignDays.ElementAtOrDefault(SignedDays) is not { } day) return false;
        Reward gift = day.tab_data.reward[0];
        DateTime today = PlatformTime.Now;
        SetWeekSignData(SignedDays + 1, today.Year, today.Month, today.Day);
        Give(gift.id, gift.count, ItemLogIds.SignedIn);
        NotifyNet.Event.Fire(CNetMsgID.E_WelfareUpdate);
        return true;
    }

    /// <summary>Day of the account, from 1 on; 0 before it has started. The next one starts at midnight.</summary>
    public int GetActivity7DaysPassedDays() =>
        gameCfg.seven_day_begin_time == 0 ? 0 : (PlatformTime.Now.Date - DateTime.FromBinary(gameCfg.seven_day_begin_time).Date).Days + 1;

    /// <summary>True when the gift of a first day was taken.</summary>
    public bool CheckActivity7DaysOne(int day) => gameCfg.days.Contains(day);

    /// <summary>True when gifts of the first days can still be taken.</summary>
    public bool IsFirstWeekOpen => gameCfg.days.Count < FirstDays && GetActivity7DaysPassedDays() is >= 1 and <= FirstGiftDays;

    /// <summary>Gives the gifts of a first day, once. Missed days can be taken later.</summary>
    public bool TakeFirstDay(TabWeekSignData row)
    {
        int day = (int)row.tab_data.day;
        if (CheckActivity7DaysOne(day) || day > GetActivity7DaysPassedDays()) return false;
        SetActivity7Day(day);
        NotifyNet.Event.Fire(CNetMsgID.E_UpdateAchieve);
        Give([.. row.tab_data.reward.Select(item => new RewardEntry(item))], ItemLogIds.SignedFirstDay);
        return true;
    }

    /// <summary>Notes that the gift of a first day was taken.</summary>
    public void SetActivity7Day(int day)
    {
        if (CheckActivity7DaysOne(day)) return;
        gameCfg.days.Add(day);
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    /// <summary>
    /// Starts the first seven days, once. They start again when their time passed without any gift, or by a wrong clock: otherwise, a clock that was
    /// years behind would lock the player out of the gifts.
    /// </summary>
    void SetBeginActivity7Day()
    {
        bool hasPassed = GetActivity7DaysPassedDays() > FirstGiftDays;
        if (gameCfg.seven_day_begin_time == 0 || hasPassed && (gameCfg.days.Count == 0 || WasClockBehind))
            gameCfg.seven_day_begin_time = PlatformTime.Now.Date.AddSeconds(1).ToBinary();
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    /// <summary>True when the first seven days have started before the first visit, or when this visit seems to last for months.</summary>
    bool WasClockBehind => DateTime.FromBinary(gameCfg.seven_day_begin_time) < GetFirstTime().Date && GetFirstTime() <= PlatformTime.Now
        || IsGameBegun && GetDayCount(gameCfg.first_record) > FirstGiftDays;
}
