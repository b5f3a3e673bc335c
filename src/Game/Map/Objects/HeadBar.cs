using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// A name gives way to whatever of the interface lies over it: letters between buttons can't be read, and disturb. It doesn't lie on the player's own
/// face, either.
/// </summary>
public sealed class HeadBar : Component
{
    const double Pause = .25;
    /// <summary>Buttons have words below them, which take no taps.</summary>
    const float FadeSeconds = .15f, Letter = .085f, Caption = .3f;

    Group group = null!;
    float half;
    double next;
    bool isHidden;

    /// <summary>How many letters its longest line has.</summary>
    internal int Letters { set => half = value * Letter; }

    protected override void OnCreated() => group = Object.GetOrAdd<Group>();

    protected override void OnUpdate()
    {
        if (Clock.SinceStart >= next && CameraFollow.theCamera != null)
        {
            next = Clock.SinceStart + Pause;
            Vector2 middle = new(Object.WorldPosition.X, Object.WorldPosition.Y), side = new(half, 0), up = new(0, Caption);
            isHidden = CameraFollow.IsCovered(middle - side) || CameraFollow.IsCovered(middle + side)
                || CameraFollow.IsCovered(middle + up - side) || CameraFollow.IsCovered(middle + up + side)
                || ClickToMove.Instance.Exists() && IsOn(ClickToMove.Instance.agent.Position + new Vector2(0, MapFigure.Eyes));

            bool IsOn(Vector2 face) => Math.Abs(face.X - middle.X) < half && Math.Abs(face.Y - middle.Y) < MapFigure.Eyes / 2;
        }
        float wanted = isHidden ? 0 : 1;
        if (group.Alpha != wanted) group.Alpha = Math.Clamp(group.Alpha + (wanted - group.Alpha < 0 ? -1 : 1) * Clock.Step / FadeSeconds, 0, 1);
    }
}
