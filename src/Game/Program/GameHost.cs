using System.Globalization;

namespace Qelmarch.Game;

/// <summary>Starts the game for a window, a tool or a test, which then only asks for frames.</summary>
public static class GameHost
{
    public const string Title = "渠陵";

    /// <param name="files">Compiled content that was installed with the game.</param>
    public static void Start(IDevice device, BundleFiles files)
    {
        World.Reset();
        Device.Host = device;
        Preferences.Player = new(Path.Combine(device.DataFolder, "preferences.json"));
        Preferences.Secrets = new(Path.Combine(device.DataFolder, "secrets"), secret: true);
        RemoteSetControl.Load(Path.Combine(device.DataFolder, "online.json"));
        var updates = new ResourcesUpdate(Path.Combine(device.DataFolder, "gameassetbundle"), files);
        BundleFiles bundles = updates.Bundles;
        UseContent(bundles);
        _ = Task.Run(bundles.OpenAll);
        if (RemoteSetControl.Instance.UpdateSource is { Length: > 0 } source) _ = Task.Run(() => updates.Run(source));
        FirstScene.Create();
    }

    /// <summary>Sets the sources of assets, pages, tables, texts and fonts.</summary>
    public static void UseContent(IAssetSource files)
    {
        Assets.Source = PageLoader.Source = TableResMgr.Source = files;
        Assets.Maker = new Painter();
        PageWords.Know(typeof(GameHost).Assembly);
        PageLoader.Text = static id => int.TryParse(id, CultureInfo.InvariantCulture, out int number) ? GameUtil.FindText(number) : null;

        Fonts.Register("body", Art.Fonts.Body);
        Fonts.Register("bold", Art.Fonts.Bold);
        Fonts.Register("brush", Art.Fonts.Brush, without: "0123456789，、。");   // these characters of the font are hard to read
    }
}
