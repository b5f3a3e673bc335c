/*
 * Paints the hall from back to front in one pass: wall, floor, beam and weapon rack, then two
 * shades that darken what is there, so anything new has to go in before them.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>The hall where masters can be borrowed to train against.</summary>
static class TrainingYard
{
    public static void Draw(SKCanvas g)
    {
        using (var wall = Brushwork.Blend(new(0, 70, 0, 560), [Ink.Hex("#6E5444"), Ink.Hex("#A88A68")])) g.DrawRect(0, 70, 1334, 490, wall);
        for (int i = 0; i < 14; i++) g.Line($"M{i * 102 + 20} 118V560", Ink.Hex("#5A4030").Alpha(.5f), 5);
        using (var floor = Brushwork.Blend(new(0, 540, 0, 750), [Ink.Hex("#C9A878"), Ink.Hex("#8E6E4E")]))
            g.DrawRect(0, 540, 1334, 210, floor);
        // One offset is scaled by .8 at the far edge and 1.9 at the near one: seams 104 apart at y
        // 540 are 247 apart at 750, and the floor recedes.
        for (int i = -6; i < 16; i++)
            g.Line($"M{520 + (i * 130 - 300) * .8f} 540L{400 + (i * 130 - 300) * 1.9f} 750", Ink.Hex("#7A5C40"), 3);
        g.Line("M0 540H1334", Ink.Hex("#4A3428"), 7);
        g.Shape("M-10 60H1344V122H-10Z", Ink.Hex("#7A3A2C"), 5, 5);
        g.Line("M0 99H1334", Ink.Gold.Alpha(.7f), 2.4f);
        string[] rack = ["katana", "sai", "flat-hammer", "wizard-staff", "bo"];
        for (int i = 0; i < 5; i++) g.Icon(rack[i], 92 + i * 76, 442, 68, Ink.Hex("#B9C0C4"));
        g.Shape("M40 486H450V500H40Z", Ink.Hex("#5E3E2C"), 4, 2);
        g.Shade(new(0, 70, 1334, 750), .3f, .12f);
        g.Shade(new(0, 600, 1334, 750), 0, .5f);
    }
}
