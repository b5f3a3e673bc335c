namespace Qelmarch.Engine;

/// <summary>The live components that want one kind of call, in the order in which they became live.</summary>
internal sealed class HookList(Hooks hook, Action<Component> call)
{
    readonly List<Component> parts = [];

    public void Add(Component part)
    {
        if ((part.Listed & hook) != 0) return;   // switched off and on again within one walk
        part.Listed |= hook;
        parts.Add(part);
    }

    public void Walk()
    {
        // Components that become live during the walk are first called in the next frame.
        int dead = 0;
        for (int i = 0, count = parts.Count; i < count; i++)
        {
            Component part = parts[i];
            if (!part.IsLive)
            {
                dead++;
                continue;
            }
            if (part.Started) part.Guard(call);
        }
        if (dead > 0) parts.RemoveAll(Gone);
    }

    bool Gone(Component part)
    {
        if (part.IsLive) return false;
        part.Listed &= ~hook;
        return true;
    }
}
