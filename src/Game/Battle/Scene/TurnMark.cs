using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Arrow over the fighter who attacks or is next.</summary>
sealed class TurnMark : Renderer
{
    /// <summary>Draw order before the health bars and behind the numbers.</summary>
    const int AboveBars = 46;
    /// <summary>Real seconds in which the arrow covers most of the way to another fighter.</summary>
    const float FlightSeconds = .06f;
    /// <summary>Distance from the health bar, in fight units.</summary>
    const float OverBar = .14f;
    /// <summary>Fight units by which the arrow moves up and down.</summary>
    const float Bob = .06f;
    const float BobSeconds = .7f;
    /// <summary>Half width, height and outline of the arrow, in fight units.</summary>
    const float Wide = .15f, High = .17f, Edge = .07f;
    static readonly SKColor Ink = new(0x22, 0x1C, 0x1A), Ours = new(0xFF, 0xD8, 0x5A), Theirs = new(0xFF, 0x7A, 0x4A);

    SKPath arrow = null!;
    BattleFigure? bearer;
    Vector2 at;

    protected override void OnCreated()
    {
        Order = AboveBars;
        using var corners = new SKPathBuilder();
        corners.AddPoly([new(0, 0), new(Wide, High), new(-Wide, High)], close: true);
        arrow = corners.Detach();
    }

    public void Follow(BattleFigure? striker)
    {
        if (striker != null)
        {
            Vector2 goal = striker.Point(E_RolePos.E_BloodBar) + new Vector2(0, OverBar);
            at = bearer == null ? goal : Vector2.Lerp(goal, at, MathF.Exp(-Clock.RealStep / FlightSeconds));
            Object.LocalPosition = new(at.X, at.Y + Bob * (.5f + .5f * (float)Math.Sin(Clock.SinceStart / BobSeconds * Math.Tau)), 0);
        }
        bearer = striker;
    }

    protected override void Draw(Pen pen)
    {
        if (bearer == null) return;
        pen.Place(Object.World2D);
        pen.Canvas.DrawPath(arrow, pen.Stroke(Ink, Edge));
        pen.Canvas.DrawPath(arrow, pen.Paint(bearer.Role.IsEnemy ? Theirs : Ours));
    }

    protected override void OnDestroyed() => arrow.Dispose();
}
