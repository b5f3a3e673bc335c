using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Dust where a figure lands hard. People and creatures land at the same moments of a movement.</summary>
static class Dust
{
    /// <summary>Share of the movement for which the dust is seen.</summary>
    const float Lingers = .24f;

    static readonly SKColor Colour = Ink.Hex("#E6D9BC");
    /// <summary>Moments at which figures land, as shares of the movement.</summary>
    static readonly Dictionary<string, float> Landings = new() { ["skill1"] = .62f, ["dead"] = .6f, ["falling"] = .3f };

    /// <summary>Two puffs that roll off to the sides and shrink.</summary>
    public static void Draw(SKCanvas g, string move, float t, float x, float wide)
    {
        if (!Landings.TryGetValue(move, out float landing)) return;
        float age = (t - landing) / Lingers;
        if (age is < 0 or >= 1) return;
        float far = MathF.Sqrt(age), full = MathF.Sin(MathF.PI * (.25f + age * .75f));
        for (int i = 2; i >= 0; i--)
            foreach (int side in (int[])[-1, 1])
            {
                float size = (16 - i * 3.4f) * full;
                if (size > 1) g.Oval(x + side * (wide * .8f + far * (14 + i * 13)), -size * .6f - far * i * 5, size * 1.15f, size, Colour, 2.6f, size * .25f);
            }
    }
}
