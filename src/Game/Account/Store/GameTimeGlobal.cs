namespace Qelmarch.Game;

/// <summary>
/// Everything that comes back or wears off by itself: map objects, recruitment, medicines. And what a new hour, day and week
/// bring, also those that passed while the player was away.
/// </summary>
public sealed class GameTimeGlobal : TUSingleton<GameTimeGlobal>
{
    /// <summary>Map objects with a longer interval never return by themselves.</summary>
    const uint LongestWholeHours = 24;

    readonly List<Countdown<MapSpawnOneCS>> mapObjects = [];
    readonly List<MapSpawnOneCS> mapObjectsOfTomorrow = [];
    readonly List<Countdown<EnrollRefreshOneCS>> recruitments = [];
    readonly List<Countdown<MedicineOneCS>> medicines = [];
    DateTime lastLook;

    /// <summary>Once, when the game is entered.</summary>
    public void InitData()
    {
        Notify.Event.Register(GameMsgID.E_OnlineHour, this, CNetSys.Instance.ResetOnline);
        Restart();
    }

    /// <summary>Takes everything from the account anew and makes up for the time since the player was last here.</summary>
    public void Restart()
    {
        CNetSys account = CNetSys.Instance;
        TakeWaits();
        DateTime before = account.GetLastOnlineTime();
        account.RecordAccount($"最后一次记录的时间为:{before}", (uint)GameUtil.DateToNumber(PlatformTime.Now));
        PlatformTime.TellSince(before);
        account.ResetOnline();
    }

    /// <summary>All that is waited for, from when the account has it.</summary>
    internal void TakeWaits()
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

    public void AddMapItem(MapSpawnOneCS one)
    {
        mapObjects.RemoveAll(wait => wait.One == one);
        mapObjectsOfTomorrow.Remove(one);
        if (!one.is_whole_time) mapObjects.Add(new(one, one.last_die_time, static record => record.spawn_interval));
        else if (one.spawn_interval <= LongestWholeHours) mapObjectsOfTomorrow.Add(one);
    }

    public void AddEnrollRefresh(EnrollRefreshOneCS one)
    {
        recruitments.RemoveAll(wait => wait.One.type == one.type);
        recruitments.Add(new(one, one.last_die_time, static record => record.spawn_interval));
    }

    /// <summary>A medicine that already works goes on by its new record.</summary>
    public void AddMedicineRefresh(MedicineOneCS one, bool notify)
    {
        var fresh = new Countdown<MedicineOneCS>(one, one.last_die_time, static record => record.spawn_interval);
        int at = medicines.FindIndex(wait => wait.One.id == one.id);
        if (at < 0) medicines.Add(fresh);
        else medicines[at] = fresh;
        if (notify) Notify.Event.Fire(GameMsgID.E_MedicineUpdate);
    }

    public void RemoveMedicineRefresh(uint id)
    {
        int at = medicines.FindIndex(wait => wait.One.id == id);
        if (at >= 0) medicines.RemoveAt(at);
        Notify.Event.Fire(GameMsgID.E_MedicineUpdate);
    }

    // Seconds left; 0 when nothing is waited for.
    public float GetEnrollRefreshLeftTime(uint type)
    {
        foreach (Countdown<EnrollRefreshOneCS> wait in recruitments) if (wait.One.type == type) return wait.Left;   // asked every second: no closure
        return 0;
    }

    public float GetMedicineLeftTime(uint id) => medicines.Find(wait => wait.One.id == id)?.Left ?? 0;

    /// <summary>Until the next stage opens by itself.</summary>
    public float GetPurgatoryLeftTime()
    {
        PurgatoryOneCS wait = CNetSys.Instance.purgatoryCs.oneCS;
        return wait.spawn_interval == 0 ? 0 : new Countdown<PurgatoryOneCS>(wait, wait.last_die_time, static one => one.spawn_interval).Left;
    }

    /// <summary>Empty without such a medicine.</summary>
    public string GetMedicineLeftTimeStr(uint id) => medicines.Find(wait => wait.One.id == id) is { } one ? Utility.FormatTime(one.Left) : "";

    protected override void OnUpdate()
    {
        if (lastLook == PlatformTime.Now) return;   // the clock goes by whole seconds
        lastLook = PlatformTime.Now;
        Release(mapObjects, Return);
        Release(recruitments, static one => Notify.Event.Fire(GameMsgID.E_EnrollRefresh, new NotifyEnrollRefresh(one.type)));
        Release(medicines, static one =>
        {
            CNetSys.Instance.CleanAccountMedicine(one);
            Notify.Event.Fire(GameMsgID.E_MedicineUpdate);
        });
    }

    static void Release<T>(List<Countdown<T>> waiting, Action<T> end)
    {
        for (int i = waiting.Count - 1; i >= 0; i--)
        {
            // Whoever is told may have started or stopped others.
            if (i >= waiting.Count || waiting[i].Left > 0) continue;
            T one = waiting[i].One;
            waiting.RemoveAt(i);
            end(one);
        }
    }

    /// <summary>A map object is there again.</summary>
    static void Return(MapSpawnOneCS one)
    {
        CNetSys.Instance.CleanPlantSpawn(one.map_id, one.instance_id);
        Notify.Event.Fire(GameMsgID.E_Spawn, new NotifyMapSpawn(one.map_id, one.plant_id, one.instance_id));
    }

    /// <summary>A day begins when the player comes, and that may be in the evening.</summary>
    static string Crow => PlatformTime.Now.Hour is >= 5 and < 11 ? "公鸡打鸣咯~" : "公鸡打鸣咯~（它今天也起晚了）";

    internal void NewDay()
    {
        Log.Info("新的一天!");
        if (CNetSys.Instance.accountCS.level > 1) MessageTipSys.ShowMessage(Crow);   // nobody's first day begins with yesterday
        MapSpawnOneCS[] back = [.. mapObjectsOfTomorrow];
        mapObjectsOfTomorrow.Clear();
        foreach (MapSpawnOneCS one in back) Return(one);
        CNetSys.Instance.NewDay();
    }

    internal static void NewWeek()
    {
        Log.Info("新的一周!");
        CNetSys.Instance.NewWeek();
    }
}
