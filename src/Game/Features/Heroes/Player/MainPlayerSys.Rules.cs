namespace Qelmarch.Game;

public sealed partial class MainPlayerSys
{
    public static FeatureEnum GetHeroFeature(uint heroId) => Account.GetHeroFeature(heroId);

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
