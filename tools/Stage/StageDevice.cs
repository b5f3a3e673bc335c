using Qelmarch.Engine;

namespace Qelmarch.Stage;

/// <summary>A machine without a network whose clipboard and links nobody else sees.</summary>
sealed class StageDevice(string folder) : IDevice
{
    public bool HasQuit { get; private set; }
    public string DataFolder => folder;
    public string Clipboard { get; set; } = "";
    public bool KeepAwake { set { } }
    public bool HasNetwork => false;
    public void OpenLink(string address) => Console.WriteLine($"  opens {address}");
    public void Quit() => HasQuit = true;
}
