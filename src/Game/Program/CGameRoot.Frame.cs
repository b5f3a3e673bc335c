namespace Qelmarch.Game;

// Loading, entering, and what happens in each frame, in this order.
public sealed partial class CGameRoot
{
    const int ShortestBackupPause = 300, LongestBackupPause = 600, OnlineMinute = 60;

    /// <summary>
    /// Updates of systems in a second, at most. Twice what a usual display shows: a frame a hair too short would otherwise miss its update.
    /// </summary>
    public float uiUpdateFrame = 120;

    double lastUpdate, nextBackup, nextMinute;

    protected override void OnStart()
    {
        if (firstSystem != SystemEnum.None) SwitchState(firstSystem);
        PlanBackup();
        nextMinute = Clock.SinceStart + OnlineMinute;
    }

    /// <summary>Every system reads what it keeps, the account first of all that need it.</summary>
    public static void LoadFileData()
    {
        foreach (CGameSystem system in systems.Values) system.Load();
    }

    /// <summary>The game begins: every system builds what it shows, and those that always run are entered.</summary>
    public static void EnterGame()
    {
        foreach (CGameSystem system in systems.Values) system.Build();
        foreach (SystemEnum state in Stay) systems[state].Enter();
    }

    protected override void OnUpdate()
    {
        if (!CNetSys.Instance.IsGameBegun) return;
        if (Clock.Now - lastUpdate > 1 / uiUpdateFrame)
        {
            lastUpdate = Clock.Now;
            foreach (SystemEnum state in Stay) systems[state].Update();
            foreach ((SystemEnum state, CGameSystem system) in systems)
                if (system.IsSysEnter && !Stay.Contains(state)) system.Update();
        }
        GameTime.Instance.Tick();
        BattleUISys.Instance.TickBattle();
        if (Clock.SinceStart >= nextBackup && RemoteSetControl.Instance.OpenFileBackup)
        {
            PlanBackup();
            Notify.Event.Firedelay(SaveRequestId.E_Backup);
        }
        if (Clock.SinceStart >= nextMinute)
        {
            nextMinute = Clock.SinceStart + OnlineMinute;
            CNetSys.Instance.OnSetOnlineMinut(1);
            CNetSys.Instance.TriggerDaily(AchieveEnum.E_Online, 1);
        }
    }

    /// <summary>All updates of the frame are done: now files are written, then whoever watches the account hears of it.</summary>
    protected override void OnAfterUpdate()
    {
        Notify.Event.Update();
        CNetSys.Instance.SaveChanges();
        NotifyNet.Event.Update();
    }

    /// <summary>The last frame's changes must not be lost.</summary>
    static void SavePending()
    {
        Notify.Event.Update();
        CNetSys.Instance.CloseFiles();
    }

    void PlanBackup() => nextBackup = Clock.SinceStart + Chance.Whole(ShortestBackupPause, LongestBackupPause);
}
