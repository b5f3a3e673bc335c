using System.Globalization;
using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Every fight of the main line, for somebody who did the tasks before it and nothing else. Prints a line for each: how many of
/// twenty were won, in how many rounds, and how much life was left. Against whoever waits for him with a name he says whom all shall hit; beside
/// it stands how often he wins who is hasty and only presses the button that fights by itself, and how often the careless do, thoughtful and
/// hasty ones. A number gives him other luck, and so other clothes.
/// </summary>
static class MainLine
{
    const int EnoughWins = 17;

    public static bool IsTask(string[] args)
    {
        if (args is not (["balance"] or ["balance", not "modes"])) return false;
        Print(args.Length > 1 ? ulong.Parse(args[1], CultureInfo.InvariantCulture) : 1);
        return true;
    }

    static void Print(ulong seed)
    {
        var careless = new PlainPlayer(isCareless: true).FollowTheLine().Where(static task => task.task_type == TaskTgtType.E_NpcBattle)
            .ToDictionary(static task => task, static task => (Duel(task, picks: true).Wins, Duel(task).Wins));

        var player = new PlainPlayer();
        Chance.Seed(seed);
        Console.WriteLine("task  level  wins  rounds  life  hasty  careless  and hasty  team                  against");
        int lost = 0;
        foreach (ResTaskData task in player.FollowTheLine())
            foreach (Condition goal in PlainPlayer.Fights(task))
            {
                bool isDuel = careless.TryGetValue(task, out (int Thoughtful, int Hasty) poor);
                Trial trial = isDuel ? Duel(task, picks: true) : Against(BattleType.E_Normal, task, goal);
                if (trial.Wins < EnoughWins) lost++;
                string others = isDuel ? $"{Duel(task).Wins,5}  {poor.Thoughtful,8}  {poor.Hasty,9}" : $"{"",26}";
                string mark = trial.Wins < EnoughWins ? "!" : " ";
                Console.WriteLine($"{task.tab_data.id}  {CNetSys.Instance.accountCS.level,5}  {trial.Wins,4}{mark} {trial.Rounds,6:0.0}  {trial.Life,4:0%}  "
                    + $"{others}  {player.Levels,-20}  {Who(goal).monster_name}");
            }
        Console.WriteLine($"{lost} are too hard.");
    }

    static Trial Duel(ResTaskData task, bool picks = false) => Against(BattleType.E_TaskNpc, task, task.condition[0], picks);

    static Trial Against(BattleType type, ResTaskData task, Condition goal, bool picks = false)
    {
        MapSceneSys.Instance.SetCurrentMap(goal.scene);
        return Trial.Of(type, () => BattleUISys.Instance.StartBattle(type, goal.id, Who(goal), task.tab_data.id, task.tab_data.monster_level),
            goal.scene, picks);
    }

    static ResMonsterData Who(Condition goal) => TableResMgr.GetRecordById<ResMonsterData>(goal.id)!;
}
