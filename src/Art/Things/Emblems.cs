/*
 * Maps names to delegates that paint button icons around the origin, layer upon layer from back to
 * front. The caller supplies the pencil and the main colour, while materials such as wood, iron
 * and flame keep their own. Icons that also need a character from the caller live in a separate
 * dictionary, because their delegate takes a third argument. The chess icons share one helper and
 * differ only in their character.
 */
using SkiaSharp;
using static Qelmarch.Art.Materials;

namespace Qelmarch.Art;

/// <summary>Icons of buttons that lead somewhere.</summary>
static class Emblems
{
    /// <summary>
    /// Shared by the icons that show fire: Flame for the tongue, and Ember for a brighter core or
    /// sparks.
    /// </summary>
    static readonly SKColor Flame = Ink.Hex("#F0843A"), Ember = Ink.Hex("#FFD87A");

    /// <summary>
    /// A name found here is not in All, so a caller has to know which of the two tables to ask.
    /// </summary>
    public static readonly Dictionary<string, Action<Pencil, SKColor, char>> Signed = new()
    {
        ["war-flag"] = (p, c, word) =>
        {
            p.Part("M-34 -58H-26V60H-34Z", Wood.Dark(.2f), 2.5f);
            p.Disc(-30, -58, 7, 7, Ink.Gold, 2);
            p.Part("M-26 -48H44L34 -34L48 -20L34 -6L46 12H-26Z", c, 7);
            p.Word($"{word}", 2, -1, 48, Ink.White);
        },
    };

    public static readonly Dictionary<string, Action<Pencil, SKColor>> All = new()
    {
        ["shop"] = (p, c) =>
        {
            p.Part("M-42 -8H42V46H-42Z", Wood.Dark(.45f), 0);
            p.Part("M-46 16H46V48H-46Z", Wood, 5);
            // The goods are painted after the counter, whose top is at y = 16, so that they rest
            // on its edge instead of sinking behind it.
            foreach (var (x, food) in ((float, SKColor)[])[(-26, Red), (0, Leaf), (26, Ink.GoldHigh)]) p.Disc(x, 13, 11, 8, food, 3);
            p.Part("M-38 -46H38L54 -14H-54Z", c, 5);
            // Multiplying x by -1 or 1 mirrors the stripe. It widens from 8-22 at the top to 11-32
            // at the bottom, as the awning does.
            foreach (int x in (int[])[-1, 1]) p.Part($"M{x * 8} -46H{x * 22}L{x * 32} -14H{x * 11}Z", Ink.White, 0);
            // Five scallops hide the awning's lower edge. The white ones fall at x = -21.5 and
            // 21.5, which is the middle of the white stripes' lower ends, so colours run on from
            // stripe to scallop.
            for (int i = 0; i < 5; i++) p.Disc(-43 + i * 21.5f, -13, 10.6f, 8, i % 2 == 0 ? c : Ink.White, 2);
        },
        ["lotus"] = (p, c) =>
        {
            p.Part("M-52 30Q-30 18 0 20Q34 18 52 30Q34 46 0 45Q-34 46 -52 30Z", Leaf.Dark(.1f), 5);
            // The order is the stacking order: outer petals first and the upright one last, in
            // front. The remainder is 0 for -46, 46 and 0, so lighter petals alternate with darker
            // ones.
            foreach (int turn in (int[])[-74, 74, -46, 46, -22, 22, 0])
                p.Turned(0, 26, turn, () => p.Part("M0 4C-19 -12 -14 -42 0 -58C14 -42 19 -12 0 4Z", c.Light(turn % 46 == 0 ? .3f : .1f), 4));
            p.Disc(0, 22, 9, 6, Ink.GoldHigh, 2);
        },
        ["calendar"] = (p, c) => p.Turned(0, 0, -5, () =>
        {
            // The page behind is offset to show 2 at the right and 6 below. The front page is
            // centred on x = -2, which is why the word and the pair of rings are centred there
            // too.
            p.Part("M-36 -42H36V48H-36Z", Ink.Paper.Dark(.2f), 3);
            p.Part("M-38 -46H34V42H-38Z", Ink.Paper, 5);
            p.Part("M-38 -46H34V-24H-38Z", c, 0);
            p.Word("吉", -2, 29, 54, Red);
            foreach (int x in (int[])[-22, 18]) p.Disc(x, -46, 5, 7, Ink.Gold, 1.5f);
        }),
        ["exit-door"] = (p, c) =>
        {
            p.Part("M-42 -50H42V50H-42Z", c.Dark(.4f), 0);
            p.Part("M-32 -40H32V50H-32Z", Ink.Hex("#FBE7A8"), 0);
            // The leaf is hinged on the left edge of the opening. Its free edge drops to y = 58,
            // below the sill at 50, which makes it seem to swing towards the viewer.
            p.Part("M-32 -40L4 -28V58L-32 50Z", c, 5);
            p.Mark("M-24 -26L-4 -20V6L-24 2ZM-14 -23V4M-24 -12L-4 -7", c.Dark(.45f), 3);
            p.Disc(-3, 20, 3.4f, 4, Ink.Gold, 1);
            p.Part("M12 4H28V-6L46 12L28 30V20H12Z", Leaf, 3);
        },
        ["closed-doors"] = (p, c) =>
        {
            p.Part("M-54 -38L-42 -54H42L54 -38Z", c.Dark(.35f), 4);
            p.Part("M-44 -38H0V50H-44Z", c, 5);
            p.Part("M0 -38H44V50H0Z", c, 5);
            foreach (int e in (int[])[-1, 1])
            {
                // Six studs fall into two columns, 17 and 33 from the middle, and three rows at y
                // = -26, -11 and 4. The rows depend on integer division, so i / 2 must come before
                // the multiplication.
                for (int i = 0; i < 6; i++) p.Disc(e * (17 + i % 2 * 16), -26 + i / 2 * 15, 4, 4, Ink.Gold, 1);
                // The arc ends .1 away from its start, because an arc whose two ends coincide is
                // not drawn at all.
                p.Cord($"M{e * 12} 20A8 8 0 1 1 {e * 12 + .1f} 20.1", Ink.Gold, 3.4f);
            }
        },
        ["campfire"] = (p, c) =>
        {
            // Only the flame takes the given colour. It goes first, so that the iron pot covers
            // its tip.
            p.Part("M-4 52C-44 50 -40 20 -26 8Q-24 20 -14 20C-22 -4 -2 -14 2 -30C20 -14 14 -2 20 10Q26 8 26 0C44 18 40 50 -4 52Z", c, 6);
            p.Part("M-2 50C-22 48 -18 30 -6 18Q-4 26 4 20C18 34 18 48 -2 50Z", Ember, 0);
            p.Part("M-52 -34H52Q44 6 14 10H-14Q-44 6 -52 -34Z", Pencil.Iron, 6);
            p.Disc(0, -34, 52, 11, Pencil.Iron.Dark(.4f), 0);
            foreach (var (x, food) in ((float, SKColor)[])[(-24, Leaf), (-6, Red), (14, Ink.GoldHigh), (29, Leaf)]) p.Disc(x, -38, 10, 7, food, 2);
        },
        ["cauldron"] = (p, c) =>
        {
            p.Part("M-50 0H50L44 50H-44Z", c, 7);
            // The black mouth has to precede the flame, which burns inside it.
            p.Part("M-20 50V32Q-20 16 0 16Q20 16 20 32V50Z", Ink.Black, 0);
            p.Part("M-12 50Q-18 36 -4 24Q0 32 6 28Q18 40 10 50Z", Flame, 2);
            p.Mark("M-42 14H-28M-40 28H-28M42 14H28M40 28H28", c.Dark(.4f), 3);
            p.Part("M-56 -8H56V4H-56Z", c.Light(.3f), 3);
            p.Part("M-40 -10Q-34 -30 0 -32Q34 -30 40 -10Z", Wood, 5);
            p.Part("M-8 -32H8V-40H-8Z", Wood.Dark(.3f), 2);
            p.Steam(-42, 24);
        },
        ["herb-tub"] = (p, c) =>
        {
            p.Part("M-22 54Q-30 42 -18 36Q-14 44 -6 36Q0 30 2 34Q14 32 16 40Q24 36 24 44Q26 52 20 54Z", Flame, 3);
            p.Part("M-48 -10H48L40 38H-40Z", Wood, 6);
            p.Mark("M-28 -4L-24 36M0 -4V36M28 -4L24 36", Wood.Dark(.35f), 3);
            p.Mark("M-46 4H46M-42 28H42", Ink.Gold, 4.6f);
            p.Disc(0, -10, 48, 12, Wood.Dark(.3f), 0);
            // The given colour shows only on this surface. It is smaller than the dark disc
            // beneath, 41 by 8.6 against 48 by 12, and so leaves a rim.
            p.Spot(0, -9, 41, 8.6f, c);
            foreach (var (x, turn) in ((float, float)[])[(-20, -30), (6, 20), (24, -50)])
                p.Turned(x, -10, turn, () => p.Part("M-8 0Q0 -7 9 0Q0 6 -8 0Z", Leaf, 1.5f));
            p.Steam(-24, 20);
        },
        ["target-dummy"] = (p, c) =>
        {
            p.Part("M-44 44H44V54H-44Z", c.Dark(.35f), 3);
            p.Part("M-14 -54Q0 -60 14 -54V46H-14Z", c, 7);
            p.Disc(0, -54, 14, 5, c.Light(.35f), 0);
            // One path holds three pegs: an upper pair left and right, and a lower one on the
            // right only.
            p.Part("M8 -34L50 -44V-35L10 -22ZM-8 -34L-50 -44V-35L-10 -22ZM8 -2L46 0V9L8 10Z", c.Light(.12f), 4);
            p.Part("M-12 20L-40 30L-36 40L-10 32Z", c.Light(.12f), 4);
            p.Cord("M-14 12Q0 18 14 12", Red, 5);
        },
        ["island"] = (p, c) =>
        {
            p.Part("M-34 26C-30 2 -14 -4 4 -2C26 -4 36 12 40 26Z", Ink.Hex("#A89A80"), 6);
            p.Part("M-30 14C-24 0 -10 -4 4 -2C18 -3 28 4 33 12Q20 18 10 11Q-8 20 -30 14Z", c, 0);
            p.Cord("M6 2Q2 -18 -8 -34", Wood.Dark(.2f), 6);
            foreach (var (x, y, r) in ((float, float, float)[])[(-22, -28, 17), (4, -26, 16), (-9, -42, 19)]) p.Disc(x, y, r, r * .56f, Leaf.Dark(.2f), 4);
            p.Part("M24 4V-30H27V4ZM27 -30L44 -23L27 -15Z", Red, 2);
            // The waves come last and hide the straight foot of the rock at y = 26.
            p.Part("M-56 30Q-46 18 -34 28Q-22 18 -10 28Q2 18 14 28Q26 18 38 28Q48 20 56 30Q46 48 0 48Q-46 48 -56 30Z", Blue.Light(.2f), 4);
        },
        ["misty-peaks"] = (p, c) =>
        {
            p.Part("M-46 26L-26 -30L-14 -14L6 -52L24 -10L32 -22L48 26Z", Blue.Dark(.15f), 7);
            p.Part("M6 -52L16 -28L8 -32L0 -24L-4 -34Z", Ink.White, 0);
            // The given colour tints the mist alone. It is laid over the mountains to cover their
            // flat base.
            p.Part("M-56 28Q-58 12 -42 12Q-34 0 -22 8Q-10 0 2 10Q14 0 26 10Q44 2 48 16Q60 20 54 32Q50 38 40 38H-44Q-54 38 -56 28Z", c.Light(.4f), 5);
            p.Mark("M-40 24q10 -8 18 0M2 26q9 -8 18 0", c.Dark(.2f), 3);
        },
        ["pagoda"] = (p, c) => p.Pagoda(0, 48, 2.2f, c),
        ["anvil-impact"] = (p, c) =>
        {
            p.Part("M-30 48L-24 26H24L30 48Z", Wood.Dark(.25f), 5);
            p.Part("M-54 -2Q-34 14 -20 14V26H26V14Q34 8 36 -2Z", Pencil.Iron, 6);
            // The hammer is written level, with its head at the pivot, and then swung by -28 about
            // (4, -22).
            p.Turned(4, -22, -28, () =>
            {
                p.Part("M-2 -4H56V4H-2Z", Wood, 2.5f);
                p.Part("M-20 -15H0V15H-20Z", c, 4);
            });
            p.Mark("M-30 -12L-42 -22M-34 -4H-48M-20 -16L-24 -30", Ember, 5);
        },
        ["furnace"] = (p, c) =>
        {
            p.Part("M-42 50C-54 10 -38 -26 -18 -34H18C38 -26 54 10 42 50Z", c, 8);
            p.Part("M-22 -34L-16 -52H16L22 -34Z", c.Dark(.2f), 4);
            p.Part("M-24 46V24Q-24 4 0 4Q24 4 24 24V46Z", Ink.Black, 0);
            p.Part("M-16 46Q-24 28 -6 12Q-2 24 6 18Q24 32 14 46Z", Flame, 2);
            p.Part("M-6 46Q-8 34 2 28Q10 38 6 46Z", Ember, 0);
            p.Mark("M-34 -8Q0 -20 34 -8", c.Dark(.4f), 4);
        },
        ["chess-pawn"] = (p, c) => Piece(p, c, "卒"),
        ["chess-cannon"] = (p, c) => Piece(p, c, "炮"),
        ["chess-knight"] = (p, c) => Piece(p, c, "马"),
        ["chess-rook"] = (p, c) => Piece(p, c, "车"),
        ["chess-king"] = (p, c) => Piece(p, c, "将"),
        ["drum"] = (p, c) =>
        {
            // The sticks are painted before the body, so that their lower ends vanish behind it.
            // Multiplying by e mirrors both place and angle.
            foreach (int e in (int[])[-1, 1]) p.Turned(e * 16, -40, e * 44, () =>
            {
                p.Part("M-3 -22H3V18H-3Z", Wood, 2);
                p.Disc(0, -24, 7, 7, Red.Dark(.3f), 2);
            });
            p.Part("M-46 -14Q-58 14 -44 36Q0 56 44 36Q58 14 46 -14Z", c, 7);
            p.Disc(0, -14, 46, 15, Ink.Hex("#F3E2BE"), 3);
            // The factor .5236 is about a sixth of pi, so seven studs follow half a sine wave: y
            // is 6 at both ends and 19 in the middle, matching the curve of the drum.
            for (int i = 0; i < 7; i++) p.Disc(-42 + i * 14, 6 + MathF.Sin(i * .5236f) * 13, 4, 4, Ink.Gold, 1);
            p.Mark("M-26 -14Q0 -22 26 -14", Ink.Hex("#CDB078"), 3);
        },
    };

    static void Piece(Pencil p, SKColor c, string word)
    {
        // The same disc is drawn twice, 10 apart in height, and the strip left visible below reads
        // as the thickness of the piece.
        p.Disc(0, 8, 46, 42, Wood.Dark(.3f), 4);
        p.Disc(0, -2, 46, 42, Ink.Hex("#E8CE98"), 4);
        // The ring stops .1 short of closing, since an arc back to its exact start would vanish.
        // Its centre falls on (0, -2), the centre of the upper disc.
        p.Mark("M-36 -2A36 32 0 1 1 -36 -1.9", c.Dark(.4f), 3.4f);
        p.Word(word, 0, 15, 50, c.Dark(.4f));
    }
}
