namespace Qelmarch.Game;

/// <summary>Plays one cast after the other, phase by phase.</summary>
public sealed class RoleAttack(RoleBase role)
{
    readonly Queue<AttackPhase> phases = [];
    AttackPhase? phase;

    /// <summary>What he is casting.</summary>
    public SkillInstance? skill { get; private set; }
    public bool IsAttack => skill != null;
    /// <summary>His blow has landed, so that a chase may follow.</summary>
    public bool CanPhaseSkill { get; set; } = true;

    /// <summary>Nobody cuts into this before its blow has landed.</summary>
    public bool BlocksChases => skill is { IsComboChase: false } && !CanPhaseSkill;

    public void OnAttack(SkillInstance cast)
    {
        role.battle.NoteCast();
        cast.TrySkillBegin();
        role.battle.scene.ShowSkillBanner(cast);
        if (cast.skillType == SkillTypeEnum.E_Esoteric) role.battle.scene.ShowUltimate(cast);

        phases.Clear();
        phase = null;
        if (cast.skillType == SkillTypeEnum.E_Chase || cast.skillType == SkillTypeEnum.E_Passive && cast.ward != 0)
            phases.Enqueue(new AttackStartPhase(role, cast));
        if (cast.IsShortSkill) phases.Enqueue(new AttackApproachPhase(role, cast));
        Chain(cast);
        phases.Enqueue(new AttackLeavePhase(role, cast));

        skill = cast;
        CanPhaseSkill = false;
        cast.SkillBegin();
    }

    /// <summary>Up to three strokes. Each one more has to be earned.</summary>
    void Chain(SkillInstance first)
    {
        HeroAttrSheet sheet = role.data.attrBattle;
        (int combo, float bonus) = (sheet.combo, sheet.comboRateEx);
        phases.Enqueue(new AttackHitPhase(role, first));
        first.IsCombo = Calculator.JudgeTwoCombo(combo, first.row.combo_rate + bonus);

        SkillInstance last = first;
        if (first.IsCombo && Next(first) is { } second)
        {
            last = second;
            second.IsCombo = Calculator.JudgeThreeCombo(combo, second.row.combo_rate + bonus);
            if (second.IsCombo && Next(second) is { } third) last = third;
        }
        last.CalAttachState();

        // Whoever knows only one stroke puts all he has into it.
        if (first.row.data.next_skill != 0 || first.skillType != SkillTypeEnum.E_Normal) return;
        first.IsCombo = true;
        first.SkillComboDagRate = Calculator.CalComboDagExRate(combo);
        first.CalAttachState();

        SkillInstance? Next(SkillInstance before)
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
        // With nobody left to strike, or nobody to strike, only the way back remains.
        if (phases.Count > 0 && (role.IsDead || role.target.TargetRole(skill) == null)) phase = null;
    }

    void EndAttack()
    {
        role.ResetToStand();
        Release();
        role.skills.TryCastSkillQueue();
    }

    /// <summary>A chase cuts in: what was about to land lands now.</summary>
    public void Interrupt()
    {
        if (skill == null) return;
        skill.Interrupt();
        Release();
    }

    void Release()
    {
        (SkillInstance ended, bool hasLanded) = (skill!, CanPhaseSkill);
        (skill, phase, CanPhaseSkill) = (null, null, true);
        phases.Clear();
        ended.SkillEnd();
        if (!hasLanded) ended.FreezeTargets(false);   // nobody hangs in the air because a blow never came
    }
}
