/*
 * Shows the result page of a fight without anyone playing it. For a won or lost fight it sets up
 * two teams from the hero table and ticks the battle through in one go; the other outcomes have no
 * battle. Then it makes up a list of items, hands it to `BattleResultSys` and opens the page
 * there.
 */
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Stage;

/// <summary>Steps that show the end of a fight without the fight.</summary>
static class ResultSteps
{
    /// <summary>Seconds of play after which a fight is given up.</summary>
    const float LongestFight = 3600;

    /// <summary>
    /// The outcome chosen decides what the page reports, whoever wins the simulated battle: `Lost`
    /// alone counts as a defeat, and `Surprise` alone turns on `showFx`.
    /// </summary>
    public enum Outcome { Won, Lost, Swept, Surprise }

    [Step("result OUTCOME [ITEMS] [ENEMIES]", "shows the result page of a fight with so many items and enemies; OUTCOME is won, lost, swept or surprise")]
    static void Result(Session game, Outcome how, int things = 6, int foes = 5) => game.Do(() =>
    {
        uint[] ours = [.. TableResMgr.All<ResHeroData>().Where(hero => hero.is_hero).Take(5).Select(hero => hero.data.id)];
        uint[] theirs = [.. TableResMgr.All<ResHeroData>().Where(hero => !hero.is_hero).Take(foes).Select(hero => hero.data.id)];
        Tips.Quietly(() =>
        {
            // Adds only heroes that the player lacks. They stay in the player's data after the
            // step.
            foreach (uint id in ours.Where(id => !CNetSys.Instance.IsContainHero(id))) CNetSys.Instance.AddHeroOne(id, true);
            return true;
        });
        BattleSys? fight = how is Outcome.Swept or Outcome.Surprise
            ? null : BattleSys.Create(new() { mapId = 111001, blue = Team(ours, 40, isEnemy: false), red = Team(theirs, 30, isEnemy: true) });
        fight?.StartFight();
        // Counts fight time in fixed steps, not real time. Without a fight the pattern doesn't
        // match and the loop is skipped.
        for (float time = 0; fight is { batState: not BattleState.E_Over } && time < LongestFight; time += BattleSys.Step) fight.Tick();

        // Takes every seventh material or piece of equipment for variety. The second `i` counts
        // the chosen items from 0, so the amounts run 1, 38, 75 and so on, and wrap to stay within
        // 1 to 240: the eighth is 1 + 259 % 240 = 20.
        IEnumerable<KeyPairVal> won = TableResMgr.All<ResItemData>().Where(item => item.type is ItemType.E_Material or ItemType.E_Equip)
            .Where((_, i) => i % 7 == 0).Take(things).Select((item, i) => new KeyPairVal(item.data.id, (uint)(1 + i * 37 % 240)));
        BattleResultSys.Instance.SetChipsDrops(won, 120_000, 1_352_000, 4, EBattleResultType.ChipBattle);
        BattleResultSys.Instance.OpenSys(how != Outcome.Lost, fight: fight, showFx: how == Outcome.Surprise);
    });

    static CSTeam Team(uint[] ids, uint level, bool isEnemy) => new()
    {
        team_hero = [.. ids.Select((id, station) =>
        {
            // A hero the player owns fights as he is; `level`, three stars and skills of level 1
            // apply only where `GetHero` finds none.
            HeroOneCS hero = CNetSys.Instance.GetHero(id) ?? new()
            {
                id = id,
                level = level,
                star = 3,
                skill_lst = [.. TableResMgr.GetRecordById<ResHeroData>(id)!.skillList.Select(skill => new SkillDataCS { id = skill, level = 1, used = true })],
            };
            return new CSTeamOne { id = id, station = station, hero = hero, start = FighterStart.Of(hero, isEnemy) };
        })],
    };
}
