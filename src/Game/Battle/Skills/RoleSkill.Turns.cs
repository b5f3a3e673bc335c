namespace Qelmarch.Game;

// Actions that the engine offers to a fighter. Each returns true when the fighter begins it.
public sealed partial class RoleSkill
{
    readonly Queue<SkillInstance> waiting = [];

    /// <summary>Takes the fighter's turn: all passive skills, or the normal attack.</summary>
    public void OnSkill()
    {
        waiting.Clear();
        if (role.battle.RoundType == ERoundType.E_Passive) Queue(passive, static skill => !skill.IsInCD);
        else if (role.hurt.stateNeg.noattack <= 0) Queue(normal, static skill => !skill.IsInCD && skill.row.data.is_first);
        TryCastSkillQueue();
    }

    /// <summary>Casts the next queued skill that has a target.</summary>
    public bool TryCastSkillQueue()
    {
        while (waiting.TryDequeue(out SkillInstance? skill)) if (OnCastSkill(skill)) return true;
        return false;
    }

    bool OnCastSkill(SkillInstance skill)
    {
        if (role.IsDead || skill.IswardskillForbid || !skill.IsCanUse) return false;
        if (!role.target.GetSkillTarget(skill)) return false;
        role.attack.OnAttack(skill);
        return true;
    }

    public bool TryPrePassiveSkill() => CanUseSkills && TryAll(prePassive);

    /// <summary>Casts the ultimate that is ready, and its sub-skills after it.</summary>
    public bool TryEsoSkill() =>
        CanUseSkills && Ultimate is { IsEsoReady: true } skill && role.target.GetSkillTarget(skill) && TryAll(esoteric);

    bool CanUseSkills => role.hurt.stateNeg.noskill <= 0 && role is { IsDead: false, IsIdle: true };

    bool TryAll(List<SkillInstance> skills)
    {
        waiting.Clear();
        foreach (SkillInstance skill in skills) if (skill.IsCanUse && role.target.GetSkillTarget(skill)) waiting.Enqueue(skill);
        return TryCastSkillQueue();
    }

    /// <summary>Begins a chase. It may interrupt the fighter's own cast once its hit has landed.</summary>
    public bool TryChaseSkill()
    {
        if (chase.Count == 0 || role.hurt.stateNeg.nophase >= 1 || role.IsDead || !role.attack.CanPhaseSkill) return false;
        if (role.state.One != ERoleOneState.Normal) return false;   // fighters who fly or lie can't chase
        foreach (SkillInstance next in chase)
        {
            if (!next.IsCanUse || !role.target.GetSkillTarget(next)) continue;
            role.attack.Interrupt();
            role.attack.OnAttack(next);
            next.FreezeTargets(true);
            return true;
        }
        return false;
    }

    /// <summary>Begins an extra normal attack after the fighter's turn.</summary>
    public bool TryCastSkillEx()
    {
        if (role.IsDead || GetNormalSkill() is not { HasCastLeft: true } skill || !role.battle.HasActed(role)) return false;
        skill.SetCD(0);
        if (!OnCastSkill(skill)) return false;
        skill.castCount--;
        return true;
    }

    void Queue(List<SkillInstance> skills, Predicate<SkillInstance> can)
    {
        foreach (SkillInstance skill in skills) if (can(skill)) waiting.Enqueue(skill);
    }
}
