namespace Qelmarch.Game;

/// <summary>
/// Creates all systems, switches between them, and drives every frame of the game. One system has the main state; any number
/// of overlays may lie over it.
/// </summary>
public sealed partial class CGameRoot : TUSingleton<CGameRoot>
{
    static readonly SystemEnum[] Stay = [SystemEnum.MainBG, SystemEnum.UIInput, SystemEnum.Economic];
    static readonly List<SystemEnum> Overlays = [];
    static Dictionary<SystemEnum, CGameSystem> systems = [];
    static CGameSystem? curSystem;

    /// <summary>The first state of the game.</summary>
    public SystemEnum firstSystem = SystemEnum.Start;

    /// <summary>The version that the rules of the game have. That of the engine below must be the same.</summary>
    public string version = typeof(CGameRoot).Assembly.GetName().Version?.ToString(3) ?? "";

    public static SystemEnum mCurState { get; private set; }
    public static SystemEnum mPreState { get; private set; }
    /// <summary>The open overlays, in the order of their opening.</summary>
    [Promised] public static IReadOnlyList<SystemEnum> mOverlapState => Overlays;
    /// <summary>Every system, in the order of creation.</summary>
    public static IReadOnlyDictionary<SystemEnum, CGameSystem> mSysDic => systems;

    // Told the state that is left, or that is now there.
    public static event Action<SystemEnum>? stateLeaveCallback, stateEnterCallback, overStateLeaveCallback, overStateEnterCallback;

    protected override void OnCreated()
    {
        base.OnCreated();
        (mCurState, mPreState, curSystem) = (SystemEnum.None, SystemEnum.None, null);
        stateLeaveCallback = stateEnterCallback = overStateLeaveCallback = overStateEnterCallback = null;
        Overlays.Clear();
        systems = CreateSystems();
        Device.Quitting += SavePending;
    }

    protected override void OnDestroyed()
    {
        Device.Quitting -= SavePending;
        base.OnDestroyed();
    }

    /// <summary>Makes another system the main one. Asked for the state that is already there, it only tells so again.</summary>
    public static void SwitchState(SystemEnum state)
    {
        if (state != mCurState)
        {
            if (!systems.TryGetValue(state, out CGameSystem? next) || !next.IsSysOk) return;
            (CGameSystem? System, SystemEnum, SystemEnum) before = (curSystem, mCurState, mPreState);
            // One that is left may send the player somewhere itself: that is left again.
            while (curSystem != null)
            {
                (CGameSystem left, SystemEnum was) = (curSystem, mCurState);
                curSystem = null;
                left.Leave();
                mPreState = was;
                Tell(stateLeaveCallback, was);
            }
            (curSystem, mCurState) = (next, state);
            if (!next.Enter() && curSystem == next && before.System != null)
            {
                next.Leave();   // a page without working buttons would lock the player in
                (curSystem, mCurState, mPreState) = before;
                before.System.Enter();
            }
        }
        Tell(stateEnterCallback, mCurState);
    }

    /// <summary>The same, with every overlay closed first.</summary>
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
        Overlays.Add(state);   // at once: with nothing to show it may close itself as it opens
        if (system?.Enter() == false)
        {
            system.Leave();
            Overlays.Remove(state);
        }
        if (Overlays.Contains(state)) Tell(overStateEnterCallback, state);
    }

    /// <summary>Opens an overlay in the place of all others.</summary>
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

    /// <summary>Anything but the bare main page.</summary>
    public static bool HasSystemOn() => mCurState != SystemEnum.Main || Overlays.Count > 0;

    /// <summary>A page covers the map. Tips, progress bars and reward icons don't.</summary>
    public static bool HasSystemOn2() => mCurState != SystemEnum.Main || Overlays.Exists(Covers);

    public static bool Covers(SystemEnum state) => state is not (SystemEnum.MessageTip or SystemEnum.Progress or SystemEnum.Station);

    static bool IsOpen(SystemEnum state)
    {
        if (!Overlays.Contains(state)) return false;
        Log.Warning($"该系统已经打开，或者未正常关闭!!{state}");
        return true;
    }

    static void CloseOverlays()
    {
        // A system that is left may close others, and open some that are to stay.
        foreach (SystemEnum state in Overlays.ToArray()) CloseOverlapState(state);
    }

    /// <summary>Whoever fails to hear of it must not keep the player between two pages.</summary>
    static void Tell(Action<SystemEnum>? listeners, SystemEnum state)
    {
        try { listeners?.Invoke(state); }
        catch (Exception fault) { Log.Fault(fault, $"A listener of {state}"); }
    }
}
