using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Skill of a fighter in a running fight, with its cool-down and the present cast.</summary>
public sealed partial class SkillInstance
{
    public readonly RoleBase role;
    public readonly ResSkillData row;
    /// <summary>Id of the learned skill. Sub-skills and follow-up hits share it.</summary>
    public readonly uint main_skillid;
    public readonly int level;
    /// <summary>Factor of the skill's damage and healing.</summary>
    public readonly float ratio;
    /// <summary>Sign of the team skill, taken from the main skill; 0 when it isn't one.</summary>
    public readonly uint ward;
    /// <summary>Length of the caster's movement. The hit lands at a share of it, also when nothing is shown.</summary>
    internal readonly float MovementSeconds;

    public SkillInstance(RoleBase role, uint mainId, ResSkillData row, uint level)
    {
        (this.role, this.row, main_skillid, this.level) = (role, row, mainId, Math.Max((int)level, 1));
        float growth = row.data.can_lvup ? Calculator.LevelFactor(this.level) : 1;
        ratio = row.data.ratio > 0 ? row.data.ratio * growth : 1;
        ward = (TableResMgr.GetRecordById<ResSkillData>(mainId) ?? row).data.ward;
        if (row.skill_anim.Length > 0) MovementSeconds = role.ClipSeconds(row.skill_anim);
        chasesLeft = MostChases;
    }

    public uint skill_id => row.data.id;
    public SkillTypeEnum skillType => row.data.type;
    public EffectEnum skillEffect => row.data.effect;
    /// <summary>Force of the hit: that of the skill for the main hero, that of the fighter for all others.</summary>
    internal FeatureEnum Force => role.IsMainRole ? row.feature_flag : role.feature;
    /// <summary>True for chases after ten or twenty hits, which don't freeze their targets.</summary>
    public bool IsComboChase => row.chase_type is OneStateEnum.E_Tencombo or OneStateEnum.E_TwentyCombo;
    /// <summary>True when the caster leaves the station to use the skill.</summary>
    public bool IsShortSkill => CastPlace > CastPlace.Own;
    internal CastPlace CastPlace => row.data.skill_pos;

    // State of the present cast.

    public readonly List<RoleBase> skillTargets = [];
    /// <summary>True when the hit belongs to a combo.</summary>
    public bool IsCombo;
    /// <summary>Factor of the damage and healing, from the combo attribute.</summary>
    public float SkillComboDagRate = 1;
    /// <summary>True when the hit throws its targets.</summary>
    public bool IsAttachState { get; private set; }
    public bool Interrupted { get; private set; }
    /// <summary>True when the confused caster attacks the own side.</summary>
    public bool IsMess;
    /// <summary>Position from which the skill is cast.</summary>
    public Vector2 SkillCastPos { get; private set; }

    /// <summary>Forgets what the last cast has decided by chance.</summary>
    public void TrySkillBegin()
    {
        SkillComboDagRate = 1;
        IsAttachState = false;
    }

    /// <summary>Decides by chance whether the hit throws its targets.</summary>
    public void CalAttachState() => IsAttachState = Calculator.CalAttachState(role.battle.Luck, row.data.attach_state_rate);
    public void Interrupt() => Interrupted = true;

    public void SkillBegin()
    {
        casts++;
        BeginCD();
        SkillUsing = true;
        Interrupted = false;
        IsEsoReady = false;
        if (row.data.revert_energy != 0) role.battle.AddEnergy(role.camp, row.data.revert_energy);
        SkillCastPos = role.target.GetSkillCastPos(this);
        role.IsFlipped = IsMess;
        GrantExtraCast();
    }

    public void SkillEnd()
    {
        SkillUsing = IsCombo = IsMess = false;
        role.IsFlipped = false;
        chasesLeft--;
    }

    /// <summary>Freezes the targets of a chase until it lands, or releases them. Other skills do nothing here.</summary>
    public void FreezeTargets(bool freeze)
    {
        if (skillType != SkillTypeEnum.E_Chase || IsComboChase) return;
        foreach (RoleBase target in skillTargets) if (!target.IsDead) target.SetFrozen(freeze);
    }
}
