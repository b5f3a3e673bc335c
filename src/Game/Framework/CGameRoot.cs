using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Opens, updates and closes the systems of the game. One system has the main state; any number of overlays can lie over it.
/// </summary>
[OpenToScripts]
public abstract class CGameRoot : TUSingleton<CGameRoot>
{
    /// <summary>Systems that are entered when the game begins, and never left.</summary>
    static readonly SystemEnum[] Stay = [SystemEnum.MainBG, SystemEnum.UIInput, SystemEnum.Economic];
    static readonly List<SystemEnum> Overlays = [];
    static Dictionary<SystemEnum, CGameSystem> systems = [];

    // Declared here, as scripts don't see the members of a base class that belong to the class and not to its object.
    public static new CGameRoot Instance => TUSingleton<CGameRoot>.Instance;

    /// <summary>Most updates of systems in a second. It is twice the rate of usual displays, so that no frame misses its update.</summary>
    public float uiUpdateFrame = 120;

    double lastUpdate;

    /// <summary>The first state of the game.</summary>
    public SystemEnum firstSystem = SystemEnum.Start;

    /// <summary>Version of the game's rules. The engine must have the same.</summary>
    public string version = typeof(CGameRoot).Assembly.GetName().Version?.ToString(3) ?? "";

    // Scripts can keep things of their own here. The game doesn't read them.
    [Promised] public SoundSource? uiAudioSource;
    [Promised] public Camera? worldCam;
    [Promised] public bool isDrag;

    /// <summary>Camera that draws the interface.</summary>
    [Promised] public static Camera? uiCam => Camera.Interface;

    /// <summary>True while the window is hidden, and when the game ends.</summary>
    [Promised] public bool IsPaused { get; private set; }

    /// <summary>The system that has the main state; null before the first one.</summary>
    public static CGameSystem? curSystem { get; private set; }
    public static SystemEnum mCurState { get; private set; }
    public static SystemEnum mPreState { get; private set; }
    /// <summary>The open overlays, in the order in which they were opened.</summary>
    [Promised] public static IReadOnlyList<SystemEnum> mOverlapState => Overlays;
    /// <summary>Every system, in the order of creation.</summary>
    public static IReadOnlyDictionary<SystemEnum, CGameSystem> mSysDic => systems;
    /// <summary>Systems that are updated whatever page is open.</summary>
    [Promised] public static IReadOnlyList<SystemEnum> mStayStateDict => Stay;

    /// <summary>True while the pointer is pressed on something of the interface.</summary>
    [Promised] public static bool IsPointOnUI => Input.HasTouch && Pointer.IsOverInterface;
    /// <summary>Where the pointer is pressed, in pixels from the lower left corner; (0, 0) while it isn't.</summary>
    [Promised] public static Vector2 PointPosition => Input.PointPosition;

    // Called with the state that was left or entered.
    public static event Action<SystemEnum>? stateLeaveCallback, stateEnterCallback, overStateLeaveCallback, overStateEnterCallback;

    /// <summary>Creates all systems, in the order in which they are loaded, built and updated.</summary>
    protected abstract Dictionary<SystemEnum, CGameSystem> CreateSystems();

    /// <summary>Saves what has changed, before the game ends.</summary>
    protected abstract void SavePending();

    /// <summary>Loads the main record of the account again, without the changes that weren't saved.</summary>
    public abstract void Reset();

    /// <summary>Shows a tip, so that the author of a script sees that it runs.</summary>
    public abstract void Test();

    protected override void OnCreated()
    {
        base.OnCreated();
        mCurState = mPreState = SystemEnum.None;
        curSystem = null;
        stateLeaveCallback = stateEnterCallback = overStateLeaveCallback = overStateEnterCallback = null;
        Overlays.Clear();
        systems = CreateSystems();
        Device.Paused += OnPaused;
        Device.Quitting += OnQuitting;
    }

    protected override void OnDestroyed()
    {
        Device.Paused -= OnPaused;
        Device.Quitting -= OnQuitting;
        base.OnDestroyed();
    }

    void OnPaused(bool paused) => IsPaused = paused;

    void OnQuitting()
    {
        IsPaused = true;
        SavePending();
    }

    protected override void OnStart()
    {
        if (firstSystem != SystemEnum.None) SwitchState(firstSystem);
    }

    /// <summary>Lets every system read its files. The account comes before the systems that need it.</summary>
    public static void LoadFileData()
    {
        foreach (CGameSystem system in systems.Values) system.Load();
    }

    /// <summary>Begins the game: builds all systems, and enters those that always run.</summary>
    public static void EnterGame()
    {
        foreach (CGameSystem system in systems.Values) system.Build();
        foreach (SystemEnum state in Stay) systems[state].Enter();
    }

    protected override void OnUpdate()
    {
        if (Clock.Now - lastUpdate <= 1 / uiUpdateFrame) return;
        lastUpdate = Clock.Now;
        foreach (SystemEnum state in Stay) systems[state].Update();
        foreach ((SystemEnum state, CGameSystem system) in systems)
            if (system.IsSysEnter && !Stay.Contains(state)) system.Update();
    }

    /// <summary>Makes another system the main one. For the present state, only the listeners are called again.</summary>
    public static void SwitchState(SystemEnum state)
    {
        if (state != mCurState)
        {
            if (!systems.TryGetValue(state, out CGameSystem? next) || !next.IsSysOk) return;
            (CGameSystem? System, SystemEnum State, SystemEnum Previous) before = (curSystem, mCurState, mPreState);
            LeaveMainSystem();
            curSystem = next;
            mCurState = state;
            if (!next.Enter() && curSystem == next && before.System != null)
            {
                next.Leave();   // a page without working buttons would lock the player in
                (curSystem, mCurState, mPreState) = before;
                before.System.Enter();
            }
        }
        Tell(stateEnterCallback, mCurState);
    }

    /// <summary>Leaves the main system. If that system switches to another one meanwhile, the other one is left, too.</summary>
    static void LeaveMainSystem()
    {
        while (curSystem != null)
        {
            CGameSystem left = curSystem;
            SystemEnum state = mCurState;
            curSystem = null;
            left.Leave();
            mPreState = state;
            Tell(stateLeaveCallback, state);
        }
    }

    /// <summary>Closes all overlays and makes another system the main one.</summary>
    public static void SwitchStateSingleton(SystemEnum state)
    {
        CloseOverlays();
        SwitchState(state);
    }

    /// <summary>Opens an overlay over whatever is open.</summary>
    public static void OverlapState(SystemEnum state)
    {
        if (IsOpen(state)) return;
        systems.TryGetValue(state, out CGameSystem? system);
        if (system is { IsSysOk: false }) return;
        Overlays.Add(state);   // added first, because a system with nothing to show closes itself while it opens
        if (system?.Enter() == false)
        {
            system.Leave();
            Overlays.Remove(state);
        }
        if (Overlays.Contains(state)) Tell(overStateEnterCallback, state);
    }

    /// <summary>Closes all overlays and opens another one.</summary>
    public static void SwitchOverlapUIState(SystemEnum state)
    {
        if (IsOpen(state)) return;
        CloseOverlays();
        OverlapState(state);
    }

    public static void CloseOverlapState(SystemEnum state)
    {
        if (!Overlays.Contains(state)) return;
        if (systems.TryGetValue(state, out CGameSystem? system))
        {
            Tell(overStateLeaveCallback, state);
            system.Leave();
        }
        Overlays.Remove(state);
    }

    public static bool SystemIsOn(SystemEnum state) => state == mCurState || Overlays.Contains(state);

    /// <summary>True when anything but the main page is open.</summary>
    public static bool HasSystemOn() => mCurState != SystemEnum.Main || Overlays.Count > 0;

    /// <summary>True when a page covers the map.</summary>
    public static bool HasSystemOn2() => mCurState != SystemEnum.Main || Overlays.Exists(Covers);

    /// <summary>False for tips, progress bars and reward icons, beside which the player sees and uses the map.</summary>
    public static bool Covers(SystemEnum state) => state is not (SystemEnum.MessageTip or SystemEnum.Progress or SystemEnum.Station);

    static bool IsOpen(SystemEnum state)
    {
        if (!Overlays.Contains(state)) return false;
        Log.Warning($"该系统已经打开，或者未正常关闭!!{state}");
        return true;
    }

    static void CloseOverlays()
    {
        // A system may close or open others as it is left. Those that it opens stay.
        foreach (SystemEnum state in Overlays.ToArray()) CloseOverlapState(state);
    }

    /// <summary>Calls the listeners. A fault in one is logged, so that the player doesn't get stuck between two pages.</summary>
    static void Tell(Action<SystemEnum>? listeners, SystemEnum state)
    {
        try { listeners?.Invoke(state); }
        catch (Exception fault) { Log.Fault(fault, $"A listener of {state}"); }
    }
}
