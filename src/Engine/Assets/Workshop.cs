using System.Collections.Concurrent;

namespace Qelmarch.Engine;

/// <summary>Work that a frame has no time for: done on other threads, handed over on the main one.</summary>
public static class Workshop
{
    /// <summary>What one frame takes over at most (one piece always): more would be felt when it goes on to the graphics card.</summary>
    const int BytesPerFrame = 12 << 20;

    static readonly BlockingCollection<Action> Jobs = [];
    static readonly ConcurrentQueue<(int Bytes, Action Deliver)> Done = new();
    static readonly SemaphoreSlim Finished = new(0);
    static int pending, hands;

    /// <summary>Something is being made or hasn't been handed over yet.</summary>
    internal static bool IsBusy => Volatile.Read(ref pending) > 0;

    /// <param name="work">Runs on another thread. Gives what it weighs, and the rest of the work for the main thread.</param>
    public static void Do(string what, Func<(int Bytes, Action Deliver)> work)
    {
        Interlocked.Increment(ref pending);
        if (hands == 0) Hire();
        Jobs.Add(() =>
        {
            try { Done.Enqueue(work()); }
            catch (Exception fault) { Done.Enqueue((0, () => Log.Fault(fault, what))); }
            Finished.Release();
        });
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

    static void Hire()
    {
        hands = Math.Clamp(Environment.ProcessorCount - 1, 1, 8);
        for (int i = 0; i < hands; i++) new Thread(Work) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Workshop" }.Start();
    }

    static void Work()
    {
        foreach (Action job in Jobs.GetConsumingEnumerable()) job();
    }
}
