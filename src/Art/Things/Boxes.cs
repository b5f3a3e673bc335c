/*
 * Holds drawing recipes for containers in two tables. Those in Signed take a character besides the
 * pencil and the colour, because it changes the picture; those in All need only the two. Recipes
 * draw around the origin and build depth by order: what is inside comes first, then the front wall
 * that hides its lower part. Trunk, Bundle and Bag hold the bodies that several recipes share, and
 * a recipe adds its own marks after calling them.
 */
using SkiaSharp;
using static Qelmarch.Art.Materials;

namespace Qelmarch.Art;

/// <summary>Boxes, bags and parcels with unknown contents.</summary>
static class Boxes
{
    /// <summary>
    /// The character is not just a label: the food box reads it as a number of drawers, while the
    /// trunk writes it on its plate.
    /// </summary>
    public static readonly Dictionary<string, Action<Pencil, SKColor, char>> Signed = new()
    {
        ["food-box"] = (p, c, drawers) =>
        {
            // The place in the string gives the count: 三 is at index 2, so there are 3 drawers.
            // The character has to be one of these four, since IndexOf gives -1 for others and the
            // count would be 0.
            int count = "一二三四".IndexOf(drawers) + 1;
            // The drawers share a height of 66, so top is -22 for each valid count and the box
            // keeps its size. Three drawers are 22 high and begin at -22, 0 and 22.
            float foot = 44, high = 66f / count, top = foot - count * high;
            p.Part($"M-46 {foot + 4}V{top - 20}Q-46 {top - 32} -34 {top - 32}H34Q46 {top - 32} 46 {top - 20}V{foot + 4}Z", c.Dark(.35f), 3);
            // The dark shape inside the frame stands for the gap under the handle, so the handle
            // seems open.
            p.Part($"M-38 {top}V{top - 18}Q-38 {top - 24} -32 {top - 24}H32Q38 {top - 24} 38 {top - 18}V{top}Z", c.Dark(.7f), 0);
            for (int i = 0; i < count; i++)
            {
                float y = top + i * high;
                p.Part($"M-38 {y}H38V{y + high}H-38Z", c, 5);
                p.Mark($"M-34 {y + 4}H34", c.Light(.45f), 2.6f);
                p.Disc(0, y + high / 2, 6, 6, Ink.Gold, 1.5f);
            }
            // The lid comes after the drawers and covers the upper edge of the first one.
            p.Part($"M-40 {top}Q-38 {top - 14} -22 {top - 14}H22Q38 {top - 14} 40 {top}Z", c.Light(.12f), 4);
            p.Part($"M-52 {foot}H52V{foot + 9}H-52Z", c.Dark(.25f), 2);
        },
        ["trunk"] = (p, c, word) => Trunk(p, c, $"{word}"),
    };

    public static readonly Dictionary<string, Action<Pencil, SKColor>> All = new()
    {
        ["locked-chest"] = (p, c) => Trunk(p, c, ""),
        ["kept-meal"] = (p, c) =>
        {
            // No contents are passed, because the cover drawn next hides the inside of the bowl.
            p.Bowl(c, Rice, null, Blue);
            p.Part("M-50 -10C-46 -34 -24 -40 -14 -41L-12 -47H12L14 -41C24 -40 46 -34 50 -10Q0 4 -50 -10Z", c.Dark(.06f), 7);
            p.Mark("M-40 -16Q0 -6 40 -16", Blue, 4);
            // A turn of 84 lays the upright chopsticks almost level across the knob of the cover.
            p.Turned(0, -46, 84, () => { p.Part("M-3 -56H2L1 50H-2ZM6 -56H11L9 50H6Z", Wood.Dark(.3f), 1.5f); });
            p.Turned(10, -18, 8, () => { p.Part("M-15 -19H15V20H-15Z", Red, 2); p.Word("留", 0, 11, 27, Ink.GoldHigh); });
        },
        ["purse"] = (p, c) => { Bag(p, c, Red); p.Disc(0, 18, 17, 17, Ink.Hex("#D9A04A"), 4); p.Part("M-5 13H5V23H-5Z", c.Dark(.5f), 0); },
        ["grain-sack"] = (p, c) =>
        {
            p.Part("M-34 -18C-52 10 -46 40 -32 46H32C46 40 52 10 34 -18Z", c, 8);
            p.Mark("M-30 4Q-35 18 -30 32M28 -4q6 12 4 26", c.Dark(.25f), 3);
            // The dark mouth, the heap and the loose grains come in this order, so that the grain
            // seems to rise out of the sack.
            p.Disc(0, -18, 36, 13, c.Dark(.4f), 0);
            p.Part("M-30 -18Q-14 -40 4 -38Q22 -36 30 -18Q0 -6 -30 -18Z", Ink.Hex("#E6C860"), 5);
            foreach (var (x, y, grain) in ((float, float, SKColor)[])[(-14, -22, Red), (-2, -30, Leaf), (10, -22, Rice), (16, -28, Red),
                (-6, -18, Rice), (20, -18, Leaf)])
                p.Disc(x, y, 4.4f, 3.6f, grain, 1);
            // Both arcs follow only the lower half of the mouth. This rolled edge has to come
            // after the grain, or the heap would seem to lie in front of the sack.
            p.Part("M-37 -17A37 13 0 0 0 37 -17L38 -8A39 14 0 0 1 -38 -8Z", c.Light(.2f), 2);
            p.Word("粮", 0, 34, 32, c.Dark(.6f));
        },
        ["jade-pouch"] = (p, c) =>
        {
            Bag(p, c, Ink.GoldHigh);
            // One shape serves for three stones; turns of 0, 40 and 80 make them look different.
            foreach (var (x, y, turn) in ((float, float, float)[])[(-14, 22, 0), (12, 14, 40), (2, 32, 80)])
                p.Turned(x, y, turn, () => { p.Part("M-11 2L-5 -9L8 -7L11 5L0 10Z", Jade, 3); p.Spot(-2, -3, 2.6f, 2, SKColors.White); });
        },
        ["fang-box"] = (p, c) =>
        {
            p.Part("M-46 -4L-40 -44H40L46 -4Z", c.Dark(.2f), 4);
            p.Part("M-37 -8L-33 -37H33L37 -8Z", Red.Dark(.1f), 0);
            p.Turned(0, -2, 12, () => Jewels.Tooth(p, Ink.Hex("#F7EBD0"), .74f));
            // The front wall comes after the tooth and hides its lower end, so the tooth sits in
            // the box.
            p.Part("M-50 2Q0 14 50 2L46 38H-46Z", c, 6);
            p.Part("M-9 10H9V26H-9Z", Ink.Gold, 2);
            p.Mark("M-40 30H-16M40 30H16", Ink.GoldHigh, 3);
        },
        ["book-case"] = (p, c) =>
        {
            p.Part("M-44 -34L-30 -46H48L36 -34Z", Ink.Paper, 2);
            p.Mark("M-38 -38H42M-34 -42H45", Ink.Hex("#A8946C"), 1.8f);
            p.Part("M36 -34L48 -46V30L36 44Z", c.Dark(.35f), 2);
            p.Part("M-44 -34H36V44H-44Z", c, 6);
            p.Part("M-36 -26H-14V26H-36Z", Ink.Paper, 0);
            // Three strokes stand for the writing on the label, one below the other.
            p.Mark("M-25 -18V-8M-25 -2V6M-25 12V19", Ink.Black, 5);
            foreach (float y in (float[])[-16, 22])
            {
                p.Mark($"M4 {y}H35", c.Dark(.4f), 7);
                p.Part($"M-2 {y - 5}H18L24 {y}L18 {y + 5}H-2Z", Ink.Hex("#F5EBD2"), 2);
            }
        },
        ["book-or-pendant"] = (p, c) =>
        {
            p.Turned(-10, -6, 0, () => Writings.Book(p, c, "书"), .92f);
            // The cord ends at 28 4, just inside the top of the pendant, which is drawn over it
            // and hides the end.
            p.Cord("M30 -34Q20 -10 28 4", Red, 3.4f);
            p.Disc(28, 22, 19, 19, Ink.Hex("#C8463A"), 5);
            p.Spot(28, 22, 6, 6, Ink.Black);
            p.Mark("M16 16Q20 9 27 8", SKColors.White.Alpha(.85f), 3.4f);
        },
        ["present"] = (p, c) =>
        {
            // The wrapping has the fixed colour of hemp; the item's own colour goes to the strip
            // with the word.
            p.Part("M-44 40L-36 -16H36L44 40Z", Hemp, 7);
            p.Part("M-36 -16L-24 -34H24L36 -16Z", Hemp.Light(.35f), 3);
            p.Part("M-20 -32H20L26 40H-26Z", c, 0);
            p.Word("礼", 0, 30, 36, Ink.GoldHigh);
            p.Cord("M-37 -8H37M0 -34V-8", Red.Dark(.25f), 3.4f);
            p.Cord("M0 -34Q-24 -56 -26 -42Q-22 -32 0 -34Q24 -56 26 -42Q22 -32 0 -34", Red.Dark(.2f), 4);
        },
        ["knapsack"] = Bundle,
        ["bindle"] = (p, c) =>
        {
            p.Turned(-6, 4, -34, () => p.Part("M-62 -4H62V3H-62Z", Wood, 2));
            // The bundle comes after the stick and covers part of it, at .74 of the size it has as
            // a knapsack.
            p.Turned(22, 12, 10, () => Bundle(p, c), .74f);
        },
        ["mooncake-box"] = (p, c) =>
        {
            p.Part("M-50 6Q-50 34 0 42Q50 34 50 6Z", Red, 6);
            p.Disc(0, 4, 50, 20, Red.Light(.14f), 0);
            p.Spot(0, 5, 43, 15, Ink.Hex("#5E1F24"));
            p.Part("M-34 -8Q-36 16 0 18Q36 16 34 -8Z", c.Dark(.15f), 4);
            p.Disc(0, -10, 34, 17, c, 0);
            // .5236 is a twelfth of a full turn in radians, so 12 spots close the ring. The radii
            // 28 and 13 stay inside the cake's 34 and 17 and keep the same slant of view: i = 3
            // lands at about 0 3.
            for (int i = 0; i < 12; i++) p.Spot(MathF.Cos(i * .5236f) * 28, -10 + MathF.Sin(i * .5236f) * 13, 3.2f, 2.2f, c.Dark(.4f));
            p.Word("圆", 0, -2, 25, c.Dark(.55f));
            p.Mark("M-44 18Q0 44 44 18", Ink.GoldHigh, 3.4f);
        },
        ["persimmons"] = (p, c) => p.Bowl(China, c.Dark(.4f), () =>
        {
            // The order is the depth: left, right and upper fruit first, then the one in front
            // that overlaps them.
            foreach (var (x, y) in ((float, float)[])[(-20, -18), (20, -18), (0, -32), (0, -12)])
            {
                p.Disc(x, y, 18, 15, c, 5);
                p.Part($"M{x - 9} {y - 11}L{x} {y - 7}L{x + 9} {y - 11}L{x + 5} {y - 16}H{x - 5}Z", Leaf, 2);
                p.Spot(x - 8, y - 3, 3.4f, 2.6f, SKColors.White.Alpha(.85f));
            }
        }, Blue),
        ["harvest-basket"] = (p, c) =>
        {
            // The handle and the food come before the basket, whose front from y 0 down covers
            // their lower ends.
            p.Cord("M-40 4C-40 -66 40 -66 40 4", c.Dark(.2f), 6);
            p.Turned(-24, -4, -24, () => p.Part("M-9 12Q-13 -20 0 -36Q13 -20 9 12Z", Ink.Hex("#E8832E"), 3));
            p.Turned(-34, -36, -24, () => p.Part("M-3 0L-8 -12L0 -8L6 -14L5 0Z", Leaf, 1.5f));
            p.Part("M-16 6C-22 -30 -2 -44 6 -30C16 -42 30 -26 20 6Z", Leaf.Light(.25f), 4);
            p.Mark("M3 4Q-2 -16 5 -28M-8 2Q-10 -14 -4 -22M12 2Q16 -14 12 -22", Ink.White, 3);
            p.Disc(30, -4, 15, 15, Red, 4);
            p.Spot(25, -9, 3, 2.6f, SKColors.White);
            p.Part("M-48 0H48L38 42H-38Z", c, 6);
            // Three rows of six stitches; i / 6 % 2 moves the middle row by 6, as in weaving.
            // Stitch 7 begins at x -17, y 21.
            for (int i = 0; i < 18; i++) p.Mark($"M{-36 + i % 6 * 13 + i / 6 % 2 * 6} {10 + i / 6 * 11}h7", c.Dark(.4f), 4);
            p.Part("M-51 -3H51V7H-51Z", c.Light(.2f), 2);
        },
        ["lots"] = (p, c) =>
        {
            foreach (var (x, y, turn) in ((float, float, float)[])[(-14, -20, -14), (12, -22, 12), (-2, -36, 4)]) p.Turned(x, y, turn, () =>
            {
                p.Part("M-7 -34L0 -40L7 -34V40H-7Z", Ink.Hex("#EBD8A4"), 3);
                // The red tip repeats the upper points of the stick, so both paths have to keep
                // the same point and width.
                p.Part("M-7 -34L0 -40L7 -34V-18H-7Z", Red, 0);
                p.Mark("M0 -10V8", Ink.Black, 3.4f);
            });
            // The holder comes after the sticks and hides their lower ends, so they seem to stand
            // in it.
            p.Part("M-31 -6H31L27 50Q0 58 -27 50Z", c, 8);
            p.Part("M-32 -6Q0 4 32 -6V4Q0 14 -32 4ZM-29 36Q0 44 29 36L28 45Q0 53 -28 45Z", c.Dark(.3f), 0);
            p.Word("签", 0, 33, 29, Red.Dark(.15f));
        },
        ["sewing-kit"] = (p, c) =>
        {
            p.Part("M-30 -42H30V-30H-30ZM-30 30H30V42H-30Z", Wood, 3);
            p.Part("M-22 -30H22V30H-22Z", c, 6);
            p.Mark("M-21 -22L21 -17M-21 -11L21 -6M-21 0L21 5M-21 11L21 16M-21 22L21 27", c.Dark(.35f), 3);
            p.Cord("M22 22Q50 26 46 0Q42 -14 36 -32", c, 3);
            p.Turned(38, -8, 14, () => { p.Cord("M0 -44V40", Pencil.Steel, 3.4f); p.Spot(0, -39, 1.4f, 4, Ink.Black); });
        },
    };

    /// <summary>
    /// Shared by the signed trunk and the locked chest. The word decides the front: a text gets a
    /// round plate, an empty string gets a lock. It must not be null, since its length is read.
    /// </summary>
    static void Trunk(Pencil p, SKColor c, string word)
    {
        p.Part("M-50 -12H50V40H-50Z", c, 7);
        p.Part("M-52 -12Q-50 -40 -30 -40H30Q50 -40 52 -12Z", c.Light(.14f), 6);
        // e mirrors the metal band: it runs from 36 to 51 on the right and from -51 to -36 on the
        // left.
        foreach (int e in (int[])[-1, 1]) p.Part($"M{e * 51} -36H{e * 36}V41H{e * 51}Z", Ink.Gold, 3);
        p.Part("M-52 -15H52V-8H-52Z", Ink.Gold, 2);
        if (word.Length > 0)
        {
            p.Disc(0, 4, 23, 23, Ink.GoldHigh, 4);
            p.Word(word, 0, 15, 31, c.Dark(.55f));
            // Leaves here so that the lock is not drawn over the plate.
            return;
        }
        p.Disc(0, -8, 14, 14, Ink.GoldHigh, 3);
        p.Part("M-3 -10A3 3 0 1 1 3 -10L5 0H-5Z", Ink.Black, 0);
    }

    /// <summary>A bundle: a knotted cloth around a traveller's things.</summary>
    static void Bundle(Pencil p, SKColor c)
    {
        p.Part("M-48 14C-50 -14 -24 -26 0 -26C24 -26 50 -14 48 14C46 38 26 44 0 44C-26 44 -46 38 -48 14Z", c, 8);
        p.Mark("M-14 -22Q-32 -4 -38 18M14 -22Q32 -4 38 18M0 -18Q-6 4 -4 20", c.Dark(.3f), 3);
        p.Part("M-4 -22C-22 -52 -46 -50 -42 -36C-38 -26 -18 -22 -4 -18ZM4 -22C22 -52 46 -50 42 -36C38 -26 18 -22 4 -18Z", c.Light(.15f), 5);
        // The knot comes after the two ends of the cloth and hides the place where they meet at y
        // -22.
        p.Disc(0, -22, 11, 10, c.Dark(.08f), 4);
        foreach (var (x, y) in ((float, float)[])[(-22, 24), (16, 10), (4, 32), (30, 26), (-26, 4)]) p.Spot(x, y, 4, 4, Ink.White.Alpha(.8f));
    }

    /// <summary>
    /// Draws the bag without a mark; the purse adds a coin and the jade pouch its stones. The cord
    /// has its own colour, so it can stand out from the cloth.
    /// </summary>
    static void Bag(Pencil p, SKColor c, SKColor cord)
    {
        p.Part("M-13 -22C-50 -6 -52 42 -28 46H28C52 42 50 -6 13 -22Z", c, 8);
        p.Part("M-13 -24L-26 -42L-12 -39L0 -46L12 -39L26 -42L13 -24Z", c.Light(.14f), 4);
        p.Mark("M-9 -16Q-24 -4 -30 12M9 -16Q24 -4 30 12", c.Dark(.3f), 3);
        // The cord runs over the seam between the body, which begins at -22, and the gathered
        // neck, which ends at -24.
        p.Cord("M-15 -22Q0 -15 15 -22M10 -20Q26 -18 28 -4M10 -20Q20 -12 18 2", cord, 3.6f);
    }
}
