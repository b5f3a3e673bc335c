/*
 * Draws coins, tokens, locks, keys and small blades, looked up by name and painted when the
 * delegate is invoked with a Pencil and a colour. Most of the single keys go through Key, which
 * draws the shank and teeth and then calls back for the head that tells them apart. Jaw supplies
 * two of those heads from one shape. Holes are dark shapes painted on top, not openings.
 */
using SkiaSharp;
using static Qelmarch.Art.Materials;

namespace Qelmarch.Art;

/// <summary>Money, tokens, keys and locks.</summary>
static class Metals
{
    public static readonly Dictionary<string, Action<Pencil, SKColor>> All = new()
    {
        ["two-coins"] = (p, c) =>
        {
            // The cord's inner ends lie near the middle of the coins, which are painted over them.
            // The second coin partly covers the first, darker one.
            p.Cord("M-34 -44Q-8 -30 -16 -10M20 12Q30 34 44 40", Red, 4.4f);
            Coin(p, -15, -11, c.Dark(.12f));
            Coin(p, 14, 13, c);
        },
        ["gold-bar"] = (p, c) =>
        {
            p.Part("M-58 -18Q-46 -26 -34 -14Q0 2 34 -14Q46 -26 58 -18Q50 26 26 32H-26Q-50 26 -58 -18Z", c, 9);
            p.Disc(0, -12, 28, 17, c.Light(.3f), 5);
            p.Mark("M-16 -16Q-10 -24 2 -24", SKColors.White.Alpha(.9f), 4);
            p.Mark("M-46 -10Q-40 14 -24 22", c.Light(.7f), 4);
        },
        ["medal"] = (p, c) =>
        {
            p.Cord("M-12 -34Q0 -62 12 -34", Red, 4);
            p.Part("M-26 -36L-14 -44H14L26 -36V14Q26 30 0 36Q-26 30 -26 14Z", c, 7);
            p.Mark("M-18 -29H18V12Q18 22 0 27Q-18 22 -18 12Z", c.Dark(.45f), 2.4f);
            p.Word("功", 0, 10, 33, c.Dark(.65f));
            p.Part("M-5 35H5L8 60H-8Z", Red, 3);
            p.Mark("M-3 44V58M3 44V58", Red.Dark(.35f), 2);
        },
        ["command-token"] = (p, c) =>
        {
            p.Part("M0 -58C8 -46 26 -46 26 -30L34 -20V30L24 42H-24L-34 30V-20L-26 -30C-26 -46 -8 -46 0 -58Z", c, 7);
            p.Mark("M-25 -16V26L-19 33H19L25 26V-16L18 -24H-18Z", Ink.GoldHigh, 3);
            p.Word("令", 0, 20, 42, Ink.GoldHigh);
            p.Disc(0, -38, 6, 6, Ink.Black, 0);
            p.Part("M-3 42H3L6 58H-6Z", Ink.Gold, 1.5f);
        },
        ["padlock"] = (p, c) =>
        {
            // The legs reach down to y -4, well past the body's top at -20, so the body painted
            // next hides where they end.
            p.Cord("M-21 -4V-30Q-21 -50 0 -50Q21 -50 21 -30V-4", c.Light(.2f), 9);
            p.Part("M-38 -8Q-48 -18 -34 -20H34Q48 -18 38 -8Q54 18 26 34Q10 44 0 36Q-10 44 -26 34Q-54 18 -38 -8Z", c, 7);
            p.Mark("M-30 -11H26", c.Light(.65f), 4);
            p.Disc(0, 10, 12, 12, c.Light(.35f), 2.5f);
            // The large-arc flag takes the curve over the top, making a nearly full circle of
            // radius 3.6 that is open for 6.8 at the bottom, where the slot flares out.
            p.Part("M-3.4 7A3.6 3.6 0 1 1 3.4 7L5 18H-5Z", Ink.Black, 0);
        },
        ["seal-key"] = (p, c) => Key(p, c, () => { p.Part("M-15 -54H15V-24H-15Z", Red, 4); p.Word("封", 0, -31, 23, Ink.GoldHigh); }),
        ["star-key"] = (p, c) => Key(p, c, () => p.Pagoda(0, -20, 1.35f, Red)),
        ["keyring"] = (p, c) =>
        {
            // The keys all pivot at (0, -34), near the ring. The upright one is last in the list,
            // so it lies on top and takes the unchanged colour.
            foreach (var (turn, colour) in ((float, SKColor)[])[(-34, c.Dark(.15f)), (30, c.Light(.1f)), (-2, c)]) p.Turned(0, -34, turn, () =>
            {
                p.Part("M-4 4H4V66H-4ZM4 50H16V57H4ZM4 60H13V67H4Z", colour, 2);
                p.Disc(0, 6, 9, 9, colour, 2.5f);
                p.Spot(0, 6, 3.4f, 3.4f, Ink.Black);
            });
            // Two half circles make the ring, since one SVG arc can't end where it began. It comes
            // after the keys and passes over their heads.
            p.Cord("M-13 -38A13 13 0 1 1 13 -38A13 13 0 1 1 -13 -38", Pencil.Bronze, 4);
            p.Turned(32, -14, -18, () => { p.Part("M-12 -15H12V17H-12Z", Wood, 3); p.Word("账", 0, 9, 20, Ink.White); });
        },
        ["upper-jaw-key"] = (p, c) => Key(p, c, () => Jaw(p, c, 1)),
        ["lower-jaw-key"] = (p, c) => Key(p, c, () => Jaw(p, c, -1)),
        ["tongue-key"] = (p, c) => Key(p, Ink.Hex("#EBDFC4"), () =>
        {
            // `c` colours the tongue here, while the shank gets a fixed bone tone.
            p.Part("M-15 -22C-22 -46 -14 -62 0 -62C14 -62 22 -46 15 -22Q0 -14 -15 -22Z", c, 5);
            p.Mark("M0 -54Q-3 -40 0 -26", c.Dark(.35f), 3.4f);
            p.Spot(-8, -50, 3, 5, SKColors.White.Alpha(.8f));
        }),
        ["paper-knife"] = (p, c) => p.Turned(0, 0, 40, () =>
        {
            p.Part("M-8 8C-12 -22 -6 -48 8 -62C14 -40 14 -14 9 8Z", c, 5);
            p.Mark("M8 -54Q6 -24 4 4", SKColors.White, 2.4f);
            p.Part("M-12 6H13V14H-12Z", Ink.Gold, 2);
            p.Part("M-8 14H9L7 52Q0 58 -6 52Z", Wood.Dark(.2f), 4);
            p.Mark("M-7 22H8M-6 30H8M-6 38H7", Red, 3.4f);
            p.Cord("M0 54Q-10 62 -20 56", Red, 3);
        }),
        ["crossed-swords"] = (p, c) =>
        {
            // Both swords are one drawing turned 42 degrees either way about (0, 4); the second
            // lies over the first.
            foreach (int e in (int[])[-1, 1]) p.Turned(0, 4, e * 42, () =>
            {
                p.Part("M-6 22L-7 -44L0 -60L7 -44L6 22Z", c, 4);
                p.Mark("M0 -48V18", c.Dark(.35f), 2.4f);
                p.Part("M-15 20H15L11 29H-11Z", Ink.Gold, 2);
                p.Part("M-5 29H5V48H-5Z", Red, 2);
                p.Disc(0, 51, 6, 6, Ink.Gold, 1.5f);
            });
        },
    };

    static void Coin(Pencil p, float x, float y, SKColor c)
    {
        p.Disc(x, y, 33, 33, c, 6);
        p.Mark($"M{x - 24} {y - 6}A25 25 0 0 1 {x - 4} {y - 24}", c.Light(.75f), 4);
        // The square reaches 9 from the centre and the four cross marks stand 18 out, so they
        // clear both the hole and the edge at 33.
        p.Part($"M{x - 9} {y - 9}H{x + 9}V{y + 9}H{x - 9}Z", c.Dark(.7f), 0);
        foreach (var (dx, dy) in ((float, float)[])[(0, -18), (0, 18), (-18, 0), (18, 0)])
            p.Mark($"M{x + dx - 3} {y + dy}h6M{x + dx} {y + dy - 3}v6", c.Dark(.45f), 2.6f);
    }

    /// <summary>A key with a long shank and teeth. `head` draws the part that tells what it opens.</summary>
    static void Key(Pencil p, SKColor c, Action head) => p.Turned(0, 0, 32, () =>
    {
        // `head` runs last, inside the turned frame, so it draws as if the key stood upright and
        // can cover the collar. The shank starts at y -26, so a head must come down to about there
        // to look attached.
        p.Part("M-6 -26H6V56H-6Z", c, 3);
        p.Part("M6 26H24V35H14V42H24V52H6Z", c, 3);
        p.Part("M-12 -23H12V-13H-12Z", Ink.Gold, 2);
        head();
    });

    /// <summary>
    /// The sign of `bites` is what counts: positive keeps the jaw upright with its teeth pointing
    /// down, otherwise it is turned half round about (0, -40) and they point up. The teeth's own
    /// turns follow the arch, as with 40 and -40 at its shoulders.
    /// </summary>
    static void Jaw(Pencil p, SKColor c, int bites) => p.Turned(0, -40, bites > 0 ? 0 : 180, () =>
    {
        p.Part("M-26 16C-30 -14 -16 -24 0 -24C16 -24 30 -14 26 16L17 16C18 -4 12 -10 0 -10C-12 -10 -18 -4 -17 16Z", Ink.Hex("#B5606A"), 3);
        foreach (var (x, y, turn) in ((float, float, float)[])[(-22, 8, 0), (-16, -9, 40), (0, -16, 0), (16, -9, -40), (22, 8, 0)])
            p.Turned(x, y, turn, () => p.Part("M-6 -4H6L3 13L0 16L-3 13Z", c.Light(.3f), 2));
    });
}
