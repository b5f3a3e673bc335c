using System.Security.Cryptography;

namespace Qelmarch.Game;

public static partial class GameUtil
{
    /// <summary>Units for every four digits. The third and fourth stand one step lower than in a dictionary, as players are used to it.</summary>
    const string Units = "万亿京垓";

    const string KeyPieces = "abcdefghijklmnopqrstuvwxyz0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    const string FillerPieces = KeyPieces + ".,;:!?()[]{}<>+-*/=_#@&%" + "的一是不了在人有我他这个们中来上大为和地到以说时要就出会可也你对天水火土";

    /// <summary>Cuts numbers from `threshold` on to their unit, and with `decimals` to one decimal.</summary>
    public static string FormatBigNumber(ulong value, ulong threshold, bool decimals)
    {
        string digits = value.ToString();
        int unit = (digits.Length - 1) / 4;
        if (value < threshold || unit == 0) return digits;
        int head = digits.Length - 4 * unit;
        return unit == 1 && !decimals ? $"{digits[..head]}万" : $"{digits[..head]}.{digits[head]}{Units[unit - 1]}";
    }

    /// <summary>Short form for buttons and cells: from 100,000 on, or from 10,000 on for whole thousands.</summary>
    public static string ShortNumber(ulong value) => FormatBigNumber(value, value % 1000 == 0 ? 10_000u : 100_000u, value % 10_000 != 0);

    public static string FormatBigNumber(long value, long threshold) => FormatBigNumber((ulong)value, (ulong)threshold, true);

    /// <summary>Random name for a save file or backup code. Others mustn't guess it, so it doesn't come from `Chance`.</summary>
    public static string RandomKeyString(int count) => RandomNumberGenerator.GetString(KeyPieces, Math.Max(count, 0));

    /// <summary>Random text of 120 to 179 characters, which means nothing.</summary>
    public static string RandomFillerString() => RandomNumberGenerator.GetString(FillerPieces, RandomNumberGenerator.GetInt32(120, 180));
}
