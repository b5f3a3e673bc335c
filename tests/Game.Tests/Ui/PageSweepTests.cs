namespace Qelmarch.Game.Tests.Ui;

public class PageSweepTests
{
    /// <summary>Makes every page there is, and tells everything at once that doesn't fit: controls, pictures, texts, bound fields.</summary>
    [Fact]
    public void Pages_open_without_faults()
    {
        using var game = new TestGame();
        BundleFiles files = BundleFiles.BesideProgram();
        List<PageFault> faults = [];
        List<string> missing = [];
        Binder.Missing += missing.Add;
        try
        {
            foreach (string bundle in files.Bundles.Where(bundle => bundle.StartsWith("uiprefabs/") && bundle != "uiprefabs/kit"))
                foreach (string name in files.Names(bundle)) PageLoader.Make(bundle, name, UIManager.Instance.uiRoot, faults)!.Destroy();
        }
        finally { Binder.Missing -= missing.Add; }
        Assert.Empty(faults.Select(fault => fault.ToString()).Concat(missing));
    }
}
