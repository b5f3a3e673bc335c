namespace Qelmarch.Game;

// What kind of place a map is.
public sealed partial class MapSceneSys
{
    public const uint EndlessTowerBaseOriMapId = 1110406, EndlessTowerOriMapId = 1110400, EndlessTowerBossMapId = 1110405;
    public static readonly uint[] EndlessTowerErrorMapIDs = [1110401, 1110402, 1110403, 1110404];

    /// <summary>The maps that stand for all treasure maps of a kind, in hosted runs and in what has been cleared.</summary>
    internal static readonly uint[] TreasureMaps = [1110105, 1110109, 1110113];
    /// <summary>Sealed places, in the order in which runs through them are counted.</summary>
    internal static readonly uint[] SecretMaps = [111119, 111120, 111132, 111125];

    /// <summary>It is no part of the world: nothing on it is remembered once the player has left it.</summary>
    public bool IsMapOnce(uint map) => TypeOf(map) > MapTypeEnum.E_NormalMap;

    /// <param name="map">0: the one the player is on.</param>
    public bool IsTreasureMap(uint map = 0) =>
        TypeOf(map != 0 ? map : mapid) is MapTypeEnum.E_Treasure1Map or MapTypeEnum.E_Treasure2Map or MapTypeEnum.E_Treasure3Map;

    /// <summary>Whoever stood here is beaten, and every chest is open.</summary>
    bool IsBare => gridMapMgr?.mapData is { left_monster_num: 0 } here && !here.Of<Box2D>().Any(static chest => chest.HadPlant);

    /// <summary>From this treasure land or hall there is only the way back.</summary>
    public bool IsEmptied => (IsTreasureMap() || IsHall()) && IsBare;

    /// <summary>He has given a map, a key, a letter or one of the day's tries to be here, and there is still something to be had.</summary>
    public bool IsOnTrip => IsBattleGroundMap() || (IsEndlessRoom() && !TransferEndless2D.IsAtTheTop)
        || ((IsTreasureMap() || IsHall() || IsSealedPlace()) && !IsBare);

    public bool IsAdventureMap() => TypeOf(mapid) == MapTypeEnum.E_WonderMap;
    public bool IsBattleGroundMap() => TypeOf(mapid) == MapTypeEnum.E_BattleGroundMap;
    public bool IsSealedPlace() => TypeOf(mapid) == MapTypeEnum.E_ExploreMap;
    public bool IsHall() => TypeOf(mapid) == MapTypeEnum.E_CopyMap;
    public bool IsEndlessRoom() => IsEndlessRoomMap(mapid);
    public bool IsEndlessRoomBoss() => mapid == EndlessTowerBossMapId;

    public bool IsEndlessRoomMap(uint map) =>
        map is EndlessTowerBaseOriMapId or EndlessTowerOriMapId or EndlessTowerBossMapId || EndlessTowerErrorMapIDs.Contains(map);

    public uint GetTreasureMapIdByType(MapTypeEnum type) => type switch
    {
        MapTypeEnum.E_Treasure1Map => TreasureMaps[0],
        MapTypeEnum.E_Treasure2Map => TreasureMaps[1],
        _ => TreasureMaps[2],
    };

    static MapTypeEnum? TypeOf(uint map) => TableResMgr.GetRecordById<ResMapData>(map)?.map_type;
}
