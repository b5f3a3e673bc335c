using System.Collections.Concurrent;

namespace Qelmarch.Engine;

/// <summary>
/// The bundle files of a folder, each under its path without the ending: "uiprefabs/uiloading". A broken file is reported
/// once and counts as empty; the game goes on without it. Any thread may read.
/// </summary>
public sealed class BundleFiles : IAssetSource
{
    public const string Ending = ".bundle";

    readonly Dictionary<string, string> files;
    readonly ConcurrentDictionary<string, Lazy<Bundle?>> opened = new(StringComparer.OrdinalIgnoreCase);

    public BundleFiles(string folder) : this(Directory.EnumerateFiles(folder, "*" + Ending, SearchOption.AllDirectories)
        .Select(file => (Path.GetRelativePath(folder, file)[..^Ending.Length].Replace('\\', '/'), file)))
    { }

    /// <summary>Files under names of their own. Of two with one name the later one counts.</summary>
    public BundleFiles(IEnumerable<(string Bundle, string File)> named)
    {
        files = new(StringComparer.OrdinalIgnoreCase);
        foreach ((string bundle, string file) in named) files[bundle] = file;
    }

    /// <summary>The bundles that the build copied beside the program.</summary>
    public static BundleFiles BesideProgram() => new(Path.Combine(AppContext.BaseDirectory, "assets"));

    public string? FileOf(string bundle) => files.GetValueOrDefault(bundle);

    public IEnumerable<string> Bundles => files.Keys.Order(StringComparer.Ordinal);

    public IEnumerable<string> Names(string bundle) =>
        Open(bundle) is { } open ? open.Entries.Select(entry => entry.Name).Order(StringComparer.Ordinal) : [];

    public Bundle? Open(string bundle) => files.TryGetValue(bundle, out string? file)
        ? opened.GetOrAdd(bundle, _ => new(() => Open(bundle, file))).Value
        : null;

    /// <summary>Reads all files, so that a newer version can be installed while the game runs.</summary>
    public void OpenAll()
    {
        foreach (string bundle in files.Keys) Open(bundle);
    }

    public byte[]? Read(string bundle, string name) => Open(bundle)?.Read(name);

    static Bundle? Open(string name, string file)
    {
        try { return new(file); }
        catch (Exception fault) when (fault is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"{name}{Ending}: {fault.Message}");
            return null;
        }
    }
}
