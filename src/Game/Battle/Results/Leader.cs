namespace Qelmarch.Game;

/// <summary>How somebody leads a fight who says whom all shall hit, and leaves the energy to whoever ends what holds over there.</summary>
static class Leader
{
    /// <summary>Before each step.</summary>
    public static void Lead(BattleSys fight)
    {
        fight.SelectTarget(MostUrgent(fight.GetTeam(CampType.E_RED)));
        HoldBack(fight);
        RoleBase? expert = fight.GetTeam(CampType.E_BLUE).roles.Find(static role => role.skills is { Foils: true, RoundsToUltimate: 0 });
        if (expert != null && fight.RoundType == ERoundType.E_Normal) fight.UseUltimate(expert);
    }

    /// <summary>Where an ultimate after a round without any ends what holds over there, he waits for that.</summary>
    static void HoldBack(BattleSys fight)
    {
        fight.IsAuto = fight.GetTeam(CampType.E_RED).teamSkill is not { } ward || Ward.AnswerTo(ward) != WardAnswer.HeldBack;
        if (fight.IsAuto || !fight.HasHeldBack) return;
        RoleBase? ready = fight.GetTeam(CampType.E_BLUE).roles.Find(role => role.skills.CanReadyEsoSkill(role.Team.TotalEnergy));
        if (ready != null) fight.UseUltimate(ready);
    }

    /// <summary>Whoever holds the others together, unless he is better left alone; then one after the other, as they soonest fall.</summary>
    public static RoleBase? MostUrgent(BattleTeam team)
    {
        RoleBase? bearer = team.teamSkill?.role;
        if (bearer != null && Ward.Of(team.teamSkill!.ward)?.IsLast != true) return bearer;
        return team.LiveRoles().OrderBy(role => role == bearer).ThenBy(static role => role.data.mHp).FirstOrDefault();
    }
}
