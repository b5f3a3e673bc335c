using Qelmarch.Engine;

namespace Qelmarch.Bench;

/// <summary>A computer that keeps its files in a folder and does nothing else.</summary>
sealed class BenchDevice(string folder) : IDevice
{
    public static BenchDevice Fresh() => new(Directory.CreateTempSubdirectory("qelmarch").FullName);

    public string DataFolder => folder;
    public string Clipboard { get; set; } = "";
    public bool KeepAwake { set { } }
    public bool HasNetwork => false;
    public void OpenLink(string address) { }
    public void Quit() { }
}
