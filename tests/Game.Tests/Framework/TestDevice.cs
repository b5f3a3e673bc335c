namespace Qelmarch.Game.Tests;

sealed class TestDevice : IDevice, IDisposable
{
    public string DataFolder { get; } = Path.Combine(Path.GetTempPath(), $"qelmarch-{Guid.NewGuid():N}");
    public string Clipboard { get; set; } = "";
    public bool KeepAwake { set { } }
    public bool HasNetwork { get; set; }
    public int Quits { get; private set; }
    public void OpenLink(string address) { }
    public void Quit() => Quits++;

    public void Dispose() { if (Directory.Exists(DataFolder)) Directory.Delete(DataFolder, recursive: true); }
}
