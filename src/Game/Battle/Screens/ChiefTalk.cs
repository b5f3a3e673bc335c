namespace Qelmarch.Game;

/// <summary>
/// What an enemy says when the team skill of its side begins, and when it ends. Each is a row of the table Story, numbered from
/// ten times the battle's id.
/// </summary>
sealed class ChiefTalk(BattleSetup setup)
{
    const uint RowsOfBattle = 10;

    readonly bool hasRows = setup is BattlePlan { HasTalk: true };
    uint next = setup.red.team_hero[0].batId * RowsOfBattle;
    RoleBase? bearer;

    /// <param name="skill">The team skill that begins; null when the last one has ended.</param>
    /// <returns>Null when there is no row for it or the side has fallen.</returns>
    public (RoleBase Speaker, string Words)? Follow(SkillInstance? skill)
    {
        bearer = skill?.role ?? bearer;
        uint row = next++;
        if (!hasRows || bearer is not { Team.HasLive: true }) return null;
        if (TableResMgr.GetRecordById<TabStoryData>(row)?.tab_data is not { } line) return null;
        uint model = TableResMgr.GetRecordById<TabNPCData>(line.npc_id)?.tab_data.model_id ?? 0;
        RoleBase? speaker = bearer.Team.roles.Find(role => role.resId == model && !role.IsDead);
        return (speaker ?? bearer, line.dialog_content);
    }
}
