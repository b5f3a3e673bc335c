using SkiaSharp;
using static Qelmarch.Art.Stagecraft;

namespace Qelmarch.Art;

/// <summary>Ultimates of 锈水寨, robbers with good manners.</summary>
static class RiverUltimates
{
    public static readonly Dictionary<int, Signature> All = new()
    {
        [2004004] = new(NoHurry.Draw, "#B5613A", 1.2f),
        [2004104] = new(AllAboard.Draw, "#B4583A", 1.05f),
        [2004205] = new(StillStanding.Draw, "#C08A4E", 1.25f),
        [2004305] = new(NoSecondWord.Draw, "#FFFDF4", 1.2f),
        [2004404] = new(OutWithIt.Draw, "#8E62B8", 1.2f),
        [2004505] = new(PoliteWaves.Draw, "#4C97C6", 1.2f),
        [2004605] = new(DownToTheBottom.Draw, "#4FA6C4", 1.2f),
    };

    public static readonly SKColor Star = Ink.Hex("#FFE9B0"), Rust = Ink.Hex("#B5613A"), Iron = Ink.Hex("#87929A"), Wood = Ink.Hex("#B57B3E"),
        Red = Ink.Hex("#C8402E"), Gold = Ink.Hex("#F2C14E");

    /// <summary>Pixels by which a hit still pushes heads back.</summary>
    public static float Recoil(float s) => 14 * Part(s, 0, .06f) * (1 - Part(s, .3f, .44f));
}
