/*
 * Plays the main story through for one or several seeds and measures its fights with Trial. For
 * each seed Play sends a careful player down the line and then a careless one, and files the
 * results in two static stores: Rows, with one entry for each enemy, and the Trials of each Style.
 * Print reads both after the last seed and marks the enemies who are too hard.
 */
using System.Globalization;
using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Prints how many of twenty fights players win against all enemies of the main story. They have done the tasks before and nothing else.
/// </summary>
static class MainLine
{
    /// <summary>Share of wins below which players would get stuck.</summary>
    const double FewestWins = .6;
    static readonly ulong[] Seeds = [1, 2, 3, 4, 5];

    /// <summary>
    /// The careful player fills the first two, the careless one the others. Again holds only fights
    /// repeated after an improvement.
    /// </summary>
    static readonly Style Aiming = new("careful, aims"), Auto = new("careful, auto"), Careless = new("careless"), Again = new("careless, again");
    static readonly Style[] Styles = [Aiming, Auto, Careless, Again];

    /// <summary>A way to play, with its trials by the enemy's id.</summary>
    sealed record Style(string Name)
    {
        public readonly Dictionary<uint, List<Trial>> Trials = [];

        public Trial Meet(ResTaskData task, Condition goal)
        {
            if (!Trials.TryGetValue(goal.id, out List<Trial>? all)) Trials[goal.id] = all = [];
            // Only Aiming picks targets. Records compare their fields, and a dictionary equals
            // only itself, so another Style of the same name wouldn't pass for it.
            Trial trial = Against(task, goal, this == Aiming);
            all.Add(trial);
            return trial;
        }
    }

    sealed record Row(uint Level, string Team, bool IsDuel);

    /// <summary>
    /// By the enemy's id. A later seed overwrites level and team, hence "of the last" in the
    /// heading, while the trials add up.
    /// </summary>
    static readonly Dictionary<uint, Row> Rows = [];

    public static bool IsTask(string[] args)
    {
        // A second argument is a seed that replaces the five. The two words are turned down here,
        // before they would be parsed as a number.
        if (args is not (["balance"] or ["balance", not ("modes" or "teams")])) return false;
        foreach (ulong seed in args.Length > 1 ? [ulong.Parse(args[1], CultureInfo.InvariantCulture)] : Seeds) Play(seed);
        Print();
        return true;
    }

    static void Play(ulong seed)
    {
        // The line gives a task's rewards only when the loop asks for the next one, so the team
        // fights here as it is when it comes to the task.
        foreach (ResTaskData task in new PlainPlayer(seed).FollowTheLine())
            foreach (Condition goal in PlainPlayer.Fights(task))
            {
                // Written together with the trial that Print looks up for it: Aiming for a duel,
                // Auto for other fights.
                Rows[goal.id] = new(CNetSys.Instance.accountCS.level, PlainPlayer.Levels, IsDuel(task));
                if (IsDuel(task)) Aiming.Meet(task, goal);
                Auto.Meet(task, goal);
            }
        // The constructor resets the world and seeds chance anew, so the careful player has to be
        // through by now.
        foreach (ResTaskData task in new PlainPlayer(seed, isCareful: false).FollowTheLine())
            foreach (Condition goal in PlainPlayer.Fights(task))
            {
                // One draw says whether he wins this time: 15 wins of 20 let him go on about three
                // times in four, no wins never. After a defeat he improves the team, which stays
                // so for later tasks, and is measured once more.
                if (Chance.Whole(0, Trial.Fights) < Careless.Meet(task, goal).Wins) continue;
                PlainPlayer.Improve();
                Again.Meet(task, goal);
            }
    }

    static void Print()
    {
        Console.WriteLine($"level {string.Join("", Styles.Select(static style => $"{style.Name,16}"))}  rounds  left  {"team, of the last",-29}against");
        foreach ((uint id, Row row) in Rows)
        {
            List<Trial> best = (row.IsDuel ? Aiming : Auto).Trials[id];
            Console.WriteLine($"{row.Level,5}{(IsTooHard(id) ? "!" : " ")}{string.Join("", Styles.Select(style => Share(style, [id])))}"
                + $"{best.Average(static trial => trial.Rounds),8:0.0}  {best.Average(static trial => trial.Health),4:0%}  {row.Team,-29}{id} "
                + Monster(id).monster_name);
        }
        Sum("ordinary fights", Rows.Where(static row => !row.Value.IsDuel));
        // Whole division: if the highest level is 97, the middle is 48, and level 48 counts in the
        // first sum, 49 in the second.
        uint middle = Rows.Values.Max(static row => row.Level) / 2;
        Sum("bosses up to the middle", Rows.Where(row => row.Value.IsDuel && row.Value.Level <= middle));
        Sum("bosses after it", Rows.Where(row => row.Value.IsDuel && row.Value.Level > middle));
        Console.WriteLine($"{Rows.Keys.Count(IsTooHard)} fights are too hard.");
    }

    static void Sum(string name, IEnumerable<KeyValuePair<uint, Row>> rows)
    {
        uint[] enemies = [.. rows.Select(static row => row.Key)];
        // Leaves out a style that has no trial against these enemies.
        IEnumerable<string> shares = Styles.Where(style => enemies.Any(style.Trials.ContainsKey))
            .Select(style => $"{style.Name}: {Share(style, enemies).Trim()}");
        Console.WriteLine($"{name,-26}{string.Join("   ", shares)}");
    }

    /// <summary>
    /// One trial under the limit is enough, whatever the average: of 20 fights 12 wins pass, 11
    /// don't.
    /// </summary>
    static bool IsTooHard(uint id) => (Rows[id].IsDuel ? Aiming : Auto).Trials[id].Exists(static trial => trial.Wins < FewestWins * Trial.Fights);

    static string Share(Style style, uint[] enemies)
    {
        // Pools the trials, so an enemy met more often weighs more. With none the text is blank,
        // since Average would throw, but it still fills its column.
        Trial[] all = [.. enemies.SelectMany(id => style.Trials.GetValueOrDefault(id, []))];
        string share = all.Length == 0 ? "" : $"{all.Average(static trial => trial.Wins) / Trial.Fights:0%} in {all.Average(static trial => trial.Rounds):0.0}";
        return $"{share,16}";
    }

    static bool IsDuel(ResTaskData task) => task.task_type == TaskTgtType.E_NpcBattle;

    static Trial Against(ResTaskData task, Condition goal, bool aims) =>
        Trial.Of(TypeOf(task), () => LayOut(task, goal), aims);

    static BattleType TypeOf(ResTaskData task) => IsDuel(task) ? BattleType.E_TaskNpc : BattleType.E_Normal;

    /// <summary>Lays out the enemies of a goal.</summary>
    /// <param name="above">Levels that are added to the enemies' own.</param>
    public static BattleType LayOut(ResTaskData task, Condition goal, uint above = 0)
    {
        // The goal's map stays the current one afterwards.
        MapSceneSys.Instance.SetCurrentMap(goal.scene);
        BattleType type = TypeOf(task);
        BattleUISys.Instance.StartBattle(type, goal.id, Monster(goal.id), task.tab_data.id, task.tab_data.monster_level + above);
        return type;
    }

    /// <summary>
    /// Fights drops goals without a monster record, so the lookup succeeds for those; other callers
    /// of LayOut must see to it themselves.
    /// </summary>
    static ResMonsterData Monster(uint id) => TableResMgr.GetRecordById<ResMonsterData>(id)!;
}
