namespace Qelmarch.Game;

/// <summary>A table: its asset, the type of its records, and the type of the rows that the game reads.</summary>
public abstract class TableEntry(string asset, Type record, Type row)
{
    public string Asset { get; } = asset;
    public Type Record { get; } = record;
    public Type Row { get; } = row;

    /// <summary>Reads the table from its file. Faulty rows are logged and left out; a file that isn't a table leaves it empty.</summary>
    internal abstract void Fill(CRecordTable table, byte[] bytes);

    /// <summary>Makes the row of a record and adds it. False when its id is taken. Records with id 0 are left out.</summary>
    public abstract bool Add(CRecordTable table, object record);
}

sealed class TableEntry<TRecord, TRow>(string asset, Func<TRecord, uint> id, Func<CRecordTable, TRecord, TRow> row)
    : TableEntry(asset, typeof(TRecord), typeof(TRow)) where TRow : class
{
    public TableEntry(string asset, Func<TRecord, uint> id, Func<TRecord, TRow> row) : this(asset, id, (_, record) => row(record)) { }

    internal override void Fill(CRecordTable table, byte[] bytes)
    {
        List<TRecord> records;
        try { records = RecordReader.ReadList<TRecord>(bytes); }
        catch (InvalidDataException fault)
        {
            Log.Error($"{Asset}: {fault.Message}");
            return;
        }
        foreach (TRecord record in records)
        {
            try
            {
                if (!Add(table, record!)) Log.Error($"加载表{Asset}时出现重复的资源ID：{id(record)}");
            }
            catch (Exception fault) { Log.Fault(fault, $"{Asset} {id(record)}"); }
        }
    }

    public override bool Add(CRecordTable table, object record)
    {
        int key = checked((int)id((TRecord)record));
        if (key == 0) return true;
        TRow made = row(table, (TRecord)record);
        return table.Add(key, made) || table.FindItem(key) == made;   // several records can share a row
    }
}
