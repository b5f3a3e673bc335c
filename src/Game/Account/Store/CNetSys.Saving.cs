namespace Qelmarch.Game.Account;

// What was touched in a frame reaches the disk after it, together.
public sealed partial class CNetSys
{
    const double WarningSeconds = 60;

    readonly List<ISaveRecord> changed = [];
    double nextWarning;
    SaveFiles? files;

    /// <summary>Where the account lies, if not in the player's folder.</summary>
    internal IFiles? Disk { get; set; }

    /// <summary>Opened when somebody first asks: backups are looked through before anything is loaded.</summary>
    SaveFiles Files => files ??= new(Disk ?? new DiskFiles(Device.DataFolder), AccountMag.EntryKey)
    {
        TestsDigests = RemoteSetControl.Instance.CheckFileDB,
        Now = static () => PlatformTime.Now,
    };

    /// <summary>Has this component written after the frame, once, however often it is asked for.</summary>
    public static void LocalSave(SaveRequestId component) => Notify.Event.Firedelay(component);

    /// <summary>The frame's requests have all come in.</summary>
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
        // Whoever plays on would lose it all: once isn't enough.
        if (Clock.SinceStart < nextWarning || files?.TakeFailure() == null) return;
        nextWarning = Clock.SinceStart + WarningSeconds;
        MessageTipSys.ShowMessage("存档写不进磁盘，看看是满了，还是不让写。游戏会接着试。");
    }

    /// <summary>The game ends: nothing may be left in memory. What lies there until the next start lies there twice.</summary>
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

    void Take(SaveRequestId request)
    {
        if (request == SaveRequestId.E_Backup) isBackupDue = true;
        else if (request == SaveRequestId.E_All) changed.AddRange(All().Except(changed));
        else if (Component(request) is { } record && !changed.Contains(record)) changed.Add(record);
    }

    static void Stamp(GameBaseCS header)
    {
        header.cache_time = Now;
        header.file_version = Device.Version;
        header.package_name = Device.Package;
    }

    /// <summary>The account as it is kept and handed over. The second list of equipment is only a scratch pad.</summary>
    IEnumerable<ISaveRecord> All() =>
        Components.Keys.Where(static id => id != SaveRequestId.E_EquipBackUpCs).Select(Component).OfType<ISaveRecord>();

    /// <summary>Nothing for requests that aren't for one component, and for the single task, which lives in the task list.</summary>
    internal ISaveRecord? Component(SaveRequestId id) => (ISaveRecord?)Components.GetValueOrDefault(id)?.GetValue(this);
}
