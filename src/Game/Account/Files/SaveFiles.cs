namespace Qelmarch.Game.Account;

/// <summary>
/// Save files of the account. Records saved together are written together or not at all, on a thread of their own. A damaged file is kept, and its
/// newest sound backup replaces it.
/// </summary>
sealed partial class SaveFiles
{
    /// <summary>Types of all records with a file: those of the fields of <see cref="CNetSys"/>.</summary>
    public static readonly IReadOnlyList<Type> Components =
        [.. typeof(CNetSys).GetFields().Select(static field => field.FieldType).Where(static type => type.IsAssignableTo(typeof(ISaveRecord)))];

    /// <summary>Time without a save after which the files themselves are written.</summary>
    static readonly TimeSpan IdleDelay = TimeSpan.FromSeconds(1);
    /// <summary>Time after which a failed save is tried again.</summary>
    static readonly TimeSpan RetryDelay = TimeSpan.FromSeconds(5);

    readonly IFiles files;
    readonly Journal journal;
    readonly Timer writer;
    readonly Lock disk = new(), queue = new();
    Dictionary<string, byte[]> pending = [];
    /// <summary>Why saving failed, until <see cref="TakeFailure"/> is called.</summary>
    Exception? failure;
    bool failing, closed;

    /// <param name="files">The disk.</param>
    /// <param name="entryKey">Key that names the files until the main key is loaded.</param>
    public SaveFiles(IFiles files, string entryKey)
    {
        this.files = files;
        EntryKey = entryKey;
        journal = new(files);
        writer = new(_ => Work());
        try { journal.Replay(); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Refuse(typeof(Journal), fault); }
        _ = SaveCodec.Ready;
    }

    public string EntryKey { get; private set; }
    /// <summary>False accepts edited files.</summary>
    public bool TestsDigests { get; set; } = true;

    /// <summary>Saves records together. False while nothing can be written.</summary>
    public bool Save(params IEnumerable<ISaveRecord> changed)
    {
        if (IsLocked || closed) return false;
        Dictionary<string, byte[]> set = [];
        foreach (ISaveRecord record in changed)
        {
            // a record that a script has broken must not hold back the others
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

    /// <summary>Writes everything now. False when the disk refuses: then it is tried again.</summary>
    internal bool Flush() => WritePending();

    /// <summary>Writes everything for the last time.</summary>
    public void Close()
    {
        lock (disk)
        {
            if (closed) return;
            // files that couldn't be read stay as they are until the player decides
            if (WritePending() && !IsLocked) journal.Finish(flushed: true);
            closed = true;
            writer.Dispose();
        }
    }

    /// <summary>Why saving failed; null when it hasn't failed since the last call.</summary>
    public Exception? TakeFailure() => Interlocked.Exchange(ref failure, null);

    /// <summary>Writes the last saves, or once they have stopped for a moment, the files themselves.</summary>
    void Work()
    {
        lock (disk)
        {
            if (closed) return;
            if (pending.Count == 0) journal.Finish();
            else if (WritePending())
                lock (queue) writer.Change(pending.Count == 0 ? IdleDelay : TimeSpan.Zero, Timeout.InfiniteTimeSpan);
        }
    }

    bool WritePending()
    {
        lock (disk)
        {
            if (closed) return false;
            Dictionary<string, byte[]> set;
            lock (queue) (set, pending) = (pending, []);
            if (set.Count == 0 || Write(set)) return true;

            lock (queue)
                foreach ((string file, byte[] bytes) in set) pending.TryAdd(file, bytes);
            writer.Change(RetryDelay, Timeout.InfiniteTimeSpan);
            return false;
        }
    }

    bool Write(Dictionary<string, byte[]> set)
    {
        try
        {
            journal.Write(set);
            (failing, failure) = (false, null);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            if (!failing) Log.Error($"Saving failed: {fault.Message}");
            (failing, failure) = (true, fault);
            return false;
        }
    }
}
