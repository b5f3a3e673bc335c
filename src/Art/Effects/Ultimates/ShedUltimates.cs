using SkiaSharp;
using static Qelmarch.Art.Stagecraft;

namespace Qelmarch.Art;

/// <summary>Ultimates of 粥棚.</summary>
static class ShedUltimates
{
    public static readonly Dictionary<int, Signature> All = new()
    {
        [2000104] = new(HalfAndHalf.Draw, "#FFFBEE", 1.03f),
        [2000204] = new(NotADrop.Draw, "#7FC4DC", 1.1f),
        [2000304] = new(EighteenPleats.Draw, "#FFFBEE", 1.3f),
        [2000404] = new(Confession.Draw, "#E8606A", 1.3f),
        [2000504] = new(MakeWay.Draw, "#B8482F", 1.25f),
        [2000605] = new(EatUp.Draw, "#7FB04A", 1.2f),
        [2005605] = new(UntilDawn.Draw, "#F7953C", 1.1f),
    };

    public static readonly SKColor Wood = Ink.Hex("#C48A4A"), Red = Ink.Hex("#B23A2B"), Cream = Ink.Hex("#FFFBEE");

    /// <summary>How far a hit has thrown a target back, from 0 to 1; it then comes forward again.</summary>
    public static float Reels(float s)
    {
        float k = Part(s, .25f, .46f);
        return Soft(Part(s, 0, .1f)) * (1 - k * k * (3 - 2 * k));
    }

    public static SKPoint Mouth(SKPoint enemy, float s)
    {
        float back = Reels(s);
        return new(enemy.X - 25 + 55 * back, enemy.Y - 87 + 5 * back);
    }

    /// <summary>Steam from ready-made curls: cheaper than `Steam`, for many at once.</summary>
    public static void Curls(SKCanvas g, float x, float y, float s, int seed, float size = 1)
    {
        for (int i = 0; i < 2; i++)
        {
            float up = (s * 1.5f + i * .5f + seed * .37f) % 1;
            Curl.Put(g, x + (i * 2 - 1) * 9 * size, y - up * 34 * size, size * MathF.Sin(up * MathF.PI) * 1.1f, MathF.Sin(s * 8 + i + seed) * 8);
        }
    }

    static readonly Cutout Curl = new(-12, -26, 12, 8, g =>
    {
        g.Line("M0 4Q-9 -4 0 -11T0 -21", Ink.Soft, 8);
        g.Line("M0 4Q-9 -4 0 -11T0 -21", SKColors.White, 5);
    });

    public static readonly Cutout Cloud = new(-46, -16, 46, 16, g =>
        g.Shape("M-30 5Q-42 5 -39 -2Q-35 -8 -27 -5Q-21 -12 -12 -7Q-2 -12 8 -7Q18 -12 25 -5Q36 -8 39 -1Q41 5 30 5Q0 8 -30 5Z", SKColors.White, 3,
        3));
}
