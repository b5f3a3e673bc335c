using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Shadow of a flying fighter. Movements on the ground have their own.</summary>
sealed class GroundShadow : Renderer
{
    static readonly SKColor Colour = new(0x1E, 0x2A, 0x2E, 0x6B);

    /// <summary>Half width, in fight units, while the fighter is on the ground.</summary>
    public float HalfWidth;

    /// <summary>Height of the fighter over the ground; below 0 when no shadow is drawn.</summary>
    float height;

    /// <param name="seen">Position at which the fighter is shown.</param>
    /// <param name="order">Draw order of the fighter.</param>
    public void Follow(RoleBase role, Vector2 seen, int order)
    {
        bool isFlying = role.Clip is SkillManager.FloatingUp or SkillManager.FloatingDown or SkillManager.HitFall or SkillManager.Falling;
        height = isFlying ? seen.Y - role.GroundY : -1;
        if (height < 0) return;
        Object.LocalPosition = new(0, -height, 0);
        Order = order - 1;
    }

    protected override void Draw(Pen pen)
    {
        if (height < 0) return;
        float thin = 1 / (1 + height * .5f), wide = HalfWidth * thin;
        pen.Place(Object.World2D);
        pen.Canvas.DrawOval(0, 0, wide, wide * .2f, pen.Paint(Colour.WithAlpha((byte)(Colour.Alpha * thin))));
    }
}
