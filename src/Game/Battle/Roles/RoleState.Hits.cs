using System.Numerics;

namespace Qelmarch.Game;

// Motions that a hit causes.
public sealed partial class RoleState
{
    const float LiftHigh = 2, LiftMore = .5f, PushFar = 1.5f, PushMore = .5f, Thrown = 15, ThrownHeight = 1, Felled = 3;
    const float BounceLight = .5f, BounceHeavy = 1;

    public void HurtAttachOne(OneStateEnum hit)
    {
        ERoleState neg = role.hurt.stateNeg;
        if (hit switch { OneStateEnum.E_Floating => neg.immunefly, OneStateEnum.E_Ground => neg.immunedown, OneStateEnum.E_Back => neg.immuneback, _ => 0 } > 0)
            return;

        bool again = Attach == hit, inAir = role.Position.Y > GroundY + Near;
        Attach = hit;
        switch (hit)
        {
            case OneStateEnum.E_Floating:
                Enter(ERoleOneState.FloatingUp, role.Position + new Vector2(0, again ? LiftMore : LiftHigh), SkillManager.FloatingUp);
                role.battle.scene.ShakeCamera();
                break;
            case OneStateEnum.E_Back when inAir:
                Slam(again ? PushMore : PushFar);
                break;
            case OneStateEnum.E_Back:
                Enter(ERoleOneState.GoBack, Away(again ? PushMore : PushFar), SkillManager.Hurt);
                break;
            case OneStateEnum.E_Ground when !inAir:
                Enter(ERoleOneState.Ground, role.Position, SkillManager.Falling);
                role.battle.scene.ShakeCamera();
                break;
            case OneStateEnum.E_Ground or OneStateEnum.E_Fall:
                Slam(Felled);
                break;
            case OneStateEnum.E_Fly:
                Enter(ERoleOneState.Fly, Away(Thrown) + new Vector2(0, ThrownHeight), SkillManager.FloatingUp);
                break;
        }
    }

    /// <summary>Throws the fighter to the ground, away from the other side.</summary>
    void Slam(float distance)
    {
        Enter(ERoleOneState.FlyDownForce, OnGround(Away(distance)), SkillManager.HitFall);
        role.battle.scene.ShakeCamera();
    }

    Vector2 Away(float distance) => role.Position + new Vector2(BattleField.Back(role.camp) * distance, 0);
}
