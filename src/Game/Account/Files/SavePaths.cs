using System.Collections.Concurrent;
using System.Globalization;

namespace Qelmarch.Game.Account;

/// <summary>
/// Where each component lies below the player's folder. File names are the enciphered names of the classes. All but the main
/// key's depend on the entry key, which only the main key tells: so two accounts never take each other's files.
/// </summary>
static class SavePaths
{
    /// <summary>The account, and a copy of it for each player and day.</summary>
    public const string Data = "gameData", Backups = "backup";
    /// <summary>What was saved last and may not have got there yet, and room for it on a full disk.</summary>
    public const string Journal = ".gameDataJournal", Reserve = ".gameDataReserve";

    public const string DayFormat = "yyyy-MM-dd";

    /// <summary>Part of the file format: a main key named under another one isn't found.</summary>
    const string MainKeyName = "Gandulix";
    const string Ending = ".db";

    public static string Component(Type record, string entryKey) => $"{Data}/{Name(record, "", entryKey)}";
    public static string BackupCopy(string backup, Type record, string entryKey) => $"{backup}/{Name(record, "_Copy", entryKey)}";

    /// <summary>One folder a player and day. The id may come from another machine, and leads nowhere else.</summary>
    public static string Backup(string playerId, DateTime day) =>
        $"{Backups}/{string.Concat(playerId.Where(char.IsAsciiLetterOrDigit))}/{day.ToString(DayFormat, CultureInfo.InvariantCulture)}";

    /// <summary>Whether a path leads to a save or a copy of one: not elsewhere on the machine, and not to what a player keeps beside them.</summary>
    public static bool IsOwn(string file) =>
        file.Split('/') is [Data or Backups, .. var folders, var name]
        && folders.All(static folder => folder.All(static sign => char.IsAsciiLetterOrDigit(sign) || sign == '-'))
        && name.EndsWith(Ending, StringComparison.Ordinal) && name[..^Ending.Length].All(char.IsAsciiHexDigit);

    /// <summary>Files that couldn't be read. Nothing there is ever deleted or overwritten.</summary>
    public static string Aside(Type record, string digest) => $"damaged/{record.Name}-{digest}{Ending}";

    static readonly ConcurrentDictionary<(string Text, string Key), string> Names = [];

    static string Name(Type record, string ending, string entryKey)
    {
        string key = record == typeof(MainDBKeyCS) ? MainKeyName : entryKey;
        return Names.GetOrAdd((record.Name + ending, key), static name => Des.EncryptHex(name.Text, name.Key) + Ending);
    }
}
