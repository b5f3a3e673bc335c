namespace Qelmarch.Game;

/// <summary>Chooses the effect of an ultimate for a whole side, which is painted for the occupied stations only.</summary>
static class UltimateStage
{
    /// <summary>A bit for each of the nine stations.</summary>
    const int AllPlaces = 0x1FF;

    /// <summary>Name of the clip for the present fighters. After `@` stand the bits of the occupied stations.</summary>
    public static string ClipOf(SkillInstance skill, TabGameResData effect)
    {
        TargetRule rule = skill.row.data.tgt_type;
        if (rule is not (TargetRule.Enemies or TargetRule.Friends)) return effect.res_name;
        bool isFriendly = rule == TargetRule.Friends;
        int taken = 0;
        foreach (RoleBase role in skill.role.battle.GetTeam(isFriendly ? skill.role.camp : skill.role.OtherCamp).roles)
            if (!role.IsDead) taken |= 1 << Place(role.station, isFriendly);
        return taken is 0 or AllPlaces ? effect.res_name : $"{effect.res_name.Split('@')[0]}@{taken:x}";
    }

    /// <summary>Number of a station for the painter, who counts row by row from the attacker's side.</summary>
    static int Place(int station, bool isFriendly)
    {
        int column = BattleField.Column(station);
        return BattleField.Row(station) * 3 + (isFriendly ? 2 - column : column);
    }
}
