namespace Qelmarch.Engine;

/// <summary>
/// Decides when new components are told that they are created: at once, or, for pages and copies, when the whole tree is there, so that they find
/// their children.
/// </summary>
internal static class Construction
{
    static List<Component>? sleeping;

    public static SceneObject Build(Func<SceneObject> make)
    {
        if (sleeping != null) return make();
        List<Component> parts = sleeping = [];
        SceneObject made;
        try { made = make(); }
        finally { sleeping = null; }
        foreach (Component part in parts) part.Wake();
        return made;
    }

    internal static void Wake(Component part)
    {
        if (sleeping != null) sleeping.Add(part);
        else part.Wake();
    }
}
