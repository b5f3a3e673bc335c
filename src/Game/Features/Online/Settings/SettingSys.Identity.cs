namespace Qelmarch.Game;

// The part of the page for player, playing time and backups.
public sealed partial class SettingSys
{
    /// <summary>Characters of the computer's id that the page shows.</summary>
    const int ShownDigits = 32;

    /// <summary>Time of the backup that the page shows; default when there is none.</summary>
    DateTime shownBackup;
    /// <summary>True while the player waits for a backup.</summary>
    bool isBackupAsked;

    protected override void SysUpdate()
    {
        UpdateCloud();
        if (Account.GetLastFileCopyTime() == shownBackup) return;
        ShowBackup();
        if (isBackupAsked) MessageTipSys.ShowMessage(SaveTexts.BackupIsMade);
        isBackupAsked = false;
    }

    void AddBackup()
    {
        isBackupAsked = false;
        View.AddListeners(View.BackUpNow_Button, Sounds.Tap, BackUp);
        View.AddListeners(View.CopyNow_Button, Sounds.Tap, BackUp);
        View.BackUpNow_Button.Interactable = View.CopyNow_Button.Interactable = RemoteSetControl.Instance.OpenFileBackup;
        View.AddListeners(View.LastBackup_Button, Sounds.Tap, () =>
        {
            Account.CheckRW(isAuto: false);
            ShowBackup();
        });
    }

    void BackUp()
    {
        if (!Account.CheckRW(isAuto: false)) return;
        isBackupAsked = true;
        CNetSys.BackupAll();
    }

    void RefreshPage()
    {
        DateTime first = Account.GetFirstTime();
        TimeParts played = GameUtil.MinutesToTimeParts(Account.GetOnlineTotal(), withDays: true);
        string device = AccountMag.Identify;

        View.PlayerID.Text = GameUtil.GetText(SettingTexts.PlayerId, AccountMag.PlayerID);
        View.DeviceID.Text = GameUtil.GetText(SettingTexts.DeviceId, device[..Math.Min(device.Length, ShownDigits)]);
        View.RegisteData.Text =
            GameUtil.GetText(SettingTexts.Created, first.Year, first.Month, first.Day, GameUtil.DaysBetween(PlatformTime.Now, first));
        View.OnlineData.Text = GameUtil.GetText(SettingTexts.Played, played.days, played.hours, played.minutes);
        View.TodayAd.Text = GameUtil.GetText(SettingTexts.Adverts, AdController.Instance.TotalDayAd, AdController.Instance.adTotalNum);
        View.Version.Text = GameUtil.GetText(SettingTexts.Version, Device.Version);
        ShowBackup();
    }

    void ShowBackup()
    {
        shownBackup = Account.GetLastFileCopyTime();
        // The account may have come from another computer, and backups can be deleted.
        bool isMissing = shownBackup == default || !Account.Backups.Any(static copy => copy.playerId == AccountMag.PlayerID);
        bool canWrite = DeviceBaseControl.HasStoragePermission();
        if (!isMissing) View.LastBackup.Text = GameUtil.GetText(SettingTexts.LastBackup, GameUtil.DateToText(shownBackup));
        else View.LastBackup.Text = GameUtil.GetText(canWrite ? SettingTexts.NoBackup : SettingTexts.FolderIsClosed);
        View.LastBackup_Button.Object.Active = isMissing && !canWrite;
    }
}
