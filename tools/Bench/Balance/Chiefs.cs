using System.Globalization;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Whether the chiefs of the main line live long enough to show what they can do, also against somebody who has grown beside it, and whether it
/// matters whom one takes along. Of twenty fights each: wins, rounds, the last round in which a ward held, and the life that is left.
/// </summary>
static class Chiefs
{
    const uint Ahead = 4;

    static CNetSys Account => CNetSys.Instance;

    public static bool IsTask(string[] args)
    {
        if (args is not ["balance", "chiefs", .. var luck]) return false;
        Console.WriteLine($"{"he as he is",-22}{"4 levels ahead",-22}{"nobody who knows",-22}{"one who knows",-22}against");
        foreach (ResTaskData task in new PlainPlayer(luck.Length > 0 ? ulong.Parse(luck[0], CultureInfo.InvariantCulture) : 1).FollowTheLine())
            if (task.task_type == TaskTgtType.E_NpcBattle && Ward.Behind(task.condition[0].id) is { } bearer) Print(task, bearer);
        return true;
    }

    static void Print(ResTaskData task, WardBearer bearer)
    {
        List<HeroOneCS> heroes = Account.heroDataCS.heros;
        string usual = Against(task);
        foreach (HeroOneCS hero in heroes) hero.level += Ahead;
        string ahead = Against(task);
        foreach (HeroOneCS hero in heroes) hero.level -= Ahead;
        string without = Against(task, turn => Account.heroDataCS.heros = Changed(heroes, bearer, turn, knows: false));
        string with = Against(task, turn => Account.heroDataCS.heros = Changed(heroes, bearer, turn, knows: true));
        Account.heroDataCS.heros = heroes;
        Console.WriteLine($"{usual}{ahead}{without}{with}{task.tab_data.id} {task.task_name}");
    }

    static string Against(ResTaskData task, Action<int>? change = null)
    {
        int turn = 0;
        Trial trial = MainLine.Against(task, task.condition[0], thinks: true, () => change?.Invoke(turn++));
        return $"{trial.Wins,2} in {trial.Rounds,4:0.0}, {trial.Held:0.0} {trial.Life,4:0%}  ";
    }

    /// <summary>The same team under other names: one of them is good against the ward, or nobody.</summary>
    static List<HeroOneCS> Changed(List<HeroOneCS> heroes, WardBearer bearer, int turn, bool knows)
    {
        List<HeroOneCS> team = [.. heroes.Where(static hero => hero.is_battle)];
        ILookup<bool, HeroEntry> others = TableResMgr.All<ResHeroData>()
            .Where(hero => hero.is_hero && !hero.is_main && Account.CanBeGuest(hero) && !team.Exists(one => one.id == hero.data.id))
            .Select(static hero => new HeroEntry(hero)).ToLookup(bearer.IsHelpedBy);
        for (int i = 0; i < team.Count; i++)
            if (bearer.IsHelpedBy(MainPlayerSys.Instance.GetHeroEntry(team[i].id) ?? new(TableResMgr.GetRecordById<ResHeroData>(team[i].id)!)))
                team[i] = As(team[i], others[false].ElementAt((turn + i) % others[false].Count()));
        int last = team.FindLastIndex(static hero => !hero.is_player);
        if (knows && others[true].Any()) team[last] = As(team[last], others[true].ElementAt(turn % others[true].Count()));
        return team;
    }

    public static HeroOneCS As(HeroOneCS hero, HeroEntry other)
    {
        uint practice = hero.skill_lst.Max(static skill => skill.level);
        return new()
        {
            id = other.HeroId,
            level = hero.level,
            star = hero.star,
            station = hero.station,
            is_battle = true,
            arm_lst = hero.arm_lst,
            gong_list = hero.gong_list,
            skill_lst = [.. other.HeroData.skillList.Select(id => new SkillDataCS { id = id, level = practice, used = true })],
        };
    }
}
