using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Every fight of the main line, twenty times in five line-ups, for somebody who did the tasks before it and nothing else. Prints a line for each:
/// how many were won, in how many rounds, and how much life was left.
/// </summary>
static class MainLine
{
    const int Fights = 20, EnoughWins = 15;

    public static bool IsTask(string[] args)
    {
        if (args is not ["balance"]) return false;
        Print();
        return true;
    }

    static void Print()
    {
        var player = new PlainPlayer();
        Console.WriteLine("task  level  wins  rounds  life  team                  against");
        int lost = 0;
        foreach (ResTaskData task in player.FollowTheLine())
        {
            foreach (Condition goal in PlainPlayer.Fights(task))
            {
                MapSceneSys.Instance.SetCurrentMap(goal.scene);
                ResMonsterData monster = TableResMgr.GetRecordById<ResMonsterData>(goal.id)!;
                Outcome outcome = Fight(task, monster);
                if (outcome.Wins < EnoughWins) lost++;
                Console.WriteLine($"{task.tab_data.id}  {CNetSys.Instance.accountCS.level,5}  {outcome.Wins,4}{(outcome.Wins < EnoughWins ? "!" : " ")} {outcome.Rounds,6:0.0}  {outcome.Life,4:0%}  "
                    + $"{string.Join(' ', player.Team.Select(hero => $"{hero.level}*{hero.star}")),-20}  {monster.monster_name}");
            }
        }
        Console.WriteLine($"{lost} are too hard.");
    }

    /// <summary>A fight that the map has nothing to do with.</summary>
    public static BattleSys Play(BattleType type, uint id, ResMonsterData monster, uint level, int lineUp)
    {
        BattleUISys screen = BattleUISys.Instance;
        screen.StartBattle(type, id, monster, 0, level);
        PlainPlayer.LineUp(lineUp);
        screen.BuildSelfTeam();
        return Play(new() { type = type, blue = screen.selfTeam, red = screen.enemyTeam });
    }

    public static BattleSys Play(BattleSetup setup)
    {
        BattleSys battle = BattleSys.Create(setup)!;
        battle.IsAuto = true;
        battle.StartFight();
        while (battle.batState != BattleState.E_Over) battle.Tick();
        return battle;
    }

    public readonly record struct Outcome(int Wins, double Rounds, double Life);

    static Outcome Fight(ResTaskData task, ResMonsterData monster, int fights = Fights)
    {
        bool duel = task.task_type == TaskTgtType.E_NpcBattle;
        uint map = MapSceneSys.Instance.mapid;
        int wins = 0;
        double rounds = 0, life = 0;
        for (int i = 0; i < fights; i++)
        {
            BattleUISys screen = BattleUISys.Instance;
            if (duel) screen.StartBattle(BattleType.E_TaskNpc, monster.data.id, monster, task.tab_data.id, task.tab_data.monster_level);
            else screen.StartBattle(BattleType.E_Normal, monster);
            PlainPlayer.LineUp(i);
            screen.BuildSelfTeam();
            BattleSys battle = Play(new()
            {
                type = duel ? BattleType.E_TaskNpc : BattleType.E_Normal, mapId = map, blue = screen.selfTeam, red = screen.enemyTeam,
                enemyDamageRate = TableResMgr.GetRecordById<ResMapData>(map)?.data.dam_rate is > 0 and var rate ? rate : 1,
            });
            if (battle.IsWin) wins++;
            rounds += battle.Round;
            life += battle.GetTeam(CampType.E_BLUE).roles.Average(role => role.data.hpRate);
        }
        return new(wins, rounds / fights, life / fights);
    }
}
