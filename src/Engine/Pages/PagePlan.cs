using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>A page that was read from its file and can be made.</summary>
public sealed class PagePlan
{
    readonly string file;
    readonly PageNode root;

    internal PagePlan(string file, PageNode root) => (this.file, this.root) = (file, root);

    /// <param name="faults">Gets missing pictures, texts and references. Null: they are logged.</param>
    public SceneObject Make(SceneObject? parent = null, List<PageFault>? faults = null)
    {
        List<PageFault> found = faults ?? [];
        SceneObject made = Construction.Build(() =>
        {
            List<Action> late = [];
            SceneObject page = root.Make(parent, late, found);
            foreach (Action rest in late) rest();   // references need the whole tree
            return page;
        });
        if (faults == null) foreach (PageFault fault in found) Log.Error(fault.ToString());
        return made;
    }

    public void Foresee() => root.Foresee();

    /// <summary>
    /// True when <see cref="SceneObject.Trace"/> will find something by these names. Any number is accepted for the cells of a list, which are made
    /// later.
    /// </summary>
    public bool Has(string names)
    {
        PageNode? at = root;
        foreach (string name in names.Split('/'))
        {
            if (at == null) return false;
            bool isCell = at.IsList && int.TryParse(name, out _);
            at = isCell ? at.Children.FirstOrDefault() : at.Below(name);
        }
        return at != null;
    }

    public override string ToString() => file;
}

/// <summary>Place of an object in its parent, in the values of its rectangle.</summary>
internal sealed class PagePlace
{
    public Vector2 AnchorMin, AnchorMax, Position, Size;
    public Vector2 Pivot = new(.5f), Scale = Vector2.One;
    public float Angle;
}

/// <summary>A component with its settings, and where each of them stands in the page file.</summary>
internal sealed class PagePart(Type type)
{
    public Type Type { get; } = type;
    public List<(Setting Setting, object? Value, string File, int Line)> Values { get; } = [];
}

/// <summary>A component that needs certain settings or children, and says what is missing.</summary>
public interface IDemanding
{
    string? Missing { get; }
}

/// <summary>A list that makes its cells from a template and finds them by number.</summary>
public interface ICells
{
    /// <summary>Null when the list has fewer cells.</summary>
    SceneObject? Cell(int index);
}

/// <summary>An object of the page with its components and children.</summary>
/// <param name="kind">The element in the page file, which is the name of objects without one.</param>
internal sealed class PageNode(string kind, string file, int line)
{
    public string Name = "", Tag = "";
    public string? Layer;
    public bool Hidden;
    public int? Order;
    /// <summary>Size of the object on a screen of the design's size.</summary>
    public Vector2 Room;
    public PagePlace Place { get; } = new();
    public List<PagePart> Parts { get; } = [];
    public List<PageNode> Children { get; } = [];
    public bool IsList => Parts.Exists(static part => part.Type.IsAssignableTo(typeof(ICells)));

    public PageNode? Below(string name)
    {
        foreach (PageNode child in Children) if ((child.Name == name ? child : child.Below(name)) is { } found) return found;
        return null;
    }

    public void Foresee()
    {
        foreach (PagePart part in Parts)
            foreach ((Setting setting, object? value, _, _) in part.Values)
            {
                if (setting.Type != typeof(Sprite) || value is not LateValue find) continue;
                if (find(null!, static _ => { }) is Sprite { Picture: { IsLarge: true } slow }) slow.Foresee();
            }
        foreach (PageNode child in Children) child.Foresee();
    }

    public SceneObject Make(SceneObject? parent, List<Action> late, List<PageFault> faults)
    {
        var made = new SceneObject(Name.Length > 0 ? Name : kind, parent) { Tag = Tag };
        if (Layer != null) made.Layer = Layer;
        RectPlace rect = made.UseRect();
        rect.AnchorMin = Place.AnchorMin;
        rect.AnchorMax = Place.AnchorMax;
        rect.Pivot = Place.Pivot;
        rect.AnchoredPosition = Place.Position;
        rect.SizeDelta = Place.Size;
        if (Place.Scale != Vector2.One) made.LocalScale = new(Place.Scale, 1);
        if (Place.Angle != 0) made.LocalAngle = Place.Angle;
        if (Order is { } order) made.Add(new Canvas { Order = order });

        foreach (PagePart part in Parts)
        {
            Component component = made.Add((Component)Activator.CreateInstance(part.Type)!);
            foreach ((Setting setting, object? value, string file, int line) in part.Values)
            {
                if (value is LateValue find) late.Add(() => setting.Write(component, find(made, what => faults.Add(new(file, line, what)))));
                else setting.Write(component, value);
            }
            if (component is IDemanding demanding)
                late.Add(() => { if (demanding.Missing is { } what) faults.Add(new(file, line, what)); });
        }
        foreach (PageNode child in Children) child.Make(made, late, faults);
        if (Hidden) made.Active = false;
        return made;
    }
}
