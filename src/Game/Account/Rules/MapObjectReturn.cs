namespace Qelmarch.Game;

/// <summary>When a map object that was beaten, opened or picked up is there again.</summary>
static class MapObjectReturn
{
    /// <summary>Return of objects that only come back when the player has left the map for good.</summary>
    static readonly (bool ByDays, uint Interval) Never = (true, GameTimeGlobal.MaxReturnInterval + 1);
    static readonly (bool ByDays, uint Interval) NextDay = (true, 0);

    /// <summary>
    /// When the object returns: after an interval in seconds, or with the next day. Then the interval only says whether it returns at all, see
    /// <see cref="GameTimeGlobal.MaxReturnInterval"/>. Null leaves the last return as it is.
    /// </summary>
    public static (bool ByDays, uint Interval)? Of(ResMapData map, uint plantId, PlantKind kind) => kind switch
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
}
