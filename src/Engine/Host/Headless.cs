namespace Qelmarch.Engine;

/// <summary>A computer without window, network or browser, for tests and tools.</summary>
public class Headless(string dataFolder) : IDevice
{
    /// <summary>Creates one with a new empty folder.</summary>
    public static Headless Fresh() => new(Directory.CreateTempSubdirectory("qelmarch").FullName);

    public string DataFolder => dataFolder;
    public string Clipboard { get; set; } = "";
    public bool KeepsAwake { get; private set; }
    public bool KeepAwake { set => KeepsAwake = value; }
    public bool HasNetwork { get; set; }
    /// <summary>How often the game has asked to end.</summary>
    public int Quits { get; private set; }
    public void OpenLink(string address) => Log.Warning($"Nothing opens links here: {address}");
    public void Quit() => Quits++;
}
