using System.Globalization;
using System.Text.RegularExpressions;

namespace Qelmarch.Game;

/// <summary>A bundle in a list of updates.</summary>
public sealed partial record AssetHashCfg(string abname, string version, string md5, int length)
{
    /// <summary>Most bytes of a bundle.</summary>
    const int MostBytes = 64 << 20;

    /// <summary>Name of its file in the folder of downloaded bundles.</summary>
    public string File => $"{abname}#{version}{BundleFiles.Ending}";

    /// <summary>True for the same bundle with the same bytes, whatever the versions.</summary>
    public bool HasContentOf(AssetHashCfg other) => this == other with { version = version };

    /// <summary>Writes a list that Read can read.</summary>
    public static string Write(IEnumerable<AssetHashCfg> bundles) =>
        string.Concat(bundles.Select(static bundle => $"version,{bundle.version}\n{bundle.abname},{bundle.md5},{bundle.length}\n"));

    /// <summary>
    /// Reads a list of updates. "version,1.0.0" says which version of the game the lines below it are for; each of them is "name,MD5,length". Other
    /// lines, and names that could leave the folder, are skipped.
    /// </summary>
    public static IReadOnlyList<AssetHashCfg> Read(string text)
    {
        Dictionary<string, AssetHashCfg> found = new(StringComparer.OrdinalIgnoreCase);
        string version = "";
        foreach (string line in text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (line.Split(',') is ["version", var next] && Version().IsMatch(next)) version = next;
            else if (ReadBundle(line, version) is { } bundle) found[bundle.abname] = bundle;
            else Log.Warning($"This line of the list of updates is left out: {line}");
        }
        return [.. found.Values];
    }

    static AssetHashCfg? ReadBundle(string line, string version)
    {
        if (line.Split(',') is not [var name, var md5, var length] || !Name().IsMatch(name) || !Digest().IsMatch(md5)) return null;
        return int.TryParse(length, NumberStyles.None, CultureInfo.InvariantCulture, out int bytes) && bytes <= MostBytes
            ? new(name, version, md5, bytes) : null;
    }

    [GeneratedRegex(@"^\w[\w-]*(/\w[\w-]*)*\z")]
    private static partial Regex Name();

    [GeneratedRegex(@"^(\w[\w.-]*)?\z")]
    private static partial Regex Version();

    [GeneratedRegex(@"^[0-9A-Fa-f]{32}\z")]
    private static partial Regex Digest();
}
