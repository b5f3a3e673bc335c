namespace Qelmarch.Content.Tables;

static class TableFolder
{
    public static List<(string Name, string Kind, byte[] Bytes)> Compile(string folder, Faults faults)
    {
        string[] files = Directory.GetFiles(folder, "*.csv");
        Array.Sort(files, StringComparer.Ordinal);
        List<TableFile> tables = [.. files.Select(file => TableFile.Read(file, faults)).OfType<TableFile>()];
        return [.. tables.Select(table => (table.Name, "table", table.ToBytes()))];
    }
}
