namespace Qelmarch.Game.Account;

// Copies of the whole account, one a day, and the way back.
public sealed partial class CNetSys
{
    const int BackupDays = 3;

    Task<bool>? backup;
    bool isBackupDue;

    /// <summary>The player said no. He isn't asked again by the game's own backups.</summary>
    public bool PermissionRefused { get; private set; }

    /// <summary>Newest first, of all players known here.</summary>
    public IReadOnlyList<Backup> Backups => Files.Backups();

    /// <summary>No account lies here, though a backup may.</summary>
    public bool HasNoFiles => Files.IsEmpty;

    /// <summary>Keeps the newest few days of each player.</summary>
    public void CheckDeleteBackupFolder()
    {
        if (DeviceBaseControl.HasStoragePermission()) Files.TrimBackups(BackupDays);
    }

    /// <summary>After the frame, once, however often it is asked for.</summary>
    public static void BackupAll() => LocalSave(SaveRequestId.E_Backup);

    /// <summary>
    /// Puts a copy in the place of the account, which itself becomes one, and ends the game. False, with nothing changed, when the copy
    /// isn't whole.
    /// </summary>
    public bool RestoreAll(Backup copy)
    {
        if (!Files.Restore(copy, AccountMag.PlayerID)) return false;
        ConfirmWinSys.OpenQuit("存档找回来了。游戏先退出，再打开就能接着走。", 8);
        return true;
    }

    /// <summary>The player wants none of the copies. What he plays from now on must neither use nor replace them.</summary>
    public void BeginAnew()
    {
        (AccountMag.PlayerID, AccountMag.EntryKey) = (AccountMag.CreateAccountID(fresh: false), GameUtil.RandomKeyString(8));
        files?.Close();
        files = null;
    }

    public DateTime GetLastFileCopyTime() => DateTime.FromBinary(accountCS.file_copy_time);

    /// <summary>Marks the account as handed over: the copy elsewhere keeps its player id, this one gets another at the next start.</summary>
    public void LockBackupflag()
    {
        enrollRefreshCS.backup_ready = true;
        LocalSave(SaveRequestId.E_EnrollRefreshCS);
    }

    [Promised] public bool GetBackUpReady() => enrollRefreshCS.backup_ready;

    /// <summary>The last thing that every start does with the account.</summary>
    public void CheckBackupReady()
    {
        if (enrollRefreshCS.backup_ready)
        {
            ResetPlayerID();
            enrollRefreshCS.backup_ready = false;
            LocalSave(SaveRequestId.E_EnrollRefreshCS);
        }
        StatisticsMgr.LogInGame();
    }

    public static bool CheckRwPromision() => RemoteSetControl.Instance.OpenFileBackup && DeviceBaseControl.HasStoragePermission();

    /// <summary>Asks the player to make room for backups where there is none.</summary>
    public bool CheckRW(bool isAuto)
    {
        if (DeviceBaseControl.HasStoragePermission())
        {
            PermissionRefused = false;
            return true;
        }
        ConfirmWinSys.OpenSys("提示!", GameUtil.GetText(Questions.AllowFiles), "", "",
            () => Answered(PermissionRefused || isAuto),
            () =>
            {
                bool refused = !DeviceBaseControl.HasStoragePermission();
                Answered(refused);
                if (refused) MessageTipSys.ShowMessage("存档的文件夹还是写不进去，看看它的权限。");
            });
        return false;

        void Answered(bool refused)
        {
            PermissionRefused = refused;
            ConfirmWinSys.Instance.Close();
        }
    }

    /// <summary>Copying goes on beside the game. Only a copy that is whole counts as made.</summary>
    void StepBackup()
    {
        if (backup is { IsCompleted: false }) return;
        if (backup is { IsCompletedSuccessfully: true, Result: true })
        {
            accountCS.file_copy_time = Now;
            LocalSave(SaveRequestId.E_AccountDataCS);
        }
        else if (backup != null)
        {
            // Something on the disk may have been damaged since it was read. The game still has it whole.
            LocalSave(SaveRequestId.E_All);
            LocalSave(SaveRequestId.E_EquipBackUpCs);
        }
        backup = null;
        if (!isBackupDue) return;
        isBackupDue = false;
        if (!IsSound || !RemoteSetControl.Instance.OpenFileBackup) return;
        if (DeviceBaseControl.HasStoragePermission() || !PermissionRefused && CheckRW(isAuto: true))
            backup = Files.BackUp(AccountMag.PlayerID, PlatformTime.Now.Date);
    }
}
