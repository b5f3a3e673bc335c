using System.Collections;

namespace Qelmarch.Game;

/// <summary>Sends a player's save to people who repair saves, and fetches the repaired one. Nothing changes here before all files have arrived there.</summary>
static class CNetFtp
{
    /// <summary>Key of the preference that keeps <see cref="HandedOverAs"/>.</summary>
    const string HandedKey = "HandedOverAs";
    static readonly TimeSpan MaxTransferTime = TimeSpan.FromMinutes(3);

    public static bool IsConfigured => RemoteSetControl.Instance.FtpServer.Length > 0;

    /// <summary>Id under which the save was sent; empty when it never was.</summary>
    public static string HandedOverAs { get => Preferences.Player.Get(HandedKey, ""); private set => Preferences.Player.Set(HandedKey, value); }

    /// <param name="newID">New player id of the save, by which the helpers find it.</param>
    public static void Upload(string newID)
    {
        NetworkLite.Instance.Run(Work());

        IEnumerator Work()
        {
            using var end = new CancellationTokenSource(MaxTransferTime);
            Task<bool> transfer = new FtpFolder(newID, end.Token).Replace(CNetSys.Instance.CopyFor(newID));
            yield return Wait(transfer, end);
            if (!transfer.Result)
            {
                MessageTipSys.ShowMessage(CloudTexts.HandOverFailed);
                yield break;
            }
            HandedOverAs = newID;
            CNetSys.Instance.LockBackupflag();
            CNetSys.Instance.ResetPlayerID(newID);
            ConfirmWinSys.OpenSys(GameUtil.GetText(CloudTexts.Done), GameUtil.GetText(CloudTexts.HandedOver, newID), "", "",
                Device.Host.Quit, Device.Host.Quit);
        }
    }

    /// <summary>Fetches the save as a backup, and asks whether it replaces the present one. Before the repair, the save is still as it was sent.</summary>
    public static void Download(string playerID)
    {
        NetworkLite.Instance.Run(Work());

        IEnumerator Work()
        {
            using var end = new CancellationTokenSource(MaxTransferTime);
            Task<IReadOnlyDictionary<string, byte[]>?> transfer = new FtpFolder(playerID, end.Token).Fetch();
            yield return Wait(transfer, end);
            if (transfer.Result is { Count: > 0 } files && CNetSys.Instance.KeepCopy(playerID, files) != null)
            {
                AccountDataCS fetched = files.Values.Select(static file => SaveCodec.Decode<AccountDataCS>(file)).OfType<AccountDataCS>().First();
                CloudSave.AskForExchange(fetched, () => Take(playerID, files, SaveFiles.SavedAt(fetched)));
            }
            else if (transfer.Result == null) MessageTipSys.ShowMessage(CloudTexts.NotFetched);
            else CloudSave.TellRefusal(CloudTexts.NotRepaired);
        }
    }

    /// <summary>Replaces the account by the fetched save, which is stored again: a backup of the day may have overwritten it since the question.</summary>
    /// <param name="saved">When the save was sent. The cards pay it if that wasn't today.</param>
    static void Take(string playerID, IReadOnlyDictionary<string, byte[]> files, DateTime saved)
    {
        if (CNetSys.Instance.KeepCopy(playerID, files) is not { } copy || !CNetSys.Instance.RestoreAll(copy with { day = saved }))
            CloudSave.TellRefusal(CloudTexts.Incomplete);
    }

    /// <summary>Covers the game until the transfer has ended. The player can end it.</summary>
    static IEnumerator Wait(Task transfer, CancellationTokenSource end)
    {
        UIMaskSys.OpenSys(GameUtil.GetText(CloudTexts.Working), end.Cancel);
        while (!transfer.IsCompleted) yield return null;
        UIMaskSys.Instance.Close();
    }
}
