using System.Collections;

namespace Qelmarch.Game;

/// <summary>Sends a player's save to people who repair saves, and fetches the repaired one. Nothing changes here before all files have arrived there.</summary>
static class CNetFtp
{
    const string HandedKey = "HandedOverAs";
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    public static bool IsConfigured => RemoteSetControl.Instance.FtpServer.Length > 0;

    /// <summary>Id under which the save was sent; empty when it never was.</summary>
    public static string HandedOverAs { get => Preferences.Player.Get(HandedKey, ""); private set => Preferences.Player.Set(HandedKey, value); }

    /// <param name="newID">New player id of the save, by which the helpers find it.</param>
    public static void Upload(string newID)
    {
        NetworkLite.Instance.Run(Work());

        IEnumerator Work()
        {
            using var end = new CancellationTokenSource(Patience);
            Task<bool> transfer = new FtpFolder(newID, end.Token).Replace(CNetSys.Instance.CopyFor(newID));
            yield return Wait(transfer, end);
            if (!transfer.Result)
            {
                MessageTipSys.ShowMessage("存档没交出去，过会儿再试。这里的没动。");
                yield break;
            }
            HandedOverAs = newID;
            CNetSys.Instance.LockBackupflag();
            CNetSys.Instance.ResetPlayerID(newID);
            ConfirmWinSys.OpenSys("完成", $"数据处理完成,请联系管理，游戏将会关闭！\n编号：{newID}", "取消", "确定", Device.Host.Quit, Device.Host.Quit);
        }
    }

    /// <summary>Fetches the repaired save as a backup, and asks whether to replace the present save by it.</summary>
    public static void Download(string playerID)
    {
        NetworkLite.Instance.Run(Work());

        IEnumerator Work()
        {
            using var end = new CancellationTokenSource(Patience);
            Task<IReadOnlyDictionary<string, byte[]>?> transfer = new FtpFolder(playerID, end.Token).Fetch();
            yield return Wait(transfer, end);
            if (transfer.Result is { Count: > 0 } files && CNetSys.Instance.KeepCopy(playerID, files) is { } copy)
                ConfirmWinSys.Ask("修好的存档取回来了。换上它，游戏先退出一下。", () => Take(copy), no: "先放着", yes: "换上");
            else MessageTipSys.ShowMessage(transfer.Result == null ? "没取到，过会儿再试。" : "那边还没有修好的存档。");
        }
    }

    static void Take(Backup copy)
    {
        if (!CNetSys.Instance.RestoreAll(copy)) MessageTipSys.ShowMessage("取回来的存档不全，原来的没动。");
    }

    static IEnumerator Wait(Task transfer, CancellationTokenSource end)
    {
        UIMaskSys.OpenSys("正在处理数据，请稍等...", end.Cancel);
        while (!transfer.IsCompleted) yield return null;
        UIMaskSys.Instance.Close();
    }
}
