using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Places of objects: x to the right, y up, z only for depth. Computed values are kept until something above the object changes.</summary>
public sealed partial class SceneObject
{
    Vector3 position, angles, scale = Vector3.One;
    Matrix3x2 world = Matrix3x2.Identity;
    float depth;
    bool stale = true;

    /// <summary>Rectangle of the object in its parent's; null for objects that don't belong to the interface.</summary>
    public RectPlace? Rect { get; private set; }

    /// <summary>Returns the object's rectangle, and gives it one if it has none.</summary>
    public RectPlace UseRect() => Rect ??= new RectPlace(this);

    public Vector3 LocalPosition
    {
        get { Settle(); return position; }
        set
        {
            if (Rect != null) Rect.MoveBy(new Vector2(value.X, value.Y) - Flat(LocalPosition));
            position = value;
            Touch();
        }
    }

    /// <summary>In degrees, counter-clockwise around z. Half a turn around y mirrors the object.</summary>
    public Vector3 LocalAngles { get => angles; set { angles = value; MarkStale(); } }
    public float LocalAngle { get => angles.Z; set => LocalAngles = angles with { Z = value }; }
    public Vector3 LocalScale { get => scale; set { scale = value; MarkStale(); } }

    public Vector3 WorldPosition
    {
        get { Settle(); return new(world.M31, world.M32, depth); }
        set
        {
            if (Parent == null)
            {
                LocalPosition = value;
                return;
            }
            Matrix3x2.Invert(Parent.World2D, out Matrix3x2 back);
            LocalPosition = new(Vector2.Transform(Flat(value), back), value.Z - Parent.WorldDepth);
        }
    }

    /// <summary>From the object's own measures to those of the world.</summary>
    public Matrix3x2 World2D { get { Settle(); return world; } }
    public float WorldDepth { get { Settle(); return depth; } }

    /// <summary>A point of the world in this object's own measures.</summary>
    public Vector2 ToLocal(Vector2 point) => Matrix3x2.Invert(World2D, out Matrix3x2 back) ? Vector2.Transform(point, back) : Vector2.Zero;
    public Vector2 ToWorld(Vector2 point) => Vector2.Transform(point, World2D);

    /// <summary>Called when the place has changed: layouts may have to move other objects.</summary>
    internal void Touch()
    {
        if (Rect != null) Layouts.MarkChanged();
        MarkStale();
    }

    /// <summary>Has everything below computed anew when it is needed. Turning and scaling changes no layout.</summary>
    void MarkStale()
    {
        if (stale) return;
        stale = true;
        foreach (SceneObject child in children) child.MarkStale();
    }

    void Settle()
    {
        if (!stale) return;
        Parent?.Settle();
        stale = false;
        if (Rect != null) position = new(Rect.Settle(Parent?.Rect), position.Z);

        world = Parent == null ? Own : Own * Parent.world;
        depth = position.Z + (Parent?.depth ?? 0);
    }

    /// <summary>From the object's own measures to those of the parent.</summary>
    Matrix3x2 Own => angles == Vector3.Zero ? new(scale.X, 0, 0, scale.Y, position.X, position.Y) : Turned();

    Matrix3x2 Turned()
    {
        Vector3 radians = angles * (MathF.PI / 180);
        Matrix4x4 turn = Matrix4x4.CreateScale(scale)
            * Matrix4x4.CreateRotationZ(radians.Z) * Matrix4x4.CreateRotationX(radians.X) * Matrix4x4.CreateRotationY(radians.Y);
        return new(turn.M11, turn.M12, turn.M21, turn.M22, position.X, position.Y);
    }

    /// <summary>Sets the local place so that the object is seen where the matrix says.</summary>
    void PutAt(Matrix3x2 seen, float at)
    {
        Matrix3x2 local = seen;
        if (Parent != null && Matrix3x2.Invert(Parent.World2D, out Matrix3x2 back)) local = seen * back;
        LocalPosition = new(local.M31, local.M32, at - (Parent?.WorldDepth ?? 0));

        // Keeps the angles that were set if only the size differs under the new parent, as code that turns or mirrors the object relies on them.
        (Vector4 wanted, Vector4 now) = (Turn(local), Turn(Own));
        float size = Vector4.Dot(wanted, now) / now.LengthSquared();
        if (size > 0 && Vector4.DistanceSquared(wanted, now * size) <= 1e-8f * wanted.LengthSquared())
        {
            LocalScale = scale with { X = scale.X * size, Y = scale.Y * size };
            return;
        }
        float determinant = local.GetDeterminant(), width = MathF.CopySign(MathF.Sqrt(local.M11 * local.M11 + local.M12 * local.M12), determinant);
        scale = new(width, width == 0 ? 0 : determinant / width, scale.Z);
        LocalAngles = new(0, 0, width == 0 ? 0 : MathF.Atan2(local.M12 / width, local.M11 / width) * 180 / MathF.PI);

        static Vector4 Turn(in Matrix3x2 place) => new(place.M11, place.M12, place.M21, place.M22);
    }

    void CopyPlace(SceneObject from)
    {
        if (from.Rect != null) UseRect().CopyFrom(from.Rect);
        (position, angles, scale) = (from.LocalPosition, from.angles, from.scale);
        Touch();
    }

    static Vector2 Flat(Vector3 value) => new(value.X, value.Y);
}
