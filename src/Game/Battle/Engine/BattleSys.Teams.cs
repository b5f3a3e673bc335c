namespace Qelmarch.Game;

// What a whole side has: energy, hits in a row, and a ward.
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
    }

    internal void AddCombo(CampType camp, int hits) => scene.ShowCombo(camp, GetTeam(camp).ComboCount += hits);

    /// <summary>Nothing happens while another one holds.</summary>
    internal void BeginTeamSkill(SkillInstance skill)
    {
        BattleTeam team = skill.role.Team;
        if (team.teamSkill != null) return;
        (team.teamSkill, team.foiler) = (skill, null);
        ExpectAnswer(skill);
        scene.ShowWard(team.camp, skill);
    }

    /// <summary>Takes back from both sides what it has laid.</summary>
    /// <param name="by">Null: its bearer has fallen.</param>
    public void EndTeamSkill(CampType camp, RoleBase? by = null)
    {
        BattleTeam team = GetTeam(camp);
        if (team.teamSkill is not { } skill) return;
        (team.teamSkill, team.foiler) = (null, by);
        if (team.HasLive && (by ?? skill.role.target.attacker) is { } foiler) team.FirstFoiler ??= (foiler, by == null ? skill.role : null);
        foreach (RoleBase role in GetTeam(skill.role.OtherCamp).roles) role.skills.FoilsFrom = 0;
        foreach (RoleBase role in team.roles.ToArray()) if (!role.IsDeathDone) role.skills.BreakSkills(skill);
        ForAll(role =>
        {
            role.buffs.RemoveSkillGroupBuffs(skill);
            role.trigger.RemoveSkillGroupBuffs(skill);
        });
        scene.ShowWard(camp, null);
    }
}
