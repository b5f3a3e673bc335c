namespace Qelmarch.Game;

/// <summary>
/// Grows the whole line-up by what is good for nothing else: food, and each hero's own chips. Who gets books, dishes and pills is left to
/// the player.
/// </summary>
public static class WholeTeam
{
    static List<HeroEntry> Heroes => MainPlayerSys.Instance.GetBattleHeroes();

    /// <summary>Heroes whose chips pay the next star. Stars beyond the usual ones cost pills as well, and are left to the player.</summary>
    static IEnumerable<HeroEntry> RisingHeroes =>
        Heroes.Where(static hero => hero.Record!.star < GrowthPrices.UsualStars && HeroInfoSys.HasStarUpgrade(hero));

    public static bool CanGrow => Heroes.Exists(static hero => HeroGrowSys.HasFoodFor(hero.Record!)) || RisingHeroes.Any();

    /// <summary>Feeds the heroes up to the player's level and takes their stars, then tells how far they are.</summary>
    public static void Grow()
    {
        List<HeroEntry> heroes = Heroes;
        (uint, uint)[] before = [.. heroes.Select(ProgressOf)];
        Tips.Quietly(static () =>
        {
            foreach (ResGoodsMedicineData food in HeroGrowSys.Food.Value) while (Share(food)) { }
            while (RisingHeroes.FirstOrDefault() is { } hero && CNetSys.Instance.ImproveHeroStar(hero.HeroId)) { }
        });
        IEnumerable<HeroEntry> grown = heroes.Where((hero, i) => ProgressOf(hero) != before[i]);
        MessageTipSys.ShowMessage(string.Join("，", grown.Select(static hero =>
            GameUtil.GetText(HeroTexts.Progress, hero.HeroData.hero_name, hero.Record!.level, hero.Record.star))));
    }

    static (uint Level, uint Star) ProgressOf(HeroEntry hero) => (hero.Record!.level, hero.Record.star);

    /// <summary>Gives a food in equal parts to the heroes who can use it, the lowest first. False when there are none.</summary>
    static bool Share(ResGoodsMedicineData food)
    {
        HeroEntry[] eaters = [.. Heroes.Where(hero => CNetSys.Instance.IsFitFor(hero.Record!, food)).OrderBy(static hero => hero.Record!.level)];
        bool isEaten = false;
        for (int i = 0; i < eaters.Length; i++)
        {
            uint part = CNetSys.Instance.GetItemCount(food.data.id) / (uint)(eaters.Length - i);
            if (part > 0) isEaten |= CNetSys.Instance.BatchUseExpMed(eaters[i].HeroId, food, part);
        }
        return isEaten;
    }
}
