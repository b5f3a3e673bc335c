using System.Globalization;

namespace Qelmarch.Game.Account;

/// <summary>All components as they were at the end of some day.</summary>
public sealed record Backup(string playerId, DateTime day, string folder)
{
    /// <summary>Stands before the id where an account gave way to another one, so that no later copy replaces it.</summary>
    public const string Old = "old";

    public bool GaveWay => playerId.StartsWith(Old, StringComparison.Ordinal);
}

sealed partial class SaveFiles
{
    /// <summary>Set where a clock is known.</summary>
    public Func<DateTime> Now { get; init; } = static () => DateTime.MaxValue;

    /// <summary>
    /// Newest first, of every player that this folder knows. Days that haven't come yet are last: a clock that was wrong for an
    /// hour must not outlive all true copies.
    /// </summary>
    public IReadOnlyList<Backup> Backups()
    {
        string[] copies = [];
        Attempt(() => (copies = [.. journal.List(SavePaths.Backups).Where(SavePaths.IsOwn)]).Length > 0);
        return [.. copies.Select(file => file[..file.LastIndexOf('/')]).Distinct().Select(Parse).OfType<Backup>()
            .OrderBy(backup => backup.day > Now()).ThenByDescending(backup => backup.day)];
    }

    /// <summary>Nothing was ever saved here, or somebody has cleared it away.</summary>
    public bool IsEmpty => Attempt(() => journal.List(SavePaths.Data).Count == 0);

    /// <summary>Deletes the older backups of each player.</summary>
    public void TrimBackups(int days) => Attempt(() =>
    {
        if (IsLocked) return false;
        // The journal would bring back what is still in it.
        journal.Finish(flushed: true);
        foreach (Backup old in Backups().GroupBy(backup => backup.playerId).SelectMany(own => own.Skip(days)))
            foreach (string file in journal.List(old.folder).Where(SavePaths.IsOwn)) journal.Delete(file);
        return true;
    });

    /// <summary>
    /// Copies every component into the player's folder for the day, beside the game. A day's earlier copies are replaced all at
    /// once. False when there was nothing whole to copy, or the disk refused.
    /// </summary>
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

    /// <summary>
    /// Puts a backup in the place of the account. False, with nothing changed, when a copy is missing or damaged. Otherwise the
    /// game must end: what it holds in memory is no longer the account, and isn't written.
    /// </summary>
    /// <param name="playerId">Whose account is there; it becomes a backup, as below.</param>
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
    /// Puts other records in the place of the account. What was there becomes a backup, under an id of its own that no later one
    /// replaces. False, with nothing changed, when the disk refuses; otherwise the game must end, as above.
    /// </summary>
    public bool Replace(IEnumerable<ISaveRecord> account, string playerId, DateTime day) => Attempt(() =>
    {
        if (!WritePending()) return false;
        Dictionary<string, byte[]> set = SetAside(playerId, day);
        foreach (ISaveRecord record in account) set[SavePaths.Component(record.GetType(), EntryKey)] = SaveCodec.Encode(record);
        return Swap(set);
    });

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

    /// <summary>A backup that was made elsewhere. Whether it is whole shows when somebody wants it back.</summary>
    public Backup? Keep(string playerId, DateTime day, IReadOnlyDictionary<string, byte[]> copies)
    {
        string folder = SavePaths.Backup(playerId, day);
        Dictionary<string, byte[]> set = copies.ToDictionary(copy => $"{folder}/{copy.Key}", static copy => copy.Value);
        return set.Keys.All(SavePaths.IsOwn) && Attempt(() => Write(set)) ? new(playerId, day, folder) : null;
    }

    /// <summary>The last write of this run.</summary>
    bool Swap(Dictionary<string, byte[]> set)
    {
        if (!Write(set)) return false;
        lock (queue) pending = [];
        Close();
        return true;
    }

    static Backup? Parse(string folder) =>
        folder.Split('/') is [_, var player, var name]
        && DateTime.TryParseExact(name, SavePaths.DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime day)
            ? new(player, day, folder) : null;

    /// <summary>Nobody is kept from the game because a copy can't be read. False: the disk refused.</summary>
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
