using System.Globalization;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Prints how many of twenty fights five players win against all enemies of the main story. Each of them has done the tasks before and
/// nothing else; the busy ones also do what each day offers. Some pick targets, the others leave everything to automatic play.
/// </summary>
static class MainLine
{
    /// <summary>Average wins below which players would get stuck.</summary>
    const int FewestWins = 10;
    /// <summary>First enemy with a team skill.</summary>
    const uint FirstTeamSkill = 141019;
    static readonly ulong[] Seeds = [1, 2, 3, 4, 5];

    static readonly Style Aiming = new("aiming", true), Auto = new("auto", false), BusyAiming = new("busy, aiming", true), BusyAuto = new("busy, auto", false);
    static readonly Style[] Styles = [Aiming, Auto, BusyAiming, BusyAuto];

    /// <summary>A way to play, with its trials by the enemy's id.</summary>
    sealed record Style(string Name, bool Aims)
    {
        public readonly Dictionary<uint, List<Trial>> Trials = [];

        public void Meet(ResTaskData task, Condition goal)
        {
            if (!Trials.TryGetValue(goal.id, out List<Trial>? all)) Trials[goal.id] = all = [];
            all.Add(Against(task, goal, Aims));
        }
    }

    sealed record Row(uint Level, string Team, bool IsDuel);

    static readonly Dictionary<uint, Row> Rows = [];

    public static bool IsTask(string[] args)
    {
        if (args is not (["balance"] or ["balance", not "modes"])) return false;
        foreach (ulong seed in args.Length > 1 ? [ulong.Parse(args[1], CultureInfo.InvariantCulture)] : Seeds) Play(seed);
        Print();
        return true;
    }

    static void Play(ulong seed)
    {
        foreach (ResTaskData task in new PlainPlayer(seed).FollowTheLine())
            foreach (Condition goal in PlainPlayer.Fights(task))
            {
                Rows[goal.id] = new(CNetSys.Instance.accountCS.level, PlainPlayer.Levels, IsDuel(task));
                if (IsDuel(task)) Aiming.Meet(task, goal);
                Auto.Meet(task, goal);
            }
        foreach (ResTaskData task in new PlainPlayer(seed, isBusy: true).FollowTheLine())
        {
            if (!IsDuel(task)) continue;
            BusyAiming.Meet(task, task.condition[0]);
            BusyAuto.Meet(task, task.condition[0]);
        }
    }

    static void Print()
    {
        Console.WriteLine($"level  {string.Join("", Styles.Select(static style => $"{style.Name,-16}"))}rounds  left  {"team, of the last",-29}against");
        foreach ((uint id, Row row) in Rows)
        {
            List<Trial> best = (row.IsDuel ? Aiming : Auto).Trials[id];
            Console.WriteLine($"{row.Level,5}{(IsTooHard(id) ? "!" : " ")} {string.Join("", Styles.Select(style => Wins(style, id)))}"
                + $"{best.Average(static trial => trial.Rounds),6:0.0}  {best.Average(static trial => trial.Health),4:0%}  {row.Team,-29}{id} "
                + Monster(id).monster_name);
        }
        uint[] chiefs = [.. Rows.Where(static row => row.Value.IsDuel && row.Key >= FirstTeamSkill).Select(static row => row.Key)];
        Console.WriteLine("\nchiefs                first half    second half");
        foreach (Style style in Styles)
            Console.WriteLine($"{style.Name,-16}{Share(style, chiefs[..(chiefs.Length / 2)])}{Share(style, chiefs[(chiefs.Length / 2)..])}");
        Console.WriteLine($"{Rows.Keys.Count(IsTooHard)} fights are too hard.");
    }

    static bool IsTooHard(uint id) => (Rows[id].IsDuel ? Aiming : Auto).Trials[id].Average(static trial => trial.Wins) < FewestWins;

    static string Wins(Style style, uint id) => $"{string.Join(' ', style.Trials.GetValueOrDefault(id, []).Select(static trial => $"{trial.Wins,2}")),-16}";

    static string Share(Style style, uint[] chiefs)
    {
        Trial[] all = [.. chiefs.SelectMany(id => style.Trials.GetValueOrDefault(id, []))];
        return all.Length == 0 ? "" : $"{all.Average(static trial => trial.Wins) / Trial.Fights,6:0%} in {all.Average(static trial => trial.Rounds),4:0.0} ";
    }

    static bool IsDuel(ResTaskData task) => task.task_type == TaskTgtType.E_NpcBattle;

    static Trial Against(ResTaskData task, Condition goal, bool aims)
    {
        MapSceneSys.Instance.SetCurrentMap(goal.scene);
        BattleType type = IsDuel(task) ? BattleType.E_TaskNpc : BattleType.E_Normal;
        return Trial.Of(type,
            () => BattleUISys.Instance.StartBattle(type, goal.id, Monster(goal.id), task.tab_data.id, task.tab_data.monster_level), goal.scene, aims);
    }

    static ResMonsterData Monster(uint id) => TableResMgr.GetRecordById<ResMonsterData>(id)!;
}
