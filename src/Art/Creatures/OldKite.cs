/*
 * Draws a ragged kite that looks like a bird, facing positive x, with negative y upwards. Draw
 * turns the Stance into a gust and a flap and hands them to the parts, which it paints from back
 * to front: streamers, far wing, cottage, body, garden, near wing and head. Each wing adds a share
 * of the flap to its points, large at the tip and nothing at the root, so the cloth bends instead
 * of turning stiffly. Points that belong together, such as a rib and the edge it meets, must keep
 * the same share.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// A kite sewn from rags, so old that grass and birds live on its back. One wing reaches towards the viewer, and a cottage hangs on
/// its string.
/// </summary>
static class OldKite
{
    const float Size = 1.65f;
    static readonly SKColor Rust = Ink.Hex("#A8503F"), Slate = Ink.Hex("#4F7288"), Sail = Ink.Hex("#D9C8A2"), Ochre = Ink.Hex("#C99A45"),
        Cane = Ink.Hex("#C4975A"), Grass = Ink.Hex("#7FA24E");

    public static void Draw(SKCanvas g, Stance s)
    {
        // The shift is made on the canvas itself, so it is multiplied by Size here: 24 becomes
        // 39.6. It is still in force when Draw returns.
        g.Translate(24 * Size, 0);
        var p = new Sketch(g, Size);
        // Spread lifts the wings by up to 16 at a Spread of 1, and a flutter is added that is
        // twice as strong at Stride 1 as at rest.
        float gust = s.Wave() * 4, flap = s.Spread * 16 + s.Wave(2) * 3 * (1 + s.Stride);
        Streamers(p, gust);
        FarWing(p, flap);
        Cottage(p, s, gust);
        // The body comes after the cottage, so that it hides the upper end of the string.
        p.Shape("M24 -100C0 -98 -30 -66 -52 -28C-30 -28 2 -34 20 -54C34 -70 36 -90 24 -100Z", Sail, 6);
        p.Line("M14 -92Q-8 -62 -44 -32M-4 -78Q10 -68 26 -66M-18 -62Q-2 -52 14 -50M-32 -46Q-22 -40 -10 -36", Cane.Dark(.2f), 2);
        Garden(p, gust, flap);
        NearWing(p, flap);
        Head(p, s, gust);
    }

    static void Streamers(Sketch p, float gust)
    {
        // The ends of the streamers move twice as far as their middles, and their roots do not
        // move: a gust of 4 shifts them by 8, 4 and 0.
        float far = gust * 2;
        p.Shape($"M-38 -44C-66 -34 {-88 + gust} -12 {-134 + far} -18L{-122 + far} -8L{-136 + far} 4C{-88 + gust} 8 -60 -14 -32 -30Z", Slate);
        p.Shape($"M-40 -36C-58 -14 {-70 + gust} 10 {-108 + far} 26L{-94 + far} 30L{-100 + far} 44C{-60 + gust} 36 -44 6 -26 -28Z", Rust);
        p.Line($"M-46 -34Q{-88 + gust} -6 {-124 + far} -7M-40 -24Q{-62 + gust} 22 {-96 + far} 32", Ochre, 2);
    }

    static void FarWing(Sketch p, float flap)
    {
        // At a flap of 10 this is 12: the tip rises by 12, the corner at 62, -88 by 3.6, and the
        // root stays in place.
        float up = flap * 1.2f;
        using SKPath wing = p.Path($"M6 -92C12 {-128 - up} 44 {-162 - up} 96 {-166 - up}L86 {-150 - up}L98 {-136 - up}L80 {-132 - up * .8f}"
            + $"L84 {-110 - up * .6f}L64 {-110 - up * .5f}L62 {-88 - up * .3f}L40 -88L18 -70Z");
        p.Shape(wing, Rust.Dark(.3f), 6);
        p.Inside(wing, () =>
        {
            // The patches rise with the share of the cloth around them; with another share they
            // would slide over the wing as it beats.
            Patch(p, 62, -136 - up, Slate.Dark(.3f), 1.2f);
            Patch(p, 34, -118 - up * .5f, Ochre.Dark(.3f));
            p.Line($"M10 -86L96 {-136 - up}M12 -84L82 {-110 - up * .6f}M16 -78L62 -88", Cane.Dark(.3f), 2.2f);
        });
        p.Brush($"M8 -90C14 {-126 - up} 46 {-160 - up} 96 {-166 - up}", 4.4f, Cane.Dark(.15f), .9f, .3f);
    }

    static void NearWing(Sketch p, float flap)
    {
        // The near wing moves more than the far one, 1.3 against 1.2 times the flap, which adds
        // depth.
        float up = flap * 1.3f;
        using SKPath wing = p.Path($"M12 -92C-20 {-118 - up * .5f} -84 {-112 - up} -136 {-62 - up}L-118 {-60 - up}L-126 {-38 - up}L-102 {-46 - up * .8f}"
            + $"L-102 {-18 - up * .6f}L-78 {-32 - up * .5f}L-70 {-2 - up * .3f}L-50 -22L-34 2L-20 -24L-2 -10L8 -44Z");
        p.Shape(wing, Rust, 9);
        p.Inside(wing, () =>
        {
            // Shades the lower part of the wing. The fill runs far past the cloth, and Inside cuts
            // it to shape.
            p.Fill($"M-10 -60L-150 {-50 - up}L-120 20H0Z", Rust.Dark(.16f));
            Patch(p, -46, -78 - up * .4f, Slate, 1.5f);
            Patch(p, -88, -66 - up * .8f, Sail, 1.25f);
            Patch(p, -66, -38 - up * .4f, Ochre, 1.3f);
            Patch(p, -22, -44, Sail, 1.2f);
            Patch(p, -12, -78, Ochre, .9f);
            // a torn place, through which the frame is seen
            p.Fill($"M-104 {-62 - up * .8f}L-96 {-48 - up * .7f}L-112 {-48 - up * .8f}ZM-40 -14L-34 -34L-30 -12Z", Ink.Hex("#3A2624").Alpha(.8f));
        });
        // The ribs end at the points of the ragged edge and repeat their shares of the flap: 1,
        // .6, .3 and none for the last two. A changed point of the wing needs the same change
        // here.
        p.Line($"M6 -84L-126 {-38 - up}M6 -80L-102 {-18 - up * .6f}M6 -74L-70 {-2 - up * .3f}M6 -68L-34 2M8 -60L-2 -10", Cane, 3);
        // The cane along the front edge is painted twice on one path: 8 wide and dark, then 5 wide
        // and light, which leaves a dark border of about 1.5 on both sides.
        p.Brush($"M12 -92C-20 {-118 - up * .5f} -84 {-112 - up} -136 {-62 - up}", 8, Cane.Dark(.45f), .9f, .35f);
        p.Brush($"M12 -92C-20 {-118 - up * .5f} -84 {-112 - up} -136 {-62 - up}", 5, Cane, .9f, .3f);
    }

    /// <summary>Grass behind the edge of the near wing.</summary>
    static void Garden(Sketch p, float gust, float flap)
    {
        // The garden rises by half the flap. It is painted before the near wing, which covers the
        // roots of the grass.
        float up = flap * .5f;
        for (int i = 0; i < 13; i++)
        {
            // The product is taken before the remainder, so even blades are 22 high and odd ones
            // 29; the odd ones are also darker. The lift shrinks from the full amount at the first
            // blade to a thirteenth at the last, because the wing hardly moves near the body.
            float x = -74 + i * 7.4f, high = 22 + i * 7 % 14, y = -98 - up * (1 - i / 13f) + MathF.Abs(i - 7) * .9f;
            p.Brush($"M{x} {y + 10}Q{x} {y - high * .5f} {x + gust * 1.2f - 5 + i % 3 * 5} {y - high}", 6, i % 2 == 0 ? Grass : Grass.Dark(.2f), 1, .1f);
        }
        foreach (var (x, y, c) in ((float, float, string)[])[(-58, -122, "#F0C04A"), (-44, -134, "#F5F0E4"), (0, -130, "#E88A7A")])
            p.Oval(x + gust, y - up, 4, 4, Ink.Hex(c), 1, 2.2f);
        p.Shape($"M-36 {-118 - up}Q-20 {-104 - up} -2 {-118 - up}L-7 {-102 - up}H-31Z", Ink.Hex("#8A6238"), 3, 2.6f);
        foreach (int e in (int[])[0, 1])
        {
            // The second bird sits 13 to the right of the first and 2 higher. Both use the full
            // lift, as the nest does, so they stay in it.
            float x = -26 + e * 13, y = -123 - up - e * 2;
            p.Oval(x, y, 6.4f, 6, Ink.Hex(e == 0 ? "#E8B44A" : "#7FB0C8"), 1.5f, 2.4f);
            p.Shape($"M{x + 5} {y - 2}l7 2l-7 2.4Z", Ink.Hex("#D8703A"), 0, 1.6f);
            p.Dot(x + 2, y - 1.4f, 1.2f, 1.5f, Ink.Black);
        }
    }

    /// <summary>The cottage on the string, with a lit window.</summary>
    static void Cottage(Sketch p, Stance s, float gust) => p.At(8, -50, () =>
    {
        // Each height below is multiplied by this, while the widths stay. At Fall .5 the string
        // drops 21 instead of 42, and at Fall 1 string and cottage are flat.
        float calm = 1 - s.Fall;
        p.Line($"M0 0Q14 {22 * calm} 22 {42 * calm}", Ink.White, 2.4f);
        p.Shape($"M6 {56 * calm}H40V{78 * calm}H6Z", Ink.Hex("#E6D3AE"), 3, 3);
        p.Shape($"M17 {62 * calm}h11v{9 * calm}h-11Z", Ink.Hex("#FFC85A"), 0, 2.4f);
        p.Shape($"M-4 {59 * calm}L22 {38 * calm}L50 {59 * calm}Q22 {52 * calm} -4 {59 * calm}Z", Ink.Hex("#C9A04E"), 4, 3);
        p.Line($"M22 {40 * calm}L10 {78 * calm}M22 {40 * calm}L36 {78 * calm}", Ink.White, 2);
    }, gust * 2 - s.Lean);

    static void Head(Sketch p, Stance s, float gust) => p.At(34 + s.Reach * 8, -98 + s.Reach * 6, () =>
    {
        // The rags of the crest are painted first, so the head covers their roots. The gust moves
        // their ends but not the roots.
        foreach (var (x, y, c) in ((float, float, SKColor)[])[(-34, -20, Slate), (-30, -32, Rust), (-18, -38, Ochre)])
            p.Shape($"M-12 -8Q{x * .6f + gust} {y - 4} {x + gust} {y}Q{x * .5f + gust} {y + 12} -6 4Z", c, 2, 2.8f);
        p.Shape("M-20 2C-20 -24 12 -28 24 -10C28 -2 24 14 10 20C-6 24 -20 16 -20 2Z", Sail, 5);
        Patch(p, -10, 8, Rust, .7f);
        p.Shape($"M18 -8C34 -12 46 -2 {42 + s.Open * 2} {14 + s.Open * 2}Q36 6 20 8Z", Ochre, 3);
        // The lower half of the beak appears only above an Open of .1, and its tip then drops much
        // faster than that of the upper half: by 10 against 2 at full opening.
        if (s.Open > .1f) p.Shape($"M20 9Q32 {10 + s.Open * 6} 34 {14 + s.Open * 10}Q24 {18 + s.Open * 8} 16 14Z", Ochre.Dark(.25f), 2);
        // Only a calm kite has half-closed eyes; in other moods no lid is passed.
        SKColor? lid = s.Mood == Mood.Calm ? Sail.Dark(.5f) : null;
        p.Eye(2, -2, 5.4f, s, lid: lid);
        p.Eye(16, -4, 4.4f, s, -1, lid: lid);
        // a brow of cloth above the eyes
        p.Shape("M-22 0C-22 -28 14 -32 28 -10L20 -7Q8 -15 -6 -8L-12 2Z", Slate);
        // The shadow of the brow: its upper edge repeats the lower edge of the cloth above. It
        // must come after the eyes to darken their upper part.
        p.Fill("M-12 -2L-6 -8Q8 -15 20 -7L20 -3Q8 -9 -4 -2Z", Ink.Black.Alpha(.4f));
        p.Line("M-12 -16l4 5M-3 -21l3 6M8 -22l1 6M17 -18l-1 6", Ink.White, 1.6f);
    });

    /// <summary>
    /// Sews a patch of cloth around x, y. The factor k scales the cloth and moves the stitches out
    /// to its edges, but their length stays at 4 or 5, so that large and small patches seem sewn
    /// with the same thread.
    /// </summary>
    static void Patch(Sketch p, float x, float y, SKColor c, float k = 1)
    {
        p.Shape($"M{x - 9 * k} {y - 7 * k}L{x + 8 * k} {y - 9 * k}L{x + 10 * k} {y + 6 * k}L{x - 7 * k} {y + 9 * k}Z", c, 0, 2.2f);
        p.Line($"M{x - 9 * k - 2} {y - 3}h4M{x - 8 * k - 2} {y + 4}h4M{x + 8 * k - 1} {y - 4}h5M{x + 9 * k - 1} {y + 2}h5M{x - 2} {y - 8 * k - 3}v5"
            + $"M{x} {y + 7 * k - 2}v5", Ink.White, 1.6f);
    }
}
