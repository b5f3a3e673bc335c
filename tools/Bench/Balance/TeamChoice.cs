using System.Globalization;
using ProtoBuf;
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Bench;

/// <summary>
/// Prints which heroes help most against each enemy of the main story and the last ones of play modes: by how many percent random teams win
/// more often with a hero than without. Every team wears what the careful player's team wears, and fights enemies of so high a level that about
/// half of the teams lose.
/// </summary>
static class TeamChoice
{
    const int Teams = 800, Companions = 4;
    /// <summary>Percent by which a hero must raise the number of wins to be named at the end.</summary>
    const double NotableGain = 4;
    /// <summary>Teams that decide about a level.</summary>
    const int Scouts = 60;
    /// <summary>Share of random teams that must still win at the level at which they are compared.</summary>
    const double FairShare = .55;
    /// <summary>First of the levels that are tried above the enemy's own. Each further step is half as long.</summary>
    const uint FirstStep = 8;

    /// <summary>Enemies against which each hero is among the best, by the hero's name.</summary>
    static readonly Dictionary<string, List<string>> Choices = [];

    static CNetSys Account => CNetSys.Instance;

    public static bool IsTask(string[] args)
    {
        if (args is not ["balance", "teams", ..]) return false;
        foreach (ResTaskData task in new PlainPlayer(args.Length > 2 ? ulong.Parse(args[2], CultureInfo.InvariantCulture) : 1).FollowTheLine())
            foreach (Condition goal in PlainPlayer.Fights(task))
                Compare(goal.id, levels => Trial.Prepare(MainLine.LayOut(task, goal, levels)));
        foreach ((uint monster, Func<uint, BattleType> layOut) in PlayModes.LastFights())
            Compare(monster, levels => Trial.Prepare(layOut(levels)));

        Console.WriteLine("\namong the best four against");
        foreach ((string hero, List<string> enemies) in Choices) Console.WriteLine($"{hero}: {string.Join(' ', enemies)}");
        return true;
    }

    /// <param name="prepare">Prepares a fight with the monster, so many levels above its own.</param>
    static void Compare(uint monster, Func<uint, BattlePlan> prepare)
    {
        HeroDataCS before = Account.heroDataCS;
        Account.heroDataCS = Serializer.DeepClone(before);
        Compare($"{monster} {TableResMgr.GetRecordById<ResMonsterData>(monster)!.monster_name}", prepare);
        Account.heroDataCS = before;
    }

    static void Compare(string enemy, Func<uint, BattlePlan> prepare)
    {
        HeroOneCS[] team = [.. PlainPlayer.Team.Where(static hero => !hero.is_player)];
        HeroOneCS[] heroes = [.. Account.heroDataCS.heros.Where(static hero => !hero.is_player && HasJoined(hero.id))];
        if (heroes.Length <= Companions) return;
        List<ItemOneCs>[] outfits = [.. team.Select(static hero => hero.arm_lst)];
        uint books = (uint)team.SelectMany(static hero => hero.skill_lst).Average(static skill => skill.level);
        foreach (HeroOneCS hero in heroes) Grow(hero, books);

        int fights = 0;
        uint harder = 0;
        for (uint step = FirstStep; step > 0; step /= 2)
            if (Fight(Scouts, harder + step).Count(static fight => fight.IsWin) >= FairShare * Scouts) harder += step;

        var wins = heroes.ToDictionary(static hero => hero, static _ => (With: new List<int>(), Without: new List<int>()));
        foreach ((HeroOneCS[] four, bool isWin) in Fight(Teams, harder))
            foreach (HeroOneCS hero in heroes) (four.Contains(hero) ? wins[hero].With : wins[hero].Without).Add(isWin ? 100 : 0);

        double share = wins.Values.Average(static one => one.With.Average());
        (string Name, double Gain)[] gains = [.. wins.Select(static pair => (NameOf(pair.Key), pair.Value.With.Average() - pair.Value.Without.Average()))
            .OrderByDescending(static one => one.Item2)];
        foreach ((string name, double gain) in gains.Take(Companions))
        {
            if (gain < NotableGain) continue;
            if (!Choices.TryGetValue(name, out List<string>? enemies)) Choices[name] = enemies = [];
            enemies.Add(enemy);
        }
        Console.WriteLine($"{enemy}, level +{harder}, {share:0}%: {string.Join(' ', gains.Select(static one => $"{one.Name}{one.Gain:+0;-0;0}"))}");

        // Fights with random teams against enemies who are so many levels above their own.
        (HeroOneCS[] Four, bool IsWin)[] Fight(int count, uint levels)
        {
            HeroOneCS[][] teams = new HeroOneCS[count][];
            BattleSys[] battles = Trial.FightAll(teams.Select((_, i) => Prepare(teams[i] = Random(), levels)), aims: true);
            return [.. teams.Zip(battles, static (four, battle) => (four, battle.IsWin))];
        }

        HeroOneCS[] Random() => [.. heroes.OrderBy(static _ => Chance.Fraction(0, 1)).Take(Companions)];

        BattlePlan Prepare(HeroOneCS[] four, uint levels)
        {
            foreach (HeroOneCS hero in Account.heroDataCS.heros) hero.is_battle = hero.is_player || four.Contains(hero);
            foreach ((int i, HeroOneCS hero) in four.Index()) hero.arm_lst = outfits[i % outfits.Length];
            PlainPlayer.LineUp(fights++);
            return prepare(levels);
        }
    }

    /// <summary>True when the main story has brought the hero so far.</summary>
    static bool HasJoined(uint hero) => TableResMgr.All<ResTaskData>().Any(task => task.type == TaskType.E_Main
        && task.reward.Exists(reward => reward.id == hero) && Account.IsMainTaskUnLock(task.tab_data.next_task_id));

    /// <summary>Gives a hero the player's level, the stars that the hero's chips pay, and books.</summary>
    static void Grow(HeroOneCS hero, uint books)
    {
        hero.star = PlainPlayer.StarsWithChips(hero);
        Account.ImproveLevel(hero.id, Account.accountCS.level);
        foreach (SkillDataCS skill in hero.skill_lst)
            if (TableResMgr.GetRecordById<ResSkillData>(skill.id)!.data.can_lvup) skill.level = books;
    }

    static string NameOf(HeroOneCS hero) => TableResMgr.GetRecordById<ResHeroData>(hero.id)!.hero_name;
}
