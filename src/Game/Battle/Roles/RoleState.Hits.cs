using System.Numerics;

namespace Qelmarch.Game;

// Motions that a hit causes.
public sealed partial class RoleState
{
    /// <summary>Fight units by which a hit throws a fighter up.</summary>
    const float Lift = 2;
    /// <summary>Fight units by which a further hit throws a flying fighter up.</summary>
    const float FurtherLift = .5f;
    /// <summary>Fight units by which a hit pushes a fighter back.</summary>
    const float Push = 1.5f;
    /// <summary>Fight units by which a further hit pushes the fighter back.</summary>
    const float FurtherPush = .5f;
    /// <summary>Fight units by which a fighter is thrown out of the picture.</summary>
    const float ThrowDistance = 15;
    /// <summary>Fight units by which that fighter rises on the way.</summary>
    const float ThrowHeight = 1;
    /// <summary>Fight units by which a fighter is pushed back on the way to the ground.</summary>
    const float SlamDistance = 3;

    /// <summary>Applies the effect of a hit on the body, unless the fighter is immune to it.</summary>
    public void HurtAttachOne(OneStateEnum hit)
    {
        if (IsImmuneTo(hit)) return;
        bool again = Attach == hit;
        bool inAir = IsInAir;
        Attach = hit;
        switch (hit)
        {
            case OneStateEnum.E_Floating:
                Enter(ERoleOneState.FloatingUp, role.Position + new Vector2(0, again ? FurtherLift : Lift), SkillManager.FloatingUp);
                role.battle.scene.ShakeCamera();
                break;
            case OneStateEnum.E_Back when inAir:
                Slam(again ? FurtherPush : Push);
                break;
            case OneStateEnum.E_Back:
                Enter(ERoleOneState.GoBack, Away(again ? FurtherPush : Push), SkillManager.Hurt);
                break;
            case OneStateEnum.E_Ground when !inAir:
                Enter(ERoleOneState.Ground, role.Position, SkillManager.Falling);
                role.battle.scene.ShakeCamera();
                break;
            case OneStateEnum.E_Ground or OneStateEnum.E_Fall:
                Slam(SlamDistance);
                break;
            case OneStateEnum.E_Fly:
                Enter(ERoleOneState.Fly, Away(ThrowDistance) + new Vector2(0, ThrowHeight), SkillManager.FloatingUp);
                break;
        }
    }

    bool IsImmuneTo(OneStateEnum hit)
    {
        ERoleState states = role.hurt.stateNeg;
        return hit switch
        {
            OneStateEnum.E_Floating => states.immunefly > 0,
            OneStateEnum.E_Ground => states.immunedown > 0,
            OneStateEnum.E_Back => states.immuneback > 0,
            _ => false,
        };
    }

    /// <summary>Throws the fighter to the ground, away from the other side.</summary>
    void Slam(float distance)
    {
        Enter(ERoleOneState.FlyDownForce, OnGround(Away(distance)), SkillManager.HitFall);
        role.battle.scene.ShakeCamera();
    }

    Vector2 Away(float distance) => role.Position + new Vector2(BattleField.Back(role.camp) * distance, 0);
}
