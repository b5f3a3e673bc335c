namespace Qelmarch.Engine;

/// <summary>What the computer and its window can do for the game.</summary>
public interface IDevice
{
    /// <summary>The one folder that the game may write to.</summary>
    string DataFolder { get; }
    string Clipboard { get; set; }
    /// <summary>True keeps the display from going dark.</summary>
    bool KeepAwake { set; }
    bool HasNetwork { get; }
    void OpenLink(string address);
    void Quit();
}

/// <summary>The computer on which the game runs, and the version of the game.</summary>
public static class Device
{
    public const string Package = "qelmarch";

    public static IDevice Host { get => field ?? throw new InvalidOperationException("No host has been set."); set; }

    public static string Version { get; } = typeof(Device).Assembly.GetName().Version?.ToString(3) ?? "1.0.0";
    public static string DataFolder => Host.DataFolder;

    /// <summary>Fired with true when the window is hidden or minimised, with false when it comes back.</summary>
    public static event Action<bool>? Paused;
    /// <summary>Fired before the program ends: the last chance to save.</summary>
    public static event Action? Quitting;

    public static void TellPaused(bool paused) => Paused?.Invoke(paused);
    public static void TellQuitting() => Quitting?.Invoke();
}
