using System.Collections.Concurrent;

namespace Qelmarch.Engine;

/// <summary>
/// Work that a frame has no time for: done on other threads, handed over on the main one. What was asked for last is done first. Every frame
/// asks again for all that it misses, from back to front: so buttons and faces come before people, people before the ground they stand on, and
/// whatever can be seen before what is only fetched ahead.
/// </summary>
public static class BackgroundWork
{
    /// <summary>Work that waits for a free hand.</summary>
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

        /// <summary>It is needed now. Whoever still waits for it asks again.</summary>
        public void Ask() => Volatile.Write(ref asked, Interlocked.Increment(ref asks));
    }

    /// <summary>What one frame takes over at most (one piece always): more would be felt when it goes on to the graphics card.</summary>
    const int BytesPerFrame = 12 << 20;

    static readonly List<Job> Jobs = [];
    static readonly SemaphoreSlim Ordered = new(0);
    static readonly ConcurrentQueue<(int Bytes, Action Deliver)> Done = new();
    static readonly SemaphoreSlim Finished = new(0);
    static int pending;

    /// <summary>How many work at the same time; 0 before there was any work.</summary>
    internal static int Hands { get; private set; }

    /// <summary>Something is being made or hasn't been handed over yet.</summary>
    internal static bool IsBusy => Volatile.Read(ref pending) > 0;

    /// <param name="work">Runs on another thread. Gives what it weighs, and the rest of the work for the main thread.</param>
    public static Job Do(string what, Func<(int Bytes, Action Deliver)> work)
    {
        Interlocked.Increment(ref pending);
        if (Hands == 0) Hire();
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

    /// <summary>Waits until everything has been made and handed over. For loading screens of tools; a window never waits.</summary>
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

    /// <summary>Two at least: one may be at something long when a button is asked for.</summary>
    static void Hire()
    {
        Hands = Math.Clamp(Environment.ProcessorCount - 1, 2, 8);
        for (int i = 0; i < Hands; i++) new Thread(Work) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Background work" }.Start();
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
