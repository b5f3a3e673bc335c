using System.Numerics;

namespace Qelmarch.Game;

// Trips to treasure maps, adventures, copy maps and the battleground, and back to the world.
public sealed partial class MapSceneSys
{
    /// <summary>Floors of the battleground from one special map to the next.</summary>
    const int FloorsPerSpecialMap = 5;
    /// <summary>Index of the special map among the maps of the battleground.</summary>
    const int SpecialMapIndex = 4;

    /// <summary>Saves a map as the current one, without showing it, and the place where the last trip from there began. 0 changes nothing.</summary>
    public void SetCurrentMap(uint map)
    {
        if (map == 0) return;
        mapid = map;
        CNetSys.Instance.SetRoleSpawnData(map, CNetSys.Instance.GetLastMapPos(map) ?? Vector3.Zero);
    }

    /// <summary>Leads to a random map of this treasure kind, 1 to 3. False when there is none.</summary>
    public bool ChangeTreasuremap(int kind)
    {
        if (TreasureMapType(kind) is not { } type || !JumpToOneOf(type)) return false;
        CNetSys.Instance.TriggerDaily(AchieveEnum.E_ChallengeTreasureMap, 1);
        return true;
    }

    /// <summary>Type of the maps of a treasure kind, 1 to 3; null for other numbers.</summary>
    static MapTypeEnum? TreasureMapType(int kind) =>
        kind switch { 1 => MapTypeEnum.E_Treasure1Map, 2 => MapTypeEnum.E_Treasure2Map, 3 => MapTypeEnum.E_Treasure3Map, _ => null };

    /// <summary>Level of the monsters on treasure maps of a kind, 1 to 3; 0 when there are none.</summary>
    public static uint GetTreasureLevel(int kind) =>
        TableResMgr.All<ResMapData>().FirstOrDefault(map => map.map_type == TreasureMapType(kind))?.data.monster_level ?? 0;

    public void ChangeAdventureMap() => JumpToOneOf(MapTypeEnum.E_WonderMap);

    public void ChangeCopymap(uint map) => ChangeMap(map, EMapLoadType.E_Jump);

    /// <summary>Leads to the next floor of the battleground. Every fifth floor has a map of its own.</summary>
    public void ChangeBattleGroundMap()
    {
        if (!IsBattleGroundMap()) CNetSys.Instance.EnterBattleGround();
        uint[] maps = MapsOf(MapTypeEnum.E_BattleGroundMap);
        if (maps.Length <= SpecialMapIndex + 1)
        {
            Log.Warning("There are too few maps for the battleground.");
            return;
        }
        int next = Chance.Whole(0, maps.Length);
        if (CNetSys.Instance.battleGroundCS.level % FloorsPerSpecialMap == 0) next = SpecialMapIndex;
        else if (next == SpecialMapIndex) next++;
        CNetSys.Instance.TriggerDaily(AchieveEnum.E_ChallengeMisty, 1);
        ChangeMap(maps[next], EMapLoadType.E_Jump);
    }

    /// <summary>The map of the world from which the current trip began; the first map when that isn't known.</summary>
    public uint WayBack
    {
        get
        {
            uint last = CNetSys.Instance.roleSpawnCS.last_map_id;
            return last == 0 || IsMapOnce(last) ? FirstMap : last;
        }
    }

    /// <summary>Saves the role's map and place when a trip begins.</summary>
    void RememberWayBack(uint next)
    {
        if (IsMapOnce(next) && !IsMapOnce(mapid)) CNetSys.Instance.SetLastSpawnData(mapid, RoleMapPos);
    }

    /// <summary>Ends a trip: leads to the place where it began.</summary>
    public void ChangeMapFromAdventure() => ChangeMap(WayBack, EMapLoadType.E_Adventure);

    /// <summary>Calls `leave`, but asks first when that ends a trip that was paid for.</summary>
    public void AskToLeave(Action leave)
    {
        if (IsOnTrip) ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.EndTrip), leave);
        else leave();
    }

    /// <summary>Leads to a random map of a type. False when there is none.</summary>
    bool JumpToOneOf(MapTypeEnum type)
    {
        uint[] maps = MapsOf(type);
        if (maps.Length == 0)
        {
            Log.Warning($"There is no {type}.");
            return false;
        }
        ChangeMap(Chance.Of(maps), EMapLoadType.E_Jump);
        return true;
    }

    static uint[] MapsOf(MapTypeEnum type) => [.. TableResMgr.All<ResMapData>().Where(map => map.map_type == type).Select(map => map.data.id)];
}
