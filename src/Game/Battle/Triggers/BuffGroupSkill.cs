namespace Qelmarch.Game;

/// <summary>Buff that waits for a moment of the fight.</summary>
/// <param name="skill">Null for a buff of worn equipment, which waits during the whole fight.</param>
sealed class BuffGroupSkill(SkillInstance? skill, SkillBuffGroup group)
{
    int rounds, lastFired, fired;

    public SkillInstance? Skill => skill;
    public SkillBuffGroup Group => group;

    /// <summary>True when the buff is laid at this moment: its cool-down is over and its chance succeeds.</summary>
    public bool TryFire(int round)
    {
        if (group.cd != 0 && lastFired > 0 && round - lastFired < group.cd) return false;
        if (group.isTriggerOne && fired > 0) return false;
        if (group.rate < 100 && Chance.Whole(0, 100) >= group.rate) return false;
        (lastFired, fired) = (round, fired + 1);
        return true;
    }

    /// <summary>Begins a round. False when the skill's duration is over.</summary>
    public bool BeginRound() => skill == null || ++rounds < skill.row.last_round;
}
