using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Moves an object in an oval around its place. Way is half its width and height, in pixels.</summary>
public sealed class Sway : Component
{
    [Setting] public Vector2 Way;
    /// <summary>Degrees by which it turns to each side.</summary>
    [Setting] public float Turn;
    [Setting] public float Seconds = 4;
    /// <summary>Share of the oval where it begins, from 0 to 1, so that neighbours move differently.</summary>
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
