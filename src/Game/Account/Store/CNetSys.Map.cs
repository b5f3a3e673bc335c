namespace Qelmarch.Game.Account;

// What the player has taken or beaten on the maps, when it is back, and what chance has put where.
public sealed partial class CNetSys
{
    /// <summary>Only leaving the map for good brings it back.</summary>
    static readonly (bool ByDays, uint Seconds) Never = (true, 25);
    static readonly (bool ByDays, uint Seconds) NextDay = (true, 0);

    public bool IsCanSpawn(uint mapId, uint instanceId) => FindSpent(mapId, instanceId) == null;

    /// <summary>Something was beaten, opened or picked up.</summary>
    public void SetPlantSpawn(uint mapId, uint plantId, uint instanceId, PlantKind kind)
    {
        if (instanceId == 0 || TableResMgr.GetRecordById<ResMapData>(mapId) is not { } map) return;
        MapSpawnOneCS? one = FindSpent(mapId, instanceId);
        if (one == null) mapSpawnCS.list.Add(one = new() { map_id = mapId, instance_id = instanceId });
        (one.plant_id, one.last_die_time) = (plantId, Now);
        if (ReturnOf(map, plantId, kind) is { } back) (one.is_whole_time, one.spawn_interval) = back;
        LocalSave(SaveRequestId.E_MapSpawnCS);
        GameTimeGlobal.Instance.AddMapItem(one);
    }

    /// <summary>What lay or grew there.</summary>
    public void TakeFound(IReadOnlyCollection<uint> things, uint deed, AchieveEnum goal)
    {
        RewardEntry[] found = [.. things.CountBy(static thing => thing).Select(static same => new RewardEntry(same.Key, same.Value))];
        foreach (RewardEntry one in found) AddItemOne(one.id, (uint)one.count);
        RecordItemsAction(deed, found);
        TriggerDaily(goal, 1);
    }

    public void CleanPlantSpawn(uint mapId, uint instanceId) =>
        Clean(mapSpawnCS.list, one => one.map_id == mapId && one.instance_id == instanceId);
    public void CleanPlantSpawnByMap(uint mapId) => Clean(mapSpawnCS.list, one => one.map_id == mapId);
    public void ClearEndlessMapSpawn() => Clean(mapSpawnCS.list, one => IsTowerMap(one.map_id));

    /// <summary>Keeps what chance has made of a place. The first throw counts.</summary>
    public void SetDynamicPlantSpawn(uint mapId, uint instanceId, uint plantId)
    {
        if (GetDynamicPlantId(mapId, instanceId) != null) return;
        mapSpawnCS.had_list.Add(new() { map_id = mapId, instance_id = instanceId, plant_id = plantId });
        LocalSave(SaveRequestId.E_MapSpawnCS);
    }

    public uint? GetDynamicPlantId(uint mapId, uint instanceId) =>
        mapSpawnCS.had_list.Find(one => one.map_id == mapId && one.instance_id == instanceId)?.plant_id;

    public void ClearDynamicPlantSpawn(uint mapId, uint instanceId) =>
        Clean(mapSpawnCS.had_list, one => one.map_id == mapId && one.instance_id == instanceId);
    public void ClearDynamicPlantSpawnByMap(uint mapId) => Clean(mapSpawnCS.had_list, one => one.map_id == mapId);
    [Promised] public void ClearDynamicPlantEndlessTower() => Clean(mapSpawnCS.had_list, one => IsTowerMap(one.map_id));

    /// <summary>Nothing: it keeps the rule that it has.</summary>
    static (bool ByDays, uint Seconds)? ReturnOf(ResMapData map, uint plantId, PlantKind kind) => kind switch
    {
        _ when map.map_type != MapTypeEnum.E_NormalMap => Never,
        PlantKind.Box when map.box_type == BoxReturn.NextDay => NextDay,
        PlantKind.Box => (false, map.box_time),
        PlantKind.Drop => (false, map.res_time),
        PlantKind.AdventureNpc => (false, map.monster_time * 3),
        PlantKind.Monster => (false, map.monster_time * (IsStrong(plantId) ? 3u : 1)),
        PlantKind.TaskMonster => Never,
        PlantKind.BossMonster => NextDay,
        _ => null,
    };

    static bool IsStrong(uint monsterId) =>
        TableResMgr.GetRecordById<ResMonsterData>(monsterId)?.monster_type is MonsterType.E_EliteMonster or MonsterType.E_BossMonster;

    static bool IsTowerMap(uint mapId) => TableResMgr.GetRecordById<ResMapData>(mapId)?.map_type == MapTypeEnum.E_EndlessMap;

    MapSpawnOneCS? FindSpent(uint mapId, uint instanceId) =>
        mapSpawnCS.list.Find(one => one.map_id == mapId && one.instance_id == instanceId);

    static void Clean<T>(List<T> places, Predicate<T> gone)
    {
        if (places.RemoveAll(gone) > 0) LocalSave(SaveRequestId.E_MapSpawnCS);
    }
}
