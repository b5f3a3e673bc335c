using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Bench;

/// <param name="From">Level at which the mode opens.</param>
/// <param name="Play">Fights the enemies for a level and describes the result. The bool says whether the player picks targets.</param>
sealed record PlayMode(string Name, uint From, Func<uint, bool, string> Play);

/// <summary>All play modes with fights beside the main story.</summary>
static class PlayModes
{
    /// <summary>Runs through the battleground whose average is printed.</summary>
    const int Walks = 20;
    /// <summary>Ids of the battleground's map, of the year monster, and of the foes on layer 0 of the endless tower.</summary>
    const uint BattleGround = 1110301, YearMonster = 10442, Stray = 511000, Demon = 510000;
    static readonly uint[] Dishes = [190001, 190002, 190003, 190004];

    static CNetSys Account => CNetSys.Instance;
    static MapSceneSys Map => MapSceneSys.Instance;

    public static readonly PlayMode[] All =
    [
        new("on the road", 1, static (level, aims) => OnMap(Home(level), Inhabitant(level, isElite: false), BattleType.E_Normal, aims)),
        new("elite there", 5, static (level, aims) => OnMap(Home(level), Inhabitant(level, isElite: true), BattleType.E_Elit, aims)),
        new("bounties, the worst", 10, Bounties),
        new("chip battles", 10, static (level, aims) =>
        {
            ResChipBattleInfo row = Last(TableResMgr.All<TabChipBattleData>().Select(static row => row.data), static row => row.monster_level, level);
            return Wins(BattleType.E_HeroChip, row.id, row.monster_id, row.monster_level, aims);
        }),
        new("island", 10, static (level, aims) =>
            Landing(Last(TableResMgr.All<TabIslandLevelData>(), static row => row.tab_data.monster_level, level).tab_data.id, aims)),
        new("purgatory", 10, static (level, aims) =>
            Stars(Last(TableResMgr.All<TabPurgatoryData>().Select(static row => row.tab_data), static row => row.monster_level, level).id, aims)),
        new("year monster", 19, static (level, aims) => OnMap(Home(level), YearMonster, BattleType.E_YearMonster, aims)),
        new("copy map", 20, static (level, aims) =>
        {
            ResMapCopyExpInfo map = Last(TableResMgr.All<TabMapCopyExpData>().Select(static row => row.tab_data), static row => row.level, level);
            return OnMap(map.map_id, map.boss_id, BattleType.E_Normal, aims);
        }),
        new("battleground, floors", 25, static (_, aims) => BattleGroundFrom(1, aims)),
        new("treasure, its leader", 25, static (level, aims) => Leader(ModeMaps.Treasure, level, aims)),
        new("secret map, its boss", 55, static (level, aims) => Leader(ModeMaps.Secret, level, aims)),
        new("boss, a share of him", 30, static (level, aims) =>
            Share(Last(TableResMgr.All<TabBossData>(), static boss => FairLevel(boss), level).tab_data.id, aims)),
        new("endless tower, heart demon", 60, static (level, aims) => Climb(FloorFor(level), Demon, beaten: 5, aims)),
        new("endless tower, stray thought", 60, static (level, aims) => Climb(FloorFor(level), Stray, beaten: 0, aims)),
    ];

    /// <summary>Level of the heroes who have as much health as the table of levels gives the boss.</summary>
    public static uint FairLevel(TabBossData boss)
    {
        uint health = TableResMgr.GetRecordById<TabMonsterAttrData>(boss.tab_data.level)!.tab_data.herohp;
        return TableResMgr.All<TabMonsterAttrData>().First(row => row.tab_data.herohp == health).tab_data.id;
    }

    /// <summary>Wins and rounds against the guards of a landing of the island.</summary>
    public static string Landing(uint landing, bool aims)
    {
        ResIslandLevelInfo row = TableResMgr.GetRecordById<TabIslandLevelData>(landing)!.tab_data;
        return Wins(BattleType.E_HeroTower, row.id, row.monster_id, row.monster_level, aims);
    }

    /// <summary>Wins and rounds against the enemies of a number of stars in the purgatory.</summary>
    public static string Stars(uint stars, bool aims)
    {
        ResPurgatoryInfo row = TableResMgr.GetRecordById<TabPurgatoryData>(stars)!.tab_data;
        return Wins(BattleType.E_FireRoad, row.monster_id, row.monster_id, row.monster_level, aims);
    }

    /// <summary>Share of the boss's health that one fight takes, and its rounds.</summary>
    public static string Share(uint boss, bool aims)
    {
        Trial trial = Against(BattleType.E_Boss, boss, boss, TableResMgr.GetRecordById<TabBossData>(boss)!.tab_data.level, aims);
        return $"{trial.Wounds:0.0%} in {trial.Rounds:0.0}";
    }

    /// <summary>Last enemies of the modes in which the team fights for itself, whole and without a map.</summary>
    /// <returns>The monster, and what lays it out so many levels above its own.</returns>
    public static IEnumerable<(uint Monster, Func<uint, BattleType> LayOut)> LastFights()
    {
        ResPurgatoryInfo stars = TableResMgr.All<TabPurgatoryData>().Select(static row => row.tab_data).MaxBy(static row => row.monster_level)!;
        ResIslandLevelInfo landing = TableResMgr.All<TabIslandLevelData>().Select(static row => row.tab_data).MaxBy(static row => row.monster_level)!;
        ResChipBattleInfo chips = TableResMgr.All<TabChipBattleData>().Select(static row => row.data).MaxBy(static row => row.monster_level)!;
        yield return Fight(BattleType.E_FireRoad, stars.monster_id, stars.monster_id, stars.monster_level);
        yield return Fight(BattleType.E_HeroTower, landing.id, landing.monster_id, landing.monster_level);
        yield return Fight(BattleType.E_HeroChip, chips.id, chips.monster_id, chips.monster_level);

        static (uint, Func<uint, BattleType>) Fight(BattleType type, uint id, uint monster, uint level)
        {
            return (monster, LayOut);

            BattleType LayOut(uint levels)
            {
                BattleUISys.Instance.StartBattle(type, id, Who(monster), 0, level + levels);
                return type;
            }
        }
    }

    /// <summary>How many floors the player wins on average when he begins at `floor`.</summary>
    public static string BattleGroundFrom(uint floor, bool aims) => $"{Enumerable.Range(0, Walks).Average(i => WalkIntoBattleGround(i, floor, aims)):0.0}";

    static T Last<T>(IEnumerable<T> rows, Func<T, uint> levelOf, uint level)
    {
        T[] sorted = [.. rows.OrderBy(levelOf)];
        return sorted.LastOrDefault(row => levelOf(row) <= level) ?? sorted[0];
    }

    static Trial Against(BattleType type, uint id, uint monster, uint level, bool aims) =>
        Trial.Of(type, () => BattleUISys.Instance.StartBattle(type, id, Who(monster), 0, level), aims);

    static string Wins(BattleType type, uint id, uint monster, uint level, bool aims) => Told(Against(type, id, monster, level, aims));

    static string OnMap(uint map, uint monster, BattleType type, bool aims) => Told(Meet(map, monster, type, aims));

    static string Told(Trial trial) => $"{trial.Wins} in {trial.Rounds:0.0}";

    static Trial Meet(uint map, uint monster, BattleType type, bool aims, uint level = 0)
    {
        uint before = Map.mapid;
        Map.SetCurrentMap(map);
        Trial trial = Against(type, monster, monster, level != 0 ? level : Who(monster).data.level, aims);
        Map.SetCurrentMap(before);
        return trial;
    }

    static ResMonsterData Who(uint monster) => TableResMgr.GetRecordById<ResMonsterData>(monster)!;

    /// <summary>Map whose monsters suit heroes of a level.</summary>
    static uint Home(uint level) => Regions(level).Map;

    static uint Inhabitant(uint level, bool isElite)
    {
        uint region = 1201 + (uint)Regions(level).Number;
        ResMonsterData[] people = [.. TableResMgr.All<ResMonsterData>().Where(who => who.data.id / 100 == region && who.data.task_id == 0)];
        return (isElite ? people.Last(static who => who.monster_type == MonsterType.E_EliteMonster) : people[0]).data.id;
    }

    static (int Number, uint Map) Regions(uint level)
    {
        ResMapData[] regions = [.. TableResMgr.All<ResMapData>().Where(static map => map.data.id is > 111000 and < 111100)
            .OrderBy(static map => map.data.monster_level)];
        int home = Math.Max(0, Array.FindLastIndex(regions, region => region.data.monster_level <= level));
        return (home, regions[home].data.id);
    }

    static string Leader(IEnumerable<uint> maps, uint level, bool aims)
    {
        ResMapInfo map = Last(maps.Select(static id => TableResMgr.GetRecordById<ResMapData>(id)!.data), static map => map.monster_level, level);
        return OnMap(map.id, map.sweep_boss_id != 0 ? map.sweep_boss_id : map.sweep_elite_id, BattleType.E_Elit, aims);
    }

    /// <summary>Result against the hardest of all bounties that the player can get.</summary>
    static string Bounties(uint level, bool aims)
    {
        (Trial trial, ResTaskData task) = TableResMgr.All<ResTaskData>()
            .Where(static task => task.type == TaskType.E_Main && Account.IsMainTaskUnLock(task.tab_data.id))
            .SelectMany(static task => task.unlock_rewardtask).Select(static id => TableResMgr.GetRecordById<ResTaskData>((uint)id)!)
            .Select(task => (Trial: Meet(task.condition[0].scene, task.condition[0].id, BattleType.E_Reward, aims, MonsterReward2D.LevelFor(level)), task))
            .MinBy(static one => (one.Trial.Wins, one.Trial.Health));
        return $"{Told(trial)} ({task.tab_data.id})";
    }

    /// <summary>Number of floors won in one run. Heroes keep their wounds, and eat two random dishes before each fight.</summary>
    static int WalkIntoBattleGround(int lineUp, uint from, bool aims)
    {
        uint before = Map.mapid;
        PlainPlayer.LineUp(lineUp);
        Map.SetCurrentMap(BattleGround);
        Account.ExitBattleGround();
        foreach (HeroOneCS hero in PlainPlayer.Team.ToArray()) Account.ChangeBattleHeroStation(hero.id, hero.station, true);
        Account.battleGroundCS.level = from;
        while (TableResMgr.GetRecordById<TabBattleGroundData>(Account.battleGroundCS.level) is { } floor)
        {
            for (int i = 0; i < 2; i++) Account.AddBattleGroundBuff(Chance.Of(Dishes));
            BattleUISys.Instance.StartBattle(BattleType.E_BattleGround, floor.data.id, Who(floor.data.battle_id), 0, floor.data.battle_level);
            BattleSys battle = Trial.FightAll([Trial.Prepare(BattleType.E_BattleGround)], aims)[0];
            if (!battle.IsWin) break;
            Account.SetBattleGroundWin(battle.Result.Heroes);
        }
        int won = (int)Account.battleGroundCS.level - 1;
        Account.ExitBattleGround();
        Map.SetCurrentMap(before);
        return won;
    }

    /// <summary>Last floor of the endless tower whose heart demon isn't above a level.</summary>
    static int FloorFor(uint level) =>
        Enumerable.Range(1, TableResMgr.All<ResEndlessTowerData>().Count()).Last(floor => floor == 1 || Who(Demon + (uint)floor).data.level <= level);

    static string Climb(int floor, uint first, int beaten, bool aims)
    {
        Account.roomCS.layer = floor;
        Account.roomCS.kill_num = beaten;
        return OnMap(MapSceneSys.EndlessTowerBossMapId, first + (uint)Account.roomCS.layer, BattleType.E_Endless, aims);
    }
}
