namespace Qelmarch.Game;

public sealed partial class MainPlayerSys
{
    /// <summary>Whether a hero fights with inner or outer force. The main hero's depends on the skills that he uses.</summary>
    public static FeatureEnum GetHeroFeature(uint heroId)
    {
        if (heroId != ResHeroData.MainHero) return TableResMgr.GetRecordById<ResHeroData>(heroId)?.hero_feature ?? FeatureEnum.E_Magic;
        List<SkillDataCS> used = Account.GetHero(heroId)?.skill_lst.FindAll(skill => skill.used) ?? [];
        return used.Count == 0 || used.Exists(skill => TableResMgr.GetRecordById<ResSkillData>(skill.id)?.feature_flag == FeatureEnum.E_Magic)
            ? FeatureEnum.E_Magic : FeatureEnum.E_Power;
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

    /// <summary>True when the hero can take more of the medicine, and it doesn't only raise the attack that he never uses.</summary>
    public static bool IsDishFor(HeroOneCS hero, uint itemId)
    {
        HeroAttrEnum idle = GetHeroFeature(hero.id) == FeatureEnum.E_Magic ? HeroAttrEnum.E_Attack : HeroAttrEnum.E_MagAttack;
        return GetRoomFor(hero, itemId) > 0
            && TableResMgr.GetRecordById<ResGoodsMedicineData>(itemId)?.attr_list.Exists(attr => attr.type != idle) == true;
    }

    public static bool HasDishFor(HeroOneCS hero) => Medicines.Any(dish => Account.GetItemCount(dish) > 0 && IsDishFor(hero, dish));
}
