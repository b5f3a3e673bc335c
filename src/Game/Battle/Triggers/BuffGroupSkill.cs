namespace Qelmarch.Game;

/// <summary>A buff that waits for its moment.</summary>
/// <param name="skill">Null: it comes from something worn, and stays for the whole fight.</param>
sealed class BuffGroupSkill(SkillInstance? skill, SkillBuffGroup group)
{
    int rounds, lastFired, fired;

    public SkillInstance? Skill => skill;
    public SkillBuffGroup Group => group;

    /// <summary>Its pause, its only time, and its luck. The moment counts as taken even if nobody gets anything.</summary>
    public bool TryFire(int round)
    {
        if (group.cd != 0 && lastFired > 0 && round - lastFired < group.cd) return false;
        if (group.isTriggerOne && fired > 0) return false;
        if (group.rate < 100 && Chance.Whole(0, 100) >= group.rate) return false;
        (lastFired, fired) = (round, fired + 1);
        return true;
    }

    /// <summary>A round begins. False: the skill that laid it no longer holds.</summary>
    public bool LivesOn() => skill == null || ++rounds < skill.row.last_round;
}
