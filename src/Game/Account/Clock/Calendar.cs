namespace Qelmarch.Game;

/// <summary>Tells which hours, days and weeks have begun between two moments. None is told twice.</summary>
static class Calendar
{
    const int Monday = 1;

    /// <summary>Tells each hour of the day at most once, and at most one day and one week, however long the player was away.</summary>
    public static void TellPassed(DateTime before, DateTime now)
    {
        for (int hour = 0; hour < 24; hour++)
        {
            if (!Utility.IsnewHour(now, before, hour)) continue;
            DebugX.Log($"<color=yellow>整点={hour}</color>");
            if (hour == 0) Begin(GameMsgID.E_OnlineNewDay, GameTimeGlobal.Instance.NewDay);
            Notify.Event.Fire(GameMsgID.E_OnlineHour, new NotifyOnlineHour(hour));
        }
        if (Utility.IsnewWeek(now, before, Monday)) Begin(GameMsgID.E_OnlineNewWeek, GameTimeGlobal.NewWeek);
    }

    /// <summary>Does what a new day or week brings, and then tells the pages that show it.</summary>
    static void Begin(GameMsgID news, Action bring)
    {
        try { bring(); }
        catch (Exception fault) { Log.Fault(fault, $"{news}"); }   // a fault here mustn't keep the player out of the game
        Notify.Event.Fire(news);
    }
}
