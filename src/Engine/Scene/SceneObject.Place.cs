using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Places: x to the right, y up, z only for depth. What is computed from them is kept until something above changes.</summary>
public sealed partial class SceneObject
{
    Vector3 position, angles, scale = Vector3.One;
    Matrix3x2 world = Matrix3x2.Identity;
    float depth;
    bool stale = true;

    /// <summary>Set for everything that belongs to the interface: its rectangle within the parent's.</summary>
    public RectPlace? Rect { get; private set; }

    /// <summary>Gives the object a rectangle; those of the interface have one.</summary>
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

    /// <summary>Degrees, counter-clockwise around z. Half a turn around y mirrors.</summary>
    public Vector3 LocalAngles { get => angles; set { angles = value; Spoil(); } }
    public float LocalAngle { get => angles.Z; set => LocalAngles = angles with { Z = value }; }
    public Vector3 LocalScale { get => scale; set { scale = value; Spoil(); } }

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

    /// <summary>From this object's own measures to the world's.</summary>
    public Matrix3x2 World2D { get { Settle(); return world; } }
    public float WorldDepth { get { Settle(); return depth; } }

    /// <summary>A point of the world in this object's own measures.</summary>
    public Vector2 ToLocal(Vector2 point) => Matrix3x2.Invert(World2D, out Matrix3x2 back) ? Vector2.Transform(point, back) : Vector2.Zero;
    public Vector2 ToWorld(Vector2 point) => Vector2.Transform(point, World2D);

    /// <summary>The place has changed, and others may have to make room.</summary>
    internal void Touch()
    {
        if (Rect != null) Layouts.Disturb();
        Spoil();
    }

    /// <summary>Everything below has to be worked out again when somebody asks. What only turns or swells takes nobody's room.</summary>
    void Spoil()
    {
        if (stale) return;
        stale = true;
        foreach (SceneObject child in children) child.Spoil();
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

    /// <summary>From its own measures to the parent's.</summary>
    Matrix3x2 Own => angles == Vector3.Zero ? new(scale.X, 0, 0, scale.Y, position.X, position.Y) : Turned();

    Matrix3x2 Turned()
    {
        Vector3 radians = angles * (MathF.PI / 180);
        Matrix4x4 turn = Matrix4x4.CreateScale(scale)
            * Matrix4x4.CreateRotationZ(radians.Z) * Matrix4x4.CreateRotationX(radians.X) * Matrix4x4.CreateRotationY(radians.Y);
        return new(turn.M11, turn.M12, turn.M21, turn.M22, position.X, position.Y);
    }

    /// <summary>Chooses the local place so that the object is seen as the matrix says.</summary>
    void PutAt(Matrix3x2 seen, float at)
    {
        Matrix3x2 local = seen;
        if (Parent != null && Matrix3x2.Invert(Parent.World2D, out Matrix3x2 back)) local = seen * back;
        LocalPosition = new(local.M31, local.M32, at - (Parent?.WorldDepth ?? 0));

        // Who turns and mirrors it counts on finding what he has set: under most parents only the size differs.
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
