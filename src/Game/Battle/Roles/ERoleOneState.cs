namespace Qelmarch.Game;

/// <summary>Motions of a fighter's body. Chases wait for some of them. `FallGround` and `GoAhead` are unused and keep their numbers.</summary>
public enum ERoleOneState
{
    Normal,
    ResetNormal,
    Hurt,
    FloatingUp,
    FloatingTop,
    Fly,
    FlyDownFree,
    FlyDownForce,
    HitDownGround,
    FallGround,
    Ground,
    GetUp,
    GoBack,
    GoBackOver,
    GoAhead,
    Miss,
}
