/*
 * Brings the player into a fight and acts on it, or prepares the heroes for one. Fight makes a
 * BattlePlan, lets the map scene begin it and returns only when the battle system is on, so that
 * Energy and Aim can come right after it. Team changes the heroes in the account and doesn't touch
 * a running fight.
 */
using System.Numerics;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Stage;

/// <summary>Steps that start and change fights, without a way over the map.</summary>
static class FightSteps
{
    /// <summary>Stations in the order in which they are filled: front row first, and the middle of each row before its sides.</summary>
    static readonly int[] Stations = [1, 0, 2, 4, 3];
    /// <summary>Stars that heroes need for all their skills, whatever their level.</summary>
    const uint StarsForSkills = 4;

    [Step("fight ID [KIND] [LEVEL] [SEED] [MAP] [NUMBER]",
        "starts a fight with a monster, or a level of a play mode; log.txt has each fight as such a step, with the monster's number on its map")]
    static void Fight(Session game, uint id, BattleType kind = BattleType.E_TaskMonster, uint level = 0, ulong seed = 0, uint map = 0, uint number = 0)
    {
        game.EnsureRunning();
        // Map 0 means the current map. Travel comes before the plan is made, and is left out when
        // the role is there already, as it would load the map again.
        if (map != 0 && map != MapSceneSys.Instance.mapid) MapSteps.Travel(game, map);
        BattlePlan plan = BattlePlan.Make(kind, id, number, level);
        // Seed 0 keeps the seed that the plan brings along.
        if (seed != 0) plan.StartSeed = seed;
        if (!MapSceneSys.Instance.Begin(plan)) throw new StepException($"No fight begins with {id}");
        // An accepted plan isn't a running fight yet, so up to 10 seconds of game time may pass
        // until the battle system is on.
        if (!game.PassUntil(() => CGameRoot.SystemIsOn(SystemEnum.Battle), 10)) throw new StepException("The fight doesn't begin");
    }

    [Step("energy AMOUNT", "gives energy to both sides of the fight")]
    static void Energy(Session game, int amount)
    {
        BattleSys battle = BattleUISys.Instance.Battle ?? throw new StepException("No fight runs");
        game.Do(() =>
        {
            battle.AddEnergy(CampType.E_BLUE, amount);
            battle.AddEnergy(CampType.E_RED, amount);
        });
    }

    [Step("aim X,Y", "taps a fighter")]
    static void Aim(Session game, Vector2 point)
    {
        game.EnsureRunning();
        game.Tap(Target.Pixel(point));
    }

    [Step("team LEVEL ID ID …", "makes a line-up of the main hero and up to four others, all at this level and with four stars")]
    static void Team(Session game, uint level, string heroes)
    {
        game.EnsureRunning();
        CNetSys account = CNetSys.Instance;
        uint[] ids = [CNetSys.MainHero, .. heroes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(uint.Parse)];
        // Everybody leaves the line-up first, or heroes of the earlier one would keep their
        // stations.
        foreach (HeroOneCS hero in account.heroDataCS.heros) account.ChangeHeroStation(hero.id, -1, false);
        // Zip ends with the shorter list, so a sixth hero gets no station. "team 30 7 9" puts the
        // main hero on station 1, hero 7 on 0 and hero 9 on 2.
        foreach ((uint id, int station) in ids.Zip(Stations))
        {
            if (!account.IsContainHero(id)) account.AddHeroOne(id);
            HeroOneCS hero = account.GetHero(id) ?? throw new StepException($"There is no hero {id}");
            // Stars are only ever raised: a hero with six keeps them.
            hero.star = Math.Max(hero.star, StarsForSkills);
            account.ImproveLevel(id, level);
            account.ChangeHeroStation(id, station, true);
        }
    }
}
