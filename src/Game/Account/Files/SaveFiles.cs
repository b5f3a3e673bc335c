using System.Reflection;
using System.Security.Cryptography;

namespace Qelmarch.Game.Account;

/// <summary>
/// The files of the one account. Records given to <see cref="Save"/> together reach the disk together or not at all; the writing
/// happens beside the game. A file that can't be read is kept aside, and the newest sound copy takes its place.
/// </summary>
sealed partial class SaveFiles
{
    /// <summary>Every record with a file of its own, in the order in which they are copied.</summary>
    public static readonly IReadOnlyList<Type> Components =
    [
        typeof(MainDBKeyCS), typeof(PubCS), typeof(EnrollRefreshCS), typeof(CopyMapCS), typeof(GameCfgCS), typeof(AccountDataCS),
        typeof(RoleSpawnCS), typeof(ItemCs), typeof(EquipCs), typeof(EquipBackUpCs), typeof(HeroDataCS), typeof(TaskListCS),
        typeof(MapSpawnCS), typeof(BossSpawnCS), typeof(ShopRefreshCs), typeof(PurgatoryCs), typeof(HeroTravelCS),
        typeof(WelfareBackCS), typeof(DayWelfareBackCS), typeof(AdWelfareBackCS), typeof(ShopDiscountCS), typeof(GameRecordCS),
        typeof(AccountRecordCS), typeof(BattleGroundCS), typeof(GrowUpWelfCs), typeof(EntryAttr), typeof(ActivityGiftCS),
        typeof(ActivitySwapCS), typeof(YearMonsterCS), typeof(PracticeCS), typeof(StoreReceiptCS), typeof(RealNameCS),
        typeof(MonthCardCS), typeof(AdCDTimeCs), typeof(EndlessTowerCS), typeof(DailyCS),
    ];

    static readonly MethodInfo loadOne = typeof(SaveFiles).GetMethod(nameof(Load), 1, [])!;
    /// <summary>How long the player rests before the files follow, and how long a failed save waits for its next try.</summary>
    static readonly TimeSpan quiet = TimeSpan.FromSeconds(1), patience = TimeSpan.FromSeconds(5);

    readonly IFiles files;
    readonly Journal journal;
    readonly Timer writer;
    readonly Lock disk = new(), queue = new();
    readonly List<LoadFault> faults = [];
    Dictionary<string, byte[]> pending = [];
    /// <summary>Why saving fails, as long as nobody has asked.</summary>
    Exception? news;
    bool failing, closed, accepted;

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
    /// <summary>How many components had a sound file or copy.</summary>
    public int Found { get; private set; }
    /// <summary>What the player should be told after loading.</summary>
    public IReadOnlyList<LoadFault> Faults => faults;
    /// <summary>A component was damaged and has no sound copy. Nothing is written until the player accepts the loss.</summary>
    public bool IsLocked => !accepted && faults.Exists(fault => fault.copyOf == null);

    public void AcceptLoss() => accepted = true;

    /// <summary>A component as it was last saved, or a new one. Waits for the writer.</summary>
    public T Load<T>() where T : class, ISaveRecord, new()
    {
        lock (disk)
        {
            WritePending();
            try
            {
                T? record = typeof(T) == typeof(MainDBKeyCS) ? LoadMainKey() as T : Newest<T>();
                if (record == null) return new();
                Found++;
                return record;
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                Refuse(typeof(T), fault);
                return new();
            }
        }
    }

    public ISaveRecord Load(Type component) =>
        (ISaveRecord)loadOne.MakeGenericMethod(component).Invoke(this, BindingFlags.DoNotWrapExceptions, null, null, null)!;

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
    public bool Flush() => WritePending();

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
                lock (queue) writer.Change(pending.Count == 0 ? quiet : TimeSpan.Zero, Timeout.InfiniteTimeSpan);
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
            writer.Change(patience, Timeout.InfiniteTimeSpan);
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

    /// <summary>Null when the component was never saved, or is lost.</summary>
    T? Newest<T>() where T : class, ISaveRecord
    {
        byte[]? bytes = Read(typeof(T));
        if (Decode<T>(bytes) is { } record) return record;

        T? copy = Copies<T>().FirstOrDefault();
        if (bytes != null || copy != null) Replace(bytes, copy);
        return copy;
    }

    /// <summary>
    /// The main key tells where all else lies, so one that leads to no account gives way to a copy that does. Null as well when
    /// only the preferences still know the way.
    /// </summary>
    MainDBKeyCS? LoadMainKey()
    {
        byte[]? bytes = Read(typeof(MainDBKeyCS));
        MainDBKeyCS? own = Decode<MainDBKeyCS>(bytes);
        IReadOnlyCollection<string> present = journal.List(SavePaths.Data);
        if (own != null && LeadsToAccount(own.main_key))
        {
            EntryKey = own.main_key;
            return own;
        }

        bool isKnown = LeadsToAccount(EntryKey);
        // Others may have played here and left both copies and files.
        MainDBKeyCS? copy = Copies<MainDBKeyCS>().FirstOrDefault(copy => isKnown ? copy.main_key == EntryKey : LeadsToAccount(copy.main_key));
        if (copy == null && isKnown)
        {
            if (bytes != null) PutAside(typeof(MainDBKeyCS), bytes);
            Found++;   // as good as found
            return null;
        }
        MainDBKeyCS? record = copy ?? own;
        if (record != null) EntryKey = record.main_key;
        if (copy != null || own == null && present.Count > 0) Replace(bytes, record);
        return record;

        bool LeadsToAccount(string entryKey) =>
            Components.Any(type => type != typeof(MainDBKeyCS) && present.Contains(SavePaths.Component(type, entryKey)));
    }

    /// <summary>Sound copies, the newest backup first. One that can't be read gives way to the next.</summary>
    IEnumerable<T> Copies<T>() where T : class, ISaveRecord => Backups().Select(backup =>
    {
        try { return Decode<T>(journal.Read(SavePaths.BackupCopy(backup.folder, typeof(T), EntryKey))); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { return null; }
    }).OfType<T>();

    /// <summary>Keeps the damaged bytes aside, and notes what the player is to be told.</summary>
    void Replace<T>(byte[]? bytes, T? copy) where T : class, ISaveRecord
    {
        if (bytes != null) PutAside(typeof(T), bytes);
        faults.Add(new(typeof(T), copy == null ? null : SavedAt(copy)));
    }

    /// <summary>Null when there is no such file, or when it can't be read. What waits to be written is newer than the file.</summary>
    byte[]? Read(Type record)
    {
        string file = SavePaths.Component(record, EntryKey);
        lock (queue) if (pending.TryGetValue(file, out byte[]? bytes)) return bytes;
        try { return journal.Read(file); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Refuse(record, fault);
            return null;
        }
    }

    /// <summary>What the disk refuses today it may give tomorrow: even where there is a copy the player decides.</summary>
    void Refuse(Type record, Exception why)
    {
        Log.Error($"{record.Name} can't be read or kept aside: {why.Message}");
        faults.Add(new(record, null));
    }

    T? Decode<T>(byte[]? bytes) where T : class, ISaveRecord => bytes == null ? null : SaveCodec.Decode<T>(bytes, TestsDigests);

    void PutAside(Type record, byte[] bytes)
    {
        string aside = SavePaths.Aside(record, Convert.ToHexString(SHA256.HashData(bytes).AsSpan(0, 4)));
        try
        {
            files.Write(aside, bytes);
            files.Flush(aside);
            Log.Warning($"The file of {record.Name} is damaged and kept as {aside}.");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Refuse(record, fault); }
    }

    static DateTime SavedAt(ISaveRecord record)
    {
        try { return DateTime.FromBinary(record.baseCS.cache_time); }
        catch (ArgumentException) { return default; }
    }
}
