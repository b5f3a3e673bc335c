namespace Qelmarch.Game;

/// <summary>What the hammer has taught somebody, in words.</summary>
static class Craft
{
    /// <summary>What one more round would teach him. Empty: he knows all of it.</summary>
    public static string Next(HeroOneCS hero) => Between(hero, hero.hammered, Math.Min(hero.hammered + 1, HammerArts.Most));

    /// <summary>Empty: nothing yet.</summary>
    public static string Of(HeroOneCS hero) => hero.hammered == 0 ? "" : $"“{ArtOf(hero).suit_name}”：{ItemSections.Told(ArtOf(hero), steps: hero.hammered)}";

    public static string Between(HeroOneCS hero, uint had, uint has)
    {
        if (had == has) return "";
        TabSuitParamData art = ArtOf(hero);
        if (had == 0) return $"学会“{art.suit_name}”：{ItemSections.Told(art, steps: has)}";
        (bool isLearnt, string words) = ItemSections.Stride(art, had, has);
        return isLearnt ? $"“{art.suit_name}”又会一手：{words}" : $"“{art.suit_name}”：{words}";
    }

    static TabSuitParamData ArtOf(HeroOneCS hero) => HammerArts.Of(TableResMgr.GetRecordById<ResHeroData>(hero.id)!);
}
