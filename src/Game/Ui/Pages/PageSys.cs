using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>
/// A system with a page, which is open while the system is entered. Controls are bound in <see cref="CGameSys{T}.AddFunction"/>; listeners
/// that are added with Listen end with the page.
/// </summary>
/// <param name="unloads">True when the page is destroyed on leaving, because it is large or rarely seen.</param>
public abstract class PageSys<T, TView>(string page, bool unloads = false) : CGameSys<T>
    where T : PageSys<T, TView>
    where TView : BaseUIView, new()
{
    public override bool HasPage => true;
    protected override bool CanUpdate => View.Exists();

    public override void Foresee() => PageLoader.Foresee(page);

    /// <summary>The page's view; set while the system is entered.</summary>
    protected TView View { get; private set; } = null!;

    protected static CNetSys Account => CNetSys.Instance;

    /// <summary>Closes the page when it is an overlay.</summary>
    public virtual void Close() => CGameRoot.CloseOverlapState(State);

    // When the page is missing, the root returns to the state before.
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

    /// <summary>Listens to an event while the page is open.</summary>
    protected void Listen(EventId id, Action heard) => Notify.Event.Register(id, View, heard);
    protected void Listen(EventId id, Action<Notify.Args?> heard) => Notify.Event.Register(id, View, heard);
    protected void Listen(CNetMsgID id, Action heard) => NotifyNet.Event.Register(id, View, heard);
    protected void Listen(CNetMsgID id, Action<IExtensible?> heard) => NotifyNet.Event.Register(id, View, heard);
}
