using System.Collections;
using System.Reflection;
using ProtoBuf.Meta;
using Qelmarch.Game;

namespace Qelmarch.Content.Tables;

/// <summary>One record and the line it stands on.</summary>
public readonly record struct TableRow(int Line, object Record);

/// <summary>One table as text and as records. A column has the name of a field of the record.</summary>
public sealed class TableFile
{
    public string File { get; }
    public TableEntry Entry { get; }
    public string Name => Entry.Asset;
    public List<TableRow> Rows { get; } = [];

    public TableFile(string file, TableEntry entry, Faults faults)
    {
        (File, Entry) = (file, entry);
        Type type = entry.Record;
        List<CsvRow> rows = Csv.Read(System.IO.File.ReadAllText(file));
        if (rows.Count == 0)
        {
            faults.Add(file, 1, "", "the first line has to name the columns");
            return;
        }
        string[] names = rows[0].Cells;
        FieldInfo?[] fields = [.. names.Select(name => type.GetField(name))];
        for (int i = 0; i < names.Length; i++)
            if (fields[i] is null) faults.Add(file, 1, names[i], $"{type.Name} has no such column");

        foreach (CsvRow row in rows.Skip(1))
        {
            if (row.Cells.Length != names.Length)
                faults.Add(file, row.Line, "", $"{row.Cells.Length} cells instead of {names.Length}: a text with a comma in it stands in quotes");
            object record = Activator.CreateInstance(type)!;
            for (int i = 0; i < Math.Min(names.Length, row.Cells.Length); i++)
            {
                if (fields[i] is not { } field || row.Cells[i].Length == 0) continue;
                try { RecordCell.Read(field, record, row.Cells[i]); }
                catch (FormatException fault) { faults.Add(file, row.Line, names[i], fault.Message); }
            }
            Rows.Add(new(row.Line, record));
        }
    }

    public HashSet<uint> Ids()
    {
        FieldInfo id = Entry.Record.GetField("id")!;
        return [.. Rows.Select(row => id.GetValue(row.Record) is int number ? (uint)number : (uint)id.GetValue(row.Record)!)];
    }

    /// <summary>The table as the game reads it: one message that lists the records.</summary>
    public byte[] ToBytes()
    {
        Type list = typeof(RecordList<>).MakeGenericType(Entry.Record);
        object message = Activator.CreateInstance(list)!;
        var records = (IList)list.GetField(nameof(RecordList<>.list))!.GetValue(message)!;
        foreach (TableRow row in Rows) records.Add(row.Record);
        using var memory = new MemoryStream();
        RuntimeTypeModel.Default.Serialize(memory, message);
        return memory.ToArray();
    }
}
