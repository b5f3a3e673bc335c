using System.Numerics;

namespace Qelmarch.Game;

/// <summary>One skill of one fighter: how strong it is to him, when he can use it again, and the cast that is under way.</summary>
public sealed partial class SkillInstance
{
    public readonly RoleBase role;
    public readonly ResSkillData row;
    /// <summary>The skill as he has learned it. What belongs to it shares this.</summary>
    public readonly uint main_skillid;
    public readonly int level;
    /// <summary>Multiplies its damage.</summary>
    public readonly float ratio;
    /// <summary>Not 0: the sign of the ward that it is. That of the main skill counts.</summary>
    public readonly uint ward;

    public SkillInstance(RoleBase role, uint mainId, ResSkillData row, uint level)
    {
        (this.role, this.row, main_skillid, this.level) = (role, row, mainId, Math.Max((int)level, 1));
        ratio = row.data.ratio <= 0 ? 1 : row.data.ratio * (row.data.can_lvup ? Calculator.LevelFactor(this.level) : 1);
        ward = (TableResMgr.GetRecordById<ResSkillData>(mainId) ?? row).data.ward;
        chasesLeft = MostChases;
    }

    public uint skill_id => row.data.id;
    public SkillTypeEnum skillType => row.data.type;
    public EffectEnum skillEffect => row.data.effect;
    /// <summary>The own hero fights by both, everybody else by his own.</summary>
    internal FeatureEnum Force => role.IsMainRole ? row.feature_flag : role.feature;
    /// <summary>Chases at ten and twenty hits interrupt nobody.</summary>
    public bool IsComboChase => row.chase_type is OneStateEnum.E_Tencombo or OneStateEnum.E_TwentyCombo;
    /// <summary>He has to go there.</summary>
    public bool IsShortSkill => CastPlace > CastPlace.Own;
    internal CastPlace CastPlace => row.data.skill_pos;

    // The cast that is under way.

    public readonly List<RoleBase> skillTargets = [];
    /// <summary>It strikes more than once, or as one of several strokes.</summary>
    public bool IsCombo;
    public float SkillComboDagRate = 1;
    /// <summary>It throws its targets about.</summary>
    public bool IsAttachState { get; private set; }
    public bool Interrupted { get; private set; }
    /// <summary>The caster is confused and strikes at his own side.</summary>
    public bool IsMess;
    public Vector2 SkillCastPos { get; private set; }

    public void TrySkillBegin() => (SkillComboDagRate, IsAttachState) = (1, false);
    public void CalAttachState() => IsAttachState = Calculator.CalAttachState(row.data.attach_state_rate);
    public void Interrupt() => Interrupted = true;

    public void SkillBegin()
    {
        BeginCD();
        (SkillUsing, Interrupted, IsEsoReady) = (true, false, false);
        if (row.data.revert_energy != 0) role.battle.AddEnergy(role.camp, row.data.revert_energy);
        SkillCastPos = role.target.GetSkillCastPos(this);
        role.IsFlipped = IsMess;
        GrantExtraCast();
    }

    public void SkillEnd()
    {
        (SkillUsing, IsCombo, IsMess, role.IsFlipped) = (false, false, false, false);
        chasesLeft--;
    }

    /// <summary>Whoever is being chased waits for it, in the air or on the ground. No other blow holds or releases anybody.</summary>
    public void FreezeTargets(bool freeze)
    {
        if (skillType != SkillTypeEnum.E_Chase || IsComboChase) return;
        foreach (RoleBase target in skillTargets) if (!target.IsDead) target.SetFrozen(freeze);
    }
}
