using System.Globalization;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Every fight of the main line, for five who did the tasks before it and nothing else, each with a luck of his own: how many of twenty they
/// win. Against whoever waits with a name the thoughtful say whom all shall hit; the hasty only press the button that fights by itself. The
/// careless think too, but hardly look after their people, until they have lost: then they do what the page after the fight advises, and try
/// again. With a number it is only that one of the five.
/// </summary>
static class MainLine
{
    const int EnoughWins = 17;
    /// <summary>Before him anybody may do as he likes.</summary>
    const uint FirstWithHelper = 141019;
    static readonly ulong[] Lucks = [1, 2, 3, 4, 5];

    sealed class Row
    {
        public readonly List<Trial> Thoughtful = [], Hasty = [], Careless = [], Advised = [];
        public uint Level;
        public string Team = "";

        public bool IsDuel => Thoughtful.Count > 0;
        public bool IsTooHard => (IsDuel ? Thoughtful.Concat(Advised) : Hasty).Any(static trial => trial.Wins < EnoughWins);
    }

    static readonly Dictionary<uint, Row> Rows = [];

    public static bool IsTask(string[] args)
    {
        if (args is not (["balance"] or ["balance", not "modes"])) return false;
        foreach (ulong luck in args.Length > 1 ? [ulong.Parse(args[1], CultureInfo.InvariantCulture)] : Lucks) Play(luck);
        Print();
        return true;
    }

    static void Play(ulong luck)
    {
        foreach (ResTaskData task in new PlainPlayer(luck).FollowTheLine())
            foreach (Condition goal in PlainPlayer.Fights(task))
            {
                if (!Rows.TryGetValue(goal.id, out Row? row)) Rows[goal.id] = row = new();
                (row.Level, row.Team) = (CNetSys.Instance.accountCS.level, PlainPlayer.Levels);
                if (IsDuel(task)) PlainPlayer.WithVolunteer(() => row.Thoughtful.Add(Against(task, goal, thinks: true)));
                row.Hasty.Add(Against(task, goal));
            }
        foreach (ResTaskData task in new PlainPlayer(luck, isCareless: true).FollowTheLine())
        {
            if (!IsDuel(task)) continue;
            Row row = Rows[task.condition[0].id];
            row.Careless.Add(Against(task, task.condition[0], thinks: true));
            if (row.Careless[^1].Wins >= EnoughWins) continue;
            PlainPlayer.TakeAdvice();
            PlainPlayer.WithVolunteer(() => row.Advised.Add(Against(task, task.condition[0], thinks: true)));
        }
    }

    static void Print()
    {
        Console.WriteLine($"level  {"thoughtful",-16}{"hasty",-16}{"careless",-16}{"advised",-16}rounds  life  {"team, of the last",-29}against");
        foreach ((uint id, Row row) in Rows)
        {
            List<Trial> best = row.IsDuel ? row.Thoughtful : row.Hasty;
            Console.WriteLine($"{row.Level,5}{(row.IsTooHard ? "!" : " ")} {Wins(row.Thoughtful)}{Wins(row.Hasty)}{Wins(row.Careless)}{Wins(row.Advised)}"
                + $"{best.Average(static trial => trial.Rounds),6:0.0}  {best.Average(static trial => trial.Life),4:0%}  {row.Team,-29}{id} "
                + Who(id).monster_name);
        }
        Row[] chiefs = [.. Rows.Where(static one => one.Value.IsDuel && one.Key >= FirstWithHelper).Select(static one => one.Value)];
        Sum("first", chiefs[..(chiefs.Length / 2)]);
        Sum("second", chiefs[(chiefs.Length / 2)..]);
        Console.WriteLine($"{Rows.Values.Count(static row => row.IsTooHard)} fights are too hard for somebody.");
    }

    static void Sum(string half, Row[] chiefs) => Console.WriteLine(
        $"Chiefs of the {half} half: the thoughtful win {Share(chiefs, static row => row.Thoughtful):0%}, the hasty "
        + $"{Share(chiefs, static row => row.Hasty):0%}, the careless {Share(chiefs, static row => row.Careless):0%}.");

    static string Wins(List<Trial> trials) => $"{string.Join(' ', trials.Select(static trial => $"{trial.Wins,2}")),-16}";

    static double Share(Row[] chiefs, Func<Row, List<Trial>> of) => chiefs.SelectMany(of).Average(static trial => trial.Wins) / Trial.Fights;

    static bool IsDuel(ResTaskData task) => task.task_type == TaskTgtType.E_NpcBattle;

    /// <param name="prepare">Before each fight.</param>
    public static Trial Against(ResTaskData task, Condition goal, bool thinks = false, Action? prepare = null)
    {
        BattleType type = IsDuel(task) ? BattleType.E_TaskNpc : BattleType.E_Normal;
        MapSceneSys.Instance.SetCurrentMap(goal.scene);
        return Trial.Of(type, () =>
        {
            prepare?.Invoke();
            BattleUISys.Instance.StartBattle(type, goal.id, Who(goal.id), task.tab_data.id, task.tab_data.monster_level);
        }, goal.scene, thinks);
    }

    static ResMonsterData Who(uint id) => TableResMgr.GetRecordById<ResMonsterData>(id)!;
}
