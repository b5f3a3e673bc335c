namespace Qelmarch.Game;

// Questions about the saves, which the account store can't ask itself.
public sealed partial class FirstLoadSys
{
    /// <summary>Seconds until the game ends by itself after a backup has replaced the account.</summary>
    const int RestoredSeconds = 8;
    // Titles of the questions, by which the operators know what a player reports
    const string FilesAreMissing = "45";
    const string FilesAreDamaged = "7";

    // Listens from the beginning: backups are restored before anything is loaded.
    protected override void SysAwake()
    {
        base.SysAwake();
        Notify.Event.Register(GameMsgID.E_AccountIsLost, this, AskAboutLoss);
        Notify.Event.Register(GameMsgID.E_AccountIsReplaced, this, static () =>
            ConfirmWinSys.OpenQuit(GameUtil.GetText(SaveTexts.Restored), RestoredSeconds));
        Notify.Event.Register(GameMsgID.E_FolderIsClosed, this, AskToOpenFolder);
    }

    /// <summary>Asks whether to go on without the lost records. Quitting is the safe answer: a copy from elsewhere can still be restored.</summary>
    static void AskAboutLoss()
    {
        if (Account.DamagedParts is { Count: > 0 } damaged)
            Ask(FilesAreDamaged, $"{GameUtil.GetText(Questions.GoOnWithoutFiles)}(ID:{AccountMag.PlayerID})\n{string.Join("、", damaged)}");
        else Ask(FilesAreMissing, GameUtil.GetText(SaveTexts.FilesAreMissing, AccountMag.PlayerID));

        static void Ask(string title, string content) =>
            ConfirmWinSys.AskAboutLoss(title, content, GameUtil.GetText(SaveTexts.GoOnWithout), GameUtil.GetText(Words.Quit), GoOn, Device.Host.Quit);

        static void GoOn()
        {
            Account.AcceptLoss();
            ConfirmWinSys.Instance.Close();
        }
    }

    static void AskToOpenFolder()
    {
        ConfirmWinSys.OpenSys(GameUtil.GetText(SaveTexts.FolderTitle), GameUtil.GetText(Questions.AllowFiles), "", "",
            () => Answer(false), () => Answer(true));

        static void Answer(bool isOpen)
        {
            Account.AnswerAboutFolder(isOpen);
            ConfirmWinSys.Instance.Close();
        }
    }
}
