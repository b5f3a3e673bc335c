using System.Collections;

namespace Qelmarch.Engine;

/// <summary>All running routines, in the order of their start.</summary>
internal static class Routines
{
    static readonly List<Routine> running = [];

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
        running.Add(routine);
        routine.Go();
        return routine;
    }

    public static void Stop(SceneObject owner, string name)
    {
        foreach (Routine routine in running.ToArray()) if (routine.Owner == owner && routine.Name == name) routine.Stop();
    }

    public static void StopAll(SceneObject owner)
    {
        for (int i = running.Count - 1; i >= 0; i--) if (running[i].Owner == owner) running[i].Stop();
    }

    public static void StepFrame()
    {
        for (int i = 0, count = running.Count; i < count; i++) if (!running[i].IsDone && running[i].IsDue) running[i].Go();
        running.RemoveAll(static routine => routine.IsDone);
    }

    /// <summary>Lets those go on who wait for this mark.</summary>
    public static void Pass(Wait mark)
    {
        for (int i = 0, count = running.Count; i < count; i++) if (!running[i].IsDone && running[i].Awaited == mark) running[i].Go();
    }

    public static void Clear()
    {
        foreach (Routine routine in running.ToArray()) routine.Stop();
        running.Clear();
    }
}
