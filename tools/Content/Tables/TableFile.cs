using System.Collections;
using System.Globalization;
using System.Reflection;
using ProtoBuf;
using ProtoBuf.Meta;
using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Tables;

/// <summary>One record and the line it stands on.</summary>
public readonly record struct TableRow(int Line, object Record);

/// <summary>
/// One table as text and as records. A column has the name of a field of the record; a list of records stands in one cell:
/// entries parted by '#', members by ';' in the record's order, missing ones at the end left out.
/// </summary>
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
        string[] columns = rows[0].Cells;
        FieldInfo?[] fields = [.. columns.Select(column => type.GetField(column))];
        for (int i = 0; i < columns.Length; i++)
            if (fields[i] is null) faults.Add(file, 1, columns[i], $"{type.Name} has no such column");

        foreach (CsvRow row in rows.Skip(1))
        {
            if (row.Cells.Length != columns.Length) faults.Add(file, row.Line, "", $"{row.Cells.Length} cells instead of {columns.Length}");
            object record = Activator.CreateInstance(type)!;
            for (int i = 0; i < Math.Min(columns.Length, row.Cells.Length); i++)
            {
                if (fields[i] is not { } field || row.Cells[i].Length == 0) continue;
                try { Fill(field, record, row.Cells[i]); }
                catch (Exception fault) when (fault is FormatException or OverflowException) { faults.Add(file, row.Line, columns[i], fault.Message); }
            }
            Rows.Add(new(row.Line, record));
        }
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

    static void Fill(FieldInfo field, object record, string cell)
    {
        if (field.GetValue(record) is not IList list)
        {
            field.SetValue(record, Value(field.FieldType, cell));
            return;
        }
        Type type = field.FieldType.GetGenericArguments()[0];
        FieldInfo[] members = Members(type);
        foreach (string entry in cell.Split('#'))
        {
            string[] parts = entry.Split(';');
            if (parts.Length > members.Length) throw new FormatException($"\"{entry}\" has {parts.Length} parts, {type.Name} only {members.Length}");
            object item = Activator.CreateInstance(type)!;
            for (int i = 0; i < parts.Length; i++)
                if (parts[i].Length > 0) members[i].SetValue(item, Value(members[i].FieldType, parts[i]));
            list.Add(item);
        }
    }

    /// <summary>The members of a record in the order of their tags.</summary>
    public static FieldInfo[] Members(Type record) =>
        [.. record.GetFields().Where(field => field.IsDefined(typeof(ProtoMemberAttribute))).OrderBy(field => field.GetCustomAttribute<ProtoMemberAttribute>()!.Tag)];

    static object Value(Type type, string cell)
    {
        if (type == typeof(string)) return cell;
        if (type == typeof(bool)) return cell switch { "1" => true, "0" => false, _ => throw new FormatException($"\"{cell}\" is neither 1 nor 0") };
        bool fits = true;
        object value = 0;
        if (type == typeof(uint)) { fits = uint.TryParse(cell, NumberStyles.None, CultureInfo.InvariantCulture, out uint number); value = number; }
        else if (type == typeof(int)) { fits = int.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number); value = number; }
        else if (type == typeof(float)) { fits = float.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number); value = number; }
        else throw new FormatException($"no cell can hold a {type.Name}");
        return fits ? value : throw new FormatException($"\"{cell}\" is no {type.Name}");
    }
}
