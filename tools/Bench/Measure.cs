using System.Diagnostics;

namespace Qelmarch.Bench;

enum Unit { Times, Milliseconds, Bytes }

/// <summary>Result of one measurement, with the limit that it must not exceed.</summary>
sealed record Measure(string Name, double Value, Unit Unit, double Limit);

/// <summary>Marks a static method, in any class here, that gives measures.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class BenchAttribute : Attribute;

static class Timing
{
    /// <summary>Milliseconds of one call of each action: the fastest of many, because other programs can only slow it down.</summary>
    public static double[] Of(int rounds, params Action[] actions) => [.. All(rounds, actions).Select(static times => times.Min())];

    /// <summary>Milliseconds of one call of each action: the median of many, for actions that wait for a disk.</summary>
    public static double[] Usual(int rounds, params Action[] actions) =>
        [.. All(rounds, actions).Select(static times => times.Order().ElementAt(times.Length / 2))];

    /// <summary>Times of all calls. The actions take turns, so that other programs slow all of them alike.</summary>
    static double[][] All(int rounds, Action[] actions)
    {
        var times = new double[actions.Length][];
        for (int i = 0; i < actions.Length; i++) times[i] = new double[rounds];
        for (int round = -rounds / 4; round < rounds; round++)
            for (int i = 0; i < actions.Length; i++)
            {
                long began = Stopwatch.GetTimestamp();
                actions[i]();
                if (round >= 0) times[i][round] = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
            }
        return times;
    }

    /// <summary>Bytes that one call leaves for the garbage collector.</summary>
    public static double Garbage(int calls, Action action)
    {
        for (int i = 0; i < calls; i++) action();
        return Enumerable.Range(0, 3).Min(_ =>
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < calls; i++) action();
            return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)calls;
        });
    }
}
