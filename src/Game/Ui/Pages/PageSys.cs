using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>
/// A system with a page of its own, which is open as long as the system is entered, as the main state or over another. Controls are
/// bound in <see cref="CGameSys{T}.AddFunction"/>; what the page listens to ends with it.
/// </summary>
/// <param name="unloads">The page isn't kept for the next time: it is large, or rarely seen.</param>
public abstract class PageSys<T, TView>(string page, bool unloads = false) : CGameSys<T>
    where T : PageSys<T, TView>
    where TView : BaseUIView, new()
{
    public override bool HasPage => true;

    public override void Foresee() => PageLoader.Foresee(page);

    /// <summary>Always there while the system is entered.</summary>
    protected TView View { get; private set; } = null!;

    /// <summary>What the player has, and all that he can do with it.</summary>
    protected static CNetSys Account => CNetSys.Instance;

    /// <summary>For a page that lies over another one.</summary>
    public virtual void Close() => CGameRoot.CloseOverlapState(State);

    // Without its page a system isn't entered: the root goes back to where the player was.
    protected override void SysEnter()
    {
        View = UIManager.Instance.GetUI<TView>(page) ?? throw new FileNotFoundException("A system can't do without its page.", page);
        View.UIEnter();
        base.SysEnter();
    }

    protected override void SysLeave()
    {
        if (!View.Exists()) return;
        Notify.Event.Unregister(View);
        NotifyNet.Event.Unregister(View);
        View.UILeave();
        if (unloads) UIManager.Instance.UnloadUI(page);
    }

    /// <summary>Hears of something as long as the page is open. What must always be heard is registered in SysInit.</summary>
    protected void Listen(EventId id, Action heard) => Notify.Event.Register(id, View, heard);
    protected void Listen(EventId id, Action<Notify.Args?> heard) => Notify.Event.Register(id, View, heard);
    protected void Listen(CNetMsgID id, Action heard) => NotifyNet.Event.Register(id, View, heard);
    protected void Listen(CNetMsgID id, Action<IExtensible?> heard) => NotifyNet.Event.Register(id, View, heard);
}
