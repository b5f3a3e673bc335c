namespace Qelmarch.Game;

/// <summary>Runs every frame of the game: systems, timers, fights, backups, and saves at the end.</summary>
sealed partial class GameRoot : CGameRoot
{
    const int MinuteSeconds = 60;

    /// <summary>Real time of the next backup.</summary>
    double nextBackup;
    /// <summary>Real time at which the next minute is added to the time played.</summary>
    double nextMinute;

    /// <summary>Seconds between two backups, another number each time.</summary>
    public static int backupInterval => Chance.Whole(300, 600);
    /// <summary>Minutes that are added to the time played, once a minute.</summary>
    public static int onlineInterval => 1;

    protected override void OnStart()
    {
        base.OnStart();
        PlanBackup();
        nextMinute = Clock.SinceStart + MinuteSeconds;
    }

    protected override void OnUpdate()
    {
        if (!CNetSys.Instance.IsGameBegun) return;
        base.OnUpdate();
        GameTime.Instance.Tick();
        BattleUISys.Instance.TickBattle();
        if (Clock.SinceStart >= nextBackup && RemoteSetControl.Instance.OpenFileBackup)
        {
            PlanBackup();
            Notify.Event.Firedelay(SaveRequestId.E_Backup);
        }
        if (Clock.SinceStart >= nextMinute)
        {
            nextMinute = Clock.SinceStart + MinuteSeconds;
            CNetSys.Instance.OnSetOnlineMinut(onlineInterval);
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
    protected override void SavePending()
    {
        Notify.Event.Update();
        CNetSys.Instance.CloseFiles();
    }

    /// <summary>Does nothing, as every change is saved by itself.</summary>
    [Promised] public static void Save() { }

    public override void Reset() => CNetSys.Instance.UnLockAccount();

    public override void Test() => Tips.Send(NoticeTexts.ScriptRuns);

    void PlanBackup() => nextBackup = Clock.SinceStart + backupInterval;
}
