using System.Numerics;
using System.Runtime.InteropServices;

namespace Qelmarch.Engine;

/// <summary>
/// A shape that notices others. Nothing is pushed away: the components of both objects that are <see cref="ITouch"/> are told who comes and who goes.
/// </summary>
public abstract class Collider : Component
{
    internal readonly Outline Outline = new();
    /// <summary>True when the outline has changed since pairs were last looked for.</summary>
    internal bool Moved;

    [Setting] public Vector2 Offset;

    public bool Contains(Vector2 worldPoint)
    {
        Settle();
        return Outline.Contains(worldPoint);
    }

    internal bool IsThere => IsLive && Object.Exists();

    internal void Settle()
    {
        if (Trace(Object.World2D)) Moved = true;
    }

    /// <summary>Updates the outline. True when it has changed.</summary>
    private protected abstract bool Trace(in Matrix3x2 toWorld);

    protected internal override void OnEnabled()
    {
        Moved = true;
        Touches.Add(this);
    }

    protected internal override void OnDisabled() => Touches.Drop(this);
}

public sealed class CircleCollider : Collider
{
    [Setting] public float Radius = .5f;

    private protected override bool Trace(in Matrix3x2 toWorld) => Outline.Set([Vector2.Zero], Offset, Radius, toWorld);
}

public sealed class BoxCollider : Collider
{
    [Setting] public Vector2 Size = Vector2.One;

    private protected override bool Trace(in Matrix3x2 toWorld)
    {
        Vector2 half = Size / 2;
        return Outline.Set([-half, new(half.X, -half.Y), half, new(-half.X, half.Y)], Offset, 0, toWorld);
    }
}

/// <summary>Any closed line that doesn't cross itself. It needn't be convex.</summary>
public sealed class PolygonCollider : Collider
{
    [Setting] public List<Vector2> Points = [];

    private protected override bool Trace(in Matrix3x2 toWorld) => Outline.Set(CollectionsMarshal.AsSpan(Points), Offset, 0, toWorld);
}

/// <summary>A component that is told when its object's colliders meet others.</summary>
public interface ITouch
{
    void OnEntered(Collider other) { }
    /// <summary>Called for everything that has entered, also when it is switched off or destroyed.</summary>
    void OnLeft(Collider other) { }
}
