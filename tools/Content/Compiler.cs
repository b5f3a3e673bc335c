using System.Xml;
using Qelmarch.Content.Tables;
using Qelmarch.Engine;

namespace Qelmarch.Content;

/// <summary>Looks at one file before it goes into its bundle and reports what is wrong with it.</summary>
delegate void Check(string file, Faults faults);

/// <summary>A folder whose files are packed as they are: the name of its bundles, and what each file has to stand.</summary>
readonly record struct Kind(string Bundle, Check Check);

/// <summary>Text in, bundles out. The file content/pages/b/c.xml is the asset "c" of the bundle "uiprefabs/b"; the tables are "tableres".</summary>
static class Compiler
{
    static readonly Dictionary<string, Kind> Kinds = new()
    {
        ["datas"] = new("datas", WellFormed),
        ["pages"] = new("uiprefabs", Pages.Check),
    };

    public static void Run(string content, string output, Faults faults)
    {
        List<(string Name, string Kind, byte[] Bytes)> tables = TableFolder.Compile(Path.Combine(content, "tables"), faults);
        var bundles = new Dictionary<string, byte[]> { ["tableres"] = Bundle.Pack([], tables) };
        foreach ((string folder, Kind kind) in Kinds)
        {
            string root = Path.Combine(content, folder);
            if (!Directory.Exists(root)) continue;
            string[] files = Directory.GetFiles(root, "*", SearchOption.AllDirectories);
            Array.Sort(files, StringComparer.Ordinal);
            foreach (string file in files) kind.Check(file, faults);
            foreach (IGrouping<string, string> bundle in files.GroupBy(BundleOf)) bundles[bundle.Key] = Bundle.Pack([], [.. bundle.Select(Asset)]);

            string BundleOf(string file) => Path.Join(kind.Bundle, Path.GetDirectoryName(Path.GetRelativePath(root, file))).Replace('\\', '/');
        }
        if (!faults.Any()) Write(bundles, output);
    }

    static (string Name, string Kind, byte[] Bytes) Asset(string file) =>
        (Path.GetFileNameWithoutExtension(file), Path.GetExtension(file).TrimStart('.'), File.ReadAllBytes(file));

    /// <summary>A bundle that hasn't changed keeps its date, so that nobody copies it again.</summary>
    static void Write(Dictionary<string, byte[]> bundles, string output)
    {
        var kept = new HashSet<string>();
        foreach ((string name, byte[] bytes) in bundles)
        {
            string file = Path.Combine(output, name + BundleFiles.Ending);
            kept.Add(file);
            if (File.Exists(file) && bytes.AsSpan().SequenceEqual(File.ReadAllBytes(file))) continue;
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            Disk.Replace(file, bytes);
        }
        foreach (string old in Directory.GetFiles(output, "*" + BundleFiles.Ending, SearchOption.AllDirectories))
            if (!kept.Contains(old)) File.Delete(old);
    }

    static void WellFormed(string file, Faults faults)
    {
        if (Path.GetExtension(file) != ".xml") return;
        try
        {
            using var reader = XmlReader.Create(file);
            while (reader.Read()) { }
        }
        catch (XmlException fault) { faults.Add(file, fault.LineNumber, "", fault.Message); }
    }
}
