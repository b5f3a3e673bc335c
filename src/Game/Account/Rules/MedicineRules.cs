namespace Qelmarch.Game;

/// <summary>How much medicine and food heroes can take, and what it gives.</summary>
static class MedicineRules
{
    /// <summary>How many of each medicine a hero can take.</summary>
    public static uint LimitOf(HeroOneCS hero) => 2 * hero.level + RiseSteps.SumTo(hero.rise.level, static step => step.medicine_limit);

    /// <summary>How many more of a medicine the hero can take.</summary>
    public static uint RoomFor(HeroOneCS hero, uint itemId)
    {
        uint limit = LimitOf(hero), eaten = hero.medicine_lst.Find(medicine => medicine.itemId == itemId)?.num ?? 0;
        return limit - Math.Min(limit, eaten);
    }

    /// <summary>Experience that a meal gives; 0 for other medicines.</summary>
    public static uint ExperienceIn(ResGoodsMedicineData meal) => meal.attr_list.LastOrDefault(IsExperience)?.value ?? 0;

    public static bool IsExperience(MedicineAttr attr) => attr.type == HeroAttrEnum.E_Exp;
}
