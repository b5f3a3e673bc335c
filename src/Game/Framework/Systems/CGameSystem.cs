namespace Qelmarch.Game;

/// <summary>
/// A feature of the game, such as a page, the account or the map. CGameRoot creates, loads, builds, enters and leaves it. A fault in one system
/// doesn't stop the others.
/// </summary>
public abstract class CGameSystem : Component
{
    bool isLeaving;

    /// <summary>False when a script has locked the system. It is never entered then.</summary>
    public bool IsSysOk { get; set; } = true;
    /// <summary>True while the system is on the screen and updated.</summary>
    public bool IsSysEnter { get; private set; }
    /// <summary>True once the system has been created.</summary>
    [Promised] public bool IsSysInit { get; private set; }

    /// <summary>Table of a script whose functions SysEnter and SysLeave replace those of the system.</summary>
    public string luaScriptName => $"Lua{Object.Name}";

    /// <summary>The state by which the system is opened.</summary>
    public SystemEnum State { get; internal set; }

    /// <summary>True when the system has something to show.</summary>
    public virtual bool HasPage => false;

    /// <summary>False when the page is missing, because a script has opened the system in its own way.</summary>
    protected virtual bool CanUpdate => true;

    /// <summary>True when something waits for the player behind the button that opens the system.</summary>
    public virtual bool HasRedDot => false;

    /// <summary>Prepares the page, so that it opens quickly for the first time.</summary>
    public virtual void Foresee() { }

    /// <summary>Called when the system is created. Others can't be used yet.</summary>
    protected virtual void SysAwake() { }
    /// <summary>Called once, before anything is loaded. Register lasting listeners here.</summary>
    protected virtual void SysInit() { }
    protected virtual void LoadData() { }
    /// <summary>Called once, when everything is loaded and the game is about to begin.</summary>
    protected virtual void SysBuild() { }
    protected virtual void SysEnter() { }
    /// <summary>Called while the system is entered, but not more often than CGameRoot allows.</summary>
    protected virtual void SysUpdate() { }
    protected virtual void SysLeave() { }

    /// <summary>Saves and ends the program.</summary>
    [Promised] public void QuitGame() => Device.Host.Quit();

    protected override void OnCreated()
    {
        SysAwake();
        IsSysInit = true;
    }

    protected override void OnDestroyed() => Notify.Event.Unregister(this);

    // A fault while loading isn't caught: the game would go on and overwrite the save that it couldn't read.
    internal void Load()
    {
        SysInit();
        LoadData();
    }

    internal void Build() => Guard(static system => system.SysBuild(), nameof(SysBuild));

    internal void Update()
    {
        if (CanUpdate) Guard(static system => system.SysUpdate(), nameof(SysUpdate));
    }

    /// <summary>False when a fault has left the system half open.</summary>
    internal bool Enter()
    {
        if (!IsSysOk || IsSysEnter) return true;
        IsSysEnter = true;
        return Lua.Call($"{luaScriptName}.SysEnter") || Guard(static system => system.SysEnter(), nameof(SysEnter));
    }

    internal void Leave()
    {
        if (!IsSysEnter || isLeaving) return;
        isLeaving = true;   // two systems may close each other
        if (!Lua.Call($"{luaScriptName}.SysLeave")) Guard(static system => system.SysLeave(), nameof(SysLeave));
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

/// <summary>A system of which there is one instance.</summary>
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

    /// <summary>Called each time the page opens, to bind its controls.</summary>
    protected virtual void AddFunction() { }
    /// <summary>Called each time the page opens, to register for events. They are unregistered when it closes.</summary>
    protected virtual void AddEventListener() { }
}
