namespace Qelmarch.Game;

// Kinds of maps.
public sealed partial class MapSceneSys
{
    /// <summary>Map on which a visit to the endless tower begins.</summary>
    [Ref(typeof(ResMapInfo))] public const uint EndlessTowerBaseOriMapId = 1110406;
    /// <summary>Map on which each further floor of the endless tower begins.</summary>
    [Ref(typeof(ResMapInfo))] public const uint EndlessTowerOriMapId = 1110400;
    /// <summary>Map of a floor's boss.</summary>
    public const uint EndlessTowerBossMapId = ModeMaps.HeartDemon;
    /// <summary>Maps to one of which a side passage of the endless tower leads.</summary>
    [Ref(typeof(ResMapInfo))] public static readonly uint[] EndlessTowerErrorMapIDs = [1110401, 1110402, 1110403, 1110404];

    /// <summary>True for maps of trips: their objects are forgotten when the player leaves.</summary>
    public bool IsMapOnce(uint map) => TypeOf(map) > MapTypeEnum.E_NormalMap;

    /// <param name="map">0 for the current map.</param>
    public bool IsTreasureMap(uint map = 0) =>
        TypeOf(map != 0 ? map : mapid) is MapTypeEnum.E_Treasure1Map or MapTypeEnum.E_Treasure2Map or MapTypeEnum.E_Treasure3Map;

    /// <summary>True when all monsters of the map are beaten and all boxes are open.</summary>
    bool IsFinished => gridMapMgr?.mapData is { left_monster_num: 0 } here && !here.Of<Box2D>().Any(static box => box.HadPlant);

    /// <summary>True when nothing is left to do on this treasure map or copy map.</summary>
    public bool IsEmptied => (IsTreasureMap() || IsHall()) && IsFinished;

    /// <summary>True when the player has paid for this trip and something is left to do.</summary>
    public bool IsOnTrip
    {
        get
        {
            if (IsBattleGroundMap()) return true;
            if (IsEndlessRoom()) return !TransferEndless2D.IsAtTheTop;
            return (IsTreasureMap() || IsHall() || IsSealedPlace()) && !IsFinished;
        }
    }

    public bool IsAdventureMap() => TypeOf(mapid) == MapTypeEnum.E_WonderMap;
    public bool IsBattleGroundMap() => TypeOf(mapid) == MapTypeEnum.E_BattleGroundMap;
    /// <summary>True on a secret map.</summary>
    public bool IsSealedPlace() => TypeOf(mapid) == MapTypeEnum.E_ExploreMap;
    /// <summary>True on a copy map.</summary>
    public bool IsHall() => TypeOf(mapid) == MapTypeEnum.E_CopyMap;
    /// <summary>True in the endless tower.</summary>
    public bool IsEndlessRoom() => IsEndlessRoomMap(mapid);
    public bool IsEndlessRoomBoss() => mapid == EndlessTowerBossMapId;

    public bool IsEndlessRoomMap(uint map) =>
        map is EndlessTowerBaseOriMapId or EndlessTowerOriMapId or EndlessTowerBossMapId || EndlessTowerErrorMapIDs.Contains(map);

    /// <summary>Map by which the account counts all treasure maps of a type.</summary>
    public uint GetTreasureMapIdByType(MapTypeEnum type) => type switch
    {
        MapTypeEnum.E_Treasure1Map => ModeMaps.Treasure[0],
        MapTypeEnum.E_Treasure2Map => ModeMaps.Treasure[1],
        _ => ModeMaps.Treasure[2],
    };

    static MapTypeEnum? TypeOf(uint map) => TableResMgr.GetRecordById<ResMapData>(map)?.map_type;
}
