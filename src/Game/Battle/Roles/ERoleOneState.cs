namespace Qelmarch.Game;

/// <summary>Motions of a fighter's body. Chases wait for some of them.</summary>
public enum ERoleOneState
{
    Normal,
    ResetNormal,   // returns to the station
    Hurt,
    FloatingUp,   // is thrown up
    FloatingTop,   // stays up for a moment
    Fly,   // is thrown out of the picture
    FlyDownFree,   // falls out of the air
    FlyDownForce,   // is thrown to the ground
    HitDownGround,   // bounces off the ground
    FallGround,   // unused, like GoAhead; both keep their numbers
    Ground,   // lies on the ground
    GetUp,
    GoBack,   // is pushed back
    GoBackOver,   // stands for a moment after the push
    GoAhead,
    Miss,   // dodges
}
