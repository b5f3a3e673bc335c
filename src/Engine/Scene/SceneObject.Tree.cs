namespace Qelmarch.Engine;

public sealed partial class SceneObject
{
    /// <summary>The first component of the kind, if there is one.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Component component in components) if (component is T found) return found;
        return null;
    }

    /// <summary>The first of the kind on the object or below it, in tree order, inactive ones included.</summary>
    public T? GetBelow<T>() where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (SceneObject child in children) if (!child.doomed && child.GetBelow<T>() is { } found) return found;
        return null;
    }

    /// <summary>The nearest of the kind on the object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (SceneObject? at = this; at != null; at = at.Parent) if (at.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>All of the kind on the object and below it, in tree order, inactive ones included.</summary>
    public List<T> AllBelow<T>() where T : class
    {
        List<T> found = [];
        Collect(found);
        return found;
    }

    void Collect<T>(List<T> found) where T : class
    {
        foreach (Component component in components) if (component is T match) found.Add(match);
        foreach (SceneObject child in children) if (!child.doomed) child.Collect(found);
    }

    /// <summary>A child by its path below this object, "A/B/C", active or not. Missing ones are an answer: null.</summary>
    public SceneObject? Find(string path)
    {
        SceneObject? at = this;
        foreach (Range part in path.AsSpan().Split('/'))
        {
            ReadOnlySpan<char> name = path.AsSpan(part);
            SceneObject? next = null;
            foreach (SceneObject child in at.children) if (!child.doomed && name.SequenceEqual(child.Name)) { next = child; break; }
            if ((at = next) == null) return null;
        }
        return at;
    }

    public T? Find<T>(string path) where T : class => Find(path)?.Get<T>();

    /// <summary>The first object of that name below this one, at any depth.</summary>
    public SceneObject? FindByName(string name)
    {
        foreach (SceneObject child in children)
            if (!child.doomed && (child.Name == name ? child : child.FindByName(name)) is { } found) return found;
        return null;
    }

    public bool IsBelow(SceneObject other)
    {
        for (SceneObject? at = Parent; at != null; at = at.Parent) if (at == other) return true;
        return false;
    }

    /// <summary>Hangs the object below another (null: at the top), as its last child.</summary>
    /// <param name="keepPlace">It stays where it is seen; otherwise its local place counts below the new parent.</param>
    public void MoveTo(SceneObject? parent, bool keepPlace = true)
    {
        if (parent == this || parent != null && parent.IsBelow(this)) throw new InvalidOperationException($"{this} can't hang below itself.");
        (System.Numerics.Matrix3x2 seen, float depth) = (World2D, WorldDepth);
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
            Layouts.Disturb();
        }
    }

    /// <summary>Drawn last, so in front of its siblings.</summary>
    public void MoveToFront() => Index = int.MaxValue;

    List<SceneObject> Siblings => Parent?.children ?? World.roots;

    /// <summary>A copy with everything below it: names, places, switches, components and their settings. Listeners aren't copied.</summary>
    public SceneObject Clone(SceneObject? parent = null, string? name = null) => Construction.Build(() =>
    {
        Dictionary<object, object> copies = [];
        SceneObject copy = Copy(this, parent, copies);
        foreach ((object from, object to) in copies) if (from is Component part) Settings.Copy(part, (Component)to, copies);
        if (name != null) copy.Name = name;
        return copy;
    });

    /// <summary>
    /// Makes a used copy as good as new: places, switches, and components that know nothing of what they did before. False when
    /// parts of it are missing.
    /// </summary>
    public bool Renew(SceneObject original)
    {
        if (!HasAllOf(original)) return false;
        this.StopTweens(withBelow: true);
        Construction.Build(() =>
        {
            Dictionary<object, object> copies = [];
            Renew(original, copies);
            foreach ((object from, object to) in copies) if (from is Component part) Settings.Copy(part, (Component)to, copies);
            return this;
        });
        return true;
    }

    bool HasAllOf(SceneObject original)
    {
        if (doomed || children.Count < original.children.Count) return false;
        for (int i = 0; i < original.children.Count; i++) if (!children[i].HasAllOf(original.children[i])) return false;
        return true;
    }

    void Renew(SceneObject from, Dictionary<object, object> copies)
    {
        (Name, Tag, Layer, copies[from]) = (from.Name, from.Tag, from.Layer, this);
        CopyPlace(from);
        foreach (Component part in components.ToArray()) Detach(part);
        foreach (Component part in from.components) copies[part] = Add((Component)Activator.CreateInstance(part.GetType())!);
        for (int i = 0; i < from.children.Count; i++) children[i].Renew(from.children[i], copies);
        for (int i = from.children.Count; i < children.Count; i++) children[i].Destroy();
        Active = from.active;
    }

    static SceneObject Copy(SceneObject from, SceneObject? parent, Dictionary<object, object> copies)
    {
        var copy = new SceneObject(from.Name, parent) { Tag = from.Tag, Layer = from.Layer };
        copy.CopyPlace(from);
        copies[from] = copy;
        foreach (Component part in from.components) copies[part] = copy.Add((Component)Activator.CreateInstance(part.GetType())!);
        foreach (SceneObject child in from.children) if (!child.doomed) Copy(child, copy, copies);
        copy.Active = from.active;
        return copy;
    }
}
