namespace Qelmarch.Game;

/// <summary>
/// Waits that end by themselves: for map objects, free draws and medicines. Also starts new hours, days and weeks, with those that
/// began while the game was closed.
/// </summary>
[OpenToScripts]
public sealed class GameTimeGlobal : TUSingleton<GameTimeGlobal>
{
    /// <summary>Map objects that wait for a new day, but with a longer interval than this, never return by themselves.</summary>
    internal const uint MaxReturnInterval = 24;

    readonly List<Countdown<MapSpawnOneCS>> mapObjects = [];
    /// <summary>Map objects that return when the next day begins.</summary>
    readonly List<MapSpawnOneCS> mapObjectsOfTomorrow = [];
    readonly List<Countdown<EnrollRefreshOneCS>> recruitments = [];
    readonly List<Countdown<MedicineOneCS>> medicines = [];
    DateTime lastLook;

    /// <summary>Called once, when the game is entered.</summary>
    public void InitData()
    {
        Notify.Event.Register(GameMsgID.E_OnlineHour, this, CNetSys.Instance.ResetOnline);
        Restart();
    }

    /// <summary>Reads all waits from the account, and catches up on the time since the last visit.</summary>
    public void Restart()
    {
        CNetSys account = CNetSys.Instance;
        ReadWaits();
        DateTime before = account.GetLastOnlineTime();
        DebugX.Log($"lastOnlineTime={before}");
        account.RecordAccount($"最后一次记录的时间为:{before}", (uint)GameUtil.DateToNumber(PlatformTime.Now));
        PlatformTime.TellSince(before);
        account.ResetOnline();
    }

    /// <summary>Reads all waits from the account.</summary>
    internal void ReadWaits()
    {
        CNetSys account = CNetSys.Instance;
        mapObjects.Clear();
        mapObjectsOfTomorrow.Clear();
        recruitments.Clear();
        medicines.Clear();
        account.mapSpawnCS.list.ForEach(AddMapItem);
        account.enrollRefreshCS.list.ForEach(AddEnrollRefresh);
        foreach (MedicineOneCS medicine in account.accountCS.medicine_lst) AddMedicineRefresh(medicine, notify: false);
        Notify.Event.Fire(GameMsgID.E_MedicineUpdate);
    }

    public void AddMapItem(MapSpawnOneCS record)
    {
        mapObjects.RemoveAll(wait => wait.Record == record);
        mapObjectsOfTomorrow.Remove(record);
        if (!record.is_whole_time) mapObjects.Add(new(record, record.last_die_time, static wait => wait.spawn_interval));
        else if (record.spawn_interval <= MaxReturnInterval) mapObjectsOfTomorrow.Add(record);
    }

    public void AddEnrollRefresh(EnrollRefreshOneCS record)
    {
        recruitments.RemoveAll(wait => wait.Record.type == record.type);
        recruitments.Add(new(record, record.last_die_time, static wait => wait.spawn_interval));
    }

    /// <summary>Starts or replaces the wait for the end of a medicine.</summary>
    public void AddMedicineRefresh(MedicineOneCS record, bool notify)
    {
        var fresh = new Countdown<MedicineOneCS>(record, record.last_die_time, static wait => wait.spawn_interval);
        int at = medicines.FindIndex(wait => wait.Record.id == record.id);
        if (at < 0) medicines.Add(fresh);
        else medicines[at] = fresh;
        if (notify) Notify.Event.Fire(GameMsgID.E_MedicineUpdate);
    }

    public void RemoveMedicineRefresh(uint id)
    {
        int at = medicines.FindIndex(wait => wait.Record.id == id);
        if (at >= 0) medicines.RemoveAt(at);
        Notify.Event.Fire(GameMsgID.E_MedicineUpdate);
    }

    /// <summary>Seconds until the next free draw; 0 when there is one.</summary>
    public float GetEnrollRefreshLeftTime(uint type)
    {
        foreach (Countdown<EnrollRefreshOneCS> wait in recruitments) if (wait.Record.type == type) return wait.Left;   // called too often for a closure
        return 0;
    }

    /// <summary>Seconds for which a medicine still works; 0 when it doesn't.</summary>
    public float GetMedicineLeftTime(uint id) => medicines.Find(wait => wait.Record.id == id)?.Left ?? 0;

    /// <summary>Seconds until the next stage of purgatory opens by itself; 0 when nothing is waited for.</summary>
    public float GetPurgatoryLeftTime()
    {
        PurgatoryOneCS wait = CNetSys.Instance.purgatoryCs.oneCS;
        return wait.spawn_interval == 0 ? 0 : new Countdown<PurgatoryOneCS>(wait, wait.last_die_time, static record => record.spawn_interval).Left;
    }

    /// <summary>Time for which a medicine still works, as text; empty when it doesn't.</summary>
    public string GetMedicineLeftTimeStr(uint id) => medicines.Find(wait => wait.Record.id == id) is { } found ? Utility.FormatTime(found.Left) : "";

    protected override void OnUpdate()
    {
        if (lastLook == PlatformTime.Now) return;   // the clock goes by whole seconds
        lastLook = PlatformTime.Now;
        EndWaits(mapObjects, ReturnObject);
        EndWaits(recruitments, static record => Notify.Event.Fire(GameMsgID.E_EnrollRefresh, new NotifyEnrollRefresh(record.type)));
        EndWaits(medicines, static record =>
        {
            CNetSys.Instance.CleanAccountMedicine(record);
            Notify.Event.Fire(GameMsgID.E_MedicineUpdate);
        });
    }

    static void EndWaits<T>(List<Countdown<T>> waiting, Action<T> end)
    {
        for (int i = waiting.Count - 1; i >= 0; i--)
        {
            // the last notice may have started or stopped other waits
            if (i >= waiting.Count || waiting[i].Left > 0) continue;
            T record = waiting[i].Record;
            waiting.RemoveAt(i);
            end(record);
        }
    }

    /// <summary>Lets a map object return.</summary>
    static void ReturnObject(MapSpawnOneCS record)
    {
        CNetSys.Instance.CleanPlantSpawn(record.map_id, record.instance_id);
        Notify.Event.Fire(GameMsgID.E_Spawn, new NotifyMapSpawn(record.map_id, record.plant_id, record.instance_id));
    }

    internal void NewDay()
    {
        Log.Info("新的一天!");
        if (CNetSys.Instance.GetFirstTime().Date != PlatformTime.Now.Date) Tips.Send(NoticeTexts.NewDay);
        MapSpawnOneCS[] back = [.. mapObjectsOfTomorrow];
        mapObjectsOfTomorrow.Clear();
        foreach (MapSpawnOneCS record in back) ReturnObject(record);
        CNetSys.Instance.NewDay();
    }

    internal static void NewWeek()
    {
        Log.Info("新的一周!");
        CNetSys.Instance.NewWeek();
    }
}
