namespace Qelmarch.Game;

/// <summary>
/// One feature of the game: a page, an overlay, the account, the map. The root creates, loads, builds, enters and leaves it; a
/// system only fills in what happens then. A fault in one system is logged and leaves the others alone.
/// </summary>
public abstract class CGameSystem : Component
{
    bool isLeaving;

    /// <summary>Scripts may lock a system. It is then never entered.</summary>
    public bool IsSysOk { get; set; } = true;
    /// <summary>On the screen, and updated.</summary>
    public bool IsSysEnter { get; private set; }

    /// <summary>By which everybody opens it.</summary>
    public SystemEnum State { get; internal set; }

    /// <summary>There is something to see when it is entered.</summary>
    public virtual bool HasPage => false;

    /// <summary>Gets its page ready for whoever opens it for the first time.</summary>
    public virtual void Foresee() { }

    /// <summary>At creation. Other systems can't be looked up yet.</summary>
    protected virtual void SysAwake() { }
    /// <summary>Once, before anything is loaded: the place to register listeners that stay.</summary>
    protected virtual void SysInit() { }
    protected virtual void LoadData() { }
    /// <summary>Once, when everything is loaded and the game is about to begin.</summary>
    protected virtual void SysBuild() { }
    protected virtual void SysEnter() { }
    /// <summary>At most as often as the root allows, while entered.</summary>
    protected virtual void SysUpdate() { }
    protected virtual void SysLeave() { }

    protected override void OnCreated() => SysAwake();
    protected override void OnDestroyed() => Notify.Event.Unregister(this);

    // A fault while loading isn't caught: a game that went on would save what it failed to read.
    internal void Load()
    {
        SysInit();
        LoadData();
    }

    internal void Build() => Guard(static system => system.SysBuild(), nameof(SysBuild));
    internal void Update() => Guard(static system => system.SysUpdate(), nameof(SysUpdate));

    /// <summary>False when a fault has left it half open.</summary>
    internal bool Enter()
    {
        if (!IsSysOk || IsSysEnter) return true;
        IsSysEnter = true;
        return Lua.Call($"Lua{Object.Name}.SysEnter") || Guard(static system => system.SysEnter(), nameof(SysEnter));
    }

    internal void Leave()
    {
        if (!IsSysEnter || isLeaving) return;
        isLeaving = true;   // two that close each other would never come to an end
        if (!Lua.Call($"Lua{Object.Name}.SysLeave")) Guard(static system => system.SysLeave(), nameof(SysLeave));
        isLeaving = IsSysEnter = false;
    }

    bool Guard(Action<CGameSystem> step, string name)
    {
        try { step(this); }
        catch (Exception fault)
        {
            Log.Fault(fault, $"{Object.Name}.{name}");
            return false;
        }
        return true;
    }
}

/// <summary>A system of which there is one, for everybody to ask.</summary>
public abstract class CGameSys<T> : CGameSystem where T : CGameSys<T>
{
    public static T Instance { get; private set; } = null!;

    protected override void SysAwake()
    {
        if (!Instance.Exists()) Instance = (T)this;
    }

    protected override void SysEnter()
    {
        AddFunction();
        AddEventListener();
    }

    /// <summary>Binds the controls of the page, each time it opens.</summary>
    protected virtual void AddFunction() { }
    /// <summary>Registers for events, each time the page opens; it unregisters when it leaves.</summary>
    protected virtual void AddEventListener() { }
}
