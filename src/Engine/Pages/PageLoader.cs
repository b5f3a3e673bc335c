using System.Text;

namespace Qelmarch.Engine;

/// <summary>Makes pages by bundle and name. Each file is read once.</summary>
public static class PageLoader
{
    const string PageBundles = "uiprefabs/";
    /// <summary>The bundle with templates, styles and colours.</summary>
    const string KitBundle = PageBundles + "kit";

    static readonly Dictionary<string, PagePlan?> Plans = new(StringComparer.OrdinalIgnoreCase);
    static PageKit? kit;

    /// <summary>Returns the texts that pages name by "@id".</summary>
    public static Func<string, string?>? Text { get; set; }

    /// <summary>Where page files are read. Setting it forgets everything read before.</summary>
    public static IAssetSource? Source
    {
        get;
        set
        {
            field = value;
            Plans.Clear();
            kit = null;
        }
    }

    /// <summary>Makes a page by its short name: "uiloading/uistartpage".</summary>
    public static SceneObject? MakePage(string path, SceneObject? parent = null, List<PageFault>? faults = null)
    {
        (string folder, string name) = Assets.Split(path);
        return Make(PageBundles + folder, name, parent, faults);
    }

    /// <summary>Reads a page on another thread, and has its large pictures painted for the disk, because it may soon be opened.</summary>
    public static void Foresee(string path)
    {
        if (kit is not { } present) return;
        string file = PageBundles + path;
        if (Plans.TryGetValue(file, out PagePlan? known)) known?.Foresee();
        else BackgroundWork.Do(path, () =>
        {
            List<PageFault> faults = [];
            (string bundle, string name) = Assets.Split(file);
            PagePlan? plan = Read(present, bundle, name, faults);
            return (0, Deliver);

            void Deliver()
            {
                if (kit != present || faults.Count > 0) return;   // opening the page reports the faults
                Plans.TryAdd(file, plan);
                plan?.Foresee();
            }
        });
    }

    /// <summary>Makes a page; null when there is no such file.</summary>
    /// <param name="faults">Gets the faults of the page. Null: they are logged.</param>
    public static SceneObject? Make(string bundle, string name, SceneObject? parent = null, List<PageFault>? faults = null) =>
        Plan(bundle, name, faults)?.Make(parent, faults);

    static PagePlan? Plan(string bundle, string name, List<PageFault>? faults)
    {
        string path = $"{bundle}/{name}";
        if (Plans.TryGetValue(path, out PagePlan? plan)) return plan;
        List<PageFault> found = faults ?? [];
        kit ??= ReadKit(found);
        plan = Read(kit, bundle, name, found);
        if (faults == null) foreach (PageFault fault in found) Log.Error(fault.ToString());
        return Plans[path] = plan;
    }

    static PagePlan? Read(PageKit present, string bundle, string name, List<PageFault> faults) =>
        Source?.Read(bundle, name) is { } bytes ? present.Read($"{bundle}/{name}", Encoding.UTF8.GetString(bytes), faults) : null;

    static PageKit ReadKit(List<PageFault> faults)
    {
        var fresh = new PageKit();
        foreach (string name in Source?.Names(KitBundle) ?? [])
            if (Source!.Read(KitBundle, name) is { } bytes) fresh.Add($"{KitBundle}/{name}", Encoding.UTF8.GetString(bytes), faults);
        return fresh;
    }
}
