using System.Collections.Concurrent;
using System.Globalization;

namespace Qelmarch.Game.Account;

/// <summary>
/// Paths of the save files. Their names are encrypted class names. All but the main key's depend on the entry key, so that accounts never share
/// files.
/// </summary>
static class SavePaths
{
    /// <summary>Folder of the account.</summary>
    public const string Data = "gameData";
    /// <summary>Folder of the backups.</summary>
    public const string Backups = "backup";
    /// <summary>Folder of saves whose files may not be written yet.</summary>
    public const string Journal = ".gameDataJournal";
    /// <summary>File that keeps room for the journal on a full disk.</summary>
    public const string Reserve = ".gameDataReserve";

    public const string DayFormat = "yyyy-MM-dd";

    /// <summary>Key that encrypts the file name of the main key. It is part of the file format.</summary>
    const string MainKeyName = "Gandulix";
    const string Ending = ".db";

    public static string Component(Type record, string entryKey) => $"{Data}/{Name(record, "", entryKey)}";
    public static string BackupCopy(string backup, Type record, string entryKey) => $"{backup}/{Name(record, "_Copy", entryKey)}";

    /// <summary>Folder of a player's backup for a day. Of the id only letters and digits count, so that it can't lead elsewhere.</summary>
    public static string Backup(string playerId, DateTime day) =>
        $"{Backups}/{string.Concat(playerId.Where(char.IsAsciiLetterOrDigit))}/{day.ToString(DayFormat, CultureInfo.InvariantCulture)}";

    /// <summary>True for the path of a save or a backup. Other files are never touched.</summary>
    public static bool IsOwn(string file) =>
        file.Split('/') is [Data or Backups, .. var folders, var name]
        && folders.All(static folder => folder.All(static sign => char.IsAsciiLetterOrDigit(sign) || sign == '-'))
        && name.EndsWith(Ending, StringComparison.Ordinal) && name[..^Ending.Length].All(char.IsAsciiHexDigit);

    /// <summary>Path for the bytes of a damaged file. Nothing there is ever deleted or overwritten.</summary>
    public static string Aside(Type record, string digest) => $"damaged/{record.Name}-{digest}{Ending}";

    static readonly ConcurrentDictionary<(string Text, string Key), string> Names = [];

    static string Name(Type record, string ending, string entryKey)
    {
        string key = record == typeof(MainDBKeyCS) ? MainKeyName : entryKey;
        return Names.GetOrAdd((record.Name + ending, key), static name => Des.EncryptHex(name.Text, name.Key) + Ending);
    }
}
