using System.Numerics;
using Qelmarch.Engine;
using Qelmarch.Game;
using SkiaSharp;

namespace Qelmarch.Stage;

/// <summary>Steps that move the role over the map by taps on the ground.</summary>
static class MapSteps
{
    /// <summary>Share of the screen along its edges that taps avoid, because buttons are there.</summary>
    const float Edge = .14f;
    /// <summary>Share of the screen that taps avoid at the edge of a map, where the camera doesn't follow.</summary>
    const float Rim = .02f;
    /// <summary>Distance, in units of the map, at which the role has reached a point.</summary>
    const float Near = .3f;
    /// <summary>Distance, in units of the map, at which the role stands beside something.</summary>
    const float Beside = 2;
    /// <summary>Seconds after which a way counts as impossible.</summary>
    const double Longest = 90;
    /// <summary>Seconds between two answers to talks and fights on the way.</summary>
    const double Pause = .4;
    /// <summary>Most taps on a monster, which may walk away from under the pointer.</summary>
    const int MostTaps = 3;
    /// <summary>Offsets from the feet at which a figure can be tapped: first the chest, then other parts.</summary>
    static readonly Vector2[] Body = [.. from y in (float[])[.3f, .6f, -.2f, .9f] from x in (float[])[0, -.35f, .35f] select new Vector2(x, y)];

    [Step("walk X,Y", "walks to a point of the map, in pixels from its upper left corner")]
    static void Walk(Session game, Vector2 pixel)
    {
        game.EnsureRunning();
        Vector2 goal = MapLand.ToWorld(new SKPoint(pixel.X, pixel.Y));
        if (!Area.IsWalkable(goal)) throw new StepException("The role can't stand there");
        Through(game, () => GoTo(game, goal, () => Vector2.Distance(Role.agent.Position, goal) < Near));
    }

    [Step("meet ID", "walks to the nearest person, monster or passage with this id and taps it")]
    static void Meet(Session game, uint id) => Meet(game, plant => plant.plantId == id, $"Nobody on the map is {id}");

    [Step("reach KIND", "walks to the nearest box, drop, buff or flypos and taps it")]
    static void Reach(Session game, string kind) =>
        Meet(game, plant => plant.GetType().Name.Equals(kind + "2D", StringComparison.OrdinalIgnoreCase), $"No {kind} is on the map");

    [Step("find ID", "looks for a person or monster on one map after the other, walks there and taps it")]
    static void Find(Session game, uint id)
    {
        game.EnsureRunning();
        for (int lands = 0; !Things.Of<Plant2D>().Any(plant => plant.HadPlant && plant.plantId == id); lands++)
        {
            game.Tap(Target.Read("WorldModuleBtn").Reach());
            game.Pass(.6);
            WorldMapArea next = Target.All<WorldMapArea>().Where(static land => WorldMapSys.IsMapUnlocked((uint)land.mapId)).ElementAtOrDefault(lands)
                ?? throw new StepException($"No map has an object with the id {id}");
            game.Tap(Target.PointOn(next.Object) ?? throw new StepException($"A tap on {next.Object} would miss it"));
            game.PassUntil(static () => !MaskTransfer.Instance.IsTransferring && !CGameRoot.SystemIsOn(SystemEnum.Loading), 20);
            game.Pass(1);
        }
        Meet(game, id);
    }

    [Step("travel MAP [X,Y]", "changes to another map at once, or to a point of it")]
    public static void Travel(Session game, uint map, Vector2 pixel = default)
    {
        game.EnsureRunning();
        if (pixel == default) MapSceneSys.Instance.ChangeMap(map, EMapLoadType.E_Dir);
        else
        {
            CNetSys.Instance.SetRoleSpawnData(map, new(MapLand.ToWorld(new SKPoint(pixel.X, pixel.Y)), 0));
            MapSceneSys.Instance.ChangeMap(map, EMapLoadType.E_First);
        }
        if (!game.PassUntil(() => CGameRoot.mCurState == SystemEnum.Main, 20)) throw new StepException("The map doesn't open");
        if (MapSceneSys.Instance.mapid != map) throw new StepException($"The way led to map {MapSceneSys.Instance.mapid}");
        game.Pass(1);
    }

    static void Meet(Session game, Func<Plant2D, bool> isMeant, string missing)
    {
        game.EnsureRunning();
        Plant2D plant = Things.Of<Plant2D>().Where(plant => plant.HadPlant && isMeant(plant))
            .MinBy(static plant => Vector2.Distance(plant.Position, Role.agent.Position)) ?? throw new StepException(missing);
        Through(game, () => Meet(game, plant), () => plant is Monster2D && MapSceneSys.Instance.InstanceId == plant.uid);
    }

    public static void Meet(Session game, Plant2D plant)
    {
        // At the edge of the map the camera doesn't follow, so the object may be near the edge of the screen.
        GoTo(game, plant.Position, IsInSight);
        if (IsCalledAway) return;
        game.PassUntil(static () => !IsWalking, 10);   // while the role runs, the map moves under the pointer
        GoTo(game, plant.Position, IsInSight);
        if (IsCalledAway) return;
        for (int taps = 0; taps == 0 || taps < MostTaps && plant is Monster2D { HadPlant: true } && !IsCalledAway; taps++)
        {
            game.Tap(Chest());
            game.PassUntil(static () => !IsWalking, 10);
        }

        bool IsInSight() => IsInside(Chest(), Vector2.Distance(Role.agent.Position, plant.Position) < Beside ? Rim : Edge);
        Vector2 Chest() => CameraFollow.theCamera!.ToScreen(Visible(plant));
    }

    /// <summary>Point where a figure can be tapped even when another one covers half of it.</summary>
    static Vector2 Visible(Plant2D plant) =>
        Body.Select(part => plant.Position + part).Cast<Vector2?>().FirstOrDefault(place => Plant2D.At(place!.Value) == plant) ?? plant.Position + Body[0];

    /// <summary>Repeats `go` until it isn't interrupted any more, and fights the monsters that interrupt it.</summary>
    /// <param name="isWanted">True when the fight that has started is the one that the step wants.</param>
    static void Through(Session game, Action go, Func<bool>? isWanted = null)
    {
        go();
        while ((MaskTransfer.Instance.IsTransferring || CGameRoot.mCurState == SystemEnum.Battle) && isWanted?.Invoke() != true)
        {
            while (game.Player.Answer()) game.Pass(Pause);
            go();
        }
    }

    /// <summary>Nearest ordinary monster.</summary>
    public static Plant2D? NearestMonster => Things.Of<Monster2D>().Where(static one => one.HadPlant && one.GetType() == typeof(Monster2D)
            && TableResMgr.GetRecordById<ResMonsterData>(one.plantId)?.monster_type == MonsterType.E_NormalMonster)
        .MinBy(static one => Vector2.Distance(one.Position, Role.agent.Position));

    static void GoTo(Session game, Vector2 goal, Func<bool> isThere)
    {
        for (double began = Clock.SinceStart; !IsCalledAway && !isThere(); game.PassUntil(() => !IsWalking || isThere(), 10))
        {
            if (Clock.SinceStart - began > Longest)
                throw new StepException($"The role never gets from {MapLand.ToPixel(Role.agent.Position)} to {MapLand.ToPixel(goal)}");
            game.Tap(Ahead(goal));
        }
    }

    /// <summary>True when a fight has started or a passage has opened on the way.</summary>
    static bool IsCalledAway => CGameRoot.HasSystemOn2() || MaskTransfer.Instance.IsTransferring || MapSceneSys.Instance.gridMapMgr?.mainRole == null;
    static bool IsWalking => MapSceneSys.Instance.gridMapMgr?.mainRole is { agent.IsWalking: true };

    /// <summary>Farthest point of the path that lies on the screen, away from its edges if possible.</summary>
    static Vector2 Ahead(Vector2 goal)
    {
        List<Vector2> way = [];
        if (!Area.FindPath(Area.Nearest(Role.agent.Position), goal, way)) throw new StepException("No way leads there");
        Vector2 far = Farthest(way, Edge);
        return CameraFollow.theCamera!.ToScreen(Vector2.Distance(far, Role.agent.Position) < Beside / 2 ? Farthest(way, Rim) : far);
    }

    static Vector2 Farthest(List<Vector2> way, float edge)
    {
        Vector2 best = way[0];
        bool wasInside = false;   // at the edge of a map the role stands near the edge of the screen
        for (int i = 1; i < way.Count; i++)
            for (float part = .05f; part <= 1; part += .05f)
            {
                Vector2 next = Vector2.Lerp(way[i - 1], way[i], part), pixel = CameraFollow.theCamera!.ToScreen(next);
                if (!IsInside(pixel, edge))
                {
                    if (wasInside) return best;
                    continue;
                }
                wasInside = true;
                if (Area.IsWalkable(next) && !IsTaken(next)) best = next;
            }
        return best;
    }

    /// <summary>True when a tap on the place would hit a map object instead of the ground.</summary>
    static bool IsTaken(Vector2 place) => Plant2D.At(place) != null;

    static bool IsInside(Vector2 pixel, float edge = Edge)
    {
        Vector2 share = pixel / Screen.Pixels;
        return share.X > edge && share.X < 1 - edge && share.Y > edge && share.Y < 1 - edge && Pointer.FirstAt(pixel) == null;
    }

    static MapData Things => MapSceneSys.Instance.gridMapMgr?.mapData ?? throw new StepException("No map is open");
    static WalkArea Area => WalkArea.Current ?? throw new StepException("No map is open");
    static ClickToMove Role => MapSceneSys.Instance.gridMapMgr?.mainRole ?? throw new StepException("There is no role on the map");
}
