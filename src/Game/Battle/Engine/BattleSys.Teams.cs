namespace Qelmarch.Game;

// What belongs to a whole side: energy, hits in a row and the team skill.
public sealed partial class BattleSys
{
    public void AddEnergy(CampType camp, float amount)
    {
        GetTeam(camp).AddEnergy(amount);
        scene.ShowEnergy(camp, GetTeam(camp).TotalEnergy);
    }

    public void SpendEnergy(CampType camp, int amount)
    {
        GetTeam(camp).SpendEnergy(amount);
        scene.ShowEnergy(camp, GetTeam(camp).TotalEnergy);
    }

    void GrantRoundEnergy(CampType camp, int amount)
    {
        GetTeam(camp).GrantRoundEnergy(amount);
        scene.ShowEnergy(camp, GetTeam(camp).TotalEnergy);
        ForAll(role => role.trigger.OnEnergyRevert(camp));
        scene.AnnounceEnergy(camp);
    }

    internal void AddCombo(CampType camp, int hits) => scene.ShowCombo(camp, GetTeam(camp).ComboCount += hits);

    /// <summary>Puts a team skill into effect, unless the side already has one.</summary>
    internal void BeginTeamSkill(SkillInstance skill)
    {
        BattleTeam team = skill.role.Team;
        if (team.teamSkill != null) return;
        team.teamSkill = skill;
        scene.ShowWard(team.camp, skill);
    }

    /// <summary>Ends a side's team skill and removes the buffs that it has laid on both sides.</summary>
    public void EndTeamSkill(CampType camp)
    {
        BattleTeam team = GetTeam(camp);
        if (team.teamSkill is not { } skill) return;
        team.teamSkill = null;
        foreach (RoleBase role in team.roles.ToArray()) if (!role.IsDeathDone) role.skills.BreakSkills(skill);
        ForAll(role =>
        {
            role.buffs.RemoveSkillGroupBuffs(skill);
            role.trigger.RemoveSkillGroupBuffs(skill);
        });
        scene.ShowWard(camp, null);
    }
}
