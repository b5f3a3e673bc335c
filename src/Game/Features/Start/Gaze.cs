using System.Numerics;

namespace Qelmarch.Game;

/// <summary>A head that looks at the pointer. Its film shows all directions twice: first for a far pointer, then for a near one.</summary>
public sealed class Gaze : Component
{
    /// <summary>Pixels from the eyes within which the pointer is near.</summary>
    const float Near = 90;
    /// <summary>Seconds after which the head no longer looks at a resting pointer.</summary>
    const float RestSeconds = 6;
    /// <summary>How fast the head follows; higher is faster.</summary>
    const float Pace = 9;

    /// <summary>Name of the clip with the movements of the head.</summary>
    [Setting] public string Film = "";
    /// <summary>Place of the eyes, seen from the picture's own place.</summary>
    [Setting] public Vector2 Eyes;
    /// <summary>Point at which the head looks when the pointer rests, seen from the eyes.</summary>
    [Setting] public Vector2 Ahead = new(300, 20);

    /// <summary>Last place of the pointer.</summary>
    Vector2 pointer;
    /// <summary>Point at which the head looks now, seen from the eyes.</summary>
    Vector2 look;
    /// <summary>Time at which the pointer last moved, by <see cref="Clock.SinceStart"/>.</summary>
    double moved = double.NegativeInfinity;

    protected override void OnUpdate()
    {
        if (Input.Pointer != pointer)
        {
            pointer = Input.Pointer;
            moved = Clock.SinceStart;
        }
        Vector2 aim = Ahead;
        if (Clock.SinceStart - moved < RestSeconds && Object.CameraOf() is { } camera) aim = Object.ToLocal(camera.ToWorld(pointer)) - Eyes;
        look = Vector2.Lerp(look, Within(aim), 1 - MathF.Exp(-Pace * Clock.RealStep));

        if (Assets.Clip(Film) is not { } film || Object.Get<Image>() is not { } image) return;
        float turn = MathF.Atan2(look.Y, look.X) / MathF.Tau;
        if (turn < 0) turn++;
        float half = look.Length() < Near ? .5f : 0;
        image.Play(film.At((turn / 2 + half) * film.Seconds));
    }

    /// <summary>Shortens a long way: only its direction counts then.</summary>
    static Vector2 Within(Vector2 aim) => aim.Length() > Near * 2 ? Vector2.Normalize(aim) * Near * 2 : aim;
}
