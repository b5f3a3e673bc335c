/*
 * Measures whether the advice offered after a defeat really helps. IsTask follows the main line
 * with a PlainPlayer and gives battle tasks to Print, which looks for a defeat with Lose, lets a
 * Rehearsal search for changes, and compares Win before and after the first of them. The fights
 * use the account's heroes, so Print restores their places before the line goes on.
 */
using System.Diagnostics;
using System.Globalization;
using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Whether the page after a defeat tells the truth: for every chief of the main line who beats a careless team within some fights, how often it wins as it
/// stood, and after the change that the page offers. Of forty fights each, with other chances than those that the page has seen.
/// </summary>
static class Advice
{
    const int Tries = 12, Fights = 40;

    static CNetSys Account => CNetSys.Instance;

    public static bool IsTask(string[] args)
    {
        if (args is not ["balance", "advice", .. var luck]) return false;
        ulong seed = luck.Length > 0 ? ulong.Parse(luck[0], CultureInfo.InvariantCulture) : 1;
        Console.WriteLine("before  after  told       ms  against");
        // The same value sets isCareless and decides how the fights are fought, so the second pass
        // has both true.
        foreach (bool thinks in (bool[])[false, true])
            foreach (ResTaskData task in new PlainPlayer(seed, isCareless: thinks).FollowTheLine())
                if (task.task_type == TaskTgtType.E_NpcBattle) Print(task, thinks);
        return true;
    }

    static void Print(ResTaskData task, bool thinks)
    {
        if (Lose(task, thinks) is not { } lost) return;
        long began = Stopwatch.GetTimestamp();
        Feud feud = new(lost.setup.type, task.condition[0].id);
        feud.Lose(lost);
        Rehearsal rehearsal = new(lost, BattleResultSys.Volunteers(lost), feud);
        int fights = 0;
        double longest = 0;
        // The first step is timed from began and so includes building the feud and the rehearsal.
        // The last call of GoOn, which returns false, counts neither as a fight nor towards the
        // longest step, only towards the total.
        for (long from = began; rehearsal.GoOn(); from = Stopwatch.GetTimestamp(), fights++)
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(from).TotalMilliseconds);
        double took = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        // Must come before Apply, which changes the line-up that these fights use.
        int before = Win(task, thinks);
        string after = "   -        ";
        if (rehearsal.Ways is [var change, ..])
        {
            // Copies the values into a list at once; a lazy query would read them only after the
            // change.
            List<(HeroOneCS Hero, int Station, bool Fights)> was = [.. Account.heroDataCS.heros.Select(static hero => (hero, hero.station, hero.is_battle))];
            change.Apply();
            // If the advice is to lead the team oneself, the fights after it are led too, even in
            // the pass without thinking.
            after = $"{Win(task, thinks || change.IsLed),4:0}   {rehearsal.WinsBefore,2}→{change.Wins,2}  ";
            foreach ((HeroOneCS hero, int station, bool isIn) in was) (hero.station, hero.is_battle) = (station, isIn);
        }
        string ways = string.Join(", ", rehearsal.Ways.Select(static way => way.IsLed ? "led" : way.Guest?.HeroData.hero_name ?? "place"));
        Console.WriteLine($"{before,6}  {after}{took,6:0} {fights} {longest:0}  {task.tab_data.id} {task.task_name}: {ways}");
    }

    /// <summary>
    /// Returns the first defeat in up to 12 line-ups, or null if all are won. Win does not line up
    /// anew, so it starts from the line-up that lost.
    /// </summary>
    static BattleSys? Lose(ResTaskData task, bool thinks)
    {
        for (int i = 0; i < Tries; i++)
        {
            PlainPlayer.LineUp(i);
            if (Fight(task, thinks) is { IsWin: false } lost) return lost;
        }
        return null;
    }

    static int Win(ResTaskData task, bool thinks) => Enumerable.Range(0, Fights).Count(_ => Fight(task, thinks).IsWin);

    static BattleSys Fight(ResTaskData task, bool thinks)
    {
        Condition goal = task.condition[0];
        MapSceneSys.Instance.SetCurrentMap(goal.scene);
        MainLine.LayOut(task, goal);
        return Trial.Fight(BattleType.E_TaskNpc, goal.scene, thinks);
    }
}
