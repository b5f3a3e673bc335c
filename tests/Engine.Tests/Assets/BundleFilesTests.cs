/*
 * Packs small bundles in memory, writes them to a temporary folder and reads them back through
 * BundleFiles. A bundle goes by its path below that folder without the extension, an asset by its
 * name. What can't be found or read gives null instead of an exception.
 */
namespace Qelmarch.Engine.Tests;

public sealed class BundleFilesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Assets_are_found_by_bundle_and_name_in_any_case()
    {
        Directory.CreateDirectory(Path.Combine(folder, "pages"));
        byte[] bundle = Bundle.Pack(["looks"], [("Empty", "xml", []), ("StartPage", "xml", [1, 2, 3])]);
        File.WriteAllBytes(Path.Combine(folder, "pages/Loading.bundle"), bundle);
        var files = new BundleFiles(folder);

        Assert.Equal([1, 2, 3], files.Read("Pages/loading", "startpage"));
        // An asset without bytes is an empty array; null is kept for an unknown name or a path
        // that is merely a folder.
        Assert.Equal([], files.Read("pages/loading", "Empty")!);
        Assert.Equal(["looks"], files.Open("pages/loading")!.Needs);
        Assert.Null(files.Read("pages/loading", "Other"));
        Assert.Null(files.Read("pages", "StartPage"));
    }

    [Fact]
    public void Opened_bundles_stay_as_they_are_when_a_newer_version_is_installed()
    {
        string file = Path.Combine(folder, "pages.bundle");
        File.WriteAllBytes(file, Bundle.Pack([], [("a", "xml", [1]), ("b", "xml", [2])]));
        var files = new BundleFiles(folder);
        // Must come before the file is overwritten. The newer version has no "b" at all, so
        // reading it proves that the opened one is still in use.
        files.OpenAll();
        File.WriteAllBytes(file, Bundle.Pack([], [("a", "xml", [3, 4, 5])]));
        Assert.Equal([2], files.Read("pages", "b"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(14)]
    [InlineData(-1)]
    public void Truncated_bundle_is_logged_once_and_others_still_load(int length)
    {
        byte[] whole = Bundle.Pack([], [("a", "xml", new byte[40])]);
        File.WriteAllBytes(Path.Combine(folder, "whole.bundle"), whole);
        // A negative length counts from the end: -1 drops the last byte, while 0 leaves an empty
        // file.
        File.WriteAllBytes(Path.Combine(folder, "cut.bundle"), whole[..(length < 0 ? whole.Length + length : length)]);
        var files = new BundleFiles(folder);
        var told = new List<string>();
        void Hear(LogLevel level, string text) => told.Add(text);
        // The event is static, so the handler must be removed even after a failed assertion, or it
        // would go on listening during other tests.
        Log.Written += Hear;
        try
        {
            Assert.Null(files.Read("cut", "a"));
            Assert.Null(files.Read("cut", "a"));
        }
        finally { Log.Written -= Hear; }

        Assert.StartsWith("cut.bundle: ", Assert.Single(told));
        Assert.NotNull(files.Read("whole", "a"));
    }
}
