namespace Qelmarch.Game.Tests.Map;

public sealed class DefeatTests : IDisposable
{
    readonly MapFixture map = new();

    public void Dispose() => map.Dispose();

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
}
