using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Targets of a fighter, and the position from which they are attacked.</summary>
public sealed partial class RoleTarget(RoleBase role)
{
    /// <summary>Hits of a side in a round that allow the chases after ten and twenty hits.</summary>
    internal const int HitsForTen = 10, HitsForTwenty = 20;
    /// <summary>Distance from the target at which the fighter attacks, in fight units.</summary>
    const float Reach = 2;
    /// <summary>Highest roll from 0 to 99 at which a confused fighter still attacks the enemies.</summary>
    const int LastClearRoll = 50;

    /// <summary>Fighter who hit this one last.</summary>
    public RoleBase? attacker;
    /// <summary>Target of the hit that is being carried out.</summary>
    public RoleBase? currentHitTgt;
    /// <summary>Fighter who has taunted this one.</summary>
    public RoleBase? forcedTarget;

    /// <summary>First target of the latest skill of each type.</summary>
    readonly Dictionary<SkillTypeEnum, RoleBase?> firstTargets = [];
    /// <summary>Targets of the latest skill.</summary>
    List<RoleBase> last = [];

    /// <summary>Target that the player has picked; null when there is none. A fallen one doesn't come back with its revival.</summary>
    public RoleBase? ChoosedTarget
    {
        get
        {
            if (field is { IsDead: true }) field = null;
            return field;
        }
        set;
    }

    /// <summary>Finds the targets of a skill. False when there are none, so that it can't be used.</summary>
    public bool GetSkillTarget(SkillInstance skill)
    {
        last = skill.skillTargets;
        last.Clear();
        skill.IsMess = false;
        RoleBase? first = skill.skillType switch
        {
            SkillTypeEnum.E_Normal => ChooseForAttack(skill),
            SkillTypeEnum.E_Chase => ChooseForChase(skill),
            SkillTypeEnum.E_Passive or SkillTypeEnum.E_Esoteric => Choose(skill),
            _ => null,
        };
        firstTargets[skill.skillType] = first;
        return first != null;
    }

    /// <summary>Finds the targets by the rule of the skill's row.</summary>
    RoleBase? Choose(SkillInstance skill)
    {
        ResSkillInfo row = skill.row.data;
        return GetTgt(skill.skillTargets, row.tgt_type, (int)row.hurt_count, row.select_tgt);
    }

    RoleBase? ChooseForChase(SkillInstance skill) => skill.row.chase_type switch
    {
        OneStateEnum.E_Floating => GetChaseTgt(skill.skillTargets, OneStateEnum.E_Floating, ERoleOneState.FloatingTop),
        OneStateEnum.E_Back => GetChaseTgt(skill.skillTargets, OneStateEnum.E_Back, ERoleOneState.GoBackOver),
        OneStateEnum.E_Ground => GetChaseTgt(skill.skillTargets, OneStateEnum.E_Ground, ERoleOneState.Ground),
        OneStateEnum.E_Tencombo when role.Team.ComboCount >= HitsForTen => Choose(skill),
        OneStateEnum.E_TwentyCombo when role.Team.ComboCount >= HitsForTwenty => Choose(skill),
        _ => null,
    };

    /// <summary>Finds the targets of a normal attack. Confusion and taunts come before the target that the player has picked.</summary>
    RoleBase? ChooseForAttack(SkillInstance skill)
    {
        ResSkillInfo row = skill.row.data;
        TargetRule rule = role.data.NormalAtkTargetAll > 0 ? TargetRule.Enemies : row.tgt_type;
        int count = (int)row.hurt_count;
        bool usesPick = row.select_tgt;
        if (skill.skillEffect == EffectEnum.E_Hurt)
        {
            if (role.hurt.stateNeg.mess > 0) skill.IsMess = role.battle.Luck.Whole(0, 100) > LastClearRoll;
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
    public RoleBase? TargetRole(SkillInstance skill)
    {
        RoleBase? first = firstTargets.GetValueOrDefault(skill.skillType);
        bool endsWithTarget = skill.skillType is SkillTypeEnum.E_Normal or SkillTypeEnum.E_Esoteric;
        return endsWithTarget && first is { IsDead: true } ? null : first;
    }

    /// <summary>True for the first target of a skill: ultimates throw only that one.</summary>
    public bool IsFirstOf(SkillInstance skill, RoleBase target) => target == skill.skillTargets.FirstOrDefault();

    /// <summary>Ends a normal attack that is being cast after its present hit.</summary>
    public void ClearNormalTarget() => firstTargets[SkillTypeEnum.E_Normal] = null;

    public Vector2 GetSkillCastPos(SkillInstance skill)
    {
        CampType targetSide = skill.IsMess ? role.camp : role.OtherCamp;
        RoleBase first = skill.skillTargets[0];
        Vector2 at = skill.CastPlace switch
        {
            CastPlace.FirstTarget => first.Position,
            CastPlace.MiddleOfFoes => BattleField.Place(targetSide, BattlePosEnum.E_Center),
            CastPlace.FrontOfFoes => BattleField.Place(targetSide, BattlePosEnum.E_Front),
            CastPlace.RowOfTarget => BattleField.PlaceAt(targetSide, column: 0, BattleField.Row(first.station)),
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
        TargetRule.EnemyColumn => BattleField.PlaceAt(role.OtherCamp, BattleField.Column(skill.skillTargets[0].station), row: 1),
        TargetRule.EnemyRow => BattleField.PlaceAt(role.OtherCamp, column: 1, BattleField.Row(skill.skillTargets[0].station)),
        _ => skill.skillTargets[0].Position,
    };
}
