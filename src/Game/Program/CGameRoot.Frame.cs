namespace Qelmarch.Game;

// Loads and enters the systems, and updates them in each frame.
public sealed partial class CGameRoot
{
    const int ShortestBackupPause = 300, LongestBackupPause = 600, OnlineMinute = 60;

    /// <summary>Most updates of systems in a second. It is twice the rate of usual displays, so that no frame misses its update.</summary>
    public float uiUpdateFrame = 120;

    double lastUpdate, nextBackup, nextMinute;

    protected override void OnStart()
    {
        if (firstSystem != SystemEnum.None) SwitchState(firstSystem);
        PlanBackup();
        nextMinute = Clock.SinceStart + OnlineMinute;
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

    /// <summary>Delivers the delayed events and saves the account, after all updates of the frame.</summary>
    protected override void OnAfterUpdate()
    {
        Notify.Event.Update();
        CNetSys.Instance.SaveChanges();
        NotifyNet.Event.Update();
    }

    /// <summary>Saves the changes of the last frame before the game ends.</summary>
    static void SavePending()
    {
        Notify.Event.Update();
        CNetSys.Instance.CloseFiles();
    }

    void PlanBackup() => nextBackup = Clock.SinceStart + Chance.Whole(ShortestBackupPause, LongestBackupPause);
}
