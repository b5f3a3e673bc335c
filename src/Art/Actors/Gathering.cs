using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Sparks that fly to a fighter's hand before a skill.</summary>
static class Gathering
{
    const int Sparks = 9;
    const float StartDistance = 74;

    /// <summary>When the sparks have arrived, as share of the movement; the same for people and creatures.</summary>
    static readonly Dictionary<string, float> Moments = new() { ["skill1"] = .25f, ["skill2"] = .4f };

    public static void Draw(SKCanvas g, string move, float t, SKPoint at, SKColor c)
    {
        if (!Moments.TryGetValue(move, out float full) || t <= 0 || t >= full) return;
        float part = t / full;
        g.Glow(at.X, at.Y, 18 + 32 * part, c.Light(.6f).Alpha(.95f));
        for (int i = 0; i < Sparks; i++)
        {
            float way = (part * 1.7f + i * .37f) % 1, angle = i * 2.4f + way * 1.8f, far = StartDistance * (1 - way);
            g.At(at.X + MathF.Cos(angle) * far, at.Y + MathF.Sin(angle) * far * .85f,
                () => g.Shape("M0 -10L2.8 -2.8L10 0L2.8 2.8L0 10L-2.8 2.8L-10 0L-2.8 -2.8Z",
                    c.Light(i % 3 == 0 ? .85f : .4f), 2.8f, 0), .5f + .85f * way, angle * 40);
        }
    }
}
