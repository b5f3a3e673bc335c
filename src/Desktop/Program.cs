using System.Runtime.InteropServices;
using Qelmarch.Desktop;
using Qelmarch.Engine;
using Qelmarch.Game;

const int MostRings = 10;

IDisposable? claim;
// One that was just closed may still be saving: that is waited for.
for (int rings = 0; !Machine.TryClaimFolder(out claim); rings++)
{
    if (!Doorbell.Ring(Machine.Folder) && rings < MostRings) continue;
    Console.Error.WriteLine("Qelmarch is already running.");
    return 1;
}
using IDisposable? claimed = claim;
using var log = new LogFile(Machine.Folder);
try
{
    var machine = new Machine();
    // The system takes its time to open a window: until then the first page is ready.
    Task start = Task.Run(() =>
    {
        if (!Standstill.IsOn) Chance.Seed((ulong)DateTime.Now.Ticks);
        GameHost.Start(machine, BundleFiles.BesideProgram());
        Assets.KeepPictures(Path.Combine(Machine.Folder, "pictures"));
        World.Frame(0);
    });
    using var window = new Window(GameHost.Title);
    start.GetAwaiter().GetResult();
    machine.Window = window;
    window.ShowIcon();
    using var doorbell = new Doorbell(Machine.Folder, window.ComeForward);
    using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
    using var terminalClosed = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
    window.Run();
    return 0;

    void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        window.Close();
    }
}
catch (NoDisplayException fault)
{
    Console.Error.WriteLine($"Qelmarch needs a display to open its window: {fault.Message}");
    if (!Standstill.IsOn) Window.Tell(GameHost.Title, $"窗口开不出来。\nNo window can be opened: {fault.Message}");
    return 1;
}
catch (Exception fault)
{
    Log.Fault(fault, "The game had to stop");
    string told = $"游戏出了岔子，只好停下。经过写在 log.txt 里。\nThe game had to stop. log.txt says why:\n{Machine.Folder}";
    if (!Standstill.IsOn) Window.Tell(GameHost.Title, told);
    return 1;
}
