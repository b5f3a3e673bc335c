/*
 * Checks the health and strength that fighters hold when a fight has just been built, with the
 * factors of the battle plan and the account applied. Begin sends a plan through Fighters.Prepare
 * and returns the first fighter of one side, without starting the fight. The tests compare its
 * data with a HeroAttrSheet computed straight from the same hero. Changes to the account must come
 * before Begin, because the plan takes them in while it prepares the fighters. Check does the same
 * comparison for enemies, once per kind of battle.
 */
namespace Qelmarch.Game.Tests.Battle;

/// <summary>Attributes with which fighters begin.</summary>
public sealed class FighterStartTests : IDisposable
{
    const uint Man = 20002, Camp = 111017;

    /// <summary>
    /// xUnit constructs the class anew for each test case, so Load runs before each case and
    /// Dispose after it.
    /// </summary>
    readonly TestGame game = new TestGame().Load();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// With one entry a side, roles[0] can only be the fighter asked for. A test passes its own
    /// enemy when it needs another level or a task id.
    /// </summary>
    static RoleBase Begin(CampType side, BattlePlan plan, CSTeamOne? enemy = null) =>
        Fighters.Prepare(plan, Fighters.Team(Man), new() { team_hero = [enemy ?? Fighters.One(Man, 0)] }).GetTeam(side).roles[0];

    /// <summary>
    /// The share isn't simply halved each time: five halvings would leave about .03, but the last
    /// row expects .1.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, .5)]
    [InlineData(2, .25)]
    [InlineData(5, .1)]
    public void Each_further_defeat_weakens_heroes_more(int defeats, double share)
    {
        RoleBase hero = Begin(CampType.E_BLUE, new BountyFight(Man) { Weakness = defeats });
        // The enemy gets a plan with the same weakness, yet must keep the plain attack of a
        // monster: defeats weaken our side only.
        RoleBase enemy = Begin(CampType.E_RED, new BountyFight(Man) { Weakness = defeats });
        HeroAttrSheet hale = HeroAttrSheet.Compute(hero.data.hero);
        // The tolerance of one point allows for rounding, as the sheet holds whole numbers and the
        // product with the share may not be whole.
        Assert.Equal(hale.hp * share, hero.data.mHp, 1.0);
        Assert.Equal(hale.attack * share, hero.data.attrBattle.attack, 1.0);
        Assert.Equal(HeroAttrSheet.OfMonster(enemy.data.hero).attack, enemy.data.attrBattle.attack);
    }

    [Fact]
    public void Medicines_of_the_player_strengthen_all_heroes()
    {
        const uint Outer = 180001;   // 5 % of the attack
        game.Account.accountCS.medicine_lst.Add(new() { id = Outer });
        RoleData data = Begin(CampType.E_BLUE, new BountyFight(Man)).data;
        // The medicine shows only in attrBattle. attr keeps the value without it, so the two
        // sheets of one fighter give the factor.
        Assert.Equal(data.attr.attack * 1.05, data.attrBattle.attack, 1.0);
    }

    /// <summary>
    /// Healing adds 15 % of the full health to what is left: .5 becomes .65, while .9 would become
    /// 1.05 and stops at 1.
    /// </summary>
    [Theory]
    [InlineData(.5, .65)]
    [InlineData(.9, 1)]
    public void Medicines_heal_heroes_of_the_battleground(double left, double healed)
    {
        const uint Healing = 190002;   // 15 % of the health
        int full = HeroAttrSheet.Compute(Fighters.One(Man, 0).hero).hp;
        game.Account.battleGroundCS.heros = [new() { id = Man, hp = (int)(full * left), had_battle = true }];
        game.Account.battleGroundCS.buffs = [Healing];
        Assert.Equal(full * healed, Begin(CampType.E_BLUE, BattleGroundFight.Of(1)!).data.mHp, 1.0);
    }

    [Fact]
    public void Heroes_begin_the_battleground_with_the_health_that_medicines_add()
    {
        const uint MoreHealth = 180004;   // 10 %
        int full = HeroAttrSheet.Compute(Fighters.One(Man, 0).hero).hp;
        // The stored health is the full value without medicine, and had_battle stays false. A hero
        // with 1000 must therefore begin with 1100, not with the stored 1000.
        game.Account.battleGroundCS.heros = [new() { id = Man, hp = full }];
        game.Account.accountCS.medicine_lst.Add(new() { id = MoreHealth });
        Assert.Equal(full * 1.1, Begin(CampType.E_BLUE, BattleGroundFight.Of(1)!).data.mHp, 1.0);
    }

    /// <summary>Bosses pay for each ten million of lost health. What an earlier fight has paid for doesn't count again.</summary>
    [Theory]
    [InlineData(20_000_000, 20_000_000)]
    [InlineData(20_000_001, 30_000_000)]
    public void Bosses_keep_their_wounds(int left, int paidFrom)
    {
        const uint Number = 7;
        CSTeamOne boss = Fighters.One(Man, 0, level: 121);
        // Must come before GetBossSpawnData, whose result for this number is used without a check
        // for null.
        game.Account.SetBossChallengeCount(Number);
        // The wound is found again by its long_id, so number and station here have to match those
        // of the boss in the fight, which stands at station 0.
        game.Account.GetBossSpawnData(Number)!.list.Add(new() { long_id = CSTeamOne.LongIdOf(true, Number, 0), challenge_hp = left });
        RoleData data = Begin(CampType.E_RED, new BossFight(Man, Number), boss).data;
        // CurrentMaxhp is the health left, rounded up to a full ten million: 20,000,000 stays as
        // it is, 20,000,001 gives 30,000,000.
        Assert.Equal((left, paidFrom), (data.mHp, data.CurrentMaxhp));
    }

    [Fact]
    public void Enemies_of_the_battleground_keep_their_wounds()
    {
        foreach (TabBattleGroundData floor in TableResMgr.All<TabBattleGroundData>())
        {
            BattleGroundFight plan = BattleGroundFight.Of(floor.data.id)!;
            // Lays out the enemies of this floor. The team is read from BattleUISys afterwards, so
            // the order matters.
            BattleUISys.Instance.LayOut(plan);
            CSTeam enemies = BattleUISys.Instance.enemyTeam;
            // Stores one point of health for each enemy under the id of its station. This has to
            // happen before Prepare, which reads the stored wounds.
            game.Account.battleGroundCS.enemies = [.. enemies.team_hero.Select(static enemy =>
                new BossSpawnDataOneCS { long_id = CSTeamOne.LongIdOf(true, 0, enemy.station), challenge_hp = 1 })];
            BattleSys fight = Fighters.Prepare(plan, Fighters.Team(Man), enemies);
            fight.StartFight();
            // Ticks until at least one enemy has acted, so the check also covers what happens to
            // their health in the opening of the fight. One point is close to 0; the range up to
            // .2 leaves room for some healing.
            List<RoleBase> wounded = fight.GetTeam(CampType.E_RED).roles;
            while (!wounded.Exists(fight.HasActed)) fight.Tick();
            Assert.All(wounded, static enemy => Assert.InRange(enemy.data.hpRate, 0, .2));
        }
    }

    [Fact]
    public void Enemies_have_the_strength_of_their_fight()
    {
        ResMapData map = TableResMgr.GetRecordById<ResMapData>(Camp)!;
        TabChipBattleData chip = TableResMgr.All<TabChipBattleData>().First();
        TabIslandLevelData island = TableResMgr.All<TabIslandLevelData>().First();
        ResTaskData task = TableResMgr.All<ResTaskData>().First(static row => row.hp_rate.Count > 0);
        // The assignment inside the call also sets the account's level, so the plan made later and
        // the expected row belong to the same floor. The next line does so with the tower's layer.
        TabBattleGroundData ground = TableResMgr.GetRecordById<TabBattleGroundData>(game.Account.battleGroundCS.level = 9)!;
        ResEndlessTowerInfo tower = AppHelper.GetEndlessTowerTable(game.Account.roomCS.layer = 1)!.data;
        game.Account.roomCS.kill_num = 3;
        uint demon = Kind(MonsterType.E_BossMonster), ghost = Kind(MonsterType.E_NormalMonster);

        Check(BattleType.E_Normal, 0, map.normal_hp, map.normal_attr);
        Check(BattleType.E_Elit, 0, map.elite_hp, map.elite_attr);
        Check(BattleType.E_HeroChip, chip.data.id, chip.hp_rate, chip.attr_rate);
        // A single factor goes in as a list of one, which makes it both the smallest and the
        // largest allowed.
        Check(BattleType.E_HeroTower, island.tab_data.id, [island.hp_rate], [island.attr_rate]);
        Check(BattleType.E_TaskNpc, task.tab_data.id, task.hp_rate, task.attr_rate);
        Check(BattleType.E_BattleGround, ground.data.id, [ground.hp_rate], [ground.attr_rate], speed: ground.speed_rate);
        // Three kills are already on record, yet a normal monster keeps its full factors. Only the
        // boss below is weakened by them.
        Check(BattleType.E_Endless, ghost, [1], [tower.m_dam], tower.m_def, tower.m_attr);
        Check(BattleType.E_Endless, demon, [1], [tower.b_dam * .85f], tower.b_def * .85f, tower.b_attr * .85f);   // three of its floor are beaten
        // Three kills took 15 % from the boss. At that pace thirty would take more than
        // everything, so this checks that half its strength remains.
        game.Account.roomCS.kill_num = 30;
        Check(BattleType.E_Endless, demon, [1], [tower.b_dam * .5f], tower.b_def * .5f, tower.b_attr * .5f);

        static uint Kind(MonsterType type) => TableResMgr.All<ResMonsterData>().First(row => row.monster_type == type).data.id;
    }

    /// <param name="id">Monster, stage or task.</param>
    /// <param name="health">Factor, or smallest and largest factor.</param>
    /// <param name="defence">Null for the factors of the attack.</param>
    static void Check(BattleType type, uint id, List<float> health, List<float> attack, float? defence = null, float? speed = null)
    {
        CSTeamOne entry = Fighters.One(Man, 0, level: 90);
        // The id is given both to the plan and to the entry, since the kinds of battle differ in
        // what it names.
        entry.taskid = id;
        BattlePlan plan = BattlePlan.Make(type, id, 0, 0);
        // Set after Make, so that the normal and elite cases find the factors of Camp.
        plan.mapId = Camp;
        // Both sheets come from the same entry, so they differ only by what the plan adds.
        HeroAttrSheet plain = HeroAttrSheet.OfMonster(entry.hero), found = Begin(CampType.E_RED, plan, entry).data.attr;
        Compare(plain.hp, found.hp, health);
        Compare(plain.attack, found.attack, attack);
        Compare(plain.defence, found.defence, defence is { } one ? [one] : attack);
        Compare(plain.speed, found.speed, speed is { } other ? [other] : attack);

        // One point of slack on both ends allows for rounding. With 200 before and factors .8 to
        // 1.2, results from 159 to 241 pass.
        void Compare(int before, int now, List<float> factor) => Assert.InRange(now, before * factor[0] - 1, before * factor[^1] + 1);
    }
}
