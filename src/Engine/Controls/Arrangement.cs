using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>Gives the active children of an object their places.</summary>
public abstract class Arrangement : Component
{
    readonly List<SceneObject> shown = [];

    /// <summary>Free edges: left, top, right, bottom.</summary>
    [Setting] public SKRect Padding;
    [Setting] public Vector2 Spacing;
    /// <summary>Where the children stand when there is more room than they need.</summary>
    [Setting] public Align Align;
    /// <summary>Sides of the rectangle that follow the children.</summary>
    [Setting] public Fit Fit;

    protected internal override void OnCreated() => Object.UseRect();

    protected internal override void OnLayout()
    {
        shown.Clear();
        foreach (SceneObject child in Object.Children) if (child.Active && child.Rect != null && child.Exists()) shown.Add(child);

        RectPlace rect = Object.Rect!;
        Vector2 edges = new(Padding.Left + Padding.Right, Padding.Top + Padding.Bottom);
        Vector2 taken = Arrange(shown, rect.Size - edges, place: false) + edges;
        rect.Resize(new((Fit & Fit.Width) != 0 ? taken.X : rect.Size.X, (Fit & Fit.Height) != 0 ? taken.Y : rect.Size.Y));
        Arrange(shown, rect.Size - edges, place: true);
    }

    /// <summary>Measures the children and, if asked, places them. Returns the room they take.</summary>
    protected abstract Vector2 Arrange(List<SceneObject> children, Vector2 room, bool place);

    /// <summary>Puts the upper left corner of a child at a point, y down, within the padding.</summary>
    protected void Put(SceneObject child, Vector2 at)
    {
        RectPlace rect = child.Rect!;
        Vector2 size = rect.Size;
        if (rect.AnchorMin != rect.AnchorMax) rect.SizeDelta = size;
        rect.AnchorMin = rect.AnchorMax = new(0, 1);
        Vector2 place = new(Padding.Left + at.X + size.X * rect.Pivot.X, -Padding.Top - at.Y - size.Y * (1 - rect.Pivot.Y));
        if (Vector2.DistanceSquared(place, rect.AnchoredPosition) > .0001f) rect.AnchoredPosition = place;
    }
}

/// <summary>Cells of one size, row by row.</summary>
public sealed class GridLayout : Arrangement
{
    [Setting] public Vector2 CellSize = new(100);
    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    [Setting] public int Columns;
    /// <summary>True when the rows share the whole height; the height of CellSize doesn't count then.</summary>
    [Setting] public bool Stretch;

    protected override Vector2 Arrange(List<SceneObject> children, Vector2 room, bool place)
    {
        int columns = Columns > 0 ? Columns : Math.Max(1, (int)((room.X + Spacing.X + .01f) / (CellSize.X + Spacing.X)));
        int rows = (children.Count + columns - 1) / columns, used = Math.Min(columns, children.Count);
        Vector2 cell = CellSize;
        if (Stretch && rows > 0) cell.Y = (room.Y + Spacing.Y) / rows - Spacing.Y;
        Vector2 step = cell + Spacing;
        Vector2 taken = children.Count == 0 ? default : new Vector2(used, rows) * step - Spacing;
        if (!place) return taken;

        Vector2 start = (room - taken) * new Vector2(Align.Across(), Align.Down());
        for (int i = 0; i < children.Count; i++)
        {
            children[i].Rect!.Resize(cell);
            Put(children[i], start + new Vector2(i % columns, i / columns) * step);
        }
        return taken;
    }
}

/// <summary>Children one after the other, each in its own size.</summary>
public sealed class RowLayout : Arrangement
{
    [Setting] public bool Downwards;
    /// <summary>True when children are as high as the row, or as wide as the column.</summary>
    [Setting] public bool Stretch;

    protected override Vector2 Arrange(List<SceneObject> children, Vector2 room, bool place)
    {
        float length = 0, breadth = 0;
        foreach (SceneObject child in children)
        {
            Vector2 size = child.Rect!.Size;
            length += Along(size) + Along(Spacing);
            breadth = Math.Max(breadth, Downwards ? size.X : size.Y);
        }
        length = Math.Max(0, length - Along(Spacing));
        Vector2 taken = Downwards ? new(breadth, length) : new(length, breadth);
        if (!place) return taken;

        float at = Along((room - taken) * new Vector2(Align.Across(), Align.Down()));
        foreach (SceneObject child in children)
        {
            if (Stretch) child.Rect!.Resize(Downwards ? child.Rect.Size with { X = room.X } : child.Rect.Size with { Y = room.Y });
            Vector2 beside = (room - child.Rect!.Size) * new Vector2(Align.Across(), Align.Down());
            Put(child, Downwards ? new(beside.X, at) : new(at, beside.Y));
            at += Along(child.Rect.Size) + Along(Spacing);
        }
        return taken;
    }

    float Along(Vector2 size) => Downwards ? size.Y : size.X;
}
