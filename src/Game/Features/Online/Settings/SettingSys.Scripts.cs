namespace Qelmarch.Game;

// What scripts can do with the save server and the local backups, in place of the buttons.
public sealed partial class SettingSys
{
    [Promised] public void GoOnLogin() => AccountSys.OpenAccount(AccountSys.LogInMode);
    [Promised] public void GoOnRegister() => AccountSys.OpenAccount(AccountSys.LogInMode);   // the same page does both
    [Promised] public void GoOnCheck() => CloudSave.AskForUpload();
    [Promised] public void GoOnBackUp() => AskForDownload();
    [Promised] public void RequestDownload() => CloudSave.Download();
    [Promised] public void BackupLocal() => CNetSys.BackupAll();
    [Promised] public bool IsValidPassword(string text) => CloudSave.IsValid(text);

    /// <summary>Sends a part of the save during a connection.</summary>
    /// <param name="part">From 1 to 16.</param>
    [Promised] public void UploadPart(int part)
    {
        if (SaveCmdCode.All.ElementAtOrDefault(part - 1) is { } code) NetworkLite.Instance.SendNetworkMsg(code.SaveReq, Account.Pack()[part - 1]);
    }
}
