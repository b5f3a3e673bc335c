namespace Qelmarch.Game;

public sealed class UIMaskPageView : BaseUIView
{
    [Bind] public readonly Label Content_Text = null!;
}

/// <summary>Keeps the player from tapping while something takes long, and says what it is.</summary>
public sealed class UIMaskSys : CGameOverlapSys<UIMaskSys>
{
    UIMaskPageView? view;
    string content = "";

    public static void OpenSys(string text)
    {
        Instance.content = text;
        if (Instance.view != null) Instance.view.Content_Text.Text = text;
        else CGameRoot.OverlapState(SystemEnum.LoadMask);
    }

    public static void CloseSys() => CGameRoot.CloseOverlapState(SystemEnum.LoadMask);

    protected override void SysEnter()
    {
        base.SysEnter();
        view = UIManager.Instance.GetUI<UIMaskPageView>("uisetting/uimaskpage");
        view?.UIEnter();
        if (view != null) view.Content_Text.Text = content;
    }

    protected override void SysLeave()
    {
        view?.UILeave();
        view = null;
    }
}
