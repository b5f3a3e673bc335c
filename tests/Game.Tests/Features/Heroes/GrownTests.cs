/*
 * Raises a used skill of the main hero level by level inside GrownSys.Watch and expects the page
 * at the third step only.
 */
using Qelmarch.Game.Tests.Map;

namespace Qelmarch.Game.Tests;

public sealed class GrownTests : IDisposable
{
    readonly MapFixture map = new();

    public void Dispose() => map.Dispose();

    [Fact]
    public void Small_steps_are_told_together_as_soon_as_they_show_in_a_fight()
    {
        SkillDataCS move = MapFixture.Account.GetHero(CNetSys.MainHero)!.skill_lst.Find(static one => one.used)!;
        map.Game.Run(2);
        Assert.Equal([false, false, true, false], Enumerable.Range(0, 4).Select(_ => IsTold()).ToArray());

        bool IsTold()
        {
            Assert.True(GrownSys.Watch(() => ++move.level > 0));
            bool isShown = CGameRoot.SystemIsOn(SystemEnum.Grown);
            // Closed after each step, so that an open page can only come from the latest one.
            CGameRoot.CloseOverlapState(SystemEnum.Grown);
            return isShown;
        }
    }
}
