namespace Qelmarch.Art;

/// <summary>
/// Movements of those who were thrown through the air. Only who shows them knows how high they are, so the shadow on the ground is his
/// affair.
/// </summary>
static class Thrown
{
    public static bool Is(string move) => move is "floatingUp" or "floatingDown" or "hitFall" or "falling";
}
