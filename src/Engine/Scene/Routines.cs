using System.Collections;

namespace Qelmarch.Engine;

/// <summary>What a routine can wait for besides the next frame (null) and another routine.</summary>
public abstract class Wait
{
    /// <summary>After this frame has been drawn.</summary>
    public static readonly Wait EndOfFrame = new Mark();
    public static readonly Wait FixedStep = new Mark();
    /// <summary>Scaled seconds.</summary>
    public static Wait Seconds(float seconds) => new Until(Clock.Now + seconds);

    sealed class Mark : Wait;
    internal sealed class Until(double time) : Wait { public readonly double Time = time; }
}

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

/// <summary>All running routines, in the order of their start.</summary>
internal static class Routines
{
    static readonly List<Routine> running = [];

    internal static Routine Run(SceneObject owner, IEnumerator steps, string name)
    {
        // "page.WaitForNull(3)" is known as "WaitForNull".
        name = name.Split('(')[0];
        var routine = new Routine(owner, steps, name[(name.LastIndexOf('.') + 1)..]);
        if (!owner.IsActive || !owner.Exists())
        {
            Log.Warning($"{routine.Name} can't run on {owner}, which isn't active.");
            routine.Stop();
            return routine;
        }
        running.Add(routine);
        routine.Go();
        return routine;
    }

    internal static void Stop(SceneObject owner, string name)
    {
        foreach (Routine routine in running.ToArray()) if (routine.Owner == owner && routine.Name == name) routine.Stop();
    }

    internal static void StopAll(SceneObject owner)
    {
        for (int i = running.Count - 1; i >= 0; i--) if (running[i].Owner == owner) running[i].Stop();
    }

    internal static void StepFrame()
    {
        for (int i = 0, count = running.Count; i < count; i++) if (!running[i].IsDone && running[i].IsDue) running[i].Go();
        running.RemoveAll(static routine => routine.IsDone);
    }

    /// <summary>Lets those go on who wait for this mark.</summary>
    internal static void Pass(Wait mark)
    {
        for (int i = 0, count = running.Count; i < count; i++) if (!running[i].IsDone && running[i].Awaited == mark) running[i].Go();
    }

    internal static void Clear()
    {
        foreach (Routine routine in running.ToArray()) routine.Stop();
        running.Clear();
    }
}
