namespace Qelmarch.Game;

/// <summary>What a body is doing. Chases wait for some of it. FallGround and GoAhead only keep their numbers.</summary>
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
