using System.Globalization;
using System.Text.RegularExpressions;

namespace Qelmarch.Game;

/// <summary>Numbers, times and texts as the pages show them.</summary>
public static partial class Utility
{
    const float Epsilon = .001f;

    public static bool equalZero(float a) => Math.Abs(a) <= Epsilon;
    [Promised] public static bool equal(float a, float b) => Math.Abs(b - a) < Epsilon;

    /// <summary>Cut, not rounded: nobody is promised more than he gets.</summary>
    [Promised] public static float Float1(float value) => MathF.Truncate(value * 10) / 10;
    public static float Float2(float value) => MathF.Truncate(value * 100) / 100;

    /// <summary>Halves go to the even neighbour.</summary>
    [Promised] public static float Floatn(float value, int digits)
    {
        float factor = MathF.Pow(10, digits);
        return MathF.Round(value * factor) / factor;
    }

    /// <summary>Hours may pass a day: "25:00:00".</summary>
    public static string FormatTime(float seconds)
    {
        long whole = (long)Math.Max(seconds, 0);
        return $"{whole / 3600:00}:{whole / 60 % 60:00}:{whole % 60:00}";
    }

    [Promised] public static string FormatMinuteTime(int minutes) => FormatTimeSecond(minutes * 60L);

    /// <summary>Without the hours while there are none.</summary>
    public static string FormatTimeSecond(long seconds) => seconds < 3600 ? $"{seconds / 60:00}:{seconds % 60:00}" : FormatTime(seconds);

    /// <summary>"1天02小时03分", from the greatest part that isn't nothing.</summary>
    [Promised] public static string FormatTicks(long ticks)
    {
        var span = new TimeSpan(ticks);
        return (span.Days > 0 ? $"{span.Days}天" : "")
            + (span.Days > 0 || span.Hours > 0 ? $"{span.Hours:00}小时" : "")
            + (span.Days > 0 || span.Hours > 0 || span.Minutes > 0 ? $"{span.Minutes:00}分" : "");
    }

    /// <summary>Fills the places of a text. One with more places than there is to fill in is still better than none.</summary>
    public static string Fill(string text, params object[] args)
    {
        if (args.Length == 0) return text;
        try { return string.Format(text, args); }
        catch (FormatException) { return text; }
    }

    /// <summary>Fills up with wide blanks, so that columns of Chinese text stand below each other. Scripts may ask for any length.</summary>
    public static string FormatstrLength(string text, int length) => text.PadRight(Math.Min(length, 1000), '\u3000');

    /// <summary>1.2.9 is lower than 1.10. What can't be read, or is missing, isn't lower than anything.</summary>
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

    /// <summary>A name: 1 to 14 Chinese characters, letters, digits or underscores.</summary>
    [Promised] public static bool InputValidityCheck(string name) => NamePattern().IsMatch(name);

    [GeneratedRegex(@"^[一-龥A-Za-z0-9_]{1,14}\z")]
    private static partial Regex NamePattern();
}
