using System.Collections;
using System.Globalization;

namespace Qelmarch.Game;

// Uploads the save, each part when the server has accepted the one before.
static partial class CloudSave
{
    /// <summary>Asks before uploading: the server keeps only one save, and that may be a better one from another computer.</summary>
    public static void AskForUpload(Action? done = null) => ConfirmWinSys.Ask(
        GameUtil.GetText(CloudTexts.AskToUpload, AccountMag.Level, LastTime.Length > 0 ? LastTime : GameUtil.GetText(CloudTexts.Never)),
        () => Upload(done), no: GameUtil.GetText(CloudTexts.ThinkAgain), yes: GameUtil.GetText(CloudTexts.Upload));

    public static void Upload(Action? done = null)
    {
        if (Preferences.Player.Get("FirstBackUp", 0) == 0)
        {
            Preferences.Player.Set("FirstBackUp", 1);
            CNetSys.BackupAll();   // before the first upload there should be a copy here
        }
        Begin(Talk(), done, uploads: true);

        IEnumerator Talk()
        {
            yield return Ask((int)LoginCmdCode.CS_CHECK_REQ, Credentials, (int)LoginCmdCode.CS_CHECK_RES);
            if (!IsAccepted()) yield break;

            Doing = GameUtil.GetText(CloudTexts.Uploading);
            // All parts are packed at once, because the game goes on during the upload.
            byte[][] parts = CNetSys.Instance.Pack();
            for (int part = 0; part < parts.Length; part++)
            {
                NetworkLite.Instance.SendNetworkMsg(SaveCmdCode.All[part].SaveReq, parts[part]);
                yield return WaitForAnswer(SaveCmdCode.All[part].SaveRes);
                if (Succeeded)
                {
                    LastTime = "";   // until the last part has arrived, the server has no complete save
                    continue;
                }
                RefusePart(part + 1);
                yield break;
            }
            bool hasTime = DateTime.TryParse(answer!.time, CultureInfo.InvariantCulture, out DateTime time);
            LastTime = GameUtil.DateToText(hasTime ? time : PlatformTime.Now);
            CNetSys.Instance.SetBackupFlag(0);
            MessageTipSys.ShowMessage(CloudTexts.Uploaded);
            hasSucceeded = true;
        }
    }

    internal static LoginReqCs Credentials => new() { account = AccountMag.AccountNum, pwd = AccountMag.AccountPwd };

    /// <summary>False when the server refuses the account. The player has to log in again then.</summary>
    static bool IsAccepted()
    {
        if (Succeeded) return true;
        if (answer != null) LogOut();
        Refuse(CloudTexts.LogInAgain);
        return false;
    }

    /// <param name="part">Number of the refused part, from 1 on. The first one is refused together with the account.</param>
    static void RefusePart(int part)
    {
        if (answer == null || part > 1) MessageTipSys.ShowMessage(CloudTexts.PartIsRefused, part);
        else Refuse(answer.errcode switch
        {
            2 => CloudTexts.UploadRefusedByTwo,
            3 => CloudTexts.UploadRefusedByThree,
            4 => CloudTexts.UploadRefusedByFour,
            _ => CloudTexts.AccountTrouble,
        });
    }
}
