using System.Collections;

namespace Qelmarch.Game;

// Downloads the save. Its parts come in any order, then a last answer. The account only changes when all of them are there.
static partial class CloudSave
{
    public static void Download()
    {
        Begin(Talk());

        IEnumerator Talk()
        {
            yield return Ask((int)LoginCmdCode.CS_CHECKDOWNLOAD_REQ, Credentials, (int)LoginCmdCode.CS_CHECKDOWNLOAD_RES);
            if (!IsAccepted()) yield break;

            Doing = GameUtil.GetText(CloudTexts.Downloading);
            Dictionary<SaveCmdCode, byte[]> parts = [];
            object listener = new();
            foreach (SaveCmdCode part in SaveCmdCode.All)
                Notify.Event.Register(part.DownloadRes, listener, args =>
                {
                    parts[part] = ((NotifyNetwork)args!).data.MsgBody;
                    lastHeard = Clock.SinceStart;
                });
            yield return Ask(SaveCmdCode.CS_GAME_DOWNLOAD_REQ, new CommonReqCs { account = AccountMag.AccountNum }, SaveCmdCode.CS_GAME_DOWNLOAD_RES);
            Notify.Event.Unregister(listener);

            if (!Succeeded) Refuse(answer?.errcode switch
            {
                2 => CloudTexts.DownloadFailedByTwo,
                3 => CloudTexts.DownloadFailedByThree,
                _ => CloudTexts.DownloadFailedByOne,
            });
            else
            {
                Task<IReadOnlyList<ISaveRecord>?> unpacking = Task.Run(() => CNetSys.Unpack(parts));
                while (!unpacking.IsCompleted) yield return null;
                if (unpacking.Result is { } account) AskForExchange(account.OfType<AccountDataCS>().Single(), () => Exchange(account));
                else MessageTipSys.ShowMessage(CloudTexts.Incomplete);
            }
        }
    }

    /// <summary>Asks before a fetched save replaces the present one. The question names the levels of both, and the time of the fetched one.</summary>
    internal static void AskForExchange(AccountDataCS fetched, Action exchange) =>
        ConfirmWinSys.Ask(
            GameUtil.GetText(CloudTexts.AskToExchange, fetched.level, GameUtil.DateToText(SaveFiles.SavedAt(fetched)), AccountMag.Level), exchange,
            no: GameUtil.GetText(CloudTexts.ThinkAgain), yes: GameUtil.GetText(CloudTexts.Exchange));

    /// <summary>Tells why a save can't replace the present one: the disk refuses it, or the save itself is at fault.</summary>
    /// <param name="fault">Message about the save.</param>
    internal static void TellRefusal(int fault) => MessageTipSys.ShowMessage(CNetSys.Instance.IsSavingRefused ? CloudTexts.DiskRefused : fault);

    static void Exchange(IReadOnlyList<ISaveRecord> account)
    {
        if (CNetSys.Instance.TakeOver(account)) End();
        else MessageTipSys.ShowMessage(CloudTexts.DiskRefused);
    }

    /// <summary>Ends the game, as it still has the old account in memory.</summary>
    static void End()
    {
        LastTime = GameUtil.DateToText(PlatformTime.Now);
        ConfirmWinSys.OpenQuit(GameUtil.GetText(CloudTexts.Restored));
    }
}
