using System.Numerics;
using Qelmarch.Game.Tests.Map;

namespace Qelmarch.Game.Tests.Features.Tasks;

public sealed class SilenceTests : IDisposable
{
    readonly MapFixture map = new();

    public void Dispose() => map.Dispose();

    [Fact]
    public void Who_has_been_moved_to_tears_learns_the_rest_when_he_moves_on()
    {
        map.Game.Run(4);
        SilenceSys.Keep(then: static () => MessageTipSys.ShowMessage("学会了新招"));
        map.Game.Run(SilenceSys.Breath + 3);
        Assert.Equal((false, 0), (CGameRoot.SystemIsOn(SystemEnum.Silence), Tips()));
        map.Tap(MapFixture.Role.agent.Position + new Vector2(1, 0));
        map.Game.Run(.4);
        Assert.Equal(1, Tips());

        static int Tips() => UIManager.Instance.uiRoot.AllBelow<UIMessageTipItemView>().Count(static tip => tip.Object.Active);
    }
}
