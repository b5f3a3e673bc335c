using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Every fight of the main line, for somebody who did the tasks before it and nothing else. Prints a line for each: how many of
/// twenty were won, in how many rounds, and how much life was left.
/// </summary>
static class MainLine
{
    const int EnoughWins = 15;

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
            foreach (Condition goal in PlainPlayer.Fights(task))
            {
                MapSceneSys.Instance.SetCurrentMap(goal.scene);
                ResMonsterData monster = TableResMgr.GetRecordById<ResMonsterData>(goal.id)!;
                Trial trial = task.task_type == TaskTgtType.E_NpcBattle ? Duel(task, monster) : Trial.OnMap(BattleType.E_Normal, monster);
                if (trial.Wins < EnoughWins) lost++;
                string wins = $"{trial.Wins,4}{(trial.Wins < EnoughWins ? "!" : " ")}";
                Console.WriteLine($"{task.tab_data.id}  {CNetSys.Instance.accountCS.level,5}  {wins} {trial.Rounds,6:0.0}  {trial.Life,4:0%}  "
                    + $"{player.Levels,-20}  {monster.monster_name}");
            }
        Console.WriteLine($"{lost} are too hard.");
    }

    static Trial Duel(ResTaskData task, ResMonsterData monster) => Trial.Of(BattleType.E_TaskNpc,
        () => BattleUISys.Instance.StartBattle(BattleType.E_TaskNpc, monster.data.id, monster, task.tab_data.id, task.tab_data.monster_level),
        MapSceneSys.Instance.mapid);
}
