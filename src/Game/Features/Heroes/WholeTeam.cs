namespace Qelmarch.Game;

/// <summary>
/// Grows the whole line-up by what is good for nothing else: food, and each hero's own chips. Who gets books, dishes and pills is left to
/// the player.
/// </summary>
public static class WholeTeam
{
    static IEnumerable<HeroEntry> HungryHeroes =>
        MainPlayerSys.Instance.GetBattleHeroes().Where(static hero => HeroInfoSys.HasLevelUpgrade(hero.Record!));

    /// <summary>Heroes whose chips pay the next star. Stars beyond the usual ones cost pills as well, and are left to the player.</summary>
    static IEnumerable<HeroEntry> RisingHeroes =>
        MainPlayerSys.Instance.GetBattleHeroes().Where(static hero => hero.Record!.star < CNetSys.UsualStars && HeroInfoSys.HasStarUpgrade(hero));

    public static bool CanGrow => HungryHeroes.Any() || RisingHeroes.Any();

    /// <summary>Feeds the heroes up to the player's level, the lowest first, then takes their stars.</summary>
    public static void Grow()
    {
        foreach (HeroEntry hero in HungryHeroes.OrderBy(static hero => (hero.Record!.level, hero.Record.exp)).ToArray())
        {
            uint level = hero.Record!.level;
            foreach (ResGoodsMedicineData food in HeroGrowSys.Food.Value)
                while (CNetSys.Instance.IsFitFor(hero.Record, food) && CNetSys.Instance.UseMoreExpMed(food, hero.HeroId)) { }
            if (hero.Record.level > level) MessageTipSys.ShowMessage(News.HeroRose, GameUtil.GetItemName(hero.HeroId), hero.Record.level);
        }
        while (RisingHeroes.FirstOrDefault() is { } hero && CNetSys.Instance.ImproveHeroStar(hero.HeroId)) { }
    }
}
