using SkiaSharp;
using static Qelmarch.Art.LifeLoop;

namespace Qelmarch.Art;

/// <summary>Things that the story leaves on a map for some tasks.</summary>
static class StoryScenes
{
    public static readonly Dictionary<string, LifeLoop> All = new()
    {
        ["dream"] = new(5, static (g, t) => Idlers.Snore(g, 0, -48, t)) { Pictures = 16 },
        ["drawers-full"] = new(1, (g, _) => Drawers(g, true)) { Pictures = 1 },
        ["drawers-empty"] = new(1, (g, _) => Drawers(g, false)) { Pictures = 1 },
        ["slips"] = new(5, Slips) { Pictures = 12 },
    };

    /// <summary>The drawers of the paper tower, all open.</summary>
    static void Drawers(SKCanvas g, bool areFull)
    {
        for (int row = 0; row < 5; row++) for (int i = 0; i < 4; i++)
        {
            float half = 74 - row * 9, x = (i - 1.5f) * half * .5f, y = -row * 58 - 24 + i * 7 % 9;
            if (row == 0 && i is 1 or 2) continue;
            g.Shape($"M{x - 12} {y - 12}h24v14h-24Z", Ink.Hex("#1E1E22"), 2.4f, 0);
            if (areFull) g.Shape($"M{x - 9} {y}l-2 -19l9 -3l2 8l4 -9l7 4l-3 19Z", SKColors.White, 1.8f, 0);
            g.Shape($"M{x - 14} {y}h28l2 14h-32Z", Ink.Hex("#D8D6CE"), 2.6f, 2);
            g.Dot(x, y + 7, 2.4f, 2.4f, Ink.Black);
        }
    }

    /// <summary>Slips of paper that rise out of the drawers.</summary>
    static void Slips(SKCanvas g, float t)
    {
        for (int i = 0; i < 9; i++)
        {
            float u = (t + i * .382f) % 1, x = (i - 4) * 15 + Wave(u, 2, i * .2f) * 11;
            float seen = Hump(u, 0, 1);
            g.At(x, -u * 180, () => g.Shape("M-5 -7H5V7H-5Z", SKColors.White.Alpha(seen), 1.6f * seen, 0), 1, Wave(u, 2, i * .3f) * 50);
        }
    }
}
