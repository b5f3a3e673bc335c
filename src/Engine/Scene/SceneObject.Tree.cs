using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Finds components and objects, and moves objects to other parents.</summary>
public sealed partial class SceneObject
{
    /// <summary>The first component of this type; null when there is none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Component component in components) if (component is T found) return found;
        return null;
    }

    /// <summary>The first component of this type on the object or below it, in tree order, also on inactive objects.</summary>
    public T? GetBelow<T>() where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (SceneObject child in children) if (!child.isDestroyed && child.GetBelow<T>() is { } found) return found;
        return null;
    }

    /// <summary>The nearest component of this type on the object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (SceneObject? at = this; at != null; at = at.Parent) if (at.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>All components of this type on the object and below it, in tree order, also on inactive objects.</summary>
    public List<T> AllBelow<T>() where T : class
    {
        List<T> found = [];
        Collect(found);
        return found;
    }

    void Collect<T>(List<T> found) where T : class
    {
        foreach (Component component in components) if (component is T match) found.Add(match);
        foreach (SceneObject child in children) if (!child.isDestroyed) child.Collect(found);
    }

    /// <summary>An object by its path below this one, "A/B/C", active or not. Null when there is none.</summary>
    public SceneObject? Find(string path)
    {
        SceneObject at = this;
        foreach (Range part in path.AsSpan().Split('/'))
        {
            if (at.Child(path.AsSpan(part)) is not { } child) return null;
            at = child;
        }
        return at;
    }

    SceneObject? Child(ReadOnlySpan<char> name)
    {
        foreach (SceneObject child in children) if (!child.isDestroyed && name.SequenceEqual(child.Name)) return child;
        return null;
    }

    public T? Find<T>(string path) where T : class => Find(path)?.Get<T>();

    /// <summary>The first object with this name below this one, at any depth.</summary>
    public SceneObject? FindByName(string name)
    {
        foreach (SceneObject child in children)
            if (!child.isDestroyed && (child.Name == name ? child : child.FindByName(name)) is { } found) return found;
        return null;
    }

    /// <summary>
    /// An object by names that lead to it, each at any depth below the one before. After a list stands the number of a cell: "Bag/Things/3/Name".
    /// </summary>
    public SceneObject? Trace(ReadOnlySpan<char> names)
    {
        SceneObject? at = this;
        foreach (Range part in names.Split('/'))
        {
            if (at == null) return null;
            ReadOnlySpan<char> name = names[part];
            if (at.Get<ICells>() is { } list && int.TryParse(name, out int cell)) at = list.Cell(cell);
            else at = at.FindByName(name.ToString());
        }
        return at;
    }

    public bool IsBelow(SceneObject other)
    {
        for (SceneObject? at = Parent; at != null; at = at.Parent) if (at == other) return true;
        return false;
    }

    /// <summary>Moves the object to another parent, as its last child. Null: to the top.</summary>
    /// <param name="keepPlace">True: it stays where it is seen. False: it keeps its local place.</param>
    public void MoveTo(SceneObject? parent, bool keepPlace = true)
    {
        if (parent == this || parent != null && parent.IsBelow(this)) throw new InvalidOperationException($"{this} can't hang below itself.");
        (Matrix3x2 seen, float depth) = (World2D, WorldDepth);
        if (Parent != null) Parent.children.Remove(this);
        else World.Drop(this);
        Parent = parent;
        if (parent != null) parent.children.Add(this);
        else World.Add(this);
        Touch();
        if (keepPlace) PutAt(seen, depth);
        SpreadActivity();
    }

    public int Index
    {
        get => Siblings.IndexOf(this);
        set
        {
            List<SceneObject> siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Layouts.MarkChanged();
        }
    }

    /// <summary>Draws it after its siblings, and so in front of them.</summary>
    public void MoveToFront() => Index = int.MaxValue;

    List<SceneObject> Siblings => Parent?.children ?? World.TopLevel;
}
