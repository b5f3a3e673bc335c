using SkiaSharp;
using static Qelmarch.Art.Stagecraft;

namespace Qelmarch.Art;

/// <summary>Ultimates of 醋坛门, where everything is sour.</summary>
static class VinegarUltimates
{
    public static readonly Dictionary<int, Signature> All = new()
    {
        [2003404] = new(NotSourAtAll.Draw, "#F9DC3E", 1.2f),
        [2003504] = new(VatInAHurry.Draw, "#C07E44", 1.2f),
        [2003605] = new(HandSlipped.Draw, "#8E3A44", 1.25f),
        [2003705] = new(ThreeGlances.Draw, "#E0A045", 1.3f),
        [2003804] = new(OldGinger.Draw, "#E3B458", 1.25f),
        [2003904] = new(Downwind.Draw, "#A3B33A", 1.15f),
        [2005105] = new(LastMouthful.Draw, "#B04E20", 1.2f),
    };

    public static readonly SKColor Red = Ink.Hex("#C8402E"), Wood = Ink.Hex("#B57B3E"), Glaze = Ink.Hex("#A5623C");

    /// <summary>A jar with a red paper on its belly, 108 wide and 110 high, with its foot at (0, 0).</summary>
    public static readonly Cutout Jar = new(-60, -114, 60, 6, g =>
    {
        g.Shape("M-30 0H30Q56 -26 54 -58Q52 -84 27 -93H-27Q-52 -84 -54 -58Q-56 -26 -30 0Z", Glaze, 3.4f, 8);
        g.Shape("M-35 -109H35V-92H-35Z", Glaze.Light(.25f), 3.4f, 4);
        g.Shape("M0 -82L25 -54L0 -26L-25 -54Z", Red, 2.8f, 0);
        g.Line("M0 -70L14 -54L0 -38L-14 -54Z", Ink.GoldHigh, 2.6f);
    });

    /// <summary>Pixels by which a hit still pushes heads back, with everything that sits on them.</summary>
    public static float Reel(float s) => 50 * Part(s, -.02f, .08f) * (1 - Part(s, .25f, .44f));
}
