/*
 * Checks when waiting buffs go off and whom they reach. A test hangs groups made by When on a
 * fighter with Wait, then causes the moment, either by calling the trigger directly or by changing
 * life or ticking the fight, and counts the buffs that result. Later tests do the same with worn
 * pieces, suits and martial arts, whose effects come from the tables.
 */
namespace Qelmarch.Game.Tests.Battle;

public sealed class TriggerTests : IDisposable
{
    /// <summary>A buff that raises attack.</summary>
    const uint Stronger = 10027;

    readonly TestGame game = new TestGame().Load();
    /// <summary>
    /// Has to stand below the game, as initialisers run in order and fighters can only be made from
    /// loaded tables.
    /// </summary>
    readonly BattleSys battle = Fighters.Fight([20001, 20002], [22001, 22002]);

    public void Dispose() => game.Dispose();

    RoleBase Hero => battle.GetTeam(CampType.E_BLUE).roles.Find(role => role.resId == 20001)!;
    RoleBase Enemy => battle.GetTeam(CampType.E_RED).roles.Find(role => role.resId == 22001)!;

    /// <summary>
    /// A group that goes off whenever its moment comes, with a rate of 100 and no further
    /// condition. Tests change single values afterwards to see what holds it back.
    /// </summary>
    static SkillBuffGroup When(EBuffTriggerEnum moment, uint id = Stronger, TargetRule whom = TargetRule.Self, float value = 1) => new()
    {
        id = id,
        buff_trigger = moment,
        target_type = whom,
        target_count = 1,
        buff_type = ValueKind.Amount,
        buff_value = value,
        rate = 100,
        round = 0,
    };

    /// <summary>
    /// The groups need a skill to belong to, and the first one of the fighter serves for that.
    /// </summary>
    void Wait(RoleBase who, params SkillBuffGroup[] groups) => who.trigger.AddConditionSkillBuff(who.skills.mSkillList[0], groups);

    [Fact]
    public void Moments_reach_the_fighters_whom_they_concern()
    {
        (EBuffTriggerEnum Told, RoleBase? Who, EBuffTriggerEnum Waits, bool Fires)[] cases =
        [
            (EBuffTriggerEnum.E_BatBegin, null, EBuffTriggerEnum.E_BatBegin, true),
            (EBuffTriggerEnum.E_BatBegin, null, EBuffTriggerEnum.E_FirstColumn, true),
            (EBuffTriggerEnum.E_BatBegin, null, EBuffTriggerEnum.E_HpUp50, true),
            (EBuffTriggerEnum.E_Die, Enemy, EBuffTriggerEnum.E_TgtDie, true),
            (EBuffTriggerEnum.E_Die, Hero, EBuffTriggerEnum.E_TgtDie, false),
            (EBuffTriggerEnum.E_CampMale, Enemy, EBuffTriggerEnum.E_CampMale, false),
            (EBuffTriggerEnum.E_BeHit, Hero, EBuffTriggerEnum.E_TeamBeHit, false),
            (EBuffTriggerEnum.E_BeHit, battle.GetTeam(CampType.E_BLUE).roles.Find(role => role != Hero), EBuffTriggerEnum.E_TeamBeHit, true),
        ];
        foreach (var one in cases)
        {
            // Removes the waiting group of the case before, or it could go off as well. The buffs
            // it gave stay, so the count is compared with that from just before.
            Hero.trigger.Clean();
            Wait(Hero, When(one.Waits));
            int before = Hero.buffs.Getnum(Stronger);
            Hero.trigger.OnBattleMoment(one.Told, one.Who);
            Assert.Equal(one.Fires ? before + 1 : before, Hero.buffs.Getnum(Stronger));
        }
    }

    [Theory]
    [InlineData(50, 49, EBuffTriggerEnum.E_HpDown50, true)]
    [InlineData(49, 30, EBuffTriggerEnum.E_HpDown50, false)]
    [InlineData(20, 19, EBuffTriggerEnum.E_HpDown20, true)]
    [InlineData(50, 51, EBuffTriggerEnum.E_HpUp50, true)]
    [InlineData(51, 60, EBuffTriggerEnum.E_HpUp50, false)]
    [InlineData(20, 21, EBuffTriggerEnum.E_HpUp20, true)]
    public void Health_has_moments_at_half_and_at_a_fifth(int before, int after, EBuffTriggerEnum moment, bool fires)
    {
        // With 100 as the most, points of life are the same as percent.
        Hero.data.attr.maxHp = 100;
        // Brings life to the starting value before the group is added, so that only the second
        // change can set it off. From 50 to 49 crosses the half, from 49 to 30 it has been crossed
        // already.
        Hero.ChangeHp(before - Hero.data.mHp);
        Wait(Hero, When(moment));
        Hero.ChangeHp(after - before);
        Assert.Equal(fires, Hero.buffs.Checkbuff(Stronger));
    }

    /// <summary>Without that buff, no hero could hurt a boss of the week.</summary>
    [Fact]
    public void Bosses_take_extra_damage_even_when_they_fall_asleep_at_once()
    {
        const uint Large = 20004, Doze = 10001;
        foreach (TabBossData row in TableResMgr.All<TabBossData>())
        {
            BattleSys fight = Fighters.Fight([20001], [TableResMgr.GetRecordById<ResMonsterData>(row.tab_data.id)!.data.model_id]);
            RoleBase boss = fight.GetTeam(CampType.E_RED).roles[0];
            // The boss sleeps before the first tick, so the buff must not depend on the boss
            // getting a turn. It has to be there within round 1.
            boss.buffs.AddBuff(boss, null, Doze, When(EBuffTriggerEnum.E_Triggernone, Doze));
            while (!boss.buffs.Checkbuff(Large) && fight.batState != BattleState.E_Over) fight.Tick();
            Assert.Equal((true, 1), (boss.buffs.Checkbuff(Large), fight.Round));
        }
    }

    [Fact]
    public void Waiting_buffs_respect_cool_downs_single_use_and_chances()
    {
        // One group for each limit: a cool-down of two rounds, a single use, and a chance of 0.
        SkillBuffGroup slow = When(EBuffTriggerEnum.E_HitTgt), once = When(EBuffTriggerEnum.E_HitTgt, 10028), never = When(EBuffTriggerEnum.E_HitTgt, 10029);
        (slow.cd, once.isTriggerOne, never.rate) = (2, true, 0);
        Wait(Hero, slow, once, never);
        List<int> counts = [];
        while (battle.Round < 4)
        {
            // Ticks until the round changes, then causes the moment twice. The first pair counts 1
            // because the cool-down stops the second try. Round 2 is still blocked, round 3 goes
            // off again, and round 4 is blocked, hence 1, 1, 2, 2.
            int round = battle.Round;
            while (battle.Round == round) battle.Tick();
            for (int i = 0; i < 2; i++) Hero.trigger.OnRoleTrigger(EBuffTriggerEnum.E_HitTgt);
            counts.Add(Hero.buffs.Getnum(Stronger));
        }
        Assert.Equal([1, 1, 2, 2], counts);
        // After eight tries the single one has gone off once and the one without a chance not at
        // all.
        Assert.Equal((1, 0), (Hero.buffs.Getnum(10028), Hero.buffs.Getnum(10029)));
    }

    [Fact]
    public void Waiting_buffs_reach_only_targets_in_the_right_state()
    {
        SkillBuffGroup floating = When(EBuffTriggerEnum.E_HitTgt, whom: TargetRule.Enemies);
        SkillBuffGroup poisoned = When(EBuffTriggerEnum.E_CritTgt, whom: TargetRule.Enemies);
        (floating.target_state, poisoned.target_state_buff) = (EBuffTrigger2Enum.E_FloatingState, BuffIds.Poison);
        Wait(Hero, floating, poisoned);
        Hero.trigger.OnRoleTrigger(EBuffTriggerEnum.E_HitTgt);
        Hero.trigger.OnRoleTrigger(EBuffTriggerEnum.E_CritTgt);
        // The enemy neither floats nor is poisoned, so both moments pass without effect.
        Assert.Equal(0, Enemy.buffs.Getnum(Stronger));
        // Now one of the two conditions is met, and the same moment as before reaches the enemy.
        Enemy.state.HurtAttachOne(OneStateEnum.E_Floating);
        Hero.trigger.OnRoleTrigger(EBuffTriggerEnum.E_HitTgt);
        Assert.Equal(1, Enemy.buffs.Getnum(Stronger));
    }

    [Fact]
    public void Chains_of_reactions_come_to_an_end()
    {
        // Each loss of life on one side makes the other side lose 1, which would go back and forth
        // without end if nothing stopped it.
        foreach (RoleBase who in (RoleBase[])[Hero, Enemy]) Wait(who, When(EBuffTriggerEnum.E_HpLost, 10067, TargetRule.Enemies, 1));
        int life = Hero.data.mHp;
        Hero.ChangeHp(-1);
        // The first point and at least one returned blow make 2, and the chain must have stopped
        // before more than 10 are lost.
        Assert.InRange(Hero.data.mHp, life - 10, life - 2);
        // The count of running moments must be back at 0, or later ones would start as if they
        // were still inside a chain.
        Assert.Equal(0, battle.MomentsRunning);

        // A fighter killed by a triggered buff triggers nothing more.
        Hero.trigger.Clean();
        Enemy.trigger.Clean();
        Wait(Enemy, When(EBuffTriggerEnum.E_HpLost, 10067, TargetRule.Enemies, 1e9f), When(EBuffTriggerEnum.E_HpLost, Stronger));
        Wait(Hero, When(EBuffTriggerEnum.E_HpLost, 10067, TargetRule.Enemies, 1e9f));
        // This single point sets off a blow of 1e9 against the other side, which kills its target
        // within the same call.
        Enemy.ChangeHp(-1);
        Assert.True(battle.GetTeam(CampType.E_BLUE).roles.Exists(role => role.IsDeathDone));
    }

    [Fact]
    public void Worn_effects_work_when_the_fight_begins()
    {
        Hero.trigger.LoadEquipEntryBuffs(new() { sealId = 304 });
        Hero.trigger.LoadEquipEntryBuffs(new() { sealId = 201 });
        // The moment is told by hand, after both effects were loaded, because this fight is never
        // started.
        Hero.trigger.OnBattleMoment(EBuffTriggerEnum.E_BatBegin, null);
        Assert.Equal(.08f, Hero.data.attack2hp, .0001f);
        // Life is a whole number, so a difference of 1 from rounding is allowed.
        Assert.Equal((int)(Hero.data.attr.maxHp * 1.1f), Hero.data.maxHP, 1.0);
    }

    [Fact]
    public void Worn_effects_for_the_whole_fight_come_before_its_first_energy_shields_and_prices()
    {
        const uint Shield = 45, ThickerShields = 225, CheaperUltimates = 85, MoreEnergy = 202, MapThatFixesPrices = 3018;
        CSTeam ours = Fighters.Team(20002);
        // One piece of each suit is enough here. The index gives every piece an id of its own,
        // from 900 to 903.
        ours.team_hero[0].hero.arm_lst = [.. new[] { Shield, ThickerShields, CheaperUltimates, MoreEnergy }
            .Select((suit, i) => new ItemOneCs { guid = 900 + i, itemId = TableResMgr.GetRecordById<TabSuitParamData>(suit)!.suitList[0] })];
        BattleSys fight = Fighters.Fight(ours, Fighters.Team(22054), setup: new() { mapEntries = [MapThatFixesPrices] });
        // Without automatic play no ultimate is used by itself, so the energy is still whole when
        // it is read.
        fight.IsAuto = false;
        fight.Advance(1);
        // 20 * 1.15 = 23, so the bonus already counts for the energy given at the start.
        Assert.Equal(20 * 1.15f, fight.GetTeam(CampType.E_BLUE).TotalEnergy);
        RoleBase hero = fight.GetTeam(CampType.E_BLUE).roles[0];
        // A tenth of life, made half as large again: 1000 life would give a shield of 150.
        Assert.Equal(hero.data.maxHP * .1f * 1.5f, hero.data.mWall, 2f);
        // The two reductions are added before they are applied: 40 * .5 = 20. One after the other
        // they would give 40 * .7 * .8 = 22.4.
        Assert.Equal(40 * (1 - .3f - .2f), hero.skills.GetSkillEnergy());
    }

    [Fact]
    public void Suits_and_martial_arts_work_in_a_running_fight()
    {
        game.Account.AddHeroOne(20001, true);
        HeroOneCS hero = game.Account.GetHero(20001)!;
        // The set 守夜 gives energy each round; the martial art raises force for three rounds and costs true qi.
        hero.arm_lst = [.. TableResMgr.GetRecordById<TabSuitParamData>(13)!.suitList.Select((piece, i) => new ItemOneCs { guid = 900 + i, itemId = piece })];
        hero.gong_list = [new() { book_id = 83001, level = 1, isUse = true, unlock_yx = true, open_yx = true }];
        hero.gong_exp = 600;
        CSTeam ours = Fighters.Team(20001);
        // Replaces the hero made by Fighters with that of the account, so that the price is taken
        // from the same object that is read at the end.
        ours.team_hero[0].hero = hero;
        BattleSys fight = Fighters.Prepare(new TrainingFight(22001), ours, Fighters.Team(22001));
        RoleBase fighter = fight.GetTeam(CampType.E_BLUE).roles[0];
        fight.StartFight();
        // Paying takes the result of the fight, so it comes after the start. The qi falls from 600
        // to 100.
        game.Account.PayForFight(fight.Result);
        int most = 0;
        while (fight.Round < 2 && fight.batState != BattleState.E_Over)
        {
            fight.Tick();
            // The largest count is kept, because the buff may be gone again when the loop ends.
            most = Math.Max(most, fighter.buffs.Getnum(10037));
        }
        Assert.Equal((true, true, 100), (most > 0, fighter.buffs.Checkbuff(10031), (int)hero.gong_exp));
    }

    [Fact]
    public void Effects_of_single_pieces_do_something_in_a_fight()
    {
        uint[] friends = [20001, 20016, 20007, 20037, 20022], foes = [20043, 20017, 20036, 20058, 20013];
        // Only suits of a single loose piece, so that wearing this one item is enough for its
        // effect.
        foreach (TabSuitParamData gift in TableResMgr.All<TabSuitParamData>().Where(static suit =>
            suit.suitList is [var piece] && CNetSys.GetItemData(piece)!.sub_type == ItemType.E_Detached))
            Assert.True(Enumerable.Range(0, 20).Any(i => Works(gift, i)), gift.suit_name);

        // Tries one fight with its own seed and wearer. Over 20 fights each of the five friends
        // wears the piece four times, and one success is enough.
        bool Works(TabSuitParamData gift, int fight)
        {
            Chance.Seed((ulong)fight + 1);
            CSTeam ours = Team(friends, 60);
            HeroOneCS hero = ours.team_hero[fight % friends.Length].hero;
            hero.arm_lst = [new() { guid = 900, itemId = gift.suitList[0] }];
            BattleSys battle = Fighters.Fight(ours, Team(foes, 50));
            RoleBase[] all = [.. battle.GetTeam(CampType.E_BLUE).roles, .. battle.GetTeam(CampType.E_RED).roles];
            bool works = false;
            // Looked for at every step and remembered, as the buff may last only briefly. It must
            // come from the wearer and from no skill, or the same buff from a skill would count
            // for the piece.
            Fighters.Finish(battle, () => works = works || all.Any(role => gift.suitParam.Exists(effect =>
                role.buffs.FindBuffById(effect.buff_attr_id) is { skill: null } buff && buff.caster.resId == hero.id)));
            return works;
        }

        static CSTeam Team(uint[] ids, uint level) =>
            new() { team_hero = [.. ids.Select((id, station) => Fighters.One(id, station, level, star: 3, skillLevel: 5))] };
    }
}
