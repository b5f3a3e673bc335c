using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Whoever only stands there makes room for the player's role, and comes back when it has passed.</summary>
sealed class Sidestep
{
    const float Near = 1.2f, Apart = .58f, Seconds = .1f;
    /// <summary>There must be ground beyond his step too: the rail of a bridge is no place to stand.</summary>
    const float Room = 1;

    /// <summary>The side that he has chosen, until the role is gone.</summary>
    Vector2 side;

    /// <summary>How far from his place he is now.</summary>
    public Vector2 Offset { get; private set; }

    /// <summary>Once a frame; says whether he has moved.</summary>
    /// <param name="hasLegs">A stove makes room, but doesn't cross the street for it.</param>
    /// <param name="isWalking">Whoever sets out himself is back on the path at once, and not beside it in the water.</param>
    public bool Follow(Vector2 place, bool hasLegs, bool isWalking)
    {
        Vector2 goal = default;
        if (!isWalking && ClickToMove.Instance is { IsJump: false, agent: { } role } && Vector2.DistanceSquared(role.Position, place) < Near * Near)
        {
            Vector2 off = place - role.Position;
            // Whoever comes to talk to him stops before him, and some pass beside him anyway.
            if (side == default && role.MovingDirection is var way && way != default && Vector2.Dot(role.Goal - place, way) > -Apart
                && new Vector2(-way.Y, way.X) is var across && MathF.Abs(Vector2.Dot(off, across)) < Apart)
                side = Choose(place, off, across, hasLegs);
            goal = side * Math.Max(0, Apart - Vector2.Dot(off, side));
        }
        else side = default;
        if (goal == Offset) return false;
        Offset = Vector2.DistanceSquared(goal, Offset) < .00001f ? goal : Vector2.Lerp(goal, Offset, MathF.Exp(-Clock.Step / Seconds));
        return true;
    }

    /// <summary>The side on which he stands already, unless there is a wall or water. Between a stove and a table he stays where he is.</summary>
    static Vector2 Choose(Vector2 place, Vector2 off, Vector2 across, bool hasLegs)
    {
        if (Vector2.Dot(off, across) < 0) across = -across;
        if (WalkArea.Current is not { } area || IsClear(across)) return across;
        return hasLegs && IsClear(-across) ? -across : default;

        // There may be ground beyond a table, but he would stand on it.
        bool IsClear(Vector2 way) => area.IsWalkable(place + way * Apart / 2) && area.IsWalkable(place + way * Apart) && area.IsWalkable(place + way * Room);
    }
}
