/*
 * Checks what a lost fight costs the player and that a fight in which nothing moves ends by
 * itself. Both tests begin a fight on the fixture's map; the first reports the defeat by hand, the
 * second lets frames run until the result page is on.
 */
namespace Qelmarch.Game.Tests.Map;

public sealed class DefeatTests : IDisposable
{
    readonly MapFixture map = new();

    public void Dispose() => map.Dispose();

    /// <summary>
    /// The limit lies between the first two rows: a defeat at level 41 counts, one at level 40
    /// doesn't.
    /// </summary>
    [Theory]
    [InlineData(BattleType.E_Normal, 41, 1)]
    [InlineData(BattleType.E_Normal, 40, 0)]
    [InlineData(BattleType.E_BattleGround, 60, 0)]   // a defeat in the battleground only ends the visit
    public void Defeat_ends_automatic_walking_and_weakens_players_above_level_40(BattleType type, uint level, int deaths)
    {
        MapFixture.Account.ImproveLevel(CNetSys.MainHero, level);
        MainGamePageSys.Instance.SetAutoMove(true);
        uint monster = MapFixture.Things.Of<Monster2D>().First().plantId;
        Assert.True(MapFixture.Map.Begin(type == BattleType.E_BattleGround ? BattleGroundFight.Of(1) : new WildFight(type, monster)));
        MapFixture.Map.OnBattleFinish(won: false, quit: true);
        Assert.Equal((false, deaths), (MainGamePageSys.Instance.autoMove, MapFixture.Account.accountCS.dead_count));
        map.Game.Run(3);
    }

    /// <summary>When no fighter can act any more, that is a fault of the game.</summary>
    [Fact]
    public void Fights_that_stand_still_end_without_weakening_the_player()
    {
        MapFixture.Account.ImproveLevel(CNetSys.MainHero, 41);
        Assert.True(MapFixture.Map.Begin(new WildFight(BattleType.E_Normal, MapFixture.Things.Of<Monster2D>().First().plantId)));
        Until(static () => BattleUISys.Instance.Battle is { batState: BattleState.E_Update });
        BattleSys fight = BattleUISys.Instance.Battle!;
        RoleBase enemy = fight.GetTeam(CampType.E_RED).roles[0];
        enemy.state.HurtAttachOne(OneStateEnum.E_Floating);
        enemy.SetFrozen(true);
        // Nobody reports a result here, so the battle has to notice the standstill itself.
        Until(static () => CGameRoot.SystemIsOn(SystemEnum.BattleResult));
        // At level 41 an ordinary defeat would count 1, so 0 shows that this end isn't taken for
        // one.
        Assert.Equal((BattleEnd.StoodStill, 0), (fight.Outcome, MapFixture.Account.accountCS.dead_count));
    }

    /// <summary>
    /// Allows 2000 steps, about 67 seconds of game time. The condition is asked once more at the
    /// end, so it must have no side effects.
    /// </summary>
    void Until(Func<bool> isSo)
    {
        for (int i = 0; i < 2000 && !isSo(); i++) map.Game.Run(1 / 30.0);
        Assert.True(isSo());
    }
}
