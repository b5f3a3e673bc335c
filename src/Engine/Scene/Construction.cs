namespace Qelmarch.Engine;

/// <summary>
/// A component that is added alone wakes at once. One that is built together with others (a page, a copy) wakes when the
/// whole tree stands, so that it finds its children.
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
