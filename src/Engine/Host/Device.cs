namespace Qelmarch.Engine;

/// <summary>What the machine and its window can do. Tests and tools run without one.</summary>
public interface IDevice
{
    /// <summary>The one folder that the game may write to.</summary>
    string DataFolder { get; }
    string Clipboard { get; set; }
    bool KeepAwake { set; }
    bool HasNetwork { get; }
    void OpenLink(string address);
    void Quit();
}

/// <summary>The application and the machine below it.</summary>
public static class Device
{
    public const string Package = "qelmarch";

    public static IDevice Host { get => field ?? throw new InvalidOperationException("No host has been set."); set; }

    public static string Version { get; } = typeof(Device).Assembly.GetName().Version?.ToString(3) ?? "1.0.0";
    public static string DataFolder => Host.DataFolder;

    /// <summary>The program loses the player's attention (true) or has it again.</summary>
    public static event Action<bool>? Paused;
    /// <summary>The last chance to write anything.</summary>
    public static event Action? Quitting;

    public static void TellPaused(bool paused) => Paused?.Invoke(paused);
    public static void TellQuitting() => Quitting?.Invoke();
}
