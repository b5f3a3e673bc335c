using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// A head that follows the pointer. Its film holds the directions all around, first those far away, then the same close by.
/// When nothing has moved for a while it looks ahead again.
/// </summary>
public sealed class Gaze : Component
{
    const float Near = 90, Patience = 6, Pace = 9;

    [Setting] public string Film = "";
    /// <summary>The eyes, seen from the point that the film plays at.</summary>
    [Setting] public Vector2 Eyes;
    /// <summary>Where it looks by itself, seen from its eyes.</summary>
    [Setting] public Vector2 Ahead = new(300, 20);

    Vector2 pointer, look;
    double moved = double.NegativeInfinity;

    protected override void OnUpdate()
    {
        if (Input.Pointer != pointer) (pointer, moved) = (Input.Pointer, Clock.SinceStart);
        Vector2 aim = Ahead;
        if (Clock.SinceStart - moved < Patience && Object.CameraOf() is { } camera) aim = Object.ToLocal(camera.ToWorld(pointer)) - Eyes;
        look = Vector2.Lerp(look, Within(aim), 1 - MathF.Exp(-Pace * Clock.RealStep));

        if (Assets.Clip(Film) is not { } film || Object.Get<Image>() is not { } image) return;
        float turn = MathF.Atan2(look.Y, look.X) / MathF.Tau;
        float at = (turn < 0 ? turn + 1 : turn) / 2 + (look.Length() < Near ? .5f : 0);
        image.Play(film.At(at * film.Seconds));
    }

    /// <summary>Beyond this the direction is all that counts, and coming back must not take longer from afar.</summary>
    static Vector2 Within(Vector2 aim) => aim.Length() > Near * 2 ? Vector2.Normalize(aim) * Near * 2 : aim;
}
