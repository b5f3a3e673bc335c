/*
 * Keeps the map ids in yearMonsterCS and requests a save after each change; replacing the whole
 * list also stamps last_time, removing one map doesn't.
 */
namespace Qelmarch.Game;

// Maps on which the year monster appears.
public sealed partial class CNetSys
{
    public void SetYearMonsterMap(IEnumerable<ResMapData> maps)
    {
        yearMonsterCS.map_list = [.. maps.Select(map => map.data.id)];
        yearMonsterCS.last_time = Now;
        LocalSave(SaveRequestId.E_YearMonsterCS);
    }

    public void CleanYearMonster()
    {
        // An already empty list is left alone, so last_time keeps its value.
        if (yearMonsterCS.map_list.Count > 0) SetYearMonsterMap([]);
    }

    public void RemoveYearMonster(uint mapId)
    {
        yearMonsterCS.map_list.Remove(mapId);
        LocalSave(SaveRequestId.E_YearMonsterCS);
    }

    public bool IsContainYearMonster(uint mapId) => yearMonsterCS.map_list.Contains(mapId);
}
