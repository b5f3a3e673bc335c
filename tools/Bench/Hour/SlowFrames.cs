using System.Diagnostics;

namespace Qelmarch.Bench;

/// <summary>
/// Collects frames that took too long, each with the time that this thread worked, waited for the garbage collector and compiled. The rest is the
/// fault of other programs.
/// </summary>
sealed class SlowFrames
{
    /// <summary>Milliseconds from which on a frame is felt as a jerk.</summary>
    const double Felt = 33;
    /// <summary>Number of frames that are printed at most.</summary>
    const int Shown = 30;

    readonly List<(double Taken, double Own, double Collected, double Compiled, string Doing)> slow = [];
    /// <summary>Linux's file that begins with the nanoseconds that this thread has worked; null on other systems.</summary>
    readonly FileStream? ownTime = OperatingSystem.IsLinux() ? File.OpenRead("/proc/thread-self/schedstat") : null;
    readonly byte[] line = new byte[100];
    int frames;
    long began;
    double worked;
    TimeSpan collected, compiled;

    public void Begin()
    {
        began = Stopwatch.GetTimestamp();
        worked = Worked();
        collected = GC.GetTotalPauseDuration();
        compiled = Compiled;
    }

    public void End(string doing)
    {
        frames++;
        double taken = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        if (taken <= Felt) return;
        double waited = (GC.GetTotalPauseDuration() - collected).TotalMilliseconds;
        // The garbage collector may have run on this thread. Its time is then in both numbers.
        slow.Add((taken, Math.Min(taken, Worked() - worked + waited), waited, (Compiled - compiled).TotalMilliseconds, doing));
    }

    public void Print()
    {
        int felt = slow.Count(static one => one.Own > Felt);
        Console.WriteLine($"{felt} of {frames} frames took longer than {Felt} ms, and {slow.Count} with what others did on this machine.");
        Console.WriteLine("     ms  own  collected  compiled");
        foreach ((double taken, double own, double collected, double compiled, string doing) in slow.OrderByDescending(static one => one.Own).Take(Shown))
            Console.WriteLine($"{taken,7:0}  {own,3:0}  {collected,9:0}  {compiled,8:0}  {doing}");
    }

    static TimeSpan Compiled => System.Runtime.JitInfo.GetCompilationTime(currentThread: true);

    /// <summary>Milliseconds that this thread has worked; on systems other than Linux, milliseconds of the clock.</summary>
    double Worked()
    {
        if (ownTime == null) return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
        int length = RandomAccess.Read(ownTime.SafeFileHandle, line, 0);
        int end = line.AsSpan(0, length).IndexOf((byte)' ');
        return long.Parse(line.AsSpan(0, end)) / 1e6;
    }
}
