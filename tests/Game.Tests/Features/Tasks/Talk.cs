namespace Qelmarch.Game.Tests.Features.Tasks;

/// <summary>Taps through talks as a player does.</summary>
static class Talk
{
    /// <summary>Taps after which a talk must have ended.</summary>
    const int MaxTaps = 100;
    /// <summary>Frames in which a talk that hands in a task ends after its last words.</summary>
    const int FramesOfSilence = 50;

    public static bool IsOpen => CGameRoot.SystemIsOn(SystemEnum.Story);

    static UIStoryView Page => UIManager.Instance.GetUI<UIStoryView>("uistory/uistory")!;
    static UISpeakerView Speaker => Page.Player.Object.Active ? Page.Player : Page.Others;

    public static string Words => Speaker.TxtContent.Text;

    public static void Tap() => Page.bgMaskImg.Clicked!();

    public static void Skip() => Press(Speaker.Skip);
    public static void Leave() => Press(Speaker.Leave);

    static void Press(Button button)
    {
        Assert.True(button.Object.Active);
        button.Clicked!();
    }

    public static void ToTheEnd()
    {
        Assert.True(IsOpen);
        for (int taps = 0; IsOpen; taps++)
        {
            Assert.True(taps < MaxTaps, "This talk has no end.");
            string words = Words;
            Tap();
            for (int frames = 0; IsOpen && Words == words && frames < FramesOfSilence; frames++) World.Frame(.1);
        }
    }
}
