namespace Qelmarch.Game;

/// <summary>Plays a cast in phases: wind-up, approach, hits and return.</summary>
public sealed class RoleAttack(RoleBase role)
{
    readonly Queue<AttackPhase> phases = [];
    AttackPhase? phase;

    /// <summary>Skill that is being cast; null when the fighter is idle.</summary>
    public SkillInstance? skill { get; private set; }
    public bool IsAttack => skill != null;
    /// <summary>True while the fighter is idle, and once the hit of a cast has landed: a chase may follow.</summary>
    public bool CanPhaseSkill { get; set; } = true;

    /// <summary>True while the cast's hit is about to land: chases have to wait for it.</summary>
    public bool BlocksChases => skill is { IsComboChase: false } && !CanPhaseSkill;

    public void OnAttack(SkillInstance cast)
    {
        role.battle.NoteCast();
        cast.TrySkillBegin();
        role.battle.scene.ShowSkillBanner(cast);
        if (cast.skillType == SkillTypeEnum.E_Esoteric) role.battle.scene.ShowUltimate(cast);

        phases.Clear();
        phase = null;
        bool isTeamSkill = cast.skillType == SkillTypeEnum.E_Passive && cast.ward != 0;
        if (isTeamSkill || cast.skillType == SkillTypeEnum.E_Chase) phases.Enqueue(new AttackStartPhase(role, cast));
        if (cast.IsShortSkill) phases.Enqueue(new AttackApproachPhase(role, cast));
        AddHits(cast);
        phases.Enqueue(new AttackLeavePhase(role, cast));

        skill = cast;
        CanPhaseSkill = false;
        cast.SkillBegin();
    }

    /// <summary>Adds up to three hits. The combo attribute decides about the second and the third.</summary>
    void AddHits(SkillInstance first)
    {
        HeroAttrSheet sheet = role.data.attrBattle;
        (int combo, float bonus) = (sheet.combo, sheet.comboRateEx);
        phases.Enqueue(new AttackHitPhase(role, first));
        first.IsCombo = Calculator.JudgeTwoCombo(role.battle.Luck, combo, first.row.combo_rate + bonus);

        SkillInstance last = first;
        if (first.IsCombo && AddFollowUp(first) is { } second)
        {
            last = second;
            second.IsCombo = Calculator.JudgeThreeCombo(role.battle.Luck, combo, second.row.combo_rate + bonus);
            if (second.IsCombo && AddFollowUp(second) is { } third) last = third;
        }
        last.CalAttachState();

        // A normal attack without a follow-up skill turns the combo attribute into extra damage.
        if (first.row.data.next_skill != 0 || first.skillType != SkillTypeEnum.E_Normal) return;
        first.IsCombo = true;
        first.SkillComboDagRate = Calculator.CalComboDagExRate(combo);
        first.CalAttachState();

        SkillInstance? AddFollowUp(SkillInstance before)
        {
            if (role.skills.GetSkillById(before.row.data.next_skill) is not { } next) return null;
            phases.Enqueue(new AttackHitPhase(role, next));
            next.TrySkillBegin();
            next.skillTargets.Clear();
            next.skillTargets.AddRange(first.skillTargets);
            return next;
        }
    }

    public void Update()
    {
        if (skill == null) return;
        if (phase != null && phase.Update()) return;
        phase = null;
        if (phases.Count == 0)
        {
            EndAttack();
            return;
        }
        phase = phases.Dequeue();
        // Without a target or an attacker only the return is left.
        if (phases.Count > 0 && (role.IsDead || role.target.TargetRole(skill) == null)) phase = null;
    }

    void EndAttack()
    {
        role.ResetToStand();
        Release();
        role.skills.TryCastSkillQueue();
    }

    /// <summary>Ends the cast for a chase. A hit that is about to land does so at once.</summary>
    public void Interrupt()
    {
        if (skill == null) return;
        skill.Interrupt();
        Release();
    }

    void Release()
    {
        SkillInstance ended = skill!;
        bool hasLanded = CanPhaseSkill;
        skill = null;
        phase = null;
        phases.Clear();
        CanPhaseSkill = true;
        ended.SkillEnd();
        if (!hasLanded) ended.FreezeTargets(false);   // targets of a chase that never landed must not stay frozen
    }
}
