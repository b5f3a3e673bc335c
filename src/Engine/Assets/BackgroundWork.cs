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
        /// <summary>Number of requests for all jobs so far.</summary>
        static long requests;
        /// <summary>Number of the last request for this job. The highest comes first.</summary>
        long lastRequest;

        internal Job(Action work)
        {
            Work = work;
            Ask();
        }

        internal Action Work { get; }
        internal long LastRequest => Volatile.Read(ref lastRequest);

        /// <summary>Puts the job in front of all others. Called again in each frame that misses the result.</summary>
        public void Ask() => Volatile.Write(ref lastRequest, Interlocked.Increment(ref requests));
    }

    /// <summary>Most bytes that one frame delivers, unless a single result is larger. More would delay the frame on the way to the graphics card.</summary>
    const int BytesPerFrame = 12 << 20;

    static readonly List<Job> Jobs = [];
    /// <summary>Released for each new job. The threads wait for it.</summary>
    static readonly SemaphoreSlim Ordered = new(0);
    static readonly ConcurrentQueue<(int Bytes, Action Deliver)> Done = new();
    /// <summary>Released for each result. Finish waits for it.</summary>
    static readonly SemaphoreSlim Finished = new(0);
    /// <summary>Number of jobs whose results weren't delivered yet.</summary>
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
            Job next = Jobs.MaxBy(static job => job.LastRequest)!;
            Jobs.Remove(next);
            return next;
        }
    }
}
