namespace Qelmarch.Game.Tests.Battle;

public sealed class BattleSysTests : IDisposable
{
    readonly TestGame game = new TestGame().Load();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_fight_runs_to_its_end_by_itself()
    {
        BattleSys battle = Fighters.Fight([20001, 20002, 20006], [22001, 22002, 22004]);
        Fighters.Finish(battle);
        Assert.Equal(BattleState.E_Over, battle.batState);
        Assert.InRange(battle.Round, 1, BattleSys.LastRound);
    }
}
