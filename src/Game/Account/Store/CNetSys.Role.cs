using System.Numerics;

namespace Qelmarch.Game;

// Where the role stands, where it returns to, and the deaths of the day. Places are saved in hundredths.
public sealed partial class CNetSys
{
    /// <summary>The map of a new game.</summary>
    [Ref(typeof(ResMapInfo))] internal const uint FirstMap = 111001;

    /// <summary>The map on which the player is.</summary>
    internal uint MapId => roleSpawnCS.map_id != 0 ? roleSpawnCS.map_id : FirstMap;

    /// <summary>Saves where the role stands.</summary>
    public void SetRoleSpawnData(uint mapId, Vector3 place)
    {
        if (mapId == 0) return;
        roleSpawnCS.map_id = mapId;
        (roleSpawnCS.x, roleSpawnCS.y, roleSpawnCS.z) = Hundredths(place);
        LocalSave(SaveRequestId.E_RoleSpawnCS);
    }

    /// <summary>Saves where the role returns to from a map of a mode.</summary>
    public void SetLastSpawnData(uint mapId, Vector3 place)
    {
        roleSpawnCS.last_map_id = mapId;
        (roleSpawnCS.last_map_posx, roleSpawnCS.last_map_posy, roleSpawnCS.last_map_posz) = Hundredths(place);
        LocalSave(SaveRequestId.E_RoleSpawnCS);
    }

    /// <summary>Place that the role returns to; null when it is on another map.</summary>
    public Vector3? GetLastMapPos(uint mapId) =>
        mapId == roleSpawnCS.last_map_id ? Place(roleSpawnCS.last_map_posx, roleSpawnCS.last_map_posy, roleSpawnCS.last_map_posz) : null;

    /// <summary>Place of the role; null when it is on another map, or none was saved.</summary>
    public Vector3? GetMapCellPosition(uint mapId) =>
        mapId == roleSpawnCS.map_id && roleSpawnCS is not { x: 0, y: 0, z: 0 } ? Place(roleSpawnCS.x, roleSpawnCS.y, roleSpawnCS.z) : null;

    /// <summary>Counts a death of the day.</summary>
    public void SetDeadCount()
    {
        accountCS.dead_count++;
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    /// <summary>Resets the deaths of the day, and ends their weakness. Otherwise the next death would bring the rest of it back.</summary>
    void RefreshDeadCount()
    {
        if (accountCS.dead_count == 0) return;
        accountCS.dead_count = 0;
        accountCS.medicine_lst.RemoveAll(static effect => effect.id == WeakDebuffId);
        GameTimeGlobal.Instance.RemoveMedicineRefresh(WeakDebuffId);
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    static (int, int, int) Hundredths(Vector3 place) => ((int)(place.X * 100), (int)(place.Y * 100), (int)(place.Z * 100));

    static Vector3 Place(int x, int y, int z) => new Vector3(x, y, z) * .01f;
}
