using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Every fight of the main line, twenty times in five line-ups, for somebody who did the tasks before it and nothing else. Prints a line for each:
/// how many were won, in how many rounds, and how much life was left; and what the great bosses lose to him when he first meets them.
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
        player.Settle();
        Console.WriteLine("task  level  wins  rounds  life  team                  against");
        int lost = 0;
        List<TabBossData> bosses = [.. TableResMgr.All<TabBossData>()];
        for (ResTaskData? task = TableResMgr.All<ResTaskData>().Where(task => task.type == TaskType.E_Main).MinBy(task => task.tab_data.order); task != null; task = Next(task))
        {
            foreach (Condition goal in task.condition.Where(_ => task.task_type is TaskTgtType.E_NpcBattle or TaskTgtType.E_Hunt))
            {
                if (TableResMgr.GetRecordById<ResMonsterData>(goal.id) is not { } monster) continue;
                MapSceneSys.Instance.SetCurrentMap(goal.scene);
                Outcome outcome = Fight(task, monster);
                if (outcome.Wins < EnoughWins) lost++;
                Console.WriteLine($"{task.tab_data.id}  {CNetSys.Instance.accountCS.level,5}  {outcome.Wins,4}{(outcome.Wins < EnoughWins ? "!" : " ")} {outcome.Rounds,6:0.0}  {outcome.Life,4:0%}  "
                    + $"{string.Join(' ', player.Team.Select(hero => $"{hero.level}*{hero.star}")),-20}  {monster.monster_name}");
                for (uint i = 0; i < goal.count; i++)
                {
                    BattleResultSys.Instance.SetBattleDrops(goal.scene, monster.data.id, EBattleResultType.WorldNormalMonster);
                    BattleResultSys.Instance.OpenSys(true);
                    BattleResultSys.Instance.Close();
                }
            }
            foreach (TabBossData boss in bosses.Where(boss => LevelOf(boss) <= CNetSys.Instance.accountCS.level).ToArray())
            {
                bosses.Remove(boss);
                Console.WriteLine($"boss  {CNetSys.Instance.accountCS.level,5}  loses {Wounds(boss):0.0%} of his life in a fight: {boss.boss_name}");
            }
            BattleResultSys.SetTaskRewards(task, EBattleResultType.MainTask);
            player.Settle();
        }
        Console.WriteLine($"{lost} are too hard.");
    }

    /// <summary>Bosses have levels of their own, each made for those whose heroes have as much life.</summary>
    static uint LevelOf(TabBossData boss)
    {
        uint life = TableResMgr.GetRecordById<TabMonsterAttrData>(boss.tab_data.level)!.tab_data.herohp;
        return TableResMgr.All<TabMonsterAttrData>().First(row => row.tab_data.herohp == life).tab_data.id;
    }

    static double Wounds(TabBossData boss)
    {
        BattleUISys screen = BattleUISys.Instance;
        screen.StartBattle(BattleType.E_Boss, boss.tab_data.id, TableResMgr.GetRecordById<ResMonsterData>(boss.tab_data.id)!, 0, boss.tab_data.level);
        screen.BuildSelfTeam();
        BattleSys battle = Play(new() { type = BattleType.E_Boss, blue = screen.selfTeam, red = screen.enemyTeam });
        return battle.GetTeam(CampType.E_RED).roles.Average(static role => (double)role.data.subHpRate);
    }

    static BattleSys Play(BattleSetup setup)
    {
        BattleSys battle = BattleSys.Create(setup)!;
        battle.IsAuto = true;
        battle.StartFight();
        while (battle.batState != BattleState.E_Over) battle.Tick();
        return battle;
    }

    static ResTaskData? Next(ResTaskData task) => TableResMgr.GetRecordById<ResTaskData>(task.tab_data.next_task_id);

    public readonly record struct Outcome(int Wins, double Rounds, double Life);

    public static Outcome Fight(ResTaskData task, ResMonsterData monster, int fights = Fights)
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
