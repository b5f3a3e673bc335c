/*
 * Holds a drawing recipe for each workshop material under its name. A recipe gets a pencil and the
 * item's colour, and draws around the origin without knowing its place on the screen. The colour
 * goes to the part that marks the item, such as a bowl, a dough or a liquid, while other parts
 * have fixed colours, many of them from Materials. Parts overlap, so the order of the calls
 * decides what lies in front. Candy and Jewels.Tooth hold shapes that are needed more than once.
 */
using SkiaSharp;
using static Qelmarch.Art.Materials;

namespace Qelmarch.Art;

/// <summary>Materials that the workshop uses up.</summary>
static class Benchware
{
    static readonly SKColor Bamboo = Ink.Hex("#C9B46A");

    /// <summary>
    /// Entries are set by index, so a name written twice would keep the later recipe without an
    /// error.
    /// </summary>
    public static readonly Dictionary<string, Action<Pencil, SKColor>> All = new()
    {
        ["chopsticks"] = (p, c) =>
        {
            // The sticks come before the bowl, which then covers their lower ends.
            p.Sticks(16, -18, 34, Wood.Dark(.2f));
            p.Bowl(c, Rice, () =>
            {
                p.Part("M-34 -6C-30 -34 30 -34 34 -6Q0 8 -34 -6Z", Rice, 6);
                p.Mark("M-16 -18l5 -2M-2 -23l6 1M12 -17l5 2M-6 -12l5 1", Ink.Hex("#CDB78C"), 3);
            }, Ink.GoldHigh);
        },
        ["gnawed-stone"] = (p, c) =>
        {
            // The whole outline comes first in the plain colour, then the top and the side over
            // it. The bitten edge from 8 -32 to 46 -16 is repeated in the top, so both paths have
            // to change together.
            p.Part("M-46 -14L-26 -32H8Q10 -20 22 -21Q22 -10 36 -11L46 -16V26L26 40H-46Z", c, 0);
            p.Part("M-46 -14L-26 -32H8Q10 -20 22 -21Q22 -10 36 -11L46 -16L26 -2L-46 -2Z", c.Light(.4f), 0);
            p.Part("M26 -2L46 -16V26L26 40Z", c.Dark(.28f), 0);
            p.Mark("M-34 12h14M-30 24h22M4 12h10M0 26h14", c.Dark(.3f), 3.4f);
            // Two closed shapes in one path: chips that fly off above the bite.
            p.Part("M22 -44L30 -50L36 -42L28 -36ZM40 -36L48 -38L49 -29L41 -28Z", c, 1.5f);
        },
        ["mouthwash"] = (p, c) =>
        {
            // The brush goes in before the cup, whose wall, rim and liquid then hide the lower
            // part of the handle.
            p.Turned(16, -20, 26, () =>
            {
                p.Part("M-4 -36H4V30H-4Z", Bamboo, 2);
                p.Part("M-5 -38H5V-50Q8 -58 3 -54Q0 -62 -3 -54Q-8 -58 -5 -50Z", Leaf, 1.5f);
            });
            p.Part("M-32 -22H32L27 40Q0 48 -27 40Z", China, 7);
            p.Disc(0, -22, 32, 10, China.Dark(.1f), 0);
            // The liquid is 27 by 7 inside a rim of 32 by 10, which leaves a ring of china around
            // it.
            p.Spot(0, -21, 27, 7, c);
            p.Mark("M-28 4Q0 14 28 4", c.Dark(.2f), 4.6f);
            p.Mark("M-27 14Q0 24 27 14", c.Dark(.2f), 3);
            foreach (var (x, y, r) in ((float, float, float)[])[(-34, -38, 6), (-22, -50, 4.4f), (-42, -52, 3.4f)]) p.Disc(x, y, r, r, c.Light(.6f), 0);
        },
        ["soap-pods"] = (p, c) =>
        {
            // The pod at the back comes first and is darker by .2.
            foreach (var (x, turn, shade) in ((float, float, float)[])[(14, 26, .2f), (-10, -8, 0)]) p.Turned(x, -4, turn, () =>
            {
                p.Part("M-4 -46C16 -30 18 20 -8 48Q-18 50 -16 40C-6 16 -4 -14 -14 -36Q-14 -48 -4 -46Z", c.Dark(shade), 5);
                // The pod's shade is added here as well, .65 at the back against .45 in front, so
                // the spots stand out on both pods.
                foreach (var (sx, sy) in ((float, float)[])[(-1, -28), (4, -12), (4, 6), (-1, 23)]) p.Spot(sx, sy, 4, 5.4f, c.Dark(.45f + shade));
            });
            foreach (var (x, y, r) in ((float, float, float)[])[(-32, 34, 12), (-16, 42, 9), (30, 38, 13), (12, 44, 8), (-38, 14, 6)])
            {
                p.Disc(x, y, r, r, Ink.Hex("#EAF4F4"), 2);
                // The gleam is measured in r and keeps its place on bubbles of all sizes: with r
                // 12 it sits 3.6 left and 4.2 up.
                p.Spot(x - r * .3f, y - r * .35f, r * .26f, r * .2f, SKColors.White);
            }
        },
        ["oven-mitt"] = (p, c) => p.Turned(0, 0, 14, () =>
        {
            p.Part("M-24 26C-30 -10 -30 -48 0 -50C26 -50 28 -26 24 -8Q34 -26 44 -18C50 -8 34 14 22 26Z", c, 7);
            p.Mark("M-22 -24L14 8M-24 -4L4 22M-10 -42L24 -12M20 -38L-22 6M24 -20L-18 22M2 -46L-26 -18", c.Light(.4f), 2.4f);
            // The cuff begins at 24 and the glove ends at 26, so the overlap hides the glove's
            // lower outline.
            p.Part("M-29 24H27V44Q0 50 -29 44Z", Ink.Hex("#EFE0B8"), 4);
            p.Cord("M20 46Q34 62 38 48", Ink.GoldHigh, 3);
            p.Spot(-14, 35, 3, 3, c);
            p.Spot(-1, 36, 3, 3, c);
            p.Spot(12, 35, 3, 3, c);
        }),
        ["sourdough"] = (p, c) =>
        {
            // Here the colour belongs to the dough and the bowl is plain clay, the reverse of the
            // chopsticks above.
            p.Bowl(Clay, c.Dark(.2f), () =>
            {
                p.Part("M-38 -4C-44 -34 -16 -42 -2 -38C20 -46 44 -28 38 -4Q0 12 -38 -4Z", c, 7);
                p.Disc(-14, -22, 5, 4, c.Dark(.12f), 0);
                p.Disc(10, -28, 4, 3, c.Dark(.12f), 0);
                p.Disc(18, -14, 6, 4.4f, c.Dark(.12f), 0);
            });
            p.Turned(0, 0, 0, () => { p.Part("M-19 8H19V34H-19Z", Red, 2); p.Word("发", 0, 30, 25, Ink.GoldHigh); });
        },
        ["wax-seal"] = (p, c) =>
        {
            // The cords come first, so the wax covers the place where they meet and seems to hold
            // them.
            p.Cord("M-54 20Q-30 6 0 4T54 -16M-50 -20Q-26 -4 0 0T50 24", Hemp, 5);
            p.Part("M-30 -28Q-12 -40 4 -34Q28 -38 34 -18Q44 2 34 18Q26 38 4 35Q-18 42 -30 26Q-44 10 -36 -8Q-38 -20 -30 -28Z", c, 7);
            p.Part("M-20 -20H21V21H-20Z", c.Dark(.25f), 0);
            p.Word("封", 0, 14, 37, c.Light(.75f));
        },
        ["tooth-medicine"] = (p, c) =>
        {
            // Two discs make a gourd. The lower one reaches up to -11 and the upper one down to
            // -4, and the red cord lies over this waist.
            p.Disc(0, 18, 32, 29, c, 8);
            p.Disc(0, -22, 19, 18, c, 6);
            p.Part("M-7 -40H7L5 -54H-5Z", Red, 2);
            p.Cord("M-16 -6Q0 2 16 -6M10 -4Q26 4 22 18", Red, 4);
            p.Mark("M-22 10Q-21 0 -13 -3", SKColors.White.Alpha(.8f), 4);
            p.Turned(0, 20, 0, () => Jewels.Tooth(p, Ink.White, .42f));
        },
        ["jade-sand"] = (p, c) => p.Bowl(Blue.Dark(.1f), c.Dark(.2f), () =>
        {
            p.Part("M-36 -4L-8 -36Q0 -42 8 -34L36 -4Q0 8 -36 -4Z", c, 7);
            foreach (var (x, y) in ((float, float)[])[(-14, -14), (-2, -24), (8, -12), (18, -8), (-4, -8), (4, -32)])
                p.Spot(x, y, 2.6f, 2.6f, Jade.Dark(.1f));
            p.Part("M22 -42L30 -46L34 -38L27 -34Z", Jade, 1);
        }, c),
        ["tweezers"] = (p, c) =>
        {
            // Both legs are one outline, turned by 38 so that the tips point down to the left,
            // where the stone lies.
            p.Turned(6, 0, 38, () =>
            {
                p.Part("M-4 -54H4L16 -10L8 42L3 40L7 -8L0 -34L-7 -8L-3 40L-8 42L-16 -10Z", c, 3);
                p.Part("M-6 -56H6V-40H-6Z", Ink.Gold, 2);
            });
            // The stone stands outside the turned block, so it stays upright.
            p.Turned(-32, 36, 0, () => { p.Part("M-15 0L-7 -12H8L15 0L0 15Z", Ink.Hex("#D8503F"), 4); p.Mark("M-7 -4H2", SKColors.White, 3); });
        },
        ["jade-drill"] = (p, c) =>
        {
            p.Disc(6, 36, 34, 14, Jade, 5);
            p.Disc(6, 33, 8, 4, Jade.Dark(.5f), 0);
            p.Part("M1 -44H11V8H1Z", Wood, 3);
            // The tip ends at y 34, over the hole centred on 33, so the drill seems to stand in
            // the jade.
            p.Part("M2 8H10L6 34Z", c, 2);
            p.Disc(6, -46, 10, 7, Wood.Dark(.25f), 3);
            p.Cord("M-46 -22Q-20 -8 6 -10Q28 -8 50 2", Ink.Hex("#EBDDB8"), 2.6f);
            p.Cord("M-48 -24Q-6 -54 50 2", Bamboo.Dark(.1f), 5);
            // The winding covers the shaft from -16 to -4, where the string crosses it at -10.
            p.Part("M0 -16H12V-4H0Z", Ink.Hex("#EBDDB8"), 1.5f);
        },
        ["jade-spring"] = (p, c) =>
        {
            p.Part("M-50 10Q-46 44 0 46Q46 44 50 10Z", Ink.Hex("#9A958C"), 7);
            p.Disc(0, 8, 50, 17, Ink.Hex("#B9B4A8"), 0);
            p.Disc(0, 9, 41, 12, c, 0);
            p.Mark("M-24 10Q-12 6 0 10T24 10", SKColors.White.Alpha(.8f), 3);
            p.Disc(10, 0, 15, 14, Jade, 4);
            // The hole takes a darker tone of the water, so one seems to look through the ring.
            p.Spot(10, 0, 4.6f, 4.4f, c.Dark(.4f));
            p.Part("M-54 -48L-12 -34L-16 -22L-56 -34Z", Bamboo, 4);
            // Drawn last, the stream covers the end of the pipe and falls to y 6, inside the pool.
            p.Part("M-15 -30Q-4 -26 -6 6H-16Q-12 -14 -20 -24Z", c.Light(.3f), 2);
        },
        ["hourglass"] = (p, c) =>   // time is measured with a stick of incense
        {
            p.Mark("M1 -52Q-13 -58 -2 -66T2 -80", SKColors.White.Alpha(.88f), 4.4f);
            p.Part("M-2.4 -48H4L5 6H-3Z", Red, 1.5f);
            p.Spot(1, -49, 5, 5, Ink.Hex("#FFB04A"));
            // Feet and handles come before the pot, which hides their inner ends; the rim at 0 to
            // 9 then hides the foot of the incense stick.
            p.Part("M-24 34L-28 48H-16L-12 36ZM24 34L28 48H16L12 36Z", c.Dark(.25f), 3);
            p.Part("M-32 2Q-46 -6 -42 8Q-38 16 -28 16ZM32 2Q46 -6 42 8Q38 16 28 16Z", c.Dark(.15f), 3);
            p.Part("M-32 6H32C38 24 26 40 14 40H-14C-26 40 -38 24 -32 6Z", c, 7);
            p.Part("M-36 0H36V9H-36Z", c.Light(.3f), 2.5f);
            p.Mark("M-16 24q4 -8 10 -3q6 6 12 0q6 -5 10 3", c.Dark(.45f), 3.4f);
        },
        ["star-candy"] = (p, c) =>
        {
            // The small candies come first, so the large one lies in front.
            Candy(p, -24, 20, .62f, Ink.Hex("#F0A0B0"));
            Candy(p, 26, 24, .56f, Ink.Hex("#A8D0A0"));
            Candy(p, 0, -10, 1, c);
        },
        ["tooth"] = (p, c) => Jewels.Tooth(p, c.Light(.5f), 1),
    };

    /// <summary>A sugar candy in the form of a star.</summary>
    static void Candy(Pencil p, float x, float y, float size, SKColor c) => p.Turned(x, y, 8, () =>
    {
        // The five arms run clockwise from the top, and the left half mirrors the right. A point
        // that is moved on one side needs the same change on the other, with the sign of x turned.
        p.Part("M-10 -34Q0 -56 10 -34Q14 -24 26 -24Q50 -24 32 -6Q22 2 26 14Q34 38 12 26Q0 18 -12 26Q-34 38 -26 14Q-22 2 -32 -6Q-50 -24 -26 -24"
            + "Q-14 -24 -10 -34Z", c, 7);
        p.Mark("M-22 -14Q-10 -14 -5 -26", SKColors.White.Alpha(.9f), 5);
        foreach (var (dx, dy) in ((float, float)[])[(2, -14), (16, -10), (6, 2), (-10, 4), (14, 14), (-16, 18)]) p.Spot(dx, dy, 2.8f, 2.8f, c.Light(.75f));
    }, size);
}
