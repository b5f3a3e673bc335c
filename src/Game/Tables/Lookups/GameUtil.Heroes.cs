namespace Qelmarch.Game;

public static partial class GameUtil
{
    /// <summary>Control value 900 + n is the price of star n in chips.</summary>
    [Ref(typeof(ResControlValInfo), First = 1, Last = 15)] const uint ChipsForStar = 900;
    /// <summary>Control value 32000 + GrowthKind is the largest damage reduction that stars give, as a share.</summary>
    [Ref(typeof(ResControlValInfo), First = (uint)GrowthKind.Attacker, Last = (uint)GrowthKind.Sturdy)]
    const uint DamageTakenOff = 32000;

    /// <summary>Chips that it costs a hero to reach a star.</summary>
    public static int GetLevelLimitByKind(int star) => star is >= 1 and <= 15 ? GetControlValInt(ChipsForStar + (uint)star) : 0;

    /// <summary>Chips that the player gets for a hero whom he already has.</summary>
    public static uint GetHeroStarLimit(uint heroId)
    {
        if (FindHero(heroId) is { } hero) return hero.data.star is >= 1 and <= 3 ? (uint)GetControlVal(ChipsForStar + hero.data.star) / 2 : 0;
        Log.Error($"英雄：{heroId}不存在！");
        return 5;
    }

    /// <summary>Largest damage reduction that a hero's stars can give, as a share.</summary>
    public static float GetHeroGrowRate(uint heroId) =>
        FindHero(heroId)?.data.grow_type is { } type ? GetControlVal(DamageTakenOff + (uint)type) : 0;

    [Promised] public static bool HasSkill(IEnumerable<ResSkillData> skills, uint skillId) => skills.Any(skill => skill.data.id == skillId);

    static ResHeroData? FindHero(uint id) => TableResMgr.GetRecordById<ResHeroData>(id);
}
