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
        bool hasOff = false;
        for (int i = 0, count = parts.Count; i < count; i++)
        {
            Component part = parts[i];
            if (!part.IsLive) hasOff = true;
            else if (part.Started) part.Guard(call);
        }
        if (hasOff) parts.RemoveAll(UnlistIfOff);
    }

    /// <summary>True when the component is off. It is listed again when it comes back.</summary>
    bool UnlistIfOff(Component part)
    {
        if (part.IsLive) return false;
        part.Listed &= ~hook;
        return true;
    }
}
