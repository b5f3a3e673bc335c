using System.Collections;

namespace Qelmarch.Game;

// The parts come in any order, and then a last word. Nothing of the account is touched before all of them are there.
static partial class CloudSave
{
    public static void Download()
    {
        Begin(Talk());

        IEnumerator Talk()
        {
            yield return Ask((int)LoginCmdCode.CS_CHECKDOWNLOAD_REQ, Credentials, (int)LoginCmdCode.CS_CHECKDOWNLOAD_RES);
            if (!Admitted()) yield break;

            Doing = GameUtil.GetText(CloudTexts.Downloading);
            Dictionary<SaveCmdCode, byte[]> parts = [];
            object listener = new();
            foreach (SaveCmdCode part in SaveCmdCode.All)
                Notify.Event.Register(part.DownloadRes, listener, args =>
                {
                    parts[part] = ((NotifyNetwork)args!).data.MsgBody;
                    heard = Clock.SinceStart;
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
                if (unpacking.Result is not { } account) MessageTipSys.ShowMessage(CloudTexts.Incomplete);
                else if (CNetSys.Instance.TakeOver(account)) End();
                else MessageTipSys.ShowMessage("磁盘不肯收，原来的存档没动。");
            }
        }
    }

    /// <summary>The game in memory is no longer the one on the disk.</summary>
    static void End()
    {
        LastTime = GameUtil.DateToText(PlatformTime.Now);
        ConfirmWinSys.OpenQuit(GameUtil.GetText(CloudTexts.Restored));
    }
}
