using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>What somebody who follows the story saves for as he goes on, and how many tasks he is away from it.</summary>
static class Savings
{
    public static bool IsTask(string[] args)
    {
        if (args is not ["savings"]) return false;
        var player = new PlainPlayer();
        CNetSys account = CNetSys.Instance;
        foreach (ResTaskData task in player.FollowTheLine())
        {
            Hammer.Round next = Hammer.Next(WholeTeam.People);
            ulong has = account.accountCS.coin, pay = Math.Max(task.tab_data.gold, 1u);
            Console.WriteLine($"{task.tab_data.id} level {account.accountCS.level,3} has {has,12:n0} task pays {pay,10:n0}  "
                + $"{next.Whose}{next.Deed} {next.Price,12:n0} "
                + $"= {next.Price / (double)pay,6:0.0} tasks; hammer {Hammer.LevelOf(WholeTeam.People)}"
                + (Longing.Now is { } wish ? $"; {wish.Name} {wish.Price,12:n0} = {wish.Price / (double)pay:0.0} tasks" : ""));
        }
        return true;
    }
}
