/*
 * Paints village objects with faces onto a Skia canvas, where the stance s supplies the mood and
 * the movement. The methods paint at once, except Pot, which takes its options first and returns a
 * Body that paints later. Parts go on from back to front, so the order of calls decides what
 * covers what, and negative y is up from the ground near y = 0. Movement comes from adding s.Wave
 * or s.Phase to a few coordinates while the rest stay fixed. No pose is kept between frames, and a
 * path opened with using lives only for its own block.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Things in the villages that talk.</summary>
static class Talkers
{
    /// <summary>
    /// Base tints shared between bodies: Iron is in the pot and under the steamer, Wood in the legs
    /// of the drum, the stump of the blade and the posts of the well. A change here shows in those
    /// places together, because their shades come from Dark and Light.
    /// </summary>
    static readonly SKColor Iron = Ink.Hex("#4E545A"), Clay = Ink.Hex("#B98A62"), Wood = Ink.Hex("#A5764A");

    /// <summary>The pot of the porridge shed. Without fire it is silent.</summary>
    public static Body Pot(string broth, bool lit, bool greens = false) => (g, s) =>
    {
        // This runs when the Body is drawn, not when Pot is called, so a colour text that Ink.Hex
        // can't read shows up only at drawing time.
        var soup = Ink.Hex(broth);
        float bubble = s.Phase;
        g.Shape("M-58 0L-52 -40H54L60 0Q0 10 -58 0Z", Clay, 3.7f, 6);
        g.Line("M-46 -28h16M-8 -32h14M30 -26h16M-50 -10h12M34 -8h18", Clay.Dark(.3f), 2.4f);
        g.Shape("M-18 3V-14Q0 -30 20 -14V3Q0 7 -18 3Z", Ink.Hex("#33241F"), 3.2f, 0);
        if (lit)
        {
            // The glow goes down before the flames, which would otherwise be tinted by it.
            g.Glow(1, -6, 40, Ink.Hex("#FF9A3C").Alpha(.7f));
            // The two side flames come first, so the taller middle one at x = 0 covers them. The
            // same zero also picks its yellow colour below.
            foreach (var (x, h) in ((float, float)[])[(-8, 13), (8, 14), (0, 19)])
            {
                // Only the tip gets this shift. The foot stays at x - 6 and x + 6, so the flame
                // bends and doesn't slide.
                float lick = s.Wave(3, x * .03f) * 3;
                g.Fill($"M{x - 6} 2Q{x - 7} {-h * .5f} {x + lick} {-h}Q{x + 7} {-h * .5f} {x + 6} 2Z", Ink.Hex(x == 0 ? "#FFE08A" : "#F0702E"));
            }
        }
        foreach (int e in (int[])[-1, 1])
        {
            // The handle is stroked twice on the same curve: black at 10, then iron at 5.4, which
            // leaves a dark edge of 2.3 on both sides. The pot comes later and hides the inner
            // ends.
            g.Line($"M{e * 58} -66Q{e * 78} -70 {e * 70} -54", Ink.Black, 10);
            g.Line($"M{e * 58} -66Q{e * 78} -70 {e * 70} -54", Iron.Light(.25f), 5.4f);
        }
        using (var pot = ((PathData)"M-64 -78C-64 -44 -42 -32 0 -32C42 -32 64 -44 64 -78Z").ToPath())
        {
            g.Shape(pot, Iron, 3.8f, 6);
            g.Inside(pot, () => g.Brush("M-54 -70Q-50 -48 -30 -40", 7, SKColors.White.Alpha(.45f), .8f, 0));
        }
        g.Oval(0, -78, 66, 15, Iron.Light(.22f), 3.6f, 2);
        // The soup has the same centre as the rim and is 11 narrower on either side, so a ring of
        // iron stays visible around it.
        g.Oval(0, -78, 55, 10.5f, soup, 2.8f, 0);
        if (greens)
            foreach (var (x, y, c) in ((float, float, string)[])[(-28, -79, "#6FA65A"), (-6, -82, "#E08A32"), (16, -78, "#F5F0E4"),
                (34, -81, "#6FA65A"), (4, -74, "#8A5436")])
                g.Oval(x, y, 8, 5, Ink.Hex(c), 2.6f, 1.5f);
        if (lit)
        {
            for (int i = 0; i < 4; i++)
            {
                // The remainder keeps rise between 0 and 1, and i * .27 spreads the bubbles over
                // the cycle. With a phase of .5 they stand at .5, .77, .04 and .31. A bubble at .5
                // has radius 5.5 and alpha .75. Alpha reaches 0 near the end, so the jump back to
                // the start isn't seen.
                float rise = (bubble + i * .27f) % 1, r = 3 + rise * 5;
                g.Oval(-30 + i * 20, -79 - rise * 3, r, r * .72f, Ink.Mix(soup, SKColors.White, .7f).Alpha(1 - rise * rise), 2.4f, 1.5f);
            }
            for (int i = 0; i < 3; i++)
                g.Brush($"M{-24 + i * 24} -92C{-40 + i * 24} -106 {-8 + i * 24 + s.Wave(1, i * .3f) * 5} -114 {-24 + i * 24} -134", 10,
                    SKColors.White.Alpha(.7f), .3f, 0);
        }
        // Without fire the last argument is a light iron tint, and with fire it is null. Both eyes
        // must get the same choice, and their signs 1 and -1 make them a left and right pair.
        g.Eye(-15, -56, 7.4f, s.Mood, 1, true, lit ? null : Iron.Light(.1f));
        g.Eye(17, -56, 7.4f, s.Mood, -1, true, lit ? null : Iron.Light(.1f));
        // Abs keeps the radii from going below 4 and 2.6, and opens the mouth on both halves of
        // the wave. A cold pot gets a closed line instead.
        if (lit)
            g.Oval(1, -41, 4 + MathF.Abs(s.Wave()) * 2, 2.6f + MathF.Abs(s.Wave()) * 2.4f, Ink.Black, 0, 0);
        else g.Line("M-5 -40Q1 -44 7 -40", Ink.Black, 3);
    };

    /// <summary>
    /// A stack of three bamboo tiers on an iron foot, with steam at the sides and a loose lid. The
    /// face sits on the middle tier and doesn't follow its lean.
    /// </summary>
    public static void Steamer(SKCanvas g, Stance s)
    {
        var bamboo = Ink.Hex("#D9B26A");
        g.Shape("M-50 0L-44 -18H46L52 0Q0 8 -50 0Z", Iron, 3.7f, 4);
        for (int i = 0; i < 3; i++)
        {
            // Tiers start at y = -18, -45 and -72 and are 24 high, so the top one ends at -96,
            // where the lid rests. Multiplying the lean by i keeps the lowest tier still and moves
            // the highest the most.
            float y = -18 - i * 27, lean = s.Wave(1, i * .1f) * i;
            using var tier = ((PathData)$"M{-52 + lean} {y}V{y - 24}H{54 + lean}V{y}Q0 {y + 7} {-52 + lean} {y}Z").ToPath();
            // The remainder is taken before the product, so only the middle tier is darkened, by
            // .07.
            g.Shape(tier, bamboo.Dark(i % 2 * .07f), 3.6f, 5);
            g.Inside(tier, () =>
            {
                // The slats run 6 below the tier, past its curved bottom edge, and rely on Inside
                // to cut them to the outline.
                for (int k = 0; k < 10; k++) g.Line($"M{-46 + k * 11} {y - 24}V{y + 6}", bamboo.Dark(.3f), 1.8f);
                g.Line($"M-56 {y - 21}H58M-56 {y - 1}H58", bamboo.Dark(.42f), 3);
            });
        }
        // Abs lets the lid rise from -96 but never sink into the top tier. The shell, its weave
        // and its knob must all subtract the same lift, or they come apart.
        float lift = MathF.Abs(s.Wave(2)) * 3;
        g.Shape($"M-55 {-96 - lift}Q-44 {-124 - lift} 1 {-126 - lift}Q46 {-124 - lift} 57 {-96 - lift}Q0 {-88 - lift} -55 {-96 - lift}Z",
            bamboo.Light(.12f), 3.7f, 5);
        g.Line($"M-40 {-102 - lift}Q0 {-118 - lift} 42 {-102 - lift}M-22 {-116 - lift}Q0 {-122 - lift} 24 {-116 - lift}", bamboo.Dark(.35f), 2);
        g.Oval(1, -128 - lift, 8, 6, bamboo.Dark(.1f), 3, 2);
        foreach (int e in (int[])[-1, 1])
            g.Brush($"M{e * 56} -96Q{e * 78} -100 {e * 74 + s.Wave() * 4} -116Q{e * 70} -126 {e * 82} -136", 11, SKColors.White.Alpha(.75f), .3f, 0);
        // A pale patch over the slats of the middle tier. It has to come before the eyes and
        // mouth, which are drawn on top of it.
        g.Dot(0, -57, 38, 13, bamboo.Light(.35f));
        g.Eye(-14, -60, 7, s.Mood);
        g.Eye(16, -60, 7, s.Mood, -1);
        g.Line("M-5 -49Q1 -45 8 -49", Ink.Black, 2.8f);
        g.Dot(-27, -52, 6, 3.6f, Ink.Hex("#E8836E").Alpha(.6f));
        g.Dot(29, -52, 6, 3.6f, Ink.Hex("#E8836E").Alpha(.6f));
    }

    /// <summary>A stone that records who was to pay for the last plank. That word is missing.</summary>
    public static void Stele(SKCanvas g, Stance s)
    {
        var stone = Ink.Stone.Light(.18f);
        g.Shape("M-46 0Q-50 -22 -28 -24H32Q50 -22 48 0Q0 8 -46 0Z", stone.Dark(.16f), 3.7f, 5);
        g.Shape("M40 -14Q62 -22 64 -8Q60 0 44 -2Z", stone.Dark(.16f), 3.5f, 3);
        g.Dot(54, -12, 2.4f, 2.4f, Ink.Black);   // a stone turtle under it
        using (var slab = ((PathData)"M-30 -22V-118Q-26 -138 0 -138Q28 -138 32 -118V-22Z").ToPath())
        {
            g.Shape(slab, stone, 3.8f, 6);
            // The crack starts on the right edge of the slab and the moss reaches beyond the left
            // edge, so both need the cut by Inside.
            g.Inside(slab, () => { g.Dot(-26, -28, 18, 9, Ink.Moss.Alpha(.8f)); g.Line("M32 -96l-9 7l3 9l-7 5", stone.Dark(.5f), 2.4f); });
        }
        foreach (var (word, y) in ((string, float)[])[("桥", -92), ("归", -66)]) g.Sign(word, 1, y, 26, Ink.Hex("#8C2F26"));
        // Two offset spots make a hollow in the place below the two words. The lighter one is
        // smaller by 1 and moved by 1 right and down, which leaves a dark rim of 2 at the left and
        // top and none at the right and bottom.
        g.Dot(1, -43, 11, 9, stone.Dark(.2f));
        g.Dot(2, -42, 10, 8, stone.Light(.15f));
        g.Eye(-9, -122, 5, s.Mood, 1, true, stone.Dark(.15f));
        g.Eye(11, -122, 5, s.Mood, -1, true, stone.Dark(.15f));
    }

    /// <summary>A drum gagged with incense. When it is happy, the gag is out.</summary>
    public static void Drum(SKCanvas g, Stance s)
    {
        // This one flag decides the eyes, the open mouth and whether the gag is drawn.
        bool free = s.Mood == Mood.Happy;
        var red = Ink.Hex("#A8402F");
        foreach (int e in (int[])[-1, 1]) g.Shape($"M{e * 26} -30L{e * 50} 0H{e * 36}L{e * 16} -26Z", Wood.Dark(.2f), 3.6f, 3);
        g.Shape("M-50 -116C-78 -92 -78 -44 -50 -20H52C80 -44 80 -92 52 -116Z", red, 3.8f, 6);
        g.Oval(0, -68, 49, 50, Ink.Hex("#EAD9B4"), 3.8f, 5);
        for (int i = 0; i < 14; i++)
        {
            // The float 14f matters, since whole number division would put all the studs at angle
            // 0. Stud 0 lands at (45, -68) and stud 7 opposite at (-45, -68), about 4 inside the
            // edge of the skin.
            float a = i / 14f * MathF.Tau;
            g.Oval(MathF.Cos(a) * 45, -68 + MathF.Sin(a) * 46, 3, 3, Ink.Gold, 2.2f, 0);
        }
        // A freed drum looks surprised, not happy. Using -e gives the left eye 1 and the right eye
        // -1, as in the other bodies.
        foreach (int e in (int[])[-1, 1]) g.Eye(e * 16, -78, 8, free ? Mood.Surprised : s.Mood, -e, true, free ? null : Ink.Hex("#CDB78C"));
        if (free)
        {
            g.Oval(1, -48, 15, 12 + s.Wave() * 1.5f, Ink.Hex("#6E2A24"), 3.2f, 0);
            g.Dot(1, -41, 8, 4, Ink.Hex("#D0705E"));
            // Whatever is drawn after this return belongs to the gagged drum only, including the
            // incense smoke.
            return;
        }
        // the gag
        g.Shape("M-22 -56L24 -60L25 -46L-21 -42Z", Ink.White, 3, 2);
        g.Line("M-14 -52L-8 -46M2 -54L8 -48M14 -55L20 -50", Ink.PaperShade, 2);
        for (int i = 0; i < 2; i++)
            g.Brush($"M{50 + i * 12} -110Q{36 + i * 16} -122 {52 + i * 12 + s.Wave(1, i * .4f) * 4} -132Q{64 + i * 10} -140 {52 + i * 14} -152",
                8, Ink.Hex("#C9B4DC").Alpha(.85f), .3f, 0);
    }

    /// <summary>An old jar of vinegar with a man living in its upper part.</summary>
    public static void OldJar(SKCanvas g, Stance s)
    {
        // The local clay is a different colour from the shared Clay field, and only the case of
        // the first letter tells them apart.
        SKColor clay = Ink.Hex("#A87845"), glaze = Ink.Hex("#5E3328");
        using (var jar = ((PathData)"M-34 -148C-84 -128 -88 -48 -44 0Q0 8 46 0C90 -48 86 -128 36 -148Z").ToPath())
        {
            g.Shape(jar, clay, 4, 8);
            g.Inside(jar, () =>
            {
                // The glaze is a sheet wider than the jar with a wavy lower edge, cut to shape by
                // Inside. Its lowest control points are at y = -72, and the eyes begin at -62 - 9
                // = -71, so the drips stay above them.
                g.Fill("M-90 -152H90V-112Q76 -88 60 -108Q48 -122 34 -100Q20 -72 4 -98Q-10 -118 -26 -98Q-42 -74 -56 -102Q-74 -116 -90 -100Z", glaze);
                g.Brush("M-62 -108Q-76 -70 -58 -34", 10, SKColors.White.Alpha(.45f), .8f, 0);
                g.Dot(-34, -4, 30, 9, Ink.Moss.Alpha(.75f));
            });
        }
        g.Shape("M-40 -158H42V-145H-40Z", glaze.Light(.15f), 3.6f, 2);
        g.Shape("M-46 -158Q-40 -186 1 -188Q42 -186 48 -158Q0 -150 -46 -158Z", Ink.Cinnabar, 3.7f, 5);
        g.Band("M-42 -160Q0 -152 44 -160", Ink.Gold, 4);
        g.Eye(-17, -62, 9, s.Mood, 1, true, clay.Dark(.12f));
        g.Eye(19, -62, 9, s.Mood, -1, true, clay.Dark(.12f));
        // Only the outer end of the moustache moves, so it stays fixed to the face.
        foreach (int e in (int[])[-1, 1]) g.Limb($"M{e * 5} -44Q{e * 24} -44 {e * 38} {-28 + s.Wave() * 2}", 9, 4, Ink.White, 2);
        g.Line("M-7 -33Q1 -29 10 -33", Ink.Black, 3);
        g.Shape("M-15 -22Q1 -16 18 -22Q14 -2 2 6Q-12 -2 -15 -22Z", Ink.White, 3.2f, 3);
    }

    /// <summary>A hungry blade that sticks in a mast.</summary>
    public static void Blade(SKCanvas g, Stance s)
    {
        SKColor steel = Ink.Hex("#B9C4C8"), bone = Ink.Hex("#F2E6C4");
        g.Shape("M-28 0L-24 -46L-8 -38L4 -50L14 -40L26 -48L30 0Q0 8 -28 0Z", Wood.Dark(.2f), 3.7f, 5);
        g.Line("M-14 -6V-30M2 -4V-34M16 -6V-28", Wood.Dark(.5f), 2.4f);
        g.Band("M-29 -16Q0 -8 31 -16", Ink.Hex("#C9B48A"), 6);
        // The stump is already drawn and stays still. From here (0, 0) is a point at its top, so
        // the blade, its face and its hilt lean together around the place where it sticks.
        g.At(0, -40, () =>
        {
            using (var blade = ((PathData)"M-12 10L-20 -60Q-22 -84 -10 -92H16Q30 -70 20 -36L10 12Z").ToPath())
            {
                g.Shape(blade, steel, 3.8f, 5);
                g.Inside(blade, () =>
                {
                    g.Line("M-6 8L-12 -88", SKColors.White.Alpha(.8f), 3);
                    g.Dot(12, -30, 8, 12, Ink.Hex("#B5532E").Alpha(.5f));
                });
            }
            // A calm blade still looks angry, while other moods pass through unchanged.
            g.Eye(4, -68, 8, s.Mood == Mood.Calm ? Mood.Angry : s.Mood);
            // The lower jaw lies at -44 + open * 2. At the smallest value, 5, that is -34, and the
            // tips of the two rows of teeth cross by 2. At 12 it is -20 and the tips are 12 apart.
            float open = 5 + MathF.Abs(s.Wave()) * 7;
            g.Shape($"M-14 -46H22L18 {-44 + open * 2}H-12Z", Ink.Hex("#6E2E2C"), 3, 0);
            for (int i = 0; i < 4; i++)
            {
                g.Shape($"M{-12 + i * 8.4f} -46h7l-3.5 7Z", bone, 2, 0);
                // The lower teeth use the same jaw height as the mouth above, so both formulas
                // must change together.
                g.Shape($"M{-11 + i * 7.8f} {-44 + open * 2}h7l-3.5 -7Z", bone, 2, 0);
            }
            g.Shape("M-30 -92H36V-102H-30Z", Ink.Gold, 3.4f, 2);
            g.Shape("M-5 -102H11V-134H-5Z", Ink.Hex("#7A3328"), 3.4f, 2.5f);
            g.Line("M-5 -112L11 -106M-5 -122L11 -116", Ink.Gold, 2.6f);
            g.Oval(3, -138, 10, 8, bone, 3.2f, 2);
        }, turn: 9 + s.Wave(2) * 1.5f);
    }

    /// <summary>A wisdom tooth on the beach, with a clam.</summary>
    public static void WisdomTooth(SKCanvas g, Stance s)
    {
        SKColor bone = Ink.Hex("#DCD2BA"), shell = Ink.Hex("#D9A08C");
        g.Shape("M-52 1Q-30 -14 0 -12Q34 -14 54 1Q0 9 -52 1Z", Ink.Hex("#D8C49C"), 3.6f, 3);
        g.Shape("M16 -8L22 -36Q44 -44 52 -22L46 -6Z", shell.Light(.35f), 3.4f, 3);
        g.Line("M25 -10L29 -35M33 -9L39 -35M41 -8L47 -28", shell.Dark(.25f), 2);
        g.Shape("M14 -8Q34 -16 56 -7Q42 5 20 2Z", shell, 3.4f, 3);
        g.Oval(33, -11, 5, 5, Ink.White, 2.4f, 1);
        // The turn is around the foot in the sand, so the tooth rocks while the clam and the beach
        // stay still.
        g.At(-12, -8, () =>
        {
            // its roots are in the sand
            using (var blade = ((PathData)"M-17 6Q-34 -44 -14 -86Q4 -118 44 -128Q22 -98 22 -68Q24 -32 15 6L6 -3L-1 7L-9 -3Z").ToPath())
            {
                g.Shape(blade, bone, 3.8f, 6);
                g.Inside(blade, () =>
                {
                    g.Brush("M-18 -10Q-28 -50 -8 -84Q8 -108 34 -120", 6, SKColors.White.Alpha(.8f), .3f, .2f);
                    g.Line("M17 -30L8 -26M20 -50L11 -47M21 -70L13 -69", bone.Dark(.35f), 2.4f);
                    g.Dot(0, 2, 24, 9, Ink.Moss.Alpha(.5f));
                });
            }
            foreach (int e in (int[])[-1, 1]) g.Eye(-2 + e * 10, -62, 6.4f, s.Mood, -e, true, bone.Dark(.08f));
            // Only the middle control point moves, which bends the mouth between fixed corners.
            g.Line($"M-9 -43Q-1 {-46 + s.Wave() * 2} 8 -41", Ink.Black, 3);
        }, turn: s.Wave() * 2);
    }

    /// <summary>An inn in a well: its rooms hang on the rope.</summary>
    public static void Well(SKCanvas g, Stance s)
    {
        var brick = Ink.Hex("#C9965E");
        foreach (int e in (int[])[-1, 1]) g.Shape($"M{e * 44 - 5} -20V-112H{e * 44 + 5}V-20Z", Wood.Dark(.15f), 3.4f, 2);
        g.Shape("M-70 -104Q-40 -118 -30 -142H32Q42 -118 72 -104Q0 -94 -70 -104Z", Ink.Hex("#8A4A3A"), 3.7f, 5);
        g.Line("M-16 -140L-30 -102M18 -140L32 -102M1 -140V-99", Ink.Hex("#8A4A3A").Dark(.35f), 2.4f);
        // The end of the rope and the lantern below use the same height, -66 + s.Wave() * 3. If
        // only one is changed, the lantern comes off its rope.
        g.Line($"M0 -100V{-66 + s.Wave() * 3}", Ink.Hex("#E3CF9C"), 4);
        g.At(0, -66 + s.Wave() * 3, () => Props.Lantern(g, 0, 0, 1.2f), turn: s.Wave() * 4);
        // The wall is painted after the rope and lantern, so it covers what hangs lower than its
        // edge.
        g.Shape("M-54 -34C-54 -12 -50 -4 -46 0Q0 10 48 0C52 -4 56 -12 56 -34Z", brick, 3.8f, 6);
        g.Line("M-50 -16Q0 -6 52 -16M-24 -28V-13M10 -26V-10M34 -28V-14M-38 -10V2M-6 -8V5M24 -9V4", brick.Dark(.4f), 2.4f);
        g.Oval(1, -35, 56, 12, brick.Light(.25f), 3.6f, 2);
        g.Oval(1, -35, 43, 8, Ink.Hex("#2A2428"), 3, 0);
        foreach (int e in (int[])[-1, 1])
        {
            // Plain dots in the dark opening serve as eyes here, so s.Mood has no effect on the
            // well. The pupils sit 1.4 to the right of the whites.
            g.Dot(2 + e * 9, -35, 4.4f, 4, SKColors.White);
            g.Dot(3.4f + e * 9, -35, 2, 2.6f, Ink.Black);
        }
        g.At(58, -62, () =>
        {
            g.Shape("M-4 -22H26V26H-4Z", Ink.Hex("#B23A2B"), 3.4f, 3);
            // The two characters of the word for inn stand one above the other, with baselines 22
            // apart for a size of 21.
            g.Sign("客", 11, -1, 21, Ink.GoldHigh);
            g.Sign("栈", 11, 21, 21, Ink.GoldHigh);
        }, turn: s.Wave() * 3);
    }

    /// <summary>The front half of a ship.</summary>
    public static void HalfShip(SKCanvas g, Stance s)
    {
        var plank = Ink.Hex("#8E7258");
        g.Fill("M-90 4Q0 -16 110 2Q60 18 -20 14Z", Ink.Hex("#D8C49C"), 2);
        g.Shape("M-22 -66L-14 -150H-5L-6 -66Z", plank.Dark(.25f), 3.6f, 2);
        // The mast and torn sail come before the hull, which hides the foot of the mast. Only one
        // outer corner of the sail moves in the wind.
        g.Shape($"M-8 -146Q24 -140 {40 + s.Wave() * 3} -120Q30 -106 34 -92L18 -98L12 -84L-6 -90Z", Ink.Hex("#CDBFA2"), 3.5f, 5);
        // The zigzag on the left is the broken end of the ship, and the long curve on the right is
        // the bow.
        using (var hull = ((PathData)"M-70 -64L-52 -60L-60 -48L-46 -42L-58 -28L-42 -20L-50 -4Q20 12 62 -6Q92 -36 116 -92Q70 -68 -70 -64Z").ToPath())
        {
            g.Shape(hull, plank, 3.9f, 7);
            g.Inside(hull, () =>
            {
                g.Line("M-70 -46Q40 -48 108 -74M-60 -28Q40 -26 92 -48M-56 -12Q30 -8 76 -26", plank.Dark(.45f), 2.6f);
                g.Dot(20, 0, 50, 8, Ink.Moss.Alpha(.7f));
            });
        }
        g.Shape("M-72 -70Q70 -74 118 -100L120 -90Q74 -62 -72 -59Z", plank.Light(.2f), 3.4f, 2);
        g.Eye(66, -54, 9, s.Mood, 1, true, plank.Light(.1f));
        g.Line("M58 -26Q74 -26 86 -36", Ink.Black, 3);
        g.Shape("M-30 -44L16 -47L17 -27L-29 -25Z", Ink.Hex("#D9B26A"), 3, 2);
        // The plate is about 47 wide, so a longer name needs a smaller size or a wider plate.
        g.Sign("Qelmarch", -6, -31, 10, Ink.Hex("#5A3A2A"), Fonts.Bold);
    }
}
