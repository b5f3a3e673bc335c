using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Shows on the map where the followed task goes on: an arrow at the role points to the NPC, monster or passage, and a sign hangs over the NPC.
/// </summary>
public sealed class TaskSigns : Component
{
    [Ref(typeof(ResGameResInfo))] const uint Sign = 11200003;
    /// <summary>Heights of the sign over the place where the NPC stands, in units: over its head, and at its feet.</summary>
    const float AboveHead = 1.1f, AtFeet = -.65f;
    /// <summary>Height of the sign's middle over its lower edge, in units.</summary>
    const float Middle = .45f;
    const float HalfWidth = .15f;
    /// <summary>Units from the sign's middle within which a tap hits it.</summary>
    const float TapReach = .4f;
    /// <summary>Height of the panels along the upper edge of the screen, in units of the interface.</summary>
    const float PanelHeight = 100;
    /// <summary>Seconds between two searches for the goal: NPCs walk about, and monsters return.</summary>
    const double SearchSeconds = .5;
    /// <summary>Factor for the distance of the present goal. Without it, the arrow would jump between two goals that are equally far away.</summary>
    const float PresentGoalFactor = .7f;

    /// <summary>What the arrow points at; null for nothing.</summary>
    public static Plant2D? Goal { get; private set; }

    double nextSearch;
    /// <summary>Figure below the sign; null when no sign is shown.</summary>
    SceneObject? marked;
    SceneObject? sign;

    static TaskSigns? Current => MapSceneSys.Instance.gridMapMgr?.Object.Get<TaskSigns>();

    /// <summary>The NPC whose sign is at this place of the map; null when no sign is there.</summary>
    public static Plant2D? At(Vector2 place, float near = TapReach)
    {
        if (Current is not { marked: { } person, sign: { } sign } || !sign.Exists()) return null;
        Vector2 off = place - new Vector2(sign.WorldPosition.X, sign.WorldPosition.Y + AboveHead + Middle);
        return Math.Abs(off.X) < near && Math.Abs(off.Y) < near ? person.GetAbove<Plant2D>() : null;
    }

    protected override void OnUpdate()
    {
        // In each frame, as the view moves: the sign would get under panels.
        if (sign.Exists())
        {
            sign.Active = !CGameRoot.SystemIsOn(SystemEnum.Story);
            KeepInSight(sign);
        }
        if (Clock.SinceStart >= nextSearch) FindGoal();
    }

    /// <summary>Looks for the goal at once. Called when another task is followed.</summary>
    public static void Renew() => Current?.FindGoal();

    void FindGoal()
    {
        if (MapSceneSys.Instance.gridMapMgr is not { mainRole: { } role, mapData: { } map }) return;
        nextSearch = Clock.SinceStart + SearchSeconds;
        Goal = Find(map, role.agent.Position);
        role.ShowTaskTips(Goal?.Object);
        Mark(Goal as Npc2D);
    }

    protected override void OnDestroyed() => Goal = null;

    static Plant2D? Find(MapData map, Vector2 from)
    {
        MapSceneSys place = MapSceneSys.Instance;
        // A training hall has one monster, and then the way out.
        if (place.IsHall()) return Nearest(Here<Monster2D>(), from) ?? (Plant2D?)Nearest(map.Of<Transfer2D>(), from);
        // In the tower the arrow leads to the next floor, never out.
        if (place.IsEndlessRoom()) return map.Of<TransferEndless2D>().FirstOrDefault(static way => way is { HadPlant: true, LeadsOn: true });
        if (place.IsBattleGroundMap()) return null;
        if (place.IsMapOnce(place.mapid))
        {
            if (Nearest(Here<Monster2D>(), from) is { } left) return left;
            // A map that is visited once: first its chests, then the way out.
            return (Plant2D?)Nearest(Here<Box2D>(), from) ?? Nearest(map.Of<Transfer2D>(), from);
        }
        if (TaskSys.Followed is not { } task) return null;
        ResTaskInfo row = task.tab_data;
        if (TaskSys.NextPrey(task) is not { } prey) return WayTo(map, row.end_scene_id, from) ?? map.GetPlantById(row.end_npc_id);
        return WayTo(map, prey.scene, from) ?? Nearest(Here<Monster2D>().Where(monster => monster.plantId == prey.id), from)
            ?? (TaskSys.ComeWithTalk(prey.id) ? map.GetPlantById(row.end_npc_id) : null);

        IEnumerable<T> Here<T>() where T : Plant2D => map.Of<T>().Where(static plant => plant.HadPlant);
    }

    /// <summary>
    /// The nearest passage towards a map; null on that map itself. Where no way leads there, the passage back to the map from which the player came.
    /// </summary>
    static Plant2D? WayTo(MapData map, uint goal, Vector2 from)
    {
        uint here = MapSceneSys.Instance.mapid;
        if (here == goal || goal == 0) return null;
        uint next = MapRoutes.FirstStep(here, goal) ?? 0;
        return Nearest(map.Of<Transfer2D>().Where(way => way.plantId == next), from);
    }

    static T? Nearest<T>(IEnumerable<T> plants, Vector2 from) where T : Plant2D =>
        plants.MinBy(plant => Vector2.Distance(plant.Position, from) * (plant == Goal ? PresentGoalFactor : 1));

    /// <summary>Hangs the sign over an NPC; null takes it away.</summary>
    void Mark(Plant2D? person)
    {
        if (person?.Look == marked) return;
        if (sign.Exists()) sign.Destroy();
        (marked, sign) = (person?.Look, null);
        if (marked == null) return;
        sign = new("TaskSign", marked);
        MapLook.Effect(sign, person!.Get<FootLine>()!, Sign, AboveHead, above: 1);
    }

    /// <summary>Moves the sign to the NPC's feet while a panel covers its usual place. Where both places are covered, it stays.</summary>
    static void KeepInSight(SceneObject sign)
    {
        if (CameraFollow.theCamera is not { } eye || sign.Parent is not { } person) return;
        if (!IsCovered(AboveHead)) sign.LocalPosition = default;
        else if (!IsCovered(AtFeet)) sign.LocalPosition = new(0, AtFeet - AboveHead, 0);

        bool IsCovered(float height) => IsUnderPanel(new(person.WorldPosition.X - HalfWidth, person.WorldPosition.Y + height + Middle))
            || IsUnderPanel(new(person.WorldPosition.X + HalfWidth, person.WorldPosition.Y + height + Middle));

        bool IsUnderPanel(Vector2 place) => eye.ToScreen(place).Y > Screen.Pixels.Y - PanelHeight * Screen.Scale || CameraFollow.IsCovered(place);
    }
}
