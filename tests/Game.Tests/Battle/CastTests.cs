namespace Qelmarch.Game.Tests.Battle;

/// <summary>What skills can do beside striking once.</summary>
public sealed class CastTests : IDisposable
{
    const uint Man = 20002, Teacher = 20013, Dummy = 22054;
    const uint First = 2000201, Lesson = 2001303;

    readonly TestGame game = new TestGame().Load();
    readonly List<Action> undo = [];

    public void Dispose()
    {
        undo.ForEach(static one => one());
        game.Dispose();
    }

    /// <summary>The tables stay for all tests, so whatever is tried out is put back.</summary>
    void Change(uint skillId, Action<ResSkillInfo> there, Action<ResSkillInfo> back)
    {
        ResSkillInfo row = TableResMgr.GetRecordById<ResSkillData>(skillId)!.data;
        there(row);
        undo.Add(() => back(row));
    }

    static RoleBase Of(BattleSys battle, CampType camp) => battle.GetTeam(camp).roles[0];

    static void Until(BattleSys battle, Func<bool> done)
    {
        for (int i = 0; i < 60 * 60 && !done(); i++) battle.Tick();
        Assert.True(done());
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(-10, 1)]
    public void Strokes_follow_each_other_as_long_as_the_combo_holds(float luck, int strokes)
    {
        BattleSys battle = Fighters.Fight([Man], [Dummy]);
        RoleBase hero = Of(battle, CampType.E_BLUE);
        hero.data.attr.combo = 0;
        hero.data.attrEx.comboRateEx = luck;
        RoleBase foe = Of(battle, CampType.E_RED);
        Until(battle, () => hero.attack.skill?.skill_id == First);
        List<int> life = [foe.data.mHp];
        Until(battle, () =>
        {
            if (life[^1] != foe.data.mHp) life.Add(foe.data.mHp);
            return !hero.attack.IsAttack;
        });
        Assert.Equal(strokes, life.Count - 1);
        Assert.Equal(hero.StandPosition, hero.Position);
    }

    [Fact]
    public void Some_run_right_through_the_enemies_and_come_back()
    {
        Change(First, row => row.shill_move = true, row => row.shill_move = false);
        BattleSys battle = Fighters.Fight([Man], [Dummy]);
        RoleBase hero = Of(battle, CampType.E_BLUE);
        Until(battle, () => hero.Position.X > BattleField.Place(CampType.E_RED, BattlePosEnum.E_Pos6).X);
        Until(battle, () => !hero.attack.IsAttack);
        Assert.Equal(hero.StandPosition, hero.Position);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_ward_ends_with_its_bearer_or_by_a_blow(bool byBlow)
    {
        if (byBlow) Change(First, row => row.ward_break = true, row => row.ward_break = false);
        BattleSys battle = Fighters.Fight([Man], [Teacher]);
        RoleBase teacher = Of(battle, CampType.E_RED);
        Until(battle, () => teacher.Team.teamSkill?.role == teacher);
        if (!byBlow) teacher.hurt.HurtDamage(1e9f, null);
        Until(battle, () => teacher.Team.teamSkill == null);
        Assert.Equal(byBlow, !teacher.IsDead);
    }

    [Fact]
    public void Whoever_knows_a_ward_has_to_see_it_first_and_ends_it_with_his_ultimate()
    {
        CSTeam ours = Fighters.Team(Man), theirs = Fighters.Team(Teacher);
        BattleSys battle = BattleSys.Create(new() { type = BattleType.E_TaskMonster, blue = ours, red = theirs, foils = static (hero, _) => hero == Man })!;
        battle.StartFight();
        RoleBase hero = Of(battle, CampType.E_BLUE), teacher = Of(battle, CampType.E_RED);
        Until(battle, () => teacher.Team.teamSkill != null);
        Assert.False(hero.skills.Foils);
        Until(battle, () => hero.skills.Foils);
        Assert.Equal(2, battle.Round);
        battle.AddEnergy(CampType.E_BLUE, BattleTeam.MostEnergy);
        battle.IsAuto = true;   // by himself he waits for the player
        for (int i = 0; i < 60; i++) battle.Tick();
        Assert.True(battle.UseUltimate(hero));
        Until(battle, () => teacher.Team.teamSkill == null);
        Assert.False(teacher.IsDead);
        Assert.True(teacher.buffs.Checkbuff(BuffIds.Daze));

        int ended = battle.Round;
        Until(battle, () => teacher.Team.teamSkill != null || battle.Round > ended + (int)TableResMgr.GetRecordById<ResSkillData>(Lesson)!.data.cd);
        Assert.Null(teacher.Team.teamSkill);   // he doesn't begin again
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, false)]
    public void Whoever_kicks_along_a_row_stands_there_gaping_when_he_finds_only_one(int second, bool ends)
    {
        const uint Horse = 22104;
        BattleSys battle = Answered(WardAnswer.Spread, new() { team_hero = [Fighters.One(Man, 0), Fighters.One(Man, second)] }, Fighters.Team(Horse));
        Until(battle, () => battle.Round > 2);
        Assert.Equal(ends, battle.GetTeam(CampType.E_RED).teamSkill == null);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_round_without_ultimates_the_next_that_the_player_calls_for_ends_a_ward(bool waits)
    {
        BattleSys battle = Answered(WardAnswer.HeldBack, Fighters.Team(Man, Man), Fighters.Team(Teacher));
        BattleTeam ours = battle.GetTeam(CampType.E_BLUE), theirs = battle.GetTeam(CampType.E_RED);
        Until(battle, () => theirs.teamSkill != null && battle.Round == 2);
        if (!waits) Call(0);
        Until(battle, () => battle.Round == 3);
        Call(1);
        Until(battle, () => battle.Round == 4);
        Assert.Equal(waits, theirs.teamSkill == null);

        void Call(int who)
        {
            battle.AddEnergy(CampType.E_BLUE, BattleTeam.MostEnergy);
            Assert.True(battle.UseUltimate(ours.roles[who]));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_is_left_alone_for_a_round_because_the_player_says_so_gives_up(bool spares)
    {
        BattleSys battle = Answered(WardAnswer.LeftAlone, Fighters.Team(Man), Fighters.Team(Teacher, Dummy));
        BattleTeam theirs = battle.GetTeam(CampType.E_RED);
        battle.SelectTarget(theirs.roles.Find(role => role.resId == (spares ? Dummy : Teacher)));
        Until(battle, () => battle.Round == 4);
        Assert.Equal(spares, theirs.foiler != null);
    }

    [Theory]
    [InlineData(20007, true)]
    [InlineData(20002, false)]
    public void What_asks_for_both_forces_is_ended_by_two_of_each(uint fourth, bool ends)
    {
        BattleSys battle = Answered(WardAnswer.BothForces, Fighters.Team(20016, 20021, 20001, fourth), Fighters.Team(Teacher));
        BattleTeam theirs = battle.GetTeam(CampType.E_RED);
        battle.SelectTarget(theirs.roles[0]);
        Until(battle, () => battle.Round == 4);
        Assert.Equal(ends, theirs.foiler != null);
    }

    /// <summary>Nobody falls before it is seen what came of it.</summary>
    static BattleSys Answered(WardAnswer answer, CSTeam ours, CSTeam theirs)
    {
        BattleSys battle = BattleSys.Create(new() { type = BattleType.E_TaskMonster, blue = ours, red = theirs, answer = _ => answer })!;
        battle.StartFight();
        foreach (RoleBase role in battle.GetTeam(CampType.E_BLUE).roles.Concat(battle.GetTeam(CampType.E_RED).roles)) role.hurt.stateNeg.immuneattack = 1;
        return battle;
    }
}
