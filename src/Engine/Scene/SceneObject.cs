using System.Diagnostics.CodeAnalysis;

namespace Qelmarch.Engine;

/// <summary>
/// One thing in the world: a name, a place below its parent, children in order, and the components that make it do something.
/// Places and sizes are in SceneObject.Place.cs, finding in SceneObject.Tree.cs, copying in SceneObject.Copy.cs.
/// </summary>
public sealed partial class SceneObject
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    bool active = true;
    bool doomed;

    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Parent = parent;
        Layer = parent?.Layer ?? "";
        IsActive = parent?.IsActive ?? true;
        if (parent == null) World.Add(this);
        else parent.children.Add(this);
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    /// <summary>Which camera sees it and which point queries find it. Children get their parent's when they are made.</summary>
    public string Layer { get; set; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>Survives a change of scene. Counts for objects without a parent.</summary>
    public bool KeepAcrossScenes { get; set; }

    /// <summary>Its own switch. It is really there only while all above it are on as well.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            SpreadActivity();
        }
    }

    /// <summary>On, and everything above it too.</summary>
    public bool IsActive { get; private set; }

    internal bool IsDoomed => doomed;

    /// <summary>Adds a component; it is ready when the call returns.</summary>
    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        component.Join(this);
        components.Add(component);
        Note(component);
        Construction.Wake(component);
        return component;
    }

    /// <summary>The one that is there, else a new one.</summary>
    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Gone for everybody who asks at once; the last calls to its components come at the end of the frame.</summary>
    public void Destroy()
    {
        if (doomed) return;
        Doom();
        World.Bury(this);
    }

    void Doom()
    {
        doomed = true;
        foreach (SceneObject child in children) child.Doom();
    }

    /// <summary>Takes the object and all below it out of the world, children first.</summary>
    internal void Remove()
    {
        active = false;
        SpreadActivity();
        Release();
        if (Parent != null) Parent.children.Remove(this);
        else World.Drop(this);
    }

    void Release()
    {
        for (int i = children.Count - 1; i >= 0; i--) children[i].Release();
        Routines.StopAll(this);
        for (int i = components.Count - 1; i >= 0; i--) components[i].Leave();
    }

    /// <summary>Takes one component off the object.</summary>
    internal void Detach(Component component)
    {
        if (!components.Remove(component)) return;
        component.Enabled = false;
        component.Leave();
        Forget(component);
    }

    void SpreadActivity()
    {
        bool now = active && (Parent?.IsActive ?? true);
        if (IsActive == now) return;
        IsActive = now;
        Layouts.Disturb();
        if (!now) Routines.StopAll(this);
        // Whoever hears of it may add, remove and move others: copies leave nobody out.
        foreach (Component component in components.ToArray()) component.Refresh();
        foreach (SceneObject child in children.ToArray()) if (IsActive == now) child.SpreadActivity();
    }

    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";
}

public static class Existence
{
    /// <summary>False for null and for what has been destroyed, though its last frame still runs.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDoomed: false };
    public static bool Exists([NotNullWhen(true)] this Component? part) => part is { IsGone: false } && part.Object.Exists();
}
