namespace Qelmarch.Engine;

/// <summary>Something that a camera draws as one piece, in its order among the others.</summary>
public abstract class Renderer : Component
{
    static readonly List<Renderer> Live = [];
    static bool unsorted;
    static long made;
    /// <summary>Decides among renderers of the same order: a higher number is drawn later.</summary>
    long number = made++;
    int order;

    /// <summary>Objects with a higher number are drawn later, and so in front.</summary>
    [Setting]
    public int Order
    {
        get => order;
        set
        {
            if (order == value) return;
            order = value;
            unsorted = true;
        }
    }

    /// <summary>The only camera that draws the object; null for all cameras that see its layer.</summary>
    public Camera? Camera { get; set; }

    /// <summary>All renderers that are on, back to front.</summary>
    public static IReadOnlyList<Renderer> All
    {
        get
        {
            if (unsorted) Live.Sort(static (a, b) => a.order != b.order ? a.order.CompareTo(b.order) : a.number.CompareTo(b.number));
            unsorted = false;
            return Live;
        }
    }

    /// <summary>Draws an object after all others of the same order, as if it had just been created.</summary>
    public static void Raise(SceneObject thing)
    {
        foreach (Renderer renderer in thing.AllBelow<Renderer>().OrderBy(static renderer => renderer.number)) renderer.number = made++;
        unsorted = true;
    }

    protected internal abstract void Draw(Pen pen);

    protected internal override void OnEnabled()
    {
        Live.Add(this);
        unsorted = true;
    }

    protected internal override void OnDisabled() => Live.Remove(this);
}
