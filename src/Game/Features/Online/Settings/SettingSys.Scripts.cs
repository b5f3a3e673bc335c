using System.Collections;

namespace Qelmarch.Game;

// What scripts can do with the save server and the local backups, in place of the buttons.
public sealed partial class SettingSys
{
    /// <summary>Text of a script about what is waited for; null when nothing is.</summary>
    string? notice;

    [Promised] public void GoOnLogin() => AccountSys.OpenAccount(AccountSys.LogInMode);
    [Promised] public void GoOnRegister() => AccountSys.OpenAccount(AccountSys.LogInMode);   // the same page does both
    [Promised] public void GoOnCheck() => CloudSave.AskForUpload();
    [Promised] public void GoOnBackUp() => AskForDownload();
    [Promised] public void RequestDownload() => CloudSave.Download();
    [Promised] public void BackupLocal() => CNetSys.BackupAll();
    [Promised] public bool IsValidPassword(string text) => CloudSave.IsValid(text);

    // Scripts call these around a download, in which they have nothing to do: it is listened to, tested and taken over in one step.
    [Promised] public void AddNetListener() { }
    [Promised] public void RestoreData() { }
    [Promised] public void ResetCacheData() { }
    [Promised] public void SetCDTime() { }

    /// <summary>Puts the newest backup of this player in the place of the account, and ends the game. False when there is none, or it is damaged.</summary>
    [Promised]
    public bool RestoreDataFromLocal() =>
        Account.Backups.FirstOrDefault(static copy => copy.playerId == AccountMag.PlayerID) is { } own && Account.RestoreAll(own);

    /// <summary>Shows on the page that something is waited for, until there is a connection. After some seconds it says that there is none.</summary>
    [Promised]
    public void ShowNoticeMask(string text)
    {
        Stop(nameof(WaitForConnection));
        notice = null;
        if (IsSysEnter) Run(WaitForConnection(text));
    }

    IEnumerator WaitForConnection(string text)
    {
        const double Seconds = 5;
        notice = text;
        yield return Waits.Until(static () => NetworkLite.Instance.CurrentSocState == NetworkStatus.Connected, Seconds);
        notice = null;
        if (IsSysEnter && NetworkLite.Instance.CurrentSocState != NetworkStatus.Connected) MessageTipSys.ShowMessage(CloudTexts.NoConnection);
    }

    /// <summary>Sends a part of the save during a connection.</summary>
    /// <param name="part">From 1 to 16.</param>
    [Promised]
    public void UploadPart(int part)
    {
        if (SaveCmdCode.All.ElementAtOrDefault(part - 1) is { } code) NetworkLite.Instance.SendNetworkMsg(code.SaveReq, Account.Pack()[part - 1]);
    }
}
