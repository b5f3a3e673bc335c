namespace Qelmarch.Game;

// Attributes of enemies. They come from a table of levels, and the kind of fight scales them.
public sealed partial class HeroAttrSheet
{
    /// <summary>Attributes of an enemy by level, type and stars. Bosses have those of the table of levels alone.</summary>
    public static HeroAttrSheet OfMonster(HeroOneCS unit, BattleType battle)
    {
        ResMonsterAttrInfo row = TableResMgr.GetRecordById<TabMonsterAttrData>(unit.level)?.tab_data
            ?? throw new InvalidOperationException($"There is no level {unit.level} for enemies.");
        var sheet = new HeroAttrSheet { critResist = row.critResist * .01f };
        uint[] basis = [row.hp, row.atk, row.def, row.matk, row.mdef, row.speed, row.crit, row.critDam, row.combo, row.control];
        if (battle == BattleType.E_Boss)
        {
            for (int i = 0; i < basis.Length; i++) sheet.whole[i + 1] = int.CreateSaturating(basis[i]);
            return sheet;
        }

        List<GrowValue> kind = TypeGrowth(FindHero(unit.id));
        for (int i = 0; i < basis.Length; i++)
            sheet.whole[i + 1] = (int)((StarBonus(unit.id, (HeroAttrEnum)(i + 1), unit.star) + 1) * (kind[i].value * .01f * basis[i]));
        sheet.damReduce = StarBonus(unit.id, HeroAttrEnum.E_DamReduce, unit.star);
        return sheet;
    }

    /// <summary>Share by which stars raise an attribute.</summary>
    internal static float StarBonus(uint heroId, HeroAttrEnum attr, uint star) =>
        FindHeroAttr(heroId)?.dic.GetValueOrDefault((int)attr) is { } bonus ? (bonus.value + bonus.enhance * (star - 1f)) * .01f : 0;

    /// <summary>Scales the enemy by the factors of its map.</summary>
    public void ApplyMapRate(uint mapId, bool elite)
    {
        if (TableResMgr.GetRecordById<ResMapData>(mapId) is not { } map) return;
        ApplyRates(elite ? map.elite_hp : map.normal_hp, elite ? map.elite_attr : map.normal_attr);
    }

    public void ApplyIslandLevel(uint level)
    {
        if (TableResMgr.GetRecordById<TabIslandLevelData>(level) is { } row) ApplyRates(row.hp_rate, row.attr_rate);
    }

    public void ApplyChipBattle(uint id)
    {
        if (TableResMgr.GetRecordById<TabChipBattleData>(id) is { } row) ApplyRates(row.hp_rate, row.attr_rate);
    }

    public void ApplyTaskRate(uint taskId)
    {
        if (TableResMgr.GetRecordById<ResTaskData>(taskId) is { } row) ApplyRates(row.hp_rate, row.attr_rate);
    }

    /// <summary>Scales the enemy to the floor of the battleground that the player has reached.</summary>
    public void ApplyBattleGround()
    {
        if (TableResMgr.GetRecordById<TabBattleGroundData>(CNetSys.Instance.battleGroundCS.level) is not { } row) return;
        int before = speed;
        ApplyRates(row.hp_rate, row.attr_rate);
        speed = Rounded(before, row.speed_rate);
    }

    /// <summary>Scales the enemy to the endless tower's layer that the player has reached. Health stays as it is.</summary>
    public void ApplyEndlessTower(bool isBoss, float factor)
    {
        if (AppHelper.GetEndlessTowerTable(CNetSys.Instance.roomCS.layer)?.data is not { } row) return;
        (float damage, float resist, float others) = isBoss ? (row.b_dam, row.b_def, row.b_attr) : (row.m_dam, row.m_def, row.m_attr);
        for (HeroAttrEnum attr = HeroAttrEnum.E_Attack; attr <= HeroAttrEnum.E_Control; attr++)
            this[attr] = Rounded(this[attr], factor * attr switch
            {
                HeroAttrEnum.E_Attack or HeroAttrEnum.E_MagAttack => damage,
                HeroAttrEnum.E_Defence or HeroAttrEnum.E_MagDefence => resist,
                _ => others,
            });
    }

    /// <summary>Multiplies health and the other attributes by a factor drawn from each range. An empty range changes nothing.</summary>
    void ApplyRates(List<float> hpRange, List<float> attrRange)
    {
        float hpRate = Within(hpRange);
        ApplyRates(hpRate, Within(attrRange));
        static float Within(List<float> range) => range is [var least, var most, ..] ? Chance.Fraction(least, most) : 1;
    }

    void ApplyRates(float hpRate, float attrRate)
    {
        hp = Rounded(hp, hpRate);
        for (HeroAttrEnum attr = HeroAttrEnum.E_Attack; attr <= HeroAttrEnum.E_Control; attr++) this[attr] = Rounded(this[attr], attrRate);
    }

    static int Rounded(int value, float factor) => (int)MathF.Round(value * factor);

    internal static ResHeroData FindHero(uint id) =>
        TableResMgr.GetRecordById<ResHeroData>(id) ?? throw new InvalidOperationException($"There is no hero {id}.");

    internal static TabHeroParamData? FindHeroAttr(uint id) => TableResMgr.GetRecordById<TabHeroParamData>(id);

    /// <summary>Percentages that a type of hero gets of each attribute.</summary>
    internal static List<GrowValue> TypeGrowth(ResHeroData hero) =>
        TableResMgr.GetRecordById<ResHeroTypeGrowInfo>(hero.grow_id)?.type_rate
        ?? throw new InvalidOperationException($"There is no id :{hero.grow_id} in HeroTypeGrowTable!");
}
