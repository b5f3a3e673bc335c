using Qelmarch.Game;

namespace Qelmarch.Content.Tables;

static class TableFolder
{
    /// <summary>Compiles all tables to the form that the game reads, and reports all their faults.</summary>
    public static List<(string Name, string Kind, byte[] Bytes)> Compile(string folder, string pages, Faults faults)
    {
        var tables = new List<TableFile>();
        foreach (TableEntry entry in TableResMgr.m_tablePathDict.Values.OrderBy(entry => entry.Asset, StringComparer.Ordinal))
        {
            string file = Path.Combine(folder, entry.Asset + ".csv");
            if (File.Exists(file)) tables.Add(new TableFile(file, entry, faults));
            else faults.Add(file, 1, "", "this table is missing");
        }
        foreach (string file in Directory.GetFiles(folder).Except(tables.Select(table => table.File)))
            faults.Add(file, 1, "", "the game has no such table");

        List<(string Name, string Kind, byte[] Bytes)> assets = [.. tables.Select(table => (table.Name, "table", table.ToBytes()))];
        RowLint.Check(tables, assets.ToDictionary(asset => asset.Name, asset => asset.Bytes), faults);
        ReferenceLint.Check(tables, pages, faults);
        PlacesLint.Check(tables, faults);
        NeededRows.Check(tables, faults);
        return assets;
    }
}
