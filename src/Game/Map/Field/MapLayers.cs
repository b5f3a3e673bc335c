namespace Qelmarch.Game;

/// <summary>Layers on which taps look for objects.</summary>
static class MapLayers
{
    /// <summary>Map objects that can be tapped.</summary>
    public const string Picked = "Picked";
}
