using System.Collections;
using System.Numerics;
using Qelmarch.Art;

namespace Qelmarch.Game;

/// <summary>Everybody and everything that stands on the open map.</summary>
public sealed class MapData : Component
{
    /// <summary>In the tower a map has room for more.</summary>
    internal const uint Numbers = 1000, TowerNumbers = 100000;
    const int UnseenAtOnce = 8;

    Plant2D[] all = [];
    uint mapId;

    /// <summary>Whoever is to be seen is.</summary>
    public bool IsloadDone { get; private set; }
    /// <summary>Those still to be fought here.</summary>
    public int left_monster_num => all.Count(static plant => plant is Monster2D { mNeedPlant: true });

    public IEnumerable<T> Of<T>() where T : Plant2D => all.OfType<T>();

    public static MapData Create(SceneObject map, ResMapData row, Art.Map plan)
    {
        var data = new SceneObject("_mapNav", map).Add<MapData>();
        data.mapId = row.data.id;
        data.all = [.. plan.Places.OrderBy(static place => place.Number).Select(place => data.Make(place, row))];
        foreach (IReadOnlyList<SkiaSharp.SKPoint> cover in plan.Covers)
            new SceneObject("Cover", data.Object).Add<Cover2D>().Object.Add(new PolygonCollider { Points = InGrowth([.. cover.Select(MapLand.ToWorld)]) });
        Notify.Event.Register(GameMsgID.E_EnterMap, data, data.EnterMap);
        Notify.Event.Register(GameMsgID.E_LeaveMap, data, () => data.Each<Move2D>(static one => one.StopPathMove()));
        Notify.Event.Register(GameMsgID.E_Spawn, data, data.OnSpawn);
        Notify.Event.Register(GameMsgID.E_SpawnYearMonster, data, () => data.Each<MonsterYear2D>(static one => one.Respawn()));
        Notify.Event.Register(GameMsgID.E_SpawnRewardMonster, data, () => data.Each<MonsterReward2D>(static one => one.Respawn()));
        Notify.Event.Register(GameMsgID.E_StoryGoesOn, data, () => data.Each<Npc2D>(static one =>
        {
            one.InitPlant();
            one.Plant();
        }));
        Notify.Event.Register(GameMsgID.E_SpawnTaskMonster, data, heard => data.Each<MonsterTask2D>(one => one.Hear((NotifyGameSpawn)heard!)));
        data.EnterMap();
        return data;
    }

    /// <summary>What a body has to touch so that its feet stand in the growth. Whoever is only near it is seen as well as ever.</summary>
    static List<Vector2> InGrowth(Vector2[] edge)
    {
        Vector2 middle = edge.Aggregate(Vector2.Add) / edge.Length, breast = new(0, ClickToMove.BodyHeight);
        return [.. edge.Select(corner => corner + breast - Vector2.Normalize(corner - middle) * ClickToMove.BodyRadius)];
    }

    /// <summary>Its number is fixed in the plan: what the account remembers must still be the same after others have come.</summary>
    Plant2D Make(MapPlace place, ResMapData row)
    {
        var thing = new SceneObject($"{place.Role}_{place.Number}", Object);
        Plant2D plant = thing.Add(PlantMaker.Make(place, row));
        plant.Set(place, unchecked(mapId * (MapSceneSys.Instance.IsEndlessRoomMap(mapId) ? TowerNumbers : Numbers) + (uint)place.Number));
        return plant;
    }

    /// <summary>The map is shown, for the first time or again after a fight: who is there now?</summary>
    void EnterMap()
    {
        IsloadDone = false;
        Each<Plant2D>(static plant => plant.InitPlant());
        Stop(nameof(PlantAll));
        if (Object.IsActive) Run(PlantAll());
        Each<Move2D>(static one => one.StartPathMove());
    }

    /// <summary>One in each frame: all at once would be felt. Behind the loading screen nobody feels a few more.</summary>
    IEnumerator PlantAll()
    {
        int planted = 0;
        foreach (Plant2D plant in all)
        {
            if (!plant.CanPlant) continue;
            Guard(plant, static one => one.Plant());
            if (MapSceneSys.Instance.HasEnterMap || ++planted % UnseenAtOnce == 0) yield return null;
        }
        IsloadDone = true;
    }

    void OnSpawn(Notify.Args? heard)
    {
        if (heard is NotifyMapSpawn spawn && spawn.mapId == mapId && GetPlantByInstId(spawn.instanceId) is { } plant) Guard(plant, static one => one.Respawn());
    }

    void Each<T>(Action<T> call) where T : Plant2D
    {
        foreach (T one in Of<T>()) Guard(one, call);
    }

    /// <summary>A fault in one of them must not leave the map empty.</summary>
    static void Guard<T>(T plant, Action<T> call) where T : Plant2D
    {
        try { call(plant); }
        catch (Exception fault) { Log.Fault(fault, plant.Object.Name); }
    }

    /// <summary>Some have a place for each chapter: whoever is there counts before whoever was.</summary>
    public Plant2D? GetPlantById(uint id) =>
        Array.Find(all, plant => plant.plantId == id && plant.HadPlant) ?? Array.Find(all, plant => plant.plantId == id);
    public Plant2D? GetPlantByInstId(uint number) => Array.Find(all, plant => plant.uid == number);

    /// <summary>The passage that leads to a map.</summary>
    public Vector2? ContainsTransfer(uint map) => map == 0 ? null : Of<Transfer2D>().FirstOrDefault(way => way.plantId == map)?.Position;

    /// <summary>High growth stands there.</summary>
    public bool IsCovered(Vector2 place) => Object.AllBelow<Cover2D>().Exists(cover => cover.Get<PolygonCollider>()!.Contains(place));

    /// <summary>The other end of a leap.</summary>
    public FlyPos2D? GetFlyPos(FlyPos2D begin) => Of<FlyPos2D>().FirstOrDefault(end => end.flyId == begin.flyId && end != begin);

    /// <summary>The nearest to fight, but no boss: those one goes to oneself.</summary>
    public Monster2D? GetNearMonster2D(Vector2 place, IReadOnlyCollection<Monster2D> except) =>
        Of<Monster2D>().Where(one => one is { HadPlant: true } and not (MonsterBoss2D or MonsterYear2D) && !except.Contains(one))
            .MinBy(one => Vector2.DistanceSquared(one.Position, place));

    public void CleanYearMonster() => Each<MonsterYear2D>(static one => one.Clear2D());

    protected override void OnDestroyed() => Notify.Event.Unregister(this);
}
