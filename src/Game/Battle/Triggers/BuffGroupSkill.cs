namespace Qelmarch.Game;

/// <summary>Buff that waits for a moment of the fight.</summary>
/// <param name="skill">Null for a buff of worn equipment, which waits during the whole fight.</param>
sealed class BuffGroupSkill(SkillInstance? skill, SkillBuffGroup group)
{
    /// <summary>Rounds that have begun since the skill was cast.</summary>
    int roundsWaited;
    /// <summary>Round in which the buff was laid last; 0 before that.</summary>
    int lastFired;
    bool hasFired;

    public SkillInstance? Skill => skill;
    public SkillBuffGroup Group => group;

    /// <summary>True when the buff is laid at this moment: its cool-down is over and its chance succeeds.</summary>
    public bool TryFire(Luck luck, int round)
    {
        if (group.cd != 0 && lastFired > 0 && round - lastFired < group.cd) return false;
        if (group.isTriggerOne && hasFired) return false;
        if (group.rate < 100 && luck.Whole(0, 100) >= group.rate) return false;
        lastFired = round;
        hasFired = true;
        return true;
    }

    /// <summary>Begins a round. False when the skill's duration is over.</summary>
    public bool BeginRound()
    {
        roundsWaited++;
        return skill == null || roundsWaited < skill.row.last_round;
    }
}
