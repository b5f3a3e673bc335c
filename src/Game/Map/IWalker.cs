using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Who the stick walks and the hand acts for: the role, as soon as there is a map with one.</summary>
public interface IWalker
{
    /// <summary>Something is near enough to be used.</summary>
    bool HasReach { get; }
    /// <summary>Uses it.</summary>
    void Reach();
    void WalkTo(Vector2 pixel);
    /// <summary>One step in a direction of the screen, of length 1.</summary>
    void Step(Vector2 way);
    void Stop();
}
