/*
 * Plays short animations in which t is the progress, with 0 as the start and 1 as the end. Each
 * entry of All pairs a drawing function with the colour handed to it as c. Chest builds such a
 * function for a level, while Picked and Mined only supply the shape of a bit and leave flight,
 * glow and fading to Bits. Nothing is kept between frames: each position follows from t and the
 * index i, so any frame can be drawn alone.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Animations that play once when something on the map is opened or picked. They stand where the thing stood.</summary>
static class PickupEffects
{
    public static readonly Dictionary<string, (Effect Draw, SKColor Color)> All = new()
    {
        ["chest1"] = (Chest(1), Ink.Hex("#FFD77A")),
        ["chest2"] = (Chest(2), Ink.Hex("#FFD77A")),
        ["chest3"] = (Chest(3), Ink.Hex("#FFC85A")),
        ["chest4"] = (Chest(4), Ink.Hex("#FFE08A")),
        ["picked"] = (Picked, Ink.Hex("#7FA84A")),
        ["mined"] = (Mined, Ink.Hex("#9AA2A8")),
    };

    /// <summary>A chest that ducks, springs open, and lets its contents fly out.</summary>
    static Effect Chest(int level) => (g, r, t, c) =>
    {
        // The lid moves from t = .1 to about .28, and fading runs from .74 to just before 1.
        float open = Math.Clamp((t - .1f) * 5.5f, 0, 1), gone = Math.Clamp((t - .74f) * 3.9f, 0, 1), late = t - .1f;
        // Rises to 1 at t = .1, then swings out as a damped wave that also starts at 1, so there
        // is no jump. At 1 the chest is 1.1 times as wide and .84 times as high.
        float duck = late < 0 ? t * 10 : MathF.Exp(-late * 12) * MathF.Cos(late * 42);
        using var faint = Brushwork.Wash(SKColors.White.Alpha(1 - gone));
        g.SaveLayer(faint);
        if (open > 0)
            for (int i = 0; i < 7; i++)
            {
                float lean = (i - 3) * 13 + MathF.Sin(t * 5 + i) * 3, far = (74 + i % 2 * 22 + level * 8) * MathF.Sqrt(open);
                g.At(0, -34, () => g.Fill($"M-4 0L-11 {-far}H11L4 0Z", c.Alpha(.42f * (1 - t * .7f)), 3), turn: lean);
            }
        g.Save();
        g.Scale(1 + duck * .1f, 1 - duck * .16f);
        Chests.Draw(g, level, open);
        g.Restore();
        for (int i = 0; i < 5 + level * 2 && t > .16f; i++)
        {
            // Stepping by 5 modulo 9 scatters the sides: -60, 15, -45, 30 for the first four.
            float way = Math.Clamp((t - .16f - i % 3 * .03f) * 1.7f, 0, 1), side = (i * 5 % 9 - 4) * 15;
            if (way is <= 0 or >= 1) continue;
            // The sine stops at .82 of its half wave, so a coin vanishes in the air and doesn't
            // land.
            float x = side * way, y = -38 - MathF.Sin(way * MathF.PI * .82f) * (62 + i % 4 * 13);
            g.Oval(x, y, 7 * MathF.Abs(MathF.Cos(way * 13 + i)) + 1.6f, 7.5f, Ink.Hex(i % 4 == 3 && level > 2 ? "#7FC0A8" : "#EBC052"), 2.4f, 1.5f);
        }
        g.Restore();
    };

    /// <summary>Leaves that fly off a picked plant.</summary>
    static void Picked(SKCanvas g, float r, float t, SKColor c) => Bits(g, t, 9,
        i => g.Shape("M-11 0Q0 -9 12 0Q0 8 -11 0Z", (i % 3) switch { 0 => c.Light(.35f), 1 => c, _ => c.Dark(.25f) }, 2.4f, 1.5f));

    static void Mined(SKCanvas g, float r, float t, SKColor c) => Bits(g, t, 8,
        i => g.Shape("M-8 -3L-1 -9L8 -4L6 6L-5 7Z", i % 3 == 0 ? c.Light(.45f) : c.Dark(i % 2 * .25f), 2.6f, 2));

    static void Bits(SKCanvas g, float t, int count, Action<int> draw)
    {
        // Fading the layer as a whole keeps overlapping bits from showing through each other. It
        // begins at t = .62.
        using var faint = Brushwork.Wash(SKColors.White.Alpha(Math.Min(1, (1 - t) * 2.6f)));
        g.SaveLayer(faint);
        if (t < .5f) g.Glow(0, -20, 40 * (.6f + t), Ink.Hex("#FFF3B8").Alpha(.8f * (1 - t * 2)));
        for (int i = 0; i < count; i++)
        {
            float x = (i - (count - 1) / 2f) * 13 * (.35f + MathF.Sqrt(t) * 1.1f);
            // The bits rise by 34, 46, 58 or 70 and are back at -16 from t = .87 on.
            float y = -16 - MathF.Sin(MathF.Min(1, t * 1.15f) * MathF.PI) * (34 + i * 5 % 4 * 12);
            g.At(x, y, () => draw(i), .9f + i % 3 * .2f, i * 50 + t * 280);
        }
        g.Restore();
    }
}
