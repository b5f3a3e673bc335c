using Qelmarch.Engine;

namespace Qelmarch.Content;

/// <summary>Reads every page with the game's own reader: unknown words, settings, styles, values and pictures stop the build.</summary>
static class Pages
{
    static PageKit? kit;

    public static void Check(string file, Faults faults)
    {
        List<PageFault> found = [];
        Read(file, found);
        foreach (PageFault fault in found) faults.Add(fault.File, fault.Line, "", fault.What);
    }

    /// <param name="folder">Folder of all pages.</param>
    /// <param name="control">Path like "uibag/uibagpage/Tabs".</param>
    public static bool Have(string folder, string control)
    {
        string[] names = control.Split('/', 3);
        string file = names.Length == 3 ? Path.Combine(folder, names[0], names[1] + ".xml") : "";
        return File.Exists(file) && Read(file, [])?.Has(names[2]) == true;
    }

    static PagePlan? Read(string file, List<PageFault> found)
    {
        kit ??= Kit(file, found);
        // Files of the kit have been read with the kit.
        return Path.GetFileName(Path.GetDirectoryName(file)) == "kit" ? null : kit.Read(file, File.ReadAllText(file), found);
    }

    static PageKit Kit(string anyPage, List<PageFault> faults)
    {
        PageWords.Know(typeof(Game.TableResMgr).Assembly);
        PageWords.HasAsset = Art.Catalogue.Knows;
        var fresh = new PageKit();
        string folder = Path.Combine(Path.GetDirectoryName(Path.GetDirectoryName(anyPage))!, "kit");
        string[] files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.xml") : [];
        foreach (string file in files.Order(StringComparer.Ordinal)) fresh.Add(file, File.ReadAllText(file), faults);
        return fresh;
    }
}
