/*
 * Checks what blows do: damage, shields, immunity, life steal, deaths, revivals and chases. Each
 * test begins with one hero against three equal enemies at stations 0 to 2, in a battle that is
 * already started. Blow makes a skill row, and Cast lets a fighter aim and attack with it and
 * moves time on until it has landed. The tests then read Lost and the states of the fighters. Some
 * tests skip Cast and call the hurt methods directly, where damage takes effect at once.
 */
namespace Qelmarch.Game.Tests.Battle;

public sealed class HitTests : IDisposable
{
    const uint Man = 20002, Dummy = 22054;

    /// <summary>
    /// Field initializers run from top to bottom, so this has to stay above battle, whose teams
    /// need the loaded tables.
    /// </summary>
    readonly TestGame game = new TestGame().Load();
    readonly BattleSys battle = Fighters.Fight(Fighters.Team(Man), Fighters.Team(Dummy, Dummy, Dummy));

    public HitTests()
    {
        foreach (RoleBase enemy in battle.GetTeam(CampType.E_RED).roles) enemy.data.attrEx.critResist = 1;   // no critical hits
    }

    public void Dispose() => game.Dispose();

    RoleBase Hero => battle.GetTeam(CampType.E_BLUE).roles[0];
    /// <summary>
    /// Looks by station, so that tests don't depend on the order of the list.
    /// </summary>
    RoleBase Enemy(int station) => battle.GetTeam(CampType.E_RED).roles.Find(role => role.station == station)!;

    /// <summary>Lets a fighter use a skill that no table has, and waits for its end.</summary>
    SkillInstance Cast(ResSkillInfo row, RoleBase? by = null, float seconds = 1.2f)
    {
        // Time passes before each cast, not just the first. With the default, one call takes 2.2
        // seconds of battle.
        battle.Advance(1);   // past the start of the fight
        row.id = 1;
        // A fresh row has a count of 0; at least one hit is needed for the blow to do anything.
        row.hurt_count = Math.Max(row.hurt_count, 1);
        var skill = new SkillInstance(by ?? Hero, 1, new(row), 1);
        // Fills the skill's targets, which the attack then works with, and fails the test at once
        // if there are none.
        Assert.True(skill.role.target.GetSkillTarget(skill));
        // Only begins the attack. The damage comes while time advances, so seconds must reach past
        // the hit time.
        skill.role.attack.OnAttack(skill);
        battle.Advance(seconds);
        return skill;
    }

    /// <summary>
    /// Makes a new row each time, since Cast writes into it. The changes in more come last and so
    /// override the defaults.
    /// </summary>
    static ResSkillInfo Blow(Action<ResSkillInfo>? more = null)
    {
        var row = new ResSkillInfo
        {
            type = SkillTypeEnum.E_Normal,
            effect = EffectEnum.E_Hurt,
            feature = FeatureEnum.E_Power,
            tgt_type = TargetRule.EnemiesAhead,
            animation = "attack1",
            hit_time = .5f,
            skill_pos = CastPlace.FirstTarget,
            is_must_aim = true
        };
        more?.Invoke(row);
        return row;
    }

    /// <summary>
    /// What is missing from the full health. Passing the same number to ChangeHp fills a fighter up
    /// again.
    /// </summary>
    int Lost(RoleBase role) => role.data.subHp;

    [Fact]
    public void Hits_land_at_their_share_of_the_movement()
    {
        // After .3 seconds nothing has landed yet; .2 seconds later the blow has, in line with the
        // hit time of .5.
        Cast(Blow(), seconds: .3f);
        Assert.Equal(0, Lost(Enemy(0)));
        battle.Advance(.2f);
        Assert.True(Lost(Enemy(0)) > 0);
        // The blow is struck at the target, so the hero is away from its place now. Once the
        // attack is over it must stand exactly there again.
        Assert.True(Hero.Position.X > -1);
        while (Hero.attack.IsAttack) battle.Tick();
        Assert.Equal(Hero.StandPosition, Hero.Position);
    }

    [Fact]
    public void Shields_take_damage_first()
    {
        RoleBase enemy = Enemy(0);
        enemy.AddWall(30);
        // The shield of 30 takes all 20, keeps 10 and leaves health alone. maxWall still tells its
        // first size.
        Assert.Equal(20, enemy.hurt.HurtDamage(20, null));
        Assert.Equal((10, 30, 0), (enemy.data.mWall, enemy.data.maxWall, Lost(enemy)));
        // The remaining 10 go first, then 90 from health. The result counts both parts, and a
        // used-up shield also resets maxWall.
        Assert.Equal(100, enemy.hurt.HurtDamage(100, null));
        Assert.Equal((0, 0, 90), (enemy.data.mWall, enemy.data.maxWall, Lost(enemy)));
        // Limits a hit to one point, so 5000 damage raises the loss only from 90 to 91.
        enemy.data.DamFixMax.Add(null!, 1);
        enemy.hurt.HurtDamage(5000, null);
        Assert.Equal(91, Lost(enemy));
        // Damage from buffs passes that limit: all 9 points count and make 100.
        enemy.hurt.HurtDamageDeBuff(9);
        Assert.Equal(100, Lost(enemy));
        // The expected value is read before the call runs. The result is the health that was left,
        // not the huge number passed in.
        Assert.Equal(enemy.data.mHp, enemy.hurt.HurtDamageDeBuff(float.MaxValue));
        Assert.True(enemy.IsDeathDone);
    }

    [Fact]
    public void Skills_deal_shares_of_health_and_fell_the_weak()
    {
        RoleBase enemy = Enemy(0);
        Cast(Blow(row => row.kill_value = 50));
        Assert.Equal(enemy.data.maxHP / 2, Lost(enemy), 1.0);
        // The enemy still has half its health, too much to be felled at 10 %.
        Cast(Blow(row => row.slay_value = 10));
        Assert.False(enemy.IsDead);
        // At this size a float holds only multiples of 8, so the number becomes 70,000,000. A blow
        // worked out in floats would leave one point, and the target would survive.
        enemy.data.attr.maxHp = 70_000_001;   // a float can't hold it
        enemy.ChangeHp(enemy.data.subHp);
        Cast(Blow(row => row.slay_value = 100));
        Assert.True(enemy.IsDead);
    }

    [Theory]
    [InlineData("")]
    [InlineData("10004")]   // poison, which deals its first damage before that of the hit
    public void Attackers_defeat_targets_by_their_hit_or_its_buffs(string buffs)
    {
        const uint Stronger = 10027;
        // The hero gains this buff for a kill, so its count shows whether the defeat was credited
        // to him.
        SkillBuffGroup reward = new() { id = Stronger, buff_trigger = EBuffTriggerEnum.E_KillTgt, target_type = TargetRule.Self, rate = 100, round = 0 };
        Hero.trigger.AddConditionSkillBuff(Hero.skills.mSkillList[0], [reward]);
        // Leaves exactly one point, so whichever damage comes first is deadly.
        Enemy(0).ChangeHp(1 - Enemy(0).data.mHp);
        Cast(Blow(row => row.buffLst = [new() { ids = buffs, values = "100" }]));
        // The count of 1 also shows that a defeat is rewarded once, even if poison and hit could
        // both claim it.
        Assert.Equal((true, 1), (Enemy(0).IsDead, Hero.buffs.Getnum(Stronger)));
    }

    [Fact]
    public void Normal_attacks_hit_further_targets_with_less_damage()
    {
        // One further target: station 0 is hit hardest, station 1 less and station 2 not at all.
        Hero.data.NormalAtkCountEx.Add(null!, 1);
        // Bleeding on both victims proves that the hurt trigger fires for the further target too.
        SkillBuffGroup salt = new() { id = BuffIds.Bleeding, buff_trigger = EBuffTriggerEnum.E_HurtTgt, target_type = TargetRule.Victim, rate = 100 };
        Hero.trigger.AddConditionSkillBuff(Hero.skills.mSkillList[0], [salt]);
        Cast(Blow(row => row.select_tgt = true));
        Assert.True(Lost(Enemy(0)) > Lost(Enemy(1)) && Lost(Enemy(1)) > 0);
        Assert.Equal((0, true, true), (Lost(Enemy(2)), Enemy(0).IsBleeding, Enemy(1).IsBleeding));
        battle.SelectTarget(Enemy(2));
        Cast(Blow(row => row.select_tgt = true));
        Assert.True(Lost(Enemy(2)) > 0);
    }

    [Fact]
    public void Confused_attackers_never_hit_themselves()
    {
        (Hero.hurt.stateNeg.noattack, Hero.hurt.stateNeg.noskill, Enemy(0).hurt.stateNeg.mess) = (1, 1, 1);
        // The hero was barred from attacks and skills above, so wounds among the enemies come from
        // the confused one. Two further targets let one blow reach both comrades.
        Enemy(0).data.NormalAtkCountEx.Add(null!, 2);
        // Casts until station 1 is wounded, at most twenty times.
        for (int i = 0; i < 20 && Lost(Enemy(1)) == 0; i++) Cast(Blow(), Enemy(0));
        Assert.True(Lost(Enemy(1)) > 0 && Lost(Enemy(2)) > 0);
        Assert.Equal(0, Lost(Enemy(0)));
    }

    [Fact]
    public void Taunted_fighters_attack_the_taunter_only()
    {
        (Hero.hurt.stateNeg.joked, Hero.target.forcedTarget) = (1, Enemy(0));
        // The player's pick points elsewhere, so the result shows that a taunt outranks it.
        battle.SelectTarget(Enemy(2));
        Assert.Equal([Enemy(0)], Cast(Blow(row => row.select_tgt = true)).skillTargets);
    }

    [Fact]
    public void Immunity_stops_damage_and_dodges_stop_everything()
    {
        Enemy(0).hurt.stateNeg.immuneattack = 1;
        Cast(Blow());
        Assert.Equal(0, Lost(Enemy(0)));
        Cast(Blow(row => row.feature = FeatureEnum.E_Magic));   // the hero's kind of damage counts, not the skill's
        Assert.Equal(0, Lost(Enemy(0)));

        Enemy(0).hurt.stateNeg.immuneattack = 0;
        // Works for one blow: it is false again afterwards. Blow makes sure hits by default, so
        // the cast turns is_must_aim off.
        Enemy(0).hurt.roleOne.mustmiss = true;
        Cast(Blow(row => row.is_must_aim = false));
        Assert.Equal((0, false), (Lost(Enemy(0)), Enemy(0).hurt.roleOne.mustmiss));
    }

    [Fact]
    public void Damage_heals_the_attacker_and_is_reflected()
    {
        // With one point left there is room to heal, and all health above 1 is stolen.
        Hero.ChangeHp(1 - Hero.data.mHp);
        // A modifier of 1 returns half the damage: 200 dealt give about 100 back.
        Hero.data.attack2hp.Add(null!, 1);
        Cast(Blow());
        int stolen = Hero.data.mHp - 1;
        Assert.Equal(Lost(Enemy(0)) / 2, stolen, 1.0);
        Assert.Equal(stolen, battle.Record(Hero).lifeSteal);
        Assert.NotSame(battle.Record(Enemy(0)), battle.Record(Enemy(1)));   // fighters of one kind have records of their own

        // Ends the life steal under the same null source it was added with, so it can't make up
        // for the reflected damage.
        Hero.data.attack2hp.TakeBack(null!);
        // Ten times the damage comes back, far more than the hero has left.
        Enemy(0).data.attrEx.reflectRate = 10;
        Cast(Blow());
        Assert.True(Hero.IsDead);
        // The result is read once the battle is over, so it has to be played to the end.
        Fighters.Finish(battle);
        Assert.False(battle.IsWin);
    }

    [Fact]
    public void Revivals_raise_fallen_fighters_once()
    {
        const uint Stronger = 10027;
        RoleBase enemy = Enemy(0);
        // This buff answers to low health. It serves as a probe: a deadly blow mustn't set it off,
        // a later wound must.
        enemy.trigger.AddConditionSkillBuff(enemy.skills.mSkillList[0],
            [new() { id = Stronger, buff_trigger = EBuffTriggerEnum.E_HpDown20, target_type = TargetRule.Self, rate = 100, round = 0 }]);
        enemy.buffs.AddBuff(enemy, null, BuffIds.Revival,
            new() { id = BuffIds.Revival, buff_value = 50, buff_type = ValueKind.Percent, rate = 100, round = 0 });
        battle.SelectTarget(enemy);
        enemy.hurt.HurtDamage(1e9f, null);
        // Dead, but not finally: IsDeathDone stays false while a revival is pending.
        Assert.Equal((true, false, 0), (enemy.IsDead, enemy.IsDeathDone, enemy.data.mHp));
        // While down, the fighter is no longer picked, can't be healed and hasn't set off the
        // probe.
        Assert.Equal((null, 0, 0), (battle.SelectedTarget, enemy.hurt.HurtAdd(10), enemy.buffs.Getnum(Stronger)));
        // Health is back and the revival used up before the fighter counts as alive. That follows
        // within the next half second.
        battle.Advance(3.7f);
        Assert.Equal((true, 0), (enemy.IsDead, enemy.buffs.Getnum(BuffIds.Revival)));
        Assert.Equal(enemy.data.maxHP / 2, enemy.data.mHp, 1.0);   // odd health is rounded
        battle.Advance(.5f);
        Assert.False(enemy.IsDead);
        enemy.ChangeHp(1 - enemy.data.mHp);
        Assert.Equal(1, enemy.buffs.Getnum(Stronger));
        // The revival is spent, so the second death is final at once.
        enemy.hurt.HurtDamage(1e9f, null);
        Assert.True(enemy.IsDeathDone);
    }

    [Fact]
    public void Revivals_happen_at_once_when_the_fight_ends()
    {
        Hero.hurt.AddRoleRevive(null!, .5f);
        // Both sides fall in the same moment. Only the hero has a revival, so he must be raised
        // with half his health and win.
        foreach (RoleBase role in (RoleBase[])[Hero, Enemy(0), Enemy(1), Enemy(2)]) role.hurt.HurtDamage(1e9f, null);
        Fighters.Finish(battle);
        Assert.Equal((true, Hero.data.maxHP / 2), (battle.IsWin, Hero.data.mHp));
    }

    [Theory]
    [InlineData(OneStateEnum.E_Floating, ERoleOneState.FloatingTop)]
    [InlineData(OneStateEnum.E_Back, ERoleOneState.GoBackOver)]
    [InlineData(OneStateEnum.E_Ground, ERoleOneState.Ground)]
    public void Chases_hit_targets_in_the_right_motion(OneStateEnum hit, ERoleOneState state)
    {
        // Stops shortly before the hit time of .5, so that the ticks below can catch a motion that
        // may last only a moment.
        Cast(Blow(row => (row.attach_state, row.attach_state_rate) = (hit, 100)), seconds: .45f);
        RoleBase enemy = Enemy(0);
        for (int i = 0; i < 120 && enemy.state.One != state; i++) battle.Tick();
        Assert.Equal((hit, state), (enemy.state.Attach, enemy.state.One));

        // Built by hand because Cast would first let a second pass, and the motion could be over
        // by then.
        var chase = new SkillInstance(Hero, 1, new(Blow(row => (row.id, row.type, row.chase_type) = (1, SkillTypeEnum.E_Chase, hit))), 1);
        Assert.True(Hero.target.GetSkillTarget(chase));
        Assert.Equal([enemy], chase.skillTargets);
        battle.Advance(5);
        Assert.Equal((ERoleOneState.Normal, enemy.StandPosition), (enemy.state.One, enemy.Position));
        // The enemy stands normally again, so the same chase finds nobody.
        Assert.False(Hero.target.GetSkillTarget(chase));
    }
}
