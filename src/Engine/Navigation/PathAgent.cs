using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Walks its object over the ground of the map, around obstacles.</summary>
public class PathAgent : Component
{
    /// <summary>Units beyond `stopDistance` in which a goal that isn't on walkable ground still counts as reached.</summary>
    const float Reach = .5f;
    /// <summary>Shortest way in units that is tried at once, so that rounding can't keep the object from its goal.</summary>
    const float ShortestStride = .01f;

    readonly List<Vector2> path = [];
    WalkArea? area;
    Vector2 goal;
    /// <summary>Where the last step ended. The object is elsewhere if something else has moved it.</summary>
    Vector2 place;
    /// <summary>Distance to the goal at which the walk ends.</summary>
    float stopDistance;
    /// <summary>Index of the point in `path` to which the object is walking.</summary>
    int next;
    /// <summary>Frame in which the walk began. The callback comes in a later one, so that the caller is done with its own work.</summary>
    long asked;
    Action<bool>? done;

    [Setting] public float MaxSpeed = 5;

    public bool IsWalking { get; private set; }
    /// <summary>Goal of the present or the last walk.</summary>
    public Vector2 Goal => goal;
    public Vector2 Velocity { get; private set; }
    /// <summary>Vector of length 1; zero while it stands.</summary>
    public Vector2 MovingDirection => Velocity == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(Velocity);

    public Vector2 Position
    {
        get => new(Object.WorldPosition.X, Object.WorldPosition.Y);
        private set => Object.WorldPosition = new(value, Object.WorldPosition.Z);
    }

    /// <summary>
    /// Starts a walk. False when it can't walk at all. `done` gets true on arrival, false when no way leads there. The same goal again changes
    /// nothing; a new goal ends the old walk without a call.
    /// </summary>
    public bool SetDestination(Vector2 goal, float stopDistance = 0, Action<bool>? done = null)
    {
        if (!IsLive || WalkArea.Current == null) return false;
        if (IsWalking && goal == this.goal) return true;
        if (!IsWalking) asked = Clock.Frame;
        this.goal = goal;
        this.stopDistance = stopDistance;
        this.done = done;
        IsWalking = true;
        area = null;   // the next update looks for a path
        return true;
    }

    /// <summary>Ends the walk without calling `done`.</summary>
    public virtual void Stop()
    {
        IsWalking = false;
        Velocity = Vector2.Zero;
        done = null;
    }

    protected internal override void OnDisabled() => Stop();

    protected internal override void OnUpdate()
    {
        if (!IsWalking) return;
        // On another map, or after the object was moved by something else, a new path is needed.
        if ((area != WalkArea.Current || place != Position) && !Plan())
        {
            if (Clock.Frame > asked) Finish(false);
            return;
        }

        Vector2 from = Position, at = Advance(from, MaxSpeed * Clock.Step);
        if (at != from) Position = at;
        place = Position;
        if (Clock.Step > 0) Velocity = (at - from) / Clock.Step;
        if ((next >= path.Count || IsNear(at)) && Clock.Frame > asked) Finish(true);
    }

    /// <summary>Goes along the path for `way` units, but stops where the goal is near enough.</summary>
    Vector2 Advance(Vector2 at, float way)
    {
        while (way > 0 && next < path.Count && !IsNear(at))
        {
            float leg = Vector2.Distance(at, path[next]), toGoal = Vector2.Distance(at, goal) - stopDistance;
            float stride = Math.Min(way, Math.Max(ShortestStride, toGoal));
            at = leg <= stride ? path[next++] : at + (path[next] - at) * (stride / leg);
            way -= Math.Min(leg, stride);
        }
        return at;
    }

    bool IsNear(Vector2 at) => Vector2.DistanceSquared(at, goal) <= stopDistance * stopDistance;

    bool Plan()
    {
        area = WalkArea.Current;
        if (area == null) return false;
        place = Position;
        next = 1;
        Vector2 end = area.Nearest(goal, place);
        if (Vector2.Distance(end, goal) > stopDistance + Reach) return false;
        return area.FindPath(area.Nearest(place), end, path);
    }

    void Finish(bool arrived)
    {
        Action<bool>? told = done;
        Stop();
        told?.Invoke(arrived);
    }
}
