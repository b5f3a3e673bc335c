using System.Globalization;
using System.Text;

namespace Qelmarch.Game;

/// <summary>A copy of the whole account as it was at the end of a day.</summary>
public sealed record Backup(string playerId, DateTime day, string folder)
{
    /// <summary>
    /// Prefix of the player's id for accounts that were replaced by another one, so that no later backup overwrites them. Each later one of the same
    /// day has it once more.
    /// </summary>
    public const string Old = "old";

    /// <summary>Place of the last <see cref="Old"/> in the id. The latest replaced account of a day has the highest; -1 when none has replaced it.</summary>
    public int OldPlace => playerId.LastIndexOf(Old, StringComparison.Ordinal);
    /// <summary>True when another account has replaced this one.</summary>
    public bool GaveWay => OldPlace >= 0;
}

sealed partial class SaveFiles
{
    /// <summary>The present time, once it is known.</summary>
    public Func<DateTime> Now { get; init; } = static () => DateTime.MaxValue;

    /// <summary>Backups of all players in this folder, newest first. Days in the future come last: they were saved while the clock was wrong.</summary>
    public IReadOnlyList<Backup> Backups()
    {
        Backup[] found = [];
        TryOnDisk(() =>
        {
            found = FindBackups();
            return true;
        });
        return [.. found.OrderBy(backup => backup.day > Now()).ThenByDescending(static backup => backup.day)
            .ThenBy(static backup => backup.GaveWay).ThenByDescending(static backup => backup.OldPlace)];
    }

    Backup[] FindBackups() => [.. journal.List(SavePaths.Backups).Where(SavePaths.IsOwn)
        .Select(static file => file[..file.LastIndexOf('/')]).Distinct().Select(Parse).OfType<Backup>()];

    /// <summary>True when there are no saves in the folder.</summary>
    public bool IsEmpty => TryOnDisk(() => journal.List(SavePaths.Data).Count == 0);

    /// <summary>Deletes all but the newest backups of each player.</summary>
    public void TrimBackups(int days) => TryOnDisk(() =>
    {
        if (IsLocked) return false;
        // Files that are still in the journal would come back.
        journal.Finish(flushed: true);
        foreach (Backup old in Backups().GroupBy(backup => backup.playerId).SelectMany(own => own.Skip(days)))
            foreach (string file in journal.List(old.folder).Where(SavePaths.IsOwn)) journal.Delete(file);
        return true;
    });

    /// <summary>
    /// Copies the account into the player's folder for this day, on another thread. Earlier copies of the day are replaced all at once. False when a
    /// file is damaged or the disk refuses.
    /// </summary>
    public Task<bool> BackUp(string playerId, DateTime day) => Task.Run(() => TryOnDisk(() =>
    {
        if (IsLocked || closed || !WritePending()) return false;
        string folder = SavePaths.Backup(playerId, day);
        Dictionary<string, byte[]> set = [];
        foreach (Type record in Components)
        {
            byte[]? bytes = journal.Read(SavePaths.Component(record, EntryKey));
            if (bytes == null || !SaveCodec.IsSound(record, bytes)) return false;
            set[SavePaths.BackupCopy(folder, record, EntryKey)] = bytes;
        }
        return Write(set);
    }));

    /// <summary>
    /// Replaces the account by a backup. False, with nothing changed, when a file of it is missing or damaged. After true the game must end, as it
    /// still has the old account in memory; nothing is saved any more.
    /// </summary>
    /// <param name="playerId">Player of the present account, which becomes a backup itself. Empty: it is dropped.</param>
    public bool Restore(Backup backup, string playerId = "") => TryOnDisk(() =>
    {
        if (playerId.Length > 0 && !WritePending()) return false;
        Dictionary<string, byte[]> set = playerId.Length > 0 ? SetAside(playerId, Now().Date) : [];
        if (AccountIn(backup.folder, journal.Read) is not { } account) return false;
        foreach ((string file, byte[] bytes) in account) set[file] = bytes;
        return Swap(set);
    });

    /// <summary>Files of the account that a backup contains. Null when one is missing or damaged, which the log names.</summary>
    static Dictionary<string, byte[]>? AccountIn(string folder, Func<string, byte[]?> read)
    {
        string entryKey = SaveCodec.Decode<MainDBKeyCS>(read(SavePaths.BackupCopy(folder, typeof(MainDBKeyCS), "")) ?? [])?.main_key ?? "";
        Dictionary<string, byte[]> account = [];
        foreach (Type record in Components)
        {
            byte[]? copy = read(SavePaths.BackupCopy(folder, record, entryKey));
            if (copy == null || !SaveCodec.IsSound(record, copy))
            {
                Log.Warning($"{record.Name} is missing or damaged in {folder}");
                return null;
            }
            account[SavePaths.Component(record, entryKey)] = copy;
        }
        return account;
    }

    /// <summary>
    /// Replaces the account by other records. The old one becomes a backup that no later one overwrites. False, with nothing changed, when the disk
    /// refuses. After true the game must end, as with Restore.
    /// </summary>
    public bool Replace(IEnumerable<ISaveRecord> account, string playerId, DateTime day) => TryOnDisk(() =>
    {
        if (!WritePending()) return false;
        Dictionary<string, byte[]> set = SetAside(playerId, day);
        foreach (ISaveRecord record in account) set[SavePaths.Component(record.GetType(), EntryKey)] = SaveCodec.Encode(record);
        return Swap(set);
    });

    /// <summary>Deletes the account, but no backups. False when the disk refuses. After true the game must end, as with Restore.</summary>
    public bool Clear() => TryOnDisk(() =>
    {
        lock (queue) pending = [];
        // Files that are still in the journal would come back.
        journal.Finish(flushed: true);
        foreach (string file in journal.List(SavePaths.Data)) journal.Delete(file);
        Close();
        return true;
    });

    /// <summary>Files of a backup of the present account, in a folder that no other backup uses.</summary>
    Dictionary<string, byte[]> SetAside(string playerId, DateTime day)
    {
        Backup[] sameDay = [.. FindBackups().Where(backup => backup.day == day.Date)];
        Backup aside = new(playerId, day, "");
        do aside = aside with { playerId = Backup.Old + aside.playerId };
        while (sameDay.Any(other => other.OldPlace >= aside.OldPlace));
        string folder = SavePaths.Backup(aside.playerId, day);
        Dictionary<string, byte[]> set = [];
        foreach (Type record in Components)
            if (journal.Read(SavePaths.Component(record, EntryKey)) is { } bytes) set[SavePaths.BackupCopy(folder, record, EntryKey)] = bytes;
        return set;
    }

    /// <summary>
    /// Stores a backup from a server. Null when the disk refuses, or when a file is missing: the player's own backup of the day would fill the gap.
    /// </summary>
    public Backup? Keep(string playerId, DateTime day, IReadOnlyDictionary<string, byte[]> copies)
    {
        string folder = SavePaths.Backup(playerId, day);
        Dictionary<string, byte[]> set = copies.ToDictionary(copy => $"{folder}/{copy.Key}", static copy => copy.Value);
        if (!set.Keys.All(SavePaths.IsOwn) || AccountIn(folder, set.GetValueOrDefault) == null) return null;
        return TryOnDisk(() => Write(set)) ? new(playerId, day, folder) : null;
    }

    /// <summary>Writes the report of a fault beside the backups, in place of the last one.</summary>
    public void KeepReport(string text) => TryOnDisk(() =>
    {
        files.Write(SavePaths.Report, Encoding.UTF8.GetBytes(text));
        return true;
    });

    /// <summary>Writes the new account and the backup of the old one, and closes the files.</summary>
    bool Swap(Dictionary<string, byte[]> set)
    {
        if (!Write(set, needsRoom: true)) return false;
        lock (queue) pending = [];
        Close();
        return true;
    }

    static Backup? Parse(string folder) =>
        folder.Split('/') is [_, var player, var name]
        && DateTime.TryParseExact(name, SavePaths.DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime day)
            ? new(player, day, folder) : null;

    /// <summary>Runs work on the disk. False when it refuses: a backup that can't be read mustn't keep the player from the game.</summary>
    bool TryOnDisk(Func<bool> work)
    {
        lock (disk)
        {
            try { return work(); }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"Files can't be reached: {fault.Message}");
                return false;
            }
        }
    }
}
