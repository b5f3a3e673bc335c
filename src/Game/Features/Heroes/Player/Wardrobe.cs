namespace Qelmarch.Game;

/// <summary>How strong somebody is, to be compared with others.</summary>
public static class Wardrobe
{
    public static double Strength(HeroOneCS hero) => Strength(hero, CNetSys.Getarmlist(hero));

    /// <summary>By logarithms: a tenth more of anything counts the same for the weak and for the strong.</summary>
    public static double Strength(HeroOneCS hero, List<ItemOneCs> worn)
    {
        HeroAttrSheet sheet = HeroAttrSheet.Compute(hero, worn);
        int strikes = MainPlayerSys.GetHeroFeature(hero.id) == FeatureEnum.E_Magic ? sheet.magAttack : sheet.attack;
        return Math.Log(Math.Max(strikes, 1)) + Math.Log(Math.Max(sheet.hp, 1));
    }
}
