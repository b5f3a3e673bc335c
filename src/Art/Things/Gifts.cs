/*
 * Draws small pictures by name: a table leads from a string key to a routine that paints one
 * object with a Pencil in a given main colour. Building the table paints nothing; a caller looks
 * up a key and invokes the routine, which then issues its strokes in order. That order is the
 * layering, since later shapes lie over earlier ones and hide their joins. Coordinates are centred
 * near 0, 0 with y growing downwards, and most shades are derived from the colour passed in, so
 * one routine serves differently tinted objects. The routines keep no state between calls and
 * share only fixed colours.
 */
using SkiaSharp;
using static Qelmarch.Art.Materials;

namespace Qelmarch.Art;

/// <summary>Keepsakes: things of which their giver had only one.</summary>
static class Gifts
{
    /// <summary>
    /// These three are shared by several entries, so a new value shows in more than one picture:
    /// Flame, for instance, colours the crown's jewel, the spots on the wings and the glow of three
    /// lights. The routines read them when invoked, not while the table is being built.
    /// </summary>
    static readonly SKColor Ember = Ink.Hex("#F0843A"), Flame = Ink.Hex("#FFE08A"), Brass = Ink.Hex("#D0A048");

    /// <summary>
    /// Keys are matched exactly, including case. Entries are set through the indexer, so a key
    /// written twice would not throw; the later routine would silently replace the earlier one.
    /// </summary>
    public static readonly Dictionary<string, Action<Pencil, SKColor>> All = new()
    {
        ["rolling-pin"] = (p, c) => p.Turned(0, 0, -42, () =>
        {
            // The handles are one long piece from -62 to 62, painted first so that the barrel,
            // from -40 to 40, covers its middle. All of it is drawn lying flat, and the
            // surrounding turn sets the slant.
            p.Part("M-62 -6Q-66 0 -62 6H62Q66 0 62 -6Z", c.Dark(.28f), 3);
            p.Part("M-40 -17Q-46 0 -40 17H40Q46 0 40 -17Z", c, 7);
            p.Mark("M-32 -9H14M22 -9H28", c.Light(.6f), 4);
            p.Spot(-8, 5, 12, 4, Ink.White.Alpha(.6f));
            p.Spot(20, 8, 7, 3, Ink.White.Alpha(.6f));
        }),
        ["five-coins"] = (p, c) =>
        {
            p.Cord("M-52 -40Q-44 -8 -16 8Q14 24 50 22", Red, 5);
            // The cord is already down, so the coins cover it where they sit. Where two coins
            // overlap, the later tuple lies on top.
            foreach (var (x, y) in ((int, int)[])[(-44, -24), (-26, 0), (0, 14), (26, 20), (46, 2)])
            {
                p.Disc(x, y, 17, 17, c, 5);
                // A 10 by 10 square about the coin's centre: for the coin at 0, 14 it runs from
                // -5, 9 to 5, 19. It is black paint rather than an opening, so the cord does not
                // show through.
                p.Part($"M{x - 5} {y - 5}h10v10h-10Z", Ink.Black, 0);
                p.Mark($"M{x - 11} {y - 6}Q{x - 8} {y - 12} {x - 2} {y - 12}", c.Light(.7f), 3);
            }
        },
        ["endless-bill"] = (p, c) =>
        {
            // the part that was read out lies on the ground
            p.Part("M-58 44Q-20 26 12 42Q40 54 60 40V56Q36 70 8 58Q-22 44 -58 60Z", c.Dark(.14f), 4);
            // Painted after the strip on the ground, so the hanging sheet hides the place where
            // the two meet. The roll's end at y -52 then closes its top edge at -50.
            p.Part("M-30 -50H34Q28 -8 38 34Q16 46 -10 34Q-34 24 -34 4Q-24 -20 -30 -50Z", c, 8);
            p.Disc(2, -52, 38, 9, c.Dark(.08f), 5);
            foreach (int y in (int[])[-32, -16, 0, 16]) p.Mark($"M-18 {y}H8", Ink.Hex("#5A4A3A"), 4);
            // Only the first three of the four rows get a red mark; the row at y 16 has none.
            foreach (int y in (int[])[-32, -16, 0]) p.Mark($"M18 {y}H24", Red, 5);
        },
        ["worn-brick"] = (p, c) =>
        {
            // The three faces share corners, with 24, 6 belonging to all of them. Move a shared
            // corner in each path that uses it, or a gap opens. Light top, plain front and dark
            // end give the brick its depth.
            p.Part("M-60 -14L-24 -38L60 -22L24 6Z", c.Light(.18f), 5);
            p.Part("M-60 -14L24 6V42L-60 20Z", c, 7);
            p.Part("M24 6L60 -22V12L24 42Z", c.Dark(.2f), 5);
            // two hollows where a person has stood for long
            p.Disc(-14, -18, 17, 6, c.Dark(.12f), 0);
            p.Disc(20, -12, 17, 6, c.Dark(.12f), 0);
            p.Mark("M-46 0L-20 6M-36 14L-6 22", c.Dark(.3f), 4);
        },
        ["spice-box"] = (p, c) =>
        {
            p.Part("M-62 -24H62V34Q0 46 -62 34Z", c, 8);
            foreach (var (x, spice) in ((int, string)[])[(-39, "#5E7A3C"), (0, "#C8402C"), (39, "#F4F0E4")])
            {
                // Compartments are 34 wide and stand 39 apart, which leaves 5 of the box showing
                // between them: the first ends at -22 and the second begins at -17.
                p.Part($"M{x - 17} -14H{x + 17}V20H{x - 17}Z", c.Dark(.5f), 0);
                // The heap's curve does not reach its control point at y -14. It starts and ends
                // at 4, so its crest is halfway, at -5, and 9 units of the dark compartment stay
                // visible above it.
                p.Part($"M{x - 17} 20V4Q{x} -14 {x + 17} 4V20Z", Ink.Hex(spice), 0);
            }
            p.Mark("M-54 -19H54", c.Light(.5f), 4);
        },
        ["palm-print"] = (p, c) => p.Turned(0, 0, -6, () =>
        {
            p.Part("M-40 -60H40V60L24 54L8 60L-8 54L-24 60L-40 54Z", c, 8);
            p.Disc(0, 16, 19, 20, Red, 0);
            // Each finger is a disc drawn at 0, 0 inside its own turn, so it tilts about its own
            // centre. The last tuple, lower down and turned by 52, is the thumb.
            foreach (var (x, y, turn) in ((int, int, int)[])[(-15, -14, -14), (-5, -22, -4), (6, -21, 6), (16, -12, 16), (25, 10, 52)])
                p.Turned(x, y, turn, () => p.Disc(0, 0, 5, 14, Red, 0));
        }),
        ["phoenix-crown"] = (p, c) =>
        {
            foreach (int x in (int[])[-40, 40])
            {
                p.Cord($"M{x} 16V44", Brass, 3);
                // Only the bead at y 52 is red, so the test must change along with the list if the
                // strings are made longer or shorter.
                foreach (int y in (int[])[28, 40, 52]) p.Disc(x, y, 5, 5, y == 52 ? Red : Ink.GoldHigh, 2);
            }
            // Multiplying x alone by -1 or 1 mirrors the wing. Its inner corners, 14, -10 and 38,
            // 8, end up under the crown's body, which therefore has to be painted afterwards.
            foreach (int side in (int[])[-1, 1])
                p.Part($"M{side * 14} -10Q{side * 34} -44 {side * 60} -30Q{side * 46} -20 {side * 50} -6Q{side * 38} -8 {side * 38} 8Z", Brass, 4);
            p.Part("M-42 20Q-44 -6 -18 -12Q-14 -42 0 -54Q14 -42 18 -12Q44 -6 42 20Q0 32 -42 20Z", c, 8);
            p.Part("M-42 12Q0 26 42 12V22Q0 36 -42 22Z", Ink.GoldHigh, 3);
            p.Disc(0, -10, 9, 11, Flame, 4);
            p.Disc(0, -38, 5, 6, Ink.White, 2);
            p.Mark("M-30 4Q-28 -2 -20 -4", c.Light(.6f), 4);
        },
        ["crab-shell"] = (p, c) =>
        {
            foreach (int e in (int[])[-1, 1])
            {
                // The arm goes down before the claw, and both before the shell, which hides the
                // arm's root at x 40.
                p.Part($"M{e * 40} -14Q{e * 62} -14 {e * 60} -32L{e * 50} -30Q{e * 50} -20 {e * 36} -22Z", c.Dark(.1f), 3);
                p.Part($"M{e * 48} -28Q{e * 34} -48 {e * 46} -66L{e * 54} -48L{e * 66} -64Q{e * 76} -42 {e * 62} -28Z", c, 5);
            }
            p.Part("M-54 -4L-44 -12L-42 -24L-30 -22L-20 -32L-10 -24H10L20 -32L30 -22L42 -24L44 -12L54 -4Q48 38 0 42Q-48 38 -54 -4Z", c, 9);
            p.Mark("M-26 2Q-16 12 -16 26M26 2Q16 12 16 26M-8 -8Q0 -4 8 -8", c.Dark(.35f), 4);
            p.Mark("M-40 2Q-38 -8 -26 -12", c.Light(.6f), 4.4f);
        },
        ["snow-scarf"] = (p, c) =>
        {
            // The stripes keep this blue whatever colour the scarf is given.
            SKColor stripe = Ink.Hex("#7FA8C0");
            // The far side of the loop, darkened and painted first. The near side comes after the
            // two hanging ends, so it covers their upper edges like a wrap.
            p.Part("M-42 -30Q0 -58 42 -30L36 -8Q0 -26 -36 -8Z", c.Dark(.3f), 4);
            p.Part("M-22 6L4 8L-6 44L-34 38Z", c.Dark(.1f), 5);
            p.Mark("M-23 23L-5 27", stripe, 6);
            p.Part("M4 8L30 2L42 56L14 62Z", c, 6);
            p.Mark("M14 33L32 29M17 47L35 43", stripe, 6);
            p.Mark("M18 61V69M27 59V67M36 57V65", c.Dark(.2f), 4);
            p.Part("M-46 -34Q-26 -8 8 -10Q34 -12 46 -34Q58 -2 36 12Q4 26 -28 14Q-58 2 -46 -34Z", c, 8);
            p.Mark("M-38 -8Q-14 8 16 3", c.Dark(.18f), 3.4f);
            foreach (var (x, y) in ((int, int)[])[(-30, 4), (2, 12), (32, -6)]) p.Disc(x, y, 4, 4, Ink.White, 1);
        },
        ["torn-page"] = (p, c) => p.Turned(0, 0, 9, () =>
        {
            // The left edge is the torn one: its points swing between x -28 and -38, while the
            // right edge is straight.
            p.Part("M-30 -58H36V54L4 36L-28 54L-36 38L-29 24L-37 8L-30 -8L-38 -24L-30 -40Z", c, 8);
            p.Mark("M-16 -46V26M23 -46V32", c.Dark(.3f), 3);
            // Ten above seven reads as seventeen down the page. Both characters stand at x 4,
            // about the middle of the column between the rules at -16 and 23.
            p.Word("十", 4, -16, 34, Ink.Hex("#5A4A3A"));
            p.Word("七", 4, 16, 34, Ink.Hex("#5A4A3A"));
        }),
        ["gaping-shoes"] = (p, c) =>
        {
            // the soles hang open like mouths
            foreach (var (x, y) in ((int, int)[])[(-16, -22), (8, 16)])
                p.Turned(x, y, 0, () =>
                {
                    // The dark inside of the mouth, a wedge that opens from the point 8, 8 towards
                    // the toe. It is painted first so that the sole and the upper overlap its
                    // edges and leave only the gap dark.
                    p.Part("M8 8L50 4L52 28Z", Ink.Hex("#3A2A26"), 0);
                    p.Part("M-50 8H10Q38 14 54 28L48 37Q30 22 8 20H-50Z", Hemp, 4);
                    p.Part("M-50 10Q-56 -16 -48 -40Q-32 -32 -14 -38Q-10 -20 10 -20Q48 -18 54 6Q36 12 14 11Z", c, 7);
                    p.Part("M-48 -40Q-32 -50 -14 -38Q-32 -30 -48 -40Z", c.Dark(.5f), 0);
                    p.Part("M8 -14L25 -12L23 2L6 1Z", c.Light(.35f), 2);
                });
        },
        ["hand-parasol"] = (p, c) => p.Turned(0, 0, 14, () =>
        {
            // Stem, underside and cap are painted from the bottom up, so the cap hides where the
            // other two end.
            p.Part("M-6 6Q-4 40 -8 58Q0 66 9 58Q5 40 7 6Z", Rice, 4);
            p.Part("M-56 4Q0 22 56 4L50 14Q0 30 -50 14Z", Rice.Dark(.15f), 3);
            p.Part("M-62 6Q-56 -52 0 -54Q56 -52 62 6Q0 24 -62 6Z", c, 8);
            p.Mark("M-48 -10Q-42 -30 -26 -38", c.Light(.6f), 4.4f);
            // blue spots where fingers touched the mushroom
            foreach (var (x, y, turn, size) in ((int, int, int, float)[])[(4, -18, 0, 1), (-34, -4, -24, .7f), (40, -4, 24, .7f)])
                p.Turned(x, y, turn, () =>
                {
                    SKColor blue = Ink.Hex("#3F78B0");
                    p.Spot(0, 6, 9, 9, blue);
                    // Five strokes spread from the palm: four upwards and one out to the side as
                    // the thumb. The two outer prints reuse these numbers at size .7.
                    p.Mark("M-6 2L-9 -9M-2 0L-3 -14M3 0L4 -14M7 3L11 -8M-7 8L-15 3", blue, 5);
                }, size);
        }),
        ["bitten-string"] = (p, c) =>
        {
            // Only the reel is tilted. The string and the bird below are outside this turn, so
            // their coordinates belong to the whole picture.
            p.Turned(-16, 20, -24, () =>
            {
                p.Mark("M0 20V58", Wood.Dark(.25f), 9);
                p.Part("M-32 -20H32V20H-32Z", c, 6);
                p.Mark("M-20 -18L-14 18M-8 -18L-2 18M4 -18L10 18M16 -18L22 18", c.Dark(.3f), 3);
                foreach (int x in (int[])[-38, 38]) p.Part($"M{x - 7} -30H{x + 7}V30H{x - 7}Z", Wood, 5);
            });
            // The string is laid before both halves of the beak, which close over its end at 40,
            // -42.
            p.Cord("M-12 0Q10 -22 40 -42", c, 4.4f);
            // The lower beak runs to x 70 but the head, painted next, begins at 59 (84 - 25), so
            // its root is hidden. The upper beak comes after the head and lies on it.
            p.Part("M70 -44L50 -40Q42 -34 36 -28Q52 -22 70 -30Z", Brass.Dark(.15f), 3);
            p.Disc(84, -50, 25, 25, Hemp, 6);
            p.Part("M60 -58Q66 -82 92 -78Q110 -70 109 -52Q88 -66 60 -58Z", Ink.Hex("#4F7396"), 3);
            p.Part("M72 -66Q42 -74 28 -54Q22 -42 30 -30Q36 -44 52 -44L72 -44Z", Brass, 6);
            p.Mark("M80 -52Q86 -47 92 -52", Ink.Black, 4);
        },
        ["wing-lamp"] = (p, c) =>
        {
            SKColor wing = Ink.Hex("#8A6FA8");
            foreach (int e in (int[])[-1, 1])
            {
                // The sign e flips x only, so both wings share one path. Their roots at x 10
                // disappear under the lantern's body, which is painted later.
                p.Part($"M{e * 10} -8Q{e * 34} -58 {e * 66} -44Q{e * 74} -18 {e * 52} 0Q{e * 62} 26 {e * 38} 30Q{e * 18} 26 {e * 10} 10Z", wing, 5);
                p.Disc(e * 48, -26, 8, 8, Flame, 2);
                p.Mark($"M{e * 22} -10L{e * 40} -4M{e * 22} 2L{e * 38} 14", wing.Dark(.3f), 3);
            }
            // The glow lies over the wings but under the lantern, so it tints the wings without
            // washing out the body.
            p.Glow(0, 6, 46, Flame.Alpha(.7f));
            p.Mark("M0 -44V-28", Wood.Dark(.3f), 4);
            p.Part("M-14 -32H14L18 -24H-18Z", Wood.Dark(.2f), 3);
            p.Part("M-18 -24C-36 -8 -36 24 -16 36H16C36 24 36 -8 18 -24Z", c, 7);
            p.Mark("M-8 -22C-16 0 -16 18 -7 34M8 -22C16 0 16 18 7 34", c.Dark(.25f), 2.6f);
            p.Part("M-16 36H16L12 44H-12Z", Wood.Dark(.2f), 3);
            // The 44 matches the lower edge of the fitting above it, as the 50 does in foot-lamp;
            // change the two together.
            p.Tassel(Red, 44, 14);
        },
        ["lamp-shadow"] = (p, c) =>
        {
            p.Spot(0, -36, 30, 26, Flame.Alpha(.35f));
            p.Part("M0 -62Q16 -42 0 -26Q-16 -42 0 -62Z", Ember, 3);
            p.Part("M0 -46Q7 -36 0 -29Q-7 -36 0 -46Z", Flame, 0);
            p.Part("M-22 -20H22L14 -8H-14Z", Brass, 4);
            // The given colour goes to this shape below the lamp; flame and bowl have fixed
            // colours. The two light spots must follow, or it would cover them.
            p.Part("M-48 42Q-46 2 0 -2Q46 2 48 42Q20 54 0 46Q-22 54 -48 42Z", c, 6);
            p.Spot(-13, 22, 5, 6, Flame);
            p.Spot(13, 22, 5, 6, Flame);
        },
        ["drum-incense"] = (p, c) =>
        {
            p.Cord("M-20 -8C-48 -22 -44 -62 0 -62C44 -62 48 -22 20 -8", Red, 4.4f);
            foreach (int x in (int[])[-9, 0, 9])
            {
                // The sticks fan out because the upper x is 1.5 times the lower: 9 leads to 13.5,
                // -9 to -13.5, and the middle one stays upright. Their feet at y 0 are hidden by
                // the drum painted afterwards.
                p.Mark($"M{x} 0L{x * 1.5f} -32", Wood.Dark(.3f), 3.4f);
                p.Spot(x * 1.5f, -33, 3.4f, 3.4f, Ember);
                // The smoke rises from y -38 to -60 in two equal bends. The t command mirrors the
                // previous control point, so the first bend goes left and the second right.
                p.Mark($"M{x * 1.5f} -38q-7 -6 0 -11t0 -11", Ink.White.Alpha(.9f), 4);
            }
            p.Part("M-26 -6C-40 8 -36 34 -20 42H20C36 34 40 8 26 -6Q0 4 -26 -6Z", c, 7);
            p.Part("M-28 -10Q0 2 28 -10L27 0Q0 12 -27 0Z", c.Light(.25f), 3);
            p.Mark("M-27 14Q-28 26 -20 33", c.Light(.55f), 4);
        },
        ["jar-lid"] = (p, c) =>
        {
            p.Cord("M-40 10Q-30 48 0 54Q30 48 40 10", Red, 3.6f);
            p.Part("M-54 12Q-50 -26 0 -30Q50 -26 54 12Q0 32 -54 12Z", c, 8);
            p.Part("M-54 12Q0 32 54 12L52 22Q0 42 -52 22Z", c.Dark(.25f), 3);
            p.Disc(0, -34, 13, 10, c.Light(.15f), 5);
            p.Part("M0 -18L17 -2L0 14L-17 -2Z", Red, 0);
            // The y given to Word is not the middle of the character: here it is 7 below the
            // diamond's centre at -2 for size 20, and the stamp in stamped-ticket puts it 10 below
            // centre for size 25. Adjust it when the size changes.
            p.Word("酸", 0, 5, 20, Ink.GoldHigh);
            p.Mark("M-40 4Q-36 -14 -20 -19", c.Light(.6f), 4);
        },
        ["stamped-ticket"] = (p, c) =>
        {
            p.Cord("M-6 -26C-44 -36 -40 -64 0 -64C40 -64 44 -36 6 -26", Hemp.Dark(.2f), 4);
            p.Turned(0, 10, 6, () =>
            {
                // The notches in the sides are curves from y -6 to 6 with the control point at x
                // 24, so they cut in only to 28, 4 units deep. The paper has its own colour; only
                // the stamp takes the given one.
                p.Part("M-32 -38H32V-6Q24 0 32 6V42H-32V6Q-24 0 -32 -6Z", Ink.Paper, 6);
                p.Mark("M-20 -26H20M-20 -16H12M-22 0H22", Ink.Hex("#8A7A66"), 3);
                // The stamp sits inside the ticket's turn, so its place is measured on the ticket
                // and it moves along when the ticket does.
                p.Turned(4, 22, -12, () => { p.Mark("M-15 -15H15V15H-15Z", c, 4); p.Word("劫", 0, 10, 25, c); });
            });
            p.Disc(0, -27, 5, 5, Ink.White, 2);
        },
        ["snow-apron"] = (p, c) =>
        {
            p.Cord("M-18 -34Q0 -66 18 -34M-30 0Q-52 2 -56 22M30 0Q52 2 56 22", Ink.Hex("#7FA8C0"), 4);
            p.Part("M-20 -38H20L24 -8Q34 -4 36 4L40 46Q0 54 -40 46L-36 4Q-34 -4 -24 -8Z", c, 7);
            p.Part("M-34 0H34V8H-34Z", Ink.Hex("#7FA8C0"), 0);
            // The first two discs make a snowman: the body's top is at 19 and the head's bottom at
            // 23, so they overlap by 4, with the head in front. The others are loose flakes.
            foreach (var (x, y, r) in ((float, float, float)[])[(0, 31, 12), (0, 16, 7), (-22, 28, 4), (22, 20, 3), (-8, -20, 3.4f), (10, -26, 2.6f)])
                p.Disc(x, y, r, r, Ink.White, 1.5f);
            p.Spot(-3, 14, 1.6f, 1.6f, Ink.Black);
            p.Spot(3, 14, 1.6f, 1.6f, Ink.Black);
            // The remainder varies the icicles, and in C# it keeps the sign of x: -30 and 12 give
            // 0 and a tip at y 58, -10 gives -1 and 55, 31 gives 1 and 61.
            foreach (int x in (int[])[-30, -10, 12, 31]) p.Part($"M{x - 4} 47H{x + 4}L{x} {58 + x % 3 * 3}Z", Ink.White, 1.5f);
        },
        ["camel-bell"] = (p, c) =>
        {
            p.Cord("M-4 -34C-46 -34 -40 -64 0 -64C40 -64 46 -34 4 -34", Red, 6);
            // The clapper is painted before the bell. It reaches down to y 51 while the rim's
            // middle ends at 45, so only its lowest part shows.
            p.Disc(0, 42, 9, 9, c.Dark(.35f), 4);
            p.Part("M-14 -34Q0 -44 14 -34C28 -26 26 6 40 28Q0 46 -40 28C-26 6 -28 -26 -14 -34Z", c, 8);
            p.Part("M-40 28Q0 46 40 28L42 36Q0 54 -42 36Z", c.Light(.25f), 3);
            p.Mark("M-26 8Q0 18 26 8M-23 0Q0 10 23 0", c.Dark(.35f), 3);
            p.Mark("M-13 -22Q-19 -8 -21 -4", c.Light(.7f), 4.4f);
        },
        ["mirrored-shoes"] = (p, c) =>
        {
            // their reflection in the water, upside down
            foreach (var (turn, own, ink) in ((int, SKColor, float)[])[(0, c, 6), (180, c.Light(.35f).Alpha(.75f), 2)])
                foreach (int x in (int[])[-16, 14])
                    p.Turned(turn == 0 ? x : -x, 0, turn, () => p.Part("M-30 -4V-34Q-18 -42 -6 -34L0 -20Q26 -18 30 -4Z", own, ink));
            // The soles stand at y -4 and their turned copies begin at 4, which leaves a strip of
            // 8 around y 0 for the water line.
            p.Mark("M-58 0H-40M-30 2H34M42 0H58", Ink.White, 4);
            p.Mark("M-34 22H-10M4 30H30", Ink.White.Alpha(.8f), 3);
        },
        ["wiped-cloth"] = (p, c) =>
        {
            p.Part("M-46 -20L30 -40L48 14L-30 38Z", c.Dark(.12f), 4);
            p.Part("M-50 -8L36 -28L42 26Q0 30 -36 46Z", c, 7);
            p.Mark("M-40 4L34 -14M-34 34L38 16", Ink.Hex("#8FA0A8"), 3.4f);
            // The stain keeps its own colour and lies over the stripes, so it hides them where
            // they cross.
            p.Part("M-20 16Q-22 2 -8 4Q-4 -6 8 -2Q20 -8 20 6Q28 16 14 18Q8 28 -4 22Q-16 28 -20 16Z", Ink.Hex("#E8D2A4"), 0);
            p.Spot(28, 0, 4, 3, Ink.Hex("#E8D2A4"));
            p.Spot(-30, 20, 3, 2.4f, Ink.Hex("#E8D2A4"));
        },
        ["foot-lamp"] = (p, c) =>
        {
            p.Glow(4, 12, 62, Flame.Alpha(.8f));
            p.Cord("M-52 -46L24 -58", Wood, 6);
            p.Mark("M4 -54V-32", Wood.Dark(.4f), 3);
            p.Part("M-16 -34H24L28 -26H-20Z", Wood.Dark(.2f), 3);
            p.Part("M-20 -26C-42 -8 -42 30 -18 42H26C50 30 50 -8 28 -26Z", c, 7);
            p.Mark("M-14 -24C-24 0 -24 24 -12 40M22 -24C32 0 32 24 20 40", c.Dark(.25f), 2.6f);
            p.Part("M-16 42H24L20 50H-12Z", Wood.Dark(.2f), 3);
            p.Tassel(Red, 50, 16);
            // the print of a baby's left foot
            p.Part("M-4 28C-10 14 0 10 -2 0C-2 -8 14 -8 14 2C14 16 10 30 4 32Q-1 32 -4 28Z", Red, 0);
            // The toes shrink from 4 to 2 going right to left. Having the big toe on the right is
            // what makes this a left foot, so the order of radii matters.
            foreach (var (x, y, r) in ((float, float, float)[])[(14, -10, 4), (7, -13, 3), (1, -13, 2.6f), (-4, -10, 2.3f), (-8, -6, 2)])
                p.Spot(x, y, r, r, Red);
        },
        ["door-lock"] = (p, c) =>
        {
            // The shackle's ends at y -12 reach below the body's top edge at -16, and the body
            // painted next covers them.
            p.Mark("M-34 -12V-30Q-34 -38 -26 -38H30Q40 -38 40 -28V-12", Pencil.Iron, 8);
            p.Part("M-48 -16H44Q54 -16 54 -4T44 8H-48Q-56 -4 -48 -16Z", c, 8);
            p.Part("M-30 -16H-22V8H-30ZM22 -16H30V8H22Z", c.Dark(.25f), 0);
            p.Disc(0, -4, 6, 6, Ink.Black, 2);
            p.Mark("M-42 -10H-34M-16 -10H16", c.Light(.7f), 3);
            // The tilt comes from the place: x -30 turns by 12 and 29 by -11.6, so the keys spread
            // like a fan from y 10.
            foreach (var (x, size) in ((float, float)[])[(-30, 1), (-9, .9f), (11, .62f), (29, .62f)])   // two large ones, two small ones
                p.Turned(x, 10, -x * .4f, () =>
                {
                    p.Disc(0, 8, 7, 7, Brass.Light(.2f), 3);
                    p.Spot(0, 8, 3, 3, Ink.Black);
                    p.Part("M-3 14H3V44H-3ZM3 32H12V37H3ZM3 40H10V44H3Z", Brass.Light(.2f), 2);
                }, size);
        },
        ["borrowed-light"] = (p, c) =>
        {
            p.Glow(0, -8, 68, Flame);
            // Petals go from the outside in, so the middle one lies on top. For i 3 the foot runs
            // from 6 to 18 and the tip is at 63, -19; for i 0 the tip is at 0, -64. Even numbers
            // are white, and negative odd ones give -1, so they are tinted like the positive ones.
            foreach (int i in (int[])[-3, 3, -2, 2, -1, 1, 0])
                p.Part($"M{i * 4 - 6} 22L{i * 21} {-64 + i * i * 5}L{i * 4 + 6} 22Z", i % 2 == 0 ? Ink.White : c.Light(.3f), 0);
            // A plus sign in one path: 12 across, back to the middle and 6 up, then 12 down.
            foreach (var (x, y) in ((float, float)[])[(-38, -44), (36, -52), (48, -14)]) p.Mark($"M{x - 6} {y}h12m-6 -6v12", Ink.White, 3);
            // This and the red band come after the petals to cover their feet at y 22.
            p.Part("M-17 20H17L26 48Q0 56 -26 48Z", c.Light(.3f), 3);
            p.Part("M-20 14Q0 20 20 14V25Q0 31 -20 25Z", Red, 3);
            p.Cord("M10 24Q26 34 20 46M10 24Q30 24 34 34", Red, 4);
        },
        ["date-on-string"] = (p, c) =>
        {
            p.Cord("M-4 -20C-50 -30 -46 -64 0 -64C46 -64 50 -30 4 -20", Ink.Hex("#D0402E"), 5);
            p.Mark("M0 -30V-16", Wood, 5);
            p.Part("M0 -20C28 -22 36 2 32 22C28 44 12 50 0 50C-12 50 -28 44 -32 22C-36 2 -28 -22 0 -20Z", c, 8);
            p.Mark("M-8 -8Q-2 8 -10 24M10 -4Q16 14 8 32M-18 16Q-14 26 -18 34", c.Dark(.35f), 3);
            p.Mark("M-22 0Q-21 -9 -12 -13", Ink.White.Alpha(.85f), 5);
        },
        ["door-bar"] = (p, c) => p.Turned(0, 0, -32, () =>
        {
            p.Part("M-62 -13H62V13H-62Z", c, 8);
            p.Mark("M-54 -5H-30M-12 -6H40M-50 5H10M26 6H54", c.Dark(.25f), 3);
            foreach (int x in (int[])[-32, 32])
            {
                // The irons stand 9 beyond the wood on both sides (22 against 13), which is where
                // the nail holes at 16 and -16 find room.
                p.Part($"M{x - 9} -22H{x + 9}V22H{x - 9}Z", Pencil.Iron, 5);
                p.Spot(x, -16, 2.6f, 2.6f, Ink.Black);
                p.Spot(x, 16, 2.6f, 2.6f, Ink.Black);
            }
        }),
        ["thin-chopsticks"] = (p, c) =>
        {
            foreach (var (x, turn) in ((int, int)[])[(-10, 24), (12, 42)])
                p.Turned(x, 0, turn, () =>
                {
                    p.Part("M-7 -60H7L3 62H-3Z", c, 6);
                    // The stick narrows from 7 to 3 over its length, about 6.1 at y -34, so a half
                    // width of 6 there keeps the red end within the outline.
                    p.Part("M-7 -60H7L6 -34H-6Z", Red, 0);
                    p.Mark("M-6 -32H6M-6 -27H6", Ink.GoldHigh, 2.6f);
                    p.Mark("M-1 -20V20", c.Light(.45f), 3);
                });
        },
        ["bitten-lid"] = (p, c) =>
        {
            // a small bite
            p.Part("M38 -38A54 52 0 1 0 54 -8Q42 -4 40 -14Q28 -14 32 -26Q26 -34 38 -38Z", c, 8);
            // The right-hand seam starts at y -8 instead of near the top, because the bite has
            // taken the wood above it.
            p.Mark("M-24 -42V50M2 -50V54M28 -8V44", c.Dark(.28f), 3);
            p.Mark("M-44 8Q-44 -18 -32 -30", c.Light(.5f), 4);
            p.Part("M-34 -4H22V12H-34Z", c.Dark(.35f), 5);
            p.Mark("M-28 1H14", c.Light(.1f), 3);
        },
        ["last-thread"] = (p, c) =>
        {
            // The given colour is for the thread, not the cloth. The thread is painted first so
            // that the cloth hides its start at 12, 8, and the spot at the end marks where it
            // comes through.
            p.Cord("M12 8C40 20 8 40 -8 30S-30 40 -12 50S34 46 54 56", c, 6);
            p.Part("M-50 -46L20 -54L34 4L-30 18Z", Ink.White, 8);
            p.Part("M24 -34L34 4L-30 18L-37 -6Q0 -8 24 -34Z", Ink.Hex("#D8D2C4"), 0);
            p.Mark("M-36 0Q2 -2 30 -16", Ink.Hex("#8FA0A8"), 3.4f);
            p.Spot(12, 6, 4, 4, c);
        },
        ["boss-patch"] = (p, c) =>
        {
            p.Cord("M-56 -34Q-20 -30 -8 -14M26 -14Q44 -30 58 -44", c.Dark(.2f), 6);
            p.Part("M-36 -20Q0 -34 42 -16Q48 26 8 44Q-36 30 -36 -20Z", c, 8);
            p.Mark("M-28 -12Q2 -22 34 -9", c.Light(.4f), 4);
            // a corner of the old ticket
            p.Turned(-12, 28, 18, () => { p.Part("M-16 -10H14V20H-16Z", Ink.Paper, 4); p.Word("票", -1, 13, 19, Red); });
            // T mirrors the previous control point, from -20, 22 to 12, 2, so the seam dips on the
            // left and rises on the right. It is painted last to run across the ticket's corner as
            // well.
            p.Mark("M-36 12Q-20 22 -4 12T32 14", c.Dark(.35f), 3.4f);
        },
        ["bath-clogs"] = (p, c) =>
        {
            // Place and turn change sign together, giving -25, -5, -9 and 25, 5, 9. The outline is
            // symmetrical, so one path fits both feet.
            foreach (int e in (int[])[-1, 1])
                p.Turned(e * 25, e * 5, e * 9, () =>
                {
                    p.Part("M0 -52C20 -52 25 -32 21 -10C18 8 20 26 17 42Q0 56 -17 42C-20 26 -18 8 -21 -10C-25 -32 -20 -52 0 -52Z", c, 7);
                    p.Mark("M-8 8V42M7 10V44M0 -46V-36", c.Dark(.2f), 2.6f);
                    p.Part("M-26 -28Q0 -44 26 -28L24 2Q0 -12 -24 2Z", Pencil.Iron.Dark(.2f), 5);
                    p.Mark("M-17 -25Q0 -33 15 -26", Pencil.Iron.Light(.4f), 3);
                });
            foreach (var (x, y, r) in ((int, int, float)[])[(-58, 34, 8), (-46, 50, 5), (58, -38, 7), (50, -52, 4.5f)])
                p.Disc(x, y, r, r, Ink.White.Alpha(.85f), 2);
        },
        ["cactus-vest"] = (p, c) =>
        {
            p.Part("M-40 -44L-16 -50Q0 -30 16 -50L40 -44Q30 -20 42 0V46Q0 56 -42 46V0Q-30 -20 -40 -44Z", c, 8);
            p.Mark("M0 -36V50", c.Dark(.4f), 4);
            p.Mark("M-31 36H-12M12 36H31", c.Dark(.3f), 3);
            // Six tuples give twelve thorns. The mirrored one negates x and the turn but keeps y:
            // 40, -28, 60 becomes -40, -28, -60. A thorn's root is at the origin, so it turns
            // about the point where it sits.
            foreach (var (x, y, turn) in ((int, int, int)[])[(40, -28, 60), (43, 6, 90), (43, 30, 100), (22, -22, 20), (18, 4, 30), (26, 22, 60)])
                foreach (int side in (int[])[-1, 1]) p.Turned(side * x, y, side * turn, () => p.Part("M-4 3L0 -17L4 3Z", Ink.White, 2.4f));
        },
        ["torn-rope"] = (p, c) =>
        {
            p.Cord("M-56 -40Q-34 -30 -14 -8", c, 13);
            p.Cord("M56 44Q36 32 16 10", c, 13);
            foreach (var (x, y) in ((int, int)[])[(-48, -36), (-36, -28), (-26, -19), (48, 39), (37, 31), (27, 22)])
                p.Mark($"M{x - 4} {y + 5}L{x + 4} {y - 6}", c.Dark(.4f), 3);
            // Three loose strands from each end, starting just inside the thick cords. At 4.4
            // each, three of them make up about the rope's 13.
            p.Mark("M-16 -10Q-2 -12 4 -18M-16 -9Q-2 -4 2 2M-17 -7Q-12 4 -6 10M17 12Q4 12 -2 18M17 11Q6 4 8 -4M18 9Q14 0 18 -8", c, 4.4f);
            // the hand that holds on to it
            p.Turned(28, 24, 38, () =>
            {
                p.Part("M-14 -14Q0 -20 16 -14V14Q0 20 -14 14Z", Ink.Hex("#F0C8A0"), 5);
                p.Mark("M-6 -15V2M2 -16V2M10 -15V2", Ink.Hex("#B07850"), 3);
            });
        },
        ["salt-pan"] = (p, c) =>
        {
            // upside down, as a hat
            p.Part("M-50 22C-50 -24 -28 -44 0 -44C28 -44 50 -24 50 22Q0 36 -50 22Z", c, 8);
            p.Part("M-56 18Q0 36 56 18V27Q0 46 -56 27Z", c.Light(.15f), 5);
            // The q is relative, so multiplying its x values too mirrors the whole handle: the
            // ends land at 58, 20 and -58, 20.
            foreach (int x in (int[])[-1, 1]) p.Mark($"M{x * 50} 4q{x * 14} 2 {x * 8} 16", c.Dark(.3f), 6);
            p.Part("M-22 -38Q0 -52 24 -36Q30 -22 20 -26Q16 -12 8 -24Q0 -14 -6 -26Q-16 -10 -20 -26Q-30 -24 -22 -38Z", Ink.White, 3);
            p.Mark("M-38 6Q-38 -14 -28 -24", c.Light(.5f), 5);
            // The first four grains fall below the rim; the other three lie on the pan, so they
            // have to be painted after it.
            foreach (var (x, y) in ((int, int)[])[(-34, 46), (-12, 52), (14, 50), (36, 44), (30, -2), (18, 8), (-16, 6)])
                p.Part($"M{x - 4} {y - 4}h8v8h-8Z", Ink.White, 1.6f);
        },
    };
}
