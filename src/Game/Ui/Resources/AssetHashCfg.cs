using System.Globalization;
using System.Text.RegularExpressions;

namespace Qelmarch.Game;

/// <summary>One bundle as a list of updates names it.</summary>
public sealed partial record AssetHashCfg(string abname, string version, string md5, int length)
{
    const int Longest = 64 << 20;

    /// <summary>Below the folder of downloaded bundles.</summary>
    public string File => $"{abname}#{version}{BundleFiles.Ending}";

    /// <summary>
    /// "version,7" gives the version of what follows, every other line a name, an MD5 and a length. The list comes from outside:
    /// a line that isn't like that, or whose name could leave the folder, is left out.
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
        return int.TryParse(length, NumberStyles.None, CultureInfo.InvariantCulture, out int bytes) && bytes <= Longest
            ? new(name, version, md5, bytes) : null;
    }

    [GeneratedRegex(@"^\w[\w-]*(/\w[\w-]*)*\z")]
    private static partial Regex Name();

    [GeneratedRegex(@"^\w[\w.-]*\z")]
    private static partial Regex Version();

    [GeneratedRegex(@"^[0-9A-Fa-f]{32}\z")]
    private static partial Regex Digest();
}
