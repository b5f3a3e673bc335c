namespace Qelmarch.Game;

public sealed class UIAdMaskView : BaseUIView
{
    [Bind] public readonly Label DescText = null!;
    [Bind] public readonly Image Fill = null!;
    [Bind] public readonly Button Leave_Button = null!;
    [Bind] public readonly SceneObject Sheets = null!;
}

/// <summary>
/// The game's own adverts: sheets of a wall newspaper. One lies over the game until it has been read for long enough, or the player leaves without a
/// reward.
/// </summary>
public sealed class AdMaskSys() : PageSys<AdMaskSys, UIAdMaskView>("uiloading/uiadmask", unloads: true)
{
    public const double ReadingSeconds = 15;

    Action? watched;
    double end;

    /// <param name="watched">Called once, when the sheet has been read. It has to close the mask.</param>
    public static void Open(Action watched)
    {
        (Instance.watched, Instance.end) = (watched, Clock.SinceStart + ReadingSeconds);
        CGameRoot.OverlapState(SystemEnum.AdMaskTransfer);
    }

    protected override void AddFunction()
    {
        // Each time the next sheet is shown.
        int next = Account.GetAdTotalNum() % View.Sheets.Children.Count;
        for (int i = 0; i < View.Sheets.Children.Count; i++) View.Sheets.Children[i].Active = i == next;
        View.AddListeners(View.Leave_Button, Sounds.Close, Close);
        ShowTime();
    }

    protected override void SysUpdate()
    {
        ShowTime();
        if (watched is not { } reward || Clock.SinceStart < end) return;
        watched = null;
        View.Leave_Button.Interactable = false;   // the reward is being given
        reward();
    }

    protected override void SysLeave()
    {
        watched = null;
        base.SysLeave();
    }

    void ShowTime()
    {
        double left = Math.Max(0, end - Clock.SinceStart);
        View.Fill.Fill = (float)(1 - left / ReadingSeconds);
        View.DescText.Text = left > 0 ? GameUtil.GetText(GiftTexts.ReadOn, Math.Ceiling(left)) : GameUtil.GetText(GiftTexts.ReadEnough);
    }
}
