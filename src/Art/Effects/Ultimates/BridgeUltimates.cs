using SkiaSharp;
using static Qelmarch.Art.Stagecraft;

namespace Qelmarch.Art;

/// <summary>Ultimates of 半桥行.</summary>
static class BridgeUltimates
{
    public static readonly Dictionary<int, Signature> All = new()
    {
        [2001404] = new(NailedDown.Draw, "#FFE08A", 1.25f),
        [2001504] = new(PineAfterAll.Draw, "#F3D199", 1.25f),
        [2001604] = new(ShutTheGate.Draw, "#B5432F", 1.1f),
        [2001704] = new(ItFits.Draw, "#F0C98A", 1.25f),
        [2001804] = new(WalkOverMe.Draw, "#D9A074", .95f),
        [2001905] = new(HangStraight.Draw, "#FFF6DE", 1.25f),
        [2002005] = new(ToTheInch.Draw, "#F2CE74", 1.25f),
    };

    public static readonly SKColor Beech = Ink.Hex("#D69A58"), Walnut = Ink.Hex("#8A5230"), Iron = Ink.Hex("#7F8A92"), Grain = Ink.Hex("#A8703C"),
        Spark = Ink.Hex("#FFE08A");

    /// <summary>A thick line with an outline, for limbs, handles and cords.</summary>
    public static void Tube(SKCanvas g, PathData d, float wide, SKColor c)
    {
        using var path = d.ToPath();
        using var pen = Brushwork.Pen(Ink.Black, wide + 6);
        g.DrawPath(path, pen);
        pen.Color = c;
        pen.StrokeWidth = wide;
        g.DrawPath(path, pen);
    }

    /// <summary>Pixels by which a hit still pushes heads back.</summary>
    public static float Recoil(float s) => 15 * (1 - Part(s, .28f, .46f));
}
