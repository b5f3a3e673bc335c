using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Ultimates of 借光寺, about borrowed light.</summary>
static class TempleUltimates
{
    public static readonly Dictionary<int, Signature> All = new()
    {
        [2004704] = new(BrightEnough.Draw, "#FFE48A", 1.09f),
        [2004805] = new(HighFlame.Draw, "#FFE27A", 1.03f),
        [2004904] = new(ExcuseMe.Draw, "#FBF6EA", 1.2f),
        [2005005] = new(OneFaceEach.Draw, "#BFE6EE", 1.09f),
        [2005205] = new(ClearSky.Draw, "#FFF6DE", 1.09f),
        [2005305] = new(HaveASeat.Draw, "#E2AC3C", 1.03f),
        [2005405] = new(LightsOut.Draw, "#F2B632", 1.4f),
    };

    public static readonly SKColor Gold = Ink.Hex("#E2AC3C"), Red = Ink.Hex("#C8402E"), Wood = Ink.Hex("#9A6236"), Cream = Ink.Hex("#FFF6DE");

    /// <summary>Leaves out turns below 1.5 degrees: turned pictures take four times as long to draw.</summary>
    public static float Steady(float turn) => MathF.Abs(turn) < 1.5f ? 0 : turn;
}
