using System.Collections.Concurrent;

namespace Qelmarch.Engine;

/// <summary>
/// Does work that would delay a frame on other threads, and delivers the results on the main thread. The latest request comes first: each frame asks
/// again for what it misses, from back to front, so that buttons and faces are there before the ground.
/// </summary>
public static class BackgroundWork
{
    /// <summary>Work that waits for a free thread.</summary>
    public sealed class Job
    {
        static long asks;
        long asked;

        internal Job(Action work)
        {
            Work = work;
            Ask();
        }

        internal Action Work { get; }
        internal long Asked => Volatile.Read(ref asked);

        /// <summary>Puts the job in front of all others. Called again in each frame that misses the result.</summary>
        public void Ask() => Volatile.Write(ref asked, Interlocked.Increment(ref asks));
    }

    /// <summary>Most bytes that one frame delivers, unless a single result is larger. More would delay the frame on the way to the graphics card.</summary>
    const int BytesPerFrame = 12 << 20;

    static readonly List<Job> Jobs = [];
    static readonly SemaphoreSlim Ordered = new(0);
    static readonly ConcurrentQueue<(int Bytes, Action Deliver)> Done = new();
    static readonly SemaphoreSlim Finished = new(0);
    static int pending;

    /// <summary>Number of threads; 0 before the first job.</summary>
    internal static int ThreadCount { get; private set; }

    /// <summary>True while something is being made or waits for delivery.</summary>
    internal static bool IsBusy => Volatile.Read(ref pending) > 0;

    /// <param name="work">Runs on another thread. Returns the size of the result in bytes, and what the main thread has to do with it.</param>
    public static Job Do(string what, Func<(int Bytes, Action Deliver)> work)
    {
        Interlocked.Increment(ref pending);
        if (ThreadCount == 0) StartThreads();
        var job = new Job(() =>
        {
            try { Done.Enqueue(work()); }
            catch (Exception fault) { Done.Enqueue((0, () => Log.Fault(fault, what))); }
            Finished.Release();
        });
        lock (Jobs) Jobs.Add(job);
        Ordered.Release();
        return job;
    }

    internal static void Deliver()
    {
        int bytes = 0;
        while (bytes < BytesPerFrame && Done.TryDequeue(out (int Bytes, Action Deliver) piece))
        {
            HandOver(piece.Deliver);
            bytes += piece.Bytes;
        }
    }

    /// <summary>Waits until everything has been made and delivered. Only for tools: a window would freeze.</summary>
    public static void Finish()
    {
        while (IsBusy)
        {
            if (Done.TryDequeue(out (int Bytes, Action Deliver) piece)) HandOver(piece.Deliver);
            else Finished.Wait(20);
        }
    }

    static void HandOver(Action deliver)
    {
        Interlocked.Decrement(ref pending);
        try { deliver(); }
        catch (Exception fault) { Log.Fault(fault, "Handing over"); }
    }

    /// <summary>Starts at least two threads, so that one long job doesn't block the others.</summary>
    static void StartThreads()
    {
        ThreadCount = Math.Clamp(Environment.ProcessorCount - 1, 2, 8);
        for (int i = 0; i < ThreadCount; i++)
        {
            var thread = new Thread(Work) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Background work" };
            thread.Start();
        }
    }

    static void Work()
    {
        while (true)
        {
            Ordered.Wait();
            Next().Work();
        }
    }

    static Job Next()
    {
        lock (Jobs)
        {
            Job next = Jobs.MaxBy(static job => job.Asked)!;
            Jobs.Remove(next);
            return next;
        }
    }
}
