using SkiaSharp;
using static Qelmarch.Art.Stagecraft;

namespace Qelmarch.Art;

/// <summary>Ultimates of 两清楼: targets lose something.</summary>
static class ClearUltimates
{
    public static readonly Dictionary<int, Signature> All = new()
    {
        [2005504] = new(MindTheSleeve.Draw, "#35303C", 1.25f),
        [2005704] = new(ThreadsToo.Draw, "#F6E4D2", 1.25f),
        [2005805] = new(HotWaterCounts.Draw, "#F2C14E", 1.2f),
        [2005904] = new(SafeJourney.Draw, "#FFFDF6", 1.25f),
        [2006105] = new(SleepWell.Draw, "#FFFDF6", 1.08f),
        [2006205] = new(EatYourFill.Draw, "#C23A32", 1.2f),
        [2006305] = new(Farewell.Draw, "#2A2430", 1.25f),
    };

    public static readonly SKColor Spark = Ink.Hex("#FFE08A"), White = Ink.Hex("#FFFDF6"), Straw = Ink.Hex("#E8BE62"), Steel = Ink.Hex("#C9D4D8");

    /// <summary>Pixels by which a hit still pushes targets back.</summary>
    public static float Recoil(float s) => 24 * Part(s, 0, .07f) * (1 - Part(s, .28f, .46f));

    /// <summary>A star at the moment of contact, painted once and then reused: cheaper than `Burst`, for many at once.</summary>
    public static void Hit(SKCanvas g, float x, float y, float r, float s)
    {
        if (s is >= 0 and < .15f) (s < .06f ? Star : Points).Put(g, x, y, r / 60 * (1 + s * 3));
    }

    static readonly Cutout Star = new(-64, -58, 64, 58, g => Burst(g, 0, 0, 60, 0, Spark, 9)),
        Points = new(-76, -70, 76, 70, g => Burst(g, 0, 0, 60, .1f, Spark, 9));

    /// <summary>Shears that point to the right, opened by an angle around (0, 0).</summary>
    public static void Shears(SKCanvas g, float x, float y, float open, float turn, Cutout half) => g.At(x, y, () =>
    {
        half.Put(g, 0, 0, 1, open, -1);
        half.Put(g, 0, 0, 1, -open);
        g.Oval(0, 0, 7, 7, Ink.Gold, 3, 0);
    }, 1, turn);

    public static readonly Cutout HalfShears = Half("#D0404C"), HalfTrimmer = Half("#4A4652");

    static Cutout Half(string grip) => new(-104, -26, 150, 58, g =>
    {
        g.Band("M-12 6Q-36 12 -46 26Q-60 50 -84 44Q-102 34 -90 18Q-72 4 -46 16", Ink.Hex(grip), 11);
        g.Shape("M-22 4Q-4 -20 20 -20Q90 -20 144 2L-8 8Q-18 12 -22 4Z", Steel, 3.6f, 0);
        g.Line("M18 -11Q70 -12 112 -3", SKColors.White, 4);
    });
}
