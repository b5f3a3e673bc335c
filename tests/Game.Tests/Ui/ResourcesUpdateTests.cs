using System.Security.Cryptography;

namespace Qelmarch.Game.Tests.Ui;

public sealed class ResourcesUpdateTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("qelmarch").FullName;
    readonly List<string> lines = ["version,7"];

    string Source => Path.Combine(root, "source");
    string Own => Path.Combine(root, "deep/own");

    public ResourcesUpdateTests()
    {
        Directory.CreateDirectory(Path.Combine(root, "shipped/pages"));
        File.WriteAllBytes(Path.Combine(root, "shipped/pages/start.bundle"), Content(1));
        File.WriteAllBytes(Path.Combine(root, "shipped/pages/other.bundle"), Content(1));
    }

    public void Dispose() => Directory.Delete(root, recursive: true);

    static byte[] Content(byte mark) => Bundle.Pack([], [("page", "xml", [mark])]);

    void Offer(string name, byte[] bytes, byte[]? delivered = null)
    {
        lines.Add($"{name},{Convert.ToHexString(MD5.HashData(bytes))},{bytes.Length}");
        string file = Path.GetFullPath(Path.Combine(Source, name));
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, delivered ?? bytes);
    }

    /// <summary>Another start of the game: updates, and what the pages hold at the next one.</summary>
    async Task<(bool IsNew, int? Start, int? Other)> Play()
    {
        Directory.CreateDirectory(Source);
        File.WriteAllLines(Path.Combine(Source, "assetbundleConfig_Android"), lines);
        ResourcesUpdate updates = new(Own, new(Path.Combine(root, "shipped")));
        bool isNew = await updates.Run(Source);
        return (isNew, updates.Bundles.Read("pages/start", "page")?[0], updates.Bundles.Read("pages/other", "page")?[0]);
    }

    [Fact]
    public async Task Newer_bundles_count_together_until_the_list_drops_them()
    {
        Assert.Equal((false, 1, 1), await Play());
        Offer("pages/start", Content(2));
        Offer("pages/other", Content(1));
        Assert.Equal((true, 2, 1), await Play());
        Assert.Equal("start#7.bundle", Path.GetFileName(Assert.Single(Directory.GetFiles(Own, "*.bundle", SearchOption.AllDirectories))));
        Assert.Equal((false, 2, 1), await Play());
        File.Delete(Path.Combine(Source, "pages/start"));
        lines[0] = "version,8";   // the bundle hasn't changed, so it isn't downloaded again
        Assert.Equal((false, 2, 1), await Play());
        lines.RemoveAt(1);
        Assert.Equal((true, 1, 1), await Play());
        await Play();
        Assert.Empty(Directory.GetFiles(Own, "*.bundle", SearchOption.AllDirectories));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(-1)]   // whole, but not what the list says
    public async Task Damaged_download_changes_nothing(int cutTo)
    {
        Offer("pages/start", Content(2));
        Offer("pages/other", Content(2), cutTo < 0 ? Content(3) : Content(2)[..cutTo]);
        Assert.Equal((false, 1, 1), await Play());
        File.WriteAllBytes(Path.Combine(Source, "pages/other"), Content(2));
        Assert.Equal((true, 2, 2), await Play());
    }

    [Fact]
    public async Task Bundles_that_cant_be_opened_are_ignored()
    {
        Offer("pages/start", new byte[99]);
        for (int start = 0; start < 2; start++) Assert.Equal((false, 1, 1), await Play());
        lines.RemoveAt(1);
        Offer("pages/start", Content(2));
        Assert.Equal((true, 2, 1), await Play());
        File.WriteAllBytes(Assert.Single(Directory.GetFiles(Own, "start*", SearchOption.AllDirectories)), new byte[Content(2).Length]);
        Assert.Equal((byte?)1, new ResourcesUpdate(Own, new(Path.Combine(root, "shipped"))).Bundles.Read("pages/start", "page")?[0]);
    }

    [Theory]
    [InlineData("../evil")]
    [InlineData("pages/../../../evil")]
    [InlineData(@"..\evil")]
    [InlineData("/evil")]
    [InlineData("C:evil")]
    [InlineData("pages//evil")]
    public async Task Bundle_names_cant_leave_their_folder(string name)
    {
        lines.Add($"{name},{new string('0', 32)},1");
        lines.Add("version,../../8");
        lines.Add("pages/start,nonsense,many");
        Offer("pages/start", Content(2));
        Assert.Equal((true, 2, 1), await Play());
        Assert.DoesNotContain(Directory.GetFiles(root, "*", SearchOption.AllDirectories), file => file.Contains("evil"));
    }
}
