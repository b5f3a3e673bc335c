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

    [Fact]
    public async Task Running_game_keeps_its_bundles_when_the_version_doesnt_rise()
    {
        Offer("pages/start", Content(2));
        await Play();
        BundleFiles running = new ResourcesUpdate(Own, new(Path.Combine(root, "shipped"))).Bundles;
        running.Open("pages/start");
        lines.RemoveAt(1);
        Offer("pages/start", Bundle.Pack(["pages/other"], [("page", "xml", [3])]));
        Assert.Equal((true, 3, 1), await Play());
        Assert.Equal((byte?)2, running.Read("pages/start", "page")?[0]);
        Assert.Equal((false, 3, 1), await Play());
    }

    [Fact]
    public async Task Bundles_of_another_version_of_the_game_are_left_out()
    {
        Offer("pages/start", Content(2));
        lines[0] = $"version,{Device.Version}";
        Assert.Equal((true, 2, 1), await Play());
        // The player installs another version: its list and the source still have the old bundles.
        string list = Path.Combine(Own, "list");
        File.WriteAllText(list, File.ReadAllText(list).Replace(Device.Version, "0.9.0"));
        File.Move(Path.Combine(Own, $"pages/start#{Device.Version}.bundle"), Path.Combine(Own, "pages/start#0.9.0.bundle"));
        Assert.Equal((byte?)1, new ResourcesUpdate(Own, new(Path.Combine(root, "shipped"))).Bundles.Read("pages/start", "page")?[0]);
        lines[0] = "\uFEFFversion,0.9.0";   // some editors begin every text with that mark
        Assert.Equal((false, 1, 1), await Play());
    }

    [Theory]
    [InlineData("")]   // still being uploaded
    [InlineData("<html>Welcome to our hotel</html>")]
    [InlineData("""{ "error": "busy" }""")]
    public async Task Accepted_bundles_stay_when_the_source_has_no_list(string answer)
    {
        Offer("pages/start", Content(2));
        await Play();
        lines.Clear();
        lines.Add(answer);
        Assert.Equal((false, 2, 1), await Play());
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
