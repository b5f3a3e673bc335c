namespace Qelmarch.Game;

/// <summary>The layers that points of the screen are looked up on.</summary>
static class MapLayers
{
    /// <summary>Whoever can be tapped on a map.</summary>
    public const string Picked = "Picked";
}
