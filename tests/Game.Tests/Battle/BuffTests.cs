/*
 * Checks how buffs begin, act, run out and take back their changes in a real fight. The
 * constructor loads the game and starts a fight of two heroes against one enemy, so each test case
 * gets fresh fighters. Most tests call Lay, which starts a hand-made buff directly on a fighter.
 * Those about stacking, resistance, immunity and reflection go through AddBuff instead. Rounds
 * pass when a test calls BuffManager.BeginRound with the fighters concerned.
 */
using System.Reflection;
using static Qelmarch.Game.HeroAttrEnum;

namespace Qelmarch.Game.Tests.Battle;

public sealed class BuffTests : IDisposable
{
    /// <summary>
    /// Percent values count in hundredths, so 10 means a share of .1. Flat values are added as they
    /// are.
    /// </summary>
    const ValueKind Percent = ValueKind.Percent, Flat = ValueKind.Amount;

    readonly TestGame game = new TestGame().Load();
    RoleBase hero = null!, friend = null!, enemy = null!;

    public BuffTests() => Begin();

    void Begin()
    {
        // The fighters are real ones, and the two heroes are found by resId, so their order in the
        // team doesn't matter.
        BattleSys battle = Fighters.Fight([20001, 20002], [22001]);
        hero = battle.GetTeam(CampType.E_BLUE).roles.Find(role => role.resId == 20001)!;
        friend = battle.GetTeam(CampType.E_BLUE).roles.Find(role => role.resId == 20002)!;
        enemy = battle.GetTeam(CampType.E_RED).roles[0];
        // Half the health is gone from the start, because healing would change nothing on an
        // unhurt hero.
        hero.ChangeHp(-hero.data.maxHP / 2);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A round of 0 makes a buff that doesn't run out by rounds, and -1 one that ends with the
    /// current hit.
    /// </summary>
    static SkillBuffGroup Group(uint id, float value = 10, ValueKind type = Percent, int round = 3) =>
        new() { id = id, buff_value = value, buff_type = type, round = round, rate = 100 };

    /// <summary>Lays a buff that no table has.</summary>
    BuffBase Lay(uint id, SkillBuffGroup? group = null, RoleBase? on = null, RoleBase? by = null, BuffTypeEnum type = BuffTypeEnum.E_Buff)
    {
        // This has to come first, because the caster falls back to the bearer: with on: enemy
        // alone, the buff counts as laid by the enemy, not by the hero.
        on ??= hero;
        var buff = new BuffBase(new(new() { id = id, type = type }), on, by ?? on, null, group ?? Group(id), 1);
        on.buffs.Begin(buff);
        return buff;
    }

    [Theory]
    [InlineData(10027, Flat, 50, 50)]
    [InlineData(10027, Percent, 10, .1)]
    [InlineData(10027, Percent, -10, -.1)]
    [InlineData(10053, Percent, 10, .1)]   // per woman on the side; there is one
    [InlineData(20002, Flat, 7, 7)]
    public void Buffs_raise_attributes_by_an_amount_or_a_share(uint id, ValueKind type, float value, float gain)
    {
        int own = hero.data.attr.attack;
        Lay(id, Group(id, value, type));
        // A gain below 1 is a share of the hero's own attack, cut to a whole number; anything else
        // is the amount itself. The bonus lands in attrEx, and attrBattle is the sum of both.
        Assert.Equal(Math.Abs(gain) < 1 ? (int)(own * gain) : (int)gain, hero.data.attrEx.attack);
        Assert.Equal(own + hero.data.attrEx.attack, hero.data.attrBattle.attack);
    }

    [Theory]
    [InlineData(10, "皮厚", "更轻")]
    [InlineData(-10, "皮薄", "更重")]
    public void Buffs_say_whether_they_help_or_harm(float value, string name, string effect)
    {
        // Uses the table's row, because the rows that Lay makes hold only an id and a type and so
        // have no texts. The sign of the value picks the name and wording.
        BuffBase buff = new(TableResMgr.GetRecordById<ResBuffData>(10062)!, hero, hero, null, Group(10062, value), 1);
        Assert.Equal(name, buff.ShownName);
        Assert.Contains(effect, buff.ShownDescription);
    }

    [Fact]
    public void Buffs_are_listed_until_their_effect_is_used_up()
    {
        Lay(BuffKinds.DodgesNextHit);
        Lay(BuffKinds.ShieldByHealth);
        Lay(BuffKinds.UltimateIsReady);
        Assert.Equal(3, hero.buffs.Shown.Count());
        // From here each line uses up one effect: the forced miss, the ready ultimate and the
        // whole shield. Nothing calls RemoveBuff, so the list has to notice by itself.
        hero.hurt.roleOne.mustmiss = false;
        hero.skills.UseEstoericSkill();
        hero.hurt.ShieldDamage(hero.data.mWall);
        Assert.Empty(hero.buffs.Shown);
    }

    [Fact]
    public void Buffs_take_back_their_changes_when_they_end()
    {
        // Kinds whose changes outlast them; they are excused from the comparison below.
        uint[] forGood = [10022];
        foreach ((uint id, BuffKind kind) in BuffKinds.All)
        {
            Begin();
            // Burns before the snapshot is taken, so whatever the fire does to the hero is already
            // part of it.
            Lay(BuffIds.Burning, on: enemy);
            string before = Fighters.Values(hero);
            // A kind that lists no changes passes this check from the start, and only its undoing
            // is tested. The others must change something in at least one of the four combinations
            // of type and value.
            bool changes = kind.Changes.Length == 0;
            foreach (ValueKind type in (ValueKind[])[Percent, Flat])
                foreach (float value in (float[])[40, -40])
                {
                    // Two buffs of a kind overlap and end in the order they came, so the first
                    // must take back its own part while the second still acts.
                    BuffBase[] laid = [Lay(id, Group(id, value, type)), Lay(id, Group(id, 25, type))];
                    changes |= Fighters.Values(hero) != before;
                    foreach (BuffBase buff in laid) hero.buffs.RemoveBuff(buff);
                    if (!forGood.Contains(id) && Fighters.Values(hero) != before) Assert.Fail($"{id} leaves something behind:\n{Fighters.Values(hero)}");
                }
            Assert.True(changes, $"{id} changes nothing.");
        }
    }

    [Fact]
    public void Modifiers_return_to_their_value_in_whatever_order_buffs_end()
    {
        // The sum of .5 and -.8 is negative and reads as 0. If the limited value were stored,
        // ending the first buff would leave 0 and ending the second .8. Only the unlimited sum
        // comes back to 0.
        BuffBase more = Lay(10064, Group(10064, 50)), less = Lay(10064, Group(10064, -80));
        Assert.Equal(0, (float)hero.data.atkDamageEx);
        hero.buffs.RemoveBuff(more);
        Assert.Equal(0, (float)hero.data.atkDamageEx);
        hero.buffs.RemoveBuff(less);
        Assert.Equal(0, (float)hero.data.atkDamageEx);
        // A value of -200 would take the factor below zero, but it stops at .1.
        Lay(20004, Group(20004, -200));
        Assert.Equal(.1f, (float)hero.data.DamageResist);
    }

    [Fact]
    public void Buffs_last_as_many_rounds_as_they_say()
    {
        foreach ((int round, int lives) in ((int, int)[])[(1, 1), (3, 3), (0, 30)])
        {
            BuffBase buff = Lay(10027, Group(10027, round: round));
            int lived = 0;
            // Counts the rounds begun until the buff ends. The loop gives up at 30, so the 30
            // expected for round 0 means that the buff was still active.
            for (; buff.IsActive && lived < 30; lived++) BuffManager.BeginRound([hero]);
            Assert.Equal(lives, lived);
        }
        Lay(20016, Group(20016, 2, Flat), on: enemy);   // fires that the enemy lays burn two rounds longer
        BuffBase fire = Lay(BuffIds.Burning, Group(BuffIds.Burning, 1, Flat, round: 2), by: enemy);
        // Two rounds of its own and two more make four: the fire still burns after three and is
        // out at the fourth.
        for (int i = 0; i < 3; i++) BuffManager.BeginRound([hero]);
        Assert.True(fire.IsActive);
        BuffManager.BeginRound([hero]);
        Assert.False(fire.IsActive);

        // With is_one the 9 rounds don't count: the buff outlives one start of a round and ends at
        // the next.
        BuffBase once = Lay(10027, new() { id = 10027, round = 9, is_one = true });
        BuffManager.BeginRound([hero]);
        Assert.True(once.IsActive);
        BuffManager.BeginRound([hero]);
        Assert.False(once.IsActive);

        BuffBase blow = Lay(10027, Group(10027, round: -1));
        hero.battle.EndHit();
        Assert.False(blow.IsActive);
    }

    [Fact]
    public void Buffs_caused_by_damage_over_time_last_as_long_on_everybody()
    {
        friend.trigger.AddConditionSkillBuff(friend.skills.mSkillList[0],
            [new() { id = 10027, buff_trigger = EBuffTriggerEnum.E_HpLost, target_type = TargetRule.Friends, rate = 100, round = 1 }]);
        Lay(BuffIds.Poison, Group(BuffIds.Poison, 1, Flat), friend);
        // Poison hurts when it is laid and again when a round begins, so the trigger can fire
        // twice. One-round buffs from the first time run out here, while those from the second
        // must stay on both fighters, whichever is handled first.
        BuffManager.BeginRound([hero, friend]);
        Assert.Equal((1, 1), (hero.buffs.Getnum(10027), friend.buffs.Getnum(10027)));
    }

    [Fact]
    public void Extra_attacks_wait_for_sleepers_to_wake()
    {
        hero.hurt.stateNeg.noattack = 1;
        Lay(10047);
        // Lifting the block must itself release the waiting attack, as no tick or round runs
        // before the check.
        hero.hurt.stateNeg.noattack = 0;
        Assert.Equal(1, hero.skills.GetNormalSkill()!.castCount);
    }

    [Fact]
    public void Burning_deals_damage_each_round_and_other_buffs_count_it()
    {
        BuffBase counting = Lay(20019, Group(20019, 3, Flat));
        int life = enemy.data.mHp;
        // A fire hurts once when laid and again in each round it lives to see. Two fires of 5 cost
        // 10 at once and 20 after a round. Then the two-round fire goes out, and the other brings
        // the total to 25. Each burning fire is worth 3 crit to the hero.
        BuffBase fire = Lay(BuffIds.Burning, Group(BuffIds.Burning, 5, Flat, round: 2), enemy, hero);
        Lay(BuffIds.Burning, Group(BuffIds.Burning, 5, Flat, round: 9), enemy, hero);
        Assert.Equal((life - 10, 6), (enemy.data.mHp, hero.data.attrEx.critRateEx));
        BuffManager.BeginRound([enemy]);
        Assert.Equal(life - 20, enemy.data.mHp);
        BuffManager.BeginRound([enemy]);
        Assert.Equal((life - 25, 3, false), (enemy.data.mHp, hero.data.attrEx.critRateEx, fire.IsActive));
        Assert.Equal(25, hero.battle.Record(hero).stateDamage);

        // A fighter whom burning kills loses all buffs at once.
        Lay(BuffIds.Burning, Group(BuffIds.Burning, 1e9f, Flat), enemy, hero);
        Assert.True(enemy.IsDeathDone);
        Assert.Equal((0, 0), (enemy.buffs.Getnum(BuffIds.Burning), hero.data.attrEx.critRateEx));
        // The count already fell to 0 when the fires ended, so removing the counting buff must not
        // subtract it again.
        hero.buffs.RemoveBuff(counting);
        Assert.Equal(0, hero.data.attrEx.critRateEx);
    }

    [Theory]
    [InlineData(10072, BuffIds.Poison, 0)]
    [InlineData(10073, BuffIds.Burning, 3)]
    public void Explosions_raise_the_next_damage_and_end_poison_but_not_fire(uint explosion, uint what, int left)
    {
        for (int i = 0; i < 3; i++) Lay(what, Group(what, 1, Flat), enemy, hero);
        Lay(explosion, on: enemy, by: hero);
        Assert.Equal(left, enemy.buffs.Getnum(what));
        // Three doses at 10 percent each make .3, whether or not the explosion used them up.
        Assert.Equal(.3f, enemy.hurt.roleOne.damEx, .001f);
    }

    [Fact]
    public void Skills_lay_a_limited_number_of_buffs_in_a_round()
    {
        // The third buff of a round is refused. With no round given the buffs last, so the next
        // round's two join the earlier two and make 4: the limit holds per round, not in total.
        SkillBuffGroup group = new() { id = 10027, buff_value = 1, overlay = 2, rate = 100 };
        void Thrice() { for (int i = 0; i < 3; i++) hero.buffs.AddBuff(hero, null, 10027, group, 0); }
        Thrice();
        Assert.Equal(2, hero.buffs.Getnum(10027));
        BuffManager.BeginRound([hero]);
        Thrice();
        Assert.Equal(4, hero.buffs.Getnum(10027));
    }

    [Fact]
    public void Debuffs_are_reflected_or_have_no_effect_on_the_immune()
    {
        // A rate of 1 resists every debuff, until nocontrol switches resistance off below.
        hero.data.attrEx.controlRateEx = 1;
        Strike();
        Assert.False(hero.buffs.Checkbuff(10001));
        enemy.hurt.stateNeg.nocontrol = hero.hurt.stateNeg.nocontrol = 1;   // above 0, targets can't resist
        Strike();
        Assert.Equal((true, 1), (hero.buffs.Checkbuff(10001), hero.hurt.stateNeg.noattack));
        hero.buffs.RemoveTypeBuff(BuffTypeEnum.E_ControlBuff);
        Assert.Equal(0, hero.hurt.stateNeg.noattack);

        hero.buffs.AddBuff(hero, null, 10017, Group(10017), 0);
        Strike();
        Assert.False(hero.buffs.Checkbuff(10001));

        // The immunity from 10017 still holds here, so reflection has to win over it for the enemy
        // to get the debuff.
        hero.hurt.stateNeg.bouncecontrol = 1;
        Strike();
        Assert.Equal((false, true), (hero.buffs.Checkbuff(10001), enemy.buffs.Checkbuff(10001)));

        void Strike() => hero.buffs.AddBuff(enemy, null, 10001, Group(10001), 0);
    }

    [Theory]
    [InlineData(10001, 1, 0, true)]   // takes control away
    [InlineData(10001, 0, 1, false)]
    [InlineData(10044, 1, 0, false)]
    [InlineData(10044, 0, 1, true)]
    public void Immunity_stops_debuffs_of_its_kind(uint debuff, int toOthers, int toControl, bool works)
    {
        // Rules out resistance by luck, so that immunity alone decides each case.
        enemy.hurt.stateNeg.nocontrol = 1;
        (hero.hurt.stateNeg.immuneneg, hero.hurt.stateNeg.immunecontrol) = (toOthers, toControl);
        hero.buffs.AddBuff(enemy, null, debuff, Group(debuff), 0);
        Assert.Equal(works, hero.buffs.Checkbuff(debuff));
    }

    [Fact]
    public void Buffs_change_the_price_of_ultimates()
    {
        uint price = hero.skills.GetEsoSkill()!.row.data.need_energy;
        Lay(BuffIds.UltimatePrice, Group(BuffIds.UltimatePrice, -50));
        Assert.Equal(price / 2, hero.skills.GetSkillEnergy());
    }

    [Fact]
    public void Debuffs_stay_debuffs_when_another_buff_is_laid_in_their_place()
    {
        enemy.hurt.stateNeg.nocontrol = 1;
        hero.buffs.AddBuff(enemy, null, 30035, Group(30035, -20));
        // The order matters: speed is read while the debuff lasts, and removal as a buff must fail
        // before removal as a debuff succeeds.
        Assert.True(hero.data.attrEx.speed < 0 && !hero.buffs.RemoveTypeBuff(BuffTypeEnum.E_Buff) && hero.buffs.RemoveTypeBuff(BuffTypeEnum.E_Debuff));
    }

    [Fact]
    public void Ultimates_stay_ready_when_a_shorter_cool_down_ends()
    {
        SkillInstance skill = hero.skills.GetEsoSkill()!;
        // From 3 the buff shows 2, and its end restores 3. From 1 it makes the skill ready, and
        // its end must not bring the last round back.
        foreach ((int left, int shorter, int after) in ((int, int, int)[])[(3, 2, 3), (1, 0, 0), (0, 0, 0)])
        {
            skill.SetCD(left);
            BuffBase buff = Lay(20013, Group(20013, -1, Flat));
            Assert.Equal(shorter, skill.cd);
            hero.buffs.RemoveBuff(buff);
            Assert.Equal(after, skill.cd);
        }
    }

    [Fact]
    public void Taunts_and_revivals_end_with_their_caster()
    {
        enemy.hurt.stateNeg.nocontrol = 1;
        hero.buffs.AddBuff(enemy, null, BuffIds.Taunt, Group(BuffIds.Taunt), 0);
        Assert.Equal(enemy, hero.target.forcedTarget);
        Lay(BuffIds.Revival, Group(BuffIds.Revival, 20), hero, friend);
        // Takes exactly the health that is left. The revival holds the death open, so the hero is
        // dead but the death isn't done.
        hero.ChangeHp(-hero.data.mHp);
        Assert.True(hero is { IsDead: true, IsDeathDone: false });
        friend.ChangeHp(-friend.data.mHp);
        enemy.ChangeHp(-enemy.data.mHp);
        Assert.Null(hero.target.forcedTarget);
        Assert.True(hero.hurt.IsDieToRevive);
    }
}
