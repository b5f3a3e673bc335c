using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Whether whoever goes on with the first five who came meets his match, and whoever swaps in the one whom the story has just brought gets past: of
/// twenty fights the wins, rounds and the life that is left, thoughtful and by the button that fights by itself.
/// </summary>
static class FirstFive
{
    const uint LastTask = 1035, Weakest = 20049;
    static readonly uint[] Friends = [20021, 20001, Weakest, 20005];
    /// <summary>By their chief.</summary>
    static readonly Dictionary<uint, uint> Answers = new() { [1012] = 20007, [1023] = 20017, [1027] = 20024, [1033] = 20022 };

    static CNetSys Account => CNetSys.Instance;

    public static bool IsTask(string[] args)
    {
        if (args is not ["balance", "first"]) return false;
        Console.WriteLine($"{"the first five",-22}{"by themselves",-22}{"with the answer",-22}{"by themselves",-22}against");
        foreach (ResTaskData task in new PlainPlayer().FollowTheLine())
        {
            if (task.task_type == TaskTgtType.E_NpcBattle) Print(task);
            if (task.tab_data.id == LastTask) break;
        }
        return true;
    }

    static void Print(ResTaskData task)
    {
        List<HeroOneCS> heroes = Account.heroDataCS.heros, team = heroes.FindAll(static hero => hero.is_battle);
        string row = Told(Friends);
        if (Answers.TryGetValue(task.tab_data.id, out uint answer)) row += Told([.. Friends.Select(id => id == Weakest ? answer : id)]);
        Gather(heroes);
        Console.WriteLine($"{row,-88}{task.tab_data.id} {task.task_name}");

        string Told(uint[] friends)
        {
            HeroOneCS own = team.Find(static hero => hero.is_player)!;
            Gather([own, .. team.Where(hero => hero != own).Zip(friends, static (hero, id) =>
                Chiefs.As(hero, new(TableResMgr.GetRecordById<ResHeroData>(id)!)))]);
            return Fight(task, thinks: true) + Fight(task, thinks: false);
        }
    }

    static void Gather(List<HeroOneCS> heroes)
    {
        Account.heroDataCS.heros = heroes;
        MainPlayerSys.Instance.SortOwnedHeroes();
    }

    static string Fight(ResTaskData task, bool thinks)
    {
        Trial trial = MainLine.Against(task, task.condition[0], thinks);
        return $"{trial.Wins,2} in {trial.Rounds,4:0.0}, {trial.Held:0.0} {trial.Life,4:0%}  ";
    }
}
