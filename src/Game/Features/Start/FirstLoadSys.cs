using System.Collections;

namespace Qelmarch.Game;

/// <summary>
/// Loads settings, clock, account and scripts between the start page and the game. Servers that don't answer in time are skipped; where the game
/// can't go on, a window says so and ends it.
/// </summary>
public sealed partial class FirstLoadSys() : PageSys<FirstLoadSys, UILoadingView>(LoadingSys.Page)   // shares its page with the way to the first map
{
    /// <summary>Seconds until the game ends by itself after a message that it can't go on.</summary>
    const int QuitSeconds = 5;
    /// <summary>Seconds for which steps that a player understands stay on the screen.</summary>
    const float ReadingSeconds = .4f;
    /// <summary>Longest wait for the computer's address, in seconds.</summary>
    const double AddressSeconds = 1;
    /// <summary>Longest wait for the id of the computer, in seconds.</summary>
    const double DeviceSeconds = 5;

    /// <summary>True when the player is in the game.</summary>
    public bool enterGame { get; private set; }

    protected override void SysEnter()
    {
        ResPoolMgr.UnloadAll();
        base.SysEnter();
        Say(Startup.Begins);
        Run(LoadGame());
    }

    /// <summary>Shows what is being done.</summary>
    void Say(int text) => View.DescText.Text = GameUtil.GetText(text);

    /// <summary>Takes all steps, and ends the game when one of them fails.</summary>
    IEnumerator LoadGame()
    {
        Routine steps = Run(TakeSteps());
        yield return steps;
        if (steps.HasFailed) ConfirmWinSys.OpenQuit(GameUtil.GetText(Startup.StartFailed), QuitSeconds);
    }

    IEnumerator TakeSteps()
    {
        yield return null;   // shows the page first

        Say(Startup.ReadingSettings);
        yield return Wait.Seconds(ReadingSeconds);
        yield return RemoteBase.Init();

        Say(Startup.SettingClock);
        yield return Wait.Seconds(ReadingSeconds);
        yield return PlatformTime.Init();
        yield return FindAddress();

        if (Account.HasNoFiles && Account.Backups.Count > 0) yield return OfferBackups();
        Account.CheckDeleteBackupFolder();

        Say(Startup.FindingDevice);
        yield return Wait.Seconds(ReadingSeconds);
        yield return Waits.Until(static () => AccountMag.Identify.Length > 0, DeviceSeconds);
        if (AccountMag.Identify.Length == 0)
        {
            ConfirmWinSys.OpenQuit(GameUtil.GetText(Startup.DeviceIsUnknown), QuitSeconds);
            yield break;
        }

        Say(Startup.CheckingVersion);
        if (!CheckVersion()) yield break;
        yield return null;

        yield return LoadAccount();

        foreach ((string source, string function) in StartHooks.Signed())
        {
            if (!StartHooks.Allows(source, function))
            {
                AskToQuit(Startup.Error, Startup.CheckFailed);
                yield break;
            }
            yield return null;
        }

        yield return BuildAccount();
        EnterGame();
    }

    IEnumerator LoadAccount()
    {
        Say(Startup.LoadingAccount);
        yield return null;
        CGameRoot.LoadFileData();
        Say(Startup.TestingAccount);
        if (!Account.CheckGameerror())
        {
            Say(Startup.AccountIsDamaged);
            // A window asks the player what to do.
            while (!Account.IsSound) yield return null;
        }
        yield return null;
    }

    IEnumerator BuildAccount()
    {
        Say(Startup.PreparingTables);
        yield return null;
        Say(Startup.PreparingAccount);
        Account.OninitData();
        Account.CheckBackupReady();
        StatisticsMgr.LogInGame();
        yield return Wait.EndOfFrame;
        yield return null;
    }

    static IEnumerator FindAddress()
    {
        PlatformIP.StartIP();
        yield return Waits.Until(static () => !PlatformIP.IsLooking, AddressSeconds);
        if (PlatformIP.IP.Length > 0) Log.Info($"IP={PlatformIP.IP}");
    }

    /// <summary>Offers backups when the save is missing. Restoring one ends the game; this goes on when the player wants none.</summary>
    static IEnumerator OfferBackups()
    {
        bool skipped = false;
        UnlockWinSys.OpenSys(GameUtil.GetText(Questions.RestoreBackup), Ask);
        while (!skipped) yield return null;

        void Ask() => ConfirmWinSys.AskAboutLoss(GameUtil.GetText(Words.Notice),
            GameUtil.GetText(Questions.SkipBackup), GameUtil.GetText(Words.Skip), GameUtil.GetText(Words.Back), Skip, null);

        void Skip()
        {
            UnlockWinSys.Instance.Close();
            ConfirmWinSys.Instance.Close();
            Account.BeginAnew();
            skipped = true;
        }
    }

    /// <summary>False when this version can't be played any more; a window says so.</summary>
    static bool CheckVersion()
    {
        if (Device.Version != CGameRoot.Instance.version)
        {
            Log.Error($"当前版本{Device.Version},CGameRoot设置版本{CGameRoot.Instance.version}");
            ConfirmWinSys.OpenQuit(GameUtil.GetText(Startup.VersionsDiffer), QuitSeconds);
            return false;
        }
        if (!Utility.CheckVersionLower(Device.Version, RemoteSetControl.Instance.Version)) return true;
        if (RemoteSetControl.Instance.StorePage is { Length: > 0 } page) OfferStore(page);
        else AskToQuit(Words.Notice, Startup.VersionIsOld);
        return false;
    }

    /// <summary>Ends a running game when the operators have stopped its version meanwhile.</summary>
    internal static void EndOldVersion()
    {
        if (Utility.CheckVersionLower(Device.Version, RemoteSetControl.Instance.Version)) AskToQuit(Words.Notice, Startup.VersionIsStopped);
    }

    static void OfferStore(string page) => ConfirmWinSys.OpenSys(GameUtil.GetText(Words.Notice), GameUtil.GetText(Startup.VersionIsOld),
        GameUtil.GetText(Words.Quit), GameUtil.GetText(Words.Update), Device.Host.Quit, () => Device.Host.OpenLink(page));

    static void AskToQuit(int title, int text) =>
        ConfirmWinSys.OpenSys(GameUtil.GetText(title), GameUtil.GetText(text), "", "", Device.Host.Quit, Device.Host.Quit);

    void EnterGame()
    {
        Account.GameBegin();
        CNetSys.GameloginOK(PlatformTime.Now);
        Account.InitAdTime();
        GameTimeGlobal.Instance.InitData();
        CGameRoot.EnterGame();
        enterGame = true;
        MapSceneSys.EnterGame();
    }
}
