/*
 * Chooses the class of a map object from its role, its id and the type of map. Make and Monster
 * test from top to bottom and the first match wins, so a narrow case must stand before the general
 * one. The new object has no place or number until Plant2D.Set.
 */
using Qelmarch.Art;

namespace Qelmarch.Game;

/// <summary>Makes the map object for an entry of a map's file.</summary>
static class PlantMaker
{
    [Ref(typeof(ResMonsterInfo))] const uint YearMonsterId = 10442;
    /// <summary>Maps that ask for a level or keys, beside the secret maps.</summary>
    [Ref(typeof(ResMapInfo))] static readonly uint[] RestrictedMaps = [111136, 111137];

    /// <param name="map">The map on which the object stands.</param>
    public static Plant2D Make(MapPlace place, ResMapData map) => place.Role switch
    {
        "person" when place.Id is >= (int)NpcAdventure2D.Beggar and <= (int)NpcAdventure2D.Fiend => new NpcAdventure2D(),
        "person" => new Npc2D(),
        "monster" => Monster(place, map),
        "chest" when map.map_type == MapTypeEnum.E_EndlessMap => new BoxEndless2D(),
        "chest" => new Box2D(),
        "drop" => new Drop2D(),
        "buff" => new Buff2D(),
        "fly" => new FlyPos2D(),
        "exit" when place.Way != "" => new TransferEndless2D(),
        "exit" when IsRestricted((uint)place.Id) => new TransferBoss2D(),
        "exit" => new Transfer2D(),
        _ => throw new ArgumentException($"Nothing on a map is a {place.Role}."),
    };

    static Monster2D Monster(MapPlace place, ResMapData map)
    {
        var id = (uint)place.Id;
        if (id == 0) return new MonsterAT2D();
        // Comes before the tests of the id, because the floor is added to it later: id 500 becomes
        // 502 on floor 3.
        if (map.map_type == MapTypeEnum.E_EndlessMap) return new MonsterEndless2D();
        if (id == YearMonsterId) return new MonsterYear2D();
        // Comes before the boss table, so that a boss with a `When` still depends on the map's
        // entries.
        if (place.When != 0) return new MonsterSecretMap2D();
        if (TableResMgr.GetRecordById<TabBossData>(id) != null) return new MonsterBoss2D();
        return TableResMgr.GetRecordById<ResMonsterData>(id)?.monster_type_task switch
        {
            TaskMonsterType.E_RewardMonster => new MonsterReward2D(),
            TaskMonsterType.E_MainMonster => new MonsterTask2D(),
            _ => new Monster2D(),
        };
    }

    /// <summary>
    /// An id without a map record counts as unrestricted, since null equals no map type.
    /// </summary>
    static bool IsRestricted(uint map) =>
        RestrictedMaps.Contains(map) || TableResMgr.GetRecordById<ResMapData>(map)?.map_type == MapTypeEnum.E_ExploreMap;
}
