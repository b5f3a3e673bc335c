/*
 * Reports at intervals how the player's team fares away from the story. Print goes through the
 * fog, then the maps and halls near his level, then the tower once he is high enough. The fog is a
 * chain of fights that WalkIntoFog drives itself, carrying health from one to the next; the other
 * places are separate trials through Trial.OnMap. All of it works on the shared account and
 * current map, so Print puts the map back at the end.
 */
using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>Where one walks about: the fog, the tower, the beast of the year's end, and the closed places near the player's level.</summary>
sealed class Places(PlainPlayer player)
{
    /// <summary>
    /// Step is both the gap between two reports and the distance that a place's level may have from
    /// the player's.
    /// </summary>
    const int Walks = 20, Step = 5, MistLevel = 25, TowerLevel = 60, TopFloor = 20;
    const uint Fog = 1110301, Beast = 10442, Stray = 511000, Demon = 510000;
    static readonly uint[] Dishes = [190001, 190002, 190003, 190004];

    int next = MistLevel;

    static CNetSys Account => CNetSys.Instance;
    static MapSceneSys Map => MapSceneSys.Instance;

    /// <summary>At every fifth level of his.</summary>
    public void Print(uint level)
    {
        // A jump over several marks gives one report: from 24 to 41 prints once and moves next to
        // 45.
        if (level < next) return;
        while (next <= level) next += Step;
        uint map = Map.mapid;
        Console.WriteLine($"\nlevel {level}: {player.Levels}");
        PrintFog();
        foreach (ResMapData place in Near(static place => place.data.year_monster)) Print("beast", place, Beast, BattleType.E_YearMonster);
        foreach (ResMapData place in Near(static place => place.data.sweep_normal_id != 0))
        {
            Print("usual", place, place.data.sweep_normal_id, BattleType.E_Normal);
            Print("elite", place, place.data.sweep_elite_id, BattleType.E_Elit);
            Print("leader", place, place.data.sweep_boss_id, BattleType.E_Elit);
        }
        foreach (TabMapCopyExpData hall in TableResMgr.All<TabMapCopyExpData>().Where(static hall => IsNear(hall.tab_data.level)))
            Print("hall", TableResMgr.GetRecordById<ResMapData>(hall.tab_data.map_id)!, hall.tab_data.boss_id, BattleType.E_Normal);
        if (level >= TowerLevel) PrintTower();
        Map.SetCurrentMap(map);
    }

    static IEnumerable<ResMapData> Near(Func<ResMapData, bool> isMeant) =>
        TableResMgr.All<ResMapData>().Where(map => isMeant(map) && IsNear(map.data.monster_level));

    /// <summary>
    /// Cast to int because unsigned levels would wrap below zero: 20 against 25 gives -5, which is
    /// still near.
    /// </summary>
    static bool IsNear(uint level) => Math.Abs((int)level - (int)Account.accountCS.level) <= Step;

    static void Print(string what, ResMapData map, uint id, BattleType type)
    {
        // An id without a monster record gives no row, so a map may lack an elite or a leader.
        if (TableResMgr.GetRecordById<ResMonsterData>(id) is not { } monster) return;
        // OnMap isn't told the map, so it has to be the current one first.
        Map.SetCurrentMap(map.data.id);
        Console.WriteLine($"  {what,-8} {Trial.OnMap(type, monster)}  {map.data.monster_level} {map.name}");
    }

    void PrintFog()
    {
        // Walks 0 to 19 use each of the five line-ups four times. Sorting puts the worst and the
        // best walk at the ends.
        int[] floors = [.. Enumerable.Range(0, Walks).Select(WalkIntoFog).Order()];
        Console.WriteLine($"  fog      floors won: {floors.Average():0.0}, from {floors[0]} to {floors[^1]}");
    }

    /// <summary>Wounds stay from floor to floor. Two dishes hang on each.</summary>
    int WalkIntoFog(int lineUp)
    {
        PlainPlayer.LineUp(lineUp);
        Map.SetCurrentMap(Fog);
        Account.ExitBattleGround();
        // Hands the stations that LineUp has just set to the battleground.
        foreach (HeroOneCS hero in player.Team.ToArray()) Account.ChangeBattleHeroStation(hero.id, hero.station, true);
        // Ends with a defeat or when no floor has the level reached. It relies on
        // SetBattleGroundWin to raise that level.
        while (TableResMgr.GetRecordById<TabBattleGroundData>(Account.battleGroundCS.level) is { } floor)
        {
            // Each dish is drawn by itself, so both may be the same.
            for (int i = 0; i < 2; i++) Account.AddBattleGroundBuff(Chance.Of(Dishes));
            BattleUISys.Instance.StartBattle(BattleType.E_BattleGround, floor.data.id, TableResMgr.GetRecordById<ResMonsterData>(floor.data.battle_id)!, 0,
                floor.data.battle_level);
            BattleSys battle = Trial.Fight(BattleType.E_BattleGround, Fog);
            if (!battle.IsWin) break;
            Account.SetBattleGroundWin(battle.GetTeam(CampType.E_BLUE).roles.Select(static role =>
                new FighterState(role.resId, role.longId, role.data.mHp, role.data.CurrentMaxhp)));
        }
        // The level is that of the floor not won: a defeat on floor 4 gives 3. Read before the run
        // is left.
        int won = (int)Account.battleGroundCS.level - 1;
        Account.ExitBattleGround();
        return won;
    }

    /// <summary>Each floor's stray thoughts, and its demon when none, half and all of them were beaten before.</summary>
    static void PrintTower()
    {
        Map.SetCurrentMap(MapSceneSys.EndlessTowerBossMapId);
        // Visits floors 1, 4, 7 and so on up to 19. The layer is set before Climb, which reads it.
        for (int floor = 1; floor <= TopFloor; floor += 3)
        {
            Account.roomCS.layer = floor;
            Console.Write($"  tower {floor,2} stray {Climb(Stray, 0)}  demon");
            foreach (int beaten in (int[])[0, 5, 10]) Console.Write($"  {Climb(Demon, beaten)}");
            Console.WriteLine();
        }

        static Trial Climb(uint first, int beaten)
        {
            Account.roomCS.kill_num = beaten;
            // The layer is added to the first id: on floor 4 Stray leads to 511004 and Demon to
            // 510004.
            return Trial.OnMap(BattleType.E_Endless, TableResMgr.GetRecordById<ResMonsterData>(first + (uint)Account.roomCS.layer)!);
        }
    }
}
