/*
 * Plays fights tick by tick to watch skills that take time: strings of hits, runs through the
 * enemy, second parts and team skills. A test picks fighters, bends their attributes or a table
 * row, and calls Until to run the battle up to a moment worth checking. Dispose takes back changed
 * rows before it ends the game.
 */
namespace Qelmarch.Game.Tests.Battle;

/// <summary>Skills with several hits, targets or effects.</summary>
public sealed class CastTests : IDisposable
{
    const uint Man = 20002, Teacher = 20013, Dummy = 22054;
    const uint First = 2000201;

    readonly TestGame game = new TestGame().Load();
    readonly List<Action> undo = [];

    public void Dispose()
    {
        undo.ForEach(static one => one());
        game.Dispose();
    }

    /// <summary>Changes a row until the test ends: all tests share the tables.</summary>
    void Change(uint skillId, Action<ResSkillInfo> there, Action<ResSkillInfo> back)
    {
        ResSkillInfo row = TableResMgr.GetRecordById<ResSkillData>(skillId)!.data;
        there(row);
        // Nothing saves the old value, so back has to write it itself.
        undo.Add(() => back(row));
    }

    static RoleBase Of(BattleSys battle, CampType camp) => battle.GetTeam(camp).roles[0];

    static void Until(BattleSys battle, Func<bool> done)
    {
        // Gives up after 3,600 ticks, so a skill that never comes fails the test instead of
        // hanging it. The condition runs once more in the assertion and must bear being repeated.
        for (int i = 0; i < 60 * 60 && !done(); i++) battle.Tick();
        Assert.True(done());
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(-10, 1)]
    public void Combos_add_a_second_and_a_third_hit(float luck, int strokes)
    {
        BattleSys battle = Fighters.Fight([Man], [Dummy]);
        RoleBase hero = Of(battle, CampType.E_BLUE);
        hero.data.attr.combo = 0;
        // With the attribute at 0 this rate decides alone: 1 makes both further hits certain, -10
        // rules them out.
        hero.data.attrEx.comboRateEx = luck;
        RoleBase enemy = Of(battle, CampType.E_RED);
        Until(battle, () => hero.attack.skill?.skill_id == First);
        List<int> life = [enemy.data.mHp];
        Until(battle, () =>
        {
            // Looks once per tick and notes each new health value. The list starts with the health
            // before the first hit, so three hits leave four entries.
            if (life[^1] != enemy.data.mHp) life.Add(enemy.data.mHp);
            return !hero.attack.IsAttack;
        });
        Assert.Equal(strokes, life.Count - 1);
        Assert.Equal(hero.StandPosition, hero.Position);
    }

    [Fact]
    public void Casters_run_through_the_enemies_and_return()
    {
        Change(First, row => row.shill_move = true, row => row.shill_move = false);
        BattleSys battle = Fighters.Fight([Man], [Dummy]);
        RoleBase hero = Of(battle, CampType.E_BLUE);
        Until(battle, () => hero.Position.X > BattleField.Place(CampType.E_RED, BattlePosEnum.E_Pos6).X);
        Until(battle, () => !hero.attack.IsAttack);
        Assert.Equal(hero.StandPosition, hero.Position);
    }

    [Theory]
    [InlineData(-1, 0, "3 5")]
    [InlineData(0, 1.01f, "3 3")]   // each cast grants another one
    public void Ultimates_always_come_with_their_second_part(int coolDown, float again, string rounds)
    {
        const uint Meal = 2000504, Digestion = 2000509;
        BattleSys battle = Fighters.Fight([20005], [Dummy]);
        RoleBase hero = Of(battle, CampType.E_BLUE);
        hero.skills.SetEsoSkillCDTime(coolDown);
        // A chance above 1 is certain, so the second ultimate comes in round 3 as well.
        hero.skills.GetEsoSkill()!.castExRate = again;
        foreach (string round in rounds.Split(' '))
        {
            Until(battle, () => hero.attack.skill?.skill_id == Meal);
            Assert.Equal(round, $"{battle.Round}");
            // Stops at the first tick without the first part. The second must already be running
            // then, as even a gap with no skill would fail.
            Until(battle, () => hero.attack.skill?.skill_id != Meal);
            Assert.Equal(Digestion, hero.attack.skill?.skill_id);
        }
    }

    [Fact]
    public void Team_skills_end_when_their_bearer_falls()
    {
        BattleSys battle = Fighters.Fight([Man], [Teacher]);
        RoleBase teacher = Of(battle, CampType.E_RED);
        Until(battle, () => teacher.Team.teamSkill?.role == teacher);
        teacher.hurt.HurtDamage(1e9f, null);
        Assert.Null(teacher.Team.teamSkill);
    }

    [Fact]
    public void Team_skills_lay_no_buffs_after_reflected_damage_has_felled_their_bearer()
    {
        const uint Trampler = 22097, Trample = 2209702;
        BattleSys battle = Fighters.Fight([20001, 20002, 20003], [Trampler]);
        List<RoleBase> heroes = battle.GetTeam(CampType.E_BLUE).roles;
        foreach (RoleBase hero in heroes) hero.data.attrEx.reflectRate = 1;
        RoleBase enemy = Of(battle, CampType.E_RED);
        // Fixes what each hit takes from the enemy at 1e9, so that the first reflected damage
        // kills.
        enemy.data.DamFixMax.Add(null!, 1e9f);
        // Its debuffs can't be resisted, so their absence at the end isn't due to luck.
        enemy.hurt.stateNeg.nocontrol = 1;
        Until(battle, () => enemy.IsDeathDone);
        Assert.DoesNotContain(heroes, hero => hero.buffs.Shown.Any(buff => buff.skill?.skill_id == Trample));
    }

    [Theory]
    [InlineData(20007)]
    [InlineData(20017)]
    [InlineData(20023)]
    [InlineData(20027)]
    [InlineData(20043)]
    [InlineData(20055)]
    public void Some_ultimates_break_the_enemies_team_skill(uint breaker)
    {
        BattleSys battle = Fighters.Fight([breaker], [Teacher]);
        RoleBase teacher = Of(battle, CampType.E_RED);
        teacher.data.DamFixMax.Add(null!, 1);   // survives all hits
        Until(battle, () => teacher.Team.teamSkill != null);
        // Energy comes only once the team skill stands, so that the ultimate has something to
        // break.
        battle.AddEnergy(CampType.E_BLUE, BattleTeam.MaxEnergy);
        Until(battle, () => teacher.Team.teamSkill == null);
        // A bearer's fall ends the team skill too, so the teacher must be alive to show that the
        // ultimate broke it.
        Assert.False(teacher.IsDead);
    }
}
