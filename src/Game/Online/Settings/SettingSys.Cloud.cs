namespace Qelmarch.Game;

// The save on another machine: nothing where no server is set up, else an account, and the way there and back.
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

    /// <summary>Who has fetched a save can also have back the one that gave way to it.</summary>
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

    /// <summary>Who has handed his save over can fetch it when it is mended.</summary>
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

    /// <summary>One of two ways. Escape goes the first, so that one changes nothing yet.</summary>
    static Action Then(Action next) => () =>
    {
        ConfirmWinSys.Instance.Close();
        next();
    };
}
