namespace Qelmarch.Game;

/// <summary>
/// Grows the whole line-up with what has no other use: food, and each hero's own chips. The player decides who gets books, medicines and
/// pills.
/// </summary>
public static class WholeTeam
{
    static List<HeroEntry> Heroes => MainPlayerSys.Instance.GetBattleHeroes();

    /// <summary>Heroes whose chips pay the next star, up to the usual number of stars. Further ones cost pills, too.</summary>
    static IEnumerable<HeroEntry> RisingHeroes =>
        Heroes.Where(static hero => hero.Record!.star < GrowthPrices.UsualStars && HeroInfoSys.HasStarUpgrade(hero));

    public static bool CanGrow => Heroes.Exists(static hero => HeroGrowSys.HasFoodFor(hero.Record!)) || RisingHeroes.Any();

    /// <summary>Feeds the heroes up to the player's level, gives them the stars that their chips pay, and tells who has eaten or grown.</summary>
    public static void Grow()
    {
        List<HeroEntry> heroes = Heroes;
        (uint, uint, uint)[] before = [.. heroes.Select(ProgressOf)];
        Tips.Quietly(static () =>
        {
            foreach (ResGoodsMedicineData food in HeroGrowSys.Food.Value)
                while (Share(food)) { }   // what a hero at the player's level leaves goes to the others
            while (RisingHeroes.FirstOrDefault() is { } hero && CNetSys.Instance.ImproveHeroStar(hero.HeroId)) { }
        });
        IEnumerable<HeroEntry> grown = heroes.Where((hero, i) => ProgressOf(hero) != before[i]);
        MessageTipSys.ShowMessage(string.Join("，", grown.Select(static hero =>
            GameUtil.GetText(HeroTexts.Progress, hero.HeroData.hero_name, hero.Record!.level, hero.Record.star))));
    }

    static (uint Level, uint Exp, uint Star) ProgressOf(HeroEntry hero) => (hero.Record!.level, hero.Record.exp, hero.Record.star);

    /// <summary>Gives a food in equal parts to the heroes who can use it, the lowest level first. False when no hero has eaten.</summary>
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
