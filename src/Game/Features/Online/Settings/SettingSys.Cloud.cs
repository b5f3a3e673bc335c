namespace Qelmarch.Game;

// The part of the page for the save server: account, upload and download. Hidden when no server is set.
public sealed partial class SettingSys
{
    /// <summary>Account and time of the last upload or download that the page shows.</summary>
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
        CloudSave.ShowDoing(View.ProcessPanel, View.Notice_Text, notice);
        if (shownCloud != (AccountMag.AccountNum, CloudSave.LastTime)) ShowCloud();
    }

    void ShowCloud()
    {
        shownCloud = (AccountMag.AccountNum, CloudSave.LastTime);
        View.LocalPanel.Active = !CloudSave.IsConfigured;
        View.CopyNow_Button.Object.Active = CloudSave.IsConfigured;
        View.LoginPanel.Active = CloudSave.IsConfigured && !CloudSave.HasAccount;
        View.SessionPanel.Active = CloudSave.IsConfigured && CloudSave.HasAccount;
        View.Account_Text.Text = GameUtil.GetText(CloudTexts.AccountIs, shownCloud.Account);
        string time = shownCloud.Time.Length > 0 ? shownCloud.Time : GameUtil.GetText(CloudTexts.Never);
        View.BuffDesc_Text.Text = $"<color=#CDB78C>{GameUtil.GetText(CloudTexts.LastSync)}</color>\n{time}"
            + $"\n\n<color=#B9AC98>{GameUtil.GetText(CloudTexts.WhatIsReplaced)}</color>";
    }

    /// <summary>Downloads the save. If a save was replaced before, the player can also choose to get that back.</summary>
    static void AskForDownload()
    {
        if (Account.Backups.FirstOrDefault(static copy => copy.GaveWay) is not { } old) CloudSave.Download();
        else ConfirmWinSys.OpenSys("", GameUtil.GetText(CloudTexts.AskToTakeBack, $"{old.day:yyyy-MM-dd}"),
            GameUtil.GetText(CloudTexts.Download), GameUtil.GetText(CloudTexts.TakeBack), Then(CloudSave.Download), Then(() => TakeBack(old)));

        static void TakeBack(Backup old)
        {
            if (!Account.RestoreAll(old)) CloudSave.TellRefusal(CloudTexts.OldIsIncomplete);
        }
    }

    /// <summary>Sends the save for repair, or fetches the repaired one.</summary>
    static void AskForHelp()
    {
        string handed = CNetFtp.HandedOverAs;
        if (handed.Length > 0)
            ConfirmWinSys.OpenSys("", GameUtil.GetText(CloudTexts.AskIfRepaired, handed),
                GameUtil.GetText(CloudTexts.Look), GameUtil.GetText(CloudTexts.HandOverAgain), Then(() => CNetFtp.Download(handed)), Then(AskToHandOver));
        else AskToHandOver();
    }

    static void AskToHandOver() => ConfirmWinSys.Ask(GameUtil.GetText(CloudTexts.AskToHandOver),
        static () => CNetFtp.Upload(AccountMag.CreateAccountID(isReplacement: true)),
        no: GameUtil.GetText(CloudTexts.DontHandOver), yes: GameUtil.GetText(CloudTexts.HandOver));

    /// <summary>Closes the question and goes on. Escape takes the first choice, so that one must not change anything yet.</summary>
    static Action Then(Action next) => () =>
    {
        ConfirmWinSys.Instance.Close();
        next();
    };
}
