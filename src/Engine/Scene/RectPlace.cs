using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>
/// The rectangle of an object of the interface. Two anchors, as shares of the parent's rectangle, hold it. SizeDelta is added to the distance between
/// them. The pivot, as a share of its own size, is the point that is placed and around which it is turned and scaled.
/// </summary>
public sealed class RectPlace(SceneObject owner)
{
    Vector2 anchorMin = new(.5f), anchorMax = new(.5f), pivot = new(.5f), anchoredPosition, sizeDelta, size;

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value); }
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    public Vector2 Size
    {
        get
        {
            _ = owner.World2D;   // computes the size, too, if something has changed
            return size;
        }
    }

    /// <summary>Lower left corner, from the pivot.</summary>
    public Vector2 Low => -Size * pivot;
    public Vector2 High => Size * (Vector2.One - pivot);

    /// <summary>Changes the size, whatever the anchors are.</summary>
    public void Resize(Vector2 to) => SizeDelta += to - Size;

    /// <summary>Fills the parent, but for a margin on each side.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (anchorMin, anchorMax) = (Vector2.Zero, Vector2.One);
        sizeDelta = new(-left - right, -bottom - top);
        anchoredPosition = new(left - (left + right) * pivot.X, bottom - (bottom + top) * pivot.Y);
        owner.Touch();
    }

    public bool Contains(Vector2 worldPoint)
    {
        Vector2 at = owner.ToLocal(worldPoint), low = Low, high = High;
        return at.X >= low.X && at.X <= high.X && at.Y >= low.Y && at.Y <= high.Y;
    }

    /// <summary>Computes the size, and returns the pivot's place in the parent.</summary>
    internal Vector2 Settle(RectPlace? parent)
    {
        Vector2 around = parent?.size ?? Vector2.Zero;
        Vector2 low = parent == null ? Vector2.Zero : -parent.size * parent.pivot;
        size = (anchorMax - anchorMin) * around + sizeDelta;
        return low + around * (anchorMin + (anchorMax - anchorMin) * pivot) + anchoredPosition;
    }

    internal void MoveBy(Vector2 way) => anchoredPosition += way;

    internal void CopyFrom(RectPlace other)
    {
        anchorMin = other.anchorMin;
        anchorMax = other.anchorMax;
        pivot = other.pivot;
        anchoredPosition = other.anchoredPosition;
        sizeDelta = other.sizeDelta;
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        owner.Touch();
    }
}
