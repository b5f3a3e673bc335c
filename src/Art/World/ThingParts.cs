using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Colours and shapes that things of special maps share.</summary>
static class ThingParts
{
    public static readonly SKColor Wood = Ink.Hex("#9A6E48"), Cloth = Ink.Hex("#B8452F"), Gold = Ink.Hex("#F0C04A"), Iron = Ink.Hex("#6E7076"),
        Straw = Ink.Hex("#DCC9A0");
    public static readonly string[] Quilts = ["#5E7FA0", "#B8584A", "#7E9A5E", "#C9A04E", "#8A6AA4"];

    /// <summary>Round heaps with one outline, for clouds and tree crowns.</summary>
    public static SKPath Puffs(float squash, params (float X, float Y, float R)[] heaps) =>
        Limbs.Join([.. heaps.Select(h => Brushwork.OvalPath(h.X, h.Y, h.R, h.R * squash))]);
}
