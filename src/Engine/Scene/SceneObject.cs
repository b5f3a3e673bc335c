using System.Diagnostics.CodeAnalysis;

namespace Qelmarch.Engine;

/// <summary>
/// An object of the world: it has a name, a place in its parent, children in order, and components that make it do something. Other files have its
/// places (Place), searches (Tree) and copies (Copy).
/// </summary>
public sealed partial class SceneObject
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    bool active = true;
    bool isDestroyed;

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
    /// <summary>Decides which camera draws the object and which queries find it. New children get that of their parent.</summary>
    public string Layer { get; set; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>True when the object survives a change of scene. Only counts for objects without a parent.</summary>
    public bool KeepAcrossScenes { get; set; }

    /// <summary>True when the object is switched on. It is only seen while all its parents are on, too: see IsActive.</summary>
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

    /// <summary>True when this object and all its parents are on.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Clock.SinceStart of the frame in which the object was last switched on, or made.</summary>
    internal double ShownAt { get; private set; } = Clock.SinceStart;

    internal bool IsDestroyed => isDestroyed;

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

    /// <summary>The component that is there, else a new one.</summary>
    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Destroys the object. It counts as gone at once; its components are told at the end of the frame.</summary>
    public void Destroy()
    {
        if (isDestroyed) return;
        MarkDestroyed();
        World.RemoveLater(this);
    }

    void MarkDestroyed()
    {
        isDestroyed = true;
        foreach (SceneObject child in children) child.MarkDestroyed();
    }

    /// <summary>Removes the object and everything below it, children first.</summary>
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

    /// <summary>Removes a component from the object.</summary>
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
        if (now) ShownAt = Clock.SinceStart;
        Layouts.MarkChanged();
        if (!now) Routines.StopAll(this);
        // Components may add, remove and move others when they are told, so copies of the lists are used.
        foreach (Component component in components.ToArray()) component.Refresh();
        foreach (SceneObject child in children.ToArray()) if (IsActive == now) child.SpreadActivity();
    }

    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";
}

public static class Existence
{
    /// <summary>False for null and for destroyed objects, also in the frame in which they were destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };
    public static bool Exists([NotNullWhen(true)] this Component? part) => part is { IsGone: false } && part.Object.Exists();
}
