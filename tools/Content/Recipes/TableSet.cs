using Qelmarch.Content.Tables;
using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>The text tables of a folder as records that recipes read and change.</summary>
sealed class TableSet
{
    readonly Dictionary<Type, TableFile> tables;

    public TableSet(string folder)
    {
        var faults = new Faults();
        tables = TableResMgr.Tables.Values.ToDictionary(entry => entry.Record,
            entry => new TableFile(Path.Combine(folder, entry.Asset + ".csv"), entry, faults));
        if (faults.Any()) throw new InvalidDataException(string.Join('\n', faults));
    }

    public IEnumerable<T> Rows<T>() => tables[typeof(T)].Rows.Select(row => (T)row.Record);

    /// <summary>Puts other rows in place of all that the table has.</summary>
    public void Fill<T>(IEnumerable<T> rows) where T : class
    {
        TableRow[] fresh = [.. rows.Select((row, i) => new TableRow(i + 2, row))];
        tables[typeof(T)].Rows.Clear();
        tables[typeof(T)].Rows.AddRange(fresh);
    }

    public void Save()
    {
        foreach (TableFile table in tables.Values) File.WriteAllText(table.File, table.ToText());
    }
}
