using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Moves an object in an oval around its place.</summary>
public sealed class Sway : Component
{
    /// <summary>Half the width and height of the oval, in pixels.</summary>
    [Setting] public Vector2 Way;
    /// <summary>Degrees by which the object turns to each side.</summary>
    [Setting] public float Turn;
    /// <summary>Seconds for one round.</summary>
    [Setting] public float Seconds = 4;
    /// <summary>Share of the oval where the object begins, from 0 to 1, so that neighbours move differently.</summary>
    [Setting] public float Start;

    Vector2 place;
    float angle;

    protected override void OnStart()
    {
        place = Object.Rect!.AnchoredPosition;
        angle = Object.LocalAngle;
    }

    protected override void OnUpdate()
    {
        (float sin, float cos) = MathF.SinCos((float)((Clock.SinceStart / Seconds + Start) % 1) * MathF.Tau);
        Object.Rect!.AnchoredPosition = place + Way * new Vector2(cos, sin);
        if (Turn != 0) Object.LocalAngle = angle + Turn * sin;
    }
}
