namespace Qelmarch.Game.Account;

// Who is no match for the team any more, wherever one climbs: he steps aside, and the first fight is one that could be lost.
public sealed partial class CNetSys
{
    /// <summary>With its arts a team holds out against so many times its own strength. Below that the button that fights by itself is quick.</summary>
    const double Fair = 1.45;

    /// <summary>In the fog one fights with the wounds of the last floor, and with what it has left of the team.</summary>
    const double OfWounds = 1.3;

    /// <summary>Life in blows of the same level.</summary>
    const double LifeOfBlow = 8;

    /// <summary>So many landings of the island, of the tower, of the fog, and stoves, hold nobody who could stop him.</summary>
    public uint EasyLandings => CountEasy(TableResMgr.All<TabIslandLevelData>(), static landing => landing.tab_data.monster_level,
        static landing => Might(landing.tab_data.monster_id, landing.tab_data.monster_level, landing.tab_data.normal_star)
            * Math.Sqrt(landing.tab_data.normal_hp * landing.tab_data.normal_attr));

    public uint EasyLayers => CountEasy(TableResMgr.All<ResEndlessTowerData>(), static layer => HeartDemonOf(layer.data.layer).data.level,
        static layer => Might(HeartDemonOf(layer.data.layer).data.id, HeartDemonOf(layer.data.layer).data.level, (int)layer.data.b_star));

    public uint EasyFloors => CountEasy(TableResMgr.All<TabBattleGroundData>(), static floor => floor.data.battle_level,
        static floor => Might(floor.data.battle_id, floor.data.battle_level, 1) * floor.data.attr_rate * OfWounds);

    public uint EasyStoves => CountEasy(TableResMgr.All<TabPurgatoryData>(), static stove => stove.tab_data.fair_level,
        static stove => Might(stove.tab_data.monster_id, stove.tab_data.monster_level, (int)stove.tab_data.normal_star));

    /// <summary>
    /// In the story levels decide, as everybody grows with it; after its end also how strong he has become. Who stands at the top waits for him for ever.
    /// </summary>
    uint CountEasy<T>(IEnumerable<T> steps, Func<T, uint> levelOf, Func<T, double> mightOf)
    {
        double ours = 0;
        return (uint)steps.SkipLast(1).TakeWhile(step => HasOutgrown(levelOf(step)) || IsMainLineOver && mightOf(step) < OurMight() * Fair).Count();

        double OurMight() => ours != 0 ? ours : ours = heroDataCS.heros.Where(static hero => hero.is_battle)
            .Select(static hero => MightOf(HeroAttrSheet.Compute(hero))).DefaultIfEmpty().Average();
    }

    static double MightOf(HeroAttrSheet sheet) => Math.Sqrt(Math.Max(sheet.attack, sheet.magAttack) / LifeOfBlow * sheet.hp);

    /// <summary>Of one with so many stars, before the place makes him stronger.</summary>
    static double Might(uint monster, uint level, int stars)
    {
        uint leader = TableResMgr.GetRecordById<ResMonsterData>(monster)!.battle_list[0].id;
        return TableResMgr.GetRecordById<TabMonsterAttrData>(level)!.tab_data.atk * (1 + HeroAttrSheet.StarBonus(leader, HeroAttrEnum.E_Attack, (uint)stars));
    }
}
