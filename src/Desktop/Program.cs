/*
 * Claims the player's folder, then loads the first page on another thread while the window opens
 * here, and joins both before the window runs. The exit code is 0 after a normal end, otherwise 1.
 * Disposal runs backwards, so the folder is released last, after the log is closed.
 */
using System.Runtime.InteropServices;
using Qelmarch.Desktop;
using Qelmarch.Engine;
using Qelmarch.Game;

const int MostCalls = 10;

IDisposable? claim;
// A game that was just closed may still be saving. This waits for it.
for (int calls = 0; !DesktopDevice.TryClaimFolder(out claim); calls++)
{
    // An unanswered call waits about a second, then the folder is tried again; the eleventh in a
    // row gives up.
    if (!SingleInstanceSignal.CallRunningGame(DesktopDevice.Folder) && calls < MostCalls) continue;
    Console.Error.WriteLine("Qelmarch is already running.");
    return 1;
}
using IDisposable? claimed = claim;
// Opened after the claim, as it renames the previous log, and outside the try, so that the catch
// blocks can still write to it.
using var log = new LogFile(DesktopDevice.Folder);
try
{
    var machine = new DesktopDevice();
    // Loads the first page while the system opens the window.
    Task start = Task.Run(() =>
    {
        if (!FixedTimeMode.IsOn) Chance.Seed((ulong)DateTime.Now.Ticks);
        GameHost.Start(machine, BundleFiles.BesideProgram());
        Assets.KeepPictures(Path.Combine(DesktopDevice.Folder, "pictures"));
        World.Frame(0);
    });
    using var window = new Window(GameHost.Title);
    // Rethrows a loading fault as itself, not inside an AggregateException.
    start.GetAwaiter().GetResult();
    machine.Window = window;
    window.ShowIcon();
    using var signal = new SingleInstanceSignal(DesktopDevice.Folder, window.ComeForward);
    using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
    using var terminalClosed = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
    window.Run();
    return 0;

    void End(PosixSignalContext signal)
    {
        // Stops the signal's default handling from ending the process before the window closes.
        signal.Cancel = true;
        window.Close();
    }
}
catch (NoDisplayException fault)
{
    Console.Error.WriteLine($"Qelmarch needs a display to open its window: {fault.Message}");
    if (!FixedTimeMode.IsOn) Window.Tell(GameHost.Title, $"窗口开不出来。\nNo window can be opened: {fault.Message}");
    return 1;
}
catch (Exception fault)
{
    Log.Fault(fault, "The game had to stop");
    string told = $"游戏出了岔子，只好停下。经过写在 log.txt 里。\nThe game had to stop. log.txt says why:\n{DesktopDevice.Folder}";
    if (!FixedTimeMode.IsOn) Window.Tell(GameHost.Title, told);
    return 1;
}
