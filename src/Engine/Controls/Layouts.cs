namespace Qelmarch.Engine;

/// <summary>
/// Runs all layouts once a frame, if something of the interface has changed. Children come before their parents, which need to know their size.
/// </summary>
internal static class Layouts
{
    /// <summary>Nested layouts need a few rounds. The limit stops two that change each other for ever.</summary>
    const int MostRounds = 8;

    static readonly List<Component> Parts = [];
    static bool isChanged;

    public static void MarkChanged() => isChanged = true;

    public static void Add(Component part)
    {
        if ((part.Listed & Hooks.Layout) != 0) return;
        part.Listed |= Hooks.Layout;
        Parts.Add(part);
        isChanged = true;
    }

    public static void Settle()
    {
        if (!isChanged) return;
        Parts.RemoveAll(UnlistIfOff);
        for (int round = 0; isChanged && round < MostRounds; round++)
        {
            isChanged = false;
            for (int i = Parts.Count - 1; i >= 0; i--)
            {
                if (Parts[i].IsLive) Parts[i].Guard(static part => part.OnLayout());
            }
        }
        isChanged = false;
    }

    /// <summary>True when the component is off. It is listed again when it comes back.</summary>
    static bool UnlistIfOff(Component part)
    {
        if (part.IsLive) return false;
        part.Listed &= ~Hooks.Layout;
        return true;
    }
}
