namespace Qelmarch.Game.Tests.Features.Tasks;

/// <summary>What a player does while somebody speaks: tap.</summary>
static class Talk
{
    const int Longest = 100;

    public static bool IsOpen => CGameRoot.SystemIsOn(SystemEnum.Story);

    public static void Tap() => UIManager.Instance.GetUI<UIStoryView>("uistory/uistory")!.bgMaskImg.Clicked!();

    public static void Skip()
    {
        UIStoryView page = UIManager.Instance.GetUI<UIStoryView>("uistory/uistory")!;
        (page.Player.Object.Active ? page.Player : page.Others).Skip.Clicked!();
    }

    public static void ToTheEnd()
    {
        Assert.True(IsOpen);
        for (int taps = 0; IsOpen; taps++)
        {
            Assert.True(taps < Longest, "This talk has no end.");
            Tap();
        }
    }
}
