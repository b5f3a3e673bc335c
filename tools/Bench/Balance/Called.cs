using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Whether somebody's own team needs whom the chiefs ahead of it ask for. Gets the folder of his save, which stays as it is. He thinks, and meets them
/// with his five, with whoever is asked for, and without anybody who is: wins of twenty, rounds, the life that is left. Little foes he leaves to the
/// button.
/// </summary>
static class Called
{
    public static bool IsTask(string[] args)
    {
        if (args is not ["balance", "called", var folder]) return false;
        Console.WriteLine($"fame  {"his five",-18}{"whom one asks for",-18}{"without them",-18}against");
        foreach (ResTaskData task in new PlainPlayer(folder).FollowTheLine())
            foreach (Condition goal in PlainPlayer.Fights(task)) Print(task, goal);
        return true;
    }

    static void Print(ResTaskData task, Condition goal)
    {
        int fame = CNetSys.Instance.tasklistCS.fame;
        if (Ward.OnTheLine?.Bearer is not { } bearer)
        {
            Console.WriteLine($"{fame,4}  {Trial(thinks: false),-54}{task.tab_data.id} {task.task_name}, {goal.id}");
            return;
        }
        string usual = Trial(), with = "", without = "";
        PlainPlayer.WithoutHelp(bearer, () => without = Trial());
        PlainPlayer.WithVolunteer(bearer, () =>
        {
            with = Trial();
            MainLine.LayOut(task, goal);
            TaskSys.SpreadWord(Bench.Trial.Fight(BattleType.E_TaskNpc, goal.scene, thinks: true));
        });
        string tricks = string.Join('、', bearer.Tricks.Select(static knack => knack.Word));
        Console.WriteLine($"{fame,4}  {usual,-18}{with,-18}{without,-18}{task.tab_data.id} {task.task_name}: {bearer.Ward.Answer} {tricks}");

        string Trial(bool thinks = true)
        {
            Trial all = MainLine.Against(task, goal, thinks);
            return $"{all.Wins,2} in {all.Rounds,4:0.0} {all.Life,4:0%}";
        }
    }
}
