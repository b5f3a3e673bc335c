using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>A kiln that climbs through the mountain in five steps, each with a fire of its own. Masters stand on the lids.</summary>
static class HeatRoad
{
    /// <summary>Strength of the five fires, from 0 to 1: gentle, fierce, tossed, flaming, dying down.</summary>
    static readonly float[] Fires = [.3f, 1, .6f, .85f, .42f];

    static SKPoint Foot(int i) => new(146 + i * 256, 478 - i * 42);

    /// <summary>Draws the kiln in its vaulted tunnel under the toothless mountain, with roots through the roof.</summary>
    public static void Draw(SKCanvas g)
    {
        using (var rock = Brushwork.Blend(new(0, 70, 0, 750), [Ink.Hex("#2A1418"), Ink.Hex("#5A2620"), Ink.Hex("#2E1814")]))
            g.DrawRect(0, 70, 1334, 680, rock);
        for (int i = 0; i < 5; i++)
        {
            var p = Foot(i);
            g.Glow(p.X, p.Y - 60, 150 + 130 * Fires[i], Ink.Hex("#FF8A3C").Alpha(.26f + .3f * Fires[i]));
        }
        var r = new Random(9);
        for (int i = 0; i < 26; i++)
        {
            float x = i * 54 + r.Between(-16, 16), h = r.Between(14, 60) * (1.2f - i * .026f);
            g.Shape($"M{x - 19} 66Q{x - 13} {78 + h * .6f} {x} {80 + h}Q{x + 13} {78 + h * .6f} {x + 19} 66Z",
                Ink.Hex("#C9A898").Dark(.32f), 4, 4);
        }
        for (int i = 4; i >= 0; i--)
        {
            var p = Foot(i);
            var brick = Ink.Hex("#8C4A36").Dark(i % 2 * .08f);
            float left = p.X - 128, right = i == 4 ? 1340 : p.X + 134;
            if (i == 0) left = -10;
            g.Shape($"M{left} 760V{p.Y + 10}H{right}V760Z", brick, 5, 0);
            g.Shape($"M{left - 5} {p.Y + 16}V{p.Y - 8}H{right + 4}V{p.Y + 16}Z", Ink.Hex("#B9795A"), 4.4f, 3);
            for (float y = p.Y + 34; y < 570; y += 22)
            {
                g.Line($"M{left + 4} {y}H{right - 4}", brick.Dark(.4f), 2.4f, false);
                for (float x = left + 18 + (int)((y - p.Y) / 22) % 2 * 23; x < right; x += 46)
                    g.Line($"M{x} {y}v-22", brick.Dark(.4f), 2.4f, false);
            }
        }
        for (int i = 0; i < 5; i++) Door(g, Foot(i), Fires[i]);
    }

    /// <summary>The fire door under one of the masters, lit as strongly as that fire burns.</summary>
    static void Door(SKCanvas g, SKPoint p, float fire)
    {
        const float Floor = 568;
        g.Shape($"M{p.X - 40} {Floor}V{p.Y + 62}Q{p.X - 36} {p.Y + 26} {p.X} {p.Y + 26}T{p.X + 40} {p.Y + 62}V{Floor}Z", Ink.Hex("#2A1210"), 6, 0);
        g.Glow(p.X, p.Y - 30, 96, Ink.Hex("#FFC26A").Alpha(.28f + fire * .3f));
    }
}
