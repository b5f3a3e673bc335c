namespace Qelmarch.Game;

// The chances that a fight gives him. Each says whether he takes it.
public sealed partial class RoleSkill
{
    readonly Queue<SkillInstance> waiting = [];

    /// <summary>His turn: everything that works by itself, or his attack.</summary>
    public void OnSkill()
    {
        waiting.Clear();
        if (role.battle.RoundType == ERoundType.E_Passive) Queue(passive, static skill => !skill.IsInCD);
        else if (role.hurt.stateNeg.noattack <= 0) Queue(normal, static skill => !skill.IsInCD && skill.row.data.is_first);
        TryCastSkillQueue();
    }

    /// <summary>Casts the next skill that finds a target.</summary>
    public bool TryCastSkillQueue()
    {
        while (waiting.TryDequeue(out SkillInstance? skill)) if (OnCastSkill(skill)) return true;
        return false;
    }

    bool OnCastSkill(SkillInstance skill)
    {
        if (role.IsDead || skill.IswardskillForbid || !skill.IsCanUse || !role.target.GetSkillTarget(skill)) return false;
        role.attack.OnAttack(skill);
        return true;
    }

    public bool TryPrePassiveSkill() => TryAll(prePassive, static skill => skill.IsCanUse);

    public bool TryEsoSkill() => TryAll(esoteric, static skill => skill.IsEsoReady && skill.IsCanUse);

    bool TryAll(List<SkillInstance> skills, Predicate<SkillInstance> can)
    {
        if (role.hurt.stateNeg.noskill > 0 || role.IsDead || !role.IsIdle || skills.Count == 0) return false;
        waiting.Clear();
        foreach (SkillInstance skill in skills) if (can(skill) && role.target.GetSkillTarget(skill)) waiting.Enqueue(skill);
        return TryCastSkillQueue();
    }

    /// <summary>Follows up on somebody who was thrown about. It may cut short what he is doing, once his blow has landed.</summary>
    public bool TryChaseSkill()
    {
        if (chase.Count == 0 || role.hurt.stateNeg.nophase >= 1 || role.IsDead || !role.attack.CanPhaseSkill) return false;
        if (role.state.One != ERoleOneState.Normal) return false;   // whoever flies or lies himself follows nobody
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

    /// <summary>An attack beyond that of his turn.</summary>
    public bool TryCastSkillEx()
    {
        if (role.IsDead || GetNormalSkill() is not { HasCastLeft: true } skill || !role.battle.HasActed(role)) return false;
        skill.SetCD(0);
        if (!OnCastSkill(skill)) return false;
        skill.SpendCast();
        return true;
    }

    void Queue(List<SkillInstance> skills, Predicate<SkillInstance> can)
    {
        foreach (SkillInstance skill in skills) if (can(skill)) waiting.Enqueue(skill);
    }
}
