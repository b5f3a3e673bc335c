namespace Qelmarch.Game;

public sealed class UIAdMaskView : BaseUIView
{
    [Bind] public readonly Image ImgBg = null!;
    [Bind] public readonly Label DescText = null!;
}

/// <summary>Lies over the game while an advert is shown.</summary>
public sealed class AdMaskSys : CGameOverlapSys<AdMaskSys>
{
    const string Page = "uiloading/uiadmask";

    UIAdMaskView? view;
    string text = "";

    public static void OpenWithText(string text)
    {
        Instance.text = text;
        if (Instance.view != null) Instance.view.DescText.Text = text;
        else CGameRoot.OverlapState(SystemEnum.AdMaskTransfer);
    }

    public static void Close()
    {
        Instance.text = "";
        CGameRoot.CloseOverlapState(SystemEnum.AdMaskTransfer);
    }

    protected override void SysEnter()
    {
        view = UIManager.Instance.GetUI<UIAdMaskView>(Page);
        view?.UIEnter();
        if (view != null) view.DescText.Text = text;
        base.SysEnter();
    }

    protected override void SysLeave()
    {
        view?.UILeave();
        view = null;
        UIManager.Instance.UnloadUI(Page);
    }
}
