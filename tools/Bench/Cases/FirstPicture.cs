using System.Diagnostics;
using System.Globalization;
using Qelmarch.Engine;
using Qelmarch.Game;
using SkiaSharp;

namespace Qelmarch.Bench;

/// <summary>From nothing to the first picture, in a process of its own.</summary>
static class FirstPicture
{
    public const string Argument = "--first-picture";

    static readonly string folder = Path.Combine(Path.GetTempPath(), "qelmarch-bench");

    [Bench]
    static IEnumerable<Measure> Start()
    {
        Run();   // the first run paints
        yield return new("start to first picture, second run", Enumerable.Range(0, 3).Min(_ => Run()), Unit.Milliseconds, 1500);
    }

    static double Run()
    {
        using Process process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, Argument) { RedirectStandardOutput = true })!;
        string shown = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? double.Parse(shown, CultureInfo.InvariantCulture) : throw new InvalidOperationException("The game didn't start.");
    }

    /// <summary>Prints how long this process took until it had drawn the picture.</summary>
    public static int Show()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Screen.Design.X, (int)Screen.Design.Y));
        GameHost.Start(new BenchDevice(Directory.CreateDirectory(folder).FullName), BundleFiles.BesideProgram());
        Assets.KeepPictures(Path.Combine(folder, "pictures"));
        World.Frame(1 / 60.0, surface.Canvas);
        Workshop.Finish();
        World.Frame(1 / 60.0, surface.Canvas);
        Console.WriteLine((DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
        Assets.EndKeeping();
        return 0;
    }
}

sealed class BenchDevice(string folder) : IDevice
{
    public string DataFolder => folder;
    public string Clipboard { get; set; } = "";
    public bool KeepAwake { set { } }
    public bool HasNetwork => false;
    public void OpenLink(string address) { }
    public void Quit() { }
}
