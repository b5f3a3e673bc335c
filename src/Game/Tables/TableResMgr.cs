using System.Collections.Concurrent;

namespace Qelmarch.Game;

/// <summary>Reads the tables. Each is loaded when it is first needed, and stays loaded. Any thread may ask.</summary>
[OpenToScripts]
public static partial class TableResMgr
{
    static readonly ConcurrentDictionary<TableIdx, CRecordTable> Loaded = [];
    /// <summary>Tables that are being loaded. Also the lock for loading.</summary>
    static readonly Dictionary<TableIdx, CRecordTable> Loading = [];

    /// <summary>Where the table files are read. The program sets it before anything else.</summary>
    public static IAssetSource? Source { get; set; }

    public static CRecordTable? GetTable(TableIdx table)
    {
        if (Loaded.TryGetValue(table, out CRecordTable? found)) return found;
        lock (Loading)
        {
            // A row may look up others of its own table while that is being loaded.
            return Loaded.TryGetValue(table, out found) || Loading.TryGetValue(table, out found) ? found : Load(table);
        }
    }

    static CRecordTable? Load(TableIdx table)
    {
        if (!Entries.TryGetValue(table, out TableEntry? entry)) return null;
        if (Source?.Read("tableres", entry.Asset) is not { } bytes)
        {
            Log.Info($"There is no table {entry.Asset}");
            return null;
        }
        CRecordTable fresh = Loading[table] = new(table);
        entry.Fill(fresh, bytes);
        Loading.Remove(table);
        return Loaded[table] = fresh;
    }

    /// <summary>Loads a table, so that it is there when it is needed.</summary>
    [Promised] public static void LoadBinary(int table) => GetTable((TableIdx)table);

    public static T? GetRecordById<T>(TableIdx table, int id) where T : class => GetTable(table)?.FindItem(id) as T;
    public static T? GetRecordById<T>(TableIdx table, uint id) where T : class => GetRecordById<T>(table, (int)id);
    public static T? GetRecordByIndex<T>(TableIdx table, int index) where T : class => GetTable(table)?.GetRecord(index) as T;

    // Each type of row belongs to one table, so the type is enough to find it.
    public static T? GetRecordById<T>(int id) where T : class => GetRecordById<T>(TableOf<T>.Table, id);
    public static T? GetRecordById<T>(uint id) where T : class => GetRecordById<T>(TableOf<T>.Table, id);
    [Promised] public static T? GetRecordByIndex<T>(int index) where T : class => GetRecordByIndex<T>(TableOf<T>.Table, index);

    /// <summary>All rows of a type in the order of their file. Empty when the table is missing.</summary>
    public static IEnumerable<T> All<T>() where T : class => GetTable(TableOf<T>.Table)?.GetAllRecord().Cast<T>() ?? [];

    static class TableOf<T>
    {
        public static readonly TableIdx Table = Entries.Single(static entry => entry.Value.Row == typeof(T)).Key;
    }

    /// <summary>All tables, loaded or not. Scripts get the names of their assets.</summary>
    [Promised] public static IReadOnlyDictionary<TableIdx, TableEntry> m_tablePathDict => Entries;
}
