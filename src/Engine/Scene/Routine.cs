using System.Collections;

namespace Qelmarch.Engine;

/// <summary>
/// A running routine. It can yield null to wait for the next frame, a <see cref="Wait"/>, another routine to wait for, or steps to run in between.
/// </summary>
public sealed class Routine
{
    readonly Stack<IEnumerator> steps = new();
    bool isRunning;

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
    /// <summary>True when an exception has ended it. Routines that wait for it go on all the same.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Ends the routine. One that stops itself still runs to its next wait.</summary>
    public void Stop()
    {
        IsDone = true;
        if (!isRunning) DropSteps();   // dropped while it runs, a step would lose its variables
    }

    /// <summary>Runs to the next wait.</summary>
    internal void Go()
    {
        isRunning = true;
        try { Advance(); }
        catch (Exception fault)
        {
            Log.Fault(fault, $"{Name} of {Owner}");
            HasFailed = true;
            IsDone = true;
        }
        isRunning = false;
        if (IsDone) DropSteps();
    }

    void Advance()
    {
        while (!IsDone && steps.TryPeek(out IEnumerator? current))
        {
            if (!current.MoveNext())
            {
                steps.Pop();
                continue;
            }
            Awaited = current.Current;
            if (Awaited is not IEnumerator inner) return;
            steps.Push(inner);
        }
        IsDone = true;
    }

    void DropSteps()
    {
        while (steps.TryPop(out IEnumerator? rest)) (rest as IDisposable)?.Dispose();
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
