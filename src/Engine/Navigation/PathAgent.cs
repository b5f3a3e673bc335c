using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Walks its object over the ground of the map, around whatever stands in the way.</summary>
public class PathAgent : Component
{
    /// <summary>How much farther than asked for somebody may stand whose place can't be walked on.</summary>
    const float Reach = .5f;
    const float ShortestStride = .01f;

    readonly List<Vector2> path = [];
    WalkArea? area;
    Vector2 goal, place;
    float stopDistance;
    /// <summary>The point of the path that it walks to.</summary>
    int next;
    /// <summary>The frame in which the walk began: nobody is answered while he still asks.</summary>
    long asked;
    Action<bool>? done;

    [Setting] public float MaxSpeed = 5;

    public bool IsWalking { get; private set; }
    /// <summary>Where it walks to, or went last.</summary>
    public Vector2 Goal => goal;
    public Vector2 Velocity { get; private set; }
    /// <summary>Of length 1, or nothing while it stands.</summary>
    public Vector2 MovingDirection => Velocity == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(Velocity);

    public Vector2 Position
    {
        get => new(Object.WorldPosition.X, Object.WorldPosition.Y);
        private set => Object.WorldPosition = new(value, Object.WorldPosition.Z);
    }

    /// <summary>
    /// Sets out for a place; false when it can't walk at all. The call-back comes in a later frame: true on arrival, false if
    /// no way leads there. To ask again for the same goal changes nothing, a new goal ends the old walk without a call.
    /// </summary>
    public bool SetDestination(Vector2 goal, float stopDistance = 0, Action<bool>? done = null)
    {
        if (!IsLive || WalkArea.Current == null) return false;
        if (IsWalking && goal == this.goal) return true;
        if (!IsWalking) asked = Clock.Frame;
        (this.goal, this.stopDistance, this.done, IsWalking, area) = (goal, stopDistance, done, true, null);
        return true;
    }

    public virtual void Stop() => (IsWalking, Velocity, done) = (false, Vector2.Zero, null);

    protected internal override void OnDisabled() => Stop();

    protected internal override void OnUpdate()
    {
        if (!IsWalking) return;
        // Another map, or somebody has put it elsewhere: the old way is of no use.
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

    /// <summary>So far along the path, but never past the point where it is near enough.</summary>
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
