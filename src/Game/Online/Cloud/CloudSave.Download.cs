/*
 * Fetches the account's save from the server and, if the player agrees, puts it in place of the
 * one here. Download hands Begin a conversation that first checks the credentials, then gathers
 * the parts by their code while Ask waits for the closing answer. The unpacked records go to
 * AskForExchange, and End runs only after TakeOver has accepted them.
 */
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
            // Registered before the request goes out, so that no early part is missed. The shared
            // listener lets one Unregister drop them all.
            foreach (SaveCmdCode part in SaveCmdCode.All)
                Notify.Event.Register(part.DownloadRes, listener, args =>
                {
                    parts[part] = ((NotifyNetwork)args!).data.MsgBody;
                    lastHeard = Clock.SinceStart;
                });
            yield return Ask(SaveCmdCode.CS_GAME_DOWNLOAD_REQ, new CommonReqCs { account = AccountMag.AccountNum }, SaveCmdCode.CS_GAME_DOWNLOAD_RES);
            Notify.Event.Unregister(listener);

            // With no answer the last case is chosen, but Refuse then ignores that text and
            // reports the silence.
            if (!Succeeded) Refuse(answer?.errcode switch
            {
                2 => CloudTexts.DownloadFailedByTwo,
                3 => CloudTexts.DownloadFailedByThree,
                _ => CloudTexts.DownloadFailedByOne,
            });
            else
            {
                // Unpacks off the game's thread; the handlers are gone by now, so parts no longer
                // changes meanwhile.
                Task<IReadOnlyList<ISaveRecord>?> unpacking = Task.Run(() => CNetSys.Unpack(parts));
                while (!unpacking.IsCompleted) yield return null;
                if (unpacking.Result is { } account) AskForExchange(account);
                else MessageTipSys.ShowMessage(CloudTexts.Incomplete);
            }
        }
    }

    static void AskForExchange(IReadOnlyList<ISaveRecord> account)
    {
        // Single throws unless the records hold exactly one AccountDataCS.
        AccountDataCS fetched = account.OfType<AccountDataCS>().Single();
        string saved = GameUtil.DateToText(DateTime.FromBinary(fetched.baseCS.cache_time));
        ConfirmWinSys.Ask($"取回来的是{fetched.level}级，{saved}存的。\n这台机器上的是{AccountMag.Level}级，换下来另外留着。", Exchange, no: "再想想", yes: "换上");

        void Exchange()
        {
            if (CNetSys.Instance.TakeOver(account)) End();
            else MessageTipSys.ShowMessage("磁盘不肯收，原来的存档没动。");
        }
    }

    /// <summary>Ends the game, as it still has the old account in memory.</summary>
    static void End()
    {
        LastTime = GameUtil.DateToText(PlatformTime.Now);
        ConfirmWinSys.OpenQuit(GameUtil.GetText(CloudTexts.Restored));
    }
}
