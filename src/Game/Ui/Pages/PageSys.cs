namespace Qelmarch.Game;

/// <summary>A system with a page of its own, which is open as long as the system is entered.</summary>
/// <param name="unloads">The page isn't kept for the next time: it is large, or rarely seen.</param>
public abstract class PageSys<T, TView>(string page, bool unloads = false) : CGameSys<T>
    where T : PageSys<T, TView>
    where TView : BaseUIView, new()
{
    protected TView? View { get; private set; }

    protected override void SysEnter()
    {
        View = UIManager.Instance.GetUI<TView>(page);
        if (View == null) return;
        View.UIEnter();
        base.SysEnter();
    }

    protected override void SysLeave()
    {
        View?.UILeave();
        View = null;
        if (unloads) UIManager.Instance.UnloadUI(page);
    }
}
