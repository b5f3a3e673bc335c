namespace Qelmarch.Game;

// The part of the page for player, playing time and backups.
public sealed partial class SettingSys
{
    const int ShownDigits = 32;

    /// <summary>Time of the backup that the page shows.</summary>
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
        CNetSys account = Account;
        DateTime first = account.GetFirstTime();
        TimeParts played = GameUtil.MinutesToTimeParts(account.GetOnlineTotal(), withDays: true);
        string device = AccountMag.Identify;

        Say(View.PlayerID, "玩家编号", AccountMag.PlayerID);
        Say(View.DeviceID, "设备编号", device[..Math.Min(device.Length, ShownDigits)] + "...");
        Say(View.RegisteData, "建号日期", $"{first.Year}.{first.Month}.{first.Day}({GameUtil.DaysBetween(PlatformTime.Now, first)}天)");
        Say(View.OnlineData, "在线时长", $"{played.days}天{played.hours}小时{played.minutes}分");
        Say(View.TodayAd, "观看广告", $"{AdController.Instance.TotalDayAd}(今日)-{AdController.Instance.adTotalNum}(总计)");
        Say(View.Version, "当前版本", $"V{Device.Version}");
        ShowBackup();
    }

    static void Say(Label line, string what, string value) => line.Text = $"{what}：<color=#FFCA75>{value}</color>";

    void ShowBackup()
    {
        shownBackup = Account.GetLastFileCopyTime();
        bool isMissing = shownBackup == default, canWrite = DeviceBaseControl.HasStoragePermission();
        if (!isMissing) Say(View.LastBackup, "最近备份", GameUtil.DateToText(shownBackup));
        else View.LastBackup.Text = $"<color=#FF7A65>{(canWrite ? "尚未备份过存档" : "备份存档需要开启文件读写权限，点击授权!")}</color>";
        View.LastBackup_Button.Object.Active = isMissing && !canWrite;
    }
}
