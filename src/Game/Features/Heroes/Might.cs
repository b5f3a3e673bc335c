namespace Qelmarch.Game;

/// <summary>How hard somebody strikes, and how much he bears: the two things that one sees of his numbers.</summary>
readonly record struct Might(double Blows, double Life)
{
    public static Might Of(HeroOneCS hero) => Of(hero, CNetSys.Getarmlist(hero));

    public static Might Of(HeroOneCS hero, List<ItemOneCs> worn)
    {
        HeroAttrSheet sheet = HeroAttrSheet.Compute(hero, worn);
        return new(Math.Max(MainPlayerSys.GetHeroFeature(hero.id) == FeatureEnum.E_Magic ? sheet.magAttack : sheet.attack, 1), Math.Max(sheet.hp, 1));
    }

    /// <summary>In what he is the first of those who fight.</summary>
    public static IEnumerable<string> BestOf(HeroOneCS hero)
    {
        List<HeroOneCS> people = Wardrobe.People;
        if (people.Count < 2 || !people.Contains(hero)) yield break;
        if (people.MaxBy(Strides.BlowOf) == hero) yield return "手最重";
        if (people.MaxBy(static one => Of(one).Life) == hero) yield return "最经打";
    }

    /// <summary>So many times as much, both taken together.</summary>
    public double Beside(Might other) => Blows / other.Blows * (Life / other.Life);
}
