namespace Qelmarch.Game;

public sealed partial class MainPlayerSys
{
    /// <summary>Force with which a hero fights. For the main hero it depends on the skills in use.</summary>
    public static FeatureEnum GetHeroFeature(uint heroId)
    {
        if (heroId != ResHeroData.MainHero) return TableResMgr.GetRecordById<ResHeroData>(heroId)?.hero_feature ?? FeatureEnum.E_Magic;
        List<SkillDataCS> used = Account.GetHero(heroId)?.skill_lst.FindAll(skill => skill.used) ?? [];
        bool isInner = used.Count == 0 || used.Exists(IsOfInnerForce);
        return isInner ? FeatureEnum.E_Magic : FeatureEnum.E_Power;

        static bool IsOfInnerForce(SkillDataCS skill) => TableResMgr.GetRecordById<ResSkillData>(skill.id)?.feature_flag == FeatureEnum.E_Magic;
    }

    /// <summary>How many of each medicine a hero can take.</summary>
    public static uint GetMedicineLimit(HeroOneCS hero)
    {
        uint limit = 2 * hero.level;
        for (int level = 1; level <= hero.rise.level; level++) limit += TableResMgr.GetRecordById<TabHeroRiseData>(level)?.data.medicine_limit ?? 0;
        return limit;
    }

    public static bool IsMedicineFull(uint heroId, uint itemId) => Account.GetHero(heroId) is not { } hero || GetRoomFor(hero, itemId) == 0;

    /// <summary>How many more of a medicine the hero can take.</summary>
    public static uint GetRoomFor(HeroOneCS hero, uint itemId)
    {
        uint limit = GetMedicineLimit(hero), eaten = hero.medicine_lst.Find(medicine => medicine.itemId == itemId)?.num ?? 0;
        return limit - Math.Min(limit, eaten);
    }

    /// <summary>True when the hero can take more of the medicine. Medicines that only raise the attack of the other force don't count.</summary>
    public static bool IsDishFor(HeroOneCS hero, uint itemId)
    {
        HeroAttrEnum idle = GetHeroFeature(hero.id) == FeatureEnum.E_Magic ? HeroAttrEnum.E_Attack : HeroAttrEnum.E_MagAttack;
        return GetRoomFor(hero, itemId) > 0
            && TableResMgr.GetRecordById<ResGoodsMedicineData>(itemId)?.attr_list.Exists(attr => attr.type != idle) == true;
    }

    public static bool HasDishFor(HeroOneCS hero) => Medicines.Any(dish => Account.GetItemCount(dish) > 0 && IsDishFor(hero, dish));
}
