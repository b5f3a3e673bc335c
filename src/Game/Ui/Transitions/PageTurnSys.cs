namespace Qelmarch.Game;

public sealed class UIPageTurnView : BaseUIView
{
    [Bind] public readonly Image img_bg = null!;
    [Bind] public readonly Label Text = null!;
}

/// <summary>A page that a script can let the game rest on.</summary>
public sealed class PageTurnSys : CGameSys<PageTurnSys>
{
    UIPageTurnView? view;

    protected override void SysEnter()
    {
        view = UIManager.Instance.GetUI<UIPageTurnView>("uipageturn/uipageturn");
        view?.UIEnter();
        base.SysEnter();
    }

    protected override void SysLeave()
    {
        view?.UILeave();
        view = null;
    }
}
