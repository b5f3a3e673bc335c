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
            if (hour == 0) Begin(GameMsgID.E_OnlineNewDay, GameTimeGlobal.Instance.NewDay);
            Notify.Event.Fire(GameMsgID.E_OnlineHour, new NotifyOnlineHour(hour));
        }
        if (IsNewWeek(before, now)) Begin(GameMsgID.E_OnlineNewWeek, GameTimeGlobal.NewWeek);
    }

    /// <summary>Pages that hear of it show what it has brought, so that comes first.</summary>
    static void Begin(GameMsgID news, Action bring)
    {
        try { bring(); }
        catch (Exception fault) { Log.Fault(fault, $"{news}"); }   // nobody is kept out of the game by it
        Notify.Event.Fire(news);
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
