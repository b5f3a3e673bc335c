/*
 * Draws three large creatures as layered vector shapes on a Skia canvas, posed by the Stance
 * passed in. Each public method first turns the stance's numbers (step, wave, open, reach, beaten
 * and so on) into offsets and angles, then paints from back to front, so the order of statements
 * is the order of depth. Parts that move together are drawn inside one g.At call, whose origin
 * serves as their joint. Helmet belongs to the marshal, Mirage and Agent to the clam; nothing is
 * kept between calls.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Large creatures: a chest that bites, a stone marshal, and a clam that sells houses.</summary>
static class Wonders
{
    public static void BitingChest(SKCanvas g, Stance s)
    {
        SKColor wood = Ink.Hex("#8A5638"), iron = Ink.Hex("#7E8A90"), gum = Ink.Hex("#8A2F3A");
        // Lid angle and mouth gap both come from open, so they stay in step: Open 1 with Wave 0
        // gives open 50 and turn -31. The minus sign lifts the free right end, since the hinge is
        // on the left.
        float step = s.Step() * 5, open = 26 + s.Open * 24 + s.Wave() * 3, turn = -open * .62f;
        // The floor at 0 lets one foot lift while the other stays down: with step 5 the foot for e
        // = 1 rises from -5 to -10 and the foot for -1 stays at -5.
        foreach (int e in (int[])[1, -1]) g.Oval(e * 24 + 4, -5 - MathF.Max(0, e * step), 14, 7, wood.Dark(e > 0 ? .45f : .3f), 3.2f, 2);
        // The dark gum fills the wedge behind the lid and must grow with it; at open 50 its tip
        // stands at y -107.
        g.Shape($"M-42 -48H43L{40} {-52 - open * 1.1f}Z", gum.Dark(.45f), 3, 0);
        if (s.Mood != Mood.Calm)
        {
            g.Shape($"M0 -50Q{30 + s.Reach * 20} -64 {58 + s.Reach * 34} -44Q{66 + s.Reach * 34} -30 {52 + s.Reach * 32} -32Q34 -40 6 -40Z",
                Ink.Hex("#E0707A"), 3.2f, 3);
            g.Line($"M16 -50Q38 -56 {52 + s.Reach * 32} -42", Ink.Hex("#A84452"), 2.4f);
        }
        // The origin is the hinge, so teeth, lid, irons and angry eyes swing as one piece. The
        // teeth come first, so that the rim painted at y -4 to 4 covers their roots.
        g.At(-42, -50, () =>
        {
            Teeth(g, 1);
            g.Shape("M-3 2C-4 -38 88 -38 87 2Z", wood.Light(.08f), 3.7f, 5);
            foreach (float x in (float[])[2, 72]) g.Shape($"M{x} 2Q{x + 1} -16 {x + 5} -24L{x + 13} -26L{x + 12} 2Z", iron, 2.8f, 2);
            g.Shape("M-5 -4H89V4H-5Z", iron.Light(.1f), 3, 1.5f);
            if (s.Mood != Mood.Calm)
            {
                g.Eye(38, -20, 8, s.Mood, 1);
                g.Eye(64, -20, 7.6f, s.Mood, -1);
            }
        }, turn: turn);
        // Calm eyes sit outside the lid's block and stay level, while the other moods put them on
        // the lid, where they tilt with it. They follow the lid in order, or it would paint over
        // them.
        if (s.Mood == Mood.Calm)
        {
            // eyes that look out of the chest
            g.Eye(15, -57, 5.4f, s.Mood);
            g.Eye(31, -60, 5.6f, s.Mood, -1);
        }
        using (var box = ((PathData)"M-44 -50H44L41 -4Q0 2 -41 -4Z").ToPath())
        {
            // The lower teeth use the hinge's origin but no turn, so they stay level as the upper
            // row swings away. Drawn before the box, they have their roots hidden by it and by the
            // rim.
            if (s.Mood != Mood.Calm) g.At(-42, -50, () => Teeth(g, -1));
            g.Shape(box, wood, 3.7f, 5);
            // The irons reach x 46 while the box narrows from 44 to 41, so they rely on Inside to
            // hold them to the outline.
            g.Inside(box, () =>
            {
                g.Line("M-44 -26H44", wood.Dark(.45f), 2.4f);
                foreach (int e in (int[])[-1, 1]) g.Shape($"M{e * 46} -52H{e * 33}V4H{e * 46}Z", iron, 2.8f, 2);
            });
        }
        g.Shape("M-47 -52H47V-45H-47Z", iron.Light(.1f), 3, 1.5f);
        g.Oval(0, -38, 10, 11, Ink.Gold, 3, 2);
        g.Dot(0, -40, 2.6f, 2.6f, Ink.Black);
        g.Fill("M-1.5 -39h3l1 7h-5Z", Ink.Black);

        // Draws six teeth 13 apart, from x 5 to 81 in the caller's coordinates. way is the
        // direction of the tips: 1 puts them at y 12, pointing down, and -1 at y -12, pointing up.
        static void Teeth(SKCanvas g, int way)
        {
            for (int i = 0; i < 6; i++) g.Shape($"M{5 + i * 13} 0h11l-5.5 {way * 12}Z", SKColors.White, 2.8f, 0);
        }
    }

    /// <summary>A marshal of chess pieces, three storeys high.</summary>
    public static void Marshal(SKCanvas g, Stance s)
    {
        SKColor stone = Ink.Hex("#A5A396"), red = Ink.Hex("#A8402F"), moss = Ink.Hex("#7F8F57"), flag = Ink.Mix(red, Ink.White, s.Beaten);
        // reach drops negative values, so a backward Reach leaves both arms at rest; the helmet
        // further down reads s.Reach itself and does lean back.
        float step = s.Step() * 8, reach = MathF.Max(0, s.Reach), f = s.Wave() * 2;
        // The cloak is a slab, and the far arm holds the flag.
        g.Shape("M-70 -206L-112 -20L-70 -8L-40 -190Z", red.Dark(.3f), 4, 6);
        // The pole turns about the far fist, which is this block's origin. The fist is painted
        // last, so that it closes over the pole.
        g.At(88, -176 - s.Spread * 20, () =>
        {
            g.Shape("M-4 96V-110H4V96Z", Ink.Hex("#7A5236"), 3.4f, 2);
            g.Shape($"M4 -106Q40 {-112 + f * 2} 74 -96L60 {-74 + f}L76 -52Q40 {-62 - f * 2} 4 -52Z", flag, 3.8f, 5);
            // beaten, he offers a draw: 和 in place of 令
            if (s.Beaten < .5f) g.Sign("令", 36, -68, 32, Ink.GoldHigh);
            else g.Sign("和", 36, -68, 32, red);
            Boulder(0, 0, 20, 18, stone.Dark(.25f));
        }, turn: 6 + reach * 16);
        Boulder(72, -186, 27, 24, stone.Dark(.22f));
        // The two legs get opposite lifts, and a negative lift counts as 0. With step 8 the left
        // sole rises 8 while the right one stays; the hips stay at -78, so a lifted leg gets
        // shorter.
        foreach (var (x, lift, dim) in ((float, float, float)[])[(40, -step, .25f), (-38, step, 0)])
        {
            float up = MathF.Max(0, lift);
            g.Shape($"M{x - 30} -78L{x - 34} {-up - 8}Q{x} {4 - up} {x + 40} {-up - 6}L{x + 30} -78Z", stone.Dark(dim + .08f), 4, 6);
            g.Line($"M{x - 32} {-26 - up}H{x + 34}", stone.Dark(dim + .45f), 3);
        }
        // Going up, each storey covers the top of the one below: discs over the legs, then the
        // chest over the upper disc. Changing this order would bare the joins.
        Disc(0, -92, 86, 24);
        Disc(2, -128, 78, 24);
        using (var chest = ((PathData)"M-66 -146C-84 -190 -74 -218 -40 -226H44C78 -218 86 -188 68 -146Q0 -132 -66 -146Z").ToPath())
        {
            g.Shape(chest, stone, 4, 8);
            g.Inside(chest, () =>
            {
                g.Dot(-62, -158, 22, 12, moss.Alpha(.8f));
                g.Dot(-44, -150, 14, 8, moss.Alpha(.8f));
                g.Line("M58 -206l-10 14l8 10l-12 16M-56 -206l14 8", stone.Dark(.5f), 3);
            });
        }
        g.Oval(4, -182, 38, 36, Ink.PaperShade.Light(.35f), 4, 5);
        using (var ring = Brushwork.Pen(red, 3.4f)) g.DrawOval(4, -182, 30, 28, ring);
        g.Sign("帥", 4, -166, 45, red, Fonts.Bold);
        // Defeat slides, lowers and tilts the helmet together: Beaten 1 with no reach or wave puts
        // it at (30, -250), turned by 17.
        g.At(8 + s.Reach * 8 + s.Beaten * 22, -262 + f * .5f + s.Beaten * 12, () => Helmet(g, s, stone, red), turn: s.Beaten * 17);
        // The near arm comes after chest and helmet so that a blow passes in front of them. The
        // fist travels a little further than the arm's end: at reach 1 and Spread 0 the arm ends
        // at (54, -138) and the fist sits at (60, -134). Change both formulas together.
        g.Limb($"M-70 -192Q-108 -170 {-96 + reach * 150} {-118 - s.Spread * 70 - reach * 20}", 40, 32, stone, 5);
        Boulder(-96 + reach * 156, -112 - s.Spread * 74 - reach * 22, 25, 23, stone.Light(.08f));
        Boulder(-72, -198, 31, 27, stone);
        g.Limb("M-84 -222L-88 -238", 5, 4, Ink.Hex("#6B4A35"), 1);
        foreach (var (x, y) in ((float, float)[])[(-98, -242), (-80, -246), (-90, -256)]) g.Oval(x, y, 13, 9, moss.Dark(.12f), 3.2f, 3);

        // A rough seven-cornered stone about (x, y), where rx and ry are half sizes. It takes the
        // current origin, so it also works inside g.At.
        void Boulder(float x, float y, float rx, float ry, SKColor c) =>
            g.Shape($"M{x - rx} {y + ry * .3f}L{x - rx * .8f} {y - ry * .7f}L{x - rx * .1f} {y - ry}L{x + rx * .8f} {y - ry * .6f}"
                + $"L{x + rx} {y + ry * .4f}L{x + rx * .4f} {y + ry}L{x - rx * .5f} {y + ry * .95f}Z", c, 4, 5);
        // w is half the width but h only scales the height: Disc(0, -92, 86, 24) is 172 wide, with
        // sides from -104 to -82.4.
        void Disc(float x, float y, float w, float h)
        {
            g.Shape($"M{x - w} {y - h * .5f}Q{x} {y - h * 1.1f} {x + w} {y - h * .5f}V{y + h * .4f}Q{x} {y + h} {x - w} {y + h * .4f}Z",
                stone.Dark(.06f), 4, 6);
            g.Line($"M{x - w + 6} {y}Q{x} {y + h * .55f} {x + w - 6} {y}", red, 3.4f);
        }
    }

    static void Helmet(SKCanvas g, Stance s, SKColor stone, SKColor red)
    {
        g.Shape("M-42 -20L-54 26L-34 30L-28 0Z", stone.Dark(.3f), 3.8f, 4);
        g.Shape("M-38 -6C-38 26 -20 40 6 40C34 40 48 24 46 -8Z", stone.Light(.14f), 4, 5);
        g.Shape("M-46 -4C-46 -44 -20 -56 4 -56C32 -56 54 -42 54 -4Q4 -20 -46 -4Z", stone.Dark(.12f), 4, 6);
        g.Shape("M-48 -8Q4 -26 56 -8V3Q4 -14 -48 3Z", red, 3.4f, 2);
        g.Shape("M0 -54L4 -86L10 -54Z", Ink.Gold, 3.2f, 2);
        // The wide black stroke lies under a narrower red one and shows as the plume's dark edge.
        g.Brush("M4 -84Q-22 -92 -30 -66", 17, Ink.Black, .8f, .2f);
        g.Brush("M4 -84Q-20 -90 -28 -68", 12, red, .8f, .2f);
        g.Eye(-6, 8, 7.6f, s.Mood);
        g.Eye(27, 8, 7.2f, s.Mood, -1);
        if (s.Mood == Mood.Calm) g.Line("M-18 -3L4 1M16 1L38 -3", stone.Dark(.65f), 6);
        // Up to Open .2 no mouth is drawn. It precedes whiskers and beard, which hang over it.
        if (s.Open > .2f) g.Oval(13, 28, 10, 3 + s.Open * 9, Ink.Hex("#4A2A26"), 3, 0);
        // The whiskers mirror about x 12, between the two eyes, because the face is not centred on
        // x 0.
        foreach (int e in (int[])[-1, 1])
            g.Limb($"M{12 + e * 4} 20Q{12 + e * 24} 18 {12 + e * 32} {38 + s.Wave() * 2}", 9, 4, stone.Dark(.45f), 2);
        g.Shape("M0 36Q12 42 25 36L14 64Z", stone.Dark(.45f), 3.4f, 3);
    }

    /// <summary>A clam that breathes out a castle as a mirage and sells it.</summary>
    public static void Clam(SKCanvas g, Stance s)
    {
        SKColor shell = Ink.Hex("#8FA6B8"), pearl = Ink.Hex("#F4DFE2");
        // Beaten scales the whole gap, wave included, so at 1 the shell is shut and still. tall
        // stops at 1, which it reaches at Open of about .71.
        float open = (6 + s.Open * 12 + s.Wave() * 2) * (1 - s.Beaten), tall = MathF.Min(1, .75f + s.Open * .35f);
        // Depth runs mirage, lid, agent, bowl. The agent has to come between the two shells, as
        // the bowl hides his lower half.
        Mirage(g, s, tall);
        g.At(-96, -66, () =>
        {
            using var lid = ((PathData)"M-10 8C-24 -60 20 -128 92 -134C160 -130 206 -74 208 4Q96 34 -10 8Z").ToPath();
            g.Shape(lid, pearl, 4.2f, 7);
            g.Inside(lid, () =>
            {
                // The ribs fan out from (96, 26) to ends that follow the domed lid: the outer ones
                // stop at y -72, the middle one at -120.
                for (int i = 0; i < 7; i++) g.Line($"M96 26L{-20 + i * 39} {-120 + MathF.Abs(i - 3) * 16}", Ink.Hex("#D9B4BE"), 3);
                using var rim = Brushwork.Pen(shell, 17);
                g.DrawPath(lid, rim);
                using var edge = Brushwork.Pen(shell.Dark(.3f), 3);
            });
        }, turn: -open);
        Agent(g, s);
        using (var bowl = ((PathData)("M-116 -64Q-96 -78 -76 -66Q-56 -78 -34 -66Q-12 -78 8 -66Q30 -78 52 -66Q74 -78 92 -66Q108 -76 122 -62"
            + "C124 -18 76 4 2 4C-70 4 -120 -18 -116 -64Z")).ToPath())
        {
            g.Shape(bowl, shell, 4.2f, 8);
            g.Inside(bowl, () =>
            {
                for (int i = 0; i < 9; i++) g.Line($"M2 26L{-120 + i * 31} -68", shell.Dark(.3f), 3);
                g.Line("M-112 -42Q0 -10 118 -42M-96 -22Q0 4 102 -22", shell.Light(.4f), 3);
            });
        }
        g.At(62, -36, () =>
        {
            g.Shape("M-32 -14H34V16H-32Z", Ink.Hex("#C98B45"), 3.6f, 3);
            g.Sign("吉屋", 1, 11, 27, Ink.Hex("#5A2A22"));
        }, turn: -5 + s.Wave() * 2 + s.Beaten * 38);
    }

    static void Mirage(SKCanvas g, Stance s, float tall)
    {
        // The castle is painted opaque into a layer and faded as a whole, so overlapping roofs do
        // not show through one another. Its strength is .62 at Wave 0 and nothing at Beaten 1.
        // SaveLayer needs the Restore at the end.
        using var faint = new SKPaint { Color = SKColors.White.Alpha((.62f + s.Wave() * .1f) * (1 - s.Beaten)) };
        g.SaveLayer(faint);
        foreach (var (x, y, r) in ((float, float, float)[])[(20, -214, 46), (66, -222, 52), (112, -212, 44), (-10, -204, 30),
            (62, -196, 46)])
            g.Dot(x, y, r, r * .46f, Ink.Hex("#EAF2F4"));
        foreach (var (x, y, k) in ((float, float, float)[])[(20, -226, .62f), (108, -226, .7f), (64, -230, 1)])
            for (int floor = 0; floor < 3; floor++)
            {
                // tall changes the distance between floors, not their size: for the middle tower
                // the pitch is 32 at tall 1 and 24 at .75, so the storeys slide into each other.
                // Widths shrink by floor from 32 to 25 to 18.
                float w = (32 - floor * 7) * k, top = y - floor * 32 * k * tall;
                g.Shape($"M{x - w * .7f} {top}V{top - 18 * k}H{x + w * .7f}V{top}Z", Ink.Hex("#F6D9C6"), 2.8f, 2);
                g.Shape($"M{x - w - 8} {top - 14 * k}Q{x - w * .6f} {top - 18 * k} {x - w * .4f} {top - 32 * k}H{x + w * .4f}"
                    + $"Q{x + w * .6f} {top - 18 * k} {x + w + 8} {top - 14 * k}Z", Ink.Hex(floor % 2 == 0 ? "#D98C9A" : "#8FB6C8"), 2.8f, 3);
            }
        g.Restore();
    }

    /// <summary>
    /// Beaten lowers him by 56, from y -62 to -6; the bowl that Clam paints afterwards is what
    /// makes him disappear.
    /// </summary>
    static void Agent(SKCanvas g, Stance s) => g.At(-6 + s.Reach * 12, -62 + s.Beaten * 56, () =>   // the estate agent in the clam; beaten, he sinks into it
    {
        g.Shape("M-36 6C-38 -34 -20 -44 2 -44C26 -44 40 -32 38 6Z", Ink.Hex("#6E4A78"), 3.8f, 5);
        g.Line("M-8 -44L6 -18L18 -42", Ink.Gold, 5);
        g.Limb($"M28 -28Q50 -30 {56 + s.Reach * 14} {-48 - s.Spread * 22}", 17, 13, Ink.Hex("#6E4A78").Dark(.2f));
        g.Oval(58 + s.Reach * 15, -54 - s.Spread * 23, 7.5f, 7.5f, Ink.Skin, 3.2f, 2);
        g.Oval(4, -70, 32, 29, Ink.Skin, 3.8f, 4);
        g.Shape("M-30 -76Q-30 -106 4 -107Q38 -106 38 -77Q4 -90 -30 -76Z", Ink.Hex("#2E3A48"), 3.6f, 4);
        g.Oval(4, -109, 5.4f, 5, Ink.Cinnabar, 3, 1);
        // A calm stance gives him a happy face; other moods pass through unchanged.
        g.Eye(-5, -68, 5.6f, s.Mood == Mood.Calm ? Mood.Happy : s.Mood);
        g.Eye(20, -68, 5.4f, s.Mood == Mood.Calm ? Mood.Happy : s.Mood, -1);
        g.Line("M7 -60Q-2 -54 -13 -59M9 -60Q18 -54 28 -60", Ink.Hair, 3.6f);
        // Even at Open 0 the mouth keeps some depth, from -54 to about -46, so he keeps his grin;
        // Open 1 lowers the bottom to about -39.
        g.Shape($"M0 -54Q8 -52 16 -54Q16 {-46 + s.Open * 6} 8 {-45 + s.Open * 7}Q0 {-46 + s.Open * 6} 0 -54Z", Ink.Hex("#8A3A36"), 2.4f, 0);
        g.Shape("M-46 -14L-6 -20L0 10L-40 16Z", Ink.White, 3, 3);
        g.Line("M-38 -8L-12 -12M-36 -1L-10 -5", Ink.Soft, 2);
        g.Sign("契", -20, 13, 18, Ink.Cinnabar);
    }, scale: 1.1f);
}
