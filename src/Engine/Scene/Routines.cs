/*
 * Keeps running routines in one list: Run takes a new one to its first wait, StepFrame continues
 * those that are due, and Pass those that wait for a mark. Stopping ends a routine but leaves its
 * entry for StepFrame to sweep out, so indexes don't shift.
 */
using System.Collections;

namespace Qelmarch.Engine;

/// <summary>All running routines, in the order of their start.</summary>
internal static class Routines
{
    static readonly List<Routine> Running = [];

    public static Routine Run(SceneObject owner, IEnumerator steps, string name)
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
        // Listed before its first step, so that a stop called from within that step finds it.
        Running.Add(routine);
        routine.Go();
        return routine;
    }

    public static void Stop(SceneObject owner, string name)
    {
        foreach (Routine routine in Running.ToArray()) if (routine.Owner == owner && routine.Name == name) routine.Stop();
    }

    public static void StopAll(SceneObject owner)
    {
        for (int i = Running.Count - 1; i >= 0; i--) if (Running[i].Owner == owner) Running[i].Stop();
    }

    public static void StepFrame()
    {
        // Routines started meanwhile lie beyond the count, as Run has already taken them to their
        // first wait. If routine 0 waits for routine 1, it goes on a frame after that ends.
        for (int i = 0, count = Running.Count; i < count; i++) if (!Running[i].IsDone && Running[i].IsDue) Running[i].Go();
        Running.RemoveAll(static routine => routine.IsDone);
    }

    /// <summary>Continues the routines that wait for this mark.</summary>
    public static void Pass(Wait mark)
    {
        for (int i = 0, count = Running.Count; i < count; i++) if (!Running[i].IsDone && Running[i].Awaited == mark) Running[i].Go();
    }

    public static void Clear()
    {
        foreach (Routine routine in Running.ToArray()) routine.Stop();
        Running.Clear();
    }
}
