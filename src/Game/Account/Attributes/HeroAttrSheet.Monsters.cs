namespace Qelmarch.Game;

// Attributes of enemies. They come from a table of levels, and the kind of fight scales them.
public sealed partial class HeroAttrSheet
{
    /// <summary>Attributes of an enemy by level, type and stars.</summary>
    public static HeroAttrSheet OfMonster(HeroOneCS unit)
    {
        List<GrowValue> kind = TypeGrowth(FindHero(unit.id));
        HeroAttrSheet sheet = AtLevel(unit.level, (attr, value) =>
            (int)((StarBonus(unit.id, attr, unit.star) + 1) * (kind[(int)attr - 1].value * .01f * value)));
        sheet.damReduce = StarBonus(unit.id, HeroAttrEnum.E_DamReduce, unit.star);
        return sheet;
    }

    /// <summary>Attributes of a boss, which are those of the table of levels alone.</summary>
    public static HeroAttrSheet OfBoss(uint level) => AtLevel(level, static (_, value) => int.CreateSaturating(value));

    /// <param name="valueOf">Computes an attribute from its value in the table of levels.</param>
    static HeroAttrSheet AtLevel(uint level, Func<HeroAttrEnum, uint, int> valueOf)
    {
        ResMonsterAttrInfo row = TableResMgr.GetRecordById<TabMonsterAttrData>(level)?.tab_data
            ?? throw new InvalidOperationException($"There is no level {level} for enemies.");
        var sheet = new HeroAttrSheet { critResist = row.critResist * .01f };
        uint[] basis = [row.hp, row.atk, row.def, row.matk, row.mdef, row.speed, row.crit, row.critDam, row.combo, row.control];
        for (int i = 0; i < basis.Length; i++) sheet.whole[i + 1] = valueOf((HeroAttrEnum)(i + 1), basis[i]);
        return sheet;
    }

    /// <summary>Share by which stars raise an attribute.</summary>
    internal static float StarBonus(uint heroId, HeroAttrEnum attr, uint star) =>
        FindHeroAttr(heroId)?.dic.GetValueOrDefault((int)attr) is { } bonus ? (bonus.value + bonus.enhance * (star - 1f)) * .01f : 0;

    /// <summary>Multiplies health and the other whole attributes, and returns this sheet.</summary>
    public HeroAttrSheet Times(float hpRate, float attrRate)
    {
        Multiply(HeroAttrEnum.E_Hp, hpRate);
        for (HeroAttrEnum attr = HeroAttrEnum.E_Attack; attr <= HeroAttrEnum.E_Control; attr++) Multiply(attr, attrRate);
        return this;
    }

    public void Multiply(HeroAttrEnum attr, float factor) => this[attr] = (int)MathF.Round(this[attr] * factor);

    internal static ResHeroData FindHero(uint id) =>
        TableResMgr.GetRecordById<ResHeroData>(id) ?? throw new InvalidOperationException($"There is no hero {id}.");

    internal static TabHeroParamData? FindHeroAttr(uint id) => TableResMgr.GetRecordById<TabHeroParamData>(id);

    /// <summary>Percentages that a type of hero gets of each attribute.</summary>
    internal static List<GrowValue> TypeGrowth(ResHeroData hero) =>
        TableResMgr.GetRecordById<ResHeroTypeGrowInfo>(hero.grow_id)?.type_rate
        ?? throw new InvalidOperationException($"There is no id :{hero.grow_id} in HeroTypeGrowTable!");
}
