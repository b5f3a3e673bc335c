/*
 * Paints a tavern scene 1334 wide in two layers that share no state, so the caller sets the depth.
 * Room has to come first and Table last, because the table's front fills all from y 468 down. Both
 * use a step of 260, which ties the things on the table to the lanterns above.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>A tavern with shelves full of jars and one long table. Guests are drawn between the room and the table.</summary>
static class Tavern
{
    public static void Room(SKCanvas g)
    {
        using (var wall = Brushwork.Blend(new(0, 70, 0, 500), [Ink.Hex("#3E2A24"), Ink.Hex("#8A5E40"), Ink.Hex("#6E4630")]))
            g.DrawRect(0, 70, 1334, 430, wall);
        for (int i = 0; i < 22; i++) g.Line($"M{i * 64 + 8} 70V470", Ink.Hex("#4A3024").Alpha(.6f), 3);
        for (int i = 0; i < 2; i++)
        {
            float y = 158 + i * 96;
            g.Shape($"M0 {y}H1334V{y + 10}H0Z", Ink.Hex("#5A3A2A"), 3.4f, 2);
            // The test leaves gaps that repeat after five places and differ by shelf: the upper
            // one fills places 0, 1 and 3 of each five, the lower one 0, 2 and 3.
            for (int n = 0; n < 21; n++) if ((n * 7 + i) % 5 < 3)
                g.Icon((n % 3) switch { 0 => "cloth-jar", 1 => "amphora", _ => "painted-pottery" }, 34 + n * 64, y - 24, 44,
                Ink.Hex(n % 2 == 0 ? "#A5703F" : "#7A6A5A").Dark(.2f));
        }
        for (int i = 0; i < 6; i++)
        {
            g.Line($"M{17 + i * 260} 70V100", Ink.Black, 3);
            Props.Lantern(g, 17 + i * 260, 100, 1.7f);
            g.Glow(17 + i * 260, 122, 130, Ink.Hex("#FFB45A").Alpha(.4f));
        }
    }

    public static void Table(SKCanvas g)
    {
        var wood = Ink.Hex("#9A6238");
        g.Shape("M-10 426H1344V470H-10Z", wood.Light(.18f), 5, 0);
        g.Shape("M-10 468H1344V760H-10Z", wood.Dark(.25f), 5, 0);
        for (int i = 0; i < 9; i++) g.Brush($"M{i * 160 - 20} {438 + i % 3 * 8}h{110 + i % 4 * 20}", 3, wood.Dark(.3f), .4f, .1f);
        // 277 is 17 + 260, so the four things stand under the second to the fifth lantern, jars
        // and bowls in turn.
        for (int i = 0; i < 4; i++) g.At(277 + i * 260, 446, () =>
        {
            if (i % 2 == 0)
            {
                g.Shape("M-16 -30Q-22 2 0 2T16 -30Z", Ink.Hex("#A5703F"), 3, 2);
                g.Oval(0, -31, 12, 4, Ink.Hex("#C8503C"), 2.6f, 0);
            }
            else
            {
                g.Shape("M-20 -16Q-16 2 0 2T20 -16Z", Ink.Hex("#E9E2D2"), 3, 2);
                g.Oval(0, -16, 20, 5, Ink.Hex("#C98F6A"), 2.6f, 0);
            }
        });
    }
}
