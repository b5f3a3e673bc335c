using System.Collections;

namespace Qelmarch.Engine;

/// <summary>A running step function. Yield null for the next frame, a <see cref="Wait"/>, a routine, or steps to run in between.</summary>
public sealed class Routine
{
    readonly Stack<IEnumerator> steps = new();

    internal Routine(SceneObject owner, IEnumerator first, string name)
    {
        Owner = owner;
        Name = name;
        steps.Push(first);
    }

    internal SceneObject Owner { get; }
    internal string Name { get; }
    internal object? Awaited { get; private set; }
    public bool IsDone { get; private set; }
    /// <summary>A fault has ended it. Whoever waits for it goes on all the same.</summary>
    public bool HasFailed { get; private set; }

    public void Stop()
    {
        IsDone = true;
        while (steps.TryPop(out IEnumerator? rest)) (rest as IDisposable)?.Dispose();
    }

    /// <summary>Goes on to the next wait.</summary>
    internal void Go()
    {
        try
        {
            while (!IsDone && steps.TryPeek(out IEnumerator? current))
            {
                if (!current.MoveNext())
                {
                    if (steps.Count > 0 && steps.Peek() == current) steps.Pop();
                    continue;
                }
                Awaited = current.Current;
                if (Awaited is not IEnumerator inner) return;
                steps.Push(inner);
            }
            IsDone = true;
        }
        catch (Exception fault)
        {
            Log.Fault(fault, $"{Name} of {Owner}");
            HasFailed = true;
            Stop();
        }
    }

    internal bool IsDue => Awaited switch
    {
        null => true,
        Wait.Until until => Clock.Now >= until.Time,
        Routine other => other.IsDone,
        Wait => false,
        _ => true,
    };
}
