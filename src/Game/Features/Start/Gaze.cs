using System.Numerics;

namespace Qelmarch.Game;

/// <summary>A head that looks at the pointer. Its film shows all directions, first for a far pointer, then for a near one.</summary>
public sealed class Gaze : Component
{
    const float Near = 90, Patience = 6, Pace = 9;

    [Setting] public string Film = "";
    /// <summary>Place of the eyes, seen from the picture's own place.</summary>
    [Setting] public Vector2 Eyes;
    /// <summary>Point at which it looks when the pointer rests, seen from its eyes.</summary>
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

    /// <summary>Shortens a long way: only its direction counts then.</summary>
    static Vector2 Within(Vector2 aim) => aim.Length() > Near * 2 ? Vector2.Normalize(aim) * Near * 2 : aim;
}
