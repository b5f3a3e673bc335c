using System.Security.Cryptography;

namespace Qelmarch.Game.Tables;

public static partial class GameUtil
{
    /// <summary>Units for every four digits. The larger two are one step off the dictionary's, as players know them.</summary>
    const string Units = "万亿京垓";

    const string KeyPieces = "abcdefghijklmnopqrstuvwxyz0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>A number in digits, or from the threshold on in its unit, with one decimal if wanted.</summary>
    public static string FormatBigNumber(ulong value, ulong threshold, bool decimals)
    {
        string digits = value.ToString();
        int unit = (digits.Length - 1) / 4;
        if (value < threshold || unit == 0) return digits;
        int head = digits.Length - 4 * unit;
        return unit == 1 && !decimals ? $"{digits[..head]}万" : $"{digits[..head]}.{digits[head]}{Units[unit - 1]}";
    }

    /// <summary>A number for buttons and cells. Those below 100,000 are only shortened if nothing is lost.</summary>
    public static string ShortNumber(ulong value) => FormatBigNumber(value, value % 1000 == 0 ? 10_000u : 100_000u, value % 10_000 != 0);

    public static string FormatBigNumber(long value, long threshold) => FormatBigNumber((ulong)value, (ulong)threshold, true);

    /// <summary>A random key for names of save files and backup codes. It isn't drawn by the game's own random numbers, so that it can't be guessed.</summary>
    public static string RandomKeyString(int count) => RandomNumberGenerator.GetString(KeyPieces, Math.Max(count, 0));
}
