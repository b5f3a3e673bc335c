namespace Qelmarch.Game;

/// <summary>A length of time as pages show it.</summary>
[OpenToScripts]
public readonly record struct TimeParts(int days, int hours, int minutes, int seconds);

public static partial class GameUtil
{
    public static int DaysBetween(DateTime a, DateTime b) => (a - b).Days;

    public static double DateToUnixSeconds(DateTime date) => (date - DateTime.UnixEpoch).TotalSeconds;

    public static DateTime UnixSecondsToDate(double seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    /// <summary>Seconds from `now` until `offset` seconds after a stored moment. Below 0 when that has passed.</summary>
    public static double SecondsUntil(DateTime now, long stored, uint offset) => (DateTime.FromBinary(stored).AddSeconds(offset) - now).TotalSeconds;

    [Promised] public static bool IsTimeUp(DateTime now, long stored, uint offset) => SecondsUntil(now, stored, offset) <= 0;

    public static bool IsTimeBetween(DateTime time, DateTime start, DateTime end) => start < time && time < end;

    /// <summary>The date as a number, like 20300501.</summary>
    public static int DateToNumber(DateTime date) => date.Year * 10000 + date.Month * 100 + date.Day;

    public static string DateToText(DateTime date) => date.ToString("yyyy-MM-dd HH:mm:ss");

    /// <summary>Hours aren't turned into days, but go on from 24.</summary>
    public static TimeParts SecondsToTimeParts(int seconds) => new(0, seconds / 3600, seconds % 3600 / 60, seconds % 60);

    public static TimeParts MinutesToTimeParts(int minutes, bool withDays) =>
        withDays ? new(minutes / 1440, minutes % 1440 / 60, minutes % 60, 0) : SecondsToTimeParts(minutes * 60);
}
