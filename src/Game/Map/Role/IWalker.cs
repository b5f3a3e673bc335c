using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The role as keys, joystick and action button see it.</summary>
public interface IWalker
{
    /// <summary>True when an NPC, passage, box or drop is near enough to be used.</summary>
    bool HasReach { get; }
    /// <summary>Uses the nearest NPC, passage, box or drop within reach.</summary>
    void UseNearest();
    void WalkTo(Vector2 pixel);
    /// <param name="way">A direction on the screen, of length 1.</param>
    void Step(Vector2 way);
    void Stop();
}
