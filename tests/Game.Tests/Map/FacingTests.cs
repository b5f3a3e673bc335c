/*
 * Checks how a direction becomes a facing: others turn to a straight side, up or down on a tie,
 * while the role also looks diagonally and gets center for a short step.
 */
namespace Qelmarch.Game.Tests.Map;

public class FacingTests
{
    [Theory]
    [InlineData(0, 1, EMapDir.top, EMapDir.top)]
    [InlineData(1, 1, EMapDir.top, EMapDir.righttop)]
    [InlineData(1.1f, 1, EMapDir.right, EMapDir.righttop)]
    [InlineData(-1, .2f, EMapDir.left, EMapDir.left)]
    [InlineData(-1, -1, EMapDir.down, EMapDir.leftdown)]
    [InlineData(.3f, .3f, EMapDir.top, EMapDir.center)]
    public void Figures_look_where_they_go(float x, float y, EMapDir others, EMapDir role)
    {
        Assert.Equal(others, RoleAgent.Facing(new(x, y)));
        Assert.Equal(role, new MapAgent().GetActorDir(new(x, y)));
    }
}
