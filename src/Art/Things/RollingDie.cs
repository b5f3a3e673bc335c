using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// A die that hops and tumbles until it lies as <see cref="Dice.Die"/> draws it, with the thrown number in front. Parts that are
/// farther back are drawn higher and a little to the right.
/// </summary>
static class RollingDie
{
    /// <summary>Width of the die in pixels.</summary>
    const float Size = 62;
    const float Seconds = .95f;

    static readonly SKColor Bone = Ink.Hex("#F7EEDC");

    public static readonly Dictionary<string, Animation> All = Enumerable.Range(1, 6).ToDictionary(face => $"die-{face}",
        face => new Animation(Seconds, false, static () => new(-80, -150, 90, 20), (g, t) => Draw(g, face, t)),
        StringComparer.OrdinalIgnoreCase);

    static void Draw(SKCanvas g, int face, float t)
    {
        float left = 1 - t, hop = MathF.Abs(MathF.Cos(t * MathF.PI * 2.5f)) * left * left * 56;
        if (t >= .96f)
        {
            Dice.Die(g, face, Size);
            return;
        }
        Matrix4x4 tumbling = Matrix4x4.CreateRotationX(left * left * 7.5f) * Matrix4x4.CreateRotationZ(left * left * -5f);
        Matrix4x4 turned = tumbling * Matrix4x4.CreateRotationY(left * 2.2f);
        Props.Shadow(g, Size * .7f, Size * .14f, Size * .06f, 0, .4f - hop * .004f);
        g.At(0, -hop, () =>
        {
            foreach ((Vector3 normal, int eyes) in Sides(face)) Side(g, turned, normal, eyes);
        });
    }

    /// <summary>The six sides with their numbers; opposite ones add up to seven.</summary>
    static IEnumerable<(Vector3 Normal, int Eyes)> Sides(int front)
    {
        int beside = front is 2 or 5 ? 3 : 2, above = front is 1 or 6 ? 3 : 1;
        return
        [
            (-Vector3.UnitZ, front), (Vector3.UnitZ, 7 - front), (Vector3.UnitX, beside), (-Vector3.UnitX, 7 - beside),
            (Vector3.UnitY, above), (-Vector3.UnitY, 7 - above),
        ];
    }

    static void Side(SKCanvas g, Matrix4x4 turned, Vector3 normal, int eyes)
    {
        Vector3 across = normal.X != 0 ? Vector3.UnitZ : Vector3.UnitX, up = Vector3.Cross(normal, across);
        (Vector2 middle, Vector2 x, Vector2 y) = (Seen(normal / 2), Seen(across), Seen(up));
        Vector3 towards = Vector3.TransformNormal(normal, turned);
        // Sides turned away from the viewer, who looks along the direction in which farther parts are shifted.
        if (towards.Z - .2f * towards.X - .3f * towards.Y >= 0) return;
        g.Save();
        var place = new SKMatrix(x.X, y.X, middle.X, x.Y, y.Y, middle.Y - .5f * Size, 0, 0, 1);
        g.Concat(in place);
        SKColor bone = Bone.Dark(Math.Clamp(.16f - towards.Y * .16f + towards.X * .14f, 0, .4f));
        using (SKPath edge = Controls.RoundPath(new(-.5f, -.5f, .5f, .5f), .1f)) g.Shape(edge, bone, .06f, 0);
        g.Scale(1 / Size, 1 / Size);
        Dice.Eyes(g, eyes, Size);
        g.Restore();

        Vector2 Seen(Vector3 point)
        {
            Vector3 at = Vector3.TransformNormal(point, turned);
            return Size * new Vector2(at.X + .2f * at.Z, -at.Y - .3f * at.Z);
        }
    }
}
