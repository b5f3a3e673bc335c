using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Qelmarch.Game;

/// <summary>Numbers, times and texts for pages.</summary>
[OpenToScripts]
public static partial class Utility
{
    /// <summary>Difference up to which two numbers count as equal. Scripts can change it.</summary>
    public static float Epsilon = .001f;

    public static bool equalZero(float a) => Math.Abs(a) <= Epsilon;
    [Promised] public static bool equal(float a, float b) => Math.Abs(b - a) < Epsilon;

    /// <summary>Cuts after one decimal, so that the player is never shown more than there is.</summary>
    [Promised] public static float Float1(float value) => MathF.Truncate(value * 10) / 10;
    public static float Float2(float value) => MathF.Truncate(value * 100) / 100;

    /// <summary>Rounds to some decimals. Halves go to the even digit.</summary>
    [Promised]
    public static float Floatn(float value, int digits)
    {
        float factor = MathF.Pow(10, digits);
        return MathF.Round(value * factor) / factor;
    }

    /// <summary>Time as "25:00:00". Hours aren't turned into days.</summary>
    public static string FormatTime(float seconds)
    {
        long whole = (long)Math.Max(seconds, 0);
        return $"{whole / 3600:00}:{whole / 60 % 60:00}:{whole % 60:00}";
    }

    [Promised] public static string FormatMinuteTime(int minutes) => FormatTimeSecond(minutes * 60L);

    /// <summary>Time without hours when there are none: "59:59".</summary>
    public static string FormatTimeSecond(long seconds) => seconds < 3600 ? $"{seconds / 60:00}:{seconds % 60:00}" : FormatTime(seconds);

    /// <summary>Time as "1天02小时03分", from the largest part that isn't 0.</summary>
    [Promised]
    public static string FormatTicks(long ticks)
    {
        var span = new TimeSpan(ticks);
        if (span.Days > 0) return $"{span.Days}天{span.Hours:00}小时{span.Minutes:00}分";
        if (span.Hours > 0) return $"{span.Hours:00}小时{span.Minutes:00}分";
        return span.Minutes > 0 ? $"{span.Minutes:00}分" : "";
    }

    /// <summary>Text of a column of a table. It ends before the first character with the number 0.</summary>
    internal static string PbBytes2String(ReadOnlySpan<byte> bytes)
    {
        int end = bytes.IndexOf((byte)0);
        return Encoding.UTF8.GetString(end < 0 ? bytes : bytes[..end]);
    }

    /// <summary>True when an hour of the day, from 0 to 23, has begun after `before`.</summary>
    public static bool IsnewHour(DateTime now, DateTime before, int hour)
    {
        DateTime next = before.Date.AddHours(hour);
        if (next <= before) next = next.AddDays(1);
        return next <= now;
    }

    [Promised] public static bool IsNewDay(DateTime now, DateTime before) => now.Date != before.Date;

    /// <summary>True when a week has begun after `before`. Weeks begin on `day`, which is 1 for Monday and 7 for Sunday.</summary>
    public static bool IsnewWeek(DateTime now, DateTime before, int day)
    {
        int daysOfWeek = ((int)now.DayOfWeek + 7 - day) % 7;
        return now.Date.AddDays(-daysOfWeek) > before;
    }

    /// <summary>Replaces {0}, {1} … by `args`. A text that needs more of them is returned as it is.</summary>
    public static string Fill(string text, params object[] args)
    {
        if (args.Length == 0) return text;
        try { return string.Format(text, args); }
        catch (FormatException) { return text; }
    }

    /// <summary>Adds wide blanks up to a length, at most 1000, so that columns of Chinese text stand below each other.</summary>
    public static string FormatstrLength(string text, int length) => text.PadRight(Math.Clamp(length, 0, 1000), '\u3000');

    /// <summary>True when `current` is lower than `other`: 1.2.9 is lower than 1.10. False when one of them can't be read.</summary>
    public static bool CheckVersionLower(string current, string other)
    {
        if (Parts(current) is not { } mine || Parts(other) is not { } theirs) return false;
        for (int i = 0; i < Math.Max(mine.Length, theirs.Length); i++)
        {
            int difference = mine.ElementAtOrDefault(i).CompareTo(theirs.ElementAtOrDefault(i));
            if (difference != 0) return difference < 0;
        }
        return false;

        static int[]? Parts(string version)
        {
            string[] texts = version.Replace(" ", "").Split('.');
            int[] parts = new int[texts.Length];
            for (int i = 0; i < parts.Length; i++)
                if (!int.TryParse(texts[i], NumberStyles.None, CultureInfo.InvariantCulture, out parts[i])) return null;
            return parts;
        }
    }

    /// <summary>True for a name of 1 to 14 Chinese characters, letters, digits or underscores.</summary>
    [Promised] public static bool InputValidityCheck(string name) => NamePattern().IsMatch(name);

    [GeneratedRegex(@"^[一-龥A-Za-z0-9_]{1,14}\z")]
    private static partial Regex NamePattern();
}
