namespace Qelmarch.Game;

/// <summary>Page with the operators' notice, as it was when the page was opened.</summary>
public sealed class NoticeSys() : PageSys<NoticeSys, UINoticePageView>("uisetting/uinoticepage")
{
    [Promised] public static void OpenSys() => CGameRoot.OverlapState(SystemEnum.Notice);

    protected override void AddFunction()
    {
        View.ContentDesc_Text.Text = RemoteSetControl.Instance.GetNotice().Replace('^', '\n');
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
    }
}
