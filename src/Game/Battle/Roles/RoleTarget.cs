using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Targets of a fighter, and the position from which they are attacked.</summary>
public sealed partial class RoleTarget(RoleBase role)
{
    /// <summary>Hits of a side in a round that allow the chases after ten and twenty hits.</summary>
    internal const int HitsForTen = 10, HitsForTwenty = 20;
    /// <summary>Distance from the target at which the fighter attacks.</summary>
    const float Reach = 2;

    /// <summary>Fighter who hit this one last.</summary>
    public RoleBase? attacker;
    /// <summary>Target of the hit that is being carried out.</summary>
    public RoleBase? currentHitTgt;
    /// <summary>Fighter who has taunted this one.</summary>
    public RoleBase? forcedTarget;

    RoleBase? normal, passive, phase, esoteric;
    List<RoleBase> last = [];

    /// <summary>Target that the player has picked; null when it has fallen.</summary>
    public RoleBase? ChoosedTarget
    {
        get => field is { IsDead: false } ? field : field = null;
        set;
    }

    /// <summary>Finds the targets of a skill. False when there are none, so that it can't be used.</summary>
    public bool GetSkillTarget(SkillInstance skill)
    {
        ResSkillInfo row = skill.row.data;
        List<RoleBase> found = last = skill.skillTargets;
        found.Clear();
        skill.IsMess = false;
        RoleBase? Choose() => GetTgt(found, row.tgt_type, (int)row.hurt_count, row.select_tgt);

        switch (skill.skillType)
        {
            case SkillTypeEnum.E_Normal: return (normal = ChooseForAttack(skill)) != null;
            case SkillTypeEnum.E_Passive: return (passive = Choose()) != null;
            case SkillTypeEnum.E_Esoteric: return (esoteric = Choose()) != null;
            case SkillTypeEnum.E_Chase:
                phase = skill.row.chase_type switch
                {
                    OneStateEnum.E_Floating => GetChaseTgt(found, OneStateEnum.E_Floating, ERoleOneState.FloatingTop),
                    OneStateEnum.E_Back => GetChaseTgt(found, OneStateEnum.E_Back, ERoleOneState.GoBackOver),
                    OneStateEnum.E_Ground => GetChaseTgt(found, OneStateEnum.E_Ground, ERoleOneState.Ground),
                    OneStateEnum.E_Tencombo when role.Team.ComboCount >= HitsForTen => Choose(),
                    OneStateEnum.E_TwentyCombo when role.Team.ComboCount >= HitsForTwenty => Choose(),
                    _ => null,
                };
                return phase != null;
            default: return false;
        }
    }

    /// <summary>Finds the targets of a normal attack. Confusion and taunts come before the target that the player has picked.</summary>
    RoleBase? ChooseForAttack(SkillInstance skill)
    {
        const int LastClearRoll = 50;
        ResSkillInfo row = skill.row.data;
        TargetRule rule = role.data.NormalAtkTargetAll > 0 ? TargetRule.Enemies : row.tgt_type;
        int count = (int)row.hurt_count;
        bool usesPick = row.select_tgt;
        if (skill.skillEffect == EffectEnum.E_Hurt)
        {
            if (role.hurt.stateNeg.mess > 0) skill.IsMess = Chance.Whole(0, 100) > LastClearRoll;
            else if (role.hurt.stateNeg.joked > 0 && forcedTarget is { IsDead: false } taunter)
            {
                skill.skillTargets.Add(taunter);
                count--;
                usesPick = false;
            }
        }
        return GetTgt(skill.skillTargets, rule, count, usesPick, skill.IsMess);
    }

    /// <summary>First target of a running cast; null when the cast should end.</summary>
    public RoleBase? TargetRole(SkillInstance skill) => skill.skillType switch
    {
        SkillTypeEnum.E_Normal => normal is { IsDead: false } ? normal : normal = null,
        SkillTypeEnum.E_Passive => passive,
        SkillTypeEnum.E_Chase => phase,
        SkillTypeEnum.E_Esoteric => esoteric is { IsDead: false } ? esoteric : esoteric = null,
        _ => null,
    };

    /// <summary>True for the first target of a skill: ultimates throw only that one.</summary>
    public bool IsFirstOf(SkillInstance skill, RoleBase target) =>
        target == (skill.skillType == SkillTypeEnum.E_Esoteric ? esoteric : skill.skillTargets.FirstOrDefault());

    /// <summary>Makes the fighter choose a new target for the next normal attack.</summary>
    public void ClearNormalTarget() => normal = null;

    public Vector2 GetSkillCastPos(SkillInstance skill)
    {
        CampType foe = skill.IsMess ? role.camp : role.OtherCamp;
        RoleBase first = skill.skillTargets[0];
        Vector2 at = skill.CastPlace switch
        {
            CastPlace.FirstTarget => first.Position,
            CastPlace.MiddleOfFoes => BattleField.Place(foe, BattlePosEnum.E_Center),
            CastPlace.FrontOfFoes => BattleField.Place(foe, BattlePosEnum.E_Front),
            CastPlace.RowOfTarget => BattleField.Place(foe, (BattlePosEnum)BattleField.Row(first.station)),
            CastPlace.OwnMiddle => BattleField.Place(role.camp, BattlePosEnum.E_Center),
            CastPlace.OwnFront => BattleField.Place(role.camp, BattlePosEnum.E_Front),
            _ => role.Position,
        };
        // In front of the target's feet, also when it is in the air.
        return at == role.Position ? at : at - new Vector2(BattleField.Back(first.camp) * Reach, 0);
    }

    /// <summary>Goal of a skill's flying effect: the first target, or the middle of the side, column or row.</summary>
    public Vector2 GetFlyFxPos(SkillInstance skill) => skill.row.data.tgt_type switch
    {
        TargetRule.Friends => BattleField.Place(role.camp, BattlePosEnum.E_Center),
        TargetRule.Enemies => BattleField.Place(role.OtherCamp, BattlePosEnum.E_Center),
        TargetRule.EnemyColumn => Middle(BattleField.Column(skill.skillTargets[0].station), 1),
        TargetRule.EnemyRow => Middle(1, BattleField.Row(skill.skillTargets[0].station)),
        _ => skill.skillTargets[0].Position,
    };

    Vector2 Middle(int column, int row) => BattleField.Place(role.OtherCamp, (BattlePosEnum)(column * 3 + row));
}
