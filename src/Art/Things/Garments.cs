/*
 * Maps names to delegates that paint headwear, pendants, clothes and shoes around the origin. The
 * caller passes a pencil and the main colour, from which lighter and darker shades are derived for
 * folds and edges. Garments of one cut share a helper that draws the common body, and the entry
 * then adds its own details on top or hands them over as a callback. The helpers fix the stacking
 * order, so where a callback runs decides what covers it.
 */
using SkiaSharp;
using static Qelmarch.Art.Materials;

namespace Qelmarch.Art;

/// <summary>Clothes from hats to shoes.</summary>
static class Garments
{
    /// <summary>
    /// Held here because several entries use them; colours needed once are written in place.
    /// </summary>
    static readonly SKColor Fur = Ink.Hex("#EFE3CC"), Brass = Ink.Hex("#D0A048");

    /// <summary>
    /// Setting entries through the indexer means that a repeated name overwrites the earlier one
    /// without an error.
    /// </summary>
    public static readonly Dictionary<string, Action<Pencil, SKColor>> All = new()
    {
        ["headscarf"] = (p, c) =>
        {
            p.Part("M28 -2Q50 2 58 22L46 20L46 32Q34 16 26 8ZM30 -6Q52 -18 60 -8L50 -4L54 6Q40 4 28 2Z", c.Dark(.1f), 4);
            p.Part("M-44 14C-48 -26 -22 -42 0 -40C24 -38 36 -20 32 6Q-4 -6 -44 14Z", c, 8);
            p.Part("M-46 20Q-6 -4 34 8L33 -6Q-6 -18 -45 4Z", c.Light(.2f), 3);
            // The knot goes over the point where the two tails, the cloth and the band meet, and
            // hides their ends.
            p.Disc(32, 0, 8, 8, c.Light(.1f), 3);
            p.Mark("M-26 -14Q-18 -30 -2 -32", c.Light(.55f), 4);
        },
        ["scholar-cap"] = (p, c) =>
        {
            p.Part("M22 -20Q52 -10 48 40L36 36Q38 4 18 -4Z", c.Dark(.25f), 3);
            p.Part("M-34 6L-30 -38Q0 -52 30 -38L34 6Q0 -6 -34 6Z", c, 7);
            p.Part("M-40 24V4Q0 -12 40 4V24Q0 8 -40 24Z", c.Light(.2f), 4);
            p.Part("M-8 -6H8L10 8L0 14L-10 8Z", Jade, 2);
            p.Mark("M0 -44V-12", c.Dark(.35f), 3);
        },
        ["straw-hat"] = (p, c) =>
        {
            // The chin cord comes first so that the brim covers its upper ends.
            p.Cord("M-34 12Q-14 48 0 50Q14 48 34 12", Red, 3.4f);
            p.Part("M0 -42L58 12Q54 24 0 26Q-54 24 -58 12Z", c, 8);
            // This shade repeats the lower contour of the hat above. If the brim changes in one
            // path, change it in the other as well.
            p.Part("M-58 12Q0 -4 58 12Q54 24 0 26Q-54 24 -58 12Z", c.Dark(.14f), 0);
            p.Mark("M0 -38L-38 14M0 -38L-16 20M0 -38L12 20M0 -38L36 15M-18 -22Q0 -18 18 -22M-36 -5Q0 4 36 -5", c.Dark(.35f), 2.6f);
            p.Disc(0, -41, 6, 5, Red, 1.5f);
        },
        ["kerchief"] = (p, c) =>
        {
            p.Part("M30 4L58 14L46 22L50 36L26 16Z", c.Dark(.14f), 3);
            p.Part("M-50 12C-46 -30 -16 -42 6 -38C30 -34 40 -12 36 10Q-4 -8 -50 12Z", c, 7);
            foreach (var (x, y) in ((float, float)[])[(-24, -10), (2, -22), (20, -6)]) p.Flower(x, y, Ink.White);
            p.Disc(35, 8, 8, 8, c.Light(.15f), 3);
        },
        ["fur-cap"] = (p, c) =>
        {
            foreach (int e in (int[])[-1, 1]) p.Part($"M{e * 30} -4Q{e * 52} 0 {e * 48} 38Q{e * 34} 50 {e * 24} 34Z", c.Dark(.12f), 5);
            p.Part("M-36 -2C-40 -38 -16 -48 0 -48C16 -48 40 -38 36 -2Z", c, 7);
            // The seam runs down to y = -18, and the fur painted next covers its end.
            p.Mark("M0 -46V-18", c.Dark(.35f), 3);
            p.Part("M-44 12Q-52 4 -44 -6Q-40 -18 -28 -14Q-18 -24 -8 -16Q0 -24 10 -16Q20 -24 30 -14Q42 -16 45 -5Q52 6 43 13Q36 22 26 15Q14 22 6 15"
                + "Q-6 22 -14 15Q-26 22 -32 15Q-40 18 -44 12Z", Fur, 5);
        },
        ["felt-hat"] = (p, c) =>
        {
            p.Part("M-34 8C-30 -22 -14 -34 0 -50C14 -34 30 -22 34 8Z", c.Dark(.1f), 7);
            p.Part("M-4 -46Q-18 -62 -24 -44L-14 -46L-12 -36Q-4 -40 0 -46Z", Red, 3);
            p.Part("M-50 -16Q-30 2 0 3Q30 2 50 -16Q58 18 36 28Q0 40 -36 28Q-58 18 -50 -16Z", c, 6);
            p.Mark("M-40 10L-30 18L-20 13L-10 21L0 15L10 21L20 13L30 18L40 10", Hemp, 4);
        },
        ["lamp-crown"] = (p, c) =>
        {
            // The glow lies at the very back. The flame follows, and the middle petal drawn later
            // hides its foot at y = -14, so the flame seems to rise out of the lamp.
            p.Glow(0, -30, 42, Ink.Hex("#FFD070").Alpha(.8f));
            p.Cord("M-60 20L60 8", Ink.Hex("#B8562E"), 5);
            p.Disc(60, 8, 6, 6, Jade, 1.5f);
            p.Part("M0 -64C18 -44 20 -26 12 -14H-12C-20 -26 -12 -42 0 -64Z", Ink.Hex("#F0843A"), 3);
            p.Part("M0 -42Q12 -28 6 -14H-6Q-12 -28 0 -42Z", Ink.Hex("#FFE08A"), 0);
            foreach (int e in (int[])[-1, 1]) p.Part($"M{e * 8} 26Q{e * 54} 20 {e * 50} -26Q{e * 22} -18 {e * 8} 26Z", c.Dark(.12f), 4);
            p.Part("M0 30Q-34 6 -18 -14Q-10 -20 0 -30Q10 -20 18 -14Q34 6 0 30Z", c, 6);
            p.Part("M-34 22Q0 34 34 22L30 38Q0 48 -30 38Z", c.Dark(.22f), 4);
            p.Disc(0, 32, 6, 6, Red, 1.5f);
        },

        ["red-string"] = (p, c) =>
        {
            p.Cord("M-6 -10C-50 -24 -46 -58 0 -58C46 -58 50 -24 6 -10", c, 6);
            p.Cord("M0 -14L-18 4L0 22L18 4ZM-9 -5Q-26 -16 -24 2Q-18 12 -9 13M9 -5Q26 -16 24 2Q18 12 9 13", c, 5);
            // The tassel's second argument equals the lowest point of the knot, y = 22, so the two
            // join.
            p.Tassel(c, 22);
        },
        ["bookmark"] = (p, c) => Hung(p, Red, () =>
        {
            p.Part("M-15 -16H15V34H-15Z", Ink.Hex("#EBD8A4"), 4);
            p.Mark("M-10 -11H10V29H-10Z", c, 2.4f);
            p.Word("阅", 0, 18, 23, c);
            p.Tassel(c, 34);
        }),
        ["pipe-whistle"] = (p, c) => Hung(p, Ink.Hex("#4F7FA0"), () => p.Turned(0, 12, -24, () =>
        {
            // These shapes are written level and turned by -24 about (0, 12) before Hung shows
            // them. The cord itself is not turned.
            p.Part("M-34 -12H30Q36 -12 36 -6V4H4Q2 24 -16 24Q-36 24 -34 2Z", c, 6);
            p.Part("M-2 -12H10L6 -2H-2Z", Ink.Black, 0);
            p.Disc(-15, 5, 7, 7, c.Light(.4f), 2);
            p.Mark("M16 -7H28", SKColors.White.Alpha(.8f), 3);
        })),
        ["little-jar"] = (p, c) => Hung(p, Red, () => p.Turned(0, 18, 0, () => p.Jar(c, Red, '醋'), .74f)),
        ["little-anchor"] = (p, c) => Hung(p, Hemp, () =>
        {
            p.Part("M-5 -10H5V34H-5Z", c, 3);
            p.Part("M-18 -2H18V6H-18Z", c, 2);
            p.Disc(0, -14, 8, 8, c, 3);
            // A black spot on top of the disc turns it into a ring.
            p.Spot(0, -14, 3.4f, 3.4f, Ink.Black);
            p.Part("M-38 14L-28 12L-24 22Q-14 34 0 34Q14 34 24 22L28 12L38 14L36 30Q18 50 0 50Q-18 50 -36 30Z", c, 4);
            p.Mark("M-20 34Q0 46 20 34", Pencil.Rust, 3);
        }),
        ["warm-bottle"] = (p, c) =>
        {
            p.Part("M-14 -28H14V-42H-14Z", c.Dark(.2f), 3);
            p.Part("M-18 -40H18V-50Q0 -56 -18 -50Z", Wood, 3);
            // The body is painted after the neck and overlaps its lower edge by 2, which leaves no
            // gap between them.
            p.Part("M-48 10C-50 -22 -26 -30 0 -30C26 -30 50 -22 48 10C46 36 26 42 0 42C-26 42 -46 36 -48 10Z", c, 9);
            p.Disc(0, 8, 24, 22, c.Light(.2f), 3);
            p.Word("暖", 0, 18, 29, Red.Dark(.25f));
            p.Mark("M-38 4Q-38 -14 -24 -20", SKColors.White.Alpha(.8f), 4.4f);
            p.Cord("M-34 -24Q-60 -52 -16 -46M34 -24Q60 -52 16 -46", Red, 4);
        },
        ["glass-drop"] = (p, c) => Hung(p, Ink.Hex("#6E5E8C"), () =>
        {
            p.Part("M-9 -12H9V-2H-9Z", Brass, 2);
            // The glass starts at y = -6 while the cap reaches -2, so the drop seems to be held in
            // the metal.
            p.Part("M0 -6C18 12 28 24 22 38C16 52 -16 52 -22 38C-28 24 -18 12 0 -6Z", c, 7);
            p.Part("M0 8C8 18 12 28 8 36C0 32 -4 22 0 8Z", c.Light(.6f), 0);
            p.Mark("M-13 30Q-12 20 -6 14", SKColors.White, 4);
        }),
        ["name-tablet"] = (p, c) => Hung(p, Ink.Hex("#8D8A80"), () =>
        {
            // The tassel goes first: it starts at y = 38, and the tablet, which reaches down to
            // 42, covers its top.
            p.Tassel(Ink.Hex("#A8B4B8"), 38);
            p.Part("M0 -18Q10 -8 20 -10Q30 -6 25 6V34L16 42H-16L-25 34V6Q-30 -6 -20 -10Q-10 -8 0 -18Z", c, 7);
            p.Mark("M-16 6H16V30L11 35H-11L-16 30Z", c.Dark(.3f), 2.8f);
        }),
        ["torc"] = (p, c) =>
        {
            // One closed outline runs round the outside and back along the inside. It leaves an
            // opening between x = -14 and 14 at the bottom, which the beads and the lock then
            // cover.
            p.Part("M-14 34C-62 24 -56 -48 0 -48C56 -48 62 24 14 34L11 20C40 12 36 -32 0 -32C-36 -32 -40 12 -11 20Z", c, 6);
            p.Mark("M-38 0Q-38 -28 -12 -38", SKColors.White.Alpha(.8f), 4);
            p.Disc(-15, 28, 10, 10, Ink.Hex("#8C6AB0"), 3);
            p.Disc(15, 28, 10, 10, Ink.Hex("#8C6AB0"), 3);
            p.Disc(0, 40, 11, 12, Brass, 3);
            p.Mark("M0 40V50M-9 40H9", c.Dark(.6f), 2.6f);
        },

        ["apron"] = (p, c) =>
        {
            p.Cord("M-18 -34Q0 -66 18 -34M-30 0Q-52 2 -56 22M30 0Q52 2 56 22", Red, 4);
            p.Part("M-20 -38H20L24 -8Q34 -4 36 4L40 46Q0 54 -40 46L-36 4Q-34 -4 -24 -8Z", c, 7);
            p.Part("M-20 8H20V30Q0 38 -20 30Z", c.Dark(.1f), 3);
            // The waistband ends at y = 8, exactly where the pocket begins, and so serves as its
            // upper edge.
            p.Part("M-34 0H34V8H-34Z", Red, 0);
            p.Word("粥", 0, -13, 23, Red);
            p.Spot(24, 38, 5, 4, Ink.Hex("#C9985A").Alpha(.8f));
            p.Spot(29, 32, 2.6f, 2.4f, Ink.Hex("#C9985A").Alpha(.8f));
        },
        ["robe"] = (p, c) => { Robe(p, c, Ink.White, Ink.Hex("#34506E")); p.Part("M50 8L60 4L63 22L54 26Z", Ink.Paper, 1.5f); },
        ["padded-jacket"] = (p, c) =>
        {
            // The null leaves out the belt, and a hem of 36 instead of 56 makes the robe a jacket.
            Robe(p, c, Fur, null, 36);
            p.Mark("M-26 8L2 36M-26 24L-12 37M8 -14L30 10M-8 4L24 34M26 8L-4 37M-34 -24L-50 6M34 -24L50 6", c.Light(.35f), 2.4f);
            // Each toggle starts 8 left of x and is 16 long, so the pairs give its middle.
            foreach (var (x, y) in ((float, float)[])[(-16, 10), (-18, 24)]) p.Mark($"M{x - 8} {y}h16", Ink.GoldHigh, 4.6f);
            p.Part("M4 14H26V32Q15 38 4 32Z", c.Light(.2f), 3);
            p.Part("M6 15Q7 5 15 4Q23 5 24 15Z", Ink.Hex("#FBF1DC"), 2);
        },
        ["vinegar-gown"] = (p, c) =>
        {
            Robe(p, c, Ink.Hex("#3A2A2C"), Ink.Hex("#E0A850"));
            // The dark stain ends at y = 54 to 57, just inside the robe's hem, which sags from 56
            // to 59.
            p.Part("M-35 54Q-24 32 -12 42Q-2 28 10 40Q22 32 35 54Q0 60 -35 54Z", c.Dark(.5f), 0);
        },
        ["chest-armor"] = (p, c) =>
        {
            p.Cord("M-24 -38Q-24 -54 -10 -46M24 -38Q24 -54 10 -46", Hemp, 5);
            for (int i = 0; i < 5; i++)
            {
                // The middle plates start lower to leave room for the neck: 0, 4, 10, 4, 0 from
                // left to right. The lower edge uses an absolute V, so this offset shortens a
                // plate without moving its foot.
                int neckline = i switch { 1 or 3 => 4, 2 => 10, _ => 0 };
                // Plates are 15 wide at steps of 16. Odd ones are darker and end 4 higher, which
                // makes the strips distinct.
                p.Part($"M{-40 + i * 16} {-36 + neckline}h15V{42 - i % 2 * 4}h-15Z", c.Dark(i % 2 * .13f), 3);
            }
            foreach (int y in (int[])[-14, 20])
            {
                p.Cord($"M-43 {y}Q0 {y + 6} 43 {y}", Hemp, 6);
                foreach (int x in (int[])[-32, 0, 32]) p.Spot(x, y + 14, 2.8f, 2.8f, Pencil.Iron.Dark(.3f));
            }
        },
        ["long-gown"] = (p, c) =>
        {
            Robe(p, c, Fur, Ink.Hex("#A8504A"));
            p.Part("M-37 44Q-28 38 -18 45Q-8 38 0 45Q8 38 18 45Q28 38 37 44L39 57Q0 64 -39 57Z", Fur, 3);
            // The fur cuffs reach slightly beyond the sleeve ends that Robe has drawn, and so must
            // follow it.
            foreach (int e in (int[])[-1, 1]) p.Part($"M{e * 68} -16L{e * 58} -12L{e * 53} 24L{e * 62} 31Z", Fur, 2);
        },
        ["night-suit"] = (p, c) =>
        {
            Robe(p, c, c.Light(.3f), Red);
            foreach (int e in (int[])[-1, 1]) p.Mark($"M{e * 54} -18L{e * 49} 16M{e * 46} -24L{e * 41} 9", Red, 3.4f);
        },
        ["white-gown"] = (p, c) =>
        {
            Robe(p, c, Ink.Hex("#B9C4C8"), Ink.Hex("#A8B4B8"));
            p.Mark("M-18 24Q-20 38 -18 50M16 22Q20 36 18 50", c.Dark(.18f), 3);
        },
        ["dusk-gown"] = (p, c) =>
        {
            Robe(p, c, Ink.GoldHigh, Ink.Hex("#3A2E52"));
            p.Part("M-35 48Q0 16 35 48L37 54Q0 60 -37 54Z", Ink.Hex("#E8834A"), 0);
            p.Disc(8, 41, 10, 10, Ink.GoldHigh, 0);
            // These strokes are only one unit long each way but 4.4 wide, so they look like dots,
            // here stars.
            p.Mark("M-46 -10l1 1M-50 8l1 1M46 -14l1 1M52 6l1 1M24 -24l1 1", SKColors.White, 4.4f);
        },

        ["straw-sandals"] = (p, c) => Pair(p, () =>
        {
            p.Part("M-46 14Q-50 2 -36 2H36Q54 4 52 16Q50 26 36 26H-36Q-46 26 -46 14Z", c, 5);
            // Nine slanting marks start at x = -36 to 36 in steps of 9, and show the weave of the
            // sole.
            for (int i = 0; i < 9; i++) p.Mark($"M{-36 + i * 9} 6l5 16", c.Dark(.35f), 2.6f);
            p.Cord("M-38 4Q-36 -22 -8 -14L20 4M-8 -14Q12 -22 36 4M-38 4Q-44 -16 -30 -18", Ink.Hex("#B5502E"), 4.4f);
        }),
        ["cloth-shoes"] = (p, c) => Slippers(p, c.Dark(.45f), Ink.White, () => p.Mark("M0 -44V-16", c, 3)),
        ["soft-boots"] = (p, c) => Pair(p, () => Boot(p, c, Hemp, () => p.Mark("M-30 -46L2 -40M-30 -32L3 -26M-30 -18L4 -12", Hemp, 5.4f))),
        ["clogs"] = (p, c) => Pair(p, () =>
        {
            // The teeth start at y = 10 and the board, painted over them, ends at 12, so the joint
            // is hidden.
            p.Part("M-30 10H-16V32H-30ZM14 10H28V32H14Z", c.Dark(.2f), 3);
            p.Part("M-48 -4H46Q54 -2 52 6Q50 12 44 12H-48Z", c, 4);
            p.Part("M-12 -4Q0 -32 26 -24Q38 -18 38 -4H26Q14 -18 2 -4Z", Red, 4);
        }),
        ["studded-boots"] = (p, c) => Pair(p, () =>
        {
            // Six spikes are painted before the boot. They start at y = 28 and the sole reaches
            // 31, so only the lower 8 of their 11 show.
            for (int i = 0; i < 6; i++) p.Part($"M{-38 + i * 15} 28h9l-4.5 11Z", Pencil.Steel, 2);
            Boot(p, c, c.Dark(.45f), () => { p.Part("M-32 -36H4V-25H-32Z", c.Dark(.4f), 2); p.Disc(-13, -31, 7, 7, Brass, 1.5f); });
        }),
        ["snow-boots"] = (p, c) => Pair(p, () => Boot(p, c, Wood.Dark(.3f), () =>
        {
            // Boot runs this before it adds the sole. The fur lies over the top edge of the shaft
            // at y = -60 and hides it.
            p.Part("M-40 -52Q-44 -64 -32 -66Q-24 -74 -14 -68Q-2 -74 6 -66Q18 -62 12 -52Q10 -40 0 -45Q-12 -38 -22 -45Q-34 -40 -40 -52Z", Fur, 4);
            p.Mark("M-30 -22Q-12 -14 5 -22", Red, 5);
        })),
        ["climbing-boots"] = (p, c) => Pair(p, () =>
        {
            Boot(p, c, c.Dark(.4f), () => p.Cord("M-31 -40L3 -30M-31 -24L4 -14M-32 -6Q4 2 20 -2", Hemp, 4.4f));
            // Unlike the studs, these points go over the finished sole. The last one is moved up
            // and tilted to follow the raised toe.
            p.Part("M-30 28H-18L-24 44ZM-6 28H6L0 44ZM18 28H30L24 44ZM42 26L54 20L58 38Z", Pencil.Steel, 2);
        }),
        ["light-shoes"] = (p, c) => Slippers(p, c, Ink.Hex("#B9C8D0"), () => p.Mark("M-9 -28q2 -9 9 -7q8 2 5 8q-4 4 -7 0", Ink.Hex("#7FA8BC"), 3.4f)),
    };

    /// <summary>A robe laid out flat. It closes to the right of its wearer, as those of the living do.</summary>
    static void Robe(Pencil p, SKColor c, SKColor collar, SKColor? belt, float hem = 56)
    {
        // The hem value sets the lower corners. The control point lies 6 deeper, so the middle of
        // the hem sags by 3. The creases below use the same value and shorten with it.
        p.Part($"M-13 -46L-28 -43L-66 -14L-60 28L-30 6L-38 {hem}Q0 {hem + 6} 38 {hem}L30 6L60 28L66 -14L28 -43L13 -46Q0 -36 -13 -46Z", c, 7);
        p.Mark("M-63 -12L-58 23M63 -12L58 23", collar, 6.4f);
        p.Mark($"M-29 8L-34 {hem - 4}M29 8L34 {hem - 4}", c.Dark(.3f), 2.6f);
        p.Mark("M-13 -44Q-6 -24 12 -6", collar.Dark(.12f), 8.4f);
        // This half of the collar starts at the picture's right and must be painted second, so
        // that it lies on top. Swapping the two strokes would close the robe the other way.
        p.Mark("M13 -44Q6 -18 -22 4", collar, 8.4f);
        // Without a belt the method ends here, so anything that all robes need has to be drawn
        // above this line.
        if (belt is not { } cloth) return;
        p.Part("M-31 2Q0 10 31 2L32 14Q0 22 -32 14Z", cloth, 2);
        p.Part("M-4 14L2 40L-6 37L-12 42L-12 14Z", cloth, 2);
    }

    /// <summary>
    /// The cord is painted first and the thing afterwards, so the thing covers both cord ends at y
    /// = -12. The callback must therefore have something near the origin.
    /// </summary>
    static void Hung(Pencil p, SKColor cord, Action thing) { p.Cord("M0 -12C-46 -26 -42 -60 0 -60C42 -60 46 -26 0 -12", cord, 4.4f); thing(); }

    /// <summary>
    /// The callback runs twice, first for the farther shoe at .9 of the size and then for the
    /// nearer one in front. It must draw the same thing both times.
    /// </summary>
    static void Pair(Pencil p, Action shoe) { p.Turned(-18, -14, -4, shoe, .9f); p.Turned(6, 12, 0, shoe); }

    /// <summary>A pair of slippers seen from above.</summary>
    static void Slippers(Pencil p, SKColor c, SKColor lining, Action trim)
    {
        // The sign e mirrors the place and the angle of a shoe, but not its shape, so an uneven
        // trim looks the same way on both.
        foreach (int e in (int[])[-1, 1]) p.Turned(e * 22, e * 4, e * 9, () =>
        {
            p.Part("M0 -54C16 -54 21 -34 18 -12C17 8 20 24 16 40Q0 54 -16 40C-20 24 -17 8 -18 -12C-21 -34 -16 -54 0 -54Z", Ink.White, 3);
            // The coloured upper is set inside the white shape before it by about 4 to 5, which
            // leaves a pale sole showing all round.
            p.Part("M0 -49C12 -49 17 -32 14 -10C13 8 16 22 12 37Q0 47 -12 37C-16 22 -13 8 -14 -10C-17 -32 -12 -49 0 -49Z", c, 5);
            p.Part("M0 -12Q11 -10 10 6Q10 24 8 32Q0 38 -8 32Q-10 24 -10 6Q-11 -10 0 -12Z", lining.Dark(.14f), -4);
            trim();
        });
    }

    /// <summary>A boot with a thick sole and an upturned toe.</summary>
    static void Boot(Pencil p, SKColor c, SKColor sole, Action trim)
    {
        p.Part("M-34 -60Q-14 -65 6 -60L7 -18Q14 -4 32 -3Q46 -4 54 -14Q62 6 50 20H-38Z", c, 7);
        // The trim runs between shaft and sole, so it lies on the leather but is covered by the
        // sole wherever it reaches down that far.
        trim();
        p.Part("M-40 18H48Q58 12 58 0Q66 16 54 27Q50 31 40 31H-40Z", sole, 2);
    }
}
