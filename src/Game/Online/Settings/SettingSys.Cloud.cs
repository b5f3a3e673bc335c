namespace Qelmarch.Game;

// The part of the page for the save server: account, upload and download. Hidden when no server is set.
public sealed partial class SettingSys
{
    (string Account, string Time) shownCloud;

    void AddCloud()
    {
        View.AddListeners(View.LoginBtn_Button, Sounds.Tap, () => AccountSys.OpenAccount(AccountSys.LogInMode));
        View.AddListeners(View.BeifenBtn_Button, Sounds.Tap, () => CloudSave.AskForUpload());
        View.AddListeners(View.BackupBtn_Button, Sounds.Tap, AskForDownload);
        View.AddListeners(View.LogOut_Button, Sounds.Tap, CloudSave.LogOut);
        View.AddListeners(View.Bugbtn, Sounds.Tap, AskForHelp);
        View.Bugbtn.Object.Active = CNetFtp.IsConfigured;
        ShowCloud();
    }

    protected override void SysLeave()
    {
        CloudSave.Leave();
        base.SysLeave();
    }

    void UpdateCloud()
    {
        CloudSave.ShowDoing(View.ProcessPanel, View.Notice_Text);
        if (shownCloud != (AccountMag.AccountNum, CloudSave.LastTime)) ShowCloud();
    }

    void ShowCloud()
    {
        (string account, string last) = shownCloud = (AccountMag.AccountNum, CloudSave.LastTime);
        View.LocalPanel.Active = !CloudSave.IsConfigured;
        View.CopyNow_Button.Object.Active = CloudSave.IsConfigured;
        View.LoginPanel.Active = CloudSave.IsConfigured && !CloudSave.HasAccount;
        View.SessionPanel.Active = CloudSave.IsConfigured && CloudSave.HasAccount;
        View.Account_Text.Text = $"账号：{account}";
        View.BuffDesc_Text.Text = $"<color=#CDB78C>最近同步</color>\n{(last.Length > 0 ? last : "还没有过")}\n\n"
            + "<color=#B9AC98>上传会盖掉寄放的那一份；取回会盖掉这台机器上的。</color>";
    }

    /// <summary>Downloads the save. If a save was replaced before, the player can also choose to get that back.</summary>
    static void AskForDownload()
    {
        if (Account.Backups.FirstOrDefault(static copy => copy.GaveWay) is not { } old) CloudSave.Download();
        else ConfirmWinSys.OpenSys("", $"{old.day:yyyy-MM-dd}换下来的那份还留着。\n去取寄放的，还是把它换回来？", "取寄放的", "换回来",
            Then(CloudSave.Download), Then(() => TakeBack(old)));

        static void TakeBack(Backup old)
        {
            if (!Account.RestoreAll(old)) MessageTipSys.ShowMessage("换下来的那份不全，现在的没动。");
        }
    }

    /// <summary>Sends the save for repair, or fetches the repaired one.</summary>
    static void AskForHelp()
    {
        string handed = CNetFtp.HandedOverAs;
        if (handed.Length > 0)
            ConfirmWinSys.OpenSys("", $"编号{handed}的存档修好了没有？\n去看一眼，还是再交一份新的？", "去看一眼", "再交一份",
                Then(() => CNetFtp.Download(handed)), Then(AskToHandOver));
        else AskToHandOver();
    }

    static void AskToHandOver() => ConfirmWinSys.Ask("存档出了毛病，可以交给修存档的人。\n交完游戏会关上。",
        static () => CNetFtp.Upload(AccountMag.CreateAccountID(fresh: true)), no: "算了", yes: "交给他们");

    /// <summary>Closes the question and goes on. Escape takes the first choice, so that one must not change anything yet.</summary>
    static Action Then(Action next) => () =>
    {
        ConfirmWinSys.Instance.Close();
        next();
    };
}
