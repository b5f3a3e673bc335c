namespace Qelmarch.Game;

/// <summary>Strength with which a fighter begins a fight.</summary>
/// <param name="attr">Attributes with growth and equipment. The fight changes them, so each fight needs its own.</param>
/// <param name="feature">Force of the fighter's hits.</param>
public sealed class FighterStart(HeroAttrSheet attr, FeatureEnum feature)
{
    public readonly HeroAttrSheet attr = attr;
    /// <summary>Amounts that medicines add to the attributes.</summary>
    public readonly HeroAttrSheet attrEx = new();
    public readonly FeatureEnum feature = feature;
    /// <summary>Health that an earlier fight has left; 0 for full health.</summary>
    public long health;
    /// <summary>Skill of the hero's martial art, which costs true qi; 0 when the fighter has none.</summary>
    public uint artSkill;

    /// <summary>Strength that a fighter has by nature: that of an unhurt hero or an ordinary enemy.</summary>
    internal static FighterStart Of(HeroOneCS hero, bool isEnemy) =>
        new(isEnemy ? HeroAttrSheet.OfMonster(hero) : HeroAttrSheet.Compute(hero), CNetSys.FeatureOf(hero.id, hero));

    /// <summary>Adds the bonus of a medicine, unless it is one of experience.</summary>
    internal void Add(MedicineAttr bonus)
    {
        if (bonus.type is not (HeroAttrEnum.E_Exp or HeroAttrEnum.E_ExpRate)) attrEx.AddDerived(attr, bonus.type, bonus.value, bonus.rate);
    }
}
