/*
 * Paints the ground on which a fight takes place and chooses which painting belongs to which
 * region. Of looks up the region's Id in a fixed table and hands back a Floor; the caller then
 * runs its Marks with the canvas and the region, and its Lit, where there is one, later. The
 * painters work in the flat coordinates of Arena, with (0, 0) between the two sides, and do not
 * tilt anything themselves, so the canvas must already carry the perspective. They keep no state:
 * colours come mostly from the region's Soil, and scattered details from fixed seeds, so that a
 * floor looks the same at each drawing. Within a painter the order of calls is the order of
 * layers.
 */
using SkiaSharp;
using static Qelmarch.Art.SpecialArenas;

namespace Qelmarch.Art;

/// <summary>Floors of fights. Each place has one by which players know it even when the horizon is hidden.</summary>
static class Arenas
{
    /// <summary>What lies under the marks: a strip of trodden earth, earth from edge to edge, or the region's own growth.</summary>
    public enum Base { Strip, Earth, Growth }

    /// <summary>
    /// Base defaults to Earth, so a table entry that names none gets earth from edge to edge under
    /// its marks. Lit receives only the canvas and therefore cannot vary with the region.
    /// </summary>
    public sealed record Floor(Action<SKCanvas, Region> Marks, Base Base = Base.Earth)
    {
        /// <summary>Lamplight on the floor, drawn after everything else was dimmed; null for none.</summary>
        public Action<SKCanvas>? Lit { get; init; }
    }

    /// <summary>
    /// Serves the regions that have no entry in the table, so it may rely only on what it checks:
    /// Litter can be null and is then left out.
    /// </summary>
    static readonly Floor Stones = new(static (g, r) =>
    {
        // The length of the Id serves as seed. It stays the same from run to run, which a string's
        // hash code would not, but two regions with Ids of equal length get the same pattern of
        // joints.
        Arena.Slabs(g, r.Soil.Path, r.Id.Length);
        if (r.Litter != null) Arena.Strew(g, r.Litter, r.Id.Length);
    });

    /// <summary>
    /// Keys must match Region.Id exactly, including case; a misspelt one raises no error, and the
    /// region quietly gets Stones. The index form of the initialiser also accepts a key twice, and
    /// the later entry wins. Painters that look up a thing by name, such as Tide with "wrack",
    /// should only be given to regions that have it.
    /// </summary>
    static readonly Dictionary<string, Floor> All = new()
    {
        ["ZhouPengDu"] = new(RiceMat, Base.Strip),
        ["ShaiShuPo"] = new(BambooBook, Base.Growth),
        ["BanQiaoZhen"] = new(HalfAndHalf),
        ["GengGuLing"] = new(Hours) { Lit = Lamplight },
        ["CuTanWan"] = new(JarLid),
        ["FengZhengDian"] = new(KiteShadows, Base.Growth),
        ["XiuShuiZhai"] = new(Deck),
        ["QiPanTian"] = new(Chessboard),
        ["TangYuanLing"] = new(Ice, Base.Growth),
        ["TuoLingJing"] = new(Rug, Base.Growth),
        ["DaoYingHu"] = new(Rings),
        ["JunZiGou"] = new(FairyRing, Base.Growth),
        ["XuanDengZhan"] = new(HangingWalk) { Lit = Lamplight },
        ["ChenChuanTan"] = new(Tide),
        ["MeiYaShan"] = new(Tongue),
        ["JieGuangSi"] = new(Lotus),
        ["WuZiYuan"] = new(WritingPaper),
        ["LiangQingDu"] = new(OneStroke),

        ["MoCellar"] = new(SpiltRice),
        ["BookwormCave"] = new(WritingPaper),
        ["UnderTheBridge"] = new(Mossy),
        ["OldJarCellar"] = new(JarLid),
        ["FillingCave"] = new(Pleats),
        ["GumCave"] = new(Tongue),
        ["LakeStreet"] = new(Lakebed),
        ["ClearedStore"] = new(SpecialArenas.Ledger),
        ["OldLedgers"] = new(SpecialArenas.Ledger),
        ["UpsideStage"] = new(WrongWayUp),
        ["SaltWell"] = new(SaltPan),
        ["UnlitTemple"] = new(Lotus),
        ["DuskBelly"] = new(Belly),
        ["BehindTheWood"] = new(LooseBoard),
        ["WellBottom"] = new(SkyOnTheFloor),
        ["PawnCellar"] = new(GreatCoin),
        ["DockHold"] = new(Deck),
        ["HalfTomb"] = new(GreatCoin),
        ["CloudBank"] = new(GreatCoin),
        ["FogStreet"] = new(NobodyCameBack),
        ["HangingWood"] = new(Rings),
        ["EmptyStage"] = new(TwoSpots),
        ["HalfGallery"] = new(HalfAndHalf),
        ["EmptyFerry"] = new(Deck),
        ["CloudHeart"] = new(static (g, r) => Arena.Flat(g, r, "cloud-disc", 1.7f)),
        ["TowerBase"] = new(static (g, r) => Arena.Flat(g, r, "round-thought", 1.9f)),
        ["TowerMiddle"] = new(static (g, r) => Arena.Flat(g, r, "hopscotch", 1.9f)),
        ["Gluttony"] = new(Tablecloth),
        ["Drowsiness"] = new(Quilt),
        ["Envy"] = new(OthersFirst),
        ["Regret"] = new(static (g, r) => { Arena.Planks(g, r.Soil.Path, 5); Arena.Strew(g, r.Thing("unsent").Draw, 8, 14, 1.2f); }),
        ["InnerDemon"] = new(Grin),
        ["DrunkAlley"] = new(SpiltWine),
        ["NapWood"] = new(Quilt),
        ["ThirdChapter"] = new(BambooBook, Base.Growth),
        ["SparringHall"] = new(static (g, r) => { Arena.Planks(g, r.Soil.Path, 3); Arena.Flat(g, r, "ring", 1.75f); }),
        ["HeroIsland"] = new(Landing),
    };

    /// <summary>
    /// Does not return null, so callers need no check for an unknown region.
    /// </summary>
    public static Floor Of(Region region) => All.GetValueOrDefault(region.Id) ?? Stones;

    /// <summary>A round straw mat on which rice dries, with footprints of geese.</summary>
    static void RiceMat(SKCanvas g, Region r)
    {
        SKColor straw = Ink.Mix(r.Soil.Path, Ink.Hex("#DDB870"), .6f), wet = r.Soil.Path.Dark(.5f).Alpha(.4f);
        g.Dot(0, 0, 640, 625, r.Soil.Path.Dark(.5f).Alpha(.3f));
        // Lies 16 higher than the dark oval of the same size before it, which leaves a crescent of
        // shadow along the lower edge.
        g.Dot(0, -16, 640, 625, straw);
        // Ring i has the radius 60 + 60i, and its halms run from 24 inside to 24 outside it. The
        // last ones end at 624, just short of the mat's edge at 640.
        for (int i = 0; i < 10; i++)
        {
            Arena.Ring(g, 60 + i * 60, straw.Dark(.4f).Alpha(.3f), 5);
            // Outer rings get more halms so that the weave does not thin out too much: 10 on the
            // innermost, 64 on the outermost, which puts them about 38 and 59 apart.
            for (int k = 0, around = 10 + i * 6; k < around; k++)
            {
                SKColor halm = (k % 2 == 0 ? straw.Light(.5f) : straw.Dark(.3f)).Alpha(.42f);
                // Drawn pointing straight up and then turned about the centre by its share of the
                // full circle.
                g.At(0, 0, () => g.Line($"M-9 {-36 - i * 60}L9 {-84 - i * 60}", halm, 7), 1, k * 360f / around);
            }
        }
        // Two tracks of 17 prints from x = -1200 to 1200, one behind the middle and one in front.
        // The second number shifts the wave, so that the tracks do not run in parallel.
        foreach ((float from, float sway) in ((float, float)[])[(-330, 0), (330, 2)])
            for (int i = 0; i < 17; i++)
            {
                // The sine bends the track, and the odd prints stand 70 lower, as left and right
                // feet do.
                float x = -1200 + i * 150, y = from + MathF.Sin(i * .5f + sway) * 90 + (i & 1) * 70;
                g.Save();
                g.Translate(x, y);
                // Stretched in y because the floor is foreshortened. Scaling comes before turning
                // in the code, so the stretch stays along the floor's y axis and does not turn
                // with the foot.
                g.Scale(1.2f, 2.1f);
                // The cosine is the slope of the sine above, so a print points downwards where the
                // track descends and upwards where it climbs, by at most 16 degrees.
                g.RotateDegrees(MathF.Cos(i * .5f + sway) * 16);
                g.Fill("M-18 0L18 -22Q16 -10 26 0Q16 10 18 22Z", wet.Alpha(.2f));
                g.Line("M-18 0L18 -22M-18 0H27M-18 0L18 22", wet, 5);
                g.Restore();
            }
    }

    /// <summary>A bamboo book, unrolled to dry in the grass.</summary>
    static void BambooBook(SKCanvas g, Region r)
    {
        const float Half = 520, Wide = 92;
        SKColor slip = Ink.Mix(r.Soil.Path, Ink.Hex("#E4D09A"), .6f), line = slip.Dark(.55f).Alpha(.5f);
        g.Fill($"M-1180 {-Half + 30}H1196V{Half + 46}H-1180Z", r.Soil.Low.Dark(.5f).Alpha(.4f), 14);
        // 26 slips of 92 reach from x = -1196 to 1196, the same span as the cords below. Where i
        // is divisible by 3, negative values included, the condition of the writing loop fails at
        // once and the slip stays blank.
        for (int i = -13; i < 13; i++)
        {
            // The hashes depend only on i, so each slip keeps its own tone and its uneven ends.
            float x = i * Wide, a = Noise.Hash(i, 1, 5), up = -Half + a * 16, down = Half + Noise.Hash(i, 2, 5) * 16;
            // Five units narrower than its place, so that the shadow shows through between
            // neighbours.
            g.Fill($"M{x} {up}H{x + Wide - 5}V{down}H{x}Z", a > .5f ? slip.Light((a - .5f) * .4f) : slip.Dark((.5f - a) * .2f));
            g.Line($"M{x} {up}H{x + Wide - 5}V{down}H{x}Z", line, 3.4f);
            g.Line($"M{x + 20} {up + 30}V{down - 30}", slip.Light(.6f).Alpha(.5f), 6);
            // faint lines of writing
            for (float y = up + 70 + a * 50; y < down - 60 && i % 3 != 0; y += 62)
                g.Line($"M{x + 34} {y}h30M{x + 48} {y - 14}v32M{x + 36} {y + 20}h24", Ink.Black.Alpha(.1f), 5);
        }
        // The cords come last because they must run across the slips.
        foreach (float y in (float[])[-300, 40, 360]) g.Line($"M-1196 {y}H1196", Ink.Cinnabar.Alpha(.5f), 9);
    }

    /// <summary>Stone from one side and timber from the other, which meet in a toothed line.</summary>
    static void HalfAndHalf(SKCanvas g, Region r)
    {
        // A region with a Tint gets far less brown mixed into its timber, .2 instead of .6, and so
        // stays closer to its own soil.
        SKColor stone = Ink.Mix(r.Soil.Path, r.Soil.Slab, .7f), wood = Ink.Mix(r.Soil.Path, Ink.Hex("#B08452"), r.Tint == null ? .6f : .2f);
        Arena.Slabs(g, stone, 4);
        // Covers the left half of the floor. Only the right edge, which jumps between x = 60 and
        // -50, is meant to be seen; the other sides lie on or beyond the edges of the floor, so
        // the outline drawn later does not frame the picture.
        using var teeth = ((PathData)"M-1300 -900H60V-700H-50V-480H60V-260H-50V-40H60V180H-50V400H60V620H-50V780H-1300Z").ToPath();
        // The planks are laid over the whole width, and the clip cuts them off at the teeth; the
        // slabs remain visible to the right.
        g.Inside(teeth, () => Arena.Planks(g, wood, 6));
        using var gap = Brushwork.Pen(wood.Dark(.7f).Alpha(.6f), 9);
        g.DrawPath(teeth, gap);
    }

    /// <summary>A stone dial with the twelve double hours.</summary>
    static void Hours(SKCanvas g, Region r)
    {
        SKColor stone = r.Soil.Path, line = stone.Light(.6f).Alpha(.5f);
        Arena.Slabs(g, stone, 7);
        g.Dot(0, 0, 700, 700, stone.Dark(.12f).Alpha(.7f));
        foreach ((float radius, float width) in ((float, float)[])[(700, 12), (520, 7), (120, 9)]) Arena.Ring(g, radius, line, width);
        for (int i = 0; i < 12; i++)
        {
            // Counted clockwise from the top, hence sine for x and minus cosine for y: i = 0 gives
            // (0, -610), i = 3 gives (610, 0). 610 is the middle of the band between the circles
            // of 520 and 700.
            float a = i * MathF.Tau / 12;
            // The string needs at least twelve characters of one UTF-16 unit each, since i indexes
            // it directly. No turn is passed, so the signs stand upright all around.
            g.At(MathF.Sin(a) * 610, -MathF.Cos(a) * 610, () => g.TextMid("子丑寅卯辰巳午未申酉戌亥"[i].ToString(), 0, 0, 128, line, Align.Centre, Fonts.Brush));
            // Half a step further, 15 degrees, so that the strokes divide the band between two
            // signs.
            float b = a + MathF.Tau / 24;
            g.Line($"M{MathF.Sin(b) * 520} {-MathF.Cos(b) * 520}L{MathF.Sin(b) * 700} {-MathF.Cos(b) * 700}", line, 6);
        }
        // Two hands, about 446 and 219 long, which both end inside the circle of 520 and do not
        // touch the signs.
        g.Line("M0 0L-300 -330M0 0L200 90", line, 15);
    }

    /// <summary>The round lid of a huge jar.</summary>
    static void JarLid(SKCanvas g, Region r)
    {
        SKColor clay = r.Soil.Path, line = clay.Dark(.5f).Alpha(.36f);
        Arena.Tiles(g, clay, clay.Dark(.14f).Alpha(.6f));
        g.Dot(0, 14, 640, 640, clay.Dark(.5f).Alpha(.4f));
        g.Dot(0, 0, 640, 640, Ink.Mix(clay, Ink.Hex("#C4683C"), .34f));
        foreach ((float radius, float width) in ((float, float)[])[(636, 9), (560, 6), (536, 6)]) Arena.Ring(g, radius, line, width);
        // 24 notches at 15 degrees make the full circle. They reach from 572 to 626 and so fit
        // between the rings of 560 and 636.
        for (int i = 0; i < 24; i++) g.At(0, 0, () => g.Line("M0 -626V-572", line, 8), 1, i * 15);
        g.TextMid("醋", 0, 0, 640, clay.Dark(.5f).Alpha(.22f), Align.Centre, Fonts.Brush);
    }

    /// <summary>Shadows of kites on bent grass.</summary>
    static void KiteShadows(SKCanvas g, Region r)
    {
        SKColor shade = r.Soil.Low.Dark(.3f).Alpha(.5f), bent = r.Soil.High.Light(.5f).Alpha(.3f);
        for (int i = 0; i < 13; i++)
        {
            // The strokes start at uneven places but are equally long, 1080, so their ends are
            // ragged on both sides.
            float y = -760 + i * 112, x = -1100 + Noise.Hash(i, 3, 8) * 900;
            g.Brush($"M{x} {y}q260 -50 520 0t560 10", 26, bent, .1f, .05f);
        }
        (float, float, float, float)[] kites = [(-640, -160, 14, 1), (120, 200, -12, 1.5f), (800, -260, 18, .9f)];
        foreach ((float x, float y, float turn, float size) in kites)
        {
            g.Save();
            g.Translate(x, y);
            // Scaled before it is turned, so that the stretch against foreshortening follows the
            // floor and not the kite. It is a shadow on the ground and must lie flat.
            g.Scale(size, size * 2.4f);
            g.RotateDegrees(turn);
            g.Fill("M0 -120L96 -30L0 130L-96 -30Z", shade, 3);
            g.Line("M0 -116V126M-92 -30H92", bent, 5);
            g.Line("M0 130Q46 170 6 214T14 300", shade, 6);
            // Bows on the tail, each made of two triangles that meet at (lean, along). These
            // numbers follow the curve of the tail by hand: its first bend passes near (24.5,
            // 171), and the first bow sits at (26, 172). Whoever changes the curve must move the
            // bows too.
            foreach ((float along, float lean) in ((float, float)[])[(172, 26), (226, 2), (284, 22)])
                g.Fill($"M{lean} {along}l-34 -16v32ZM{lean} {along}l34 -16v32Z", shade, 2);
            g.Restore();
        }
    }

    /// <summary>A ship's deck with a hatch.</summary>
    static void Deck(SKCanvas g, Region r)
    {
        SKColor wood = r.Soil.Path, dark = wood.Dark(.55f).Alpha(.5f);
        Arena.Planks(g, wood, 9, wide: 88);
        // Stains along the planks, reddish brown as a rule and grey in a region with a Tint.
        for (int i = 0; i < 11; i++)
            g.Brush($"M{-1150 + i * 226} {Noise.Hash(i, 1, 3) * 900 - 700}v{260 + Noise.Hash(i, 2, 3) * 200}", 34,
                Ink.Hex(r.Tint == null ? "#A8542C" : "#8A8A8A").Alpha(.2f), .5f, .1f);
        // The hatch is built from below: the dark hole, its frame, then the grating.
        g.Fill("M-440 -300H440V300H-440Z", wood.Dark(.62f));
        g.Line("M-440 -300H440V300H-440Z", dark, 22);
        // Seven bars 110 apart and 44 wide leave gaps of 66. They are darker than the four
        // crossing bars, which are drawn after them and so seem to lie on top.
        for (int i = 1; i < 8; i++) g.Line($"M{-440 + i * 110} -290V290", wood.Dark(.12f), 44);
        for (int i = 1; i < 5; i++) g.Line($"M-430 {-300 + i * 120}H430", wood, 44);
        foreach ((int x, int y) in ((int, int)[])[(-440, -300), (440, -300), (440, 300), (-440, 300)]) g.Dot(x, y, 26, 26, dark);
    }

    /// <summary>A chessboard: half of it for each side, with the river between them.</summary>
    static void Chessboard(SKCanvas g, Region r)
    {
        SKColor line = r.Soil.Path.Dark(.6f).Alpha(.44f);
        g.Fill("M-150 -560H150V560H-150Z", Ink.Mix(r.Soil.Path, r.Soil.Shallow, .5f).Alpha(.7f));
        // Both halves come from the same numbers, with x mirrored by side. The board lies
        // sideways, so that its river runs from the horizon to the viewer and each party stands on
        // its own half.
        foreach (int side in (int[])[-1, 1])
        {
            for (int i = 0; i < 5; i++) g.Line($"M{side * (150 + i * 230)} -560V560", line, 7);
            for (int j = 0; j < 9; j++) g.Line($"M{side * 150} {-560 + j * 140}H{side * 1070}", line, 7);
            // The palace, two steps by two at the outer edge: 1070 - 2 * 230 = 610, and 140 to
            // both sides of the middle.
            g.Line($"M{side * 610} -140L{side * 1070} 140M{side * 610} 140L{side * 1070} -140", line, 6);
            // Starting points of the two cannons and of the three inner soldiers. Each gets four
            // brackets, whose corners lie 18 away from both lines; left mirrors them in x.
            foreach ((int x, int y) in ((int, int)[])[(610, -420), (610, 420), (380, -280), (380, 0), (380, 280)])
                foreach (int left in (int[])[-1, 1])
                    g.Line($"M{side * x + left * 40} {y - 18}h{-left * 22}v-22M{side * x + left * 40} {y + 18}h{-left * 22}v22", line, 5);
        }
        g.Line("M-1104 -594H1104V594H-1104Z", line, 15);
        g.TextMid("河", 0, -300, 210, line, Align.Centre, Fonts.Brush);
        g.TextMid("界", 0, 270, 210, line, Align.Centre, Fonts.Brush);
    }

    /// <summary>A frozen pond with traces of skates.</summary>
    static void Ice(SKCanvas g, Region r)
    {
        SKColor ice = Ink.Hex("#BFDCEA");
        using var pond = ((PathData)("M-1050 -40Q-1080 -420 -520 -470Q-60 -560 470 -480Q1040 -430 1060 0"
            + "Q1070 380 520 470Q60 560 -480 480Q-1020 420 -1050 -40Z")).ToPath();
        // Both strokes are centred on the shore, and the ice then covers their inner halves. What
        // remains outside is 11 of white rim and beyond it 9 of bank, so the ice has to come after
        // them.
        using (var bank = Brushwork.Pen(Ink.Hex("#7E9CB4").Alpha(.5f), 40)) g.DrawPath(pond, bank);
        using (var rim = Brushwork.Pen(SKColors.White.Alpha(.9f), 22)) g.DrawPath(pond, rim);
        using (var wash = Brushwork.Wash(ice)) g.DrawPath(pond, wash);
        // The clip keeps gleams and scratches on the ice, even where their shapes reach past the
        // shore.
        g.Inside(pond, () =>
        {
            foreach ((float x, float y, float w) in ((float, float, float)[])[(-600, -200, 420), (240, 180, 520), (560, -300, 300), (-300, 380, 360)])
                g.Fill($"M{x} {y}l{w} -120l90 30l{-w} 130Z", SKColors.White.Alpha(.36f), 6);
            SKColor cut = SKColors.White.Alpha(.75f);
            g.Line("M-860 120Q-500 -260 -120 20T520 60Q760 -40 660 -200T380 -220", cut, 7);
            g.Line("M-840 150Q-480 -220 -100 50T540 92", cut, 6);
            g.Line("M-460 300q120 -150 250 0t-240 60q-110 -60 20 -150", cut, 6);
            g.Line("M820 160l-90 60l-20 100M730 220l-130 -10M-880 -180l110 50l20 90M-770 -130l120 -30", ice.Dark(.36f).Alpha(.5f), 5);
        });
    }

    /// <summary>A carpet on hot sand.</summary>
    static void Rug(SKCanvas g, Region r)
    {
        SKColor red = Ink.Hex("#C9714E"), pale = Ink.Hex("#EBC88E"), blue = Ink.Hex("#6E8E94");
        g.Fill("M-980 -430H996V470H-980Z", r.Soil.Low.Dark(.5f).Alpha(.4f), 12);
        // The fringe: 29 threads on both short sides, 31 apart, from y = -430 to 438, just inside
        // the edges at 440.
        for (int i = 0; i < 29; i++)
            g.Line($"M-980 {-430 + i * 31}h-44M980 {-430 + i * 31}h44", pale, 8);
        // Three rectangles, each smaller than the one before, leave a red border about 50 wide and
        // a pale one about 30 wide.
        g.Fill("M-980 -440H980V440H-980Z", red);
        g.Fill("M-930 -392H930V392H-930Z", pale);
        g.Fill("M-900 -364H900V364H-900Z", Ink.Mix(red, pale, .42f));
        foreach (int side in (int[])[-1, 1])
        {
            // The lozenges are centred at y = 416, the middle of the red border between 392 and
            // 440. Each path starts at its left corner, hence the -40.
            for (int i = 0; i < 13; i++) g.Fill($"M{-900 + i * 150 - 40} {side * 416}l40 -18l40 18l-40 18Z", pale.Alpha(.85f));
            // The side medallions reach from 380 to 840, which leaves 80 free beside the large one
            // in the middle.
            g.At(side * 610, 0, () =>
            {
                g.Fill("M-230 0L0 -290L230 0L0 290Z", pale.Alpha(.7f));
                g.Fill("M-170 0L0 -214L170 0L0 214Z", blue.Alpha(.55f));
                g.Fill("M-90 0L0 -114L90 0L0 114Z", red.Light(.1f));
            });
        }
        g.Fill("M-300 0L0 -350L300 0L0 350Z", pale.Alpha(.7f));
        g.Fill("M-236 0L0 -276L236 0L0 276Z", red.Light(.16f));
        g.Fill("M-130 0L0 -152L130 0L0 152Z", pale.Alpha(.8f));
    }

    /// <summary>Still water with rings where feet have touched it.</summary>
    static void Rings(SKCanvas g, Region r)
    {
        // The first two are the largest and lie to the left and right of the middle, one for each
        // side; the rest fill the edges.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-420, 60, 1), (460, 0, 1.1f), (0, 340, .7f), (-900, 420, .8f),
            (900, 460, .7f), (60, -420, .6f), (-860, -300, .7f), (900, -330, .6f)])
            g.At(x, y, () =>
            {
                // Radii of 50, 116, 182 and 248, with light and dark by turns like crest and
                // trough. Opacity falls from .5 to .2 and width from 9 to 6, so the rings die away
                // outwards; a fifth or sixth would soon be invisible.
                for (int i = 0; i < 4; i++) Arena.Ring(g, 50 + i * 66, (i % 2 == 0 ? SKColors.White : r.Soil.Deep).Alpha(.5f - i * .1f), 9 - i);
            }, size);
    }

    /// <summary>A ring of mushrooms.</summary>
    static void FairyRing(SKCanvas g, Region r)
    {
        g.Glow(0, 0, 1100, r.Soil.High.Light(.5f).Alpha(.5f));
        for (int i = 0; i < 26; i++)
        {
            // The hash pushes each mushroom a little outwards from an ellipse of 960 by 600, so
            // that the ring looks grown and not measured.
            float a = i * MathF.Tau / 26, far = 1 + Noise.Hash(i, 1, 4) * .08f;
            g.Save();
            g.Translate(MathF.Cos(a) * 960 * far, MathF.Sin(a) * 600 * far);
            // More than twice as tall as wide, because these stand up while the floor lays
            // everything down.
            g.Scale(1.5f, 3.4f);
            // 26 mushrooms do not divide by 3, yet no neighbours match where the ring closes: the
            // last has i = 25 and remainder 1, the first remainder 0.
            SKColor cap = Ink.Hex((i % 3) switch { 0 => "#E07A5A", 1 => "#E8C070", _ => "#7EC4B0" });
            g.Dot(3, 3, 22, 7, Ink.Black.Alpha(.3f));
            g.Shape("M-6 2Q-4 -10 -6 -20H6Q4 -10 6 2Z", Ink.White, 2, 2);
            g.Shape("M-24 -16Q-20 -40 0 -41Q20 -40 24 -16Q0 -10 -24 -16Z", cap, 2.4f, 3);
            g.Dot(-8, -28, 4, 3, Ink.White);
            g.Dot(9, -24, 3, 2.4f, Ink.White);
            g.Restore();
        }
    }

    /// <summary>Pools of lamplight: one for each side, one in front and one behind.</summary>
    static void Lamplight(SKCanvas g)
    {
        // Has to stay out of the Marks, where the dimming would swallow it; that is why the table
        // passes it as Lit.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-520, -40, 560), (540, -40, 560), (0, 460, 420), (0, -560, 420)])
            g.Glow(x, y, size, Ink.Hex("#FFC878").Alpha(.42f));
    }

    /// <summary>
    /// Only the boards; the table adds the lamps through Lit.
    /// </summary>
    static void HangingWalk(SKCanvas g, Region r) => Arena.Planks(g, Ink.Mix(r.Soil.Path, Ink.Hex("#C08A5A"), .4f), 2);

    /// <summary>The edge of the tide, with foam and what the sea has left.</summary>
    static void Tide(SKCanvas g, Region r)
    {
        SKColor wet = r.Soil.Low.Dark(.24f), foam = SKColors.White.Alpha(.75f);
        // Each band reaches down to the lower edge, so they add up: opacities of .1, .14 and .2
        // cover about .38 of the sand below the third line. That makes it wetter towards the sea
        // in steps.
        foreach ((float y, float dark) in ((float, float)[])[(-420, .5f), (-60, .7f), (250, 1)])
        {
            g.Fill($"M-1300 {y}Q-900 {y - 90} -520 {y + 10}T220 {y}T860 {y + 20}T1400 {y - 10}V800H-1300Z", wet.Alpha(.2f * dark));
            // The same curve as above but left open, so that foam lies only on the upper edge of
            // the band. The two strings must be changed together.
            g.Line($"M-1300 {y}Q-900 {y - 90} -520 {y + 10}T220 {y}T860 {y + 20}T1400 {y - 10}", foam.Alpha(.34f * dark), 9);
        }
        g.Fill("M-1300 520Q-900 430 -420 530T420 500T1300 520V800H-1300Z", r.Soil.Shallow);
        g.Line("M-1300 520Q-900 430 -420 530T420 500T1300 520", foam, 22);
        g.Line("M-1300 580Q-860 510 -380 590T460 560T1300 590", foam.Alpha(.5f), 9);
        // Twelve attempts, not twelve pieces: Strew skips what would fall where the fighters
        // stand.
        Arena.Strew(g, r.Thing("wrack").Draw, 5, 12);
    }

    /// <summary>A soft pink tongue.</summary>
    static void Tongue(SKCanvas g, Region r)
    {
        SKColor pink = r.Soil.Path;
        g.Fill("M-1300 -620Q0 -700 1300 -620V800H-1300Z", pink.Dark(.12f).Alpha(.5f));
        g.Fill("M-900 -900Q-1080 -200 -960 260Q-820 700 0 720Q820 700 960 260Q1080 -200 900 -900Z", pink.Light(.1f));
        // Left open at the top, so that no line crosses the tongue at the horizon.
        g.Line("M-900 -900Q-1080 -200 -960 260Q-820 700 0 720Q820 700 960 260Q1080 -200 900 -900", pink.Dark(.5f).Alpha(.4f), 12);
        g.Brush("M0 -880Q-24 -200 6 420", 46, pink.Dark(.4f).Alpha(.4f), .3f, .1f);
        g.Brush("M-24 -860Q-46 -200 -18 340", 14, pink.Light(.7f).Alpha(.5f), .3f, .1f);
        for (int i = 0; i < 130; i++)
        {
            float x = Noise.Hash(i, 1, 6) * 1760 - 880, y = Noise.Hash(i, 2, 6) * 1300 - 740;
            // Keeps the furrow down the middle free of buds; about one in twelve falls away here.
            if (MathF.Abs(x) < 70) continue;
            g.Dot(x + 3, y + 5, 17, 17, pink.Dark(.36f).Alpha(.34f));
            g.Dot(x, y, 15, 15, pink.Light(.3f).Alpha(.7f));
        }
    }

    /// <summary>Stone with a lotus and stripes of light. It is darker than the hills behind, so that mirrored figures stand out.</summary>
    static void Lotus(SKCanvas g, Region r)
    {
        SKColor stone = Ink.Mix(r.Soil.Path, Ink.Hex("#8A5A48"), .42f), line = stone.Dark(.5f).Alpha(.34f);
        Arena.Slabs(g, stone, 3);
        g.Dot(0, 0, 660, 660, stone.Light(.2f).Alpha(.6f));
        // The outer petals come first, at full size and multiples of 30 degrees. The inner ones
        // follow at half size, turned by a further 15, so that each lies over the gap between two
        // outer ones.
        for (int ring = 2; ring > 0; ring--)
            for (int i = 0; i < 12; i++)
                g.At(0, 0, () =>
                {
                    g.Fill("M0 -120Q-150 -360 0 -620Q150 -360 0 -120Z", (ring == 2 ? stone.Dark(.12f) : stone.Light(.3f)).Alpha(.75f));
                    g.Line("M0 -120Q-150 -360 0 -620Q150 -360 0 -120Z", line, 8);
                }, ring * .5f, i * 30 + ring * 15);
        Arena.Ring(g, 660, line, 12);
        // Covers the inner tips of the small petals, which begin at 120 * .5 = 60.
        g.Dot(0, 0, 74, 74, stone.Dark(.2f).Alpha(.6f));
        // In a region with a dark Dim no sun falls in, so the stripes of light are left out, and
        // the leaves with them.
        if (r.Dim.Red < 160) return;
        // Each stripe slants to the right and widens from 220 at the horizon to 380 at the lower
        // edge.
        foreach (float x in (float[])[-1000, -420, 560]) g.Fill($"M{x} -900h220L{x + 760} 800H{x + 380}Z", Ink.Hex("#FFF8D0").Alpha(.26f), 8);
        Arena.Strew(g, Litter.Leaves, 6, 22);
    }

    /// <summary>Squared paper for practising characters, still empty.</summary>
    static void WritingPaper(SKCanvas g, Region r)
    {
        const float Box = 280;
        SKColor red = Ink.Mix(r.Soil.Path, Ink.Cinnabar, .5f);
        // Ten by six boxes span x from -1400 to 1400 and y from -840 to 840, past the sides and
        // the lower edge of the floor, so that no sheet ends in view there.
        for (int j = -3; j < 3; j++)
            for (int i = -5; i < 5; i++)
            {
                float x = i * Box, y = j * Box;
                g.Line($"M{x} {y}h{Box}v{Box}h{-Box}Z", red.Alpha(.55f), 7);
                // Diagonals and middle lines as guides for the strokes, much paler than the frame
                // of the box.
                g.Line($"M{x} {y}l{Box} {Box}M{x + Box} {y}l{-Box} {Box}M{x + Box / 2} {y}v{Box}M{x} {y + Box / 2}h{Box}", red.Alpha(.22f), 4);
            }
    }

    /// <summary>A large landing stage on the lake.</summary>
    static void Landing(SKCanvas g, Region r)
    {
        // These edges belong to the landing stage alone and lie within those of the floor, so that
        // water remains visible around it.
        const float Half = 1080, Far = -560, Near = 480;
        SKColor wood = Ink.Hex("#B98F62"), edge = wood.Dark(.6f);
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-1010, 640, 2.2f), (-300, 680, 2), (560, 650, 2.2f), (1130, 690, 2)])
            Arena.Flat(g, r, "lotus", size, x, y);
        g.Fill($"M{-Half - 20} {Far + 40}H{Half + 50}V{Near + 120}H{-Half - 20}Z", r.Soil.Deep.Dark(.6f).Alpha(.45f), 14);
        g.Fill($"M{-Half} {Near}H{Half}V{Near + 56}H{-Half}Z", wood.Dark(.3f));
        // Planks run over the full depth of the floor, from horizon to viewer; the clip ends them
        // at the edges of the stage.
        using (var deck = ((PathData)$"M{-Half} {Far}H{Half}V{Near}H{-Half}Z").ToPath()) g.Inside(deck, () => Arena.Planks(g, wood, 6, wide: 120));
        g.Line($"M{-Half} {Far}H{Half}V{Near + 56}H{-Half}ZM{-Half} {Near}H{Half}", edge.Alpha(.8f), 9);
        foreach (float x in (float[])[-Half + 40, Half - 40])
            foreach (float y in (float[])[Far + 50, Near - 50]) g.Dot(x, y, 26, 40, edge);
    }

    /// <summary>A circle painted with one stroke of the brush.</summary>
    static void OneStroke(SKCanvas g, Region r)
    {
        SKColor ink = Ink.Hex("#3A3A40");
        // 338 of 360 degrees, so that the stroke does not close and its two ends stay visible.
        using var round = Brushwork.Arc(0, 0, 560, -70, 338);
        // Two strokes over the same path, a wide one and a narrower one, make the ink denser
        // towards the middle. Their different seeds keep the streaks from coinciding.
        g.Brush(round, 130, ink.Alpha(.3f), .6f, .1f, new(4));
        g.Brush(round, 84, ink.Alpha(.22f), .4f, .02f, new(5));
        // Drops beside the circle. They all lie more than 760 from the centre, while the wide
        // stroke ends near 560 + 65 = 625.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(640, -420, 20), (700, -360, 11), (-760, 320, 15), (-700, 390, 9)])
            g.Dot(x, y, size, size, ink.Alpha(.36f));
    }
}
