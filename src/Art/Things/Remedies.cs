/*
 * Holds pictures of medicines as drawing functions by name, which Things merges with those of
 * other classes. All has the plain pictures, Signed those that also get a character to write.
 * Things measures each picture once by name and scales it to its icon, so the pictures here need
 * no common size or centre, but must stay within -150 to 150, and their extent shouldn't depend on
 * the colour c. Within a picture, later calls paint over earlier ones.
 */
using SkiaSharp;
using static Qelmarch.Art.Materials;

namespace Qelmarch.Art;

/// <summary>Medicines.</summary>
static class Remedies
{
    /// <summary>
    /// A key must not occur in another set that Things merges into its plain table, since building
    /// the dictionary throws on duplicates.
    /// </summary>
    public static readonly Dictionary<string, Action<Pencil, SKColor>> All = new()
    {
        ["pills"] = (p, c) =>
        {
            foreach (var (x, y) in ((float, float)[])[(0, -20), (-22, 14), (22, 14)])
            {
                p.Disc(x, y, 23, 22, c, 6);
                p.Spot(x - 8, y - 8, 5, 4, SKColors.White.Alpha(.85f));
            }
        },
        ["plaster"] = (p, c) => p.Turned(0, 0, -10, () =>
        {
            p.Part("M-42 -40H30L44 -26V40H-42Z", Hemp, 6);
            // This triangle lies on the inner side of the corner cut from the sheet, so it looks
            // folded over.
            p.Part("M30 -40V-26H44Z", Hemp.Light(.5f), 0);
            p.Disc(0, 2, 28, 27, c, 5);
            p.Mark("M-18 -4Q-14 -16 -2 -18", SKColors.White.Alpha(.75f), 4.5f);
            p.Mark("M-36 -30v8M-36 -12v8M-36 6v8M-36 24v8M38 -14v8M38 4v8M38 22v8", Red, 2.6f);
        }),
        ["ginseng"] = (p, c) =>
        {
            p.Part("M-14 -28Q-20 -6 -16 10Q-20 34 -34 46L-26 48Q-12 40 -4 20Q0 40 16 54L22 50Q8 34 10 12Q26 20 34 12L40 14Q34 2 16 0Q18 -20 10 -28Z", c, 6);
            // The strokes at (-34, 46), (22, 50) and (40, 14) start at the tips of the root's
            // limbs; move them along with the outline.
            p.Mark("M-12 -16h10M0 -8h10M-12 2h9M-2 12h8M-34 46q-8 2 -12 8M22 50q6 4 14 2M40 14q8 2 12 -4M-16 10q-14 4 -20 -2", c.Dark(.35f), 2.6f);
            p.Part("M-8 -26L-6 -38H2L4 -26Z", c.Dark(.15f), 2);
            foreach (int e in (int[])[-1, 1]) p.Turned(-2, -36, e * 50, () => p.Part("M0 0Q-11 -12 0 -28Q11 -12 0 0Z", Leaf, 3));
            // The berries stand at x = -6, -1.6 and 2.8, the middle one 5 higher.
            for (int i = 0; i < 3; i++) p.Disc(-6 + i * 4.4f, -46 + i % 2 * -5, 4.4f, 4.4f, Red, 1);
        },
        ["medicine-pot"] = (p, c) =>
        {
            // Handle and spout come before the pot, which covers their inner ends.
            p.Part("M-30 6L-58 -10L-54 -20L-28 -10Z", c.Dark(.1f), 3);
            p.Part("M28 -12L46 -26L54 -20L36 2Z", c, 3);
            p.Part("M-34 -18C-48 8 -36 34 -20 38H20C36 34 48 8 34 -18Z", c, 8);
            p.Mark("M-30 -2Q-33 12 -26 24", c.Light(.55f), 4);
            p.Part("M-36 -20Q-30 -34 0 -35Q30 -34 36 -20Q0 -12 -36 -20Z", c.Dark(.25f), 4);
            p.Disc(0, -37, 7, 5, c.Dark(.35f), 2);
            p.Part("M-15 0H15V28H-15Z", Ink.Paper, 0);
            p.Word("药", 0, 23, 25, Red);
            p.Steam(-46, 15);
        },
        ["elixir"] = (p, c) =>
        {
            p.Part("M-44 -2L-40 -40H40L44 -2Z", Red.Dark(.3f), 0);
            p.Part("M-34 -4L-31 -34H31L34 -4Z", Ink.Hex("#D9A53A"), 0);
            p.Glow(0, -6, 42, Ink.Hex("#FFE08A").Alpha(.85f));
            p.Disc(0, -6, 22, 22, c, 7);
            p.Spot(-8, -14, 6, 4.4f, SKColors.White.Alpha(.9f));
            p.Mark("M-14 4Q0 -8 14 2", Ink.GoldHigh, 3);
            // The front of the box is painted after the pill and hides its lower part: the rim
            // dips to y = 9 in the middle, while the pill reaches down to 16.
            p.Part("M-48 2Q0 16 48 2L44 36H-44Z", Red, 6);
            p.Part("M-9 10H9V24H-9Z", Ink.Gold, 1.5f);
            p.Mark("M-38 28H-16M38 28H16", Ink.GoldHigh, 3);
        },
        ["silver-needles"] = (p, c) => p.Turned(0, 0, -14, () =>
        {
            p.Part("M-46 -22H40V34H-46Z", c, 5);
            p.Part("M-46 -2H40V10H-46Z", c.Dark(.3f), 0);
            for (int i = 0; i < 4; i++)
            {
                // Needles stand at x = -34, -16, 2 and 20, with tops at -44 and -37 in turn. Each
                // head is centred 2 above its needle's top.
                float x = -34 + i * 18;
                p.Cord($"M{x} {-44 + i % 2 * 7}V24", Pencil.Steel, 4);
                p.Disc(x, -46 + i % 2 * 7, 5.4f, 6, Ink.Gold, 1);
            }
            // Painted over the needles, this strip seems to hold them against the cloth. The
            // darker one beneath shows for 2 along its lower edge.
            p.Part("M-46 -2H40V8H-46Z", c.Light(.25f), 0);
            p.Part("M38 -26Q54 -26 54 6Q54 38 38 38Q30 6 38 -26Z", c.Dark(.1f), 5);
            p.Mark("M44 -18Q48 6 44 30", c.Light(.4f), 3);
        }),
        ["sweet-dream"] = (p, c) =>
        {
            p.Part("M-44 20Q-54 14 -48 4Q0 -8 48 4Q54 14 44 20Q54 34 46 44Q0 52 -46 44Q-54 34 -44 20Z", Ink.Hex("#F0E6F4"), 7);
            // The outer edge of each end piece repeats points of the pillow's outline, so all
            // three paths have to change together.
            p.Part("M-44 20Q-54 14 -48 4L-34 1Q-26 24 -34 47L-46 44Q-54 34 -44 20Z", c, 0);
            p.Part("M44 20Q54 14 48 4L34 1Q26 24 34 47L46 44Q54 34 44 20Z", c.Dark(.15f), 0);
            p.Mark("M-14 22q5 6 10 0M6 22q5 6 10 0M-3 33q4 4 8 0", c.Dark(.4f), 3);
            p.Spot(-6, -10, 4, 3.4f, SKColors.White);
            p.Part("M-26 -22Q-40 -22 -38 -36Q-36 -46 -24 -44Q-20 -58 -4 -56Q8 -62 16 -52Q34 -54 34 -38Q36 -22 20 -22Z", SKColors.White, 5);
            p.Part("M2 -52Q-12 -48 -8 -36Q-2 -26 10 -31Q0 -34 -1 -42Q-1 -48 2 -52Z", Ink.Hex("#F2C24E"), 1.5f);
        },
        ["insoles"] = (p, c) =>
        {
            // The right one is painted first and lies under the left. Both have the same outline,
            // only turned and not mirrored.
            foreach (int e in (int[])[1, -1]) p.Turned(e * 19, e * 3, e * 9, () =>
            {
                p.Part("M-14 -44Q0 -56 13 -44Q20 -26 12 -4Q18 22 10 42Q0 50 -10 42Q-17 22 -11 -2Q-20 -26 -14 -44Z", c, 4);
                p.Mark("M-10 -38Q0 -47 9 -38Q14 -24 8 -4Q12 20 7 36Q0 42 -7 36Q-12 20 -7 -2Q-14 -24 -10 -38", c.Dark(.35f), 1.8f);
                p.Flower(0, -24, Red);
                p.Mark("M0 -16Q4 4 0 26M1 4q7 -2 8 -8M1 16q-7 -2 -8 -8", Leaf.Dark(.2f), 3);
            });
        },
        ["weak-knees"] = (p, c) =>
        {
            p.Part("M-30 -50H30L34 -22Q20 -10 28 6Q40 20 26 36H12Q20 20 8 8Q0 -2 0 -16Q-2 0 -12 8Q-24 22 -10 36H-26Q-42 20 -28 4Q-20 -8 -34 -22Z", c, 5);
            p.Part("M-32 -56H32V-46H-32Z", Red, 1.5f);
            p.Part("M-28 34H-8L-6 46H-40Q-40 36 -28 34ZM8 34H28Q46 36 44 46H10Z", Ink.Hex("#3A3A44"), 3);
            // Each t mirrors the control point before it, so the second half of a line swings to
            // the other side and makes a wave.
            p.Mark("M-50 -2q-7 6 0 12t0 12M50 -2q7 6 0 12t0 12", SKColors.White.Alpha(.85f), 3.6f);
        },
    };

    /// <summary>
    /// Things looks for the whole name among the plain pictures first and only then splits off a
    /// last character after a hyphen. "pills" can therefore stand in both tables: alone it gives
    /// three pills, with a sign this bottle. The sign is exactly one char.
    /// </summary>
    public static readonly Dictionary<string, Action<Pencil, SKColor, char>> Signed = new()
    {
        ["pills"] = (p, c, word) =>
        {
            p.Part("M-9 -38C-9 -24 -34 -20 -34 8C-34 32 -22 42 -14 44H14C22 42 34 32 34 8C34 -20 9 -24 9 -38Z", c, 8);
            p.Mark("M-25 4Q-25 -10 -14 -17", SKColors.White.Alpha(.75f), 4.4f);
            p.Part("M-11 -40H11L9 -56Q0 -60 -9 -56Z", Red, 3);
            p.Cord("M-11 -36H11", Ink.GoldHigh, 3);
            // The label must precede the word, which would otherwise be covered.
            p.Part("M-17 -6H17V32H-17Z", Ink.Paper, 0);
            p.Word($"{word}", 0, 25, 33, Red.Dark(.2f));
            p.Disc(34, 40, 9.5f, 9, c.Dark(.35f), 3);
            p.Spot(31, 37, 2.4f, 2, SKColors.White);
        },
    };
}
