using System.Numerics;

namespace Qelmarch.Game;

// Trips to treasure maps, adventures, copy maps and the battleground, and back to the world.
public sealed partial class MapSceneSys
{
    /// <summary>Number of floors after which the battleground has a special map.</summary>
    const int SpecialFloors = 5;
    /// <summary>Index of the special map among the maps of the battleground.</summary>
    const int SpecialMap = 4;

    /// <summary>Books the player on a map without showing it.</summary>
    public void SetCurrentMap(uint map)
    {
        if (map == 0) return;
        mapid = map;
        CNetSys.Instance.SetRoleSpawnData(map, Vector3.Zero);
    }

    /// <summary>Leads to a random map of this treasure kind, 1 to 3. False when there is none.</summary>
    public bool ChangeTreasuremap(int kind)
    {
        if (TreasureOf(kind) is not { } type || !JumpToOneOf(type)) return false;
        CNetSys.Instance.TriggerDaily(AchieveEnum.E_ChallengeTreasureMap, 1);
        return true;
    }

    static MapTypeEnum? TreasureOf(int kind) =>
        kind switch { 1 => MapTypeEnum.E_Treasure1Map, 2 => MapTypeEnum.E_Treasure2Map, 3 => MapTypeEnum.E_Treasure3Map, _ => null };

    /// <summary>Level of the monsters on treasure maps of this kind.</summary>
    public static uint GetTreasureLevel(int kind) =>
        TableResMgr.All<ResMapData>().FirstOrDefault(map => map.map_type == TreasureOf(kind))?.data.monster_level ?? 0;

    public void ChangeAdventureMap() => JumpToOneOf(MapTypeEnum.E_WonderMap);

    public void ChangeCopymap(uint map) => ChangeMap(map, EMapLoadType.E_Jump);

    /// <summary>Leads to the next floor of the battleground. Every fifth floor has a map of its own.</summary>
    public void ChangeBattleGroundMap()
    {
        if (!IsBattleGroundMap()) CNetSys.Instance.EnterBattleGround();
        uint[] floors = MapsOf(MapTypeEnum.E_BattleGroundMap);
        if (floors.Length <= SpecialMap + 1)
        {
            Log.Warning("There are too few maps for the battleground.");
            return;
        }
        int floor = Chance.Whole(0, floors.Length);
        if (CNetSys.Instance.battleGroundCS.level % SpecialFloors == 0) floor = SpecialMap;
        else if (floor == SpecialMap) floor++;
        CNetSys.Instance.TriggerDaily(AchieveEnum.E_ChallengeMisty, 1);
        ChangeMap(floors[floor], EMapLoadType.E_Jump);
    }

    /// <summary>The map of the world from which the current trip began.</summary>
    public uint WayBack => CNetSys.Instance.roleSpawnCS.last_map_id is var last and not 0 && !IsMapOnce(last) ? last : FirstMap;

    void RememberWayBack(uint next)
    {
        if (IsMapOnce(next) && !IsMapOnce(mapid)) CNetSys.Instance.SetLastSpawnData(mapid, RoleMapPos);
    }

    public void ChangeMapFromAdventure()
    {
        ChangeMap(WayBack, EMapLoadType.E_Adventure);
    }

    /// <summary>Calls `leave`, but asks first when that ends a trip that was paid for.</summary>
    public void AskToLeave(Action leave)
    {
        if (IsOnTrip) ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.EndTrip), leave);
        else leave();
    }

    bool JumpToOneOf(MapTypeEnum type)
    {
        uint[] maps = MapsOf(type);
        if (maps.Length > 0) ChangeMap(Chance.Of(maps), EMapLoadType.E_Jump);
        else Log.Warning($"There is no {type}.");
        return maps.Length > 0;
    }

    static uint[] MapsOf(MapTypeEnum type) => [.. TableResMgr.All<ResMapData>().Where(map => map.map_type == type).Select(map => map.data.id)];
}
