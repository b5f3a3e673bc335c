using System.Globalization;

namespace Qelmarch.Game.Account;

/// <summary>A copy of all records of a player from one day.</summary>
public sealed record Backup(string playerId, DateTime day, string folder)
{
    /// <summary>Start of the player id when the account was replaced by another one. No later backup replaces such a copy.</summary>
    public const string Old = "old";

    /// <summary>True when the account was replaced by another one.</summary>
    public bool GaveWay => playerId.StartsWith(Old, StringComparison.Ordinal);
}

sealed partial class SaveFiles
{
    /// <summary>Clock of the game. Without one, no backup counts as dated in the future.</summary>
    public Func<DateTime> Now { get; init; } = static () => DateTime.MaxValue;

    /// <summary>Backups of all players, newest first. Those dated in the future come last, as their clock was wrong.</summary>
    public IReadOnlyList<Backup> Backups()
    {
        string[] copies = [];
        Attempt(() => (copies = [.. journal.List(SavePaths.Backups).Where(SavePaths.IsOwn)]).Length > 0);
        return [.. copies.Select(file => file[..file.LastIndexOf('/')]).Distinct().Select(Parse).OfType<Backup>()
            .OrderBy(backup => backup.day > Now()).ThenByDescending(backup => backup.day)];
    }

    /// <summary>True when there are no save files.</summary>
    public bool IsEmpty => Attempt(() => journal.List(SavePaths.Data).Count == 0);

    /// <summary>Deletes all but the newest backups of each player.</summary>
    public void TrimBackups(int days) => Attempt(() =>
    {
        if (IsLocked) return false;
        // the journal would write files again that are still in it
        journal.Finish(flushed: true);
        foreach (Backup old in Backups().GroupBy(backup => backup.playerId).SelectMany(own => own.Skip(days)))
            foreach (string file in journal.List(old.folder).Where(SavePaths.IsOwn)) journal.Delete(file);
        return true;
    });

    /// <summary>Copies all records into a backup for the day, in place of an earlier one. False when a record is damaged or the disk refuses.</summary>
    public Task<bool> BackUp(string playerId, DateTime day) => Task.Run(() => Attempt(() =>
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

    /// <summary>Replaces the account by a backup. False, with nothing changed, when that is damaged; otherwise the game must end.</summary>
    /// <param name="playerId">Player id under which the present account becomes a backup; empty for none.</param>
    public bool Restore(Backup backup, string playerId = "") => Attempt(() =>
    {
        if (playerId.Length > 0 && !WritePending()) return false;
        Dictionary<string, byte[]> set = playerId.Length > 0 ? SetAside(playerId, Now().Date) : [];
        string keyCopy = SavePaths.BackupCopy(backup.folder, typeof(MainDBKeyCS), "");
        if (SaveCodec.Decode<MainDBKeyCS>(journal.Read(keyCopy) ?? []) is not { } key) return false;
        foreach (Type record in Components)
        {
            byte[]? copy = journal.Read(SavePaths.BackupCopy(backup.folder, record, key.main_key));
            if (copy == null || !SaveCodec.IsSound(record, copy)) return false;
            set[SavePaths.Component(record, key.main_key)] = copy;
        }
        return Swap(set);
    });

    /// <summary>
    /// Replaces the account, which becomes a backup, by other records. False, with nothing changed, when the disk refuses; otherwise the game must
    /// end.
    /// </summary>
    public bool Replace(IEnumerable<ISaveRecord> account, string playerId, DateTime day) => Attempt(() =>
    {
        if (!WritePending()) return false;
        Dictionary<string, byte[]> set = SetAside(playerId, day);
        foreach (ISaveRecord record in account) set[SavePaths.Component(record.GetType(), EntryKey)] = SaveCodec.Encode(record);
        return Swap(set);
    });

    /// <summary>Files of the account as a backup that no later one replaces.</summary>
    Dictionary<string, byte[]> SetAside(string playerId, DateTime day)
    {
        string folder;
        do folder = SavePaths.Backup(playerId = Backup.Old + playerId, day);
        while (journal.List(folder).Count > 0);
        Dictionary<string, byte[]> set = [];
        foreach (Type record in Components)
            if (journal.Read(SavePaths.Component(record, EntryKey)) is { } bytes) set[SavePaths.BackupCopy(folder, record, EntryKey)] = bytes;
        return set;
    }

    /// <summary>Adds a backup that was made elsewhere; null when the disk refuses. Its records are tested when it is restored.</summary>
    public Backup? Keep(string playerId, DateTime day, IReadOnlyDictionary<string, byte[]> copies)
    {
        string folder = SavePaths.Backup(playerId, day);
        Dictionary<string, byte[]> set = copies.ToDictionary(copy => $"{folder}/{copy.Key}", static copy => copy.Value);
        return set.Keys.All(SavePaths.IsOwn) && Attempt(() => Write(set)) ? new(playerId, day, folder) : null;
    }

    /// <summary>Writes a set as the last one of this run.</summary>
    bool Swap(Dictionary<string, byte[]> set)
    {
        if (!Write(set)) return false;
        lock (queue) pending = [];
        Close();
        return true;
    }

    /// <summary>The backup in a folder; null when the folder isn't one.</summary>
    static Backup? Parse(string folder) =>
        folder.Split('/') is [_, var player, var name]
        && DateTime.TryParseExact(name, SavePaths.DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime day)
            ? new(player, day, folder) : null;

    /// <summary>Does something with the disk. False when the disk refuses: the game goes on without it.</summary>
    bool Attempt(Func<bool> work)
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
