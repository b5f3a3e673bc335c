namespace Qelmarch.Game;

public sealed partial class MainPlayerSys
{
    /// <summary>The force by which somebody fights. The own hero has the one that his skills have.</summary>
    public static FeatureEnum GetHeroFeature(uint heroId)
    {
        if (heroId != ResHeroData.MainHero) return TableResMgr.GetRecordById<ResHeroData>(heroId)?.hero_feature ?? FeatureEnum.E_Magic;
        List<SkillDataCS> used = Account.GetHero(heroId)?.skill_lst.FindAll(skill => skill.used) ?? [];
        return used.Count == 0 || used.Exists(skill => TableResMgr.GetRecordById<ResSkillData>(skill.id)?.feature_flag == FeatureEnum.E_Magic)
            ? FeatureEnum.E_Magic : FeatureEnum.E_Power;
    }

    /// <summary>How many of one medicine a hero can take. Tempering lets him take more.</summary>
    public static uint GetMedicineLimit(HeroOneCS hero)
    {
        uint limit = 2 * hero.level;
        for (int level = 1; level <= hero.rise.level; level++) limit += TableResMgr.GetRecordById<TabHeroRiseData>(level)?.data.medicine_limit ?? 0;
        return limit;
    }

    public static bool IsMedicineFull(uint heroId, uint itemId) =>
        Account.GetHero(heroId) is not { } hero || hero.medicine_lst.Find(eaten => eaten.itemId == itemId)?.num >= GetMedicineLimit(hero);
}
