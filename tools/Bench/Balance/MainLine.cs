using System.Globalization;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Every fight of the main line, for five who did the tasks before it and nothing else, each with a luck of his own: how many of twenty they
/// win. Against whoever waits with a name the thoughtful say whom all shall hit; the hasty only press the button that fights by itself. The busy
/// do everything that a day offers besides. The careless think too, but hardly look after their people, until they have lost: then they do what
/// the page after the fight advises, and try again. With a number it is only that one of the five.
/// </summary>
static class MainLine
{
    /// <summary>So many of twenty, or there is something to be done about it; and with fewer than half on average, people get stuck.</summary>
    const int Usual = 17, Fewest = 10;
    /// <summary>Before him anybody may do as he likes.</summary>
    const uint FirstWithHelper = 141019;
    static readonly ulong[] Lucks = [1, 2, 3, 4, 5];

    static readonly Style Thoughtful = new("thoughtful", true), Hasty = new("hasty", false), Busy = new("busy", true), BusyHasty = new("busy, hasty", false),
        Careless = new("careless", true), Advised = new("advised", true);
    static readonly Style[] Styles = [Thoughtful, Hasty, Busy, BusyHasty, Careless, Advised];
    /// <summary>Chiefs may be too hard for the others.</summary>
    static readonly Style[] Sensible = [Thoughtful, Busy, Advised];

    /// <summary>How somebody goes about it, and how well the chiefs know him for it.</summary>
    sealed class Style(string name, bool thinks)
    {
        const int Tries = 9;

        public string Name => name;
        public readonly Dictionary<uint, List<Trial>> Trials = [];
        public int Lost;

        /// <summary>Twenty fights that nobody hears of, and then as many as it takes to get past him.</summary>
        public Trial Meet(ResTaskData task, Condition goal)
        {
            if (!Trials.TryGetValue(goal.id, out List<Trial>? all)) Trials[goal.id] = all = [];
            PlainPlayer.WithVolunteer(thinks ? Ward.OnTheLine?.Bearer : null, Fight);
            return all[^1];

            void Fight()
            {
                all.Add(Against(task, goal, thinks));
                for (int i = 0; i < Tries && IsDuel(task) && !GetsPast(task, goal); i++) Lost++;
            }
        }

        bool GetsPast(ResTaskData task, Condition goal)
        {
            LayOut(task, goal);
            BattleSys fight = Trial.Fight(BattleType.E_TaskNpc, goal.scene, thinks);
            return fight.IsWin;
        }
    }

    sealed record Row(uint Level, string Team, bool IsDuel);

    static readonly Dictionary<uint, Row> Rows = [];

    public static bool IsTask(string[] args)
    {
        if (args is not (["balance"] or ["balance", not ("modes" or "advice")])) return false;
        ulong[] lucks = args.Length > 1 ? [ulong.Parse(args[1], CultureInfo.InvariantCulture)] : Lucks;
        foreach (ulong luck in lucks) Play(luck);
        Print(lucks.Length);
        return true;
    }

    static void Play(ulong luck)
    {
        foreach (ResTaskData task in new PlainPlayer(luck).FollowTheLine())
            foreach (Condition goal in PlainPlayer.Fights(task))
            {
                Rows[goal.id] = new(CNetSys.Instance.accountCS.level, PlainPlayer.Levels, IsDuel(task));
                if (IsDuel(task)) Thoughtful.Meet(task, goal);
                Hasty.Meet(task, goal);
            }
        foreach (ResTaskData task in new PlainPlayer(luck, isBusy: true).FollowTheLine())
            if (IsDuel(task))
            {
                Busy.Meet(task, task.condition[0]);
                BusyHasty.Meet(task, task.condition[0]);
            }
        foreach (ResTaskData task in new PlainPlayer(luck, isCareless: true).FollowTheLine())
        {
            if (!IsDuel(task) || Careless.Meet(task, task.condition[0]).Wins >= Usual) continue;
            PlainPlayer.TakeAdvice();
            Advised.Meet(task, task.condition[0]);
        }
    }

    static void Print(int players)
    {
        Console.WriteLine($"level  {string.Join("", Styles.Select(static style => $"{style.Name,-16}"))}rounds  life  {"team, of the last",-29}against");
        foreach ((uint id, Row row) in Rows)
        {
            List<Trial> best = (row.IsDuel ? Thoughtful : Hasty).Trials[id];
            Console.WriteLine($"{row.Level,5}{(IsTooHard(id) ? "!" : " ")} {string.Join("", Styles.Select(style => Wins(style, id)))}"
                + $"{best.Average(static trial => trial.Rounds),6:0.0}  {best.Average(static trial => trial.Life),4:0%}  {row.Team,-29}{id} "
                + Who(id).monster_name);
        }
        uint[] chiefs = [.. Rows.Where(static one => one.Value.IsDuel && one.Key >= FirstWithHelper).Select(static one => one.Key)];
        Console.WriteLine("\nchiefs                first half    second half    lost on the way");
        foreach (Style style in Styles)
            Console.WriteLine($"{style.Name,-16}{Share(style, chiefs[..(chiefs.Length / 2)])}{Share(style, chiefs[(chiefs.Length / 2)..])}"
                + $"{(double)style.Lost / players,19:0.0}");
        Console.WriteLine($"{Rows.Keys.Count(IsTooHard)} fights are too hard for somebody.");
    }

    static bool IsTooHard(uint id) => (Rows[id].IsDuel ? Sensible : Styles).Any(style =>
        style.Trials.GetValueOrDefault(id)?.Average(static trial => trial.Wins) < Fewest);

    static string Wins(Style style, uint id) => $"{string.Join(' ', style.Trials.GetValueOrDefault(id, []).Select(static trial => $"{trial.Wins,2}")),-16}";

    static string Share(Style style, uint[] chiefs)
    {
        Trial[] all = [.. chiefs.SelectMany(id => style.Trials.GetValueOrDefault(id, []))];
        return all.Length == 0 ? $"{"",15}" : $"{all.Average(static one => one.Wins) / Trial.Fights,6:0%} in {all.Average(static one => one.Rounds),4:0.0} ";
    }

    static bool IsDuel(ResTaskData task) => task.task_type == TaskTgtType.E_NpcBattle;

    /// <param name="prepare">Before each fight.</param>
    public static Trial Against(ResTaskData task, Condition goal, bool thinks = false, Action? prepare = null)
    {
        MapSceneSys.Instance.SetCurrentMap(goal.scene);
        return Trial.Of(IsDuel(task) ? BattleType.E_TaskNpc : BattleType.E_Normal, () =>
        {
            prepare?.Invoke();
            LayOut(task, goal);
        }, goal.scene, thinks);
    }

    internal static void LayOut(ResTaskData task, Condition goal)
    {
        if (IsDuel(task)) BattleUISys.Instance.StartBattle(BattleType.E_TaskNpc, goal.id, Who(goal.id), task.tab_data.id, task.tab_data.monster_level);
        else BattleUISys.Instance.StartBattle(BattleType.E_Normal, goal.id, Who(goal.id), task.tab_data.id, task.tab_data.monster_level);
    }

    static ResMonsterData Who(uint id) => TableResMgr.GetRecordById<ResMonsterData>(id)!;
}
