namespace Qelmarch.Game;

// Backups of the whole account, one for each day, and how they are restored.
public sealed partial class CNetSys
{
    /// <summary>Backups that are kept of each player.</summary>
    const int BackupDays = 3;

    /// <summary>The backup that is being written; null when there is none.</summary>
    Task<bool>? backup;
    /// <summary>True when a backup was asked for and hasn't started.</summary>
    bool isBackupDue;
    /// <summary>True when the game needs the folder for a backup that the player hasn't asked for.</summary>
    bool isFolderAskedByGame;

    /// <summary>True when the player has refused access to the disk: automatic backups don't ask again.</summary>
    public bool PermissionRefused { get; private set; }

    /// <summary>Backups of all players on this machine, newest first.</summary>
    public IReadOnlyList<Backup> Backups => Files.Backups();

    /// <summary>True when this machine has no account. It may have backups.</summary>
    public bool HasNoFiles => Files.IsEmpty;

    /// <summary>Deletes all but the newest backups of each player.</summary>
    public void CheckDeleteBackupFolder()
    {
        if (DeviceBaseControl.HasStoragePermission()) Files.TrimBackups(BackupDays);
    }

    /// <summary>Asks for a backup after this frame. Several requests in a frame make one.</summary>
    public static void BackupAll() => LocalSave(SaveRequestId.E_Backup);

    /// <summary>
    /// Replaces the account with a backup, keeps the old account as one, and ends the game. False, with nothing changed, when the backup is
    /// damaged.
    /// </summary>
    public bool RestoreAll(Backup copy)
    {
        if (!Files.Restore(copy, AccountMag.PlayerID)) return false;
        ForgetPaidCards();
        Notify.Event.Fire(GameMsgID.E_AccountIsReplaced);
        return true;
    }

    /// <summary>Starts a new account with ids of its own, so that it neither uses nor replaces the backups.</summary>
    public void BeginAnew()
    {
        AccountMag.PlayerID = AccountMag.CreateAccountID(isReplacement: false);
        AccountMag.EntryKey = GameUtil.RandomKeyString(8);
        files?.Close();
        files = null;
    }

    public DateTime GetLastFileCopyTime() => DateTime.FromBinary(accountCS.file_copy_time);

    public void SetLastFileCopyTime()
    {
        accountCS.file_copy_time = Now;
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    /// <summary>Marks the account as handed over. The copy elsewhere keeps the player id; this account gets a new one at the next start.</summary>
    public void LockBackupflag()
    {
        enrollRefreshCS.backup_ready = true;
        LocalSave(SaveRequestId.E_EnrollRefreshCS);
    }

    [Promised] public bool GetBackUpReady() => enrollRefreshCS.backup_ready;

    /// <summary>Gives an account that was handed over a new player id. The last step of every start.</summary>
    public void CheckBackupReady()
    {
        if (!enrollRefreshCS.backup_ready) return;
        Log.Info($"The account of player {enrollRefreshCS.baseCS.playerID} was handed over.");
        ResetPlayerID();
        enrollRefreshCS.backup_ready = false;
        LocalSave(SaveRequestId.E_EnrollRefreshCS);
    }

    /// <summary>True when backups are switched on and the folder can be written.</summary>
    public static bool CheckRwPromision() => RemoteSetControl.Instance.OpenFileBackup && DeviceBaseControl.HasStoragePermission();

    /// <summary>True when backups can be written. Otherwise the player is asked to open the folder.</summary>
    public bool CheckRW(bool isAuto)
    {
        if (DeviceBaseControl.HasStoragePermission())
        {
            PermissionRefused = false;
            return true;
        }
        isFolderAskedByGame = isAuto;
        Notify.Event.Fire(GameMsgID.E_FolderIsClosed);
        return false;
    }

    /// <summary>Looks at the folder again after the player said that it is open, or remembers that the player doesn't want that.</summary>
    internal void AnswerAboutFolder(bool isOpen)
    {
        if (isOpen)
        {
            PermissionRefused = !DeviceBaseControl.HasStoragePermission();
            if (PermissionRefused) Tips.Send(SaveTexts.FolderIsClosed);
        }
        else if (isFolderAskedByGame) PermissionRefused = true;
    }

    /// <summary>Starts a backup that is due, and notes one that has ended. The copying runs on another thread.</summary>
    void StepBackup()
    {
        if (backup != null)
        {
            if (!backup.IsCompleted) return;
            if (backup.IsCompletedSuccessfully && backup.Result) SetLastFileCopyTime();
            else
            {
                Log.Error($"备份存档报错{backup.Exception?.InnerException}");
                // A file on the disk may be damaged. The game still has its record, so it is written again.
                LocalSave(SaveRequestId.E_All);
                LocalSave(SaveRequestId.E_EquipBackUpCs);
            }
            backup = null;
        }
        if (!isBackupDue) return;
        isBackupDue = false;
        if (!IsSound || !RemoteSetControl.Instance.OpenFileBackup) return;
        if (DeviceBaseControl.HasStoragePermission() || !PermissionRefused && CheckRW(isAuto: true))
            backup = Files.BackUp(AccountMag.PlayerID, PlatformTime.Now.Date);
    }
}
