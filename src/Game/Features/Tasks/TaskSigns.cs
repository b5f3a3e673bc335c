using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Shows on the map where the followed task goes on: an arrow at the role points to the NPC, monster or passage, and a sign hangs over the NPC.
/// While the story is told, both show the speaker.
/// </summary>
public sealed class TaskSigns : Component
{
    /// <summary>Seconds between two searches for the goal: NPCs walk about, and monsters return.</summary>
    const double SearchSeconds = .5;
    /// <summary>Factor for the distance of the present goal. Without it, the arrow would jump between two goals that are equally far away.</summary>
    const float PresentGoalFactor = .7f;

    /// <summary>What the arrow points at; null for nothing.</summary>
    public static Plant2D? Goal { get; private set; }

    /// <summary>Ids of NPCs and passages at which a script lets the arrow point; null for the task's own goal.</summary>
    static uint[]? scriptGoals;

    /// <summary>Time of the next search, by <see cref="Clock.SinceStart"/>.</summary>
    double nextSearch;

    static TaskSigns? Current => MapSceneSys.Instance.gridMapMgr?.Object.Get<TaskSigns>();

    protected override void OnUpdate()
    {
        if (Clock.SinceStart >= nextSearch) FindGoal();
    }

    /// <summary>Looks for the goal at once. Called when another task is followed, and when another person speaks.</summary>
    public static void Renew() => PointAt(null);

    /// <summary>Points at the first of these NPCs and passages that is on the map, until something else is followed. Null for the task's own goal.</summary>
    internal static void PointAt(uint[]? plants)
    {
        scriptGoals = plants;
        Current?.FindGoal();
    }

    void FindGoal()
    {
        if (MapSceneSys.Instance.gridMapMgr is not { mainRole: { } role, mapData: { } map }) return;
        nextSearch = Clock.SinceStart + SearchSeconds;
        uint[]? wanted = StorySys.Speaker is { } speaker ? [speaker] : scriptGoals;
        Goal = wanted == null ? FindTaskGoal(map, role.agent.Position) : FindFirst(map, wanted);
        role.ShowTaskTips(Goal?.Object);
        TaskSign.Hang(Goal as Npc2D);
    }

    protected override void OnDestroyed()
    {
        Goal = null;
        scriptGoals = null;
    }

    /// <summary>The first of these NPCs and passages that is on the map; null for none.</summary>
    static Plant2D? FindFirst(MapData map, uint[] plants) =>
        plants.Where(static id => id != 0).Select(map.GetPlantById).FirstOrDefault(static plant => plant is Transfer2D or { HadPlant: true });

    /// <summary>What the followed task leads to on this map; null for nothing.</summary>
    static Plant2D? FindTaskGoal(MapData map, Vector2 from)
    {
        MapSceneSys place = MapSceneSys.Instance;
        // In the endless tower the arrow leads to the next floor, never out.
        if (place.IsEndlessRoom()) return map.Of<TransferEndless2D>().FirstOrDefault(static way => way is { HadPlant: true, LeadsOn: true });
        if (place.IsBattleGroundMap()) return null;
        // A map that is visited once: first its monsters, then its chests, then the way out.
        if (place.IsMapOnce(place.mapid)) return Nearest(Here<Monster2D>(), from) ?? Nearest(Here<Box2D>(), from) ?? Nearest(map.Of<Transfer2D>(), from);
        if (TaskSys.Followed is not { } task) return null;
        ResTaskInfo row = task.tab_data;
        if (TaskSys.NextPrey(task) is not { } hunt) return WayTo(map, row.end_scene_id, from) ?? map.GetPlantById(row.end_npc_id);
        Plant2D? monster = WayTo(map, hunt.scene, from) ?? Nearest(Here<Monster2D>().Where(plant => plant.plantId == hunt.id), from);
        // Monsters that come with a talk appear once the NPC has spoken.
        return monster ?? (TaskSys.ComeWithTalk(hunt.id) ? map.GetPlantById(row.end_npc_id) : null);

        IEnumerable<T> Here<T>() where T : Plant2D => map.Of<T>().Where(static plant => plant.HadPlant);
    }

    /// <summary>
    /// The nearest passage towards a map; null on that map itself. Where no way leads there, the passage back to the map from which the player came.
    /// </summary>
    static Plant2D? WayTo(MapData map, uint goal, Vector2 from)
    {
        uint here = MapSceneSys.Instance.mapid;
        if (here == goal || goal == 0) return null;
        uint next = MapRoutes.FirstStep(here, goal) ?? 0;   // 0 is the passage back
        return Nearest(map.Of<Transfer2D>().Where(way => way.plantId == next), from);
    }

    static Plant2D? Nearest(IEnumerable<Plant2D> plants, Vector2 from) =>
        plants.MinBy(plant => Vector2.Distance(plant.Position, from) * (plant == Goal ? PresentGoalFactor : 1));
}
