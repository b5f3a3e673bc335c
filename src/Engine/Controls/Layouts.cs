namespace Qelmarch.Engine;

/// <summary>
/// Lets those who place others do so, once a frame and only when something of the interface has changed. What stands further
/// down comes first, so that the sizes of contents are known to what holds them.
/// </summary>
internal static class Layouts
{
    /// <summary>Contents within contents need a few rounds; two parts that never agree must not stop the frame.</summary>
    const int MostRounds = 8;

    static readonly List<Component> Parts = [];
    static bool disturbed;

    public static void Disturb() => disturbed = true;

    public static void Add(Component part)
    {
        if ((part.Listed & Hooks.Layout) != 0) return;
        part.Listed |= Hooks.Layout;
        Parts.Add(part);
        disturbed = true;
    }

    public static void Settle()
    {
        if (!disturbed) return;
        Parts.RemoveAll(Gone);
        for (int round = 0; disturbed && round < MostRounds; round++)
        {
            disturbed = false;
            for (int i = Parts.Count - 1; i >= 0; i--)
            {
                if (Parts[i].IsLive) Parts[i].Guard(static part => part.OnLayout());
            }
        }
        disturbed = false;
    }

    static bool Gone(Component part)
    {
        if (part.IsLive) return false;
        part.Listed &= ~Hooks.Layout;
        return true;
    }
}
