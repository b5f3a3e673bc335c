namespace Qelmarch.Game;

// Map objects that were taken or beaten, when they return, and what random places hold.
public sealed partial class CNetSys
{
    /// <summary>True when a map object is there: it wasn't used, or has returned.</summary>
    public bool IsCanSpawn(uint mapId, uint instanceId) => !mapSpawnCS.list.Exists(place => place.map_id == mapId && place.instance_id == instanceId);

    /// <summary>Notes that a map object was beaten, opened or picked up.</summary>
    public void SetPlantSpawn(uint mapId, uint plantId, uint instanceId, PlantKind kind)
    {
        if (instanceId == 0 || TableResMgr.GetRecordById<ResMapData>(mapId) is not { } map) return;
        MapSpawnOneCS place = FindOrAdd(mapSpawnCS.list, place => place.map_id == mapId && place.instance_id == instanceId,
            () => new() { map_id = mapId, instance_id = instanceId });
        place.plant_id = plantId;
        place.last_die_time = Now;
        if (MapObjectReturn.Of(map, plantId, kind) is (var byDays, var interval))
        {
            place.is_whole_time = byDays;
            place.spawn_interval = interval;
        }
        LocalSave(SaveRequestId.E_MapSpawnCS);
        GameTimeGlobal.Instance.AddMapItem(place);
    }

    /// <summary>Gives items that were found on a map.</summary>
    /// <param name="goal">Daily goal for which this counts.</param>
    public void TakeFound(IReadOnlyCollection<uint> items, uint logId, AchieveEnum goal)
    {
        RewardEntry[] found = [.. items.CountBy(static item => item).Select(static same => new RewardEntry(same.Key, same.Value))];
        foreach (RewardEntry item in found) AddItemOne(item.id, (uint)item.count);
        RecordItemsAction(logId, found);
        TriggerDaily(goal, 1);
    }

    /// <summary>Lets a used map object return at once.</summary>
    public void CleanPlantSpawn(uint mapId, uint instanceId) =>
        RemoveObjects(mapSpawnCS.list, place => place.map_id == mapId && place.instance_id == instanceId);
    public void CleanPlantSpawnByMap(uint mapId) => RemoveObjects(mapSpawnCS.list, place => place.map_id == mapId);
    public void ClearEndlessMapSpawn() => RemoveObjects(mapSpawnCS.list, place => IsEndlessTowerMap(place.map_id));

    /// <summary>Notes which object a random place holds. Later calls for the same place are ignored.</summary>
    public void SetDynamicPlantSpawn(uint mapId, uint instanceId, uint plantId)
    {
        if (GetDynamicPlantId(mapId, instanceId) != null) return;
        mapSpawnCS.had_list.Add(new() { map_id = mapId, instance_id = instanceId, plant_id = plantId });
        LocalSave(SaveRequestId.E_MapSpawnCS);
    }

    /// <summary>Object that a random place holds; null when none was noted.</summary>
    public uint? GetDynamicPlantId(uint mapId, uint instanceId) =>
        mapSpawnCS.had_list.Find(place => place.map_id == mapId && place.instance_id == instanceId)?.plant_id;

    /// <summary>Forgets what a random place holds, so that it is drawn again.</summary>
    public void ClearDynamicPlantSpawn(uint mapId, uint instanceId) =>
        RemoveObjects(mapSpawnCS.had_list, place => place.map_id == mapId && place.instance_id == instanceId);
    public void ClearDynamicPlantSpawnByMap(uint mapId) => RemoveObjects(mapSpawnCS.had_list, place => place.map_id == mapId);
    [Promised] public void ClearDynamicPlantEndlessTower() => RemoveObjects(mapSpawnCS.had_list, place => IsEndlessTowerMap(place.map_id));

    static bool IsEndlessTowerMap(uint mapId) => TableResMgr.GetRecordById<ResMapData>(mapId)?.map_type == MapTypeEnum.E_EndlessMap;

    static void RemoveObjects<T>(List<T> places, Predicate<T> gone)
    {
        if (places.RemoveAll(gone) > 0) LocalSave(SaveRequestId.E_MapSpawnCS);
    }
}
