namespace Qelmarch.Game;

public sealed class UIAdMaskView : BaseUIView
{
    [Bind] public readonly Label DescText = null!, SentTitle_Text = null!, SentBody_Text = null!;
    [Bind] public readonly Image Fill = null!;
    [Bind] public readonly Button Leave_Button = null!, Link_Button = null!;
    [Bind] public readonly SceneObject Sheets = null!, Sent = null!;
}

/// <summary>
/// Covers the game while an advert is loaded and watched. Without an advert service, sheets of a wall newspaper take its place. The player can leave at
/// any time without a reward.
/// </summary>
public sealed class AdMaskSys() : PageSys<AdMaskSys, UIAdMaskView>("uiloading/uiadmask", unloads: true)
{
    /// <summary>Seconds for which an advert is shown, unless the service says otherwise.</summary>
    public const double ReadingSeconds = 15;
    /// <summary>Longest time of an advert from the service, in seconds.</summary>
    const double MaxSeconds = 60;

    /// <summary>Gives the reward; null while the advert is loaded, and once it has been watched.</summary>
    Action? watched;
    /// <summary>Called when the mask closes.</summary>
    Action? left;
    /// <summary>Seconds for which the advert has to be watched.</summary>
    double length;
    /// <summary>Time at which the advert has been watched, by <see cref="Clock.SinceStart"/>.</summary>
    double end;

    /// <param name="left">Called when the mask closes, for whatever reason.</param>
    public static void Open(Action left)
    {
        CGameRoot.OverlapState(SystemEnum.AdMaskTransfer);
        Instance.left = left;
    }

    /// <param name="sent">The service's advert; null for one of the game's own.</param>
    /// <param name="watched">Called once, when the advert has been watched. It has to close the mask.</param>
    /// <param name="tapped">Called when the player follows the advert's link.</param>
    internal void Show(Advert? sent, Action watched, Action tapped)
    {
        length = Math.Clamp(sent?.seconds ?? ReadingSeconds, 1, MaxSeconds);
        end = Clock.SinceStart + length;
        this.watched = watched;
        View.Sent.Active = sent != null;
        if (sent != null) ShowSent(sent, tapped);
        else ShowOwn();
        ShowTime();
    }

    protected override void AddFunction()
    {
        View.Fill.Fill = 0;
        View.AddListeners(View.Leave_Button, Sounds.Close, Close);
    }

    protected override void SysUpdate()
    {
        if (watched is not { } reward) return;
        ShowTime();
        if (Clock.SinceStart < end) return;
        watched = null;
        View.Leave_Button.Interactable = false;   // the reward is being given
        reward();
    }

    protected override void SysLeave()
    {
        watched = null;
        base.SysLeave();
        left?.Invoke();
        left = null;
    }

    /// <summary>Shows a sheet of the newspaper, each time the next one.</summary>
    void ShowOwn() => View.Sheets.Children[Account.GetAdTotalNum() % View.Sheets.Children.Count].Active = true;

    void ShowSent(Advert sent, Action tapped)
    {
        View.SentTitle_Text.Text = sent.title;
        View.SentBody_Text.Text = sent.text;
        View.Link_Button.Object.Active = Web.Address(sent.link) != null;
        View.AddListeners(View.Link_Button, Sounds.Tap, () =>
        {
            Device.Host.OpenLink(sent.link);
            tapped();
        });
    }

    void ShowTime()
    {
        double seconds = Math.Max(0, end - Clock.SinceStart);
        View.Fill.Fill = (float)(1 - seconds / length);
        View.DescText.Text = seconds > 0 ? GameUtil.GetText(GiftTexts.ReadOn, Math.Ceiling(seconds)) : GameUtil.GetText(GiftTexts.ReadEnough);
    }
}
