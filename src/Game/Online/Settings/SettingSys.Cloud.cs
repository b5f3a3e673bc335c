namespace Qelmarch.Game;

// The save on another machine: nothing where no server is set up, else an account, and the way there and back.
public sealed partial class SettingSys
{
    string? shownAccount;

    void AddCloud()
    {
        Busy(null);
        View.AddListeners(View.LoginBtn_Button, Sounds.Tap, () => AccountSys.OpenAccount(AccountSys.LogInMode));
        View.AddListeners(View.BeifenBtn_Button, Sounds.Tap, () => CloudSave.Upload(Busy, ShowCloud));
        View.AddListeners(View.BackupBtn_Button, Sounds.Tap, AskForDownload);
        ShowCloud();
    }

    void ShowCloud()
    {
        shownAccount = AccountMag.AccountNum;
        View.LocalPanel.Active = !CloudSave.IsConfigured;
        View.LoginPanel.Active = CloudSave.IsConfigured && !CloudSave.HasAccount;
        View.SessionPanel.Active = CloudSave.IsConfigured && CloudSave.HasAccount;
        View.Account_Text.Text = $"账号：{shownAccount}";
        View.BuffDesc_Text.Text = $"<color=#CDB78C>最近同步</color>\n{(CloudSave.LastTime is { Length: > 0 } last ? last : "还没有过")}\n\n"
            + "<color=#B9AC98>上传会盖掉寄放的那一份；取回会盖掉这台机器上的。</color>";
    }

    void AskForDownload() => ConfirmWinSys.OpenSys("", "取回来的，会换掉这台机器上的存档。\n换下来的那份另外留着。", "再想想", "取回来", null, () =>
    {
        ConfirmWinSys.Close();
        CloudSave.Download(Busy);
    });

    /// <summary>The conversation goes on when the page has been closed.</summary>
    void Busy(string? what)
    {
        if (!View.Exists()) return;
        View.ProcessPanel.Active = what != null;
        View.Notice_Text.Text = what ?? "";
    }
}
