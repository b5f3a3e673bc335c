namespace Qelmarch.Art;

/// <summary>
/// Movements of figures thrown through the air. They have no shadow here: only the caller knows how high the figure flies.
/// </summary>
static class Thrown
{
    public static bool Is(string move) => move is "floatingUp" or "floatingDown" or "hitFall" or "falling";
}
