using System.Reflection;
using System.Security.Cryptography;

namespace Qelmarch.Game;

// Loads the account, with copies in place of files that are damaged or missing.
sealed partial class SaveFiles
{
    static readonly MethodInfo LoadOne = typeof(SaveFiles).GetMethod(nameof(Load), 1, [])!;

    readonly List<LoadFault> faults = [];
    bool isLossAccepted;
    /// <summary>Id of the player in the main key; empty until that is loaded.</summary>
    string player = "";

    /// <summary>Number of parts that had a valid file or copy.</summary>
    public int Found { get; private set; }
    /// <summary>What the player is told after loading.</summary>
    public IReadOnlyList<LoadFault> Faults => faults;
    /// <summary>True when a part was damaged and has no valid copy. Nothing is written until the player accepts the loss.</summary>
    public bool IsLocked => !isLossAccepted && faults.Exists(fault => fault.copyOf == null);

    public void AcceptLoss() => isLossAccepted = true;

    /// <summary>A part of the account as it was last saved, or a new one. Waits until pending saves are written.</summary>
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
                if (record is MainDBKeyCS main) player = main.baseCS.playerID;
                return record;
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                NoteUnreadable(typeof(T), fault);
                return new();
            }
        }
    }

    public ISaveRecord Load(Type component) =>
        (ISaveRecord)LoadOne.MakeGenericMethod(component).Invoke(this, BindingFlags.DoNotWrapExceptions, null, null, null)!;

    /// <summary>Null when the part was never saved, or is lost.</summary>
    T? Newest<T>() where T : class, ISaveRecord
    {
        byte[]? bytes = Read(typeof(T));
        if (Decode<T>(bytes) is { } record) return record;

        T? copy = Copies<T>().FirstOrDefault();
        if (bytes != null || copy != null) ReportDamage(bytes, copy);
        return copy;
    }

    /// <summary>
    /// Loads the key that names all other files. If it leads to no account, a copy that does is taken. Null when only the preferences still have the
    /// key.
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
        // Other players may have left copies and files here.
        MainDBKeyCS? copy = Copies<MainDBKeyCS>().FirstOrDefault(copy => isKnown ? copy.main_key == EntryKey : LeadsToAccount(copy.main_key));
        if (copy != null)
        {
            EntryKey = copy.main_key;
            ReportDamage(bytes, copy);
            return copy;
        }
        if (isKnown)
        {
            if (bytes != null) PutAside(typeof(MainDBKeyCS), bytes);
            Found++;   // the preferences are as good as the file
            return null;
        }
        isNew = present.Count == 0;
        if (own != null) EntryKey = own.main_key;
        else if (!isNew) ReportDamage<MainDBKeyCS>(bytes, null);
        return own;

        bool LeadsToAccount(string entryKey) =>
            Components.Any(type => type != typeof(MainDBKeyCS) && present.Contains(SavePaths.Component(type, entryKey)));
    }

    /// <summary>Valid copies, from the newest backup on. Those of other players, and of accounts that this one has replaced, are left out.</summary>
    IEnumerable<T> Copies<T>() where T : class, ISaveRecord => Backups().Where(IsOurs).Select(backup =>
    {
        try { return Decode<T>(journal.Read(SavePaths.BackupCopy(backup.folder, typeof(T), EntryKey))); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { return null; }
    }).OfType<T>();

    bool IsOurs(Backup backup) => player.Length > 0 ? backup.playerId == player : !backup.GaveWay;

    /// <summary>Keeps the damaged bytes in another file, and notes the fault for the player.</summary>
    void ReportDamage<T>(byte[]? bytes, T? copy) where T : class, ISaveRecord
    {
        if (bytes != null) PutAside(typeof(T), bytes);
        faults.Add(new(typeof(T), copy == null ? null : SavedAt(copy)));
    }

    /// <summary>Null when there is no such file, or when it can't be read. Bytes that wait to be written count before the file.</summary>
    byte[]? Read(Type record)
    {
        string file = SavePaths.Component(record, EntryKey);
        lock (queue)
            if (pending.TryGetValue(file, out byte[]? bytes)) return bytes;
        try { return journal.Read(file); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            NoteUnreadable(record, fault);
            return null;
        }
    }

    /// <summary>Notes a file that can't be read now. The player decides even if there is a copy, because the file may be readable later.</summary>
    void NoteUnreadable(Type record, Exception why)
    {
        Log.Error($"{record.Name} can't be read or kept aside: {why.Message}");
        faults.Add(new(record, null));
    }

    T? Decode<T>(byte[]? bytes) where T : class, ISaveRecord => bytes == null ? null : SaveCodec.Decode<T>(bytes, TestsDigests);

    /// <summary>Keeps damaged bytes in a file of their own.</summary>
    void PutAside(Type record, byte[] bytes)
    {
        string aside = SavePaths.Aside(record, Convert.ToHexString(SHA256.HashData(bytes).AsSpan(0, 4)));
        try
        {
            files.Write(aside, bytes);
            files.Flush(aside);
            Log.Warning($"The file of {record.Name} is damaged and kept as {aside}.");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { NoteUnreadable(record, fault); }
    }

    /// <summary>When a record was saved; the year 1 for a number that is no date.</summary>
    internal static DateTime SavedAt(ISaveRecord record)
    {
        try { return DateTime.FromBinary(record.baseCS.cache_time); }
        catch (ArgumentException) { return default; }
    }
}
