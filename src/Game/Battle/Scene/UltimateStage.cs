namespace Qelmarch.Game;

/// <summary>An ultimate for a whole side has nine places to fall on: it is painted for those where somebody stands.</summary>
static class UltimateStage
{
    const int AllPlaces = 0x1FF;

    /// <summary>The name of what is to be seen, as things are now.</summary>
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

    /// <summary>The painter counts from the left, row by row, and has whoever strikes on the left.</summary>
    static int Place(int station, bool isFriendly)
    {
        int column = BattleField.Column(station);
        return BattleField.Row(station) * 3 + (isFriendly ? 2 - column : column);
    }
}
