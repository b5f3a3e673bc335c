/*
 * Runs automatic fights between randomly drawn teams without a scene and compares the time they
 * take with the game time they cover. Begin draws both teams through Nine and One and starts the
 * fight, and SecondsOf ticks it to its end. FightBench also calls Begin, but with a scene.
 */
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Bench;

/// <summary>Measures fights without a screen.</summary>
static class BattleBench
{
    const int Fights = 20;
    /// <summary>How many times faster than on the screen they must run.</summary>
    const double Faster = 1000;

    [Bench]
    static IEnumerable<Measure> Rules()
    {
        NewGame.Begin();
        double shown = 0;
        double milliseconds = Timing.Of(10, () =>
        {
            // The action is repeated, so the sum must restart, or it would grow with the repeats
            // while the time is that of one.
            shown = 0;
            for (ulong seed = 1; seed <= Fights; seed++) shown += SecondsOf(seed);
        })[0];
        // Fights that cover 2000 seconds and take 2000 ms give 2 / (2000 / 1000) = 1; slower ones
        // give more.
        yield return new("nine against nine by the rules, to 1/1000 of its length", milliseconds / 1000 / (shown / Faster), Unit.Times, 1);
        World.Reset();
    }

    internal static BattleSys Begin(ulong seed, IBattleScene? scene = null)
    {
        // Must come before the teams are drawn, because Nine picks with Chance.
        Chance.Seed(seed);
        BattleSys battle = BattleSys.Create(new() { seed = seed, blue = Nine(hero => hero.is_hero), red = Nine(hero => !hero.is_hero) }, scene)!;
        battle.IsAuto = true;
        battle.StartFight();
        return battle;
    }

    static double SecondsOf(ulong seed)
    {
        BattleSys battle = Begin(seed);
        while (battle.batState != BattleState.E_Over) battle.Tick();
        return battle.Now;
    }

    static CSTeam Nine(Func<ResHeroData, bool> who)
    {
        ResHeroData[] all = [.. TableResMgr.All<ResHeroData>().Where(hero => hero.skillList.Count > 0 && who(hero))];
        // Each station draws from the whole array, so a team may hold the same hero twice.
        return new() { team_hero = [.. Enumerable.Range(0, BattleField.Stations).Select(station => One(Chance.Of(all), station))] };
    }

    static CSTeamOne One(ResHeroData row, int station)
    {
        HeroOneCS hero = new()
        {
            id = row.data.id,
            level = 50,
            star = 3,
            skill_lst = [.. row.skillList.Select(skill => new SkillDataCS { id = skill, level = 1, used = true })],
        };
        return new() { id = hero.id, station = station, hero = hero, start = FighterStart.Of(hero, isEnemy: !row.is_hero) };
    }
}
