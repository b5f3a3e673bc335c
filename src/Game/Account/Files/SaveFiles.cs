namespace Qelmarch.Game;

/// <summary>
/// The files of the account. Records that are given to <see cref="Save"/> together are all saved or none is. Another thread writes them. A damaged
/// file is kept elsewhere, and the newest valid copy takes its place.
/// </summary>
sealed partial class SaveFiles
{
    /// <summary>Types of all records that have a file of their own. The account store has a field for each.</summary>
    public static readonly IReadOnlyList<Type> Components =
        [.. typeof(CNetSys).GetFields().Select(static field => field.FieldType).Where(static type => type.IsAssignableTo(typeof(ISaveRecord)))];

    /// <summary>Time without saves after which the files are written from the journal.</summary>
    static readonly TimeSpan RestBeforeFiles = TimeSpan.FromSeconds(1);
    /// <summary>Time until a failed save is tried again.</summary>
    static readonly TimeSpan RetryPause = TimeSpan.FromSeconds(5);

    readonly IFiles files;
    readonly Journal journal;
    readonly Timer writer;
    readonly Lock disk = new(), queue = new();
    /// <summary>Files that were saved and aren't in the journal yet.</summary>
    Dictionary<string, byte[]> pending = [];
    /// <summary>Why saving fails, until TakeFailure has returned it.</summary>
    Exception? unreportedFailure;
    /// <summary>True when there was no account to load, and nothing has been saved since.</summary>
    bool isNew;
    bool closed;

    /// <param name="entryKey">Key for the names of the files, until the main key has been loaded.</param>
    public SaveFiles(IFiles files, string entryKey)
    {
        this.files = files;
        EntryKey = entryKey;
        journal = new(files);
        writer = new(_ => WriteInBackground());
        try { journal.Replay(); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { NoteUnreadable(typeof(Journal), fault); }
        _ = SaveCodec.Ready;
    }

    /// <summary>Key for the names of all files but that of the main key.</summary>
    public string EntryKey { get; private set; }
    /// <summary>True while the last save has failed.</summary>
    public bool IsFailing { get; private set; }
    /// <summary>Off: edited files are accepted.</summary>
    public bool TestsDigests { get; set; } = true;

    /// <summary>Saves records. False while nothing may be written. Records of one call stay together, whatever happens.</summary>
    public bool Save(params IEnumerable<ISaveRecord> changed)
    {
        if (IsLocked || closed) return false;
        Dictionary<string, byte[]> set = [];
        foreach (ISaveRecord record in changed)
        {
            // A record that a script has damaged mustn't keep the others from being saved.
            try { set[SavePaths.Component(record.GetType(), EntryKey)] = SaveCodec.Encode(record); }
            catch (Exception fault) { Log.Fault(fault, $"Saving {record.GetType().Name}"); }
        }
        lock (queue)
        {
            foreach ((string file, byte[] bytes) in set) pending[file] = bytes;
            writer.Change(TimeSpan.Zero, Timeout.InfiniteTimeSpan);
        }
        return true;
    }

    /// <summary>Writes everything that waits. False when the disk refuses: it is tried again later.</summary>
    internal bool Flush() => WritePending();

    /// <summary>Saves for the last time. Nothing is written afterwards.</summary>
    public void Close()
    {
        lock (disk)
        {
            if (closed) return;
            // Files that couldn't be read stay as they are until the player decides.
            if (WritePending() && !IsLocked) journal.Finish(flushed: true);
            closed = true;
            writer.Dispose();
        }
    }

    /// <summary>Why saving failed; null when there is nothing new. Each failed try is returned once.</summary>
    public Exception? TakeFailure() => Interlocked.Exchange(ref unreportedFailure, null);

    /// <summary>Writes new saves to the journal, and the files when there were none for a moment. Called by the timer.</summary>
    void WriteInBackground()
    {
        lock (disk)
        {
            if (closed) return;
            if (pending.Count == 0) journal.Finish();
            else if (WritePending())
                lock (queue) writer.Change(pending.Count == 0 ? RestBeforeFiles : TimeSpan.Zero, Timeout.InfiniteTimeSpan);
        }
    }

    /// <summary>Writes everything that waits to the journal. False when the disk refuses: it is tried again later.</summary>
    bool WritePending()
    {
        lock (disk)
        {
            if (closed) return false;
            Dictionary<string, byte[]> set;
            lock (queue)
            {
                set = pending;
                pending = [];
            }
            if (set.Count == 0 || Write(set)) return true;

            lock (queue)
                foreach ((string file, byte[] bytes) in set) pending.TryAdd(file, bytes);
            writer.Change(RetryPause, Timeout.InfiniteTimeSpan);
            return false;
        }
    }

    /// <param name="needsRoom">True to refuse when there is only room for the journal, which gives up backups then.</param>
    bool Write(Dictionary<string, byte[]> set, bool needsRoom = false)
    {
        try
        {
            // A disk that wasn't there at the start may come back with the player's account.
            if (isNew && files.List(SavePaths.Data).Any(SavePaths.IsOwn)) throw new IOException("Another account has come into the folder.");
            if (needsRoom) journal.TestRoom(set);
            journal.Write(set);
            IsFailing = isNew = false;
            unreportedFailure = null;
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            if (!IsFailing) Log.Error($"Saving failed: {fault.Message}");
            IsFailing = true;
            unreportedFailure = fault;
            return false;
        }
    }
}
