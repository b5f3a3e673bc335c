namespace Qelmarch.Game;

/// <summary>Tells which hours, days and weeks begin between two moments. A moment that has been told isn't told again.</summary>
static class Calendar
{
    /// <summary>
    /// However long the player was away, each hour is told once, in the order of the day, and at most one day and one week.
    /// </summary>
    public static void TellPassed(DateTime before, DateTime now)
    {
        for (int hour = 0; hour < 24; hour++)
        {
            if (!IsNewHour(before, now, hour)) continue;
            if (hour == 0)
            {
                // Pages that hear of it show what the day has brought, so it must be there.
                GameTimeGlobal.Instance.NewDay();
                Notify.Event.Fire(GameMsgID.E_OnlineNewDay);
            }
            Notify.Event.Fire(GameMsgID.E_OnlineHour, new NotifyOnlineHour(hour));
        }
        if (IsNewWeek(before, now)) Notify.Event.Fire(GameMsgID.E_OnlineNewWeek);
    }

    static bool IsNewHour(DateTime before, DateTime now, int hour)
    {
        DateTime next = before.Date.AddHours(hour);
        if (next <= before) next = next.AddDays(1);
        return next <= now;
    }

    static bool IsNewWeek(DateTime before, DateTime now)
    {
        int sinceMonday = ((int)now.DayOfWeek + 6) % 7;
        return now.Date.AddDays(-sinceMonday) > before;
    }
}
