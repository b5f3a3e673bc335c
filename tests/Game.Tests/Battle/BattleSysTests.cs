/*
 * Plays fights without any page and checks their rules: limits in a round, energy, who may take
 * part, the order of turns and equal courses for equal seeds. Fighters builds the sides and the
 * fight. Its Finish plays to the end and calls back on the way, which lets a test interfere or
 * note what it sees. Warnings in the log are collected, since several tests demand that a fight
 * ends without any or with an exact number.
 */
namespace Qelmarch.Game.Tests.Battle;

public sealed class BattleSysTests : IDisposable
{
    const uint Man = 20002, Woman = 20001, Dummy = 22054, Monk = 20053;

    /// <summary>
    /// Field initializers run before the constructor's body, so the game is loaded before Hear
    /// listens and warnings from loading don't count.
    /// </summary>
    readonly TestGame game = new TestGame().Load();
    readonly List<string> warnings = [];

    public BattleSysTests() => Log.Written += Hear;

    public void Dispose()
    {
        // Log is static and would otherwise keep this test alive and go on filling its list during
        // other tests.
        Log.Written -= Hear;
        game.Dispose();
    }

    void Hear(LogLevel level, string text)
    {
        if (level >= LogLevel.Warning) warnings.Add(text);
    }

    /// <summary>A fight of two dummies, who never attack.</summary>
    static BattleSys Peace() => Fighters.Fight(Fighters.Team(Dummy), Fighters.Team(Dummy));

    [Fact]
    public void Ultimates_without_automatic_play_wait_for_the_player_or_are_granted_by_another()
    {
        BattleSys battle = Fighters.Fight([Woman], [Dummy]);
        battle.IsAuto = false;
        RoleBase she = battle.GetTeam(CampType.E_BLUE).roles[0];
        SkillInstance ultimate = she.skills.GetEsoSkill()!;
        ultimate.castExRate = 1.01f;
        // At 20 energy a round a side that spends nothing has 100 in round 5, so by then the
        // ultimate waits for the player and not for energy.
        while (battle.Round < 5 || battle.RoundType == ERoundType.E_Passive)
        {
            battle.Tick();
            Assert.False(ultimate.IsEsoReady || ultimate.SkillUsing);
        }
        // The request is accepted at once but carried out in a later tick, so the fight goes on
        // until the skill is in use.
        Assert.True(battle.UseUltimate(she));
        while (!ultimate.SkillUsing) battle.Tick();
        Assert.True(ultimate.IsEsoReady);
    }

    [Fact]
    public void Extra_attacks_in_a_round_are_limited()
    {
        BattleSys battle = Peace();
        SkillInstance blow = battle.GetTeam(CampType.E_BLUE).roles[0].skills.GetNormalSkill()!;
        // The callback gives the normal attack another cast again and again. Without a limit the
        // round would not end; with it the fight runs out of rounds and nothing is logged.
        Fighters.Finish(battle, () => blow.castCount = 1);
        Assert.Equal((BattleEnd.OutOfRounds, 0), (battle.Outcome, warnings.Count));
    }

    [Fact]
    public void Free_ultimates_in_a_round_are_limited()
    {
        BattleSys battle = Fighters.Fight([Woman], [Dummy]);
        RoleSkill skills = battle.GetTeam(CampType.E_BLUE).roles[0].skills;
        battle.GetTeam(CampType.E_BLUE).roles[0].data.EsoEnergyRate.Add(null!, -1);
        battle.GetTeam(CampType.E_RED).roles[0].data.DamFixMax.Add(null!, 1);
        // Clearing the cooldown at each call lets the ultimate come again at once, so the limit in
        // a round is what must stop it.
        Fighters.Finish(battle, skills.ClearEsoSkillCD);
        Assert.Equal((BattleEnd.OutOfRounds, 0), (battle.Outcome, warnings.Count));
    }

    [Fact]
    public void Energy_grows_with_each_round_and_the_fight_is_lost_after_twenty()
    {
        BattleSys battle = Peace();
        List<(int Round, int Energy)> seen = [];
        Fighters.Finish(battle, () =>
        {
            (int, int) now = (battle.Round, battle.GetTeam(CampType.E_RED).TotalEnergy);
            // Notes a pair when it differs from the last one. Energy that changed in the middle of
            // a round would add a second pair for that round and break the comparison below.
            if (battle.Round > 0 && (seen.Count == 0 || seen[^1] != now)) seen.Add(now);
        });
        // One pair for each round: 20, 40, 60, 80, 100, and 100 from then on, because energy is
        // capped.
        Assert.Equal(Enumerable.Range(1, BattleSys.LastRound).Select(round => (round, Math.Min(20 * round, 100))), seen);
        Assert.Equal((BattleEnd.OutOfRounds, false, false), (battle.Outcome, battle.IsWin, battle.quitFlag));
        Assert.Empty(warnings);
    }

    [Fact]
    public void Sides_spend_earned_energy_before_that_of_the_round()
    {
        var team = new BattleTeam(CampType.E_BLUE);
        team.GrantRoundEnergy(40);
        team.AddEnergy(30);
        team.SpendEnergy(50);
        // 40 + 30 - 50 = 20. The 30 earned go first and then 20 of the round's 40, so what is left
        // belongs to the round.
        Assert.Equal(20, team.TotalEnergy);
        (team.energyRate, team.nextRoundEnergyScale) = (.5f, .5f);
        team.GrantRoundEnergy(40);
        // The new round's energy replaces the 20 that were left: 40 * 1.5 * .5 = 30. Had the
        // round's energy been spent first, 20 earned would remain and the total would be 50.
        Assert.Equal(30, team.TotalEnergy);
        team.AddEnergy(20);
        // The rate of .5 adds half to earned energy as well: 30 + 20 * 1.5 = 60.
        Assert.Equal(60, team.TotalEnergy);
        team.AddEnergy(100);
        team.GrantRoundEnergy(100);
        Assert.Equal(100, team.TotalEnergy);
        team.SpendEnergy(1000);
        Assert.Equal(0, team.TotalEnergy);
    }

    [Fact]
    public void Enemies_have_the_stations_stars_and_skills_of_their_row()
    {
        var monster = new ResMonsterData(new()
        {
            battle_list =
            [
                new() { id = Man, pos = 4 }, new() { id = Woman, pos = 4, star = 7 }, new() { id = CNetSys.MainHero, pos = 1 },
                new() { id = Monk, pos = 2 }, new() { id = Monk, pos = 3, star = 3 }, new(), new() { id = Dummy },
            ],
        });
        BattleUISys.Instance.StartBattle(BattleType.E_FireRoad, 1, monster, task: 0, level: 30);
        List<CSTeamOne> enemies = BattleUISys.Instance.enemyTeam.team_hero;
        // Five of the seven entries take part; the empty one and Dummy at the end don't. A missing
        // star becomes 3, while a given one such as 7 is kept.
        Assert.Equal([(Man, 3u), (Woman, 7), (CNetSys.MainHero, 3), (Monk, 3), (Monk, 3)], enemies.Select(static one => (one.id, one.hero.star)));
        // Man and Woman both ask for place 4. The first keeps it and the other is moved, so five
        // different places remain.
        Assert.Equal((4, 5), (enemies[0].station, enemies.DistinctBy(static one => one.station).Count()));
        // Heroes whose stars come from the list lack the skills of higher stars.
        Assert.Equal([true, false], enemies[3..5].Select(static one => one.hero.skill_lst.TrueForAll(static skill => skill.used)));
        // The main hero's skills must equal one row of the random table as a whole and in its
        // order, not a mixture of rows.
        uint[] learned = [.. enemies[2].hero.skill_lst.Select(static skill => skill.id)];
        Assert.Contains(TableResMgr.All<ResPlayerRandomSkillData>(), row => row.skill_list.SequenceEqual(learned));
    }

    [Fact]
    public void Invalid_fighters_are_left_out_and_an_empty_side_prevents_the_fight()
    {
        CSTeam ours = Fighters.Team(Man, Woman);
        ours.team_hero.AddRange([Fighters.One(Man, 1), Fighters.One(Woman, 9), new() { id = 5, station = 3 }]);
        ours.team_hero[0].hero.skill_lst.Add(new() { id = 7, used = true });
        BattleSys battle = Fighters.Fight(ours, Fighters.Team(Dummy));
        Assert.Equal([Man, Woman], battle.GetTeam(CampType.E_BLUE).roles.Select(role => role.resId).Order().Reverse());
        // One warning for each of the three added fighters and one for the unknown skill 7. That
        // skill is dropped without costing Man his place.
        Assert.Equal(4, warnings.Count);
        // The second side is empty, so no fight is created and the result is null.
        Assert.Null(Fighters.Create(ours, new()));
    }

    [Fact]
    public void Fleeing_loses_the_fight_once()
    {
        BattleSys battle = Peace();
        battle.Advance(5);
        battle.ForceDefeat();
        battle.Advance(.5f);
        Assert.Equal(BattleState.E_Result, battle.batState);
        Fighters.Finish(battle);
        // The flag tells a flight from a fight that was lost by running out of rounds, where it
        // stays false.
        Assert.Equal((false, true), (battle.IsWin, battle.quitFlag));
    }

    [Fact]
    public void Fights_with_the_same_seed_are_equal()
    {
        Assert.Equal(Course(seed: 5), Course(seed: 5));
        // Without this the test would also pass if the seed had no effect at all.
        Assert.NotEqual(Course(seed: 5), Course(seed: 6));

        static string Course(ulong seed)
        {
            uint[] people = [Man, Woman, Monk];
            BattleSys battle = Fighters.Create(Fighters.Team(people), Fighters.Team(people), setup: new() { seed = seed })!;
            battle.StartFight();
            Fighters.Finish(battle);
            return Fighters.Course(battle);
        }
    }

    [Fact]
    public void Fights_on_several_threads_go_as_they_do_one_after_the_other()
    {
        ulong[] seeds = [.. Enumerable.Range(1, 16).Select(static i => (ulong)i)];
        string[] alone = Array.ConvertAll(seeds, static seed =>
        {
            BattleSys battle = Fighters.Random(seed);
            Fighters.Finish(battle);
            return Fighters.Course(battle);
        });
        // The fights are created one after the other and just played in parallel. Any state they
        // shared while playing, such as one source of random numbers, would make a course differ
        // from the one played alone.
        BattleSys[] together = Array.ConvertAll(seeds, static seed => Fighters.Random(seed));
        Parallel.ForEach(together, new() { MaxDegreeOfParallelism = seeds.Length }, static battle => Fighters.Finish(battle));
        Assert.Equal(alone, together.Select(Fighters.Course));
    }

    [Fact]
    public void Turns_go_by_speed_then_side_then_station()
    {
        BattleSys battle = Fighters.Fight(Fighters.Team(Man, Man), Fighters.Team(Man, Woman));
        RoleBase[] all = [.. battle.GetTeam(CampType.E_BLUE).roles, .. battle.GetTeam(CampType.E_RED).roles];
        foreach (RoleBase role in all) role.data.attr.speed = 50;
        all.Single(role => role.resId == Woman).data.attr.speed = 60;
        // The speeds were changed after the fight had begun, so the order has to be sorted again.
        battle.SortTurnOrder();
        List<string> order = [];
        Fighters.Finish(battle, () =>
        {
            if (battle.Round == 1 && battle.RoundType == ERoundType.E_Normal)
            {
                IEnumerable<RoleBase> striking = all.Where(static role => role.attack.skill?.skillType == SkillTypeEnum.E_Normal);
                // Somebody strikes for several ticks; Except leaves him in the list once, where he
                // first appeared.
                order.AddRange(striking.Select(static role => $"{role.camp}{role.station}").Except(order));
            }
            if (battle.Round == 2) battle.ForceDefeat();
        });
        // Woman on red place 1 is first with speed 60. The others all have 50, so blue goes before
        // red, and within blue place 0 before 1.
        Assert.Equal(["E_RED1", "E_BLUE0", "E_BLUE1", "E_RED0"], order);
    }
}
