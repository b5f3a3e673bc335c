namespace Qelmarch.Game.Tables;

public static partial class GameUtil
{
    /// <summary>Added to a star, it gives the control value with the chips for it.</summary>
    const uint ChipsForStar = 900;
    /// <summary>Added to a hero's way to grow, it gives the control value with the damage that stars take off.</summary>
    const uint DamageTakenOff = 32000;

    /// <summary>Chips that raise a hero to a star.</summary>
    public static int GetLevelLimitByKind(int star) => star is >= 1 and <= 15 ? GetControlValInt(ChipsForStar + (uint)star) : 0;

    /// <summary>Chips for a second copy of a hero.</summary>
    public static uint GetHeroStarLimit(uint heroId)
    {
        if (FindHero(heroId) is { } hero) return hero.data.star is >= 1 and <= 3 ? (uint)GetControlVal(ChipsForStar + hero.data.star) / 2 : 0;
        Log.Error($"英雄：{heroId}不存在！");
        return 5;
    }

    /// <summary>Most damage that a hero's stars can take off.</summary>
    public static float GetHeroGrowRate(uint heroId) =>
        FindHero(heroId)?.data.grow_type is { } type ? GetControlVal(DamageTakenOff + (uint)type) : 0;

    /// <summary>Heroes who can still join.</summary>
    public static List<ResHeroData> GetHeroList()
    {
        HashSet<uint> owned = [.. Player.heroDataCS.heros.Select(hero => hero.id)];
        return [.. TableResMgr.All<ResHeroData>().Where(hero => hero.is_hero && !IsItemLocked(hero.data.id) && !owned.Contains(hero.data.id))];
    }

    [Promised] public static bool HasSkill(IEnumerable<ResSkillData> skills, uint skillId) => skills.Any(skill => skill.data.id == skillId);

    static ResHeroData? FindHero(uint id) => TableResMgr.GetRecordById<ResHeroData>(id);
}
