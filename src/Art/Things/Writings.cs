/*
 * Holds pictures of paper things as drawing functions by name, which Things merges with other
 * sets, measures and scales to icon size. Signed has those that carry a character, All the rest.
 * Shared pieces are helpers: Book for stitched books, Leafs for remains of pages, Columns for
 * lines of writing, Land for the map's drawing and Brush for the writing brush. A change to a
 * helper shows in each picture that calls it. Later calls paint over earlier ones, so paper comes
 * first, then writing and seals.
 */
using SkiaSharp;
using static Qelmarch.Art.Materials;

namespace Qelmarch.Art;

/// <summary>Things made of paper: books, notes, maps, letters.</summary>
static class Writings
{
    /// <summary>
    /// Ink of the writing that only hints at text; characters meant to be read mostly get black or
    /// red.
    /// </summary>
    static readonly SKColor Ruled = Ink.Hex("#8A7458");

    /// <summary>
    /// The character arrives as a char and is turned into a string for Word. A key here may equal
    /// one in All, because Things keeps the two kinds in separate tables.
    /// </summary>
    public static readonly Dictionary<string, Action<Pencil, SKColor, char>> Signed = new()
    {
        ["book"] = (p, c, title) => Book(p, c, $"{title}"),
        ["debt"] = (p, c, name) => p.Turned(0, 0, -8, () =>
        {
            // Each T mirrors the control point before it, which gives the lower edge its wave.
            p.Part("M-36 -48H36V38Q24 48 12 42T-12 44T-36 42Z", c, 5);
            p.Word("欠", -22, -26, 20, Ruled.Dark(.2f));
            p.Mark("M-26 -16V30M-17 -16V22", Ruled.Alpha(.7f), 3);
            p.Word($"{name}", 10, 11, 52, Ink.Black);
            p.Disc(22, 28, 9, 10, Red, 0);
            p.Mark("M17 26q5 -5 10 0M18 31q4 -4 8 0", c.Light(.2f), 1.8f);
        }),
        ["page-corner"] = (p, c, title) => Leafs(p, c, title, "M-40 -46H30L22 -28L28 -18L8 -6L2 8L-12 10L-18 26L-32 24L-40 36Z", 16),
        ["half-page"] = (p, c, title) => Leafs(p, c, title, "M-36 -46H36V-4L24 6L12 -4L0 8L-14 0L-24 12L-36 4Z", 36),
        ["page"] = (p, c, title) => Leafs(p, c, title, "M-34 -46H34V46H-34Z", 70),
        ["three-pages"] = (p, c, title) =>
        {
            // The two sheets beneath come first, shifted and turned to the right, so that their
            // edges show behind the top sheet, which leans left.
            foreach (var (x, turn) in ((float, float)[])[(10, 14), (2, 4)]) p.Turned(x, 0, turn, () => p.Part("M-32 -44H32V44H-32Z", c.Dark(.14f), 4));
            p.Turned(-6, 0, -6, () => Leafs(p, c, title, "M-32 -44H32V44H-32Z", 66));
        },
        ["half-book"] = (p, c, title) => p.Turned(0, 0, -8, () =>
        {
            p.Part("M-30 -40H40V46H-30Z", c.Dark(.35f), 3);
            p.Part("M-34 -44H36V42H-34Z", Ink.Paper, 3);
            p.Word($"{title}", 9, -4, 36, Ink.Black);
            Columns(p, -2, 10, 24, 3, 11);
            p.Mark("M28 -44V42M28 -34h8M28 -12h8M28 10h8M28 32h8", c.Dark(.45f), 3);
            // What remains of the front cover is painted last, over the paper. Its torn edge runs
            // between x = -20 and 2 and leaves the character and most of the writing in view.
            p.Part("M-34 -44L-4 -44L-12 -30L2 -16L-14 0L-4 16L-20 24L-14 42H-34Z", c, 4);
        }),
    };

    public static readonly Dictionary<string, Action<Pencil, SKColor>> All = new()
    {
        ["notebook"] = (p, c) => Book(p, c, ""),
        ["worn-page"] = (p, c) => p.Turned(0, 0, 7, () =>
        {
            p.Part("M-34 -46L-8 -48L-2 -42L10 -49L36 -44L33 -18L38 -8L32 6L36 40L20 46L12 38L-4 47L-18 42L-37 45L-32 18L-39 8L-33 -12Z", c, 5);
            // The writing ends above the crease that starts at y = 14: with a length of 32, the
            // last strokes begin at -12.
            Columns(p, -22, -34, 32, 5, 11);
            p.Part("M36 -44L20 -48L24 -32Z", c.Dark(.25f), 2);
            p.Mark("M-32 14L-12 10L0 16L14 8L32 12", c.Dark(.35f), 2.4f);
        }),
        ["red-envelope"] = (p, c) => p.Turned(0, 0, -8, () =>
        {
            p.Part("M-32 -48H32V48H-32Z", c, 6);
            p.Part("M-32 -48H32V-24Q0 -4 -32 -24Z", c.Dark(.14f), 3);
            p.Disc(0, 2, 21, 21, Ink.Hex("#EBC052"), 3);
            p.Word("福", 0, 12, 28, Red.Dark(.2f));
        }),
        ["envelope"] = (p, c) => p.Turned(0, 0, 10, () =>
        {
            p.Part("M-30 -50H30V50H-30Z", c, 6);
            p.Part("M-30 -50H30L22 -38H-22Z", c.Dark(.16f), 2);
            p.Part("M-12 -30H12V40H-12Z", Ink.White, 0);
            // The frame follows the edge of the white field, so both paths must keep the same
            // corners.
            p.Mark("M-12 -30H12V40H-12Z", Red, 3.4f);
            p.Mark("M0 -20V-6M0 2V12M0 20V30", Ink.Black, 6);
        }),
        ["misty-letter"] = (p, c) =>
        {
            p.Turned(0, -4, 8, () =>
            {
                p.Part("M-30 -46H30V46H-30Z", Ink.Hex("#5F86A8"), 5);
                p.Part("M-13 -34H13V14H-13Z", Ink.White, 1);
                p.Word("请", 0, -2, 24, Ink.Black);
            });
            // The cloud is painted after the letter and hides its lower end.
            p.Part("M-52 40Q-60 26 -46 22Q-44 8 -28 12Q-16 0 -4 12Q12 6 18 18Q32 8 40 20Q56 20 52 34Q52 42 42 42H-44Z", c, 6);
            p.Mark("M-34 28q8 -8 16 0M4 30q9 -9 18 0", c.Dark(.25f), 3);
        },
        ["ticket"] = (p, c) => p.Turned(0, 0, -14, () =>
        {
            // The arcs bite into the ticket at both ends. Their sweep flag is 0 while the outline
            // runs clockwise; with 1 they would bulge outwards.
            p.Part("M-52 -28H52V-8A8 8 0 0 0 52 8V28H-52V8A8 8 0 0 0 -52 -8Z", c, 5);
            // Sets off the stub on the right, where the word stands.
            p.Mark("M22 -22V22", Ruled, 3);
            p.Pagoda(-16, 20, .86f, Red);
            p.Word("塔", 37, 9, 25, Ink.Black);
        }),
        ["deed"] = Written,
        ["quill-ink"] = (p, c) =>
        {
            p.Part("M-46 12Q-44 -6 -22 -6H24Q46 -6 48 12V26Q46 42 24 42H-24Q-46 42 -46 26Z", Ink.Hex("#5A5560"), 6);
            p.Disc(0, 13, 34, 13, Ink.Black, 0);
            p.Spot(-12, 9, 9, 2.6f, SKColors.White.Alpha(.5f));
            // Shift and angle put the brush's tip, (0, 46) in its own measures, at about (-10,
            // 19), inside the pool of ink.
            p.Turned(14, -20, 32, () => Brush(p, c));
        },
        ["jade-contract"] = (p, c) => p.Turned(0, 0, 6, () =>
        {
            p.Part("M-40 -46H40V46H-40Z", c, 5);
            p.Mark("M-32 -38H32V38H-32Z", Blue, 2.6f);
            p.Word("契", -11, 0, 38, Ink.Black);
            p.Mark("M-28 12H8M-28 20H8M-28 28H8", Ruled, 3.4f);
            p.Disc(22, 20, 16, 16, Ink.Hex("#6FB59A"), 4);
            // A spot in the paper's colour looks like a hole and turns the disc into a ring. The
            // cord below starts at y = 4, the ring's upper edge.
            p.Spot(22, 20, 5, 5, c);
            p.Cord("M22 4V-12", Red, 2.6f);
        }),
        ["crumpled-map"] = (p, c) => p.Turned(0, 0, 8, () =>
        {
            p.Part("M-40 -30L-26 -42L-8 -36L8 -44L24 -34L42 -38L38 -14L46 4L36 20L40 38L20 34L4 44L-14 36L-32 42L-36 20L-46 6L-36 -10Z", c, 6);
            // Creases end exactly on corners of the outline above, such as (-26, -42) and (4, 44).
            // If a corner moves, its crease must follow.
            p.Mark("M-26 -42L-18 -14L-36 -10M-18 -14L4 -6L8 -44M4 -6L38 -14M4 -6L-6 20L-36 20M-6 20L4 44M-6 20L36 20", c.Dark(.3f), 2.4f);
            p.Mark("M16 0l14 14M30 0l-14 14", Red, 6);
        }),
        ["treasure-map"] = (p, c) => p.Turned(0, 0, -5, () =>
        {
            p.Part("M-46 -38L-16 -32L16 -38L46 -32V38L16 32L-16 38L-46 32Z", c, 5);
            // Darkens the first and third panels, whose edges repeat the sheet's outline, so that
            // the map looks folded.
            p.Part("M-46 -38L-16 -32V38L-46 32ZM16 -38L46 -32V38L16 32Z", c.Dark(.1f), 0);
            Land(p);
        }),
        ["mounted-map"] = (p, c) =>
        {
            p.Part("M-34 -40H34V40H-34Z", Ink.Hex("#5F86A8"), 4);
            p.Part("M-26 -34H26V34H-26Z", c, 0);
            // Scaled to .62 so that the drawing fits the smaller sheet: its left end at x = -40
            // comes to -24.8, just inside the edge at -26.
            p.Turned(0, 0, 0, () => Land(p), .62f);
            // The rods lie at y = -42 and 42 and cover the upper and lower edges of the cloth,
            // which are at -40 and 40.
            foreach (int e in (int[])[-1, 1])
            {
                p.Part($"M-46 {e * 42 - 6}H46V{e * 42 + 6}H-46Z", Wood.Dark(.2f), 3);
                p.Part($"M-52 {e * 42 - 7}H-43V{e * 42 + 7}H-52ZM43 {e * 42 - 7}H52V{e * 42 + 7}H43Z", Ink.Gold, 2);
            }
            p.Cord("M-18 -48L0 -60L18 -48", Red, 3);
        },
        ["tied-scroll"] = (p, c) => p.Turned(0, 0, -38, () =>
        {
            p.Part("M-56 -6H56V6H-56Z", Wood.Dark(.25f), 3);
            p.Part("M-44 -17H44V17H-44Z", c, 7);
            // The borders reuse the height and ends of the roll, so they need changing with it.
            p.Part("M-44 -17H-34V17H-44ZM34 -17H44V17H34Z", Blue, 0);
            p.Part("M-7 -18H7V18H-7Z", Red, 2);
            p.Part("M-4 4Q-22 20 -16 34L-9 28L-4 36Q-2 18 2 6Q12 20 20 30L22 20L30 20Q18 6 4 2Z", Red.Light(.1f), 2);
        }),
        ["hanging-sign"] = (p, c) =>
        {
            p.Part("M-40 -50H-32V52H-40ZM32 -50H40V52H32Z", c.Dark(.25f), 3);
            p.Part("M-52 -44L0 -60L52 -44V-34H-52Z", c.Dark(.1f), 4);
            p.Part("M-44 -28H44V30H-44Z", c, 5);
            p.Turned(0, 0, -3, () => { p.Part("M-30 -24H30V26H-30Z", Ink.Paper, 2); Columns(p, -20, -14, 30, 3, 12); p.Word("看", 14, 12, 24, Red); });
        },
    };

    /// <summary>
    /// The brush is drawn after the sheet and outside its turn, so it lies on top at an angle of
    /// its own.
    /// </summary>
    static void Written(Pencil p, SKColor c)
    {
        p.Turned(-4, 0, -6, () =>
        {
            p.Part("M-38 -46H38V46H-38Z", c, 5);
            Columns(p, -28, -34, 66, 4, 11);
            p.Part("M8 8H32V32H8Z", Red, 0);
            p.Mark("M14 14h12v12h-12ZM20 14v12", c, 2.6f);
        });
        p.Turned(30, -8, 24, () => Brush(p, Wood));
    }

    /// <summary>
    /// Drawn upright around x = 0 with the tip at (0, 46); callers place and tilt it with Turned.
    /// The gold band comes last because it hides the joint between handle and hair.
    /// </summary>
    static void Brush(Pencil p, SKColor c)
    {
        p.Part("M-4 -50H4V20H-4Z", c, 2.5f);
        p.Part("M-6 18H6Q8 34 0 46Q-8 34 -6 18Z", Ink.Black, 2);
        p.Part("M-5 12H5V20H-5Z", Ink.Gold, 0);
    }

    /// <summary>A book stitched along its right edge, with its title on a slip.</summary>
    public static void Book(Pencil p, SKColor c, string title) => p.Turned(0, 0, -9, () =>
    {
        // From back to front: back cover, pages, front cover. Each layer ends further left and
        // higher than the one beneath, so the pages show 4 wide at the right and 8 high at the
        // foot.
        p.Part("M-30 -42H42V50H-30Z", c.Dark(.4f), 3);
        p.Part("M-34 -46H38V46H-34Z", Ink.Paper, 0);
        p.Mark("M-32 44H37M-32 41H37", Ruled.Alpha(.6f), 1.4f);
        p.Part("M-38 -50H34V38H-38Z", c, 6);
        // The short strokes run from the seam at x = 22 to the cover's right edge at 34, one every
        // 20.
        p.Mark("M22 -50V38M22 -38H34M22 -18H34M22 2H34M22 22H34", Ink.Paper, 2.8f);
        if (title.Length == 0) p.Part("M-30 -42H-14V10H-30Z", Ink.Paper, 0);
        else
        {
            p.Part("M-31 -42H13V12H-31Z", Ink.Paper, 0);
            // x = -9 is the middle of the slip, which reaches from -31 to 13.
            p.Word(title, -9, 1, 42, Ink.Black);
        }
    });

    /// <summary>What is left of a page: the character that stands for its book, and writing beside and below it.</summary>
    /// <param name="length">Length of the columns on the right, in the measures of the picture.</param>
    static void Leafs(Pencil p, SKColor c, char title, PathData edge, float length)
    {
        p.Part(edge, c, 5);
        p.Word($"{title}", -13, -6, 38, Ink.Black);
        Columns(p, 13, -36, length, 2, 11.5f);
        // A length of 44 or less yields no strokes here. A whole page with 70 leaves 26, which
        // gives two strokes in each of the three columns.
        Columns(p, -24, 8, length - 44, 3, 11.5f);
    }

    /// <summary>Columns of writing from top to bottom.</summary>
    static void Columns(Pencil p, float x, float y, float length, int count, float apart)
    {
        // Strokes follow each other every 11 until 4 before the column's end, and odd columns have
        // only .78 of the length. With 70, the first column gets six strokes and the second five.
        // The stroke's own length depends on the column: 3, 6.2 and 4.6, then again from 3. A
        // negative length draws nothing.
        for (int i = 0; i < count; i++)
            for (float done = 0; done < length * (i % 2 == 0 ? 1 : .78f) - 4; done += 11)
                p.Mark($"M{x + i * apart} {y + done}v{i * 5 % 3 * 1.6f + 3}", Ruled, 5);
    }

    /// <summary>
    /// Draws hills, a river, a dashed trail and a cross, but no paper, so the caller has to paint
    /// the sheet first. It spans about 40 to either side of the middle, and smaller sheets must
    /// scale it down.
    /// </summary>
    static void Land(Pencil p)
    {
        p.Mark("M-36 -12l9 -12l9 12M-24 -10l7 -9l7 9", Blue.Dark(.2f), 3.6f);
        p.Mark("M-40 14Q-20 2 -4 14T34 8", Blue, 5);
        p.Mark("M-24 -2l5 4M-12 4l4 -6M-2 -6l6 -4M10 -14l5 -2", Ink.Black, 3.4f);
        p.Mark("M20 -24l14 14M34 -24l-14 14", Red, 6);
    }
}
