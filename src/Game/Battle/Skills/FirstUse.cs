namespace Qelmarch.Game;

/// <summary>What somebody has learnt since the last fight: a word over his head says so the first time that it works.</summary>
static class FirstUse
{
    static readonly Dictionary<(uint Hero, uint Move), string> Awaited = [];
    static readonly HashSet<(uint Hero, string Call)> Heard = [];

    public static void Await(uint hero, uint move, string word) => Awaited[(hero, move)] = word;

    /// <summary>What he wears calls like that whenever it works; the first time one wants to see it.</summary>
    public static bool IsFirst(RoleBase who, string call) => !who.IsEnemy && Heard.Add((who.resId, call));

    /// <summary>Empty: he has always done it like that.</summary>
    public static string WordOf(SkillInstance skill) =>
        !skill.role.IsEnemy && Awaited.Remove((skill.role.resId, skill.row.data.id), out string? word) ? $"{skill.row.skill_name}，{word}" : "";
}
