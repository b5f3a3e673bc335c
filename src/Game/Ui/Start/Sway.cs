using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Moves gently around the place its page gave it: boats, branches, clouds. Way 5,2 is an oval of that half width and height.</summary>
public sealed class Sway : Component
{
    [Setting] public Vector2 Way;
    /// <summary>Degrees to each side.</summary>
    [Setting] public float Turn;
    [Setting] public float Seconds = 4;
    /// <summary>0 to 1: where in its round it begins, so that neighbours don't move as one.</summary>
    [Setting] public float Start;

    Vector2 place;
    float angle;

    protected override void OnStart() => (place, angle) = (Object.Rect!.AnchoredPosition, Object.LocalAngle);

    protected override void OnUpdate()
    {
        (float sin, float cos) = MathF.SinCos((float)((Clock.SinceStart / Seconds + Start) % 1) * MathF.Tau);
        Object.Rect!.AnchoredPosition = place + Way * new Vector2(cos, sin);
        if (Turn != 0) Object.LocalAngle = angle + Turn * sin;
    }
}
