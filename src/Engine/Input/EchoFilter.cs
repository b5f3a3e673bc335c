using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>
/// Filters clicks that busy window managers report twice: at the same point, and faster than any hand. The player would buy something twice. Each
/// button needs its own filter.
/// </summary>
public sealed class EchoFilter
{
    /// <summary>Seconds after a release in which a press at the same point is such an echo.</summary>
    const double EchoSeconds = .05;

    (Vector2 At, double Time) released = (default, double.MinValue);
    bool isEcho;

    /// <summary>True when the player has really pressed or released the button.</summary>
    public bool Passes(bool down, Vector2 at, double seconds)
    {
        if (down) isEcho = at == released.At && seconds - released.Time < EchoSeconds;
        else if (!isEcho) released = (at, seconds);
        return !isEcho;
    }
}
