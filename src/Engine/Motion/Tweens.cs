namespace Qelmarch.Engine;

/// <summary>All running tweens, in the order of their start. If two move the same value, the later one wins.</summary>
public static class Tweens
{
    static readonly List<Tween> Running = [];

    /// <summary>Stops all tweens of an object where they are.</summary>
    /// <param name="withBelow">Also those of all objects below it.</param>
    public static void StopTweens(this SceneObject thing, bool withBelow = false)
    {
        foreach (Tween tween in Running) if (tween.Owner == thing || withBelow && tween.Owner.IsBelow(thing)) tween.Pause();
    }

    internal static void Add(Tween tween)
    {
        if (tween.IsListed) return;
        tween.IsListed = true;
        Running.Add(tween);
    }

    internal static void Step()
    {
        for (int i = 0, count = Running.Count; i < count; i++)
        {
            try { Running[i].Step(); }
            catch (Exception fault)
            {
                Running[i].Pause();
                Log.Fault(fault, $"Tween of {Running[i].Owner}");
            }
        }
        Running.RemoveAll(UnlistIfDone);
    }

    /// <summary>True when the tween doesn't play any more. It is listed again when it is played again.</summary>
    static bool UnlistIfDone(Tween tween)
    {
        tween.IsListed = tween.IsPlaying;
        return !tween.IsListed;
    }

    internal static void Clear()
    {
        foreach (Tween tween in Running)
        {
            tween.Pause();
            tween.IsListed = false;
        }
        Running.Clear();
    }
}
