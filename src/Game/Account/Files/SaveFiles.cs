namespace Qelmarch.Game.Account;

/// <summary>
/// The files of the one account. Records given to <see cref="Save"/> together reach the disk together or not at all; the writing
/// happens beside the game. A file that can't be read is kept aside, and the newest sound copy takes its place.
/// </summary>
sealed partial class SaveFiles
{
    /// <summary>Every record with a file of its own: the account has a field for each.</summary>
    public static readonly IReadOnlyList<Type> Components =
        [.. typeof(CNetSys).GetFields().Select(static field => field.FieldType).Where(static type => type.IsAssignableTo(typeof(ISaveRecord)))];

    /// <summary>How long the player rests before the files follow, and how long a failed save waits for its next try.</summary>
    static readonly TimeSpan Quiet = TimeSpan.FromSeconds(1), Patience = TimeSpan.FromSeconds(5);

    readonly IFiles files;
    readonly Journal journal;
    readonly Timer writer;
    readonly Lock disk = new(), queue = new();
    Dictionary<string, byte[]> pending = [];
    /// <summary>Why saving fails, as long as nobody has asked.</summary>
    Exception? news;
    bool failing, closed;

    /// <summary>The entry key names the files until the main key has been loaded, which knows better.</summary>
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
    /// <summary>Off: edited files are taken as they are.</summary>
    public bool TestsDigests { get; set; } = true;

    /// <summary>False while nothing may be written. What is given in one call stays together whatever happens.</summary>
    public bool Save(params IEnumerable<ISaveRecord> changed)
    {
        if (IsLocked || closed) return false;
        Dictionary<string, byte[]> set = [];
        foreach (ISaveRecord record in changed)
        {
            // What a script has spoiled must not hold back all others.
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

    /// <summary>False when the disk refuses; everything is kept and tried again.</summary>
    internal bool Flush() => WritePending();

    /// <summary>The last save: nothing is written afterwards.</summary>
    public void Close()
    {
        lock (disk)
        {
            if (closed) return;
            // Until the player decides, what couldn't be read stays as it is.
            if (WritePending() && !IsLocked) journal.Finish(flushed: true);
            closed = true;
            writer.Dispose();
        }
    }

    /// <summary>Why saving failed, told once for each time that it was tried.</summary>
    public Exception? TakeFailure() => Interlocked.Exchange(ref news, null);

    /// <summary>First what was saved; the files themselves once the player gives a moment's rest.</summary>
    void Work()
    {
        lock (disk)
        {
            if (closed) return;
            if (pending.Count == 0) journal.Finish();
            else if (WritePending())
                lock (queue) writer.Change(pending.Count == 0 ? Quiet : TimeSpan.Zero, Timeout.InfiniteTimeSpan);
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
            writer.Change(Patience, Timeout.InfiniteTimeSpan);
            return false;
        }
    }

    bool Write(Dictionary<string, byte[]> set)
    {
        try
        {
            journal.Write(set);
            (failing, news) = (false, null);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            if (!failing) Log.Error($"Saving failed: {fault.Message}");
            (failing, news) = (true, fault);
            return false;
        }
    }
}
