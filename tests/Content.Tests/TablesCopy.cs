/*
 * Copies the table files into a new temporary folder, so that tests can spoil cells and leave the
 * real tables alone. The folder lives until Dispose, so hold an instance with using.
 */
using Qelmarch.Content.Tables;

namespace Qelmarch.Content.Tests;

/// <summary>A copy of the real tables to break.</summary>
sealed class TablesCopy : IDisposable
{
    static string Originals => Path.Combine(AppContext.BaseDirectory, "content/tables");

    /// <summary>As they are: some tables name controls.</summary>
    public static string Pages => Path.Combine(AppContext.BaseDirectory, "content/pages");

    public string Folder { get; } = Directory.CreateTempSubdirectory().FullName;

    public TablesCopy()
    {
        foreach (string file in Directory.GetFiles(Originals)) File.Copy(file, Path.Combine(Folder, Path.GetFileName(file)));
    }

    public void Dispose() => Directory.Delete(Folder, recursive: true);

    /// <summary>Changes a cell, and nothing else.</summary>
    public void Write(string table, int line, string column, string cell)
    {
        string file = Path.Combine(Folder, table + ".csv");
        List<CsvRow> rows = Csv.Read(File.ReadAllText(file));
        rows[line - 1].Cells[Array.IndexOf(rows[0].Cells, column)] = cell;
        // Each cell gets quotes, so commas and quotes within it survive.
        File.WriteAllText(file, string.Concat(rows.Select(row => string.Join(',', row.Cells.Select(Quote)) + '\n')));
    }

    static string Quote(string cell) => $"\"{cell.Replace("\"", "\"\"")}\"";
}
