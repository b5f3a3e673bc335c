namespace Qelmarch.Game;

public sealed partial class MainPlayerSys
{
    [Promised] public static FeatureEnum GetHeroFeature(uint heroId) => Account.GetHeroFeature(heroId);

    public static uint GetMedicineLimit(HeroOneCS hero) => MedicineRules.LimitOf(hero);

    [Promised]
    public static bool IsMedicineFull(uint heroId, uint itemId) =>
        Account.GetHero(heroId) is not { } hero || MedicineRules.RoomFor(hero, itemId) == 0;

    [Promised] public static uint GetRoomFor(HeroOneCS hero, uint itemId) => MedicineRules.RoomFor(hero, itemId);

    /// <summary>True when the hero can take more of the medicine, and it raises more than the kind of attack that the hero doesn't use.</summary>
    public static bool IsDishFor(HeroOneCS hero, uint itemId)
    {
        HeroAttrEnum unusedAttack = Account.GetHeroFeature(hero.id) == FeatureEnum.E_Magic ? HeroAttrEnum.E_Attack : HeroAttrEnum.E_MagAttack;
        return MedicineRules.RoomFor(hero, itemId) > 0
            && TableResMgr.GetRecordById<ResGoodsMedicineData>(itemId)?.attr_list.Exists(attr => attr.type != unusedAttack) == true;
    }

    /// <summary>True when the bag holds a medicine for the hero.</summary>
    public static bool HasDishFor(HeroOneCS hero) => Medicines.Any(dish => Account.GetItemCount(dish) > 0 && IsDishFor(hero, dish));
}
