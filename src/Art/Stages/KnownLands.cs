using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>The painted land as a traveller knows it: ink on paper for lands not visited yet, colour for the others.</summary>
static class KnownLands
{
    const float Aside = 190, Above = 170, Below = 130;

    /// <summary>The whole land, recorded once; every picture here is cut out of it.</summary>
    static readonly Lazy<SKPicture> Painted = new(() =>
    {
        using var recorder = new SKPictureRecorder();
        WorldMap.Draw(recorder.BeginRecording(new(0, 0, 1334, WorldMap.High)));
        return recorder.EndRecording();
    });

    /// <summary>Draws the whole land without its colours, as ink on paper.</summary>
    public static void Draw(SKCanvas g)
    {
        const float Red = .3f, Green = .59f, Blue = .11f;
        float[] Towards(float contrast, float light) => [Red * contrast, Green * contrast, Blue * contrast, 0, light];
        using var ink = new SKPaint
        {
            ColorFilter = SKColorFilter.CreateColorMatrix(
            [.. Towards(.86f, .25f), .. Towards(.88f, .19f), .. Towards(.86f, .07f), 0, 0, 0, 1, 0])
        };
        g.DrawPicture(Painted.Value, ink);
    }

    /// <summary>One land in its colours, which fade out into the paper around it; null when no region has that map.</summary>
    public static Picture? Land(string map)
    {
        if (Regions.All.FirstOrDefault(region => $"{region.MapId}" == map) is not { } land) return null;
        SKPoint at = WorldMap.Places[land.Id];
        return new(2 * Aside, Above + Below, g =>
        {
            g.SaveLayer();
            g.Save();
            g.Translate(Aside - at.X, Above - at.Y - (WorldMap.High - 750) / 2);
            g.DrawPicture(Painted.Value);
            g.Restore();
            using (var wet = new SKPaint { BlendMode = SKBlendMode.DstIn })
            {
                g.SaveLayer(wet);
                var random = new Random(land.MapId);
                for (int i = 0; i < 9; i++)
                {
                    float turn = i * MathF.Tau / 9, r = random.Between(50, 70), x = Aside + MathF.Cos(turn) * 92, y = Above - 20 + MathF.Sin(turn) * 66;
                    g.Fill($"M{x - r} {y}a{r} {r * .8f} 0 1 0 {2 * r} 0a{r} {r * .8f} 0 1 0 {-2 * r} 0Z", SKColors.Black, 8);
                }
                g.Dot(Aside, Above - 20, 100, 76, SKColors.Black);
                g.Restore();
            }
            g.Restore();
        })
        { Pivot = new(.5f, Above / (Above + Below)) };
    }

    /// <summary>Mist over a land that the player only knows from hearsay.</summary>
    public static void Mist(SKCanvas g, int seed)
    {
        var random = new Random(seed);
        for (int i = 0; i < 6; i++)
        {
            float x = random.Between(56, 184), y = 26 + i * 12, half = random.Between(34, 56);
            g.Fill($"M{x - half} {y}Q{x - half * .4f} {y - 15} {x} {y - 5}T{x + half} {y}Q{x} {y + 15} {x - half} {y}Z", Ink.Hex("#FBF6E8").Alpha(.72f), 5);
        }
    }
}
