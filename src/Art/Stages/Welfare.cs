/*
 * Paints the pieces from which the welfare panels are built. LongTable and Savings work in page
 * coordinates and bring their own backdrop, so they go under the rest. Bowl, Parcel and Awning
 * draw near the origin, and the caller moves the canvas to place them. Nothing is kept between
 * calls.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Backgrounds of the welfare panels, which fill the page from x 168 and y 88.</summary>
static class Welfare
{
    static readonly SKRect Panel = new(168, 88, 1310, 730);

    /// <summary>The long table of the porridge shed, with room for seven bowls.</summary>
    public static void LongTable(SKCanvas g)
    {
        // Only the backdrop is shifted by 72; without Restore the table and the shades would move
        // too.
        g.Save();
        g.Translate(72, 0);
        Backdrop.Battle(g, Regions.All[0]);
        g.Restore();
        g.At(738, 392, () => ZhouPengDu.Region.Thing("porridge-shed").Draw(g, 1), 1.66f);
        g.Shade(new(168, 88, 1334, 260), .35f, 0);
        var wood = Ink.Hex("#A8703F");
        // The legs begin at y 590 and come first, so the table top and its front edge hide their
        // upper ends.
        foreach (float x in (float[])[230, 1240]) g.Shape($"M{x - 12} 760V590h24V760Z", wood.Dark(.35f), 4, 3);
        g.Shape("M182 552H1296L1318 600H160Z", wood.Light(.22f), 5, 0);
        g.Shape("M160 600H1318V624H160Z", wood.Dark(.15f), 4, 3);
        for (int i = 0; i < 8; i++) g.Brush($"M{190 + i * 140} {568 + i % 3 * 10}h100", 3, wood.Dark(.25f), .4f, 0);
        g.Shade(new(168, 600, 1334, 750), 0, .8f);
    }

    /// <summary>
    /// The foot of the bowl is at the origin, so a caller places it by the point it stands on.
    /// </summary>
    public static void Bowl(SKCanvas g, bool full)
    {
        Props.Shadow(g, 50, 11);
        g.Shape("M-46 -34Q-40 2 -16 4H16Q40 2 46 -34Z", Ink.Hex("#F5F0E4"), 4, 4);
        g.Line("M-41 -20Q0 -10 41 -20", Ink.Hex("#B23A2B"), 4);
        g.Oval(0, -34, 46, 11, full ? Ink.Hex("#FFF3D6") : Ink.Hex("#B9AC98"), 4, 0);
        if (full) g.Dot(8, -35, 6, 3, Ink.Hex("#B8442E"));
    }

    /// <summary>A parcel wrapped in cloth, 262 x 316 with its bow.</summary>
    public static void Parcel(SKCanvas g, SKColor c)
    {
        var box = SKRect.Create(3, 37, 256, 272);
        using var pack = Controls.RoundPath(box, 20);
        g.Shape(pack, c, 5, 8);
        g.Line($"M{box.Left + 4} {box.Top + 62}H{box.Right - 4}", c.Dark(.4f), 4);
        // e mirrors the loop, -1 for the left and 1 for the right. Both begin and end at the
        // middle, where the knot, drawn afterwards, hides the join.
        foreach (int e in (int[])[-1, 1])
            g.Shape($"M{box.MidX} {box.Top + 4}Q{box.MidX + e * 20} {box.Top - 34} {box.MidX + e * 56} {box.Top - 24}"
                + $"Q{box.MidX + e * 50} {box.Top + 6} {box.MidX} {box.Top + 8}Z",
                c.Light(.2f), 4, 3);
        g.Oval(box.MidX, box.Top + 4, 13, 11, c.Light(.1f), 4, 2);
    }

    /// <summary>The awning of a market stall, 524 x 50.</summary>
    public static void Awning(SKCanvas g, SKColor c)
    {
        // 13 strips of 40 make 520 and leave the rest for the outline; the odd count gives both
        // ends the colour c. The t command mirrors the curve before it, which rounds the strip's
        // lower end.
        for (int i = 0; i < 13; i++) g.Shape($"M{i * 40} 2h40v30q0 16 -20 16t-20 -16Z", i % 2 == 0 ? c : Ink.Paper, 3, 0);
    }

    /// <summary>The player's savings: those of all days in a large jar, or those of today in a bowl.</summary>
    public static void Savings(SKCanvas g, bool jar)
    {
        var box = Panel;
        Backdrop.Quiet(g, Regions.ById("CuTanWan"));
        g.Shade(box, .5f, .74f);
        g.Shade(new(400, box.Top, box.Right, box.Bottom), 0, .35f, true);
        float x = 312;
        g.Glow(x, 430, 210, Ink.Hex("#FFC65A").Alpha(.4f));
        var clay = Ink.Hex("#A5703F");
        // The fixed seed gives the same heap at each redraw, so the coins do not jump.
        var r = new Random(4);
        for (int i = 0; i < 26; i++)
        {
            // Later coins lie higher, by up to about 52, and a coin sinks by .4 of its distance
            // from the middle, 28 at 70, so the heap has a peak. 26f matters: whole numbers would
            // give 0 for each i.
            float cx = x + r.Between(-70, 70), cy = (jar ? 268 : 402) - i / 26f * 54 + MathF.Abs(cx - x) * .4f;
            g.Oval(cx, cy, 20, 12, Ink.Hex(i % 3 == 0 ? "#F0CC62" : "#D9A844"), 3, 2);
            g.Fill($"M{cx - 5} {cy - 3}h10v6h-10Z", Ink.Hex("#7A5428"));
        }
        // The vessel covers the lower coins, so the heap seems to lie inside its mouth.
        if (jar)
        {
            g.Shape($"M{x - 84} 276Q{x - 124} 330 {x - 120} 440Q{x - 112} 586 {x - 64} 612H{x + 64}Q{x + 112} 586 {x + 120} 440"
                + $"Q{x + 124} 330 {x + 84} 276Q{x} 296 {x - 84} 276Z", clay, 5, 10);
            g.Shape($"M{x - 90} 262Q{x} 286 {x + 90} 262V284Q{x} 308 {x - 90} 284Z", clay.Light(.25f), 4, 2);
        }
        else
        {
            g.Shape($"M{x - 128} 410Q{x - 108} 588 {x - 46} 606H{x + 46}Q{x + 108} 588 {x + 128} 410Q{x} 444 {x - 128} 410Z", Ink.Hex("#F0E6D0"), 5, 9);
            g.Line($"M{x - 120} 460Q{x} 492 {x + 120} 460", Ink.Hex("#B23A2B"), 7);
        }
        g.TextMid("攒", x, jar ? 372 : 532, jar ? 88 : 74, jar ? clay.Dark(.6f) : Ink.Hex("#B23A2B"), Align.Centre, Fonts.Brush);
    }
}
