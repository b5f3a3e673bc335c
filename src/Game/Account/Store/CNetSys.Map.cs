namespace Qelmarch.Game.Account;

// What the player has taken or beaten on the maps, and what is back.
public sealed partial class CNetSys
{
    public bool IsContainMapEntry(uint mapId, uint entryId) => entryAttrCS.list.Find(map => map.id == mapId)?.attr_list.Contains(entryId) == true;

    public void CleanPlantSpawn(uint map, uint instance)
    {
        int at = mapSpawnCS.list.FindIndex(s => s.map_id == map && s.instance_id == instance);
        if (at < 0) return;
        mapSpawnCS.list.RemoveAt(at);
        LocalSave(SaveRequestId.E_MapSpawnCS);
    }
}
