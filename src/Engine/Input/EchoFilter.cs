using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>
/// On a busy machine some window managers report one click twice: down, up, down, up at one point, faster than any hand. Whoever
/// buys something would buy it twice. One for each button.
/// </summary>
public sealed class EchoFilter
{
    const double Fastest = .05;

    (Vector2 At, double Time) released = (default, double.MinValue);
    bool isEcho;

    /// <summary>Whether the player has really pressed or released the button.</summary>
    public bool Passes(bool down, Vector2 at, double seconds)
    {
        if (down) isEcho = at == released.At && seconds - released.Time < Fastest;
        else if (!isEcho) released = (at, seconds);
        return !isEcho;
    }
}
