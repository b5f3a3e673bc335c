/*
 * Describes a golden temple region, where bronze mirrors recur on roofs and stands, as one Region
 * value with a table of named scenery. The entries hold delegates that paint on demand, partly
 * inline and partly through the methods below, which share the Temple style and the Bronze colour.
 * A mirror's disc and its lamp position are written separately, in the same local units, so both
 * must be moved together. Unlit variants are entries of their own and have no lamps, since the
 * drawing itself does not decide where light falls.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>借光寺: a temple where mirrors hand one sunbeam on from roof to roof.</summary>
static class JieGuangSi
{
    static readonly Buildings.Style Temple = new(Ink.Hex("#C4923A"), Ink.Hex("#A8482F"), Ink.Hex("#F4DCA8"));
    static readonly SKColor Bronze = Ink.Hex("#C9903F");

    public static readonly Region Region = new(111034, "JieGuangSi", "借光寺",
        new("#A88E48", "#C9AE5C", "#E6CE80", "#F2DCA8", "#4E8A90", "#A8D0BC") { Slab = Ink.Hex("#E4C694") })
    {
        Wild = [(g, n) => Plants.Broadleaf(g, n, Ink.Hex("#F0B92E")), (g, n) => Plants.Broadleaf(g, n, Ink.Hex("#E0A028")),
            (g, n) => Plants.Pine(g, n, Ink.Hex("#7A8A50"))],
        Density = .3f,
        Tufts = Ink.Hex("#CFA840"),
        Cliff = Ink.Hex("#D9B47E"),
        Light = Ink.Hex("#FFE48A"),
        Shade = Ink.Hex("#7A4A3A"),
        Air = (12, (g, n) => g.At(0, 0, () => g.Shape("M0 4Q-12 -4 -9 -11Q0 -15 9 -11Q12 -4 0 4Z", Ink.Hex("#FFD34A"), 1.8f, 0),
            turn: n * 47)),
        Sky = new("#F0C878", "#FFF4D0", "#C9A05E"),
        Horizon = ["ginkgo", "mirror", "temple", "mirror", "ginkgo"],
        Things = new()
        {
            ["temple"] = new((g, _) =>
            {
                Buildings.House(g, 5, Temple, true);
                // Painted over the finished house, at the very point that Lamps names below; the
                // plain cells use the same Temple style without this mirror.
                g.Oval(0, -186, 26, 26, Bronze, 4, 3);
                g.Oval(0, -186, 18, 18, Ink.Hex("#FFF4C0"), 2, 0);
            })
            { Lamps = [(0, -186, 120)] },
            ["unlit-temple"] = new((g, _) => Unlit(g)),
            ["gate"] = new((g, _) => Buildings.Gate(g, Temple)) { Solid = false },
            ["cell"] = new((g, _) => Buildings.House(g, 2, Temple)) { Lamps = Buildings.Lights(2) },
            ["mirror"] = new((g, _) => Mirror(g)) { Lamps = [(0, -112, 90)] },
            ["great-mirror"] = new((g, _) => GreatMirror(g)) { Lamps = [(0, -214, 260)] },
            ["still-mirror"] = new(StillMirror),
            ["vegetable-pot"] = new((g, _) =>
            {
                Props.Shadow(g, 84, 13);
                ZhouPengDu.Stove(g, 0, 0, 1);
                g.Text("素", 0, -52, 26, Ink.Hex("#F0DCA4"), Align.Centre, Fonts.Brush);
                Props.Steam(g, 0, -88, 90, .7f);
            }),
            ["sock-line"] = new((g, _) => SockLine(g)),
            ["coats"] = new((g, _) => Coats(g)),
            ["left-shadow"] = new((g, _) => LeftShadow(g)) { Flat = true },
            ["stone-lamp"] = new((g, _) => StoneLamp(g, true)) { Lamps = [(0, -62, 80)] },
            ["cold-lamp"] = new((g, _) => StoneLamp(g, false)),
            ["leaves"] = new(Leaves) { Flat = true, Common = true },
            ["ginkgo"] = new((g, n) => Plants.Broadleaf(g, n, Ink.Hex("#F0B92E"))) { Common = true },
            ["steps"] = new((g, _) => ShaiShuPo.Steps(g, Ink.Hex("#F0D4A4"))) { Flat = true, Opens = true, Floor = Footing.Stone },
            ["bell"] = new((g, _) => Bell(g)),
        },
    };

    /// <summary>A mirror with its beam, which leaves to the upper right, where the next mirror should stand.</summary>
    static void Mirror(SKCanvas g)
    {
        // The beam goes first, so the stand and the disc cover its root. Screen can lighten what
        // is behind but not darken it. The light fades from .85 at the mirror's centre to .25 at
        // (400, -292), and Clamp holds .25 for the short rest of the path, which reaches x 420.
        using (var beam = new SKPaint
        {
            BlendMode = SKBlendMode.Screen,
            Shader = SKShader.CreateLinearGradient(new(0, -112), new(400, -292),
                [Ink.Hex("#FFE88A").Alpha(.85f), Ink.Hex("#FFE88A").Alpha(.25f)], SKShaderTileMode.Clamp)
        })
        using (var path = ((PathData)"M-12 -134L404 -318L420 -276L12 -90Z").ToPath()) g.DrawPath(path, beam);
        Props.Shadow(g, 52, 12);
        g.Shape("M-36 4L-22 -26H22L36 4Z", Ink.Hex("#B9AA8E"), 3.2f, 4);
        g.Band("M-30 -20Q-72 -80 -44 -134M30 -20Q72 -80 44 -134", Ink.Hex("#A8482F"), 8);
        g.Oval(0, -112, 47, 47, Bronze, 4, 5);
        g.Oval(0, -112, 36, 36, Ink.Hex("#FFE9A0"), 3, 0);
        g.Fill("M-26 -122L8 -142L20 -134L-26 -104Z", SKColors.White.Alpha(.9f));
    }

    static void Bell(SKCanvas g)
    {
        Props.Shadow(g, 66, 13);
        foreach (float x in (float[])[-52, 52]) Buildings.Post(g, x, 4, -120, Ink.Hex("#A8482F"), 10);
        g.Shape("M-36 -20Q-32 -50 -28 -76Q0 -108 28 -76Q32 -50 36 -20Q0 -8 -36 -20Z", Bronze, 3.6f, 6);
        g.Line("M-30 -52Q0 -44 30 -52M-33 -32Q0 -22 33 -32", Bronze.Dark(.5f), 2.6f);
        Buildings.Roof(g, 0, -116, 82, 36, Temple);
    }

    /// <summary>The largest mirror, which catches the sun first.</summary>
    static void GreatMirror(SKCanvas g)
    {
        Props.Shadow(g, 176, 30, 6, 0, .42f);
        g.Shape("M-150 12L-132 -22H132L150 12Z", Ink.Hex("#D8C6A2"), 3.8f, 6);
        g.Shape("M-112 -20L-98 -50H98L112 -20Z", Ink.Hex("#E6D6B2"), 3.6f, 5);
        g.Band("M-84 -46Q-176 -150 -132 -262M84 -46Q176 -150 132 -262", Ink.Hex("#A8482F"), 15);
        g.Oval(0, -214, 138, 138, Bronze, 5, 12);
        g.Oval(0, -214, 112, 112, Ink.Hex("#FFE9A0"), 4, 0);
        // .2618 is about 6.283 / 24, so 24 studs close the ring. Radius 125 is midway between the
        // rim at 138 and the glass at 112; i = 6 is a quarter turn and gives the lowest stud, near
        // (0, -89).
        for (int i = 0; i < 24; i++) g.Oval(125 * MathF.Cos(i * .2618f), -214 + 125 * MathF.Sin(i * .2618f), 5, 5, Ink.GoldHigh, 2, 1);
        g.Fill("M-92 -250L40 -316L76 -296L-100 -206ZM-78 -176L92 -262L98 -242L-64 -160Z", SKColors.White.Alpha(.85f));
    }

    /// <summary>A mirror without a beam. A figure in it turns away.</summary>
    static void StillMirror(SKCanvas g, int seed)
    {
        Props.Shadow(g, 62, 12);
        g.Shape("M-58 6V-8H58V6Z", Ink.Hex("#B9AA8E"), 3, 3);
        g.Shape("M-50 -6V-150Q0 -184 50 -150V-6Z", Ink.Hex("#A8482F"), 3.6f, 5);
        using var glass = ((PathData)"M-38 -12V-142Q0 -166 38 -142V-12Z").ToPath();
        g.Shape(glass, Ink.Hex("#E9D9A0"), 3, 0);
        g.Inside(glass, () =>
        {
            // Seeds 0, 1 and 2 put the figure at x -12, 0 and 12. Its feet at -8 lie below the
            // glass, which ends at -12, so Inside crops them. The white glare follows the figure
            // and lies over it.
            float x = seed % 3 * 12 - 12;
            g.Fill($"M{x - 19} -8Q{x - 22} -54 {x - 9} -64Q{x - 16} -92 {x} -94Q{x + 16} -92 {x + 9} -64Q{x + 22} -54 {x + 19} -8Z",
                Ink.Hex("#A88A4E").Alpha(.75f), 2);
            g.Fill("M-40 -96L22 -170H46L-40 -66Z", SKColors.White.Alpha(.6f));
        });
    }

    static void Unlit(SKCanvas g)
    {
        // The filter works on the layer as a whole when Restore merges it, so the paint must live
        // until then and SaveLayer needs its Restore. Modulate multiplies each channel: the roof's
        // red of 142 becomes 142 * 90 / 255, about 50. Drawing the house straight to the canvas
        // would leave it at daylight strength.
        using var night = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Ink.Hex("#5A4A62"), SKBlendMode.Modulate) };
        g.SaveLayer(night);
        Buildings.House(g, 5, new(Ink.Hex("#8E8488"), Ink.Hex("#7A5A52"), Ink.Hex("#C9BCA8")), true);
        g.Restore();
    }

    static void SockLine(SKCanvas g)
    {
        Props.Shadow(g, 96, 7);
        foreach (float x in (float[])[-96, 96]) g.Shape($"M{x - 4} 4V-92h8V4Z", Ink.Hex("#A8482F"), 2.8f, 1.5f);
        g.Line("M-96 -86Q0 -74 96 -86", Ink.Paper, 2.4f);
        for (int i = 0; i < 11; i++)
        {
            float x = -84 + i * 16;
            string colour = i % 3 == 0 ? "#F5EFDE" : "#B9B4A6";
            // This test comes second and wins: sock 6 passes both and ends up in this colour, not
            // the pale one. It applies to socks 2, 6 and 10.
            if (i % 4 == 2) colour = "#C9A05E";
            g.Shape($"M{x} -84h11v24q12 4 11 12h-16q-7 -2 -6 -12Z", Ink.Hex(colour), 2.4f, 2);
        }
    }

    static void Coats(SKCanvas g)
    {
        Props.Shadow(g, 70, 12);
        string[] cloth = ["#6E8078", "#B4664A", "#4F6F86", "#C9A86A", "#8A5E6E"];
        // The pile grows upward: each coat is about 20 high but starts 13 above the one before, so
        // it overlaps that one by 7. Coats also get narrower, from 100 at the bottom to 72 at the
        // top. The loop count must match the length of cloth.
        for (int i = 0; i < 5; i++)
            g.Shape($"M{-58 + i * 6} {6 - i * 13}q-8 -18 14 -20h{74 - i * 7}q20 4 12 20q-30 8 -{100 - i * 10} 0Z", Ink.Hex(cloth[i]), 3, 4);
    }

    /// <summary>A shadow without a person.</summary>
    static void LeftShadow(SKCanvas g) =>
        g.Fill("M-26 6Q-40 -40 -14 -58L-20 -66Q-24 -92 0 -94Q24 -92 18 -66L14 -60Q44 -50 34 6Z", Ink.Hex("#2A1A20").Alpha(.72f), 3);

    /// <summary>
    /// lit changes the colours of stone and window, no more; the glow belongs to the "stone-lamp"
    /// entry's Lamps, which "cold-lamp" lacks.
    /// </summary>
    static void StoneLamp(SKCanvas g, bool lit)
    {
        var stone = Ink.Hex(lit ? "#D2C2A0" : "#8E8880");
        Props.Shadow(g, 24, 7);
        g.Shape("M-20 6L-15 -6H15L20 6ZM-7 -6V-40H7V-6Z", stone, 3, 3);
        g.Shape("M-19 -40V-76H19V-40Z", stone, 3, 3);
        g.Shape("M-11 -46V-70H11V-46Z", Ink.Hex(lit ? "#FFE08A" : "#2A2228"), 2.4f, 0);
        g.Shape("M-28 -74Q0 -104 28 -74Z", stone.Dark(.12f), 3, 3);
    }

    static void Leaves(SKCanvas g, int seed)
    {
        var r = new Random(seed);
        for (int i = 0; i < 26; i++)
        {
            // The square root spreads the leaves evenly over the ellipse: a draw of .25 gives k =
            // .5, and half the radius holds a quarter of the area. Without it they would crowd the
            // middle. Each leaf takes its place, size and turn from r in a fixed order, so an
            // added draw changes the later leaves.
            float a = r.Between(0, MathF.Tau), k = MathF.Sqrt(r.Between(0, 1));
            g.At(66 * k * MathF.Cos(a), 24 * k * MathF.Sin(a),
                () => g.Shape("M0 4Q-12 -4 -9 -11Q0 -15 9 -11Q12 -4 0 4Z",
                Ink.Hex((i % 3) switch { 0 => "#E0A028", 1 => "#FFD34A", _ => "#F0B92E" }), 1.6f, 0), r.Between(.6f, .95f), r.Between(0, 360));
        }
    }
}
