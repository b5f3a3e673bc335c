using System.Numerics;

namespace Qelmarch.Game;

// Ways that lead off the map of the world, and back to it.
public sealed partial class MapSceneSys
{
    const int HeartFloors = 5, HeartOfTheFog = 4;

    /// <summary>Makes a map the one that the player is on, without showing it.</summary>
    public void SetCurrentMap(uint map)
    {
        if (map == 0) return;
        mapid = map;
        CNetSys.Instance.SetRoleSpawnData(map, Vector3.Zero);
    }

    /// <summary>To one of the maps that a treasure map of this kind, 1 to 3, may show. False when there is none.</summary>
    public bool ChangeTreasuremap(int kind)
    {
        if (TreasureOf(kind) is not { } type || !JumpToOneOf(type)) return false;
        CNetSys.Instance.TriggerDaily(AchieveEnum.E_ChallengeTreasureMap, 1);
        return true;
    }

    static MapTypeEnum? TreasureOf(int kind) =>
        kind switch { 1 => MapTypeEnum.E_Treasure1Map, 2 => MapTypeEnum.E_Treasure2Map, 3 => MapTypeEnum.E_Treasure3Map, _ => null };

    /// <summary>Of those who guard it.</summary>
    public static uint GetTreasureLevel(int kind) => TableResMgr.All<ResMapData>().FirstOrDefault(map => map.map_type == TreasureOf(kind))?.data.level ?? 0;

    public void ChangeAdventureMap() => JumpToOneOf(MapTypeEnum.E_WonderMap);

    public void ChangeCopymap(uint map) => ChangeMap(map, EMapLoadType.E_Jump);

    /// <summary>Onto the next floor in the fog. Every fifth one is its heart.</summary>
    public void ChangeBattleGroundMap()
    {
        if (!IsBattleGroundMap()) CNetSys.Instance.EnterBattleGround();
        GoOnInTheFog();
    }

    /// <summary>The trip has begun.</summary>
    public void GoOnInTheFog()
    {
        uint[] floors = MapsOf(MapTypeEnum.E_BattleGroundMap);
        if (floors.Length <= HeartOfTheFog + 1)
        {
            Log.Warning("There are too few maps for the fog.");
            return;
        }
        int floor = Chance.Whole(0, floors.Length);
        if (CNetSys.Instance.battleGroundCS.level % HeartFloors == 0) floor = HeartOfTheFog;
        else if (floor == HeartOfTheFog) floor++;
        CNetSys.Instance.TriggerDaily(AchieveEnum.E_ChallengeMisty, 1);
        ChangeMap(floors[floor], EMapLoadType.E_Jump);
    }

    /// <summary>Where the player left the world. From one place beyond it to the next, that stays the same.</summary>
    public uint WayBack => CNetSys.Instance.roleSpawnCS.last_map_id is var last and not 0 && !IsMapOnce(last) ? last : FirstMap;

    void RememberWayBack(uint next)
    {
        if (IsMapOnce(next) && !IsMapOnce(mapid)) CNetSys.Instance.SetLastSpawnData(mapid, RoleMapPos);
    }

    public void ChangeMapFromAdventure()
    {
        ChangeMap(WayBack, EMapLoadType.E_Adventure);
    }

    /// <summary>Whoever wants to be elsewhere hears first what he leaves behind, as there is no way back to where he is.</summary>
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
