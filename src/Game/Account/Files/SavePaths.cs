using System.Collections.Concurrent;
using System.Globalization;

namespace Qelmarch.Game;

/// <summary>
/// Paths of the saves below the player's folder. File names are encrypted class names. All but that of the main key depend on the entry key, so that
/// two accounts never share files.
/// </summary>
static class SavePaths
{
    /// <summary>Folder of the account.</summary>
    public const string Data = "gameData";
    /// <summary>Folder of the backups: one folder for each player and day.</summary>
    public const string Backups = "backup";
    /// <summary>Report of the last fault that broke the game.</summary>
    public const string Report = $"{Backups}/log.db";
    /// <summary>Folder of the latest saves, which may not be written to their files yet.</summary>
    public const string Journal = ".gameDataJournal";
    /// <summary>A file that only keeps room for the journal on a full disk.</summary>
    public const string Reserve = ".gameDataReserve";

    public const string DayFormat = "yyyy-MM-dd";

    /// <summary>Key for the name of the main key's file. Part of the file format: with another one, old saves aren't found.</summary>
    const string MainKeyName = "Gandulix";
    const string Ending = ".db";

    public static string Component(Type record, string entryKey) => $"{Data}/{Name(record, "", entryKey)}";
    public static string BackupCopy(string backup, Type record, string entryKey) => $"{backup}/{Name(record, "_Copy", entryKey)}";

    /// <summary>
    /// Folder of a player's backup of a day. Only letters and digits of the id are used, as it may come from another computer and contain a path.
    /// </summary>
    public static string Backup(string playerId, DateTime day) =>
        $"{Backups}/{string.Concat(playerId.Where(char.IsAsciiLetterOrDigit))}/{day.ToString(DayFormat, CultureInfo.InvariantCulture)}";

    /// <summary>True when a path leads to a save or a backup, and not to other files that the player keeps there.</summary>
    public static bool IsOwn(string file) =>
        file.Split('/') is [Data or Backups, .. var folders, var name]
        && folders.All(static folder => folder.All(static sign => char.IsAsciiLetterOrDigit(sign) || sign == '-'))
        && name.EndsWith(Ending, StringComparison.Ordinal) && name[..^Ending.Length].All(char.IsAsciiHexDigit);

    /// <summary>File for damaged bytes. Nothing in its folder is ever deleted or overwritten.</summary>
    public static string Aside(Type record, string digest) => $"damaged/{record.Name}-{digest}{Ending}";

    static readonly ConcurrentDictionary<(string Text, string Key), string> Names = [];

    static string Name(Type record, string ending, string entryKey)
    {
        string key = record == typeof(MainDBKeyCS) ? MainKeyName : entryKey;
        return Names.GetOrAdd((record.Name + ending, key), static name => Des.EncryptHex(name.Text, name.Key) + Ending);
    }
}
