/*
 * Measures one factor at a time against a plain hit, heal or shield. Check takes a table of cases
 * and, for each, starts a fresh fight with Begin, runs the shared and then the case's own
 * preparation, and measures the outcome. The cases reach Cast through shared fields for caster,
 * target, skill, level and combo factor, which Begin sets anew, so nothing prepared before Begin
 * survives. Cast carries out the hit at once, without ticking the battle.
 */
using static Qelmarch.Game.BuffKinds;
using static Qelmarch.Game.HeroAttrEnum;

namespace Qelmarch.Game.Tests.Battle;

/// <summary>
/// Exact effect of each factor of damage, healing and shields. All fighters have the same round attributes, so a plain hit deals 5,000 damage.
/// </summary>
public sealed class FactorTests : IDisposable
{
    const uint Dummy = 22054;
    const int Health = 100_000, Strength = 10_000;
    /// <summary>
    /// Seed with which a cast isn't a crit by chance, and luck neither raises nor lowers it. The rolls against misses and dodges are 37 and 50.
    /// </summary>
    const ulong EvenLuck = 2640718;
    const ValueKind Percent = ValueKind.Percent, Amount = ValueKind.Amount;

    readonly TestGame game = new TestGame().Load();
    RoleBase hero = null!, enemy = null!, other = null!;
    /// <summary>The skill's caster and target.</summary>
    RoleBase by = null!, on = null!;
    /// <summary>The skill that is cast.</summary>
    ResSkillInfo skill = null!;
    uint skillLevel;
    float comboFactor;

    public void Dispose() => game.Dispose();

    void Begin()
    {
        // The second dummy is there for buffs that make a hit reach another target.
        BattleSys battle = Fighters.Fight([CNetSys.MainHero], [Dummy, Dummy]);
        hero = battle.GetTeam(CampType.E_BLUE).roles[0];
        (enemy, other) = (battle.GetTeam(CampType.E_RED).roles[0], battle.GetTeam(CampType.E_RED).roles[1]);
        foreach (RoleBase role in (RoleBase[])[hero, enemy, other])
        {
            // Drops the fighters' own triggered effects, which could add to the measured numbers.
            role.trigger.Clean();
            // Walks the enum from E_Attack to E_Control, so the order of its members matters. The
            // values the tests need are set only after this clearing.
            for (HeroAttrEnum attr = E_Attack; attr <= E_Control; attr++) role.data.attr[attr] = 0;
            role.data.attr.attack = role.data.attr.magAttack = role.data.attr.defence = role.data.attr.magDefence = Strength;
            (role.data.attr.critDam, role.data.attr.damReduce, role.data.attr.maxHp) = (1000, 0, Health);
            // Fills the health up, which works only after the new maximum is set.
            role.ChangeHp(Health);
        }
        // The skill can't miss unless a case clears is_must_aim, so the rolls for aim and dodging
        // matter in those cases alone.
        skill = new() { id = 1, type = SkillTypeEnum.E_Normal, effect = EffectEnum.E_Hurt, feature = FeatureEnum.E_Power, ratio = 1, is_must_aim = true };
        (skillLevel, comboFactor, by, on) = (1, 1, hero, enemy);
    }

    /// <summary>
    /// Every cast starts from the same seed, so a second cast in a case meets the same rolls. Aim
    /// lowered by 70 leaves 30, below the roll of 37, and misses; lowered by 60 it leaves 40 and
    /// hits. Dodging works from 50, the value of its roll, but not at 49.
    /// </summary>
    void Cast(bool isCombo = false)
    {
        var cast = new SkillInstance(by, 1, new(skill), skillLevel) { SkillComboDagRate = comboFactor, IsCombo = isCombo };
        cast.skillTargets.Add(on);
        by.battle.Luck.State = EvenLuck;
        new SkillEvtHit(cast).End();
    }

    /// <summary>
    /// The parameters hide the fields of the same names, so bearer and caster are always those
    /// passed in, even when a case has swapped the fields. A round of 0 keeps the buff from running
    /// out.
    /// </summary>
    static void Lay(uint id, float value, RoleBase on, RoleBase by, ValueKind type = Percent)
    {
        SkillBuffGroup group = new() { id = id, buff_value = value, buff_type = type, rate = 100, round = 0 };
        on.buffs.Begin(new(new(new() { id = id }), on, by, null, group, 0));
    }

    void Mine(uint id, float value, ValueKind type = Percent) => Lay(id, value, hero, hero, type);
    void Theirs(uint id, float value, ValueKind type = Percent) => Lay(id, value, enemy, enemy, type);
    /// <summary>
    /// The caster matters, because buffs that count tastes heed only those laid by the attacker. An
    /// amount of 1 keeps the harm done by the tastes themselves tiny.
    /// </summary>
    void Taste(RoleBase by, params uint[] tastes) { foreach (uint taste in tastes) Lay(taste, 1, enemy, by, Amount); }
    /// <summary>Adds a buff that the skill lays on its target.</summary>
    void Add(uint buff, int percent) => skill.buffLst.Add(new() { ids = $"{buff}", values = $"{percent}" });
    void ByInnerForce() => skill.feature = FeatureEnum.E_Magic;

    /// <summary>Prepares each case, measures it, and names all that have another effect than the expected one.</summary>
    void Check((string Factor, int Effect, Action Prepare)[] cases, Func<int> measure, Action? prepareAll = null)
    {
        List<string> wrong = [];
        foreach ((string factor, int effect, Action prepare) in cases)
        {
            // Begin replaces fighters and skill, so it must run before both preparations. The
            // case's own comes last and can build on the shared one.
            Begin();
            prepareAll?.Invoke();
            prepare();
            int found = measure();
            // Allows a difference of 1 for rounding, as in 13,333, and collects the failures so
            // that one run names them all.
            if (Math.Abs(found - effect) > 1) wrong.Add($"{factor}: {found} instead of {effect}");
        }
        Assert.Empty(wrong);
    }

    /// <summary>
    /// Base damage is attack² / (attack + defence): 10,000 against 10,000 gives 5,000, doubled
    /// attack 13,333, doubled defence 3,333. A skill of level 3 multiplies by 1.12, and so do its
    /// buffs: 10% reduction becomes 11.2%, and 5,600 × .888 = 4,973; 100% defence becomes 112%, and
    /// 1.12 × 10,000² / 31,200 = 3,590. Reduction stops at 70% unless its limit is raised, so 90%
    /// leaves 1,500. True damage comes after reduction: 4,500 + 300.
    /// </summary>
    [Fact]
    public void Damage_has_the_right_factors() => Check(
    [
        ("none", 5000, () => { }),
        ("ratio of the skill", 10000, () => skill.ratio = 2),
        ("level of the skill", 5600, () => (skillLevel, skill.can_lvup) = (3, true)),
        ("buff of a third level, a share", 4973, () => { (skillLevel, skill.can_lvup) = (3, true); Add(DamageReduction, 10); }),
        ("buff of a third level, defence", 3590, () => { (skillLevel, skill.can_lvup) = (3, true); Add(OuterDefence, 100); }),
        ("five levels above the target", 5250, () => hero.data.hero.level += 5),
        ("far above the target", 5750, () => hero.data.hero.level += 50),
        ("far below the target", 4250, () => enemy.data.hero.level += 50),
        ("attack", 13333, () => Mine(OuterAttack, 100)),
        ("attack, inner force", 5000, () => { ByInnerForce(); Mine(OuterAttack, 100); }),
        ("inner attack", 13333, () => { ByInnerForce(); Mine(InnerAttack, 100); }),
        ("defence", 3333, () => Theirs(OuterDefence, 100)),
        ("inner defence", 3333, () => { ByInnerForce(); Theirs(InnerDefence, 100); }),
        ("ignored defence", 6667, () => Mine(IgnoredOuterDefence, 50, Amount)),
        ("ignored defence, inner force", 5000, () => { ByInnerForce(); Mine(IgnoredOuterDefence, 50, Amount); }),
        ("ignored inner defence", 6667, () => { ByInnerForce(); Mine(IgnoredInnerDefence, 50, Amount); }),
        ("combo attribute", 6000, () => comboFactor = 1.2f),
        ("certain crit", 11000, () => Mine(NextHitIsCrit, 0)),
        ("hit after a certain crit", 5000, () => { Mine(NextHitIsCrit, 0); Cast(); }),
        ("crit attribute", 11000, () => hero.data.attr.crit = 5000),
        ("crit of the skill", 11000, () => skill.crit_rate = 40),
        ("resisted crit", 5000, () => (hero.data.attr.crit, enemy.data.attr.critResist) = (5000, .6f)),
        ("tempered attacker", 5500, () => hero.data.attr.damBonus = 10),
        ("tempered target", 4000, () => enemy.data.attr.damTakenCut = 20),
        ("map", 5000, () => hero.battle.setup.enemyDamageRate = 2),
        ("map, for an enemy", 10000, () => { hero.battle.setup.enemyDamageRate = 2; (by, on) = (enemy, hero); }),

        ("outer force dealt", 7500, () => Mine(OuterDamageDealt, 50)),
        ("inner force dealt", 7500, () => { ByInnerForce(); Mine(InnerDamageDealt, 50); }),
        ("outer force taken", 6000, () => Theirs(OuterDamageTaken, 20)),
        ("inner force taken", 6000, () => { ByInnerForce(); Theirs(InnerDamageTaken, 20); }),
        ("other force dealt and taken", 5000, () => { Mine(InnerDamageDealt, 50); Theirs(InnerDamageTaken, 20); }),
        ("resistance", 2500, () => Theirs(DamageTaken, -50)),
        ("reduction", 4500, () => Theirs(DamageReduction, 10)),
        ("limited reduction", 1500, () => Theirs(DamageReduction, 90)),
        ("raised limit of reduction", 1000, () => { Theirs(DamageReduction, 90); Theirs(DamageReductionLimit, 10); }),
        ("true damage", 4800, () => { hero.data.attr.trueDamage = 300; Theirs(DamageReduction, 10); }),

        ("normal attacks", 7500, () => Mine(NormalAttackDamage, 50)),
        ("ratio of normal attacks", 7500, () => Mine(NormalAttackRatio, 50)),
        ("ratio of ultimates", 7500, () => { skill.type = SkillTypeEnum.E_Esoteric; Mine(UltimateRatio, 50); }),
        ("ratio of chases", 7500, () => { skill.type = SkillTypeEnum.E_Chase; Mine(ChaseRatio, 50); }),
        ("normal attacks, for a chase", 5000, () => { skill.type = SkillTypeEnum.E_Chase; Mine(NormalAttackDamage, 50); Mine(NormalAttackRatio, 50); }),
        ("a second target", 8750, () => Mine(NormalAttackTargets, 1, Amount)),

        ("damage over time", 7500, () => { Taste(enemy, BuffIds.Poison); Mine(DamageToSufferers, 50); }),
        ("damage over time, without any", 5000, () => { Taste(enemy, BuffIds.Sour); Mine(DamageToSufferers, 50); }),
        ("burning", 7500, () => { Taste(enemy, BuffIds.Burning); Mine(DamageToBurning, 50); }),
        ("burning, for the poisoned", 5000, () => { Taste(enemy, BuffIds.Poison); Mine(DamageToBurning, 50); }),
        ("exploding poison", 6500, () => { Taste(hero, BuffIds.Poison, BuffIds.Poison, BuffIds.Poison); Lay(PoisonExplodes, 10, enemy, hero); }),
        ("hit after an explosion", 5000, () => { Taste(hero, BuffIds.Poison); Lay(PoisonExplodes, 10, enemy, hero); Cast(); }),
        ("three tastes", 6500, () => { ByInnerForce(); Taste(hero, BuffIds.Sour, BuffIds.Sweet, BuffIds.Poison); Mine(InnerDamageByTastes, 10); }),
        ("tastes by others", 5000, () => { ByInnerForce(); Taste(enemy, BuffIds.Sour, BuffIds.Sweet); Mine(InnerDamageByTastes, 10); }),
        ("lost health", 7500, () => { enemy.ChangeHp(-Health / 2); Theirs(DamageTakenByWounds, 100); }),

        ("bad aim", 0, () => { skill.is_must_aim = false; Mine(Aim, -70); }),
        ("aim that is good enough", 5000, () => { skill.is_must_aim = false; Mine(Aim, -60); }),
        ("bad aim that never misses", 5000, () => { skill.is_must_aim = false; Mine(Aim, -70); Mine(NeverMisses, 1, Amount); }),
        ("dodging", 0, () => { skill.is_must_aim = false; Theirs(Dodging, 50, Amount); }),
        ("slow dodging", 5000, () => { skill.is_must_aim = false; Theirs(Dodging, 49, Amount); }),

        ("shield", 3000, () => enemy.AddWall(2000)),
        ("share of the full health", Health / 2, () => { skill.kill_value = 50; enemy.AddWall(2000); }),
        ("weak target", 20_000, () => { skill.slay_value = 20; enemy.ChangeHp(20_000 - Health); }),
        ("target that isn't weak enough", 5000, () => { skill.slay_value = 20; enemy.ChangeHp(21_000 - Health); }),
        ("all tastes", Health - 3, () => { ByInnerForce(); Taste(hero, BuffIds.Tastes); Mine(BuffIds.FinishesTasted, 1); }),
        ("fixed share", 10_000, () => Theirs(HitsTakeShareOfHealth, 10)),
        ("fixed damage", 7, () => Theirs(HitsTakeFixedDamage, 7, Amount)),
    ], () =>
    {
        // Taken after the preparation, so earlier losses don't count: the tastes cost the enemy 3
        // health, and the finishing blow takes the other 99,997. The sum covers all fighters,
        // because a second target's loss belongs to the result.
        int before = AllHealth();
        Cast();
        return before - AllHealth();
    });

    /// <summary>
    /// A theft value of 25 returns a fifth of the 5,000 damage, not a quarter. Reflection returns
    /// half, but no more than the health the target has left: with 6,000 health it keeps 1,000
    /// after the hit and reflects 1,000, and a fallen target reflects nothing.
    /// </summary>
    [Fact]
    public void Damage_heals_and_hurts_the_attacker_by_the_right_share() => Check(
    [
        ("none", 0, () => { }),
        ("stolen health", 1000, () => Mine(StolenHealth, 25)),
        ("stolen health of equipment", 1000, () => hero.data.attr.eatBlood = 25),
        ("more stolen health", 2000, () => { Mine(StolenHealth, 25); Mine(StolenHealthFactor, 100); }),
        ("forbidden theft", 0, () => { Mine(StolenHealth, 25); hero.hurt.stateNeg.forbid2hp = 1; }),
        ("reflection", -2500, () => Theirs(Reflection, 50)),
        ("reflection of a weak target", -1000, () => { Theirs(Reflection, 50); enemy.ChangeHp(6000 - Health); }),
        ("reflection of a fallen target", 0, () => { Theirs(Reflection, 50); enemy.ChangeHp(4000 - Health); }),
    ], () =>
    {
        // Makes room for stolen health, which a full health bar would swallow. The result is then
        // the distance from this half.
        hero.ChangeHp(-Health / 2);
        Cast();
        return hero.data.mHp - Health / 2;
    });

    /// <summary>
    /// Healing is the inner attack times the skill's ratio, and no defence lowers it. A crit
    /// multiplies by 2.2 as with damage, from 10,000 to 22,000.
    /// </summary>
    [Fact]
    public void Healing_has_the_right_factors() => Check(
    [
        ("none", 10000, () => { }),
        ("ratio of the skill", 5000, () => skill.ratio = .5f),
        ("inner attack", 15000, () => Mine(InnerAttack, 50)),
        ("attack", 10000, () => Mine(OuterAttack, 50)),
        ("healing received", 15000, () => Mine(HealingReceived, 50)),
        ("combo attribute", 12000, () => comboFactor = 1.2f),
        ("certain crit", 22000, () => Mine(NextHitIsCrit, 0)),
        ("crit attribute, whatever the resistance", 22000, () => (hero.data.attr.crit, hero.data.attr.critResist) = (5000, .6f)),
        ("forbidden healing", 0, () => hero.hurt.stateNeg.forbidcure = 1),
        ("small wound", 1000, () => hero.ChangeHp(-1000)),
        ("map, for an enemy", 20000, () => { hero.battle.setup.enemyDamageRate = 2; by = enemy; }),
    ], () =>
    {
        skill.effect = EffectEnum.E_Cure;
        // The caster heals itself. This has to follow the preparation, where a case may have made
        // the enemy the caster.
        on = by;
        // Wounds only an unhurt target. The case with a small wound keeps its 1,000, which then
        // limits the healing.
        if (on.data.subHp == 0) on.ChangeHp(-Health / 2);
        int before = on.data.mHp;
        Cast();
        return on.data.mHp - before;
    });

    /// <summary>Buffs that act in the moment when they are laid.</summary>
    [Fact]
    public void Buffs_protect_heal_and_hurt_by_the_right_amount() => Check(
    [
        ("shield by inner defence", 4000, () => Mine(ShieldByInnerDefence, 50)),
        ("shield by inner attack", 3000, () => Mine(ShieldByInnerAttack, 50)),
        ("shield by attack", 2000, () => Mine(ShieldByOuterAttack, 50)),
        ("shield by health", 10_000, () => Mine(ShieldByHealth, 10)),
        ("thicker shield", 3000, () => { Mine(ThickerShields, 50); Mine(ShieldByOuterAttack, 50); }),
        ("shield of an enemy", 10_000, () => { hero.battle.setup.enemyDamageRate = 2; Lay(ShieldByOuterAttack, 50, hero, enemy); }),
        ("healing by inner attack", 3000, () => Mine(HealingByStrength, 50)),
        ("healing by attack, from an enemy", 10_000, () => { hero.battle.setup.enemyDamageRate = 2; Lay(HealingByStrength, 50, hero, enemy); }),
        ("healing by health", 10_000, () => Mine(BuffIds.Breath, 10)),
        ("poison", -3000, () => Mine(BuffIds.Poison, 50)),
        ("poison of an enemy", -10_000, () => { hero.battle.setup.enemyDamageRate = 2; Lay(BuffIds.Poison, 50, hero, enemy); }),
        ("attack in return", -2000, () => Mine(OuterCounter, 50)),
        ("inner attack in return", -3000, () => Mine(InnerCounter, 50)),
        ("share of the present health", -5000, () => Mine(LossOfPresentHealth, 10)),
        ("share of the full health", -10_000, () => Mine(LossOfFullHealth, 10)),
    ], () => hero.data.mHp + hero.data.mWall - Health / 2, () =>
    {
        (hero.data.attr.attack, hero.data.attr.magAttack, hero.data.attr.magDefence) = (4000, 6000, 8000);
        // The three strengths differ, so the result tells which one a buff reads: 50% gives 2,000
        // by attack, 3,000 by inner attack and 4,000 by inner defence. An enemy caster still has
        // 10,000, and the map doubles its 5,000. With half the health gone, 10% of the present
        // health is 5,000 and of the full health 10,000.
        hero.ChangeHp(-Health / 2);
    });

    /// <summary>The hero is a man who fights alone, has lost 60,000 health, and has 2,000 attack from other buffs.</summary>
    [Theory]
    [InlineData(CritDamage, 50, E_CritDam, 500)]
    [InlineData(OuterAttack, 50, E_Attack, 5000)]
    [InlineData(OuterDefence, 50, E_Defence, 5000)]
    [InlineData(InnerAttack, 50, E_MagAttack, 5000)]
    [InlineData(InnerDefence, 50, E_MagDefence, 5000)]
    [InlineData(OuterAttackByWomen, 50, E_Attack, 0)]   // for each woman
    [InlineData(InnerAttackByWomen, 50, E_MagAttack, 0)]
    [InlineData(OuterDefenceByMen, 50, E_Defence, 5000)]   // for each man
    [InlineData(InnerDefenceByMen, 50, E_MagDefence, 5000)]
    [InlineData(OuterDefenceByWounds, 50, E_Defence, 30000)]   // by lost health
    [InlineData(InnerDefenceByWounds, 50, E_MagDefence, 30000)]
    [InlineData(Exhaustion, 50, E_Attack, -6000)]   // exhaustion
    public void Buffs_change_attributes_by_the_right_amount(uint buff, float value, HeroAttrEnum attr, int change)
    {
        Begin();
        // Stands for other buffs, to show what a share is taken of. The attack buff ignores it and
        // adds half of the hero's own 10,000, while exhaustion takes half of all 12,000. Buffs by
        // wounds take half of the 60,000 lost health instead.
        hero.data.attrEx.attack = 2000;
        hero.ChangeHp(-60_000);
        int before = hero.data.attrBattle[attr];
        Mine(buff, value);
        Assert.Equal(change, hero.data.attrBattle[attr] - before);
    }

    [Theory]
    [InlineData(CritChance, E_Crit)]
    [InlineData(ComboChance, E_Combo)]
    [InlineData(DebuffResistance, E_Control)]
    public void Buffs_raise_chances(uint buff, HeroAttrEnum attr)
    {
        Begin();
        Mine(buff, 50);
        // Begin has set these attributes to 0, so the whole .5 comes from the buff.
        Assert.Equal(.5f, hero.data.attrBattle.Rate(attr));
    }

    /// <summary>Both sides get 40 energy in the round after the hit. The enemy has 30 from earlier rounds.</summary>
    [Theory]
    [InlineData(BuffIds.EnergyDrain, 15, 55, 55)]
    [InlineData(BuffIds.NextEnergy, 50, 40, 50)]
    [InlineData(BuffIds.EnergyRate, 50, 40, 90)]
    [InlineData(BuffIds.Energy, 10, 40, 80)]
    public void Hits_change_the_energy_of_a_side(uint buff, int value, int ours, int theirs)
    {
        Begin();
        enemy.Team.AddEnergy(30);
        Add(buff, value);
        Cast();
        // Must follow the hit, since two of the buffs act on this grant: the enemy's 30 grow by 20
        // when it is halved and by 60 when it is raised by half. The drain moves 15 from one side
        // to the other: 40 + 15 and 70 - 15.
        foreach (RoleBase role in (RoleBase[])[hero, enemy]) role.Team.GrantRoundEnergy(40);
        Assert.Equal((ours, theirs), (hero.Team.TotalEnergy, enemy.Team.TotalEnergy));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 4)]
    public void Combos_count_for_several_hits(bool isCombo, int hits)
    {
        Begin();
        // The skill's own number of hits counts only if the cast is marked as a combo; otherwise
        // it adds 1.
        skill.combo_num = 4;
        Cast(isCombo);
        Assert.Equal(hits, hero.Team.ComboCount);
    }

    int AllHealth() => hero.data.mHp + enemy.data.mHp + other.data.mHp;
}
