/*
 * Shows how a player who has followed only the main line fares in the fog, against beasts, in
 * ordinary places and in the tower. Print stops the line when a level step is reached and calls
 * one printing method per mode. Those set the current map and the account's state, fight through
 * Play, and average the results in Measure or, for the fog, count floors in WalkIntoFog. Since map
 * and account are shared with the line, Print puts the map back before the next task.
 */
using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// How far somebody gets in the play modes who has only followed the main line, at every fifth level of his: floors of the fog, and fights won of
/// twenty, with the life that was left, in the other places of his level.
/// </summary>
static class Elsewhere
{
    /// <summary>
    /// Step is both the distance between two reports and how far a place's level may be from the
    /// player's.
    /// </summary>
    const int Fights = 20, Step = 5, MistLevel = 25, TowerLevel = 60, TopFloor = 20;
    const uint Fog = 1110301, Beast = 10442, Stray = 511000, Demon = 510000;
    static readonly uint[] Dishes = [190001, 190002, 190003, 190004];

    static CNetSys Account => CNetSys.Instance;

    public static bool IsTask(string[] args)
    {
        if (args is not ["balance", "elsewhere"]) return false;
        Print();
        return true;
    }

    static void Print()
    {
        var player = new PlainPlayer();
        int next = MistLevel;
        foreach (ResTaskData _ in player.FollowTheLine())
        {
            // Several steps gained in one task give a single report: at level 36 with next at 25,
            // next moves on to 40.
            if (Account.accountCS.level < next) continue;
            while (next <= Account.accountCS.level) next += Step;
            // Remembered because the measurements below move the account to other maps, while the
            // line must go on from this one.
            uint map = MapSceneSys.Instance.mapid;
            Console.WriteLine($"\nlevel {Account.accountCS.level}: {string.Join(' ', player.Team.Select(hero => $"{hero.level}*{hero.star}"))}");
            PrintFog(player);
            PrintBeast();
            PrintPlaces();
            if (Account.accountCS.level >= TowerLevel) PrintTower();
            MapSceneSys.Instance.SetCurrentMap(map);
        }
    }

    static void PrintFog(PlainPlayer player)
    {
        // Sorted, so that the first and the last entry are the worst and the best of the 20 walks.
        int[] floors = [.. Enumerable.Range(0, Fights).Select(run => WalkIntoFog(player, run)).Order()];
        Console.WriteLine($"  fog      floors won: {floors.Average():0.0}, from {floors[0]} to {floors[^1]}");
    }

    /// <summary>Wounds stay from floor to floor. Two dishes hang on each.</summary>
    static int WalkIntoFog(PlainPlayer player, int run)
    {
        // Comes first, because the stations it sets are handed to the fog three lines below.
        // Leaving the battleground before entering the heroes keeps an earlier walk out of this
        // one.
        PlainPlayer.LineUp(run);
        MapSceneSys.Instance.SetCurrentMap(Fog);
        Account.ExitBattleGround();
        // Goes through a copy, so that a change to the team during the calls cannot disturb the
        // loop.
        foreach (HeroOneCS hero in player.Team.ToArray()) Account.ChangeBattleHeroStation(hero.id, hero.station, true);
        // Ends with the first defeat, or when the table has no row for the level reached.
        while (TableResMgr.GetRecordById<TabBattleGroundData>(Account.battleGroundCS.level) is { } floor)
        {
            // Two separate draws, so the same dish can come twice.
            for (int i = 0; i < 2; i++) Account.AddBattleGroundBuff(Chance.Of(Dishes));
            BattleUISys.Instance.StartBattle(BattleType.E_BattleGround, floor.data.id, TableResMgr.GetRecordById<ResMonsterData>(floor.data.battle_id)!, 0, floor.data.battle_level);
            BattleSys battle = Play(BattleType.E_BattleGround);
            if (!battle.IsWin) break;
            // Hands the life that each role has left to the account. This happens only after a
            // win, since a defeat has already left the loop.
            Account.SetBattleGroundWin(battle.GetTeam(CampType.E_BLUE).roles.Select(static role => new FighterState(role.resId, role.longId, role.data.mHp, role.data.CurrentMaxhp)));
        }
        // The level names the floor that was not won: a defeat at level 4 means three floors. It
        // has to be read before the battleground is left.
        int won = (int)Account.battleGroundCS.level - 1;
        Account.ExitBattleGround();
        return won;
    }

    /// <summary>In the regions just below his level, at it, and above it.</summary>
    static void PrintBeast()
    {
        foreach (ResMapData map in PlacesNear(static map => map.data.year_monster)) Print("beast", map, Beast, BattleType.E_YearMonster);
    }

    static void PrintPlaces()
    {
        foreach (ResMapData map in PlacesNear(static map => map.data.sweep_normal_id != 0))
        {
            Print("usual", map, map.data.sweep_normal_id, BattleType.E_Normal);
            Print("elite", map, map.data.sweep_elite_id, BattleType.E_Elit);
            Print("leader", map, map.data.sweep_boss_id, BattleType.E_Elit);
        }
        // Halls are chosen by their own level, but the printed line shows the level of the map
        // they are on.
        foreach (TabMapCopyExpData hall in TableResMgr.All<TabMapCopyExpData>().Where(static hall => IsNear(hall.tab_data.level)))
            Print("hall", TableResMgr.GetRecordById<ResMapData>(hall.tab_data.map_id)!, hall.tab_data.boss_id, BattleType.E_Normal);
    }

    static IEnumerable<ResMapData> PlacesNear(Func<ResMapData, bool> isMeant) => TableResMgr.All<ResMapData>().Where(map => isMeant(map) && IsNear(map.data.monster_level));

    /// <summary>
    /// Both levels are cast because a difference of uints would wrap round below zero. At level 40,
    /// places from 35 to 45 are near.
    /// </summary>
    static bool IsNear(uint level) => Math.Abs((int)level - (int)Account.accountCS.level) <= Step;

    static void Print(string what, ResMapData map, uint id, BattleType type)
    {
        // An id without a monster prints nothing, so a place may lack some of its three kinds of
        // foes.
        if (TableResMgr.GetRecordById<ResMonsterData>(id) is not { } monster) return;
        // Must precede Measure, because Play takes the map of the battle from here.
        MapSceneSys.Instance.SetCurrentMap(map.data.id);
        Console.WriteLine($"  {what,-8} {Measure(type, monster)}  {map.data.monster_level} {map.name}");
    }

    /// <summary>Each floor's stray thoughts, and its demon when none, half and all of them were beaten before.</summary>
    static void PrintTower()
    {
        MapSceneSys.Instance.SetCurrentMap(MapSceneSys.EndlessTowerBossMapId);
        // Takes every third floor: 1, 4, 7 and so on up to 19.
        for (int floor = 1; floor <= TopFloor; floor += 3)
        {
            Account.roomCS.layer = floor;
            Console.Write($"  tower {floor,2} stray {Climb(Stray, 0)}  demon");
            foreach (int beaten in (int[])[0, 5, 10]) Console.Write($"  {Climb(Demon, beaten)}");
            Console.WriteLine();
        }

        string Climb(uint first, int beaten)
        {
            // The number beaten is kept in the account, not passed to the fight. The monster's id
            // is the first id plus the floor, so a stray on floor 4 is 511004.
            Account.roomCS.kill_num = beaten;
            return Measure(BattleType.E_Endless, TableResMgr.GetRecordById<ResMonsterData>(first + (uint)Account.roomCS.layer)!);
        }
    }

    /// <summary>Somebody of the current map, in one line-up after the other.</summary>
    static string Measure(BattleType type, ResMonsterData monster)
    {
        int wins = 0, rounds = 0;
        double life = 0;
        for (int i = 0; i < Fights; i++)
        {
            // The order matters: StartBattle prepares the enemy, LineUp places the heroes, and
            // only then does Play build the team from those places.
            BattleUISys.Instance.StartBattle(type, monster);
            PlainPlayer.LineUp(i);
            BattleSys battle = Play(type);
            if (battle.IsWin) wins++;
            rounds += battle.Round;
            life += battle.GetTeam(CampType.E_BLUE).roles.Average(static role => role.data.hpRate);
        }
        return $"{wins,2} in {(double)rounds / Fights,4:0.0} {life / Fights,4:0%}";
    }

    /// <summary>
    /// Expects the enemy to be laid out already by StartBattle. The own team is built anew for
    /// every fight, so it follows the latest line-up.
    /// </summary>
    static BattleSys Play(BattleType type)
    {
        BattleUISys screen = BattleUISys.Instance;
        screen.BuildSelfTeam();
        return MainLine.Play(new() { type = type, mapId = MapSceneSys.Instance.mapid, blue = screen.selfTeam, red = screen.enemyTeam });
    }
}
