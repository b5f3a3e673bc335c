namespace Qelmarch.Game;

/// <summary>
/// With one tap for all who fight: they eat until they are as far as the player, whoever is furthest behind first, and take the stars that their own chips pay.
/// Neither is good for anything else. What several could use is left to the player.
/// </summary>
public static class WholeTeam
{
    static IEnumerable<HeroEntry> Hungry => MainPlayerSys.Instance.GetBattleHeroes().Where(static hero => HeroInfoSys.HasLevelUpgrade(hero.Record!));
    static IEnumerable<HeroEntry> Rising => MainPlayerSys.Instance.GetBattleHeroes()
        .Where(static hero => hero.Record!.star < CNetSys.UsualStars && HeroInfoSys.HasStarUpgrade(hero));

    public static bool IsWorthIt => Hungry.Any() || Rising.Any();

    public static void Grow()
    {
        foreach (HeroEntry hero in Hungry.OrderBy(static hero => (hero.Record!.level, hero.Record.exp)).ToArray())
            foreach (ResGoodsMedicineData meal in HeroGrowSys.Food.Value)
                while (CNetSys.Instance.IsFitFor(hero.Record!, meal) && CNetSys.Instance.UseMoreExpMed(meal, hero.HeroId)) { }
        while (Rising.FirstOrDefault() is { } hero && CNetSys.Instance.ImproveHeroStar(hero.HeroId)) { }
    }
}
