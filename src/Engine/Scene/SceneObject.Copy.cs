/*
 * Clone builds a new tree, while Renew refills a used one; both walk the original from the top and
 * note each object and component with its counterpart in a map. Settings are copied from that map
 * only after the walk, so that a reference to something later in the tree finds its counterpart
 * too.
 */
namespace Qelmarch.Engine;

/// <summary>Copies objects, and resets used copies.</summary>
public sealed partial class SceneObject
{
    /// <summary>Copies the object and everything below it: names, places, switches, components and their settings. Listeners aren't copied.</summary>
    public SceneObject Clone(SceneObject? parent = null, string? name = null) => Construction.Build(() =>
    {
        Dictionary<object, object> copies = [];
        SceneObject copy = Copy(this, parent, copies);
        Settings.Copy(copies);
        if (name != null) copy.Name = name;
        return copy;
    });

    /// <summary>Resets a used copy to the state of its original, with new components. False when parts of it are missing.</summary>
    public bool Renew(SceneObject original)
    {
        // Checked before anything changes, so a copy that is refused stays as it was.
        if (!HasAllOf(original)) return false;
        this.StopTweens(withBelow: true);
        Construction.Build(() =>
        {
            Dictionary<object, object> copies = [];
            Renew(original, copies);
            Settings.Copy(copies);
            return this;
        });
        return true;
    }

    bool HasAllOf(SceneObject original)
    {
        // Children are matched by index, not by name, and extra ones are allowed: 3 fit an
        // original with 2, and Renew destroys the third.
        if (isDestroyed || children.Count < original.children.Count) return false;
        for (int i = 0; i < original.children.Count; i++) if (!children[i].HasAllOf(original.children[i])) return false;
        return true;
    }

    void Renew(SceneObject from, Dictionary<object, object> copies)
    {
        copies[from] = this;
        Name = from.Name;
        Tag = from.Tag;
        Layer = from.Layer;
        CopyPlace(from);
        foreach (Component part in components.ToArray()) Detach(part);
        AddCopiesOf(from.components, copies);
        for (int i = 0; i < from.children.Count; i++) children[i].Renew(from.children[i], copies);
        // Destroy leaves the child in the list until the world purges it, so the count holds
        // during the loop.
        for (int i = from.children.Count; i < children.Count; i++) children[i].Destroy();
        Active = from.active;
    }

    static SceneObject Copy(SceneObject from, SceneObject? parent, Dictionary<object, object> copies)
    {
        var copy = new SceneObject(from.Name, parent) { Tag = from.Tag, Layer = from.Layer };
        copy.CopyPlace(from);
        copies[from] = copy;
        copy.AddCopiesOf(from.components, copies);
        foreach (SceneObject child in from.children) if (!child.isDestroyed) Copy(child, copy, copies);
        // Set last, so that switching off reaches the components and children just added.
        copy.Active = from.active;
        return copy;
    }

    void AddCopiesOf(List<Component> originals, Dictionary<object, object> copies)
    {
        // Made by its runtime type, which therefore needs a public constructor without parameters.
        foreach (Component original in originals) copies[original] = Add((Component)Activator.CreateInstance(original.GetType())!);
    }
}
