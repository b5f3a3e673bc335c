using System.Collections;
using System.Numerics;
using Qelmarch.Art;

namespace Qelmarch.Game;

/// <summary>All objects of the open map.</summary>
public sealed class MapData : Component
{
    /// <summary>Numbers that each map has for its objects.</summary>
    const uint NumbersPerMap = 1000;
    /// <summary>Numbers that each map of the endless tower has for its objects.</summary>
    const uint NumbersPerTowerMap = 100000;
    /// <summary>Objects that are shown in one frame behind the loading screen.</summary>
    const int ShownPerHiddenFrame = 8;

    Plant2D[] all = [];
    uint mapId;

    /// <summary>True when all objects are shown.</summary>
    public bool IsloadDone { get; private set; }
    /// <summary>Place where the role appears when it comes by no passage.</summary>
    public Vector2 SpawnPoint { get; private set; }
    /// <summary>Monsters that are still to be beaten on this map.</summary>
    public int left_monster_num => all.Count(static plant => plant is Monster2D { mNeedPlant: true });

    /// <summary>All map objects, for look-ups in every frame.</summary>
    internal ReadOnlySpan<Plant2D> Plants => all;
    public IEnumerable<T> Of<T>() where T : Plant2D => all.OfType<T>();

    // Map objects by their kinds. Scripts can set other lists.
    [Promised] public List<Plant2D> mapDataDic { get => [.. all]; set => all = [.. value]; }
    public List<Monster2D> monsterlist { get => field ??= [.. Of<Monster2D>().Where(static monster => monster is not MonsterYear2D)]; set; }
    public List<MonsterYear2D> year_monster { get => field ??= [.. Of<MonsterYear2D>()]; set; }
    public List<Transfer2D> transfer
    {
        get => field ??= [.. Of<Transfer2D>().Where(static way => way is not TransferEndless2D).OrderByDescending(static way => way.plantId)];
        set;
    }
    [Promised] public List<TransferEndless2D> transferEndless { get => field ??= [.. Of<TransferEndless2D>()]; set; }
    public List<FlyPos2D> flylist { get => field ??= [.. Of<FlyPos2D>()]; set; }

    public static MapData Create(SceneObject map, ResMapData row, Art.Map plan)
    {
        var data = new SceneObject("_mapNav", map).Add<MapData>();
        data.mapId = row.data.id;
        data.SpawnPoint = MapLand.ToWorld(plan.Start);
        data.all = [.. plan.Places.OrderBy(static place => place.Number).Select(place => data.Make(place, row))];
        foreach (IReadOnlyList<SkiaSharp.SKPoint> cover in plan.Covers)
        {
            SceneObject growth = new SceneObject("Cover", data.Object).Add<Cover2D>().Object;
            growth.Add(new PolygonCollider { Points = FitToBodies([.. cover.Select(MapLand.ToWorld)]) });
        }
        data.AwakeInit();
        return data;
    }

    /// <summary>Shows the map objects anew, and lets them hear events.</summary>
    public void AwakeInit()
    {
        Clean();
        Notify.Event.Register(GameMsgID.E_EnterMap, this, EnterMap);
        Notify.Event.Register(GameMsgID.E_LeaveMap, this, () => Each<Move2D>(static figure => figure.StopPathMove()));
        Notify.Event.Register(GameMsgID.E_Spawn, this, OnSpawn);
        Notify.Event.Register(GameMsgID.E_SpawnYearMonster, this, TrySpawnYearMonster);
        Notify.Event.Register(GameMsgID.E_SpawnRewardMonster, this, heard => Each<MonsterReward2D>(monster => monster.Hear((NotifyGameSpawn)heard!)));
        Notify.Event.Register(GameMsgID.E_SpawnTaskMonster, this, heard => Each<MonsterTask2D>(monster => monster.Hear((NotifyGameSpawn)heard!)));
        Notify.Event.Register(GameMsgID.E_BossUpdate, this, () => Each<MonsterBoss2D>(static boss => boss.StartPathMove()));
        Notify.Event.Register(GameMsgID.E_StoryGoesOn, this, () => Each<Npc2D>(static npc =>
        {
            npc.InitPlant();
            npc.Plant();
        }));
        EnterMap();
    }

    /// <summary>Hides the map objects. Events don't show them again before <see cref="AwakeInit"/> is called.</summary>
    public void Clean()
    {
        Notify.Event.Unregister(this);
        Stop(nameof(PlantAll));
        Each<Plant2D>(static plant => plant.Clear2D());
    }

    /// <summary>Shrinks an area of growth and lifts it to breast height, so that it meets the colliders of figures whose feet are in the growth.</summary>
    static List<Vector2> FitToBodies(Vector2[] edge)
    {
        Vector2 middle = edge.Aggregate(Vector2.Add) / edge.Length, bodyHeight = new(0, ClickToMove.BodyHeight);
        return [.. edge.Select(corner => corner + bodyHeight - Vector2.Normalize(corner - middle) * ClickToMove.BodyRadius)];
    }

    Plant2D Make(MapPlace place, ResMapData row)
    {
        var holder = new SceneObject($"{place.Role}_{place.Number}", Object);
        Plant2D plant = holder.Add(PlantMaker.Make(place, row));
        plant.Set(place, NumberOf(place));
        return plant;
    }

    /// <summary>Number of an object among those of all maps. Saves refer to it, so it must not depend on the order in the map's file.</summary>
    uint NumberOf(MapPlace place)
    {
        uint numbers = MapSceneSys.Instance.IsEndlessRoomMap(mapId) ? NumbersPerTowerMap : NumbersPerMap;
        return unchecked(mapId * numbers + (uint)place.Number);   // too large for 32 bits in the tower, but unique all the same
    }

    /// <summary>Asks all objects whether they are there, each time the map is shown.</summary>
    void EnterMap()
    {
        IsloadDone = false;
        Each<Plant2D>(static plant => plant.InitPlant());
        Stop(nameof(PlantAll));
        if (Object.IsActive) Run(PlantAll());
        Each<Move2D>(static figure => figure.StartPathMove());
    }

    /// <summary>Shows one object a frame, so that the game doesn't stutter; behind the loading screen some more.</summary>
    IEnumerator PlantAll()
    {
        int planted = 0;
        foreach (Plant2D plant in all)
        {
            if (!plant.CanPlant) continue;
            Guard(plant, static plant => plant.Plant());
            planted++;
            if (MapSceneSys.Instance.HasEnterMap || planted % ShownPerHiddenFrame == 0) yield return null;
        }
        IsloadDone = true;
    }

    /// <summary>Shows an object again whose time to return has come.</summary>
    void OnSpawn(Notify.Args? heard)
    {
        if (heard is not NotifyMapSpawn spawn || spawn.mapId != mapId) return;
        if (GetPlantByInstId(spawn.instanceId) is { } plant) Guard(plant, static plant => plant.Respawn());
    }

    void Each<T>(Action<T> call) where T : Plant2D
    {
        foreach (T plant in Of<T>()) Guard(plant, call);
    }

    /// <summary>Calls an object; a fault in it must not leave the others out.</summary>
    static void Guard<T>(T plant, Action<T> call) where T : Plant2D
    {
        try { call(plant); }
        catch (Exception fault) { Log.Fault(fault, plant.Object.Name); }
    }

    /// <summary>An NPC can have several places, one for each part of the story: the one where it is now comes first.</summary>
    public Plant2D? GetPlantById(uint id) =>
        Array.Find(all, plant => plant.plantId == id && plant.HadPlant) ?? Array.Find(all, plant => plant.plantId == id);
    public Plant2D? GetPlantByInstId(uint number) => Array.Find(all, plant => plant.uid == number);

    /// <summary>Place of the passage to a map; the start of this map when there is none.</summary>
    public Vector2 ContainsTransfer(uint map) => transfer.Find(way => way.plantId == map && map != 0)?.Position ?? SpawnPoint;

    /// <summary>Gives the place to which a jump leads. True, as every map has one.</summary>
    [Promised]
    public bool GetJumpPos(uint map, out Vector2 place)
    {
        place = SpawnPoint;
        return true;
    }

    /// <summary>True when high growth stands there.</summary>
    public bool IsCovered(Vector2 place) => Object.AllBelow<Cover2D>().Exists(cover => cover.Get<PolygonCollider>()!.Contains(place));

    /// <summary>The other fly point of a pair; null when it is missing.</summary>
    public FlyPos2D? GetFlyPos(FlyPos2D? begin) => flylist.Find(end => end.flyId == begin?.flyId && end != begin);

    /// <summary>True when a fly point at the first place carries the role to the second one.</summary>
    [Promised]
    public bool CheckposFly(Vector2 begin, Vector2 end) => GetFlyPos(flylist.Find(point => point.Position == begin))?.Position == end;

    /// <summary>The nearest fly point that is less than 200 units away; null when there is none.</summary>
    /// <param name="except">Numbers of fly points that are left out.</param>
    [Promised]
    public FlyPos2D? GetNearFly2D(Vector2 place, IReadOnlyCollection<uint>? except = null)
    {
        const float MaxDistance = 200;
        return flylist.Where(point => point.HadPlant && except?.Contains(point.uid) != true && Vector2.Distance(point.Position, place) < MaxDistance)
            .MinBy(point => Vector2.DistanceSquared(point.Position, place));
    }

    /// <summary>The nearest monster that is no boss and no year monster; null when there is none.</summary>
    /// <param name="except">Monsters that are left out.</param>
    public Monster2D? GetNearMonster2D(Vector2 place, IEnumerable<Plant2D> except) =>
        monsterlist.Where(monster => monster.HadPlant && monster is not (MonsterBoss2D or MonsterSecretMap2D) && !except.Contains(monster))
            .MinBy(monster => Vector2.DistanceSquared(monster.Position, place));

    /// <summary>Shows the year monsters that are due on this map, and hides the others.</summary>
    public void TrySpawnYearMonster() => Each<MonsterYear2D>(static monster => monster.Respawn());

    [Promised] public void CleanYearMonster() => year_monster.ForEach(static monster => monster.Clear2D());

    protected override void OnDestroyed() => Notify.Event.Unregister(this);
}
