using Qelmarch.Engine;

namespace Qelmarch.Content;

/// <summary>Reads every page with the game's own reader: unknown words, settings, styles and values stop the build.</summary>
static class Pages
{
    static PageKit? kit;

    public static void Check(string file, Faults faults)
    {
        List<PageFault> found = [];
        kit ??= Kit(file, found);
        // The kit's own files have been read with it.
        if (Path.GetFileName(Path.GetDirectoryName(file)) != "kit") kit.Read(file, File.ReadAllText(file), found);
        foreach (PageFault fault in found) faults.Add(fault.File, fault.Line, "", fault.What);
    }

    static PageKit Kit(string anyPage, List<PageFault> faults)
    {
        PageWords.Know(typeof(Game.Tables.TableResMgr).Assembly);
        var fresh = new PageKit();
        string folder = Path.Combine(Path.GetDirectoryName(Path.GetDirectoryName(anyPage))!, "kit");
        string[] files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.xml") : [];
        foreach (string file in files.Order(StringComparer.Ordinal)) fresh.Add(file, File.ReadAllText(file), faults);
        return fresh;
    }
}
