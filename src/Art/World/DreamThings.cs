/*
 * Paints scenery as vector shapes and registers it by name, so that a lookup in the table yields a
 * Scenery whose delegate draws on a canvas with a seed. Some of the drawing methods are in this
 * class, others are reached through the static usings, FogThings among them. Entries that look the
 * same for any seed discard it. The methods share no changing state. They paint from back to front
 * around an origin at the thing's foot or centre, with negative y upwards, so the order of the
 * calls decides what covers what.
 */
using SkiaSharp;
using static Qelmarch.Art.FogThings;
using static Qelmarch.Art.HeadThings;
using static Qelmarch.Art.ThingParts;

namespace Qelmarch.Art;

/// <summary>Things in the fog, in the endless tower, in tales and in the sparring hall.</summary>
static class DreamThings
{
    /// <summary>
    /// Entries are set through the indexer, so a repeated key would silently replace the earlier
    /// entry instead of failing. Lamps hold positions in the same coordinates as the drawing and
    /// are not derived from it: whoever moves a lantern or the moon in its method must move the
    /// lamp here too.
    /// </summary>
    public static readonly Dictionary<string, Scenery> All = new()
    {
        // the sparring hall
        ["price-board"] = new((g, _) => PriceBoard(g)),
        ["weapon-rack"] = new((g, _) => WeaponRack(g)),
        ["ring"] = new((g, _) => Ring(g)) { Flat = true },
        ["dummy"] = new((g, _) =>
        {
            Props.Shadow(g, 34, 9);
            // The lookup sits inside the lambda, so it runs at each drawing and building this
            // table does not touch Bestiary.
            Bestiary.All["木人桩"].Draw(g, "idle", 0);
        })
        { Common = true },
        // tales
        ["tied-moon"] = new((g, _) => TiedMoon(g)) { Lamps = [(40, -264, 300)] },
        ["blown-cow"] = new((g, _) => BlownCow(g)),
        ["snoring-tree"] = new(SnoringTree) { Common = true },
        ["hammock"] = new(Hammock),
        ["story-table"] = new((g, _) => StoryTable(g)),
        ["blank-scroll"] = new((g, _) => BlankScroll(g)),
        // the fog
        ["hung-tree"] = new(HungTree) { Common = true },
        ["empty-stage"] = new((g, _) => EmptyStage(g)) { Lamps = [(-190, -196, 90), (190, -196, 90)] },
        ["gallery"] = new((g, _) => Gallery(g, false)) { Common = true },
        ["gallery-end"] = new((g, _) => Gallery(g, true)),
        ["half-view"] = new((g, _) => HalfView(g)),
        ["cloud-disc"] = new((g, _) => CloudDisc(g)) { Flat = true },
        ["cloud-heart"] = new((g, _) => CloudHeart(g)),
        ["fog-gate-great"] = new((g, _) => FogGate(g)) { Lamps = [(-190, -150, 90), (190, -150, 90)] },
        ["last-boat"] = new((g, _) => LastBoat(g)) { Lamps = [(150, -196, 150)] },
        // the inside of a head
        ["two-windows"] = new((g, _) => TwoWindows(g)),
        ["thought"] = new(Thought) { Common = true },
        ["feast"] = new((g, _) => Feast(g)),
        ["steamers"] = new(Steamers) { Common = true },
        ["bed"] = new(Bed) { Common = true },
        ["great-bed"] = new((g, _) => GreatBed(g)),
        ["flattering-mirror"] = new(Flattering) { Common = true },
        ["podium"] = new((g, _) => Podium(g)),
        ["yesterday"] = new((g, _) => Yesterday(g)),
        ["cold-dinner"] = new((g, _) => ColdDinner(g)),
        ["unsent"] = new(Unsent) { Flat = true, Common = true },
        ["own-shadow"] = new((g, _) => OwnShadow(g)) { Flat = true },
        ["dark-mirror"] = new((g, _) => DarkMirror(g)),
        ["memories"] = new(Memories) { Common = true },
        ["levers"] = new((g, _) => Levers(g)) { Lamps = [(0, -150, 110)] },
        ["round-thought"] = new((g, _) => RoundThought(g)) { Flat = true },
        ["hopscotch"] = new((g, _) => Hopscotch(g)) { Flat = true },
        ["red-carpet"] = new((g, _) => RedCarpet(g)) { Flat = true },
    };

    static void PriceBoard(SKCanvas g)
    {
        Props.Shadow(g, 100, 14);
        foreach (float x in (float[])[-82, 82]) g.Shape($"M{x - 6} 6V-214h12V6Z", Wood.Dark(.2f), 3, 2);
        g.Shape("M-100 -44V-206H100V-44Z", Ink.Hex("#3A2C28"), 4, 5);
        g.Text("挨打价目", 0, -170, 32, Ink.GoldHigh, Align.Centre, Fonts.Brush);
        int i = 0;
        // The baselines fall at -136, -103 and -70. A fourth price would land at -37, below the
        // board's lower edge at -44, so the board would have to grow with the list.
        foreach (string line in (string[])["轻打　五十文", "重打　一百文", "打脸　另算"])
            g.Text(line, 0, -136 + i++ * 33, 25, Ink.White, Align.Centre, Fonts.Bold);
        // The awning comes last because it has to cover the tops of the posts at -214 and the
        // upper edge of the board at -206.
        g.Shape("M-112 -204H112L100 -226H-100Z", Cloth, 3.4f, 3);
    }

    /// <summary>A rack of weapons, all wrapped in cotton.</summary>
    static void WeaponRack(SKCanvas g)
    {
        Props.Shadow(g, 100, 14);
        foreach (float x in (float[])[-92, 92]) g.Shape($"M{x - 6} 6V-96h12V6Z", Wood.Dark(.1f), 3, 2);
        // Six shafts stand at x from -70 to 70, wood and iron by turns. Each leans 4 to the right
        // on its way up, which is why the cotton ball is centred on x + 4.
        for (int i = 0; i < 6; i++)
        {
            float x = -70 + i * 28;
            g.Band($"M{x} -2L{x + 4} -170", i % 2 == 0 ? Wood.Light(.2f) : Iron.Light(.2f), 7);
            g.Oval(x + 4, -176, 14, 17, Ink.White, 3, 3);
            g.Line($"M{x - 6} -180l20 8M{x - 6} -170l20 6", Cloth, 2.6f);
        }
        // Both rails are painted after the shafts, so the weapons seem to stand behind them.
        g.Shape("M-102 -74H102V-88H-102Z", Wood, 3.2f, 2);
        g.Shape("M-102 -14H102V-28H-102Z", Wood, 3.2f, 2);
    }

    static void Ring(SKCanvas g)
    {
        g.Oval(0, 0, 390, 216, Cloth.Dark(.12f), 5, 0);
        g.Oval(0, 0, 366, 198, Cloth.Light(.08f), 3, 0);
        g.Oval(0, 0, 300, 160, Gold, 3, 0);
        g.Oval(0, 0, 290, 153, Cloth, 3, 0);
        g.At(0, 0, () => { g.Scale(1, .6f); g.TextMid("陪练", 0, 0, 190, Ink.Hex("#F0D08A").Alpha(.8f), Align.Centre, Fonts.Brush); });
    }

    /// <summary>The moon, tied to a post.</summary>
    static void TiedMoon(SKCanvas g)
    {
        Props.Shadow(g, 30, 8);
        // This second shadow belongs to the moon: it is wide, faint and moved to the right, under
        // the floating body and not under the post.
        Props.Shadow(g, 110, 18, 60, 14, .2f);
        g.Shape("M-8 6L-6 -96H8L10 6Z", Wood, 3.2f, 3);
        for (int i = 0; i < 3; i++) g.Band($"M-9 {-76 + i * 9}H10", Straw, 4);
        // The rope is stroked twice, 7 wide in black and then 4 in straw, which leaves an outline
        // of 1.5 on both sides. The two paths must stay equal.
        g.Line("M4 -70Q60 -90 40 -160", Ink.Black, 7);
        g.Line("M4 -70Q60 -90 40 -160", Straw, 4);
        // The moon's lower edge is at -264 + 110 = -154, so it hides the end of the rope at -160.
        // Its centre is repeated as the lamp position in the table.
        g.Oval(40, -264, 112, 110, Ink.Hex("#FFF0B4"), 4.6f, 12);
        foreach (var (x, y, r) in ((float, float, float)[])[(-4, -304, 19), (84, -236, 24), (20, -222, 12), (74, -316, 10)])
            g.Dot(x, y, r, r * .86f, Ink.Hex("#E6CC80"));
        g.Line("M6 -272q9 9 18 0M52 -276q9 9 18 0", Ink.Hex("#8A6A3A"), 4.4f);
        g.Line("M26 -246q12 10 26 -2", Ink.Hex("#8A6A3A"), 4.4f);
        g.Band("M-64 -226Q40 -176 146 -232", Straw, 6);
        g.At(-76, 8, () => Props.Sign(g, "说摘就摘", 22));
    }

    /// <summary>A cow that has been blown up like a balloon, on a rope.</summary>
    static void BlownCow(SKCanvas g)
    {
        Props.Shadow(g, 130, 20, 0, 4, .24f);
        // The rope ends at -132, just inside the belly, whose lowest point is -220 + 92 = -128.
        // The body painted later hides the end, and the peg hides the foot.
        g.Line("M-2 4Q20 -60 0 -132", Ink.Black, 6);
        g.Line("M-2 4Q20 -60 0 -132", Straw, 3.6f);
        g.Shape("M-10 10L-6 -16H8L10 10Z", Wood, 3, 2);
        var hide = Ink.Hex("#F4EADA");
        // Adding x * .2 to the foot splays the legs outwards: the one at -74 ends about 15 further
        // left, the one at 80 ends 16 further right. The body covers their upper ends.
        foreach (float x in (float[])[-74, -40, 44, 80])
            g.Shape($"M{x - 13} -150L{x - 10 + x * .2f} -116h20L{x + 13} -150Z", hide.Dark(.1f), 3.2f, 2);
        g.Band("M134 -236q34 -8 30 -44", hide, 7);
        g.Oval(164, -286, 9, 13, Ink.Hex("#5A3E34"), 3, 1);
        // One path serves both as the outline and as the clip for the patches. The patch at 120
        // with radius 30 reaches 150, beyond the body's right end at 146, and is cut off there.
        using var body = Brushwork.OvalPath(8, -220, 138, 92);
        g.Shape(body, hide, 4.6f, 12);
        g.Inside(body, () =>
        {
            foreach (var (x, y, r) in ((float, float, float)[])[(70, -264, 46), (-30, -170, 40), (120, -178, 30), (-66, -282, 28)])
                g.Dot(x, y, r, r * .72f, Ink.Hex("#5A3E34"));
        });
        g.Shape("M-150 -294Q-176 -318 -160 -330Q-146 -322 -134 -300ZM-92 -300Q-80 -330 -64 -322Q-66 -304 -82 -288Z", Straw, 3.2f, 2);
        g.Oval(-116, -258, 52, 46, hide, 4, 6);
        g.Oval(-124, -236, 36, 22, Ink.Hex("#E8A8A0"), 3.4f, 3);
        g.Dot(-136, -238, 4, 5, Ink.Hex("#8A4A44"));
        g.Dot(-112, -238, 4, 5, Ink.Hex("#8A4A44"));
        g.Line("M-142 -268q7 -8 14 0M-108 -268q7 -8 14 0", Ink.Black, 4);
        g.Shape("M138 -214l20 -8v18Z", Cloth, 3, 1);
        g.At(84, 10, () => Props.Sign(g, "吹的", 25));
    }

    /// <summary>
    /// The seed must not be negative, because its remainders index arrays. It picks leaf colour,
    /// mouth width, the place of the first snore and the nightcap. With seed 7 the tree gets the
    /// second leaf colour, a mouth of 14, a snore at x 76 and, being odd, a cap in the third quilt
    /// colour.
    /// </summary>
    static void SnoringTree(SKCanvas g, int seed)
    {
        Props.Shadow(g, 92, 20, 8, 2, .42f);
        var bark = Ink.Hex("#8A6448");
        var leaf = Ink.Hex(((string[])["#7E9E56", "#94A85A", "#6E9468"])[seed % 3]);
        g.Shape("M-62 10Q-38 -10 -40 -70L-44 -150H44L40 -70Q40 -10 66 10Q30 2 0 8Q-34 2 -62 10Z", bark, 4, 7);
        using var crown = Puffs(.86f, (-70, -176, 54), (66, -180, 56), (0, -170, 62), (-36, -224, 58), (38, -228, 56), (2, -258, 46));
        g.Shape(crown, leaf, 4.2f, 13);
        g.Inside(crown, () =>
        {
            // Seeding the generator with the tree's own seed puts the leaf marks in the same
            // places at every drawing. They are scattered over a box larger than the crown, and
            // the clip removes those outside it.
            var r = new Random(seed);
            for (int i = 0; i < 34; i++)
            {
                float x = r.Between(-120, 110), y = r.Between(-300, -130);
                g.Line($"M{x} {y}q8 -8 16 0", (i % 3 == 0 ? leaf.Light(.4f) : leaf.Dark(.35f)).Alpha(.8f), 3.4f);
            }
        });
        g.Line("M-27 -92q9 9 18 0M9 -92q9 9 18 0", Ink.Black, 4.6f);
        g.Oval(0, -54, 12 + seed % 3 * 2, 14, Ink.Hex("#4A2E24"), 3.2f, 0);
        g.Oval(0, -76, 9, 7, bark.Light(.2f), 2.8f, 2);
        g.Dot(-32, -74, 8, 5, Ink.Hex("#D08A70").Alpha(.8f));
        g.Dot(32, -74, 8, 5, Ink.Hex("#D08A70").Alpha(.8f));
        g.Text("呼", 70 + seed % 3 * 6, -98, 34, Ink.White, Align.Centre, Fonts.Brush, 4);
        g.Text("呼", 100, -130, 25, Ink.White, Align.Centre, Fonts.Brush, 4);
        if (seed % 2 == 1)
        {
            var cap = Ink.Hex(Quilts[seed % 5]);
            g.Shape("M-62 -276Q-20 -350 70 -326Q126 -306 118 -264Q84 -296 60 -268Q0 -248 -62 -276Z", cap, 3.8f, 6);
            // The white brim follows the cap because it hides the cap's lower edge.
            g.Band("M-64 -276Q0 -246 62 -268", Ink.White, 12);
            g.Oval(118, -256, 14, 14, Ink.White, 3, 3);
        }
    }

    static void Hammock(SKCanvas g, int seed)
    {
        Props.Shadow(g, 104, 13, 0, 2, .34f);
        // The factor e mirrors the post: its foot is at 112 from the middle and its top at 106, so
        // both lean inwards.
        foreach (int e in (int[])[-1, 1]) g.Shape($"M{e * 112 - 7} 6L{e * 106 - 6} -132h13L{e * 112 + 8} 6Z", Wood, 3.2f, 3);
        g.Line("M-106 -116L-74 -84M106 -116L74 -84", Straw, 4);
        g.Shape("M-80 -90Q0 -18 80 -90Q64 -14 0 -12T-80 -90Z", Straw, 3.4f, 5);
        // The quilt reaches down to -32 while the net sags to -12, so a strip of net stays visible
        // beneath the sleeper. The colour is taken by seed % 5, so the seed must not be negative.
        g.Shape("M-54 -74Q0 -92 58 -70Q36 -32 0 -32T-54 -74Z", Ink.Hex(Quilts[seed % 5]), 3.2f, 5);
        g.Shape("M-74 -90Q-60 -108 -40 -96L-48 -70Z", Ink.White, 2.8f, 2);
        g.Text("Z", 20, -106, 25, Ink.White, Align.Centre, Fonts.Bold, 3);
    }

    static void StoryTable(SKCanvas g)
    {
        Props.Shadow(g, 100, 16, 4, 2, .4f);
        g.Shape("M-92 6L-84 -74H84L92 6Z", Cloth, 3.8f, 6);
        // The board overlaps the upper edge of the cloth. Its top at -84 is the level on which the
        // block and the jar stand, so they have to move with it.
        g.Shape("M-98 -70H98V-84H-98Z", Wood, 3.4f, 3);
        g.Shape("M-34 -12V-60H34V-12Z", Ink.Hex("#F0D08A"), 3, 2);
        g.Text("书", 0, -22, 40, Cloth.Dark(.2f), Align.Centre, Fonts.Brush);
        g.Shape("M-72 -84v-14h34v14Z", Wood.Dark(.4f), 3, 2);
        g.Shape("M-2 -86L-18 -122Q8 -140 34 -122L14 -86Z", Ink.White, 3, 3);
        g.Line("M4 -88L-6 -126M8 -88V-130M12 -88L24 -126", Wood, 2.4f);
        CuTanWan.Jar(g, 62, -84, 14, 28, Ink.Hex("#7FA695"), false);
    }

    /// <summary>A scroll with a painted story that breaks off in the middle of a fight.</summary>
    static void BlankScroll(SKCanvas g)
    {
        Props.Shadow(g, 330, 24, 6, 4, .42f);
        // The rollers reach inwards to 294 on both sides and the paper outwards to 296, so the
        // paper painted after them leaves no gap.
        foreach (float x in (float[])[-312, 312])
        {
            g.Shape($"M{x - 18} 12V-304h36V12Z", Wood, 4, 6);
            g.Oval(x, -310, 15, 12, Gold, 3.4f, 3);
        }
        var paper = Ink.Hex("#FBF4E0");
        g.Shape("M-296 -4V-288H296V-4Z", paper, 4, 0);
        // Only the left half is coloured, up to x = -2. The paint lives just for this rectangle
        // and is disposed of right after it.
        using (var fade = Brushwork.Blend(new(-296, -288, 90, -4), [Ink.Hex("#9CC0C0"), Ink.Hex("#F0D8B0")]))
            g.DrawRect(-292, -284, 290, 276, fade);
        g.Fill("M-292 -8V-96Q-250 -150 -204 -96Q-170 -130 -140 -92L-130 -8Z", Ink.Hex("#5E8478"));
        g.Band("M-186 -70Q-100 -128 -4 -112", Cloth, 13);
        g.Line("M0 -112Q60 -112 120 -84M10 -96Q60 -94 104 -74", Ink.Mist, 3);
        // The posts start 11 higher at every step of 38, from -78 to -122, to keep up with the
        // climbing bridge.
        for (int i = 0; i < 5; i++) g.Line($"M{-170 + i * 38} {-78 - i * 11}v44", Cloth.Dark(.3f), 5);
        // A fill in the colour of the paper with a zigzag left edge covers the straight border of
        // the coloured half, so the picture seems to break off. It hides whatever was painted
        // before it between the zigzag and x = 120.
        g.Fill("M-2 -284L34 -240L-8 -190L28 -140L-10 -90L22 -44L-2 -8H120V-284Z", paper, 5);
        // The fighter has to follow the paper fill: at scale 1.1 his blade reaches x = -74 + 110 *
        // 1.1 = 47, out into the blank half, and would otherwise be cut off.
        g.At(-74, -164, () =>
        {
            g.Band("M-6 8L-46 34M8 10L34 40", Ink.Hex("#3A3A44"), 13);
            g.Shape("M-22 16L-16 -34H20L26 14Z", Ink.Hex("#33536B"), 3.4f, 4);
            g.Oval(4, -52, 20, 19, Ink.Skin, 3.2f, 3);
            g.Shape("M-18 -52Q-18 -78 6 -78T26 -54Q8 -66 -18 -52Z", Ink.Hair, 3, 2);
            g.Band("M14 -26L46 -54", Ink.Hex("#33536B"), 11);
            g.Shape("M42 -50L104 -112L110 -104L52 -42Z", SKColors.White, 3, 2);
            g.Band("M-16 -30Q-50 -44 -70 -20", Cloth, 7);
        }, 1.1f);
        g.Text("且听", 176, -170, 62, Ink.Black, Align.Centre, Fonts.Brush);
        g.Text("下回分解", 176, -104, 52, Ink.Black, Align.Centre, Fonts.Brush);
        g.Shape("M238 -64h34v34h-34Z", Cloth, 2.6f, 0);
        g.Text("完", 255, -38, 25, Ink.White, Align.Centre, Fonts.Brush);
    }
}
