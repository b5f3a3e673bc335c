namespace Qelmarch.Game;

// Saving. The records that change in a frame are written together after it.
public sealed partial class CNetSys
{
    /// <summary>Seconds between two warnings that saving fails.</summary>
    const double WarningSeconds = 60;

    /// <summary>Records that were asked to be saved in this frame.</summary>
    readonly List<ISaveRecord> changed = [];
    /// <summary>Second of the program from which on the player is warned again.</summary>
    double nextWarning;
    SaveFiles? files;

    /// <summary>Replaces the player's folder, for tests; null uses the folder.</summary>
    internal IFiles? Disk { get; set; }

    /// <summary>Opened on first use, as backups are listed before anything is loaded.</summary>
    SaveFiles Files => files ??= new(Disk ?? new DiskFiles(Device.DataFolder), AccountMag.EntryKey)
    {
        TestsDigests = RemoteSetControl.Instance.CheckFileDB,
        Now = static () => PlatformTime.Now,
    };

    /// <summary>True while saves fail: what was played since would be lost with the end of the game.</summary>
    internal bool IsSavingRefused => files?.IsFailing == true;

    /// <summary>Asks for a record to be saved after this frame. Several requests save it once.</summary>
    public static void LocalSave(SaveRequestId component) => Notify.Event.Firedelay(component);

    /// <summary>Saves the records that were asked for in this frame.</summary>
    internal void SaveChanges()
    {
        if (changed.Count > 0 && IsSound)
        {
            foreach (ISaveRecord record in changed) Stamp(record.baseCS);
            accountCS.file_num = SaveFiles.Components.Count;
            Files.Save(changed);
        }
        changed.Clear();
        StepBackup();
        // repeated, as everything played from now on would be lost
        if (Clock.SinceStart < nextWarning || files?.TakeFailure() == null) return;
        nextWarning = Clock.SinceStart + WarningSeconds;
        Tips.Send(SaveTexts.DiskRefuses);
    }

    /// <summary>Saves everything and makes a backup before the game ends.</summary>
    internal void CloseFiles()
    {
        try
        {
            SaveChanges();
            if (IsGameBegun && CheckRwPromision() && Files.BackUp(AccountMag.PlayerID, PlatformTime.Now.Date).Result)
            {
                accountCS.file_copy_time = Now;
                Files.Save(accountCS);
            }
        }
        finally { files?.Close(); }
    }

    protected override void OnDestroyed()
    {
        files?.Close();
        base.OnDestroyed();
    }

    /// <summary>Notes what is to be saved after this frame.</summary>
    void TakeRequest(SaveRequestId request)
    {
        if (request == SaveRequestId.E_Backup) isBackupDue = true;
        else if (request == SaveRequestId.E_All) changed.AddRange(All().Except(changed));
        else if (Component(request) is { } record && !changed.Contains(record)) changed.Add(record);
    }

    /// <summary>Puts the time and the version of the game into a header.</summary>
    static void Stamp(GameBaseCS header)
    {
        header.cache_time = Now;
        header.file_version = Device.Version;
        header.package_name = Device.Package;
    }

    /// <summary>All records of the account but the second list of equipment, which is only used for a moment.</summary>
    IEnumerable<ISaveRecord> All() =>
        Components.Keys.Where(static id => id != SaveRequestId.E_EquipBackUpCs).Select(Component).OfType<ISaveRecord>();

    /// <summary>Record of a request; null for requests that don't stand for one record.</summary>
    internal ISaveRecord? Component(SaveRequestId id) => (ISaveRecord?)Components.GetValueOrDefault(id)?.GetValue(this);
}
