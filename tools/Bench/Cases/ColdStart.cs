using System.Diagnostics;
using System.Globalization;
using Qelmarch.Engine;
using Qelmarch.Game;
using SkiaSharp;

namespace Qelmarch.Bench;

/// <summary>Measures what is slow only once. Each run is a new process.</summary>
static class ColdStart
{
    const int Runs = 7;

    static readonly Dictionary<string, Func<double>> Tasks = new() { ["first-picture"] = FirstPicture, ["all-tables"] = AllTables };
    static readonly string Folder = Path.Combine(Path.GetTempPath(), "qelmarch-bench");

    [Bench]
    static IEnumerable<Measure> Start()
    {
        Run("first-picture");   // The first run paints the pictures and saves them.
        yield return new("start to first picture, second run", Best("first-picture"), Unit.Milliseconds, 1600);
        yield return new("all tables loaded by a new process", Best("all-tables"), Unit.Milliseconds, 400);
    }

    /// <summary>Does the task that the program was called for and prints its milliseconds. False: it was called for something else.</summary>
    public static bool IsTask(string[] args)
    {
        if (args is not [var name] || !Tasks.TryGetValue(name, out Func<double>? task)) return false;
        Console.WriteLine(task().ToString(CultureInfo.InvariantCulture));
        return true;
    }

    static double Best(string task) => Enumerable.Range(0, Runs).Min(_ => Run(task));

    static double Run(string task)
    {
        string host = Environment.ProcessPath!, program = Environment.GetCommandLineArgs()[0];
        bool isHosted = Path.GetFileNameWithoutExtension(host) == "dotnet";   // started as "dotnet Qelmarch.Bench.dll"
        using Process process = Process.Start(new ProcessStartInfo(host, isHosted ? [program, task] : [task]) { RedirectStandardOutput = true })!;
        string shown = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? double.Parse(shown, CultureInfo.InvariantCulture) : throw new InvalidOperationException($"{task} failed.");
    }

    static double FirstPicture()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Screen.Design.X, (int)Screen.Design.Y));
        GameHost.Start(new Headless(Directory.CreateDirectory(Folder).FullName), BundleFiles.BesideProgram());
        Assets.KeepPictures(Path.Combine(Folder, "pictures"));
        World.Frame(1 / 60.0, surface.Canvas);
        BackgroundWork.Finish();
        World.Frame(1 / 60.0, surface.Canvas);
        double taken = Taken();
        Assets.EndKeeping();
        return taken;
    }

    static double AllTables()
    {
        GameHost.UseContent(BundleFiles.BesideProgram());
        double before = Taken();
        foreach (TableIdx table in TableResMgr.m_tablePathDict.Keys) TableResMgr.GetTable(table);
        return Taken() - before;
    }

    /// <summary>
    /// Milliseconds since the process began, or the processor time of all its threads if that is less: other programs can't spoil it.
    /// </summary>
    static double Taken()
    {
        TimeSpan byClock = DateTime.Now - Process.GetCurrentProcess().StartTime, worked = Environment.CpuUsage.TotalTime;
        return Math.Min(byClock.TotalMilliseconds, worked.TotalMilliseconds);
    }
}
