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
                if (unpacking.Result is { } account) AskForExchange(account);
                else MessageTipSys.ShowMessage(CloudTexts.Incomplete);
            }
        }
    }

    static void AskForExchange(IReadOnlyList<ISaveRecord> account)
    {
        AccountDataCS fetched = account.OfType<AccountDataCS>().Single();
        string saved = GameUtil.DateToText(DateTime.FromBinary(fetched.baseCS.cache_time));
        ConfirmWinSys.Ask(GameUtil.GetText(CloudTexts.AskToExchange, fetched.level, saved, AccountMag.Level), Exchange,
            no: GameUtil.GetText(CloudTexts.ThinkAgain), yes: GameUtil.GetText(CloudTexts.Exchange));

        void Exchange()
        {
            if (CNetSys.Instance.TakeOver(account)) End();
            else MessageTipSys.ShowMessage(CloudTexts.DiskRefused);
        }
    }

    /// <summary>Ends the game, as it still has the old account in memory.</summary>
    static void End()
    {
        LastTime = GameUtil.DateToText(PlatformTime.Now);
        ConfirmWinSys.OpenQuit(GameUtil.GetText(CloudTexts.Restored));
    }
}
