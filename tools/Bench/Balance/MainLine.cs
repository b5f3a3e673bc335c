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
    const int EnoughWins = 15;

    public static bool IsTask(string[] args)
    {
        if (args is ["balance"]) Print();
        else if (args is ["balance", "modes"]) ModeTable.Print();
        else return false;
        return true;
    }

    static void Print()
    {
        var player = new PlainPlayer();
        Console.WriteLine("task  level  wins  rounds  life  team                  against");
        int lost = 0;
        List<TabBossData> bosses = [.. TableResMgr.All<TabBossData>()];
        foreach (ResTaskData task in player.Tasks())
        {
            foreach ((Condition goal, ResMonsterData monster) in PlainPlayer.FoesOf(task))
            {
                MapSceneSys.Instance.SetCurrentMap(goal.scene);
                Outcome outcome = Fight(task, monster);
                if (outcome.Wins < EnoughWins) lost++;
                Console.WriteLine($"{task.tab_data.id}  {CNetSys.Instance.accountCS.level,5}  {outcome.Wins,4}{(outcome.Wins < EnoughWins ? "!" : " ")} {outcome.Rounds,6:0.0}  {outcome.Life,4:0%}  "
                    + $"{string.Join(' ', player.Team.Select(hero => $"{hero.level}*{hero.star}")),-20}  {monster.monster_name}");
            }
            foreach (TabBossData boss in bosses.Where(boss => LevelOf(boss) <= CNetSys.Instance.accountCS.level).ToArray())
            {
                bosses.Remove(boss);
                Console.WriteLine($"boss  {CNetSys.Instance.accountCS.level,5}  loses {Wounds(boss):0.0%} of his life in a fight: {boss.boss_name}");
            }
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
        BattleUISys.Instance.StartBattle(BattleType.E_Boss, boss.tab_data.id, TableResMgr.GetRecordById<ResMonsterData>(boss.tab_data.id)!, 0, boss.tab_data.level);
        return Arena.Play(BattleType.E_Boss).GetTeam(CampType.E_RED).roles.Average(static role => (double)role.data.subHpRate);
    }

    static Outcome Fight(ResTaskData task, ResMonsterData monster) => task.task_type == TaskTgtType.E_NpcBattle
        ? Arena.Fight(BattleType.E_TaskNpc, monster, task.tab_data.id, task.tab_data.monster_level)
        : Arena.Fight(BattleType.E_Normal, monster, monster.data.task_id, monster.data.level);
}
