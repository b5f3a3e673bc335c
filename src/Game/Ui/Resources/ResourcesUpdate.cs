using System.Security.Cryptography;
using System.Text;

namespace Qelmarch.Game;

/// <summary>
/// Downloads newer bundles. They are used from the next start on, and only when all of them have arrived unbroken. Their source has the files of the
/// folder "assets" without the ending ".bundle", and a list of them named assetbundleConfig_Android, see <see cref="AssetHashCfg.Read"/>.
/// </summary>
public sealed class ResourcesUpdate(string folder, BundleFiles shipped)
{
    /// <summary>Name of the list of updates at the source.</summary>
    const string List = "assetbundleConfig_Android";
    /// <summary>Name of the file with the list whose bundles are used.</summary>
    const string Accepted = "list";
    const int MostListBytes = 1 << 20;
    /// <summary>Separates a version from what makes it unique.</summary>
    const char Mark = '_';

    /// <summary>The shipped bundles, with newer ones in their places.</summary>
    public BundleFiles Bundles => new(shipped.Bundles.Select(bundle => (bundle, shipped.FileOf(bundle)!))
        .Concat(Current().Where(IsThere).Select(bundle => (bundle.abname, Local(bundle)))));

    /// <summary>Downloads newer bundles. True when some were accepted.</summary>
    /// <param name="source">A folder, or an address on the web with the same files.</param>
    public async Task<bool> Run(string source)
    {
        try
        {
            string text = Encoding.UTF8.GetString(await Fetch(source, List, MostListBytes)).TrimStart('\uFEFF');
            if (text.TrimStart() is "" or ['<' or '{', ..]) throw new InvalidDataException($"The source has nothing or a web page in place of {List}.");
            IReadOnlyList<AssetHashCfg> offered = AssetHashCfg.Read(text), current = Current();
            // An unchanged bundle keeps the version under which it was downloaded.
            AssetHashCfg[] wanted = [.. offered.Where(FitsGame)
                .Select(bundle => current.FirstOrDefault(bundle.HasContentOf) ?? Rename(bundle, current))];
            AssetHashCfg[] newer = [.. wanted.Where(bundle => !IsShipped(bundle))];
            AssetHashCfg[] missing = [.. newer.Where(bundle => !IsSound(bundle, ReadLocal(bundle)))];
            Log.Info($"{missing.Length} newer bundles, {missing.Sum(bundle => (long)bundle.length) / 1024} kB; "
                + $"{offered.Count - wanted.Length} for other versions of the game");
            foreach (AssetHashCfg bundle in missing) await Download(source, bundle);
            if (!newer.All(IsThere)) throw new InvalidDataException("Not all of them can be opened.");
            // The running game may still read the bundles that it started with.
            Clean(current.Concat(wanted));
            if (wanted.SequenceEqual(current)) return false;
            Disk.Replace(Path.Combine(folder, Accepted), Encoding.UTF8.GetBytes(AssetHashCfg.Write(wanted)));
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException
            or HttpRequestException or OperationCanceledException)
        {
            Log.Warning($"No update: {fault.Message}");
            return false;
        }
    }

    async Task Download(string source, AssetHashCfg bundle)
    {
        byte[] bytes = await Fetch(source, bundle.abname, bundle.length);
        if (!IsSound(bundle, bytes)) throw new InvalidDataException($"{bundle.abname} isn't what the list says.");
        Directory.CreateDirectory(Path.GetDirectoryName(Local(bundle))!);
        Disk.Replace(Local(bundle), bytes);
    }

    /// <param name="most">Greatest number of bytes.</param>
    static async Task<byte[]> Fetch(string source, string name, int most)
    {
        if (!Uri.TryCreate(source, UriKind.Absolute, out Uri? address) || address.IsFile) return await File.ReadAllBytesAsync(Path.Combine(source, name));
        using var web = new HttpClient { Timeout = TimeSpan.FromMinutes(2), MaxResponseContentBufferSize = Math.Max(1, most) };
        return await web.GetByteArrayAsync($"{source.TrimEnd('/')}/{name}");
    }

    IReadOnlyList<AssetHashCfg> Current()
    {
        string file = Path.Combine(folder, Accepted);
        return File.Exists(file) ? [.. AssetHashCfg.Read(File.ReadAllText(file)).Where(FitsGame)] : [];
    }

    /// <summary>False for bundles of another version of the game: with them, the main page may not open. Versions like "7" are for all.</summary>
    static bool FitsGame(AssetHashCfg bundle) => !bundle.version.Contains('.') || bundle.version.Split(Mark)[0] == Device.Version;

    /// <summary>Gives a changed bundle that comes under its old version another file: the old one counts until all have arrived.</summary>
    static AssetHashCfg Rename(AssetHashCfg bundle, IReadOnlyList<AssetHashCfg> current) =>
        current.Any(used => used.File == bundle.File) ? bundle with { version = $"{bundle.version}{Mark}{bundle.md5}" } : bundle;

    void Clean(IEnumerable<AssetHashCfg> kept)
    {
        if (!Directory.Exists(folder)) return;
        HashSet<string> files = [.. kept.Select(Local).Select(Path.GetFullPath)];
        foreach (string file in Directory.EnumerateFiles(folder, "*#*" + BundleFiles.Ending, SearchOption.AllDirectories))
            if (!files.Contains(Path.GetFullPath(file))) File.Delete(file);
    }

    string Local(AssetHashCfg bundle) => Path.Combine(folder, bundle.File);
    byte[]? ReadLocal(AssetHashCfg bundle) => File.Exists(Local(bundle)) ? File.ReadAllBytes(Local(bundle)) : null;
    bool IsThere(AssetHashCfg bundle) => new FileInfo(Local(bundle)) is { Exists: true } file && file.Length == bundle.length
        && new BundleFiles([(bundle.abname, file.FullName)]).Open(bundle.abname) != null;
    bool IsShipped(AssetHashCfg bundle) => shipped.FileOf(bundle.abname) is { } file && IsSound(bundle, File.ReadAllBytes(file));

    static bool IsSound(AssetHashCfg bundle, byte[]? bytes) =>
        bytes?.Length == bundle.length && Convert.ToHexString(MD5.HashData(bytes)).Equals(bundle.md5, StringComparison.OrdinalIgnoreCase);
}
