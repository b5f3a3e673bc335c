/*
 * Paints walking figures, and holds the legs and mouth that the figures in Thoughts use as well.
 * OnLegs draws two stepping legs, then moves the origin to their top and calls the given action
 * for the trunk. Jar, Pawn and Snowball hand their bodies to it, though a small snowball rolls
 * instead when it runs. Tooth walks on its own roots, and Dummy stands on a fixed base. An arm
 * behind the body must be drawn before it, and one in front after it.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Things with two legs. The trunk stands on the legs, with its foot at (0, 0).</summary>
static class Walkers
{
    /// <summary>
    /// Here legs is the height of the trunk above the ground and gap is half the distance between
    /// the feet. The trunk action runs once, after the legs, and draws as if its own foot were at
    /// (0, 0).
    /// </summary>
    public static void OnLegs(Sketch p, Stance s, float legs, float gap, SKColor c, Action trunk)
    {
        float step = s.Step();
        // The right leg goes first and is darker by .25, so the left one seems nearer and covers
        // it where they cross.
        foreach (int e in (int[])[1, -1])
        {
            // Only the foot whose side agrees with the sign of step is lifted. With step = 1 the
            // right foot rises 7 and moves 6 forward, while the left stays down and moves 6 back.
            // A fall pushes both feet the same way.
            float lift = MathF.Max(0, e * step) * 7, x = e * gap, kick = s.Fall * 10, dim = e > 0 ? .25f : 0;
            // Very short legs get shoes only, which is the case for the snowball with its height
            // of 3.
            if (legs > 4) p.Limb($"M{x} {-legs - 4}Q{x - 3} {-legs * .5f} {x + e * step * 6 + kick} {-5 - lift}", 8, 7, c.Dark(dim));
            // The shoe repeats the offset e * step * 6 + kick from the end of the leg. If they
            // differ, the shoe leaves the leg.
            p.Shape($"M{x - 9 + e * step * 6 + kick} {-lift}Q{x - 10 + e * step * 6 + kick} {-11 - lift} {x + 1 + e * step * 6 + kick} {-11 - lift}"
                + $"Q{x + 16 + e * step * 6 + kick} {-9 - lift} {x + 16 + e * step * 6 + kick} {-lift}Z", Ink.Hex("#4A3B36").Dark(dim), 2);
        }
        // Abs makes the trunk rise on both halves of the stride. The legs begin 4 above the
        // trunk's resting foot, which equals the rise at step = 1, so no gap opens there.
        p.At(0, -legs - MathF.Abs(step) * 4, trunk, turn: step * 4);
    }

    /// <summary>
    /// The value w is half the width. An open mouth comes before the mood, so the smile for Happy
    /// is seen only while s.Open is at most .15.
    /// </summary>
    public static void Mouth(Sketch p, Stance s, float x, float y, float w)
    {
        if (s.Open > .15f)
            p.Shape($"M{x - w} {y}Q{x} {y - 3} {x + w} {y}Q{x + w} {y + s.Open * w * 1.5f} {x} {y + 2 + s.Open * w * 1.6f}"
                + $"Q{x - w} {y + s.Open * w * 1.5f} {x - w} {y}Z", Ink.Hex("#6E2E2C"), 0, 2.8f);
        else p.Line(s.Mood == Mood.Happy ? $"M{x - w} {y}Q{x} {y + w} {x + w} {y}"
            : $"M{x - w * .8f} {y + 2}Q{x} {y - 1} {x + w * .8f} {y + 1}", Ink.Black, 2.6f);
    }

    /// <summary>A jar whose lid is its hat.</summary>
    public static void Jar(SKCanvas g, Stance s)
    {
        var p = new Sketch(g, 1);
        var clay = Ink.Hex("#B5794A");
        var glaze = Ink.Hex("#6E3A2E");
        // The far arm is drawn before the body so that the jar covers its shoulder. s.Reach pushes
        // the hand out and s.Spread raises it.
        p.Limb($"M26 -58Q{44 + s.Reach * 10} -56 {46 + s.Reach * 20} {-44 - s.Spread * 34}", 8, 8, clay.Dark(.3f));
        OnLegs(p, s, 26, 13, clay.Dark(.15f), () =>
        {
            using (var jar = p.Path("M-20 -76C-46 -66 -48 -22 -24 0H24C48 -22 46 -66 20 -76Z"))
            {
                p.Shape(jar, clay, 6);
                p.Inside(jar, () =>
                {
                    p.Fill("M-50 -90H50V-56Q42 -44 34 -54Q28 -62 20 -52Q12 -36 4 -50Q-4 -60 -12 -50Q-20 -40 -28 -52Q-38 -60 -50 -48Z", glaze);
                    p.Brush("M-30 -58Q-38 -38 -30 -20", 6, SKColors.White.Alpha(.55f));
                });
            }
            p.Eye(-4, -36, 7, s);
            p.Eye(18, -37, 6.6f, s, -1);
            Mouth(p, s, 8, -20, 7);
            p.Dot(-14, -25, 5, 3, Ink.Hex("#E8836E").Alpha(.6f));
            p.Shape("M-23 -82H23V-74H-23Z", glaze.Light(.15f), 2);
            float lid = s.Open * 16;
            // The splashes appear once s.Open is above 3 / 16 = .1875. They are painted before the
            // lid, which can cover them.
            if (lid > 3)
                foreach (var (x, y, r) in ((float, float, float)[])[(-9, -92, 5), (4, -98, 7), (16, -90, 4.6f), (24, -104, 3.6f),
                    (-18, -104, 3)])
                    p.Oval(x + s.Reach * 16, y - lid * .4f, r, r * 1.15f, Ink.Hex("#8E3B2A"), 1.5f, 2.4f);
            // The lid rises, slides left and tips over together. With s.Open at 1 its origin is
            // (-8.4, -100) and its turn is -17.6.
            p.At(-2 - lid * .4f, -84 - lid, () =>
            {
                p.Shape("M-31 2Q-30 -17 0 -19Q30 -17 31 2Q0 10 -31 2Z", Ink.Hex("#B23A2B"), 4);
                p.Shape("M-27 3L-31 13L-20 8L-13 15L-4 8L5 15L13 8L22 13L29 3Q0 10 -27 3Z", Ink.Hex("#B23A2B").Dark(.12f), 1.5f, 2.8f);
                p.Oval(0, -20, 6, 5, Ink.Gold, 1.5f);
                p.Text("醋", 0, -1, 17, Ink.GoldHigh);
            }, turn: -lid * 1.1f);
        });
        p.Arm(s, 32, -66, -36, 8, clay);
    }

    /// <summary>A chess pawn.</summary>
    public static void Pawn(SKCanvas g, Stance s)
    {
        var p = new Sketch(g, 1);
        var stone = Ink.Hex("#A9A79C");
        OnLegs(p, s, 10, 15, stone.Dark(.2f), () =>
        {
            // The dark side goes under the disc and sticks out at the right, which gives the piece
            // its thickness.
            p.Shape("M20 -96C52 -92 58 -60 54 -40C50 -10 34 0 12 2L-4 -4L0 -90Z", stone.Dark(.3f), 2);
            using (var disc = p.Path("M-2 -98C34 -98 46 -72 46 -48C46 -20 30 2 -2 2C-34 2 -48 -20 -48 -48C-48 -74 -34 -98 -2 -98Z"))
            {
                p.Shape(disc, stone, 5);
                p.Inside(disc, () =>
                {
                    // The pen is made for this ring alone and is disposed when the action ends.
                    using var ring = Brushwork.Pen(stone.Dark(.4f), 2.8f);
                    g.DrawOval(-1, -48, 38, 41, ring);
                    p.Line("M-46 -30l12 4l3 9M30 -92l-4 12l8 5", stone.Dark(.5f), 2.2f);
                    p.Dot(-34, -8, 15, 6, Ink.Hex("#7F8F57").Alpha(.75f));
                    p.Dot(-22, -13, 7, 5, Ink.Hex("#7F8F57").Alpha(.75f));
                });
            }
            p.Text("卒", -1, -52, 34, Ink.Hex("#2A2A2E"), Fonts.Bold);   // black's character: red would have 兵
            p.Eye(-12, -35, 6.4f, s);
            p.Eye(13, -35, 6.2f, s, -1);
            Mouth(p, s, 1, -20, 7);
        });
        // The spear is outside the trunk, so it doesn't tilt with the steps. It stands at -66 and
        // comes level when s.Reach is 1. A negative reach still pulls it back, but Max keeps it
        // from turning steeper.
        p.At(44 + s.Reach * 18, -40 - s.Spread * 6, () =>
        {
            p.Shape("M-36 -2.4H34V2.4H-36Z", Ink.Hex("#8A5A3A"), 1.5f, 3);
            p.Shape("M34 -7L56 0L34 7Z", stone.Light(.35f), 2, 3);
            p.Line("M33 0L27 11M33 0L22 9", Ink.Cinnabar, 3.4f);
            p.Oval(-4, 0, 8, 8, stone, 2);
        }, turn: -66 + MathF.Max(0, s.Reach) * 66 + s.Wave() * 2);
    }

    /// <summary>A snowball with two beans for eyes, or its father, a hill with eyebrows and pines.</summary>
    public static Body Snowball(float size, bool father) => (g, s) =>
    {
        var p = new Sketch(g, size);
        var snow = Ink.Hex("#F3F6F7");
        // The puddle grows with s.Beaten and has no size at 0. It is drawn first, so the father
        // stands on it.
        if (father) p.Dot(3, 0, 66 * s.Beaten, 6 * s.Beaten, Ink.Hex("#A9C9DA"));   // part of the father melts
        // The origin moves to the middle of the ball, turns, and moves back by 44, so the ball
        // rolls around its centre and not around its foot. One phase is one full turn.
        if (s.Stride > 0 && !father) p.At(0, -44, () => p.At(0, 44, Ball), turn: s.Phase * 360);   // small ones roll when they run
        else OnLegs(p, s, 3, father ? 20 : 16, Ink.Hex("#D9E4EA"), Ball);

        // The arms, face and scarf are in here too, so they roll along with a small ball. In the
        // jar and the pawn, the front arm or spear stays outside the trunk.
        void Ball()
        {
            p.Limb($"M34 -44L{56 + s.Reach * 12} {-48 - s.Spread * 26}", 5, 3.4f, Ink.Hex("#6B4A35"));
            p.Line($"M{50 + s.Reach * 10} {-47 - s.Spread * 22}l8 -9", Ink.Hex("#6B4A35"), 3.4f);
            using (var ball = p.Path("M-45 -38C-47 -70 -26 -88 1 -88C30 -88 47 -68 46 -40C45 -12 24 0 0 0C-26 0 -43 -12 -45 -38Z"))
            {
                p.Shape(ball, snow, 7);
                p.Inside(ball, () =>
                {
                    p.Dot(30, -14, 12, 5, Ink.Hex("#C3D6E2"));
                    p.Dot(-30, -20, 7, 4, Ink.Hex("#C3D6E2"));
                    p.Dot(-24, -68, 9, 6, SKColors.White);
                });
            }
            if (father) Pines(p);
            p.Eye(-4, -48, father ? 5 : 5.6f, s, white: false);
            p.Eye(19, -49, father ? 4.8f : 5.4f, s, -1, white: false);
            p.Dot(-15, -37, 6, 3.6f, Ink.Hex("#F09A8C").Alpha(.7f));
            p.Dot(30, -39, 5, 3.4f, Ink.Hex("#F09A8C").Alpha(.7f));
            if (father)
            {
                // Only the inner ends of the eyebrows rise with s.Spread.
                foreach (int e in (int[])[-1, 1])
                    p.Brush($"M{8 + e * 4} {-60 - s.Spread * 3}Q{8 + e * 16} -68 {8 + e * 25} -55", 9, Ink.Hex("#4A5560"), .9f, .2f);
                p.Brush("M8 -34Q-4 -28 -16 -30", 8, Ink.Hex("#DCE6EC").Dark(.2f), .9f, .2f);
                p.Brush("M8 -34Q20 -28 32 -31", 8, Ink.Hex("#DCE6EC").Dark(.2f), .9f, .2f);
            }
            // The father's mouth is lower, to leave room for the moustache just drawn above it.
            Mouth(p, s, 8, father ? -27 : -38, father ? 6 : 5);
            if (!father)
            {
                p.Shape("M-43 -27Q0 -12 45 -29L44 -19Q0 -3 -40 -17Z", Ink.Hex("#C8453A"), 2.5f);
                p.Shape($"M-30 -17L-36 {4 + s.Wave() * 2}L-24 {6 + s.Wave() * 2}L-20 -14Z", Ink.Hex("#C8453A").Dark(.1f), 2);
            }
            var twig = Ink.Hex("#6B4A35");
            var hand = p.Arm(s, 40, -48, -13, 5, twig);
            // Both twig fingers start at the hand that Arm returned. They point left at s.Punch 0
            // and right at 1, as the first goes from -5 to 6 and the second from -8 to 8.
            p.Line($"M{hand}l{-5 + s.Punch * 11} -8M{hand}l{-8 + s.Punch * 16} 1", twig, 3.4f);
        }
    };

    /// <summary>
    /// Plants three pines on the father's head, where x and y give the foot and k the size. The
    /// largest is last and stands in front.
    /// </summary>
    static void Pines(Sketch p)
    {
        foreach (var (x, y, k) in ((float, float, float)[])[(-26, -76, .8f), (22, -80, .75f), (-6, -85, 1.1f)])
        {
            p.Shape($"M{x - 2} {y + 2}V{y - 8 * k}H{x + 2}V{y + 2}Z", Ink.Hex("#6B4A35"), 1, 2.4f);
            // The layers go from bottom to top. Before scaling, their half widths are 11, 8 and 5,
            // and they span 5 to 18, 12 to 25 and 19 to 32 above the foot. So neighbours overlap
            // by 6, and the higher, lighter one lies on top.
            for (int i = 0; i < 3; i++)
                p.Shape($"M{x - (11 - i * 3) * k} {y - (5 + i * 7) * k}L{x} {y - (18 + i * 7) * k}L{x + (11 - i * 3) * k} {y - (5 + i * 7) * k}"
                    + $"Q{x} {y - (2 + i * 7) * k} {x - (11 - i * 3) * k} {y - (5 + i * 7) * k}Z", Ink.Hex("#4F7A62").Light(i * .12f), 1.5f, 2.6f);
        }
    }

    /// <summary>A molar of the mountain, with its roots and with pines on top.</summary>
    public static void Tooth(SKCanvas g, Stance s)
    {
        var p = new Sketch(g, 1);
        var bone = Ink.Hex("#E6D6A8");
        // The roots do the walking, so this step goes straight into the outline and OnLegs isn't
        // used.
        float step = s.Step() * 5;
        p.Shape("M10 -84L4 -112L14 -112L18 -84Z", Ink.Hex("#6B4A35"), 2);
        foreach (var (x, y, r) in ((float, float, float)[])[(-6, -112, 13), (20, -116, 15), (8, -126, 14)])
            p.Oval(x + s.Wave() * 1.5f, y, r, r * .72f, Ink.Hex("#6E8A56"), 3);
        // The right root subtracts step and the left adds it, so one goes up as the other goes
        // down. The crown of the tooth keeps its place.
        using (var tooth = p.Path($"M-46 -58C-52 -92 -28 -96 -12 -86Q0 -80 12 -88C34 -100 54 -84 48 -54C46 -40 42 -30 40 {-step}"
            + $"Q26 {5 - step} 20 {-4 - step}Q16 -24 2 -24Q-12 -24 -16 {-4 + step}Q-24 {5 + step} -36 {step}C-40 -30 -44 -42 -46 -58Z"))
        {
            p.Shape(tooth, bone, 6);
            p.Inside(tooth, () =>
            {
                p.Fill("M-40 6L-14 6L-18 -12Q-30 -20 -40 -14ZM18 6H44L42 -14Q30 -22 20 -12Z", Ink.Hex("#C98F7E").Alpha(.8f));
                p.Line("M8 -92L2 -78L10 -70L4 -62M-40 -70l9 4l2 9M36 -34l-7 -5", bone.Dark(.55f), 2.8f);
                p.Shape("M26 -94L40 -82L50 -92Z", Ink.Hex("#4A3B36"), 0, 2);
            });
        }
        p.Eye(-8, -52, 7, s);
        p.Eye(18, -53, 6.6f, s, -1);
        p.Line("M-18 -64L-1 -60M11 -61L27 -65", bone.Dark(.6f), 4);
        Mouth(p, s, 6, -37, 8);
    }

    /// <summary>A training dummy with a painted smile.</summary>
    public static void Dummy(SKCanvas g, Stance s)
    {
        var p = new Sketch(g, 1);
        var wood = Ink.Hex("#BF8A52");
        float sway = s.Wave() * 1.5f;
        p.Shape("M-34 0L-26 -12H26L34 0Q0 8 -34 0Z", wood.Dark(.35f), 3);
        // The base is already drawn and stays still, while the post with its arms and face sways
        // around a point just above the ground.
        p.At(0, -8, () =>
        {
            // Of the three arms only this far one follows s.Reach and s.Spread. Its inner end is
            // fixed and hidden by the post.
            p.Shape($"M8 -62L{54 + s.Reach * 6} {-70 - s.Spread * 14}L{56 + s.Reach * 6} {-61 - s.Spread * 14}L8 -48Z", wood.Dark(.22f), 2);
            using (var post = p.Path("M-22 0V-104Q-20 -120 0 -120Q20 -120 22 -104V0Q0 7 -22 0Z"))
            {
                p.Shape(post, wood, 6);
                p.Inside(post, () =>
                {
                    p.Line("M-12 -8V-40M4 -4V-34M14 -12V-48M-14 -112V-102", wood.Dark(.35f), 2);
                    p.Fill("M-26 -70H26V-62H-26ZM-26 -14H26V-6H-26Z", Ink.Hex("#E3CF9C"));
                    p.Line("M-26 -66L26 -68M-26 -10L26 -12", wood.Dark(.4f), 1.6f);
                });
            }
            p.Shape("M-30 -44L-54 -36L-54 -27L-26 -33Z", wood, 2);
            p.Shape("M12 -36L46 -30L46 -21L12 -26Z", wood.Light(.1f), 2);
            // The painted dots ignore the mood, and real eyes replace them only when the dummy is
            // hurt.
            if (s.Mood == Mood.Hurt)
            {
                p.Eye(-6, -96, 4.6f, s);
                p.Eye(11, -96, 4.6f, s, -1);
            }
            else
            {
                p.Dot(-6, -96, 3.4f, 4.4f, Ink.Black);
                p.Dot(11, -96, 3.4f, 4.4f, Ink.Black);
            }
            // The smile is paint, so it doesn't go through Mouth and stays the same whatever
            // s.Mood and s.Open say.
            p.Line("M-11 -86Q3 -72 16 -86", Ink.Cinnabar, 3.4f);
            p.Dot(-13, -87, 4, 2.6f, Ink.Hex("#D8503C").Alpha(.7f));
            p.Dot(18, -87, 4, 2.6f, Ink.Hex("#D8503C").Alpha(.7f));
        }, turn: sway);
    }
}
