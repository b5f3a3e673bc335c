using System.Diagnostics;

namespace Qelmarch.Bench;

/// <summary>
/// Frames that a player feels. Others may keep the machine busy: what this thread has worked itself, and what the collector has kept it
/// waiting, tells whose fault it was.
/// </summary>
sealed class SlowFrames
{
    const double Felt = 33;
    const int Shown = 30;

    readonly List<(double Taken, double Worked, double Collected, string Doing)> slow = [];
    readonly FileStream? own = OperatingSystem.IsLinux() ? File.OpenRead("/proc/thread-self/schedstat") : null;
    readonly byte[] line = new byte[100];
    int frames;
    long began;
    double worked;
    TimeSpan collected;

    public void Begin() => (began, worked, collected) = (Stopwatch.GetTimestamp(), Worked(), GC.GetTotalPauseDuration());

    public void End(string doing)
    {
        frames++;
        double taken = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        if (taken > Felt) slow.Add((taken, Worked() - worked, (GC.GetTotalPauseDuration() - collected).TotalMilliseconds, doing));
    }

    public void Print()
    {
        Console.WriteLine($"{slow.Count(static one => one.Worked + one.Collected > Felt)} of {frames} frames took longer than {Felt} ms, and {slow.Count} with what others did on this machine.");
        Console.WriteLine("     ms  worked  collected");
        foreach ((double taken, double worked, double collected, string doing) in slow.OrderByDescending(static one => one.Worked + one.Collected).Take(Shown))
            Console.WriteLine($"{taken,7:0}  {worked,6:0}  {collected,9:0}  {doing}");
    }

    /// <summary>Milliseconds of this thread. Where the system doesn't tell, the clock has to do.</summary>
    double Worked()
    {
        if (own == null) return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
        int length = RandomAccess.Read(own.SafeFileHandle, line, 0);
        int end = line.AsSpan(0, length).IndexOf((byte)' ');
        return long.Parse(line.AsSpan(0, end)) / 1e6;
    }
}
