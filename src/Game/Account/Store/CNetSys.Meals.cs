namespace Qelmarch.Game;

// Meals: medicines that give companions experience, up to the level of the player.
public sealed partial class CNetSys
{
    /// <summary>Feeds a companion as many medicines as fit below the player's level, but at least one.</summary>
    public bool UseMoreExpMed(ResGoodsMedicineData? medicine, uint heroId)
    {
        if (medicine == null) return false;
        uint count = GetItemCount(medicine.data.id);
        return count > 0 ? BatchUseExpMed(heroId, medicine, count) : Refuse(MissingTexts.Item);
    }

    /// <summary>Feeds a companion up to this number of medicines, as far as the player's level has room for them.</summary>
    public bool BatchUseExpMed(uint heroId, ResGoodsMedicineData medicine, uint most)
    {
        if (GetHero(heroId) is not { is_player: false } hero) return false;
        uint value = MedicineRules.ExperienceIn(medicine);
        uint missing = MissingExp(hero);
        uint fitting = value == 0 || missing == 0 ? 0 : Math.Max(1, missing / value);
        uint count = Math.Min(fitting, Math.Min(most, GetItemCount(medicine.data.id)));
        if (count == 0) return Refuse(RefusalTexts.YourLevelReached, GameUtil.GetItemName(heroId));
        AudioManager.Instance.PlaySound(Sounds.Food);
        ImproveHeroExp(heroId, value * count);
        return ReduceItemOne(medicine.data.id, count);
    }

    /// <summary>True when the bag has the meal and the hero can use at least half of its experience.</summary>
    public bool IsFitFor(HeroOneCS hero, ResGoodsMedicineData meal)
    {
        uint missing = MissingExp(hero);
        return missing > 0 && missing >= MedicineRules.ExperienceIn(meal) / 2 && GetItemCount(meal.data.id) > 0;
    }

    /// <summary>Experience that a hero can still gain from meals; 0 for the main hero and for companions at the player's level.</summary>
    uint MissingExp(HeroOneCS hero)
    {
        if (hero.is_player || hero.level >= Math.Min(accountCS.level, RemoteSetControl.VersionLevelLimit)) return 0;
        return GameUtil.SumLevelExp(hero.level, accountCS.level, hero.exp, player: false);
    }
}
