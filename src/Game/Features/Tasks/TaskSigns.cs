using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Leads to where the task goes on, or to whoever else the player has asked for: an arrow at the role points to whom he has to see or to beat,
/// or to the passage that leads there, and over whoever waits for him hangs a sign.
/// </summary>
public sealed class TaskSigns : Component
{
    [Ref(typeof(ResGameResInfo))] const uint Sign = 11200003;
    const float Above = 1.1f, AtFeet = -.65f, Middle = .45f, Half = .15f, Finger = .4f;
    /// <summary>Along the upper edge of the screen lie panels, some of which take no taps.</summary>
    const float Panels = 100;
    /// <summary>People walk about and monsters come back: it looks anew so often.</summary>
    const double Pause = .5;
    const float Loyalty = .7f;

    /// <summary>Where the arrow points.</summary>
    public static Plant2D? Goal { get; private set; }

    double next;
    SceneObject? marked, sign;

    static TaskSigns? Current => MapSceneSys.Instance.gridMapMgr?.Object.Get<TaskSigns>();

    /// <summary>Whoever waits below the sign that hangs there.</summary>
    public static Plant2D? At(Vector2 place, float near = Finger)
    {
        if (Current is not { marked: { } person, sign: { } sign } || !sign.Exists()) return null;
        Vector2 off = place - new Vector2(sign.WorldPosition.X, sign.WorldPosition.Y + Above + Middle);
        return Math.Abs(off.X) < near && Math.Abs(off.Y) < near ? person.GetAbove<Plant2D>() : null;
    }

    protected override void OnUpdate()
    {
        // With every step of his, or it would still hang where panels were. Over people who talk hangs nothing.
        if (sign.Exists())
        {
            sign.Active = !CGameRoot.SystemIsOn(SystemEnum.Story);
            KeepInSight(sign);
        }
        if (Clock.SinceStart >= next) FindGoal();
    }

    /// <summary>Looks for the goal at once: the player has chosen another task.</summary>
    public static void Renew() => Current?.FindGoal();

    void FindGoal()
    {
        if (MapSceneSys.Instance.gridMapMgr is not { mainRole: { } role, mapData: { } map }) return;
        next = Clock.SinceStart + Pause;
        Goal = Find(map, role.agent.Position);
        role.ShowTaskTips(Goal?.Object);
        Mark(Goal as Npc2D);
    }

    protected override void OnDestroyed() => Goal = null;

    static Plant2D? Find(MapData map, Vector2 from)
    {
        MapSceneSys place = MapSceneSys.Instance;
        // In a hall there is one man to beat, and then the way out.
        if (place.IsHall()) return Nearest(Here<Monster2D>(), from) ?? (Plant2D?)Nearest(map.Of<Transfer2D>(), from);
        // Whoever has come to try himself doesn't want to be led out again. The heart demon sits behind another door on each floor.
        if (place.IsEndlessRoom()) return map.Of<TransferEndless2D>().FirstOrDefault(static way => way is { HadPlant: true, LeadsOn: true });
        if (place.IsBattleGroundMap()) return null;
        if (place.IsMapOnce(place.mapid))
        {
            if (Nearest(Here<Monster2D>(), from) is { } left) return left;
            // Who comes but once leaves no chest behind.
            return (Plant2D?)Nearest(Here<Box2D>(), from) ?? Nearest(map.Of<Transfer2D>(), from);
        }
        if (TaskSys.Followed is not { } task) return null;
        ResTaskInfo row = task.tab_data;
        if (TaskSys.NextPrey(task) is not { } prey) return WayTo(map, row.end_scene_id, from) ?? map.GetPlantById(row.end_npc_id);
        return WayTo(map, prey.scene, from) ?? Nearest(Here<Monster2D>().Where(one => one.plantId == prey.id), from)
            ?? (TaskSys.ComeWithTalk(prey.id) ? map.GetPlantById(row.end_npc_id) : null);

        IEnumerable<T> Here<T>() where T : Plant2D => map.Of<T>().Where(static one => one.HadPlant);
    }

    /// <summary>
    /// The nearest passage that leads there; null when one is there. From a place that no way leads to, one goes back to where one came from.
    /// </summary>
    static Plant2D? WayTo(MapData map, uint goal, Vector2 from)
    {
        uint here = MapSceneSys.Instance.mapid;
        if (here == goal || goal == 0) return null;
        uint next = MapRoutes.FirstStep(here, goal) ?? 0;
        return Nearest(map.Of<Transfer2D>().Where(way => way.plantId == next), from);
    }

    /// <summary>Two who stroll about as far away as each other would turn the arrow to and fro: whom it points at keeps it for a while.</summary>
    static T? Nearest<T>(IEnumerable<T> plants, Vector2 from) where T : Plant2D =>
        plants.MinBy(one => Vector2.Distance(one.Position, from) * (one == Goal ? Loyalty : 1));

    /// <summary>Over his name: it steps aside with him.</summary>
    void Mark(Plant2D? person)
    {
        if (person?.Look == marked) return;
        if (sign.Exists()) sign.Destroy();
        (marked, sign) = (person?.Look, null);
        if (marked == null) return;
        sign = new("TaskSign", marked);
        MapLook.Effect(sign, person!.Get<FootLine>()!, Sign, Above, above: 1);
    }

    /// <summary>Whoever stands right below the panels has it at his feet. Under a window that lies over both it stays where it is.</summary>
    static void KeepInSight(SceneObject sign)
    {
        if (CameraFollow.theCamera is not { } eye || sign.Parent is not { } person) return;
        if (!IsCovered(Above)) sign.LocalPosition = default;
        else if (!IsCovered(AtFeet)) sign.LocalPosition = new(0, AtFeet - Above, 0);

        bool IsCovered(float height) => IsUnderPanel(new(person.WorldPosition.X - Half, person.WorldPosition.Y + height + Middle))
            || IsUnderPanel(new(person.WorldPosition.X + Half, person.WorldPosition.Y + height + Middle));

        bool IsUnderPanel(Vector2 place) => eye.ToScreen(place).Y > Screen.Pixels.Y - Panels * Screen.Scale || CameraFollow.IsCovered(place);
    }
}
